/*
 * Holds the level and star of a weapon part and answers what raising them needs and gives. The
 * numbers come from tables keyed by level and star, where `mod` looks that many rows ahead. The
 * checks change nothing. They need the part to belong to a player, whose items they compare with
 * the cost.
 */
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec, StatSpec } from "../../config/schema.ts";
import { mergeItemSpecs } from "../item/ItemSetUtil.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { refused } from "../util/Check.ts";
import { MAX_TIMES, mostTimes } from "../util/mostTimes.ts";

/** Level and star of one of the three parts of a hero's weapon. */
export class ArtifactParts {
  cid: number;
  slot: number;
  level = 1;
  star = 1;

  constructor(slot = 0, cid = 0) {
    this.slot = slot;
    this.cid = cid;
  }

  getCfg() {
    return DBC.artifactsParts.get(this.cid);
  }

  getLevelCfg(mod = 0) {
    return DBC.artifactsPartsLevelup.get(this.level + mod);
  }

  getStarCfg(mod = 0) {
    return DBC.artifactsPartsAddStar.get(this.star + mod);
  }

  getBaseAtt(mod = 0): StatSpec[] {
    return DBC.artifactsPartsLevelup.need(this.level + mod).att;
  }

  getStarAtt(mod = 0): StatSpec[] {
    return this.getStarCfg(mod)?.att ?? [];
  }

  getLevelupCost(times: number): ItemSpec[] {
    const costs: ItemSpec[][] = [];
    // Each step is paid by the row of the level it starts from: two steps from level 3 cost rows 3
    // and 4.
    for (let i = 0; i < times; i++) {
      costs.push(DBC.artifactsPartsLevelup.need(this.level + i).cost);
    }
    return mergeItemSpecs(costs);
  }

  calcMaxLevelupTimes(heroLevel: number): number {
    // Uses the same check as the levelling itself, so the number found can be carried out.
    return mostTimes((times) => this.canLevelup(times, heroLevel));
  }

  canLevelup(times: number, heroLevel: number): Check {
    if (times < 1 || times > MAX_TIMES) return refused("invalid_param");
    if (!this.getCfg()) return refused("invalid_cfg");
    // Two steps from level 3 test the hero against rows 3 and 4, and need rows 4 and 5 to exist.
    // Only then is the cost added up, which counts on the rows being there.
    for (let i = 0; i < times; i++) {
      const levelCfg = this.getLevelCfg(i);
      if (!levelCfg) return refused("invalid_cfg");
      if (heroLevel < levelCfg.heroLevel) return refused("hero_level_limit");
      if (!this.getLevelCfg(i + 1)) return refused("invalid_cfg");
    }
    return getRootPlayer(this).item.checkCost(this.getLevelupCost(times));
  }

  getAddStarCost(): ItemSpec[] {
    return DBC.artifactsPartsAddStar.need(this.star).cost;
  }

  canAddStar(): Check {
    const starCfg = this.getStarCfg();
    if (!this.getCfg() || !starCfg) return refused("invalid_cfg");
    // The row of the present star holds the conditions, but without a next row there is nothing to
    // rise to.
    if (!this.getStarCfg(1)) return refused("level_max");
    if (this.level < starCfg.reqLevel) return refused("level_limit");
    return getRootPlayer(this).item.checkCost(starCfg.cost);
  }
}
