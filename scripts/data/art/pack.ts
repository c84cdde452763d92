import type { Canvas, SKRSContext2D } from "@napi-rs/canvas";
import { createCanvas } from "@napi-rs/canvas";
import type { Picture } from "../../../data/art/Picture.ts";
import type { AtlasFrame } from "../../../src/engine/pictures.ts";

/** Free pixels between pictures, so that a smaller copy of the sheet doesn't mix them. */
const GAP = 4;

/** Of the pictures' compression. Nobody sees more, but everybody would wait longer. */
export const QUALITY = 85;

interface Part {
  name: string;
  canvas: Canvas;
  /** The part that isn't empty, in pixels of the sheet. */
  x: number;
  y: number;
  width: number;
  height: number;
  frame: AtlasFrame;
}

/** Smallest rectangle that holds everything visible, in steps of whole game pixels. */
function visibleBox(canvas: Canvas, step: number) {
  const { width, height } = canvas;
  const { data } = canvas.getContext("2d").getImageData(0, 0, width, height);
  let [left, top, right, bottom] = [width, height, 0, 0];
  for (let y = 0; y < height; y++) {
    for (let x = 0; x < width; x++) {
      if (data[(y * width + x) * 4 + 3] === 0) continue;
      if (x < left) left = x;
      if (x > right) right = x;
      if (y < top) top = y;
      bottom = y;
    }
  }
  if (right < left) return { x: 0, y: 0, width: step, height: step };
  const x = Math.floor(left / step) * step;
  const y = Math.floor(top / step) * step;
  return { x, y, width: Math.ceil((right + 1 - x) / step) * step, height: Math.ceil((bottom + 1 - y) / step) * step };
}

function draw(name: string, { width, height, grid, draw }: Picture, scale: number): Part {
  const canvas = createCanvas(Math.ceil(width * scale), Math.ceil(height * scale));
  const pen = canvas.getContext("2d");
  pen.scale(scale, scale);
  draw(pen, width, height);
  // A picture that is stretched by its borders must keep them.
  const box = grid ? { x: 0, y: 0, width: canvas.width, height: canvas.height } : visibleBox(canvas, scale);
  const frame: AtlasFrame = {
    frame: { x: 0, y: 0, w: box.width / scale, h: box.height / scale },
    sourceSize: { w: width, h: height },
    ...((box.x > 0 || box.y > 0 || box.width < canvas.width || box.height < canvas.height) && {
      offset: { x: box.x / scale, y: box.y / scale },
    }),
    ...(grid && { grid: [...grid] as AtlasFrame["grid"] }),
  };
  return { name, canvas, ...box, frame };
}

/** Puts the parts into rows, tallest first, and says how high the sheet becomes. */
function arrange(parts: Part[], width: number, scale: number): number {
  let [x, y, row] = [0, 0, 0];
  for (const part of parts) {
    if (x > 0 && x + part.width > width) {
      x = 0;
      y += row + GAP;
      row = 0;
    }
    Object.assign(part.frame.frame, { x: x / scale, y: y / scale });
    x += part.width + GAP;
    row = Math.max(row, part.height);
  }
  return y + row;
}

/** Repeats the outermost pixels beyond each edge; a picture that is stretched would fade into the gap there. */
function spread(pen: SKRSContext2D, { canvas, x, y, width, height }: Part, left: number, top: number) {
  const [right, bottom] = [x + width - 1, y + height - 1];
  pen.drawImage(canvas, x, y, 1, height, left - 1, top, 1, height);
  pen.drawImage(canvas, right, y, 1, height, left + width, top, 1, height);
  pen.drawImage(canvas, x, y, width, 1, left, top - 1, width, 1);
  pen.drawImage(canvas, x, bottom, width, 1, left, top + height, width, 1);
}

/** Draws pictures into one sheet, `scale` times as fine as the game's pixels. */
export function pack(pictures: Record<string, Picture>, scale: number) {
  const parts = Object.entries(pictures).map(([name, picture]) => draw(name, picture, scale));
  parts.sort((a, b) => b.height - a.height);
  const area = parts.reduce((sum, { width, height }) => sum + (width + GAP) * (height + GAP), 0);
  const width = Math.max(Math.ceil(Math.sqrt(area * 1.05)), ...parts.map((part) => part.width));
  const sheet = createCanvas(width, arrange(parts, width, scale));
  const pen = sheet.getContext("2d");
  const frames: Record<string, AtlasFrame> = {};
  for (const part of parts) {
    const { name, canvas, x, y, width, height, frame } = part;
    const [left, top] = [frame.frame.x * scale, frame.frame.y * scale];
    pen.drawImage(canvas, x, y, width, height, left, top, width, height);
    spread(pen, part, left, top);
    frames[name] = frame;
  }
  return { sheet, frames: Object.fromEntries(Object.entries(frames).sort(([a], [b]) => (a < b ? -1 : 1))) };
}
