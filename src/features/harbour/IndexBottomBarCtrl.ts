/*
 * Links the harbour to the carrier, the daily stages, the story, the chat and the experience pool.
 * create wires the buttons, onViewAdd ties events to the methods that redraw one part each, and
 * onViewDisplay draws all parts once, since events that came earlier were not heard. Whether a
 * function is open is asked afresh at each redraw and each press, so nothing here remembers it.
 */
import { E } from "../../common/E.ts";
import { Chat } from "../../common/names/Chat.ts";
import { FunOpen } from "../../common/names/FunOpen.ts";
import { UI } from "../../common/names/UI.ts";
import { UiIndex } from "../../common/names/UiIndex.ts";
import { DB } from "../../config/DB.ts";
import { clock } from "../../engine/Clock.ts";
import { LevelDifficulty } from "../../model/chapters/storyTypes.ts";
import { LogReportMgr, UserClickEnum } from "../../net/LogReportMgr.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { ExpBallEffectView } from "../../ui/hero/ExpBallEffectView.ts";
import { checkFunction, openScreen } from "../../ui/openScreen.ts";
import { RedRefreshMgr } from "../../ui/red/RedRefreshMgr.ts";
import { tellRefusal } from "../../ui/refusal.ts";
import { BottomBarUI } from "../../ui/resui/Interface/index.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { ChatConciseView } from "../people/chat/ChatConciseView.ts";
import { ChatMgr } from "../people/chat/ChatMgr.ts";
import { leadToStage, nextStage } from "../quests/log/stages.ts";

const { UICtrlEnum } = UI;

/**
 * These three are ids of functions that can still be closed to the player, as isReady and
 * checkFunction take them.
 */
const EXP_POOL = 40;
const HOME = 45;
const DAILY_STAGES = 51;
const FIRST_CHAPTER = 1;
const STRIP_LINES = 10;
const SHIP_MS = 5000;
/** The reward screen also shows what heroes find in a training that the player watches. */
const WHILE_AWAY = 1;

/** The part of the sky that the player was in last, or once he has won all of it the furthest that he has reached. */
function chapterToExplore(): number {
  const { storyInstance } = NetMgr.inst.player;
  const { chapterID } = WorldMgr.inst.event;
  // A chapter counts as unfinished as long as nextStage finds a stage in it; then the player
  // simply returns there.
  if (chapterID && nextStage(chapterID)) return chapterID;
  // Reached means that the stage named by openCondition has a star on Easy. A chapter without such
  // a condition doesn't count, which is why the first one needs the fallback below.
  const isReached = (id: number) => {
    const opening = DB.ChapterJson.get(id)?.openCondition;
    return !!opening && storyInstance.getStar(LevelDifficulty.Easy, opening) > 0;
  };
  // The search runs from the end of the table. If the openings of chapters 2 and 3 are won but not
  // that of 4, it gives 3; if none is won, it gives FIRST_CHAPTER.
  return DB.ChapterJson.keys().findLast(isReached) ?? FIRST_CHAPTER;
}

export class IndexBottomBarView extends BottomBarUI {}

/** The ways out of the harbour, and the heroes' store of experience. */
@BaseUiCtrl.bindView(IndexBottomBarView, UICtrlEnum.IndexBottomBarCtrl)
export class IndexBottomBarCtrl extends BaseUiCtrl<IndexBottomBarView> {
  private ball?: ExpBallEffectView;

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/index/BottomBar.json");
    this.addUrl("resui/Interface/exp/ExpBallEff.json");
    for (const atlas of ["index/bottomBar", "exp"]) this.addUrl(`res/atlas/res/${atlas}.atlas`);
  }

  override create() {
    super.create();
    const view = this.view!;
    // The ball is made once with the view; showExp relies on it being there.
    this.ball = view.img_ballContainer.addChild(new ExpBallEffectView());
    view.panel_exp.on("click", this.openExp, this);
    view.btn_hangUp.on("click", this.openIdleReward, this);
    view.img_chat.on("click", () => {
      // Chat opens at the lower left corner of its button, so the point is turned into stage
      // coordinates first.
      const { x, y } = view.img_chat.toStage(0, view.img_chat.height);
      openScreen(UICtrlEnum.ChatCtrl, [{ x, y }]);
    });
    view.btn_carrier.on("click", () => checkFunction(HOME) && openScreen(UICtrlEnum.CarrierHomeMainCtrl));
    view.btn_daily.on("click", () => checkFunction(DAILY_STAGES) && openScreen(UICtrlEnum.DailyActionLevelMapCtrl));
    view.btn_explore.on("click", () => leadToStage(chapterToExplore()));
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(UI.Evt.EXP_UPDATEEXP, this.showExp);
    this.hear(FunOpen.Evt.FUNOPEN_CLOSE_VIEW, this.showExp);
    // Closing the notice of a new function can change both the pool and the ways, hence two
    // listeners for one event.
    this.hear(FunOpen.Evt.FUNOPEN_CLOSE_VIEW, this.showWays);
    this.hear(UiIndex.Evt.SHOW_HANG_UP_REWARD_BOX, () => void (this.view!.box_hangup.visible = true));
    this.hear(Chat.Evt.REFRESH_CHAT_VIEW_SHOW, this.showTalk);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.showExp();
    this.showWays();
    this.showTalk();
    // Dishes get done while the player stands here.
    const { inst } = RedRefreshMgr;
    clock.repeat(SHIP_MS, this, () => inst.ship());
  }

  /** The last words on all channels, to be read in passing. */
  private showTalk() {
    const { panel_chatInfo: panel, lab_chat } = this.view!;
    // The strip is built anew each time. A line's height is read after refreshView has filled it,
    // and the next line starts there: heights of 20 and 40 put the third line at 60.
    panel.destroyChildren();
    let y = 0;
    for (const entry of ChatMgr.ins.latest(STRIP_LINES)) {
      const line = panel.addChild(new ChatConciseView());
      line.control.refreshView(entry, panel.width);
      line.y = y;
      y += line.height;
    }
    // Scrolling to the end must wait until all lines are in, or scrollMax would be too small. With
    // no lines at all the label takes their place.
    panel.scrollValue = panel.scrollMax;
    lab_chat.visible = panel.childCount === 0;
  }

  private isReady(id: number): boolean {
    // The comparison with true makes a question that nobody answers count as closed.
    return E.get(FunOpen.Evt.FUNOPEN_CHECK_FUNC_IS_OPEN, this, [id]) === true;
  }

  private get isExpOpen(): boolean {
    return this.isReady(EXP_POOL);
  }

  /** They take presses all the same, and tell what opens them. */
  private showWays() {
    const { btn_carrier, btn_daily } = this.view!;
    btn_carrier.gray = !this.isReady(HOME);
    btn_daily.gray = !this.isReady(DAILY_STAGES);
  }

  private showExp() {
    const { img_expLock, img_expBg } = this.view!;
    const { player } = NetMgr.inst;
    const most = player.getExpMax();
    const { isExpOpen, ball } = this;
    img_expLock.visible = !isExpOpen;
    img_expBg.visible = ball!.visible = isExpOpen;
    // The level is a share from 0 up: 300 of 1200 fill a quarter. A maximum of 0 would divide by
    // zero, so the ball is empty then.
    ball!.control.setWaterHeight(most > 0 ? player.getExp() / most : 0);
  }

  private openExp() {
    if (!this.isExpOpen) return tellRefusal("exp_ui_notOpen");
    openScreen(UICtrlEnum.ExpCtrl, null, this.view!.panel_exp);
    LogReportMgr.inst.sendUserClickLogMsg(UserClickEnum.Click_Exp);
  }

  private openIdleReward() {
    // The box goes as soon as its screen is asked for, and comes back with the next
    // SHOW_HANG_UP_REWARD_BOX.
    openScreen(UICtrlEnum.TrainRewardCtrl, [WHILE_AWAY]);
    this.view!.box_hangup.visible = false;
  }

  override onViewRemove() {
    // Ends the repeated call of ship, which would otherwise go on after the bar is gone.
    clock.clearAll(this);
    super.onViewRemove();
  }
}
