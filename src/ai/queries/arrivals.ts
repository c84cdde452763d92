import type { Blackboard } from "../tree/Blackboard.ts";

/** Whoever moves about in a fight picks a new place afterwards. */
export const endFightPatrol = (bb: Blackboard) => () => void bb.set("isFightPatrol", false);
