/*
 * Tests `checkRows` on tables of a few rows. One sound set must give an empty list, and each
 * broken set must give exactly one message, which is also the title of its case. As the whole list
 * is compared, a case also has to bring the rows that keep the other checks quiet.
 */
import { expect, test } from "vitest";
import { BuffEffectType } from "../config/BuffEffectType.ts";
import { SkillEffectType } from "../config/SkillEffectType.ts";
import { AuraType } from "./buff/AuraType.ts";
import type { BattleRows } from "./checkRows.ts";
import { checkRows } from "./checkRows.ts";

/**
 * Skill 1 and its effect belong together: a skill without an effect is a fault, and so is an
 * effect whose id doesn't fit its skill.
 */
const skill = [{ id: 1 }];
const skilleffect = [{ id: 10000, skillID: 1, type: SkillEffectType.DAMAGE }];
const buff = [{ id: 1000001 }];

// The id of the buff effect is 1000001 * 10000, the first that its buff may have, and its index is
// left out and counts as 0.
test("sound rows have no faults", () => {
  const buffEffect = [
    { id: 10000010000, buffID: 1000001, buffType: BuffEffectType.STUNNED, auraType: AuraType.AuraAlly },
  ];
  expect(checkRows({ skill, skilleffect, buff, buffEffect })).toEqual([]);
});

// The rows with id 7 leave out `buffID`, which skips the check of id and index, so only the named
// fault remains. In the last case 32 tags fill the mask and the 33rd is reported.
test.each<[string, BattleRows]>([
  ["skill 2: it has no effects and can't be cast", { skill: [...skill, { id: 2 }], skilleffect }],
  ["skill 1: linkSkill 7 has no row", { skill: [{ id: 1, linkSkill: 7 }], skilleffect }],
  ["skill 1: there is no autoEvent 9", { skill: [{ id: 1, autoEvent: 9 }], skilleffect }],
  [
    "skilleffect 10000: param1 is 1000009, which is no buff",
    { skill, skilleffect: [{ ...skilleffect[0], type: 1, param1: 1000009 }] },
  ],
  [
    "skilleffect 10001: index is 5, but it is effect 1 of 1",
    { skill, skilleffect: [...skilleffect, { id: 10001, skillID: 1, index: 5 }] },
  ],
  [
    "skilleffect 20000: it belongs to 1 and must have an id from 10000 on",
    { skill, skilleffect: [{ id: 20000, skillID: 1 }] },
  ],
  [
    "buffEffect 50000: what buff 5 deals counts as a skill's, and there is no skill 5",
    {
      buff: [{ id: 5 }],
      buffEffect: [{ id: 50000, buffID: 5, buffType: BuffEffectType.PERIODIC_DAMAGE_FIXED, period: 1000 }],
    },
  ],
  ["buff 1000001: triggerFlag without a triggerChance does nothing", { buff: [{ id: 1000001, triggerFlag: 1 }] }],
  ["buffEffect 7: there is no buffType 40", { buffEffect: [{ id: 7, buffType: 40 }] }],
  [
    "buffEffect 7: param1 is 0, which is no stat",
    { buffEffect: [{ id: 7, buffType: BuffEffectType.STAT_MOD_TOTAL_PCT }] },
  ],
  [
    "buffEffect 7: param2 is 4, which is no subType",
    { buffEffect: [{ id: 7, buffType: BuffEffectType.MOTION_MOD, param2: 4 }] },
  ],
  ["buffEffect 7: it needs a period", { buffEffect: [{ id: 7, buffType: BuffEffectType.PERIODIC_HEAL_FIXED }] }],
  [
    "buffEffect 7: skill 1 hits without end and can't be cast again and again",
    {
      skill: [{ id: 1, isPassive: true, hitPeriod: 500 }],
      skilleffect,
      buffEffect: [{ id: 7, buffType: BuffEffectType.TRIGGER_SKILL, param1: 1 }],
    },
  ],
  [
    "buff 1000002: tag last is one too many",
    {
      buff: [
        { id: 1000001, tags: Array.from({ length: 32 }, (_, i) => `${i}`) },
        { id: 1000002, tags: ["last"] },
      ],
    },
  ],
])("%s", (fault, rows) => {
  // A second message would fail the case too, even if the expected one is there.
  expect(checkRows(rows)).toEqual([fault]);
});
