import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import { CurrencyType } from "../item/CurrencyType.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { now, TIME_MINUTE, TIME_SECOND } from "../util/TimeUtil.ts";
import { DayResetDictType } from "./dayResetTypes.ts";
import { lastMetRow } from "./lastMetRow.ts";

/** Time online that earns `physicalStrengthCount` of stamina. */
export const physicalStrengthTime = 12 * TIME_MINUTE;
export const physicalStrengthCount = 5;

/** Time spent in the game, for the online rewards and for stamina. */
export class OnLineComp {
  /** Of this game day, as far as it was counted. */
  onLineTime = 0;
  /** Of the game days before. */
  onLineTimeAll = 0;
  /** Up to here the time was counted. */
  beginTime = 0;
  /** The rewards of this game day. */
  cid = 0;
  /** Seconds of this game day that have become stamina. */
  recivedTime = 0;
  loginDay = 0;

  /** Seconds of this game day. Counts up to now. */
  getOnLineTime(): number {
    const time = now();
    this.onLineTime += time - this.beginTime;
    this.beginTime = time;
    return this.onLineTime / TIME_SECOND;
  }

  /** `key` counts the stages from 1. */
  canRecvReward(key: number): Check {
    const { dayReset } = getRootPlayer(this);
    if (dayReset.getDictValue(DayResetDictType.OnLineReward, key) > 0) return refused("reward_recved");
    const cfg = this.getCfg();
    if (!cfg) return refused("invalid_cfg");
    const stage = cfg.onLine[key - 1];
    if (!stage) return refused("invalid_key");
    return this.getOnLineTime() >= stage.stage ? allowed : refused("not_done");
  }

  getCfg() {
    return DBC.onLine.get(this.cid);
  }

  /** Chooses the rewards that the heroes have reached; 0 for none. */
  setCid() {
    this.cid = lastMetRow(DBC.onLine, 0, getRootPlayer(this).hero);
  }

  /** `resetTime` is the next reset, not the one that has just passed. */
  dayReset(resetTime: number) {
    this.loginDay += 1;
    this.setCid();
    this.onLineTimeAll += this.onLineTime;
    this.onLineTime = 0;
    this.recivedTime = 0;
    const begin = new Date(resetTime);
    this.beginTime = begin.setDate(begin.getDate() - 1);
  }

  afterLogout() {
    this.onLineTime += getRootPlayer(this).logoutTime - this.beginTime;
  }

  /** Turns time online into stamina, also into parts of a portion. Time above the player's cap is spent too. */
  setPhysicalStrength() {
    const { item, vip } = getRootPlayer(this);
    const vipCfg = assert(vip.getCfg(), "vipCfg");
    const earned = this.getOnLineTime() - this.recivedTime;
    const portion = physicalStrengthTime / TIME_SECOND;
    if (earned < portion) return;
    this.recivedTime += earned;
    const held = item.items[CurrencyType.physicalStrength] ?? 0;
    const count = Math.min((earned / portion) * physicalStrengthCount, vipCfg.physicalStrength - held);
    if (count > 0) item.items[CurrencyType.physicalStrength] = held + count;
  }
}
