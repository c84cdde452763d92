/*
 * Builds one small figure per feeling, all with the same skeleton and movement and differing only
 * in emblem and color. The emblem hangs on a bone of its own below the root, so the clip can scale
 * and turn it without moving the root. It overshoots to 1.2, settles at 1, then tilts 10 degrees
 * to each side and is upright again by 1200 of its 1400 milliseconds.
 */
import type { EmblemName } from "../../art/emblems/index.ts";
import { emblem } from "../../art/make.ts";
import { palette } from "../../art/palette.ts";
import { clip } from "../clip.ts";
import type { Figure } from "../Figure.ts";
import { part } from "../Figure.ts";

const { gold, red, lagoon, teal, violet } = palette;
const SIZE = 40;
/**
 * Leaves 2 pixels around the emblem: its area runs from -22 to 22 for a size of 40.
 */
const EDGE = SIZE / 2 + 2;

/** A sign in a small bubble over somebody's head: it pops up and nods. */
const mood = (sign: EmblemName, color: string): Figure => ({
  width: SIZE,
  height: SIZE,
  bones: [{ name: "root" }, { name: "sign", parent: "root" }],
  parts: [part("sign", "sign", [-EDGE, -EDGE, EDGE, EDGE], (pen) => emblem(pen, sign, color, 0, 0, SIZE))],
  clips: [
    clip("feel", 1400, {
      0: { "sign.scaleX": 0.2, "sign.scaleY": 0.2 },
      180: { "sign.scaleX": 1.2, "sign.scaleY": 1.2, "sign.rotation": 0 },
      300: { "sign.scaleX": 1, "sign.scaleY": 1 },
      600: { "sign.rotation": -10 },
      900: { "sign.rotation": 10 },
      1200: { "sign.rotation": 0 },
    }),
  ],
});

/** What fighters feel, by file below "dynamic/datas/effect". */
export const moods: Record<string, Figure> = {
  "expression/eager": mood("crossed", red),
  "expression/proud": mood("star", gold),
  "expression/lucky": mood("gem", teal),
  "expression/inspired": mood("flame", violet),
  "expression/worried": mood("drop", lagoon),
  "expression/wary": mood("wind", lagoon),
  "expression/alert": mood("quest", red),
};
