import type { Texture } from "pixi.js";
import { loader } from "../Loader.ts";
import type { PictureRun, Run, TextLayout } from "./layoutText.ts";
import { fontOf } from "./textWidth.ts";

export interface Outline {
  width: number;
  color: string;
}

type Pen = CanvasRenderingContext2D;

/**
 * Paints a laid-out text with its upper left corner at the pen's origin. `align` is 0 for left, 0.5 for centre and 1 for
 * right. `missing` hears the path of each picture that isn't there yet.
 */
export function paintText(
  pen: Pen,
  { lines, width }: TextLayout,
  align: number,
  outline: Outline | undefined,
  missing: (path: string) => void,
) {
  pen.lineJoin = "round";
  for (const line of lines) {
    const indent = (width - line.width) * align;
    for (const { run, text, x, width: wide } of line.pieces) {
      const left = indent + x;
      if ("picture" in run) paintPicture(pen, run, left, line.y + (line.height - run.height) / 2, missing);
      else paintRun(pen, run, text, left, line.y + line.baseline, wide, outline);
    }
  }
}

function paintRun(
  pen: Pen,
  { style }: Run,
  text: string,
  left: number,
  base: number,
  width: number,
  outline?: Outline,
) {
  pen.font = fontOf(style);
  if (outline) {
    pen.strokeStyle = outline.color;
    // Half of the line lies inside the letters.
    pen.lineWidth = outline.width * 2;
    pen.strokeText(text, left, base);
  }
  pen.fillStyle = style.color;
  pen.fillText(text, left, base);
  if (style.underline) pen.fillRect(left, base + style.size * 0.12, width, Math.max(1, style.size / 16));
}

function paintPicture(
  pen: Pen,
  { picture, width, height }: PictureRun,
  x: number,
  y: number,
  missing: (path: string) => void,
) {
  const texture = loader.get<Texture>(picture);
  if (!texture) return missing(picture);
  const { frame, source } = texture;
  const dots = source.resolution;
  const from = [frame.x * dots, frame.y * dots, frame.width * dots, frame.height * dots] as const;
  pen.drawImage(source.resource, ...from, x, y, width, height);
}
