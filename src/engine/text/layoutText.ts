import { DOMAdapter } from "pixi.js";

export interface TextStyle {
  size: number;
  color: string;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
}

/** Text of one look, or a picture among the text. */
export type Run =
  { text: string; style: TextStyle } | { picture: string; width: number; height: number; style: TextStyle };

/** A part of a run on one line, at its place from the text's upper left. */
export interface Piece {
  run: Run;
  text: string;
  x: number;
  width: number;
}

export interface Line {
  pieces: Piece[];
  width: number;
  /** Top, height and where the letters stand, all from the text's top. */
  y: number;
  height: number;
  baseline: number;
}

export interface TextLayout {
  lines: Line[];
  width: number;
  height: number;
}

/** Height of a line and of its letters above the baseline, as shares of the font size. */
const LINE_HEIGHT = 1.3;
const BASELINE = 1.0;

/** Signs that no line begins with, and signs that no line ends with. */
const CLOSING = "，。、；：！？…）】》」』”’%,.;:!?)]}>";
const OPENING = "（【《「『“‘([{<";

/** Everything from here on may be broken at every sign. */
const isWide = (sign: string) => sign >= "\u2e80";

let pen: CanvasRenderingContext2D;
const widths = new Map<string, Map<string, number>>();

export const fontOf = ({ size, bold, italic }: TextStyle) =>
  `${italic ? "italic " : ""}${bold ? "bold " : ""}${size}px Game, sans-serif`;

export function textWidth(text: string, style: TextStyle): number {
  const font = fontOf(style);
  let known = widths.get(font);
  if (!known) widths.set(font, (known = new Map()));
  let width = known.get(text);
  if (width === undefined) {
    pen ??= DOMAdapter.get().createCanvas(1, 1).getContext("2d") as CanvasRenderingContext2D;
    pen.font = font;
    width = pen.measureText(text).width;
    if (known.size > 5000) known.clear();
    known.set(text, width);
  }
  return width;
}

/** Forgets all widths: they were measured before the font was there. */
export const forgetWidths = () => widths.clear();

/** Cuts a text into the smallest parts that stay together on a line. */
export function splitWords(text: string): string[] {
  const words: string[] = [];
  let word = "";
  let binds = false;
  for (const sign of text) {
    const joins =
      binds ||
      CLOSING.includes(sign) ||
      (word !== "" && !isWide(sign) && sign !== " " && !isWide(word.at(-1)!) && word.at(-1) !== " ");
    if (word && !joins) {
      words.push(word);
      word = "";
    }
    word += sign;
    binds = OPENING.includes(sign);
  }
  if (word) words.push(word);
  return words;
}

/** Breaks runs into lines no wider than `width`, unless a single sign is. */
export function layoutText(runs: readonly Run[], width = Number.POSITIVE_INFINITY, leading = 0): TextLayout {
  const lines: Line[] = [];
  let line: Line = { pieces: [], width: 0, y: 0, height: 0, baseline: 0 };
  let style: TextStyle = runs[0]?.style ?? { size: 20, color: "" };

  const grow = (height: number, baseline: number) => {
    line.height = Math.max(line.height, height);
    line.baseline = Math.max(line.baseline, baseline);
  };
  const endLine = () => {
    if (line.height === 0) grow(style.size * LINE_HEIGHT, style.size * BASELINE);
    const above = lines.at(-1);
    line.y = above ? above.y + above.height + leading : 0;
    lines.push(line);
    line = { pieces: [], width: 0, y: 0, height: 0, baseline: 0 };
  };
  const put = (run: Run, text: string, wide: number) => {
    const last = line.pieces.at(-1);
    if (last?.run === run && text) {
      last.text += text;
      last.width += wide;
    } else line.pieces.push({ run, text, x: line.width, width: wide });
    line.width += wide;
  };

  for (const run of runs) {
    style = run.style;
    if ("picture" in run) {
      if (line.width + run.width > width && line.pieces.length > 0) endLine();
      put(run, "", run.width);
      grow(run.height, run.height * 0.85);
      continue;
    }
    run.text.split("\n").forEach((paragraph, index) => {
      if (index > 0) endLine();
      if (paragraph) grow(style.size * LINE_HEIGHT, style.size * BASELINE);
      if (width === Number.POSITIVE_INFINITY) {
        if (paragraph) put(run, paragraph, textWidth(paragraph, style));
        return;
      }
      for (const word of splitWords(paragraph)) {
        let wide = textWidth(word, style);
        if (line.width + wide > width && line.pieces.length > 0) {
          endLine();
          grow(style.size * LINE_HEIGHT, style.size * BASELINE);
          if (word === " ") continue;
        }
        if (wide <= width) {
          put(run, word, wide);
          continue;
        }
        // A word longer than a whole line is broken where it must.
        for (const sign of word) {
          wide = textWidth(sign, style);
          if (line.width + wide > width && line.pieces.length > 0) {
            endLine();
            grow(style.size * LINE_HEIGHT, style.size * BASELINE);
          }
          put(run, sign, wide);
        }
      }
    });
  }
  if (line.pieces.length > 0 || lines.length > 0) endLine();
  const last = lines.at(-1);
  return {
    lines,
    width: Math.ceil(lines.reduce((most, { width }) => Math.max(most, width), 0)),
    height: last ? Math.ceil(last.y + last.height) : 0,
  };
}
