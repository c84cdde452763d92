/*
 * Describes the quay as a Terrain: a masonry texture, three small details, the dressing of exposed
 * edges, and grass. The texture fills a square of PERIOD tiles, while edges works on one tile at x
 * and y and tufts on a stretch from left to right. The seeds are fixed or taken from x, so that
 * repeated painting gives the same picture.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, halo, innerHalo, line, spot, thin } from "../../art/paint/brush.ts";
import type { Shape } from "../../art/paint/shapes.ts";
import { box, oval, path } from "../../art/paint/shapes.ts";
import { masonry } from "./masonry.ts";
import { seeded } from "./noise.ts";
import { lantern } from "./props/lantern.ts";
import type { Terrain } from "./Terrain.ts";
import { EAST, NORTH, PERIOD, placesOf, SOUTH, TILE, WEST } from "./Terrain.ts";

const SIZE = PERIOD * TILE;
const PAVING = 20;

const texture = (pen: Pen) => {
  masonry(pen, {
    stones: ["#b79f7e", "#a8937a", "#bfa887", "#9c8a74"],
    mortar: "#57463a",
    patina: "#8d8a80",
    seed: 61,
  });
  // Names, talk and buttons lie over it.
  pen.fillStyle = thin("#7d6c5a", 0.55);
  pen.fillRect(0, 0, SIZE, SIZE);
};

/** A niche with a lantern. */
function niche(pen: Pen) {
  const opening = path("M-17 24V-6Q-17 -24 0 -24Q17 -24 17 -6V24Z");
  fill(pen, opening, ["#3a2420", "#5b3526"]);
  line(pen, opening, 4, ["#d9c39a", "#8f7a5e"]);
  lantern(pen, 0, -9, 0.72);
}

/** The round window of a store room. */
function porthole(pen: Pen) {
  spot(pen, 0, 0, 28, thin("#ffd88a", 0.45));
  fill(pen, oval(0, 0, 15), ["#fff0bd", "#f0a64c"]);
  line(pen, path("M-15 0h30M0 -15v30"), 2.4, "#6b3f27");
  // The ring is 5 wide around a radius of 16 and comes last, so it covers the ends of the
  // crossbars at 15.
  line(pen, oval(0, 0, 16), 5, ["#f3cd7c", "#8f5c1f"]);
}

/** A slab with the harbour's cloud on it. */
function cloudSlab(pen: Pen) {
  const shape = box(-25, -18, 50, 36, 5);
  fill(pen, shape, ["#d8c7a4", "#a99471"]);
  innerHalo(pen, shape, thin("#2a1d15", 0.55), 4, -1.5, -2);
  line(pen, path("M-17 8h32M-13 8a6 6 0 0 1 3 -11a9 9 0 0 1 17 -1a6 6 0 0 1 5 12"), 2.6, "#735c43");
}

function edges(pen: Pen, shape: Shape, around: readonly boolean[], x: number, y: number) {
  innerHalo(pen, shape, thin("#1b100d", 0.7), 12, -2, -5);
  line(pen, shape, 2.4, thin("#24160f", 0.85));
  if (!around[SOUTH]) innerHalo(pen, shape, thin("#3d3f63", 0.5), 14, 0, -12);
  // Paving belongs only on a top edge, so a tile with a neighbour to the north stops here.
  if (around[NORTH]) return;
  // Towards a neighbour the paving runs 8 past the tile, so that the slabs join without a gap. At
  // an open end it juts out by 3.
  const left = around[WEST] ? x - 8 : x - 3;
  const right = around[EAST] ? x + TILE + 8 : x + TILE + 3;
  const paving = box(left, y, right - left, PAVING, 3);
  halo(pen, paving, thin("#160d0a", 0.75), 5, 0, 5);
  fill(pen, paving, ["#f3e7cb", "#d7c29b", "#a58b68"]);
  const next = seeded(x);
  // One seam lies on the tile's left edge, the other 22 to 37 further on, for random values from 0
  // up to 1.
  for (const seam of [0, 22 + Math.floor(next() * 16)]) {
    line(pen, path(`M${x + seam} ${y + 2}v${PAVING - 4}`), 1.5, thin("#6b543d", 0.75));
    line(pen, path(`M${x + seam + 1.6} ${y + 3}v${PAVING - 7}`), 1, thin("#fffaf0", 0.6));
  }
  pen.fillStyle = "#8e3f30";
  pen.fillRect(left, y + PAVING, right - left, 5);
  pen.fillStyle = "#d97a50";
  pen.fillRect(left, y + PAVING, right - left, 1.6);
}

/** Grass in a few joints of the paving. */
function tufts(pen: Pen, left: number, right: number, y: number) {
  const next = seeded(67);
  for (let i = 0; i < 5; i++) {
    const place = next() * SIZE;
    for (let blade = 0; blade < 6; blade++) {
      // Drawn before placesOf is asked, so a blade outside the stretch still uses up its two
      // values and the following blades keep their shape.
      const [height, lean] = [4 + next() * 9, next() * 10 - 5];
      for (const at of placesOf(place + blade * 2.4, left + 6, right - 6)) {
        const bottom = y + TILE + 1;
        line(pen, path(`M${at} ${bottom}q0 ${-height * 0.6} ${lean} ${-height}`), 2, ["#b4d878", "#5d9b58"]);
      }
    }
  }
}

/** The paved stone quays of the harbour town. */
export const quay: Terrain = { name: "quay", texture, details: [niche, porthole, cloudSlab], edges, tufts };
