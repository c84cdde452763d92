/*
 * Ties kinds of buff effect to the moments at which they run and to the function that then does
 * the work. An entry pairs a set of modes with a handler, and the handler gets one context that
 * carries the row, the bearer's buff, the mode and the direction. Related kinds share a function,
 * which tells them apart by the `buffType` of the row where it matters, as the stat changes do.
 * The index type admits `undefined`, so whoever looks a kind up has to deal with a missing entry.
 */
import { BuffEffectHandleMode, BuffEffectType as Type } from "../../../config/BuffEffectType.ts";
import type { BuffEffectHandlerContext } from "../BuffEffectHandlerContext.ts";
import { handleBuffEffectDummy } from "./dummy.ts";
import {
  handleBuffEffectAddBuffEffect,
  handleBuffEffectAddBuffTagEffect,
  handleBuffEffectAddSkillEffect,
  handleBuffEffectAddSkillTagEffect,
  handleBuffEffectDisableSkillEffect,
  handleBuffEffectEnableSkillEffect,
  handleBuffEffectImmunitySpecificSkill,
} from "./effectLists.ts";
import { handleBuffEffectChangeDamageOrHealByFacing } from "./facing.ts";
import {
  handleBuffEffectPersistentAddProjectileDamage,
  handleBuffEffectPersistentChangeBody,
  handleBuffEffectPersistentChangeNextActionSkill,
  handleBuffEffectPersistentDashAndJumpSwitch,
  handleBuffEffectPersistentMotionMod,
  handleBuffEffectPersistentSetMotionSkill,
} from "./motion.ts";
import {
  handleBuffEffectBuffMod,
  handleBuffEffectBuffTagMod,
  handleBuffEffectModStat,
  handleBuffEffectSkillMod,
  handleBuffEffectSkillTagMod,
} from "./numbers.ts";
import { handleBuffEffectTriggerSkillMod } from "./offers.ts";
import {
  handleBuffEffectPeriodicDamageOrHeal,
  handleBuffEffectPeriodicTriggerSkill,
  handleBuffEffectPeriodicTriggerSkillByHpPerc,
} from "./periodic.ts";
import { handleBuffEffectState } from "./states.ts";
import { handleBuffEffectTriggerSkill } from "./triggers.ts";

/**
 * Handlers return nothing. What they achieve is either done to the unit or written back into the
 * context: the block by facing, for instance, replaces `damageOrHeal` there, so the caller has to
 * read it from the same object afterwards. Persistent handlers such as the one for stats serve
 * both directions and read `apply` to know whether to add or to take back.
 */
type Handler = (context: BuffEffectHandlerContext) => void;

/**
 * Unpacked to keep the table short. `MOD_DAMAGE_DONE`, `MOD_HEAL_DONE` and `MOD_HEAL_TAKEN` are
 * used by no entry directly; they come in only through `ALL`, which means that the dummy kind
 * alone runs at these moments.
 */
const { PERSISTENT, TRIGGER, PERIODIC, MOD_DAMAGE_DONE, MOD_DAMAGE_TAKEN, MOD_HEAL_DONE, MOD_HEAL_TAKEN } =
  BuffEffectHandleMode;
/**
 * The modes are bit flags, so an entry can join several with `|`. A single call carries just one
 * of them, since the dummy handler uses `ctx.mode` as a key for its hook names. A new mode
 * therefore has to be added here and to those names alike: missing here, the dummy kind isn't
 * registered for it; missing there, no hook name is found.
 */
const ALL = PERSISTENT | TRIGGER | PERIODIC | MOD_DAMAGE_DONE | MOD_DAMAGE_TAKEN | MOD_HEAL_DONE | MOD_HEAL_TAKEN;

/** When each kind of effect runs, and what it does. Kinds without an entry do nothing. */
export const handlers: { readonly [type: number]: readonly [modes: number, handle: Handler] | undefined } = {
  [Type.DUMMY]: [ALL, handleBuffEffectDummy],
  [Type.TRIGGER_SKILL]: [TRIGGER, handleBuffEffectTriggerSkill],
  [Type.STAT_MOD_BASE_VALUE]: [PERSISTENT, handleBuffEffectModStat],
  [Type.STAT_MOD_BASE_PCT_EXCLUDE_CREATE]: [PERSISTENT, handleBuffEffectModStat],
  [Type.STAT_MOD_BASE_PCT]: [PERSISTENT, handleBuffEffectModStat],
  [Type.STAT_MOD_TOTAL_VALUE]: [PERSISTENT, handleBuffEffectModStat],
  [Type.STAT_MOD_TOTAL_PCT]: [PERSISTENT, handleBuffEffectModStat],
  [Type.SKILL_MOD_FLAT]: [PERSISTENT, handleBuffEffectSkillMod],
  [Type.SKILL_MOD_PCT]: [PERSISTENT, handleBuffEffectSkillMod],
  [Type.PERIODIC_DAMAGE_ATK_PCT]: [PERIODIC, handleBuffEffectPeriodicDamageOrHeal],
  [Type.PERIODIC_DAMAGE_FIXED]: [PERIODIC, handleBuffEffectPeriodicDamageOrHeal],
  [Type.PERIODIC_HEAL_ATK_PCT]: [PERIODIC, handleBuffEffectPeriodicDamageOrHeal],
  [Type.PERIODIC_HEAL_FIXED]: [PERIODIC, handleBuffEffectPeriodicDamageOrHeal],
  [Type.TAUNT]: [PERSISTENT, handleBuffEffectState],
  [Type.SUPER_ARMOR]: [PERSISTENT, handleBuffEffectState],
  [Type.IMMUNITY_KNOCK_FLY]: [PERSISTENT, handleBuffEffectState],
  [Type.IMMUNITY_KNOCK_FLOAT]: [PERSISTENT, handleBuffEffectState],
  [Type.SILENCED]: [PERSISTENT, handleBuffEffectState],
  [Type.CANT_BE_TARGET]: [PERSISTENT, handleBuffEffectState],
  [Type.ENABLE_SKILL_EFFECT]: [PERSISTENT, handleBuffEffectEnableSkillEffect],
  [Type.DISABLE_SKILL_EFFECT]: [PERSISTENT, handleBuffEffectDisableSkillEffect],
  [Type.PERIODIC_TRIGGER_SKILL]: [PERIODIC, handleBuffEffectPeriodicTriggerSkill],
  [Type.IMMOBILIZE]: [PERSISTENT, handleBuffEffectState],
  [Type.MOTION_MOD]: [PERSISTENT, handleBuffEffectPersistentMotionMod],
  [Type.SET_MOTION_SKILL]: [PERSISTENT, handleBuffEffectPersistentSetMotionSkill],
  [Type.ADD_SKILL_EFFECT]: [PERSISTENT, handleBuffEffectAddSkillEffect],
  [Type.SKILL_TAG_MOD_FLAT]: [PERSISTENT, handleBuffEffectSkillTagMod],
  [Type.SKILL_TAG_MOD_PCT]: [PERSISTENT, handleBuffEffectSkillTagMod],
  [Type.ADD_SKILL_TAG_EFFECT]: [PERSISTENT, handleBuffEffectAddSkillTagEffect],
  [Type.CHANGE_BODY]: [PERSISTENT, handleBuffEffectPersistentChangeBody],
  [Type.STUNNED]: [PERSISTENT, handleBuffEffectState],
  [Type.FROZEN]: [PERSISTENT, handleBuffEffectState],
  [Type.SLOW_DOWN]: [PERSISTENT, handleBuffEffectState],
  [Type.CHANGE_NEXT_ACTOIN_SKILL]: [PERSISTENT, handleBuffEffectPersistentChangeNextActionSkill],
  [Type.BUFF_MOD_FLAT]: [PERSISTENT, handleBuffEffectBuffMod],
  [Type.BUFF_MOD_PCT]: [PERSISTENT, handleBuffEffectBuffMod],
  [Type.DASH_AND_JUMP_SWITCH]: [PERSISTENT, handleBuffEffectPersistentDashAndJumpSwitch],
  [Type.ADD_PROJECTILE_DAMAGE]: [PERSISTENT, handleBuffEffectPersistentAddProjectileDamage],
  [Type.ADD_BUFF_EFFECT]: [PERSISTENT, handleBuffEffectAddBuffEffect],
  [Type.ADD_BUFF_TAG_EFFECT]: [PERSISTENT, handleBuffEffectAddBuffTagEffect],
  [Type.BUFF_TAG_MOD_FLAT]: [PERSISTENT, handleBuffEffectBuffTagMod],
  [Type.BUFF_TAG_MOD_PCT]: [PERSISTENT, handleBuffEffectBuffTagMod],
  [Type.TRIGGER_SKILL_CONTROL]: [PERSISTENT, handleBuffEffectTriggerSkillMod],
  [Type.TRIGGER_SKILL_WEAKEN]: [PERSISTENT, handleBuffEffectTriggerSkillMod],
  [Type.TRIGGER_SKILL_DOT]: [PERSISTENT, handleBuffEffectTriggerSkillMod],
  [Type.TRIGGER_SKILL_SELF]: [PERSISTENT, handleBuffEffectTriggerSkillMod],
  [Type.PERIODIC_HEAL_MAXHEALTH_PCT]: [PERIODIC, handleBuffEffectPeriodicDamageOrHeal],
  [Type.IMMUNITY_SPECIFIC_SKILL]: [PERSISTENT, handleBuffEffectImmunitySpecificSkill],
  [Type.CHANGE_DAMAGE_OR_HEAL_BY_FACING]: [MOD_DAMAGE_TAKEN, handleBuffEffectChangeDamageOrHealByFacing],
  [Type.PERIODIC_TRIGGER_SKILL_BY_HPPERC]: [PERIODIC, handleBuffEffectPeriodicTriggerSkillByHpPerc],
};
