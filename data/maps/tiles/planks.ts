import type { Pen } from "../../art/paint/brush.ts";
import { darker, fill, halo, innerHalo, lighter, line, mix, thin } from "../../art/paint/brush.ts";
import { box, oval, path } from "../../art/paint/shapes.ts";
import { seeded } from "./noise.ts";
import { TILE } from "./Terrain.ts";

/** A tile of something that is walked on and jumped through. */
export interface Planks {
  name: string;
  /** `hasLeft` and `hasRight` tell whether it goes on there; `column` varies the look. */
  draw(pen: Pen, hasLeft: boolean, hasRight: boolean, column: number): void;
  /** A tile of the post below its end, around the pen's zero point. Every other one has a `joint`. */
  post(pen: Pen, joint: boolean): void;
}

const WOOD = ["#b98352", "#a87446", "#c2905e", "#9d6c42"];

/** `width` is that of the post without its dark outline. */
function pole(pen: Pen, width: number, outline: string, colors: string[]) {
  pen.fillStyle = outline;
  pen.fillRect(-width / 2 - 1.3, -1, width + 2.6, TILE + 2);
  const round = pen.createLinearGradient(-width / 2, 0, width / 2, 0);
  for (const [i, color] of colors.entries()) round.addColorStop(i / (colors.length - 1), color);
  pen.fillStyle = round;
  pen.fillRect(-width / 2, -1, width, TILE + 2);
}

/** A strut from the post to the beam, so that what stands above looks carried. */
function strut(pen: Pen, x: number, mirrored: boolean, [outline, ...colors]: string[]) {
  const way = path(`M${x} 57L${mirrored ? x - 40 : x + 40} 17`);
  line(pen, way, 9.6, outline);
  line(pen, way, 7, colors);
}

/** Boards on a beam, held by ropes and brackets. */
export const boardwalk: Planks = {
  name: "boardwalk",
  draw(pen, hasLeft, hasRight, column) {
    const next = seeded(column + 71);
    const left = hasLeft ? -2 : 3;
    const right = hasRight ? TILE + 2 : TILE - 3;
    const wood = ["#33200f", "#a77246", "#6f4629"];
    if (!hasLeft) strut(pen, 12, false, wood);
    if (!hasRight) strut(pen, TILE - 12, true, wood);
    const beam = box(left, 11, right - left, 9, 3);
    halo(pen, beam, thin("#0c0907", 0.5), 4, 0, 4);
    fill(pen, beam, ["#7a4f30", "#4c2f1d"]);
    for (let x = 0; x < TILE; x += 20) {
      const color = WOOD[Math.floor(next() * WOOD.length)];
      const from = Math.max(left, x) + 0.8;
      const board = box(from, 0, Math.min(right, x + 20) - from - 0.8, 13, 2.5);
      fill(pen, board, [lighter(color, 0.28), color, darker(color, 0.3)]);
      innerHalo(pen, board, thin("#fff0cf", 0.45), 1.5, 0.8, 1.2);
      line(pen, path(`M${from + 3} ${4 + next() * 3}h${8 + next() * 5}`), 0.8, thin("#5b3a20", 0.55));
      for (const nail of [4, 15]) fill(pen, oval(x + nail, 2.6, 0.9), thin("#2c1a0e", 0.7));
    }
    if (column % 2 === 0 && hasLeft && hasRight) {
      line(pen, path("M-2 20q32 18 64 0"), 2.6, "#4a3420");
      line(pen, path("M-2 19.4q32 18 64 0"), 1.4, "#d9c396");
    }
  },
  post(pen, joint) {
    pole(pen, 13, "#33200f", ["#b07c4e", "#8a5a37", "#573620"]);
    if (!joint) return;
    for (const y of [25, 29, 33]) line(pen, path(`M-7.5 ${y}l15 -2`), 3, ["#e6d2a4", "#a98c5c"]);
  },
};

/** A brass grating of the old machines. */
export const grating: Planks = {
  name: "grating",
  draw(pen, hasLeft, hasRight, column) {
    const left = hasLeft ? -2 : 2;
    const right = hasRight ? TILE + 2 : TILE - 2;
    const iron = ["#0f2026", "#7f9a94", "#3b555a"];
    if (!hasLeft) strut(pen, 9, false, iron);
    if (!hasRight) strut(pen, TILE - 9, true, iron);
    const frame = box(left, 0, right - left, 16, 3);
    halo(pen, frame, thin("#0a1418", 0.55), 4, 0, 4);
    fill(pen, frame, ["#f4cf7f", "#c28a36", "#7c4f1a"]);
    for (let x = 6; x < TILE - 2; x += 12) fill(pen, box(x, 5.5, 7, 6.5, 2), ["#1c2f35", "#2e4a50"]);
    innerHalo(pen, frame, thin("#fff6d2", 0.6), 1.6, 1, 1.4);
    if (column % 3 === 1) {
      for (let i = 0; i < 4; i++)
        line(pen, oval(30, 20 + i * 6, i % 2 ? 1 : 2.3, 3.4), 1.3, mix("#c99a45", "#3b4b42", i / 5));
    }
  },
  post(pen, joint) {
    pole(pen, 11, "#0f2026", ["#7f9a94", "#4f6a6b", "#2b4148"]);
    if (joint) fill(pen, box(-9, 24, 18, 11, 3), ["#f4cf7f", "#c28a36", "#7c4f1a"]);
  },
};
