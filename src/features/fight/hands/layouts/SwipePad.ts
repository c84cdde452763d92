import type { Node } from "../../../../engine/Node.ts";
import { stage } from "../../../../engine/Stage.ts";
import type { Touch } from "../../../../engine/Touch.ts";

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
  private finger?: { id: number; x: number; y: number; press?: () => boolean; isDone: boolean };

  constructor(private readonly player: PadPlayer) {
    stage.on("move", this.moved, this);
    stage.on("up", this.released, this);
  }

  destroy() {
    stage.off("move", this.moved, this);
    stage.off("up", this.released, this);
    this.finger = undefined;
  }

  /** Begins on the free area, if no finger is followed yet. */
  listen(area: Node) {
    area.on("down", (touch: Touch) => {
      if (!this.finger) this.follow(touch);
    });
  }

  /** @param press what the button does when the finger lifts on it; false when it can't now, which makes it a tap */
  listenButton(button: Node, press: () => boolean) {
    button.on("down", (touch: Touch) => this.follow(touch, press));
  }

  follow({ touchId: id, stageX: x, stageY: y }: Touch, press?: () => boolean) {
    this.finger = { id, x, y, press, isDone: false };
  }

  private moved({ touchId, stageX, stageY }: Touch) {
    const { finger } = this;
    if (!finger || finger.id !== touchId || finger.isDone) return;
    const [dx, dy] = [stageX - finger.x, stageY - finger.y];
    if (dx * dx + dy * dy <= SWIPE) return;
    finger.isDone = true;
    this.player.swipe(dx, dy);
  }

  private released({ touchId, isLost }: Touch) {
    const { finger } = this;
    if (finger?.id !== touchId) return;
    this.finger = undefined;
    if (!isLost && !finger.isDone && !finger.press?.()) this.player.tap();
  }
}
