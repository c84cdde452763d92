import type { ActorComps } from "./ActorComps.ts";
import type { MovingActor } from "./MovingActor.ts";

/** One side of an actor's behaviour. It belongs to that actor for life. */
export abstract class ActorComp {
  /** The slot that the class and its subclasses take. */
  static readonly type: ActorComps;

  constructor(readonly actor: MovingActor) {}

  /** Runs once a frame while the component is enabled. `dt` is in seconds. */
  update(_dt: number) {}

  /** Gives back what it has taken from the game, such as its speed or the camera. Runs when it is switched off, and before its end. */
  release() {}

  /** Runs when the actor is destroyed, also for a disabled component. */
  destroy() {}
}

/** What a component is looked up by: its class, or any other object that names its slot. */
export interface CompKind<T> {
  readonly type: ActorComps;
  readonly prototype?: T;
}

/** Names a component to those who must not import its class. */
export const slot = <T>(type: ActorComps): CompKind<T> => ({ type });
