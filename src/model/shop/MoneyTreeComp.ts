/*
 * Decides whether the money tree can be shaken and what a shake costs and yields. A shake is free
 * once nextFreeTime has passed; otherwise it needs a buy left for the day and enough diamonds. The
 * daily maximum and the output bonus come from the row of the current VIP level.
 */
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { DayResetType } from "../days/dayResetTypes.ts";
import { CurrencyType } from "../item/CurrencyType.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { now } from "../util/TimeUtil.ts";
import { calcPct } from "../util/Util.ts";

export const BuyDiamondNum = 20;
export const OutputMoneyNum = 300000;
/** One shake in fifty brings ten times as much. */
export const LuckyChance = 200;
export const LuckyTimes = 10;

/** Gives gold when shaken: now and then for nothing, otherwise for diamonds. */
export class MoneyTreeComp {
  /**
   * Starts at 0, so the first shake is free.
   */
  nextFreeTime = 0;

  isFree(): boolean {
    return now() >= this.nextFreeTime;
  }

  getBuyTimesMax(): number {
    return this.vipCfg().moneyTreeTimes;
  }

  getBuyTimesLeft(): number {
    return this.getBuyTimesMax() - getRootPlayer(this).dayReset.getValue(DayResetType.MoneyTreeBuyTimes);
  }

  getBuyCost(): ItemSpec[] {
    return [{ cid: CurrencyType.Diamond, count: BuyDiamondNum }];
  }

  getOutputBonusPct(): number {
    return this.vipCfg().moneyTreeBonusPct;
  }

  getOutput(): ItemSpec[] {
    // The bonus is added to a base of 10000: a bonus of 2000 passes 12000 to calcPct. Rounding
    // down keeps the count whole.
    const count = Math.floor(calcPct(OutputMoneyNum, 10000 + this.getOutputBonusPct()));
    return [{ cid: CurrencyType.Money, count }];
  }

  canShake(): Check {
    // Tested first, so a free shake needs neither diamonds nor a buy left.
    if (this.isFree()) return allowed;
    if (this.getBuyTimesLeft() <= 0) return refused("no_buy_times_left");
    return getRootPlayer(this).item.checkCost(this.getBuyCost());
  }

  private vipCfg() {
    return DBC.vipLevel.need(getRootPlayer(this).vip.level);
  }
}
