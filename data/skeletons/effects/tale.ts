/*
 * Describes three effects as lists of rays: a looping trail of smoke and sparks, a single burst
 * and a looping spirit of light. The trail comes from wake(), which copies one ray and varies its
 * path by remainders, so it looks irregular but stays the same on each run. Its copies start one
 * after another within the first 0.55 of the loop and last 0.45 each. With nine puffs the last
 * runs from about 0.49 to 0.94, so none is cut off when the loop restarts.
 */
import { palette } from "../../art/palette.ts";
import type { Figure } from "../Figure.ts";
import type { Ray } from "./effect.ts";
import { effect } from "./effect.ts";

const { glow, cloud } = palette;
/**
 * Colors both the glow at the head of the trail and its sparks, so that they look like one fire.
 */
const ember = "#ff8a3c";
const smoke = "#5c6788";

/** What a ship leaves behind that falls to the lower right. */
const wake = (count: number, ray: Omit<Ray, "during">, spread: number): Ray[] =>
  Array.from({ length: count }, (_, i) => ({
    ...ray,
    x: [-30, -300 - ((i * 53) % 90)],
    y: [-90 + ((i * 37) % spread), -230 - ((i * 71) % spread)],
    during: [(i / count) * 0.55, (i / count) * 0.55 + 0.45],
  }));

/** For the night on which the ship falls, by file below "dynamic/datas/effect". */
export const taleEffects: Record<string, Figure> = {
  "tale/wake": effect({
    duration: 900,
    loop: true,
    rays: [
      ...wake(
        9,
        { light: "puff", color: smoke, solid: true, size: [0.5, 1.3], turn: [0, 80], alpha: [0, 0.55, 0] },
        60,
      ),
      { light: "glow", color: ember, x: [-20], y: [-90], size: [2.6, 3, 2.6], alpha: [0.8, 1, 0.8] },
      ...wake(8, { light: "spark", color: ember, size: [0.4, 0.1], alpha: [0, 1, 0] }, 110),
    ],
  }),
  "tale/crash": effect({
    duration: 1500,
    rays: [
      { light: "glow", color: "#ffdf9e", size: [1, 16, 18], alpha: [1, 0.9, 0] },
      { light: "rays", color: "#ffdf9e", size: [1, 9, 11], turn: [0, 30], alpha: [0.9, 0.7, 0] },
      { light: "ring", color: cloud, size: [0.5, 12], stretch: [0.5], alpha: [0.8, 0] },
    ],
  }),
  /** A small spirit of light that leads somebody home. */
  "tale/guide": effect({
    duration: 1200,
    loop: true,
    rays: [
      { light: "glow", color: "#ffbe52", size: [1.5, 1.8, 1.5], alpha: [0.8, 1, 0.8] },
      { light: "orb", color: "#ffe6a3", solid: true, size: [0.34, 0.4, 0.34], alpha: [1, 1] },
      ...[0, 0.3, 0.6].map(
        (start, i): Ray => ({
          light: "spark",
          color: glow,
          x: [0, -46 - i * 12],
          y: [0, 16 - i * 14],
          size: [0.3, 0.06],
          during: [start, start + 0.4],
          alpha: [1, 0],
        }),
      ),
    ],
  }),
};
