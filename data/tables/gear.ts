import { EquipPos } from "../../src/model/equip/EquipPos.ts";
import { ItemId, items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import { between, levels, plus } from "./stats.ts";

interface Gear {
  id: number;
  name: string;
  pos: EquipPos;
  icon: string;
  flavour: string;
  quality: number;
  heroLevel: number;
  vocation: number;
  /** Least attack, defence and health; a lucky roll gives a fifth more. */
  power: [attack: number, defence: number, health: number];
  /** Picture of a weapon. */
  look?: string;
}

/**
 * Slots of a weapon in the skeletons of the heroes, each of whom has one of them. Swords and hammers look in it as they
 * are. In hands that know neither they turn into what those hands can use.
 */
const HANDS = {
  C_wuqi_dao_right: "",
  A_wuqi_chuizi: "",
  A_wuqi_chanzi: "lantern",
  B_wuqi_chanzi: "rod",
  C_wuqi_chuizi: "bell",
};
const slots = Object.keys(HANDS);
const looksIn = (look: string) => Object.values(HANDS).map((kind) => (kind ? look.replace(/^[a-z]+/, kind) : look));

const piece = (
  id: number,
  name: string,
  pos: EquipPos,
  icon: string,
  power: Gear["power"],
  flavour: string,
  more = {},
): Gear => ({
  id,
  name,
  pos,
  icon,
  power,
  flavour,
  quality: 1,
  heroLevel: 1,
  vocation: 0,
  ...more,
});

/** What chapter 3 has carried along: with special stats to look for, as no other clothes have them. */
const fromTheStorm = (pieces: Gear[]) => pieces.map((each) => ({ ...each, quality: 3, heroLevel: 12 }));

const { Weapon, Head, Chest, Hands, Waist, Feet, Neck, Wrist } = EquipPos;

export const gear: Gear[] = [
  piece(21001, "见习长剑", Weapon, "sword_white", [18, 0, 0], "剑柄上刻着别人的名字。", { look: "sword_1" }),
  piece(21004, "听潮剑", Weapon, "sword_white", [22, 0, 0], "贴在耳边，听得见云海涨潮。", { look: "sword_2" }),
  piece(21002, "风切", Weapon, "sword_blue", [46, 0, 0], "挥动时会吹起一阵小风。", {
    quality: 2,
    heroLevel: 5,
    look: "sword_2",
  }),
  piece(21003, "晨星", Weapon, "sword_star", [135, 0, 0], "只在黎明前闪一次光。", {
    quality: 4,
    heroLevel: 10,
    look: "sword_3",
  }),
  piece(21101, "船坞铁锤", Weapon, "hammer_white", [20, 0, 0], "锤头松了，挥的时候请让开。", {
    look: "hammer_1",
  }),
  piece(21102, "蒸汽锤", Weapon, "hammer_blue", [48, 0, 0], "自己会出汗的锤子。", {
    quality: 2,
    heroLevel: 5,
    look: "hammer_2",
  }),
  piece(21103, "龙骨", Weapon, "hammer_gold", [140, 0, 0], "取自第一艘飞起来的船。", {
    quality: 5,
    heroLevel: 10,
    look: "hammer_3",
  }),
  piece(22001, "风镜帽", Head, "helmet_wood", [0, 8, 60], "帽子是皮的，风镜是借的。"),
  piece(22002, "云丝外套", Chest, "armour_blue", [0, 12, 90], "下雨天会变重。"),
  piece(22003, "皮手套", Hands, "gloves_wood", [5, 6, 0], "握缆绳用的，起茧的地方都磨薄了。"),
  piece(22004, "工具腰带", Waist, "cloth_wood", [0, 7, 50], "口袋比工具多。"),
  piece(22005, "防滑靴", Feet, "boots_wood", [0, 6, 40], "在甲板上跑也不会滑倒。"),
  piece(22006, "罗盘吊坠", Neck, "necklace_gold", [6, 0, 40], "永远指着家的方向。"),
  piece(22007, "怀表链", Wrist, "ring_gold", [6, 0, 30], "表停了，链子还亮着。"),
  piece(22008, "齿轮护腕", Wrist, "gear_blue", [36, 0, 300], "每转一圈，手就稳一分。", { quality: 3, heroLevel: 8 }),
  ...fromTheStorm([
    piece(22011, "避雷帽", Head, "helmet_violet", [48, 26, 1100], "雷找过它三次，三次都道了歉。"),
    piece(22012, "雨披", Chest, "cape_wind", [40, 38, 1200], "三百年的雨，一滴也没渗进来。"),
    piece(22013, "收帆手套", Hands, "gloves_violet", [72, 16, 400], "再急的风，也得让它先收帆。"),
    piece(22014, "压舱腰带", Waist, "cloth_violet", [45, 28, 1050], "扣上它，风就抬不动你。"),
    piece(22015, "踏浪靴", Feet, "boots_violet", [50, 24, 1050], "云涨潮时，走在浪尖上。"),
    piece(22016, "风暴瓶", Neck, "necklace_violet", [78, 0, 900], "瓶里的天气，总比外面早一天。"),
    piece(22017, "潮汐表", Wrist, "ring_star", [95, 0, 900], "不报时，只报风往哪边转。"),
  ]),
];

export const equip: SourceRow<"equip">[] = gear.map(
  ({ id, name, icon, pos, quality, heroLevel, vocation, power, look }) => {
    const [ATK, DEF, HEALTH_MAX] = power.map((least): [number, number] => [least, Math.ceil(least * 1.2)]);
    const stats = Object.fromEntries(Object.entries({ ATK, DEF, HEALTH_MAX }).filter(([, [least]]) => least > 0));
    return {
      id,
      name,
      icon,
      pos,
      quality,
      heroLevel,
      vocation,
      entryProb: quality > 1 ? 10000 : 0,
      entryCompId: quality > 1 ? 1 : 0,
      smeltPoint: quality * 10,
      highSuffix: "·极",
      commonSuffix: "·改",
      slot: look ? slots : undefined,
      slotSkin: look ? looksIn(look) : undefined,
      baseAtt: between(stats),
    };
  },
);

export const equipEntry: SourceRow<"equipEntry">[] = [
  { id: 1, skill: 6011, name: "轻羽" },
  { id: 2, skill: 6012, name: "锐锋" },
  { id: 3, skill: 6013, name: "无双锐锋", isHigh: true },
];
export const equipEntryComp: SourceRow<"equipEntryComp">[] = [
  {
    id: 1,
    entryCount: [1, 2],
    entryCountChance: [7000, 3000],
    entryIds: [1, 2, 3],
    entryIdsChance: [4500, 4500, 1000],
    entryRatio: [1, 1, 1],
    entryForce: [50, 60, 150],
  },
];

/** What it costs to identify equipment, for each hero level and quality that there is. */
export const equipIdentify: SourceRow<"equipIdentify">[] = [
  ...new Set(gear.map(({ heroLevel, quality }) => heroLevel * 1000 + quality)),
].map((id) => ({ id, cost: items({ Magnifier: id % 1000 }) }));

export const equipCompose: SourceRow<"equipCompose">[] = [
  { id: 21002, prevEquip: 21001, cost: items({ Money: 50000 }) },
  { id: 21003, prevEquip: 21002, cost: items({ Money: 200000 }) },
  { id: 21102, prevEquip: 21101, cost: items({ Money: 50000 }) },
  { id: 21103, prevEquip: 21102, cost: items({ Money: 200000 }) },
];

export const equipGainWay: SourceRow<"equipGainWay">[] = levels(1, 13, (id) => ({
  id,
  gainWayDesc: ["通关章节", "每日副本", "漂流木箱"],
}));

export const gemstone: SourceRow<"gemstone">[] = [
  { id: ItemId.FireGem, name: "赤焰石", equipLevel: 1, att: plus({ ATK: 12 }) },
  { id: ItemId.TideGem, name: "碧潮石", equipLevel: 1, att: plus({ HEALTH_MAX: 90 }) },
  { id: ItemId.GaleGem, name: "疾风石", equipLevel: 5, att: plus({ ATK: 18, HEALTH_MAX: 120 }) },
];

/** From the twelfth on a step adds half as much: a better find is then worth more than all the work on the old one. */
const worth = (level: number) => Math.min(level, 12) + Math.max(0, level - 12) / 2;

/** Nobody reaches the hero level of the last row, so no piece is ever strengthened beyond the table. */
export const heroEquipLevel: SourceRow<"heroEquipLevel">[] = levels(0, 30, (level) => ({
  id: level,
  heroLevel: level === 30 ? 999 : level,
  cost: items({ Money: 6000 + level * 5000, Cogwheel: 1 + Math.floor(level / 6) }),
  att: plus({ ATK: worth(level) * 3, DEF: worth(level), HEALTH_MAX: worth(level) * 16 }),
}));

export const heroEquipAddStar: SourceRow<"heroEquipAddStar">[] = levels(0, 3, (star) => ({
  id: star,
  cost: items({ Cogwheel: 10 + star * 10 }),
  att: plus({ ATK: star * 6 }),
}));

export const heroEquipLevelExAtt: SourceRow<"heroEquipLevelExAtt">[] = [
  Weapon,
  Head,
  Chest,
  Hands,
  Waist,
  Feet,
  Neck,
  Wrist,
].map((pos, i) => ({ id: i + 1, pos, level: 10, att: plus({ HEALTH_MAX: 100 }) }));
