import { LootGroupType } from "../../src/model/item/LootGroupType.ts";
import type { ItemCounts } from "./itemIds.ts";
import { items } from "./itemIds.ts";
import type { SourceRow } from "./source.ts";

type Items = [cid: number, count: number][];

/** Comes on its own chance: all of it, or one of it. */
interface Part {
  chance: number;
  type: LootGroupType;
  content: Items;
}

const EVERY_TIME = 10000;
const sure = (counts: ItemCounts): Part => ({ chance: EVERY_TIME, type: LootGroupType.All, content: items(counts) });
const maybe = (percent: number, counts: ItemCounts): Part => ({ ...sure(counts), chance: percent * 100 });
const oneOf = (percent: number, counts: ItemCounts): Part => ({ ...maybe(percent, counts), type: LootGroupType.One });

const clothes = {
  GogglesCap: 1,
  SilkCoat: 1,
  LeatherGloves: 1,
  ToolBelt: 1,
  DeckBoots: 1,
  CompassPendant: 1,
  WatchChain: 1,
};
const stormClothes = {
  ThunderCap: 1,
  RainCape: 1,
  ReefGloves: 1,
  BallastBelt: 1,
  WaveBoots: 1,
  StormBottle: 1,
  TideWatch: 1,
};
const blueWeapons = { WindCutter: 1, SteamHammer: 1 };
const goldWeapons = { MorningStar: 1, Keel: 1 };
const gems = { FireGem: 1, TideGem: 1, GaleGem: 1 };

const loots: Record<number, Part[]> = {
  // Boxes: a surprise, and four gifts to choose from
  1: [sure({ Money: 30000, StarSand: 10 }), oneOf(50, clothes), oneOf(30, gems), maybe(30, { Diamond: 10 })],
  2: [sure({ StarSand: 50 })],
  3: [sure({ Cogwheel: 20 })],
  4: [sure({ GingerTea: 2 })],
  5: [sure({ Magnifier: 3 })],
  // Monsters: the small ones, the strong ones, bosses
  101: [sure({ Money: 1200, HeroExp: 15 }), maybe(25, { Cogwheel: 1 })],
  102: [sure({ Money: 2000, HeroExp: 25 }), maybe(60, { Cogwheel: 1 }), oneOf(15, { ...clothes, DockHammer: 1 })],
  103: [
    sure({ Money: 40000, HeroExp: 300, Diamond: 5 }),
    oneOf(100, clothes),
    oneOf(30, { ...blueWeapons, CogBracer: 1 }),
    oneOf(10, goldWeapons),
  ],
  // The same in the ruins
  104: [sure({ Money: 2400, HeroExp: 45 }), maybe(35, { Cogwheel: 1 })],
  105: [sure({ Money: 5000, HeroExp: 90 }), oneOf(25, clothes), oneOf(8, blueWeapons)],
  106: [
    sure({ Money: 80000, HeroExp: 600, Diamond: 10 }),
    oneOf(100, clothes),
    oneOf(40, { ...blueWeapons, CogBracer: 1 }),
    oneOf(20, goldWeapons),
  ],
  // The same in the storm
  108: [sure({ Money: 3000, HeroExp: 70 }), maybe(45, { Cogwheel: 1 })],
  109: [sure({ Money: 7000, HeroExp: 140, Cogwheel: 1 }), oneOf(12, blueWeapons), oneOf(10, gems)],
  110: [sure({ Money: 100000, HeroExp: 900, Diamond: 10 }), oneOf(60, stormClothes), oneOf(30, goldWeapons)],
  // A minute of training: a day of it is worth a few stages
  107: [sure({ Money: 250, HeroExp: 3 }), maybe(2, { Cogwheel: 1 })],
  // Stages: first clear, a star, all stars, every clear, every clear of a later stage
  1001: [sure({ Diamond: 30, HeroExp: 200, ArtifactPieces: 100, Cogwheel: 6, StarSand: 15 }), oneOf(100, clothes)],
  1002: [sure({ Diamond: 5, Money: 20000 })],
  1003: [sure({ DriftingBox: 1 })],
  1004: [sure({ Money: 20000, HeroExp: 120, StarSand: 5, ArtifactPieces: 20 }), oneOf(25, clothes), oneOf(10, gems)],
  1005: [
    sure({ Money: 30000, HeroExp: 200, StarSand: 10, ArtifactPieces: 50, Bill: 10 }),
    oneOf(30, { ...blueWeapons, CogBracer: 1 }),
    oneOf(25, gems),
    maybe(40, { Magnifier: 1 }),
  ],
  // The first clear and every clear of a stage in the storm
  1006: [
    sure({ Diamond: 60, HeroExp: 800, ArtifactPieces: 150, Cogwheel: 20, StarSand: 25 }),
    oneOf(100, stormClothes),
  ],
  1007: [
    sure({ Money: 40000, HeroExp: 350, StarSand: 8, ArtifactPieces: 70, Bill: 12 }),
    oneOf(30, gems),
    oneOf(20, stormClothes),
    oneOf(8, goldWeapons),
    maybe(40, { Magnifier: 1 }),
  ],
  // Daily stages: each brings much of one thing
  1011: [sure({ Money: 60000 }), maybe(30, { CoinBag: 1 })],
  1012: [sure({ HeroExp: 600 }), maybe(30, { ExpBottle: 1 })],
  1013: [
    sure({ Cogwheel: 10, Magnifier: 1 }),
    oneOf(60, { ...clothes, ...blueWeapons }),
    oneOf(5, goldWeapons),
    maybe(30, { Magnifier: 1 }),
  ],
  1014: [sure({ StarSand: 20, FloatingWood: 5, CloudCloth: 5 }), oneOf(40, { Mushroom: 3, DriedFish: 1 })],
  1015: [sure({ Diamond: 20 })],
  // The first time on a higher step of them
  1018: [sure({ Diamond: 20, GingerTea: 1 })],
  // A boss whom many have fought, and the first time that he is beaten
  1016: [
    sure({ Money: 80000, HeroExp: 500, Diamond: 10, StarSand: 20, ArtifactPieces: 80 }),
    oneOf(60, { ...blueWeapons, CogBracer: 1 }),
    oneOf(40, gems),
    oneOf(15, goldWeapons),
  ],
  1017: [sure({ Diamond: 50, DriftingBox: 1, Bill: 20, WhaleCalf: 1 })],
  // What stands in a yard: fruit, ore, crates, boxes full of coins, and what lies about there
  1021: [sure({ Mushroom: 2 }), maybe(50, { HotPie: 1 })],
  1022: [sure({ Cogwheel: 3 }), oneOf(40, gems)],
  1023: [sure({ Money: 800 }), maybe(20, { HotPie: 1 })],
  1024: [sure({ OldCoin: 20 })],
  1031: [sure({ StageStar: 1 })],
  1032: [sure({ BrassKey: 1 })],
  1033: [sure({ HotSoup: 1 })],
  1034: [sure({ ComboMark: 1 })],
  1035: [sure({ Hourglass: 1 })],
  1036: [sure({ SoupKettle: 1 })],
  // Quests: small, large, a errand's, an advancement's
  2001: [sure({ Money: 30000, HeroExp: 200 })],
  2002: [sure({ Diamond: 20, ExpBottle: 1, Magnifier: 2 })],
  2003: [sure({ LampOil: 2 })],
  2004: [sure({ Diamond: 50, FirstWings: 1 })],
  2005: [sure({ Diamond: 30, DeerReins: 1 })],
  2006: [sure({ Bill: 20, StarSand: 10 })],
  2007: [sure({ Diamond: 80, DawnWings: 1, StarSand: 30 })],
  2008: [sure({ Mushroom: 8, DriedFish: 4 })],
  2009: [sure({ Diamond: 20, FloatingWood: 5 })],
  // Whoever comes back has the strength for a good while
  2010: [sure({ GingerTea: 2, HeroExp: 200 })],
  // Quests of the storm: a place, one of its great foes, and its eye
  2011: [sure({ Diamond: 50, HeroExp: 1000, CoinBag: 1 })],
  2012: [sure({ Diamond: 80, HeroExp: 1500, GiftBox: 1 })],
  2014: [sure({ Diamond: 40, HeroExp: 500 })],
  2013: [sure({ Diamond: 200, HeroExp: 3000, GiftBox: 2 })],
  // What the harbour sends to whoever comes back day by day
  2015: [sure({ StarSand: 50, HeroExp: 1000, GiftBox: 1 })],
  // Cabins of the home ship
  3001: [sure({ HeroExp: 60 })],
  3002: [sure({ Mushroom: 1, DriedFish: 1 })],
  3003: [sure({ FloatingWood: 1 })],
  3004: [sure({ CloudCloth: 1 })],
  // A new player's purse and bag: surprises to open, a cap for the bare head and a better weapon
  9001: [
    sure({ Money: 200000, Diamond: 100, physicalStrength: 150, HeroExp: 300 }),
    sure({ DriftingBox: 1, GiftBox: 1, GogglesCap: 1, HarbourSword: 1 }),
  ],
  // In the neighbours' first letter
  9002: [sure({ Money: 50000, GingerTea: 2, ExpBottle: 1 })],
};

/** The loots of the daily stages. Each step brings more of the same than the one before it. */
const DAILY = [1011, 1012, 1013, 1014];
/** How much more the steps of a daily stage bring than the first. */
const DAILY_STEPS = [1, 1.5, 2, 2.6, 3.3, 4, 4.5, 5, 5.5, 6];

export const dailyLoot = (first: number, step: number) => first + 100 * step;

for (const first of DAILY) {
  for (const [step, times] of DAILY_STEPS.entries()) {
    loots[dailyLoot(first, step)] = loots[first].map((part) => ({
      ...part,
      content: part.content.map(([cid, count]) => [cid, count > 1 ? Math.round(count * times) : count]),
    }));
  }
}
// From the third step on the dock has what the storm has washed up
for (const step of DAILY_STEPS.keys()) if (step >= 2) loots[dailyLoot(1013, step)][1] = oneOf(60, stormClothes);

const groups = Object.entries(loots).flatMap(([loot, parts]) =>
  parts.map((part, i) => ({ ...part, loot: Number(loot), group: Number(loot) * 10 + i })),
);

export const loot: SourceRow<"loot">[] = Object.keys(loots).map((id) => ({
  id: Number(id),
  entry: groups.flatMap(({ loot, group, chance }): [number, number][] =>
    loot === Number(id) ? [[group, chance]] : [],
  ),
}));

export const lootGroup: SourceRow<"lootGroup">[] = groups.flatMap(({ group, type, content }) =>
  content.map(([cid, paramB], i) => ({ id: group * 10 + i, group, type, cid, paramB, weight: 100 })),
);

/** The likeliest first. */
const gather = (parts: Part[]): Items => {
  const counts = new Map<number, number>();
  const inOrder = [...parts].sort((a, b) => b.chance - a.chance);
  for (const [cid, count] of inOrder.flatMap(({ content }) => content)) {
    counts.set(cid, Math.max(count, counts.get(cid) ?? 0));
  }
  return [...counts];
};

/** Everything that these loots can bring. */
export const contentOf = (...ids: number[]) => gather(ids.flatMap((id) => loots[id]));

/** What a loot may bring, beside what it brings every time. */
export const chancesOf = (id: number) =>
  gather(loots[id].filter(({ chance, type }) => chance < EVERY_TIME || type === LootGroupType.One));
