/** Whether a skill can be cast, and why not. */
export enum SkillCastResult {
  OK = 0,
  CASTING = 1,
  SPELL_INVALID = 2,
  TARGET_INVALID = 3,
  COST_LIMIT = 4,
  DISTANCE_LIMIT = 5,
  TARGET_LIMIT = 6,
  COOLDOWN_LIMIT = 7,
  CASTER_STATE_LIMIT = 8,
  INTERRUPTED = 9,
  CASTER_DEAD = 10,
  IN_THE_AIR = 11,
  FAST_LANDING = 12,
  UNKNOWN = 13,
}
