/** Each is also an item id. */
export enum CurrencyType {
  None = 0,
  /** Real money: a price in it is a payment. */
  RMB = 1,
  ArtifactPieces = 10,
  Money = 11,
  Smelt = 12,
  Arena = 14,
  /** Stamina. */
  physicalStrength = 18,
  Honor = 19,
  Bill = 20,
  Diamond = 28,
  /** The pool that hero level-ups draw from. */
  HeroExp = 29,
}
