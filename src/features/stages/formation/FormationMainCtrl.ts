/*
 * Lets the player put up to three heroes on the stands and starts the fight with them. The params
 * (kind, id, isEasy) decide in onViewReady whether a single vocation is appointed, and a fresh
 * LineUp is made from that. Picks, taps, drops and team changes go to the LineUp first, and
 * refresh then redraws stands, conditions and cards from its uids. The start button leads to the
 * training ground, to a boss or to a stage, by kind, and a stage asks for confirmation when the
 * heroes are too weak.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { LocalStorageKey } from "../../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { ExperiencedTabEm } from "../../../common/names/Guide.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { BossLevelMgr } from "../../../modes/bosses/BossLevelMgr.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { FormationMainUI } from "../../../ui/resui/Interface/formation.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { worldServices } from "../../../world/services.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { isCompanionWaiting } from "../../quests/log/track.ts";
import { rememberStage } from "../dailyStages.ts";
import { FormationHeroItemView } from "./FormationHeroItemView.ts";
import { EMPTY, isStandOpen, LineUp, stagesOfStands } from "./LineUp.ts";
import { PowerNotEnoughTipType } from "./PowerNotEnoughTipType.ts";
import { Stands } from "./Stands.ts";

const { UICtrlEnum } = UI;
const { Easy, Hard } = LevelDifficulty;

const CANNOT_FIGHT = "AAAA    不能挑战boss关卡    AAAA";

const rowOf = (id: number, isEasy: boolean) =>
  (isEasy ? DBC.storyInstanceEasyChapter : DBC.storyInstanceHardChapter).get(id);

/** The only vocation that may go to this stage, 0 for any. */
function vocationFor(id: number, isEasy: boolean): number {
  // Of a subType "a:b", b counts as the vocation only if a is AppointVocation.
  const [kind, vocation] = (rowOf(id, isEasy)?.subType ?? "").split(":").map(Number);
  return kind === Rezirevaro.BranchLineSubType.AppointVocation ? vocation : 0;
}

export class FormationMainView extends FormationMainUI {}

/** Who goes into the fight. */
@BaseUiCtrl.bindView(FormationMainView, UICtrlEnum.FormationMainCtrl)
export class FormationMainCtrl extends BaseUiCtrl<FormationMainView, "FormationMainCtrl"> {
  private kind = WorldType.None;
  /** Of the stage, or of the training ground. */
  private id = 0;
  private isEasy = true;
  /** Only heroes of this one may go, and only one of them; 0 for anybody. */
  private vocation = 0;
  /**
   * A fresh array in the order of the cards: a card's index is an index into this one.
   */
  private heroes: Hero[] = [];
  private lineUp?: LineUp;
  private stands?: Stands;
  /**
   * True while challengeBoss waits for answers, so that a second press doesn't send the challenge
   * twice.
   */
  private isAsking = false;

  constructor() {
    super();
    this.addUrl("resui/Interface/formation/FormationMain.json");
    this.addUrl("resui/Interface/formation/FormationHeroItem.json");
    this.addUrl("res/atlas/res/formation.atlas");
  }

  /** Three hero uids in the order of the stands, -1 for nobody. */
  get _battleHeroUids(): readonly number[] {
    return this.lineUp?.uids ?? [];
  }

  override create() {
    super.create();
    const view = this.view!;
    const { list_hero, btn_left, btn_right, btn_back, btn_home, btn_enter } = view;
    list_hero.itemRender = FormationHeroItemView;
    // The list's own array only supplies the cards; their content is read from heroes.
    list_hero.renderHandler = (cell: FormationHeroItemView, i) => this.showHero(cell, this.heroes[i]);
    list_hero.pointerHandler = ({ type }, i) => type === "click" && this.pick(this.heroes[i]);
    btn_left.on("click", () => this.scroll(-1));
    btn_right.on("click", () => this.scroll(1));
    for (const button of [btn_back, btn_home]) button.on("click", this.leave, this);
    btn_enter.on("click", this.fight, this);
    this.teamLabels.forEach((label, team) => {
      label.on("click", () => this.chooseTeam(team));
    });
    // The handlers read lineUp when they are called, since it doesn't exist until onViewReady. An
    // appointed hero can be neither moved nor sent home. A swap with a closed stand answers false
    // and redraws nothing.
    this.stands = new Stands(
      view.img_up,
      [view.img_spContainer1, view.img_spContainer2, view.img_spContainer3],
      (from, to) => !this.vocation && this.lineUp!.swap(from, to) && this.refresh(),
      (stand) => {
        if (this.vocation) return;
        // This comes before leave: the stand is empty, and a tap on it leads to the task instead.
        if (this.isAwaited(stand)) return openScreen(UICtrlEnum.ExperiencedMainCtrl, [ExperiencedTabEm.AdventureTask]);
        this.lineUp!.leave(stand);
        this.refresh();
      },
    );
  }

  private get teamLabels() {
    const { lab_prefab1, lab_prefab2, lab_prefab3, lab_prefab4, lab_prefab5 } = this.view!;
    return [lab_prefab1, lab_prefab2, lab_prefab3, lab_prefab4, lab_prefab5];
  }

  override onViewReady() {
    super.onViewReady();
    const [kind, id = 0, isEasy = true] = this.params ?? [];
    Object.assign(this, { kind, id, isEasy, isAsking: false });
    // A training ground's id is no stage id, so it must not be looked up in the stage tables.
    this.vocation = kind === WorldType.Training ? 0 : vocationFor(id, isEasy);
    // An appointed line-up starts empty and keeps nothing on the device; otherwise the team used
    // last is loaded.
    this.lineUp = new LineUp(this.vocation > 0);
    this.heroes = Object.values(NetMgr.inst.player.hero.heros);
    const appointed = this.heroes.findIndex(({ cid }) => cid === this.vocation);
    // Brings the appointed hero to the front: with index 2, [a, b, c] becomes [c, a, b]. Index 0
    // is already in front, and -1 means that the player doesn't have him.
    if (appointed > 0) this.heroes.unshift(...this.heroes.splice(appointed, 1));
    this.view!.img_memory.visible = !this.vocation;
    this.showStands();
    this.showTeam();
    this.view!.list_hero.array = this.heroes;
    // Comes last, as it needs the line-up and the heroes set above.
    this.refresh();
  }

  override onViewDisplay() {
    super.onViewDisplay();
    // Heroes grow on screens above this one
    const { CLOSE_RANK_UI, REFRESH_BATTLEPOWER } = UI.Evt;
    for (const event of [Role.Evt.HERO_LEVEL_UP_UPDATE, Evt.REFRESH_ITEM, CLOSE_RANK_UI, REFRESH_BATTLEPOWER])
      this.hear(event, () => this.view!.list_hero.refresh());
  }

  private showStands() {
    const { img_stage2, img_stage3 } = this.view!;
    [img_stage2, img_stage3].forEach((stand, i) => {
      // The first stand is always open, so index 0 here is stand 1, the second one.
      stand.gray = this.vocation > 0 || !isStandOpen(i + 1);
    });
  }

  private showConditions() {
    const { lab_openCondition2, lab_openCondition3 } = this.view!;
    [lab_openCondition2, lab_openCondition3].forEach((label, i) => {
      const isOpen = isStandOpen(i + 1);
      // An open stand shows its label only while a companion is waiting; a closed one names the
      // stage that opens it.
      label.visible = !this.vocation && (!isOpen || this.isAwaited(i + 1));
      label.text = isOpen ? "按这里，去接新同伴" : `通关${rowOf(stagesOfStands()[i], true)?.prefixName ?? ""}解锁`;
    });
  }

  // ---- the line-up

  private refresh() {
    const { btn_enter, list_hero } = this.view!;
    btn_enter.disabled = this.lineUp!.isEmpty;
    this.stands!.show(this._battleHeroUids);
    this.showConditions();
    list_hero.refresh();
  }

  /** Nobody is left to stand there, but somebody waits to come aboard. */
  private isAwaited(stand: number): boolean {
    const uids = this._battleHeroUids;
    const isFree = isStandOpen(stand) && uids[stand] === EMPTY;
    // While some hero is still off the stands, the free place is for him, and no companion is
    // announced.
    return isFree && this.heroes.every(({ uid }) => uids.includes(uid)) && isCompanionWaiting();
  }

  private showHero({ control }: FormationHeroItemView, hero: Hero) {
    // The vocation is compared with the hero's cid; all other cards are crossed out, and pick
    // ignores them too.
    control.setState(this.vocation > 0 && hero.cid !== this.vocation);
    control.refreshView(hero);
    control.setSelect(this._battleHeroUids.includes(hero.uid));
  }

  private pick(hero?: Hero) {
    if (!hero || (this.vocation > 0 && hero.cid !== this.vocation)) return;
    // The answer is false when the line-up is full or the next free stand is closed, and nothing
    // needs a redraw.
    if (this.lineUp!.pick(hero.uid)) this.refresh();
  }

  private chooseTeam(team: number) {
    this.lineUp!.choose(team);
    this.showTeam();
    this.refresh();
  }

  private showTeam() {
    this.view!.img_selectBg.y = this.teamLabels[this.lineUp!.team].y;
  }

  /** By half a card. */
  private scroll(way: number) {
    const { list_hero } = this.view!;
    // With a card 200 wide, each press scrolls by 100. Without a first card the list stays where
    // it is.
    list_hero.scrollValue += (way * (list_hero.cellAt(0)?.width ?? 0)) / 2;
  }

  // ---- off to the fight

  private fight() {
    E.event(Evt.UI_TIP_SHOW, this);
    // Without an id there is nowhere to go.
    if (!this.id || this.isAsking) return;
    if (this.kind === WorldType.Training) {
      // The uids are copied, since LineUp goes on changing its own array.
      WorldMgr.inst.switchToTraining(this.id, [...this._battleHeroUids]);
      this.leave();
    } else if (this.kind === WorldType.bossLevel) void this.challengeBoss();
    else if (this.isStrongEnough()) this.enter();
    else openScreen(UICtrlEnum.PowerNotEnoughTipCtrl, [() => this.enter(), PowerNotEnoughTipType.goLvUp]);
  }

  private isStrongEnough(): boolean {
    const { hero } = NetMgr.inst.player;
    // An empty stand has uid -1, finds no hero and adds 0.
    const strength = this._battleHeroUids.reduce((sum, uid) => sum + (hero.getHero(uid)?.fight ?? 0), 0);
    const row = rowOf(this.id, this.isEasy);
    // A row with a VisibleId is measured by the strength of the row it names, if there is one,
    // otherwise by its own. Without any row the requirement is 0.
    const shown = (row?.VisibleId && rowOf(row.VisibleId, this.isEasy)) || row;
    return strength >= (shown?.totalCombatEffectiveness ?? 0);
  }

  /**
   * Reached directly or from the button of PowerNotEnoughTipCtrl, whose callback runs while this
   * screen is still open.
   */
  private enter() {
    // One copy serves both the triggers and the world, so both see the same team in the order of
    // the stands.
    const uids = [...this._battleHeroUids];
    worldServices.battleData?.saveEnterLevelStarInfo(this.id, this.isEasy);
    if (worldServices.triggers) worldServices.triggers.battleHeroData = uids;
    WorldMgr.inst.switchToRezirevaroChapter(this.id, this.isEasy ? Easy : Hard, true, uids);
    E.event(Rezirevaro.Evt.CLOSE_CHAPTER_VIEW, this);
    LocalStorageMgr.inst.setJSON(LocalStorageKey.ChapterDifficult, this.isEasy);
    rememberStage(rowOf(this.id, this.isEasy)!);
    // The team number is stored only on the way to a stage; the members were stored with each
    // change.
    this.lineUp!.keepChoice();
    this.leave();
  }

  /** The server keeps the bosses, and may have let somebody else beat this one meanwhile. */
  private async challengeBoss() {
    const bosses = BossLevelMgr.ins;
    this.isAsking = true;
    try {
      await bosses.getOpenStoryBossLevel();
      const boss = await bosses.getWorldBossJsonIDToBossId(this.id);
      // The check whether the boss is open is synchronous and follows the awaited calls above. A
      // closed boss is never fought: [false, ""] leads to the general notice below.
      const [isAllowed, reason] = bosses.getIsOpenStoryBossLevel(boss) ? await bosses.fight(boss) : [false, ""];
      // The player may have left the screen during the wait, and then must not be pulled into a
      // fight.
      if (!this.view) return;
      // A reason stops the fight whatever isAllowed says, and takes precedence over the general
      // notice.
      if (reason) return tellRefusal(reason);
      if (!isAllowed) return E.event(Evt.TIP_NOTICE, this, [CANNOT_FIGHT]);
      // The line-up is read after the waiting, so changes made meanwhile count.
      WorldMgr.inst.switchToBosssLevelScene(boss, Easy, false, [...this._battleHeroUids]);
      this.leave();
    } catch (reason) {
      tellRefusal(reason);
    } finally {
      // Runs after every return above as well, so the button works again after a refusal.
      this.isAsking = false;
    }
  }

  private leave() {
    RV.UI.close(UICtrlEnum.FormationMainCtrl);
  }

  override onViewRemove() {
    // The tip's callback belongs to this screen and would start a fight with its line-up, so the
    // tip goes too.
    RV.UI.close(UICtrlEnum.PowerNotEnoughTipCtrl);
    super.onViewRemove();
  }
}
