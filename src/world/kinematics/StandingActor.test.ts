/*
 * Checks how a collision pass corrects a wished move: under a low ceiling, against a crate and on
 * a moving lift. The actor is first put where it wants to be, and the pass then works from the
 * place before that.
 */
import { describe, expect, test } from "vitest";
import { DynamicPlatformSlot } from "../actor/slots.ts";
import { groundOf } from "../testing/ground.ts";
import { PlainActor } from "../testing/PlainActor.ts";

const DT = 1 / 60;
const FLOOR = 300;

const ground = () =>
  groundOf(`
    ..........
    ..........
    ..........
    ..........
    ..........
    ##########`);

/** A crate: solid for everybody but itself. */
function crate(actor: PlainActor) {
  const { level, x, y, width, height } = actor;
  const platform = level.addDynamicPlatform(true, x - width / 2, y - height, width, height);
  actor.add(DynamicPlatformSlot, {
    platform,
    updatePlatformPosition: () => platform.moveTo(actor.x - width / 2, actor.y - height),
  });
  return actor;
}

test("an upward move without room above the head leaves the body where it is", () => {
  const actor = new PlainActor(groundOf("...... ###### ...... ######"), 100, 180, 60, 120);
  // Upwards the result is capped at the old height, so the body is neither lifted to 175 nor
  // pushed down out of the ceiling.
  actor.setPosition(100, 175);
  actor.updateCollisionPass();
  expect(actor.y).toBe(180);
});

describe("somebody who pushes a crate", () => {
  const meet = () => {
    const level = ground();
    return [new PlainActor(level, 100, FLOOR), crate(new PlainActor(level, 160, FLOOR, 60, 60))];
  };

  test("takes it along", () => {
    const [hero, box] = meet();
    hero.setPosition(110, FLOOR);
    // Holds for one pass, which clears it again. The hero's 10 pixels are added to the crate: 160
    // + 10 = 170.
    hero.carry(box);
    hero.updateCollisionPass();
    expect([hero.x, box.x]).toEqual([110, 170]);
  });

  test("leaves it when he walks away", () => {
    const [hero, box] = meet();
    hero.setPosition(90, FLOOR);
    // The crate lies to the right and the way leads left, so the pass doesn't push it.
    hero.carry(box);
    hero.updateCollisionPass();
    expect([hero.x, box.x]).toEqual([90, 160]);
  });

  test("is stopped by it otherwise", () => {
    const [hero] = meet();
    hero.setPosition(110, FLOOR);
    hero.updateCollisionPass();
    expect(hero.x).toBe(100);
  });
});

test.each([true, false])("a lift takes its rider up and down, solid or not (%s)", (solid) => {
  const level = ground();
  const lift = level.addDynamicPlatform(solid, 60, 240, 120, 20);
  const actor = new PlainActor(level, 100, 240);
  actor.setLandPlatform(lift);
  // A lift carries only whom it held at the end of a frame, so one frame passes before it moves.
  actor.update(DT);
  for (const y of [236, 232, 238]) {
    lift.moveTo(60, y);
    actor.update(DT);
    expect(actor.y).toBe(y);
  }
});
