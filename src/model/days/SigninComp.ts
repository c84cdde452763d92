import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { CurrencyType } from "../item/CurrencyType.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { computeDaysCanSignHelper, computePassDay, computeSignInCircleHelper } from "./SigninCompUtil.ts";

/** A calendar that begins on the day on which the player was created. Missed days can be signed for diamonds. */
export class SigninComp {
  signInInfos: Record<number, boolean> = {};
  signDays = 0;
  /** By the number of signed days that each box needs. */
  completedBox: Record<number, boolean> = {};
  currentSignInCircle = 0;

  getCfg(day: number) {
    return DBC.signin.get(day);
  }

  /** Today's day of the calendar. */
  getDaysCanSign(): number {
    const { createTime } = getRootPlayer(this);
    return createTime > 0 ? computeDaysCanSignHelper(computePassDay(createTime)) : 0;
  }

  getSigninReward(day: number): ItemSpec[] {
    return DBC.signin.need(day).reward;
  }

  isSigninFree(day: number): boolean {
    return day === this.getDaysCanSign();
  }

  getSigninCost(day: number): ItemSpec[] {
    return this.isSigninFree(day) ? [] : [{ cid: CurrencyType.Diamond, count: 10 }];
  }

  canSignin(day: number): Check {
    if (!this.getCfg(day)) return refused("invalid_cfg");
    if (day > this.getDaysCanSign()) return refused("signin_days_max");
    if (this.signInInfos[day]) return refused("signin_already");
    return getRootPlayer(this).item.checkCost(this.getSigninCost(day));
  }

  canGetRewardBox(cid: number): Check {
    const cfg = this.getCfg(cid);
    if (!cfg) return refused("invalid_cfg");
    if (this.signDays < cid) return refused("signin_days_notEnough");
    if (!cfg.cumulativeId) return refused("no_signinRewardBox");
    return this.completedBox[cid] ? refused("box_acquired") : allowed;
  }

  computeSignInCircle(passDay: number): number {
    return computeSignInCircleHelper(passDay, 1);
  }

  /** Begins a new calendar when the old one is over. */
  refreshSignInInfo() {
    const { createTime } = getRootPlayer(this);
    if (createTime <= 0) return;
    const circle = this.computeSignInCircle(computePassDay(createTime));
    if (circle === this.currentSignInCircle) return;
    this.currentSignInCircle = circle;
    this.signInInfos = {};
    this.signDays = 0;
  }
}
