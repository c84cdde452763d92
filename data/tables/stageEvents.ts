import type { StoryTimeline } from "../../src/story/timeline/commands.ts";
import { StoryCMDTypeEnum } from "../../src/story/timeline/commands.ts";
import { TriggerPlayTypeEnum } from "../../src/story/triggers/triggerTypes.ts";
import { ActorType } from "../../src/world/actor/ActorType.ts";
import { smallTalk } from "./smallTalk.ts";
import type { SourceRow } from "./source.ts";

// What happens in the stages on the way, and what is said then. Nobody has to press anything: the fight goes on.

const { MapCoord, EnterMap, ActorGroupDead, TriggerFinish, Other, AltarMutual, CloseUI } = TriggerPlayTypeEnum;

/** The one who was found on the night of the crash. */
const Hero = 8;
/** Who may join him. */
const [Shipwright, Lampkeeper, Angler] = [9, 1, 2];
const [Cloud, Thunder, Crab, GreatCrab, Imp, Finder] = [20101, 20102, 20201, 20202, 20301, 20302];
const [Whale, Lamp] = [20901, 20303];
const [Guard, GateGuard, Teapot, Frog, Echo, Bell, Clock] = [20401, 20402, 20501, 20601, 20701, 20702, 20801];

/** By their first line. All who are there say the lines of their kind. */
const talks: Record<number, [speaker: number, words: string][]> = {
  1101: [
    [Hero, "嘘……轻一点。"],
    [Cloud, "阿……阿……"],
    [Cloud, "阿嚏！！"],
  ],
  1111: [
    [Cloud, "谁？谁打喷嚏？"],
    [Cloud, "会传染的……阿嚏！"],
  ],
  1121: [
    [Thunder, "还——让不让——云睡了！"],
    [Hero, "对不起，吵完这一阵就走。"],
  ],
  1131: [[Hero, "好了，航道通了。祝你们睡得好。"]],

  1141: [
    [Thunder, "刚才——是谁——掉下来的！"],
    [Hero, "是我……吵醒你了？"],
  ],

  1201: [
    [Crab, "还差……一刻……"],
    [Crab, "到点了！上工！"],
  ],
  1211: [
    [Imp, "亮的！这边有亮的！"],
    [Imp, "是回家的灯吗？"],
  ],
  1221: [
    [Finder, "灯是我捡的。风，也是我捡的！"],
    [Hero, "捡到的东西，要还。"],
  ],
  1231: [[Hero, "听，风车响了。"]],

  1301: [
    [Crab, "楼上的没敲钟。"],
    [Crab, "没敲钟，就没下班！"],
  ],
  1311: [[Frog, "呱！谁碰了发条？！"]],
  1321: [
    [GreatCrab, "几——点——了？"],
    [Hero, "我也想知道。"],
    [GreatCrab, "那就——整点！"],
  ],
  1331: [[Hero, "当——一声。总算敲了一声。"]],

  2101: [
    [Guard, "口令。"],
    [Hero, "三百年前的口令，谁还记得？"],
    [Guard, "……我也不记得了。站好！"],
  ],
  2111: [[Teapot, "咕嘟……来客了！上茶！"]],
  2121: [
    [GateGuard, "此门不通。"],
    [Hero, "可是，门早就没了。"],
    [GateGuard, "那我就是门。"],
  ],
  2131: [[Hero, "站了这么久，歇歇吧。"]],

  2201: [
    [Hero, "有人吗？"],
    [Echo, "……有人吗？"],
    [Echo, "……人吗？……吗？"],
  ],
  2211: [[Frog, "吵什么！呱！……什么！呱！"]],
  2221: [
    [Bell, "叮。请等一等——"],
    [Bell, "叮。我们马上就——"],
    [Hero, "就什么？"],
    [Bell, "叮！"],
  ],
  2231: [[Hero, "听见了……“就回来”。这半句，我替你带去。"]],

  2301: [
    [GateGuard, "整点未到，不得入内。"],
    [Hero, "那什么时候到整点？"],
    [GateGuard, "不知道。钟停了。"],
  ],
  2311: [[Echo, "不得入内……入内……"]],
  2321: [
    [Clock, "他们说，整点之前，一定回来。"],
    [Hero, "所以你把钟停了。"],
    [Clock, "整点没到。他们，没有失约。"],
  ],
  4101: [
    [Whale, "嘶————"],
    [Hero, "它吸气了。大家站稳！"],
  ],
  4201: [
    [Lamp, "守塔人……回来了？"],
    [Hero, "他托我们来，请你歇一歇。"],
  ],
  // Whoever is new says his own line
  5101: [
    [Shipwright, "先让你看看我的本事！都站稳！"],
    [Lampkeeper, "先看看我能做什么……别怕，我带着灯呢。"],
    [Angler, "先看我钓一手。……是云？一样钓。"],
  ],
  5111: [
    [Shipwright, "好使！走，回港修船！"],
    [Lampkeeper, "都睡着啦……我们轻一点走。"],
    [Angler, "收竿，回港。"],
  ],
  3101: [[Thunder, "院子里，不许，打喷嚏！"]],
  3111: [[Hero, "一枚也没落下。灯匠该夸我了。"]],

  2331: [[Hero, "可以了，司辰。让它走吧。"]],

  // In the storm
  6101: [
    [Cloud, "让一让！我们排了三百年了！"],
    [Hero, "别挤，一朵一朵来。"],
  ],
  6111: [
    [Thunder, "该我响了吧？该我响了吧？！"],
    [Hero, "……该你了。轻点。"],
  ],
  6121: [[Hero, "第一场雨，签收。"]],
  6201: [[Crab, "倒着走，是不是就到昨天了？"]],
  6211: [
    [Finder, "灯都吹灭了，我一盏一盏点回来的！"],
    [Hero, "不拿。借个光，指个路。"],
  ],
  6221: [[Hero, "这边才是前面。风，跟我走。"]],
  6301: [[Frog, "呱！还有三百年的班没上完！"]],
  6311: [
    [GreatCrab, "加——班——费——！"],
    [Hero, "港务长说，用剑付。"],
  ],
  6321: [[Hero, "当——下班了。"]],
  6401: [[Guard, "命令是“站好”。没有说，涨潮了怎么办。"]],
  6411: [
    [GateGuard, "水到腰了。此门，仍不通。"],
    [Hero, "上来吧。高处也能站。"],
  ],
  6421: [[Hero, "走一步，再走一步。很好。"]],
  6501: [
    [Echo, "我们回来了——啦——吗？"],
    [Hero, "跑调了。"],
  ],
  6511: [[Bell, "叮！请跟上节拍——"]],
  6521: [[Hero, "“我们，回来了。”对，就是这个调。"]],
  6601: [[GateGuard, "司辰大人说，今天不拦人，只看拳头。"]],
  6611: [
    [Clock, "来。这次，我不等整点。"],
    [Hero, "那我也不等你先手了。"],
  ],
  6621: [[Hero, "下一局，换我来找你。"]],
  6701: [
    [Lamp, "外面有人吗？看得见我吗？"],
    [Hero, "看得见。太看得见了。"],
  ],
  6801: [
    [Whale, "嗝————！"],
    [Hero, "慢慢来，一朵一朵吐。"],
  ],
};

const hero = { Tid: 999, ActorType: ActorType.Hero };
/** A moment's rest after the waves. */
const rest: StoryTimeline = {
  FrameRate: 20,
  Datas: {
    999: [
      { ...hero, FrameIndex: 0, CMDType: StoryCMDTypeEnum.CameraMove, CameraSpeed: 3, CameraScale: 1.2 },
      {
        ...hero,
        FrameIndex: 10,
        CMDType: StoryCMDTypeEnum.PopoChatter,
        ChatContent: "灯匠说，院子里什么都能碰一碰。",
        ChatDuraTime: 2400,
      },
      { ...hero, FrameIndex: 60, CMDType: StoryCMDTypeEnum.Empty },
    ],
  },
};

export const stageTalk = Object.entries(talks).flatMap(([first, lines]) => smallTalk(Number(first), ...lines));

/** The talks that somebody takes part in, with his role there: it is his own id. */
export const talksOf = (speaker: number): string[] =>
  Object.keys(talks)
    .filter((first) => talks[Number(first)].some(([who]) => who === speaker))
    .map((first) => `${first}:${speaker}`);

/** How monsters wait: see `monsterAppear`. */
export const [Asleep, GreatCrabWakes, ClockWakes, WhaleWakes, Dozing, Hidden, LampWakes] = [1, 2, 3, 4, 5, 6, 7];

const [MEADOW_MUSIC, RUINS_MUSIC, BOSS_MUSIC] = [10101, 10106, 10111];
/** A boss brings his own music. When he has fallen, the place has its own again. */
const withBoss = (appearance: number, music: number) => (appearance === Asleep ? {} : { changeBgm: music });

/** The hero stands where monsters wait: both ends close behind him. */
export const meets = (
  id: number,
  wave: readonly [step: number, group: number, appearance: number],
  npcChat: number,
) => ({
  id,
  type: MapCoord,
  seedType: [1],
  triggerSeedID: [[...wave]],
  npcChat,
  regionID: [1, 2],
  battleAreaID: 1,
});

/** A boss wakes as soon as somebody comes. */
export const bossAtOnce = (id: number, group: number, appearance: number, npcChat: number): SourceRow<"trigger"> => ({
  ...{ id, type: EnterMap, triggerSeedID: [[1, group, appearance]], npcChat },
  ...withBoss(appearance, BOSS_MUSIC),
});

/** The last fight of a stage: they open again when this group is beaten. */
export const lastStand = (
  id: number,
  group: number,
  appearance: number,
  npcChat: number,
  music = RUINS_MUSIC,
): SourceRow<"trigger">[] => [
  { ...meets(id, [3, group, appearance], npcChat), ...withBoss(appearance, BOSS_MUSIC) },
  {
    id: id + 1,
    type: ActorGroupDead,
    seedType: [group],
    npcChat: npcChat + 10,
    triggerID: id,
    ...withBoss(appearance, music),
  },
];

const windmill = (id: number, last: number, appearance: number, npcChat: number): SourceRow<"trigger">[] => [
  meets(id, [1, 201, Dozing], 1201),
  { id: id + 1, type: ActorGroupDead, seedType: [201], triggerSeedID: [[2, 301, Hidden]], npcChat: 1211 },
  {
    id: id + 2,
    type: ActorGroupDead,
    seedType: [301],
    triggerSeedID: [[3, last, appearance]],
    npcChat,
    ...withBoss(appearance, BOSS_MUSIC),
  },
  {
    id: id + 3,
    type: ActorGroupDead,
    seedType: [last],
    npcChat: npcChat + 10,
    triggerID: id,
    ...withBoss(appearance, MEADOW_MUSIC),
  },
];

/** A sneeze wakes the next clouds, and they wake the thunder. */
const meadow: SourceRow<"trigger">[] = [
  meets(101, [1, 101, Dozing], 1101),
  { id: 102, type: ActorGroupDead, seedType: [101], triggerSeedID: [[2, 102, Asleep]], npcChat: 1111, triggerID: 101 },
  { id: 103, type: ActorGroupDead, seedType: [102], triggerSeedID: [[3, 103, Asleep]], npcChat: 1121 },
  { id: 104, type: ActorGroupDead, seedType: [103], npcChat: 1131 },
];

const UNSPOKEN = 10000;
/** The same waves without a word, for other errands to the same place. */
const unspoken = (rows: SourceRow<"trigger">[]): SourceRow<"trigger">[] =>
  rows.map(({ id, triggerID, npcChat: _, ...row }) => ({
    ...row,
    id: UNSPOKEN + id,
    ...(triggerID && { triggerID: UNSPOKEN + triggerID }),
  }));

export const stageTriggers: SourceRow<"trigger">[] = [
  ...meadow,
  ...unspoken(meadow),

  // The crabs work by the hour, and their noise calls those who look for a light. In a storm somebody larger wakes
  ...windmill(201, 302, Asleep, 1221),
  ...unspoken(windmill(201, 302, Asleep, 1221)),
  ...windmill(211, 202, GreatCrabWakes, 1321),

  // Hall, works and bell floor of the clock tower
  { id: 301, type: MapCoord, seedType: [2], triggerSeedID: [[1, 201, Dozing]], npcChat: 1301 },
  { id: 302, type: ActorGroupDead, seedType: [201], triggerSeedID: [[2, 601, Asleep]], npcChat: 1311 },
  ...lastStand(303, 202, GreatCrabWakes, 1321, MEADOW_MUSIC),

  // The quay of the clockmakers
  { id: 401, type: MapCoord, seedType: [2], triggerSeedID: [[1, 401, Dozing]], npcChat: 2101 },
  { id: 402, type: MapCoord, seedType: [3], triggerSeedID: [[2, 501, Dozing]], npcChat: 2111 },
  ...lastStand(403, 402, Asleep, 2121),

  // Whatever is said in the gallery comes back
  { id: 501, type: MapCoord, seedType: [2], triggerSeedID: [[1, 701, Hidden]], npcChat: 2201 },
  { id: 502, type: ActorGroupDead, seedType: [701], triggerSeedID: [[2, 602, Asleep]], npcChat: 2211 },
  ...lastStand(503, 702, Asleep, 2221),

  // The hill of the star clock
  { id: 601, type: MapCoord, seedType: [2], triggerSeedID: [[1, 403, Dozing]], npcChat: 2301 },
  { id: 602, type: ActorGroupDead, seedType: [403], triggerSeedID: [[2, 703, Hidden]], npcChat: 2311 },
  ...lastStand(603, 801, ClockWakes, 2321),

  // Whoever joins fights alone, and is introduced when all is quiet
  { id: 99904, type: EnterMap, npcChat: 5101 },
  { id: 99905, type: ActorGroupDead, seedType: [111, 112], npcChat: 5111 },
  { id: 99906, type: TriggerFinish, seedType: [99905], endTime: 2000, interfaceEject: 104 },
  { id: 99907, type: CloseUI, seedType: [104], interfaceEject: 103 },

  // Bosses whom all hunt together
  { id: 901, type: EnterMap, npcChat: 4101 },
  { id: 902, type: EnterMap, npcChat: 4201 },

  // The lantern maker's yard: waves behind closed gates, loot, a short scene, and a lamp that can be lit afterwards
  { id: 300301, type: MapCoord, seedType: [1], regionID: [1, 2], battleAreaID: 1, seedGroup: { 2: 102 } },
  { id: 300302, type: ActorGroupDead, seedType: [101, 102], seedGroup: { 1: 103 }, npcChat: 3101 },
  { id: 300303, type: ActorGroupDead, seedType: [103], triggerID: 300301, createLoot: ["9:1023"] },
  { id: 300304, type: TriggerFinish, seedType: [300303], endTime: 500, movieMode: 1, animation: JSON.stringify(rest) },
  {
    id: 300306,
    type: TriggerFinish,
    seedType: [300304],
    movieMode: 2,
    altarInteractor: [[1, 1]],
    changeBgm: MEADOW_MUSIC,
  },
  // Monsters who are lured into the light bring something along
  { id: 300305, type: Other, createLoot: ["9:1023"] },
  { id: 300307, type: AltarMutual, seedType: [2], npcChat: 3111 },
];
