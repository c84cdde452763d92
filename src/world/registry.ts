import type { Actor } from "./actor/Actor.ts";
import type { ActorComp } from "./actor/ActorComp.ts";
import type { ActorComps } from "./actor/ActorComps.ts";
import type { Mode } from "./Mode.ts";
import type { SwitchWorldEvent } from "./SwitchWorldEvent.ts";
import type { World } from "./World.ts";
import type { WorldType } from "./WorldType.ts";

// What worlds are made of, but is built on higher floors. Whoever builds such a thing enters it here, loaded by a step
// of the start.

/** Makes the mode of a world. A kind without an entry can't be entered yet. */
export const modes: Partial<Record<WorldType, (world: World, request: SwitchWorldEvent) => Mode>> = {};

/** Makes components of actors. An actor goes without those that have no entry. */
export const comps: Partial<Record<ActorComps, (actor: Actor, ...args: any[]) => ActorComp>> = {};
