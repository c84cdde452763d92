/** Whom an effect of a buff reaches: its owner, or everyone of a side wherever they stand. */
export enum AuraType {
  None = 0,
  AuraAlly = 1,
  AuraEnemy = 2,
}
