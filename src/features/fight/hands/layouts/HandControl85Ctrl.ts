import { GG } from "../../../../common/GameGlobal.ts";
import { UI } from "../../../../common/names/UI.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { HandControl85UI } from "../../../../ui/resui/Interface/handcontrol.ts";
import { Consts } from "../../../../world/Consts.ts";
import { HandCtrlMgr } from "../HandCtrlMgr.ts";
import { drawVeil } from "./SkillButtons.ts";
import { swipe } from "./swipes.ts";
import { TouchLayout } from "./TouchLayout.ts";

export class HandControl85View extends HandControl85UI {}

/** The usual touch layout: the right thumb swipes to jump and dash, taps to strike, and presses skills. */
@BaseUiCtrl.bindView(HandControl85View, UI.UICtrlEnum.HandControl85Ctrl)
export class HandControl85Ctrl extends TouchLayout<HandControl85View> {
  constructor() {
    super("HandControl85");
  }

  override create() {
    super.create();
    this.pad.listen(this.view!.img_slideArea);
  }

  protected override get skillButtons() {
    const { btn_skill0, btn_skill1 } = this.view!;
    return [btn_skill0, btn_skill1];
  }

  protected override onSkillReady(slot: number) {
    const { skill_ani_1, skill_ani_2 } = this.view!;
    [skill_ani_1, skill_ani_2][slot]?.play();
  }

  /** Then the press is a blow. */
  protected override onSkillEarly() {
    return false;
  }

  /** The sign of the dash is there while it cools down. */
  protected override updateMoves() {
    const { img_slide } = this.view!;
    const wait = HandCtrlMgr.inst.dashWait;
    img_slide.visible = wait > 0;
    if (wait > 0) drawVeil(img_slide, wait);
  }

  override swipe(dx: number, dy: number) {
    swipe(dx, dy);
  }

  override tap() {
    this.strike(GG.Setting.HANDCTRL_PLAYNATK_CHANGE_DIR, Consts.SlideMoveRange);
  }
}
