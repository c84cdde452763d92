import { RV } from "../../common/RV.ts";
import type { Node } from "../../engine/Node.ts";
import { worldServices } from "../../world/services.ts";

/** Faint enough not to be seen. */
const HIDDEN = 0.01;

/** Shows the touch layout, or takes it away with all screens that can be pressed. */
export function showHands(isShown: boolean) {
  const layout = worldServices.handCtrl?.layout?.view;
  const screens = RV.UI.getMain()?.view?.node<Node>("img_allLayerCon");
  if (layout) layout.alpha = isShown ? 1 : HIDDEN;
  for (const node of [layout, screens]) if (node) node.mouseEnabled = isShown ? undefined : false;
}
