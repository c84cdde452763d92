import { registerClass } from "../../engine/ClassRegistry.ts";
import { clock } from "../../engine/Clock.ts";
import { Image } from "../../engine/controls/Image.ts";
import type { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import type { Touch } from "../../engine/Touch.ts";

const DEGREE = 180 / Math.PI;
/** So long a press may rest before its place counts as a direction. */
const REST_FRAMES = 2;

/** The finger that lay on a joystick as that one went, for as long as it stays down. */
let resting: number | undefined;

function forget({ touchId }: Touch) {
  if (touchId !== resting) return;
  resting = undefined;
  stage.off("up", forget);
}

export enum HandRockBarStyle {
  Default = 1,
  /** The knob slides to either side only. */
  Simply = 2,
}

/** The joystick. It follows one finger and tells where from its centre that is. */
export class HandRockBar extends Image {
  /** Degrees: 0 is right, 90 down, -90 up. Nothing while the finger rests in the middle. */
  onMove?: (angle?: number) => void;
  onStop?: () => void;
  /** Around the centre no direction is told. */
  centerAreaRadius = 0;
  private style = HandRockBarStyle.Default;
  /** The finger that holds it. */
  private finger?: number = undefined;

  private child(name: string): Node {
    return this.childByName(name)!;
  }

  get isHeld(): boolean {
    return this.finger !== undefined;
  }

  setHandRockBarStyle(style: HandRockBarStyle) {
    this.style = style;
    this.child("img_defaultBg").visible = style === HandRockBarStyle.Default;
    this.child("img_simplyBg").visible = style === HandRockBarStyle.Simply;
  }

  setArrowVisible(visible: boolean) {
    this.child("img_touchPoint").childByName("img_arrow")!.visible = visible;
  }

  /** Puts its centre under the finger. */
  beginAt(touch: Touch) {
    if (this.isHeld) return;
    const at = this.parent ? (this.parent as Node).fromStage(touch.stageX, touch.stageY) : { x: 0, y: 0 };
    this.pos(at.x - this.width / 2, at.y - this.height / 2);
    this.hold(touch);
  }

  /** Goes on with the finger that has held the joystick before this one. */
  resume(touch: Touch) {
    if (touch.touchId === resting) this.beginAt(touch);
  }

  private hold(touch: Touch) {
    this.finger = touch.touchId;
    this.showHold(true);
    stage.on("move", this.moved, this);
    stage.on("up", this.released, this);
    clock.onceFrames(REST_FRAMES, this, this.moved, touch);
  }

  private showHold(isHeld: boolean) {
    this.child("img_touchPoint").alpha = isHeld ? 1 : 0;
    this.child("img_defaultPoint").alpha = isHeld ? 0 : 0.85;
  }

  private moved({ touchId, stageX, stageY }: Touch) {
    if (touchId !== this.finger) return;
    clock.clear(this, this.moved);
    const { x, y } = this.fromStage(stageX, stageY);
    const [centerX, centerY] = [this.width / 2, this.height / 2];
    const [dx, dy] = [x - centerX, y - centerY];
    const distance = Math.hypot(dx, dy);
    const reach = Math.min(1, Math.min(centerX, centerY) / (distance || 1));
    const knob = this.child("img_touchPoint");
    knob.pos(centerX + dx * reach, this.style === HandRockBarStyle.Simply ? knob.y : centerY + dy * reach);
    knob.scaleX = dx < 0 ? -1 : 1;
    this.onMove?.(distance > this.centerAreaRadius ? Math.atan2(dy, dx) * DEGREE : undefined);
  }

  private released({ touchId }: Touch) {
    if (touchId === this.finger) this.release();
  }

  /** The layout goes. A finger that stays down finds the joystick of the next one. */
  handOver() {
    if (!this.isHeld) return;
    resting = this.finger;
    stage.on("up", forget);
    this.release();
  }

  release() {
    if (!this.isHeld) return;
    this.finger = undefined;
    clock.clear(this, this.moved);
    stage.off("move", this.moved, this);
    stage.off("up", this.released, this);
    this.showHold(false);
    this.setArrowVisible(false);
    this.child("img_touchPoint").pos(this.width / 2, this.height / 2);
    this.onStop?.();
  }
}
registerClass("game/common/prop/HandRockBar.ts", HandRockBar);
