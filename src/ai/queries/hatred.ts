import type { BattleField } from "../../battle/BattleField.ts";
import { BattleCamp } from "../../battle/battleTypes.ts";
import { SkillOrderType } from "../../battle/skill/SkillEffectTarget.ts";
import { SkillTarget } from "../../battle/skill/SkillTarget.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { distanceSQ } from "../../common/MathUtil.ts";
import { DB } from "../../config/DB.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import type { MovingActor } from "../../world/actor/MovingActor.ts";
import { isBattling, isOfType, unitOf } from "./who.ts";

// Filled anew by each query, and never kept by those who ask.
const ids: number[] = [];
const units: Unit[] = [];

/** Appends those that are still in the fight. */
export function convertUnitIDsToUnits(result: Unit[], bf: BattleField, unitIDs: readonly number[]): Unit[] {
  for (const id of unitIDs) {
    const unit = bf.getUnit(id);
    if (unit) result.push(unit);
  }
  return result;
}

/** Those whom the unit hates most, in the order in which it met them. The list holds until the next query. */
export function mostHated(unit: Unit): readonly Unit[] {
  ids.length = units.length = 0;
  unit.hatred.getMostHateTargetIDs(ids);
  return convertUnitIDsToUnits(units, unit.bf, ids);
}

/** Everybody whom the unit hates. The list holds until the next query. */
export function allHated(unit: Unit): readonly Unit[] {
  ids.length = units.length = 0;
  unit.hatred.getMostToTargetIDs(ids);
  return convertUnitIDsToUnits(units, unit.bf, ids);
}

export function getClosestMaxHatredTarget(unit: Unit): Unit | undefined {
  mostHated(unit);
  SkillTarget.sortTargetsByDistance(unit, units, SkillOrderType.NearToFar);
  return units[0];
}

export const getActorToHatredTarget = (unit: Unit, id: number): boolean => unit.hatred.jumbHasHatredMap(id);

type Test = (unit: Unit) => boolean;

const isOfHeroes: Test = ({ camp }) => camp === BattleCamp.Hero;
const isMonster: Test = (unit) => isOfType(unit, ActorType.Monster);

/** Of two at one distance the nearest is the one met first, the farthest the one met last. */
function hatedByDistance(actor: MovingActor, isMin: boolean, isMeant: Test): Unit | undefined {
  const own = unitOf(actor);
  if (!own) return undefined;
  let best: Unit | undefined;
  let bestDistance = 0;
  for (const id of own.hatred.hatredMap.keys()) {
    const unit = own.bf.getUnit(id);
    if (!unit?.data || !isMeant(unit) || !isBattling(unit.data)) continue;
    const distance = distanceSQ(actor.x, actor.y, unit.data.x, unit.data.y);
    if (best && (isMin ? distance >= bestDistance : distance < bestDistance)) continue;
    best = unit;
    bestDistance = distance;
  }
  return best;
}

/** The hated fighter of the player's side who is nearest, or farthest. */
export const onGetMonsterTarget_Distance = (actor: MovingActor, isMin: boolean) =>
  hatedByDistance(actor, isMin, isOfHeroes);

/** The same among monsters. */
export const onGetHeroTarget_Distance = (actor: MovingActor, isMin: boolean) =>
  hatedByDistance(actor, isMin, isMonster);

/** The farthest hero, or the second nearest: a hero who asks is the nearest himself. */
export function onGetHeroMaxDistance(actor: MovingActor, isMax: boolean): Unit | undefined {
  const heroes = unitOf(actor)?.bf.getAllHero() ?? [];
  const distanceTo = ({ data }: Unit) => distanceSQ(actor.x, actor.y, data!.x, data!.y);
  heroes.sort((a, b) => distanceTo(a) - distanceTo(b));
  return isMax ? heroes.at(-1) : heroes[1];
}

/** The first one who stands at this place of the party. */
export const getHerostoTarget = (units: readonly Unit[], posWeight: number): Unit | undefined =>
  units.find(({ vocation }) => DB.HeroVocationJson.get(vocation)?.posWeight === posWeight);

export const firstUnitOfVocation = (bf: BattleField, camp: BattleCamp, vocation: number): Unit | undefined =>
  bf.getUNneutralCampUnits(camp).find((unit) => unit.vocation === vocation);
