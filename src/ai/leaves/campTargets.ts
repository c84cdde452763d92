/*
 * Gives the actor a target from one side of the battle, by health, by distance or simply the first
 * that fits. Two of the leaves keep a target that still suits them and search only without one;
 * the others choose again on each call. All searches end in one shared loop, which sets the target
 * and shows the surprise sign only when it finds somebody.
 */
import { BattleNeutral } from "../../battle/battleTypes.ts";
import { SkillTarget } from "../../battle/skill/SkillTarget.ts";
import { PowerType } from "../../battle/unit/PowerType.ts";
import { StateType } from "../../battle/unit/StateType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { distanceSQ } from "../../common/MathUtil.ts";
import type { Range } from "../queries/distances.ts";
import { getRange, getRangeFlip } from "../queries/distances.ts";
import { getActorToHatredTarget } from "../queries/hatred.ts";
import { showSurprise } from "../queries/signs.ts";
import { ownUnit } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus } from "../tree/BTStatus.ts";

// Targets by their side: those of the own camp who don't fight, or the enemies.

const { Success, Failure } = BTStatus;

/** What is to be smallest in the target that is chosen. Without it the first one is taken. */
type Measure = (unit: Unit, own: Unit) => number;

const health: Measure = ({ power }) => power.get(PowerType.HEALTH);
/**
 * The squared distance gives the same order as the real one, so no root is needed.
 */
const distance: Measure = ({ x, y }, own) => distanceSQ(x, y, own.x, own.y);

const alliesOf = ({ bf, camp }: Unit) => bf.getNeutralCampUnits(camp);
const enemiesOf = ({ bf, camp }: Unit) => bf.getUNneutralTargetUnits(camp);

function choose(candidates: readonly Unit[], rangeStr: string, bb: Blackboard, measure?: Measure, sign = 1): BTStatus {
  const own = ownUnit(bb);
  if (own.neutral === BattleNeutral.Neutral) return Failure;
  // The range is turned to the way the actor faces, so the same stored range covers different
  // units after it turns around.
  const range = getRangeFlip(bb.host.facing, bb.get(rangeStr) as Range | undefined);
  let best: Unit | undefined;
  let least = Number.POSITIVE_INFINITY;
  for (const unit of candidates) {
    if (unit.data?.isWood || !SkillTarget.isTargetValid(unit) || !getRange(own, unit, range)) continue;
    // A sign of -1 makes the largest win: health 300 and 500 become -300 and -500, and 500 is
    // taken. Without a measure all values are 0, so the first fitting unit stays, as a tie never
    // replaces it.
    const value = measure ? measure(unit, own) * sign : 0;
    if (value >= least) continue;
    best = unit;
    least = value;
  }
  // The target is not touched here, so leaves that skip keepsTarget still have their old one after
  // a Failure.
  if (!best) return Failure;
  own.setTarget(best);
  showSurprise(bb);
  return Success;
}

/** Keeps a living target of the wanted side, and forgets any other. */
function keepsTarget(own: Unit, isWanted: (target: Unit) => boolean): boolean {
  const { target } = own;
  if (!target) return false;
  if (!target.data?.dead && isWanted(target)) return true;
  own.setTarget(undefined);
  return false;
}

export function castSetSameCampTarget(rangeStr: string, bb: Blackboard) {
  const own = ownUnit(bb);
  // Only life and camp are checked for a kept target; it may have left the range since it was
  // chosen.
  if (keepsTarget(own, ({ camp }) => camp === own.camp)) return Success;
  return choose(alliesOf(own), rangeStr, bb);
}

export const castSetSameCampTarget_Hp_Min = (rangeStr: string, isMinHp: boolean, bb: Blackboard) =>
  choose(alliesOf(ownUnit(bb)), rangeStr, bb, health, isMinHp ? 1 : -1);

export const castSetSameCampTarget_Dis_Min = (rangeStr: string, isMinDis: boolean, bb: Blackboard) =>
  choose(alliesOf(ownUnit(bb)), rangeStr, bb, distance, isMinDis ? 1 : -1);

/** Only those whom the actor hates. */
export function castSetNoSameCampTarget(rangeStr: string, bb: Blackboard) {
  const own = ownUnit(bb);
  const isFoe = ({ camp, state }: Unit) => camp !== own.camp && !state.get(StateType.CANT_BE_TARGET);
  if (keepsTarget(own, isFoe)) return Success;
  // Hatred limits new choices only. A target already held stays without it, as long as it lives,
  // is of another camp and can be targeted.
  const hated = enemiesOf(own).filter(({ id }) => getActorToHatredTarget(own, id));
  return choose(hated, rangeStr, bb);
}

/**
 * Asks neither for hatred nor for the present target, so it can switch from call to call as health
 * changes.
 */
export const castSetNoSameCampTarget_Hp_Min = (rangeStr: string, isMinHp: boolean, bb: Blackboard) =>
  choose(enemiesOf(ownUnit(bb)), rangeStr, bb, health, isMinHp ? 1 : -1);

export const castSetNoSameCampTarget_Dis_Min = (rangeStr: string, isMinDis: boolean, bb: Blackboard) =>
  choose(enemiesOf(ownUnit(bb)), rangeStr, bb, distance, isMinDis ? 1 : -1);
