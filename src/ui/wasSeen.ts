import { clock } from "../engine/Clock.ts";

const LOOK_MS = 500;

/**
 * Whether the player has had a look at what came up at this `clock.realTime`. Before that a tap was meant for something
 * else and closes nothing. The game's own time may stand still meanwhile.
 */
export const wasSeen = (since: number): boolean => clock.realTime - since >= LOOK_MS;
