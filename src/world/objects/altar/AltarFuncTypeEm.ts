/** What an altar does besides its loot. */
export enum AltarFuncTypeEm {
  None = 0,
  /** Leads to a screen, again and again. */
  FuncUiJump = 1,
  SkillActive = 2,
  HandJump = 3,
  HandRush = 4,
}
