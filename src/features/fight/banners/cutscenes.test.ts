/*
 * Opens the door banner with a handler and checks that both it and the map trigger run once. The
 * closing event must then close the banner and make the triggers active.
 */
import { expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { UI } from "../../../common/names/UI.ts";
import { clock } from "../../../engine/Clock.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { worldServices } from "../../../world/services.ts";
import { Game } from "../../testing/game.ts";

const { CutscenesCtrl } = UI.UICtrlEnum;
const game = new Game();

test("a door opens on a new place, and goes when that is there", async () => {
  const enter = vi.fn();
  const arrive = vi.fn();
  const triggers = { changeChapterInitEnterMapTrigger: enter, isActive: false };
  worldServices.triggers = triggers as never;
  await game.open(CutscenesCtrl, [EventHandler.create(arrive, arrive, true)]);
  await vi.waitFor(() => {
    // Loading takes real time and the door plays by the game's clock, so each try pushes the clock
    // on by 200 ms until both calls have come.
    clock.run(200);
    expect([arrive, enter].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  });
  E.event(UI.Evt.CLOSE_CHANGECHAPTERLOADING_UI);
  expect([UiCtrl.get(CutscenesCtrl)!.isOpen, triggers.isActive]).toEqual([false, true]);
  // These services are shared, so the stub is taken out again.
  worldServices.triggers = undefined;
});
