import type { Unit } from "../unit/Unit.ts";
import type { StateType } from "./enums.ts";

// The bits are those of the live core, which gives some of them other names.
export const isInState = ({ state }: Unit, type: StateType): boolean => state.get(type as number);
export const setState = ({ state }: Unit, type: StateType, on: boolean) => state.set(type as number, on);
