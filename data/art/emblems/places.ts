import { fill, lighter, line, mix, spot, thin } from "../paint/brush.ts";
import { cord, INK, solid } from "../paint/figure.ts";
import { blob, box, oval, path, place, polygon, star } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import type { Emblems } from "./shared.ts";
import { engrave, gear, gloss, gold, ivory, steel, stone, tilted, wood } from "./shared.ts";

export const places = {
  ship(pen, color) {
    solid(
      pen,
      blob(
        [
          [-28, -12],
          [-14, -27],
          [12, -27],
          [29, -13],
          [13, -2],
          [-14, -2],
        ],
        0.9,
      ),
      color,
      { depth: 4 },
    );
    for (const x of [-10, 2, 14]) engrave(pen, `M${x} -26Q${x + 4} -14 ${x} -3`, 1.5);
    line(pen, path("M-14 -2L-10 10M14 -2L10 10"), 1.8, INK);
    solid(pen, path("M-20 9H22L16 23H-12Z"), wood, { depth: 2.6 });
    solid(pen, path("M22 9L31 4L29 17L19 17Z"), gold, { depth: 1.6 });
  },
  anchor(pen, color) {
    for (const [width, paint] of [
      [10, INK],
      [6, color],
    ] as const) {
      line(pen, oval(0, -22, 6), width * 0.8, paint);
      line(pen, path("M0 -15V25M-12 -8H12M-24 7C-22 21 -10 26 0 26C10 26 22 21 24 7"), width, paint);
    }
    gloss(pen, -2, -2, 2, 90);
  },
  compass(pen, color) {
    solid(pen, oval(0, 0, 28), gold, { depth: 4 });
    solid(pen, oval(0, 0, 21), ivory, { depth: 2, edge: 1 });
    tilted(pen, 30, () => {
      solid(pen, polygon([0, -18], [5, 0], [-5, 0]), color, { depth: 1.2, edge: 1 });
      solid(pen, polygon([0, 18], [5, 0], [-5, 0]), steel, { depth: 1.2, edge: 1 });
    });
    fill(pen, oval(0, 0, 2.6), INK);
  },
  map(pen, color) {
    solid(pen, path("M-28 -18L-9 -25L9 -18L28 -25V18L9 25L-9 18L-28 25Z"), ivory, { depth: 3 });
    engrave(pen, "M-9 -24V18M9 -18V25", 1.6, palette.bronze, 0.5);
    line(pen, path("M-20 13C-12 0 -4 12 4 2S14 -6 17 -8"), 2.4, thin(color, 0.9));
    engrave(pen, "M13 -13L22 -4M22 -13L13 -4", 3, color, 1);
  },
  gear(pen, color) {
    solid(pen, gear(30), color, { depth: 4 });
    solid(pen, oval(0, 0, 13), mix(color, INK, 0.35), { depth: 2 });
    fill(pen, oval(0, 0, 7), INK);
  },
  lantern(pen, color) {
    spot(pen, 0, 4, 34, thin(color, 0.6));
    line(pen, path("M-9 -20C-9 -33 9 -33 9 -20"), 3.4, INK);
    solid(pen, path("M-15 -14C-25 -4 -25 12 -15 20H15C25 12 25 -4 15 -14Z"), color, { depth: 4, light: 0.6 });
    fill(
      pen,
      blob([
        [0, 14],
        [-7, 7],
        [-3, -4],
        [2, -10],
        [7, 6],
      ]),
      ["#ffffff", "#fff0a8"],
    );
    for (const y of [-21, 18]) solid(pen, box(-16, y, 32, 8, 3), gold, { depth: 1.8 });
  },
  home(pen, color) {
    solid(pen, path("M-20 -2H20V27H-20Z"), ivory, { depth: 3 });
    solid(pen, path("M-30 2L0 -28L30 2L24 7L0 -16L-24 7Z"), color, { depth: 3 });
    solid(pen, path("M-7 27V10Q0 2 7 10V27Z"), wood, { depth: 1.8 });
  },
  gate(pen, color) {
    solid(
      pen,
      path(
        "M-26 28V-8C-26 -22 -14 -30 0 -30C14 -30 26 -22 26 -8V28H15V-7C15 -15 8 -19 0 -19C-8 -19 -15 -15 -15 -7V28Z",
      ),
      stone,
      { depth: 3 },
    );
    const hole = path("M-15 28V-7C-15 -15 -8 -19 0 -19C8 -19 15 -15 15 -7V28Z");
    fill(pen, hole, [lighter(color, 0.5), color]);
    engrave(pen, "M-6 14C-12 2 2 -10 7 0C9 6 1 10 -1 5", 2.4, "#ffffff", 0.9);
  },
  cloud(pen, color) {
    solid(
      pen,
      blob([
        [-27, 11],
        [-26, -3],
        [-14, -9],
        [-6, -20],
        [10, -19],
        [17, -8],
        [28, -1],
        [26, 14],
        [0, 18],
      ]),
      color,
      { depth: 4, light: 0.8, shadow: 0.2 },
    );
    engrave(pen, "M-12 8C-20 2 -8 -8 -4 0C-3 4 -8 5 -9 2M8 10C2 2 16 -4 18 4", 2, "#6a86b4", 0.6);
  },
  wind(pen, color) {
    cord(
      pen,
      path("M-28 -8H8C20 -8 20 -26 8 -24C3 -23 2 -18 5 -16M-22 4H18C30 4 30 20 19 19M-28 15H2C12 16 10 29 2 27"),
      [8.5, 5],
      color,
    );
  },
  flame(pen, color) {
    const shape = path(
      "M0 30C-24 28 -27 6 -14 -9C-12 -3 -9 -1 -6 -1C-12 -15 -3 -25 5 -32C4 -20 16 -14 21 0C27 16 18 29 0 30Z",
    );
    spot(pen, 0, 4, 36, thin(color, 0.5));
    solid(pen, shape, color, { depth: 3.4 });
    fill(pen, place(shape, 1, 12, 0.56), ["#ffffff", "#ffe58d"]);
  },
  bolt(pen, color) {
    spot(pen, 0, 0, 36, thin(color, 0.5));
    solid(pen, polygon([6, -31], [-19, 5], [-3, 5], [-8, 31], [19, -8], [3, -8]), color, { depth: 3, light: 0.7 });
  },
  frost(pen, color) {
    spot(pen, 0, 0, 34, thin(color, 0.5));
    for (const [width, paint] of [
      [8, INK],
      [4.6, color],
    ] as const) {
      for (const turn of [0, 60, 120])
        line(pen, place(path("M0 -28V28M-8 -24L0 -16L8 -24M-8 24L0 16L8 24"), 0, 0, 1, turn), width, paint);
    }
    fill(pen, oval(0, 0, 4), "#ffffff");
  },
  drop(pen, color) {
    solid(pen, path("M0 -31C12 -14 22 -2 22 9A22 21 0 0 1 -22 9C-22 -2 -12 -14 0 -31Z"), color, {
      depth: 4,
      light: 0.6,
    });
    gloss(pen, -9, 9, 7, -70);
  },
  sun(pen, color) {
    spot(pen, 0, 0, 36, thin(color, 0.5));
    solid(pen, star(0, 0, 30, 20, 12), mix(color, palette.red, 0.25), { depth: 2 });
    solid(pen, oval(0, 0, 17), color, { depth: 3 });
  },
  moon(pen, color) {
    spot(pen, 0, 0, 34, thin(color, 0.4));
    solid(pen, path("M8 -29A29 29 0 1 0 27 14A23 23 0 0 1 8 -29Z"), color, { depth: 3.4 });
    for (const [x, y] of [
      [16, -12],
      [24, 0],
    ])
      fill(pen, star(x, y, 6, 1.6, 4), "#ffffff");
  },
} satisfies Emblems;
