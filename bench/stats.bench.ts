/*
 * Installs made-up tables, equips a player with something in each slot and system that adds stats,
 * and then measures two things: working out the heroes' stats, and sorting a bag by score. The ids
 * in the tables and those given to the player must agree, as the player is built from these rows.
 * The tables from before are put back at the end, for the benchmarks that follow in the same
 * process.
 */
import { BuffEffectType } from "../src/config/BuffEffectType.ts";
import { SkillEffectType } from "../src/config/SkillEffectType.ts";
import { StatType } from "../src/config/StatType.ts";
import { Artifacts } from "../src/model/artifacts/Artifacts.ts";
import { ArtifactsSlot } from "../src/model/artifacts/ArtifactsSlot.ts";
import { EquipIdentify } from "../src/model/equip/EquipIdentify.ts";
import { gearPositions } from "../src/model/equip/EquipPos.ts";
import type { Item } from "../src/model/item/Item.ts";
import { ItemType } from "../src/model/item/ItemType.ts";
import type { Player } from "../src/model/player/Player.ts";
import { always, base, heroTables, newPlayer } from "../src/model/testing/heroTables.ts";
import { installTables } from "../src/model/testing/tables.ts";
import { sortByScore } from "../src/model/util/sortByScore.ts";
import { medianTime } from "./measure.ts";

/**
 * Added to a position to make the id of a piece: position 3 has id 1003. The item and equip tables
 * both use this sum, so one id finds the row in each.
 */
const Gear = 1000;
const Gem = 2000;
const HEROES = 5;
const BAG = 300;
const RUNS = 200;

/**
 * Ids begin at 1, not 0: upTo(3, row) calls row with 1, 2 and 3.
 */
const upTo = <T>(count: number, row: (id: number) => T): T[] => Array.from({ length: count }, (_, i) => row(i + 1));
/**
 * One array shared by many rows of the tables below. Code that wrote into it would change them all
 * at once.
 */
const threeStats = [base(StatType.ATK, 10), base(StatType.DEF, 5), base(StatType.HEALTH_MAX, 100)];

/** Tables as long as those of a full game. */
const tables = {
  ...heroTables,
  heroVocation: [
    { ...heroTables.heroVocation[0], skills: [1001, 1001, 1001, 1001, 1001], skillslevel: [1, 1, 1, 1, 1] },
    ...heroTables.heroVocation,
  ],
  item: [
    ...heroTables.item,
    ...gearPositions.map((pos) => ({ id: Gear + pos, type: ItemType.Equip, quality: 5, stack: 1 })),
  ],
  equip: [
    ...heroTables.equip,
    ...gearPositions.map((pos) => ({
      id: Gear + pos,
      pos,
      quality: 5,
      heroLevel: 1,
      entryCompId: 1,
      baseAtt: [always(StatType.ATK, 50), always(StatType.DEF, 20), always(StatType.HEALTH_MAX, 900)],
    })),
  ],
  equipEntryComp: [{ id: 1, entryIds: [1], entryRatio: [1.5], entryForce: [20] }],
  equipEntry: [{ id: 1, skill: 9 }],
  skill: [...heroTables.skill, { id: 9, isPassive: true }],
  skilleffect: [{ id: 90000, type: SkillEffectType.APPLY_AURA, param1: 9 }],
  buff: [{ id: 9 }],
  buffEffect: [{ id: 90000, buffType: BuffEffectType.STAT_MOD_BASE_PCT, param1: StatType.ATK, basePoint: [100] }],
  gemstone: [{ id: Gem, att: threeStats }],
  artifacts: upTo(10, (id) => ({ id, Type: id, skill: [1], skillAttType: StatType.HEALTH_MAX, skillAttFactor: 5000 })),
  artifactsLevelup: upTo(100, (id) => ({ id, att: threeStats, skillHp: 1000 })),
  artifactsAddStar: [{ id: 10005, att: threeStats }],
  artifactsInjectLevel: [{ id: 0 }, { id: 1, attPct: 500, att8: threeStats }],
  heroArtifactsLevelBonus: upTo(20, (id) => ({ id, level: id * 20, att: threeStats })),
  heroArtifactsStarBonus: upTo(10, (id) => ({ id, star: id, att: threeStats })),
  horse: upTo(40, (id) => ({ id, att: threeStats })),
  horseTalent: upTo(10, (id) => ({ id, vocation: 8, index: id, att: threeStats })),
  title: upTo(60, (id) => ({ id, attActive: threeStats })),
  guildTech: upTo(20, (id) => ({ id, att: threeStats })),
};

/**
 * Made through the player's own bag, then completed by hand: identified, with three entries of the
 * one kind in the tables and three gems. The piece remains in the bag until the caller takes it
 * out.
 */
function gear(player: Player, cid: number): Item {
  const item = player.item.create(cid, 1);
  Object.assign(item.equip!, {
    identify: EquipIdentify.Complete,
    entrys: [1, 1, 1],
    entryRatios: [0, 0, 0],
    gemstone: { 1: Gem, 2: Gem, 3: Gem },
  });
  return item;
}

function fullyGeared(): Player {
  const player = newPlayer();
  // Adds four heroes; the first comes with the new player. The uid is just a counter here and
  // isn't passed on.
  for (let uid = 2; uid <= HEROES; uid++) player.hero.addHero(8, 1, 1);
  for (const hero of Object.values(player.hero.heros)) {
    for (const position of gearPositions) {
      const item = gear(player, Gear + position);
      hero.equip.getSlot(position, true).equip = item;
      // What a hero wears must not lie in the bag as well, so each piece leaves it once it is in
      // its slot.
      player.item.bagDict.delete(item.uid);
    }
    hero.artifacts.rank = 15;
    // Relies on the slots being consecutive numbers. The slot also serves as uid and cid, so each
    // slot holds a different artifact.
    for (let slot = ArtifactsSlot.Slot_1; slot <= ArtifactsSlot.Slot_10; slot++) {
      const artifacts = Object.assign(new Artifacts(), { uid: slot, cid: slot, level: 60, star: 5 });
      Object.assign(hero.artifacts.getSlot(slot, true), { artifacts, level: 1 });
    }
    for (let id = 1; id <= 10; id++) hero.horseTalent.talentLevel[id] = 20;
    for (let id = 1; id <= 20; id++) hero.guildTech.level[id] = 20;
  }
  // The counts here and in the loops above follow the lengths of the tables: 40 horses, 60 titles,
  // 10 talents and 20 guild techs. Whoever shortens a table must shorten its loop.
  for (let id = 1; id <= 40; id++) player.horse.activeTime[id] = 1;
  for (let id = 1; id <= 60; id++) player.title.activeTime[id] = 1;
  return player;
}

export default async function stats() {
  // Must come before the player is built, since creating heroes and items already looks into the
  // tables.
  const restore = installTables(tables);
  const player = fullyGeared();
  const heroes = Object.values(player.hero.heros);
  // Positions take turns, so the bag holds a similar number of pieces for each. These pieces do
  // stay in the player's bag.
  const bag = Array.from({ length: BAG }, (_, i) => gear(player, Gear + gearPositions[i % gearPositions.length]));
  const results = [
    {
      name: "stats of five fully geared heroes",
      value: medianTime(RUNS, () => {
        for (const hero of heroes) hero.getPropertys();
      }),
      unit: "ms",
    },
    {
      name: "bag of 300 pieces by score",
      value: medianTime(RUNS, () => void sortByScore(bag, (item) => item.getFightScore())),
      unit: "ms",
      baseline: medianTime(RUNS, () => {
        // Scores each piece once without sorting. The distance to the value above is what the
        // sorting itself costs, including any score asked for more than once.
        for (const item of bag) item.getFightScore();
      }),
    },
  ];
  restore();
  return results;
}
