/*
 * Builds the item rows, and beside them the boxes, recipes and looks of qualities that refer to
 * items. Small helpers fill in what rows of a kind have in common, and whatever a row says itself
 * is spread last and wins. Two parts are derived from other modules while this one loads:
 * equipment comes from the list in gear.ts, and what a box shows comes from its loots. A change
 * there changes the rows here without an edit.
 */
import { ItemQuality } from "../../src/model/item/ItemQuality.ts";
import { ItemType } from "../../src/model/item/ItemType.ts";
import { ItemUseType } from "../../src/model/item/ItemUseType.ts";
import { gear } from "./gear.ts";
import { ItemId, items } from "./itemIds.ts";
import { contentOf } from "./loots.ts";
import type { SourceRow } from "./source.ts";

/**
 * Helpers that return this type have their rows checked against the item table.
 */
type Item = SourceRow<"item">;
/**
 * Used as plain numbers below: prices are multiplied by them, and the quality table compares them
 * with >=. Their values must therefore keep rising from White to Orange, and a new number for one
 * of them changes what its items sell for.
 */
const { White, Blue, Purple, Yellow, Orange } = ItemQuality;

/** Counted by themselves, not by bag entries. */
const currency = (
  id: number,
  name: string,
  icon: string,
  description: string,
  access: number[] = [],
  quality = Blue,
): Item => ({
  id,
  name,
  type: ItemType.Currency,
  quality,
  icon,
  description,
  access,
});

/**
 * A material that stacks to 999, unless `more` says otherwise: gems replace the type, the logbook
 * the stack. Lists are replaced, not joined, so the cogwheel has to repeat 12 in its access [12,
 * 26]. The price grows with quality and stays even where the type changes. The chapter stars are
 * made with this too, with ids 10530 + i: six colours take 10530 to 10535, and a seventh would
 * collide with the old coin 10536.
 */
const thing = (id: number, name: string, icon: string, quality: ItemQuality, description: string, more = {}): Item => ({
  id,
  name,
  type: ItemType.Material,
  quality,
  icon,
  description,
  stack: 999,
  sellPrice: 1000 * quality,
  access: [12],
  ...more,
});

/** Reward panels show them as the gold that they are worth. */
const oldCoins = (id: number, name: string, icon: string, worth: number): Item =>
  thing(id, name, icon, White, `折合${worth}枚金币。`, { useType: ItemUseType.GoldItem, useParam: worth });

/** Icons are named after a sign and what makes it special: "sword_wind" is a sword of wind. */
export const item: Item[] = [
  currency(ItemId.RMB, "现金", "ticket_gold", "真正的钱。"),
  currency(ItemId.ArtifactPieces, "器魂碎片", "gear_blue", "从旧机器里敲下来的一点灵性。", [11]),
  currency(ItemId.Money, "金币", "coins_gold", "云港通用的金币，掉下岛边就找不回来了。", [24, 12, 80, 11], Yellow),
  currency(ItemId.Smelt, "熔炉之尘", "ore_fire", "熔解装备后留下的粉末。"),
  currency(ItemId.Arena, "竞技徽记", "medal_gold", "在擂台上赢得的尊敬。"),
  currency(ItemId.physicalStrength, "体力", "bolt_gold", "出航需要力气。在线每12分钟恢复5点。", [78, 79, 21, 49]),
  currency(ItemId.Honor, "荣誉", "trophy_gold", "写在风里的名字。"),
  currency(ItemId.Bill, "商票", "ticket_blue", "黑市只认这个。"),
  currency(ItemId.StarSand, "星砂", "crystals_star", "流星磨成的细砂，用来磨炼技能。", [11, 49]),
  currency(ItemId.Diamond, "钻石", "diamond_blue", "云层最深处凝结的晶体。", [11, 5], Orange),
  currency(ItemId.HeroExp, "英雄经验", "star_gold", "冒险的记忆，可以分给任何一位同伴。", [11, 22], Purple),
  currency(ItemId.GuildMoney, "公会贡献", "flag_red", "为公会出过的力。", [71]),
  {
    id: ItemId.Flower,
    name: "云间花",
    type: ItemType.Material,
    quality: Purple,
    icon: "blossom_pink",
    useType: ItemUseType.Flower,
    description: "只开在云上的花，送给想念的人。",
  },

  thing(ItemId.Cogwheel, "黄铜齿轮", "gear_gold", White, "旧钟塔里随处可见的齿轮，强化装备少不了它。", {
    access: [12, 26],
  }),
  thing(ItemId.CloudCloth, "云丝布", "cloth_blue", White, "用云丝织成的布，轻得要用石头压着。"),
  thing(ItemId.FloatingWood, "浮空木", "wood_green", White, "砍倒也不会落地的木头，造船专用。"),
  thing(ItemId.DeerReins, "云鹿的缰绳", "saddle_red", Purple, "轻轻一抖，云鹿就会从雾里跑来。", {
    access: [18, 49],
  }),
  thing(ItemId.Magnifier, "鉴定放大镜", "lens_gold", Blue, "看清装备里藏着的秘密。", { access: [12, 26] }),
  thing(ItemId.SignInTicket, "补签券", "calendar_blue", Purple, "补上忘记签到的一天。", { access: [26] }),

  thing(ItemId.ExpBottle, "小瓶经验", "star_blue", Blue, "获得500点英雄经验。", {
    useType: ItemUseType.Exp,
    useParam: 500,
  }),
  thing(ItemId.CoinBag, "一袋金币", "bag_gold", Blue, "获得10万枚金币。", {
    useType: ItemUseType.GoldItem,
    useParam: 100000,
  }),
  thing(ItemId.GingerTea, "热姜茶", "drop_gold", Blue, "恢复30点体力。", {
    useType: ItemUseType.PhysicalStrength,
    useParam: 30,
    access: [50, 49],
  }),
  thing(ItemId.LampOil, "灯油", "drop_red", Blue, "灯灵最爱的点心，提升精灵50点经验。", {
    useType: ItemUseType.PetFood,
    useParam: 50,
    access: [49],
  }),
  thing(ItemId.NobleCard, "贵族名帖", "letter_gold", Purple, "获得100点VIP经验。", {
    useType: ItemUseType.VIPExp,
    useParam: 100,
    access: [49],
  }),
  thing(ItemId.DriftingBox, "漂流木箱", "chest_wood", Blue, "从云海里捞起来的箱子，开出什么全看运气。", {
    useType: ItemUseType.BoxRandomOne,
    useParam: 1,
  }),
  thing(ItemId.GiftBox, "匠人的礼盒", "gift_red", Purple, "从几样礼物里挑选一样。", {
    useType: ItemUseType.BoxSelectOne,
    useParam: 2,
    access: [49],
  }),
  thing(ItemId.SignInBox, "签到宝箱", "chest_gold", Purple, "坚持出航的奖励。", {
    useType: ItemUseType.BoxRandomOne,
    useParam: 1,
    access: [5],
  }),
  thing(ItemId.WisdomScroll, "旧航海日志", "scroll_gold", Purple, "读完它的角色提升一级。", {
    useType: ItemUseType.HeroLevelup,
    useParam: 1,
    stack: 5,
    access: [49],
  }),
  thing(ItemId.HotPie, "刚出炉的云朵派", "meat_gold", Blue, "趁热吃，恢复50点体力。一天后就凉了。", {
    useType: ItemUseType.PhysicalStrength,
    useParam: 50,
    stack: 9,
    timeLimit: 24,
    access: [49],
  }),

  thing(ItemId.FireGem, "赤焰石", "gem_red", Blue, "镶嵌后提升攻击。", { type: ItemType.GemStone, access: [11] }),
  thing(ItemId.TideGem, "碧潮石", "gem_blue", Blue, "镶嵌后提升生命。", { type: ItemType.GemStone, access: [11] }),
  thing(ItemId.GaleGem, "疾风石", "gem_wind", Purple, "镶嵌后提升攻击与生命，只有好装备才受得住。", {
    type: ItemType.GemStone,
    access: [11],
  }),

  thing(ItemId.Mushroom, "云蘑菇", "mushroom_red", White, "踩上去会弹起来的蘑菇。", { type: ItemType.FoodMaterial }),
  thing(ItemId.DriedFish, "风干鱼", "fish_gold", White, "其实是钓云叟的鞋。", { type: ItemType.FoodMaterial }),
  thing(ItemId.MushroomSoup, "蘑菇浓汤", "soup_white", Blue, "喝下去浑身轻飘飘的，恢复6点体力。", {
    useType: ItemUseType.PhysicalStrength,
    useParam: 6,
    access: [21],
  }),
  thing(ItemId.FishPie, "云鱼馅饼", "soup_gold", Blue, "鱼尾巴还露在外面，吃完长200点经验。", {
    useType: ItemUseType.Exp,
    useParam: 200,
    access: [21],
  }),
  thing(ItemId.CloudFeast, "云海大锅", "soup_red", Purple, "全船人围着吃的一锅，恢复14点体力。", {
    useType: ItemUseType.PhysicalStrength,
    useParam: 14,
    access: [21],
  }),

  // Count for the stars of a chapter, kept for one run
  ...["white", "green", "blue", "pink", "gold", "red"].map((color, i) =>
    thing(10530 + i, "关卡星屑", `star_${color}`, Blue, "收集得越多，评价越高。", { type: ItemType.Temp }),
  ),
  // Help in the fight, or last as long as it
  ...[
    { id: ItemId.HotSoup, name: "一碗热汤", icon: "drop_red", description: "趁热喝，马上恢复生命。" },
    { id: ItemId.SoupKettle, name: "冒泡的汤锅", icon: "drop_gold", description: "谁路过都能喝一口。" },
    { id: ItemId.ComboMark, name: "连击徽章", icon: "bolt_gold", description: "连击数立刻增加。" },
    { id: ItemId.Hourglass, name: "倒流的沙漏", icon: "calendar_blue", description: "时间多了一点点。" },
    { id: ItemId.BrassKey, name: "黄铜钥匙", icon: "key_gold", description: "院子里的栅门认得它。" },
  ].map((item) => ({ type: ItemType.Temp, quality: Blue, ...item })),
  oldCoins(10536, "古铜币", "coin_red", 500),
  oldCoins(10537, "古银币", "coin_white", 10000),
  oldCoins(10538, "古金币", "coin_gold", 100000),

  ...[
    {
      id: ItemId.LanternImp,
      name: "小灯灵",
      quality: Purple,
      icon: "lantern_gold",
      description: "来草甸接你的那一只。路带到了，它也不走了。",
      access: [50],
    },
    {
      id: ItemId.CottonCloud,
      name: "棉花云",
      quality: Blue,
      icon: "cloud_white",
      description: "晒太阳时会变蓬松，下雨天就躲进你的背包。",
      access: [50],
    },
    {
      id: ItemId.WhaleCalf,
      name: "小云鲸",
      quality: Orange,
      icon: "drop_blue",
      description: "云海里的大家伙打喷嚏时掉出来的。它还不知道自己以后会有多大。",
    },
    {
      id: ItemId.SpringFrog,
      name: "发条小跳",
      quality: Orange,
      icon: "key_green",
      description: "钟匠送给女儿的生日礼物。上足发条，它能跟着你跳到天边。",
      access: [49],
    },
  ].map((friend) => ({ type: ItemType.Pet, useType: ItemUseType.Pet, stack: 1, ...friend })),
  ...[
    {
      id: ItemId.FirstWings,
      name: "初羽",
      quality: Purple,
      icon: "wings_white",
      description: "还飞不远，但风已经认得它了。",
    },
    {
      id: ItemId.DawnWings,
      name: "晨曦之羽",
      quality: Orange,
      icon: "wings_gold",
      description: "钟声重新响起的那个早晨，第一缕光落在了羽毛上。",
    },
  ].map((wings) => ({ type: ItemType.Wing, useType: ItemUseType.Wing, stack: 1, ...wings })),

  ...[
    { id: 2100001, name: "晨露", icon: "drop_wind", type: ItemType.WingStone, quality: Purple },
    { id: 2100002, name: "暮霭", icon: "drop_star", type: ItemType.WingStone, quality: Purple },
    { id: 2200001, name: "逐日羽芯", icon: "feather_gold", type: ItemType.Bone, quality: Orange },
    { id: 2200002, name: "追月羽芯", icon: "feather_star", type: ItemType.Bone, quality: Orange },
  ].map((part) => ({ stack: 1, description: "嵌在羽翼里，会随风发亮。", ...part })),

  ...gear.map(
    ({ id, name, quality, icon, vocation, flavour }): Item => ({
      id,
      name,
      type: ItemType.Equip,
      quality,
      icon,
      vocation,
      stack: 1,
      sellPrice: 5000 * quality,
      description: flavour,
      access: [11, 12],
    }),
  ),
];

/**
 * The ids match the useParam of the box items above. What a box shows is read from its loots, so
 * the two can't drift apart. Box 2 gathers loots 2 to 5, of which each is sure, so they keep their
 * order: "27;0;0;50", "20021;0;0;20", "20103;0;0;2", "20060;0;0;3". In box 1 the sure part comes
 * first, then the others by falling chance. An item that several loots bring is shown once, with
 * its largest count. An id that has no loot throws while the module loads.
 */
export const itemBox: SourceRow<"itemBox">[] = [
  { id: 1, lootIds: [1] },
  { id: 2, lootIds: [2, 3, 4, 5] },
].map((box) => ({ ...box, lootShows: contentOf(...box.lootIds).map(([cid, count]) => `${cid};0;0;${count}`) }));

/**
 * A recipe has the id of what it makes, so an item can have one recipe here. The soup costs
 * [[20301, 4], [20302, 2]] and yields [[20311, 1]]. Loot 2008, with 8 mushrooms and 4 dried fish,
 * is enough for two of them.
 */
export const itemCompose: SourceRow<"itemCompose">[] = [
  {
    id: ItemId.MushroomSoup,
    output: items({ MushroomSoup: 1 }),
    cost: items({ Mushroom: 4, DriedFish: 2 }),
  },
];

/**
 * Effects follow from the rank: White has none, Blue has only the halo, and from Purple on there
 * are both pillar and halo. The comparison works on the ids, so a quality with a new number may
 * gain or lose an effect, and its number also goes into the file names, as in `halo_${row.id}.sk`.
 * The row is spread last, so a single quality can set its own scale or effect over these defaults.
 */
export const quality: SourceRow<"quality">[] = [
  { id: White, fontColor: "#e8eef0" },
  { id: Blue, fontColor: "#4aa8ff" },
  { id: Purple, fontColor: "#c77dff" },
  { id: Yellow, fontColor: "#ffd24a" },
  { id: Orange, fontColor: "#ff9a3c" },
  { id: ItemQuality.Red, fontColor: "#ff5a4a" },
  { id: ItemQuality.Colorful, fontColor: "#ff8ad0" },
].map((row) => ({
  qualityId: row.id,
  scale: 1,
  itemPillarEff: row.id >= Purple ? `pillar_${row.id}.sk` : "",
  itemEff: row.id >= Blue ? `halo_${row.id}.sk` : "",
  ...row,
}));
