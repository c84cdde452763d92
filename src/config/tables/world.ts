/*
 * Declares the tables for maps, gates, triggers, altars and things lying on the ground. A
 * `trigger` row joins a condition to many action columns, and because its actions run in column
 * order, moving a column there changes what players see first. Altars have a starting state in
 * their own row, and triggers have columns for the same aspects. Columns ending in `AreaSize` and
 * `PosOffset` are lists of numbers throughout, so the altar kinds can be placed alike.
 */
import { dict, flag, int, list, mixed, num, numbered, table, text } from "../schema.ts";

/**
 * The far background is one picture with one scale, while the middle ground is spread over five
 * lists: picture, scale, ratio, type and speed. Exits are grouped by the side of the map they lie
 * on.
 */
export const map = table({
  id: int,
  name: text,
  /** Folder and file name below dynamic/datas/map. */
  mapId: int,
  file: text,
  tileNumX: int,
  tileNumY: int,
  leftExits: list(int),
  rightExits: list(int),
  bottomExits: list(int),
  topExits: list(int),
  bgm: int,
  loadingPic: text,
  bg: text,
  bgScale: num,
  middle: list(text),
  middleScale: list(num),
  middleFixedRatio: list(num),
  middleType: list(int),
  middleSpeed: list(num),
});

/**
 * `isMirror` is text and not a flag. In JavaScript a string such as "0" counts as true, so compare
 * its content instead of testing it directly.
 */
export const mapEffect = table({
  id: int,
  url: text,
  type: int,
  scale: num,
  isMirror: text,
  rotation: num,
  loopTimes: int,
});

/**
 * `openDoor` and `openType` are ints, so they can hold more than a yes or no.
 */
export const gate = table({
  id: int,
  tiledMapId: int,
  width: int,
  height: int,
  storyInstance: int,
  gateId: int,
  openDoor: int,
  openType: int,
});

/** The worlds beside the chapters: cities, duels, level maps. */
export const play = table({
  id: int,
  type: int,
  sort: int,
  passChapterId: int,
  passTriggerId: int,
  mapId: int,
  chapterId: int,
});

/** Conditions are pairs [kind, parameter]. */
export const npcVisible = table({
  id: int,
  showCondi: list(list(int)),
  hideCondi: list(list(int)),
  unclockMapEffId: int,
  tilemapLayerName: text,
  activeAltar: list(int),
});

/**
 * Going dormant, waking up, the movie bars and the poster each have their own flag, so none of
 * them implies another. The poster's names and their background colours are separate lists.
 */
export const monsterAppear = table({
  id: int,
  visible: flag,
  dormancySwitch: flag,
  showMovieUI: flag,
  wakeUpSwitch: flag,
  isShowPoster: flag,
  showEffect: text,
  posterCameraScale: num,
  posterCameraOffset: list(num),
  posterName: list(text),
  posterNameBgColor: list(text),
});

/** A condition and its actions. Actions run in the order of these columns: the movie bars open before the dialogue. */
export const trigger = table({
  id: int,
  type: int,
  seedType: list(num),
  endTime: int,
  loopSwitch: int,
  isOnce: int,
  triggerSeedID: list(list(int)),
  hideAllUI: int,
  handCtrlUI: int,
  movieMode: int,
  npcChat: int,
  npcTask: int,
  seedGroup: dict(int),
  handCtrlBtn: text,
  createLoot: list(text),
  killAllMonster: int,
  trapOpen: int,
  noviceId: int,
  regionID: list(int),
  triggerID: int,
  fallG: num,
  animation: text,
  interfaceEject: int,
  changeMapFarBg: text,
  changeMapMiddleBg: list(mixed),
  changeMapMask: text,
  guideIds: list(int),
  aiSwitch: list(list(int)),
  battleAreaID: int,
  showMapEff: list(text),
  changeChapter: int,
  savePoint: int,
  storyWin: int,
  enableRewardAltar: list(int),
  changeChapterCDState: int,
  changeBgm: int,
  emptyTrigger: int,
  changePhysicalTime: int,
  altarVisible: list(list(int)),
  altarInteractor: list(list(int)),
  altarBlock: list(list(int)),
  altarTrigger: list(list(int)),
  enterBigWorld: int,
  scriptType: int,
});

/**
 * `defaultVisible`, `defaultInteractor` and `defaultBlock` are three separate flags: an altar may
 * be seen yet not used, or block the way while hidden. `trigger` has a column for each of them,
 * `altarVisible`, `altarInteractor` and `altarBlock`, and these are lists of lists, so one trigger
 * can carry several entries. `funcParam` is text although `funcType` is a number, so a numeric
 * parameter must be converted first.
 */
export const altar = table({
  id: int,
  name: text,
  type: int,
  subType1: int,
  subType2: int,
  interactorType: int,
  interactorSubType: int,
  aniUnactiveIdle: text,
  aniActiveStateChangeIdle: text,
  aniActiveIdle: text,
  aniTrigger: text,
  aniInteractorPre: text,
  aniInteractor: list(text),
  defaultProgressBar: flag,
  progressBarPosOffset: list(num),
  aniInteractorLast: text,
  aniEnd: text,
  defaultVisible: flag,
  defaultInteractor: flag,
  defaultBlock: flag,
  triggerId: list(int),
  skin: text,
  lootId: int,
  seedGroupId: int,
  isCanBeAttack: flag,
  interactorItemId: int,
  interactorItemNum: int,
  triggerAreaSize: list(num),
  triggerPosOffset: list(num),
  produceAreaSize: list(num),
  producePosOffset: list(num),
  productId: int,
  posOffset: list(num),
  scale: num,
  funcType: int,
  funcParam: text,
  once: flag,
});

/** `maxHPPre` is a percentage of each hero's health. */
export const addHPAltar = table({
  id: int,
  triggerAreaSize: list(num),
  triggerPosOffset: list(num),
  maxHPPre: num,
  addHPInterval: num,
});

/**
 * Has no effect or loot column of its own, only the look and the trigger area.
 */
export const relicAltar = table({
  id: int,
  skin: text,
  scale: num,
  triggerAreaSize: list(num),
  triggerPosOffset: list(num),
});

/** Draws are lists of [id, weight]. */
export const mapItemAltar = table({
  id: int,
  type: int,
  fristProb: list(list(int)),
  groupProb: list(list(int)),
  replaceAltar: int,
  defaultTriggerState: flag,
  posOffset: list(num),
  skin: text,
  scale: num,
  triggerAreaSize: list(num),
  triggerPosOffset: list(num),
});
/**
 * The column `num` does not hide the imported `num`, since a property key is not a variable.
 * `createProb` is declared through `numbered` with 5, so it is not one plain list like `firstPos`
 * and `normalPos`.
 */
export const mapItemBoxGroup = table({
  id: int,
  num: int,
  firstPos: list(int),
  normalPos: list(int),
  createProb: numbered(list(list(int)), 5),
});
/**
 * The loot is named by `lootId` and not listed here, so boxes can share one.
 */
export const mapItemBox = table({
  id: int,
  voc: int,
  isDirectGiveOut: flag,
  lootId: int,
  skin: text,
  scale: num,
  triggerAreaSize: list(num),
  triggerPosOffset: list(num),
});

/** Items that can lie on the ground, found by item id. */
export const lootControl = table({
  id: int,
  type: int,
  spine: text,
  icon: text,
  isInitCreator: flag,
  triggerType: int,
  triggerParams: int,
  lifeTime: num,
  destroyActive: flag,
  refreshTime: int,
  scale: num,
  size: list(num),
  lootSound: int,
  groundSound: int,
  pickSound: int,
  useParam: num,
  isShowLiHui: flag,
  jumpId: int,
  url: text,
  isShowSmallMap: flag,
});
