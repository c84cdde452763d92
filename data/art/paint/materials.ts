import { palette } from "../palette.ts";
import type { Pen } from "./brush.ts";
import { fill, halo, innerHalo, inside, line, thin } from "./brush.ts";
import type { Shape } from "./shapes.ts";
import { grow, oval, path, place } from "./shapes.ts";

const BRASS = ["#fff1c0", "#f0c05c", "#c98d34", "#8f5c1f"];

/** A polished brass edge whose middle runs along `shape`. */
export function rim(pen: Pen, shape: Shape, width: number, metal: readonly string[] = BRASS) {
  line(pen, shape, width + 2.5, thin("#2a1708", 0.85));
  line(pen, shape, width, metal);
  if (width < 2.5) return;
  line(pen, grow(shape, width * 0.18), width * 0.22, ["#fffbe6", thin("#ffe9ae", 0.5), thin("#ffe9ae", 0)]);
  line(pen, grow(shape, -width * 0.34), width * 0.18, thin("#5b3810", 0.55));
}

/** Light that lies on the upper half of something smooth. */
export function gloss(pen: Pen, shape: Shape, strength = 0.5) {
  const [left, top, right, bottom] = shape.getBounds();
  const width = right - left;
  const height = bottom - top;
  inside(pen, grow(shape, -Math.min(2, height * 0.06)), () => {
    fill(pen, oval(left + width / 2, top, width * 0.75, height * 0.48), [
      thin("#ffffff", strength),
      thin("#ffffff", strength * 0.15),
    ]);
  });
}

/** Warm paper that is a little darker towards its edges. */
export function paper(pen: Pen, shape: Shape) {
  fill(pen, shape, ["#fffaf0", palette.paper, "#f3e7ca"]);
  innerHalo(pen, shape, thin("#b58a4a", 0.42), 7);
  innerHalo(pen, shape, thin("#ffffff", 0.9), 2, 0, 1);
}

/** Dark glass over the night sky. */
export function glass(pen: Pen, shape: Shape, alpha = 0.9) {
  fill(pen, shape, [thin("#24596a", alpha), thin(palette.night, alpha), thin("#0b242d", alpha)]);
  innerHalo(pen, shape, thin("#7fd0e0", 0.25), 6);
}

/** The shadow of something that lies a little above the ground. */
export const shadow = (pen: Pen, shape: Shape, blur = 5, drop = 3, alpha = 0.5) =>
  halo(pen, shape, thin("#02090c", alpha), blur, 0, drop);

/** A curl of cloud, the world's ornament: about 20 wide, its stem at the zero point, opening to the lower right. */
export function curl(pen: Pen, x: number, y: number, scale: number, turn: number, color: string, mirrored = false) {
  const spiral = place(CURL, x, y, mirrored ? -scale : scale, turn, scale);
  line(pen, spiral, 2 * scale, color);
}

const CURL = path(
  `M0 1 ${Array.from({ length: 29 }, (_, i) => {
    const angle = (i / 28) * Math.PI * 2.9 - Math.PI / 2;
    const radius = 7.5 * (1 - i / 34);
    return `L${9 + Math.cos(angle) * radius} ${8.5 + Math.sin(angle) * radius}`;
  }).join(" ")}`,
);
