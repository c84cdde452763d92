import { GG } from "../../../common/GameGlobal.ts";
import { getAngleOfTwoPoints, getDistance } from "../../../common/MathUtil.ts";
import { DB } from "../../../config/DB.ts";
import type { BattleActor } from "../../BattleActor.ts";
import { StateType } from "../../unit/StateType.ts";
import type { Unit } from "../../unit/Unit.ts";
import type { SkillEffectHandlerContext as Context } from "../SkillEffectHandlerContext.ts";

/** `param1` carries the direction too: from 20000 on it is right, from 10000 on left, else away from the caster. */
export function handleEffectKnockFly({ target, cfg }: Context) {
  if (!target || target.target.state.get(StateType.NO_KNOCK_FLY)) return;
  const { param1, param2, param3 } = cfg;
  if (param1 >= 20000) target.setKnockFly(1, param1 - 20000, param2, param3);
  else if (param1 >= 10000) target.setKnockFly(-1, param1 - 10000, param2, param3);
  else target.setKnockFly(0, param1, param2, param3);
}

export function handleEffectTransform({ caster, cfg }: Context) {
  caster.data?.transform(cfg.param1);
}

/** Pixels from the point on either axis at which a pull has arrived. */
const PULL_RADIUS = 30;

/** The latest pull of each unit. */
const pulls = new WeakMap<Unit, object>();

/** Pulls the caster to the point (`param1`, `param2`) of the map, through platforms if `param4` says "through". */
export function handleEffectSuck({ caster, cfg }: Context) {
  const actor = caster.data;
  if (!actor) return;
  const { param1: x, param2: y, param4 } = cfg;
  const speed = cfg.param3 || GG.Setting.SUCK_MOVE_SPEED;
  actor.toNoneState();
  actor.faceToPosition(x);

  const pull = {};
  pulls.set(caster, pull);
  // Whoever gets stuck is let go after twice the time that the way takes.
  let msLeft = 1000 + (2000 * getDistance(actor.x, actor.y, x, y)) / speed;
  caster.bf.everyFrame((ms) => {
    msLeft -= ms;
    if (!caster.isAlive || pulls.get(caster) !== pull || msLeft <= 0) return false;
    actor.suck(x, y, speed, param4[0] === "through");
    return Math.abs(actor.x - x) > PULL_RADIUS || Math.abs(actor.y - y) > PULL_RADIUS;
  });
}

/** Dashes the caster to a point, and one pixel beyond. */
export function handleEffectSlash({ caster, cfg }: Context) {
  const actor = caster.data;
  if (!actor) return;
  actor.faceToPosition(cfg.param1);
  const speed = cfg.param3 || GG.Setting.SUCK_MOVE_SPEED;
  actor.dash(actor.facing, cfg.param1 + actor.facing, cfg.param2, speed);
}

/** `param3` sends the caster to whom he hates most; without it he appears near a point that the row or the world has. */
export function handleEffectFlash({ caster, cfg }: Context) {
  const actor = caster.data;
  if (!actor) return;
  if (cfg.param3) return flashToTarget(caster, actor, cfg.param3 === 2);
  const { chance, host } = caster.bf;
  const points = cfg.param4.length > 0 ? pointsOf(cfg.param4) : host.spawnPoints();
  const point = points[chance.getRandomInt(0, points.length - 1)] ?? { x: 0, y: 0 };
  const x = chance.getRandomInt(point.x - cfg.param1, point.x + cfg.param1);
  const y = chance.getRandomInt(point.y - cfg.param2, point.y + cfg.param2);
  actor.setPositionForce(x, isFlying(actor) ? y : point.y);
}

function flashToTarget(caster: Unit, actor: BattleActor, playsEffect: boolean) {
  const ids: number[] = [];
  caster.hatred.getMostHateTargetIDs(ids);
  const target = caster.hatred.onGetValidTarget(ids)?.data;
  if (!target) return;
  const angle = (getAngleOfTwoPoints(target.x, target.y, actor.x, actor.y) + 450) % 360;
  actor.setPositionForce(target.x, target.y);
  if (playsEffect) actor.PlayHeroCellEffects(angle);
}

/** Texts that alternate x and y. */
const pointsOf = (numbers: readonly string[]) =>
  Array.from({ length: numbers.length >> 1 }, (_, i) => ({ x: Number(numbers[i * 2]), y: Number(numbers[i * 2 + 1]) }));

const HABIT_FLYING = 2;
const isFlying = ({ typeID }: BattleActor) => DB.MonsterJson.get(typeID)?.habit === HABIT_FLYING;
