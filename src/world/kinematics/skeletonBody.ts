import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { Facing } from "../Consts.ts";
import type { Body } from "../collision/Body.ts";
import { CompositeBody } from "../collision/CompositeBody.ts";
import { Polygon } from "../collision/Polygon.ts";
import { collidersOf, toPoints } from "./ColliderCache.ts";

const SLOT_PREFIX = "body_collider";

/**
 * A body of one polygon for each slot of the skeleton that carries a collider. It follows the pose when refreshed.
 * `scale` is that of whoever carries the skeleton.
 */
export function createColliderFromSK(sk: Skeleton, basename: string, facing: Facing, scale = 1): CompositeBody {
  const colliders = collidersOf(basename);
  const parts: Polygon[] = [];
  for (const name of sk.slotNames) {
    const collider = name.startsWith(SLOT_PREFIX) ? colliders?.[name] : undefined;
    if (!collider) continue;
    const part = new Polygon(0, 0, toPoints(collider));
    part.data = name;
    parts.push(part);
  }
  const body = new CompositeBody(parts, sk.x, sk.y);
  updateCompositeColliderFromSK(sk, basename, body, facing, scale);
  return body;
}

/** Moves the parts to where their slots are now. Any other body is left alone. */
export function updateCompositeColliderFromSK(sk: Skeleton, basename: string, body: Body, facing: Facing, scale = 1) {
  const colliders = collidersOf(basename);
  if (!colliders || !(body instanceof CompositeBody)) return;
  const scaleX = sk.scaleX * facing * scale;
  const scaleY = sk.scaleY * scale;
  for (const part of body.bodies as readonly Polygon[]) {
    const collider = colliders[part.data];
    const slot = sk.slotMatrix(part.data);
    if (!slot) continue;
    const points = part.getPoints();
    for (let i = 0; i < points.length; i += 2) {
      const x = collider[i];
      const y = collider[i + 1];
      points[i] = (slot.a * x + slot.c * y + slot.tx) * scaleX;
      points[i + 1] = (slot.b * x + slot.d * y + slot.ty) * scaleY;
    }
    part.updatePointsFromOutside();
  }
}
