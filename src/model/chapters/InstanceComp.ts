/*
 * Works out how many fights a player has left in the daily instances, what more of them cost and
 * how many of past days can be exchanged. The `rules` table gives an instance type its free
 * fights, purchase limit and prices, and the methods look it up by type. Today's counts come from
 * the player's `dayReset`, while the exchange reads `buyRecords` and `exchangeRecords` by day. The
 * methods only check and calculate, so the caller has to record fights, purchases and exchanges.
 */
import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { DayResetDictType, DayResetType } from "../days/dayResetTypes.ts";
import { CurrencyType } from "../item/CurrencyType.ts";
import { ItemOp } from "../item/ItemOp.ts";
import type { Player } from "../player/Player.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { getDayBeginTime, now, TIME_DAY } from "../util/TimeUtil.ts";
import { sumOf } from "../util/Util.ts";
import { InstanceType } from "./instanceTypes.ts";

export const SlaughterCityLevelMax = 24;
export const SchoolTrainingBonusKillMax = 300;
const GradeMax = 5;
/** Unused fights can be exchanged for so many days. */
const ExchangeDays = 3;

/**
 * Relies on the player having an arena row; without one, reading a field of the result throws.
 */
const arenaCfg = (player: Player): ExtRow<"arena"> => player.arena.getCfg()!;
const vipCfg = (player: Player): ExtRow<"vipLevel"> => DBC.vipLevel.need(player.vip.level);

/**
 * The functions take the player because limits and prices can depend on the VIP level or the arena
 * row, so they are worked out anew at each call.
 */
interface FightRule {
  free: (player: Player) => number;
  buyMax: (player: Player) => number;
  buyCost: (player: Player) => ItemSpec[];
  buyOp: ItemOp;
  /** Active value that one exchange takes. */
  exchangeCost: number;
}

/**
 * Shared by the three instances with 2 free fights; they differ only in the purchase operation and
 * the VIP column that limits purchases.
 */
const daily = (buyOp: ItemOp, column: "schoolTrainingTimes" | "slaughterCityTimes" | "jiuKaoTimes"): FightRule => ({
  free: () => 2,
  buyMax: (player) => vipCfg(player)[column],
  buyCost: () => [{ cid: CurrencyType.Diamond, count: 20 }],
  buyOp,
  exchangeCost: 10,
});

/**
 * A type without a rule has no free fights and no purchases, and `getBuyFightTimesItemOp` fails
 * its assertion.
 */
const rules: Partial<Record<InstanceType, FightRule>> = {
  [InstanceType.SchoolTraining]: daily(ItemOp.BuySchoolTraining, "schoolTrainingTimes"),
  [InstanceType.SlaughterCity]: daily(ItemOp.BuySlaughterCity, "slaughterCityTimes"),
  [InstanceType.JiuKao]: daily(ItemOp.BuyJiuKao, "jiuKaoTimes"),
  [InstanceType.Arena]: {
    free: (player) => arenaCfg(player).freeFightTimes,
    buyMax: (player) => arenaCfg(player).buyFightTimes,
    buyCost: (player) => arenaCfg(player).buyFightTimesCost,
    buyOp: ItemOp.ArenaBuyTimes,
    exchangeCost: 5,
  },
};

/**
 * Both ends count as inside.
 */
const isBetween = (value: number, min: number, max: number): boolean => value >= min && value <= max;

/** Free, bought and exchanged fights of the daily instances. */
export class InstanceComp {
  /** Fights bought, by kind and by the midnight that began the day. */
  buyRecords: Record<number, Record<number, number>> = {};
  /**
   * Same keys as `buyRecords`. `getUnexchanged` takes these off the free and bought fights of the
   * day.
   */
  exchangeRecords: Record<number, Record<number, number>> = {};

  getFreeFightTimes(type: InstanceType): number {
    return rules[type]?.free(getRootPlayer(this)) ?? 0;
  }

  getFightTimesLeft(type: InstanceType): number {
    const { dayReset } = getRootPlayer(this);
    const used = dayReset.getDictValue(DayResetDictType.InstanceFightTimes, type);
    // With 2 free, 3 bought and 4 used, 1 is left.
    return this.getFreeFightTimes(type) + this.getBought(type) - used;
  }

  getBuyFightTimesMax(type: InstanceType): number {
    const player = getRootPlayer(this);
    // Requires the VIP row to exist even for a type whose limit does not read it, such as Arena.
    vipCfg(player);
    return rules[type]?.buyMax(player) ?? 0;
  }

  getBuyFightTimesLeft(type: InstanceType): number {
    return this.getBuyFightTimesMax(type) - this.getBought(type);
  }

  getBuyFightTimesItemOp(type: InstanceType): ItemOp {
    return assert(rules[type], `no fights of instance type ${type} on sale`).buyOp;
  }

  getBuyFightTimesCost(type: InstanceType): ItemSpec[] {
    return rules[type]?.buyCost(getRootPlayer(this)) ?? [{ cid: CurrencyType.Diamond, count: 0 }];
  }

  canFight(type: InstanceType): Check {
    return this.getFightTimesLeft(type) > 0 ? allowed : refused("instance_fight_times_limit");
  }

  canBuyFightTimes(type: InstanceType): Check {
    if (this.getBuyFightTimesLeft(type) <= 0) return refused("instance_buy_times_limit");
    return getRootPlayer(this).item.checkCost(this.getBuyFightTimesCost(type));
  }

  getSchoolTrainingCfg(cid: number): ExtRow<"instanceSchoolTraining"> | undefined {
    return DBC.instanceSchoolTraining.get(cid);
  }

  getSlaughterCityCfg(cid: number): ExtRow<"instanceSlaughterCity"> | undefined {
    return DBC.instanceSlaughterCity.get(cid);
  }

  getJiuKaoCfg(cid: number): ExtRow<"instanceJiuKao"> | undefined {
    return DBC.instanceJiuKao.get(cid);
  }

  /** Does not ask for fights left, unlike the other instances. */
  canFightSchoolTraining(cid: number, grade: number, bonusKillNum: number): Check {
    const cfg = DBC.instanceSchoolTraining.need(cid);
    if (!isBetween(grade, 1, GradeMax)) return refused("invalid_grade");
    if (!isBetween(bonusKillNum, 0, SchoolTrainingBonusKillMax)) return refused("invalid_bonus_kill_num");
    return getRootPlayer(this).hero.checkHeroReqWithError(cfg.heroNum, cfg.heroLevel);
  }

  getSchoolTrainingReward(cid: number): ItemSpec[] {
    return DBC.instanceSchoolTraining.need(cid).reward;
  }

  getSchoolTrainingRewardExp(cid: number, grade: number, bonusKillNum: number): number {
    const cfg = DBC.instanceSchoolTraining.need(cid);
    const factor = cfg.gradeBonusFactor[grade - 1] ?? 1;
    // The grade's factor raises only the bonus kills, not `clearExp`: 100 for clearing plus 2 x 50
    // kills x 1.5 gives 250. Grades count from 1, and one without an entry in the list has factor
    // 1.
    return Math.floor(cfg.clearExp + cfg.bonusKillExp * bonusKillNum * factor);
  }

  canFightSlaughterCity(cid: number, clearNum: number): Check {
    const canFight = this.canFight(InstanceType.SlaughterCity);
    // The first value of a `Check` tells whether it is allowed. Returning the refusal itself keeps
    // its code for the caller.
    if (!canFight[0]) return canFight;
    const cfg = this.getSlaughterCityCfg(cid);
    if (!cfg) return refused("invalid_cfg");
    if (!isBetween(clearNum, 0, SlaughterCityLevelMax)) return refused("invalid_clear_num");
    return getRootPlayer(this).hero.checkHeroReqWithError(cfg.heroNum, cfg.heroLevel);
  }

  getSlaughterCityRewardExp(cid: number, clearNum: number): number {
    const cfg = DBC.instanceSlaughterCity.need(cid);
    // `clearNum` is a count of levels, so 3 adds up the first three entries.
    return sumOf(cfg.rewardExp.slice(0, clearNum));
  }

  canFightJiuKao(cid: number, grade: number): Check {
    const canFight = this.canFight(InstanceType.JiuKao);
    if (!canFight[0]) return canFight;
    if (!this.getJiuKaoCfg(cid)) return refused("invalid_cfg");
    return isBetween(grade, 1, GradeMax) ? allowed : refused("invalid_grade");
  }

  getJiuKaoReward(cid: number, grade: number): ItemSpec[] {
    // Grades count from 1: grade 2 gives a list holding just the second entry, and a grade past
    // the end gives an empty list.
    return DBC.instanceJiuKao.need(cid).reward.slice(grade - 1, grade);
  }

  getTimesCanExchange(type: InstanceType): number {
    return sumOf(this.exchangeDays().map((day) => this.getUnexchanged(type, day)));
  }

  /** The oldest day that still has fights to exchange. */
  calcExchangeDayTimeIndex(type: InstanceType): number {
    const day = this.exchangeDays().find((day) => this.getUnexchanged(type, day) > 0);
    // Fails when no day has any left, so ask `canExchangeFightTimes` first.
    return assert(day, `no fights of instance type ${type} to exchange`);
  }

  getExchangeValue(): number {
    return getRootPlayer(this).dayReset.getValue(DayResetType.ActiveValue);
  }

  getExchangeCost(type: InstanceType): number {
    return rules[type]?.exchangeCost ?? 0;
  }

  /** Without anything to exchange the refusal has no code. */
  canExchangeFightTimes(type: InstanceType): Check {
    if (this.getTimesCanExchange(type) <= 0) return refused("");
    if (this.getExchangeValue() < this.getExchangeCost(type)) return refused("cost_not_enough");
    return allowed;
  }

  private getBought(type: InstanceType): number {
    return getRootPlayer(this).dayReset.getDictValue(DayResetDictType.InstanceFightBuyTimes, type);
  }

  private getUnexchanged(type: InstanceType, day: number): number {
    const bought = this.buyRecords[type]?.[day] ?? 0;
    const exchanged = this.exchangeRecords[type]?.[day] ?? 0;
    // A day without records still offers its free fights: 2 free, 1 bought and 2 exchanged leave
    // 1. The free fights come from the rule as it stands now, even for a past day.
    return bought + this.getFreeFightTimes(type) - exchanged;
  }

  /** Oldest first. */
  private exchangeDays(): number[] {
    const today = getDayBeginTime(now());
    // `i` = 0 is three days ago and `i` = 2 is yesterday; today is not included. The records must
    // be keyed by exactly these midnights, or `getUnexchanged` will not find them.
    return Array.from({ length: ExchangeDays }, (_, i) => today - (ExchangeDays - i) * TIME_DAY);
  }
}
