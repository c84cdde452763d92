/*
 * Walks the bones once and stores where each one ends up, starting from the stored transform of
 * its parent, then paints at most one picture per part with the transform of its bone. A parent
 * therefore has to stand before its children in `bones`.
 */
import type { Pen } from "../art/paint/brush.ts";
import type { Changes, Figure } from "./Figure.ts";

/** Draws a figure in a pose straight from its parts, as sharp as the pen's scale allows. */
export function compose(
  pen: Pen,
  { bones, parts }: Pick<Figure, "bones" | "parts">,
  changes: Changes = {},
  shown: Record<string, string> = {},
) {
  const placed = new Map<string, DOMMatrix>();
  const base = pen.getTransform();
  for (const { name, parent, x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1 } of bones) {
    const change = changes[name] ?? {};
    pen.setTransform(parent === undefined ? base : placed.get(parent)!);
    pen.translate(x + (change.x ?? 0), y + (change.y ?? 0));
    pen.rotate(((rotation + (change.rotation ?? 0)) * Math.PI) / 180);
    pen.scale(scaleX * (change.scaleX ?? 1), scaleY * (change.scaleY ?? 1));
    placed.set(name, pen.getTransform() as DOMMatrix);
  }
  for (const { name, bone, pictures, blendMode } of parts) {
    const picture = shown[name] ?? Object.keys(pictures)[0];
    // An empty string in `shown` hides a part, since only a missing entry falls back to the first
    // picture.
    if (!picture || blendMode) continue;
    pen.save();
    pen.setTransform(placed.get(bone)!);
    pictures[picture](pen);
    pen.restore();
  }
  pen.setTransform(base);
}
