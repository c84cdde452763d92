/*
 * Describes the ruin as a Terrain of old masonry, with wheels, glowing slits and slabs as details.
 * Its edges get a ledge with brass and moss, its tops grass, and its undersides chains and broken
 * stones. The moss and the grass share one wave, hem, so both thin out by the same measure. Random
 * values come from fixed seeds and are drawn in a fixed order, whichever places are then painted.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { fill, halo, innerHalo, line, spot, thin } from "../../art/paint/brush.ts";
import { rim } from "../../art/paint/materials.ts";
import type { Shape } from "../../art/paint/shapes.ts";
import { box, oval, path } from "../../art/paint/shapes.ts";
import { gear } from "./gear.ts";
import { masonry } from "./masonry.ts";
import { seeded, wave } from "./noise.ts";
import type { Terrain } from "./Terrain.ts";
import { EAST, NORTH, PERIOD, placesOf, SOUTH, TILE, WEST } from "./Terrain.ts";

const SIZE = PERIOD * TILE;

const texture = (pen: Pen) =>
  masonry(pen, {
    stones: ["#7f9296", "#8a9a97", "#748990", "#8f9c93"],
    mortar: "#36494f",
    patina: "#5f8a8c",
    seed: 23,
  });

/**
 * Returns a painter for one wheel size. The dark disc, 3 wider than the wheel, is laid first and
 * reads as the hole in which it sits.
 */
const wheel = (radius: number, teeth: number) => (pen: Pen) => {
  halo(pen, oval(0, 0, radius + 4), thin("#0e1d22", 0.8), 3);
  fill(pen, oval(0, 0, radius + 3), "#20343b");
  gear(pen, 0, 0, radius, teeth);
};

/** A slit in which the old light still burns. */
function slit(pen: Pen) {
  const gap = box(-6, -20, 12, 40, 6);
  spot(pen, 0, 0, 28, thin("#9ff0ee", 0.5));
  fill(pen, gap, ["#dffcf8", "#67c9cf", "#1f6f80"]);
  line(pen, gap, 4, ["#dfe4d2", "#78908f"]);
}

/** A slab with the sign of the clockmakers. */
function slab(pen: Pen) {
  const shape = box(-22, -22, 44, 44, 5);
  fill(pen, shape, ["#a9b8b0", "#7f9492"]);
  innerHalo(pen, shape, thin("#182a31", 0.6), 4, -1.5, -2);
  line(pen, oval(0, 0, 13), 2.4, "#4b6167");
  line(pen, path("M0 -13V0L9 6"), 2.4, "#4b6167");
}

const details = [wheel(21, 10), wheel(14, 9), wheel(18, 11), slit, slab];

const hem = wave(9, SIZE);

function edges(pen: Pen, shape: Shape, around: readonly boolean[], x: number, y: number) {
  innerHalo(pen, shape, thin("#0c1a20", 0.7), 12, -2, -5);
  line(pen, shape, 2.4, thin("#14232a", 0.85));
  if (!around[SOUTH]) innerHalo(pen, shape, thin("#1d3d55", 0.5), 14, 0, -12);
  if (around[NORTH]) return;
  // A ledge of dressed stone with a brass strip and moss on it.
  const left = around[WEST] ? x - 8 : x;
  const width = TILE + (around[WEST] ? 8 : 0) + (around[EAST] ? 8 : 0);
  const ledge = box(left, y, width, 17, 4);
  halo(pen, ledge, thin("#081318", 0.75), 4, 0, 4);
  fill(pen, ledge, ["#dfe4d2", "#b9c6bb", "#8b9f9c"]);
  pen.fillStyle = thin("#5a7276", 0.7);
  // Only tiles at an even column get a joint, so the dressed stones look two tiles long. This
  // needs x to be a multiple of TILE.
  if ((x / TILE) % 2 === 0) pen.fillRect(x - 0.7, y + 2, 1.4, 11);
  pen.fillStyle = "#8f5c1f";
  pen.fillRect(left, y + 12, width, 4);
  pen.fillStyle = "#e9b44c";
  pen.fillRect(left, y + 12, width, 1.6);
  for (let at = x - 2; at < x + TILE + 2; at += 2) {
    // The wave sets how far the moss hangs: 0.5 gives 3.5, and values up to 1/9 give none. The
    // strips are 3.4 wide at a step of 2, so they overlap into one fringe.
    const depth = hem(at) * 9 - 1;
    if (depth <= 0) continue;
    fill(pen, box(at - 1.6, y - 1, 3.4, depth + 3, 1.6), ["#a7cf6b", "#5d9b58"]);
  }
}

function tufts(pen: Pen, left: number, right: number, y: number) {
  const next = seeded(41);
  const bottom = y + TILE;
  for (let i = 3; i < SIZE; i += 4) {
    const [height, lean] = [4 + next() * 11, next() * 6 - 3];
    // Just above the 1/9 at which moss begins. The check follows the random draws, so a bare spot
    // does not shift the blades after it.
    if (hem(i) < 0.12) continue;
    for (const at of placesOf(i, left + 3, right - 3)) {
      const blade = path(
        `M${at - 1.8} ${bottom + 1}Q${at} ${bottom - height * 0.5} ${at + lean} ${bottom - height}Q${at + 1.6} ${bottom - height * 0.4} ${at + 2} ${bottom + 1}Z`,
      );
      fill(pen, blade, ["#b4d878", "#4f8d58"]);
    }
  }
}

function roots(pen: Pen, x: number, y: number) {
  const next = seeded(53);
  for (let at = 0; at < SIZE; at += 20) {
    const [length, kind] = [12 + next() * 30, next()];
    // The loop goes over the whole period and draws two values at each step before it skips, so a
    // spot gets the same root whichever tile is being painted.
    if (at < x || at >= x + TILE) continue;
    const middle = at + 10;
    // Below 0.5 hangs a chain, below 0.12 also with a ring at its end; from 0.5 to 0.8 a broken
    // stone, and above that nothing.
    if (kind < 0.5) {
      // A length of 28 gives 4 links, 6.4 apart, and the ring would hang at y + 30.6.
      const links = Math.round(length / 7);
      for (let i = 0; i < links; i++)
        line(pen, oval(middle, y + 3 + i * 6.4, i % 2 ? 1 : 2.4, 3.6), 1.4, i % 2 ? "#8f6a2d" : "#c99a45");
      if (kind < 0.12) rim(pen, oval(middle, y + links * 6.4 + 5, 4.5), 2);
    } else if (kind < 0.8) {
      fill(pen, path(`M${middle - 8} ${y - 1}h16l-3 ${length * 0.35}l-5 ${length * 0.2}l-4 ${-length * 0.25}Z`), [
        "#5d7076",
        "#42565d",
      ]);
    }
  }
}

/** Masonry of the old clockmakers, with wheels still in it. */
export const ruin: Terrain = { name: "ruin", texture, details, edges, tufts, roots };
