import { fill, lighter, line, mix, spot, thin } from "../paint/brush.ts";
import { cord, INK, solid } from "../paint/figure.ts";
import { blob, box, oval, path, place, polygon, star } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import type { Emblems } from "./shared.ts";
import { bottle, engrave, gloss, gold, ivory, stone, tilted, wood } from "./shared.ts";

export const goods = {
  potion: (pen, color) => bottle(pen, color, "M-7 -16V-8C-26 0 -27 28 -8 29H8C27 28 26 0 7 -8V-16Z", [9, -21]),
  flask: (pen, color) => bottle(pen, color, "M-8 -16L-14 -10V25Q-14 29 -10 29H10Q14 29 14 25V-10L8 -16Z", [9, -21]),
  coin(pen, color) {
    const coin = oval(0, 0, 27);
    solid(pen, coin, color, { depth: 4 });
    line(pen, oval(0, 0, 20.5), 2.2, thin(palette.bronze, 0.6));
    fill(
      pen,
      path("M-12 5C-16 -2 -9 -8 -5 -6C-3 -14 8 -14 10 -6C16 -6 18 3 12 6C6 8 -8 8 -12 5Z"),
      thin(palette.bronze, 0.6),
    );
    gloss(pen, -13, -14, 6, -45);
  },
  coins(pen, color) {
    for (const [x, y] of [
      [-12, 20],
      [13, 20],
      [0, 12],
      [-13, 8],
      [12, 6],
      [-1, -2],
    ]) {
      solid(pen, oval(x, y, 14, 7.4), mix(color, palette.brass, 0.3), { depth: 1.6 });
      solid(pen, oval(x, y - 4, 14, 7.4), color, { depth: 2 });
    }
    fill(pen, star(-3, -16, 10, 1.6, 4), "#ffffff");
  },
  diamond(pen, color) {
    const cut = polygon([-14, -22], [14, -22], [28, -7], [0, 28], [-28, -7]);
    spot(pen, 0, 0, 34, thin(color, 0.4));
    solid(pen, cut, color, { depth: 3, light: 0.6 });
    fill(pen, polygon([-14, -22], [0, -7], [-28, -7]), thin("#ffffff", 0.55));
    fill(pen, polygon([0, -7], [14, -22], [28, -7], [0, 28]), thin("#ffffff", 0.22));
    engrave(pen, "M-28 -7H28M-14 -22L0 -7L14 -22M0 -7V28", 1.4, "#ffffff", 0.8);
  },
  gem(pen, color) {
    const cut = polygon([0, -28], [22, -14], [22, 13], [0, 28], [-22, 13], [-22, -14]);
    spot(pen, 0, 0, 34, thin(color, 0.4));
    solid(pen, cut, color, { depth: 3 });
    solid(pen, place(cut, 0, 0, 0.58), lighter(color, 0.25), { depth: 2, edge: 0.6 });
    gloss(pen, -9, -13, 6, -40);
  },
  crystals(pen, color) {
    const spike = polygon([0, -29], [9, -14], [7, 26], [-7, 26], [-9, -14]);
    for (const [x, size, turn] of [
      [-13, 0.72, -22],
      [14, 0.66, 24],
      [0, 1, 0],
    ]) {
      const shard = place(spike, x, size < 1 ? 8 : 0, size, turn);
      solid(pen, shard, color, { depth: 2.4, light: 0.7 });
      fill(
        pen,
        place(polygon([0, -29], [2, -10], [-1, 26], [-7, 26], [-9, -14]), x, size < 1 ? 8 : 0, size, turn),
        thin("#ffffff", 0.32),
      );
    }
  },
  ore(pen, color) {
    solid(
      pen,
      blob(
        [
          [-26, 10],
          [-20, -12],
          [-4, -22],
          [15, -17],
          [27, 4],
          [18, 22],
          [-12, 24],
        ],
        0.4,
      ),
      stone,
      { depth: 4 },
    );
    for (const [x, y, size] of [
      [-11, 2, 8],
      [8, -6, 9],
      [10, 12, 6],
    ])
      solid(pen, polygon([x, y - size], [x + size, y], [x, y + size * 0.8], [x - size * 0.9, y]), color, {
        depth: 1.8,
        edge: 1,
        light: 0.7,
      });
  },
  wood(pen) {
    for (const [x, y] of [
      [-4, 15],
      [8, 2],
      [-6, -9],
    ]) {
      solid(pen, box(x - 22, y - 7, 40, 15, 7), wood, { depth: 2.4 });
      solid(pen, oval(x + 17, y + 0.5, 6, 7.4), "#e2b987", { depth: 1.4 });
      line(pen, oval(x + 17, y + 0.5, 2.8, 3.6), 1.2, thin(INK, 0.4));
    }
  },
  cloth(pen, color) {
    solid(pen, path("M-26 -8C-18 -20 10 -24 25 -14V14C10 4 -14 8 -26 20Z"), color, { depth: 4 });
    solid(pen, oval(-24, 6, 6, 14), lighter(color, 0.2), { depth: 2 });
    line(pen, oval(-24, 6, 2.4, 7), 1.4, thin(INK, 0.4));
    engrave(pen, "M-14 -10C0 -14 14 -14 25 -8", 2.6, gold, 0.9);
  },
  feather(pen, color) {
    tilted(pen, 38, () => {
      solid(pen, path("M0 28C-17 12 -16 -16 0 -31C16 -16 17 10 3 26Z"), color, { depth: 3 });
      engrave(pen, "M0 30V-24M0 12L-10 3M0 2L-11 -8M0 12L10 2M0 2L10 -9", 1.6, "#ffffff", 0.75);
    });
  },
  leaf(pen, color) {
    tilted(pen, 35, () => {
      solid(pen, path("M0 29C-24 14 -22 -14 0 -31C22 -14 24 14 0 29Z"), color, { depth: 4 });
      engrave(pen, "M0 30V-22M0 14L-11 4M0 4L-11 -7M0 14L11 4M0 4L11 -7", 1.7, "#ffffff", 0.6);
    });
  },
  blossom(pen, color) {
    for (const turn of [0, 72, 144, 216, 288])
      solid(pen, place(path("M0 2C-16 -8 -14 -28 -3 -29L0 -25L3 -29C14 -28 16 -8 0 2Z"), 0, 0, 1, turn), color, {
        depth: 3,
      });
    solid(pen, oval(0, 0, 7), gold, { depth: 2 });
  },
  fruit(pen, color) {
    solid(
      pen,
      blob([
        [0, -14],
        [17, -19],
        [26, -1],
        [17, 22],
        [0, 26],
        [-17, 22],
        [-26, -1],
        [-17, -19],
      ]),
      color,
      { depth: 4 },
    );
    line(pen, path("M0 -13C0 -22 4 -27 9 -30"), 4, wood);
    solid(pen, path("M4 -20C12 -30 24 -28 27 -23C20 -14 10 -14 4 -20Z"), palette.leaf, { depth: 1.8 });
    gloss(pen, -12, -5, 7, -55);
  },
  meat(pen, color) {
    tilted(pen, -40, () => {
      solid(pen, box(8, -4, 22, 8, 4), ivory, { depth: 1.6 });
      for (const y of [-5, 5]) solid(pen, oval(29, y, 4.6), ivory, { depth: 1.4 });
      solid(
        pen,
        blob([
          [14, 0],
          [4, -17],
          [-16, -18],
          [-29, -2],
          [-18, 17],
          [3, 16],
        ]),
        color,
        { depth: 4 },
      );
      gloss(pen, -13, -9, 7, -10);
    });
  },
  mushroom(pen, color) {
    solid(pen, path("M-9 2C-7 12 -10 22 -13 28Q0 34 13 28C10 22 7 12 9 2Z"), ivory, { depth: 3 });
    solid(pen, path("M-31 6C-31 -18 -17 -29 0 -29C17 -29 31 -18 31 6Q0 15 -31 6Z"), color, { depth: 4 });
    for (const [x, y, size] of [
      [-15, -8, 5.4],
      [3, -17, 6.4],
      [17, -4, 4.4],
      [-1, 1, 3.4],
    ])
      fill(pen, oval(x, y, size, size * 0.8), thin("#ffffff", 0.85));
    gloss(pen, -14, -19, 6, -30);
  },
  fish(pen, color) {
    tilted(pen, -24, () => {
      solid(pen, path("M16 0L32 -15Q29 0 32 15Z"), mix(color, palette.brass, 0.3), { depth: 2.4 });
      solid(pen, path("M-32 0C-22 -20 6 -21 20 0C6 21 -22 20 -32 0Z"), color, { depth: 4 });
      for (const x of [-4, 4, 12]) engrave(pen, `M${x} -8Q${x + 5} 0 ${x} 8`, 2, palette.bronze, 0.5);
      fill(pen, oval(-20, -4, 3.6), "#2a1708");
      fill(pen, oval(-21, -5, 1.2), "#ffffff");
      gloss(pen, -8, -10, 6, -8);
    });
  },
  /** A bowl that steams. */
  soup(pen, color) {
    for (const x of [-11, 1, 13]) engrave(pen, `M${x} -14C${x - 5} -19 ${x + 5} -23 ${x} -29`, 3, "#ffffff", 0.75);
    solid(pen, path("M-30 -4H30C30 16 18 27 0 27C-18 27 -30 16 -30 -4Z"), palette.brass, { depth: 4 });
    solid(pen, oval(0, -4, 30, 9), ivory, { depth: 2 });
    fill(pen, oval(0, -3, 25, 6.4), color);
    for (const [x, y] of [
      [-10, -4],
      [4, -1.5],
      [13, -5],
    ])
      fill(pen, oval(x, y, 4, 2), thin("#fff3c8", 0.8));
    gloss(pen, -17, 9, 6, -60);
  },
  scroll(pen, color) {
    solid(pen, path("M-18 -22H18V22H-18Z"), ivory, { depth: 2.6 });
    for (const y of [-11, -3, 5]) engrave(pen, `M-11 ${y}H${y === 5 ? 4 : 11}`, 2.2, palette.bronze, 0.5);
    for (const y of [-23, 23]) solid(pen, box(-25, y - 5, 50, 10, 5), "#e0c48c", { depth: 2 });
    solid(pen, oval(12, 14, 7), color, { depth: 1.8 });
  },
  book(pen, color) {
    solid(pen, box(-21, -26, 44, 54, 5), ivory, { depth: 2 });
    solid(pen, box(-24, -29, 44, 54, 5), color, { depth: 4 });
    solid(pen, box(-24, -29, 9, 54, 4), mix(color, INK, 0.3), { depth: 1.6 });
    line(pen, box(-10, -22, 24, 40, 3), 1.8, gold);
    fill(pen, star(2, -3, 8.5, 3.6), gold);
  },
  letter(pen, color) {
    solid(pen, box(-28, -19, 56, 39, 4), ivory, { depth: 2.6 });
    engrave(pen, "M-27 18L-6 0M27 18L6 0", 2, palette.bronze, 0.45);
    solid(pen, path("M-28 -17Q-26 -20 -23 -20H23Q26 -20 28 -17L3 5Q0 7 -3 5Z"), "#f3e2bb", { depth: 2 });
    solid(pen, oval(0, 5, 7.4), color, { depth: 2 });
  },
  key(pen, color) {
    tilted(pen, 45, () => {
      cord(pen, oval(0, -17, 10.5), [9, 5.8], [lighter(color, 0.5), color]);
      solid(pen, path("M-3 -6H3V16H12V22H3V30H-3Z"), color, { depth: 1.8 });
    });
  },
  lens(pen, color) {
    tilted(pen, -45, () => {
      solid(pen, box(-4.5, 8, 9, 26, 4), wood, { depth: 2 });
      const glass = oval(0, -9, 16);
      fill(pen, glass, ["#f2fbfd", "#9fd3e0"]);
      cord(pen, glass, [9, 5], [lighter(color, 0.5), color]);
      line(pen, path("M-8 -13Q-5 -19 1 -19"), 3, "#ffffff");
    });
  },
  bag(pen, color) {
    solid(pen, path("M-17 -12C-30 2 -30 27 -15 28H15C30 27 30 2 17 -12Z"), color, { depth: 4 });
    solid(pen, path("M-17 -12C-22 -24 -12 -28 0 -24C12 -28 22 -24 17 -12Q0 -8 -17 -12Z"), mix(color, "#f3d9a8", 0.3), {
      depth: 2,
    });
    line(pen, path("M-18 -12Q0 -6 18 -12"), 4.6, gold);
    solid(pen, oval(0, 8, 8), gold, { depth: 2 });
    fill(pen, star(0, 8, 4.6, 2), palette.bronze);
  },
  chest(pen, color) {
    solid(pen, box(-27, -4, 54, 29, 3), color, { depth: 3 });
    solid(pen, path("M-29 0V-6C-29 -19 -20 -24 0 -24C20 -24 29 -19 29 -6V0Z"), lighter(color, 0.12), { depth: 3 });
    for (const x of [-19, 19]) solid(pen, box(x - 3.4, -23, 6.8, 48, 2), gold, { depth: 1.6 });
    solid(pen, box(-7, -7, 14, 15, 3), gold, { depth: 1.8 });
    fill(pen, oval(0, -1, 2.4), INK);
  },
  gift(pen, color) {
    solid(pen, box(-23, -4, 46, 31, 3), color, { depth: 3 });
    solid(pen, box(-27, -13, 54, 12, 3), lighter(color, 0.14), { depth: 2 });
    solid(pen, box(-5, -13, 10, 40), gold, { depth: 1.6 });
    for (const side of [-1, 1])
      solid(pen, place(path("M0 0C4 -18 24 -20 22 -8C20 0 8 1 0 0Z"), 0, -13, side, 0, 1), gold, { depth: 2 });
  },
  ticket(pen, color) {
    tilted(pen, -16, () => {
      solid(pen, path("M-29 -15H29V-5A5 5 0 0 0 29 5V15H-29V5A5 5 0 0 0 -29 -5Z"), color, { depth: 3 });
      line(pen, box(-19, -10, 38, 20, 2), 1.5, thin(ivory, 0.8));
      fill(pen, star(0, 0, 8, 3.6), ivory);
    });
  },
} satisfies Emblems;
