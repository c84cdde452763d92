import { palette } from "../../art/palette.ts";
import type { Figure } from "../Figure.ts";
import type { Ray } from "./effect.ts";
import { effect } from "./effect.ts";

const steam = "#ffe2b8";
const ember = "#ff9a4a";
const thread = "#bff0ff";

/** Stands still until it fades. */
const fade = (rays: Ray[]) => ({ name: "die", duration: 350, rays });

const crack: Ray = { light: "circle", color: ember, size: [0.55, 0.62, 0.55], alpha: [0.7, 1, 0.7] };

/** A crack in the ground, out of which steam breaks now and then. */
const vent: Figure = effect(
  { duration: 700, loop: true, rays: [crack] },
  {
    name: "erupt",
    duration: 620,
    labels: [{ name: "strike", time: 130 }],
    rays: [
      { ...crack, alpha: [1, 1, 0.7] },
      {
        light: "column",
        color: steam,
        y: [-20, -90, -110],
        size: [0.5, 1, 1.2],
        stretch: [0.8, 2, 1.6],
        alpha: [1, 0.9, 0],
      },
      ...[-22, 0, 20].map(
        (x, i): Ray => ({
          light: "puff",
          color: steam,
          solid: true,
          x: [x * 0.4, x * 1.6],
          y: [-10, -130 - i * 22],
          size: [0.2, 0.5, 0.66],
          turn: [0, 50 - i * 40],
          during: [0.06 * i, 0.8 + 0.08 * i],
          alpha: [0.9, 0.7, 0],
        }),
      ),
    ],
  },
  fade([{ ...crack, alpha: [0.7, 0] }]),
);

/** Threads of cloud, crossed on the ground. */
const mesh = (alpha: number[]): Ray[] => [
  ...[-44, -22, 0, 22, 44].flatMap((x): Ray[] =>
    [24, -24].map((turn) => ({ light: "streak", color: thread, x: [x], y: [-9], size: [0.5], turn: [turn], alpha })),
  ),
  { light: "circle", color: palette.mist, size: [1.15, 1.2, 1.15], alpha },
];

const net: Figure = effect({ duration: 900, loop: true, rays: mesh([0.6, 0.95, 0.6]) }, fade(mesh([0.6, 0])));

/** What heroes leave on the ground, by the file below "dynamic/datas/skin/trap". */
export const heroTraps: Record<string, Figure> = { vent, net };
