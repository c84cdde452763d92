/*
 * Finds the enemy that the steered hero or his companions mean, and answers questions about
 * ground, air and sides. Each search for a target ends in nearest, one pass over the enemies that
 * skips the dead and the wooden and leaves further conditions to its caller. The searches by
 * priority run it up to twice: first for enemies where the hero fights best, then for whoever is
 * nearest. Nothing is kept between calls, so an answer holds only for the positions of that
 * moment.
 */
import { StateType } from "../../../battle/unit/StateType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { GameGlobal } from "../../../common/GameGlobal.ts";
import { DB } from "../../../config/DB.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorType, HabitType } from "../../../world/actor/ActorType.ts";
import { BattleUnitSlot, KinematicSlot } from "../../../world/actor/slots.ts";
import { Consts } from "../../../world/Consts.ts";
import { GridTypes } from "../../../world/map/GridTypes.ts";

// Whom the steered hero means. Of two enemies at the same distance it is the one who came first.

const BAND = 0.4 * Consts.SlideMoveRange;
const AIR_BAND = 300;
const SAME_HEIGHT = 10;
/**
 * Added to y so that the question goes to what lies just below the feet: at a height of 300 the
 * grid is asked at 300.00001.
 */
const FEET = 0.00001;
/** Scenery that fights, but is never slashed. */
const NEVER_SLASHED = [49000, 40055];

export interface Reach {
  /** Whether the vocation dashes to its target. */
  canSlash: boolean;
  x: number;
  band: number;
}

/** How far the hero's vocation slashes. */
export function reachOf(hero: Actor): Reach {
  const vocation = hero.getComp(BattleUnitSlot)?.unit?.vocation ?? 0;
  const [mode, , x, band] = DB.HeroVocationJson.get(vocation)?.slashAtk ?? [];
  // Only a mode of 0 rules the slash out; a vocation without an entry may slash, with the default
  // reach. An x or band of 0 falls back to its default too, so a mode of 1 with x 500 and band 0
  // gives 500 and BAND.
  return { canSlash: mode !== 0, x: (mode && x) || Consts.SlideMoveRange, band: (mode && band) || BAND };
}

const enemiesOf = (hero: Actor): readonly Unit[] => {
  const unit = hero.getComp(BattleUnitSlot)?.unit;
  return unit?.bf.getUNneutralTargetUnits(unit.camp) ?? [];
};
const bodyOf = (unit: Unit) => unit.data as Actor;
const distance = (hero: Actor, { x, y }: Unit) => Math.hypot(x - hero.x, y - hero.y);
const isUntouchable = ({ state }: Unit) => state.get(StateType.CANT_BE_TARGET) || state.get(StateType.INVINCIBLE);

export const groundUnder = (hero: Actor, x = hero.x, y = hero.y) => hero.level.getGridCollisionType(x, y + FEET);
export const isAirborne = (hero: Actor) => (hero.getComp(KinematicSlot)?.jumpCount ?? 0) > 0;

/** The nearest of those it may be. */
function nearest(hero: Actor, isMeant: (enemy: Unit, body: Actor) => boolean): Unit | undefined {
  let found: Unit | undefined;
  let least = Number.POSITIVE_INFINITY;
  for (const enemy of enemiesOf(hero)) {
    const body = bodyOf(enemy);
    if (enemy.isDead() || body.isWood || !isMeant(enemy, body)) continue;
    const away = distance(hero, enemy);
    if (away < least) [found, least] = [enemy, away];
  }
  return found;
}

/**
 * Only the height is limited here, not the way to the side.
 */
export const getNearestEnemyTarget = (hero: Actor): Unit | undefined =>
  nearest(hero, (enemy, body) => !isUntouchable(enemy) && Math.abs(body.y - hero.y) <= Consts.SlideMoveRange);

/** Who stands where the hero fights best, else the nearest; nobody if that one is out of reach. */
function prioritized(hero: Actor, reachX: number, isMeant: (enemy: Unit, body: Actor) => boolean): Unit | undefined {
  const inAir = isAirborne(hero);
  // In the air only flyers suit him, at whatever height; on the ground only land dwellers at most
  // 10 above or below him.
  const suits = (body: Actor) =>
    inAir ? body.habit === HabitType.Flying : body.habit === HabitType.Land && Math.abs(body.y - hero.y) <= SAME_HEIGHT;
  // The preference holds within 0.7 of the reach, measured straight. With a reach of 400, a
  // suitable enemy at 270 beats an unsuitable one at 100, but at 290 he has no such advantage.
  const best =
    nearest(hero, (enemy, body) => isMeant(enemy, body) && suits(body) && distance(hero, enemy) < 0.7 * reachX) ??
    nearest(hero, isMeant);
  // The reach counts sideways only, and no second choice is tried when the nearest fails it.
  return best && Math.abs(best.x - hero.x) <= reachX ? best : undefined;
}

/** Below solid ground nobody can be hit. */
const isBelowGround = (hero: Actor, body: Actor) => body.y > hero.y && groundUnder(hero) === GridTypes.Block;

/** For companions, who follow the player's choice. */
export const getPriorityEnemyTarget4AI = (hero: Actor): Unit | undefined =>
  prioritized(
    hero,
    Consts.SlideMoveRange,
    (_, body) => body.type !== ActorType.Trap && Math.abs(body.y - hero.y) <= BAND && !isBelowGround(hero, body),
  );

export function getPriorityEnemyTarget4swipe(hero: Actor, reach: Reach): Unit | undefined {
  // Worked out once before the search, as it goes through the enemies itself.
  const isBetween = isHeroBetweenMonster(hero);
  // With nothing under his feet the vocation's own band doesn't count; a wider one takes its
  // place.
  const band = groundUnder(hero) === GridTypes.None ? BAND + AIR_BAND : reach.band;
  return prioritized(hero, reach.x, (enemy, body) => {
    // Between enemies he keeps to the side he faces. Otherwise one behind him may be chosen too.
    if (isBetween && !isHeroFaceToMonster(hero, enemy.x)) return false;
    if (Math.abs(body.y - hero.y) > band || enemy.state.get(StateType.INVINCIBLE)) return false;
    const isScenery = body.getComp(BattleUnitSlot)?.weaponType === "wall" || NEVER_SLASHED.includes(body.typeID);
    return !isScenery && body.type !== ActorType.Trap && !isBelowGround(hero, body);
  });
}

/** Whether enemies stand on both sides, in a box around the hero. */
export function isHeroBetweenMonster(
  hero: Actor,
  [width, height]: readonly number[] = GameGlobal.Setting.HANDCTRL_PLAYSKILL_CHANGE_DIR,
): boolean {
  let [left, right] = [false, false];
  for (const enemy of enemiesOf(hero)) {
    // The box has the hero in its middle, so a width of 600 reaches 300 to each side. An enemy at
    // exactly his x counts for neither side.
    const isNear = Math.abs(enemy.x - hero.x) <= width / 2 && Math.abs(enemy.y - hero.y) <= height / 2;
    const body = bodyOf(enemy);
    if (!isNear || enemy.isDead() || body.isWood || body.type === ActorType.Trap) continue;
    if (enemy.state.get(StateType.INVINCIBLE)) continue;
    if (enemy.x < hero.x) left = true;
    else if (enemy.x > hero.x) right = true;
    if (left && right) return true;
  }
  return false;
}

/**
 * The product is positive only when offset and facing have the same sign: an enemy at 120, seen
 * from 100 with facing -1, gives -20. At the same x it is 0, which counts as not facing.
 */
export const isHeroFaceToMonster = (hero: Actor, x: number): boolean => (x - hero.x) * hero.facing > 0;
