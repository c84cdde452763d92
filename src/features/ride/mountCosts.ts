import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Lang } from "../../config/DB.ts";
import type { ItemSpec } from "../../config/schema.ts";
import type { List } from "../../engine/controls/List.ts";
import type { Touch } from "../../engine/Touch.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { IconBigView } from "../../ui/icon/IconBigView.ts";
import { tellRefusal } from "../../ui/refusal.ts";
import { TipEm } from "../../ui/tip/TipEm.ts";
import { showCost } from "../strengthen/showCost.ts";

const LEFT = 1;

/** What the mount screen says otherwise than the rest of the game. */
const TEXTS: Record<string, string> = { horse_num_limit: "unlock_more_ride", cost_not_enough: "not_enough_item" };

export function listCosts(list: List, costs: readonly ItemSpec[]) {
  list.renderHandler = ({ control }: IconBigView, index) => showCost(control, costs[index]);
  list.array = costs;
}

/** Tells why a step can't be taken. If something is missing, its panel tells where it can be had. */
export function tellLack(touch: Touch, code: string, costs: readonly ItemSpec[], texts = TEXTS) {
  const text = { ...TEXTS, ...texts }[code];
  if (text) E.event(Evt.TIP_NOTICE, tellLack, [Lang(text)]);
  else tellRefusal(code);
  const missing = costs.find((spec) => !clientPlayer()?.item.isItemSpecEnough(spec));
  if (code !== "cost_not_enough" || !missing) return;
  // The same tap would close it.
  touch.stop();
  E.event(Evt.UI_TIP_SHOW, tellLack, [TipEm.ItemTip, [[{ cid: missing.cid }]], LEFT]);
}
