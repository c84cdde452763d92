/*
 * Paints a cabin's floor, wall and ceiling canvas and the things that stand or hang in it, and
 * hands the pictures out in one record, keyed by the number that index.ts reads from a file name.
 * A drawing has a fixed width and height and counts its coordinates from the top left, with y
 * growing downward. What is drawn later covers what came before, so the order of calls stacks a
 * piece from back to front. The pieces share colours and helpers but no state, so one can be
 * changed without touching another.
 */
import type { Picture } from "../Picture.ts";
import { picture } from "../Picture.ts";
import { fill, inside, line, moved, spot, thin } from "../paint/brush.ts";
import { cord, solid } from "../paint/figure.ts";
import { rim } from "../paint/materials.ts";
import { box, oval, path, place, polygon } from "../paint/shapes.ts";
import { palette } from "../palette.ts";
import { lightAt, skyView } from "../scenery.ts";
import { dark, framed, seam, wood } from "./parts.ts";

// What a cabin of the ship has from the first day on, and what sailors put into theirs.

const { gold, brass, red, parchment } = palette;

/** Boards that run along the room. Repeats sideways. */
const floor = picture(240, 130, (pen) => {
  // Top, height and joint of each row. The heights must add up to the picture's 130 (30 + 42 +
  // 58); they grow downward, so the boards look nearer towards the front.
  const rows = [
    [0, 30, 60],
    [30, 42, 170],
    [72, 58, 20],
  ];
  for (const [y, height, joint] of rows) {
    fill(pen, box(0, y, 240, height), ["#c58e5b", wood, "#8d5a35"]);
    fill(pen, box(0, y, 240, 2), thin("#ffe9bd", 0.45));
    fill(pen, box(0, y + height - 2, 240, 2), seam);
    // One joint to a row, so a board is 240 long and runs on across the edge into the next repeat.
    // Joints and nails stay clear of the edges, or half of them would be missing there.
    fill(pen, box(joint, y, 2, height), seam);
    for (const x of [joint - 9, joint + 9]) fill(pen, oval(x, y + height / 2, 2), thin("#3a2012", 0.6));
  }
});

/** Painted boards over a panel of wood, and a small window for the clouds. Repeats sideways. */
const wall = picture(560, 590, (pen) => {
  // Eight boards of 70 fill the 560 exactly, so the repeat does not show.
  for (let x = 0; x < 560; x += 70) {
    fill(pen, box(x, 0, 70, 590), ["#dfe9dc", "#c3d8cf", "#a9c6c2"]);
    fill(pen, box(x, 0, 2, 590), thin("#3d6268", 0.4));
    fill(pen, box(x + 2, 0, 2, 590), thin("#ffffff", 0.5));
  }
  // The upper corners are rounded by 80, half the width, which turns the top into an arch.
  const window = box(200, 150, 160, 170, [80, 80, 10, 10]);
  inside(pen, window, () => {
    // The sky starts 10 outside the window and is 20 larger each way, so no gap shows at the
    // frame. What follows uses the wall's own coordinates again and counts on `inside` to undo
    // this shift.
    pen.translate(190, 140);
    skyView(pen, 180, 190, lightAt(0.25), 7);
  });
  fill(pen, box(277, 150, 6, 170), dark);
  fill(pen, box(200, 234, 160, 6), dark);
  line(pen, window, 12, [wood, dark]);
  solid(pen, box(184, 316, 192, 16, 5), wood);
  fill(pen, box(0, 420, 560, 170), [wood, "#8d5a35"]);
  // Panels 100 wide every 140: the last ends at 540, and the 20 left over plus the 20 before the
  // next repeat's first make the usual gap of 40.
  for (let x = 20; x < 560; x += 140) {
    line(pen, box(x, 452, 100, 112, 6), 3, thin("#3a2012", 0.5));
    line(pen, box(x + 2, 455, 98, 110, 6), 1.5, thin("#ffe9bd", 0.35));
  }
  // Covers the edge where boards and panels meet. It lies as high as the rail that `panels` draws
  // for a top of 420, so this wall and the one in study.ts agree.
  fill(pen, box(0, 414, 560, 10), [gold, brass]);
});

/** Canvas that hangs in folds from the beams. Repeats sideways. */
const canopy = picture(240, 96, (pen) => {
  // Without `as const` the pairs would be typed as a mix of string and number, and neither the
  // sums with `x` nor the fill would compile.
  for (const [x, color] of [
    [0, parchment],
    [80, "#4c9fb3"],
    [160, parchment],
  ] as const) {
    // The curve pulls towards 112 but reaches only halfway there from 52, so a fold hangs down to
    // 82 and stays within the 96.
    const fold = path(`M${x} 0H${x + 80}V52Q${x + 40} 112 ${x} 52Z`);
    fill(pen, fold, [color, color, thin("#8a6430", 0.9)]);
    line(pen, path(`M${x} 52Q${x + 40} 112 ${x + 80} 52`), 3, dark);
  }
  fill(pen, box(0, 0, 240, 12), [wood, dark]);
});

const chair = picture(180, 210, (pen) => {
  // The runner comes first, so that the legs stand on it: at x 45 it is about 189 down, where the
  // left leg ends at 44, 188.
  cord(pen, path("M14 178Q92 214 168 172"), [13, 8], wood, "#3a2012");
  for (const leg of ["M52 128L44 188", "M126 128L138 184"]) {
    cord(pen, path(leg), [13, 8], wood, "#3a2012");
  }
  solid(pen, path("M26 10L64 4L78 124L44 130Z"), wood, { depth: 4 });
  for (const x of [38, 50]) line(pen, path(`M${x} 18L${x + 14} 116`), 3, seam);
  solid(pen, box(42, 112, 102, 22, 9), wood, { depth: 4 });
  solid(pen, box(50, 94, 92, 24, 12), red, { depth: 4 });
  solid(pen, path("M60 70H138V82H132V112H122V82H62Z"), wood, { depth: 3 });
});

const hammock = picture(300, 200, (pen) => {
  for (const x of [14, 274]) solid(pen, box(x, 12, 14, 182, 5), wood, { depth: 4 });
  line(pen, path("M26 40L66 82M276 40L236 82"), 4, brass);
  solid(pen, path("M62 74Q150 196 240 74Q216 168 150 170Q84 168 62 74Z"), "#e9dcc0", { depth: 5 });
  solid(pen, path("M66 80Q150 182 236 80L226 70Q150 150 76 70Z"), "#4c9fb3", { depth: 5 });
  // Built around 0, 0 so that it turns about its own middle before it is set down in the left bend
  // of the cloth.
  solid(pen, place(box(-26, -13, 52, 26, 12), 94, 92, 1, 34), parchment, { depth: 3 });
});

const stool = picture(110, 120, (pen) => {
  solid(pen, path("M14 22Q2 66 16 112H94Q108 66 96 22Z"), wood, { depth: 5 });
  // The further a seam is from the middle, the more it bends outward, as the barrel does: 34 is
  // pulled to 28.75, 55 stays straight, 76 goes to 81.25.
  for (const x of [34, 55, 76]) line(pen, path(`M${x} 24Q${x + (x - 55) * 0.25} 66 ${x} 110`), 2.4, seam);
  for (const y of [40, 90]) line(pen, path(`M${y > 60 ? 12 : 11} ${y}Q55 ${y + 9} ${y > 60 ? 98 : 99} ${y}`), 7, brass);
  solid(pen, oval(55, 18, 45, 13), red, { depth: 4 });
});

const hoard = picture(190, 160, (pen) => {
  spot(pen, 95, 62, 88, thin("#ffd766", 0.6));
  solid(pen, path("M22 60Q26 8 95 6Q164 8 168 60Z"), dark, { depth: 5 });
  // From the back of the heap to the front in two rows, so the nearer coins overlap the further
  // ones.
  for (const [x, y] of [
    [44, 66],
    [70, 56],
    [98, 50],
    [126, 57],
    [148, 67],
    [58, 74],
    [84, 68],
    [112, 68],
    [134, 75],
  ])
    solid(pen, oval(x, y, 17, 9), gold, { depth: 2 });
  // Drawn after the coins, to hide the lower part of the front row; otherwise they would float
  // before the chest.
  solid(pen, box(16, 74, 158, 78, 8), wood, { depth: 6 });
  for (const x of [38, 138]) fill(pen, box(x, 76, 13, 74), [gold, brass]);
  line(pen, box(16, 74, 158, 78, 8), 5, brass);
  solid(pen, box(82, 88, 26, 28, 5), gold, { depth: 3 });
  fill(pen, oval(95, 100, 4), dark);
});

const porthole = picture(160, 160, (pen) => {
  const glass = oval(80, 80, 58);
  inside(pen, glass, () => {
    pen.translate(16, 16);
    skyView(pen, 128, 128, lightAt(0.45), 12);
  });
  // Needs its own `inside`: within the one above, the shift by 16 would move the gleam as well.
  inside(pen, glass, () => fill(pen, polygon([30, 120], [110, 20], [130, 34], [48, 138]), thin("#ffffff", 0.25)));
  rim(pen, oval(80, 80, 64), 16);
  for (let i = 0; i < 8; i++) {
    // Steps of 45 degrees, begun half a step in, so no bolt sits exactly at the top, bottom or
    // sides. The first is at 22.5 degrees, about 139, 104.
    const angle = ((i + 0.5) * Math.PI) / 4;
    fill(pen, oval(80 + Math.cos(angle) * 64, 80 + Math.sin(angle) * 64, 3.4), "#6b4315");
  }
});

const lamp = picture(110, 170, (pen) => {
  line(pen, path("M55 0V44"), 4, brass);
  // Lies behind the glass, so the light shows around the lamp and does not wash out its colours.
  spot(pen, 55, 84, 54, thin("#ffd766", 0.8));
  solid(pen, box(29, 54, 52, 56, 14), "#ffe6a3", { depth: 4 });
  for (const x of [42, 68]) line(pen, path(`M${x} 56V108`), 2.4, brass);
  solid(pen, path("M24 56Q55 26 86 56Z"), red, { depth: 3 });
  solid(pen, box(26, 106, 58, 9, 4), brass, { depth: 2 });
  for (const [x, length] of [
    [36, 18],
    [55, 30],
    [74, 18],
  ]) {
    // Cord and bell both move with `length`, which keeps them together. For 30 the cord ends at
    // 146, the bell begins at 147 and its foot is at 160, within the 170.
    line(pen, path(`M${x} 114V${116 + length}`), 2, brass);
    solid(pen, path(`M${x - 7} ${130 + length}Q${x} ${104 + length} ${x + 7} ${130 + length}Z`), gold, { depth: 2 });
  }
});

const chartTable = picture(220, 180, (pen) => {
  solid(pen, path("M52 92Q40 134 56 174H164Q180 134 168 92Z"), wood, { depth: 6 });
  for (const x of [82, 110, 138]) line(pen, path(`M${x} 96Q${x + (x - 110) * 0.2} 134 ${x} 172`), 2.4, seam);
  for (const y of [112, 156]) line(pen, path(`M47 ${y}Q110 ${y + 10} 173 ${y}`), 7, brass);
  solid(pen, oval(110, 84, 104, 20), wood, { depth: 5 });
  solid(pen, path("M38 84L66 70H164L150 94Z"), parchment, { depth: 2 });
  line(pen, path("M70 84Q92 72 112 84T148 78"), 2.4, thin(red, 0.9));
  line(pen, path("M62 76L68 82M68 76L62 82"), 2.4, red);
  solid(pen, box(172, 40, 22, 34, 5), "#ffe6a3", { depth: 3 });
  // Laid over the glass but under the base and roof, which therefore keep their full colour.
  spot(pen, 183, 56, 46, thin("#ffd766", 0.6));
  solid(pen, box(168, 72, 30, 8, 3), brass, { depth: 2 });
  solid(pen, path("M166 42L183 26L200 42Z"), red, { depth: 2 });
});

const anchor = picture(170, 220, (pen) => {
  // The anchor is drawn upright around its own origin and leans as a whole. The rope below is
  // outside, in the picture's coordinates, and so does not lean with it.
  moved(pen, 84, 112, { turn: 14 }, () => {
    cord(pen, path("M0 -70V84M-34 -48H34M-62 34Q-52 86 0 88Q52 86 62 34"), [21, 16], "#5d7782");
    solid(pen, path("M-76 44L-62 16L-42 40ZM76 44L62 16L42 40Z"), "#5d7782", { depth: 4 });
    // Two strokes instead of a filled shape keep the ring open. The dark 12 under the pale 8
    // leaves an edge of 2 on both sides.
    line(pen, oval(0, -86, 15), 12, "#2b1a20");
    line(pen, oval(0, -86, 15), 8, "#7d98a3");
    line(pen, path("M-4 -58V70"), 3, thin("#ffffff", 0.4));
  });
  cord(pen, path("M100 30Q150 44 120 92T112 150Q128 190 152 206"), [10, 7], "#e0c28a", dark);
  for (const [x, y, size] of [
    [126, 206, 32],
    [126, 198, 25],
  ])
    line(pen, oval(x, y, size, size * 0.28), 7, ["#e0c28a", "#b98f55"]);
});

const seaChart = picture(230, 160, (pen) => {
  // Paints past the frame on purpose: `framed` cuts the drawing to the box and strokes the wood
  // over its edge afterwards.
  framed(pen, box(12, 12, 206, 136, 4), 13, wood, () => {
    fill(pen, box(0, 0, 230, 160), [parchment, "#d9c396"]);
    for (const island of [
      "M50 52Q70 34 92 48Q98 66 74 70Q48 72 50 52Z",
      "M146 88Q170 74 190 92Q186 116 160 114Q140 108 146 88Z",
    ]) {
      fill(pen, path(island), "#9cbf86");
      line(pen, path(island), 2, "#6d7f4c");
    }
    pen.setLineDash([7, 7]);
    line(pen, path("M76 74Q96 120 120 112T152 96"), 3, red);
    // The dash stays set on the pen until it is cleared. Left on, it would break up the cross,
    // whose arms are just 14 long.
    pen.setLineDash([]);
    line(pen, path("M154 92L164 102M164 92L154 102"), 4, red);
    moved(pen, 180, 46, {}, () => {
      fill(pen, path("M0 -20L5 0L0 20L-5 0Z"), red);
      fill(pen, path("M-20 0L0 -5L20 0L0 5Z"), "#4f6b76");
    });
  });
});

/**
 * 2010 is for the ground, 2020 for walls, 2030 for the ceiling. Several of these numbers also
 * stand in `kinds` in index.ts, where `shelf` reads the picture's size at once, without the check
 * that `furniture` makes.
 */
export const sailor: Record<number, Picture> = {
  2010001: floor,
  2010002: chair,
  2010003: hammock,
  2010004: stool,
  2010005: hoard,
  2010006: chartTable,
  2010007: anchor,
  2020001: wall,
  2020002: porthole,
  2020003: seaChart,
  2030001: canopy,
  2030002: lamp,
};
