import type { BVH } from "./BVH.ts";
import type { BVHBranch } from "./BVHBranch.ts";
import { Result } from "./Result.ts";
import type { SimpleBody } from "./SAT.ts";
import { SAT } from "./SAT.ts";

export type BodyType = "circle" | "polygon" | "point" | "composite";

/** A shape in the world. Positions are world pixels, y grows downwards, angles are radians. */
export abstract class Body {
  abstract x: number;
  abstract y: number;

  /** Collision tags that the game's queries look for. */
  tag = 0;
  /** Whoever the shape belongs to: an actor, a platform, or the slot of a skeleton. */
  data: any = undefined;

  readonly _polygon: boolean = false;
  readonly _composite: boolean = false;

  _bvh?: BVH = undefined;
  _bvh_parent?: BVHBranch = undefined;
  readonly _bvh_branch = false;
  _bvh_padding: number;
  _bvh_min_x = 0;
  _bvh_min_y = 0;
  _bvh_max_x = 0;
  _bvh_max_y = 0;

  constructor(
    readonly type: BodyType,
    public padding = 0,
  ) {
    this._bvh_padding = padding;
  }

  static createResult(): Result {
    return new Result();
  }

  createResult(): Result {
    return new Result();
  }

  /** Whether the two overlap. `aabb` false skips the quick test of their boxes, so that shapes that touch collide. */
  collides(target: Body, result?: Result, aabb = true): boolean {
    if (this._composite) {
      for (const part of this.parts) if (part.collides(target, result, aabb)) return true;
      return false;
    }
    if (target._composite) {
      for (const part of target.parts) if (this.collides(part, result, aabb)) return true;
      return false;
    }
    return SAT(this as unknown as SimpleBody, target as unknown as SimpleBody, result, aabb);
  }

  /** What a composite body consists of. */
  protected get parts(): readonly Body[] {
    return [];
  }

  /** Appends the bodies of the same collision system whose boxes lie at this one's. */
  potentials(results: Body[]): Body[] {
    if (!this._bvh) throw new Error("Body does not belong to a collision system");
    return this._bvh.potentials(results, this);
  }

  remove() {
    this._bvh?.remove(this);
  }
}
