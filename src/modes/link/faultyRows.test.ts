/*
 * Runs a fight on tables with three faults in them: a group naming monster 999, a projectile with
 * one parameter, and a screen shake without a row. The skill must still do its damage, and each
 * fault must be warned of once.
 */
import { afterEach, expect, test } from "vitest";
import { SkillEffectTarget } from "../../battle/skill/SkillEffectTarget.ts";
import { warnings } from "../../battle/testing/warnings.ts";
import { PowerType } from "../../battle/unit/PowerType.ts";
import { Unit as Names } from "../../common/names/Unit.ts";
import { SkillEffectType } from "../../config/SkillEffectType.ts";
import { openFight } from "../scripts/testing/openFight.ts";

const CRAB = 100;
const SHOT = 7;

let fight: ReturnType<typeof openFight>;
afterEach(() => fight.close());

test("rows that name what isn't there are told once each, and the fight goes on", () => {
  // Collected before the fight opens, so that warnings from spawning are caught as well.
  const lines = warnings();
  const damage = { type: SkillEffectType.DAMAGE_FIXED, target: SkillEffectTarget.ENEMY_ALL, basePoint: [10] };
  fight = openFight(
    {
      monster: [{ id: CRAB }],
      skill: [{ id: SHOT, projectile: 1, projectileParams: [5] }],
      skilleffect: { [SHOT]: [damage] },
    },
    {
      seedGroup: [{ id: CRAB, typeids: [CRAB, 999], type: Names.Type.MONSTER, camp: 666, neutral: 0 }],
      skillClient: [
        {
          id: SHOT,
          projectilePhase: 4,
          action: [],
          castSoundId: [],
          behitSoundId: [],
          activateVFX: [],
          behitEffect: [],
        },
      ],
      projectile: [{ id: 1 }],
      shockScreen: [],
    },
  );
  const crab = fight.monster(CRAB, 600);
  const hero = fight.hero(560);
  // Three casts meet the same faulty rows three times, which is what makes "once each" a real
  // check.
  for (let i = 0; i < 3; i++) hero.castSkill(SHOT, true, false)!.onHit(true, [crab]);
  fight.run(0.2);
  // Three hits of 10 each take the crab from 1000 to 970.
  expect(crab.power.get(PowerType.HEALTH)).toBe(970);
  const faults = lines.filter((line) => /has no row|8 numbers/.test(line) && !line.includes("Skin"));
  // Sorted, so the order in which the warnings came doesn't matter.
  expect(faults.sort()).toEqual([
    `monster 999 of seed group ${CRAB} has no row`,
    `projectileParams of skill ${SHOT} aren't 8 numbers`,
    "shockScreen 99999 has no row",
  ]);
});
