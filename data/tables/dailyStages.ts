import { StatType } from "../../src/config/StatType.ts";
import { ChapterWinType, StageType } from "../../src/model/chapters/storyTypes.ts";
import { items } from "./itemIds.ts";
import { dailyLoot } from "./loots.ts";
import type { SourceRow } from "./source.ts";
import type { Stage } from "./stages.ts";
import { rewards, stage, toHills, toMeadow } from "./stages.ts";

type StageMap = SourceRow<"storyInstance">;

/** Each kind of daily stage has these, and each step opens the next: the strength that it takes, and how far its monsters have grown. */
const steps = [
  // Newcomers are led here from the windmills' hill (1-2), which is as hard
  { name: "一阶", wanted: 1800, health: 1.8, attack: 1 },
  { name: "二阶", wanted: 5000, health: 6, attack: 2.2 },
  { name: "三阶", wanted: 10000, health: 8, attack: 3 },
  { name: "四阶", wanted: 16500, health: 13, attack: 4.7 },
  { name: "五阶", wanted: 22500, health: 19, attack: 6.6 },
  { name: "六阶", wanted: 29000, health: 28, attack: 9 },
  // For the weeks after the story
  { name: "七阶", wanted: 34000, health: 35, attack: 10 },
  { name: "八阶", wanted: 39000, health: 44, attack: 11.2 },
  { name: "九阶", wanted: 45500, health: 56, attack: 12.8 },
  { name: "十阶", wanted: 61500, health: 98, attack: 17 },
];

interface Kind {
  /** Of its first step; the others follow. */
  id: number;
  name: string;
  subType: string;
  /** What its first step pays. */
  loot: number;
  monsterIds: number[];
  more?: (step: number) => Partial<Stage>;
  /** Where it is fought. The player comes into the first. */
  maps: (step: number) => StageMap[];
}

const onHills = (first: number, mapName: string) => (step: number) => [{ id: first + step, mapName, ...toHills }];

/** The rooms of a drifting island, from its shore to its grove. */
export const driftingRooms = (step: number) => ["start", "end"].map((room) => (step ? `${room}${step + 1}` : room));

const kinds: Kind[] = [
  // Islands that drift together anew each time
  {
    id: 401,
    name: "漂流岛寻宝",
    subType: "2:300000",
    loot: 1011,
    monsterIds: [20101, 20301],
    more: () => ({
      randomMap: true,
      // The treasure lies behind the last fight, and so does the way home
      storyWin: [ChapterWinType.BackMainCityBtnCliecked, ChapterWinType.TimerUp],
      gateId: 1301,
    }),
    maps: (step) => {
      const [shore, grove] = driftingRooms(step);
      const first = 401 + 1000 * step;
      return [
        { id: first, mapName: "漂流岛·岸", mapId: 1301, tags: [shore], seedGroup: [[1, 101]], trap: [121, 117] },
        { id: first + 1, mapName: "漂流岛·林", mapId: 1302, tags: [grove], seedGroup: [[1, 301]], trap: [121] },
      ];
    },
  },
  {
    id: 411,
    name: "灯灵的回忆",
    subType: "3:10",
    loot: 1012,
    monsterIds: [20201, 20301],
    // The first step begins at once, with the first hero
    more: (step) => ({ isChooseRole: step > 0 }),
    maps: onHills(411, "灯灵的回忆"),
  },
  {
    id: 421,
    name: "废弃的船坞",
    subType: "4:10",
    loot: 1013,
    monsterIds: [20201, 20301],
    maps: onHills(421, "废弃的船坞"),
  },
  {
    id: 431,
    name: "云海拾遗",
    subType: "7:5",
    loot: 1014,
    monsterIds: [20101, 20102],
    more: () => ({ gateId: 1101 }),
    maps: (step) => [{ id: 431 + step, mapName: "云海拾遗", ...toMeadow }],
  },
];

/** Whoever wins a step for the first time gets something for it, but for the easy one. */
const FIRST_CLEAR = 1018;

export const dailyStages: Stage[] = kinds.flatMap(({ id, loot, more, maps, ...kind }) =>
  steps.map(({ name: prefixName, wanted }, step) =>
    stage({
      ...kind,
      id: id + step,
      prefixName,
      type: StageType.daily,
      prevID: step ? id + step - 1 : 0,
      stroyIds: [maps(step)[0].id],
      gateId: 1102,
      cost: items({ physicalStrength: 10 }),
      totalCombatEffectiveness: wanted,
      ...rewards(step ? FIRST_CLEAR : 0, dailyLoot(loot, step)),
      ...more?.(step),
    }),
  ),
);

export const dailyMaps: StageMap[] = kinds.flatMap(({ maps }) =>
  steps.flatMap(({ health, attack }, step) =>
    maps(step).map((map) => ({
      ...map,
      attType: [StatType.HEALTH_MAX, StatType.ATK],
      attCoe: [health, attack],
    })),
  ),
);
