/** Keys of what the device keeps for the player. */
export enum LocalStorageKey {
  // Before login, for everybody on the device
  LastLoginAccount = "LastLoginAccount",
  AcceptLoginGoogle = "AcceptLoginGoogle",
  ServerIndex = "ServerIndex",
  MusicVolume = "MusicVolume",
  SoundVolume = "SoundVolume",

  /** Whether the easy difficulty was chosen last. */
  ChapterDifficult = "ChapterDifficult",
  /** Index of the team chosen last, from 0. */
  LastSelectTeamId = "LastSelectTeamId",
  // Three hero uids each, -1 for an empty place
  PrefabTeam_1 = "PrefabTeam_1",
  PrefabTeam_2 = "PrefabTeam_2",
  PrefabTeam_3 = "PrefabTeam_3",
  PrefabTeam_4 = "PrefabTeam_4",
  PrefabTeam_5 = "PrefabTeam_5",
  PrefabTeam_6 = "PrefabTeam_6",
  PrefabTeam_7 = "PrefabTeam_7",
  PrefabTeam_8 = "PrefabTeam_8",
  PrefabTeam_9 = "PrefabTeam_9",
  PrefabTeam_10 = "PrefabTeam_10",

  LastBattleChapterId = "LastBattleChapterId",
  /** Whether the first chapter has been won. */
  ClearanceGuide = "ClearanceGuide",
  DodgeSkillGuideCount = "DodgeSkillGuideCount",
  // Whether the button has been introduced
  HandControlPlaySkillBtnAni_1 = "HandControlPlaySkillBtnAni_1",
  HandControlPlaySkillBtnAni_2 = "HandControlPlaySkillBtnAni_2",

  // Where the ship stands on the map of a chapter
  LastLevelPos1 = "LastLevelPos1",
  LastLevelPos2 = "LastLevelPos2",
  LastLevelPos3 = "LastLevelPos3",
  LastLevelPos4 = "LastLevelPos4",
  LastLevelPos5 = "LastLevelPos5",
  LastSecretWorldPos = "LastSecretWorldPos",

  // Id of the daily chapter entered last
  levelMap_gold = "levelMap_gold",
  levelMap_exp = "levelMap_exp",
  levelMap_boos = "levelMap_boos",
  collectionMap_boos = "collectionMap_boos",

  /** Rewards of quests that were completed during a fight. */
  SaveGuideDropInBattle = "SaveGuideDropInBattle",
  /** Ids of the quests that have been looked at, joined by commas. */
  recordOpenTestID = "recordOpenTest_01",
  /** By hero uid: the strengthening shown last. */
  StrengthUI_StrengthEff = "StrengthUI_StrengthEff",
  Equip_equipMaster = "Equip_equipMaster",

  PrivateChatRecord = "PrivateChatRecord",
  /** Followed by the player's id. */
  FrientApply = "FrientApply",
  /** Behind the player's id. */
  FriendArray = "_FriendArray",
  /** Between the player's id and the friend's. */
  FriendChatRecord = "_FriendChatRecord_",
}

/** Texts that the server keeps for the player, see `specialData` of his settings. */
export enum ServerStorageKey {
  /** Ids of the triggers that fire only once and have fired. */
  TriggerOnceTriggerIds = "TriggerOnceTriggerIds",
  /** Record points that have been reached. */
  RecordPointSaveId = "RecordPointSaveId",
  // "1" once the player's heroes may do it
  HandControlJumpState = "HandControlJumpState",
  HandControlDushState = "HandControlDushState",
}
