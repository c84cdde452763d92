import { BattleCamp, BattleResultType } from "../../battle/battleTypes.ts";
import { StateType } from "../../battle/unit/StateType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GameGlobal } from "../../common/GameGlobal.ts";
import { Listening } from "../../common/Listening.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { UI } from "../../common/names/UI.ts";
import { PeriodTrigger } from "../../common/PeriodTrigger.ts";
import { RV } from "../../common/RV.ts";
import { ChapterWinType } from "../../model/chapters/storyTypes.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { Actor } from "../../world/actor/Actor.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { AreaLimitSlot } from "../../world/actor/slots.ts";
import { current } from "../../world/current.ts";
import { liftCover } from "../../world/flow/covers.ts";
import { WorldType } from "../../world/WorldType.ts";
import { TeamArrival } from "../link/TeamArrival.ts";
import { CoinPurse } from "./CoinPurse.ts";
import type { InstanceBattleComp } from "./InstanceBattleComp.ts";
import { InstanceBattleDataMgr } from "./InstanceBattleDataMgr.ts";
import { StageReport } from "./StageReport.ts";
import { StageStars } from "./StageStars.ts";

const { ChapterLose, ChapterPlayType, BranchLineSubType } = Rezirevaro;
const { UICtrlEnum } = UI;
const END_SECONDS = 1;
const CITY_ZOOM_SECONDS = 1;

enum Outcome {
  Open = 0,
  Won = 1,
  Lost = 2,
}

/** How a fight in a chapter is won and lost. */
export class InstanceBattleTypeMgr {
  /** Of the latest fight. Once its world is gone it does nothing. */
  static inst?: InstanceBattleTypeMgr;

  readonly stars: StageStars;
  /** Only in a coin stage. */
  readonly purse?: CoinPurse;
  /** Seconds left, as last told. Not a number in a stage whose time has never run. */
  chapterCD = Number.NaN;
  /** Holds the count-down. */
  isPauseTime = false;
  /** Rules are asked only while it is set. */
  isEnable = true;
  isClickBackMainCityBtn = false;
  /** A proposal is open that the player still has to answer before the fight ends. */
  isNeedWaitQuickUse = false;
  /** Revivals of this fight. */
  resurgenceTimes = 0;
  assignMonsterId = 0;
  private assignMonsterNum = Number.POSITIVE_INFINITY;
  private killedAssigned = 0;
  /** Which buff the lantern brings at which time. */
  readonly lanternData: { time: number; buffID: number }[] = [];

  private outcome = Outcome.Open;
  private isReported = false;
  private endDelay = new PeriodTrigger(END_SECONDS);
  private countDown?: PeriodTrigger;
  private period = 0;
  private readonly cityZoom = new PeriodTrigger(CITY_ZOOM_SECONDS);
  private isZoomed = false;
  private readonly guarded: number[] = [];
  private isGuardDead = false;
  private isSettling = false;
  private readonly report: StageReport;
  private readonly listening = new Listening(this);

  constructor(private readonly mode: InstanceBattleComp) {
    InstanceBattleTypeMgr.inst = InstanceBattleDataMgr.inst.rules = this;
    const { chapterCFG } = mode;
    this.stars = new StageStars(mode, chapterCFG);
    this.report = new StageReport(mode, this);
    if (Number.parseInt(chapterCFG.subType, 10) === BranchLineSubType.Gold) this.purse = new CoinPurse(mode);
    this.readParams();
    this.listening.on(Rezirevaro.Evt.SHOW_CLEARING_TIP, () => this.giveUp());
    mode.world.part(new TeamArrival(mode.battleShared, liftCover));
  }

  destroy() {
    this.listening.end();
    this.stars.destroy();
    this.isEnable = false;
    E.event(Evt.TIP_CLEAR_ALL);
  }

  private readParams() {
    const { storyWin, storyWinParam, storyLose, storyLoseParam } = this.mode.chapterCFG;
    for (const [i, param] of storyWinParam.split(";").entries()) {
      const [id, num] = param.split(",").map(Number);
      if (storyWin[i] !== ChapterWinType.KillAssignMonster || !id || !num) continue;
      this.assignMonsterId = id;
      this.assignMonsterNum = num;
    }
    for (const [i, param] of storyLoseParam.split(";").entries()) {
      if (storyLose[i] === ChapterLose.ProtectActorDie) this.guarded.push(Number(param));
    }
  }

  // ---- what happens in the fight

  setMonsterStateOnCreate(unit: Unit) {
    if (this.mode.chapterCFG.storyType === ChapterPlayType.EatBean) unit.state.set(StateType.CANT_BE_TARGET, true);
  }

  actorDestroy(unit: Unit) {
    const actor = unit.data as Actor | undefined;
    if (actor?.type !== ActorType.Monster) return;
    // The group still counts the one that dies now.
    const group = actor.getComp(AreaLimitSlot)?.groupPoint;
    if (group && group.aliveNum <= 1 && this.guarded.includes(group.seedGroupID)) this.isGuardDead = true;
  }

  /** Told after the rules of a frame: who falls together with the one he had to beat has lost first. */
  countAssigned(dead: readonly Actor[]) {
    const isAssigned = ({ type, typeID }: Actor) => type === ActorType.Monster && typeID === this.assignMonsterId;
    this.killedAssigned += dead.filter(isAssigned).length;
  }

  actorOnDamageHandle(unit: Unit, damage: number) {
    this.purse?.onDamage(unit, damage);
  }

  // ---- count-down

  /** Goes on from the map before, or begins anew. */
  createGameOverTrigger() {
    this.period = InstanceBattleDataMgr.inst.battleCD || this.mode.chapterCFG.storyTime;
    if (this.period > 0) this.countDown = new PeriodTrigger(this.period);
  }

  /** The time is over at once, and for good. */
  gameOver() {
    this.countDown = undefined;
    E.eventParam(Rezirevaro.Evt.UPDATE_INSTANCE_CD, this, 0);
  }

  setGameOverTriggerTiem(seconds: number) {
    this.countDown?.addTime(seconds);
  }

  /** Whether the time ends in this frame, or has ended for good. */
  private tickTime(dt: number): boolean {
    const { countDown } = this;
    if (!countDown) return true;
    if (this.isPauseTime) return false;
    this.chapterCD = countDown.time;
    InstanceBattleDataMgr.inst.updateBattleCD(this.chapterCD);
    E.eventParam(Rezirevaro.Evt.UPDATE_INSTANCE_CD, this, this.chapterCD);
    return countDown.tick(dt).isTriggered;
  }

  // ---- the rules, each frame

  checkBattleResult(dt: number) {
    if (!this.isEnable || this.isReported) return;
    this.zoomCity(dt);
    this.stars.check();
    if (this.outcome !== Outcome.Open) return this.finish(dt);
    const isTimeUp = this.tickTime(dt);
    // Before its first tick the fight doesn't know yet who has come.
    if (current.request?.type !== WorldType.Rezirevaro || this.mode.bf.curTick === 0) return;
    if (this.isWon(isTimeUp)) this.decide(Outcome.Won);
    else if (this.isLost(isTimeUp)) this.decide(Outcome.Lost);
  }

  private zoomCity(dt: number) {
    if (this.isZoomed || current.type !== WorldType.RezirevaroMainCity) return;
    if (!this.cityZoom.tick(dt).isTriggered) return;
    this.isZoomed = true;
    this.mode.world.scale = GameGlobal.Setting.CAMERA_MAINCITY_FINAL_SCALE;
  }

  private decide(outcome: Outcome) {
    this.outcome = outcome;
    this.mode.Fighting = false;
    if (this.isWin && this.assignMonsterId) this.fellHelpers();
    for (const actor of this.mode.world.actors) actor.hasWon = this.isWin && actor.type === ActorType.Hero;
  }

  /** Nobody fights on for somebody who has fallen. */
  private fellHelpers() {
    const enemies = [...this.mode.bf.getUNneutralTargetUnits(BattleCamp.Hero)];
    for (const unit of enemies) if (!unit.isDead() && unit.data?.type === ActorType.Monster) unit.kill(unit);
  }

  /** Puts all enemies into a state, or takes it from them. */
  resetAllMonsterState(state: StateType, isOn: boolean) {
    const enemies = this.mode.bf.getUNneutralTargetUnits(BattleCamp.Hero);
    for (const unit of enemies) if (!unit.isDead()) unit.state.set(state, isOn);
  }

  initLanternData() {
    const entries = Object.entries(this.mode.chapterCFG.lanternData);
    this.lanternData.push(...entries.map(([time, buffID]) => ({ time: Number(time), buffID })));
  }

  set isWin(_won: true) {
    this.decide(Outcome.Won);
  }
  get isWin(): boolean {
    return this.outcome === Outcome.Won;
  }

  get isOver(): boolean {
    return this.outcome !== Outcome.Open;
  }

  private finish(dt: number) {
    E.eventParam(Rezirevaro.Evt.SETTLEMENT_WAIT_TIME, this, false);
    if (this.isNeedWaitQuickUse || !this.endDelay.tick(dt).isTriggered) return;
    this.isReported = true;
    InstanceBattleDataMgr.inst.clearData();
    if (this.outcome === Outcome.Won) void this.report.won();
    else {
      E.event(Rezirevaro.Evt.CLOSEALL_HAND_VIEW, this);
      void this.report.lost();
    }
  }

  private giveUp() {
    if (this.isReported) return;
    this.isReported = true;
    this.decide(Outcome.Lost);
    void this.report.lost();
  }

  /** Reports the stage as won without leaving it by the usual way. */
  setBattleRet(): Promise<void> {
    this.isReported = true;
    return this.report.setBattleRet();
  }

  get isEveryMonsterDead(): boolean {
    const enemies = this.mode.bf.getUNneutralTargetUnits(BattleCamp.Hero);
    return enemies.every((unit) => unit.isDead() || unit.data?.type === ActorType.Trap);
  }
  private get isTeamAlive(): boolean {
    return this.mode.bf.checkWinGroup() === BattleResultType.Win;
  }

  private isWon(isTimeUp: boolean): boolean {
    return this.mode.chapterCFG.storyWin.some((win) => {
      switch (win) {
        case ChapterWinType.KillAllMonster:
          return this.isTeamAlive && this.isEveryMonsterDead;
        case ChapterWinType.KillAssignMonster:
          return this.killedAssigned >= this.assignMonsterNum;
        case ChapterWinType.CollectAllItems:
          return this.mode.world.dropMgr.perfabDrop.length === 0 && this.isEveryMonsterDead;
        case ChapterWinType.TimerUp:
          if (isTimeUp) this.settle();
          return false;
        case ChapterWinType.BackMainCityBtnCliecked:
          if (this.isClickBackMainCityBtn) this.endDelay.clearTime();
          return this.isClickBackMainCityBtn;
      }
      return false;
    });
  }

  /** The time has been endured: a banner says so, and then the fight is won. */
  private settle() {
    if (this.isSettling) return;
    this.isSettling = true;
    this.gameOver();
    if (RV.UI.getClassByName(UICtrlEnum.SettlementCtrl)) RV.UI.open(UICtrlEnum.SettlementCtrl);
    else this.isWin = true;
  }

  private isLost(isTimeUp: boolean): boolean {
    return this.mode.chapterCFG.storyLose.some((lose) => {
      if (lose === ChapterLose.RoleGoDie) return !this.isTeamAlive && !this.offerRevival();
      if (lose === ChapterLose.TimeUp) return isTimeUp && !this.isSettling;
      return lose === ChapterLose.ProtectActorDie && this.isGuardDead;
    });
  }

  // ---- revival

  /** Holds the fight until the player has answered. False when there is nothing to offer. */
  private offerRevival(): boolean {
    const [, reason] = clientPlayer()!.storyInstance.canResurrection(this.resurgenceTimes);
    if (reason === "times_max" || !RV.UI.getClassByName(UICtrlEnum.BattleResurgenceCtrl)) return false;
    this.isEnable = false;
    this.mode.world.pause = true;
    const answer = (revive: boolean) => () => this.onResurgenceCB(revive);
    RV.UI.open(UICtrlEnum.BattleResurgenceCtrl, null, [answer(true), answer(false)]);
    return true;
  }

  addResurgenceTimes() {
    this.resurgenceTimes++;
  }

  onResurgenceCB(isContinue: boolean) {
    if (this.isEnable) return;
    this.mode.world.pause = false;
    this.isEnable = true;
    if (!isContinue) this.decide(Outcome.Lost);
  }
}
