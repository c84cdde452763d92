/*
 * A types-only view of a world: its running flag, its actors and two skeleton pools, none
 * reassignable through it.
 */
import type { MovingActor } from "../actor/MovingActor.ts";
import type { SimpleSkeletonPool } from "./SimpleSkeletonPool.ts";

/** What effects ask of their world. */
export interface EffectWorld {
  readonly running: boolean;
  readonly actors: readonly MovingActor[];
  readonly topSFXSKPool: SimpleSkeletonPool;
  readonly actorSFXSKPool: SimpleSkeletonPool;
}
