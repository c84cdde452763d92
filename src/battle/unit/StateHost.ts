/*
 * Packs the states of a unit into one number, a bit for each StateType. The checks compare it with
 * masks built once, so they cost one operation. Setting a state twice is the same as once, and one
 * unset ends it.
 */
import { StateType } from "./StateType.ts";
import type { Unit } from "./Unit.ts";

const bitsOf = (...states: StateType[]) => states.reduce((bits, state) => bits | (1 << state), 0);

const cantCast = bitsOf(StateType.SILENCED, StateType.STUNNED, StateType.FROZEN);
const cantMove = bitsOf(StateType.IMMOBILIZE, StateType.STUNNED, StateType.FROZEN);
const negative = cantCast | cantMove | bitsOf(StateType.SLOW_DOWN);

/** The conditions of a unit. Each is on or off, however many causes it has. */
export class StateHost {
  stateFlag = 0;

  constructor(private readonly owner?: Unit) {}

  get(state: StateType): boolean {
    return (this.stateFlag & (1 << state)) !== 0;
  }

  set(state: StateType, on: boolean) {
    this.stateFlag = on ? this.stateFlag | (1 << state) : this.stateFlag & ~(1 << state);
    // Counts up on revival as well as on death.
    if (state === StateType.DEAD && this.owner) this.owner.bf.roster++;
  }

  checkStateCantCast(): boolean {
    return (this.stateFlag & cantCast) !== 0;
  }

  checkStateCantMove(): boolean {
    return (this.stateFlag & cantMove) !== 0;
  }

  checkStateIsNegative(state: StateType): boolean {
    return (negative & (1 << state)) !== 0;
  }
}
