/*
 * Keeps a unit's bound skills in step with how its actor moves. Each update boils the move state
 * and the jump state down to a single phase and compares it with the remembered one. Only a change
 * acts: it ends the casts of the old phase, stores the new one and casts what is bound to that.
 */
import { MotionType } from "../../battle/unit/MotionType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { ActorEvents } from "../actor/ActorEvents.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import type { KinematicComp } from "./KinematicComp.ts";
import { JumpState, MoveState } from "./states.ts";

const byJumpState: Partial<Record<JumpState, MotionType>> = {
  [JumpState.RiseFirst]: MotionType.JumpUpFirst,
  [JumpState.RiseAgain]: MotionType.JumpUpSecond,
  [JumpState.Fall]: MotionType.Fall,
  [JumpState.FallFast]: MotionType.FallFast,
};

/**
 * A state without an entry, such as Slide, gives undefined, which counts as no phase.
 */
const byMoveState: Partial<Record<MoveState, MotionType>> = {
  [MoveState.XMove]: MotionType.Run,
  [MoveState.Dash]: MotionType.Dash,
  [MoveState.ForceMove]: MotionType.ForceMove,
};

export const jumpStateToMotionType = (jumpState: JumpState) => byJumpState[jumpState];
export const moveStateToMotionType = (moveState: MoveState) => byMoveState[moveState];

/** Casts the skills that a unit has bound to its moves, and ends them with the move. */
export class MotionSkills {
  /**
   * Leaving Land ends nothing, so an actor's first change of phase only begins skills.
   */
  private phase?: MotionType = MotionType.Land;

  constructor(private readonly actor: MovingActor) {}

  /** `jumpChanged` tells that the jump has just gone over into another state. */
  update(unit: Unit, kinematic: KinematicComp, jumpChanged: boolean) {
    const next = this.phaseOf(kinematic, jumpChanged);
    const before = this.phase;
    if (next === before) return;
    // What a landing casts runs to its own end.
    if (before !== undefined && before !== MotionType.Land) this.endMotionSkill(unit, before);
    this.phase = next;
    if (next !== undefined) this.beginMotionSkill(unit, next);
  }

  private phaseOf(kinematic: KinematicComp, jumpChanged: boolean): MotionType | undefined {
    const { moveState, jumping } = kinematic;
    // These two outrank the jump: a dash in mid-air is Dash, not Fall.
    if (moveState === MoveState.ForceMove || moveState === MoveState.Dash) return byMoveState[moveState];
    if (jumping) {
      const isOwnJump =
        moveState === MoveState.None || moveState === MoveState.XMove || moveState === MoveState.SafeJump;
      if (isOwnJump) return byJumpState[kinematic.jumpState];
    } else if (jumpChanged) {
      // Depends on jumpChanged, so a landing is a phase of its own only for that update; without
      // the flag the move state decides again.
      return this.actor.hasEvent(ActorEvents.FastLanding) ? MotionType.FastLand : MotionType.Land;
    }
    return byMoveState[moveState];
  }

  /** Where a type's skills have a number of uses, each is cast until these are spent, then its buff goes. */
  private beginMotionSkill(unit: Unit, type: MotionType) {
    // An empty map counts like none, so uses are then unlimited. In a filled one a skill without
    // an entry has 0 uses and is skipped.
    const counts = unit.getMotionSkill(type);
    const isCounted = counts !== undefined && counts.size > 0;
    for (const skillID of unit.motion.getMotionSkills(type)?.slice() ?? []) {
      const uses = isCounted ? (counts.get(skillID) ?? 0) : Number.POSITIVE_INFINITY;
      if (uses <= 0) continue;
      // Counted down before the cast, so that the cast already finds the lower number.
      if (isCounted) unit.setMotionSKill(type, skillID, uses - 1);
      const cast = unit.skill.castMotionSkill(skillID);
      if (cast) unit.motion.addMotionCast(type, cast);
      if (uses === 1) this.removeBuffOf(unit, skillID);
    }
  }

  private removeBuffOf(unit: Unit, skillID: number) {
    const buffID = unit.getBuffIDWhickEnableMotionSkill(skillID);
    if (buffID) unit.buff.removeBuffWithID(buffID);
    unit.regBuffIDWhichEnableMotionSkill(skillID);
  }

  private endMotionSkill(unit: Unit, type: MotionType) {
    if (!unit.motion.getMotionSkills(type)) return;
    this.actor.addEvent(ActorEvents.EndMotionSkill);
    unit.motion.finishMotionCast(type);
  }
}
