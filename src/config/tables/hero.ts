/*
 * Declares the tables for playable heroes, computer-run fighters, and the skins, weapons, titles
 * and expressions that go with them. `heroVocation` holds what belongs to a vocation, while
 * `heroLevel` and `heroAdvance` keep growth in rows of their own. `heroAdvance` turns this round
 * for names and icons: one row covers all vocations, and the vocation id picks the place in the
 * list.
 */
import { flag, int, items, list, num, stats, table, text } from "../schema.ts";

/**
 * `slashAtk` is read by position: [1, 900, 200, 80] means a dash attack with speed 900, reach 200
 * and height 80. A number put in between would shift the meaning of those after it.
 */
export const heroVocation = table({
  id: int,
  name: text,
  nickName: text,
  description: text,
  appearDesc: text,
  canCreate: flag,
  sex: flag,
  icon: text,
  pic: text,
  namePic: text,
  skin: int,
  spine: text,
  spineScale: num,
  spineOffSet: list(num),
  uiScale: num,
  equipSpineOffSet: list(num),
  width: num,
  height: num,
  scale: num,
  mass: num,
  speed: num,
  skills: list(int),
  skillslevel: list(int),
  weaponId: int,
  weaponIdTest: int,
  atkBtn: text,
  slashCD: int,
  /** [1: has a dash attack, speed, reach, height] */
  slashAtk: list(num),
  features: list(num),
  posWeight: num,
  sightArea: list(num),
  pursueSightX: num,
  pursueSightY: num,
  btId: int,
  chatterId: list(text),
  expressions: list(int),
  popInfoPos: list(num),
  att: stats(16),
});

export const heroLevel = table({ id: int, rank: int, exp: int, att: stats(4) });

/** Titles and icons are listed by vocation id. */
export const heroAdvance = table({
  id: int,
  name: list(text),
  icon: list(text),
  maxLevel: int,
  reward: items(3),
  att: stats(4),
});

/**
 * Much like `heroVocation`, but not interchangeable with it: `skillIds` is a list of lists where
 * the vocation has the flat `skills`, and the stats are declared with 8 instead of 16.
 */
export const robot = table({
  id: int,
  name: text,
  nickName: text,
  level: int,
  sex: flag,
  voc: int,
  weaponId: int,
  skillIds: list(list(int)),
  equips: list(int),
  skin: int,
  scale: num,
  width: num,
  height: num,
  mass: num,
  btOpen: flag,
  btId: int,
  sightArea: list(num),
  pursueSightX: num,
  pursueSightY: num,
  bigHP: int,
  eliteType: int,
  popInfoPos: list(num),
  icon: text,
  pic: text,
  expressions: list(int),
  chatterId: list(text),
  att: stats(8),
});

/**
 * Point n of `beHitEffPoints`, counted from 0, has its x at 2n and its y at 2n + 1, so the list
 * needs an even length. [10, 40, -5, 60] holds the points (10, 40) and (-5, 60).
 */
export const skin = table({
  id: int,
  isHero: flag,
  res: text,
  file: text,
  tops: num,
  height: num,
  apexEffect: text,
  apexEffectScale: num,
  blinkEffect: text,
  /** x0, y0, x1, y1, ... */
  beHitEffPoints: list(num),
});

/**
 * The stats of the six ranks are separate columns, not one list, so a further rank needs a new
 * column here, whereas `rankNeedLevel` and `rankNeedNumber` can grow in the data alone.
 */
export const weapon = table({
  id: int,
  weaponType: text,
  ArtifactParts: list(int),
  SkillUpgrade: list(text),
  rankNeedLevel: list(int),
  rankNeedNumber: list(int),
  rankAtt1: stats(2),
  rankAtt2: stats(2),
  rankAtt3: stats(2),
  rankAtt4: stats(2),
  rankAtt5: stats(2),
  rankAtt6: stats(2),
});

/** Animations that replace the usual ones while a weapon kind is worn; rows are found by the weapon kind. */
export const weaponAction = table({
  id: text,
  idle: text,
  run: text,
  safe_idle: text,
  safe_run: text,
  jump_1: text,
  jump_2: text,
  pre_fall: text,
  fall: text,
  landing: text,
  dash: text,
  behit: text,
  die: text,
});

export const weaponCompose = table({ id: int, prevWeapon: int, cost: items(4) });

/** Every stat modifier that screens can show, with its name. */
export const attributeType = table({
  id: int,
  name: text,
  attType: int,
  attMod: int,
  valueType: int,
  fightType: int,
  desc: text,
  isVisible: flag,
});

/**
 * The two groups of stats are kept apart, so code that adds up a title's stats has to choose
 * between them or read both.
 */
export const title = table({
  id: int,
  name: text,
  icon: text,
  timeLimit: int,
  attActive: stats(2),
  attEquip: stats(2),
});

export const transform = table({ id: int, transformId: int, isMonster: flag, artifactsIds: list(int) });

/** Moods that a hero may enter a level with. */
export const feel = table({
  id: int,
  type: int,
  vocations: list(int),
  danger: num,
  greedy: num,
  reason: num,
  expressionID: int,
});

export const expression = table({ id: int, icon: text, bubbleID: int, scale: list(num), alpha: num, time: num });

/**
 * `switch` is a reserved word but allowed as a property name: `row.switch` works, while
 * destructuring must rename it, as in `{ switch: on }`.
 */
export const bubble = table({
  id: int,
  file: text,
  switch: flag,
  anchorX: num,
  anchorY: num,
  slotX: num,
  slotY: num,
});
