/*
 * Paints the skies, floating islands and cloud banks behind the maps, and lists them with the
 * lands under their file names. `farSky` fills a whole picture with sun, rays, stars, small clouds
 * and distant islands, while `islands` and `clouds` paint single layers through `endless`. They
 * share `cloud` and `island`, which build their shapes from a seed and take their tints from the
 * hour. The order of `next()` calls is part of each picture: one more call in the middle changes
 * whatever is drawn from that generator afterwards. The map rows put file names together from kind
 * and sky, as in `sky_harbour.webp`, so the keys have to keep that pattern.
 */
import { createCanvas } from "@napi-rs/canvas";
import type { Picture } from "../../art/Picture.ts";
import { picture } from "../../art/Picture.ts";
import type { Pen } from "../../art/paint/brush.ts";
import { blurred, clear, fill, inside, mix, spot, thin } from "../../art/paint/brush.ts";
import { blob, box, oval, path } from "../../art/paint/shapes.ts";
import { seeded } from "../tiles/noise.ts";
import type { Hour } from "./hours.ts";
import { dusk, endless, evening, HEIGHT, morning, night, storm, WIDTH } from "./hours.ts";
import { hills, ruins, town } from "./lands.ts";

/** Clouds are painted this much smaller, since their edges are soft anyway. */
const CLOUD_FINENESS = 0.3;

/** A heap of cloud whose foot is flat. */
function cloud(pen: Pen, x: number, y: number, width: number, hour: Hour, seed: number, alpha = 1) {
  const next = seeded(seed);
  const [halfWidth, height] = [width * 0.7, width * 0.62];
  // A cloud 200 wide gets a canvas of about 84 by 37 pixels.
  const canvas = createCanvas(halfWidth * 2 * CLOUD_FINENESS, height * CLOUD_FINENESS);
  const small = canvas.getContext("2d");
  small.scale(CLOUD_FINENESS, CLOUD_FINENESS);
  // From here on, shapes are given in full size, with the zero point at the middle of the cloud's
  // foot.
  small.translate(halfWidth, height * 0.8);
  const puffs = Array.from({ length: 9 + Math.floor(width / 50) }, () => {
    const at = next() * 2 - 1;
    // Puffs shrink towards the ends: the last factor is 1.15 in the middle and 0.4 at either end.
    const size = width * (0.1 + 0.13 * next()) * (1.15 - Math.abs(at) * 0.75);
    return { x: at * width * 0.46, y: -size * (0.3 + next() * 0.7), size };
  });
  // Highest first, so that lower puffs lie in front of those above them.
  puffs.sort((a, b) => a.y - b.y);
  // A canvas filter ignores the scale set above, so the blur has to be made smaller by hand.
  small.filter = `blur(${width * 0.012 * CLOUD_FINENESS}px)`;
  for (const { x, y, size } of puffs) {
    // Each puff is a shaded ball with a slightly smaller, lighter one shifted to the upper left,
    // which leaves a dark rim at the lower right.
    fill(small, oval(x + size * 0.05, y + size * 0.08, size), [mix(hour.cloud, hour.shade, 0.5), hour.shade]);
    fill(small, oval(x - size * 0.05, y - size * 0.04, size * 0.95), [hour.cloud, mix(hour.cloud, hour.shade, 0.55)]);
  }
  fill(small, oval(0, 0, width * 0.5, width * 0.055), mix(hour.shade, hour.haze, 0.5));
  pen.save();
  // Applied to the finished cloud and not to its puffs, which would otherwise show through each
  // other. `save` and `restore` keep it from later drawing.
  pen.globalAlpha = alpha;
  pen.imageSmoothingQuality = "high";
  pen.drawImage(canvas, x - halfWidth, y - height * 0.8, halfWidth * 2, height);
  pen.restore();
}

function sky(pen: Pen, width: number, height: number, hour: Hour) {
  fill(pen, box(0, 0, width, height), hour.sky);
  const [x, y] = [hour.sunAt[0] * width, hour.sunAt[1] * height];
  spot(pen, x, y, height * 0.75, thin(hour.sun, 0.55));
  spot(pen, x, y, height * 0.16, thin(hour.sun, 0.95), 0.35);
  // Nine narrow triangles, 40 degrees apart, with their tips in the sun. Each is 0.13 radians wide
  // and has sides 1600 pixels long.
  const rays = Array.from({ length: 9 }, (_, i) => {
    const [from, to] = [0.2, 0.33].map((turn) => {
      const angle = (i / 9) * Math.PI * 2 + turn;
      return `${x + Math.cos(angle) * 1600} ${y + Math.sin(angle) * 1600}`;
    });
    return `M${x} ${y}L${from}L${to}Z`;
  });
  blurred(pen, 16, () => fill(pen, path(rays.join("")), thin(hour.sun, 0.16)));
  // The number of stars is their seed as well. An hour without `stars` gets none.
  const next = seeded(hour.stars ?? 0);
  for (let i = 0; i < (hour.stars ?? 0); i++) {
    // The power crowds the stars towards the top: 0.25 becomes 0.125 before it is scaled to the
    // upper 0.7 of the sky.
    const [at, above, size] = [next() * width, next() ** 1.5 * height * 0.7, 0.8 + next() * 1.6];
    spot(pen, at, above, size * 3, thin("#ffffff", 0.35));
    fill(pen, oval(at, above, size), thin("#ffffff", 0.9));
  }
}

/** An island that hangs in the air: turf above, rock thinning out below. */
function island(pen: Pen, x: number, y: number, width: number, hour: Hour, distance: number, seed: number) {
  const next = seeded(seed);
  const far = (color: string) => mix(color, hour.haze, distance);
  const depth = width * (0.42 + next() * 0.2);
  // The outline starts at the left end of the waterline, hangs down along a roughened sine and
  // comes back up at the right end. The exponent thins the rock towards both ends.
  const rock: [number, number][] = [[x - width / 2, y]];
  for (let i = 1; i < 9; i++) {
    const share = i / 9;
    rock.push([x + (share - 0.5) * width, y + Math.sin(share * Math.PI) ** 1.3 * depth * (0.72 + next() * 0.5)]);
  }
  rock.push([x + width / 2, y]);
  const body = blob(rock, 0.5);
  fill(pen, body, [far("#8d7762"), far("#6d6a72"), far("#55657a")]);
  // Streaks of lighter and darker stone hang from the top edge. They may be longer than the rock
  // is deep at that spot, so they are clipped to its body.
  inside(pen, body, () => {
    for (let i = 0; i < 26; i++) {
      const at = x + (next() - 0.5) * width;
      const length = depth * (0.2 + next() * 0.5);
      fill(
        pen,
        path(`M${at} ${y}l${width * 0.02} 0l${-width * 0.01} ${length}Z`),
        thin(next() < 0.5 ? far("#c0a78a") : far("#3f4a5c"), 0.3),
      );
    }
  });
  // Reaches 0.03 of the width beyond the rock on both sides, and so covers its flat upper edge.
  const turf = blob(
    [
      [x - width * 0.53, y + width * 0.01],
      [x - width * 0.3, y - width * 0.05],
      [x, y - width * 0.035 - next() * width * 0.04],
      [x + width * 0.32, y - width * 0.05],
      [x + width * 0.53, y + width * 0.01],
      [x + width * 0.2, y + width * 0.045],
      [x - width * 0.2, y + width * 0.04],
    ],
    1,
  );
  fill(pen, turf, [far("#b6d978"), far("#6fae62"), far("#3f7d5c")]);
  // Bushes by width: an island 330 wide gets 13.
  for (let i = 0; i < width / 26; i++) {
    const at = x + (next() - 0.5) * width * 0.86;
    const size = width * (0.025 + next() * 0.035);
    fill(pen, oval(at, y - width * 0.045 - size * 0.6, size, size * 1.1), [far("#8fc46c"), far("#3d7a58")]);
  }
  // Only wide islands carry a house. `farSky` asks for 70 + 90 * next(), which doesn't pass 160
  // while `next()` stays between 0 and 1.
  if (width > 160) {
    const at = x + width * (next() - 0.5) * 0.4;
    const size = width * 0.075;
    fill(pen, box(at - size / 2, y - width * 0.05 - size * 1.4, size, size * 1.5), [far("#f4e6c8"), far("#cdb48c")]);
    fill(
      pen,
      path(
        `M${at - size} ${y - width * 0.05 - size * 1.3}Q${at - size * 0.5} ${y - width * 0.05 - size * 1.5} ${at} ${y - width * 0.05 - size * 2.3}Q${at + size * 0.5} ${y - width * 0.05 - size * 1.5} ${at + size} ${y - width * 0.05 - size * 1.3}Z`,
      ),
      [far("#c0604a"), far("#8c4038")],
    );
  }
  // The fall starts left of the middle and is 1.7 times as long as the rock's depth, so it ends in
  // open air.
  waterfall(pen, x - width * (0.1 + next() * 0.25), y, width * 0.05, depth * 1.7);
}

/** Water that falls over an edge at (x, y), draws apart and ends as mist. */
function waterfall(pen: Pen, x: number, y: number, width: number, height: number) {
  // A stream leaves the edge with a slight bulge and is 1.9 times as wide at its end.
  const stream = (at: number, half: number, length: number) =>
    path(`M${at - half} ${y}Q${at} ${y - half} ${at + half} ${y}L${at + half * 1.9} ${y + length}H${at - half * 1.9}Z`);
  const foam = [thin("#ffffff", 0.7), thin("#e9fafc", 0.4), clear("#e9fafc")];
  blurred(pen, width * 0.1, () => {
    fill(pen, stream(x, width * 0.5, height), foam);
    // Three thinner strands of different lengths over the main stream, as shares of its width and
    // height.
    for (const [at, half, length] of [
      [-0.28, 0.07, 0.8],
      [0.02, 0.1, 0.95],
      [0.3, 0.06, 0.65],
    ])
      fill(pen, stream(x + at * width, half * width, length * height), foam);
  });
}

/**
 * Painted from back to front, without `endless`: this picture isn't made to repeat.
 */
const farSky = (hour: Hour, seed: number): Picture =>
  picture(WIDTH, HEIGHT, (pen, width, height) => {
    const next = seeded(seed);
    sky(pen, width, height, hour);
    for (let i = 0; i < 9; i++) {
      cloud(
        pen,
        next() * width,
        height * (0.2 + next() * 0.42),
        130 + next() * 240,
        hour,
        seed + i * 7,
        0.35 + next() * 0.3,
      );
    }
    // Islands stand at fixed steps from 0.08 to 0.92 of the width, and only their height and size
    // vary. At 0.72 they are mostly haze.
    for (let i = 0; i < 5; i++) {
      island(
        pen,
        width * (0.08 + i * 0.21),
        height * (0.34 + next() * 0.3),
        70 + next() * 90,
        hour,
        0.72,
        seed + 90 + i,
      );
    }
    // Dividing by 13 puts the first and the last of the 14 clouds right on the two edges, so the
    // bank leaves no gap there.
    for (let i = 0; i < 14; i++) {
      cloud(pen, (i / 13) * width, height * (0.84 + next() * 0.12), 360 + next() * 220, hour, seed + 50 + i * 3, 0.9);
    }
  });

const islands = (hour: Hour, seed: number): Picture =>
  picture(WIDTH, HEIGHT, (pen, width, height) => {
    const next = seeded(seed);
    // Worked out before `endless`, so that repeated drawing finds the same places.
    const places = [
      [0.1, 0.42, 330],
      [0.36, 0.62, 190],
      [0.57, 0.36, 250],
      [0.83, 0.56, 380],
    ].map(([x, y, size]) => [x * width, (y + next() * 0.06) * height, size]);
    endless(pen, () => {
      for (const [i, [x, y, size]] of places.entries()) island(pen, x, y, size, hour, 0.42, seed + i);
    });
  });

const clouds = (hour: Hour, seed: number): Picture =>
  picture(WIDTH, HEIGHT, (pen, width, height) => {
    const next = seeded(seed);
    // Thirteen heaps at steps of a thirteenth: the last starts one step before the right edge, so
    // the spacing carries on where the picture repeats.
    const heaps = Array.from({ length: 13 }, (_, i) => ({
      x: (i / 13) * width + next() * 60,
      y: height * (0.8 + next() * 0.16),
      size: 260 + next() * 300,
    }));
    endless(pen, () => {
      for (const [i, { x, y, size }] of heaps.entries()) cloud(pen, x, y, size, hour, seed + i * 5, 0.85);
    });
  });

/** Pictures behind the maps. All but the skies repeat to the side. */
export const backgrounds: Record<string, Picture> = {
  "sky_harbour.webp": farSky(evening, 3),
  "islands_harbour.webp": islands(evening, 11),
  "clouds_harbour.webp": clouds(evening, 21),
  "sky_meadow.webp": farSky(morning, 5),
  "islands_meadow.webp": islands(morning, 13),
  "clouds_meadow.webp": clouds(morning, 23),
  "sky_ruins.webp": farSky(dusk, 7),
  "islands_ruins.webp": islands(dusk, 17),
  "clouds_ruins.webp": clouds(dusk, 29),
  "sky_night.webp": farSky(night, 3),
  "islands_night.webp": islands(night, 11),
  "clouds_night.webp": clouds(night, 21),
  "town_night.webp": town(night, 31),
  "town_harbour.webp": town(evening, 31),
  "hills_meadow.webp": hills(morning, 37),
  "hills_harbour.webp": hills(evening, 41),
  "ruins_ruins.webp": ruins(dusk, 43),
  "sky_storm.webp": farSky(storm, 9),
  "islands_storm.webp": islands(storm, 19),
  "clouds_storm.webp": clouds(storm, 33),
  "hills_storm.webp": hills(storm, 47),
  "ruins_storm.webp": ruins(storm, 53),
};
