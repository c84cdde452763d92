import { input } from "../../../../engine/Input.ts";
import type { Node } from "../../../../engine/Node.ts";
import { stage } from "../../../../engine/Stage.ts";
import type { Touch } from "../../../../engine/Touch.ts";
import { current } from "../../../../world/current.ts";

/** Squared pixels. A shorter way is a tap. */
const SWIPE = 300;

/** What a pad tells its layout. */
export interface PadPlayer {
  swipe(dx: number, dy: number): void;
  tap(): void;
}

/**
 * Follows one finger for swipes and taps. The finger may also begin on a button: then a swipe leaves the button alone,
 * and a release on it presses it.
 */
export class SwipePad {
  private finger?: { id: number; x: number; y: number; press?: () => boolean; isDone: boolean; isOnGround: boolean };
  private area?: Node;

  constructor(private readonly player: PadPlayer) {
    stage.on("down", this.pressed, this);
    stage.on("move", this.moved, this);
    stage.on("up", this.released, this);
  }

  destroy() {
    stage.off("down", this.pressed, this);
    stage.off("move", this.moved, this);
    stage.off("up", this.released, this);
    this.finger = undefined;
  }

  /** Begins on the free area, or while that is off on the ground, if no finger is followed yet. */
  listen(area: Node) {
    this.area = area;
    area.on("down", (touch: Touch) => {
      if (!this.finger) this.follow(touch);
    });
  }

  /** @param press what the button does when the finger lifts on it; false when it can't now, which makes it a tap */
  listenButton(button: Node, press: () => boolean) {
    button.on("down", (touch: Touch) => this.follow(touch, press));
  }

  follow({ touchId: id, stageX: x, stageY: y }: Touch, press?: () => boolean, isOnGround = false) {
    this.finger = { id, x, y, press, isDone: false, isOnGround };
  }

  private pressed(touch: Touch) {
    const isOnGround = this.area?.mouseEnabled === false && touch.target === current.world?.clickLayer;
    if (isOnGround && !this.finger) this.follow(touch, undefined, true);
  }

  private moved({ touchId, stageX, stageY }: Touch) {
    const { finger } = this;
    if (!finger || finger.id !== touchId || finger.isDone) return;
    // The ground takes taps itself, also those of a thumb that rolls.
    if (finger.isOnGround && input.isTap(touchId)) return;
    const [dx, dy] = [stageX - finger.x, stageY - finger.y];
    if (dx * dx + dy * dy <= SWIPE) return;
    finger.isDone = true;
    this.player.swipe(dx, dy);
  }

  private released({ touchId, isLost }: Touch) {
    const { finger } = this;
    if (finger?.id !== touchId) return;
    this.finger = undefined;
    if (!isLost && !finger.isDone && !finger.isOnGround && !finger.press?.()) this.player.tap();
  }
}
