import { HandCtrlMgr, KeyBoardEnum } from "../HandCtrlMgr.ts";

/** What the jump button does: while the joystick points down, the hero drops. */
export function jump() {
  const hand = HandCtrlMgr.inst;
  hand.onKeyDown(hand.isPressDouwn ? KeyBoardEnum.Fall : KeyBoardEnum.Jump);
}
