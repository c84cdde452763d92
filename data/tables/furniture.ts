/*
 * Turns three lists of short tuples into full furniture rows, and adds the suits and the backdrops
 * that rooms start with. A piece gets its id from its area and its place in the list, while suits
 * and rooms name those ids as plain numbers. A piece put into the middle of a list would therefore
 * shift the ids after it and leave the suits and rooms pointing at its neighbours; one added at
 * the end shifts nothing.
 */
import { items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import { levels, plus } from "./stats.ts";

type Row = SourceRow<"homeDecrate">;
/**
 * The first number ends up as typeId. It counts within an area: 2 is a seat on the ground but a
 * window on the wall.
 */
type Piece = [kind: number, name: string, desc: string, more?: Partial<Row>];

const small = { cost: items({ Money: 6000, FloatingWood: 1 }) };
/**
 * Replaces the cost of small as a whole when spread over it; the two are never added up.
 */
const large = { cost: items({ Money: 15000, FloatingWood: 2, CloudCloth: 1 }) };
const backdrop = { cost: items({ Money: 20000, FloatingWood: 1, CloudCloth: 2 }) };

/** A suit of furniture asks for a kind of help of its own. */
const ofSuit = (suitId: number, ...tasks: number[]): Partial<Row> => ({
  suitId,
  suitTaskChance: tasks.map(() => 1),
  suitDailyTaskId: tasks,
});
/**
 * The numbers after the suit's id are its daily tasks, each with a chance of 1.
 */
const sailor = ofSuit(1, 101, 102);
const garden = ofSuit(2, 103, 104);
const study = ofSuit(3, 105, 106);

const ground: Piece[] = [
  [1, "甲板地板", "踩上去会吱呀作响。", { ...backdrop, suitId: 1 }],
  [2, "摇椅", "风大的时候不用自己摇。", sailor],
  [3, "吊床", "船晃，它就不晃。", { ...large, ...sailor }],
  [2, "酒桶凳", "坐久了会闻到一点点葡萄味。"],
  [
    5,
    "聚宝箱",
    "盖子合不上，因为金币总往外冒。",
    { needRoomLevel: 2, rewardPct: 500, moneyRewardPct: 1000, cost: items({ FloatingWood: 6, CloudCloth: 3 }) },
  ],
  [4, "海图桌", "红线画到一半，船就开了。", { ...large, ...sailor }],
  [6, "旧船锚", "天上抛不了锚，只好拿来挂帽子。", sailor],
  [1, "青苔石板", "石板是浮岛上捡的，青苔是自己来的。", { ...backdrop, suitId: 2 }],
  [2, "藤编圆椅", "坐下去就不想起来，这是它的本事。", garden],
  [3, "花苞床", "天黑了合拢，天亮了叫你起床。", { ...large, ...garden }],
  [4, "蘑菇茶几", "请勿食用。茶可以喝。", garden],
  [5, "花架", "每一盆都有名字，只有园丁记得全。", { ...large, ...garden }],
  [7, "柠檬树", "结的果子比云还酸。", garden],
  [7, "大叶盆栽", "哪里空着，就往哪里长。"],
  [8, "小水塘", "船转弯的时候，睡莲会搬家。", large],
  [1, "拼花地板", "每块木头都来自一艘退役的船。", { ...backdrop, suitId: 3 }],
  [2, "绒面扶手椅", "适合读书，更适合读着读着睡着。", study],
  [3, "星幕床", "拉上帘子，里面是另一片夜空。", { ...large, ...study }],
  [4, "写字台", "抽屉里有三封没寄出的信。", { ...large, ...study }],
  [5, "高书柜", "最上面那层，从来没人够得着。", { ...large, ...study }],
  [6, "落地钟", "比船长准时，比厨子啰嗦。", study],
  [9, "黄铜望远镜", "白天看岛，夜里看谁家还亮着灯。", { ...large, needRoomLevel: 2 }],
  [8, "星图地毯", "踩在北极星上，就不会迷路。"],
];

const wall: Piece[] = [
  [1, "木板墙", "留着一扇看云的小窗。", { ...backdrop, ...sailor }],
  [2, "圆舷窗", "每天换一片风景。", sailor],
  [3, "航海图", "红叉的地方去过了，没有宝藏，有一位渔夫。", sailor],
  [1, "玻璃花房墙", "云从外面经过，会停下来看花。", { ...backdrop, ...garden }],
  [2, "花台窗", "花开得最好的那天，就是好日子。", garden],
  [3, "干花标本", "三片叶子，三座岛。"],
  [1, "夜空墙纸", "月亮有圆有缺，贴墙纸的人手不稳。", { ...backdrop, ...study }],
  [2, "望月窗", "窗外永远是晚上，别问为什么。", study],
  [3, "齿轮挂钟", "多出来的两个齿轮，装回去就不走了。"],
];

const ceiling: Piece[] = [
  [1, "帆布顶棚", "下雨时会唱歌。", { ...backdrop, suitId: 1 }],
  [2, "风铃灯", "住着一只怕黑的灯灵。"],
  [1, "藤蔓花架", "开花的时候，低头走路。", { ...backdrop, suitId: 2 }],
  [2, "吊兰花篮", "浇水的人总是先淋到自己。"],
  [1, "星格天花板", "躺着数星星，一格一颗。", { ...backdrop, suitId: 3 }],
  [2, "星仪吊灯", "太阳不动，别的都绕着它转。", large],
];

/** Numbered without gaps in each area. */
export const homeDecrate: Row[] = [ground, wall, ceiling].flatMap((pieces, i) =>
  pieces.map(([typeId, name, desc, more], n) => {
    // The fifth piece of the ground gets 2000000 + 10000 + 4 + 1 = 2010005, and its pictures are
    // named after that.
    const id = 2000000 + (i + 1) * 10000 + n + 1;
    // The order of the spreads matters: a piece's own fields come last, so its cost wins over that
    // of small.
    return {
      id,
      name,
      desc,
      type: i + 1,
      typeId,
      activeIcon: `${id}.png`,
      unActiveIcon: `${id}_small.png`,
      taskAddCD: 3600,
      taskChance: [1, 1],
      homeDecrateTask: [101, 103],
      ...small,
      ...more,
    };
  }),
);

/**
 * The suit lists its furniture without floor, wall and ceiling, though those carry its suitId too.
 */
const suit = (id: number, name: string, hero: number, decrate: number[]): SourceRow<"homeDecrateSuit"> => ({
  id,
  name,
  schedule: 1,
  decrate,
  allSuitReward: [[0, hero]],
  attId: 1,
});

/** Each brings a hero on board whom its furniture pleases. */
export const homeDecrateSuit: SourceRow<"homeDecrateSuit">[] = [
  suit(1, "水手小屋", 9, [2010002, 2010003, 2010006, 2010007, 2020002, 2020003]),
  suit(2, "云上花房", 2, [2010009, 2010010, 2010011, 2010012, 2010013, 2020005]),
  suit(3, "观星书房", 3, [2010017, 2010018, 2010019, 2010020, 2010021, 2020008]),
];
export const homeDecrateAttribute: SourceRow<"homeDecrateAttribute">[] = [
  { id: 1, vocation: [0], att: plus({ HEALTH_MAX: 60 }) },
];

/** Ground, wall and ceiling of one suit after the other. */
const firstBackdrops = [
  { groundId: 2010001, wallId: 2020001, topId: 2030001 },
  { groundId: 2010008, wallId: 2020004, topId: 2030003 },
  { groundId: 2010016, wallId: 2020007, topId: 2030005 },
];
/**
 * Rooms take the three sets in turn: room 4 gets (4 - 1) % 3 = 0, the first set again.
 */
export const homeRoomDeafultDecrate: SourceRow<"homeRoomDeafultDecrate">[] = levels(1, 9, (room) => ({
  id: room,
  ...firstBackdrops[(room - 1) % firstBackdrops.length],
}));
