import { StateType } from "../../../battle/unit/StateType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { DB } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorInputType } from "../../../world/actor/ActorInput.ts";
import { BattleUnitSlot, KinematicSlot } from "../../../world/actor/slots.ts";
import { Consts } from "../../../world/Consts.ts";
import { MoveState } from "../../../world/kinematics/states.ts";
import { GridTypes } from "../../../world/map/GridTypes.ts";
import { getPriorityEnemyTarget4swipe, groundUnder, isAirborne, reachOf } from "./aim.ts";

const SAME_HEIGHT = 10;
/** Where the hero lands, outside the target. */
const BESIDE = 40;
const SWORDSMAN = 1;
const SHOOTER = 2;
/** Share of the way after which the blow falls, in milliseconds a second of dash. */
const BLOW_AT = 400;

const isInAir = (actor: Actor) => {
  const kinematic = actor.getComp(KinematicSlot);
  return !!kinematic && (kinematic.jumping || kinematic.falling);
};

/** Between two dashes of this kind his vocation rests. Meanwhile he strikes where he stands. */
function isRested(hero: Actor, { bf, vocation }: Unit): boolean {
  const last = hero.getComp(KinematicSlot)?.lastDashTime_autoBattle ?? 0;
  return bf.time - last >= (DB.HeroVocationJson.get(vocation)?.slashCD ?? 0);
}

/** Where a dash to the target ends: on the near side of it, or on it if there is no ground beside. */
function landingPoint(hero: Actor, target: Unit) {
  const isAbove = Math.abs(target.x - hero.x) < 0.8 * target.width;
  const beside = Math.sign(hero.x - target.x) * (target.width / 2 + BESIDE);
  const isHigh = groundUnder(hero) === GridTypes.None || isAirborne(hero);
  const x = (isHigh && isAbove) || groundUnder(hero, target.x + beside, target.y) === GridTypes.None ? 0 : beside;
  return { x: target.x + x, y: target.y - (target.y >= hero.y ? 5 : hero.height / 2) };
}

/**
 * The hero's blow: at once if somebody is near, else after a dash to whom the player means. Answers whether he dashes.
 *
 * @param attack plays the normal attack
 */
export function slash(hero: Actor, stopSlashing: boolean, attack: () => void): boolean {
  const unit = hero.getComp(BattleUnitSlot)?.unit;
  if (!unit) return false;
  const reach = reachOf(hero);
  const target = getPriorityEnemyTarget4swipe(hero, reach);
  // Nearer than this, beside the target's own half width, a blow needs no dash.
  const near = GG.Setting.Hand_CTRL_STOP_DIS;
  const isFar =
    target && (Math.abs(target.x - hero.x) > target.width / 2 + near || Math.abs(target.y - hero.y) > SAME_HEIGHT);
  const canDash =
    reach.canSlash &&
    unit.vocation !== SHOOTER &&
    isRested(hero, unit) &&
    hero.getComp(KinematicSlot)?.moveState !== MoveState.SafeJump &&
    !unit.state.checkStateCantMove() &&
    !target?.state.get(StateType.CANT_BE_TARGET);
  if (!target || !isFar || !canDash || stopSlashing || isInAir(target.data as Actor)) {
    attack();
    return false;
  }
  const at = landingPoint(hero, target);
  const speed = Consts.DashSpeed * (unit.vocation === SWORDSMAN ? 1.6 : 0.8);
  hero.inputs.getInput(ActorInputType.Dash).Dash(hero.facing, at.x, at.y, speed, true, false, false, true);
  const blow = () => {
    // He may have left his world by then.
    if (hero.isDestroyed) return;
    hero.faceToPosition(target.x);
    attack();
  };
  clock.once((Math.hypot(at.x - hero.x, at.y - hero.y) / speed) * BLOW_AT, { blow }, blow);
  return true;
}
