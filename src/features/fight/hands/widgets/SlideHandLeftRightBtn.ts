/*
 * Replaces the two buttons of the base class by one drag gesture while keeping its lights,
 * callbacks and hold timers. A finger that goes down on the track is followed across the stage;
 * its distance from the middle chooses which of the inherited press and release methods run.
 * Lifting centres the knob and releases both sides.
 */
import { clamp } from "../../../../common/MathUtil.ts";
import { registerClass } from "../../../../engine/ClassRegistry.ts";
import { clock } from "../../../../engine/Clock.ts";
import type { Node } from "../../../../engine/Node.ts";
import { stage } from "../../../../engine/Stage.ts";
import type { Touch } from "../../../../engine/Touch.ts";
import { HandLeftRightBtn } from "./HandLeftRightBtn.ts";

/** Pixels around the middle that are neither side. */
const REST = 10;
/** So long a press may rest before its place counts. */
const REST_FRAMES = 2;

/** A knob on a track. The side that it is drawn to counts as pressed. */
export class SlideHandLeftRightBtn extends HandLeftRightBtn {
  /** The one that holds the knob. */
  private finger?: number;

  get fixedPoint(): Node {
    return this.childByName("img_fixedPoint")!;
  }
  get movePoint(): Node {
    return this.childByName("img_movePoint")!;
  }

  protected override listen() {
    this.on("down", this.begin, this);
    // Heard on the stage, since the finger may lift far from the track.
    stage.on("up", this.end, this);
  }

  protected override unlisten() {
    this.off("down", this.begin, this);
    stage.off("up", this.end, this);
    stage.off("move", this.follow, this);
    this.finger = undefined;
  }

  private begin(touch: Touch) {
    this.finger = touch.touchId;
    this.movePoint.visible = true;
    // A second finger takes the knob over without an `end` in between, so the listener may still
    // be there.
    stage.off("move", this.follow, this);
    stage.on("move", this.follow, this);
    clock.onceFrames(REST_FRAMES, this, this.follow, touch);
  }

  private follow({ touchId, stageX, stageY }: Touch) {
    if (touchId !== this.finger) return;
    clock.clear(this, this.follow);
    // A track of 360 with a knob of 80 gives 140 to each way.
    const reach = (this.width - this.movePoint.width) / 2;
    const way = this.fromStage(stageX, stageY).x - this.width / 2;
    this.placeKnob(clamp(way, -reach, reach));
    // The side left behind is released before the other is pressed. A way of 5 releases both; 720
    // releases left and presses right. Moving on along one side presses it again, so its down
    // callback can be called repeatedly.
    if (way <= REST) this.releaseRight();
    if (way >= -REST) this.releaseLeft();
    if (way > REST) this.pressRight();
    else if (way < -REST) this.pressLeft();
  }

  private end({ touchId }: Touch) {
    if (touchId !== this.finger) return;
    this.finger = undefined;
    clock.clear(this, this.follow);
    stage.off("move", this.follow, this);
    this.placeKnob(0);
    this.releaseLeft();
    this.releaseRight();
  }

  private placeKnob(way: number) {
    this.movePoint.x = (this.width - this.movePoint.width) / 2 + way;
  }
}
registerClass("game/common/prop/SlideHandLeftRightBtn.ts", SlideHandLeftRightBtn);
