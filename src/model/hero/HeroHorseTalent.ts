/*
 * Keeps talent levels by id and checks whether one may rise. `canLevelup` goes from the talent
 * itself to the mounts, the previous talent and last the price, and returns the first refusal; it
 * changes nothing. `applyStat` adds every talent with an entry, whatever its vocation.
 */
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec, StatSpec } from "../../config/schema.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs } from "../stat/StatUtil.ts";
import type { Check } from "../util/Check.ts";
import { refused } from "../util/Check.ts";

/** A hero's riding talents. Those of one vocation form a chain in which each needs the one before. */
export class HeroHorseTalent {
  /** By talent id. */
  talentLevel: Record<number, number> = {};

  getCfg(cid: number) {
    return DBC.horseTalent.get(cid);
  }

  getLevelCfg(level: number) {
    return DBC.horseTalentLevel.get(level);
  }

  getPrevCfg(cid: number) {
    const { vocation, index } = DBC.horseTalent.need(cid);
    // The first talent of a chain finds nothing here, and `canLevelup` then skips the requirement.
    return DBC.horseTalent.rows().find((talent) => talent.vocation === vocation && talent.index === index - 1);
  }

  getLevel(cid: number): number {
    return this.talentLevel[cid] ?? 0;
  }

  getAtt(cid: number): StatSpec[] {
    return DBC.horseTalent.need(cid).att;
  }

  getLevelupCost(cid: number): ItemSpec[] {
    return DBC.horseTalent.need(cid).cost;
  }

  /**
   * The level that the previous talent must have. Its last one is always enough, or nobody could bring this one to its
   * end.
   */
  getLevelReqPrevLevel(level: number): number {
    // `level` is the one to be reached. Reaching 9 takes a previous talent at 5, reaching 10 takes
    // 20 and reaching 25 takes 30. If the table ended at 20, the last two would take 20.
    if (level < 10) return 5;
    const needed = (Math.floor(level / 10) + 1) * 10;
    return Math.min(needed, DBC.horseTalentLevel.keys().at(-1) ?? needed);
  }

  canLevelup(cid: number, vocation: number): Check {
    const cfg = this.getCfg(cid);
    if (!cfg) return refused("invalid_cfg");
    if (cfg.vocation !== vocation) return refused("vocation_limit");
    const level = this.getLevel(cid);
    const levelCfg = this.getLevelCfg(level);
    if (!levelCfg) return refused("invalid_cfg");
    if (!this.getLevelCfg(level + 1)) return refused("level_max");
    const { horse, item } = getRootPlayer(this);
    if (horse.getActiveNum() < levelCfg.horseNum) return refused("horse_num_limit");
    const previous = this.getPrevCfg(cid);
    if (previous && this.getLevel(previous.id) < this.getLevelReqPrevLevel(level + 1)) {
      return refused("prev_talent_limit");
    }
    // The price comes from the talent's own row, so it is the same at each level.
    return item.checkCost(cfg.cost);
  }

  applyStat(stat: StatHost) {
    for (const [cid, level] of Object.entries(this.talentLevel)) {
      // The factor grows with the level: 10000 at level 1, 30000 at level 3.
      applyStatSpecs(stat, this.getAtt(Number(cid)), 10000 * level);
    }
  }
}
