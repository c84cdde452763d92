import type { Unit } from "../../battle/unit/Unit.ts";
import type { MovingActor } from "../actor/MovingActor.ts";

/** As much of something as a test needs. */
type Parts<T> = {
  /**
   * Methods keep their arguments but may return anything; other members may be partial in turn, at
   * any depth.
   */
  [K in keyof T]?: T[K] extends (...args: infer Args) => unknown ? (...args: Args) => unknown : Parts<T[K]>;
};
export type UnitParts = Parts<Omit<Unit, "data">> & { data?: MovingActor };

const nothing = () => undefined;

/** A battle unit that stands around. */
export const plainUnit = (parts: UnitParts = {}): Unit => {
  // The parts replace whole members and are not merged: whoever passes a buff of his own loses the
  // default removeBuffWithID unless he gives it too.
  const whole: UnitParts = {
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
  };
  return whole as unknown as Unit;
};
