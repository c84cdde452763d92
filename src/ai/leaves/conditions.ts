/*
 * Answers the tree's questions about the actor, its target and the player's hero: a leaf reads the
 * world through the blackboard's host and its battle unit through ownUnit, and returns a BTStatus.
 * Not all of them are pure tests. The target-finding leaves also set or drop the unit's target, so
 * where they stand in the tree decides what later leaves see, and the leaves that look at somebody
 * turn the actor. Running stands for waiting, mostly until a cast or a held state is over. The two
 * helpers hatesAnybody and fightFirst carry the two ways of finding an enemy: by hatred, or by
 * taking the first actor of a type.
 */
import { BattleCamp } from "../../battle/battleTypes.ts";
import { PowerType } from "../../battle/unit/PowerType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { subType } from "../../common/names/Unit.ts";
import { DB } from "../../config/DB.ts";
import { ActionType } from "../../world/actor/ActionType.ts";
import { ActorInputType } from "../../world/actor/ActorInput.ts";
import { ActorSpawnType } from "../../world/actor/ActorSpawnType.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { AnimationSlot, BattleUnitSlot } from "../../world/actor/slots.ts";
import { Consts, Facing } from "../../world/Consts.ts";
import { GameTools } from "../../world/kinematics/GameTools.ts";
import { worldServices } from "../../world/services.ts";
import type { MindHost } from "../MindHost.ts";
import { isNAtkCanCast } from "../queries/casts.ts";
import { getTotargetDistance } from "../queries/distances.ts";
import { getHerNatureType } from "../queries/natures.ts";
import { actionOf, isJumping, mainHeroOf, ownUnit, targetOf, unitOf } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus, successIf } from "../tree/BTStatus.ts";

const { Success, Failure, Running } = BTStatus;

// ---- the player's hero

export const castJudgeIsMainHero = (bb: Blackboard) => successIf(mainHeroOf(bb)?.typeID === bb.host.typeID);

/**
 * With nobody in focus there is nothing to look at, and the tree goes on. During a cast it waits,
 * so that the actor doesn't turn in the middle of a skill.
 */
export function castLookatIsMainHero(bb: Blackboard) {
  const focus = bb.host.world?.focusActor;
  if (!focus) return Success;
  if (ownUnit(bb).skill.isCastingSkill()) return Running;
  bb.host.faceToPosition(focus.x);
  return Success;
}

/** The companion that never dashes after its leader. */
const STEADY_COMPANION = 13;
/**
 * Measured from the follower's own x, not from the leader: a follower at 100 with its leader at
 * 900 dashes towards 400.
 */
const CATCH_UP = 300;
/**
 * The type admits undefined so that the result of actionOf can be looked up as it is. An actor
 * without an action isn't in the set and counts as free.
 */
const NOT_FREE: ReadonlySet<number | undefined> = new Set([ActionType.jump_1, ActionType.jump_2, ActionType.fall]);

/** Leaves a fight behind and dashes towards a leader who is far ahead on the same platform. */
export function castAiSlashFollowHandlerActor(value_x: number, bb: Blackboard) {
  const { host } = bb;
  const leader = mainHeroOf(bb);
  const ahead = unitOf(leader);
  if (!leader || !ahead || host.typeID === leader.typeID || host.typeID === STEADY_COMPANION) return Success;
  const own = ownUnit(bb);
  // Only a leader on the same platform and farther off than value_x gets past the next line. On
  // another platform a flat dash would not lead to him.
  const isTogether = host.platform === leader.platform && getTotargetDistance(own, ahead) <= value_x;
  if (isTogether || host.platform !== leader.platform || GameTools.isTargetNOMoveing(leader)) return Success;
  if (NOT_FREE.has(actionOf(host)) || GameTools.isSelfNOMoveing(host)) return Success;
  const dir = own.x < ahead.x ? 1 : -1;
  const dash = host.inputs.getInput(ActorInputType.Dash);
  dash.Dash(host.facing, own.x + CATCH_UP * dir, own.y, Consts.DashSpeed * 0.7, false);
  // Hatred has to go along with the target. hatesAnybody succeeds as long as one entry is left, so
  // the tree would otherwise return to the fight just abandoned.
  if (own.target) {
    own.setTarget(undefined);
    own.hatred.clear();
  }
  return Success;
}

// ---- whether there is anybody to fight

/** Forgets a target that the unit doesn't hate. */
function forgetStranger(own: Unit) {
  if (own.target && !own.hatred.isHate(own.target)) own.setTarget(undefined);
}

/**
 * Hatred is checked before the target is read, so a target picked without any hatred doesn't count
 * here.
 */
export function castDetectionIsTarget(bb: Blackboard) {
  const own = ownUnit(bb);
  forgetStranger(own);
  return successIf(!!own.target);
}

const isDormant = ({ spawnType }: MindHost) => spawnType === ActorSpawnType.Spawning;

/**
 * The count of hatred decides, not the target: a unit that hates somebody but has no target yet
 * still gives Success.
 */
function hatesAnybody(bb: Blackboard): BTStatus {
  const own = ownUnit(bb);
  forgetStranger(own);
  return successIf(own.hatred.count > 0);
}

/**
 * A monster that is still spawning finds nobody, unless its config row has the subtype
 * ESCAPE_MONSTER. A missing row counts as any other subtype and fails too. Hosts that aren't
 * monsters skip this test.
 */
export function castFindTarget(bb: Blackboard) {
  const { host } = bb;
  const isAsleep = host.type === ActorType.Monster && isDormant(host);
  if (isAsleep && DB.MonsterJson.get(host.typeID)?.subType !== subType.ESCAPE_MONSTER) return Failure;
  return hatesAnybody(bb);
}

export const castHeroFindTarget = (bb: Blackboard) => (isDormant(bb.host) ? Failure : hatesAnybody(bb));

/** Fights the first of a kind until he is dead. */
function fightFirst(type: ActorType, bb: Blackboard): BTStatus {
  if (isDormant(bb.host)) return Failure;
  const own = ownUnit(bb);
  // The pick comes before the test for death. A dead target is dropped and the leaf fails in that
  // same call, and the next call picks again. Hatred plays no part here.
  if (!own.target) own.setTarget(unitOf(bb.host.world?.getActorToType(type)));
  if (own.target?.data?.dead) own.setTarget(undefined);
  return successIf(!!own.target);
}

export const castPKPlayerHeroFindTarget = (bb: Blackboard) => fightFirst(ActorType.OtherHero, bb);
export const castPKRobotHeroFindTarget = (bb: Blackboard) => fightFirst(ActorType.Hero, bb);

/**
 * Success says only that the actor is awake, not that a boss was found. A target it already has is
 * kept as it is.
 */
export function castStoryBossRobotHeroFindTarget(bb: Blackboard) {
  if (isDormant(bb.host)) return Failure;
  const own = ownUnit(bb);
  const boss = own.target ? undefined : unitOf(bb.host.world?.getWorldBossActor?.());
  if (boss) own.setTarget(boss);
  return Success;
}

/**
 * Unlike hatesAnybody, this drops nothing: a target alone is enough, hated or not.
 */
export function castPetFindTarget(bb: Blackboard) {
  const own = ownUnit(bb);
  return successIf(!!own.target || own.hatred.count > 0);
}

export const castEnemyTarget = (_: number, bb: Blackboard) => successIf(!!targetOf(bb));

// ---- health and numbers

/** The share of the maximum stands on the left: ">" holds below it. */
function compareHealth({ power }: Unit, value: number, symbol: string): BTStatus {
  // With a maximum of 1000 and a value of 0.3 the limit is 300. At 250 health ">" holds and "<"
  // fails; at exactly 300 only ">=", "<=" and "=" hold.
  const limit = power.max(PowerType.HEALTH) * value;
  const health = power.get(PowerType.HEALTH);
  switch (symbol) {
    case ">":
      return successIf(limit > health);
    case ">=":
      return successIf(limit >= health);
    case "<":
      return successIf(limit < health);
    case "<=":
      return successIf(limit <= health);
    case "=":
      return successIf(limit === health);
    default:
      // A symbol outside the five stops the tree with an error, whereas castCallMonsterNum logs it
      // and fails.
      throw new Error(`行为树 检测自身血量的符号参数不对 ${symbol}`);
  }
}

export const castCensorSelfHP = (value: number, str: string, bb: Blackboard) => compareHealth(ownUnit(bb), value, str);

/**
 * Without a target the symbol isn't looked at, so a wrong one shows only once there is a target.
 */
export function castCensorTargetHP(value: number, str: string, bb: Blackboard) {
  const target = targetOf(bb);
  return target ? compareHealth(target, value, str) : Failure;
}

/** The summons that live. Whoever never summoned has fewer than any number. */
export function castCallMonsterNum(num: number, str: string, bb: Blackboard) {
  // Both comparisons are strict: three summons against a num of 3 fail ">" as well as "<".
  const summons = worldServices.battleData?.getStoreGroupInfos(ownUnit(bb).tid);
  if (str === ">") return successIf(!!summons && summons.length > num);
  if (str === "<") return successIf(!summons || summons.length < num);
  console.error("检测召唤数量的行为树节点uml图传入字符有误  ", str);
  return Failure;
}

// ---- skills

export function condIsPlayerSkill(bb: Blackboard) {
  // 0 stands for no ready skill. A normal attack that can be cast is enough by itself.
  const own = ownUnit(bb);
  return successIf(own.findSkillMapSkillCDReady() !== 0 || isNAtkCanCast(own));
}

/**
 * An ID of 0 fails before the cooldown is asked for. Only the cooldown is tested, not whether the
 * unit is casting already.
 */
export const condIsPlayerFixSkill = (skillID: number, bb: Blackboard) =>
  successIf(skillID !== 0 && ownUnit(bb).skill.isSkillCDReady(skillID));

export function castJudgeCanReleaseSkill(bb: Blackboard) {
  const own = ownUnit(bb);
  const action = actionOf(bb.host);
  // The battle skill and the action shown are separate states, and either can keep the unit busy,
  // so both are asked.
  const isFree = !own.skill.isCastingSkill() && action !== ActionType.cast && action !== ActionType.stun;
  return successIf(isFree && !!own.target);
}

export const castIsplayerSkill = (str: string, bb: Blackboard) =>
  successIf(bb.host.getComp(AnimationSlot)?.animName === str);

/**
 * Compared with typeID.
 */
const MAIN_HERO_UID = 1;

export function castMainHeroIsplayerSkill(str: string, bb: Blackboard) {
  // Searches the units of the hero camp in the battlefield. If none has that type, the animation
  // is undefined and the leaf fails.
  const heroes = ownUnit(bb).bf.getUNneutralCampUnits(BattleCamp.Hero);
  const main = heroes.find(({ data }) => data?.typeID === MAIN_HERO_UID);
  return successIf(main?.data?.getComp(AnimationSlot)?.animName === str);
}

// ---- what somebody is like

export const condHeroNature = (natureType: number, nature: number, bb: Blackboard) =>
  successIf(bb.host.type === ActorType.Hero && getHerNatureType(ownUnit(bb).vocation, natureType) === nature);

/** Whether the target jumps and looks the other way. */
export function castJudgeJumpBack(bb: Blackboard) {
  const target = targetOf(bb)?.data;
  return successIf(!!target && isJumping(target) && target.facing !== bb.host.facing);
}

/** Whether the target looks at the actor. */
export function castJudgeTurnAround(bb: Blackboard) {
  const target = targetOf(bb)?.data;
  if (!target) return Failure;
  // A target at 500 that faces right looks at an actor at 600 but not at one at 400. On the same x
  // neither comparison holds, and the leaf fails.
  return successIf(target.facing === Facing.Right ? target.x < bb.host.x : target.x > bb.host.x);
}

export const castOnTheWall = ({ host }: Blackboard) => successIf(host.getComp(BattleUnitSlot)?.weaponType === "wall");

/**
 * Never fails: without a target, or while held, it keeps the tree waiting. The number from the
 * tree has no effect.
 */
export function castFacingToTarget(_: number, bb: Blackboard) {
  const { host } = bb;
  const { target, skill } = ownUnit(bb);
  const action = actionOf(host);
  const isHeld = action === ActionType.cast || action === ActionType.stun || action === ActionType.frozen;
  if (isHeld || !target) return Running;
  if (!skill.isCastingSkill()) host.faceToPosition(target.x);
  return Success;
}
