import { PowerType } from "../../battle/unit/PowerType.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import { ActionType } from "../../world/actor/ActionType.ts";
import { ActorInputType } from "../../world/actor/ActorInput.ts";
import { ActorType, HabitType } from "../../world/actor/ActorType.ts";
import { OtherHeroMgr } from "../../world/actor/OtherHeroMgr.ts";
import { worldServices } from "../../world/services.ts";
import type { MindHost } from "../MindHost.ts";
import * as casts from "../queries/casts.ts";
import { actionOf, isDashing, isJumping, ownUnit, unitOf } from "../queries/who.ts";
import type { Blackboard } from "../tree/Blackboard.ts";
import { BTStatus, successIf } from "../tree/BTStatus.ts";

const { Success, Failure } = BTStatus;

const SHOOTER = 2;
/** A hero jumps at flying targets that are higher than this above his feet. */
const JUMP_HEIGHT = 80;

/** Casts the unit's first skill that is ready, and tells whether there was one. */
function castReadySkill(unit: Unit): boolean {
  const skillID = unit.findSkillMapSkillCDReady();
  if (skillID) casts.castSkillToTarget(unit, skillID);
  return skillID !== 0;
}

export function castMapIDSkill(bb: Blackboard) {
  const own = ownUnit(bb);
  return successIf(!own.skill.isCastingSkill() && castReadySkill(own));
}
export const castShipSkill = castMapIDSkill;

export function castMapSkill(bb: Blackboard) {
  const own = ownUnit(bb);
  if (own.skill.isCastingSkill()) return Failure;
  casts.useSkillMapAttackUnitTarget(own);
  return Success;
}

export function castPetMapSkill(bb: Blackboard) {
  castReadySkill(ownUnit(bb));
  return Success;
}

export function castReleaseSkill(skill: number | string, bb: Blackboard) {
  const own = ownUnit(bb);
  const skillID = Number(skill);
  if (own.skill.isCastingSkill() || !own.skill.isSkillCDReady(skillID)) return Failure;
  casts.castSkillToTarget(own, skillID);
  return Success;
}

export function castNatkSkill(bb: Blackboard) {
  casts.castNAtkSkill(ownUnit(bb));
  return Success;
}

// ---- heroes

export const JumboHaveSpecialSkill = (id: number, bb: Blackboard) =>
  successIf(casts.readySkills(ownUnit(bb)).some((skill) => skill.id === id));

/** Casts one of the ready skills, or strikes; at flying targets it jumps if its blows work in the air. */
export function castWeaponSkill(bb: Blackboard) {
  const { host } = bb;
  if (isDashing(host)) return Success;
  const own = ownUnit(bb);
  const { target } = own;
  const habit = target?.data?.habit;
  if (!target || !habit) return Failure;
  if (habit === HabitType.Flying && casts.judgeInSkyReleaseSkills(own)) {
    const isShooter = host.type === ActorType.Hero && own.vocation === SHOOTER;
    const isInReach = host.y - target.y <= JUMP_HEIGHT;
    if (isShooter || isInReach || isJumping(host)) casts.castNAtkSkill(own);
    else host.inputs.getInput(ActorInputType.Jump).Jump();
    return Success;
  }
  casts.useArtifactAttackUnitTarget(own);
  return Success;
}

interface Wish {
  readonly caster: Unit;
  readonly skillID: number;
}

/** Casts the first of the host's own wishes that can be cast. */
function castWish<W extends Wish>(host: MindHost, wishes: readonly (W | undefined)[], isDue = (_: W) => true) {
  const own = unitOf(host)!;
  for (const wish of wishes) {
    if (wish?.caster.data?.typeID !== host.typeID || !isDue(wish)) continue;
    if (casts.castSkillToTarget(own, wish.skillID)) return wish;
  }
  return undefined;
}

/** Seconds before the end at which a companion takes up what the player hasn't tapped. */
const PLAYERS_TIME = 2;

/** Casts the skill that somebody else's blow has opened the way for. */
export function castSpecialSkill(bb: Blackboard) {
  const { host } = bb;
  const own = ownUnit(bb);
  if (own.skill.isCastingSkill() || actionOf(host) === ActionType.cast) return Failure;
  switch (host.type) {
    case ActorType.Hero:
    case ActorType.NPC:
      return successIf(
        !!castWish(host, worldServices.handCtrl?.tgSkillInfos ?? [], (wish) => wish.showTime <= PLAYERS_TIME),
      );
    case ActorType.RobotHero: {
      const wish = castWish(host, worldServices.battleData?.robotTgSkillInfos ?? []);
      if (!wish) return Failure;
      worldServices.handCtrl?.onTriggerSkillShow?.(own, wish.skillID);
      worldServices.battleData?.clearRobotTgSkillInfo(wish);
      return Success;
    }
    case ActorType.OtherHero:
      return successIf(!!castWish(host, OtherHeroMgr.inst.otherHeroTgSkillInfos));
    default:
      return Failure;
  }
}

// ---- bosses

const HOTPOT_SKILL = 46;
/** Above these shares of its health, each once. */
const HOTPOT_STEPS = [0.48, 0.38, 0.28, 0.18, 0.08];

/** The tree has to begin the count of casts. */
export function castReleaseSkill_huoguo(bb: Blackboard) {
  const count = bb.get("releaseCount");
  if (count === undefined) return Success;
  const own = ownUnit(bb);
  const share = own.power.get(PowerType.HEALTH) / own.power.max(PowerType.HEALTH);
  const step = HOTPOT_STEPS.findIndex((least, i) => Number(count) < i + 1 && share > least);
  if (step < 0) return Success;
  casts.castSkillToTarget(own, HOTPOT_SKILL);
  bb.set("releaseCount", step + 1);
  return Success;
}

/** Seconds between the turns of a boss and its parts. */
const TURN = 12;
const SHORT_TURN = 8;

/** The boss itself casts, then its parts until each has had its turn: one by one at first, later in pairs. */
export function castReleaseSpecialSkill_ALaDeng(bb: Blackboard) {
  const round = bb.get("caseSkillRound") ?? 0;
  bb.set("cd", TURN);
  if (bb.get("caseMainSkill") ?? true) {
    castReadySkill(ownUnit(bb));
    bb.set("caseMainSkill", false);
    bb.set("caseSkillRound", round + 1);
    if (round + 1 === 2) bb.set("cd", SHORT_TURN);
    return Success;
  }
  const parts = bb.host.world?.blackboardComp;
  const picked = (round === 1 ? parts?.randomBossBlackboard01() : parts?.randomBossBlackboard()) ?? [];
  if (!picked[0]) bb.set("caseMainSkill", true);
  else for (const part of picked) if (part) castReadySkill(unitOf(part)!);
  return Success;
}
