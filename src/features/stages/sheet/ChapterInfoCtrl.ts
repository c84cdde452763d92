/*
 * Shows one stage before its fight and leads on to that fight. onShow turns an id into a table
 * row, refresh fills the view from the functions of stageSheet, and for a boss stage a question to
 * BossLevelMgr follows, whose answer may gray the button later. showWay keeps the challenge state,
 * and the handler of the button reads it at the press instead of working it out again. From there
 * the way leads to the formation screen or straight into the world, and either way closes the
 * sheet.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { LocalStorageKey } from "../../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import type { List } from "../../../engine/controls/List.ts";
import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { BossLevelMgr } from "../../../modes/bosses/BossLevelMgr.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { BattleWinItemView } from "../../../ui/goals/BattleWinItemView.ts";
import { IconView } from "../../../ui/icon/IconView.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { ChapterInfoUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { rememberStage } from "../dailyStages.ts";
import { lineUpFirstHero } from "../formation/LineUp.ts";
import { PowerNotEnoughTipType } from "../formation/PowerNotEnoughTipType.ts";
import { ChapterRewardItemView } from "./ChapterRewardItemView.ts";
import type { Enemy, Goal, Stage, StageReward } from "./stageSheet.ts";
import {
  challengeState,
  conditionsOf,
  costOf,
  enemiesOf,
  goalsOf,
  rewardsOf,
  shownStage,
  starsOf,
  timesToday,
} from "./stageSheet.ts";

const { UICtrlEnum } = UI;
const { ChapterState, ChapterType } = Rezirevaro;

const CELL_SCALE = 0.8;
const MET = "#ffffff";
const UNMET = "#f40000";
const FIRST_HERO = 1;
/** Where the word on the button lies, from its middle, when there is a price. */
const BESIDE_PRICE = -56;

/**
 * There is no instance at hand here, so the function passes itself as the caller of the event.
 */
const notice = (text: string) => E.event(Evt.TIP_NOTICE, notice, [text]);

/** Gives a list cells of a class, somewhat smaller than they are drawn. */
function fillWith<Cell extends Node>(list: List, cell: new () => Cell, fill: (cell: Cell, data: any) => void) {
  // The data is read from the list when a cell is drawn. So create sets the handlers once, and
  // refresh only has to assign new arrays.
  list.itemRender = cell;
  list.renderHandler = (cell: Cell, i) => {
    cell.scale.set(CELL_SCALE);
    fill(cell, list.array[i]);
  };
}

export class ChapterInfoView extends ChapterInfoUI {}

/** A stage before the fight: how strong one should be, who waits there, what it asks and what it pays. */
@BaseUiCtrl.bindView(ChapterInfoView, UICtrlEnum.ChapterInfoCtrl)
export class ChapterInfoCtrl extends BaseUiCtrl<ChapterInfoView, "ChapterInfoCtrl"> {
  /** As it was opened. */
  private stageId = 0;
  /**
   * The row that is on show. Its id differs from stageId when shownStage puts another stage in
   * place of the one asked for.
   */
  private stage?: Stage;
  private state = ChapterState.LOCK;
  /** Its boss has been beaten and isn't back yet. */
  private isResting = false;
  /**
   * The frame of the last onShow, which onClickStage compares with the frame of a press.
   */
  private shownInFrame = 0;

  constructor() {
    super();
    this.addUrl("resui/Interface/rezirevaro/ChapterInfo.json");
    this.addUrl("resui/Interface/settlement/BattleWinItem.json");
    this.addUrl("resui/Interface/rezirevaro/ChapterRewardItem.json");
  }

  override create() {
    super.create();
    const { list_task, list_monster, list_reward, btn_challenge } = this.view!;
    fillWith(list_task, BattleWinItemView, ({ control }, { text, isDone }: Goal) =>
      control.refresh(true, text, isDone),
    );
    fillWith(list_reward, ChapterRewardItemView, ({ control }, reward: StageReward) => control.setData(reward));
    fillWith(list_monster, IconView, ({ control }, { id, mark }: Enemy) => {
      control.setData(UI.Icon.Em.Monster, id);
      control.setName(mark);
      control.isShowTip = false;
    });
    btn_challenge.on("click", this.challenge, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    stage.on("click", this.onClickStage, this);
  }

  override onViewReady() {
    super.onViewReady();
    this.onShow(this.params?.[0]);
  }

  /** Shows another stage. */
  onShow(stageId?: number) {
    // The id is stored before the lookup because askForBoss compares it later to find out whether
    // its answer still belongs to the sheet.
    this.stageId = stageId ?? 0;
    this.stage = shownStage(this.stageId);
    if (!this.stage) return RV.UI.close(UICtrlEnum.ChapterInfoCtrl);
    this.shownInFrame = clock.frame;
    this.view!.ani1.play();
    // What was learnt about an earlier boss doesn't hold for this stage. The press stays free of
    // that refusal until askForBoss has its answer.
    this.isResting = false;
    this.refresh(this.stage);
    // This comes after refresh, because showWay sets the gray of the button anew and would wipe
    // out what askForBoss has set. The sheet doesn't wait for the answer, and a failure is only
    // logged, which leaves the button as refresh made it.
    if (this.stage.type === ChapterType.Boss) this.askForBoss(this.stageId).catch(console.error);
  }

  private async askForBoss(stageId: number) {
    const bosses = BossLevelMgr.ins;
    await bosses.getOpenStoryBossLevel();
    const boss = await bosses.getWorldBossJsonIDToBossId(stageId);
    // Two awaits lie behind this line, so the sheet may have closed or moved on to another stage
    // meanwhile. A late answer for stage 7 must not gray the button of stage 8. A negative id or a
    // boss that is open changes nothing either.
    if (!this.view || stageId !== this.stageId || boss < 0 || bosses.getIsOpenStoryBossLevel(boss)) return;
    this.isResting = true;
    // The gray is only the look. What holds a press back is isResting, which challenge checks
    // first.
    this.view.btn_challenge.gray = true;
  }

  private refresh(row: Stage) {
    const view = this.view!;
    view.lab_title.text = "";
    view.lab_chapterID.text = `${row.prefixName} ${row.name}`;
    view.fontClip_fight.value = String(row.totalCombatEffectiveness);
    const stars = starsOf(row);
    // A star that is missing from the array counts as not won: starsOf gives an empty array for a
    // stage without an entry, and then all three stay dark.
    [view.box_start1, view.box_start2, view.box_start3].forEach((box, i) => {
      box.childByName<Node>("yellow")!.visible = stars[i] === true;
    });
    view.list_task.array = goalsOf(row);
    view.list_monster.array = enemiesOf(row);
    view.list_reward.array = rewardsOf(row);
    this.showConditions(row);
    this.showWay(row);
  }

  private showConditions(row: Stage) {
    const { lab_open, box_condition1, box_condition2, rich1, rich2 } = this.view!;
    const conditions = conditionsOf(row);
    lab_open.visible = conditions.length > 0;
    // conditionsOf returns two entries at most, one for each box. With a single condition the
    // second box is hidden, and with none the heading goes as well.
    for (const [i, [box, rich]] of [[box_condition1, rich1] as const, [box_condition2, rich2] as const].entries()) {
      const condition = conditions[i];
      box.visible = condition !== undefined;
      if (condition) rich.innerHTML = `<span color="${condition.isMet ? MET : UNMET}">${condition.text}</span>`;
    }
  }

  /** The button with what the fight takes. */
  private showWay(row: Stage) {
    const { btn_challenge, lab_challenge, img_costGround, img_cost, lab_cost, lab_num } = this.view!;
    const { LOCK, PREVLIMIT, FIGHTNOTENOUGH, COSTNOTENOUGH } = ChapterState;
    // Kept for challenge, so that the notice at a press fits the button as it was last drawn.
    this.state = challengeState(row);
    const times = timesToday(row);
    lab_num.visible = times !== undefined;
    if (times) lab_num.text = `今日次数:${times.used}/${times.limit}`;
    // A state of COSTNOTENOUGH isn't enough for gray by itself; strength must really be short of
    // the price. The daily limit counts apart from the state, so 2 of 2 visits gray the button
    // even when the state is NORMAL.
    btn_challenge.gray =
      [LOCK, PREVLIMIT, FIGHTNOTENOUGH].includes(this.state) ||
      (this.state === COSTNOTENOUGH && !this.hasStrength(row)) ||
      this.isUsedUp(row);
    const cost = costOf(row);
    // An item without a row or an icon is drawn like no price at all: no ground, no count, and the
    // word in the middle. That is why the lines below ask for the icon and not for the cost.
    const icon = cost && DBC.item.get(cost.cid)?.icon;
    img_costGround.visible = !!icon;
    // Without a price the word has the button to itself.
    lab_challenge.centerX = icon ? BESIDE_PRICE : 0;
    img_cost.skin = icon ? `dynamic/datas/icon/item/${icon}.png` : "";
    lab_cost.text = icon ? String(cost!.count) : "";
  }

  private hasStrength(row: Stage): boolean {
    // No price means that nothing can be short. The exact amount is enough: 6 strength pay a price
    // of 6.
    const cost = costOf(row);
    return !cost || NetMgr.inst.player.item.getCurrency(CurrencyType.physicalStrength) >= cost.count;
  }

  private isUsedUp(row: Stage): boolean {
    const times = timesToday(row);
    // Only daily stages have a count, so others are never used up. If the player's VIP row gives
    // no number, the limit is 0, and 0 visits already reach it.
    return times !== undefined && times.used >= times.limit;
  }

  // ---- off to the fight

  private challenge() {
    // The order decides which refusal is heard when several apply: a resting boss, the stage
    // before, fighting strength, heroes, then the price. The state dates from the last refresh,
    // while heroes, strength and visits are looked up again at the press. LOCK has no branch of
    // its own; heroes who fall short are reported by the check below.
    const row = this.stage;
    if (!row) return;
    if (this.isResting) return tellRefusal("boss_resting");
    if (this.state === ChapterState.PREVLIMIT) return notice("前置关未通过");
    if (this.state === ChapterState.FIGHTNOTENOUGH) {
      notice("需要战力不足");
      return openScreen(UICtrlEnum.PowerNotEnoughTipCtrl, [() => {}, PowerNotEnoughTipType.goFight]);
    }
    const [isStrong, code] = NetMgr.inst.player.hero.checkHeroReqWithError(row.heroNum, row.heroLevel);
    if (!isStrong) return tellRefusal(code);
    if (!this.hasStrength(row)) {
      // The price surely exists here, since hasStrength is true for a stage without one.
      const missing = { cid: CurrencyType.physicalStrength, count: costOf(row)!.count };
      return E.event(Evt.UI_ACQUIRE_ITEM_TIP_SHOW, this, [[missing]]);
    }
    if (this.isUsedUp(row)) return;
    // Either the player picks heroes on the formation screen first, or the fight starts at once
    // with the first hero.
    if (row.isChooseRole) this.chooseHeroes(row);
    else this.enter(row);
  }

  private chooseHeroes({ type }: Stage) {
    const kind = type === ChapterType.Boss ? WorldType.bossLevel : WorldType.Rezirevaro;
    lineUpFirstHero();
    openScreen(UICtrlEnum.FormationMainCtrl, [kind, this.stageId, true]);
    for (const id of [
      UICtrlEnum.ChapterInfoCtrl,
      UICtrlEnum.DailyActionLevelMapCtrl,
      UICtrlEnum.DailyActionListLevelMapCtrl,
    ]) {
      // The formation screen has been opened by now, so the sheet and the two daily maps are put
      // away behind it.
      RV.UI.close(id);
    }
  }

  /** The first hero goes alone. */
  private enter(row: Stage) {
    // The row comes as an argument, so closing the sheet further down doesn't take it away from
    // rememberStage.
    WorldMgr.inst.switchToRezirevaroChapter(row.id, LevelDifficulty.Easy, true, [FIRST_HERO]);
    LocalStorageMgr.inst.setJSON(LocalStorageKey.ChapterDifficult, true);
    RV.UI.close(UICtrlEnum.ChapterInfoCtrl);
    E.event(Rezirevaro.Evt.CLOSE_CHAPTER_VIEW, this);
    rememberStage(row);
  }

  // ---- the end

  /** A press on the world beside the sheet puts it away, but not the press that has brought it. */
  private onClickStage({ target }: Touch) {
    // It closes the panel of a reward first.
    if (RV.UI.get(UICtrlEnum.TipCtrl)?.isOpen) return;
    // Only a press inside the map node counts, so buttons and panels elsewhere leave the sheet
    // open. Without a main view or a map, no press closes it.
    const world = RV.UI.getMain()?.view?.node<Node>("map");
    if (!world?.contains(target) || clock.frame === this.shownInFrame) return;
    // While the guide answers true the sheet stays, whatever is pressed beside it.
    if (E.get(Guide.Evt.GET_GUIDE_STATE, this) !== true) RV.UI.close(UICtrlEnum.ChapterInfoCtrl);
  }

  override onViewRemove() {
    // The stage lives longer than this view. The listener from onViewAdd would go on hearing
    // presses after the sheet has gone, and would be added again at the next opening.
    stage.off("click" as string, this.onClickStage, this);
    super.onViewRemove();
  }
}
