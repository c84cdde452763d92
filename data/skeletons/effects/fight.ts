/*
 * Builds the lights of combat, from short blows and shots to great skills and lasting buffs, and
 * offers them under names that begin with "skill/". Recipes turn a colour and a few measures into
 * rays for `effect`. Those that take `strikeMs` work backwards from the moment of the blow: they
 * add time for the aftermath, turn the blow into a share of the whole and let falling things end
 * where the impact begins. Everything is computed once, when the module loads, so helpers have to
 * stand above `files`.
 */
import { palette } from "../../art/palette.ts";
import type { Figure } from "../Figure.ts";
import type { Ray } from "./effect.ts";
import { effect } from "./effect.ts";
import { scatter } from "./scatter.ts";

const { mist, cloud, glow } = palette;
/** Added to what lies behind, brass turns pale; this stays gold. */
const gold = "#ffa62b";
/**
 * Shared by the flame hit, the blaze and the burning buff, so that what belongs to one fire has
 * one colour.
 */
const ember = "#ff7a2b";

// Blows are short and small, so that thirty of them at once still leave the fighters to be seen.

/** A blade has gone through here. */
const cut = (color: string): Figure =>
  effect({
    duration: 260,
    rays: [
      { light: "glow", color, size: [0.5, 0.8, 0.3], alpha: [0.8, 0.5, 0] },
      {
        light: "streak",
        color,
        x: [-26, 14],
        size: [0.7, 1.35, 0.9],
        stretch: [1.3, 0.7],
        turn: [-32],
        alpha: [1, 1, 0],
      },
      {
        light: "streak",
        color,
        x: [-16, 12],
        y: [6],
        size: [0.5, 0.95, 0.6],
        stretch: [1.1],
        turn: [24],
        during: [0.15, 1],
        alpha: [0.9, 0.8, 0],
      },
      ...scatter(4, 46, { light: "spark", color, size: [0.26, 0.18, 0.04], alpha: [1, 0.9, 0] }, [-70, 50]),
    ],
  });

/** Something heavy has landed here. */
const thump = (color: string): Figure =>
  effect({
    duration: 300,
    rays: [
      { light: "ring", color, size: [0.2, 0.8, 1.05], alpha: [1, 0.7, 0] },
      { light: "rays", color, size: [0.4, 0.95, 0.7], turn: [0, 25], alpha: [1, 0.8, 0] },
      ...scatter(5, 54, { light: "spark", color, size: [0.32, 0.24, 0.04], alpha: [1, 0.9, 0] }),
    ],
  });

/**
 * Each flame starts 0.12 later and ends 0.1 later than the one before: 0 to 0.8, 0.12 to 0.9, 0.24
 * to 1. The third ends exactly with the clip, so a fourth would need other steps. Later ones also
 * climb higher, to -22, -28 and -34.
 */
const lick = (color: string): Figure =>
  effect({
    duration: 340,
    rays: [
      { light: "glow", color, size: [0.4, 0.9, 0.5], alpha: [0.9, 0.6, 0] },
      ...[-14, 0, 13].map(
        (x, i): Ray => ({
          light: "flame",
          color,
          x: [x],
          y: [4, -22 - i * 6],
          size: [0.16, 0.36, 0.12],
          during: [i * 0.12, 0.8 + i * 0.1],
          alpha: [0.9, 0.9, 0],
        }),
      ),
    ],
  });

/** Wind that turns about whoever calls it, wide enough to show how far the blow reaches. */
const storm = (color: string, duration = 900): Figure =>
  effect({
    duration,
    rays: [
      { light: "circle", color, size: [0.6, 2.6, 3], alpha: [0.9, 0.8, 0] },
      { light: "swirl", color, y: [-58], size: [0.8, 2.5, 2.9], stretch: [0.5], turn: [0, 420], alpha: [0, 0.4, 0] },
      { light: "column", color, y: [-88], size: [1.2, 3.2, 1.4], stretch: [0.9, 0.7, 1.2], alpha: [0, 0.3, 0.2, 0] },
      ...[0, 1, 2, 3, 4].map(
        (i): Ray => ({
          light: "streak",
          color,
          x: i % 2 ? [-130, 130] : [130, -130],
          y: [-12 - i * 28],
          size: [0.9, 1.5],
          stretch: [1.4],
          turn: [i % 2 ? 0 : 180],
          during: [i * 0.11, i * 0.11 + 0.45],
          alpha: [0, 0.9, 0],
        }),
      ),
    ],
  });

/** It comes from above and strikes the ground in front, when the caster's weapon does. */
function fallingStar(color: string, strikeMs: number): Figure {
  // The blow keeps its moment and 440 ms are left for the light to fade: 470 gives 910.
  const duration = strikeMs + 440;
  // `during` counts in shares, so the blow has to be divided by the whole: 470 / 910 is about
  // 0.516, which `effect` multiplies back to 470 ms.
  const strike = strikeMs / duration;
  // What the three lights of the impact have in common. It has no y, because the circle lies on
  // the ground while glow and rays sit 16 above it.
  const impact: Pick<Ray, "color" | "x" | "during" | "alpha"> = {
    color,
    x: [84],
    during: [strike, 1],
    alpha: [0.9, 0.6, 0],
  };
  // The streak sets out at 0.4 of the way to the blow, 188 ms for a blow at 470, and is hidden 1
  // ms after it, when the impact is already there. Its turn of 68 degrees follows its path: 90
  // across and 230 down is an angle of about 68.6. Whoever moves one of its ends has to adjust the
  // turn.
  return effect({
    duration,
    rays: [
      {
        light: "streak",
        color,
        x: [-60, 30],
        y: [-380, -150],
        size: [2.4, 2.8],
        stretch: [0.8],
        turn: [68],
        during: [strike * 0.4, strike],
        alpha: [0.4, 1, 1],
      },
      { light: "glow", y: [-16], size: [0.6, 2, 2.2], ...impact },
      { light: "rays", y: [-16], size: [0.6, 1.8, 2], ...impact },
      { light: "circle", size: [0.4, 2.2, 2.6], ...impact },
    ],
  });
}

/** A line flies out to the hook at its end, and comes back. What hangs on it strikes at the far end. */
function castLine(color: string, length: number): Figure {
  // Line and hook share colour and alpha, so that they come and go as one. The flash at the far
  // end has its own.
  const out: Pick<Ray, "color" | "alpha"> = { color, alpha: [0.9, 1, 1, 0.2] };
  // A light grows from its middle, so a line that starts at the caster needs its centre at half
  // its length. For 400 the size is 4, which is 400 pixels around x 200, from 0 to 400.
  const middle = [30, length / 2, length / 2, 30];
  // Four values in 420 ms lie 140 ms apart, so the hook stays at the far end from 140 to 280. The
  // hit at 170 falls into that stay, and the flash begins just before it, at about 151. The label
  // is in milliseconds and the rays are in shares, so another duration would move the hook but not
  // the hit.
  return effect({
    duration: 420,
    labels: [{ name: "hit", time: 170 }],
    colliders: { idle: [20, 4, length, 4, length, 120, 20, 120] },
    rays: [
      { light: "streak", x: middle, y: [-62], size: [0.3, length / 100, length / 100, 0.3], stretch: [0.3], ...out },
      { light: "ring", x: [30, length, length, 40], y: [-62, -56], size: [0.2, 0.34, 0.34, 0.2], ...out },
      { light: "rays", color, x: [length], y: [-56], during: [0.36, 0.75], size: [0.3, 0.9], alpha: [0, 1, 0] },
    ],
  });
}

/** Wind at the heels of somebody who is faster than his feet. */
const gale = (color: string, duration: number): Figure =>
  effect({
    duration,
    rays: [
      { light: "swirl", color, y: [-60], size: [0.6, 1.7, 1.5], turn: [0, 700], during: [0.35, 1], alpha: [0, 0.8, 0] },
      ...[-20, -58, -96].map(
        (y, i): Ray => ({
          light: "streak",
          color,
          x: [-20, -96],
          y: [y],
          size: [0.6, 1.7, 0.8],
          stretch: [0.7],
          during: [0.38 + i * 0.05, 0.9 + i * 0.05],
          alpha: [0, 0.9, 0],
        }),
      ),
    ],
  });

/** All that burned here has burned at once. */
const blaze = (color: string): Figure =>
  effect({
    duration: 460,
    rays: [
      { light: "ring", color, size: [0.3, 1.5, 1.9], alpha: [1, 0.7, 0] },
      { light: "glow", color, size: [0.7, 2, 1.4], alpha: [1, 0.7, 0] },
      ...scatter(7, 84, { light: "flame", color, size: [0.5, 0.56, 0.1], alpha: [1, 1, 0] }),
    ],
  });

/** Signs that circle about whoever has the boon or the bane, as long as he has it. */
const orbit = (
  light: Ray["light"],
  color: string,
  { width = 30, height = 10, y = 0, size = 0.34, count = 3 } = {},
): Ray[] =>
  Array.from({ length: count }, (_, i): Ray => {
    // Turns a share of the lap into radians and moves each sign on by its part of the circle:
    // three signs stand 120 degrees apart.
    const turn = (share: number) => Math.PI * 2 * (share + i / count);
    // The last step is a full lap after the first, so a sign ends where it began and the loop
    // closes. The steps between are needed to make a round path out of single keys.
    const steps = [0, 0.125, 0.25, 0.375, 0.5, 0.625, 0.75, 0.875, 1];
    // Sine drives both height and size, so a sign is largest when it is lowest and seems to pass
    // in front. With size 0.34 it swells to 0.425 there and shrinks to 0.255 at the back. The flat
    // ellipse, 30 wide and 10 high by default, adds to this.
    return {
      light,
      color,
      solid: true,
      x: steps.map((share) => Math.cos(turn(share)) * width),
      y: steps.map((share) => y + Math.sin(turn(share)) * height),
      size: steps.map((share) => size * (1 + Math.sin(turn(share)) * 0.25)),
      alpha: [1, 1],
    };
  });

/** Signs that rise beside him, or fall with a negative reach. */
const rising = (light: Ray["light"], color: string, size = 0.32, reach = 44): Ray[] =>
  [-30, 26, -12, 34].map(
    (x, i): Ray => ({
      light,
      color,
      solid: true,
      x: [x, x + (i % 2 ? 5 : -5)],
      y: [reach, -reach],
      size: [size * 0.6, size, size * 0.8],
      during: [i * 0.16, i * 0.16 + 0.5],
      alpha: [0, 1, 1, 0],
    }),
  );

/**
 * Rays in here have to end by 1 to fit into the loop. `rising` ends its fourth at 0.98, and the
 * gust keeps its starts below 0.6 by the remainder before it adds 0.4.
 */
const lasting = (...rays: Ray[]): Figure => effect({ duration: 1400, loop: true, rays });

/** Flies until it meets somebody, with a tail behind it. */
const shot = (light: Ray["light"], color: string, size: number): Figure =>
  effect({
    duration: 500,
    loop: true,
    rays: [
      { light: "streak", color, x: [-size * 80], size: [size * 1.6, size * 1.8, size * 1.6], alpha: [0.7, 0.7] },
      { light: "glow", color, size: [size * 1.3, size * 1.6, size * 1.3], alpha: [0.7, 0.9, 0.7] },
      { light, color, size: [size], turn: [0, 360], alpha: [1, 1] },
    ],
  });

/** Sound on its way. */
const chime = (color: string, size: number): Figure =>
  effect({
    duration: 360,
    loop: true,
    rays: [
      { light: "glow", color, size: [size, size * 1.2, size], alpha: [0.35, 0.5, 0.35] },
      { light: "wave", color, size: [size, size * 1.15, size], alpha: [0.95, 0.95] },
    ],
  });

/** A sound has met somebody, who hears nothing else for a moment. */
const ringing = (color: string): Figure =>
  effect({
    duration: 320,
    rays: [
      { light: "ring", color, size: [0.2, 0.7, 1], alpha: [1, 0.7, 0] },
      { light: "ring", color, size: [0.1, 0.4, 0.7], during: [0.2, 1], alpha: [0.9, 0.6, 0] },
      ...scatter(4, 40, { light: "spark", color, size: [0.28, 0.2, 0.04], alpha: [1, 0.9, 0] }),
    ],
  });

/** Rings of sound that go out over the ground, one after the other. */
const toll = (color: string, from = 0.35, x = 0): Ray[] =>
  [0, 1, 2].flatMap((i): Ray[] => {
    // Each ring starts 0.1 after the one before. From 0.4 they run 0.4 to 0.85, 0.5 to 0.95 and
    // 0.6 to 1, where the cap cuts 1.05 so that no key lies beyond the clip. `from` has to stay
    // below 0.8, or the third would start at its own end.
    const during: [number, number] = [from + i * 0.1, Math.min(1, from + 0.45 + i * 0.1)];
    // Two lights for one ring of sound: the circle on the ground reaches further, and a fainter
    // ring hangs 70 above it.
    return [
      { light: "circle", color, x: [x], during, size: [0.4, 3.4, 3.9], alpha: [1, 0.8, 0] },
      { light: "ring", color, x: [x], y: [-70], during, size: [0.4, 2.6, 3.2], alpha: [0.6, 0.4, 0] },
    ];
  });

/** A great bell comes down over everybody before the caster, when his skill strikes. */
function fallingBell(color: string, strikeMs: number): Figure {
  // After the blow 800 ms remain for the bell to swing out and for the rings: 500 gives 1300.
  const duration = strikeMs + 800;
  const strike = strikeMs / duration;
  // Column, bell and rings all take this x, so that the sound goes out from where the bell has
  // landed.
  const x = 110;
  // The bell is two rays, because a ray has a single span and its lists are spread evenly over it.
  // The first falls from 175 to 500 ms, the second hops by 14 and swings with less and less turn.
  // The first has to end as the second begins, at -90 and size 2.1, or the bell would jump at the
  // blow.
  return effect({
    duration,
    rays: [
      {
        light: "column",
        color,
        x: [x],
        y: [-150],
        size: [2, 3.2, 2],
        stretch: [1.1],
        during: [0, strike],
        alpha: [0, 0.6],
      },
      {
        light: "bell",
        color: "#d99a3c",
        solid: true,
        x: [x],
        y: [-620, -560, -90],
        size: [2.1],
        during: [strike * 0.35, strike],
        alpha: [0.3, 1, 1],
      },
      {
        light: "bell",
        color: "#d99a3c",
        solid: true,
        x: [x],
        y: [-90, -104, -90, -90],
        size: [2.1],
        turn: [0, 7, -5, 3, 0],
        during: [strike, 1],
        alpha: [1, 1, 0.9, 0],
      },
      ...toll(color, strike, x),
    ],
  });
}

/** Clouds that fly apart where something great has come down. */
const spray = (color: string, x: number, during: [number, number]): Ray[] =>
  [-3, 2, -1, 3, 0, -2, 1].map(
    (way, i): Ray => ({
      light: "puff",
      color,
      solid: true,
      x: [x + way * 20, x + way * 82],
      y: [-10, -104 + way * way * 9 + (i % 3) * 18, -30],
      size: [0.4, 0.8 + (i % 3) * 0.4, 1.1 + (i % 3) * 0.4],
      turn: [0, way * 14],
      during,
      alpha: [1, 0.85, 0],
    }),
  );

/** A whale of cloud dives out of the sky and bursts on the ground before the caster, when his skill strikes. */
function fallingWhale(color: string, strikeMs: number): Figure {
  // A blow at 470 makes 1170 ms, of which the last 700 belong to the burst.
  const duration = strikeMs + 700;
  const strike = strikeMs / duration;
  const x = 110;
  // The whale also takes two rays that meet at the blow, both at x 90, y -110, turn 66 and size
  // 3.2. The second fades within 0.28 of the time, about 328 ms, while the clouds go on to the
  // end. The figure is spread into a new object because `effect` has no way to pass `detail`.
  return {
    ...effect({
      duration,
      rays: [
        { light: "column", color, x: [x], y: [-190], size: [2, 4], during: [0, strike], alpha: [0, 0.7] },
        {
          light: "whale",
          color: "#9fcbea",
          solid: true,
          x: [x - 170, x - 20],
          y: [-560, -110],
          turn: [52, 66],
          size: [3.2],
          during: [strike * 0.25, strike],
          alpha: [0.4, 1, 1],
        },
        {
          light: "whale",
          color: "#9fcbea",
          solid: true,
          x: [x - 20, x + 40],
          y: [-110, -60],
          turn: [66, 12],
          size: [3.2, 3.4],
          during: [strike, strike + 0.28],
          alpha: [1, 0.9, 0],
        },
        { light: "circle", color, x: [x], size: [0.6, 3.6, 4.2], during: [strike, 1], alpha: [1, 0.8, 0] },
        ...spray("#d8ecf8", x, [strike, 1]),
      ],
    }),
    detail: 4,
  };
}

/** Lamp after lamp lights up before the caster and rises. */
const manyLanterns = (color: string): Figure =>
  effect({
    duration: 1000,
    rays: [
      { light: "glow", color, x: [130], y: [-80], size: [1, 5.4, 5], during: [0.2, 1], alpha: [0, 0.7, 0] },
      { light: "circle", color, x: [110], size: [0.6, 3.6, 4], during: [0.2, 1], alpha: [0.9, 0.8, 0] },
      ...Array.from({ length: 13 }, (_, i): Ray => {
        // 5 and 13 have no common divisor, so thirteen lamps take thirteen different places from
        // -70 to 278, but not in a row: the first stand at -70, 75, 220 and -12. Another count
        // needs another divisor here.
        const x = -70 + ((i * 5) % 13) * 29;
        // Five starting times from 0.08 to 0.36. With the 0.62 that a lamp lasts, the latest ends
        // at 0.98, still within the clip.
        const from = 0.08 + (i % 5) * 0.07;
        // The same trick with 7 gives each lamp its own height, from 20 to 152, in another order
        // than the places, so that no slanting row shows.
        const height = 20 + ((i * 7) % 13) * 11;
        return {
          light: "lantern",
          color: "#f59a3c",
          solid: true,
          x: [x, x + (i % 2 ? 8 : -8)],
          y: [-height, -height - 90],
          size: [0.1, 0.56 + (i % 3) * 0.14, 0.5],
          during: [from, from + 0.62],
          alpha: [0, 1, 1, 0],
        };
      }),
    ],
  });

/** The ground before the caster breaks open, when his skill strikes. */
function breakingGround(color: string, strikeMs: number): Figure {
  // 700 ms follow the blow, so 660 gives 1360.
  const duration = strikeMs + 700;
  const strike = strikeMs / duration;
  // Nearly all rays share this span, so nothing shows before the blow. The type is needed, since a
  // plain array of numbers doesn't fit `during`.
  const during: [number, number] = [strike, 1];
  // The columns break out one after another, away from the caster: each starts 0.04 later, about
  // 54 ms here, so the one at 230 comes some 163 ms after the blow. The last start is `strike` +
  // 0.12 and has to stay below 1.
  return effect({
    duration,
    rays: [
      { light: "rift", color, x: [70, 130], size: [0.6, 4, 4.2], stretch: [0.9], during, alpha: [1, 1, 0] },
      { light: "circle", color, x: [110], size: [0.6, 3.4, 4], during, alpha: [1, 0.7, 0] },
      { light: "rays", color, x: [84], y: [-16], size: [0.6, 2, 1.6], during, alpha: [1, 0.6, 0] },
      ...[20, 90, 160, 230].map(
        (x, i): Ray => ({
          light: "column",
          color,
          x: [x],
          y: [-60, -90],
          size: [0.6, 2.2, 1.4],
          during: [strike + i * 0.04, 1],
          alpha: [0.9, 0.8, 0],
        }),
      ),
      ...spray("#c8b8a0", 110, during),
    ],
  });
}

/** Effects of skills and buffs by their file below "dynamic/datas/effect/skill". */
const files = {
  "hit/cut": cut(mist),
  "hit/thump": thump(gold),
  "hit/flame": lick(ember),
  "hit/splash": cut("#58c8f0"),
  "hit/ring": ringing(gold),
  "hit/claw": cut("#ff8a78"),
  "hit/blaze": blaze(ember),
  "shot/tea": shot("orb", "#ffb45c", 0.46),
  "shot/hour": shot("spark", "#8ff2ea", 0.9),
  "shot/rain": shot("orb", "#8fd8ff", 0.6),
  "shot/chime": chime(gold, 0.5),
  "shot/echo": chime(gold, 1),
  "cast/storm": storm(cloud),
  "cast/star": fallingStar(mist, 470),
  "cast/hammer": breakingGround(gold, 660),
  "cast/steam": storm("#ffd9a8", 800),
  "cast/lanterns": manyLanterns(gold),
  "cast/line": castLine("#bff0ff", 400),
  "cast/gale": gale(mist, 700),
  "cast/toll": effect({ duration: 1100, rays: toll(gold, 0.4) }),
  "cast/bell": fallingBell(gold, 500),
  "cast/whale": fallingWhale("#58c8f0", 470),
  "buff/might": lasting(...rising("arrow", "#f59a2c")),
  "buff/gust": lasting(
    ...[-44, -14, 18, 40].map(
      (y, i): Ray => ({
        light: "streak",
        color: "#ffffff",
        solid: true,
        x: [30, -64],
        y: [y],
        size: [0.9],
        stretch: [1.6],
        during: [(i * 0.37) % 0.6, ((i * 0.37) % 0.6) + 0.4],
        alpha: [0, 1, 0],
      }),
    ),
  ),
  "buff/mend": lasting(...rising("heart", "#6fcf5a", 0.3)),
  "buff/ward": lasting(
    { light: "bubble", color: "#6fd6e8", solid: true, size: [1.42, 1.48, 1.42], stretch: [1.06], alpha: [0.65, 0.65] },
    ...orbit("shield", glow, { width: 56, height: 12, y: 30, size: 0.3, count: 2 }),
  ),
  "buff/burn": lasting(...rising("flame", ember, 0.46, 36)),
  "buff/slow": lasting(...orbit("frost", "#7cc8f4", { width: 34, height: 8, y: 26, size: 0.42 })),
  "buff/stun": lasting(...orbit("star", "#ffc933", { width: 32, height: 8, size: 0.36 })),
};

/**
 * Puts the common folder in front, so "hit/cut" is looked up as "skill/hit/cut". The figures
 * themselves are passed on as they are.
 */
export const fightEffects: Record<string, Figure> = Object.fromEntries(
  Object.entries(files).map(([name, figure]) => [`skill/${name}`, figure]),
);
