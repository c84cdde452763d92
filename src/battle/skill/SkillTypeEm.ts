/**
 * Numbers the kinds of skill, with 0 for none.
 */
export enum SkillTypeEm {
  None = 0,
  NormalAtk = 1,
  NormalSkill = 2,
  UltimateSkill = 3,
  ResonanceSkill = 4,
}
