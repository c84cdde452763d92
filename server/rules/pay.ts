/*
 * Checks the whole cost first and only then takes it, so that a refusal leaves the holdings as
 * they were.
 */
import { DBC } from "../../src/config/DBC.ts";
import type { ItemSpec } from "../../src/config/schema.ts";
import type { ItemComp } from "../../src/model/item/ItemComp.ts";
import { mergeItemSpecs } from "../../src/model/item/ItemSetUtil.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { ensure, refuse } from "./refusal.ts";

/** Takes a cost out of the player's holdings. One that he doesn't hold fails and takes nothing. */
export function pay({ item }: Player, cost: readonly ItemSpec[], times = 1) {
  if (!Number.isSafeInteger(times) || times < 1) refuse("invalid_times");
  // Merged, two entries of 3 for one item are checked as 6, not as 3 twice.
  const due = mergeItemSpecs([cost]);
  ensure(item.checkCost(due, times));
  for (const { cid, count } of due) take(item, cid, count * times);
}

function take(item: ItemComp, cid: number, count: number) {
  // Items with stack 0 are taken from a count per cid, not from bag entries.
  if (DBC.item.get(cid)!.stack === 0) {
    if (count > 0) item.items[cid] -= count;
    return;
  }
  // To take 6 from stacks of 5 and 5, the first is deleted and 1 is left; then 1 - 5 = -4, so the
  // second keeps 4.
  let left = count;
  for (const entry of item.getItemsWithCid(cid)) {
    if (left <= 0) return;
    left -= entry.num;
    if (left < 0) entry.num = -left;
    else item.bagDict.delete(entry.uid);
  }
}
