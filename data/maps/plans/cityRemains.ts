/** What is left of the drifting city, by the signs that stand for it in a plan. */
export const CITY_REMAINS = {
  o: "columnBroken",
  l: "spiritLamp",
  g: "bush",
  T: "towerRuin",
  x: "crystals",
  u: "columnWhole",
  q: "arch",
  G: "guardian",
} as const;
