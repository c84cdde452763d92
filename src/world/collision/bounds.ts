/*
 * Works out the box around a body, going down through composites to the circles and polygons they
 * hold. `boundsOf` empties one shared record, `include` visits the parts and `grow` widens the
 * record.
 */
import type { Body } from "./Body.ts";
import type { Circle } from "./Circle.ts";
import type { CompositeBody } from "./CompositeBody.ts";
import type { Polygon } from "./Polygon.ts";

export interface Bounds {
  minX: number;
  minY: number;
  maxX: number;
  maxY: number;
}

const bounds: Bounds = { minX: 0, minY: 0, maxX: 0, maxY: 0 };

/** The box around a body as it stands, in a record that the next call fills again. */
export function boundsOf(body: Body): Bounds {
  // Inside out, so the first part sets all four sides. A composite without parts leaves it this
  // way.
  bounds.minX = bounds.minY = Number.POSITIVE_INFINITY;
  bounds.maxX = bounds.maxY = Number.NEGATIVE_INFINITY;
  include(body);
  return bounds;
}

function include(body: Body) {
  if (body._composite) {
    for (const part of (body as CompositeBody).bodies) include(part);
  } else if (body._polygon) {
    const polygon = body as Polygon;
    // The stored box may lag behind a changed position, angle or scale.
    polygon.refresh();
    grow(polygon._min_x, polygon._min_y, polygon._max_x, polygon._max_y);
  } else {
    const { x, y, radius, scale } = body as Circle;
    const size = radius * scale;
    grow(x - size, y - size, x + size, y + size);
  }
}

function grow(minX: number, minY: number, maxX: number, maxY: number) {
  if (minX < bounds.minX) bounds.minX = minX;
  if (minY < bounds.minY) bounds.minY = minY;
  if (maxX > bounds.maxX) bounds.maxX = maxX;
  if (maxY > bounds.maxY) bounds.maxY = maxY;
}
