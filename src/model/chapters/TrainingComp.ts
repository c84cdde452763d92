/*
 * Works out what a player may collect from idle training and from the paid special training. Time
 * since startTime, held to a cap, is divided into whole drops, while special training adds an
 * achievement bonus to a fixed amount and is limited per game day. Both checks first make sure
 * that mapTraining names a configured map. Entering a map, paying and moving startTime on after a
 * collection are left to the caller.
 */
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { DayResetType } from "../days/dayResetTypes.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import { AchievementType } from "../quest/AchievementType.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { now, TIME_HOUR, TIME_MINUTE } from "../util/TimeUtil.ts";
import { clamp } from "../util/Util.ts";

export const TrainingTimeMax = 20 * TIME_HOUR;
/** Training time that one drop takes. */
export const TrainingDropTime = TIME_MINUTE;
export const SpecTrainDropTimeFixed = 60;
export const SpecTrainDropTimeBonusMax = 300;
export const SpecTrainTimes = 3;

/** Training that goes on while the player does something else, or nothing. */
export class TrainingComp {
  mapUnlocked: Record<number, boolean> = {};
  mapTraining = 0;
  startTime = 0;

  getCfg(cid: number) {
    return DBC.trainingMap.get(cid);
  }

  getTrainingMap(): number {
    return this.mapTraining;
  }

  isMapUnlocked(cid: number): boolean {
    return this.mapUnlocked[cid] === true;
  }

  /** Training that never began starts with one drop due. */
  getTrainingTime(): number {
    // Asking for the time also starts the clock: an unset startTime is stored as one minute ago,
    // and later calls measure from that moment.
    if (this.startTime <= 0) this.startTime = now() - TrainingDropTime;
    // A startTime in the future counts as 0, and 25 hours count as 20, so at most 1200 drops pile
    // up.
    return clamp(now() - this.startTime, 0, TrainingTimeMax);
  }

  getTrainingTimeMax(): number {
    return TrainingTimeMax;
  }

  canEnterMap(cid: number): Check {
    if (!this.getCfg(cid)) return refused("invalid_cfg");
    return this.isMapUnlocked(cid) ? allowed : refused("map_not_unlock");
  }

  canUnlockMap(cid: number): Check {
    const cfg = this.getCfg(cid);
    if (!cfg) return refused("invalid_cfg");
    return getRootPlayer(this).hero.checkHeroReqWithError(cfg.heroNum, cfg.heroLevel);
  }

  getDropTimes(): number {
    return Math.floor(this.getTrainingTime() / TrainingDropTime);
  }

  canRecvDrop(): Check {
    // The map is checked first because getDropTimes can write startTime, which would start the
    // clock for a player in no map.
    const isTraining = this.checkTrainingMap();
    if (!isTraining[0]) return isTraining;
    return this.getDropTimes() > 0 ? allowed : refused("training_time_not_enough");
  }

  getSpecTrainDropTimeFixed(): number {
    return SpecTrainDropTimeFixed;
  }

  getSpecTrainDropTimeBonus(): number {
    const bonus = getRootPlayer(this).achievement.getValue(AchievementType.SpecTraining);
    // An achievement value of 450 gives 300 here, and 360 together with the fixed 60.
    return Math.min(SpecTrainDropTimeBonusMax, bonus);
  }

  getSpecTrainDropTimeBonusMax(): number {
    return SpecTrainDropTimeBonusMax;
  }

  getSpecTrainDropTimes(): number {
    return SpecTrainDropTimeFixed + this.getSpecTrainDropTimeBonus();
  }

  getSpecTrainTimesLeft(): number {
    return SpecTrainTimes - getRootPlayer(this).dayReset.getValue(DayResetType.SpecTrainTimes);
  }

  getSpecTrainCost(): ItemSpec[] {
    return DBC.trainingMap.need(this.mapTraining).specTrainCost;
  }

  canSpecTrain(): Check {
    // getSpecTrainCost needs the row of the current map, so this check must come before it.
    const isTraining = this.checkTrainingMap();
    if (!isTraining[0]) return isTraining;
    if (this.getSpecTrainTimesLeft() <= 0) return refused("times_limit");
    return getRootPlayer(this).item.checkCost(this.getSpecTrainCost());
  }

  private checkTrainingMap(): Check {
    if (this.mapTraining === 0) return refused("not_enter_training_map");
    return this.getCfg(this.mapTraining) ? allowed : refused("invalid_cfg");
  }
}
