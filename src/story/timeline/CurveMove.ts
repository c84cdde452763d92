import type { Actor } from "../../world/actor/Actor.ts";
import { KinematicSlot, NavigationSlot } from "../../world/actor/slots.ts";
import type { XY } from "../../world/level/Ground.ts";

/** Milliseconds that the actor stands at each point of his curve. */
const POINT_MS = 17;
const POINTS_PER_SECOND = 60;
const DEGREE = 180 / Math.PI;

/** Points of a quadratic curve, as many as there are pictures in `ms`, and its end. */
export function curvePoints(start: XY, control: XY, end: XY, ms: number): XY[] {
  const count = Math.max(1, (ms / 1000) * POINTS_PER_SECOND);
  const points: XY[] = [];
  const mix = (t: number, axis: keyof XY) =>
    (1 - t) ** 2 * start[axis] + 2 * t * (1 - t) * control[axis] + t ** 2 * end[axis];
  for (let i = 0; i <= count; i++) points.push({ x: mix(i / count, "x"), y: mix(i / count, "y") });
  return [...points, end];
}

/** Carries an actor along a curve. He neither falls nor walks meanwhile. */
export class CurveMove {
  private time = 0;

  constructor(
    private readonly actor: Actor,
    private readonly points: readonly XY[],
    private readonly duration: number,
    /** His body follows the slope. */
    private readonly isTurned: boolean,
  ) {
    this.free(false);
  }

  private free(on: boolean) {
    for (const slot of [KinematicSlot, NavigationSlot]) this.actor.enableComp(slot, on);
  }

  /** Answers whether it goes on. */
  update(ms: number): boolean {
    const { actor, points, duration } = this;
    if (actor.dead || actor.isDestroyed) return true;
    const step = Math.round(this.time / POINT_MS);
    this.time += ms;
    if (step >= points.length) {
      this.end();
      return false;
    }
    const at = this.time >= duration ? points.length - 1 : step;
    const { x, y } = points[at];
    actor.setPositionForce(x, y);
    const next = points[at + 1];
    if (this.isTurned && next && (next.x !== x || next.y !== y)) {
      actor.skeletonBody.angle = Math.atan((next.y - y) / (next.x - x)) * DEGREE;
    }
    return true;
  }

  end() {
    if (this.actor.isDestroyed) return;
    this.free(true);
    this.actor.skeletonBody.angle = 0;
  }
}
