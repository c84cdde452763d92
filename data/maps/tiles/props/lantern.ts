/*
 * Paints one hanging lantern for other props to place, with x and y at the top of its paper body.
 * The glow goes down first, then the body and its inner light, and the two caps cover the body's
 * ends.
 */
import type { Pen } from "../../../art/paint/brush.ts";
import { darker, fill, inside, lighter, line, spot, thin } from "../../../art/paint/brush.ts";
import { box, oval, path } from "../../../art/paint/shapes.ts";

/** A paper lantern with a spirit's light in it. */
export function lantern(pen: Pen, x: number, y: number, size = 1, color = "#e8603c") {
  spot(pen, x, y + 13 * size, 46 * size, thin("#ffcf7a", 0.5));
  line(pen, path(`M${x} ${y - 8 * size}v${8 * size}`), 1.4, "#3a2417");
  const body = oval(x, y + 13 * size, 11 * size, 12.5 * size);
  fill(pen, body, [lighter(color, 0.25), color, darker(color, 0.2)]);
  inside(pen, body, () => {
    spot(pen, x, y + 14 * size, 13 * size, thin("#fff2b8", 0.95));
    // Math.abs keeps the radius positive, giving nested ovals 7.2 and 2.4 wide to each side at
    // size 1.
    for (const rib of [-6, -2, 2, 6])
      line(pen, oval(x, y + 13 * size, Math.abs(rib) * 1.2 * size, 12.5 * size), 0.8, thin("#8c2b24", 0.4));
  });
  fill(pen, box(x - 6 * size, y - 1 * size, 12 * size, 3.4 * size, 1), "#c9963e");
  fill(pen, box(x - 6 * size, y + 23.6 * size, 12 * size, 3.4 * size, 1), "#c9963e");
  line(pen, path(`M${x} ${y + 27 * size}v${9 * size}`), 2 * size, "#e9b44c");
}
