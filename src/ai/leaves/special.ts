/*
 * Leaves for special battles and scripted scenes, which mostly change one thing on the host or its
 * unit and answer at once. They set sides, targets, facing and following, or pass a call on to
 * triggers, signs or a stored goal. Some answer Failure although they have done their work, which
 * lets a selector go on to its next child. The constants at the end keep names available to
 * outlines and do nothing but give a fixed status.
 */
import { BattleCamp, BattleNeutral } from "../../battle/battleTypes.ts";
import { StateType } from "../../battle/unit/StateType.ts";
import { AIString } from "../../common/names/BigWorld.ts";
import { getFightHigherHero } from "../../model/hero/getFightHigherHero.ts";
import { ActorStageType } from "../../world/actor/ActorStageType.ts";
import { current } from "../../world/current.ts";
import { GameTools } from "../../world/kinematics/GameTools.ts";
import { worldServices } from "../../world/services.ts";
import { WorldType } from "../../world/WorldType.ts";
import type { SetGoalAI } from "../goals/SetGoalAI.ts";
import { judgeTwoPosDistance } from "../queries/distances.ts";
import { ifJumbStage } from "../queries/jumpStages.ts";
import { moveToPosTarget, step } from "../queries/moves.ts";
import { showSign } from "../queries/signs.ts";
import { ownUnit, stopNavigation, unitOf } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus, successIf } from "../tree/BTStatus.ts";

const { Success, Failure, Running } = BTStatus;

/** Within so many pixels an actor holds its point. */
const POST_RADIUS = 60;

/** Holds a point of the battle and looks at its target. */
export function caseSpecialNode_AIFixedBattle(bb: Blackboard) {
  const { host } = bb;
  // Whoever wants the actor to hold a point has to store it under this key; without it the leaf
  // fails and changes nothing.
  const post = bb.get("actorSpecialAINaviAndBattle");
  if (!post) return Failure;
  const { target, skill } = ownUnit(bb);
  // Outside the radius it only moves back, and inside it only turns. It doesn't turn during a
  // cast, so a skill keeps its direction.
  if (!judgeTwoPosDistance(host.x, host.y, post.x, post.y, POST_RADIUS)) moveToPosTarget(host, post.x, post.y);
  else if (target && !skill.isCastingSkill()) host.faceToPosition(target.x);
  return Success;
}

// ---- sides

/** On the player's side it can be hurt but not targeted, on the other it fights and can't be hurt. */
export function onSetActorCombAndNeutral(isHero: boolean, bb: Blackboard) {
  const own = ownUnit(bb);
  own.camp = isHero ? BattleCamp.Hero : 0;
  own.neutral = isHero ? BattleNeutral.Neutral : BattleNeutral.UNneutral;
  // Exactly one of the two states is on after each call. This one also acts on the unit's own
  // choice: castSetHeroTarget and setShipTarget drop a target while their own unit has it.
  own.state.set(StateType.CANT_BE_TARGET, !!isHero);
  own.state.set(StateType.INVINCIBLE, !isHero);
  return Success;
}

export function onSetActorComb(comp: number, bb: Blackboard) {
  // A missing value becomes camp 0, the same that onSetActorCombAndNeutral gives to the other
  // side.
  ownUnit(bb).camp = comp || 0;
  return Success;
}

/** Draws all fighting heroes upon itself. */
export function caseForceHerosTarget(_: boolean, bb: Blackboard) {
  const { world } = bb.host;
  const own = ownUnit(bb);
  const isWorldBoss = current.type === WorldType.worldBoss;
  const uids = isWorldBoss ? getFightHigherHero() : (world?.mode?.battleShared?.battleHeroUids ?? []);
  // Replaces whatever target a hero had. Heroes without an actor in the world are passed over, and
  // an empty list still ends in Success.
  for (const uid of uids) unitOf(world?.getActor(uid))?.setTarget(own);
  return Success;
}

// ---- small things

/** It doesn't turn any more, until one of its skills says otherwise. */
export function castSetActorStageType({ host }: Blackboard) {
  host.actorStageType = ActorStageType.ReleaseSkillNoFace;
  return Success;
}

/**
 * The coordinates are taken from the outline but not used; only the flag is set.
 */
export function castHeroToHandlerActor(_x: number, _y: number, { host }: Blackboard) {
  host.isFollowLead = true;
  return Success;
}

export function castReleaseFeel(ID: number, { host }: Blackboard) {
  // An ID of 0 shows nothing and still succeeds.
  if (ID) showSign(host, ID);
  return Success;
}

export function caseTriggerPlay(str: string | number) {
  // The event goes out as a text, so 7 and "7" trigger the same one. Without a trigger service
  // nothing happens.
  worldServices.triggers?.triggerEventFromOutSide?.(`${str}`);
  return Success;
}

export function castClearToTarget(bb: Blackboard) {
  // Success means that a cast still runs and the target is kept; Failure means that the target has
  // been cleared.
  if (GameTools.isActorCasting(bb.host)) return Success;
  ownUnit(bb).setTarget(undefined);
  return Failure;
}

export function castStopNavigation(_: number, { host }: Blackboard) {
  stopNavigation(host);
  return Success;
}

/** Finds its own way to the monsters. */
export function castFollowAuto(bb: Blackboard) {
  // The goal is made elsewhere and only driven from here, by the time step of the tree. The leaf
  // answers Running as long as one is stored, and doesn't remove it.
  const goal: SetGoalAI | undefined = bb.get("setGoal");
  goal?.tick(bb.dt);
  return goal ? Running : Failure;
}

export function castMoveCloseToPosition(bb: Blackboard) {
  if (ifJumbStage(bb)) return Running;
  step(bb.host, -1);
  // The step has been ordered by now; Failure only passes control on.
  return Failure;
}

/**
 * Looks at the ship's own order alone, so one under OtherShipMove doesn't count here.
 */
export const caseOtherShipRemaining = (bb: Blackboard) => successIf(!!bb.get(AIString.ShipActorAI));

// ---- places in outlines that do nothing

const succeed = () => Success;
const fail = () => Failure;

/**
 * The fixed status matters: Success lets a sequence pass on to its next child.
 */
export const checkAge = succeed;
export const castPursueSightStare = succeed;
export const castMaxFightEnemyTarget = succeed;
/**
 * Running instead holds the tree at this place.
 */
export const castMoveToBirthplace = () => Running;
/**
 * Failure ends a sequence, but lets a selector try its next child.
 */
export const castPatrolBoss = fail;
export const castPatrolMonster = fail;
export const castFastMoveToTarget = fail;
export const castBiologyNumber = fail;
export const castEnemys = fail;
export const castMinHpEnemyTarget = fail;
export const setClosestMaxHatredTargetAsTarget = fail;
export const castLookUpHeroMaxDistance = fail;
export const castLookUpMonsterMaxDistance = fail;
