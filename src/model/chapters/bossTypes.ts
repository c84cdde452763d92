/**
 * Numeric codes for a boss's kind and for its state.
 */
export enum BossType {
  None = 0,
  Forest = 1,
  World = 2,
  VIP = 3,
  Story = 4,
}

export enum BossState {
  None = 0,
  Born = 1,
  fight = 2,
  relive = 3,
}
