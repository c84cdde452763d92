/*
 * Shows the costs of mount upgrades in a list and explains why one is refused, with the mount
 * screens' own wording laid over the common one.
 */
import type { ItemSpec } from "../../../config/schema.ts";
import type { List } from "../../../engine/controls/List.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import { showCost } from "../../gear/strengthen/showCost.ts";
import { tellLack } from "../../gear/strengthen/tellLack.ts";

/** What the mount screen says otherwise than the rest of the game. */
const TEXTS: Record<string, string> = { horse_num_limit: "unlock_more_ride", cost_not_enough: "not_enough_item" };

/**
 * The handler holds on to the costs of this call, so it is replaced each time, before the array is
 * set. An empty array clears the list.
 */
export function listCosts(list: List, costs: readonly ItemSpec[]) {
  list.renderHandler = ({ control }: IconBigView, index) => showCost(control, costs[index]);
  list.array = costs;
}

/**
 * The caller's texts are spread last and win over TEXTS for the same code.
 */
export const tellMountLack = (touch: Touch, code: string, costs: readonly ItemSpec[], texts = {}) =>
  tellLack(touch, code, costs, { ...TEXTS, ...texts });
