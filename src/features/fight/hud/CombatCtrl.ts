/*
 * Connects the combat screen with the fight through events: the listeners added in `onViewAdd`
 * pass messages on to parts that each look after one piece of the screen, such as the combo, the
 * gains or the boss ranks. The parts are built in `create`, and `begin` sets the screen up for
 * each loaded world before it decides on boss bars, hands and the lesson. Those decisions read
 * `chapter` and `heroes`, so both are set first. Some handlers change nothing and return a value,
 * such as the gold won. `onViewRemove` stops what would run on and empties the queue of offers.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { QuickUse } from "../../../common/names/QuickUse.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { UiIndex } from "../../../common/names/UiIndex.ts";
import { Unit as Names } from "../../../common/names/Unit.ts";
import { RV } from "../../../common/RV.ts";
import { DB } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { stage } from "../../../engine/Stage.ts";
import { LevelDifficulty, SpecialGachaType } from "../../../model/chapters/storyTypes.ts";
import { InstanceBattleComp } from "../../../modes/chapter/InstanceBattleComp.ts";
import type { BossRanking, Reward } from "../../../net/answers.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { CombatUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { BattleUnitSlot } from "../../../world/actor/slots.ts";
import { current, isInBossWorld } from "../../../world/current.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { WorldType } from "../../../world/WorldType.ts";
import type { ArtifactProposal } from "../../gear/artifacts/proposals.ts";
import type { Proposal } from "../../gear/bag/QuickUseMgr.ts";
import { closeHandLayout, openHandLayout } from "../hands/handLayout.ts";
import { BossRanks } from "./BossRanks.ts";
import { ChapterGuides } from "./ChapterGuides.ts";
import { ComboCounter } from "./ComboCounter.ts";
import type { DropEntry } from "./DropNews.ts";
import { DropNews } from "./DropNews.ts";
import { ForcedWalkHint, TAP_FILE } from "./ForcedWalkHint.ts";
import { Gains } from "./Gains.ts";
import { HeroRecords } from "./HeroRecords.ts";
import { showHandsHint, writeHandsHint } from "./handsHint.ts";
import { LAMP_FILE, LampOil } from "./LampOil.ts";
import { PORTRAIT_FILE, SkillPortrait } from "./SkillPortrait.ts";
import { StageClock } from "./StageClock.ts";

const { UICtrlEnum } = UI;
const { Evt: Fight } = Rezirevaro;
/** Of the word for a victory, as a share of the height: above the last words of whoever has lost. */
const VERDICT_Y = 0.28;
/** The tale that new players live through has no hands. */
const TALE = 888;
/**
 * Bars by the `bigHP` of a monster's row. For a value that is not listed, `openBossHp` opens
 * nothing.
 */
const BARS: Partial<Record<number, string>> = {
  1: UICtrlEnum.BossHpTopUICtrl,
  3: UICtrlEnum.BossHpTopSmallUICtrl,
};

export class CombatView extends CombatUI {}

/** Stands over every fight: how the heroes are, what the goal is and how much time is left. */
@BaseUiCtrl.bindView(CombatView, UICtrlEnum.CombatCtrl)
export class CombatCtrl extends BaseUiCtrl<CombatView> {
  private readonly heroes = new HeroRecords();
  private stageClock: StageClock;
  private combo: ComboCounter;
  private news: DropNews;
  private gains: Gains;
  private ranks: BossRanks;
  private guides: ChapterGuides;
  private portrait: SkillPortrait;
  private forcedWalk: ForcedWalkHint;
  private lamp: LampOil;
  /**
   * Whether the pause button answers. `celebrate` takes it from its event, and `begin` allows
   * pausing again.
   */
  private canPause = true;
  /**
   * Chapter of the running fight, 0 where there is none. `begin` compares it with the new one, and
   * `isOfOpening` reads it.
   */
  private chapter = 0;
  /** Gear that was found and waits to be offered, by uid. */
  private offers: number[] = [];
  /**
   * Flipped by `toggleSome`. The listener for the drop panel asks it too, so that an event cannot
   * bring the panel back while the rest is hidden.
   */
  private hideSome = false;

  constructor() {
    super();
    for (const scene of ["Combat", "HeroBuffItem"]) this.addUrl(`resui/Interface/rezirevaro/${scene}.json`);
    this.addUrl("res/atlas/res/rezirevaro/combat.atlas");
    for (const file of [PORTRAIT_FILE, TAP_FILE, LAMP_FILE]) this.addUrl(file);
  }

  override create() {
    super.create();
    const view = this.view!;
    this.stageClock = new StageClock(view);
    this.news = new DropNews(view);
    this.gains = new Gains(view, (effect, box, x, y) => this.playEffect(box, effect, x, y));
    this.ranks = new BossRanks(view);
    this.guides = new ChapterGuides(view);
    this.portrait = new SkillPortrait(view.img_sk);
    this.forcedWalk = new ForcedWalkHint(view.img_forceMoveSpine);
    this.lamp = new LampOil(view);
    // A function and not a list, because the actors change with the world: the counter asks for
    // the units each time it sets a bonus.
    this.combo = new ComboCounter(view, () => this.heroUnits);
    view.btn_pause.on("click", () => this.canPause && openScreen(UICtrlEnum.PauseCtrl));
    view.btn_buff.on("click", () => openScreen(UICtrlEnum.BuffTipInfoCtrl, this.heroInfos));
    view.btn_setting.on("click", () => openScreen(UICtrlEnum.SettingMainCtrl, [false]));
    if (GG.Setting.Show_Debug) view.img_gold.on("click", () => openScreen(UICtrlEnum.DebugControlCtrl));
    view.timeback.on("complete", this.countedDown, this);
  }

  /** The running fight, where it is one of a chapter. */
  private get mode(): InstanceBattleComp | undefined {
    // Undefined before there is a world and in fights of other kinds. Callers must cope with that,
    // as `begin` does by taking chapter 0.
    const mode = current.world?.mode;
    return mode instanceof InstanceBattleComp ? mode : undefined;
  }
  private get heroInfos() {
    return this.heroes.withLegacies(current.world?.actors ?? []);
  }
  private get heroUnits() {
    const { list } = this.heroes;
    // `flatMap` drops empty arrays, so an actor that is no hero, a hero who is not on the list and
    // one without a unit add nothing.
    return (current.world?.actors ?? []).flatMap((actor) => {
      const isOurs = actor.type === ActorType.Hero && list.some(({ uid }) => uid === actor.typeID);
      return (isOurs && actor.getComp(BattleUnitSlot)?.unit) || [];
    });
  }

  /**
   * Heard on the whole stage, so the place of the tap does not matter. `ForcedWalkHint` ignores it
   * unless somebody is being carried.
   */
  private tap() {
    this.forcedWalk.tap(1);
  }

  override onViewAdd() {
    super.onViewAdd();
    const { heroes } = this;
    // The same function and owner are named again in `onViewRemove`; without that match the
    // listener would stay behind.
    stage.on("down", this.tap, this);
    this.hear(Evt.UI_WORLD_LOADED, this.begin);
    this.hear(Fight.GET_HERO_INFOS, () => this.heroInfos);
    this.hear(Fight.UPDATE_ININ_ATTR_SHOW, (...change) => heroes.setMax(...change));
    this.hear(Fight.UPDATE_ATTR_SHOW, (...change) => heroes.set(...change));
    this.hear(Fight.UPDATE_BUFF_SHOW, (...buff) => heroes.addBuff(...buff));
    this.hear(Role.Evt.HERO_LEVEL_UP_UPDATE, (_kind, uid) => heroes.levelUp(uid));
    this.hear(Fight.ACTOR_NO_LIVE_DEAD, this.onDeath);
    // With a story time of 180 and 45 left, the clock is given 45 and 180. Where the fight has no
    // story time it is given 45 twice.
    this.hear(Fight.UPDATE_INSTANCE_CD, (left) => this.stageClock.show(left, this.mode?.chapterCFG.storyTime ?? left));
    this.hear(Fight.UPDATE_COMBO_COUNT, (count: number) => this.combo.show(count));
    this.hear(Fight.GET_DROP_REWARD, this.onDrops);
    this.hear(Fight.UPDATE_NEWS_TASK_COUNT, (rewards: Reward[]) => {
      // These rewards are only told and not added to the gains. They carry no `type`, so
      // `DropNews` looks them up as items.
      const items = rewards.flatMap((reward) => [...reward.items, ...reward.itemsTemp]);
      this.news.tell(items.map(({ cid, count }) => ({ cid, num: count })));
    });
    this.hear(Fight.UPDATE_SHOW_DROP_INFO_PANEL, (visible: boolean) => {
      this.view!.panel_popInfo.visible = visible && !this.hideSome;
    });
    this.hear(Fight.DROP_COLLISION_ACOTR, () => this.gains.show(this.mode));
    this.hear(Evt.DROP_GET_GOLDNUM, () => this.gains.gold);
    this.hear(Fight.UPDATE_KEROSENE_CD, (left: number) => this.lamp.show(left));
    this.hear(Fight.OPEN_CHAPTER_BOSSHPUI, this.openBossHp);
    this.hear(Fight.CLOSE_CHAPTER_BOSSHPUI, () => RV.UI.close(UICtrlEnum.BossHpTopUICtrl));
    this.hear(Evt.WORLD_BOSS_PLAYER_RANK, (ranking?: BossRanking) => this.ranks.rank(ranking));
    this.hear(Evt.WORLD_BOSS_UI_TIP, (side, isDown) => this.ranks.tellFall(side, isDown));
    this.hear(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, () => this.guides.refresh());
    this.hear(Fight.CHOOSE_HAND_VIEW_CLOSE, (layout: number) => {
      openHandLayout(layout);
      writeHandsHint(this.view!.lab_hands, layout);
    });
    this.hear(Fight.CLOSEALL_HAND_VIEW, closeHandLayout);
    this.hear(Fight.SETTLEMENT_WAIT_TIME, this.celebrate);
    this.hear(Fight.UPDATE_BTN_STATE, () => void (this.view!.btn_pause.visible = true));
    this.hear(Fight.EXIT_CHANGE_UI, () => {
      // The clock is shared beyond this screen, so a pause is lifted before the way home begins.
      clock.paused = false;
      WorldMgr.inst.switchToMainCity();
    });
    this.hear(Fight.SHOW_COUNT_DOWN, this.countDown);
    this.hear(Fight.SHOW_TRIGGER_SKILL_SPINE, (vocation?: number) => this.portrait.show(vocation));
    this.hear(Fight.GET_TRIGGER_SKILL_SPINE_OFF_POINT, () => this.view!.sp_triggerSkillLightningStartPos.toStage(0, 0));
    this.hear(Fight.SHOW_COMBAT_AND_SMALLMAP, (visible) => void (this.view!.visible = visible));
    this.hear(Fight.REFRESH_COMBAT_VIEW, () => {
      // `begin` resets the clock only when the chapter changes. A refresh within the same chapter
      // therefore has to do it here.
      this.stageClock.reset();
      this.begin();
    });
    this.hear(Evt.HIDE_SOME_COMBAT_UI, this.toggleSome);
    this.hear(QuickUse.Evt.BATTLE_OPEN_QUICKUSE, this.offer);
    this.hear(QuickUse.Evt.CLOSE_QUICKUSE, this.offerNext);
    this.hear(Fight.UPDATE_CLICK_STATE, (isCarried: boolean) => this.forcedWalk.begin(isCarried));
    this.hear(Fight.SHOW_CLICK_SPINE, (isOn: boolean) => this.forcedWalk.show(isOn));
    this.hear(Fight.GET_FORCE_MOVE_CLICK_COUNT, () => this.forcedWalk.count);
    // Uses up one of the counted taps. The count stops at 0.
    this.hear(Fight.UPDATE_FORCE_MOVE_CLICK_COUNT, () => this.forcedWalk.tap(-1));
  }

  // ---- a world

  /** A fight begins, or goes on on the next map. */
  private begin() {
    const { view, mode } = this;
    const { world } = current;
    if (!view || !world) return;
    const chapter = mode?.levelDirector.chapterID ?? 0;
    // The time goes on across the maps of one chapter: from chapter 12 to 12 the clock is kept,
    // from 12 to 13 it is reset.
    if (chapter !== this.chapter) this.stageClock.reset();
    // Has to come before the calls of `isOfOpening` below, which compare this field and not the
    // chapter of the mode they are given.
    this.chapter = chapter;
    this.canPause = true;
    // Loaded ahead, so that the word for the victory is at hand when `celebrate` opens it.
    RV.UI.load(UICtrlEnum.WinEffectCtrl).prefetch();
    view.npcIcons.visible = false;
    RV.UI.close(UICtrlEnum.QuickUsePopCtrl);
    this.news.clear();
    this.lamp.begin();
    this.gains.begin(mode);
    // Comes before `openHands`, which gives the hands to the first hero of this list. Without
    // shared battle data the list is built from no uids.
    this.heroes.build(world.mode?.battleShared?.battleHeroUids ?? [], world.actors);
    this.combo.reset();
    this.ranks.begin();
    this.guides.begin();
    this.showBoss(mode);
    this.openHands(mode);
    // This view hears the event itself and sets its own visibility by it. Raising it instead of
    // setting the flag lets other listeners follow along. In the tale on easy it carries false.
    E.event(Fight.SHOW_COMBAT_AND_SMALLMAP, this, [!this.isOfOpening(mode, TALE)]);
    if (this.isOfOpening(mode, GG.Setting.NOVICE_GUIDE_CHAPTERID)) RV.UI.open(UICtrlEnum.LessonCtrl);
  }

  /** The moment between the last blow and the way home. */
  private celebrate(isOver: boolean) {
    this.canPause = isOver;
    // The event may come more than once. Once the effect has a view, a further call changes only
    // `canPause`.
    if (!this.mode?.rules.isWin || RV.UI.get(UICtrlEnum.WinEffectCtrl)?.view) return;
    const [x, y] = [GG.screenWidth / 2, GG.screenHeight * VERDICT_Y];
    RV.UI.open(UICtrlEnum.WinEffectCtrl, this.view, [x, y, UiIndex.WinEffectEm.BattleWin]);
  }

  private isOfOpening(mode: InstanceBattleComp | undefined, chapter: number): boolean {
    // The difficulty counts as well: the same chapter on another level is treated like an ordinary
    // fight.
    return this.chapter === chapter && mode?.levelDirector.difficulty === LevelDifficulty.Easy;
  }

  /** Where a boss is fought, he and the team are measured from the beginning. */
  private showBoss(mode?: InstanceBattleComp) {
    if (!isInBossWorld()) return;
    // The mode names the boss, his row names the monster, and the actor is found by that id. If he
    // is not in the world yet, just the team's bar opens here, and `OPEN_CHAPTER_BOSSHPUI` can
    // still bring his.
    const id = DB.WorldBossJson.get(mode?.bossCid ?? 0)?.monsterId;
    const boss = current.world?.actors.find(({ type, typeID }) => type === ActorType.Monster && typeID === id);
    if (boss) this.openBossHp(boss);
    const team = UICtrlEnum.AirshiHpTopUICtrl;
    if (RV.UI.getClassByName(team)) RV.UI.open(team, this.view!.box_airshipHp);
  }

  private openHands(mode?: InstanceBattleComp) {
    const [first] = this.heroes.list;
    // Hands need a hero to steer, so an empty list closes them, just as the tale and a PK world
    // do. Closing them explicitly matters because a layout from the former world may still be
    // open.
    const isSteered = !this.isOfOpening(mode, TALE) && current.type !== WorldType.PK && !!first;
    if (isSteered) openHandLayout(undefined, first.uid);
    else closeHandLayout();
    // The chapter that opens the lesson has hands but no hint for them.
    showHandsHint(this.view!, isSteered && !this.isOfOpening(mode, GG.Setting.NOVICE_GUIDE_CHAPTERID));
  }

  private openBossHp(boss: Actor) {
    const row = DB.MonsterJson.get(boss.typeID);
    // An `hpQuantity` of 2 with `bigHP` 3 gives the small bar. An `hpQuantity` of 0, or a `bigHP`
    // of 2, gives none.
    const bar = row && row.hpQuantity >= 1 ? BARS[row.bigHP] : undefined;
    if (!bar || !RV.UI.getClassByName(bar)) return;
    // Closed first, so that a bar still open for another boss is opened anew with this one.
    RV.UI.close(bar);
    RV.UI.open(bar, this.view!.box_bossHp, [boss]);
  }

  private onDeath(actor: Actor) {
    if (actor.type === ActorType.Hero) this.heroes.die(actor.typeID);
    // The table is asked by id alone, whoever has died. The actor's own type is therefore checked
    // below as well, or a hero whose id is also that of a boss would colour the scene.
    const isBoss = DB.MonsterJson.get(actor.typeID)?.type === Names.MonsterType.Boss;
    if (actor.type === ActorType.Monster && isBoss)
      current.world?.camera.setSceneColor(GG.Setting.COLOR_CRITICAL_FILTER);
  }

  private onDrops(entries: DropEntry[]) {
    // Everything is added before the one redraw, so a haul of five entries moves the counters once
    // and not five times.
    for (const entry of entries) this.gains.add(entry, this.mode);
    this.news.tell(entries);
    this.gains.show(this.mode);
  }

  // ---- on the way

  private countDown() {
    this.view!.box_timeBack.visible = true;
    // Played once, without a loop. Its end calls `countedDown`, which hides the box and reports
    // that the time is up.
    this.view!.timeback.play(0, false);
  }
  private countedDown() {
    this.view!.box_timeBack.visible = false;
    E.event(Fight.TIME_COUNT_COMPLETE, this);
  }

  /** One after the other. The popup knows no artifacts. What comes with the victory is offered in the harbour. */
  private offer(entry: Proposal | ArtifactProposal) {
    if (!("item" in entry) || this.mode?.rules.isWin) return;
    const popup = UICtrlEnum.QuickUsePopCtrl;
    // Just the uid waits, not the proposal, so that the gear can be judged again when its turn
    // comes.
    if (RV.UI.get(popup)?.isOpen) this.offers.push(entry.item.uid);
    else if (RV.UI.getClassByName(popup)) RV.UI.open(popup, this.view!.box_quickUse, [entry, QuickUse.Type.Battle]);
  }

  /** What the player has put on meanwhile may be better than what waits. */
  private offerNext() {
    // If the event opens the popup, the loop stops and the rest waits until that one is closed. If
    // it opens nothing, the next uid follows at once. Each pass takes one uid out before raising
    // the event.
    while (this.offers.length > 0 && !RV.UI.get(UICtrlEnum.QuickUsePopCtrl)?.isOpen)
      E.event(QuickUse.Evt.GET_EQUIP_OR_ARTIFACT, this, [SpecialGachaType.Equip, this.offers.shift()!]);
  }

  private toggleSome() {
    this.hideSome = !this.hideSome;
    const { HeroBuffItemView, box_coinItem, box_tempBox, lab_instanceCdContainer } = this.view!;
    for (const node of [HeroBuffItemView, box_coinItem, box_tempBox, lab_instanceCdContainer]) {
      node.visible = !this.hideSome;
    }
    this.guides.isHidden = this.hideSome;
    // `refresh` shows the quests only after its lookup, and in other worlds it returns early.
    // Hiding them here makes the switch take effect at once in either case.
    this.view!.img_guideContainer.visible = false;
    void this.guides.refresh();
    const map = RV.UI.get(UICtrlEnum.SmallMapCtrl) as { onHideSelf(): void; onDisplaySelf(): void } | undefined;
    if (this.hideSome) map?.onHideSelf();
    else map?.onDisplaySelf();
  }

  override onViewRemove() {
    stage.off("down", this.tap, this);
    for (const part of [this.stageClock, this.news, this.ranks]) part.destroy();
    // Also takes the counter off the frame clock and forgets the units of this fight.
    this.combo.reset();
    this.offers = [];
    // A later fight in the same chapter then differs from this value, and `begin` gives it a fresh
    // clock.
    this.chapter = 0;
    closeHandLayout();
    RV.UI.close(UICtrlEnum.BTDebugUITest);
    // Which bar was opened last is not remembered, so both are closed.
    for (const bar of Object.values(BARS)) RV.UI.close(bar!);
    super.onViewRemove();
  }
}
