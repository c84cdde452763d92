import { SkillConfig } from "../../battle/rows/SkillConfig.ts";
import { SkillCastResult } from "../../battle/skill/SkillCastResult.ts";
import type { Unit } from "../../battle/unit/Unit.ts";
import type { SkillDataEntry } from "../../battle/unit/UnitInitData.ts";
import { ActionType } from "../../world/actor/ActionType.ts";
import { KinematicSlot } from "../../world/actor/slots.ts";
import { LandingMode } from "../../world/kinematics/states.ts";
import { actorOf } from "../MindHost.ts";
import { actionOf, isDashing, isJumping } from "./who.ts";

/** Whether two spans overlap by more than an edge. */
const overlap = (from: number, to: number, otherFrom: number, otherTo: number) => to > otherFrom && from < otherTo;

/** Whether the target stands on the same platform and within the skill's reach, on either side. */
export function isTargetInSkillRange(unit: Unit, target: Unit | undefined, skillID: number): boolean {
  if (!target || unit.data?.platform !== target.data?.platform) return false;
  const row = SkillConfig.findByID(skillID);
  if (!row) return false;
  const { targetRangeMax: reach } = row;
  if (reach?.length !== 4) return true;
  const [near, far, top, bottom] = reach;
  const dx = target.x - unit.x;
  const half = target.width / 2;
  if (!overlap(target.y - target.height, target.y, unit.y + top, unit.y + bottom)) return false;
  return overlap(dx - half, dx + half, near, far) || overlap(dx - half, dx + half, -far, -near);
}

export const isTargetInNAtkRange = (unit: Unit, target: Unit | undefined): boolean =>
  isTargetInSkillRange(unit, target, unit.getNAtkSkillID());

/** How far the skill reaches ahead. */
export function getSkillRangeMax(skillID: number): number {
  const reach = SkillConfig.findByID(skillID)?.targetRangeMax;
  return reach?.length === 4 ? reach[1] : Number.MAX_VALUE;
}

/** Whether the target is nearer than this share of what the normal attack reaches. */
export function isUnitTargetInNAtkRangeXRatio(unit: Unit, ratio: number): boolean {
  const { target } = unit;
  if (!target) return false;
  return Math.abs(target.x - unit.x) < (getSkillRangeMax(unit.getNAtkSkillID()) + target.width / 2) * ratio;
}

/** Turns to the target and casts. Answers whether the cast has begun. */
export function castSkillToTarget(unit: Unit, skillID: number): boolean {
  const { target } = unit;
  const actor = actorOf(unit);
  if (!target || isDashing(actor)) return false;
  const action = actionOf(actor);
  if (action === ActionType.cast || action === ActionType.stun) return false;
  actor.faceToPosition(target.data?.x ?? target.x);
  if (!unit.castSkill(skillID, false, isJumping(actor))) return false;
  actor.world?.skillNoticeMgr?.showNormalSkillNotice(actor, skillID);
  return true;
}

export function canCastNow(unit: Unit, skillID: number): boolean {
  const actor = actorOf(unit);
  const isFastLanding = actor.getComp(KinematicSlot)?.landingMode === LandingMode.Fast;
  return unit.skill.isSkillCanManualCast(skillID, isJumping(actor), isFastLanding) === SkillCastResult.OK;
}

export const isNAtkCanCast = (unit: Unit): boolean => canCastNow(unit, unit.getNAtkSkillID());

export const castNAtkSkill = (unit: Unit): boolean => castSkillToTarget(unit, unit.getNAtkSkillID());

/** Casts the first skill that is ready, else a normal attack. */
export function useSkillMapAttackUnitTarget(unit: Unit) {
  const skillID = unit.findSkillMapSkillCDReady();
  if (skillID) castSkillToTarget(unit, skillID);
  else if (isNAtkCanCast(unit)) castNAtkSkill(unit);
}

const ready: SkillDataEntry[] = [];

/** The normal skills that could be cast now. The list holds until the next call. */
export function readySkills(unit: Unit): readonly SkillDataEntry[] {
  ready.length = 0;
  unit.getValidSkillDatas(ready);
  return ready;
}

/** Casts one of the ready skills, else a normal attack. */
export function useArtifactAttackUnitTarget(unit: Unit) {
  const skills = readySkills(unit);
  const skill = skills[unit.bf.chance.getRandomInt(0, skills.length - 1)];
  if (skill) unit.castNormalSkill(skill, isJumping(actorOf(unit)));
  else if (isNAtkCanCast(unit)) castNAtkSkill(unit);
}

/** Whether all steps of the normal attack work in the air, without a fall. */
export const judgeInSkyReleaseSkills = (unit: Unit): boolean =>
  (unit.allSkillData.natkSkillDatas ?? []).every(({ id }) => {
    const row = SkillConfig.findByID(id);
    return row?.canCastInAir && !row.useGravity;
  });
