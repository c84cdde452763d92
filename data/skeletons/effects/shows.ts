/*
 * Holds the effects around a great skill and a way sign for maps. Most of the entries are short
 * lists of rays handed to effect(), but the close-up is a figure built by hand, because its
 * painted band and its empty "figure" bone must move separately. That bone carries no part, only
 * the mark "renwu", whose alpha the clip also controls.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { clear, fill, thin } from "../../art/paint/brush.ts";
import { path } from "../../art/paint/shapes.ts";
import { palette } from "../../art/palette.ts";
import { clip } from "../clip.ts";
import type { Figure } from "../Figure.ts";
import { part } from "../Figure.ts";
import { effect } from "./effect.ts";

const { gold, cloud } = palette;

/** A slanted band of night across the screen, behind the hero who uses a great skill. */
function drawBand(pen: Pen) {
  // The upper and lower edges both rise by 60 toward the right. The golden lines follow them at a
  // distance of 4, so a change of slope has to be made in all three paths.
  const band = path("M-700 -110L740 -170L700 110L-740 170Z");
  // Clear at both ends, so the band has no visible side edges.
  const night = pen.createLinearGradient(-700, 0, 700, 0);
  night.addColorStop(0, thin(palette.abyss, 0));
  night.addColorStop(0.25, thin(palette.night, 0.92));
  night.addColorStop(0.8, thin(palette.lagoon, 0.92));
  night.addColorStop(1, clear(palette.lagoon));
  pen.fillStyle = night;
  pen.fill(band);
  fill(pen, path("M-700 -122L740 -182L739 -174L-700 -114Z"), thin(gold, 0.9));
  fill(pen, path("M-740 174L700 114L700 122L-740 182Z"), thin(gold, 0.9));
  for (let i = 0; i < 14; i++) {
    // Multiplying and taking the remainder scatters the streaks but gives the same picture each
    // time: streak 8 gets 1384 % 1250 = 134 and starts at x = -466.
    const x = -600 + ((i * 173) % 1250);
    const y = -90 + ((i * 61) % 190);
    fill(pen, path(`M${x} ${y}L${x + 190} ${y - 9}L${x} ${y + 2.4}Z`), thin("#bfe3ea", 0.3));
  }
}

/**
 * The band opens within 180 milliseconds while the figure rushes in from the left. Both then drift
 * slowly until 1250, after which the band closes and the figure leaves to the right. The mark is
 * faded out by 1480, just before the clip ends.
 */
const closeUp: Figure = {
  width: 1400,
  height: 340,
  detail: 1,
  bones: [{ name: "root" }, { name: "band", parent: "root" }, { name: "figure", parent: "root" }],
  parts: [part("band", "band", [-744, -186, 744, 186], drawBand)],
  marks: [{ name: "renwu", bone: "figure" }],
  clips: [
    clip(
      "show",
      1500,
      {
        0: { "band.scaleY": 0.02, "band.x": -300, "figure.x": -900 },
        180: { "band.scaleY": 1, "band.x": 0, "figure.x": -40 },
        1250: { "band.scaleY": 1, "band.x": 40, "figure.x": 60 },
        1500: { "band.scaleY": 0.02, "figure.x": 900 },
      },
      {
        alphas: {
          renwu: [
            [0, 1],
            [1300, 1],
            [1480, 0],
          ],
        },
      },
    ),
  ],
};

/** What surrounds the use of a great skill, and a sign on maps, by file below "dynamic/datas/skin". */
export const shows: Record<string, Figure> = {
  "1000/dazhaozhanshi": closeUp,
  "1000/dazhaolihui_2": effect({
    duration: 700,
    rays: [
      { light: "rays", color: gold, size: [0.6, 3.4, 3.8], turn: [0, 60], alpha: [1, 1, 0] },
      { light: "ring", color: gold, size: [0.4, 3, 3.6], alpha: [1, 0.7, 0] },
    ],
  }),
  "1000/dazhaolihui_3": effect({
    duration: 1500,
    loop: true,
    rays: [
      { light: "circle", color: gold, size: [1.3, 1.5, 1.3], alpha: [0.7, 1, 0.7] },
      { light: "column", color: gold, y: [-60], size: [1.2, 1.4, 1.2], stretch: [1.3], alpha: [0.4, 0.7, 0.4] },
    ],
  }),
  "1000/dazhaolihui_4": effect({
    duration: 500,
    rays: [{ light: "streak", color: cloud, x: [200], size: [4], stretch: [0.2, 1.2, 0.1], alpha: [0.6, 1, 0] }],
  }),
  "1000/dazhaolihui_5": effect({
    duration: 1200,
    loop: true,
    rays: [
      { light: "glow", color: cloud, size: [1.8, 2.2, 1.8], alpha: [0.6, 0.9, 0.6] },
      { light: "swirl", color: cloud, size: [1.2], turn: [0, 120], alpha: [0.8, 0.8] },
    ],
  }),
  "sign/way": effect({
    duration: 1200,
    loop: true,
    rays: [
      { light: "ring", color: cloud, size: [0.7, 0.8, 0.7], alpha: [0.5, 0.9, 0.5] },
      { light: "chevron", color: cloud, y: [18, -18], size: [0.6], alpha: [0, 1, 0] },
    ],
  }),
};
