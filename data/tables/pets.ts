/*
 * Fills the tables of pets, mounts and wings with rows worked out once, when the module loads.
 * Small builders put common columns first and spread the given row after them, so a row states
 * just what sets it apart and may replace a default. Curves over levels are computed from the
 * level number. Rows are tied to other tables by number alone: items by id, skills by the ids in
 * `arts` and `skill`. A renumbering therefore has to be made at both ends.
 */
import { EquipPos } from "../../src/model/equip/EquipPos.ts";
import { ItemId, items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import { between, levels, percent, plus } from "./stats.ts";

/**
 * `friend` takes the id on its own, so it is left out here. Other columns of the pet table may be
 * added to a row and win over the defaults of `friend`.
 */
interface Friend extends Omit<SourceRow<"pet">, "id"> {
  /** Blow and gift, the second from the level that `skillOpen` names. */
  arts: [blow: number, gift: number];
  /** Least and most of what it may have of its own attack and health, and of what it gives the heroes. */
  own: [number, number];
  /**
   * Least first. `friend` enters this one array twice in `ChangeRatio`, so both places get the
   * same range, 0.1 to 0.2 for the LanternImp.
   */
  shared: [number, number];
}

/**
 * Takes `arts`, `own` and `shared` out of the row, since the table has other columns for them: the
 * blow becomes `natkSkillID`, the gift the single entry of `skills`, and the ranges are doubled
 * into lists of two. Arts may be shared between pets: 6101 is the blow of both LanternImp and
 * SpringFrog, so a change to that skill touches both.
 */
const friend = (id: number, { arts: [blow, gift], own, shared, ...row }: Friend): SourceRow<"pet"> => ({
  id,
  speed: 320,
  natkSkillID: blow,
  skills: [gift],
  btId: 5,
  sightArea: [500, 500, 300, 300],
  pursueSightX: 900,
  pursueSightY: 600,
  LevelRatio: [own, own],
  ChangeRatio: [shared, shared],
  ...row,
});

/** A pet's id is also that of its item. */
export const pet: SourceRow<"pet">[] = [
  friend(ItemId.LanternImp, {
    name: "小灯灵",
    skin: 4103,
    scale: 0.6,
    width: 40,
    height: 56,
    arts: [6101, 6102],
    skillOpen: 3,
    own: [0.8, 1.2],
    shared: [0.1, 0.2],
  }),
  friend(ItemId.CottonCloud, {
    name: "棉花云",
    skin: 4101,
    scale: 0.7,
    width: 50,
    height: 50,
    arts: [6103, 6104],
    skillOpen: 2,
    own: [0.6, 1],
    shared: [0.15, 0.25],
  }),
  friend(ItemId.WhaleCalf, {
    name: "小云鲸",
    skin: 4109,
    scale: 0.4,
    width: 84,
    height: 64,
    arts: [6105, 6106],
    skillOpen: 5,
    own: [1.2, 1.6],
    shared: [0.2, 0.3],
  }),
  friend(ItemId.SpringFrog, {
    name: "发条小跳",
    skin: 4106,
    scale: 0.6,
    width: 42,
    height: 52,
    arts: [6101, 6104],
    skillOpen: 3,
    own: [1, 1.4],
    shared: [0.2, 0.3],
  }),
];

/**
 * Level 1 has 50 `exp`, ATK 26 and HEALTH_MAX 260. Level 10 ends the curve with ATK 80 and
 * HEALTH_MAX 800, and its `exp` is 0 instead of 500, as no level follows.
 */
export const petLevel: SourceRow<"petLevel">[] = levels(1, 10, (level) => ({
  id: level,
  exp: level < 10 ? 50 * level : 0,
  levelRatio: [1, 1],
  changRatio: [1, 1],
  att: plus({ ATK: 20 + level * 6, HEALTH_MAX: 200 + level * 60 }),
}));

/**
 * `look` serves three columns: "deer" is the icon, the picture and, as "horse/deer", the resource.
 * `more` comes last, so the fox replaces quality, skill and cost, while the elephant keeps skill
 * 6001.
 */
const mount = (id: number, name: string, look: string, more: Omit<SourceRow<"horse">, "id">): SourceRow<"horse"> => ({
  id,
  name,
  icon: look,
  pic: look,
  res: `horse/${look}`,
  backHorseName: "back",
  frontHorseName: "front",
  quality: 3,
  skill: 6001,
  activeCost: items({ DeerReins: 1 }),
  ...more,
});

/** Mounts are called with reins; skins are gifts. */
export const horse: SourceRow<"horse">[] = [
  mount(1, "云鹿", "deer", { att: plus({ HEALTH_MAX: 150, ATK: 10 }) }),
  mount(2, "风行狐", "fox", {
    quality: 4,
    skill: 6002,
    activeCost: items({ DeerReins: 2, CloudCloth: 20 }),
    att: plus({ ATK: 25, DEF: 10 }),
  }),
  mount(3, "钟塔石象", "elephant", {
    quality: 5,
    activeCost: items({ DeerReins: 3, Cogwheel: 60 }),
    att: plus({ HEALTH_MAX: 500, DEF: 25, ATK: 15 }),
  }),
  mount(101, "星夜披风", "starDeer", { isSkin: true, quality: 5, att: percent({ ATK: 100 }) }),
  mount(102, "节日彩带", "ribbonDeer", {
    isSkin: true,
    quality: 4,
    timeLimit: 7,
    att: percent({ HEALTH_MAX: 100 }),
  }),
];

/** Ten stars make a rank. */
export const horseLevel: SourceRow<"horseLevel">[] = levels(1, 21, (level) => ({
  id: level,
  rank: 1 + Math.floor((level - 1) / 10),
  star: (level - 1) % 10,
  horseNum: 1 + Math.floor((level - 1) / 8),
  cost: items({ CloudCloth: 2 + level, FloatingWood: 1 + Math.floor(level / 2) }),
  att: plus({ ATK: level * 3, HEALTH_MAX: level * 25 }),
}));

/** A chain of eight for each way to ride. The main heroes share theirs. */
export const horseTalent: SourceRow<"horseTalent">[] = [8, 1, 2, 3].flatMap((vocation) =>
  levels(1, 8, (index) => ({
    id: vocation * 100 + index,
    vocation,
    index,
    cost: items({ CloudCloth: 1 + index }),
    att: [plus({ ATK: 1 }), plus({ HEALTH_MAX: 8 }), plus({ DEF: 1 })][index % 3],
  })),
);
/**
 * Starts at 0, unlike `horseLevel`. Levels 0 to 19 give 1, 20 to 39 give 2, 40 to 59 give 3, and
 * level 60 alone gives 4.
 */
export const horseTalentLevel: SourceRow<"horseTalentLevel">[] = levels(0, 60, (level) => ({
  id: level,
  horseNum: 1 + Math.floor(level / 20),
}));

/** A wing's id is also that of its item, and so are those of wing gems and cores. */
export const wing: SourceRow<"wing">[] = [
  { id: ItemId.FirstWings, res: "wing/white", att: between({ ATK: [10, 40], HEALTH_MAX: [100, 400] }) },
  { id: ItemId.DawnWings, res: "wing/dawn", att: between({ ATK: [30, 90], DEF: [8, 30], HEALTH_MAX: [250, 800] }) },
].map((row) => ({ backWingName: "back", frontWingName: "front", refineCost: items({ StarSand: 10 }), ...row }));
/**
 * The gem is spread last, so one that needs another `levelMax` or `decomposeReturn` can simply
 * state it in its row.
 */
export const wingGem: SourceRow<"wingGem">[] = [
  { id: 2100001, type: 1, name: "晨露", att: between({ ATK: [5, 25], HEALTH_MAX: [40, 200] }) },
  { id: 2100002, type: 2, name: "暮霭", att: between({ DEF: [3, 15], HEALTH_MAX: [60, 300] }) },
].map((gem) => ({ levelInit: 1, levelMax: 5, decomposeReturn: items({ StarSand: 10 }), ...gem }));
/**
 * One core for each of two positions, with its base and special attributes in separate columns.
 */
export const wingCore: SourceRow<"wingCore">[] = [
  { id: 2200001, pos: EquipPos.Bone1, baseAtt: plus({ ATK: 20 }), specAtt: plus({ HEALTH_MAX: 100 }) },
  { id: 2200002, pos: EquipPos.Bone2, baseAtt: plus({ DEF: 12 }), specAtt: plus({ HEALTH_MAX: 150 }) },
];
/**
 * Skill 6001 is also the default of `mount`, so changing that skill reaches mounts too.
 */
export const wingCoordinator: SourceRow<"wingCoordinator">[] = [
  { id: 1, QualityLimit: 5, specAttNumLimit: 2, skill: 6001, att: plus({ ATK: 30 }) },
];
