/*
 * Checks how many frames `EditCMDDuraMgr` reports for each kind of command. Each test opens a
 * small tile world with one land actor of known place and speed, so that the expected numbers can
 * be worked out by hand. The table gives only the fields that matter for a case, and `framesOf`
 * fills in the rest before asking for the length.
 */
import { afterEach, beforeAll, beforeEach, expect, test } from "vitest";
import { loadScenePack } from "../../../engine/scene/scenePack.ts";
import type { StoryCommand } from "../../../story/timeline/commands.ts";
import { StoryCMDTypeEnum } from "../../../story/timeline/commands.ts";
import { StoryCMDMgr } from "../../../story/timeline/StoryCMDMgr.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorFactory } from "../../../world/actor/ActorFactory.ts";
import { ActorType, HabitType } from "../../../world/actor/ActorType.ts";
import { worldServices } from "../../../world/services.ts";
import { useRows } from "../../../world/testing/rows.ts";
import { leaveWorld, openWorld } from "../../../world/testing/world.ts";
import { EditCMDDuraMgr } from "./EditCMDDuraMgr.ts";

const { Move, ShowEff, ShakeScreen, FlushScene, PopoChatter, Visible, ActorGoDie, CameraMove, Action, Empty } =
  StoryCMDTypeEnum;

/**
 * The gap in the ground gives a target that has no platform, and the short ledge above gives one
 * that is reached by a jump.
 */
const PLAN = `
  ..............
  ..............
  ..............
  ...===........
  ..............
  ########...###
  ..............`;
const GROUND = 300;

let anna: Actor;
let lengths: EditCMDDuraMgr;
let undo: () => void;

beforeAll(loadScenePack);
beforeEach(() => {
  undo = useRows({ monster: [], skin: [] });
  const world = openWorld(PLAN);
  lengths = new EditCMDDuraMgr(new StoryCMDMgr());
  anna = new ActorFactory(world, ActorType.NPC, 701, 40, 100).kinematic().navigable().actor;
  // Only land actors have their walks searched along the ground; with a habit that is neither land
  // nor flying each walk would take 1 frame.
  anna.habit = HabitType.Land;
  anna.setPosition(30, GROUND);
  anna.speedAttr = 300;
});
afterEach(() => {
  leaveWorld();
  worldServices.story = undefined;
  undo();
});

/**
 * `more` is spread last, so a case can replace a default, as the one with `ActorId` 5 does to name
 * somebody absent.
 */
const framesOf = (CMDType: StoryCMDTypeEnum, more: Partial<StoryCommand>) =>
  lengths.getCMDDura({ CMDType, FrameIndex: 0, Tid: 100_000, ActorType: ActorType.NPC, ActorId: 701, ...more });

/**
 * Starts at 30, where anna stands. The target is 10 above the ground, which doesn't matter, as the
 * height of the platform found there is used instead.
 */
const walk = (x: number, more = {}) => ({
  NumParam3: 30,
  NumParam4: GROUND,
  TargetX: x,
  TargetY: GROUND - 10,
  ...more,
});

// Lengths are milliseconds * 24 / 1000, rounded up. The walk from 30 to 210 is 180 pixels at 300 a
// second: 600 ms, 14.4 frames, so 15. The one to 330 is 300 pixels across, so 1000 ms and 24
// frames.
test.each<[string, StoryCMDTypeEnum, Partial<StoryCommand>, number]>([
  ["a curve", Move, { BoolParam2: true, Duration: 1500 }, 36],
  ["a jump to another place", Move, { BoolParam: true }, 1],
  ["a walk on the level", Move, walk(210), 15],
  ["a walk with a jump, whose height counts for nothing", Move, walk(330, { TargetY: 170 }), 24],
  ["a walk to where no ground is", Move, walk(540), 1],
  ["a walk of somebody who isn't there", Move, walk(210, { ActorId: 5 }), 1],
  ["an animation that nobody has", Action, { Action: "fly" }, 1],
  ["an effect without an end", ShowEff, { Duration: 0 }, 9999],
  ["an effect", ShowEff, { Duration: 2000 }, 48],
  ["a shake", ShakeScreen, { ShakeShaky: 2, ShakeFadeSpeed: 2 }, 24],
  ["a flash", FlushScene, { Duration: 200, Duration2: 300 }, 12],
  ["a flash that is gone at once", FlushScene, { Duration: 0, Duration2: 0 }, 1],
  ["words", PopoChatter, { ChatDuraTime: 2000 }, 48],
  ["a fade", Visible, { Duration: 100 }, 3],
  ["an end without a fade", ActorGoDie, { Duration: 0 }, 1],
  ["a camera on its way", CameraMove, { TargetX: 1000, CameraSpeed: 1 }, 24],
  ["a camera without speed", CameraMove, { TargetX: 1000, CameraSpeed: 0 }, 9999],
  ["nothing", Empty, {}, 1],
])("%s takes its frames", (_, kind, more, frames) => {
  expect(framesOf(kind, more)).toBe(frames);
});
