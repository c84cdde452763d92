import type { StatType } from "../config/StatType.ts";
import type { SkillCast } from "./skill/SkillCast.ts";
import type { SkillCastResult } from "./skill/SkillCastResult.ts";
import type { SkillHitOutcome } from "./skill/SkillHitOutcome.ts";
import type { PowerType } from "./unit/PowerType.ts";
import type { Unit } from "./unit/Unit.ts";

/**
 * Everything that a battle tells its display. Times are milliseconds.
 *
 * `onUnitCreate` has to give the unit its actor (`setData`). News about powers, stats and buffs of a unit come before
 * that, since it is built with its passive skills, and go on after its death.
 */
export interface BattleFieldNotify {
  onUnitCreate(unit: Unit): void;
  onUnitDead(unit: Unit, murder: Unit | undefined): void;
  onUnitDestroy(unit: Unit): void;

  onUnitStatSet(unit: Unit, type: StatType, value: number): void;
  /** Also when the value stayed the same. */
  onUnitPowerSet(unit: Unit, type: PowerType, value: number): void;
  onUnitPowerSetMax(unit: Unit, type: PowerType, max: number): void;

  /** `id` counts the buffs that ever acted on the unit. */
  onUnitAddBuff(unit: Unit, id: number, buffID: number, duration: number, remaining: number, stack: number): void;
  onUnitDelBuff(unit: Unit, id: number): void;
  onUnitUpdateBuff(unit: Unit, id: number, duration: number, remaining: number): void;

  onSkillCast(cast: SkillCast): void;
  /** Also after `onSkillFailure`. */
  onSkillCastFinished(cast: SkillCast): void;
  onSkillLaunchBegin(caster: Unit, castID: number, skillID: number, cast: SkillCast): void;
  /** Part of the interface, but no cast sends it. */
  onSkillLaunch(
    caster: Unit,
    castID: number,
    skillID: number,
    hitTargets: readonly Unit[],
    missTargets: readonly Unit[],
    x: number,
    y: number,
  ): void;
  onSkillHitEvent(cast: SkillCast): void;
  /** Comes before the damage or heal lands. What does not apply is left out; `casterID` is then 0. */
  onSkillOrBuffHit(
    index: number,
    casterID: number,
    castID: number,
    skillOrBuffID: number,
    targetID: number,
    hitOutcome: SkillHitOutcome,
    damage: number | undefined,
    heal: number | undefined,
    suck: number | undefined,
    reflect: number | undefined,
    isKnockFly: boolean,
    knockFacing: number,
    xOffset: number,
    yOffset: number,
    knockTime: number,
  ): void;
  onSkillFailure(caster: Unit, castID: number, reason: SkillCastResult): void;
  /** 0 when the skill is ready again. */
  onSkillCooldown(unit: Unit, skillID: number, time: number): void;
}
