/*
 * Builds minds that fight by fixed rules. In battle each tick moves first and casts only if the
 * move says it can attack. Heroes walk to a goal until their unit is in battle, then use one of
 * two moves, picked by a state worked out anew each tick. That state stays on the mind, where a
 * companion's mind can read it.
 */
import { PowerType } from "../../battle/unit/PowerType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { BrainSlot } from "../../world/actor/slots.ts";
import { AIComp } from "../AIComp.ts";
import { SetGoalAI } from "../goals/SetGoalAI.ts";
import type { MindHost } from "../MindHost.ts";
import { actorOf } from "../MindHost.ts";
import { useArtifactAttackUnitTarget, useSkillMapAttackUnitTarget } from "../queries/casts.ts";
import { unitOf } from "../queries/who.ts";
import type { InBattleMoveAI } from "./moves.ts";
import { MoveAwayFromTargetAI, MoveCloseToTargetAI, NormalInBattleMoveAI } from "./moves.ts";
import { ClosestMaxHatredUnitAsTargetAI, NormalPatrolAI } from "./targets.ts";

// Minds of code alone, what trees are measured against.

const TARGET_PERIOD = 0.1;
const PATROL_PERIOD = 2;

enum Vocation {
  Sentinel = 5,
  Swordman = 8,
}

export class NormalSkillCastAI extends AIComp {
  tick() {
    useArtifactAttackUnitTarget(unitOf(this.actor)!);
  }
}

export class MonsterSkillCastAI extends AIComp {
  tick() {
    useSkillMapAttackUnitTarget(unitOf(this.actor)!);
  }
}

/**
 * Each call makes a new selector, so a hero's two moves keep separate timers. Only the move in use
 * is ticked, but both set the target of the same unit.
 */
const targetSelect = (actor: MindHost) => new ClosestMaxHatredUnitAsTargetAI(actor, TARGET_PERIOD);

export class MonsterAI extends AIComp {
  private readonly move = new NormalInBattleMoveAI(
    this.actor,
    targetSelect(this.actor),
    new NormalPatrolAI(this.actor, PATROL_PERIOD),
  );
  private readonly skillCast = new MonsterSkillCastAI(this.actor);

  tick(dt: number) {
    this.move.tick(dt);
    // Valid only after the move has ticked, because that tick resets the flag and sets it again.
    if (this.move.canAttack) this.skillCast.tick();
  }
}

/** Finds its way to the monsters, then fights in one of two ways. */
abstract class TwoStateHeroAI extends AIComp {
  private readonly goal = new SetGoalAI(this.actor);
  private readonly skillCast = new NormalSkillCastAI(this.actor);

  /** @param moves by state */
  constructor(
    actor: MindHost,
    private readonly moves: readonly [InBattleMoveAI, InBattleMoveAI],
  ) {
    super(actor);
  }

  protected abstract checkState(unit: Unit): 0 | 1;

  tick(dt: number) {
    const unit = unitOf(this.actor)!;
    if (!unit.isInBattle) return this.goal.tick(dt);
    // Also brings the wait back to zero, so the first tick after the battle chooses a new goal at
    // once instead of walking on to an old one.
    this.goal.clearGoal();
    // Serves as the index into the pair of moves, so it must be 0 or 1.
    this.state = this.checkState(unit);
    const move = this.moves[this.state];
    move.tick(dt);
    if (move.canAttack) this.skillCast.tick();
  }
}

const close = (actor: MindHost) => new MoveCloseToTargetAI(actor, targetSelect(actor));
const away = (actor: MindHost) => new MoveAwayFromTargetAI(actor, targetSelect(actor));

/**
 * The percentage comes in ten-thousandths: 2000 gives 0.2.
 */
const healthShare = ({ power }: Unit) => power.getPct(PowerType.HEALTH) / 10000;
const companionOf = ({ bf, camp }: Unit, wanted: Vocation): Unit | undefined =>
  bf.getUNneutralCampUnits(camp).find(({ vocation }) => vocation === wanted);

/** Holds the front once it is healthy and has no shooter to protect. */
export class SwordmanAI extends TwoStateHeroAI {
  constructor(actor: MindHost) {
    super(actor, [away(actor), close(actor)]);
  }

  protected checkState(unit: Unit) {
    const sentinel = companionOf(unit, Vocation.Sentinel);
    // State 1 of the sentinel's mind means stepping back, and only then, or without a sentinel,
    // may the swordman close in. Here 0 is away and 1 is close, the reverse of the sentinel's
    // order.
    const isFree = !sentinel?.data || actorOf(sentinel).getComp(BrainSlot)?.ai?.state === 1;
    return healthShare(unit) > 0.2 && isFree ? 1 : 0;
  }
}

/** Steps back when hurt, unless the swordman is worse off. */
export class SentinelAI extends TwoStateHeroAI {
  constructor(actor: MindHost) {
    super(actor, [close(actor), away(actor)]);
  }

  protected checkState(unit: Unit) {
    const swordman = companionOf(unit, Vocation.Swordman);
    // Tested before its own health: with the swordman at 0.2 or less the sentinel closes in, even
    // at 0.1 itself.
    if (swordman && healthShare(swordman) <= 0.2) return 0;
    return healthShare(unit) <= 0.5 ? 1 : 0;
  }
}

export class AssassinAI extends TwoStateHeroAI {
  constructor(actor: MindHost) {
    super(actor, [close(actor), away(actor)]);
  }

  protected checkState(unit: Unit) {
    return healthShare(unit) <= 0.3 ? 1 : 0;
  }
}
