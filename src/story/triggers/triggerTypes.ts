/** What a trigger waits for. Its `seedType` tells more. */
export enum TriggerPlayTypeEnum {
  Min = 1,
  /** A hero in an area: [id], or two corners [x1, y1, x2, y2]. */
  MapCoord = Min,
  /** The last of these monster groups has died. */
  ActorGroupDead = 2,
  /** [who, how many] have died. */
  ActorDead = 3,
  /** The heroes stand on the map of the trigger. */
  EnterMap = 4,
  /** These triggers are done. */
  TriggerFinish = 5,
  /** These quests are accepted. */
  GuideActive = 6,
  GuideFinish = 7,
  /** These talks have been heard since the stage began. */
  Chatted = 8,
  /** The screen of [function jump] has been closed. */
  CloseUI = 9,
  /** An altar, a mind or a screen fires it. */
  Other = 10,
  /** All that [reward altar] has given is picked up. */
  AltarMutual = 11,
  Max = 12,
}

/** Actions by which triggers are looked up. */
export enum TriggerEventNameEnum {
  changeChapter = "changeChapter",
  storyWin = "storyWin",
}

export enum ScripteEventType {
  None = 0,
  JoinTeam = 1,
  Rename = 2,
  ShowPlayer = 3,
  DestroyBall = 4,
  BossCastSkill = 5,
  SaiErMaCastSkill = 6,
}
