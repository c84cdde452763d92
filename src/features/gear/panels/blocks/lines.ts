import { HtmlText } from "../../../../engine/controls/HtmlText.ts";
import { Image } from "../../../../engine/controls/Image.ts";
import { Label } from "../../../../engine/controls/Label.ts";
import type { Node } from "../../../../engine/Node.ts";
import { tween } from "../../../../engine/Tween.ts";

/** Texts of a panel are broken here. */
export const WRAP_WIDTH = 310;

const IVORY = "#f7f2ea";
const RISE = 6;
const RISE_MS = 500;

type Look = Partial<Pick<Label, "fontSize" | "color" | "bold" | "leading" | "width" | "align" | "underline">>;

export const line = (text: string, look: Look = {}): Label =>
  Object.assign(new Label(), { fontSize: 16, color: IVORY, ...look, text });

/** Text with markup that is broken into lines. */
export const rich = (markup: string, look: Look = {}): HtmlText =>
  Object.assign(new HtmlText(), { fontSize: 16, color: IVORY, width: WRAP_WIDTH, ...look, innerHTML: markup });

export const inColor = (color: string, text: string) => `<font color='${color}'>${text}</font>`;

export const picture = (skin: string, width: number, height: number): Image =>
  Object.assign(new Image(), { skin, width, height });

/** Goes up and down for as long as it is there. */
export function bob(node: Node) {
  const { y } = node;
  const step = (isUp: boolean) =>
    tween(node, { y: isUp ? y - RISE : y }, RISE_MS, { done: () => node.displayed && step(!isUp) });
  node.on("display", () => step(true));
}
