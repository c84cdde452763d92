/*
 * Measures the update of 200 projectiles in one frame, among five heroes and thirty monsters. The
 * fight is set up and run for a moment, then the darts are fired and only `projectiles.update` is
 * timed, without the rest of the fight. The number of hits goes into the name of the result, to
 * show that the darts really meet someone.
 */
import type { SkillCast } from "../src/battle/skill/SkillCast.ts";
import type { Row } from "../src/config/rows.ts";
import { readParams } from "../src/modes/projectiles/ProjectileParams.ts";
import { openFight } from "../src/modes/scripts/testing/openFight.ts";
import { Facing } from "../src/world/Consts.ts";
import { medianTime } from "./measure.ts";

const CRAB = 100;
const SHOTS = 200;

/** Looks for walls and foes, and flies on through all whom it strikes. */
const dart = {
  ...{ id: 1, g: 0, life: 0, flyCollide: true, canRotate: true, tags: [1], destroyTags: [5], castTypes: [2] },
  ...{ castCD: 0, collideNum: 0, collideTrigger: [], destoryCastSkillID: [], trackRadius: 0 },
} as Partial<Row<"projectile">> as Row<"projectile">;

/** Darts among five heroes and thirty monsters. */
export default async function fights() {
  for (const kind of ["log", "warn", "error"] as const) console[kind] = () => {};
  const place = openFight({ monster: [{ id: CRAB }] });
  const [caster] = Array.from({ length: 5 }, (_, i) => place.hero(200 + i * 40));
  for (let i = 0; i < 30; i++) place.monster(CRAB, 400 + i * 60);
  place.run(0.2);

  const { projectiles } = place.fight;
  let hits = 0;
  // All darts share this cast, so `hits` adds up the strikes of all of them.
  const cast = { caster, skillID: 1, level: 1, onHit: () => void hits++ } as unknown as SkillCast;
  const params = readParams([60, 0, 0, 0, -900, 900, -900, 900]);
  for (let i = 0; i < SHOTS; i++) {
    // The darts start at x from 100 to 1891 and at twelve heights from 60 to 280: dart 13 starts
    // at 217, 80.
    const [x, y] = [100 + i * 9, 60 + (i % 12) * 20];
    projectiles.fire({ cast, cfg: dart, params, x, y, angle: 0, facing: Facing.Right });
  }
  // The 301 updates cover about five seconds of flight. `hits` is read after them and so counts
  // the strikes of the whole time.
  const value = medianTime(301, () => projectiles.update(1 / 60));
  place.close();
  return [{ name: `${SHOTS} projectiles in the air (${hits} hits), a frame`, value, unit: "ms" }];
}
