import type { Actor } from "../../world/actor/Actor.ts";

/** Where a slot of an actor's figure is in the world. Nothing before it has loaded, or without such a slot. */
export function slotPlace({ skeleton, skeletonBody: { x, y, scale } }: Actor, slot: string) {
  const matrix = skeleton?.slotMatrix(slot);
  return matrix && { x: x + matrix.tx * scale.x, y: y + matrix.ty * scale.y };
}
