/*
 * Shows the chosen hero as a large figure with a row for each of his skills, and sends the request
 * when one is to be raised. Choosing a hero runs through `onShow`, which changes the figure if
 * needed and then refreshes the rows; item, rank and level events only refresh. A level-up checks
 * locally, waits for the server, updates the figures kept outside this page and then redraws. The
 * hero held here is shared by all these steps and is dropped when the page is removed.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Role } from "../../../common/names/Role.ts";
import { Skill } from "../../../common/names/Skill.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { fillStage } from "../../../engine/Stage.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { RedRefreshMgr } from "../../../ui/red/RedRefreshMgr.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { SkillMainUI } from "../../../ui/resui/Interface/hero.ts";
import type { Params } from "../../../ui/ScreenParams.ts";
import { Figure } from "../Figure.ts";
import { HeroMgr } from "../HeroMgr.ts";
import { getCurrentHero } from "../heroes.ts";
import { LevelUpPanel } from "../LevelUpPanel.ts";
import { getHeroLiHuiSpineUrlByCid } from "../resourcePaths.ts";
import { SkillSlot } from "./SkillSlot.ts";

const { UICtrlEnum } = UI;

const SLOTS = [0, 1, 2, 3, 4] as const;
/** The middle of an icon, in its row. */
const ICON_MIDDLE = 62;
/** Of the large figure, from its feet. */
const BREAST = -170;

export class SkillMainView extends SkillMainUI {}

/** A page of the role screen: the hero's skills, to learn and to better. */
@BaseUiCtrl.bindView(SkillMainView, UICtrlEnum.SkillMainCtrl)
export class SkillMainCtrl extends BaseUiCtrl<SkillMainView> {
  /**
   * The hero on show; comparing with it spares loading the same figure again.
   */
  private hero?: Hero;
  private growth!: LevelUpPanel;
  private figure!: Figure;
  private slots: SkillSlot[] = [];

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/hero/SkillMain.json");
    this.addUrl("resui/Interface/hero/SkillItem.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    fillStage(view);
    this.figure = new Figure(view.spineContaniner);
    this.growth = new LevelUpPanel(view, () => this.playOverHero(ResourceMgr.RES_HERO_LVUP_NEW));
    // The rows are named from 1 and their notices from 0: slot 0 takes `img_skill1` and
    // `lab_cantUp0`. The cast only satisfies the type checker.
    this.slots = SLOTS.map(
      (slot) =>
        new SkillSlot(
          view[`img_skill${(slot + 1) as 1}`],
          view[`lab_cantUp${slot}`],
          (icon) => this.onTipOpen(slot, icon),
          () => void this.levelUp(slot),
        ),
    );
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Evt.UI_HEROSELECT_INDEX, this.onShow);
    // The redraw waits for the end of the frame instead of running inside the event.
    for (const event of [Evt.REFRESH_ITEM, UI.Evt.CLOSE_RANK_UI, Role.Evt.HERO_LEVEL_UP_UPDATE])
      this.hear(event, () => clock.endOfFrame(this, this.refresh));
  }

  override onViewReady() {
    super.onViewReady();
    this.onShow();
  }

  /** Whenever the page comes to the front or another hero is chosen. */
  onShow() {
    const hero = getCurrentHero();
    if (hero && hero !== this.hero) {
      const { spineScale, spineOffSet } = DBC.heroVocation.need(hero.cid);
      // A scale of 0 or none at all means natural size.
      const pose = { animation: "idle", scale: spineScale || 1, place: spineOffSet };
      void this.figure.show(getHeroLiHuiSpineUrlByCid(hero.cid, hero.sex), pose);
    }
    // Set only after the comparison above, and before the refresh, which reads it.
    this.hero = hero;
    this.refresh();
  }

  private refresh() {
    const { hero } = this;
    // Without a hero or a view there is nothing to draw, as when none is chosen.
    if (!hero || !this.view) return;
    this.growth.show(hero);
    for (const slot of SLOTS) {
      const skill = hero.skill.skills[slot];
      // A hero may have fewer skills than there are rows; the spare rows are hidden.
      this.slots[slot].row.visible = skill !== undefined;
      if (skill) this.slots[slot].show(skill, hero);
    }
  }

  /**
   * Raises the skill in a slot by one level, or learns it. The hero and skill are fixed before the
   * request, so choosing another hero meanwhile does not change whose skill is meant.
   */
  @oneAtATime
  private async levelUp(slot: number) {
    const hero = this.hero!;
    const skill = hero.skill.skills[slot];
    const [isAllowed, code] = skill.checkCanLevelup(hero.level);
    if (!isAllowed) {
      // A refused press also shows what the step costs. Where no step is left there is no cost,
      // and only the refusal is told.
      const cost = skill.getLevelCfg()?.cost;
      if (cost) E.event(Evt.UI_ACQUIRE_ITEM_TIP_SHOW, this, [cost]);
      return tellRefusal(code);
    }
    const asked = await ask(NetMgr.inst.rpc.skill.levelup(hero.uid, slot));
    if (!asked) return;
    // The level is read after the answer: 1 means that this press has learnt the skill, so it is
    // presented.
    if (skill.level === 1) RV.UI.open(UICtrlEnum.GetSkillCtrl, null, [Skill.SkillShowType.SKill, skill.cid]);
    RedRefreshMgr.inst.skill();
    HeroMgr.refreshBattlePower();
    HeroMgr.ins.updateHeroFightScore();
    // The page may have been removed while the answer was awaited. The updates above concern the
    // whole game and run regardless; what follows needs the view.
    if (!this.view) return;
    this.refresh();
    this.playEffect(this.slots[slot].row, ResourceMgr.RES_SKILL_UI_LVUP, ICON_MIDDLE, ICON_MIDDLE);
    this.playOverHero(ResourceMgr.RES_SKILL_LVUP, BREAST);
  }

  /**
   * Plays an effect in the figure's box; a negative `y` moves it up from the feet.
   */
  private playOverHero(effect: string, y = 0) {
    this.playEffect(this.view!.box_spine, effect, 0, y, false, 1, 1.5);
  }

  // ---- what a skill does

  private onTipOpen(slot: number, icon: IconBigView) {
    const { cid, level } = this.hero!.skill.skills[slot];
    const shown: Params<"SkillTipCtrl"> = [icon, cid, level];
    // A tip that is already open is pointed at the new icon by the event; otherwise it is opened
    // with the same parameters.
    if (RV.UI.get(UICtrlEnum.SkillTipCtrl)?.uiReady) E.event(Evt.UI_SKILL_TIP_SHOW, this, [shown]);
    else RV.UI.open(UICtrlEnum.SkillTipCtrl, null, shown);
  }

  override onViewRemove() {
    // Drops calls still waiting on the clock for this page, such as a refresh put off to the end
    // of the frame.
    clock.clearAll(this);
    this.growth.stop();
    // Forgetting the hero makes the next `onShow` load the figure again, even for the same hero.
    this.hero = undefined;
    RV.UI.close(UICtrlEnum.SkillTipCtrl);
    super.onViewRemove();
  }
}
