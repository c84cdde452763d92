/** Whom a hit unit hates more: the one who hit it, or all its enemies. */
export enum HatredModType {
  Target = 0,
  AllEnemy = 1,
}
