/** Which rows of a loot group come. */
export enum LootGroupType {
  All = 1,
  /** One of them, drawn by weight. */
  One = 2,
}
