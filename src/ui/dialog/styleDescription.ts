/*
 * Sets the shared text style on an HtmlText, with the width left to the caller; the colour is read
 * at the call, so the settings must be filled by then.
 */
import { GG } from "../../common/GameGlobal.ts";
import type { HtmlText } from "../../engine/controls/HtmlText.ts";

/** The look of explanations and questions. */
export function styleDescription(text: HtmlText, width: number) {
  Object.assign(text.style, { color: GG.Setting.COLOR_GRAY, font: "SimHei", fontSize: 20, leading: 15, width });
}
