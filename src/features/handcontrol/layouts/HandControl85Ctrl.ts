/*
 * Lets two thumbs steer a hero: a rock bar feeds the walk, while the slide area and the skill
 * buttons share one SwipePad that reports back through swipe and tap. create builds these parts,
 * and the later view hooks rely on them. While the view is displayed, update runs each frame to
 * refresh the skills, draw the dash's cooldown and read two keys. A blow from a tap holds the walk
 * for a moment, until a timer lets go of it.
 */
import { StatType } from "../../../battle/unit/StatType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { Role } from "../../../common/names/Role.ts";
import { Skill } from "../../../common/names/Skill.ts";
import { UI } from "../../../common/names/UI.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { now } from "../../../model/util/TimeUtil.ts";
import { InstanceBattleDataMgr } from "../../../modes/chapter/InstanceBattleDataMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { HandRockBar } from "../../../ui/prop/HandRockBar.ts";
import { HandControl85UI } from "../../../ui/resui/Interface/handcontrol.ts";
import { KinematicSlot } from "../../../world/actor/slots.ts";
import { isInCity } from "../../../world/current.ts";
import { PressKey } from "../../../world/PressKey.ts";
import { HandCtrlMgr } from "../HandCtrlMgr.ts";
import { drawVeil, SkillButtons } from "./SkillButtons.ts";
import type { PadPlayer } from "./SwipePad.ts";
import { SwipePad } from "./SwipePad.ts";
import { swipe } from "./swipes.ts";
import { Walk } from "./Walk.ts";

/** After a dash nobody steers for so long. */
const LOCK_MS = 500;
/** On wider screens the buttons keep away from the round corner. */
const WIDE = 2;
/**
 * Position is the slot: the first key presses skill 0, the second skill 1, just as the two buttons
 * do.
 */
const SKILL_KEYS = [85, 73];

export class HandControl85View extends HandControl85UI {}

/** The usual touch layout: the left thumb walks, the right one swipes, taps and presses skills. */
@BaseUiCtrl.bindView(HandControl85View, UI.UICtrlEnum.HandControl85Ctrl)
export class HandControl85Ctrl extends BaseUiCtrl<HandControl85View> implements PadPlayer {
  private walk: Walk;
  private pad?: SwipePad;
  private skills: SkillButtons;
  private readonly keys = SKILL_KEYS.map((key) => new PressKey(key));

  constructor() {
    super();
    this.uienum = UI.MainEm.Index;
    this.addUrl("resui/Interface/handcontrol/HandControl85.json");
    for (const atlas of ["jiaohutishianniu", "handCtrl"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
  }

  override create() {
    super.create();
    const view = this.view!;
    view.size(GG.screenWidth, GG.screenHeight);
    // A screen of 2400 by 1080 has a ratio of 2.22 and gets the margin; one of 1920 by 1080, at
    // 1.78, keeps the place that the scene gives.
    if (GG.screenWidth / GG.screenHeight > WIDE) view.handBox.right = 50;
    const bar = view.perfab_moveRockBar as HandRockBar;
    this.walk = new Walk(bar);
    view.img_rockBarArea.on("down", (touch: Touch) => bar.beginAt(touch));
    const glows = [view.skill_ani_1, view.skill_ani_2];
    const buttons = [view.btn_skill0, view.btn_skill1];
    this.skills = new SkillButtons(buttons, (slot) => glows[slot].play(0, false));
    this.pad = new SwipePad(this);
    this.pad.listen(view.img_slideArea);
    // Buttons go through the same pad as the slide area. Their order in the array is the slot that
    // SkillButtons knows them by, and must match that of the glows.
    for (const [slot, button] of buttons.entries()) this.pad.listenButton(button, () => this.skills.press(slot));
    view.once("destroyed", () => this.pad?.destroy());
  }

  override onViewAdd() {
    super.onViewAdd();
    const refresh = () => this.skills.refresh();
    this.hear(Evt.UI_WORLD_LOADED, refresh);
    this.hear(Rezirevaro.Evt.CHANGE_HERO, refresh);
    this.hear(Rezirevaro.Evt.UPDATE_HANDCONTROL_SKILL_BTNS_SHOW, refresh);
    this.hear(Role.Evt.HERO_LEVEL_UP_UPDATE, refresh);
    // Cooldowns are written down for the unit that the event names, which need not be the steered
    // one.
    this.hear(Skill.Evt.ON_SKILL_COOLDOWN, ({ id }: Unit, skill: number, ms: number) =>
      InstanceBattleDataMgr.inst.addArtifactSkillCD(id, skill, ms),
    );
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.skills.refresh();
    clock.everyFrame(this, this.update);
  }

  /**
   * Bar and walk are let go here, since a thumb may still be down when the view goes and the hero
   * would otherwise walk on. The view is still needed for that, so super comes last.
   */
  override onViewRemove() {
    clock.clearAll(this);
    (this.view?.perfab_moveRockBar as HandRockBar | undefined)?.release();
    this.walk.stop();
    super.onViewRemove();
  }

  private update() {
    // In a paused world the veils stand still and the keys aren't even ticked.
    if (HandCtrlMgr.inst.isWorldPause) return;
    this.skills.update();
    this.showDash();
    for (const [slot, key] of this.keys.entries()) if (key.tick().isPress) this.skills.press(slot);
  }

  /** The sign of the dash is there while it cools down. */
  private showDash() {
    const { img_slide } = this.view!;
    const hero = HandCtrlMgr.inst.handlerActor;
    // Without a unit the cooldown is 0, so the sign stays hidden and the division below isn't
    // reached. With a cooldown of 2000 of which 500 have passed, the veil covers 0.75 of the sign.
    const cooldown = HandCtrlMgr.inst.handlerUnit?.stat.get(StatType.DASH_CD) ?? 0;
    const passed = now() - (hero?.getComp(KinematicSlot)?.lastDashTime ?? 0);
    img_slide.visible = passed < cooldown;
    if (img_slide.visible) drawVeil(img_slide, 1 - passed / cooldown);
  }

  // ---- the right thumb

  swipe(dx: number, dy: number) {
    swipe(dx, dy, true);
  }

  /**
   * Turning comes before the blow, so that it goes towards the enemy. If slashToPlayNormalAttack
   * refuses, the walk stays free; otherwise it is held for LOCK_MS. In the city, without a unit,
   * or while the hero can't be handled, a tap does nothing.
   */
  tap() {
    const hand = HandCtrlMgr.inst;
    if (isInCity() || !hand.isCanHandler || !hand.handlerUnit) return;
    hand.faceEnemy(GG.Setting.HANDCTRL_PLAYNATK_CHANGE_DIR);
    if (!hand.slashToPlayNormalAttack()) return;
    this.walk.isHeld = true;
    clock.once(LOCK_MS, this, this.unlock);
  }

  private unlock() {
    this.walk.isHeld = false;
  }
}
