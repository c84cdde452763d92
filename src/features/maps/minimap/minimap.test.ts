/*
 * Drives the minimap through the events it listens to and reads the result back from its view.
 * Plain objects stand in for actors, since the controller needs just a few of their fields. A
 * small world, stubbed server calls and a freshly opened view are set up before a test and taken
 * down after it.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { SmallMap } from "../../../common/names/SmallMap.ts";
import { RV } from "../../../common/RV.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { stage } from "../../../engine/Stage.ts";
import { loadScenePack } from "../../../engine/scene/scenePack.ts";
import "../../../start/sceneScripts.ts";
import { heroTables, newPlayer } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { leaveWorld, openWorld } from "../../../world/testing/world.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { SmallMapCtrl } from "./SmallMapCtrl.ts";

const PLAN = `
  ..........
  ..##......
  ##########
`;
/**
 * At 15 world pixels to one of the map, this place comes out as 10 and 20.
 */
const actor = (type: ActorType, typeID: number) => ({
  ...{ type, typeID, x: 150, y: 300, facing: 1, visible: true, isWood: false },
  isCompEnable: () => true,
});

beforeAll(async () => {
  RV.UI = UiCtrl;
  await loadScenePack();
});

beforeEach(async () => {
  const remove = installTables(heroTables);
  newPlayer();
  // What a run keeps may be there too, and tells the server of each map.
  const storyInstance = { storyInstances: async () => {} };
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue({ storyInstance } as never);
  vi.spyOn(console, "error").mockImplementation(() => {});
  // The world is opened before the map listens, so the marks counted later are those that the test
  // itself announces.
  openWorld(PLAN);
  UiCtrl.open(SmallMapCtrl, stage);
  // The view arrives some time after opening, and the tests reach straight into it.
  await vi.waitFor(() => expect(map().view).toBeTruthy());
  // Vitest runs the returned function after the test. The tables go last, after the screen and the
  // world that read them.
  return () => {
    UiCtrl.close(SmallMapCtrl);
    leaveWorld();
    vi.restoreAllMocks();
    remove();
  };
});

const map = () => UiCtrl.get(SmallMapCtrl)!;
const tell = (event: string, ...args: unknown[]) => E.event(event, null, args);
const marks = () => {
  // Heads are children of the hero marks, not of the map picture, so they aren't counted.
  const images = map().view!.img_mapBg.children.filter((child) => child instanceof Image);
  return images.map(({ x, y, scale }) => [x, y, scale.x]);
};

test("it shows in chapters alone, unless the battle screen has put it away", () => {
  const shownIn = (type: WorldType) => {
    tell(Evt.UI_WORLD_LOADED, type);
    return map().view!.visible;
  };
  expect([WorldType.RezirevaroMainCity, WorldType.Rezirevaro].map(shownIn)).toEqual([false, true]);
  map().onHideSelf();
  // Loading a chapter again must not undo `onHideSelf`.
  expect(shownIn(WorldType.Rezirevaro)).toBe(false);
  map().onDisplaySelf();
});

test("marks follow their actors, turn with heroes, and go with them or with the map", () => {
  const [hero, foe] = [actor(ActorType.Hero, 1), actor(ActorType.Monster, 5)];
  for (const each of [hero, foe]) tell(Rezirevaro.Evt.ACTOR_CREATED, each);
  // Marks come in the order of creation. The hero's is drawn at a quarter of its size, the
  // monster's at full size.
  expect(marks()).toEqual([
    [10, 20, 0.25],
    [10, 20, 1],
  ]);
  // The same object is changed and sent again, because its identity is the key to the mark. 300 /
  // 15 gives 20, and the facing turns the scale negative.
  Object.assign(hero, { x: 300, facing: -1 });
  tell(SmallMap.Evt.UPDATE_ACTOR_MOVE, hero);
  expect(marks()[0]).toEqual([20, 20, -0.25]);
  tell(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, foe);
  expect(marks()).toHaveLength(1);
  // Clearing comes before the map's row is looked up, so the id needn't exist.
  tell(SmallMap.Evt.GET_MAP_INFOS, 0, 0, 0);
  expect(marks()).toEqual([]);
});
