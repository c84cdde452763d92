/*
 * Checks heroes against small tables whose numbers can be added up by hand. Most tests build a new
 * player, change levels, slots or tables directly and read the results back, which works because
 * stats are computed anew on each call. Failures and guests are checked by comparing the whole
 * player as JSON before and after, so a stray uid or bag entry would show too.
 */
import { beforeEach, describe, expect, test } from "vitest";
import { StatType } from "../../config/StatType.ts";
import { Artifacts } from "../artifacts/Artifacts.ts";
import { HeroArtifactsSlot } from "../artifacts/HeroArtifactsSlot.ts";
import { EquipPos } from "../equip/EquipPos.ts";
import { CurrencyType } from "../item/CurrencyType.ts";
import type { Player } from "../player/Player.ts";
import { base, Helmet, heroTables, newPlayer, Sword } from "../testing/heroTables.ts";
import { installTables } from "../testing/tables.ts";
import { GuestHero, makeGuestEquip } from "./GuestHero.ts";

const { ATK, DEF, HEALTH_MAX, BLOCK_DAMAGE_RESIST_PCT } = StatType;

// The tables are installed again before each test, because some tests replace them with their own.
beforeEach(() =>
  installTables({
    ...heroTables,
    artifacts: [
      { id: 900, vocation: 8, equalOrder: 1, Type: 1, skill: [7], skillAttType: HEALTH_MAX, skillAttFactor: 5000 },
    ],
    artifactsLevelup: [{ id: 10, att: [base(ATK, 200)], skillHp: 90 }],
    artifactsAddStar: [{ id: 102, att: [base(DEF, 40)] }],
    artifactsInjectLevel: [{ id: 0 }, { id: 3, attPct: 1000, att8: [base(HEALTH_MAX, 300)] }],
    heroArtifactsStarBonus: [{ id: 1, star: 1, att: [base(DEF, 3)] }],
  }),
);

/**
 * Attack, defence and maximum health in this order, computed from the hero's present state at each
 * call.
 */
const main = (player: Player) => {
  const stats = player.hero.main.getPropertys();
  return [stats[ATK], stats[DEF], stats[HEALTH_MAX]];
};

test("a hero's stats follow from level, gear, artifacts and skills", () => {
  const player = newPlayer();
  const hero = player.hero.main;
  // Vocation 100, level 10, sword 30 | rank 5 | vocation 1000, skill 50.
  expect(main(player)).toEqual([140, 5, 1050]);
  // 840 + 32.5 + 105 for the stats and 12 for the skill make 989.5, which is floored to 989.
  expect(hero.getFightScore()).toBe(Math.floor(140 * 6 + 5 * 6.5 + 105 + 12));

  player.item.items[CurrencyType.HeroExp] = 50;
  expect(hero.canLevelupFromExp()).toEqual([true, ""]);
  // The level is set by hand, as the check before it changes nothing. Level 2 gives 20 attack in
  // place of level 1's 10, not on top of it.
  hero.level = 2;
  expect(main(player)).toEqual([150, 5, 1050]);

  hero.equip.slots[EquipPos.Head].equip = player.item.create(Helmet, 1);
  // Together the helmet and the weapon's level add 4 attack and 12 defence.
  hero.equip.slots[EquipPos.Weapon].equip!.level = 1;
  expect(main(player)).toEqual([154, 17, 1050]);

  // Level 10 picks the row with 200 attack, and star 2 the row 102 with 40 defence. The slot's
  // level 3 brings 1000 and its `decratePct` 500, which make the 115 %: 200 becomes 230. The 300
  // health isn't raised by it: 300 + 45 = 345.
  const artifact = Object.assign(new Artifacts(), { uid: 1, cid: 900, level: 10, star: 2 });
  hero.artifacts.slots[1] = Object.assign(new HeroArtifactsSlot(), { artifacts: artifact, level: 3, decratePct: 500 });
  // Level 200 at 115 % | star 40, star master 3 | for vocation 8 300, skill 90 at 50 %.
  expect(main(player)).toEqual([154 + 230, 17 + 43, 1050 + 345]);
  // The battle form keeps six numbers for a stat; the 154 + 230 attack stands at index 1.
  expect(hero.getPropertysForBattle()[ATK]).toEqual([0, 384, 0, 0, 0, 0]);
});

test("a slot counts once the rank opens it, a wing gem while a wing is worn", () => {
  const { artifacts, wingGem, equip } = newPlayer().hero.main;
  // A locked slot can still be filled; it just doesn't count towards the totals until the rank
  // opens it. Star 2 then counts as 1 in the star total.
  artifacts.getSlot(3, true).artifacts = Object.assign(new Artifacts(), { cid: 900, level: 10, star: 2 });
  expect([artifacts.isSlotOpen(3), artifacts.getStarTotal(), artifacts.getLevelTotal()]).toEqual([false, 0, 0]);
  artifacts.rank = 2;
  expect([artifacts.isSlotOpen(3), artifacts.getStarTotal(), artifacts.getLevelTotal()]).toEqual([true, 1, 10]);

  // Both slots are unused, so both calls give the same shared object. It is frozen, and writing to
  // it throws instead of dressing every hero at once.
  expect(wingGem.getSlot(1)).toBe(wingGem.getSlot(2));
  expect(() => (equip.getSlot(EquipPos.Wing).equip = null)).toThrow();
  expect(equip.slots[EquipPos.Wing]).toBeUndefined();
});

test("the weapon's rank needs enough artifacts of a level", () => {
  const { artifacts } = newPlayer().hero.main;
  // The field is set high on purpose: `getRank` still answers 0 below, so it looks at the
  // artifacts too.
  artifacts.rank = 9;
  const rankOf = (...levels: number[]) => {
    // Each call starts from empty slots, or artifacts of an earlier call would count as well.
    // Slots are numbered from 1, hence `i + 1`.
    artifacts.slots = {};
    for (const [i, level] of levels.entries()) {
      artifacts.getSlot(i + 1, true).artifacts = Object.assign(new Artifacts(), { level });
    }
    return artifacts.getRank();
  };
  expect(rankOf(5, 12)).toBe(0);
  expect(rankOf(10, 12)).toBe(1);
  // A low artifact doesn't hold the rank down when the other one is high enough.
  expect(rankOf(5, 20)).toBe(2);
});

test("a guest fights with his own stats and gear, whatever the player owns", () => {
  const player = newPlayer();
  const before = JSON.stringify(player);
  const guest = GuestHero.make({
    uid: 1000,
    vocation: 8,
    level: 2,
    sex: 1,
    name: "对手",
    att: [base(ATK, 70), base(HEALTH_MAX, 500)],
    equip: { [EquipPos.Head]: makeGuestEquip(Helmet) },
    skills: [{ cid: 1001, level: 2 }],
  });
  // A function, so that the same sums can be taken again after the tables change. Attack is 70 +
  // 20 + 4, defence 5 + 12 and health 500 + 60.
  const stats = () => [ATK, DEF, HEALTH_MAX, BLOCK_DAMAGE_RESIST_PCT].map((type) => guest.getPropertys()[type]);
  // Level 20, strengthened helmet 4 | rank 5, helmet 12 | skill 60.
  expect(stats()).toEqual([94, 17, 560, 1000]);
  expect(JSON.stringify(player)).toBe(before);
  // The new row adds 1000 attack to what the player shares: his own hero goes from 140 to 1140,
  // the guest stays at 94.
  installTables({ ...heroTables, homeBridgeLevel: [{ id: 1, att: [base(ATK, 1000)] }] });
  expect(player.hero.main.getPropertys()[ATK]).toBe(1140);
  expect(stats()).toEqual([94, 17, 560, 1000]);
});

describe("levels and ranks", () => {
  // Levels 1 and 2 have the same rank and level 3 has another, so exactly one way up is open at 1
  // and at 2. Level 3 has no next row, which refuses both.
  test.each([
    [1, [true, ""], [false, "rank_equal"]],
    [2, [false, "rank_not_equal"], [true, ""]],
    [3, [false, "invalid_cfg"], [false, "invalid_cfg"]],
  ])("at level %i", (level, levelup, rankup) => {
    const hero = newPlayer().hero.main;
    hero.level = level;
    expect(hero.canLevelup()).toEqual(levelup);
    expect(hero.canRankup()).toEqual(rankup);
  });

  test("a skill asks for the hero's level, a next level and its price, in this order", () => {
    const player = newPlayer();
    const skill = player.hero.main.skill.skills[0];
    expect(skill.checkCanLevelup(1)[1]).toBe("hero_level_limit");
    expect(skill.checkCanLevelup(2)[1]).toBe("cost_not_enough");
    player.item.create(500, 1);
    expect(skill.checkCanLevelup(2)).toEqual([true, ""]);
    // The next step asks for more than hero level 2. With 3 the missing next level is reported
    // before any price.
    skill.levelup();
    expect(skill.checkCanLevelup(2)[1]).toBe("hero_level_limit");
    expect(skill.checkCanLevelup(3)[1]).toBe("level_max");
  });
});

describe("new heroes", () => {
  test("get the vocation's name, skills and weapon, which leaves the bag", () => {
    const player = newPlayer();
    const hero = player.hero.main;
    expect([hero.name, hero.skill.skills[0].cid, hero.equip.slots[EquipPos.Weapon].equip?.cid]).toEqual([
      "云拾",
      1001,
      Sword,
    ]);
    // The weapon took uid 1 on its way through the bag, so the bag is empty but the next uid is 2.
    expect([player.item.bagDict.size, player.item.idNext]).toEqual([0, 2]);
    expect(player.npc.npc[8]).toBeDefined();
  });

  // The three cases fail at different points: before `init` sets a field, while the skills are
  // filled in, and after `init`, when the weapon is created.
  test.each([
    ["an unknown sex", 2, 3, "invalid_sex"],
    ["skills without levels", 3, 1, "skills_skillslevel3"],
    ["an unknown weapon", 4, 1, "item 999"],
  ])("leave nothing behind when they fail: %s", (_, cid, sex, message) => {
    const player = newPlayer();
    const { heroVocation } = heroTables;
    installTables({
      ...heroTables,
      heroVocation: [
        ...heroVocation,
        { ...heroVocation[1], id: 3, skillslevel: [] },
        { ...heroVocation[1], id: 4, weaponIdTest: 999 },
      ],
    });
    // Taken after the tables are replaced and just before the call, so that only `addHero` can
    // make a difference.
    const before = JSON.stringify(player);
    expect(() => player.hero.addHero(cid, 1, sex)).toThrow(message);
    expect(JSON.stringify(player)).toBe(before);
  });

  test("are at most five, whatever was removed", () => {
    const { hero } = newPlayer();
    expect(hero.canCreateHero(7)[1]).toBe("invalid_vocation");
    // An unknown vocation uses up no number, so the next hero still gets 2.
    expect(hero.addHero(7, 1, 1)).toBe(0);
    expect([2, 3, 4, 5].map(() => hero.addHero(2, 1, 0))).toEqual([2, 3, 4, 5]);
    // Four heroes are left, but `idNext` is 6 and stays there, so creation is refused.
    hero.delHero(3);
    expect(hero.canCreateHero(2)[1]).toBe("hero_num_max");
  });
});

test("a team must have its first heroes at the level, a count any", () => {
  const { hero } = newPlayer();
  hero.addHero(2, 1, 0);
  hero.main.level = 3;
  // Hero 1 has level 3 and hero 2 level 1. The first two don't both reach 2, though one hero does,
  // which is enough for a count of 1.
  expect(hero.checkHeroReqWithError(2, 2)[1]).toBe("hero_level_limit");
  expect(hero.checkHeroReqWithError(3, 1)[1]).toBe("hero_num_limit");
  expect([hero.checkHeroNumLevel(1, 2), hero.checkHeroNumLevel(2, 2)]).toEqual([true, false]);
});
