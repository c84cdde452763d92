/*
 * Drives a flying actor frame by frame through free flight, a stun and the recovery, and checks
 * where it is after each part. The stun is a variable that the unit reads anew on every call, so
 * flipping it works between frames.
 */
import { expect, test } from "vitest";
import { ActorInputType } from "../actor/ActorInput.ts";
import { HabitType } from "../actor/ActorType.ts";
import { BattleUnitSlot } from "../actor/slots.ts";
import { groundOf } from "../testing/ground.ts";
import { PlainActor } from "../testing/PlainActor.ts";
import { plainUnit } from "../testing/plainUnit.ts";
import { FlyingKinematicComp } from "./FlyingKinematicComp.ts";
import { KinematicComp } from "./KinematicComp.ts";

test("flies while it is asked to, drops to the ground when it is stunned and hangs there afterwards", () => {
  const actor = new PlainActor(
    groundOf(`
      .....
      .....
      .....
      .....
      #####`),
    100,
    100,
  );
  let isStunned = false;
  const unit = plainUnit({ state: { get: () => false, checkStateCantMove: () => isStunned } });
  actor.add(BattleUnitSlot, { unit });
  const kinematic = actor.add(KinematicComp, new FlyingKinematicComp(actor));
  const frames = (count: number, x?: number, y = 0) => {
    for (let i = 0; i < count; i++) {
      if (x !== undefined) actor.inputs.getInput(ActorInputType.Fly).Fly(x, y);
      actor.update(1 / 60);
    }
  };
  frames(12, 1, -1);
  // Without a request the speeds go back to 0, so these frames must not move the actor.
  frames(5);
  expect([actor.x, actor.y].map(Math.round)).toEqual([160, 40]);

  isStunned = true;
  frames(60);
  expect(actor.habit).toBe(HabitType.Land);
  expect(actor.y).toBe(240);

  isStunned = false;
  // Only two of the three frames lift the actor: in the first, `checkFall` clears the gravity and
  // the asked speed with it. Two steps of 5 pixels lead from 240 to 230.
  frames(3, 0, -1);
  expect(kinematic.jumping).toBe(false);
  expect(actor.habit).toBe(HabitType.Flying);
  expect(actor.y).toBeCloseTo(230);
});
