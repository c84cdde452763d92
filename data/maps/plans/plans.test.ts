import { expect, test, vi } from "vitest";
import { Composition } from "../../../scripts/data/maps/Composition.ts";
import { TileSheet } from "../../../scripts/data/maps/TileSheet.ts";
import { clock } from "../../../src/engine/Clock.ts";
import { ActorInputType } from "../../../src/world/actor/ActorInput.ts";
import { NavigationComp } from "../../../src/world/actor/NavigationComp.ts";
import { KinematicComp } from "../../../src/world/kinematics/KinematicComp.ts";
import { LandKinematicComp } from "../../../src/world/kinematics/LandKinematicComp.ts";
import { groundOf } from "../../../src/world/testing/ground.ts";
import { PlainActor } from "../../../src/world/testing/PlainActor.ts";
import { plans } from "./index.ts";

/** Tile sets without a picture, since painting takes longer than all walks. */
const blank = Object.assign(new TileSheet("blank"), { tile: () => 0 });
const blanks = Object.assign(new Map<string, TileSheet>(), { get: () => blank });

const DT = 1 / 60;
const LONGEST_WALK = 60;

/** Whoever has to be reached, or has to reach others. */
const people = new Set(["Port", "NPC", "Spawner", "RewardAltar", "AddHPAltar"]);

/** Nobody walks in the skies that ships sail, nor stands in what is put up elsewhere. */
const walked = plans.filter(({ things }) =>
  Object.values(things).some((thing) => typeof thing !== "string" && people.has(thing.type)),
);

test.each(walked.map((plan) => [plan.row.name, plan] as const))("everybody can walk to everybody in %s", (_, plan) => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  const map = new Composition(plan, blanks).toMap();
  const ground = groundOf(map);
  const places = map.layers.flatMap((layer) => (layer.type === "objectgroup" ? layer.objects : []));
  const stops = places.filter(({ type }) => people.has(type));
  const actor = new PlainActor(ground, stops[0].x, stops[0].y, 56, 128);
  actor.add(KinematicComp, new LandKinematicComp(actor));
  actor.add(NavigationComp, new NavigationComp(actor));
  for (const { x, y, type, id } of [...stops.slice(1), ...stops.reverse()]) {
    let hasArrived = false;
    const arrive = () => {
      hasArrived = true;
    };
    actor.inputs.getInput(ActorInputType.Navigation).Navigation(ground.getLandPlatform(x, y), x, arrive);
    for (let t = 0; t < LONGEST_WALK && !hasArrived; t += DT) {
      clock.step(1000 * DT);
      actor.update(DT);
    }
    expect(hasArrived, `${type} ${id} at ${x}, ${y}; stuck at ${Math.round(actor.x)}, ${actor.y}`).toBe(true);
  }
  vi.restoreAllMocks();
});
