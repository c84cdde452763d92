import type { Kinds } from "../../src/engine/scene/SceneFile.ts";

/** Big golden digits, as for a fighting power. */
export const digits = {
  skin: "res/kit/digitsGold.png",
  sheet: "0123456789+-x.%/:万亿,",
} satisfies Kinds["FontClip"];
