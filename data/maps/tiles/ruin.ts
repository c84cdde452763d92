import type { Pen } from "../../art/paint/brush.ts";
import { darker, fill, halo, innerHalo, inside, lighter, line, mix, thin } from "../../art/paint/brush.ts";
import { rim } from "../../art/paint/materials.ts";
import type { Shape } from "../../art/paint/shapes.ts";
import { box, oval, path } from "../../art/paint/shapes.ts";
import { gear } from "./gear.ts";
import { seeded, wave } from "./noise.ts";
import type { Terrain } from "./Terrain.ts";
import { EAST, NORTH, PERIOD, placesOf, repeated, SOUTH, TILE, WEST } from "./Terrain.ts";

const SIZE = PERIOD * TILE;
const stones = ["#7f9296", "#8a9a97", "#748990", "#8f9c93"];
const mortar = "#36494f";
const ROW = 30;

function brick(pen: Pen, x: number, y: number, width: number, color: string, next: () => number) {
  const shape = box(x + 1.5, y + 1.5, width - 3, ROW - 3, 4);
  fill(pen, shape, [lighter(color, 0.12), color, darker(color, 0.22)]);
  inside(pen, shape, () => {
    for (let i = 0; i < 4; i++) {
      fill(
        pen,
        oval(x + next() * width, y + next() * ROW, 5 + next() * 12, 2 + next() * 5),
        thin(next() < 0.5 ? "#e8f0e6" : "#31454c", 0.1),
      );
    }
    if (next() < 0.3) {
      const at = x + 8 + next() * (width - 16);
      line(
        pen,
        path(`M${at} ${y}l${next() * 8 - 4} 9l${next() * 10 - 5} 7l${next() * 6 - 3} 12`),
        1.1,
        thin("#24363d", 0.7),
      );
    }
  });
  innerHalo(pen, shape, thin("#f1f8ee", 0.4), 1.8, 1.4, 1.4);
  innerHalo(pen, shape, thin("#182a31", 0.45), 2.5, -1.5, -1.8);
}

function texture(pen: Pen) {
  pen.fillStyle = mortar;
  pen.fillRect(0, 0, SIZE, SIZE);
  const next = seeded(23);
  for (let row = 0; row < SIZE / ROW; row++) {
    const start = row % 2 === 0 ? 0 : -ROW;
    for (let x = start; x < start + SIZE; ) {
      const rest = start + SIZE - x;
      const width = rest <= 90 ? rest : 50 + Math.floor(next() * 3) * 15;
      const color = mix(stones[Math.floor(next() * stones.length)], "#5f8a8c", next() * 0.3);
      const seed = Math.floor(next() * 999);
      repeated(pen, () => brick(pen, x, row * ROW, width, color, seeded(seed)));
      x += width;
    }
  }
  // Each within a tile, so that no edge of the ground cuts one in two.
  for (const [column, row, radius] of [
    [1, 1, 21],
    [3, 3, 15],
  ]) {
    const [x, y] = [(column + 0.5) * TILE, (row + 0.5) * TILE];
    halo(pen, oval(x, y, radius + 4), thin("#0e1d22", 0.8), 3);
    fill(pen, oval(x, y, radius + 3), "#20343b");
    gear(pen, x, y, radius, 10);
  }
}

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
  if ((x / TILE) % 2 === 0) pen.fillRect(x - 0.7, y + 2, 1.4, 11);
  pen.fillStyle = "#8f5c1f";
  pen.fillRect(left, y + 12, width, 4);
  pen.fillStyle = "#e9b44c";
  pen.fillRect(left, y + 12, width, 1.6);
  for (let at = x - 2; at < x + TILE + 2; at += 2) {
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
    if (at < x || at >= x + TILE) continue;
    const middle = at + 10;
    if (kind < 0.5) {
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
export const ruin: Terrain = { name: "ruin", texture, edges, tufts, roots };
