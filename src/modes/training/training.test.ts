/*
 * Opens a training fight with two spawn points and follows where four groups in turn appear, while
 * a monster of each summons another.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import { ActorType } from "../../world/actor/ActorType.ts";
import { SwitchWorldEvent } from "../../world/SwitchWorldEvent.ts";
import { openFight } from "../scripts/testing/openFight.ts";
import { TrainingBattleComp } from "./TrainingBattleComp.ts";

const CRAB = 100;
const GROUND = 1;

const open = () =>
  openFight({ monster: [{ id: CRAB }] }, { trainingMap: [{ id: GROUND, seedGroup: [CRAB] }] }, undefined, (world) => {
    const request = new SwitchWorldEvent();
    // No heroes take part, so the test has to kill the monsters itself.
    request.Training(GROUND, []);
    return new TrainingBattleComp(world, request);
  });

let place: ReturnType<typeof open>;
beforeEach(() => {
  place = open();
});
afterEach(() => place.close());

test("group after group comes at the places of the map, whoever is summoned meanwhile", () => {
  // The points must be there before begin, which takes its copy of them.
  for (const [i, x] of [200, 800].entries()) place.spawnPoint(i + 1, x);
  place.mode.begin();
  const came: number[] = [];
  for (let i = 0; i < 4; i++) {
    const crab = place.world.actors.find(({ type, dead }) => type === ActorType.Monster && !dead)!;
    came.push(crab.x);
    const call = { kind: "monster", id: CRAB, x: 500, y: 299, showAppearAction: false, attChange: [] } as const;
    // The summoned crab stands at 500. If its place were taken for one of the map's, the later
    // groups would come elsewhere.
    place.fight.bf.host.summon({ summoner: crab, ...call });
    place.mode.update(0.1);
    place.fight.killAllMonster();
    // Gives the battle 1.2 s in small steps to notice the cleared area and bring the next group.
    for (let tenths = 0; tenths < 12; tenths++) place.mode.update(0.1);
  }
  // With two points the walk is 0, 1, 1, 0, so the far one comes twice running.
  expect(came).toEqual([200, 800, 800, 200]);
});
