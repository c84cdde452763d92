/*
 * Keeps the levels a hero has learnt and derives stats and prices from them. A technology without
 * an entry has level 0, so `applyStat` can walk the whole table and the unlearnt ones add zeros.
 * `canLevelup` only checks; raising the level and paying are up to the caller.
 */
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec, StatSpec } from "../../config/schema.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs } from "../stat/StatUtil.ts";
import type { Check } from "../util/Check.ts";
import { refused } from "../util/Check.ts";

/** How far a hero has learnt the technologies of the player's guild. */
export class HeroGuildTech {
  /** By technology id. */
  level: Record<number, number> = {};

  getLevel(cid: number): number {
    return this.level[cid] ?? 0;
  }

  /**
   * `cid` serves only to find the default level: all technologies share one table of levels.
   */
  getLevelCfg(cid: number, level = this.getLevel(cid)) {
    return DBC.guildTechLevel.get(level);
  }

  getAttWithLevel(cid: number, level: number): StatSpec[] {
    const { att } = DBC.guildTech.need(cid);
    // New objects, so the table's row keeps its values for one level. A value of 20 gives 60 at
    // level 3.
    return att.map(({ type, mod, value }) => ({ type, mod, value: value * level }));
  }

  getAtt(cid: number): StatSpec[] {
    return this.getAttWithLevel(cid, this.getLevel(cid));
  }

  getAttNextLevel(cid: number): StatSpec[] {
    return this.getAttWithLevel(cid, this.getLevel(cid) + 1);
  }

  getLevelupCost(cid: number): ItemSpec[] {
    return DBC.guildTechLevel.need(this.getLevel(cid)).cost;
  }

  /** `researchLevel` is the guild's. */
  canLevelup(cid: number, researchLevel: number): Check {
    const { guild, item } = getRootPlayer(this);
    if (!guild.isTechOpen(cid, researchLevel)) return refused("tech_not_open");
    const levelCfg = this.getLevelCfg(cid);
    if (!levelCfg) return refused("invalid_cfg");
    if (!this.getLevelCfg(cid, this.getLevel(cid) + 1)) return refused("level_max");
    // Requirement and price both stand in the row of the level that is being left.
    if (researchLevel < levelCfg.researchLevel) return refused("research_level_limit");
    return item.checkCost(levelCfg.cost);
  }

  applyStat(stat: StatHost) {
    for (const cid of DBC.guildTech.keys()) applyStatSpecs(stat, this.getAtt(cid));
  }
}
