/*
 * Works out how many boss attempts a player has left. World and VIP attempts are a maximum less a
 * counter in the player's `dayReset`, while forest attempts are not stored but derived from
 * `forestTime` and the clock. `canFight` only checks and `consumeBossTimes` takes an attempt
 * without checking, so ask first.
 */
import { DBC } from "../../config/DBC.ts";
import { DayResetType } from "../days/dayResetTypes.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { refused } from "../util/Check.ts";
import { now, TIME_HOUR } from "../util/TimeUtil.ts";
import { clamp } from "../util/Util.ts";
import { BossType } from "./bossTypes.ts";

export const ForestTimesMax = 5;
export const ForestRecoverTime = TIME_HOUR;
export const WorldBossTimesMax = 2;
export const VIPBossTimesMax = 1;

/** Attempts at bosses: those in the forest come back one by one, the others each day. */
export class BossComp {
  /** The forest attempts held are the recover times that have passed since this moment. */
  forestTime = 0;

  getCfg(cid: number) {
    return DBC.boss.get(cid);
  }

  getBossTimesLeft(type: BossType): number {
    const { dayReset } = getRootPlayer(this);
    switch (type) {
      case BossType.Forest:
        return this.getForestTimesLeft();
      case BossType.World:
        return WorldBossTimesMax - dayReset.getValue(DayResetType.WorldBossFightTimes);
      case BossType.VIP:
        return VIPBossTimesMax - dayReset.getValue(DayResetType.VIPBossFightTimes);
      default:
        return 0;
    }
  }

  getBossTimesMax(type: BossType): number {
    const most = {
      [BossType.Forest]: ForestTimesMax,
      [BossType.World]: WorldBossTimesMax,
      [BossType.VIP]: VIPBossTimesMax,
    };
    return most[type as keyof typeof most] ?? 0;
  }

  consumeBossTimes(type: BossType) {
    const { dayReset } = getRootPlayer(this);
    if (type === BossType.Forest) this.consumeForestTimes();
    if (type === BossType.World) dayReset.modValue(DayResetType.WorldBossFightTimes, 1);
    if (type === BossType.VIP) dayReset.modValue(DayResetType.VIPBossFightTimes, 1);
  }

  getForestTimesMax(): number {
    return ForestTimesMax;
  }

  getForestTimesLeft(): number {
    // A `forestTime` of 2.5 hours ago gives 2. The clamp stops at 5 however long ago it was, and
    // at 0 if it lies in the future.
    return clamp(Math.floor((now() - this.forestTime) / ForestRecoverTime), 0, ForestTimesMax);
  }

  /** Milliseconds. */
  getForestRecoverLeftTime(): number {
    if (this.getForestTimesLeft() === ForestTimesMax) return 0;
    // At 2.5 hours the remainder is half an hour, so half an hour is left.
    return ForestRecoverTime - ((now() - this.forestTime) % ForestRecoverTime);
  }

  /** The time already run towards the next attempt stays. */
  consumeForestTimes() {
    const isFull = this.getForestTimesLeft() === ForestTimesMax;
    // When full, time beyond the fifth hour is dropped: the moment becomes four hours ago, which
    // leaves 4 attempts and a whole hour to wait. Otherwise it moves on by one hour, so 2.5 hours
    // ago becomes 1.5 and 2 attempts become 1.
    this.forestTime = isFull ? now() - (ForestTimesMax - 1) * ForestRecoverTime : this.forestTime + ForestRecoverTime;
  }

  canFight(cid: number): Check {
    const cfg = this.getCfg(cid);
    if (!cfg) return refused("invalid_cfg");
    if (this.getBossTimesLeft(cfg.type) <= 0) return refused("boss_times_limit");
    return getRootPlayer(this).hero.checkHeroReqWithError(cfg.heroNum, cfg.heroLevel);
  }
}
