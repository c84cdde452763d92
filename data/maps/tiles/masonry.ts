/*
 * Fills the square of a repeating texture with rows of worn stones on mortar. `masonry` chooses
 * widths and colours from one seeded source and gives each `brick` a seed of its own for its
 * stains and cracks. Stones that cross the border are repeated on the far side.
 */
import type { Pen } from "../../art/paint/brush.ts";
import { darker, fill, innerHalo, inside, lighter, line, mix, thin } from "../../art/paint/brush.ts";
import { box, oval, path } from "../../art/paint/shapes.ts";
import { seeded } from "./noise.ts";
import { PERIOD, repeated, TILE } from "./Terrain.ts";

const SIZE = PERIOD * TILE;
const ROW = 30;

export interface Masonry {
  stones: readonly string[];
  mortar: string;
  /** What age has mixed into the stones. */
  patina: string;
  seed: number;
}

function brick(pen: Pen, x: number, y: number, width: number, color: string, mortar: string, next: () => number) {
  const shape = box(x + 1.5, y + 1.5, width - 3, ROW - 3, 4);
  fill(pen, shape, [lighter(color, 0.12), color, darker(color, 0.22)]);
  inside(pen, shape, () => {
    for (let i = 0; i < 4; i++) {
      fill(
        pen,
        oval(x + next() * width, y + next() * ROW, 5 + next() * 12, 2 + next() * 5),
        thin(next() < 0.5 ? "#f4f0e0" : mortar, 0.1),
      );
    }
    if (next() < 0.3) {
      const at = x + 8 + next() * (width - 16);
      line(
        pen,
        path(`M${at} ${y}l${next() * 8 - 4} 9l${next() * 10 - 5} 7l${next() * 6 - 3} 12`),
        1.1,
        thin(darker(mortar, 0.4), 0.7),
      );
    }
  });
  innerHalo(pen, shape, thin("#f8f6ea", 0.4), 1.8, 1.4, 1.4);
  innerHalo(pen, shape, thin(darker(mortar, 0.5), 0.45), 2.5, -1.5, -1.8);
}

/** Rows of stones of different widths, as the inside of a terrain. */
export function masonry(pen: Pen, { stones, mortar, patina, seed }: Masonry) {
  pen.fillStyle = mortar;
  pen.fillRect(0, 0, SIZE, SIZE);
  const next = seeded(seed);
  for (let row = 0; row < SIZE / ROW; row++) {
    // Odd rows start 30 pixels further left, so that their joints don't line up with the row above
    // at the border.
    const start = row % 2 === 0 ? 0 : -ROW;
    for (let x = start; x < start + SIZE; ) {
      const rest = start + SIZE - x;
      // Widths are 50, 65 or 80 until at most 90 pixels remain, which the last stone takes whole:
      // 80 and 80 leave 80. Each row thus fills exactly 240 and closes on itself.
      const width = rest <= 90 ? rest : 50 + Math.floor(next() * 3) * 15;
      const color = mix(stones[Math.floor(next() * stones.length)], patina, next() * 0.3);
      const own = Math.floor(next() * 999);
      // A new source per copy keeps the stains equal on both sides of the border.
      repeated(pen, () => brick(pen, x, row * ROW, width, color, mortar, seeded(own)));
      x += width;
    }
  }
}
