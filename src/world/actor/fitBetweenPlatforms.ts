import { Polygon } from "../collision/Polygon.ts";
import type { Actor } from "./Actor.ts";

/** Those whose box is narrower than they are. */
const fitted = new WeakSet<Actor>();

/** Keeps the box of a hero out of the platforms that move through it, so that nobody hits him through them. */
export function fitBetweenPlatforms(actor: Actor) {
  const { x, y, width, height, body, level } = actor;
  if (!(body instanceof Polygon) || (level.dynamicPlatforms.length === 0 && !fitted.has(actor))) return;
  const top = y - height + 1;
  const bottom = y - 1;
  let left = x - width / 2;
  let right = x + width / 2;
  fitted.delete(actor);
  for (const { rect } of level.dynamicPlatforms) {
    if (rect.x >= right || rect.right <= left || rect.y >= bottom || rect.bottom <= top) continue;
    if (rect.x >= left) right = rect.x;
    else left = rect.right;
    fitted.add(actor);
  }
  const points = body.getPoints();
  points[0] = points[6] = left - x;
  points[2] = points[4] = right - x;
  body.updatePointsFromOutside();
}
