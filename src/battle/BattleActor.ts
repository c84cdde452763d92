import type { ActorType } from "../world/actor/ActorType.ts";
import type { MovingActor } from "../world/actor/MovingActor.ts";

/** The kinds of actors that the rules of a battle tell apart. */
export const ActorKind: { readonly [K in "Hero" | "Monster" | "RobotHero" | "OtherHero"]: (typeof ActorType)[K] } = {
  Hero: 2,
  Monster: 3,
  RobotHero: 6,
  OtherHero: 7,
};

/** A unit's body in the world: what the battle reads of it, and what it asks it to do. */
export interface BattleActor extends MovingActor {
  /** Part of the scenery: never hated, and no buff sticks to it. */
  readonly isWood: boolean;

  /** Whether its battle component is switched on. */
  isBattling(): boolean;
  setLiveAndBrainState(on: boolean): void;
  resurgence(): void;

  /** Moves it at once, without a collision on the way. */
  setPositionForce(x: number, y: number): void;
  /** Stops its movement, without fall or gravity. */
  toNoneState(): void;
  /** Requests for its next frame. */
  suck(x: number, y: number, speed: number, isThrough: boolean): void;
  dash(facing: number, x: number, y: number, speed: number): void;
  transform(id: number): void;

  setCanDash(on: boolean): void;
  setCanJump(on: boolean): void;
  /**
   * Scales the actor, and replaces its collision body by a box of its fixed size times `scale` that stands on its feet
   * and keeps tags and owner of the old one.
   */
  changeBody(scale: number): void;

  /** The blink effect of its skin, turned by `angle` degrees. */
  PlayHeroCellEffects(angle: number): void;
  /** Plays a skill effect once on the actor's body, (x, y) away from its feet. */
  playEffect(name: string, x: number, y: number): void;
  /** Marks the coming death of a summoned actor as the end of its time, which nobody is credited with. */
  markExpired(): void;
}
