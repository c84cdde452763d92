/*
 * Paints wide views from the scenery of the game maps. Each entry in the table names a sky, a
 * land, a terrain and things to stand on it; `landscape` scales a fixed stage to the wanted size
 * and paints these from back to front. The ground comes last, from a texture that is painted once
 * per terrain and then repeated.
 */
import type { Canvas } from "@napi-rs/canvas";
import { createCanvas } from "@napi-rs/canvas";
import { backgrounds } from "../maps/backgrounds/scenes.ts";
import { props, terrains } from "../maps/tiles/index.ts";
import type { Around, Terrain } from "../maps/tiles/Terrain.ts";
import { PERIOD, shapeAround, TILE } from "../maps/tiles/Terrain.ts";
import type { Picture } from "./Picture.ts";
import { picture } from "./Picture.ts";
import type { Pen } from "./paint/brush.ts";
import { inside, moved } from "./paint/brush.ts";
import { box } from "./paint/shapes.ts";

/** A place as one meets it there: its sky, its land, and what stands on its ground, by the share of the width. */
interface Landscape {
  /**
   * Names two layers, the sky itself and the islands floating in it, while `land` is a full layer
   * name.
   */
  sky: string;
  land: string;
  terrain: keyof typeof terrains;
  things: [name: keyof typeof props, x: number][];
}

/**
 * All places are reckoned on this stage; only the final scale knows the real size.
 */
const WIDTH = 1800;
const HEIGHT = 900;
/** Of the ground, from the top. */
const FLOOR = 745;
const OPEN_ABOVE: Around = [false, false, false, true, true, true, true, true];

const landscapes = {
  harbour: {
    sky: "harbour",
    land: "town_harbour",
    terrain: "quay",
    things: [
      ["blossom", 0.03],
      ["gateway", 0.16],
      ["lanternPost", 0.31],
      ["teahouse", 0.45],
      ["fruitStall", 0.6],
      ["clockTower", 0.72],
      ["windship", 0.88],
    ],
  },
  meadow: {
    sky: "meadow",
    land: "hills_meadow",
    terrain: "island",
    things: [
      ["wishTree", 0.17],
      ["signpost", 0.37],
      ["meadowFlowers", 0.46],
      ["maple", 0.57],
      ["bush", 0.66],
      ["windmill", 0.82],
      ["meadowFlowers", 0.96],
    ],
  },
  ruins: {
    sky: "ruins",
    land: "ruins_ruins",
    terrain: "ruin",
    things: [
      ["towerRuin", 0.1],
      ["crystals", 0.23],
      ["columnBroken", 0.31],
      ["greatWheel", 0.46],
      ["spiritLamp", 0.6],
      ["arch", 0.73],
      ["guardian", 0.91],
    ],
  },
  night: {
    sky: "night",
    land: "town_night",
    terrain: "quay",
    things: [
      ["blossom", 0.04],
      ["houseGreen", 0.19],
      ["lanternPost", 0.32],
      ["lanternRope", 0.47],
      ["teaStall", 0.6],
      ["clockTower", 0.72],
      ["houseRed", 0.89],
    ],
  },
  storm: {
    sky: "storm",
    land: "hills_storm",
    terrain: "island",
    things: [
      ["pine", 0.08],
      ["windmill", 0.24],
      ["lanternPost", 0.38],
      ["boulders", 0.5],
      ["crystals", 0.62],
      ["shrine", 0.78],
      ["pine", 0.93],
    ],
  },
  grove: {
    sky: "ruins",
    land: "ruins_ruins",
    terrain: "island",
    things: [
      ["pine", 0.06],
      ["glowcaps", 0.17],
      ["shrine", 0.29],
      ["bamboo", 0.4],
      ["wishTree", 0.62],
      ["glowcaps", 0.82],
      ["pine", 0.93],
    ],
  },
} satisfies Record<string, Landscape>;

export type LandscapeName = keyof typeof landscapes;

const SIDE = PERIOD * TILE;
const FINENESS = 1.5;
/**
 * Keyed by the terrain object and kept as long as the program runs, so landscapes on the same
 * terrain share one texture.
 */
const textures = new Map<Terrain, Canvas>();

function textureOf(terrain: Terrain): Canvas {
  let canvas = textures.get(terrain);
  if (!canvas) {
    // Held finer than the stage by `FINENESS` and drawn back at `SIDE`, so it stays sharp when a
    // picture is scaled up a little.
    textures.set(terrain, (canvas = createCanvas(SIDE * FINENESS, SIDE * FINENESS)));
    const pen = canvas.getContext("2d");
    pen.scale(FINENESS, FINENESS);
    terrain.texture(pen);
  }
  return canvas;
}

function ground(pen: Pen, terrain: Terrain) {
  // The clip leaves the 155 below the floor line and cuts the last texture where it runs past the
  // right edge.
  inside(pen, box(0, 0, WIDTH, HEIGHT - FLOOR), () => {
    for (let x = 0; x < WIDTH; x += SIDE) pen.drawImage(textureOf(terrain), x, 0, SIDE, SIDE);
  });
  for (let x = 0; x < WIDTH; x += TILE) {
    const shape = shapeAround(OPEN_ABOVE, x, 0, 12);
    // Clipped to the cell and to its shape, so that no edge spills into the neighbouring tile.
    inside(pen, box(x, 0, TILE, TILE), () => inside(pen, shape, () => terrain.edges(pen, shape, OPEN_ABOVE, x, 0)));
  }
  for (let x = 0; x < WIDTH; x += SIDE) moved(pen, x, 0, {}, () => terrain.tufts?.(pen, 0, SIDE, -TILE));
}

/** Fills a picture of any shape; what it hasn't room for is cut off at the sides or above. */
export const landscape = (name: LandscapeName, width: number, height: number): Picture =>
  picture(width, height, (pen) => {
    const { sky, land, terrain, things }: Landscape = landscapes[name];
    // The larger ratio fills both sides. A picture of 900 by 900 has 0.5 and 1, takes 1 and loses
    // 450 at each side; one of 1800 by 450 loses its upper 450, as the stage is held at the
    // bottom.
    const scale = Math.max(width / WIDTH, height / HEIGHT);
    pen.translate((width - WIDTH * scale) / 2, height - HEIGHT * scale);
    pen.scale(scale, scale);
    for (const layer of [`sky_${sky}`, `islands_${sky}`, land]) backgrounds[`${layer}.webp`].draw(pen, WIDTH, HEIGHT);
    // From here y 0 is the floor, which both the things and `ground` count on.
    pen.translate(0, FLOOR);
    // Things stand 2 below the floor line, and the ground painted after them covers their feet. A
    // share of 0.03 puts one at x 54.
    for (const [thing, x] of things) moved(pen, x * WIDTH, 2, {}, () => props[thing].draw(pen));
    ground(pen, terrains[terrain]);
  });
