/*
 * Works out stats, costs and returns of a wing gem from its `cid` and `level`, which are all that
 * it stores besides `uid`. Stats are computed anew from the row on each call, so a change of level
 * needs no further update. Levelling reads one cost row for each level, and reverting adds up the
 * same rows again. The class only answers questions; changing the level, paying and giving back
 * are left to the caller.
 */
import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import type { ItemSpec, StatSpec } from "../../config/schema.ts";
import type { Hero } from "../hero/Hero.ts";
import { WingGemSlot } from "../hero/WingGemSlot.ts";
import { mergeItemSpecs } from "../item/ItemSetUtil.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import { calcStatSpecsFromRange, getFightScoreByAtt } from "../stat/StatUtil.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";

export class WingGem {
  uid = 0;
  cid = 0;
  level = 1;

  clone(): WingGem {
    return Object.assign(new WingGem(), this);
  }

  getCfg(): ExtRow<"wingGem"> | undefined {
    return DBC.wingGem.get(this.cid);
  }

  getLevelupCostCfg(level: number): ExtRow<"wingGemLevelupCost"> | undefined {
    // The row of a level holds the price of leaving it, so a gem at level 3 pays row 3 to reach 4.
    return DBC.wingGemLevelupCost.groupGet("gemid", this.cid)?.find((row) => row.level === level);
  }

  getLevelupCost(level = this.level): ItemSpec[] {
    return this.getLevelupCostCfg(level)?.cost ?? [];
  }

  getDecomposeReturn(): ItemSpec[] {
    return this.getCfg()?.decomposeReturn ?? [];
  }

  /** Grows evenly from the lowest values at the first level to the highest at the last. */
  getAtt(): StatSpec[] {
    const cfg = this.getCfg();
    if (!cfg) return [];
    const levels = cfg.levelMax - cfg.levelInit;
    // Progress in ten-thousandths: from level 1 to 11, level 6 gives 10000 * 5 / 10 = 5000. A gem
    // with a single level stays at the lowest values, which also avoids dividing by zero.
    const pct = levels > 0 ? (10000 * (this.level - cfg.levelInit)) / levels : 0;
    return calcStatSpecsFromRange(cfg.att, pct);
  }

  getFightScore(): number {
    return getFightScoreByAtt(this.getAtt());
  }

  canLevelup(): Check {
    const cfg = this.getCfg();
    const costCfg = this.getLevelupCostCfg(this.level);
    // Comes before the test for the top level, so a top level without a cost row answers
    // `invalid_cfg`.
    if (!cfg || !costCfg) return refused("invalid_cfg");
    if (this.level >= cfg.levelMax) return refused("level_max");
    return getRootPlayer(this).item.checkCost(costCfg.cost);
  }

  /** A gem that was composed or levelled up gives back what it took; a plain one can only be decomposed. */
  canRevert(): boolean {
    return !!DBC.wingGemCompose.get(this.cid) || this.level > DBC.wingGem.need(this.cid).levelInit;
  }

  canDecompose(): boolean {
    return !this.canRevert();
  }

  getRevertReturn(): ItemSpec[] {
    const costs: ItemSpec[][] = [];
    // Stops before the current level, whose price hasn't been paid: from level 1 to 4, rows 1, 2
    // and 3 are given back. At the first level the list is empty.
    for (let level = DBC.wingGem.need(this.cid).levelInit; level < this.level; level++)
      costs.push(this.getLevelupCost(level));
    return mergeItemSpecs(costs);
  }

  canEquipOnHeroSlot(hero: Hero, slot: number): Check {
    if (!hero.wingGem.isSlotOpen(slot)) return refused("slot_not_open");
    for (let other = WingGemSlot.FIRST; other <= WingGemSlot.LAST; other++) {
      // The target slot is left out, so a gem may take the place of one with the same `cid`. An
      // empty slot never matches.
      const isSame = other !== slot && hero.wingGem.getSlot(other).gem?.cid === this.cid;
      if (isSame) return refused("already_equiped_same_type");
    }
    return allowed;
  }
}
