/*
 * Counts decorations by suit and id, and allows a suit's reward once each decoration that the suit
 * lists has been collected.
 */
import { DBC } from "../../config/DBC.ts";
import { addTo } from "../util/addTo.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";

/** Decorations collected for each suit. */
export class CollectComp {
  decrate: Record<number, Record<number, number>> = {};

  addDecrate(suitId: number, decrateId: number, count: number) {
    this.decrate[suitId] ??= {};
    addTo(this.decrate[suitId], decrateId, count);
  }

  canRecvReward(suitId: number): Check {
    const cfg = DBC.homeDecrateSuit.get(suitId);
    if (!cfg) return refused(`invalid_cfg${suitId}`);
    const collected = this.decrate[suitId];
    if (!collected) return refused(`not_have_suit${suitId}`);
    // A count of 0 is as good as none. `find` gives the id itself, hence the comparison with
    // `undefined` below: an id of 0 would still be reported.
    const missing = cfg.decrate.find((id) => !collected[id]);
    return missing === undefined ? allowed : refused(`not_have_decrate${missing}`);
  }
}
