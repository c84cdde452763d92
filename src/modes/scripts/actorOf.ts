import type { Unit } from "../../battle/unit/Unit.ts";
import type { Actor } from "../../world/actor/Actor.ts";

/** The body of a unit. Only units that are still being built have none. */
export const actorOf = (unit: Unit) => unit.data as Actor;
