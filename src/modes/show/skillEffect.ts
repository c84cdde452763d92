import { resPaths } from "../../common/resPaths.ts";

/** Where the file of a skill's effect lies. */
export const skillEffect = (file: string) => resPaths.RES_SKILL_EFFECT_PATH + file;
