export { NumberModType as SkillModType } from "../rows/NumberMod.ts";
export { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";

/** What a buff can change about a skill and its buff. */
export enum SkillModOp {
  NONE = 0,
  CAST_TIME = 1,
  COOLDOWN = 2,
  GLOBAL_COOLDOWN = 3,
  COST = 4,
  AURA_TIME = 5,
  /**
   * `getEffectBasePoint` adds the effect's index to this, so the three must stay in a row.
   */
  EFFECT_0 = 6,
  EFFECT_1 = 7,
  EFFECT_2 = 8,
  PROC_CHANCE = 9,
  STACK_MAX = 10,
}

/** Bits of a unit's state. */
export enum StateType {
  /**
   * A bit's position and not a mask, so 0 is a real state here.
   */
  DEAD = 0,
  INVINCIBLE = 1,
  /**
   * `costOf` gives 0 while this is set.
   */
  NO_COST = 2,
  TAUNT = 3,
  NO_KNOCK_BACK = 4,
  NO_KNOCK_FLY = 5,
  NO_KNOCK_FLOAT = 6,
  CANT_CAST = 7,
  CANT_BE_TARGET = 8,
}

export enum SkillEffectTarget {
  /** Whoever can be aimed at. */
  NONE = 0,
  CASTER = 1,
  /**
   * Camps are compared with the caster's, so who is an enemy depends on who casts.
   */
  ENEMY_ALL = 2,
  ALLY_ALL = 3,
  /** The one that the cast names. */
  TARGET = 4,
}

/** Bits. */
export enum SkillEffectHandleMode {
  /**
   * Powers of two, so that several modes can be joined by `|`.
   */
  LAUNCH = 1,
  LAUNCH_TARGET = 2,
  HIT = 4,
  HIT_TARGET = 8,
}

/**
 * The key under which `SkillEffect` registers its handlers; `NONE` has none there.
 */
export enum SkillEffectType {
  NONE = 0,
  APPLY_AURA = 1,
  DAMAGE = 2,
  DAMAGE_ATTACK_PCT = 3,
  DAMAGE_FIXED = 4,
  DAMAGE_HEALTH_PCT = 5,
  HEAL = 6,
  HEAL_ATTACK_PCT = 7,
  HEAL_FIXED = 8,
  HEAL_HEALTH_PCT = 9,
  INTERRUPT_CAST = 10,
  MOD_BUFF_TIME = 11,
  MOD_BUFF_TIME_FULL = 12,
  DISPEL_POS = 13,
  DISPEL_NEG = 14,
  KNOCK_BACK = 15,
  KNOCK_FLY = 16,
  KNOCK_FLOAT = 17,
  APPLY_AURA_ALLY = 1001,
  APPLY_AURA_ENEMY = 1002,
}

/** Bits: what happened. */
export enum TriggerEventFlag {
  /**
   * `HIT | BE_HIT` is 2 | 1 = 3, which names both sides of a hit.
   */
  NONE = 0,
  BE_HIT = 1,
  HIT = 2,
  CAST = 4,
  PERIODIC_BE_HIT = 8,
  PERIODIC_HIT = 16,
  TAKE_DEADLY_DAMAGE = 32,
  KILL = 64,
  BE_KILL = 128,
  HEALTH_PCT_LT = 256,
}

/** Bits: how it happened. */
export enum TriggerEventFlagEx {
  NONE = 0,
  DAMAGE = 1,
  HEAL = 2,
  CRITICAL = 4,
  DODGE = 8,
}

/** Bits. */
export enum BuffEffectHandleMode {
  PERSISTENT = 1,
  TRIGGER = 2,
  PERIODIC = 4,
  MOD_DAMAGE_DONE = 8,
  MOD_DAMAGE_TAKEN = 16,
  MOD_HEAL_DONE = 32,
  MOD_HEAL_TAKEN = 64,
}

export enum BuffEffectType {
  NONE = 0,
  DUMMY = 1,
  /**
   * Its `param1` names the skill to cast.
   */
  TRIGGER_SKILL = 2,
  /**
   * `param1` picks the stat, and the base point is what it gains: 60 on `DEF`, say.
   */
  STAT_MOD_BASE_VALUE = 3,
  STAT_MOD_BASE_PCT_EXCLUDE_CREATE = 4,
  STAT_MOD_BASE_PCT = 5,
  STAT_MOD_TOTAL_VALUE = 6,
  STAT_MOD_TOTAL_PCT = 7,
  SKILL_MOD_FLAT = 8,
  SKILL_MOD_PCT = 9,
  /**
   * The periodic kinds take the time between their ticks from the row's `period`.
   */
  PERIODIC_DAMAGE_ATK_PCT = 10,
  PERIODIC_DAMAGE_FIXED = 11,
  PERIODIC_HEAL_ATK_PCT = 12,
  PERIODIC_HEAL_FIXED = 13,
  TAUNT = 14,
  IMMUNITY_KNOCK_BACK = 15,
  IMMUNITY_KNOCK_FLY = 16,
  IMMUNITY_KNOCK_FLOAT = 17,
  CANT_CAST = 18,
  CANT_BE_TARGET = 19,
  ENABLE_SKILL_EFFECT = 20,
  DISABLE_SKILL_EFFECT = 21,
  PERIODIC_TRIGGER_SKILL = 22,
}
