import type { Kinds } from "../../src/engine/scene/SceneFile.ts";

/** Signs of the big digits. */
export const DIGITS = "0123456789+-x.%/:万亿,";

/** Big golden digits, as for a fighting power. */
export const digits = {
  skin: "res/kit/digitsGold.png",
  sheet: DIGITS,
} satisfies Kinds["FontClip"];
