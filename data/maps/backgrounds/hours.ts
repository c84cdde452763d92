import type { Pen } from "../../art/paint/brush.ts";
import { moved } from "../../art/paint/brush.ts";

/** Size of every background. */
export const WIDTH = 1800;
export const HEIGHT = 900;

/** The colours of an hour of the day. */
export interface Hour {
  sky: readonly string[];
  sun: string;
  sunAt: [x: number, y: number];
  cloud: string;
  /** Shaded side of clouds. */
  shade: string;
  haze: string;
  stars?: number;
}

export const morning: Hour = {
  sky: ["#4f9fc4", "#8fcbdc", "#d3ebe0", "#fbeccb"],
  sun: "#fff6d6",
  sunAt: [0.72, 0.34],
  cloud: "#ffffff",
  shade: "#a9cfdd",
  haze: "#d9efe9",
};

export const evening: Hour = {
  sky: ["#3a5f8c", "#7f8fb0", "#e5a98f", "#ffdc9c"],
  sun: "#ffe9b0",
  sunAt: [0.3, 0.62],
  cloud: "#ffe8d2",
  shade: "#b58fa4",
  haze: "#f4cda6",
};

export const dusk: Hour = {
  sky: ["#12303f", "#1f5765", "#4f8f92", "#a9cfb4"],
  sun: "#d8fff0",
  sunAt: [0.66, 0.28],
  cloud: "#bfe3dc",
  shade: "#3f7882",
  haze: "#86b8ae",
};

/** Before dawn, with the moon still up. */
export const night: Hour = {
  sky: ["#16264f", "#2b4478", "#5a76a4", "#a3b4c8"],
  sun: "#f4f7ff",
  sunAt: [0.24, 0.2],
  cloud: "#b4c5e2",
  shade: "#5a73a6",
  haze: "#8a9fc4",
  stars: 220,
};

/** Three hundred years of weather at once, with the light breaking in below. */
export const storm: Hour = {
  sky: ["#2a2b47", "#4b4767", "#8a6f80", "#e8b987"],
  sun: "#ffdf9e",
  sunAt: [0.58, 0.7],
  cloud: "#a79db8",
  shade: "#4d4a6b",
  haze: "#a58a93",
};

/** Draws what crosses the right border at the left one too, so that the picture can stand beside itself. */
export function endless(pen: Pen, draw: () => void) {
  for (const x of [-WIDTH, 0, WIDTH]) moved(pen, x, 0, {}, draw);
}
