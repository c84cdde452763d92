/*
 * Reads the keyboard once per update and turns it into orders for the steered hero. Walking goes
 * to the actor's own inputs, while dash, jump and blow go through the HandCtrlMgr singleton. The
 * four PressKeys are ticked first and read afterwards, and a world pause skips all of it, the
 * ticks included.
 */
import { E } from "../../../common/E.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Npc } from "../../../common/names/Npc.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { keyboard } from "../../../engine/keyboard.ts";
import { ActorComp } from "../../../world/actor/ActorComp.ts";
import { ActorComps } from "../../../world/actor/ActorComps.ts";
import { ActorInputType } from "../../../world/actor/ActorInput.ts";
import { NavigationSlot } from "../../../world/actor/slots.ts";
import { Consts, Facing } from "../../../world/Consts.ts";
import { PressKey } from "../../../world/PressKey.ts";
import { HandControlFuncKeyEm, HandCtrlMgr, KeyBoardEnum } from "./HandCtrlMgr.ts";

const { HandControlJumpState, HandControlDushState } = HandControlFuncKeyEm;
const [LEFT, RIGHT, DOWN] = [65, 68, 83];
const TALKS = [UI.UICtrlEnum.NpcChatCtrl, UI.UICtrlEnum.NpcTaskChatCtrl];

/** Whoever holds a way means it. */
function strike() {
  const hand = HandCtrlMgr.inst;
  // An enemy is looked for only when faceHeldWay answers false. Either way the turning comes
  // before the blow.
  if (!hand.faceHeldWay()) hand.faceEnemy(GG.Setting.HANDCTRL_PLAYNATK_CHANGE_DIR, Consts.SlideMoveRange);
  hand.playNormalAttack();
}

/** Meanwhile nobody runs away from whom he talks to. */
const isTalking = () => TALKS.some((id) => RV.UI.get(id)?.isOpen);

/** The player's keys: A and D walk, K jumps (with S it drops), L dashes, J strikes, H uses what he stands at. */
export class KeyboardCtrlComp extends ActorComp {
  static override readonly type = ActorComps.KeyboardCtrl;

  private readonly jump = new PressKey(75);
  private readonly dash = new PressKey(76);
  private readonly attack = new PressKey(74);
  private readonly enter = new PressKey(72);

  override update() {
    const hand = HandCtrlMgr.inst;
    if (hand.isWorldPause) return;
    // Ticked during a talk as well, and before any key is asked for a press in this update.
    for (const key of [this.jump, this.dash, this.attack, this.enter]) key.tick();
    if (!isTalking()) this.lead(hand);
    const { handMapObjTriggerMgr: around } = hand;
    if (this.enter.isPress) {
      around.press();
      // One press goes both to the trigger on the map and to a running chat, which is why it
      // stands outside the check for talks.
      E.event(Npc.Evt.NPC_CONTINUE_CHAT, this);
    } else if (this.enter.isRelease) around.release();
  }

  private lead(hand: HandCtrlMgr) {
    const { inputs, x, y } = this.actor;
    // A key ends the walk to where the player has clicked.
    if (keyboard.isDown(LEFT) || keyboard.isDown(RIGHT)) this.actor.getComp(NavigationSlot)?.stop();
    if (keyboard.isDown(LEFT)) inputs.getInput(ActorInputType.Move).Move(Facing.Left);
    if (keyboard.isDown(RIGHT)) inputs.getInput(ActorInputType.Move).Move(Facing.Right);
    if (this.dash.isPress && hand.getHandFuncStateByEm(HandControlDushState)) {
      hand.faceHeldWay();
      // Read only after faceHeldWay, which may turn the hero; read earlier, the dash could still
      // go the old way.
      const { facing } = this.actor;
      hand.setKeyState(KeyBoardEnum.Dash, [facing, x + facing, y, Consts.DashSpeed]);
    }
    if (this.jump.isPress && hand.getHandFuncStateByEm(HandControlJumpState)) {
      hand.setKeyState(keyboard.isDown(DOWN) || hand.isPressDouwn ? KeyBoardEnum.Fall : KeyBoardEnum.Jump);
    }
    // Handed over as a function, so the held way and the enemy are looked up when the blow falls,
    // not when J goes down.
    if (this.attack.isPress && hand.isShowAttakBtn) hand.whenFree(strike, true);
  }
}
