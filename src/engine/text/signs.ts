import type { Renderer } from "pixi.js";
import { Rectangle, Texture } from "pixi.js";
import { sharpness } from "../draw/renderer.ts";
import { LINE_HEIGHT, layoutText } from "./layoutText.ts";
import type { Outline } from "./paintText.ts";
import { paintText } from "./paintText.ts";
import type { TextStyle } from "./textWidth.ts";
import { fontOf, textWidth } from "./textWidth.ts";
import { returnTexture, textureOf, workCanvas } from "./workCanvas.ts";

/** What numbers are written with, beside the space. */
const SIGNS = "0123456789/";

/** Room for letters that reach over their box. */
const MARGIN = 2;

/** A sign of a number in the picture that it shares with the others. */
interface Sign {
  face: Texture;
  /** What lies behind it, and behind its neighbours. */
  outline?: Texture;
}

/** Signs of one look. */
export interface SignSheet {
  readonly signs: ReadonlyMap<string, Sign>;
  readonly whole: Texture;
  /** How far the pictures reach over the box of a sign. */
  readonly margin: number;
}

const sheets = new Map<string, SignSheet>();

/** Signs that are painted once, however many numbers are written with them. */
export function signsOf(renderer: Renderer, style: TextStyle, outline?: Outline): SignSheet {
  const key = [fontOf(style), style.color, outline?.width, outline?.color].join();
  let sheet = sheets.get(key);
  if (!sheet) sheets.set(key, (sheet = paintSigns(renderer, style, outline)));
  return sheet;
}

function paintSigns(renderer: Renderer, style: TextStyle, outline?: Outline): SignSheet {
  const margin = MARGIN + (outline?.width ?? 0);
  const dots = (length: number) => Math.ceil((length + margin * 2) * sharpness);
  const height = dots(style.size * LINE_HEIGHT);
  const places: [sign: string, x: number, width: number][] = [];
  let end = 0;
  for (const sign of SIGNS) {
    const width = dots(textWidth(sign, style));
    places.push([sign, end, width]);
    end += width;
  }
  const { canvas, pen } = workCanvas(end, height * 2);
  const paint = (x: number, y: number, text: string, look: TextStyle, outline?: Outline) => {
    pen.setTransform(sharpness, 0, 0, sharpness, x + margin * sharpness, y + margin * sharpness);
    paintText(pen, layoutText([{ text, style: look }], undefined, 0), 0, outline, () => {});
  };
  for (const [sign, x] of places) {
    paint(x, 0, sign, style);
    if (outline) paint(x, height, sign, { ...style, color: outline.color }, outline);
  }
  const whole = textureOf(renderer, canvas, end, height * 2, sharpness);
  const cut = (...place: [x: number, y: number, width: number]) => {
    const [x, y, wide, high] = [...place, height].map((length) => length / sharpness);
    return new Texture({ source: whole.source, frame: new Rectangle(x, y, wide, high) });
  };
  const signs = places.map(([sign, x, width]): [string, Sign] => [
    sign,
    { face: cut(x, 0, width), outline: outline && cut(x, height, width) },
  ]);
  return { signs: new Map(signs), whole, margin };
}

/** For another sharpness, or when the pictures are gone with the graphics context. */
export function forgetSigns() {
  for (const { whole } of sheets.values()) returnTexture(whole);
  sheets.clear();
}
