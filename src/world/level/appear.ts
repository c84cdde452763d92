import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";

/** The skeleton plays its first animation on appearing and goes on with the second. */
const APPEAR = 0;
const STAND = 1;

/** Lets a door, or the edge of a fight, appear at (x, y) and stay. */
export function appear(skeleton: Skeleton, x: number, y: number) {
  skeleton.pos(x, y);
  skeleton.scale.set(1);
  skeleton.on("stopped", () => !skeleton.destroyed && skeleton.play(STAND, true));
  skeleton.play(APPEAR);
  skeleton.zIndex = 1;
}
