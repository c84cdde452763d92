import type { Place } from "../../src/engine/scene/SceneFile.ts";

const SKIN = "dynamic/datas/icon/item/star_gold.png";

interface StarProps extends Place {
  size: number;
  /** `var` of the unlit star and of the lit one that code lays over it. */
  dark?: Place;
  lit?: Place;
}

/** A star to be earned: the unlit picture, and the lit one on the same place. */
export const EarnedStar = ({ size, dark, lit, ...place }: StarProps) => [
  <image skin={SKIN} gray alpha={0.7} width={size} height={size} {...place} {...dark} />,
  <image skin={SKIN} width={size} height={size} {...place} {...lit} />,
];
