export enum SkillEffectType {
  NONE = 0,
  APPLY_AURA = 1,
  DAMAGE = 2,
  DAMAGE_ATTACK_PCT = 3,
  DAMAGE_FIXED = 4,
  DAMAGE_MAXHEALTH_PCT = 5,
  HEAL = 6,
  HEAL_ATTACK_PCT = 7,
  HEAL_FIXED = 8,
  HEAL_HEALTH_PCT = 9,
  INTERRUPT_CAST = 10,
  MOD_BUFF_TIME = 11,
  MOD_BUFF_TIME_FULL = 12,
  DISPEL_POS = 13,
  DISPEL_NEG = 14,
  KNOCK_FLY = 16,
  TRANSFORM = 18,
  SUCK = 19,
  SLASH = 20,
  FLASH = 21,
  MOD_SKILL_CD = 22,
  SUMMON = 23,
  DAMAGE_HEALTH_PCT = 24,
  SKILL_DROP = 25,
  MOD_ATTR_BY_EQUIP = 26,
  MOD_ATTR_BY_DEBUFF = 27,
}

/** The moments of a cast at which effects run, as bits. */
export enum SkillEffectHandleMode {
  LAUNCH = 1,
  LAUNCH_TARGET = 2,
  /** Once a hit. */
  HIT = 4,
  /** For each target of a hit. */
  HIT_TARGET = 8,
}
