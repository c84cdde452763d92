/*
 * Leaves of a behaviour tree that order a walk, a loot run, a change of sleep or a dash, or only
 * test whether a skill could be cast. They read the host and its unit from the blackboard at the
 * moment of the call, and the module itself keeps no state. A movement is only ordered here; the
 * returned status tells the tree whether to wait or go on. The two pick-up leaves share one
 * search, but their answers mean opposite things.
 */
import { E } from "../../common/E.ts";
import { clamp } from "../../common/MathUtil.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { SpecialGachaType } from "../../model/chapters/storyTypes.ts";
import { ActionType } from "../../world/actor/ActionType.ts";
import { ActorInputType } from "../../world/actor/ActorInput.ts";
import { ActorSpawnType } from "../../world/actor/ActorSpawnType.ts";
import { NavigationSlot } from "../../world/actor/slots.ts";
import { Consts } from "../../world/Consts.ts";
import { GameTools } from "../../world/kinematics/GameTools.ts";
import type { Drop, MindHost } from "../MindHost.ts";
import { endFightPatrol } from "../queries/arrivals.ts";
import { canCastNow } from "../queries/casts.ts";
import { getTotargetDistance, judgeTwoPosDistance } from "../queries/distances.ts";
import { ifJumbStage } from "../queries/jumpStages.ts";
import { moveCloseToAirPosition, moveCloseToPosition } from "../queries/moves.ts";
import { actionOf, ownUnit, targetOf } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus, successIf } from "../tree/BTStatus.ts";

// What a few kinds of actors do beside fighting.

const { Success, Failure, Running } = BTStatus;

/** Whether the skill could be cast by hand at this moment. Its number may come as a text from the row of the mind. */
export function castJumbnSkill(skill: number | string, bb: Blackboard) {
  const own = ownUnit(bb);
  const skillID = Number(skill);
  if (!own.skill.isSkillCDReady(skillID) || !canCastNow(own, skillID)) return Failure;
  const action = actionOf(bb.host);
  // A skill that is ready still fails while the actor casts, is stunned or is frozen.
  return successIf(action !== ActionType.cast && action !== ActionType.stun && action !== ActionType.frozen);
}

/** Walks towards the target on its own platform until the gap is less than `value`. */
export function castSaiermaMoveToTarget(value: number, bb: Blackboard) {
  const own = ownUnit(bb);
  const { target } = own;
  const { platform } = bb.host;
  // Success means that there is nothing left to walk to, so a missing target, a dead one and one
  // near enough all end the walk alike.
  if (!target || !platform) return Success;
  if (target.data?.dead) {
    own.setTarget(undefined);
    return Success;
  }
  if (getTotargetDistance(own, target) < value) return Success;
  // Keeps the goal 50 inside both edges: on a platform from 100 to 600, a target at 620 gives 550.
  const x = clamp(target.x, platform.left + 50, platform.right - 50);
  moveCloseToPosition(bb.host, platform, x, bb.action(endFightPatrol));
  return Running;
}

// ---- loot

const isOnTheWay = (host: MindHost) => host.getComp(NavigationSlot)?.destination.isValid ?? false;

/**
 * Takes the first match in the order of the array, not the nearest, and starts the flight to it at
 * once. The result tells whether a drop was found; without a world or a drop manager it is false.
 */
function fetchDrop(host: MindHost, value: number, isMeant: (drop: Drop) => boolean): boolean {
  const drop = host.world?.dropMgr?.dropArray.find(
    (one) => isMeant(one) && judgeTwoPosDistance(host.x, host.y, one.startX, one.startY, value),
  );
  if (drop) moveCloseToAirPosition(host, drop.startX, drop.startY);
  return !!drop;
}

const isItem = ({ dropType }: Drop) => dropType === SpecialGachaType.Item;
const isGear = ({ dropType }: Drop) => dropType === SpecialGachaType.Equip || dropType === SpecialGachaType.Artifact;

/**
 * Success means that there is nothing to fetch. Being on the way and having just set out both
 * answer Failure.
 */
export function castPetPickUpGacha(value: number, bb: Blackboard) {
  if (ifJumbStage(bb)) return Running;
  // A negative reach switches the pick-up off.
  if (value < 0) return Success;
  return successIf(!isOnTheWay(bb.host) && !fetchDrop(bb.host, value, isItem));
}

/**
 * The other way round than for pets: Success while under way or just sent, Failure when no gear
 * lies within reach. A running navigation is tested first, so it isn't replaced by a new order.
 */
export function castHeroPickUpGacha(value: number, bb: Blackboard) {
  if (ifJumbStage(bb)) return Running;
  return successIf(isOnTheWay(bb.host) || fetchDrop(bb.host, value, isGear));
}

// ---- sleep

/** Wakes a sleeping actor, or lets one without a target fall asleep. */
export function castSetSpawnType(type: boolean, bb: Blackboard) {
  const { host } = bb;
  const wanted = type ? ActorSpawnType.Spawned : ActorSpawnType.Spawning;
  // Leaves early so that repeated calls don't play the animation or send the event again.
  if (host.spawnType === wanted) return Success;
  if (!type && targetOf(bb)) return Failure;
  host.spawnType = wanted;
  if (type) host.skeleton?.play(ActionType[ActionType.show_dormancy], false, false);
  // Sent after the new state is set, so a listener that reads the host finds it already changed.
  E.eventParam(Rezirevaro.Evt.UPDATE_HPBAR_UI_SHOW, host, !!type);
  return Success;
}

/** Traps are left to their own devices. */
export const castHeroAIHandle = () => Success;

// ---- assassins

const SPRINT_REACH = 300;

/** Dashes through the target to its far side. */
export function castAssassinSprint(bb: Blackboard) {
  const { host } = bb;
  const own = ownUnit(bb);
  const { target } = own;
  // A gap of exactly 300 still allows the dash.
  if (!target || getTotargetDistance(own, target) > SPRINT_REACH || GameTools.isSelfNOMoveing(host)) return Failure;
  const side = target.x > host.x ? 1 : -1;
  // One less than both half widths beyond the target: a host 40 wide at 100 and a target 60 wide
  // at 300 give 300 + 30 + 20 - 1 = 349.
  const x = target.x + side * (target.width / 2 + host.width / 2 - 1);
  // With a height of 80 and a target at y 500, a host at 500 aims at 480 and a host at 520 aims at
  // 460.
  const y = target.y - host.height / (target.y >= host.y ? 4 : 2);
  host.inputs.getInput(ActorInputType.Dash).Dash(host.facing, x, y, Consts.DashSpeed * 1.6, true, false, false, false);
  return Success;
}
