import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import type { ItemSpec } from "../../../config/schema.ts";

/** Asks the player whether he wants something at its price. `deed` names both the question and the button. */
export function askToPay(question: string, deed: string, cost: readonly ItemSpec[], agree: () => void) {
  const items = cost.map((spec) => ({ type: UI.Icon.Em.Item, ...spec }));
  const yes = EventHandler.create(undefined, agree);
  E.event(Evt.UI_CONFIRM, askToPay, [question, yes, deed, deed, undefined, items, true]);
}
