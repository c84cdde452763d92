/*
 * Checks the item store and single items against small config tables that are installed anew
 * before each test. Most cases build a fresh player, create things through `item.create`, and
 * compare the refusal code, where an empty code means allowed. The numbers are chosen to sit right
 * at a limit, so a change to a table row here can turn a refusal into a pass or bring up a
 * different code.
 */
import { beforeEach, describe, expect, test } from "vitest";
import { StatType } from "../../config/StatType.ts";
import { AddType } from "../equip/AddType.ts";
import { EquipIdentify } from "../equip/EquipIdentify.ts";
import { EquipPos } from "../equip/EquipPos.ts";
import { always, base, Helmet, heroTables, newPlayer, Ore, Sword } from "../testing/heroTables.ts";
import { installTables } from "../testing/tables.ts";
import { now, TIME_HOUR } from "../util/TimeUtil.ts";
import { CurrencyType } from "./CurrencyType.ts";
import { mergeItemSpecs } from "./ItemSetUtil.ts";
import { ItemType } from "./ItemType.ts";
import { ItemUseType } from "./ItemUseType.ts";

const { equipLevelup } = AddType;

const Wing = 210;
const GreatWing = 211;
const Core = 220;
/**
 * `useParam` depends on the use: for the boxes it is an `itemBox` id. Box 9 has a row but no loot,
 * which is what the case of a box without content needs.
 */
const kinds = [
  { id: 301, useType: ItemUseType.BoxRandomOne, useParam: 1 },
  { id: 302, useType: ItemUseType.BoxSelectOne, useParam: 9 },
  { id: 303, useType: ItemUseType.HeroLevelup, useParam: 1 },
  { id: 304, useType: ItemUseType.PhysicalStrength, useParam: 30 },
  { id: 305, useType: ItemUseType.PetFood, useParam: 5 },
  { id: 306, useType: ItemUseType.Flower, useParam: 0 },
  { id: 307, useType: ItemUseType.Exp, useParam: -1 },
  { id: 308, useType: ItemUseType.VIPExp, useParam: 5, timeLimit: 2 },
];

// The lists for `item` extend those of `heroTables`. The other keys given here replace theirs, if
// there are any.
beforeEach(() =>
  installTables({
    ...heroTables,
    item: [
      ...heroTables.item,
      ...kinds.map((kind) => ({ stack: 10, ...kind })),
      { id: Wing, type: ItemType.Wing, stack: 1 },
      { id: GreatWing, type: ItemType.Wing, stack: 1 },
      { id: Core, type: ItemType.Bone, stack: 1 },
    ],
    wing: [{ id: Wing, compose: GreatWing, att: [{ ...always(StatType.ATK, 10), valueMax: 20 }] }, { id: GreatWing }],
    wingCore: [
      {
        id: Core,
        pos: EquipPos.Bone2,
        randomAtt: [
          { ...base(StatType.ATK, 1), weights: 0 },
          { ...base(StatType.DEF, 2), weights: 5 },
        ],
      },
    ],
    itemBox: [{ id: 1, lootIds: [1] }, { id: 9 }],
    vipLevel: [{ id: 0, physicalStrengthMax: 120 }],
    equipCompose: [{ id: Helmet, prevEquip: Sword, cost: [{ cid: Ore, count: 1 }] }],
  }),
);

describe("holdings", () => {
  test("stacks of the bag add up, the warehouse and worn things don't count", () => {
    const { item } = newPlayer();
    item.create(Ore, 5);
    item.create(Ore, 3);
    // `create` also puts the stack into the bag, so it is moved by hand. The delete relies on the
    // newest uid being `idNext - 1`.
    item.warehouseDict.set(99, item.create(Ore, 9));
    item.bagDict.delete(item.idNext - 1);
    expect(item.getItemNum(Ore)).toBe(8);
    expect(item.getItemNum(Sword)).toBe(0);
    // The bag holds 5 + 3 = 8 Ore, so a cost of 9 misses by one.
    expect([item.isItemSpecsEnough([{ cid: Ore, count: 4 }], 2), item.checkCost([{ cid: Ore, count: 9 }])[1]]).toEqual([
      true,
      "cost_not_enough",
    ]);
  });

  test("merged costs name each item once, in the order in which they came", () => {
    const cost = mergeItemSpecs([
      [{ cid: 3, count: 1 }],
      [],
      [
        { cid: 1, count: 2 },
        { cid: 3, count: 4 },
      ],
    ]);
    // Item 3 comes first although 1 is the smaller id. A plain object with number keys would list
    // 1 first.
    expect(cost).toEqual([
      { cid: 3, count: 5 },
      { cid: 1, count: 2 },
    ]);
  });

  test("a key that every object inherits is no entry", () => {
    const { bagDict } = newPlayer().item;
    // A plain lookup on an object would find the inherited function. The cast is needed because
    // keys are typed as numbers.
    const key = "constructor" as unknown as number;
    expect([bagDict.has(key), bagDict.get(key), bagDict.delete(key), bagDict.size]).toEqual([
      false,
      undefined,
      false,
      0,
    ]);
  });

  test("things with a time limit end at their moment", () => {
    const { item } = newPlayer();
    const food = item.create(308, 1);
    expect([food.isExpired(), food.expiredTime > now() + TIME_HOUR]).toEqual([false, true]);
    // The end itself already counts as expired, not just the time after it.
    food.expiredTime = now();
    expect(food.isExpired()).toBe(true);
  });
});

describe("strengthening", () => {
  test("asks for identification, the hero's level and all steps together", () => {
    const { item } = newPlayer();
    const sword = item.create(Sword, 1);
    // Four Ore pay for one step but not for two, which cost five together.
    item.create(Ore, 4);
    expect(sword.canLevelup(equipLevelup, 1, 1)).toEqual([true, ""]);
    expect(sword.canLevelup(equipLevelup, 1, 2)[1]).toBe("cost_not_enough");
    expect(sword.canLevelup(equipLevelup, 0)[1]).toBe("hero_level_limit");
    expect(sword.getLevelupCost(equipLevelup, 2)).toEqual([{ cid: Ore, count: 5 }]);
    sword.equip!.identify = EquipIdentify.HaveNot;
    expect(sword.canLevelup(equipLevelup, 1)[1]).toBe("equip_identify_have_not");
    // Ore has no equip record, and that is refused before level or cost matter.
    expect(item.create(Ore, 1).canLevelup(equipLevelup, 1)[1]).toBe("slot_not_equip");
  });

  test("never reaches a level without stats", () => {
    const { item } = newPlayer();
    const sword = item.create(Sword, 1);
    // Plenty of Ore, so that the missing row above level 2 is the limit and not the cost.
    item.create(Ore, 99);
    expect(sword.calcMaxLevelupTimes(equipLevelup, 3)).toBe(2);
    sword.level = 2;
    expect(sword.canLevelup(equipLevelup, 3)[1]).toBe("level_max");
  });
});

test("refining brings a wing up to its next kind", () => {
  const { item } = newPlayer();
  const wing = item.create(Wing, 1);
  // A function, because the values are read both before and after the refining.
  const values = () => wing.getEquipBaseAtt().map(({ value }) => value);
  expect([values(), wing.canWingLevelup()[0], wing.canWingCompose()[1]]).toEqual([
    [10],
    true,
    "wing_refine_value_not_max",
  ]);
  // Full refinement moves the value from the low end of its range, 10, to the high end, 20.
  wing.wing!.refineValue = 10000;
  expect([values(), wing.canWingLevelup()[1], wing.canWingCompose()[0]]).toEqual([[20], "wing_refine_value_max", true]);
  // The great wing borrows the fully refined record. With an unrefined one it would be refused for
  // its refinement before the missing successor is noticed.
  expect(Object.assign(item.create(GreatWing, 1), { wing: wing.wing }).canWingCompose()[1]).toBe("wing_cant_compose");
});

// The attack stat has weight 0, so only defence can come out and the draw is predictable. The
// match is partial because the drawn row may carry further fields such as its weight.
test("a wing core draws one special stat by weight", () => {
  const core = newPlayer().item.create(Core, 1);
  expect(core.getWingCoreRandomSpecAtt()).toMatchObject([base(StatType.DEF, 2)]);
});

describe("using things", () => {
  // Columns are the name, the item id, how many to use, the parameter of the use and the expected
  // code.
  test.each([
    ["a box", 301, 3, 0, ""],
    ["a box without content", 302, 1, 0, "invalid_cfg_box"],
    ["several choice boxes", 302, 2, 0, "item_cant_use_batch"],
    ["more than there are", 301, 11, 0, "item_num_not_enough"],
    ["none", 301, 0, 0, "invalid_num"],
    ["a level for a hero", 303, 1, 1, ""],
    ["a level for nobody", 303, 1, 4, "invalid_param"],
    ["stamina beyond the ceiling", 304, 1, 0, "physicalStrength_max"],
    ["food for no pet", 305, 1, 7, "not_have_pet"],
    ["what has no use here", 306, 1, 0, "invalid_use_type"],
    ["negative experience", 307, 1, 0, "invalid_use_param"],
  ])("%s", (_, cid, num, param, code) => {
    const { item } = newPlayer();
    // With 30 from the item this makes 121, one above the ceiling of 120 in `vipLevel`.
    item.items[CurrencyType.physicalStrength] = 91;
    // Ten fill exactly one stack, so a single uid covers them and asking for eleven is too many.
    const { uid } = item.create(cid, 10);
    expect(item.canUseItem(uid, num, param)).toEqual([code === "", code]);
  });
});

test("things are put on by kind, level and vocation", () => {
  const player = newPlayer();
  const put = (cid: number, change = {}) =>
    player.item.canPutOnEquip(1, Object.assign(player.item.create(cid, 1), change).uid)[1];
  // A hero of the same level may wear the first three. Ore is nothing to wear, and the helmet asks
  // for a higher level.
  expect([put(Sword), put(Wing), put(Core), put(Ore), put(Helmet)]).toEqual([
    "",
    "",
    "",
    "item_cant_equip",
    "hero_level_limit",
  ]);
  expect(player.item.canPutOnEquip(2, 1)[1]).toBe("invalid_hero");
});

test("three pieces make one, and none counts twice", () => {
  const { item } = newPlayer();
  const pieces = [1, 2, 3, 4].map(() => item.create(Sword, 1).uid);
  const check = (uids: number[]) => item.canComposeEquip(Helmet, uids)[1];
  // The pieces are right, but the Ore that the recipe also asks for isn't there yet.
  expect(check(pieces.slice(0, 3))).toBe("cost_not_enough");
  item.create(Ore, 1);
  // The pair and the single uid are also the wrong number of pieces, so their codes show that
  // duplicates and unknown uids are noticed before the count.
  expect([check(pieces.slice(0, 3)), check(pieces), check([pieces[0], pieces[0]]), check([77])]).toEqual([
    "",
    "invalid_item_num",
    "invalid_item_duplicate",
    "invalid_item_uid",
  ]);
});
