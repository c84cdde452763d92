/*
 * Tests the rules for levelling, starring and wearing artifacts against small tables made for the
 * purpose. Those tables are installed before each test, and a new player is created where one is
 * needed. `give` puts an artifact into his bag and `wear` puts one on his main hero. The tests
 * compare the refusal codes, so the order of the checks matters to them too.
 */
import { beforeEach, describe, expect, test } from "vitest";
import type { Player } from "../player/Player.ts";
import { heroTables, newPlayer, Ore } from "../testing/heroTables.ts";
import { installTables } from "../testing/tables.ts";
import { Artifacts, orderAdd } from "./Artifacts.ts";

/**
 * An artifact for vocation 8 with a type of its own, unless `more` says otherwise.
 */
const row = (id: number, more = {}) => ({
  id,
  vocation: 8,
  equalOrder: 1,
  Type: id,
  maxStar: 2,
  maxLevelup: 3,
  ...more,
});
/**
 * Level 1 costs 1 ore, level 2 costs 2 and level 3 costs 3. Leaving level 2 takes a hero of level
 * 2.
 */
const levels = [1, 2, 3].map((id) => ({ id, heroLevel: id === 2 ? 2 : 1, cost: [{ cid: Ore, count: id }] }));

// The star rows are found by 100 times `equalOrder` plus the star, so 100 is for star 0 and 102
// for star 2. The group with a count of 0 asks for nothing, which leaves one material of the
// vocation with at least star 4.
beforeEach(() =>
  installTables({
    ...heroTables,
    artifacts: [
      ...[1, 2, 3, 4, 5, 6].map((id) => row(id)),
      row(7, { vocation: 0 }),
      row(8, { mainSkillID: [1] }),
      row(9, { vocation: 2 }),
      row(11, { heroLevel: 3 }),
      row(12, { Type: 1 }),
      row(1 + orderAdd),
    ],
    artifactsLevelup: levels,
    artifactsAddStar: [
      {
        id: 100,
        reqLevel: 1,
        cost: [{ cid: Ore, count: 1 }],
        costSameIdNum: 1,
        costSameVocationStar: [
          { cid: 3, count: 0 },
          { cid: 4, count: 1 },
        ],
        costAnyTypeNum: 1,
        costAnyTypeStar: 1,
      },
      { id: 102, reqLevel: 9 },
    ],
  }),
);

/**
 * The uid comes from the player's own counter, so artifacts given to one player don't collide in
 * his bag.
 */
function give(player: Player, cid: number, star = 0): Artifacts {
  const artifact = Object.assign(new Artifacts(), { uid: player.artifacts.idNext++, cid, star });
  player.artifacts.bagDict.set(artifact.uid, artifact);
  return artifact;
}

const wear = (player: Player, slot: number, artifact: Artifacts) => {
  player.hero.main.artifacts.getSlot(slot, true).artifacts = artifact;
  return artifact;
};

test("only a worn artifact with a star is levelled, within its rows and the wearer's level", () => {
  const player = newPlayer();
  player.item.create(Ore, 1);
  const artifact = give(player, 1);
  const codes = () => [0, 1, 2, 3].map((times) => artifact.canLevelup(times)[1]);
  // From level 1 with a maximum of 3, three steps fail before anybody asks who wears the artifact.
  expect(codes()).toEqual(["invalid_param", "not_equiped", "not_equiped", "maxLevelup"]);
  wear(player, 3, artifact);
  expect(artifact.canLevelup(1)[1]).toBe("not_star");
  artifact.star = 1;
  // With a star, one step passes. Two steps also start from level 2, whose row wants a hero of
  // level 2.
  expect(codes()).toEqual(["invalid_param", "", "hero_level_limit", "maxLevelup"]);
  player.hero.main.level = 2;
  // The hero's level now suffices, but two steps cost 1 + 2 = 3 ores and the player has 1.
  expect([artifact.canLevelup(2)[1], artifact.calcMaxLevelupTimes()]).toEqual(["cost_not_enough", 1]);
});

describe("materials for a star", () => {
  const setUp = () => {
    const player = newPlayer();
    player.item.create(Ore, 1);
    const raised = give(player, 1);
    // One artifact fits each demand: the same `cid`, the same vocation with star 4, and a stranger
    // of vocation 2 with star 1.
    return { raised, same: give(player, 1).uid, vocation: give(player, 2, 4).uid, any: give(player, 9, 1).uid };
  };

  test("are the same kind, then the same vocation, then any", () => {
    const { raised, same, vocation, any } = setUp();
    expect(raised.canAddStar([same, vocation, any])).toEqual([true, ""]);
    // The same artifacts in another order are refused, since the place in the list decides what
    // each is measured by.
    expect(raised.canAddStar([vocation, same, any])[1]).toBe("same_id_not_enough ");
    expect(raised.canAddStar([same, any, vocation])[1]).toBe("vocation_not_same");
    expect(raised.canAddStar([same, vocation])[1]).toBe("cost_artifacts_not_enough");
    // No artifact has the uid 99. The third place is for any type, so that check's code comes
    // back.
    expect(raised.canAddStar([same, vocation, 99])[1]).toBe("cost_any_type_not_enough");
  });

  test("count once, and never the raised one itself", () => {
    const { raised, same, vocation } = setUp();
    expect(raised.canAddStar([same, vocation, same])[1]).toBe("artifacts_repeat");
    // Here the list itself has no duplicate. It is refused because it contains the raised
    // artifact.
    expect(raised.canAddStar([raised.uid, vocation, same])[1]).toBe("artifacts_repeat");
  });
});

test("stars end at the last one, from where the order rises", () => {
  const player = newPlayer();
  const artifact = give(player, 1, 2);
  // At star 2 no further star is possible. The order gets past the star check but stops at row
  // 102, which asks for level 9.
  expect([artifact.canAddStar([])[1], artifact.canAddOrder([])[1]]).toEqual(["level_max", "level_limit"]);
  artifact.star = 1;
  expect(artifact.canAddOrder([])[1]).toBe("star_not_max");
  // Artifact 2 has no row `orderAdd` further on, unlike artifact 1.
  expect(give(player, 2, 2).canAddOrder([])[1]).toBe("invalid_addCfg");
  // Artifact 7 has vocation 0, and such artifacts can't be raised this way.
  expect(give(player, 7).canAddStar([])[1]).toBe("isCurrency");
});

describe("putting on", () => {
  test.each([
    ["into a free slot", 5, 3, ""],
    ["a second one of a type", 12, 4, "already_equiped_same_type"],
    ["in place of its own type", 12, 3, ""],
    ["for another vocation", 9, 4, "hero_vocation_limit"],
    ["before its level", 11, 4, "hero_level_limit"],
    ["a main skill beyond slot 2", 8, 4, "cannot_equip_this_slot_1"],
    ["an ordinary one into slot 2", 5, 2, "cannot_equip_this_slot_2"],
  ])("%s", (_, cid, slot, code) => {
    const player = newPlayer();
    // Slot 3 already holds artifact 1, which the cases with artifact 12 of the same type run into
    // or replace.
    wear(player, 3, give(player, 1));
    expect(give(player, cid).canEquipOnHeroSlot(player.hero.main, slot)[1]).toBe(code);
  });

  test("a hero wears four exclusive artifacts, of which one may be replaced", () => {
    const player = newPlayer();
    // Slots 3 to 6 get the artifacts 1 to 4, all of vocation 8.
    for (const slot of [3, 4, 5, 6]) wear(player, slot, give(player, slot - 2));
    const fifth = give(player, 5);
    // In slot 7 it would be the fifth with a vocation. In slot 6 it takes the place of the fourth.
    expect(fifth.canEquipOnHeroSlot(player.hero.main, 7)[1]).toBe("spec_equip_num_limit");
    expect(fifth.canEquipOnHeroSlot(player.hero.main, 6)[1]).toBe("");
    expect(player.hero.main.artifacts.slots[3].artifacts!.canEquipOnHeroSlot(player.hero.main, 7)[1]).toBe(
      "already_equiped",
    );
  });
});

test("what was spent on an artifact comes back", () => {
  const artifact = new Artifacts();
  expect(artifact.returnConsume()).toEqual([]);
  artifact.levelup(2, [{ cid: Ore, count: 100 }]);
  artifact.addStar([{ cid: Ore, count: 50 }]);
  // Two steps lead from level 1 to 3, and the 100 and 50 ores are returned as one entry of 150.
  expect([artifact.level, artifact.star, artifact.returnConsume()]).toEqual([3, 1, [{ cid: Ore, count: 150 }]]);
});
