/*
 * Checks how table rows become what a fight looks up: tag masks, completed cells, effects by
 * owner, summed modifiers and the bound between skill and buff ids. The tests on rows load them
 * through useTables and then ask the registries, which are single objects that all tests share.
 * The tables are therefore reset after each test, or the tags of one would shift the bits of the
 * next.
 */
import { afterEach, expect, test } from "vitest";
import { SkillTypeEm } from "../skill/SkillTypeEm.ts";
import { resetTables, useTables } from "../testing/tables.ts";
import { warnings } from "../testing/warnings.ts";
import { BuffConfig } from "./BuffConfig.ts";
import { BuffEffectConfig } from "./BuffEffectConfig.ts";
import { isBuffID, isSkillID } from "./ids.ts";
import { initSkillAndBuffConfigs } from "./initSkillAndBuffConfigs.ts";
import { NumberMod, NumberModType, SkillModOp } from "./NumberMod.ts";
import { SkillConfig } from "./SkillConfig.ts";
import { SkillEffectConfig } from "./SkillEffectConfig.ts";

afterEach(resetTables);

test("tags are bits, the first one of normal attacks", () => {
  useTables({
    skill: [
      { id: 1, tags: ["fire", "ice"] },
      { id: 2, skillType: SkillTypeEm.NormalAtk, tags: ["ice"] },
    ],
    skilleffect: { 1: [{ tags: ["wind"] }] },
    buff: [{ id: 1000001, tags: ["ice"] }],
  });
  // Bits go out in order: 1 to normal attacks, 2 to fire, 4 to ice. So skill 1 has 2 + 4, and
  // skill 2 has 4 + 1.
  expect([1, 2].map((id) => SkillConfig.findByID(id)?.tagValue)).toEqual([0b110, 0b101]);
  expect(SkillEffectConfig.findByID(10000)?.tagValue).toBe(0b1000);
  expect(BuffConfig.findByID(1000001)?.tagValue).toBe(1);
  // getTagValues registers a name it doesn't know, so this one takes the fifth bit; findTags would
  // answer 0.
  expect(SkillConfig.getTagValues(["unknown"])).toBe(0b10000);
});

test("there are 32 tags, of which a search takes none", () => {
  useTables({});
  const names = Array.from({ length: 32 }, (_, i) => `tag${i}`);
  // Asked before the names are registered: had the search taken a bit, the 32 names wouldn't fit.
  expect(BuffConfig.findTags(["tag31"])).toBe(0);
  expect(BuffConfig.regTags(names)).toBe(0xffffffff);
  expect(BuffConfig.findTags(["tag31", "other"])).toBe(2 ** 31);
  expect(() => BuffConfig.regTag("other")).toThrow("too many tags");
});

test("empty and malformed cells get a value of their column's kind", () => {
  const lines = warnings();
  const cells = { id: 5, tags: 0, cd: "soon", canMove: 1, targetRangeMax: null };
  useTables({ skill: [cells as never] });
  // Only cd is reported: 0 and null are falsy and pass as empty, and a flag becomes a boolean
  // silently.
  expect(SkillConfig.findByID(5)).toMatchObject({ tags: [], cd: 0, gcd: 0, canMove: true, targetRangeMax: [] });
  expect(lines).toEqual(["skill 5: the cell cd is no whole number and counts as empty"]);
});

test("effects are found by their owner in table order, and without one by id alone", () => {
  useTables({ buffEffect: { 1000001: [{ param1: 1 }, { param1: 2 }], 1000002: [{ buffID: 0 }] } });
  expect(BuffEffectConfig.findByBuffID(1000001)?.map(({ param1 }) => param1)).toEqual([1, 2]);
  expect(BuffEffectConfig.findByBuffID(1000002)).toBeUndefined();
  expect(BuffEffectConfig.findByID(10000020000)).toBeDefined();
  // The second run clears the effects first, or each would be filed twice and four be found.
  initSkillAndBuffConfigs();
  expect(BuffEffectConfig.findByBuffID(1000001)).toHaveLength(2);
});

test("modifiers of numbers add up and can be taken back", () => {
  const mod = new NumberMod();
  const change = (sign: number) => {
    mod.mod(SkillModOp.CD, NumberModType.FLAT, 10 * sign);
    mod.mod(SkillModOp.CD, NumberModType.PCT, 5000 * sign);
  };
  change(1);
  // (100 + 10) x 15000 / 10000 is 165; GCD has no sums and comes back unchanged.
  expect([mod.evaluate(SkillModOp.CD, 100), mod.evaluate(SkillModOp.GCD, 100)]).toEqual([165, 100]);
  change(-1);
  expect(mod.evaluate(SkillModOp.CD, 100)).toBe(100);
});

test("ids tell skills from buffs", () => {
  expect([isSkillID(999999), isSkillID(1000000), isBuffID(1000000)]).toEqual([true, false, true]);
});
