import { StatType } from "../../src/config/StatType.ts";
import { TriggerPlayTypeEnum } from "../../src/story/triggers/triggerTypes.ts";
import { items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";
import {
  Asleep,
  bossAtOnce,
  ClockWakes,
  Dozing,
  GreatCrabWakes,
  Hidden,
  LampWakes,
  lastStand,
  meets,
  WhaleWakes,
} from "./stageEvents.ts";
import type { Stage } from "./stages.ts";
import { rewards, stage } from "./stages.ts";

// The third chapter: the clocks go again, and three hundred years of weather come at once. Known places, held by whoever the
// storm has driven there. Its steps are as far apart as a player grows in a day or two.

const { MapCoord, ActorGroupDead } = TriggerPlayTypeEnum;

type Trigger = SourceRow<"trigger">;

/** Three waves on one closed ground: two wake when those before them are down. */
const onOneGround = (id: number, [first, second, third]: number[], talk: number): Trigger[] => [
  meets(id, [1, first, Dozing], talk),
  { id: id + 1, type: ActorGroupDead, seedType: [first], triggerSeedID: [[2, second, Hidden]] },
  { id: id + 2, type: ActorGroupDead, seedType: [second], triggerSeedID: [[3, third, Asleep]], npcChat: talk + 10 },
  { id: id + 3, type: ActorGroupDead, seedType: [third], npcChat: talk + 20, triggerID: id },
];

/** Whoever has woken the first wave is held there by it. Two more wait further on. */
const outward = (id: number, [first, second, third]: number[], talk: number): Trigger[] => [
  meets(id, [1, first, Dozing], talk),
  { id: id + 1, type: ActorGroupDead, seedType: [first], triggerSeedID: [[2, second, Asleep]], triggerID: id },
  { id: id + 2, type: ActorGroupDead, seedType: [second], triggerSeedID: [[3, third, Asleep]], npcChat: talk + 10 },
  { id: id + 3, type: ActorGroupDead, seedType: [third], npcChat: talk + 20 },
];

/** Two waves on the way, and the last one where both ends close. */
const onTheWay = (id: number, [first, second, third]: number[], talk: number, wakes = Asleep): Trigger[] => [
  { id, type: MapCoord, seedType: [2], triggerSeedID: [[1, first, Dozing]], npcChat: talk },
  { id: id + 1, type: ActorGroupDead, seedType: [first], triggerSeedID: [[2, second, Asleep]] },
  ...lastStand(id + 2, third, wakes, talk + 10),
];

interface Place {
  name: string;
  monsterIds: number[];
  /** The strength that it takes, and how far its monsters have grown. */
  wanted: number;
  health: number;
  attack: number;
  /** One for each spawner of the map. */
  groups: number[];
  comes: typeof onTheWay;
  more?: Partial<Stage>;
}

const inTime = (seconds: number): Partial<Stage> => ({ storyStar: [1, 2, 5], starParams: ["", "", `${seconds}`] });

const places: Place[] = [
  {
    name: "迟到的雨",
    monsterIds: [20101, 20102, 20301],
    ...{ wanted: 9500, health: 7, attack: 2.8 },
    groups: [3101, 3102, 3103],
    comes: outward,
  },
  {
    name: "倒转的风车",
    monsterIds: [20201, 20601, 20302],
    ...{ wanted: 11500, health: 5.4, attack: 2.9 },
    groups: [3201, 3202, 3203],
    comes: onOneGround,
    more: inTime(120),
  },
  {
    name: "加班的钟塔",
    monsterIds: [20202, 20601, 20501],
    ...{ wanted: 14000, health: 4, attack: 2.4 },
    groups: [3301, 3302, 3303],
    comes: (id, groups, talk) => onTheWay(id, groups, talk, GreatCrabWakes),
  },
  {
    name: "涨潮的码头",
    monsterIds: [20402, 20501, 20102],
    ...{ wanted: 17000, health: 5, attack: 3 },
    groups: [3401, 3402, 3403],
    comes: onTheWay,
    more: inTime(180),
  },
  {
    name: "跑调的长廊",
    monsterIds: [20702, 20302, 20701],
    ...{ wanted: 19500, health: 6, attack: 3.2 },
    groups: [3501, 3502, 3503],
    comes: onTheWay,
  },
  {
    name: "司辰的棋局",
    monsterIds: [20801, 20402, 20701],
    ...{ wanted: 22500, health: 6, attack: 2.4 },
    groups: [3601, 3602, 3603],
    comes: (id, groups, talk) => onTheWay(id, groups, talk, ClockWakes),
    more: inTime(180),
  },
  {
    name: "不眠的灯塔",
    monsterIds: [20303],
    ...{ wanted: 25500, health: 15, attack: 3.7 },
    groups: [3701],
    comes: (id, [lamp], talk) => [bossAtOnce(id, lamp, LampWakes, talk)],
    more: inTime(150),
  },
  {
    name: "风暴眼",
    monsterIds: [20901],
    ...{ wanted: 29000, health: 4.5, attack: 3.2 },
    groups: [3801],
    comes: (id, [whale], talk) => [bossAtOnce(id, whale, WhaleWakes, talk)],
    more: inTime(240),
  },
];

const FIRST = 311001;
const LAST_OF_RUINS = 211003;
/** Maps and gates bear the same numbers. */
const MAPS = 1501;

export const stormStages: Stage[] = places.map(({ name, monsterIds, wanted, more }, i) =>
  stage({
    id: FIRST + i,
    chapterId: 3,
    name,
    prefixName: `3-${i + 1}`,
    isOpenChapter: true,
    stroyIds: [FIRST + i],
    gateId: MAPS + i,
    monsterIds,
    prevID: i ? FIRST + i - 1 : LAST_OF_RUINS,
    cost: items({ physicalStrength: 12 }),
    totalCombatEffectiveness: wanted,
    ...rewards(1006, 1007),
    ...more,
  }),
);

const triggersOf = ({ comes, groups }: Place, i: number) => comes(3100 + 100 * i, groups, 6101 + 100 * i);

export const stormTriggers: Trigger[] = places.flatMap(triggersOf);

export const stormMaps: SourceRow<"storyInstance">[] = places.map((place, i) => ({
  id: FIRST + i,
  mapName: place.name,
  mapId: MAPS + i,
  seedGroup: place.groups.map((group, spawner) => [spawner + 1, group]),
  trigger: triggersOf(place, i).map(({ id }) => id),
  attType: [StatType.HEALTH_MAX, StatType.ATK],
  attCoe: [place.health, place.attack],
}));
