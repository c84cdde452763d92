/*
 * Checks path finding between areas and the camera purely through events: each test sends commands
 * and compares the answers or the reported positions. The camera tests share a fresh camera, a
 * list of the views it reports and fixed settings, which are set up before each test and undone
 * after it. Time moves only in steps of the clock, so the expected positions are exact.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { clock } from "../../engine/Clock.ts";
import { CameraCtrl } from "./CameraCtrl.ts";
import { MapPathMgr } from "./MapPathMgr.ts";

const tell = (event: Evt, ...args: unknown[]) => void E.eventParam(event, undefined, ...args);

test("links between areas lead both ways, along the shortest way", () => {
  MapPathMgr.ins;
  tell(Evt.MAP_PATH_SET_DATA);
  const link = (target: number, x: number) => [target, 0, x, 5, 1, 6];
  tell(Evt.MAP_PATH_INSERT_DATA, 0, [link(1, 10), link(1, 10), link(2, 20)]);
  tell(Evt.MAP_PATH_INSERT_DATA, 1, [link(3, 30)]);
  tell(Evt.MAP_PATH_INSERT_DATA, 2, [link(4, 40)]);
  tell(Evt.MAP_PATH_INSERT_DATA, 4, [link(3, 50)]);
  tell(Evt.MAP_PATH_COMPILE_PATH);
  // Writes each step as its two area numbers, so "13" is the link from 1 to 3.
  const way = (from: number, to: number) =>
    E.get(Evt.MAP_PATH_GET_PATH, undefined, [from, to])?.map(({ id, targetid }) => `${id}${targetid}`);
  // Over area 1 it takes two links, over 2 and 4 three. Area 3 lists no links itself, so the way
  // back relies on reversed ones.
  expect(way(0, 3)).toEqual(["01", "13"]);
  expect(way(3, 0)).toEqual(["31", "10"]);
  expect(way(1, 1)).toEqual([]);
  expect(way(1, 9)).toBeUndefined();
  tell(Evt.MAP_PATH_SET_DATA);
  expect(way(0, 3)).toBeUndefined();
});

const setting = GG.Setting;
let camera: CameraCtrl;
let views: [number, number][];
const seen = (left: number, top: number) => void views.push([Math.round(left), Math.round(top)]);
const ended = vi.fn();

function frames(count: number) {
  for (let i = 0; i < count; i++) {
    clock.step(100);
    tell(Evt.CAMERA_UPDATE);
  }
}

beforeEach(() => {
  // A changed copy replaces the settings, so putting the old object back undoes everything.
  GG.Setting = {
    ...GG.Setting,
    CAMERA_FOLLOW_SPEED: 480,
    Camera_Anchor_X: 0.5,
    Camera_Anchor_Y: 0.7,
    Camera_Distance: 0.9,
  };
  camera = new CameraCtrl();
  views = [];
  E.on(Evt.CAMERA_CHANGE_POSITION, undefined, seen);
  E.on(Evt.CAMERA_MOVEEND, undefined, ended);
  tell(Evt.CAMERA_SYNC_MAP_DATA, { mapWidth: 3000, mapHeight: 500, screenWidth: 1000, screenHeight: 600, scale: 1 });
});

afterEach(() => {
  camera.clear();
  E.off(Evt.CAMERA_CHANGE_POSITION, undefined, seen);
  E.off(Evt.CAMERA_MOVEEND, undefined, ended);
  GG.Setting = setting;
});

test("the camera follows its focus at its own speed and stays within the map", () => {
  const unit = () => ({ mapX: 1100, mapY: 0 });
  E.on(Evt.MAP_GET_UNIT, undefined, unit);
  tell(Evt.CAMERA_MOVE, 1000, 0);
  tell(Evt.CAMERA_SET_FOCUS, 7);
  frames(4);
  E.off(Evt.MAP_GET_UNIT, undefined, unit);
  // The left edge is half a screen before the centre: 1000 - 500 = 500. At speed 480 a frame of
  // 100 ms adds 48, and the last step is cut short at 1100 - 500 = 600.
  expect(views.map(([left]) => left)).toEqual([500, 548, 596, 600, 600]);
  expect(views.every(([, top]) => top === 0)).toBe(true);
});

test("a timed move ends exactly at its target", () => {
  tell(Evt.CAMERA_MOVE, 1000, 0);
  tell(Evt.CAMERA_MOVE, 1400, 0, 1000);
  frames(5);
  // The target 1400 puts the left edge at 900, four steps of 100 away. The five frames add only
  // four views.
  expect(views.map(([left]) => left)).toEqual([500, 600, 700, 800, 900]);
  expect(ended).toHaveBeenLastCalledWith(1400, 0);
});
