import driftingRuins from "./driftingRuins.ts";
import grove from "./grove.ts";
import harbour from "./harbour.ts";
import meadow from "./meadow.ts";
import outerSea from "./outerSea.ts";
import shore from "./shore.ts";
import windmill from "./windmill.ts";
import yard from "./yard.ts";

export const plans = [harbour, meadow, windmill, shore, grove, yard, outerSea, driftingRuins];

/** Worlds that are joined anew each time: the kinds of their rooms, one after the other, by the chapter's id. */
export const outlines: Record<number, string[]> = { 401: ["start", "end"] };
