export enum PowerNotEnoughTipType {
  /** The chosen heroes are weaker than the stage. They may go all the same. */
  goLvUp = 1,
  /** The player's heroes together are too weak for the stage. */
  goFight = 2,
}
