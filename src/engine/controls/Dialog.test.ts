/*
 * Drives dialogs on the shared stage by running the clock by hand and pressing at stage points,
 * then checks which are still open and who was told. Runs of 500 ms outlast both the opening
 * effect and the closing one.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { clock } from "../Clock.ts";
import { input } from "../Input.ts";
import { Node } from "../Node.ts";
import { stage } from "../Stage.ts";
import { Dialog, dialogs } from "./Dialog.ts";

const makeDialog = () => new Dialog().size(200, 100) as Dialog;

const tapOutside = () => {
  input.down(5, 5);
  input.up(5, 5);
};

// Vitest calls the returned function after each test, so no popup is carried into the next one.
beforeEach(() => () => dialogs.closeAll(false));

test("the handler runs once, after the dialog has left and everybody has heard of it", () => {
  const dialog = makeDialog();
  const log: string[] = [];
  dialog.on("removed", () => {
    log.push("removed");
    // The dialog is still listed as open and as closing here, so this call returns early. In the
    // close handler below it is no longer listed.
    dialog.close();
  });
  dialog.closeHandler = () => {
    log.push(dialog.displayed ? "still there" : "closed");
    dialog.close();
  };
  dialog.popup();
  clock.run(500);
  dialog.close();
  dialog.close();
  expect(log).toEqual([]);
  clock.run(500);
  expect(log).toEqual(["removed", "closed"]);
  expect(stage.childCount).toBe(0);
});

test.each(["destroy", "removeFromParent"] as const)("%s ends a dialog like closing it", (way) => {
  const dialog = makeDialog();
  const closed = vi.fn();
  dialog.closeHandler = closed;
  dialog.popup();
  // Both ways reach the layer's removeChild, which forgets the dialog and so runs the handler.
  dialog[way]();
  expect(closed).toHaveBeenCalledOnce();
  expect([dialog.isPopup, stage.childCount]).toEqual([false, 0]);
});

test("it stands in the middle, and stays where its display handler puts it", () => {
  const dialog = makeDialog();
  dialog.popup();
  clock.run(500);
  expect(dialog.toStage(100, 50)).toMatchObject({ x: 720, y: 360 });
  const pad = makeDialog();
  // The popup is centred before it is put on the layer, so the place set here is the later one and
  // wins.
  pad.on("display", () => pad.pos(30, 40));
  pad.popup(false, false);
  expect(pad.toStage(0, 0)).toMatchObject({ x: 30, y: 40 });
});

test("a tap beside the topmost dialog closes it alone", () => {
  const [lower, upper] = [makeDialog(), makeDialog()];
  lower.popup();
  upper.popup();
  clock.run(500);
  // The point misses both centred dialogs and hits the backdrop, which closes the last in the open
  // list.
  tapOutside();
  clock.run(500);
  expect([lower.isPopup, upper.isPopup]).toEqual([true, false]);
});

test("a button that closes its dialog is pressed once", () => {
  const dialog = makeDialog();
  const buy = vi.fn(() => dialog.close());
  dialog.addChild(new Node().size(200, 100)).on("click", buy);
  dialog.popup();
  clock.run(500);
  // The second press comes 50 ms into the closing effect, when the dialog no longer lets the
  // pointer in.
  for (let i = 0; i < 2; i++) {
    input.down(720, 360);
    input.up(720, 360);
    clock.run(50);
  }
  expect(buy).toHaveBeenCalledOnce();
});

test("a new dialog may close the others", () => {
  const [first, second] = [makeDialog(), makeDialog()];
  first.popup();
  second.popup(true);
  clock.run(500);
  expect([first.isPopup, second.isPopup]).toEqual([false, true]);
});

test("dialogs open and close in a paused game", () => {
  clock.paused = true;
  const dialog = makeDialog();
  dialog.popup();
  // The clock has not been run, so the effect must have jumped to its end.
  expect(dialog.scaleX).toBe(1);
  dialog.close();
  expect(dialog.isPopup).toBe(false);
});
