import { arms } from "./arms.ts";
import { functions } from "./functions.ts";
import { goods } from "./goods.ts";
import { honours } from "./honours.ts";
import { places } from "./places.ts";

/** Signs for items, skills and functions. */
export const emblems = { ...arms, ...goods, ...places, ...honours, ...functions };

export type EmblemName = keyof typeof emblems;
