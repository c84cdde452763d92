/*
 * Paints the game's sky world: backdrop, clouds, floating islands, airships and lanterns. A
 * `Light` runs through nearly all of it and colours everything by the hour, while `depth` mixes a
 * thing's colours towards the haze. What looks random comes from `dice` with a fixed seed, so the
 * same arguments give the same picture. `skyView` puts the pieces together roughly from far to
 * near, since later ones cover earlier ones.
 */
import type { Pen } from "./paint/brush.ts";
import { blurred, clear, fill, inside, lighter, line, mix, spot, thin } from "./paint/brush.ts";
import type { Shape } from "./paint/shapes.ts";
import { blob, box, join, oval, path, place, polygon } from "./paint/shapes.ts";

/** The light of an hour: what the sky, the clouds and everything far away are coloured by. */
export interface Light {
  /**
   * From the top down. `blend` pairs the colours by index, so all lights need equally many.
   */
  sky: string[];
  cloud: string;
  shade: string;
  /** Colour that distance takes on. */
  haze: string;
  /** Sun or moon, by its height from 0 at the horizon to 1. */
  sun: { color: string; height: number; x: number };
  /** How brightly lanterns and stars shine. */
  night: number;
}

const dawn: Light = {
  sky: ["#4c6fa8", "#9c9ac6", "#f5b7a0", "#ffe1b0"],
  cloud: "#fff1e2",
  shade: "#c68fa8",
  haze: "#e8b5ae",
  sun: { color: "#ffe9b8", height: 0.12, x: 0.72 },
  night: 0.35,
};
const noon: Light = {
  sky: ["#2f86bd", "#63b6d6", "#a9dfe6", "#e4f6ec"],
  cloud: "#ffffff",
  shade: "#9cc4dc",
  haze: "#bfe3ea",
  sun: { color: "#fffbe0", height: 0.85, x: 0.6 },
  night: 0,
};
const dusk: Light = {
  sky: ["#2c3f78", "#7a5c9a", "#e58a6a", "#ffc878"],
  cloud: "#ffd9b8",
  shade: "#8a5a86",
  haze: "#d98f86",
  sun: { color: "#ffdf9a", height: 0.1, x: 0.3 },
  night: 0.6,
};
const midnight: Light = {
  sky: ["#081a2a", "#10303f", "#1f5260", "#3f7f88"],
  cloud: "#5d97a6",
  shade: "#173f4e",
  haze: "#2a6270",
  sun: { color: "#eaf6ff", height: 0.8, x: 0.28 },
  night: 1,
};

/**
 * The sun is not mixed but changes over at the half, so it jumps from one place to the other
 * instead of wandering across the sky.
 */
const blend = (a: Light, b: Light, share: number): Light => ({
  sky: a.sky.map((color, i) => mix(color, b.sky[i], share)),
  cloud: mix(a.cloud, b.cloud, share),
  shade: mix(a.shade, b.shade, share),
  haze: mix(a.haze, b.haze, share),
  sun: share < 0.5 ? a.sun : b.sun,
  night: a.night + (b.night - a.night) * share,
});

/** The light at a share of the day, from 0 at dawn over noon at 0.25 and dusk at 0.5 back to dawn at 1. */
export function lightAt(day: number): Light {
  // Dawn stands at both ends, so that the stretch after midnight has a light to blend into.
  const hours = [dawn, noon, dusk, midnight, dawn];
  // Brings any day into 0 to 1, negative ones too: -0.25 becomes 0.75, which times 4 is 3,
  // midnight.
  const at = (((day % 1) + 1) % 1) * 4;
  const from = Math.floor(at);
  // Day and night last, dawn and dusk pass.
  const share = at - from;
  // The curve is flat at both ends, so the light lingers near each named hour: day 0.05 is a fifth
  // of the way to noon but takes only about 0.1 of its colours.
  return blend(hours[from], hours[from + 1], share * share * (3 - 2 * share));
}

export const lights = { dawn, noon, dusk, midnight };

/** Numbers that look random and are the same in every build. */
export function dice(seed: number): (from: number, to: number) => number {
  // A state of 0 would stay 0 for ever, hence the 1.
  let state = (seed * 7919 + 17) % 2147483647 || 1;
  return (from, to) => {
    // The product stays below 2 to the power of 53, so whole numbers remain exact. Each call moves
    // the state on: an added, dropped or reordered roll changes everything rolled after it.
    state = (state * 48271) % 2147483647;
    return from + ((to - from) * state) / 2147483647;
  };
}

/** A heap of cloud on a flat bottom, `width` wide. */
function heap(roll: ReturnType<typeof dice>, width: number): Shape {
  const puffs: Shape[] = [box(-width * 0.46, -width * 0.07, width * 0.92, width * 0.09, width * 0.045)];
  const count = Math.round(roll(5, 8));
  for (let i = 0; i < count; i++) {
    // Runs from the left to the right of the middle: five puffs sit at -0.4, -0.2, 0, 0.2 and 0.4.
    const along = (i + 0.5) / count - 0.5;
    // Puffs shrink towards the ends, from 0.2 of the width in the middle to about 0.1 at 0.4,
    // before the roll varies them.
    const size = width * (0.2 - Math.abs(along) * 0.24) * roll(0.8, 1.15);
    puffs.push(oval(along * width * 0.86, -size * 0.62, size, size * 0.86));
  }
  // Merges the overlapping puffs into one outline; otherwise the light edge in `cloud` would also
  // trace the seams inside.
  return join(...puffs).simplify();
}

function cloud(pen: Pen, shape: Shape, light: Light, depth: number) {
  const [left, top, right, bottom] = shape.getBounds();
  const tint = (color: string) => mix(color, light.haze, depth);
  fill(pen, shape, [tint(light.cloud), tint(mix(light.cloud, light.shade, 0.45)), tint(light.shade)]);
  inside(pen, shape, () => {
    const size = right - left;
    // The outline is shifted right and down and clipped to the cloud, so the bright edge shows
    // mainly at the upper left.
    blurred(pen, size * 0.014, () =>
      line(pen, place(shape, size * 0.006, size * 0.01), size * 0.016, thin(lighter(light.cloud, 0.6), 0.75)),
    );
    // Fades by night: an alpha of 0.28 at noon, about 0.08 at midnight.
    spot(
      pen,
      left + size * 0.35,
      top + (bottom - top) * 0.2,
      size * 0.3,
      thin("#ffffff", 0.28 * (1 - light.night * 0.7)),
    );
  });
}

export function clouds(
  pen: Pen,
  light: Light,
  seed: number,
  count: number,
  area: [x: number, y: number, width: number, height: number],
  size: [number, number],
  depth = 0,
) {
  const roll = dice(seed);
  const [x, y, width, height] = area;
  // Each cloud gets its own slice of the width and is rolled within it, so they neither bunch up
  // nor leave wide gaps: four on 400 have slices of 100, the first between 10 and 90.
  const places = Array.from({ length: count }, (_, i) => [
    x + ((i + roll(0.1, 0.9)) / count) * width,
    y + roll(0, 1) * height,
    roll(...size),
  ]);
  // Lower clouds are drawn later and cover the higher ones. The heaps are rolled in this order
  // too, after all places are fixed.
  for (const [left, top, wide] of places.sort((a, b) => a[1] - b[1]))
    cloud(pen, place(heap(roll, wide), left, top), light, depth);
}

/** Sky, stars, and sun or moon. */
export function backdrop(pen: Pen, width: number, height: number, light: Light) {
  fill(pen, box(0, 0, width, height), light.sky);
  const { color, height: rise, x } = light.sun;
  const sunX = width * x;
  // The horizon lies at 0.78 of the height, and a sun at height 1 stands at 0.16.
  const sunY = height * (0.78 - rise * 0.62);
  const size = height * 0.07;
  if (light.night > 0.3) {
    // The seed is fixed and each star takes four rolls, so the stars keep their places while
    // `night` changes only how brightly they shine.
    const roll = dice(5);
    for (let i = 0; i < 150; i++) {
      const shine = roll(0.2, 1) * light.night;
      fill(pen, oval(roll(0, width), roll(0, height * 0.6), roll(0.5, 1.7)), thin("#ffffff", shine));
    }
  }
  // Two glows lie over each other, one wide and one tight, with the disc on top.
  spot(pen, sunX, sunY, height, thin(color, 0.6));
  spot(pen, sunX, sunY, height * 0.3, thin(color, 0.6));
  fill(pen, oval(sunX, sunY, size), thin(lighter(color, 0.5), 0.95));
}

const GRASS = "#74b866";
const ROCK = "#8f7f86";

function house(
  pen: Pen,
  x: number,
  y: number,
  size: number,
  roof: string,
  light: Light,
  tint: (color: string) => string,
) {
  // Measures below are in the house's own units, with the zero point at the middle of its foot.
  pen.save();
  pen.translate(x, y);
  pen.scale(size, size);
  fill(pen, box(-11, -18, 22, 18), [tint("#fff3d8"), tint("#d8bf98")]);
  fill(pen, path("M-17 -16L0 -33L17 -16L13 -13H-13Z"), [tint(lighter(roof, 0.2)), tint(roof)]);
  fill(pen, box(-3.5, -9, 7, 9, 2), tint("#7a4a2a"));
  // A quarter lit even at noon and fully lit from a `night` of 0.75. The colour skips `tint`, so
  // windows shine through haze and dusk.
  const window = mix("#58808c", "#ffd98a", Math.min(1, light.night + 0.25));
  for (const side of [-7.5, 4.5]) fill(pen, box(side, -14, 4, 5, 1), window);
  if (light.night > 0.3) spot(pen, 0, -11, 22, thin("#ffc45a", 0.45 * light.night));
  pen.restore();
}

function tree(pen: Pen, x: number, y: number, size: number, tint: (color: string) => string) {
  fill(pen, box(x - size * 0.07, y - size * 0.45, size * 0.14, size * 0.47), tint("#7a5238"));
  // Points are shares of the tree's height above its foot, so -1 is about the top of the crown.
  const crown = blob(
    [
      [-0.34, -0.42],
      [-0.38, -0.7],
      [-0.12, -1],
      [0.18, -0.98],
      [0.4, -0.7],
      [0.34, -0.42],
    ].map(([a, b]): [number, number] => [x + a * size, y + b * size]),
  );
  fill(pen, crown, [tint("#9ed47a"), tint("#4c8f58")]);
}

/**
 * A floating island, its grass at the given point and `width` wide. `depth` 0 is near, 1 is lost in the haze. Nobody
 * lives on a bare one.
 */
export function island(
  pen: Pen,
  x: number,
  y: number,
  width: number,
  light: Light,
  seed: number,
  depth = 0,
  bare = false,
) {
  // One generator serves the rock, the trees and the houses in turn, so a change to the rolls of
  // one shifts those that follow.
  const roll = dice(seed);
  const dim = light.night * 0.5;
  // Night darkens first and the haze comes last, so at `depth` 1 only the haze colour is left at
  // any hour.
  const tint = (color: string) => mix(mix(color, "#16384a", dim), light.haze, depth);
  pen.save();
  pen.translate(x, y);
  const half = width / 2;
  const under: [number, number][] = [[-half, 0]];
  // Corners of the underside from left to right: the first number is a share of half the width,
  // the second a depth as a share of the whole. At width 300 the deepest is about 198 before the
  // roll.
  for (const [along, deep] of [
    [-0.8, 0.16],
    [-0.52, 0.3],
    [-0.26, 0.44],
    [-0.03, 0.66],
    [0.2, 0.46],
    [0.48, 0.3],
    [0.78, 0.17],
  ])
    under.push([along * half * roll(0.94, 1.06), deep * width * roll(0.84, 1.1)]);
  under.push([half, 0]);
  const rock = polygon(...under);
  fill(pen, rock, [tint(ROCK), tint("#5a4a62"), tint("#3d3550")]);
  inside(pen, rock, () => {
    for (let i = 0; i < 9; i++) {
      const at = roll(-half, half);
      // Wedges from the top edge narrow towards a point far below, light and dark in turn, and
      // look like facets. The clip cuts off what leaves the rock.
      fill(
        pen,
        polygon([at, 0], [at + roll(10, 30) * (width / 300), 0], [at * 0.3, width * 0.7]),
        thin(i % 2 ? "#ffffff" : "#1c1430", 0.09),
      );
    }
    fill(pen, box(-half, -2, width, width * 0.045), thin("#2a2340", 0.3));
  });
  // About one tree for every 42 of width: 330 gives 8.
  const trees = bare ? 0 : Math.round(width / 42);
  // Sizes stop growing at a width of 330, so larger islands get more trees and not giant ones.
  for (let i = 0; i < trees; i++) tree(pen, roll(-0.86, 0.86) * half, 1, roll(0.09, 0.15) * Math.min(width, 330), tint);
  const roofs = ["#d9573f", "#2d6f7c", "#c98d34"];
  // An inhabited island has at least one house, and 390 wide gives three. Roof colours repeat
  // after the third.
  for (let i = 0; i < (bare ? 0 : Math.max(1, Math.round(width / 130))); i++)
    house(pen, roll(-0.6, 0.6) * half, 2, Math.min(width, 420) / 330, roofs[i % 3], light, tint);
  // Drawn last, so that the grass hides the feet of trees and houses and the flat top of the rock.
  const turf = blob(
    [
      [-half - 4, 1],
      [-half * 0.5, -width * 0.018],
      [half * 0.4, -width * 0.014],
      [half + 4, 1],
      [half * 0.82, width * 0.05],
      [half * 0.5, width * 0.028],
      [half * 0.2, width * 0.06],
      [-half * 0.2, width * 0.03],
      [-half * 0.55, width * 0.055],
      [-half * 0.85, width * 0.03],
    ],
    0.9,
  );
  fill(pen, turf, [tint(lighter(GRASS, 0.3)), tint(GRASS), tint("#3f7d55")]);
  pen.restore();
}

export function airship(pen: Pen, x: number, y: number, size: number, light: Light, color = "#d9573f", depth = 0) {
  // Works like the tint of an island, but night darkens a ship a little less.
  const tint = (paint: string) => mix(mix(paint, "#16384a", light.night * 0.4), light.haze, depth);
  pen.save();
  pen.translate(x, y);
  pen.scale(size, size);
  const balloon = blob(
    [
      [-62, 0],
      [-34, -27],
      [10, -30],
      [58, -12],
      [66, 0],
      [56, 12],
      [10, 27],
      [-34, 24],
    ],
    0.9,
  );
  fill(pen, balloon, [tint(lighter(color, 0.35)), tint(color), tint(mix(color, "#3b2147", 0.45))]);
  inside(pen, balloon, () => {
    // Seams bulge to the right, which makes the flat outline look round; the clip ends them at the
    // balloon's edge.
    for (const at of [-40, -16, 10, 36])
      line(pen, path(`M${at} -34Q${at + 12} 0 ${at} 34`), 1.6, thin("#2b1a20", 0.28));
    fill(pen, box(-70, -5, 150, 9), thin(tint("#ffe6a3"), 0.85));
  });
  line(pen, path("M-30 22L-22 44M0 26L2 44M30 22L24 44"), 1.4, tint("#4b342c"));
  fill(pen, path("M-34 42H38L30 58H-24Z"), [tint("#c08a56"), tint("#6b4528")]);
  fill(pen, path("M-62 0L-86 -17L-78 0L-86 17Z"), tint("#efe2c4"));
  for (const at of [-14, 2, 18]) {
    // Lamps skip `tint` and stay bright at any depth; their glow appears only once `night` passes
    // 0.2.
    fill(pen, oval(at, 50, 2.6), "#ffe08a");
    if (light.night > 0.2) spot(pen, at, 50, 16, thin("#ffc45a", 0.6 * light.night));
  }
  pen.restore();
}

/** A paper lantern that drifts upwards. */
export function skyLantern(pen: Pen, x: number, y: number, size: number, glow = 1) {
  spot(pen, x, y, size * 3.4, thin("#ffb04a", 0.5 * glow));
  // The outline reaches 9 units above its middle, so dividing by 9 makes `size` the distance from
  // the middle to the top.
  const paper = place(path("M-6 -9H6L8 6Q0 10 -8 6Z"), x, y, size / 9);
  fill(pen, paper, ["#ff9a4a", "#ffe9a8"]);
}

/** The open sky of the game's world with its islands and wind ships. */
export function skyView(pen: Pen, width: number, height: number, light: Light, seed = 1) {
  backdrop(pen, width, height, light);
  const at = (share: number) => share * width;
  // Banks of cloud lie between the rows of islands. Each bank is lower, has larger clouds and
  // takes less haze than the one before, which gives the view its depth.
  clouds(pen, light, seed + 1, 7, [0, height * 0.4, width, height * 0.16], [width * 0.1, width * 0.22], 0.55);
  for (const [x, y, size] of [
    [0.12, 0.44, 0.09],
    [0.5, 0.38, 0.07],
    [0.93, 0.47, 0.1],
  ])
    island(pen, at(x), height * y, at(size), light, seed + 31 * x, 0.55);
  clouds(pen, light, seed + 2, 6, [0, height * 0.56, width, height * 0.12], [width * 0.16, width * 0.3], 0.32);
  island(pen, at(0.74), height * 0.5, at(0.24), light, seed + 3, 0.2);
  // Ships scale with the height of the picture: 720 high gives 0.8 here and about 0.42 for the
  // farther one.
  airship(pen, at(0.42), height * 0.28, height / 900, light, "#d9573f", 0.12);
  airship(pen, at(0.88), height * 0.2, height / 1700, light, "#2f8b9a", 0.4);
  clouds(pen, light, seed + 4, 6, [0, height * 0.76, width, height * 0.1], [width * 0.2, width * 0.36], 0.12);
  island(pen, at(0.17), height * 0.62, at(0.29), light, seed + 5, 0.02);
  // The nearest bank starts left of the picture and ends right of it, so that its clouds also
  // cover the corners.
  clouds(
    pen,
    light,
    seed + 6,
    7,
    [-width * 0.05, height * 0.96, width * 1.1, height * 0.06],
    [width * 0.24, width * 0.42],
  );
  // Dawn, at exactly 0.35, has stars but no lanterns; dusk and midnight have both.
  if (light.night > 0.35) {
    const roll = dice(seed + 9);
    for (let i = 0; i < 16; i++)
      skyLantern(pen, roll(0.04, 0.96) * width, roll(0.1, 0.78) * height, roll(5, 13) * (height / 720), light.night);
  }
  // A veil in the shade colour over the lowest 30 percent, from nothing to 0.35, lies over
  // everything drawn before.
  const edge = pen.createLinearGradient(0, height * 0.7, 0, height);
  edge.addColorStop(0, clear(light.shade));
  edge.addColorStop(1, thin(light.shade, 0.35));
  pen.fillStyle = edge;
  pen.fillRect(0, height * 0.7, width, height * 0.3);
}
