/*
 * Gives tests of heroes a small set of table rows and a player to start from. `heroTables` has the
 * shape that `installTables` takes, which fills in the columns left out here and leaves tables not
 * named here without rows. Rows refer to each other by id, as hero 8 does to skill 1001 and weapon
 * 80, so an id has to change in all places at once. Spreading is shallow: a test's own
 * `heroVocation` replaces all three heroes, not just the one it means to change.
 */
import { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import type { StatSpec } from "../../config/schema.ts";
import { EquipPos } from "../equip/EquipPos.ts";
import { CurrencyType } from "../item/CurrencyType.ts";
import { ItemType } from "../item/ItemType.ts";
import { Player } from "../player/Player.ts";
import { setGlobalPlayer } from "../player/rootPlayer.ts";
import { now } from "../util/TimeUtil.ts";
import type { Fixture } from "./tables.ts";

/**
 * A flat amount, which goes in before the percentages of the stat apply.
 */
export const base = (type: StatType, value: number): StatSpec => ({ type, mod: StatModType.BaseValue, value });

/** A fixed amount where equipment rolls one in a range. */
export const always = (type: StatType, value: number) => ({
  type,
  mod: StatModType.BaseValue,
  valueMin: value,
  valueMax: value,
});

/**
 * Ids of rows in `item`. `Sword` and `Helmet` are also the ids of their `equip` rows, and `Ore` is
 * what each cost in these tables asks for.
 */
export const Ore = 500;
export const Sword = 130;
export const Helmet = 100;

/** The least that a hero needs to have stats, in round numbers. Spread it and put your own rows over it. */
export const heroTables = {
  heroVocation: [
    {
      id: 8,
      nickName: "云拾",
      skills: [1001],
      skillslevel: [1],
      weaponId: 80,
      weaponIdTest: Sword,
      att: [base(StatType.ATK, 100), base(StatType.HEALTH_MAX, 1000)],
    },
    { id: 2, nickName: "风铃", canCreate: true, skills: [1001], skillslevel: [1], weaponId: 80, weaponIdTest: Sword },
    { id: 3, nickName: "老钟" },
  ],
  heroLevel: [
    { id: 1, rank: 1, exp: 50, att: [base(StatType.ATK, 10)] },
    { id: 2, rank: 1, exp: 60, att: [base(StatType.ATK, 20)] },
    { id: 3, rank: 2, exp: 70, att: [base(StatType.ATK, 30)] },
  ],
  heroAdvance: [
    { id: 1, att: [base(StatType.DEF, 5)] },
    { id: 2, att: [base(StatType.DEF, 8)] },
  ],
  skill: [{ id: 1001 }],
  skillLevel: [
    { id: 1001001, heroLevel: 2, cost: [{ cid: Ore, count: 1 }], skillHp: 50, fight: 12 },
    { id: 1001002, heroLevel: 3, skillHp: 60, fight: 14 },
  ],
  weapon: [
    {
      id: 80,
      ArtifactParts: [1, 2, 3],
      rankNeedLevel: [10, 20],
      rankNeedNumber: [2, 1],
      rankAtt1: [base(StatType.ATK, 1)],
      rankAtt2: [base(StatType.ATK, 2)],
    },
  ],
  item: [
    { id: CurrencyType.Money, type: ItemType.Currency, stack: 0 },
    { id: CurrencyType.HeroExp, type: ItemType.Currency, stack: 0 },
    { id: CurrencyType.physicalStrength, type: ItemType.Currency, stack: 0 },
    { id: Ore, type: ItemType.Material, stack: 99 },
    { id: Sword, type: ItemType.Equip, stack: 1, quality: 1 },
    { id: Helmet, type: ItemType.Equip, stack: 1, quality: 2 },
  ],
  equip: [
    { id: Sword, pos: EquipPos.Weapon, quality: 1, heroLevel: 1, baseAtt: [always(StatType.ATK, 30)] },
    { id: Helmet, pos: EquipPos.Head, quality: 2, heroLevel: 2, baseAtt: [always(StatType.DEF, 12)] },
  ],
  heroEquipLevel: [
    { id: 0, heroLevel: 1, cost: [{ cid: Ore, count: 2 }] },
    { id: 1, heroLevel: 1, cost: [{ cid: Ore, count: 3 }], att: [base(StatType.ATK, 4)] },
    { id: 2, heroLevel: 3, cost: [{ cid: Ore, count: 4 }], att: [base(StatType.ATK, 9)] },
  ],
  homeBridgeLevel: [{ id: 1 }],
  horseLevel: [{ id: 1 }],
} satisfies Fixture;

/** A player with a main hero, whom all parts of the state belong to until another one is made. */
export function newPlayer(): Player {
  const player = new Player();
  // Done before the hero is added, so that whatever looks up the global player meanwhile finds
  // this one and not that of an earlier call.
  setGlobalPlayer(player);
  // Read from the server's clock at this moment: a test that wants another creation time has to
  // call `at` or `setTimeOffset` first.
  player.createTime = now();
  player.hero.addHero(8, 1, 1);
  return player;
}
