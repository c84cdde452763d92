/*
 * Declares the columns of the tables for regions, stages, maps, bosses and training grounds. Cells
 * declared with `list` or `dict` hold a whole array or object, whereas `items` and `numbered`
 * spread over several columns. Of these two only `items` gives `DBC` rows a gathered list;
 * numbered columns such as attType1 to attType3 are read one by one.
 */
import { dict, flag, int, items, list, num, numbered, table, text } from "../schema.ts";

/** A region of the world with its level map. */
export const chapter = table({ id: int, name: text, openCondition: int, sceneID: int });

/**
 * The easy and the hard table share this one object, so a column added, renamed or removed here
 * changes the row type of both.
 */
const stage = {
  id: int,
  chapterId: int,
  prefixName: text,
  name: text,
  type: int,
  /** "kind:total" of a daily stage. */
  subType: text,
  VisibleId: int,
  prevID: int,
  heroNum: int,
  heroLevel: int,
  totalFight: int,
  totalCombatEffectiveness: int,
  stroyIds: list(int),
  randomMap: flag,
  gateId: int,
  storyType: int,
  storyWin: list(int),
  storyWinParam: text,
  storyLose: list(int),
  storyLoseParam: text,
  storyTime: int,
  storyStar: list(int),
  starParams: list(text),
  isOpenChapter: flag,
  isChooseRole: flag,
  isTale: flag,
  noviceId: int,
  guideIds: list(int),
  legacyLibrary: int,
  lanternData: dict(int),
  kaiCoinNum: int,
  storyAninmation: list(list(text)),
  jumpLoading: int,
  rewardFirst: int,
  starRewards: list(int),
  reward: int,
  /** "kind_id_count" */
  showRewards: list(text),
  monsterIds: list(int),
  cost: items(2),
};
export const storyInstanceEasyChapter = table(stage);
export const storyInstanceHardChapter = table(stage);

/** One map of a stage. */
export const storyInstance = table({
  id: int,
  mapName: text,
  mapId: int,
  tags: list(text),
  gate: list(int),
  trap: list(int),
  /** Pairs [spawn point, monster group]. */
  seedGroup: list(list(int)),
  trigger: list(int),
  attType: numbered(int, 3),
  attCoe: numbered(num, 3),
});

/**
 * `num` lets `monsterHp` hold fractions and values beyond the safe integers, which `int` refuses.
 * `seedGroup` is a flat list here, not the pairs that `storyInstance` holds.
 */
export const worldBoss = table({
  id: int,
  type: int,
  name: text,
  mapId: int,
  monsterId: int,
  monsterHp: num,
  playerReliveStage: list(int),
  playerReliveTime: list(int),
  seedGroup: list(int),
  seedGroupNum: int,
  seedGroupReviveTime: num,
});
export const boss = table({ id: int, type: int, heroNum: int, heroLevel: int });

export const secretWorld = table({ id: int, name: text, heroNum: int, heroLevel: int, refreshNum: int });
export const historicalRemains = table({
  id: int,
  name: text,
  quality: int,
  stopNum: int,
  monsterNum: int,
  wanderRadius: num,
  interval: num,
  groupId: int,
});

/**
 * `specTrainCost` is the prefix of its columns: specTrainCostType1, specTrainCostNum1, then the
 * same two with 2.
 */
export const trainingMap = table({
  id: int,
  name: text,
  heroNum: int,
  heroLevel: int,
  seedGroup: list(int),
  playId: int,
  specTrainCost: items(2),
});

export const instanceSchoolTraining = table({
  id: int,
  heroNum: int,
  heroLevel: int,
  clearExp: int,
  bonusKillExp: int,
  gradeBonusFactor: list(num),
  reward: items(3),
});
export const instanceSlaughterCity = table({ id: int, heroNum: int, heroLevel: int, rewardExp: list(int) });
/**
 * Unlike the single `reward` number of a stage, this one is read from ten columns, rewardType1 to
 * rewardNum5, and becomes a list of at most five items.
 */
export const instanceJiuKao = table({ id: int, reward: items(5) });
