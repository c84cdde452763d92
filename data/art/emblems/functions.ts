import { fill, inside, lighter, line, mix, moved, spot, thin } from "../paint/brush.ts";
import { cord, INK, solid } from "../paint/figure.ts";
import { box, oval, path, place, polygon, star } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import type { Emblems } from "./shared.ts";
import { engrave, gold, ivory, steel, wood } from "./shared.ts";

export const functions = {
  people(pen, color) {
    for (const [x, y, size, paint] of [
      [-14, -2, 0.76, mix(color, INK, 0.25)],
      [14, -2, 0.76, mix(color, INK, 0.25)],
      [0, 3, 1, color],
    ] as const) {
      solid(pen, place(path("M-17 23C-18 4 -9 -1 0 -1C9 -1 18 4 17 23Z"), x, y, size), paint, { depth: 3 });
      solid(pen, oval(x, y - 11 * size, 9.6 * size), "#fcd9bd", { depth: 2 });
    }
  },
  person(pen, color) {
    solid(pen, path("M-25 28C-25 6 -13 0 0 0C13 0 25 6 25 28Z"), color, { depth: 4 });
    solid(pen, oval(0, -13, 14.5), "#fcd9bd", { depth: 3 });
    solid(pen, path("M-15 -13C-17 -32 17 -32 15 -13C8 -19 -4 -21 -8 -17Z"), "#5a4a78", { depth: 2 });
  },
  chat(pen, color) {
    solid(
      pen,
      path("M-28 -4C-28 -18 -16 -25 0 -25C16 -25 28 -18 28 -4C28 9 16 16 2 16L-14 28L-12 14C-22 11 -28 5 -28 -4Z"),
      color,
      { depth: 3.4 },
    );
    for (const x of [-11, 0, 11]) fill(pen, oval(x, -4, 3.4), ivory);
  },
  quest(pen, color) {
    solid(pen, path("M-6 -28H7L4 8H-3Z"), color, { depth: 2.4 });
    solid(pen, oval(0.5, 20, 7), color, { depth: 2.2 });
  },
  question(pen, color) {
    cord(pen, path("M-13 -12C-13 -30 14 -29 13 -12C12 -3 0 -3 0 8"), [14, 9.6], color);
    solid(pen, oval(0, 22, 6), color, { depth: 2 });
  },
  calendar(pen, color) {
    solid(pen, box(-25, -22, 50, 48, 5), ivory, { depth: 3 });
    solid(pen, path("M-25 -17Q-25 -22 -20 -22H20Q25 -22 25 -17V-7H-25Z"), color, { depth: 2 });
    for (const x of [-12, 12]) solid(pen, box(x - 3, -29, 6, 12, 3), steel, { depth: 1.2 });
    for (const [x, y] of [
      [-14, 3],
      [0, 3],
      [14, 3],
      [-14, 15],
    ])
      fill(pen, box(x - 4, y - 4, 8, 8, 2), thin(palette.brass, 0.45));
    line(pen, path("M-5 15L1 20L15 9"), 4.4, palette.moss);
  },
  hourglass(pen, color) {
    const glass = path("M-15 -22H15C15 -8 5 -4 4 0C5 4 15 8 15 22H-15C-15 8 -5 4 -4 0C-5 -4 -15 -8 -15 -22Z");
    solid(pen, glass, "#d5eef2", { depth: 2.4 });
    inside(pen, glass, () => {
      fill(pen, polygon([-12, -12], [12, -12], [0, 0]), color);
      fill(pen, polygon([-16, 23], [16, 23], [0, 9]), color);
    });
    for (const y of [-29, 21]) solid(pen, box(-20, y, 40, 8, 3), wood, { depth: 1.8 });
  },
  bell(pen, color) {
    solid(pen, oval(0, 23, 6), mix(color, INK, 0.3), { depth: 1.6 });
    solid(pen, path("M-24 20C-17 12 -19 -4 -15 -13C-12 -24 12 -24 15 -13C19 -4 17 12 24 20Z"), color, { depth: 4 });
    solid(pen, oval(0, -24, 5), color, { depth: 1.4 });
    engrave(pen, "M-19 12H19", 2.6, palette.bronze, 0.6);
  },
  horn(pen, color) {
    solid(pen, path("M-26 -7H-12L14 -24V22L-12 7H-26Z"), color, { depth: 3.4 });
    line(pen, path("M21 -10C26 -4 26 4 21 10M25 -18C34 -8 34 8 25 18"), 3.6, ivory);
    solid(pen, path("M-18 8L-14 25H-5L-9 8Z"), mix(color, INK, 0.3), { depth: 1.6 });
  },
  cart(pen, color) {
    cord(pen, path("M-30 -20H-21L-12 10H18"), [7, 3.8], steel);
    solid(pen, path("M-20 -14H28L21 5H-14Z"), color, { depth: 3 });
    for (const x of [-7, 15]) solid(pen, oval(x, 20, 6), gold, { depth: 1.8 });
  },
  podium(pen, color) {
    for (const [x, height, paint] of [
      [-19, 20, steel],
      [19, 13, "#d08a55"],
      [0, 31, color],
    ] as const)
      solid(pen, box(x - 10, 26 - height, 20, height, 2), paint, { depth: 2.6 });
    solid(pen, star(0, -18, 12, 5.4), gold, { depth: 2 });
  },
  crossed(pen, color) {
    for (const scale of [-1, 1])
      moved(pen, 0, 0, { turn: 42 * scale, scale, scaleY: 1 }, () => {
        solid(pen, path("M-4 14V-24L0 -33L4 -24V14Z"), steel, { depth: 2 });
        solid(pen, box(-10, 13, 20, 5, 2.4), gold, { depth: 1.4 });
        solid(pen, box(-2.6, 18, 5.2, 12, 2), color, { depth: 1.2 });
      });
  },
  strike(pen, color) {
    spot(pen, 0, 0, 36, thin(color, 0.5));
    solid(pen, path("M-28 20C-18 -16 8 -30 30 -27C10 -18 0 -4 -4 24C-6 12 -14 12 -28 20Z"), color, {
      depth: 3,
      light: 0.7,
    });
    fill(pen, path("M-20 12C-10 -12 8 -22 22 -24C6 -15 -4 -4 -8 12C-11 8 -15 9 -20 12Z"), thin("#ffffff", 0.7));
  },
  whirl(pen, color) {
    spot(pen, 0, 0, 36, thin(color, 0.5));
    for (let i = 0; i < 3; i++)
      solid(pen, place(path("M0 -6C10 -30 30 -20 27 -2C20 -14 10 -12 4 2Z"), 0, 0, 1, i * 120), color, {
        depth: 2.6,
        light: 0.7,
      });
  },
  aura(pen, color) {
    spot(pen, 0, 0, 36, thin(color, 0.7));
    cord(pen, oval(0, 12, 26, 9), [5, 2.8], lighter(color, 0.4));
    solid(pen, path("M-16 4L0 -28L16 4L6 2V15H-6V2Z"), color, { depth: 3, light: 0.7 });
  },
} satisfies Emblems;
