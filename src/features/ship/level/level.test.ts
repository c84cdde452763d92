/*
 * Runs the ship's map as a living world and checks what a player does in it: moving the view,
 * harvesting, furnishing and housing heroes. Before each test a fresh world is built from the map,
 * published as the current one, given a CarrierComponent as its mode and run for one second. The
 * tests then act by touches, events or direct calls, let time pass with run, and read the camera,
 * the actors and the node tree. All helpers read current.world, so leaveWorld has to end each
 * test.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { Carrier } from "../../../common/names/Carrier.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { clock } from "../../../engine/Clock.ts";
import { Image } from "../../../engine/controls/Image.ts";
import { input } from "../../../engine/Input.ts";
import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import { CabinType } from "../../../model/home/homeTypes.ts";
import { TIME_HOUR } from "../../../model/util/TimeUtil.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { current } from "../../../world/current.ts";
import { createMap } from "../../../world/flow/createMap.ts";
import type { Rect } from "../../../world/Rect.ts";
import { leaveWorld } from "../../../world/testing/world.ts";
import { World } from "../../../world/World.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { Game } from "../../testing/game.ts";
import { CarrierComponent } from "./CarrierComponent.ts";
import { CarrierRoomLayer } from "./shipPlan.ts";

const SHIP = 1112111121;
const game = new Game();
let mode: CarrierComponent;

beforeEach(async () => {
  // The lens over the world would be the stage.
  const view = { node: (name: string) => (name === "lensFilter" ? undefined : stage) };
  vi.spyOn(UiCtrl, "getMain").mockReturnValue({ view } as never);
  const world = new World(await createMap(SHIP));
  // It has to be set before the first run, which updates whatever world is current.
  Object.assign(current, { world, type: WorldType.Carrier });
  mode = new CarrierComponent(world);
  world.mode = mode;
  await run(1);
});
afterEach(leaveWorld);

/**
 * Time goes in steps of 50 ms, given to the clock in milliseconds and to the world in seconds.
 * After each step settle lets pending promises finish, so that an answer can take effect in the
 * next one. run(0.1) makes two steps.
 */
async function run(seconds: number) {
  for (let t = 0; t < seconds; t += 0.05) {
    clock.step(50);
    current.world!.update(0.05);
    await game.settle();
  }
}

/**
 * Rounding and two fixed digits keep small float errors of the camera's movement out of exact
 * comparisons.
 */
const look = () => {
  const { x, scale } = current.world!.camera;
  return [Math.round(x), scale.toFixed(2)];
};
/**
 * Touches are given in stage points, so the room's centre is converted through the camera as it
 * stands at the call; after a move it has to be computed anew.
 */
const middle = ({ centerX, centerY }: Rect) => current.world!.root.toStage(centerX, centerY);
const press = (x: number, y: number) => {
  input.down(x, y);
  input.up(x, y);
};

test("the view begins at the bridge, goes with the finger, and comes to a tapped room and back", async () => {
  const bridge = mode.carrierCtrl.getRoomBySlot(4)!;
  expect([bridge.roomData?.dataIndex, ...look()]).toEqual([0, bridge.rect.centerX, "0.80"]);
  input.down(700, 300);
  // Nine pixels are still a tap with a trembling finger, and the view stays.
  input.move(709, 300);
  await run(0.1);
  expect(look()[0]).toBe(bridge.rect.centerX);
  // Once the finger has gone far enough, its whole way counts from where it went down: 860 - 700 =
  // 160 pixels, which at scale 0.80 are 200 units of the world. The view goes against the finger,
  // hence the minus.
  input.move(860, 300);
  input.up(860, 300);
  await run(0.1);
  expect(look()[0]).toBe(bridge.rect.centerX - 200);

  const { x, y } = middle(bridge.rect);
  press(x, y);
  await run(1.5);
  expect(look()).toEqual([bridge.rect.centerX, "1.60"]);
  E.event(Carrier.Evt.ROOM_CLOSEUI, null);
  await run(1.5);
  // The view returns to where it stood before the tap, not to the bridge.
  expect(look()).toEqual([bridge.rect.centerX - 200, "0.80"]);
});

test("a coin hangs over a room once there is something to harvest", async () => {
  const reward = vi.fn();
  E.on(Gacha.Evt.GACHA_POP_REWARD_PANEL, reward, reward);
  const bridge = mode.carrierCtrl.getRoomBySlot(4)!;
  // Searches the whole tree below the world's root at each call, because coins come and go between
  // the steps.
  const coins = () => {
    const found: Node[] = [];
    const search = (node: Node) => {
      if (node instanceof Image && node.skin.includes("icon/item")) found.push(node);
      for (let i = 0; i < node.childCount; i++) search(node.childAt(i)!);
    };
    search(current.world!.root);
    return found;
  };
  // With the harvest time at now nothing is due. A coin from the start may still hang there, so it
  // is clicked away, and the reward it may have brought is wiped from the mock before counting
  // starts.
  bridge.roomData!.cabins!.time = Date.now();
  await run(0.2);
  for (const coin of coins()) coin.emit("click", {} as never);
  await run(0.2);
  reward.mockClear();
  expect(coins()).toHaveLength(0);
  // Two hours back is enough for a harvest, yet it makes one coin, not one for each unit of time.
  bridge.roomData!.cabins!.time = Date.now() - 2 * TIME_HOUR;
  await run(0.2);
  expect(coins()).toHaveLength(1);
  coins()[0].emit("click", {} as never);
  await run(0.2);
  expect([reward.mock.calls.length, coins().length]).toEqual([1, 0]);
  E.off(Gacha.Evt.GACHA_POP_REWARD_PANEL, reward, reward);
});

test("a room is furnished: pieces stay inside, change their order, and are there afterwards", async () => {
  const { carrierCtrl: ship } = mode;
  const { rect } = ship.getRoomBySlot(4)!;
  ship.selectRoom(rect.centerX, rect.centerY);
  ship.beginEditSelection();
  const room = ship.editing!;
  const chair = { view: "dynamic/datas/carrierRoom/2010002.png", layer: CarrierRoomLayer.Floor };
  // The place lies 500 beyond the corner, and the piece is brought back inside. With a width of
  // 100 its x ends at maxX - 100, but its y at maxY itself: x is the left edge and y the lower
  // one.
  const first = room.newDeco(chair, rect.maxX + 500, rect.maxY + 500);
  first.view!.size(100, 80);
  await run(0.1);
  expect([first.x, first.y]).toEqual([rect.maxX - 100, rect.maxY]);
  const second = room.cloneDeco(first, -30, -30);
  second.view!.size(100, 80);
  await run(0.1);
  expect([first.z, second.z]).toEqual([1, 2]);
  // The second piece goes from 2 to 0, below the first at 1, and then back to 2 above it. The
  // first keeps its number, so this is no swap.
  room.moveDown(second);
  expect(second.z).toBe(0);
  room.moveUp(second);
  expect(second.z).toBe(2);
  ship.endEditSelection();
  // The room is fetched again after editing ends, so the pieces are read from the ship and not
  // from the edited room. The clone stands 30 to the left of and 30 above the first.
  expect(ship.getRoomBySlot(4)!.decos.map(({ x, y, z }) => [x, y, z])).toEqual([
    [rect.maxX - 100, rect.maxY, 1],
    [rect.maxX - 130, rect.maxY - 30, 2],
  ]);
});

test("a dormitory shows who lives there, and an unknown place of the map no room", async () => {
  const { player } = game;
  player.home.createCabin(CabinType.Dormitory, 0);
  // The cabin just created has the key one below the next free uid.
  const key = player.home.uid - 1;
  player.home.putonCabin(key, { x: 0, y: 0, z: 0 });
  const cabins = player.home.cabins[key];
  cabins.heroUid = player.hero.main.uid;
  const before = current.world!.actors.length;
  mode.carrierCtrl.refreshRoom({ mapPos: 2, dataIndex: key, cabins });
  expect(current.world!.actors.length).toBeGreaterThan(before);
  // Rooms are removed by a number that counts from one, so 3 is the room at mapPos 2. Its actors
  // are gone after the next steps, which is why the count is read after run.
  mode.carrierCtrl.removeRoom(3);
  await run(0.1);
  expect(current.world!.actors).toHaveLength(before);
  expect(mode.carrierCtrl.createRoom({ mapPos: 99, dataIndex: 99 })).toBeUndefined();
});
