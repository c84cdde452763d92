import type { HtmlText } from "../../engine/controls/HtmlText.ts";
import { GG } from "../../game/common/GameGlobal.ts";

/** The look of explanations and questions. */
export function styleDescription(text: HtmlText, width: number) {
  Object.assign(text.style, { color: GG.Setting.COLOR_GRAY, font: "SimHei", fontSize: 20, leading: 15, width });
}
