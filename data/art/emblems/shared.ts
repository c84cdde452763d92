import type { Pen } from "../paint/brush.ts";
import { fill, inside, lighter, line, moved, thin } from "../paint/brush.ts";
import { INK, solid } from "../paint/figure.ts";
import { box, oval, path, star } from "../paint/shapes.ts";
import { palette } from "../palette.ts";

// Every emblem fills a square of 64 about its middle and takes the colour of what makes it special; wood, brass and
// steel stay what they are.

export type Emblems = Record<string, (pen: Pen, color: string) => void>;

export const gold = palette.gold;
export const ivory = palette.paper;
export const leather = "#8a5530";
export const steel = "#c3d3da";
export const stone = "#8fa3ad";
export const wood = "#a86d3f";

export const gloss = (pen: Pen, x: number, y: number, size: number, turn = -30) =>
  fill(pen, oval(x, y, size, size * 0.55, turn), thin("#ffffff", 0.85));

export const engrave = (pen: Pen, outline: string, width = 1.8, color = INK, alpha = 0.55) =>
  line(pen, path(outline), width, thin(color, alpha));

export const tilted = (pen: Pen, turn: number, draw: () => void) => moved(pen, 0, 0, { turn }, draw);

export const bottle = (pen: Pen, color: string, body: string, neck: [number, number]) => {
  const glass = path(body);
  solid(pen, glass, "#d5eef2", { depth: 3, light: 0.8 });
  inside(pen, glass, () => {
    fill(pen, box(-30, -2, 60, 40), [lighter(color, 0.35), color]);
    fill(pen, oval(0, -2, 26, 3.4), lighter(color, 0.5));
    for (const [x, y, size] of [
      [-6, 12, 2.6],
      [6, 7, 1.8],
      [2, 18, 1.6],
    ])
      fill(pen, oval(x, y, size), thin("#ffffff", 0.6));
  });
  solid(pen, box(-neck[0], neck[1], neck[0] * 2, 6, 2.4), gold, { depth: 1.6 });
  solid(pen, box(-neck[0] * 0.7, neck[1] - 8, neck[0] * 1.4, 9, 2.4), wood, { depth: 1.6 });
  gloss(pen, -11, 4, 5, -70);
};

export const gear = (size: number, teeth = 8) => star(0, 0, size, size * 0.78, teeth, 12);
