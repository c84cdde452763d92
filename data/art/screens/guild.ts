/*
 * Paints the parts from which a guild's emblem can be put together, namely grounds, frames and
 * figures, along with a few symbols and cards. Grounds and frames share one canvas size and one
 * radius and are drawn about the origin, which the around helper moves to the middle. Patterns and
 * ornaments are passed in as functions, and turns repeats a stroke around the circle. The finished
 * parts stand in arrays whose order and length decide the numbers in the names.
 */
import type { EmblemName } from "../emblems/index.ts";
import { icon, inFolder, layers, like, numbered } from "../make.ts";
import type { Picture, Pictures } from "../Picture.ts";
import { picture } from "../Picture.ts";
import type { Pen } from "../paint/brush.ts";
import { darker, fill, innerHalo, inside, lighter, line, mix, moved, spot, thin } from "../paint/brush.ts";
import { rim, shadow } from "../paint/materials.ts";
import { box, oval, path, polygon, star } from "../paint/shapes.ts";
import { palette } from "../palette.ts";

const { gold, red, lagoon, leaf, violet, cloud, paper } = palette;

/** Grounds and frames of emblems are drawn about their middle, so that any of them fit each other. */
const SIZE = 192;
/**
 * Half the canvas is 96, which leaves 18 outside this radius. The ornaments of the frames need
 * that room: the teeth reach 92, the flames 95 and the leaves 96.
 */
const RADIUS = 78;

const around = (draw: (pen: Pen) => void): Picture =>
  picture(SIZE, SIZE, (pen) => moved(pen, SIZE / 2, SIZE / 2, {}, () => draw(pen)));

/**
 * Turns are in degrees and begin at 0, without repeating the start: 12 gives 0, 30, 60 and so on
 * up to 330.
 */
const turns = (number: number, draw: (turn: number) => void) => {
  for (let i = 0; i < number; i++) draw((i * 360) / number);
};

/** A disc of enamel with a pattern let into it. */
const ground = (color: string, pattern: (pen: Pen, light: string) => void): Picture =>
  around((pen) => {
    // Shadow, enamel, pattern, shine and inner shade use this one outline in that order. The
    // pattern is clipped to it, so a pattern may be drawn too large, as the waves, rays and
    // squares below are.
    const disc = oval(0, 0, RADIUS);
    shadow(pen, disc, 4, 3, 0.5);
    fill(pen, disc, [lighter(color, 0.25), color, darker(color, 0.45)]);
    inside(pen, disc, () => pattern(pen, lighter(color, 0.35)));
    spot(pen, -20, -34, RADIUS, thin("#ffffff", 0.28));
    innerHalo(pen, disc, thin("#06151b", 0.65), 7, 0, 3);
  });

/**
 * Position gives the number: the waves are logo_bg_1 and the quarters logo_bg_4. Putting a new
 * ground in the middle would renumber those after it.
 */
const grounds = [
  ground(lagoon, (pen, light) => {
    // A wave is six arcs of 30 wide, from -90 to 90, closed downwards. Moving each row by 11 more
    // keeps the crests from lining up. The third row then starts at -68, still outside the disc,
    // which is less than 64 wide to either side at that height.
    for (const [i, y] of [6, 30, 54].entries()) {
      const wave = path(`M-90 ${y}q15 -18 30 0t30 0t30 0t30 0t30 0t30 0V90H-90Z`);
      moved(pen, i * 11, 0, {}, () => fill(pen, wave, thin(mix(light, cloud, 0.5), 0.28)));
    }
  }),
  ground(red, (pen, light) =>
    turns(9, (turn) =>
      moved(pen, 0, 0, { turn }, () => fill(pen, polygon([0, 0], [-16, -90], [16, -90]), thin(light, 0.45))),
    ),
  ),
  ground(violet, (pen) => {
    for (const [x, y, size] of [
      [-46, -34, 9],
      [38, -48, 7],
      [52, 14, 10],
      [-56, 24, 6],
      [-18, 58, 8],
      [24, 56, 6],
    ]) {
      fill(pen, star(x, y, size), thin("#fff3c8", 0.75));
    }
  }),
  ground(leaf, (pen, light) => {
    // Two opposite quarters, upper right and lower left, are tinted, and the other two keep the
    // bare enamel.
    for (const [x, y] of [
      [0, -90],
      [-90, 0],
    ]) {
      fill(pen, box(x, y, 90, 90), thin(light, 0.4));
    }
  }),
];

/** A ring of metal that leaves the middle free. */
const frame = (metal: readonly string[], ornament: (pen: Pen) => void): Picture =>
  around((pen) => {
    // The ornament goes under the ring, which hides its inner ends: a tooth begins 72 from the
    // middle, while the dark line covers from 71.5 to 84.5.
    ornament(pen);
    const ring = oval(0, 0, RADIUS);
    line(pen, ring, 13, thin("#1d0f06", 0.85));
    rim(pen, ring, 10, metal);
  });

const SILVER = ["#ffffff", "#c9d8dc", "#7f979e", "#51666d"];
const COPPER = ["#ffd9b0", "#d98a52", "#94502a", "#5f2f17"];
const BRASS = ["#fff0bd", "#e3ab4a", "#9a6420", "#6e430f"];

const frames = [
  frame(BRASS, () => {}),
  frame(SILVER, (pen) =>
    turns(12, (turn) =>
      moved(pen, 0, 0, { turn }, () => {
        const tooth = box(-9, -92, 18, 20, 3);
        fill(pen, tooth, ["#e5eef0", "#7f979e"]);
        line(pen, tooth, 2, "#33454b");
      }),
    ),
  ),
  frame(COPPER, (pen) =>
    turns(8, (turn) =>
      moved(pen, 0, 0, { turn }, () => {
        const flame = path("M-15 -76Q-14 -90 0 -95Q-3 -86 8 -84Q15 -80 14 -72Z");
        fill(pen, flame, ["#ffe08a", "#e8703c"]);
        line(pen, flame, 2, "#6a2a16");
      }),
    ),
  ),
  frame(BRASS, (pen) => {
    // The two sides mirror each other, as side turns both the angle and the curve round. Each has
    // eight leaves, from 168 degrees up to 168 - 7 * 18 = 42, so the top of the wreath stays open.
    for (const side of [-1, 1]) {
      for (let i = 0; i < 8; i++) {
        moved(pen, 0, 0, { turn: side * (168 - i * 18) }, () => {
          const blade = path(`M0 -80Q${side * 15} -86 ${side * 4} -96Q${side * -9} -92 0 -80Z`);
          fill(pen, blade, ["#b9e08c", "#4f8a4a"]);
          line(pen, blade, 1.6, "#234a2a");
        });
      }
    }
  }),
];

const figures: [EmblemName, string][] = [
  ["ship", paper],
  ["lantern", gold],
  ["anchor", cloud],
  ["crown", gold],
];

const studies: [EmblemName, string][] = [
  ["sword", cloud],
  ["heart", red],
  ["shield", gold],
];

/**
 * Names count from 1 and arrays from 0. The ranges below take their end from the length of the
 * array, so number - 1 always finds a picture.
 */
const nth = (pictures: readonly Picture[]) => (number: number) => pictures[number - 1];

const taskCard = like("card", 96, 96);

export const guild: Pictures = inFolder("res/guild", {
  image8: icon("flag", red, 64),
  ...numbered("logo_bg_#", 1, grounds.length, nth(grounds)),
  ...numbered("logo_frame_#", 1, frames.length, nth(frames)),
  ...numbered("logo_icon_#", 1, figures.length, (n) => icon(...figures[n - 1], 128)),
  ...numbered("tech_#", 1, studies.length, (n) => icon(...studies[n - 1], 80)),
  renwubeijing: taskCard,
  renwubeijingxuanzhong: layers(96, 96, [taskCard], [like("cardOn", 96, 96)]),
  tubiaobeijing: like("slot", 96, 96),
  xuanzhong: like("cardOn", 108, 108),
});
