/*
 * Builds small pictures and picture makers from the paint and scenery helpers for other screens to
 * reuse. `view`, `arrow` and `taskSign` are called with sizes, hours or colours, while `logo` and
 * `taskSigns` are finished when the module loads. The makers keep no state, so equal arguments
 * describe the same picture.
 */
import { emblem, icon } from "../make.ts";
import type { Picture, Pictures } from "../Picture.ts";
import { picture } from "../Picture.ts";
import { moved, spot, thin } from "../paint/brush.ts";
import { solid } from "../paint/figure.ts";
import { path, place } from "../paint/shapes.ts";
import { lettering, write } from "../paint/text.ts";
import { palette } from "../palette.ts";
import { airship, clouds, lightAt, lights, skyView } from "../scenery.ts";

const { gold, red, cloud } = palette;

// Pictures that several screens have in common.

/** Colours of quality from plain to perfect. */
export const qualities = ["#8fa3a8", "#4a9fd8", "#a06ad8", "#f2c440", "#f08a3c", "#e0503f", "#e878b8"];

/**
 * The sign is drawn around its own middle with the tip up, 28 high, so dividing the shorter side
 * by 34 leaves a margin of 3 units at both ends. `turn` is in degrees, with 0 pointing up.
 */
export const arrow = (width: number, height: number, color: string, turn: number): Picture =>
  picture(width, height, (pen) => {
    const sign = path("M0 -14L13 1H6V14H-6V1H-13Z");
    solid(pen, place(sign, width / 2, height / 2, Math.min(width, height) / 34, turn), color, { depth: 2 });
  });

/**
 * Callers pass `hour` as a fraction from 0 to 1. With the same size and seed two views differ in
 * their light alone.
 */
export const view = (width: number, height: number, hour: number, seed = 1): Picture =>
  picture(width, height, (pen) => skyView(pen, width, height, lightAt(hour), seed));

/** A success: letters on a ribbon of light. */
export const banner = (text: string, look: "gold" | "violet" | "green" | "blue" = "gold"): Picture =>
  picture(560, 170, (pen) => {
    // The squeeze to 0.3 also moves the middle: 283 becomes about 85, the row of the letters. The
    // radius of 280 turns into an ellipse 560 wide and 168 high, just within the picture.
    moved(pen, 0, 0, { scaleY: 0.3 }, () => spot(pen, 280, 283, 280, thin(lettering[look].colors[2], 0.9)));
    write(pen, text, 280, 84, 78, lettering[look]);
    // The stars move out with the length of the text. Two signs give 2 * 41 + 34 = 116, so they
    // stand at 164 and 396; with six signs their middles reach the borders at 0 and 560.
    for (const side of [-1, 1]) emblem(pen, "star", gold, 280 + side * (text.length * 41 + 34), 84, 44);
  });

export const logo = picture(420, 180, (pen) => {
  // Changes the haze on a copy, so the airship below still gets the unchanged noon light.
  clouds(pen, { ...lights.noon, haze: "#ffffff" }, 12, 3, [60, 142, 260, 8], [130, 170]);
  airship(pen, 356, 40, 0.62, lights.noon, red);
  write(pen, "云", 132, 92, 118, { ...lettering.gold, weight: 0.15 });
  write(pen, "迹", 262, 96, 118, { ...lettering.gold, weight: 0.15 });
  write(pen, "CLOUDWAKE", 200, 166, 21, { ...lettering.white, weight: 0.26 });
});

export const taskSign = (name: "quest" | "question", color: string) => icon(name, color, 44);

/** What somebody with a task has over the head: a main or a side task, to be taken, handed in or still open. */
export const taskSigns: Pictures = {
  tanhao_zhuxian: taskSign("quest", gold),
  tanhao_zhixian: taskSign("quest", cloud),
  wenhao_zhuxian: taskSign("question", gold),
  wenhao_zhixian: taskSign("question", cloud),
  wenhao_hui: taskSign("question", "#8fa3a8"),
};
