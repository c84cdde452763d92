/*
 * Keeps how often each dish was eaten, limits it by the main hero's rank and turns the counts into
 * stats. `canUse` tests the limit first and then the stock, but neither takes the item nor raises
 * `usedNum`.
 */
import { DBC } from "../../config/DBC.ts";
import type { StatSpec } from "../../config/schema.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs } from "../stat/StatUtil.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";

/** Dishes eaten. Each adds to the stats of every hero for good. */
export class CookingComp {
  usedNum: Record<number, number> = {};

  getCfg(cid: number) {
    return DBC.cooking.get(cid);
  }

  getAtt(cid: number): StatSpec[] {
    return DBC.cooking.need(cid).att;
  }

  getUsedNum(cid: number): number {
    return this.usedNum[cid] ?? 0;
  }

  /** Grows with the main hero's rank. */
  getMaxNum(cid: number): number {
    const { useNumMax } = DBC.cooking.need(cid);
    const { main } = getRootPlayer(this).hero;
    const { rank } = DBC.heroLevel.need(main.level);
    // Rank 1 reads the first entry. A rank beyond the list gives 0, so `canUse` refuses.
    return useNumMax[rank - 1] ?? 0;
  }

  canUse(cid: number): Check {
    if (this.getUsedNum(cid) >= this.getMaxNum(cid)) return refused("cooking_use_num_max");
    return getRootPlayer(this).item.getItemNum(cid) < 1 ? refused("cost_not_enough") : allowed;
  }

  applyStat(stat: StatHost) {
    // One call covers all helpings of a dish: three eaten pass 30000.
    for (const cid in this.usedNum) applyStatSpecs(stat, this.getAtt(Number(cid)), 10000 * this.usedNum[cid]);
  }
}
