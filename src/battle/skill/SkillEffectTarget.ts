/** Whom an effect reaches. */
export enum SkillEffectTarget {
  NONE = 0,
  CASTER = 1,
  ENEMY_ALL = 2,
  ALLY_ALL = 3,
  ALL = 4,
  /** Those whom earlier casts have marked for this skill. */
  PRE_HIT_TARGETS = 5,
}

/** Who comes first where an effect has a limit of targets. */
export enum SkillEffectTargetOrder {
  TAUNT = -1,
  NONE = 0,
  /** By arrival in the battle. */
  POS_ASC = 1,
  POS_DESC = 2,
  HP_PCT_ASC = 3,
  HP_PCT_DESC = 4,
  ATK_ASC = 5,
  ATK_DESC = 6,
  FRONT = 7,
  MIDDLE = 8,
  BACK = 9,
  VOCATION_1 = 10,
  VOCATION_2 = 11,
  VOCATION_3 = 12,
  VOCATION_4 = 13,
  VOCATION_5 = 14,
  VOCATION_6 = 15,
  VOCATION_7 = 16,
  VOCATION_8 = 17,
  VOCATION_9 = 18,
}

export enum SkillOrderType {
  None = 0,
  NearToFar = 1,
  FarToNear = 2,
  Vocation = 3,
}
