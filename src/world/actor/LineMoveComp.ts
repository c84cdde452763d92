import type { XY } from "../level/Ground.ts";
import type { Actor } from "./Actor.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";

export enum LineMoveState {
  /** Once to the last point. */
  none = 0,
  /** From the last point to the first, and on. */
  loop = 1,
  /** Forth and back. */
  table_tennis = 2,
}

/** Which way a cart rolls. */
export enum GardenCartState {
  /** Towards the first point. */
  anti_move = -1,
  none = 0,
  /** Towards the last point. */
  forward_move = 2,
}

/** So near counts as being at a point. */
const NEAR = 5;

/** Takes its actor along a line of points. A cart stands on it until somebody sets it rolling. */
export class LineMoveComp extends ActorComp {
  static override readonly type = ActorComps.LineMove;
  declare readonly actor: Actor;

  gardenCart: readonly [on: boolean, direction: GardenCartState];
  /** The point ahead. */
  private index = 0;
  private isForward = true;

  constructor(
    actor: Actor,
    private readonly points: readonly XY[],
    /** Pixels per second. */
    private speed: number,
    private readonly way: LineMoveState,
    isCart: boolean,
  ) {
    super(actor);
    this.gardenCart = isCart ? [true, GardenCartState.none] : [false, GardenCartState.forward_move];
  }

  setSpeed(speed: number) {
    this.speed = speed;
  }

  setGardenCart(on: boolean, direction: GardenCartState) {
    this.gardenCart = [on, direction];
  }

  override update(dt: number) {
    const { actor, points, speed } = this;
    if (points.length === 0 || speed <= 0) return;
    if (this.isAt(points[this.index]) && !this.goOn()) return;
    const target = points[this.index];
    if (!target) return;
    const way = speed * dt;
    actor.setPosition(actor.x + way * Math.sign(target.x - actor.x), actor.y + way * Math.sign(target.y - actor.y));
    actor.data?.updateTrapPos(actor.x, actor.y);
  }

  private isAt(point?: XY): boolean {
    return point !== undefined && Math.abs(point.x - this.actor.x) < NEAR && Math.abs(point.y - this.actor.y) < NEAR;
  }

  /** Aims at the next point. False for a cart that stands. */
  private goOn(): boolean {
    const last = this.points.length - 1;
    if (this.gardenCart[0]) return this.roll(last);
    if (this.way === LineMoveState.none) this.index++;
    else if (this.way === LineMoveState.loop) this.index = this.index === last ? 0 : this.index + 1;
    else if (this.way === LineMoveState.table_tennis) {
      // Each end is aimed at once more before the way back.
      const next = this.index + (this.isForward ? 1 : -1);
      if (next < 0 || next > last) this.isForward = !this.isForward;
      else this.index = next;
    }
    return true;
  }

  private roll(last: number): boolean {
    const next = this.index + Math.sign(this.gardenCart[1]);
    if (next === this.index) return false;
    if (next < 0 || next > last) {
      this.setGardenCart(true, GardenCartState.none);
      return false;
    }
    this.index = next;
    return true;
  }
}
