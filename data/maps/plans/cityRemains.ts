/** What is left of the drifting city, by the signs that stand for it in a plan. */
const things = {
  o: "columnBroken",
  l: "spiritLamp",
  g: "bush",
  T: "towerRuin",
  x: "crystals",
  u: "columnWhole",
  q: "arch",
  G: "guardian",
} as const;

/** The waters where it drifts. */
export const cityWaters = { sky: "ruins", land: "ruins", terrain: "ruin", planks: "grating", things } as const;
export const CITY_VIEW = { bgm: 10116, middle: ["islands_ruins.webp", "clouds_ruins.webp"] };
