/*
 * Paints the strips of land seen beyond a map: three ridges from the farthest to the nearest, with
 * trees, buildings or ruins along their crests. `land` takes the ground colours and a list of
 * marks with counts, and gives back a function that makes the picture for an hour and a seed. For
 * each ridge, `drawRidge` scatters the marks by seeded numbers, draws them, and then lays the
 * ground over their feet. Marks draw around their own zero point and pass most colours through
 * `far`, so one shape serves at each distance.
 */
import type { Picture } from "../../art/Picture.ts";
import { picture } from "../../art/Picture.ts";
import type { Pen } from "../../art/paint/brush.ts";
import { clear, fill, line, mix, moved, spot, thin } from "../../art/paint/brush.ts";
import { box, oval, path, polygon } from "../../art/paint/shapes.ts";
import { seeded, wave } from "../tiles/noise.ts";
import type { Hour } from "./hours.ts";
import { endless, HEIGHT, WIDTH } from "./hours.ts";

/** One line of the land, and how far away it is: 1 is lost in the haze. */
interface Ridge {
  y: number;
  height: number;
  distance: number;
  seed: number;
}

/** A colour as it looks from here. */
type Far = (color: string) => string;

/** Something that stands on a ridge. The pen's zero point is its foot. */
type Mark = (pen: Pen, far: Far, next: () => number) => void;

/** The air between the map and the hills is cooler than the sky. */
const hazeOf = (hour: Hour) => mix(hour.haze, hour.shade, 0.55);

/**
 * Ordered from far to near, because each ridge is painted over the one before it. `y` is a share
 * of HEIGHT, `height` is in pixels.
 */
const RIDGES = [
  { y: 0.66, height: 110, distance: 0.74 },
  { y: 0.73, height: 90, distance: 0.6 },
  { y: 0.81, height: 70, distance: 0.44 },
];

function drawRidge(pen: Pen, hour: Hour, ridge: Ridge, ground: readonly string[], marks: readonly [Mark, number][]) {
  const { y, height, distance, seed } = ridge;
  const rise = wave(seed, WIDTH);
  // Where `rise` is 0, the crest of the first ridge lies 55 pixels above its base line, and where
  // it is 1, the full 110.
  const top = (x: number) => y * HEIGHT - height * (0.5 + 0.5 * rise(x));
  const haze = hazeOf(hour);
  const far: Far = (color) => mix(color, haze, distance);
  const next = seeded(seed);
  // Places and seeds are drawn before `endless` runs its callback, so however often that runs, the
  // marks stay where they are and keep their shapes.
  const places = marks.flatMap(([mark, count]) => Array.from({ length: count }, () => ({ mark, x: next() * WIDTH })));
  const drawn = places.map((place) => ({ ...place, own: Math.floor(next() * 9999) }));
  endless(pen, () => {
    // Feet go 4 pixels below the crest, to be covered by the ground that is filled afterwards. The
    // scale is 0.76 on the farthest ridge and 1.06 on the nearest.
    for (const { mark, x, own } of drawn)
      moved(pen, x, top(x) + 4, { scale: 1.5 - distance }, () => mark(pen, far, seeded(own)));
  });
  // The crest is sampled every 20 pixels. In this function the name `line` hides the brush of that
  // name.
  const line = Array.from({ length: WIDTH / 20 + 1 }, (_, i): [number, number] => [i * 20, top(i * 20)]);
  fill(pen, polygon([0, HEIGHT], ...line, [WIDTH, HEIGHT]), [...ground.map(far), thin(haze, 0.75), clear(haze)]);
}

const land =
  (ground: readonly string[], marks: readonly [Mark, number][]) =>
  (hour: Hour, seed: number): Picture =>
    picture(WIDTH, HEIGHT, (pen) => {
      for (const [i, ridge] of RIDGES.entries()) {
        // Steps of 13 give each ridge a crest and marks of its own: seed 37 becomes 37, 50 and 63.
        drawRidge(pen, hour, { ...ridge, seed: seed + i * 13 }, ground, marks);
        // Mist lies between the ridges.
        const haze = hazeOf(hour);
        const mist = [clear(haze), thin(haze, 0.4), clear(haze)];
        fill(pen, box(0, ridge.y * HEIGHT - 40, WIDTH, 180), mist);
      }
    });

/**
 * With `next()` at 0.5 the size is 22, and the left crown sits at (-13.2, -26.4) with a radius of
 * 16.5. The middle crown comes last, in front of the other two.
 */
const roundTree: Mark = (pen, far, next) => {
  const size = 14 + next() * 16;
  line(pen, path(`M0 4V${-size}`), 4, far("#6b4a3a"));
  for (const [x, y, share] of [
    [-0.6, 1.2, 0.75],
    [0.6, 1.3, 0.7],
    [0, 1.8, 1],
  ])
    fill(pen, oval(x * size, -y * size, size * share), [far("#9ccf74"), far("#3f7d50")]);
};

const pointedTree: Mark = (pen, far, next) => {
  const height = 44 + next() * 40;
  fill(pen, path(`M0 ${-height}L${height * 0.24} 4H${-height * 0.24}Z`), [far("#6fae72"), far("#2c6350")]);
};

/**
 * Here `y` is the line of the eaves, which stick out 9 pixels beyond the wall on both sides.
 */
function roofed(pen: Pen, far: Far, y: number, half: number, height: number) {
  const eaves = half + 9;
  fill(
    pen,
    path(
      `M${-half * 0.4} ${y - height}H${half * 0.4}Q${half * 0.6} ${y - 4} ${eaves} ${y}H${-eaves}Q${-half * 0.6} ${y - 4} ${-half * 0.4} ${y - height}Z`,
    ),
    [far("#c0604a"), far("#7a3a38")],
  );
}

/**
 * Built from the ground up: 28 pixels of wall, 13 of roof, then the next floor at 0.72 of the
 * width. Each upper wall reaches 6 pixels below the top of the roof under it, so no gap shows.
 */
const house: Mark = (pen, far, next) => {
  const floors = 1 + Math.floor(next() * 2.6);
  let half = 26 + next() * 16;
  let y = 4;
  for (let floor = 0; floor < floors; floor++) {
    fill(pen, box(-half, y - 30, half * 2, 32), [far("#f4e2c0"), far("#c9ab86")]);
    for (let x = -half + 9; x < half - 8; x += 15) {
      if (next() < 0.3) continue;
      spot(pen, x + 3, y - 15, 12, thin("#ffd27a", 0.5));
      // The window's colour skips `far`, so it shines through the haze undimmed.
      fill(pen, box(x, y - 20, 7, 10, 1), "#ffe3a0");
    }
    y -= 28;
    roofed(pen, far, y, half, 17);
    y -= 13;
    half *= 0.72;
  }
};

const mill: Mark = (pen, far, next) => {
  fill(pen, path("M-13 4L-8 -62H8L13 4Z"), [far("#f4e2c0"), far("#b99c7c")]);
  roofed(pen, far, -60, 11, 18);
  const turn = next() * 90;
  for (let i = 0; i < 4; i++) {
    moved(pen, 0, -62, { turn: i * 90 + turn }, () => fill(pen, path("M-1 0L1 0L10 -44H-2Z"), far("#fff2d8")));
  }
};

const pillar: Mark = (pen, far, next) => {
  const height = 50 + next() * 80;
  // The jagged top steps 6, 5 and 7 to the right, which add up to the shaft's width of 18.
  fill(pen, path(`M-9 4V${-height}l6 -8l5 6l7 -9V4Z`), [far("#9fb5b0"), far("#4f6a70")]);
  fill(pen, box(-13, -height * 0.55, 26, 6), far("#7f9994"));
};

const brokenArch: Mark = (pen, far, next) => {
  const half = 36 + next() * 26;
  // The arc runs over the top and breaks off halfway down the right side. The stump below is what
  // remains of that leg.
  line(pen, path(`M${-half} 4V-50A${half} ${half} 0 0 1 ${half * 0.7} ${-50 - half * 0.7}`), 16, [
    far("#9fb5b0"),
    far("#4f6a70"),
  ]);
  line(pen, path(`M${half} 4V-34`), 16, far("#5f7a7e"));
};

/**
 * The hub lies only 0.4 of the radius above the foot, so the ridge's ground hides much of the
 * lower half. Teeth come every 30 degrees, spokes at every second tooth.
 */
const sunkenWheel: Mark = (pen, far, next) => {
  const radius = 40 + next() * 44;
  const turn = next() * 20;
  line(pen, oval(0, -radius * 0.4, radius), 11, [far("#b9b08a"), far("#56706c")]);
  for (let angle = turn; angle < 360; angle += 30) {
    const [x, y] = [Math.cos((angle * Math.PI) / 180), Math.sin((angle * Math.PI) / 180)];
    const rim = radius + 5;
    line(pen, path(`M${x * rim} ${y * rim - radius * 0.4}l${x * 9} ${y * 9}`), 9, far("#8fa07c"));
    if (angle % 60 < 30) line(pen, path(`M0 ${-radius * 0.4}l${x * radius} ${y * radius}`), 5, far("#7f917c"));
  }
};

// The land behind the maps, its lower edge hidden by the ground.

export const hills = land(
  ["#a8d070", "#5f9f5c", "#4a8060"],
  [
    [roundTree, 16],
    [pointedTree, 18],
    [mill, 2],
  ],
);

/**
 * Counts hold for one ridge, so the three ridges carry 57 houses together. Marks later in the list
 * are drawn over earlier ones, which puts houses before trees.
 */
export const town = land(
  ["#b9a67c", "#8f8468", "#7c7a70"],
  [
    [roundTree, 9],
    [house, 19],
  ],
);

export const ruins = land(
  ["#86a89a", "#557d7c", "#3f6468"],
  [
    [pointedTree, 8],
    [sunkenWheel, 2],
    [pillar, 9],
    [brokenArch, 4],
  ],
);
