import type { MapSource } from "../source.ts";
import { map } from "../source.ts";

/** A cabin of the home ship from outside. Heroes walk past it, and may stand on its roof. */
const cabin = (id: number, name: string, file: string & MapSource["things"][string]) =>
  map({
    row: { id, name, file },
    sky: "harbour",
    land: "town",
    terrain: "quay",
    planks: "boardwalk",
    plan: `
    =============
    .............
    .............
    .............
    ......C......`,
    things: { C: file },
  });

export const cabins = [
  cabin(1951, "舰桥", "cabinBridge"),
  cabin(1952, "能量舱", "cabinEnergy"),
  cabin(1953, "厨房", "cabinKitchen"),
  cabin(1954, "船员舱", "cabinDormitory"),
];
