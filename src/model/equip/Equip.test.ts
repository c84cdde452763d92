/*
 * Checks the life of a piece of equipment: rolling its state, drawing entries, turning them into
 * stats and score, setting gems and copying. The tables are built so that ids lead from an entry
 * to its skill, the skill's effect, the buff and the buff's effects. Pieces are made directly with
 * a `cid` instead of through `create`, so each test fills in just the fields it needs.
 */
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { seededRandom, setRandomSource } from "../../common/random.ts";
import { BuffEffectType } from "../../config/BuffEffectType.ts";
import { SkillEffectType } from "../../config/SkillEffectType.ts";
import { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import { base, heroTables, newPlayer, Ore, Sword } from "../testing/heroTables.ts";
import { installTables } from "../testing/tables.ts";
import { Equip } from "./Equip.ts";
import { EquipIdentify } from "./EquipIdentify.ts";

const Ruby = 600;
/**
 * Both lists run parallel to `entryIds`: the third entry has ratio 1.5 and force 30.
 */
const comp = { entryRatio: [1, 1, 1.5], entryForce: [10, 20, 30] };

// The ids carry the links: hero level 30 and quality 4 give cost row 30004, skill 8 gives effect
// 80000, and buff 40 gives effects from 400000. There is no 400003, so that 400004 lies behind a
// gap and must not be found.
beforeEach(() =>
  installTables({
    ...heroTables,
    item: [...heroTables.item, { id: Ruby, stack: 9 }],
    equip: [{ ...heroTables.equip[0], entryCompId: 1, heroLevel: 30, quality: 4 }],
    equipEntryComp: [
      { id: 1, entryCount: [2], entryCountChance: [10], entryIds: [1, 2, 3], entryIdsChance: [90, 90, 1], ...comp },
      {
        id: 2,
        entryCount: [3],
        entryCountChance: [10],
        entryIds: [1, 2],
        entryIdsChance: [1, 1],
        entryRatio: [1, 1],
        entryForce: [0, 0],
      },
    ],
    equipEntry: [
      { id: 1, isHigh: true, skill: 7 },
      { id: 2, isHigh: true, skill: 7 },
      { id: 3, skill: 8 },
    ],
    equipIdentify: [{ id: 30004, cost: [{ cid: Ore, count: 5 }] }],
    skill: [{ id: 7 }, { id: 8, isPassive: true }],
    skilleffect: [{ id: 80000, type: SkillEffectType.APPLY_AURA, param1: 40 }],
    buff: [{ id: 40 }],
    buffEffect: [
      { id: 400000, buffType: BuffEffectType.STAT_MOD_BASE_VALUE, param1: StatType.ATK, basePoint: [201, 999] },
      { id: 400001, buffType: BuffEffectType.PERIODIC_DAMAGE_FIXED },
      { id: 400002, buffType: BuffEffectType.STAT_MOD_TOTAL_PCT, param1: StatType.DEF, basePoint: [10] },
      { id: 400004, buffType: BuffEffectType.STAT_MOD_TOTAL_PCT, param1: StatType.DEF, basePoint: [10] },
    ],
    gemstone: [
      { id: Ruby, equipLevel: 30, att: [base(StatType.ATK, 6)] },
      { id: 601, equipLevel: 31 },
    ],
  }),
);
// Keeps the seeded source of one test from reaching the next.
afterEach(() => setRandomSource());

const sword = () => Object.assign(new Equip(), { cid: Sword });

describe("identifying", () => {
  test("draws at most one high entry", () => {
    // Entries 1 and 2 are high and hold 180 of the 181 weights, so without the rule nearly every
    // pair would have two of them.
    setRandomSource(seededRandom(1));
    for (let i = 0; i < 50; i++) {
      const entrys = sword().makeEntrys(1);
      expect(entrys).toHaveLength(2);
      expect(entrys.filter((id) => id !== 3).length).toBeLessThan(2);
    }
  });

  test("ends when only high entries are left", () => {
    const equip = sword();
    // Three draws are asked for, but both entries are high. After the first one no weight is left,
    // and the piece still counts as fully identified.
    expect(equip.makeEntrys(2)).toHaveLength(1);
    expect(equip.identify).toBe(EquipIdentify.Complete);
  });

  test("costs what hero level and quality say, once", () => {
    newPlayer().item.create(Ore, 5);
    const equip = sword();
    const codes = [EquipIdentify.CanNot, EquipIdentify.HaveNot, EquipIdentify.Complete].map((identify) => {
      equip.identify = identify;
      return equip.checkCanMakeEntrys()[1];
    });
    expect(codes).toEqual(["can_not_identify", "", "complete_identify"]);
    expect(equip.getIdentifyCost()).toEqual([{ cid: Ore, count: 5 }]);
  });

  // No roll lies below 0, and each roll up to 10000 lies below 10001, so neither case depends on
  // luck.
  test.each([
    [0, EquipIdentify.CanNot],
    [10001, EquipIdentify.HaveNot],
  ])("with a chance of %i a new piece is in state %i", (chance, state) => {
    const equip = sword();
    equip.makeIdentify(chance);
    expect(equip.identify).toBe(state);
  });
});

test("an entry gives the stats of its skill's aura, scaled by its ratio", () => {
  const equip = Object.assign(sword(), { entrys: [3, 1], entryRatios: [2, 0], identify: EquipIdentify.Complete });
  // Entry 3 stands in place 2 with ratio 1.5: 201 becomes 301.5 and 10 becomes 15. The periodic
  // damage between them is passed over. Entry 1 adds nothing because its skill isn't passive.
  expect(equip.getEquipEntrysAtt()).toEqual([
    { type: StatType.ATK, mod: StatModType.BaseValue, value: 301.5 },
    { type: StatType.DEF, mod: StatModType.TotalPct, value: 15 },
  ]);
  // Force 30 from place 2 and 10 from place 0; an entry without stats counts as well.
  expect(equip.getEquipEntrysScore()).toBe(40);
  equip.identify = EquipIdentify.HaveNot;
  expect(equip.getEquipEntrysAtt()).toEqual([]);
});

test("gems go into empty holes of good enough pieces", () => {
  const { item } = newPlayer();
  const equip = sword();
  // No holes has weight 0, so two holes are certain.
  equip.makeHoles([0, 2], [0, 1]);
  expect(equip.gemstone).toEqual({ 1: -1, 2: -1 });
  const codes = (cid: number, hole: number) => equip.checkCanSetGemstone(cid, hole)[1];
  // Each case passes the checks before the one that refuses it: hole 3 doesn't exist, 77 is no
  // gem, 601 needs level 31 on a piece of 30, and the last gem isn't in the bag.
  expect([codes(Ruby, 3), codes(77, 1), codes(601, 1), codes(Ruby, 1)]).toEqual([
    "invalide_slot",
    "invalide_gemstoneCfg",
    "equip_level_not_enough",
    "not_have_stone",
  ]);
  item.create(Ruby, 1);
  expect(codes(Ruby, 1)).toBe("");
  equip.gemstone[1] = Ruby;
  expect([codes(Ruby, 1), equip.getGemstonesAtt()]).toEqual(["invalide_slot", [base(StatType.ATK, 6)]]);
});

test("a copy shares nothing", () => {
  const equip = sword();
  equip.makeHoles([1], [1]);
  const copy = equip.clone();
  // Written to the copy only; with a shared object or list the original would change too.
  copy.gemstone[1] = Ruby;
  copy.baseAtt.push(1);
  expect([equip.gemstone[1], equip.baseAtt]).toEqual([-1, []]);
});
