import type { BattleUnit } from "../actor/BattleUnit.ts";

const nothing = () => undefined;

/** A battle unit that stands around. */
export const plainUnit = (parts: Partial<BattleUnit> = {}): BattleUnit => ({
  x: 0,
  y: 0,
  width: 60,
  height: 120,
  camp: 1,
  type: 0,
  neutral: 0,
  canMove: true,
  isDead: () => false,
  bf: { time: 0, getUNneutralTargetUnits: () => [] },
  stat: { get: () => 0 },
  state: { get: () => false, checkStateCantMove: () => false },
  skill: { isCastingSkill: () => false, cancelCast: nothing, castMotionSkill: nothing },
  buff: { removeBuffWithID: nothing },
  motion: { modMotionSkill: nothing, getMotionSkills: nothing, addMotionCast: nothing, finishMotionCast: nothing },
  getMotionSkill: nothing,
  setMotionSKill: nothing,
  getBuffIDWhickEnableMotionSkill: nothing,
  regBuffIDWhichEnableMotionSkill: nothing,
  playEffects_dash: nothing,
  ...parts,
});
