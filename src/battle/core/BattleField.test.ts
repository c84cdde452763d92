/*
 * Plays one fight from the tables to the death of the monster and compares the log of the last hit
 * line by line.
 */
import { afterEach, expect, test } from "vitest";
import { BattleField } from "./BattleField.ts";
import { AutoSkillEventType } from "./skill/AutoSkillEventType.ts";
import { SkillEffectTarget } from "./skill/SkillEffectTarget.ts";
import { SkillEffectType } from "./skill/SkillEffectType.ts";
import { FightLog } from "./testing/FightLog.ts";
import { addFighter, addMonster } from "./testing/fighters.ts";
import { resetTables, useTables } from "./testing/tables.ts";

// The tables outlive a test, so they are put back after each.
afterEach(resetTables);

test("the smallest fight", () => {
  useTables({
    skill: [{ id: 1001, skillType: 1, autoEvent: AutoSkillEventType.Hit }],
    skilleffect: {
      1001: [
        {
          type: SkillEffectType.DAMAGE_ATTACK_PCT,
          target: SkillEffectTarget.ENEMY_ALL,
          targetNumLimit: 1,
          basePoint: [10000],
        },
      ],
    },
  });
  const field = new BattleField();
  const log = new FightLog(field);
  const hero = addFighter(field, { knows: [1001], stats: { ATK: 1000, HEALTH_MAX: 5000 } });
  addMonster(field, { stats: { ATK: 200, DEF: 300, HEALTH_MAX: 2000 } });
  // The first `take` drops what was logged before, so that the second returns this hit alone.
  const hit = () => {
    log.take();
    const cast = hero.castSkill(1001, false, false);
    hero.onBackSwing(cast!.castID);
    return log.take();
  };
  // A hit does 1000 - 300 = 700 and up to 5 % more, so at most 735. Two leave the monster alive
  // with at least 530 of 2000, and a third kills even at the lowest, 2100 in all.
  hit();
  hit();
  expect(hit()).toEqual([
    "0 #1 casts 1001 as 3",
    // Attack less defence, and up to 5 % on top.
    "0 #1 1001 Normal hurts 714 #2 (0)",
    "0 #2 HEALTH 0",
    "0 #2 dies by #1",
    "0 #2 goes",
    "0 #1 RAGE 0",
    "0 #1 has hit with 3",
    "0 #1 finishes 3",
  ]);
});
