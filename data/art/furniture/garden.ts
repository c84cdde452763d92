import type { Picture } from "../Picture.ts";
import { picture } from "../Picture.ts";
import { fill, inside, line, moved, spot, thin } from "../paint/brush.ts";
import { cord, solid } from "../paint/figure.ts";
import { box, oval, path, polygon } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import { lightAt, skyView } from "../scenery.ts";
import { blossom, bush, clay, dark, framed, leaf, pot, strip, wood } from "./parts.ts";

// A greenhouse above the clouds, where everything grows that a ship can carry.

const { gold, brass, leaf: green, moss, parchment, red } = palette;
const stone = "#b9c4ae";
const white = "#f4f1e4";
const pink = "#f2a0b4";
const wicker = "#d9a861";

/** Flagstones with moss between them. */
const flags = strip(240, 130, (pen) => {
  fill(pen, box(0, 0, 240, 130), ["#7d9a62", moss]);
  const rows = [
    [0, 30, [0, 84, 150, 240]],
    [34, 42, [-50, 58, 130, 190, 298]],
    [80, 50, [0, 112, 176, 240]],
  ] as const;
  for (const [y, height, joints] of rows) {
    for (let i = 1; i < joints.length; i++) {
      const tile = box(joints[i - 1] + 3, y + 2, joints[i] - joints[i - 1] - 6, height - 4, 9);
      fill(pen, tile, [i % 2 ? "#ccd4bd" : stone, "#93a08c"]);
      line(pen, tile, 1.5, thin("#3f4f3a", 0.5));
    }
  }
  for (const [x, y] of [
    [22, 34],
    [134, 78],
    [196, 32],
  ])
    for (const turn of [-30, 0, 28]) leaf(pen, x, y, turn, 0.2);
});

/** Panes from which one sees the clouds, and a wall of white boards below. */
const panes = strip(420, 590, (pen) => {
  skyView(pen, 420, 420, lightAt(0.2), 31);
  fill(pen, box(0, 0, 420, 420), thin("#eafff2", 0.16));
  fill(pen, polygon([30, 420], [170, 0], [230, 0], [90, 420]), thin("#ffffff", 0.12));
  for (const x of [0, 140, 280, 420]) {
    fill(pen, box(x - 6, 0, 12, 420), [white, "#c9d3c0"]);
    line(pen, path(`M${x + 6} 0V420`), 1.5, thin("#3d6268", 0.4));
  }
  for (const y of [96, 256]) fill(pen, box(0, y, 420, 9), [white, "#c9d3c0"]);
  fill(pen, box(0, 420, 420, 170), [white, "#cfd9c6"]);
  for (let x = 0; x < 420; x += 42) fill(pen, box(x, 420, 2, 170), thin("#3d6268", 0.3));
  fill(pen, box(0, 412, 420, 14), [wood, dark]);
  for (let x = 12; x < 420; x += 70) leaf(pen, x, 414, x % 140 === 12 ? -14 : 12, 0.36 + (x % 3) * 0.08);
});

/** Vines on a trellis. */
const vines = strip(280, 120, (pen) => {
  fill(pen, box(0, 0, 280, 20), [white, "#b9c4ae"]);
  fill(pen, box(0, 18, 280, 3), thin("#3d6268", 0.45));
  const strands = [58, 26, 74, 40, 66, 22, 48];
  for (const [i, length] of strands.entries()) {
    const x = 20 + i * 40;
    line(pen, path(`M${x} 14Q${x + 7} ${14 + length / 2} ${x} ${14 + length}`), 3, moss);
    for (let y = 22; y < 14 + length; y += 14) {
      leaf(pen, x, y, 130, 0.3);
      leaf(pen, x, y, -130, 0.3);
    }
    leaf(pen, x, 8 + length, 180, 0.4);
    if (i % 2 === 0) blossom(pen, x, 18 + length * 0.6, 8, i % 4 ? pink : white);
  }
});

const wickerChair = picture(200, 230, (pen) => {
  solid(pen, path("M22 118C-8 12 62 4 100 4C138 4 208 12 178 118L150 150H50Z"), wicker, { depth: 6 });
  for (let i = -4; i <= 4; i++)
    line(pen, path(`M100 146Q${100 + i * 12} 84 ${100 + i * 19} ${18 + i * i * 2.4}`), 2.4, thin(dark, 0.5));
  for (const y of [48, 84]) line(pen, path(`M20 ${y + 8}Q100 ${y - 24} 180 ${y + 8}`), 2.4, thin(dark, 0.45));
  solid(pen, path("M46 150L34 222H50L66 160ZM154 150L166 222H150L134 160Z"), wicker, { depth: 3 });
  solid(pen, box(36, 138, 128, 26, 13), wicker, { depth: 4 });
  solid(pen, box(42, 118, 116, 28, 14), green, { depth: 4 });
  solid(pen, path("M68 72Q100 60 132 72Q138 100 130 122Q100 130 70 122Q62 100 68 72Z"), pink, { depth: 5 });
  blossom(pen, 100, 96, 15, white);
});

/** One sleeps between the petals. */
const budBed = picture(330, 230, (pen) => {
  for (const [x, turn] of [
    [74, -62],
    [256, 62],
    [92, -34],
    [238, 34],
  ])
    leaf(pen, x, 206, turn, 1.3, moss);
  for (const [x, lean] of [
    [78, -34],
    [252, 34],
  ])
    solid(
      pen,
      path(
        `M${x - 46} 190C${x - 66 + lean} 96 ${x + lean} 40 ${x + lean} 22C${x + lean + 10} 60 ${x + 66} 120 ${x + 46} 190Z`,
      ),
      pink,
      { depth: 7 },
    );
  solid(pen, path("M165 16C218 62 238 132 214 190H116C92 132 112 62 165 16Z"), "#f7b9c6", { depth: 7 });
  solid(pen, path("M40 146Q165 106 290 146L282 194Q165 222 48 194Z"), white, { depth: 7 });
  solid(pen, path("M146 126Q226 118 290 146L282 194Q220 210 150 208Q128 166 146 126Z"), green, { depth: 6 });
  for (const [x, y] of [
    [184, 154],
    [228, 176],
    [256, 152],
  ])
    blossom(pen, x, y, 10, white);
  solid(pen, box(58, 128, 78, 34, 16), parchment, { depth: 4 });
  solid(pen, path("M34 188Q165 226 296 188Q288 222 165 224Q42 222 34 188Z"), moss, { depth: 5 });
});

/** A great toadstool, and tea on it. */
const teaTable = picture(200, 190, (pen) => {
  solid(pen, path("M82 98Q92 140 74 184H126Q108 140 118 98Z"), white, { depth: 6 });
  solid(pen, path("M8 98C16 58 60 50 100 50C140 50 184 58 192 98Q100 122 8 98Z"), red, { depth: 7 });
  for (const [x, y, size] of [
    [44, 78, 9],
    [82, 94, 7],
    [160, 82, 10],
    [126, 98, 6],
  ])
    fill(pen, oval(x, y, size, size * 0.6), white);
  solid(pen, path("M74 30Q72 62 88 64H114Q130 62 128 30Z"), "#8fd0c8", { depth: 5 });
  cord(pen, path("M128 36Q146 34 126 54M74 52Q58 46 56 32"), [7, 4], "#8fd0c8");
  solid(pen, oval(101, 28, 24, 6), "#8fd0c8", { depth: 2 });
  solid(pen, oval(101, 20, 5), gold, { depth: 2 });
  solid(pen, path("M150 48H174Q174 64 162 64Q150 64 150 48Z"), white, { depth: 3 });
  for (const x of [156, 166]) line(pen, path(`M${x} 42Q${x - 5} 34 ${x} 26`), 2.4, thin("#ffffff", 0.8));
});

const shelf = picture(210, 290, (pen) => {
  for (const x of [16, 182]) solid(pen, box(x, 44, 13, 242, 4), white, { depth: 3 });
  for (const [y, plants] of [
    [112, [50, 106, 160]],
    [196, [62, 142]],
    [272, [48, 104, 162]],
  ] as const) {
    for (const [i, x] of plants.entries()) {
      const kind = (i + y) % 3;
      if (kind === 0) bush(pen, x, y - 30, 0.6);
      else if (kind === 1) for (const turn of [-40, -14, 14, 40]) leaf(pen, x, y - 28, turn, 0.72, "#8ccf8a");
      else {
        line(pen, path(`M${x} ${y - 28}V${y - 62}`), 3.5, moss);
        for (const turn of [-70, 70]) leaf(pen, x, y - 32, turn, 0.4);
        blossom(pen, x, y - 64, 14, i % 2 ? pink : gold);
      }
      pot(pen, x, y, 34, 26, i % 2 ? clay : "#7fb4bd");
    }
    solid(pen, box(8, y, 194, 12, 4), white, { depth: 3 });
  }
});

const lemonTree = picture(180, 300, (pen) => {
  cord(pen, path("M90 240Q84 180 92 116M90 176Q112 150 122 120M90 160Q68 140 60 116"), [13, 9], wood);
  for (const [x, y, size] of [
    [52, 100, 44],
    [130, 104, 42],
    [92, 60, 56],
    [92, 112, 46],
  ])
    solid(pen, oval(x, y, size, size * 0.84), y > 80 ? "#4f9c56" : green, { depth: 8 });
  for (const [x, y, turn] of [
    [40, 76, -60],
    [70, 34, -30],
    [118, 34, 34],
    [148, 84, 66],
    [92, 92, 10],
  ])
    leaf(pen, x, y, turn, 0.42, "#9bd88c");
  for (const [x, y] of [
    [46, 116],
    [84, 74],
    [126, 88],
    [104, 124],
    [66, 52],
  ])
    solid(pen, oval(x, y, 11, 13, 20), "#ffd84a", { depth: 4 });
  pot(pen, 90, 294, 84, 58);
  line(pen, path("M58 258Q90 270 122 258"), 3, thin("#ffe9bd", 0.7));
});

const palm = picture(220, 250, (pen) => {
  for (const [turn, size] of [
    [-86, 1.7],
    [84, 1.6],
    [-58, 2.1],
    [56, 2],
    [-28, 2.5],
    [30, 2.4],
    [2, 2.7],
  ])
    leaf(pen, 110, 188, turn, size, Math.abs(turn) > 50 ? "#4f9c56" : green);
  pot(pen, 110, 244, 70, 50, "#7fb4bd");
});

const pond = picture(340, 110, (pen) => {
  solid(pen, oval(170, 62, 154, 44), stone, { depth: 6 });
  for (let i = 0; i < 18; i++) {
    const angle = (i / 18) * Math.PI * 2;
    solid(pen, oval(170 + Math.cos(angle) * 140, 62 + Math.sin(angle) * 37, 25, 13), i % 2 ? stone : "#d2d9c6", {
      depth: 3,
    });
  }
  const water = oval(170, 61, 128, 28);
  fill(pen, water, ["#7fd0d8", "#2f86a0"]);
  inside(pen, water, () => {
    for (const [x, y] of [
      [110, 52],
      [200, 70],
      [240, 50],
    ])
      line(pen, path(`M${x} ${y}q16 -6 34 0`), 2.4, thin("#ffffff", 0.6));
  });
  for (const [x, y, size] of [
    [112, 66, 22],
    [222, 62, 26],
    [182, 48, 14],
  ])
    solid(
      pen,
      path(`M${x} ${y}L${x + size} ${y - 5}A${size} ${size * 0.42} 0 1 1 ${x + size * 0.8} ${y - 9}Z`),
      green,
      { depth: 2 },
    );
  blossom(pen, 222, 50, 15, pink);
  for (const [x, turn] of [
    [44, -16],
    [54, 6],
    [300, 12],
  ])
    leaf(pen, x, 64, turn, 0.95, moss);
});

const flowerWindow = picture(210, 240, (pen) => {
  const glass = box(25, 14, 160, 176, [80, 80, 4, 4]);
  framed(pen, glass, 14, white, () => {
    pen.translate(20, 10);
    skyView(pen, 170, 184, lightAt(0.05), 17);
  });
  fill(pen, box(101, 14, 8, 176), white);
  fill(pen, box(25, 96, 160, 8), white);
  for (let x = 30; x <= 184; x += 22) {
    leaf(pen, x, 200, x % 44 ? -24 : 22, 0.5);
    blossom(pen, x, 186 + (x % 3) * 5, 11, [pink, gold, white][(x / 2) % 3]);
  }
  solid(pen, box(10, 196, 190, 34, 8), wood, { depth: 5 });
  line(pen, path("M18 212H192"), 2, thin("#3a2012", 0.4));
});

const herbarium = picture(170, 130, (pen) => {
  framed(pen, box(10, 10, 150, 110, 4), 12, gold, () => {
    fill(pen, box(0, 0, 170, 130), ["#fffaf0", parchment]);
    for (const [x, turn, color] of [
      [46, -10, green],
      [86, 4, "#c98d6a"],
      [124, 12, "#8fae5c"],
    ] as const) {
      line(pen, path(`M${x} 104V44`), 2.4, moss);
      for (const y of [92, 76, 60]) for (const side of [-1, 1]) leaf(pen, x, y, side * 54 + turn, 0.34, color);
      leaf(pen, x, 46, turn, 0.4, color);
    }
  });
});

const basket = picture(130, 210, (pen) => {
  line(pen, path("M65 0V46M65 40L26 104M65 40L104 104"), 3, brass);
  for (const turn of [-46, -20, 18, 44]) leaf(pen, 65, 104, turn, 0.9);
  for (const [x, length] of [
    [26, 62],
    [46, 84],
    [86, 92],
    [106, 56],
  ]) {
    line(pen, path(`M${x} 112Q${x - 5} ${112 + length / 2} ${x} ${112 + length}`), 3, moss);
    for (let y = 124; y < 108 + length; y += 16)
      for (const side of [-1, 1]) leaf(pen, x, y, side * 122, 0.34, "#8ccf8a");
  }
  solid(pen, path("M20 100H110Q106 142 65 144Q24 142 20 100Z"), wicker, { depth: 5 });
  for (const y of [112, 126]) line(pen, path(`M26 ${y}Q65 ${y + 8} 104 ${y}`), 2.2, thin(dark, 0.5));
  blossom(pen, 44, 98, 12, pink);
  blossom(pen, 84, 96, 13, white);
  moved(pen, 0, 0, {}, () => spot(pen, 65, 98, 60, thin("#fff3c8", 0.25)));
});

export const garden: Record<number, Picture> = {
  2010008: flags,
  2010009: wickerChair,
  2010010: budBed,
  2010011: teaTable,
  2010012: shelf,
  2010013: lemonTree,
  2010014: palm,
  2010015: pond,
  2020004: panes,
  2020005: flowerWindow,
  2020006: herbarium,
  2030003: vines,
  2030004: basket,
};
