/*
 * Answers what a ware costs, whether it is on sale and whether a purchase limit still allows it.
 * Each shop type has its own config table, all read through one row type. Purchases are counted
 * per day, week and month beside a count without period, and a period's counts are emptied lazily,
 * when currentLimit is asked after its reset time. So go through currentLimit and do not read the
 * period counts directly, or they may be stale.
 */
import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { calcNextDayReset, calcNextMonthReset, calcNextWeekReset } from "../days/resetTimes.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { refused } from "../util/Check.ts";
import { now } from "../util/TimeUtil.ts";
import { sumOf } from "../util/Util.ts";
import { ShopLimitType, ShopType } from "./shopTypes.ts";

/** Counts by shop, then by ware. */
type WareCounts = Record<number, Record<number, number>>;

/**
 * ShopType.None and ShopType.Blacks have no table, so getCfg fails its assertion for them instead
 * of returning undefined.
 */
const wareTables: Partial<Record<ShopType, { get(id: number): ExtRow<"shopDiamons"> | undefined }>> = {
  [ShopType.Diamonds]: DBC.shopDiamons,
  [ShopType.GiftBag]: DBC.shopGiftBag,
  [ShopType.MessyGoods]: DBC.shopMessyGoods,
  [ShopType.Furniture]: DBC.shopFurniture,
  [ShopType.Clothing]: DBC.shopClothing,
  [ShopType.Special]: DBC.shopSpecial,
  [ShopType.Market]: DBC.shopMarket,
};

/** Local midnight of a date cell [year, month from 0, day]. */
const dateTime = ([year, month, day]: number[]): number => new Date(year, month, day).getTime();

/** What was bought, for the shops' limits. */
export class ShopComp {
  dayLimitSpecs: WareCounts = {};
  dayResetTime = 0;
  weekLimitSpecs: WareCounts = {};
  weekResetTime = 0;
  monthLimitSpecs: WareCounts = {};
  monthResetTime = 0;
  buy: WareCounts = {};

  getCfg(type: ShopType, cid: number): ExtRow<"shopDiamons"> | undefined {
    return assert(wareTables[type], `no shop ${type}`).get(cid);
  }

  /** `costIndex` counts the price options from 1. */
  getCost(type: ShopType, cid: number, costIndex: number): ItemSpec | undefined {
    // Option 1 reads cost[0]. An index of 0 or past the last option gives undefined, which canBuy
    // turns into a refusal.
    return assert(this.getCfg(type, cid), `no ware ${cid} in shop ${type}`).cost[costIndex - 1];
  }

  /** Undefined for what is always sold. */
  getSaleEnd({ beginTime, endTime }: ExtRow<"shopDiamons">): number | undefined {
    return beginTime.length && endTime.length ? dateTime(endTime) : undefined;
  }

  isOnSale(cfg: ExtRow<"shopDiamons">): boolean {
    const end = this.getSaleEnd(cfg);
    // The end is midnight at the start of the end date: with endTime [2030, 0, 8] the ware sells
    // through 7 January and at that one instant of 8 January.
    return end === undefined || (now() >= dateTime(cfg.beginTime) && now() <= end);
  }

  canBuy(type: ShopType, cid: number, costIndex: number): Check {
    const cfg = this.getCfg(type, cid);
    if (!cfg) return refused("invalid_cfg");
    const { beginTime, endTime, limitType, limitNum } = cfg;
    // The lengths are checked before isOnSale because a date cell with a part missing would give
    // NaN, and every comparison with NaN is false. If either cell is empty, the ware has no sale
    // period.
    if (beginTime.length && endTime.length) {
      if (beginTime.length !== 3) return refused("invalid_cfg_beginTime");
      if (endTime.length !== 3) return refused("invalid_cfg_endTime");
      if (!this.isOnSale(cfg)) return refused("invalid_time");
    }
    const limit = this.currentLimit(limitType);
    if (limit) {
      // Fills in missing counts with 0 so that they can be compared, which means that even this
      // check writes to the state.
      limit.counts[type] ??= {};
      limit.counts[type][cid] ??= 0;
      // With limitNum 3, counts 0 to 2 pass and 3 is refused.
      if (limit.counts[type][cid] >= limitNum) return refused(limit.code);
    }
    const cost = this.getCost(type, cid, costIndex);
    return cost ? getRootPlayer(this).item.checkCost([cost]) : refused("invalide_cost_index");
  }

  /** 0 stands for every shop, and for every ware. */
  getBuyCount(type: ShopType, cid: number): number {
    // Reads the counts without period, which the resets below leave alone.
    const shops = type === ShopType.None ? Object.values(this.buy) : [this.buy[type] ?? {}];
    return sumOf(shops.map((wares) => (cid === 0 ? sumOf(Object.values(wares)) : (wares[cid] ?? 0))));
  }

  setDayResetTime() {
    this.dayResetTime = calcNextDayReset(now());
  }

  setWeekResetTime() {
    this.weekResetTime = calcNextWeekReset(now());
  }

  setMonthResetTime() {
    this.monthResetTime = calcNextMonthReset(now());
  }

  dayUpdate() {
    if (now() < this.dayResetTime) return;
    // The next reset time has to be set along with the clearing; if it stayed in the past, each
    // later call would empty the counts again. It starts at 0, so the first call always gets here.
    this.setDayResetTime();
    this.dayLimitSpecs = {};
  }

  weekUpdate() {
    if (now() < this.weekResetTime) return;
    this.setWeekResetTime();
    this.weekLimitSpecs = {};
  }

  monthUpdate() {
    if (now() < this.monthResetTime) return;
    this.setMonthResetTime();
    this.monthLimitSpecs = {};
  }

  /** The counts of the period that has begun, for wares with a limit. */
  currentLimit(type: ShopLimitType): { counts: WareCounts; code: string } | undefined {
    // ShopLimitType.None matches no case and yields undefined, meaning no limit. In the other
    // cases the update must run before the counts are read, since it may replace the whole object.
    switch (type) {
      case ShopLimitType.Day:
        this.dayUpdate();
        return { counts: this.dayLimitSpecs, code: "day_limit" };
      case ShopLimitType.Week:
        this.weekUpdate();
        return { counts: this.weekLimitSpecs, code: "week_limit" };
      case ShopLimitType.Month:
        this.monthUpdate();
        return { counts: this.monthLimitSpecs, code: "month_limit" };
    }
  }
}
