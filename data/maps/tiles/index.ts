/*
 * Gathers terrains, planks and props into tables for lookup by key. The keys are export names, and
 * where two groups of props share one, the group spread later wins.
 */
import { island } from "./island.ts";
import { boardwalk, grating } from "./planks.ts";
import * as cabins from "./props/cabins.ts";
import * as clockwork from "./props/clockwork.ts";
import * as harbour from "./props/harbour.ts";
import * as nature from "./props/nature.ts";
import * as town from "./props/town.ts";
import { quay } from "./quay.ts";
import { ruin } from "./ruin.ts";

// What plans call by name.

export const terrains = { island, quay, ruin };
export const planks = { boardwalk, grating };
export const props = { ...nature, ...harbour, ...town, ...clockwork, ...cabins };
