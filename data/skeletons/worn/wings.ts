/*
 * Builds pairs of wings for figures that stand or ride. A wing is a chain of three bones, each
 * with a fan of feathers, and moves lists how far each joint turns at which time. keysOf turns
 * such a beat into bone keys, and clips does so twice, once at standing height and once lowered by
 * SEATED under names with "riding_".
 */
import type { Pen } from "../../art/paint/brush.ts";
import { inside, line, spot, thin } from "../../art/paint/brush.ts";
import { solid } from "../../art/paint/figure.ts";
import { path } from "../../art/paint/shapes.ts";
import type { BoneKeys } from "../clip.ts";
import { clip } from "../clip.ts";
import type { Clip, Figure, Part } from "../Figure.ts";
import { part } from "../Figure.ts";

/** How much lower a rider's shoulders are than those of somebody who stands. */
export const SEATED = 31;

/**
 * Each joint carries the next, so the turns add up towards the tip: 38, 20 and 26 in "dash" turn
 * the tip by 84 in all.
 */
type Beat = Record<number, [root: number, middle: number, tip: number]>;

/**
 * Lies along the negative x axis with its root at 0; a length of 38 and a width of 12 put the
 * point at (-38, 4.2).
 */
const feather = (length: number, width: number) =>
  path(
    `M0 ${-width / 2}C${-length * 0.4} ${-width} ${-length * 0.85} ${-width * 0.7} ${-length} ${width * 0.35}` +
      `C${-length * 0.72} ${width * 0.85} ${-length * 0.3} ${width * 0.75} 0 ${width / 2}Z`,
  );

/** Long feathers that hang from the arm of the wing, the foremost along it, and short ones that cover their roots. */
const fan = (lengths: readonly number[], hang: number, color: string) => (pen: Pen) => {
  lengths.forEach((length, i) => {
    pen.save();
    // The first feather hangs steepest and the last lies at hang itself: five with a hang of 0
    // stand at 60, 45, 30, 15 and 0 degrees. The minus sign makes them hang down, as they point to
    // the left.
    pen.rotate(((hang + (lengths.length - 1 - i) * 15) * -Math.PI) / 180);
    const shape = feather(length, 12);
    solid(pen, shape, color, { depth: 2.4, shadow: 0.2, light: 0.7, edge: 1.2 });
    inside(pen, shape, () => spot(pen, -length, 2, length * 0.5, thin("#7fb8d8", 0.5)));
    line(pen, path(`M-5 0L${-length * 0.8} 1`), 0.9, thin("#6a86b4", 0.45));
    pen.restore();
  });
  // Comes after the feathers to cover their roots. It reaches to x -23, past the next joint at -18
  // or -20, so no gap opens when the wing bends.
  solid(pen, path("M5 -5C-4 -9 -16 -8 -23 -3C-20 5 -12 9 -3 9C4 8 8 2 5 -5Z"), color, {
    depth: 2,
    light: 0.7,
    edge: 1.2,
  });
};

const parts = (color: string): Part[] => [
  part("tip", "tip", [-66, -14, 12, 58], fan([38, 46, 53, 57, 55], 0, color)),
  part("middle", "middle", [-52, -14, 12, 56], fan([36, 42, 45], 26, color)),
  part("root", "wing", [-44, -14, 12, 46], fan([26, 31, 34], 46, color)),
];

function keysOf(beat: Beat, seat: number): BoneKeys {
  const keys: BoneKeys = {};
  // Object.entries gives the times as strings, hence Number. The seat goes into every key, so that
  // a rider's wings stay low throughout.
  for (const [time, [wing, middle, tip]] of Object.entries(beat)) {
    keys[Number(time)] = { "wing.rotation": wing, "middle.rotation": middle, "tip.rotation": tip, "body.y": seat };
  }
  return keys;
}

/**
 * The names match the clips of the mounts, though some durations differ.
 */
const moves: [name: string, duration: number, beat: Beat, loop: boolean][] = [
  ["idle", 2400, { 0: [-16, -8, -10], 1200: [-4, 2, 4] }, true],
  ["run", 420, { 0: [12, 10, 14], 210: [24, 16, 22] }, true],
  ["dash", 300, { 0: [10, 6, 8], 110: [38, 20, 26], 300: [36, 18, 24] }, false],
  ["jump_1", 420, { 0: [44, 16, 18], 90: [52, 10, 4], 230: [-46, -16, -26], 420: [16, 8, 14] }, false],
  ["jump_2", 460, { 0: [50, 20, 20], 130: [58, 12, 0], 300: [-58, -22, -34], 460: [6, 4, 10] }, false],
  ["fall", 520, { 0: [34, 14, 18], 260: [20, 6, 6] }, false],
];

const clips = (prefix: string, seat: number): Clip[] =>
  moves.map(([name, duration, beat, loop]) => clip(prefix + name, duration, keysOf(beat, seat), { loop }));

/**
 * x and y place the shoulder, and turn is the angle at rest. The two halves get different ones, so
 * the far wing shows beside the near one.
 */
const half = (x: number, y: number, turn: number, color: string): Figure => ({
  width: 80,
  height: 110,
  blend: 90,
  bones: [
    { name: "body" },
    { name: "wing", parent: "body", x, y, rotation: turn },
    { name: "middle", parent: "wing", x: -18, y: -3, rotation: 12 },
    { name: "tip", parent: "middle", x: -20, y: -3, rotation: 10 },
  ],
  parts: parts(color),
  clips: [...clips("", 0), ...clips("riding_", SEATED)],
});

/** One half lies behind the figure and one before it. */
const pair = (name: string, back: string, front: string): Record<string, Figure> => ({
  [`wing/${name}/back`]: half(-2, -72, 34, back),
  [`wing/${name}/front`]: half(-11, -68, 14, front),
});

export const wings: Record<string, Figure> = {
  ...pair("white", "#cfe2f0", "#f4fafd"),
  ...pair("dawn", "#f0a85c", "#ffe2a0"),
};
