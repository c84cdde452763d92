import type { Unit } from "../../battle/unit/Unit.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { KinematicComp } from "../kinematics/KinematicComp.ts";
import type { Platform } from "../level/Platform.ts";
import type { Heuristic } from "../path/AStar.ts";
import { slot } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import type { AreaLimitComp } from "./AreaLimitComp.ts";
import type { NavigationComp } from "./NavigationComp.ts";

// Components that others look up without importing their classes, which would close a ring.

export const BattleUnitSlot = slot<{
  readonly unit?: Unit;
  /** Set by skills of bosses that climb: "wall" or "ground". */
  readonly weaponType?: string | number;
  /** What the actor looks for in a group of monsters, and what it shuns on the way. */
  readonly features?: readonly number[];
  readonly heuristic?: Heuristic;
  /** Some feel like something else each time. */
  updateFeatures?(): void;
}>(ActorComps.BattleUnit);
export const NavigationSlot = slot<NavigationComp>(ActorComps.Navigation);
export const KinematicSlot = slot<KinematicComp>(ActorComps.Kinematic);
export const AnimationSlot = slot<{
  readonly action: number;
  /** Name of the animation. */
  readonly animName?: string;
  readonly skeleton?: Skeleton;
}>(ActorComps.Animation);
export const DynamicPlatformSlot = slot<{
  readonly platform?: Platform;
  /** Moves it to where its actor is now. */
  updatePlatformPosition?(): void;
}>(ActorComps.DynamicPlatform);
export const AreaLimitSlot = slot<AreaLimitComp>(ActorComps.AreaLimit);
/** What its mind remembers, for whoever gives it orders. */
export const BrainSlot = slot<{
  readonly ai?: { getBlackboardValue(key: string): any; setBlackboardValue(key: string, value: unknown): void };
}>(ActorComps.AI);
