/*
 * Holds the tables of what stands and lies about in the world: maps, gates, altars, chests, loot
 * and the legacies to pick from. Much of it is derived: maps come from `rows.ts`, the gates of the
 * third chapter from `stormStages`, and `lootControl` from the list of items, so new entries there
 * show up here by themselves. The rest is tied together by numbers, as from a chest altar to a
 * group, from there to a box and on to its loot. A number changed in one table has to be changed
 * in those that name it.
 */
import { SpecialGachaType } from "../../src/model/chapters/storyTypes.ts";
import { ItemType } from "../../src/model/item/ItemType.ts";
import { AltarFuncTypeEm } from "../../src/world/objects/altar/AltarFuncTypeEm.ts";
import { AltarInteractorEm } from "../../src/world/objects/altar/AltarInteractorEm.ts";
import { mapRows } from "../maps/rows.ts";
import { ItemId } from "./itemIds.ts";
import { item } from "./items.ts";
import type { SourceRow } from "./source.ts";
import { stormStages } from "./storm.ts";

/** Maps by the folder and file of their Tiled map, as their plans tell them. */
export const map: SourceRow<"map">[] = mapRows;

/**
 * `id` and `type` are the same in each row, and 5 is left out. Rows 1 and 4 share map 1001, but
 * only 4 names a chapter.
 */
export const play: SourceRow<"play">[] = [
  { id: 1, type: 1, sort: 1, mapId: 1001 },
  { id: 2, type: 2, sort: 1, mapId: 1002 },
  { id: 3, type: 3, sort: 1, mapId: 1109 },
  { id: 4, type: 4, sort: 1, mapId: 1001, chapterId: 101 },
  { id: 6, type: 6, sort: 1, mapId: 1903 },
];

/**
 * A gate at port 1 that belongs to one stage. Gate 1111 starts from this too, but moves to port 2
 * and names gate 1112, the entrance of stage 11, as the one it leads to. For the storm, `gateId`
 * and `stroyIds` are both set by `storm.ts`, so the empty defaults there don't come into play: its
 * first gate is entrance(1501, 311001).
 */
const entrance = (id: number, storyInstance: number): SourceRow<"gate"> => ({
  id,
  storyInstance,
  tiledMapId: 1,
  width: 160,
  height: 200,
});

/** Port 1 of a map is the way in, port 2 the way on. A way on opens when no monster is left before it. */
export const gate: SourceRow<"gate">[] = [
  entrance(1001, 101),
  entrance(1101, 1),
  entrance(1102, 2),
  entrance(1103, 3),
  entrance(1104, 111001),
  entrance(1105, 888),
  entrance(1106, 99901),
  entrance(1201, 211001),
  entrance(1202, 211002),
  entrance(1203, 211003),
  entrance(1301, 401),
  entrance(1401, 901),
  entrance(1402, 112001),
  ...stormStages.map(({ gateId = 0, stroyIds = [] }) => entrance(gateId, stroyIds[0])),

  // From the stormy meadow up to the windmills
  { ...entrance(1111, 12), tiledMapId: 2, gateId: 1112 },
  entrance(1112, 11),
];

export const npcVisible: SourceRow<"npcVisible">[] = [
  { id: 1, showCondi: [[1, 1]] },
  { id: 2, showCondi: [[2, 10001]] },
];

/** `type` 2 is behind the ground, 4 before it. */
export const mapEffect: SourceRow<"mapEffect">[] = [
  { id: 1, url: "gulls.sk", type: 2, scale: 1 },
  { id: 2, url: "petals.sk", type: 4, scale: 1 },
];

/**
 * Moves name these rows in `shockScreenId`; the blows of `traps.ts` use 1.
 */
export const shockScreen: SourceRow<"shockScreen">[] = [
  { id: 1, maxOffsetX: 4, maxOffsetY: 3, shaky: 0.5, fateSpeed: 3, frequency: 18 },
  { id: 2, maxOffsetX: 9, maxOffsetY: 7, shaky: 0.8, fateSpeed: 2.5, frequency: 18 },
  { id: 80011, maxOffsetX: 6, maxOffsetY: 14, shaky: 0.9, fateSpeed: 3, frequency: 16 },
  { id: 80106, maxOffsetX: 4, maxOffsetY: 16, shaky: 1, fateSpeed: 2.5, frequency: 16 },
  /** Whoever is hit; its offsets are scaled down by the frame's time. */
  { id: 99999, maxOffsetX: 260, maxOffsetY: 0, shaky: 1, fateSpeed: 4, frequency: 30 },
];

/**
 * Spread at the head of a row, so that a row can still set its own area, as the crate does with
 * 110 by 100. The spread copies only the outer object: rows that keep these lists share the very
 * same arrays, so none of them may be changed in place.
 */
const reach = { triggerAreaSize: [120, 120], triggerPosOffset: [0, 0], scale: 1 };

const { None, ClickBtn, PushBtn, PushUpBtn, PushBox } = AltarInteractorEm;
/**
 * Goes into `subType1`, while ICE_MAKER goes into `type`. Both are 1, but they belong to different
 * cells and can't stand in for each other.
 */
const COLLECTED = 1;
const ICE_MAKER = 1;

/** They sleep until they can be used, and open at last. */
const shrine: Omit<SourceRow<"altar">, "id"> = {
  ...reach,
  skin: "flameShrine.sk",
  interactorType: ClickBtn,
  aniUnactiveIdle: "asleep",
  aniActiveStateChangeIdle: "waking",
  aniActiveIdle: "awake",
  aniInteractorLast: "opening",
  aniEnd: "opened",
  defaultVisible: true,
  defaultInteractor: true,
};

/**
 * The map() at the end makes every altar visible and usable unless its row says otherwise, since
 * the row is spread after the defaults. Numbers tie rows together: the crate maker, 9, has 4 as
 * its `productId`, which is the crate above. Loot is shared as well, 1022 by the ore and the rock,
 * and 1023 by the crate and the lamps 1 and 8, so a change to one of these loots is felt in
 * several places.
 */
export const altar: SourceRow<"altar">[] = [
  { ...shrine, id: 1, name: "石灯", lootId: 1023, once: true },
  {
    ...reach,
    id: 2,
    name: "果树",
    skin: "tree.sk",
    interactorType: ClickBtn,
    aniUnactiveIdle: "bare",
    aniActiveIdle: "idle",
    aniInteractor: ["shake", "shake", "shake"],
    defaultProgressBar: true,
    aniInteractorLast: "drop",
    aniEnd: "bare",
    subType1: COLLECTED,
    lootId: 1021,
  },
  {
    ...reach,
    id: 3,
    name: "晶矿",
    skin: "ore.sk",
    interactorType: PushUpBtn,
    aniUnactiveIdle: "rubble",
    aniActiveIdle: "idle",
    aniInteractor: ["raise", "strike", "raise", "strike"],
    aniInteractorLast: "burst",
    aniEnd: "rubble",
    subType1: COLLECTED,
    lootId: 1022,
  },
  {
    ...reach,
    id: 4,
    name: "木箱",
    skin: "crate.sk",
    triggerAreaSize: [110, 100],
    interactorType: PushBox,
    isCanBeAttack: true,
    defaultBlock: true,
    aniUnactiveIdle: "idle",
    aniActiveIdle: "idle",
    aniInteractor: ["burst"],
    lootId: 1023,
  },
  {
    ...reach,
    id: 5,
    name: "挡路的岩石",
    skin: "rock.sk",
    triggerAreaSize: [130, 90],
    interactorType: None,
    isCanBeAttack: true,
    defaultBlock: true,
    aniUnactiveIdle: "idle",
    aniActiveIdle: "idle",
    aniInteractor: ["strike", "idle", "strike", "idle"],
    aniInteractorLast: "burst",
    aniEnd: "rubble",
    subType1: COLLECTED,
    lootId: 1022,
  },
  { ...shrine, id: 6, name: "教人跳跃的石灯", skin: "windShrine.sk", funcType: AltarFuncTypeEm.HandJump },
  {
    ...reach,
    id: 7,
    name: "栅门",
    skin: "gate.sk",
    triggerAreaSize: [150, 180],
    interactorType: ClickBtn,
    defaultBlock: true,
    aniUnactiveIdle: "closed",
    aniActiveIdle: "closed",
    aniInteractorLast: "open",
    aniEnd: "opened",
    interactorItemId: ItemId.BrassKey,
    interactorItemNum: 1,
    once: true,
  },
  {
    ...shrine,
    id: 8,
    name: "蓄力的石灯",
    skin: "timeShrine.sk",
    interactorType: PushBtn,
    aniInteractor: ["opening", "opening", "opening"],
    defaultProgressBar: true,
    aniInteractorLast: "",
    lootId: 1023,
  },
  {
    ...shrine,
    id: 9,
    name: "造箱机",
    skin: "crateMaker.sk",
    type: ICE_MAKER,
    aniInteractor: ["opening"],
    aniUnactiveIdle: "awake",
    productId: 4,
    produceAreaSize: [120, 110],
    producePosOffset: [190, 0],
  },
].map((row) => ({ defaultVisible: true, defaultInteractor: true, ...row }));
/**
 * Does not use `reach`: its area is wider, 160 by 120, and it has no `scale`.
 */
export const addHPAltar: SourceRow<"addHPAltar">[] = [
  { id: 1, triggerAreaSize: [160, 120], triggerPosOffset: [0, 0], maxHPPre: 5, addHPInterval: 1 },
];
export const relicAltar: SourceRow<"relicAltar">[] = [{ id: 1, ...reach, skin: "lantern.sk" }];

/** A chest whose first opening is generous, and an altar that calls chests. */
export const mapItemAltar: SourceRow<"mapItemAltar">[] = [
  {
    id: 1,
    ...reach,
    type: 2,
    skin: "chest.sk",
    posOffset: [0, -50],
    fristProb: [[1, 100]],
    groupProb: [[2, 100]],
    defaultTriggerState: true,
  },
  {
    id: 2,
    ...reach,
    type: 1,
    skin: "chestShrine.sk",
    posOffset: [0, -50],
    fristProb: [[3, 100]],
    groupProb: [[3, 100]],
    defaultTriggerState: true,
  },
];
/**
 * `num` has to agree with the length of `firstPos`, `normalPos` and `createProb`, which have one
 * entry for each chest. The pairs in `createProb` are a box and its chance. So altar 1 gives group
 * 1, box 1 and loot 1001 at its first opening, and group 2, box 2 and loot 1024 later. Altar 2 has
 * group 3 both times, which brings two chests, box 2 and box 3.
 */
export const mapItemBoxGroup: SourceRow<"mapItemBoxGroup">[] = [
  { id: 1, num: 1, firstPos: [1], normalPos: [1], createProb: [[[1, 100]]] },
  { id: 2, num: 1, firstPos: [1], normalPos: [1], createProb: [[[2, 100]]] },
  { id: 3, num: 2, firstPos: [1, 1], normalPos: [1, 1], createProb: [[[2, 100]], [[3, 100]]] },
];
/**
 * These are the boxes that `createProb` names. They look alike and differ only in their loot.
 */
export const mapItemBox: SourceRow<"mapItemBox">[] = [
  { id: 1, ...reach, voc: -1, skin: "chest.sk", lootId: 1001 },
  { id: 2, ...reach, voc: -1, skin: "chest.sk", lootId: 1024 },
  { id: 3, ...reach, voc: -1, skin: "chest.sk", lootId: 1004 },
];

/**
 * The first four are chosen by dropKind(), the other four only by `helps`.
 */
const { ScoreItem, Item, Equip, Temp, RecorverItem, SkillBall, DoubleHit, timeCD } = SpecialGachaType;

/** What helps at once, when it is picked up. */
const helps: Record<number, Partial<SourceRow<"lootControl">>> = {
  [ItemId.HotSoup]: { type: RecorverItem, useParam: 6010 },
  [ItemId.SoupKettle]: { type: SkillBall, useParam: 6010, refreshTime: 8000 },
  [ItemId.ComboMark]: { type: DoubleHit, useParam: 5 },
  [ItemId.Hourglass]: { type: timeCD, useParam: 30 },
};

/** All that loots bring looks as it does in the bag, but for what flies about in swarms. */
const swarms: Record<number, string> = {
  [ItemId.Money]: "jinbi1",
  [ItemId.HeroExp]: "jingyanqiu",
  [ItemId.OldCoin]: "jinbi2",
  10537: "jinbi2",
  10538: "jinbi2",
};

/**
 * Gives the kind of an item from its number and type. It is not the last word: lying() spreads
 * `helps` over the result, so HotSoup ends as RecorverItem whatever comes out here.
 */
function dropKind({ id, type }: SourceRow<"item">): SpecialGachaType {
  // Asked before the type, so that the star counts as a score whatever type its item has.
  if (id === ItemId.StageStar) return ScoreItem;
  if (type === ItemType.Equip) return Equip;
  // Whatever is neither equipment nor Temp falls back to Item, so a new item type needs a line
  // here only if it has to behave differently on the ground.
  return type === ItemType.Temp ? Temp : Item;
}

/** Icons are larger than what lies about. */
const lying = (row: SourceRow<"item">): SourceRow<"lootControl"> => ({
  id: row.id,
  icon: row.icon,
  type: dropKind(row),
  spine: swarms[row.id],
  scale: swarms[row.id] ? 1 : 0.7,
  size: [60, 60],
  isInitCreator: true,
  lootSound: 1301,
  groundSound: 1302,
  pickSound: 1303,
  ...helps[row.id],
});
/**
 * One row for each item, under the same number. Money is in `swarms` and gets the spine "jinbi1"
 * at scale 1; an item that isn't there has no spine and lies at 0.7. Numbers missing from `helps`
 * spread nothing and keep the common cells, while Hourglass gets `timeCD` and 30. The three sounds
 * are "pop", "tick" and "pick" in `system.ts`.
 */
export const lootControl: SourceRow<"lootControl">[] = item.map(lying);

/** What may lie in a chapter for heroes to pick between fights. */
export const legacy: SourceRow<"legacy">[] = [
  {
    id: 1,
    name: "新磨的刃",
    description: "攻击提升3%。",
    quality: 1,
    icon: "feather_gold",
    typeIcon: "attack",
    type: 2,
    skill: [6002],
  },
  {
    id: 2,
    name: "老面包",
    description: "生命提升3%。",
    quality: 1,
    icon: "heart_gold",
    typeIcon: "life",
    type: 2,
    skill: [6001],
  },
  {
    id: 3,
    name: "借来的灯",
    description: "普通攻击会点燃敌人。",
    quality: 3,
    icon: "lantern_red",
    typeIcon: "skill",
    type: 1,
    skill: [6004],
  },
  ...[
    { id: 4, name: "风铃草", description: "风系技能的冷却缩短15%。", quality: 2, icon: "feather_wind", skill: [6003] },
    {
      id: 5,
      name: "老兵护腕",
      description: "受伤时可能减伤30%，持续4秒。",
      quality: 2,
      icon: "shield_gold",
      skill: [6005],
    },
    {
      id: 6,
      name: "踏云靴",
      description: "冲刺后2秒内，移动速度提升25%。",
      quality: 2,
      icon: "cloud_blue",
      skill: [6007],
    },
    { id: 7, name: "旧蓑衣", description: "变成钓云客，滑行10秒。", quality: 3, icon: "drop_blue", skill: [6009] },
  ].map((row) => ({ typeIcon: "skill", type: 1, ...row })),
];
/**
 * A number may be listed more than once to weigh more. Of the nine entries 1 and 2 have two each,
 * so in an even draw each of them would come up 2 times in 9, and each of the others once. All
 * numbers have to exist in `legacy`.
 */
export const legacyLibrary: SourceRow<"legacyLibrary">[] = [{ id: 1, legacies: [1, 1, 2, 2, 3, 4, 5, 6, 7] }];
