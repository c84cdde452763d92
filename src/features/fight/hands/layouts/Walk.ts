import { clock } from "../../../../engine/Clock.ts";
import type { HandRockBar } from "../../../../ui/prop/HandRockBar.ts";
import { HandCtrlMgr, KeyBoardEnum } from "../HandCtrlMgr.ts";

/** Between these directions of the joystick the hero walks right; below them he looks down. */
const RIGHT = 65;
const DOWN = 135;
const LEFT = -115;

/** Lets the joystick lead the hero: each frame, for as long as a finger holds it. */
export class Walk {
  /** After a dash to an enemy he stands for a moment. */
  isHeld = false;
  private angle?: number;

  constructor(private readonly bar: HandRockBar) {
    bar.onMove = (angle) => {
      this.angle = angle;
      clock.everyFrame(this, this.step);
      this.step();
    };
    bar.onStop = () => this.stop();
  }

  private step() {
    const { angle, bar } = this;
    const hand = HandCtrlMgr.inst;
    const isLeft = angle !== undefined && (angle > DOWN || angle <= LEFT);
    const isRight = angle !== undefined && angle > -RIGHT && angle <= RIGHT;
    hand.isPressDouwn = angle !== undefined && angle > RIGHT && angle <= DOWN;
    hand.stickWay = isLeft ? -1 : isRight ? 1 : 0;
    const isWalking = (isLeft || isRight) && !this.isHeld;
    bar.setArrowVisible(isWalking);
    if (isWalking) hand.onKeyDown(isLeft ? KeyBoardEnum.MoveLeft : KeyBoardEnum.MoveRight);
  }

  stop() {
    clock.clearAll(this);
    HandCtrlMgr.inst.isPressDouwn = false;
    HandCtrlMgr.inst.stickWay = 0;
  }
}
