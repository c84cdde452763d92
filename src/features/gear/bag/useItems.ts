import { E } from "../../../common/E.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import type { Item } from "../../../model/item/Item.ts";
import { mergeGachaResults } from "../../../model/item/ItemSetUtil.ts";
import type { Reward } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ask } from "../../../ui/refusal.ts";
import { HeroMgr } from "../../heroes/HeroMgr.ts";
import { ItemMgr } from "../../rewards/ItemMgr.ts";

/**
 * Uses units of one kind of thing, taken from its stacks in their order, and shows all that came of it in one panel.
 * Answers whether anything was used. It goes on when the screen that asked for it closes.
 */
export async function useItems(stacks: readonly Item[], count: number, param: number): Promise<boolean> {
  const gained: Reward[] = [];
  let left = count;
  // The stacks change with each answer.
  for (const { uid, num } of stacks.map(({ uid, num }) => ({ uid, num }))) {
    const units = Math.min(left, num);
    if (units === 0) break;
    const asked = await ask(NetMgr.inst.rpc.item.useItem(uid, units, param));
    if (!asked) break;
    left -= units;
    if (asked.answer) gained.push(asked.answer);
  }
  if (left === count) return false;
  const result = mergeGachaResults(gained);
  ItemMgr.ins.newItemHandler(result);
  HeroMgr.refreshBattlePower();
  E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, useItems, [result]);
  return true;
}
