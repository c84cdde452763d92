/*
 * Decides from the table whether a feature is open and remembers it. checkAndSetFunctionOpen tests
 * the conditions and writes `open`; isFunctionOpen and canRecvReward read that record, so a
 * feature stays shut for them until it has been checked once.
 */
import { DBC } from "../../config/DBC.ts";
import { ResetBeginHour } from "../days/resetTimes.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { calcDayBeginTime, daysBetween, now } from "../util/TimeUtil.ts";

/** Which features of the game the player may use. None ever closes again. */
export class FunctionOpenComp {
  rewardRecved: Record<number, boolean> = {};
  open: Record<number, boolean> = {};

  getCfg(cid: number) {
    return DBC.functionOpen.get(cid);
  }

  /** 1 on the day on which the server opened. */
  calcServerOpenDays(): number {
    const { openTime } = DBC.serverParam.need(1);
    const dayOf = (t: number) => calcDayBeginTime(t, ResetBeginHour);
    // Both times are moved to the start of their day before counting, so resets count and not
    // spans of 24 hours. With a reset at 05:00, a server opened at noon reaches day 2 after 17
    // hours.
    return 1 + daysBetween(dayOf(openTime), dayOf(now()));
  }

  checkAndSetFunctionOpen(cid: number): boolean {
    const cfg = this.getCfg(cid);
    if (!cfg) return false;
    const { hero, guide, storyInstance } = getRootPlayer(this);
    const { heroNum, heroLevel, serverDay, completeTask } = cfg;
    // A condition of 0 is not asked for, and all that are set must hold.
    if ((heroNum > 0 || heroLevel > 0) && !hero.checkHeroNumLevel(heroNum, heroLevel)) return false;
    if (serverDay > 0 && this.calcServerOpenDays() < serverDay) return false;
    if (completeTask !== 0 && !guide.isCompleted(completeTask)) return false;
    // A list of any other length means that no chapter is required.
    if (cfg.storyInstance.length === 2) {
      const [difficulty, chapter] = cfg.storyInstance;
      if (storyInstance.getStar(difficulty, chapter) <= 0) return false;
    }
    this.open[cid] = true;
    return true;
  }

  isFunctionOpen(cid: number): boolean {
    return this.open[cid] ?? false;
  }

  isRewardRecved(cid: number): boolean {
    return this.rewardRecved[cid] ?? false;
  }

  canRecvReward(cid: number): Check {
    if (!this.getCfg(cid)) return refused("invalid_cfg");
    if (this.isRewardRecved(cid)) return refused("reward_already_recved");
    return this.isFunctionOpen(cid) ? allowed : refused("function_not_open");
  }
}
