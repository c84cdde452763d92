/*
 * Drives the shared camera manager frame by frame with a faked world and hero, and compares where
 * the camera ends up with numbers worked out by hand. Those numbers rest on a view of 1440 by 720
 * at zoom 1: half of it is 720 by 360, and the camera looks a quarter of the height, 180, above
 * the hero. The manager is a singleton that keeps its state between tests, so every test starts
 * from a new camera, zoom and follow speed.
 */
import { Rectangle } from "pixi.js";
import { afterEach, beforeEach, expect, test } from "vitest";
import { GG } from "../../common/GameGlobal.ts";
import { Perlin } from "../../common/Perlin.ts";
import { clock } from "../../engine/Clock.ts";
import { KinematicSlot } from "../actor/slots.ts";
import { current } from "../current.ts";
import { LandingMode } from "../kinematics/states.ts";
import { CameraComp } from "./CameraComp.ts";
import { CameraMgr } from "./CameraMgr.ts";

const DT = 1 / 60;
/**
 * With `velYMax` at -1 the follow speed comes from the distance between camera and hero, not from
 * the fixed falling speed.
 */
const kinematic = { velYMax: -1, fastMode: false, landingMode: LandingMode.None };
const hero = { x: 2000, y: 1000, getComp: (kind: unknown) => (kind === KinematicSlot ? kinematic : undefined) };
let shown = 0;
const mgr = CameraMgr.inst;

beforeEach(() => {
  // A target less than 30 above the camera's height leaves that height alone; one 100 or more
  // below it raises the follow speed frame by frame.
  GG.Setting = { MAX_CAMERA_MOVE_Y: 30, MIN_CAMERA_MOVE_Y: -100 } as typeof GG.Setting;
  current.world = { level: {}, focusActor: hero, updateMapAndRoot: () => shown++ } as any;
  Object.assign(hero, { x: 2000, y: 1000 });
  mgr.initCamera(0, 30, 30, 0.5, 5);
  mgr.scale = 1;
  // The fall test drives this speed up, and a new camera does not reset it, because it belongs to
  // the manager.
  mgr.cameraFollowSpeed = 1;
  mgr.camera.setArea(new Rectangle(0, 0, 4000, 3000));
});
afterEach(() => {
  current.world = undefined;
});

test("the noise repeats for a seed and is 0 where both coordinates are whole", () => {
  const noise = new Perlin(707);
  const values = [0.5, 1.25, 77.1].map((x) => noise.get(x, 77.3));
  expect(values).toEqual([0.5, 1.25, 77.1].map((x) => new Perlin(707).get(x, 77.3)));
  expect(values.every((value) => value !== 0 && Math.abs(value) < 1)).toBe(true);
  expect(noise.get(3, 77)).toBeCloseTo(0);
});

test("the first frame shows the hero at once, later ones follow him", () => {
  mgr.camera.addShakyCamera(30, 30, 1, 0.5, 5);
  mgr.updateCamera(DT);
  // 1000 - 180 = 820. The shake added before must not show in the first frame.
  expect([mgr.camera.x, mgr.camera.y, mgr.camera.scale]).toEqual([2000, 820, 1]);
  mgr.camera.shaky = 0;
  hero.x = 2300;
  mgr.updateCamera(1 / 30);
  // The follow speed of 1 is doubled on its way to the camera: 300 pixels * 2 * 1/30 s = 20.
  expect(mgr.camera.x).toBeCloseTo(2020);
});

test("a hop leaves the view at its height; the fall into the depth is caught up with, without a jerk at its end", () => {
  mgr.updateCamera(DT);
  // The target rises from 820 to 795. That is 25, less than the limit of 30, so the camera holds
  // its height.
  hero.y = 975;
  for (let i = 0; i < 60; i++) mgr.updateCamera(DT);
  expect(mgr.camera.y).toBe(820);
  let [last, step, jerk] = [820, 0, 0];
  for (let i = 0; i < 240; i++) {
    // 20 pixels a frame, so the hero lands at 2500 after 77 of the 240 frames; the rest lets the
    // view settle.
    hero.y = Math.min(2500, hero.y + 1200 * DT);
    mgr.updateCamera(DT);
    const next = mgr.camera.y - last;
    // The change of the step from one frame to the next, which would leap if the view stopped
    // abruptly.
    jerk = Math.max(jerk, Math.abs(next - step));
    [last, step] = [mgr.camera.y, next];
    expect(hero.y - mgr.camera.y, "the hero stays in the view").toBeLessThan(360);
  }
  expect(jerk).toBeLessThan(12);
});

test("the view stays on the map; a locked area is in its middle, at any height", () => {
  hero.x = 10;
  hero.y = 3000;
  mgr.updateCamera(DT);
  // Half a view from the edges: 720 from the left, and 3000 - 360 = 2640 instead of the wanted
  // 2820.
  expect([mgr.camera.x, mgr.camera.y]).toEqual([720, 2640]);
  // 800 is narrower than the view, so x is expected in the middle, 1000 + 400. The height of 1
  // must not hold y, which stays at 3000 - 180.
  current.world!.level.fixRect = new Rectangle(1000, 0, 800, 1);
  mgr.initCamera(0, 30, 30, 0.5, 5);
  mgr.camera.setArea(current.world!.level.fixRect);
  mgr.updateCamera(DT);
  expect([mgr.camera.x, mgr.camera.y]).toEqual([1400, 2820]);
});

test("nothing below the map is seen, neither in a locked area nor in a shake", () => {
  const map = new Rectangle(0, 0, 4000, 3000);
  const area = new Rectangle(1000, 0, 2000, 1);
  hero.y = 3000;
  for (const fixRect of [undefined, area]) {
    Object.assign(current.world!.level, { rect: map, fixRect });
    mgr.initCamera(0, 30, 30, 0.5, 5);
    mgr.camera.setArea(fixRect ?? map);
    mgr.updateCamera(DT);
    mgr.camera.addShaky(1);
    let lowest = 0;
    for (let i = 0; i < 120; i++) {
      mgr.updateCamera(DT);
      lowest = Math.max(lowest, mgr.camera.y);
    }
    // The hero at the bottom pulls the view against its limit, so a shake that got past the limit
    // would give more than 2640.
    expect(lowest).toBeCloseTo(2640);
  }
});

test("a shake fades away and the view comes back", () => {
  const camera = new CameraComp(0, 30, 30, 0.5, 5);
  camera.addShaky(0.7);
  camera.addShaky(0.7);
  // Two shakes add up to 1.4 but are held at 1.
  expect(camera.shaky).toBe(1);
  const follow = () => camera.tick(DT, 100, 100, 2, 1, 4);
  follow();
  let most = 0;
  for (let i = 0; i < 120; i++) {
    follow();
    most = Math.max(most, Math.abs(camera.x - 100));
  }
  expect(most).toBeGreaterThan(5);
  for (let i = 0; i < 300; i++) follow();
  expect([camera.shaky, Math.abs(camera.x - 100) < 0.5]).toEqual([0, true]);
});

test("slow motion lasts for real time, even at a standstill, and leaves alone what others have set since", () => {
  mgr.camera.setTimeScale(0, 0.2);
  clock.run(180);
  expect(clock.scale).toBe(0);
  clock.run(40);
  // 180 + 40 ms is past the 200 ms asked for. They count in real time, otherwise a scale of 0
  // would never end.
  expect(clock.scale).toBe(1);
  mgr.camera.setTimeScale(0.3, 1);
  clock.scale = 2;
  // Replacing the camera ends its slow motion. The scale is 2 by now, not the 0.3 it had set, so
  // it stays.
  mgr.initCamera(0, 30, 30, 0.5, 5);
  expect(clock.scale).toBe(2);
  mgr.camera.setTimeScale(0.3, 1);
  mgr.initCamera(0, 30, 30, 0.5, 5);
  expect(clock.scale).toBe(2);
});

test("a press of the screen finds its place in the world", () => {
  mgr.scale = 0.5;
  mgr.updateCamera(DT);
  expect(mgr.camera.getWorldPos({ x: 0, y: 0 }, 720, 360)).toEqual({ x: 2000, y: 820 });
  // At zoom 0.5 half the screen covers 720 / 0.5 = 1440 world pixels, and 2000 - 1440 = 560.
  expect(mgr.camera.getWorldPos({ x: 0, y: 0 }, 0, 0).x).toBe(560);
});

test("zooming out at the edge of the map shows nothing beside it", () => {
  const { camera } = mgr;
  mgr.scale = 1.5;
  hero.x = 0;
  for (let i = 0; i < 600; i++) mgr.updateCamera(DT);
  mgr.scale = 1;
  let seen = 0;
  for (let i = 0; i < 300; i++) {
    mgr.updateCamera(DT);
    // The left edge of the view. While the zoom eases from 1.5 to 1, half the width grows from 480
    // to 720, and the camera has to move right just as fast.
    seen = Math.min(seen, camera.x - camera.stageWorldWidth / 2);
  }
  expect(seen).toBeCloseTo(0);
});
