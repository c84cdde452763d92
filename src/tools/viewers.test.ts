/*
 * Drives the editing tools without a screen: choosing what opens at start, furnishing a room, and
 * stacking a layout of rooms and items. Keys and pointer events are fed in by hand and the clock
 * is stepped between them, so the tools advance only as far as a test lets them. Results are read
 * from the tools' own objects or from the serialized layout. Stage, clock and input are shared by
 * the tests.
 */
import { beforeEach, describe, expect, test, vi } from "vitest";
import { clock } from "../engine/Clock.ts";
import { HeadlessHost } from "../engine/HeadlessHost.ts";
import { setHost } from "../engine/Host.ts";
import { input } from "../engine/Input.ts";
import { keyboard } from "../engine/keyboard.ts";
import { stage } from "../engine/Stage.ts";
import { TMXMapResourceCache } from "../world/map/TMXMapResourceCache.ts";
import type { EditableRoom as FurnishedRoom } from "./deco/EditableRoom.ts";
import { GamePlayDemo } from "./deco/GamePlayDemo.ts";
import { enterInGameTool } from "./enterInGameTool.ts";
import { HomeViewer } from "./home/HomeViewer.ts";

/**
 * A step follows the press as well as the release, so that tapping N twice in a row counts as two
 * presses.
 */
function tap(code: number) {
  keyboard.press({ code, repeated: false, shift: false, ctrl: false, alt: false });
  clock.step(16);
  keyboard.release({ code, repeated: false, shift: false, ctrl: false, alt: false });
  clock.step(16);
}

// The inner function is what vitest runs as cleanup, so the stage is emptied after each test, not
// before it.
beforeEach(() => () => void stage.removeChildren());

test.each([
  ["the demo comes before the tools", { test_battle: "true", tool: "sk" }, true],
  ["only the word true opens the demo", { test_battle: "1" }, false],
  ["the demo has no name of its own", { tool: "deco" }, false],
])("%s", async (_, parameters, expected) => {
  const host = new HeadlessHost();
  host.parameters = parameters as Record<string, string>;
  setHost(host);
  expect(await enterInGameTool()).toBe(expected);
});

describe("the room to furnish", () => {
  const [F2, F3, ESC, N, FIVE, MINUS] = [113, 114, 27, 78, 53, 189];
  const editing = (demo: GamePlayDemo) => (demo.level as unknown as { editing?: FurnishedRoom }).editing;
  const placesOf = (room?: FurnishedRoom) => room?.decos.map(({ cfg, x, y, z }) => [cfg.layer, x, y, z]);

  test("keeps what was put into it", () => {
    const demo = new GamePlayDemo();
    tap(F2);
    // Each N adds a piece and the second one ends up selected, which the check of `selection`
    // relies on.
    for (const key of [N, N, FIVE, F3]) tap(key);
    const room = editing(demo);
    expect([room?.slotID, room?.selection === room?.decos[1]]).toEqual([2, true]);
    const furnished = [
      [0, 2280, 420, 1],
      [1, 2310, 390, 2],
    ];
    expect(placesOf(room)).toEqual(furnished);
    tap(ESC);
    expect(editing(demo)).toBeUndefined();
    // Comparing after a second opening shows that the places outlive the room that was closed.
    tap(F2);
    expect(placesOf(editing(demo))).toEqual(furnished);
  });

  test("lets pieces pass each other only where they overlap", () => {
    const demo = new GamePlayDemo();
    tap(F2);
    for (const key of [N, N]) tap(key);
    const [below, above] = editing(demo)!.decos;
    // With 100 by 100 each, the two pieces overlap, so MINUS can put the selected one beneath the
    // other. The later move to 1700 ends the overlap.
    for (const { view } of [below, above]) view!.size(100, 100);
    tap(MINUS);
    expect([below.z, above.z]).toEqual([1, 0]);
    above.move(1700, 300);
    clock.step(16);
    tap(MINUS);
    expect(above.z).toBe(0);
  });
});

describe("the layout viewer", () => {
  const room = () => TMXMapResourceCache.createSimpleRoom(5, 6, 3);
  /** The panel's buttons, 10 from its edges. */
  const PANEL = stage.height - 100;
  let viewer: HomeViewer;

  // Without a target this is a tap. With one, the move gets steps of its own between down and up.
  function press(x: number, y: number, toX = x, toY = y) {
    input.down(x, y);
    if (toX !== x || toY !== y) {
      clock.step(16);
      input.move(toX, toY);
      clock.step(16);
    }
    input.up(toX, toY);
    clock.step(16);
  }
  // Entries are 68 apart: id 2 is pressed at x 156, 40 above the lower edge of the stage.
  const plant = (id: number) => press(20 + id * 68, PANEL + 60);
  /** Beside what is chosen. */
  const float = (line: number) => {
    // Needs a selection. Its rectangle is in cabin coordinates, so the corner goes through
    // `toStage` before the pointer can use it. Lines are 28 apart.
    const { maxX, minY } = viewer.selection.viewRect!;
    const at = (viewer as unknown as { cabin: typeof stage }).cabin.toStage(maxX + 10, minY);
    press(at.x + 5, at.y + 5 + line * 28);
  };
  const layout = () => JSON.parse(viewer.serialize(viewer.rooms, viewer.items));

  beforeEach(async () => {
    vi.spyOn(TMXMapResourceCache, "asyncBatchLoad").mockResolvedValue([room(), room(), room(), room()]);
    vi.spyOn(HomeViewer.prototype, "init").mockImplementation(async function (this: HomeViewer) {
      Object.assign(this, { maps: await TMXMapResourceCache.asyncBatchLoad([]) });
      clock.everyFrame(this, this.update);
    });
    viewer = new HomeViewer();
    // Lets the mocked `init` get past its await, so that the maps are set and `update` is
    // registered before the clock runs.
    await Promise.resolve();
    await Promise.resolve();
    clock.run(50);
    return () => vi.restoreAllMocks();
  });

  test("a room that is confirmed falls to the ground, and the next one onto it", () => {
    for (let i = 0; i < 2; i++) {
      plant(0);
      expect(viewer.rooms).toHaveLength(i + 1);
      // Drags the second room up, clear of the first, before it is confirmed. It then comes to
      // rest at y 6, on top of the room at 0.
      if (i === 1) press(720, 360, 720, 0);
      float(0);
      clock.run(3000);
    }
    expect(layout()).toEqual({
      rooms: [
        { id: 0, x: 6, y: 0 },
        { id: 0, x: 6, y: 6 },
      ],
      items: [],
    });
  });

  test("the wheel, rolled away from the player, brings the cabin nearer", () => {
    const { cabin } = viewer as unknown as { cabin: typeof stage };
    input.wheel(300, 300, -9);
    clock.run(1000);
    // Taking the difference of two points cancels the cabin's position and leaves its scale: 60
    // units must cover more than 61 on the stage.
    expect(cabin.toStage(60, 0).x - cabin.toStage(0, 0).x).toBeGreaterThan(61);
  });

  test("what isn't confirmed goes when something else is chosen, and a thing can be taken away", () => {
    plant(2);
    plant(2);
    expect(viewer.rooms.map(({ id }) => id)).toEqual([2]);
    plant(1);
    expect(viewer.rooms.map(({ id }) => id)).toEqual([1]);
    // Switches the panel from rooms to items, so the same `plant(2)` now adds an item.
    press(110, PANEL + 20);
    plant(2);
    expect([viewer.rooms, viewer.items.map(({ id }) => id)]).toEqual([[], [2]]);
    float(0);
    clock.run(3000);
    expect(layout().items).toEqual([{ id: 2, x: 420, y: 0 }]);
  });
});
