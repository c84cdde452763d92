import type { Player } from "../../src/model/player/Player.ts";

/** Whoever has a star here may do all that the opening teaches. */
export const LAST_OPENING = 99901;

/** Until then it can begin anew, with all its boxes closed. */
export const isOpeningOver = ({ storyInstance }: Player): boolean => !!storyInstance.star[LAST_OPENING];
