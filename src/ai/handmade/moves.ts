import type { Unit } from "../../battle/unit/Unit.ts";
import { GameTools } from "../../world/kinematics/GameTools.ts";
import { AIComp } from "../AIComp.ts";
import type { MindHost } from "../MindHost.ts";
import { isTargetInNAtkRange, isUnitTargetInNAtkRangeXRatio } from "../queries/casts.ts";
import { moveAwayUnitTarget, moveCloseToTarget } from "../queries/moves.ts";
import { stopNavigation, unitOf } from "../queries/who.ts";
import type { TargetSelectAI } from "./targets.ts";

/** Brings a fighter within reach of its target. */
export abstract class InBattleMoveAI extends AIComp {
  /** It stands where it wants to. */
  canAttack = false;

  constructor(
    actor: MindHost,
    private readonly targetSelect: TargetSelectAI,
    /** What it does without a target. */
    private readonly patrol?: AIComp,
  ) {
    super(actor);
  }

  /** Moves a unit that is within reach. Answers whether it did. */
  protected abstract inRangeMove(unit: Unit): boolean;

  tick(dt: number) {
    const unit = unitOf(this.actor)!;
    this.canAttack = false;
    this.targetSelect.tick(dt);
    if (!this.targetSelect.isTargetValid) this.patrol?.tick(dt);
    else if (!isTargetInNAtkRange(unit, unit.target)) moveCloseToTarget(unit, unit.target);
    else if (!this.inRangeMove(unit)) {
      stopNavigation(this.actor);
      this.canAttack = true;
    }
  }
}

export class NormalInBattleMoveAI extends InBattleMoveAI {
  protected inRangeMove() {
    return false;
  }
}

/** Goes on until half its reach would do. */
export class MoveCloseToTargetAI extends InBattleMoveAI {
  protected inRangeMove(unit: Unit) {
    if (GameTools.isActorCasting(this.actor) || isUnitTargetInNAtkRangeXRatio(unit, 1 / 2)) return false;
    moveCloseToTarget(unit, unit.target);
    return true;
  }
}

/** Steps back until two thirds of its reach are needed. */
export class MoveAwayFromTargetAI extends InBattleMoveAI {
  protected inRangeMove(unit: Unit) {
    if (GameTools.isActorCasting(this.actor) || !isUnitTargetInNAtkRangeXRatio(unit, 2 / 3)) return false;
    moveAwayUnitTarget(this.actor);
    return true;
  }
}
