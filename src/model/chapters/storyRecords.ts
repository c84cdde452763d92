/**
 * Plain records for story fights, with every number starting at 0.
 */
export class ChapterInfo {
  difficult = 0;
  /** 0 for no chapter. */
  chapterId = 0;
}

export class MonsterDieInfo {
  monsterId = 0;
  seedGroupId = 0;
}

export class SpecialWeaponInfo {
  cid = 0;
  durability = 0;
}
