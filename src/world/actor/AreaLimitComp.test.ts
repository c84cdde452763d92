/*
 * Checks how an `AreaLimitComp` forgets foes that leave its area or die. `pursuer` sets up a fight
 * in which one unit hates another, and hands out the parts. The tests then move actor or target,
 * call `update` by hand and count the hatreds left.
 */
import { afterEach, expect, test } from "vitest";
import "../../engine/headless.ts";
import { stubActor } from "../../battle/testing/FightLog.ts";
import { fight } from "../../battle/testing/fight.ts";
import { addFighter, addMonster } from "../../battle/testing/fighters.ts";
import { resetTables } from "../../battle/testing/tables.ts";
import { Rect } from "../Rect.ts";
import { groundOf } from "../testing/ground.ts";
import { PlainActor } from "../testing/PlainActor.ts";
import { ActorType } from "./ActorType.ts";
import { AreaLimitComp } from "./AreaLimitComp.ts";
import { BattleUnitSlot } from "./slots.ts";

afterEach(resetTables);

/** An actor at 600 that pursues up to 200 to each side and hates somebody at `x`. */
function pursuer(type: ActorType, x: number) {
  const { field } = fight();
  const [unit, target] = [addMonster(field), addFighter(field)];
  const actor = new PlainActor(groundOf("....................\n####################"), 600, 60);
  actor.type = type;
  actor.add(BattleUnitSlot, { unit: unit as never });
  target.setPosition(x, 60);
  target.setData(stubActor());
  unit.hatred.add(target);
  const limit = new AreaLimitComp(actor);
  limit.pursueRect = new Rect(-200, -200, 200, 200);
  return { actor, limit, target, unit };
}

test("A monster pursues around the place where it met its foe, a hero around himself", () => {
  for (const [type, left] of [
    [ActorType.Monster, 1],
    [ActorType.Hero, 0],
  ]) {
    // At first the area spans 400 to 800 for both. With the actor at 1000, the monster's stays
    // there and keeps the foe at 700, while the hero's becomes 800 to 1200 and loses it.
    const { actor, limit, target, unit } = pursuer(type, 700);
    limit.update();
    actor.setPosition(1000, 60);
    limit.update();
    expect(unit.hatred.count).toBe(left);
    target.setPosition(801, 60);
    limit.update();
    expect(unit.hatred.count).toBe(0);
    // The next foe is met where it stands now.
    limit.update();
    // The update just before found no hatred, which ended the pursuit. So the monster's area is
    // placed anew, 800 to 1200, and holds 1100.
    target.setPosition(1100, 60);
    unit.hatred.add(target);
    limit.update();
    expect(unit.hatred.count).toBe(1);
  }
});

test("Nobody pursues the dead, and an area without a size forgets nobody", () => {
  const { limit, target, unit } = pursuer(ActorType.Monster, 5000);
  limit.pursueRect = new Rect(0, 0, 0, 0);
  limit.update();
  expect(unit.hatred.count).toBe(1);
  // Reaches from -8400 to 9600, so the foe at 5000 is inside and only its death can remove it.
  limit.pursueRect = new Rect(-9000, -200, 9000, 200);
  target.setData(stubActor({ dead: true }));
  limit.update();
  expect(unit.hatred.count).toBe(0);
});
