import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import type { ItemSpec } from "../../../config/schema.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";

const LEFT = 1;

/**
 * Tells why a step can't be taken. If something is missing, its panel tells where it can be had.
 * @param texts keys of the language table, for codes that have a text of their own here
 */
export function tellLack(
  touch: Touch,
  code: string,
  costs: readonly ItemSpec[],
  texts: Record<string, string | undefined> = {},
) {
  tellRefusal(texts[code] ?? code);
  const missing = costs.find((spec) => !clientPlayer()?.item.isItemSpecEnough(spec));
  if (code !== "cost_not_enough" || !missing) return;
  // The same tap would close it.
  touch.stop();
  E.event(Evt.UI_TIP_SHOW, tellLack, [TipEm.ItemTip, [[{ cid: missing.cid }]], LEFT]);
}
