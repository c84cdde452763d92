/*
 * Checks the plans by playing on them: each is composed into a real map, turned into ground and
 * searched or walked. The first test sends an actor from stop to stop, the second asks the path
 * search for ways inside fight areas, and the third compares the stage table with `outlines`. Both
 * ground tests go through `groundFor`, which silences the console, so they restore the mocks at
 * their end.
 */
import { Rectangle } from "pixi.js";
import { expect, test, vi } from "vitest";
import { Composition } from "../../../scripts/data/maps/Composition.ts";
import { TileSheet, TileSheets } from "../../../scripts/data/maps/TileSheet.ts";
import { clock } from "../../../src/engine/Clock.ts";
import { ActorInputType } from "../../../src/world/actor/ActorInput.ts";
import { NavigationComp } from "../../../src/world/actor/NavigationComp.ts";
import { Consts } from "../../../src/world/Consts.ts";
import { KinematicComp } from "../../../src/world/kinematics/KinematicComp.ts";
import { LandKinematicComp } from "../../../src/world/kinematics/LandKinematicComp.ts";
import { groundOf } from "../../../src/world/testing/ground.ts";
import { PlainActor } from "../../../src/world/testing/PlainActor.ts";
import { storyInstanceEasyChapter } from "../../tables/chapters.ts";
import { outlines, plans } from "./index.ts";

/** Tile sets without a picture, since painting takes longer than all walks. */
const blank = Object.assign(new TileSheet("blank"), { tile: () => 0 });
const blanks = Object.assign(new TileSheets(), { get: () => blank });

const { TileWidth } = Consts;
const DT = 1 / 60;
/**
 * In seconds of game time, which makes up to 3600 steps for one walk.
 */
const LONGEST_WALK = 60;

/** Whoever has to be reached, or has to reach others. */
const people = new Set(["Port", "NPC", "Spawner", "RewardAltar", "AddHPAltar"]);

/** Nobody walks in the skies that ships sail, nor stands in what is put up elsewhere. Weather changes no way. */
const walked = plans.filter(
  ({ things, sky }) =>
    sky !== "storm" && Object.values(things).some((thing) => typeof thing !== "string" && people.has(thing.type)),
);

const groundFor = (plan: (typeof plans)[number]) => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  const map = new Composition(plan, blanks).toMap();
  const objects = map.layers.flatMap((layer) => (layer.type === "objectgroup" ? layer.objects : []));
  return { ground: groundOf(map), objects };
};

test.each(walked.map((plan) => [plan.row.name, plan] as const))("everybody can walk to everybody in %s", (_, plan) => {
  const { ground, objects } = groundFor(plan);
  const stops = objects.filter(({ type }) => people.has(type));
  // The actor starts on the first stop and is never set down again, so each walk begins where the
  // last one ended.
  const actor = new PlainActor(ground, stops[0].x, stops[0].y, 56, 128);
  actor.add(KinematicComp, new LandKinematicComp(actor));
  actor.add(NavigationComp, new NavigationComp(actor));
  // `slice` copies before `reverse` turns the list round in place. Stops A, B, C are visited as B,
  // C, C, B, A, so each stretch is walked in both directions.
  for (const { x, y, type, id } of [...stops.slice(1), ...stops.reverse()]) {
    let hasArrived = false;
    const arrive = () => {
      hasArrived = true;
    };
    actor.inputs.getInput(ActorInputType.Navigation).Navigation(ground.getLandPlatform(x, y), x, arrive);
    for (let t = 0; t < LONGEST_WALK && !hasArrived; t += DT) {
      // The clock counts in milliseconds, the actor in seconds. Both have to move on together.
      clock.step(1000 * DT);
      actor.update(DT);
    }
    expect(hasArrived, `${type} ${id} at ${x}, ${y}; stuck at ${Math.round(actor.x)}, ${actor.y}`).toBe(true);
  }
  vi.restoreAllMocks();
});

test("no way between two places of a locked fight leads out of it", () => {
  const astray: string[] = [];
  for (const plan of plans) {
    const { ground, objects } = groundFor(plan);
    for (const { x, y, width, height } of objects.filter(({ type }) => type === "Area")) {
      // The search must know the area as a running fight, so it is set on the ground before any
      // way is asked for.
      const area = (ground.battleArea = new Rectangle(x, y, width, height));
      // Steps of a way are counted in tiles, the area in pixels. A tile is inside only if both its
      // edges are.
      const isInside = (at: { x: number }) => at.x * TileWidth >= area.x && (at.x + 1) * TileWidth <= area.right;
      const spots = ground.mapInstances[0].platforms_.flatMap((platform) => {
        // Both ends of the part of the platform that lies in the area, with the right one a pixel
        // inside the edge.
        const [left, right] = [Math.max(platform.left, area.x), Math.min(platform.right, area.right) - 1];
        return left < right && platform.y <= area.bottom ? [left, right].map((at) => ({ x: at, y: platform.y })) : [];
      });
      for (const from of spots) {
        for (const to of spots) {
          const way = ground.search([], from, to);
          if (way.some(({ start, end }) => !isInside(start) || !isInside(end)))
            astray.push(`${plan.row.name}: ${from.x}, ${from.y} to ${to.x}, ${to.y}`);
        }
      }
    }
  }
  // Faults are collected first, so one failure names every way that leads astray.
  expect(astray).toEqual([]);
  vi.restoreAllMocks();
});

test("every stage on islands that drift together has its rooms", () => {
  const stages = storyInstanceEasyChapter.filter(({ randomMap }) => randomMap);
  // Without this, an empty list of stages would pass the next check unseen.
  expect(stages.length).toBeGreaterThan(0);
  expect(stages.filter(({ stroyIds }) => !outlines[stroyIds![0]]).map(({ id }) => id)).toEqual([]);
});
