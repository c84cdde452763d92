/*
 * Paints earth with stones, turf with blades and flowers on top, and rock and roots below, and
 * hands these painters out as one `Terrain`. Each painter starts its own seeded source anew, so a
 * tile looks the same whenever it is drawn. Turf, tufts and roots lay out a whole period of the
 * texture and then pick what falls on the tile. For that, the number of random draws must not
 * depend on which tile is asked for.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { darker, fill, halo, innerHalo, inside, lighter, line, mix, spot, thin } from "../../art/paint/brush.ts";
import { cord } from "../../art/paint/figure.ts";
import type { Shape } from "../../art/paint/shapes.ts";
import { blob, oval, path, polygon } from "../../art/paint/shapes.ts";
import { seeded, wave } from "./noise.ts";
import type { Terrain } from "./Terrain.ts";
import { NORTH, PERIOD, placesOf, repeated, SOUTH, TILE } from "./Terrain.ts";

const SIZE = PERIOD * TILE;
const earth = "#6b4a34";
const rock = ["#8d7f74", "#7a8a8c", "#927a62", "#6f7c80"];
const grass = { light: "#b9dd6a", main: "#74b457", deep: "#3f8050", dark: "#2b5f4a" };

/** A stone with light from above left. */
function stone(pen: Pen, x: number, y: number, radius: number, color: string, next: () => number) {
  const corners = 7;
  const points = Array.from({ length: corners }, (_, i): [number, number] => {
    const angle = (i / corners) * Math.PI * 2;
    // Each corner lies at 0.75 to 1.1 of the radius, then is stretched sideways and flattened. A
    // radius of 8 reaches at most 11 pixels to the side and about 7.5 up or down.
    const reach = radius * (0.75 + next() * 0.35);
    return [x + Math.cos(angle) * reach * 1.25, y + Math.sin(angle) * reach * 0.85];
  });
  const shape = blob(points, 0.8);
  halo(pen, shape, thin("#24140c", 0.55), 3, 1, 2.5);
  fill(pen, shape, [lighter(color, 0.16), color, darker(color, 0.34)]);
  innerHalo(pen, shape, thin("#fff3d8", 0.35), 2, 1.5, 1.5);
  innerHalo(pen, shape, thin("#1f1410", 0.4), 3, -1.5, -2);
}

function texture(pen: Pen) {
  const next = seeded(11);
  pen.fillStyle = earth;
  pen.fillRect(0, 0, SIZE, SIZE);
  // The random numbers are drawn before painting starts, since `repeated` runs its callback nine
  // times and the copies must match.
  const clods = Array.from({ length: 70 }, () => ({
    x: next() * SIZE,
    y: next() * SIZE,
    size: 10 + next() * 34,
    tone: next(),
  }));
  for (const { x, y, size, tone } of clods) {
    const color = tone < 0.5 ? thin("#4a3024", 0.16) : thin("#a27650", 0.13);
    repeated(pen, () =>
      fill(
        pen,
        blob([
          [x - size, y],
          [x, y - size * 0.5],
          [x + size, y],
          [x, y + size * 0.5],
        ]),
        color,
      ),
    );
  }
  for (let i = 0; i < 26; i++) {
    // Squaring favours small stones: the radius runs from 2 to 7, and a draw of 0.5 gives 3.25.
    const [x, y, radius, seed] = [next() * SIZE, next() * SIZE, 2 + next() ** 2 * 5, Math.floor(next() * 999)];
    const color = mix(rock[i % rock.length], earth, 0.45);
    // Every copy gets a fresh source with the same seed. Sharing `next` would give the copies
    // different outlines, and a stone cut by the border would not meet its other half.
    repeated(pen, () => stone(pen, x, y, radius, color, seeded(seed)));
  }
}

const stones =
  (...places: [x: number, y: number, radius: number][]) =>
  (pen: Pen) => {
    for (const [i, [x, y, radius]] of places.entries()) {
      // The seed comes from the place, so a stone keeps its outline from one drawing to the next,
      // while moving it also reshapes it.
      stone(pen, x, y, radius, mix(rock[i % rock.length], earth, 0.25), seeded(x * 7 + y));
    }
  };

/** Coils of a shell that lived when the island still lay in the sea. */
function shell(pen: Pen) {
  // The reach grows by one pixel per radian, which sets the coils about 6.3 pixels apart. The last
  // point is 17.7 pixels from the middle, well inside the tile.
  const turns = Array.from({ length: 46 }, (_, i) => {
    const [angle, reach] = [i * 0.36, 1.5 + i * 0.36];
    return `${i === 0 ? "M" : "L"}${Math.cos(angle) * reach} ${Math.sin(angle) * reach}`;
  });
  const coil = path(turns.join(""));
  cord(pen, coil, [6, 3.6], ["#e9dcc0", "#a98f74"], "#2a1a12");
}

function crystals(pen: Pen) {
  spot(pen, 0, 4, 26, thin("#7fe3e6", 0.35));
  // The tallest comes last so that it stands in front. Its tip is at 14 - 30 - 6 = -22, still
  // within the half tile of 30.
  for (const [x, lean, height] of [
    [-9, -7, 22],
    [8, 8, 18],
    [0, 0, 30],
  ]) {
    const gem = path(`M${x - 5} 14L${x + lean - 4} ${14 - height}l4 -6l4 6L${x + 5} 14Z`);
    fill(pen, gem, ["#eaffff", "#6fd0d8", "#2c7f92"]);
    line(pen, gem, 1.4, thin("#12343c", 0.8));
  }
}

const details = [
  stones([-10, -4, 13], [12, 8, 8]),
  stones([4, 2, 16], [-16, 12, 5], [-14, -14, 6]),
  stones([-14, 8, 9], [2, -10, 7], [14, 6, 10]),
  stones([0, 0, 9], [15, -12, 5]),
  stones([-6, 6, 18]),
  stones([8, -10, 11], [-12, 2, 8], [2, 14, 6]),
  stones([16, 10, 7], [-10, -10, 10]),
  shell,
  crystals,
];

/**
 * Repeats with the texture, so the turf's lower border, 10 to 20 pixels deep, also joins where the
 * texture starts over.
 */
const hem = wave(5, SIZE);

/** The lower border of the turf at a column of the texture. */
const turfDepth = (x: number) => 15 + hem(x) * 5;

function turf(pen: Pen, x: number, y: number) {
  // 20 points, 4 pixels apart, run from 8 pixels left of the tile to 8 right of it, so the
  // border's ends are not seen at the joints.
  const steps = Array.from({ length: TILE / 4 + 5 }, (_, i) => x - 8 + i * 4);
  const cover = polygon([x - 8, y - 4], ...steps.map((at): [number, number] => [at, y + turfDepth(at)]), [
    x + TILE + 8,
    y - 4,
  ]);
  halo(pen, cover, thin("#1d120c", 0.6), 5, 0, 5);
  const next = seeded(3);
  // 48 blades for the whole texture, not for one tile: neighbours then agree on a blade that
  // crosses their joint. At `x` = 0, a blade at 236 also shows at -4.
  const blades = Array.from({ length: SIZE / 5 }, (_, i) => ({
    at: i * 5 + next() * 4,
    length: 5 + next() * 9,
    lean: next() * 4 - 2,
  }));
  const hanging = (shift: number, longer: number, color: string) => {
    for (const { at, length, lean } of blades) {
      for (const from of placesOf(at, x - 8, x + TILE + 8)) {
        const top = y + turfDepth(from) - 5 + shift;
        fill(
          pen,
          path(
            `M${from - 3.4} ${top}Q${from - 2} ${top + length * 0.6} ${from + lean} ${top + length + longer}Q${from + 3} ${top + length * 0.5} ${from + 3.4} ${top}Z`,
          ),
          color,
        );
      }
    }
  };
  // The order makes the depth: the longest, dark blades go behind the cover and stick out below
  // it, the others go over it, each row higher and lighter.
  hanging(1, 3, grass.dark);
  fill(pen, cover, [grass.light, grass.main, grass.deep]);
  hanging(-3, 0, grass.deep);
  hanging(-8, -1, mix(grass.main, grass.deep, 0.35));
  pen.fillStyle = thin(grass.light, 0.9);
  pen.fillRect(x - 1, y, TILE + 2, 3);
}

function edges(pen: Pen, shape: Shape, around: readonly boolean[], x: number, y: number) {
  innerHalo(pen, shape, thin("#140c12", 0.75), 13, -2, -5);
  innerHalo(pen, shape, thin("#e9c08a", 0.35), 3, 2, 0);
  line(pen, shape, 2.4, thin("#1c1210", 0.8));
  if (!around[SOUTH]) innerHalo(pen, shape, thin("#27415c", 0.5), 16, 0, -14);
  // Turf comes last, as it has to cover the outline and shading along the top edge.
  if (!around[NORTH]) turf(pen, x, y);
}

const petals = ["#ffffff", "#ffd66b", "#f4a3b5"];

/** `x` and `y` are the middle of the flower, `root` is where its stem begins. */
function flower(pen: Pen, x: number, y: number, root: number, color: string) {
  line(pen, path(`M${root} ${y + 15}L${x} ${y + 1}`), 1.2, grass.deep);
  for (let i = 0; i < 5; i++) {
    const angle = (i / 5) * Math.PI * 2;
    fill(pen, oval(x + Math.cos(angle) * 2.6, y + Math.sin(angle) * 2.6, 2), color);
  }
  fill(pen, oval(x, y, 1.3), "#e9a32f");
}

function tufts(pen: Pen, left: number, right: number, y: number) {
  const next = seeded(29);
  const bottom = y + TILE;
  for (let i = 2; i < SIZE; i += 3) {
    // Drawn for each blade, even one outside the columns, to keep the sequence in step between
    // tiles. Heights run from 5 to 22, mostly low.
    const [height, lean, tone, rare] = [5 + next() ** 2 * 17, next() * 8 - 4, next(), next()];
    const color = mix(mix(grass.deep, grass.main, tone), grass.light, tone * tone * 0.6);
    for (const at of placesOf(i, left + 4, right - 4)) {
      const blade = path(
        `M${at - 2.2} ${bottom + 2}Q${at - 1} ${bottom - height * 0.6} ${at + lean} ${bottom - height}Q${at + 2} ${bottom - height * 0.4} ${at + 2.4} ${bottom + 2}Z`,
      );
      fill(pen, blade, [lighter(color, 0.12), color, grass.deep]);
      // About one blade in 14 bears a flower. The stem is 15 high, so it starts at the ground, and
      // `tone` stays below 1, which keeps the index within `petals`.
      if (rare >= 0.93) flower(pen, at + lean, bottom - 15, at, petals[Math.floor(tone * petals.length)]);
    }
  }
}

/** Rock that thins out below floating ground, with roots between. */
function roots(pen: Pen, x: number, y: number) {
  const next = seeded(17);
  for (let at = 0; at < SIZE; at += 12) {
    const [length, lean, width] = [8 + next() ** 2 * 46, next() * 10 - 5, 14 + next() * 16];
    const isRoot = next() < 0.2;
    // Skipping comes after the four draws, or the shapes would change with the tile. The half-open
    // range gives each of the 20 slots to one tile, five apiece.
    if (at < x || at >= x + TILE) continue;
    // Keeps the spike a pixel inside the tile. With `x` = 0 and a width of 20, the first slot
    // moves from 7.5 to 11.
    const middle = Math.min(Math.max(at + 7.5, x + width / 2 + 1), x + TILE - width / 2 - 1);
    if (isRoot) {
      line(
        pen,
        path(
          `M${middle} ${y - 2}q${lean} ${length * 0.4} ${-lean * 0.4} ${length * 0.7}t${lean * 0.5} ${length * 0.4}`,
        ),
        2,
        ["#5b4130", "#3a2a25"],
      );
      continue;
    }
    const spike = path(
      `M${middle - width / 2} ${y - 2}L${middle + width / 2} ${y - 2}Q${middle + width * 0.3} ${y + length * 0.5} ${middle + lean * 0.4} ${y + length}Q${middle - width * 0.35} ${y + length * 0.5} ${middle - width / 2} ${y - 2}Z`,
    );
    fill(pen, spike, ["#4b3a38", "#5d5156", "#7b7580"]);
    inside(pen, spike, () =>
      line(pen, path(`M${middle - width * 0.3} ${y}L${middle} ${y + length}`), 2.5, thin("#b7a595", 0.5)),
    );
  }
}

/** Earth full of stones under turf: the sky islands. */
export const island: Terrain = { name: "island", texture, details, edges, tufts, roots };
