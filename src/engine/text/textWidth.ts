import { DOMAdapter } from "pixi.js";

export interface TextStyle {
  size: number;
  color: string;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
}

export const fontOf = ({ size, bold, italic }: TextStyle) =>
  `${italic ? "italic " : ""}${bold ? "bold " : ""}${size}px Game, sans-serif`;

const MOST_KNOWN = 5000;

const NUMBER = /^[0-9/ ]+$/;

/** What counters show. It is as wide as its signs together. */
export const isNumber = (text: string) => NUMBER.test(text);

let pen: CanvasRenderingContext2D;
/** Widths of texts without ideographs, by font. */
const known = new Map<string, Map<string, number>>();

/** Ideographs are exactly as wide as the font size, so only the rest has to be measured. */
export function textWidth(text: string, style: TextStyle): number {
  let width = 0;
  if (text.length > 1 && isNumber(text)) {
    for (const sign of text) width += measure(sign, style);
    return width;
  }
  let rest = 0;
  for (let at = 0; at < text.length; at++) {
    const code = text.charCodeAt(at);
    if (code < 0x4e00 || code > 0x9fff) continue;
    if (at > rest) width += measure(text.slice(rest, at), style);
    width += style.size;
    rest = at + 1;
  }
  return rest < text.length ? width + measure(text.slice(rest), style) : width;
}

function measure(text: string, style: TextStyle): number {
  const font = fontOf(style);
  let widths = known.get(font);
  if (!widths) known.set(font, (widths = new Map()));
  let width = widths.get(text);
  if (width === undefined) {
    pen ??= DOMAdapter.get().createCanvas(1, 1).getContext("2d") as CanvasRenderingContext2D;
    pen.font = font;
    width = pen.measureText(text).width;
    if (widths.size > MOST_KNOWN) widths.clear();
    widths.set(text, width);
  }
  return width;
}
