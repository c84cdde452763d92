/*
 * Handles two sorts of gestures side by side. A finger that begins on the blow or dash button
 * belongs to the pad: a long enough move becomes a swipe, and a lift without one does what the
 * button is for. A finger on the slide area is followed here and judged only when it lifts, by its
 * change in height.
 */
import { GG } from "../../../../common/GameGlobal.ts";
import { UI } from "../../../../common/names/UI.ts";
import { clock } from "../../../../engine/Clock.ts";
import type { Touch } from "../../../../engine/Touch.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { HandControlTestPlan17_2UI } from "../../../../ui/resui/Interface/handcontrol.ts";
import { Consts } from "../../../../world/Consts.ts";
import { HandCtrlMgr, KeyBoardEnum } from "../HandCtrlMgr.ts";
import { ForwardSwipes } from "./ForwardSwipes.ts";
import { jump } from "./jump.ts";
import { drawVeil } from "./SkillButtons.ts";
import { TouchLayout } from "./TouchLayout.ts";

const DASH_LOCK_MS = 700;

export class HandControlTestPlan17_2View extends HandControlTestPlan17_2UI {}

/** A touch layout whose buttons for blow and dash can be swiped too. */
@BaseUiCtrl.bindView(HandControlTestPlan17_2View, UI.UICtrlEnum.HandControlTestPlan17_2Ctrl)
export class HandControlTestPlan17_2Ctrl extends TouchLayout<HandControlTestPlan17_2View> {
  protected override readonly edge = 45;
  /**
   * The dash needs ground below, as the function refuses every dash in the air.
   */
  private readonly swipes = new ForwardSwipes(DASH_LOCK_MS, () => false);
  /** The finger on the free area, and how high it came down. */
  private slide?: { id: number; y: number };

  constructor() {
    super("HandControlTestPlan17_2");
  }

  override create() {
    super.create();
    const { img_slideArea, btn_attack, btn_slide, btn_jump } = this.view!;
    img_slideArea.on("down", this.beginSlide, this);
    img_slideArea.on("up", this.endSlide, this);
    this.pad.listenButton(btn_attack, () => {
      this.strike(GG.Setting.HANDCTRL_PLAYNATK_CHANGE_DIR, Consts.SlideMoveRange);
      // True tells the pad that the press is done with. With false it would call tap as well, and
      // a second blow would follow.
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

  protected override onSkillReady(slot: number) {
    const { skill_ani_1, skill_ani_2 } = this.view!;
    // There are two animations for three buttons, so slot 2 finds nothing and is skipped.
    [skill_ani_1, skill_ani_2][slot]?.play();
  }

  protected override updateMoves() {
    drawVeil(this.view!.btn_slide, HandCtrlMgr.inst.dashWait);
  }

  protected override refresh() {
    super.refresh();
    this.view!.btn_attack.visible = HandCtrlMgr.inst.isShowAttakBtn;
  }

  override swipe(dx: number, dy: number) {
    this.swipes.swipe(dx, dy);
  }

  private beginSlide({ touchId: id, stageY: y }: Touch) {
    // One finger at a time: a second is ignored until the first has lifted or its time is up.
    if (this.slide || HandCtrlMgr.inst.isWorldPause || !HandCtrlMgr.inst.isCanHandler) return;
    this.slide = { id, y };
    // A finger that stays longer is forgotten, and its lift then does nothing.
    clock.once(GG.Setting.MIN_SLIDE_TIME, this, this.forgetSlide);
  }

  /** Up is a jump, down a fall, and all else a tap. */
  private endSlide({ touchId, stageY, isLost }: Touch) {
    const { slide } = this;
    // Also ends here when the slide has run out, since an absent slide has no id to match.
    if (slide?.id !== touchId) return;
    this.forgetSlide();
    if (isLost) return;
    // Negative is up. If the least distance were 30, going from 400 to 350 would give -50 and a
    // jump, while 420 would give 20 and a tap.
    const way = stageY - slide.y;
    if (Math.abs(way) <= GG.Setting.MIN_SLIDE_DIS) this.tap();
    else HandCtrlMgr.inst.onKeyDown(way < 0 ? KeyBoardEnum.Jump : KeyBoardEnum.Fall);
  }

  private forgetSlide() {
    this.slide = undefined;
    // The timer goes too, or one left from a short slide could cut off the next.
    clock.clear(this, this.forgetSlide);
  }

  override onViewRemove() {
    this.slide = undefined;
    this.swipes.unlock();
    super.onViewRemove();
  }

  /** A plain blow, without a dash. */
  override tap() {
    const hand = HandCtrlMgr.inst;
    if (hand.isShowAttakBtn) hand.whenFree(() => hand.playNormalAttack(), true);
  }
}
