/*
 * Tells which mounts and skins are active, what activating or levelling costs, and which stats
 * they give. Activation times are compared with each row's time limit whenever they are asked for,
 * so an expired mount drops out of the stats and the count without any cleanup. One level is
 * shared by all mounts, and its table row supplies further stats. The checks only answer; the
 * caller has to pay and to write activeTime or level.
 */
import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import type { ItemSpec, StatSpec } from "../../config/schema.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs } from "../stat/StatUtil.ts";
import type { Check } from "../util/Check.ts";
import { refused } from "../util/Check.ts";
import { now, TIME_DAY } from "../util/TimeUtil.ts";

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

  getLevelCfg(mod = 0): ExtRow<"horseLevel"> | undefined {
    return DBC.horseLevel.get(this.level + mod);
  }

  isActived(cid: number): boolean {
    // Only a missing entry means never activated; a stored time of 0 still goes through the limit
    // below.
    const since = this.activeTime[cid];
    if (since === undefined) return false;
    const { timeLimit } = DBC.horse.need(cid);
    // A limit of 0 or less never runs out. A limit of 7 lasts through exactly 7 days and ends just
    // after.
    return timeLimit <= 0 || now() - since <= timeLimit * TIME_DAY;
  }

  /** Mounts only, no skins. */
  getActiveNum(): number {
    return DBC.horse.rows().filter(({ id, isSkin }) => !isSkin && this.isActived(id)).length;
  }

  getHorseAtt(cid: number): StatSpec[] {
    return DBC.horse.need(cid).att;
  }

  getLevelAtt(mod = 0): StatSpec[] {
    return DBC.horseLevel.need(this.level + mod).att;
  }

  getActiveCost(cid: number): ItemSpec[] {
    return DBC.horse.need(cid).activeCost;
  }

  getLevelupCost(): ItemSpec[] {
    return DBC.horseLevel.need(this.level).cost;
  }

  canActive(cid: number): Check {
    const cfg = this.getCfg(cid);
    if (!cfg) return refused("invalid_cfg");
    // An expired mount passes this check and can be activated again.
    if (this.isActived(cid)) return refused("already_actived");
    return getRootPlayer(this).item.checkCost(cfg.activeCost);
  }

  canLevelup(): Check {
    const cfg = this.getLevelCfg();
    if (!cfg) return refused("invalid_cfg");
    // The highest level is the one with no row after it.
    if (!this.getLevelCfg(1)) return refused("level_max");
    if (this.getActiveNum() < cfg.horseNum) return refused("horse_num_limit");
    return getRootPlayer(this).item.checkCost(cfg.cost);
  }

  applyStat(stat: StatHost) {
    // Every active mount and skin counts, not just the one being ridden.
    for (const cid of DBC.horse.keys()) if (this.isActived(cid)) applyStatSpecs(stat, this.getHorseAtt(cid));
    applyStatSpecs(stat, this.getLevelAtt());
  }
}
