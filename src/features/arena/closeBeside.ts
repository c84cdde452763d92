import type { Image } from "../../engine/controls/Image.ts";
import type { View } from "../../engine/controls/View.ts";
import type { Touch } from "../../engine/Touch.ts";
import type { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";

/** A panel that goes with a press beside it. */
export function closeBeside(panel: BaseUiCtrl<View & { readonly img_main: Image }>) {
  const view = panel.view!;
  view.on("click", ({ target }: Touch) => !view.img_main.contains(target) && panel.destroy());
}
