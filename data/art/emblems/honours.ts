import { fill, inside, line, mix, spot, thin } from "../paint/brush.ts";
import { cord, INK, solid } from "../paint/figure.ts";
import { blob, box, oval, path, place, polygon, star } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import type { Emblems } from "./shared.ts";
import { engrave, gloss, gold, ivory, steel, wood } from "./shared.ts";

export const honours = {
  heart(pen, color) {
    solid(pen, path("M0 28C-30 8 -31 -8 -25 -18C-18 -28 -5 -25 0 -13C5 -25 18 -28 25 -18C31 -8 30 8 0 28Z"), color, {
      depth: 4,
    });
    gloss(pen, -15, -10, 6, -50);
  },
  star(pen, color) {
    spot(pen, 0, 0, 36, thin(color, 0.5));
    solid(pen, star(0, 2, 31, 15), color, { depth: 3.4 });
    fill(pen, polygon([0, -26], [6, -8], [0, 3], [-6, -8]), thin("#ffffff", 0.45));
  },
  crown(pen, color) {
    solid(pen, path("M-26 20L-29 -14L-13 0L0 -25L13 0L29 -14L26 20Z"), color, { depth: 3.4 });
    for (const [x, y] of [
      [-29, -16],
      [0, -27],
      [29, -16],
    ])
      solid(pen, oval(x * 0.96, y, 4.6), palette.red, { depth: 1.6 });
    solid(pen, box(-27, 16, 54, 10, 4), mix(color, palette.brass, 0.4), { depth: 2 });
    for (const x of [-14, 0, 14]) fill(pen, oval(x, 21, 3), palette.cloud);
  },
  trophy(pen, color) {
    for (const side of [-1, 1]) {
      cord(pen, place(path("M14 -20C32 -22 30 2 10 4"), 0, 0, side, 0, 1), [7, 3.8], color);
    }
    solid(pen, path("M-18 -27H18C18 -4 12 8 4 11V18H-4V11C-12 8 -18 -4 -18 -27Z"), color, { depth: 3.4 });
    solid(pen, box(-15, 18, 30, 10, 3), wood, { depth: 2 });
    fill(pen, star(0, -12, 8, 3.6), ivory);
  },
  medal(pen, color) {
    solid(pen, path("M-16 -30H-3L4 -6L-6 0Z"), palette.red, { depth: 2 });
    solid(pen, path("M16 -30H3L-4 -6L6 0Z"), palette.lagoon, { depth: 2 });
    solid(pen, star(0, 11, 20, 16.5, 12), color, { depth: 3 });
    fill(pen, star(0, 11, 10, 4.4), ivory);
  },
  flag(pen, color) {
    solid(pen, box(-23, -30, 6, 60, 3), wood, { depth: 1.6 });
    solid(pen, path("M-17 -27C-4 -34 8 -18 27 -25V5C8 12 -4 -4 -17 3Z"), color, { depth: 4 });
    fill(pen, star(3, -11, 8, 3.6), ivory);
  },
  skull(pen, color) {
    solid(pen, path("M-13 14C-28 10 -30 -10 -20 -20C-10 -30 10 -30 20 -20C30 -10 28 10 13 14V25H-13Z"), color, {
      depth: 4,
    });
    for (const x of [-10, 10]) fill(pen, oval(x, -2, 7, 8), INK);
    fill(pen, polygon([0, 5], [3.6, 12], [-3.6, 12]), INK);
    engrave(pen, "M-5 17V25M5 17V25", 2, INK, 0.8);
  },
  paw(pen, color) {
    for (const [x, y] of [
      [-19, -6],
      [-8, -20],
      [8, -20],
      [19, -6],
    ])
      solid(pen, oval(x, y, 7.4, 9), color, { depth: 2.2 });
    solid(
      pen,
      blob([
        [0, -3],
        [15, 7],
        [19, 21],
        [7, 25],
        [-7, 25],
        [-19, 21],
        [-15, 7],
      ]),
      color,
      { depth: 3.4 },
    );
  },
  egg(pen, color) {
    solid(pen, path("M0 -30C14 -30 24 -4 24 8A24 22 0 0 1 -24 8C-24 -4 -14 -30 0 -30Z"), ivory, { depth: 4 });
    inside(pen, path("M0 -30C14 -30 24 -4 24 8A24 22 0 0 1 -24 8C-24 -4 -14 -30 0 -30Z"), () => {
      line(pen, path("M-28 4L-18 -5L-8 4L2 -5L12 4L22 -5L32 4"), 6, color);
      for (const [x, y] of [
        [-8, 18],
        [9, 17],
        [0, -16],
      ])
        fill(pen, oval(x, y, 4), color);
    });
    gloss(pen, -10, -10, 5, -60);
  },
  wings(pen, color) {
    for (const side of [-1, 1]) {
      const wing = place(
        path(
          "M2 16C2 -8 10 -26 30 -29C29 -22 27 -18 24 -15C27 -14 27 -12 26 -9C23 -6 21 -4 18 -3C20 0 18 3 15 5C15 9 9 14 2 16Z",
        ),
        0,
        0,
        side,
        0,
        1,
      );
      solid(pen, wing, color, { depth: 3, light: 0.6 });
    }
    solid(pen, polygon([0, -8], [6, 4], [0, 20], [-6, 4]), gold, { depth: 1.8 });
  },
  saddle(pen, color) {
    solid(pen, path("M-27 -16C-18 -8 10 -8 22 -22L28 -16C26 0 18 8 16 24H-14C-14 8 -26 2 -27 -16Z"), color, {
      depth: 4,
    });
    engrave(pen, "M-24 -8C-12 0 12 -2 24 -12", 3, gold, 1);
    line(pen, path("M0 4V15"), 3, INK);
    line(pen, oval(0, 21, 6), 3.2, steel);
  },
} satisfies Emblems;
