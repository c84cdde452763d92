/*
 * Leaves that choose whom a unit attacks, follows or guards, and conditions that count the units
 * around it. Most of them filter a list, from hatred, from the player's side or from a spawn
 * point, and hand the best candidate to `take`, whose status becomes their own. Several drop a
 * dead target first, so that it doesn't linger when the search finds nobody. The target on the
 * unit is the state they share, and it steers the leaves that move and cast.
 */
import { BattleCamp, BattleNeutral } from "../../battle/battleTypes.ts";
import { SkillTarget } from "../../battle/skill/SkillTarget.ts";
import { PowerType } from "../../battle/unit/PowerType.ts";
import { StateType } from "../../battle/unit/StateType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { distanceSQ } from "../../common/MathUtil.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { worldServices } from "../../world/services.ts";
import { isUsable, take, takeMostHated } from "../queries/choices.ts";
import type { Range } from "../queries/distances.ts";
import { getRange, getRangeFlip, getTotargetDistance } from "../queries/distances.ts";
import * as hatred from "../queries/hatred.ts";
import { Sign, showLoneSign, showSurprise } from "../queries/signs.ts";
import { isOfType, ownUnit, unitOf } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus, successIf } from "../tree/BTStatus.ts";

const { Success, Failure } = BTStatus;

/** Vocation of the hero who shoots from afar. */
const SHOOTER = 2;
const MAIN_HERO_UID = 1;
/** Gap within which a companion of the story takes up a fight. */
const COMPANION_SIGHT = 500;

/**
 * Absolute points; healthShare gives the part of the maximum, so 450 of 500 is 0.9.
 */
const healthOf = ({ power }: Unit) => power.get(PowerType.HEALTH);
const healthShare = (unit: Unit) => healthOf(unit) / unit.power.max(PowerType.HEALTH);

/**
 * Called before a new choice, so that the dead target is gone even if no other is found.
 */
function forgetDeadTarget(own: Unit) {
  if (own.target?.data?.dead) own.setTarget(undefined);
}

/**
 * Neutral units are left out, so the searches below can't pick them.
 */
const playersSide = ({ bf }: Unit) => bf.getUNneutralCampUnits(BattleCamp.Hero);

// ---- by hatred

export function castSetHeroTarget(bb: Blackboard) {
  const own = ownUnit(bb);
  const { target } = own;
  // A living target doesn't end the search: the most hated unit is asked for again on each call,
  // unless this unit itself can't be targeted.
  if (!target || (!target.data?.dead && !own.state.get(StateType.CANT_BE_TARGET))) return takeMostHated(own);
  // Only drops the target. A new one is chosen by the next call, when the field is empty.
  own.setTarget(undefined);
  return Success;
}

export function castSetHeroTarget_montersHp(isMin: boolean, rangeStr: string, bb: Blackboard) {
  const own = ownUnit(bb);
  const range: Range | undefined = bb.get(rangeStr);
  let best: Unit | undefined;
  for (const unit of hatred.mostHated(own)) {
    // Wooden units, unusable ones and those outside the stored range never become the best.
    if (!isUsable(unit) || unit.data?.isWood || !getRange(own, unit, range)) continue;
    // Both comparisons are strict, so among equals the one that comes first in the hatred list
    // stays.
    if (!best || (isMin ? healthOf(unit) < healthOf(best) : healthOf(unit) > healthOf(best))) best = unit;
  }
  return take(own, best);
}

export function castSetMonsterTarget_Dis(isMin: boolean, bb: Blackboard) {
  const own = ownUnit(bb);
  forgetDeadTarget(own);
  const result = take(own, hatred.onGetMonsterTarget_Distance(bb.host, isMin));
  // The sign is shown only after a successful choice; castSetHeroTarget_Dis chooses in a similar
  // way without it.
  if (result === Success) showSurprise(bb);
  return result;
}

export function castSetHeroTarget_Dis(isMin: boolean, bb: Blackboard) {
  const own = ownUnit(bb);
  forgetDeadTarget(own);
  return take(own, hatred.onGetHeroTarget_Distance(bb.host, isMin));
}

// ---- how many are around

function compareNumber(center: Unit, str: string, num: number, rangeStr: string, bb: Blackboard): BTStatus {
  // Without hatred every comparison fails, even "<" or "=" with 0.
  if (center.hatred.count === 0) return Failure;
  // The range is turned by the facing of the host, also when the count is made around another
  // unit.
  const range = getRangeFlip(bb.host.facing, bb.get(rangeStr));
  let count = 0;
  for (const unit of hatred.allHated(center)) {
    const isScenery = unit.data?.isWood && isOfType(unit, ActorType.Monster);
    if (isUsable(unit) && !isScenery && getRange(center, unit, range)) count++;
  }
  if (str === ">") return successIf(count > num);
  if (str === "<") return successIf(count < num);
  // Any sign other than the three fails. With a count of 2, "<" and 3 succeed while "=" and 3
  // fail.
  return successIf(str === "=" && count === num);
}

export const castTestingRangeNum = (str: string, num: number, rangeStr: string, bb: Blackboard) =>
  compareNumber(ownUnit(bb), str, num, rangeStr, bb);

/** Around the target, or around the one whom the target attacks. */
export function castTestingRangeNum_target(
  str: string,
  num: number,
  isSelfCamp: boolean,
  rangeStr: string,
  bb: Blackboard,
) {
  const { target } = ownUnit(bb);
  // A dead target is picked as the centre itself and refused in the next line, so the search never
  // goes on to whom it had attacked.
  const center = isSelfCamp || target?.data?.dead ? target : target?.target;
  return center && !center.data?.dead ? compareNumber(center, str, num, rangeStr, bb) : Failure;
}

/** The nearest or farthest unit of the largest group that came from one place. */
export function castSetHeroTarget_groupNum(isMin: boolean, bb: Blackboard) {
  const own = ownUnit(bb);
  let group: readonly Unit[] = [];
  for (const { id } of bb.host.world?.records.spawnPoints ?? []) {
    const units = worldServices.battleData?.getSpawnerUnits(id) ?? [];
    // Between groups of the same size the earlier spawn point wins. Points without units never
    // replace the empty start.
    if (units.length > group.length) group = units;
  }
  // Squares are enough for a comparison and spare the root.
  const distance = ({ x, y }: Unit) => distanceSQ(x, y, own.x, own.y);
  let best = group[0];
  // On equal distances the nearest search keeps the earlier unit, while the farthest search moves
  // on to the later one. An empty group skips the loop and leaves `best` undefined.
  for (const unit of group) if (isMin ? distance(unit) < distance(best) : distance(unit) >= distance(best)) best = unit;
  return take(own, best);
}

// ---- on the player's side

/** The weakest within the outer box but outside the inner one, if he has less than this share of his health. */
export function castSetHeroTarget_heroHp(
  rangeMax_x: number,
  rangeMax_y: number,
  rangeMin_x: number,
  rangeMin_y: number,
  value: number,
  bb: Blackboard,
) {
  const own = ownUnit(bb);
  // Width and height are those of the whole box around the unit: 600 reaches 300 to each side. The
  // edge belongs to the box, so a unit on the inner edge is excluded.
  const isWithin = ({ x, y }: Unit, width: number, height: number) =>
    Math.abs(x - own.x) <= width / 2 && Math.abs(y - own.y) <= height / 2;
  let weakest: Unit | undefined;
  for (const unit of playersSide(own)) {
    if (!SkillTarget.isTargetValid(unit)) continue;
    if (!isWithin(unit, rangeMax_x, rangeMax_y) || isWithin(unit, rangeMin_x, rangeMin_y)) continue;
    if (!weakest || healthOf(unit) < healthOf(weakest)) weakest = unit;
  }
  // The weakest is found by points and only then measured by share. Of 300 out of 1000 and 200 out
  // of 220 the second is chosen, and with a limit of 0.5 its share of about 0.91 gives no target.
  return take(own, weakest && healthShare(weakest) < value ? weakest : undefined);
}

export function castSetMonsterTarget(bb: Blackboard) {
  const own = ownUnit(bb);
  forgetDeadTarget(own);
  const hero = bb.host.world?.getMainHeroActor();
  // The test of the type also covers a missing hero, so `dead` can be read after it.
  if (own.neutral === BattleNeutral.Neutral || hero?.type !== ActorType.Hero || hero.dead) return Failure;
  // Shown before the choice is made, so it doesn't depend on the result of `take`.
  showSurprise(bb);
  return take(own, unitOf(hero));
}

/** The player's main hero, unless the actor has any target. */
export function castPetSetTarget_main(bb: Blackboard) {
  const own = ownUnit(bb);
  // An existing target is kept without a look at its health, and the search is skipped.
  return own.target
    ? Success
    : take(
        own,
        playersSide(own).find(({ data }) => data?.typeID === MAIN_HERO_UID),
      );
}
/**
 * Outlines may use either name for the same choice.
 */
export const castPetSetTarget = castPetSetTarget_main;

/** Whoever has to be guarded: a monster that fights for the player. */
export function castGuardLevelsFendTarget(bb: Blackboard) {
  const own = ownUnit(bb);
  const isGuarded = (unit: Unit) => isOfType(unit, ActorType.Monster) && SkillTarget.isTargetValid(unit);
  // The first match in the list is taken, whatever its distance or health.
  return take(own, playersSide(own).find(isGuarded));
}

/** Helps the shooter out when he is wounded. */
export function castDistanceShooterTarget(bb: Blackboard) {
  const own = ownUnit(bb);
  const isShooter = (unit: Unit) => isOfType(unit, ActorType.Hero) && unit.vocation === SHOOTER && !unit.data?.dead;
  const shooter = playersSide(own).find(isShooter);
  // A share of exactly 0.9 is not yet wounded: 450 of 500 fails, 449 goes on.
  if (!shooter || healthShare(shooter) >= 0.9) return Failure;
  const attacker = hatred.getClosestMaxHatredTarget(shooter);
  showLoneSign(bb.host, Sign.Worried);
  // Without an attacker the former target stays; the sign has been shown and the answer is Success
  // all the same.
  if (attacker) own.setTarget(attacker);
  return Success;
}

/** The enemy whom the player's hero would strike first. */
export const castScreenTarget = (bb: Blackboard) =>
  take(ownUnit(bb), worldServices.handCtrl?.getPriorityEnemyTarget4AI?.());

/** For companions of the story: the first monster nearby. */
export function castSetSaiermaTarget(bb: Blackboard) {
  const own = ownUnit(bb);
  forgetDeadTarget(own);
  const isNearFoe = (unit: Unit) =>
    isOfType(unit, ActorType.Monster) &&
    unit.neutral !== BattleNeutral.Neutral &&
    SkillTarget.isTargetValid(unit) &&
    getTotargetDistance(own, unit) <= COMPANION_SIGHT;
  // The first in the list within 500 is taken, with 500 itself included, even if another one
  // stands nearer.
  return take(own, own.bf.getUNneutralTargetUnits(own.camp).find(isNearFoe));
}
