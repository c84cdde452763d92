/*
 * Plays the building of the home through its screen: buttons are pressed, cabins are dragged by
 * simulated touches, and the clock and the world are stepped by hand. Before each test a home is
 * entered where two cabins stand side by side and a kitchen lies in store. Outcomes are read from
 * the player's records, the screen, the level's maps or the messages told. Falling and loading
 * take time, so `run` has to pass some before they can be seen.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { acceptQuest } from "../../../../server/rules/quests.ts";
import { E } from "../../../common/E.ts";
import { FunJump } from "../../../common/names/FunJump.ts";
import { UI } from "../../../common/names/UI.ts";
import { DB, Lang } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { input } from "../../../engine/Input.ts";
import { stage } from "../../../engine/Stage.ts";
import { CabinType, firstCabinKeys } from "../../../model/home/homeTypes.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { current } from "../../../world/current.ts";
import { WorldMgr } from "../../../world/flow/WorldMgr.ts";
import { properties } from "../../../world/testing/ground.ts";
import { leaveWorld, levelOf } from "../../../world/testing/world.ts";
import { World } from "../../../world/World.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { ExperiencedMgr } from "../../quests/log/ExperiencedMgr.ts";
import { Game } from "../../testing/game.ts";
import { HomelandComp } from "./HomelandComp.ts";

const { ArkEditCtrl: Site } = UI.UICtrlEnum;
const { Kitchen } = CabinType;
const { bridge, energy } = firstCabinKeys;
const FIRST_KITCHEN = 11005;
const TILE = 60;
const COLUMNS = 62;
const AIR = 31;
/** A cabin's, in tiles. */
const WIDTH = 13;
const HEIGHT = 5;
/**
 * The ground's surface is at y = 31 * 60 = 1860, below 31 rows of air.
 */
const PLAN = [...Array(AIR).fill(".".repeat(COLUMNS)), ...Array(7).fill("#".repeat(COLUMNS))].join("\n");

const game = new Game();
let home: HomelandComp;

/** Key of the kitchen that lies in store. */
const KITCHEN = 2;

beforeEach(() => {
  // The lens over the world would be the stage.
  const view = { node: (name: string) => (name === "lensFilter" ? undefined : stage) };
  vi.spyOn(UiCtrl, "getMain").mockReturnValue({ view } as never);
  const { player } = game;
  player.home.createCabin(CabinType.Energy, 0);
  player.home.uid = KITCHEN;
  player.home.putonCabin(energy, { x: WIDTH, y: 0, z: 0 });
  // Made but not put on, so it starts in store.
  player.home.createCabin(Kitchen, 0);
  // Comes last, as `begin` reads the player's cabins.
  enter();
});
afterEach(leaveWorld);

function enter() {
  const port = { type: "Port", x: 8 * TILE, y: AIR * TILE, properties: properties({ id: 1 }) };
  // The origin object lies in the middle of the lowest tile of air, at y = 30.5 * 60 = 1830.
  // Cabins are counted from that tile's lower edge, 1860, which is the ground.
  const world = new World(levelOf(PLAN, port, { name: "原点", x: TILE, y: (AIR - 0.5) * TILE }));
  home = new HomelandComp(world);
  world.mode = home;
  Object.assign(current, { world, type: WorldType.Home });
  home.begin();
}

async function run(seconds: number) {
  for (let t = 0; t < seconds; t += 0.05) {
    // The clock and the world go in equal steps of 50 ms, and waiting work gets its turn after
    // each.
    clock.step(50);
    current.world!.update(0.05);
    await game.settle();
  }
}

/** Of the place, in tiles from the origin, on the stage. */
const at = (x: number, y: number) => current.world!.root.toStage((x + 1) * TILE, (AIR - y) * TILE);

/** Takes hold of a cabin's middle there, and carries it to where another one has its own. */
async function carry(fromX: number, fromY: number, toX: number, toY: number) {
  // The place within the cabin is the same at both ends, so it moves by whole tiles.
  const middle = (x: number, y: number) => at(x + WIDTH / 2, y + HEIGHT / 2);
  const [from, to] = [middle(fromX, fromY), middle(toX, toY)];
  input.down(from.x, from.y);
  for (const share of [0.2, 0.6, 1]) input.move(from.x + (to.x - from.x) * share, from.y + (to.y - from.y) * share);
  input.up(to.x, to.y);
  await run(0.1);
}

/**
 * Taken from the player's record rather than the editor's states, so that it shows what was saved.
 */
const places = () =>
  Object.fromEntries(
    Object.entries(game.player.home.cabins).map(
      ([
        key,
        {
          position: { x, y },
        },
      ]) => [key, [x, y]],
    ),
  );
const tips = () => game.told.mock.calls.flat(2);

test("a cabin from the store is put on another one, stays there, and comes down when that one goes", async () => {
  const site = await game.open(Site);
  await game.press(Site, "img_edit");
  // Long enough for the yard to find all cabins at rest, before which nothing can be saved.
  await run(1);
  expect([site.btn_save.visible, site.list_decoration.array]).toEqual([false, [Kitchen]]);
  site.list_decoration.pointerHandler({ type: "click" }, 0);
  await run(0.2);
  const { x, y } = home.getSelectionRectOnStage()!;
  const held = current.world!.root.fromStage(x, y);
  // Turns the upper left corner into the lower left one in tiles: a corner at world y 1560 is row
  // 31 - 26 - 5 = 0.
  const [column, row] = [held.x / TILE - 1, AIR - held.y / TILE - HEIGHT].map(Math.round);
  // The energy cabin covers columns 13 to 25, so at column 15 there is no room.
  await carry(column, row, WIDTH + 2, 0);
  expect(site.btn_sure.gray).toBe(true);
  await game.press(Site, "btn_sure");
  expect(tips()).toContain(Lang("cabin_no_room"));
  // Row 8 is three above the energy cabin's top, so the place is free, and a fall of three tiles
  // follows once it is confirmed.
  await carry(WIDTH + 2, 0, WIDTH + 2, HEIGHT + 3);
  expect(site.btn_sure.gray).toBe(false);
  await game.press(Site, "btn_sure");
  await run(1);
  expect([site.btn_save.visible, site.list_decoration.array]).toEqual([true, []]);
  await game.press(Site, "btn_save");
  await run(0.2);
  expect(places()).toEqual({ [bridge]: [0, 0], [energy]: [WIDTH, 0], [KITCHEN]: [WIDTH + 2, HEIGHT] });
  expect(site.btn_save.visible).toBe(false);

  // The energy cabin is carried off, and can't be put away.
  await carry(WIDTH, 0, 3 * WIDTH, 0);
  await game.press(Site, "btn_cancel");
  expect(tips()).toContain(Lang("cabin_must_stay"));
  // With its support gone the kitchen falls five tiles, about half a second at a tenth each.
  await run(1.5);
  await game.press(Site, "btn_save");
  await run(0.2);
  expect(places()).toEqual({ [bridge]: [0, 0], [energy]: [3 * WIDTH, 0], [KITCHEN]: [WIDTH + 2, 0] });
});

test("who leaves without saving finds everything where it was, and the ground whole", async () => {
  await game.open(Site);
  await game.press(Site, "img_edit");
  await run(1);
  // Into the ground, which doesn't give way.
  await carry(0, 0, 30, -3);
  await game.press(Site, "btn_back");
  await run(0.5);
  const { level } = current.world!;
  // The first map is left out, since those of the cabins come after it. A `ty` of 26 gives 31 - 5
  // - 26 = 0, a cabin on the ground.
  const roofs = level.mapInstances.slice(1).map(({ tx, ty }) => [tx - 1, AIR - HEIGHT - ty]);
  expect(roofs.sort()).toEqual([
    [0, 0],
    [WIDTH, 0],
  ]);
  for (let column = 0; column < COLUMNS; column++)
    expect(level.getLandPlatform((column + 0.5) * TILE, AIR * TILE)?.y).toBe(AIR * TILE);
  expect(game.calls).toEqual([]);
});

test("what is built can be placed at once; a full ship tells so", async () => {
  const site = await game.open(Site);
  await game.press(Site, "btn_productionD");
  const kitchen = site.list_decoration.array.indexOf(Kitchen);
  site.list_decoration.pointerHandler({ type: "click" }, kitchen);
  // The first level of the bridge that allows a second kitchen.
  const next = DB.HomeBridgeLevelJson.keys().find((level) => DB.HomeBridgeLevelJson.get(level)!.num[Kitchen] > 1);
  expect([site.img_lock.visible, site.lab_lockMsg.text]).toEqual([true, `方舟${next}级解锁`]);
  game.player.home.level = next!;
  game.player.item.items[11] = 9_000_000;
  game.player.item.create(20023, 200);
  site.list_decoration.pointerHandler({ type: "click" }, kitchen);
  await game.press(Site, "btn_create");
  expect(game.player.home.getCabinNumByType(Kitchen)).toBe(2);
  await run(0.2);
  expect([home.isSelectionValid, site.img_tipMsg.visible]).toEqual([true, true]);
  await game.press(Site, "img_edit");
  await run(0.2);
  // One from the setup and the one just built, which was selected but never confirmed.
  expect(home.statisticCabinNum(Kitchen, false)).toBe(2);
  expect(stage.childByName("sensor")?.visible).toBe(true);
});

test("the quest about the first kitchen leads home, and there to the building site", async () => {
  const switchToHome = vi.fn();
  // The way home is only recorded here, not taken.
  vi.spyOn(WorldMgr, "inst", "get").mockReturnValue({ event: {}, switchToHome } as never);
  acceptQuest(game.player, FIRST_KITCHEN);
  current.type = WorldType.RezirevaroMainCity;
  ExperiencedMgr.inst.experiencedGoto_guide(FIRST_KITCHEN);
  expect(switchToHome).toHaveBeenCalledOnce();
  const jumps: unknown[] = [];
  const hear = ([id]: [id: number, ...unknown[]]) => jumps.push(DB.FunctionJumpJson.get(id)?.openUi);
  E.on(FunJump.Evt.FUNCTION_JUMP, jumps, hear);
  // The arrival is played by hand: the type of the world, the closing of the loading screen, then
  // a step of the clock.
  current.type = WorldType.Home;
  E.event(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI, null);
  clock.step(16);
  expect(jumps).toEqual([Site]);
  E.off(FunJump.Evt.FUNCTION_JUMP, jumps, hear);
});
