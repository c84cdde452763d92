/*
 * Passes swipes from the slide area to a ForwardSwipes, which picks jump, fall or dash and gives
 * the order itself. Its answer only chooses the animation to play here. Taps strike, and three
 * buttons cast skills.
 */
import { UI } from "../../../../common/names/UI.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { HandControl5UI } from "../../../../ui/resui/Interface/handcontrol.ts";
import { KeyBoardEnum } from "../HandCtrlMgr.ts";
import { ForwardSwipes } from "./ForwardSwipes.ts";
import { TouchLayout } from "./TouchLayout.ts";

const DASH_LOCK_MS = 500;

export class HandControl5View extends HandControl5UI {}

/** The touch layout of the guild's town: anybody may jump and dash there, and a dash goes where the hero looks. */
@BaseUiCtrl.bindView(HandControl5View, UI.UICtrlEnum.HandControl5Ctrl)
export class HandControl5Ctrl extends TouchLayout<HandControl5View> {
  /**
   * With no ground below, a sideways dash is allowed only while no jump has been counted.
   */
  private readonly swipes = new ForwardSwipes(DASH_LOCK_MS, ({ jumpCount }) => jumpCount < 1);

  constructor() {
    super("HandControl5");
  }

  override create() {
    super.create();
    this.pad.listen(this.view!.img_slideArea);
  }

  protected override get skillButtons() {
    const { btn_skill0, btn_skill1, btn_skill2 } = this.view!;
    return [btn_skill0, btn_skill1, btn_skill2];
  }

  override swipe(dx: number, dy: number) {
    const { jump, fall, dash } = this.view!;
    const key = this.swipes.swipe(dx, dy, this.isJumpOnly);
    if (key) ({ [KeyBoardEnum.Jump]: jump, [KeyBoardEnum.Fall]: fall, [KeyBoardEnum.Dash]: dash })[key].play(0, false);
  }

  /** Strikes where the hero looks. */
  override tap() {
    this.strike();
  }

  override onViewRemove() {
    // Ends the lock and its timer, which would otherwise run on for up to 500 ms after the view
    // has gone.
    this.swipes.unlock();
    super.onViewRemove();
  }
}
