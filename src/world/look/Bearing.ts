import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { KinematicComp } from "../kinematics/KinematicComp.ts";

/** Degrees at full run. */
const LEAN = 5;
const FULL_RUN = 300;
/** Pixels per second of a fall that gives way as far as legs do. */
const HARD_FALL = 1400;
const FASTEST_GIVING = 2.6;

/** A value on a spring: it follows its goal, and swings a little beyond. */
class Spring {
  value = 0;
  speed = 0;

  constructor(
    private readonly strength: number,
    private readonly drag: number,
  ) {}

  step(dt: number, goal: number): number {
    this.speed += ((goal - this.value) * this.strength - this.speed * this.drag) * dt;
    this.value += this.speed * dt;
    return this.value;
  }

  rest() {
    this.value = this.speed = 0;
  }
}

/** How a figure carries its weight: it leans into a run, sways as it stops, and gives way where it lands. */
export class Bearing {
  private readonly lean = new Spring(240, 18);
  private readonly give = new Spring(420, 24);
  private fallSpeed = 0;

  /** `dt` is in seconds. `isFree` says that the figure walks and stands as it likes. */
  update(dt: number, skeleton: Skeleton, { running, jumping, dx, dy }: KinematicComp, isFree: boolean) {
    if (dt <= 0) return;
    const speed = isFree && running ? Math.min(Math.abs(dx) / dt / FULL_RUN, 1) : 0;
    if (jumping) this.fallSpeed = dy / dt;
    else if (this.fallSpeed > 0) {
      this.give.speed = FASTEST_GIVING * Math.min(this.fallSpeed / HARD_FALL, 1);
      this.fallSpeed = 0;
    }
    // Up is negative, so a lean towards the front is too.
    skeleton.skewX = -this.lean.step(dt, speed * LEAN);
    const give = this.give.step(dt, 0);
    skeleton.scale.set(1 + give / 2, 1 - give);
  }

  /** Upright, at once. */
  rest(skeleton?: Skeleton) {
    this.lean.rest();
    this.give.rest();
    this.fallSpeed = 0;
    if (!skeleton || skeleton.destroyed) return;
    skeleton.skewX = 0;
    skeleton.scale.set(1);
  }
}
