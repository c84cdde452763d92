/*
 * Tracks which mounts and skins a player has activated and the one level that they share.
 * Activation is a timestamp, and `isActived` weighs it against the row's time limit on each call,
 * so nothing has to clear expired entries. That answer feeds the count of mounts, the activation
 * check and the stats. The `can...` methods only judge; they neither take the cost nor change the
 * level.
 */
import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import type { ItemSpec, StatSpec } from "../../config/schema.ts";
import { assert } from "../../game/common/assert.ts";
import type { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs } from "../stat/StatUtil.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { now, TIME_DAY } from "../util/TimeUtil.ts";
import { getRootPlayer } from "./rootPlayer.ts";

/** Mounts and mount skins. Their stats go to every hero. */
export class HorseComp {
  /** When each was activated. */
  activeTime: Record<number, number> = {};
  level = 1;
  curHorse = 0;
  /** Ridden when there is no `curHorse`. */
  curSkin = 0;

  getCfg(cid: number): ExtRow<"horse"> | undefined {
    return DBC.horse.get(cid);
  }

  /**
   * `mod` is an offset from the current level: 1 asks for the next one, and past the last row the
   * result is undefined.
   */
  getLevelCfg(mod = 0): ExtRow<"horseLevel"> | undefined {
    return DBC.horseLevel.get(this.level + mod);
  }

  isActived(cid: number): boolean {
    const since = this.activeTime[cid];
    if (since === undefined) return false;
    const { timeLimit } = this.needCfg(cid);
    // The limit is in days, and 0 or less means forever. With a limit of 7, a mount still counts
    // at exactly 7 days.
    return timeLimit <= 0 || now() - since <= timeLimit * TIME_DAY;
  }

  /** Mounts only, no skins. */
  getActiveNum(): number {
    return DBC.horse.keys().filter((cid) => !this.needCfg(cid).isSkin && this.isActived(cid)).length;
  }

  getHorseAtt(cid: number): StatSpec[] {
    return this.needCfg(cid).att;
  }

  getLevelAtt(mod = 0): StatSpec[] {
    return this.needLevelCfg(mod).att;
  }

  getActiveCost(cid: number): ItemSpec[] {
    return this.needCfg(cid).activeCost;
  }

  getLevelupCost(): ItemSpec[] {
    return this.needLevelCfg().cost;
  }

  canActive(cid: number): Check {
    const cfg = this.getCfg(cid);
    if (!cfg) return refused("invalid_cfg");
    // An expired mount is no longer active, so it can be activated again.
    if (this.isActived(cid)) return refused("already_actived");
    if (!getRootPlayer(this).item.isItemSpecsEnough(cfg.activeCost)) return refused("cost_not_enough");
    return allowed;
  }

  canLevelup(): Check {
    const cfg = this.getLevelCfg();
    if (!cfg) return refused("invalid_cfg");
    // The next level's row only has to exist; the number of mounts and the cost come from the
    // current level's row.
    if (!this.getLevelCfg(1)) return refused("level_max");
    if (this.getActiveNum() < cfg.horseNum) return refused("horse_num_limit");
    if (!getRootPlayer(this).item.isItemSpecsEnough(cfg.cost)) return refused("cost_not_enough");
    return allowed;
  }

  applyStat(stat: StatHost) {
    // Being active is enough: mounts and skins add their stats whether ridden or not.
    for (const cid of DBC.horse.keys()) if (this.isActived(cid)) applyStatSpecs(stat, this.getHorseAtt(cid));
    applyStatSpecs(stat, this.getLevelAtt());
  }

  private needCfg(cid: number): ExtRow<"horse"> {
    return assert(this.getCfg(cid), `no mount ${cid}`);
  }

  private needLevelCfg(mod = 0): ExtRow<"horseLevel"> {
    return assert(this.getLevelCfg(mod), `no mount level ${this.level + mod}`);
  }
}
