/*
 * Gives blow, jump, dash and three skills a button each. The presses are hooked up once in create,
 * while refresh takes from HandCtrlMgr which moves the hero has and shows or hides their buttons.
 * The veil over the dash button follows the wait that is left. No gestures are needed, so swipe
 * and tap are empty.
 */
import { GG } from "../../../../common/GameGlobal.ts";
import { UI } from "../../../../common/names/UI.ts";
import { DB } from "../../../../config/DB.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { HandControl1UI } from "../../../../ui/resui/Interface/handcontrol.ts";
import { HandControlFuncKeyEm, HandCtrlMgr, KeyBoardEnum } from "../HandCtrlMgr.ts";
import { jump } from "./jump.ts";
import { drawVeil } from "./SkillButtons.ts";
import { TouchLayout } from "./TouchLayout.ts";

const { HandControlJumpState, HandControlDushState } = HandControlFuncKeyEm;

export class HandControl1View extends HandControl1UI {}

/** A touch layout with a button for every move. */
@BaseUiCtrl.bindView(HandControl1View, UI.UICtrlEnum.HandControl1Ctrl)
export class HandControl1Ctrl extends TouchLayout<HandControl1View> {
  constructor() {
    super("HandControl1");
  }

  override create() {
    super.create();
    const { btn_attack, btn_jump, btn_slide } = this.view!;
    // Wrapped in a function so that the setting is read at each press, not once at creation.
    btn_attack.on("down", () => this.strike(GG.Setting.HANDCTRL_PLAYSKILL_CHANGE_DIR));
    btn_jump.on("down", jump);
    btn_slide.on("down", this.dash, this);
  }

  protected override get skillButtons() {
    const { btn_skill0, btn_skill1, btn_skill2 } = this.view!;
    return [btn_skill0, btn_skill1, btn_skill2];
  }

  protected override updateMoves() {
    drawVeil(this.view!.btn_slide, HandCtrlMgr.inst.dashWait);
  }

  protected override refresh() {
    super.refresh();
    const { btn_attack, btn_jump, btn_slide, img_attackIcon } = this.view!;
    const hand = HandCtrlMgr.inst;
    btn_attack.visible = hand.isShowAttakBtn;
    btn_jump.visible = hand.getHandFuncStateByEm(HandControlJumpState);
    btn_slide.visible = hand.getHandFuncStateByEm(HandControlDushState);
    // Without a hero the vocation counts as 0. If no icon is found, the button keeps the picture
    // it has.
    const icon = DB.HeroVocationJson.get(hand.handlerUnit?.vocation ?? 0)?.atkBtn;
    if (icon) img_attackIcon.skin = `res/handCtrl/${icon}.png`;
  }

  private dash() {
    const hand = HandCtrlMgr.inst;
    // While only jumps are allowed, or the hero's state keeps him from moving, the press does
    // nothing.
    if (!this.isJumpOnly && !hand.handlerUnit?.state.checkStateCantMove()) hand.onKeyDown(KeyBoardEnum.Dash);
  }

  /** Its buttons are enough. */
  override swipe() {}
  override tap() {}
}
