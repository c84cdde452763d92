export enum Evt {
  /** Caster, skill id, cool-down time. */
  ON_SKILL_COOLDOWN = "SKILL_ON_SKILL_COOLDOWN",
}

/** What has been learnt. */
export enum SkillShowType {
  SKill = 1,
  /** A touch button, see `HandCtrlShowBtn`. */
  HandCtrl = 2,
}

export enum HandCtrlShowBtn {
  Jump = 1,
  Dash = 2,
}

/** Warning of a skill that is about to strike. */
export enum SkillNoticeType {
  AreaNotice = 1,
  /** Like `AreaNotice`, on the ground the caster stands on. */
  FloorNotice = 2,
  /** Draws nothing. */
  ProjectileNotice = 3,
}

/** How a projectile follows its target. */
export enum ProjectileTrackEm {
  /** Aims anew in every frame. */
  None = 0,
  LoopTrack = 1,
  /** Aims once; within the track radius later projectiles of the cast fly the same way. */
  OnceTrack = 2,
}

export * as Skill from "./Skill.ts";
