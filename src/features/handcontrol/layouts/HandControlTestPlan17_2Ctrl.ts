/*
 * Wires a layout with buttons of its own for blow and jump on top of what TouchLayout does for
 * skills. Slide area, btn_attack and btn_slide are heard through the shared pad, whereas btn_jump
 * acts at once on touch down. The hooks that TouchLayout offers are overridden to play glows, to
 * draw the veil on btn_slide and to show or hide the attack button.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { UI } from "../../../common/names/UI.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { HandControlTestPlan17_2UI } from "../../../ui/resui/Interface/handcontrol.ts";
import { Consts } from "../../../world/Consts.ts";
import { HandCtrlMgr } from "../HandCtrlMgr.ts";
import { jump } from "./jump.ts";
import { drawVeil } from "./SkillButtons.ts";
import { swipe } from "./swipes.ts";
import { TouchLayout } from "./TouchLayout.ts";

export class HandControlTestPlan17_2View extends HandControlTestPlan17_2UI {}

/** A touch layout whose buttons for blow and dash can be swiped too. */
@BaseUiCtrl.bindView(HandControlTestPlan17_2View, UI.UICtrlEnum.HandControlTestPlan17_2Ctrl)
export class HandControlTestPlan17_2Ctrl extends TouchLayout<HandControlTestPlan17_2View> {
  constructor() {
    super("HandControlTestPlan17_2");
  }

  override create() {
    super.create();
    const { img_slideArea, btn_attack, btn_slide, btn_jump } = this.view!;
    this.pad.listen(img_slideArea);
    this.pad.listenButton(btn_attack, () => {
      this.strike(GG.Setting.HANDCTRL_PLAYNATK_CHANGE_DIR, Consts.SlideMoveRange);
      return true;
    });
    this.pad.listenButton(btn_slide, () => {
      jump();
      return true;
    });
    btn_jump.on("down", jump);
  }

  protected override get skillButtons() {
    const { btn_skill0, btn_skill1, btn_skill2 } = this.view!;
    return [btn_skill0, btn_skill1, btn_skill2];
  }

  /**
   * There are three skill buttons but two glows: slot 2 finds none, and the optional call passes
   * over it.
   */
  protected override onSkillReady(slot: number) {
    const { skill_ani_1, skill_ani_2 } = this.view!;
    [skill_ani_1, skill_ani_2][slot]?.play();
  }

  protected override updateMoves() {
    drawVeil(this.view!.btn_slide, HandCtrlMgr.inst.dashWait);
  }

  /**
   * tap asks the same flag, so where the button is hidden a tap on the slide area gives no blow
   * either.
   */
  protected override refresh() {
    super.refresh();
    this.view!.btn_attack.visible = HandCtrlMgr.inst.isShowAttakBtn;
  }

  override swipe(dx: number, dy: number) {
    swipe(dx, dy, true);
  }

  /** A plain blow, without a dash. */
  override tap() {
    // The blow is handed to whenFree rather than struck directly, so it is up to the manager when
    // it comes.
    const hand = HandCtrlMgr.inst;
    if (hand.isShowAttakBtn) hand.whenFree(() => hand.playNormalAttack(), true);
  }
}
