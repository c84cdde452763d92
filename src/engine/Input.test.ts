/*
 * Plays presses, moves and releases into the shared input and checks which nodes of the stage hear
 * of them. Boxes are laid on the stage, listeners write down what reaches them, and the calls on
 * `input` stand for fingers or a mouse. Stage, input and clock are shared, so the expected results
 * need a stage without other boxes in the way and no fingers still held.
 */
import { Container } from "pixi.js";
import { expect, test, vi } from "vitest";
import { clock } from "./Clock.ts";
import { Component } from "./Component.ts";
import { startDrag } from "./drag.ts";
import { input } from "./Input.ts";
import { Node } from "./Node.ts";
import { stage } from "./Stage.ts";
import type { Touch } from "./Touch.ts";

/**
 * A later box lies above earlier ones of the same parent. Positions are relative to the parent.
 */
const box = (parent: Node, x: number, y: number, size = 100) => parent.addChild(new Node()).pos(x, y).size(size, size);

test("presses bubble from the innermost node until somebody stops them", () => {
  const parent = box(stage, 100, 100, 200);
  const child = box(parent, 50, 50);
  const heard: string[] = [];
  child.on("down", (touch: Touch) => heard.push(`child ${touch.localX} ${touch.touchId}`));
  parent.on("down", (touch: Touch) => {
    heard.push(`parent ${touch.localX}`);
    touch.stop();
  });
  stage.on("down", () => heard.push("stage"));
  input.down(160, 160, 1);
  // The child starts at 100 + 50 = 150 on the stage, so 160 is 10 within it and 60 within the
  // parent. Each listener gets the point in its own node's terms.
  expect(heard).toEqual(["child 10 1", "parent 60"]);
});

test("pictures without listeners and nodes that let presses through don't stand in the way", () => {
  const button = box(stage, 0, 0);
  const clicked = vi.fn();
  button.on("click", clicked);
  box(stage, 0, 0);
  const panel = box(stage, 0, 0, 300);
  // The panel has a listener, and would take the press without this.
  panel.mouseThrough = true;
  panel.on("click", () => {});
  input.down(10, 10);
  // Two units away from the press, which still counts as a click.
  input.up(12, 12);
  expect(clicked).toHaveBeenCalledOnce();
});

test("a press that moves away is a scroll, not a click", () => {
  const node = box(stage, 0, 0);
  const clicked = vi.fn();
  node.on("click", clicked);
  input.down(10, 10);
  input.move(30, 10);
  // Back at the starting point, but the press has already moved 20 away, and returning doesn't
  // make it a click again.
  input.up(10, 10);
  expect(clicked).not.toHaveBeenCalled();
});

test("a press that closes its own screen reaches the scripts of the scene", () => {
  const button = box(stage, 0, 0);
  const script = Object.assign(new Component(), { sing: vi.fn() });
  button.on("click", () => button.destroy());
  // Registered with the script as its caller, this listener is still told after the button is
  // destroyed. A listener without a caller of its own isn't, as a later test shows.
  button.on("click", script.sing, script);
  input.down(10, 10);
  input.up(10, 10);
  expect(script.sing).toHaveBeenCalledOnce();
});

test("whoever taps twice to leave a screen doesn't press what has come to light below", () => {
  const below = box(stage, 0, 0);
  const screen = box(stage, 0, 0);
  const pressed = vi.fn();
  below.on("click", pressed);
  screen.on("click", () => Object.assign(screen, { mouseEnabled: false }));
  const tap = () => {
    input.down(10, 10);
    input.up(10, 10);
  };
  tap();
  tap();
  expect(pressed).not.toHaveBeenCalled();
  // The second tap met the lower box too soon after the first. The wait is measured by the clock,
  // so game time has to pass before a tap there counts.
  clock.step(400);
  tap();
  expect(pressed).toHaveBeenCalledOnce();
});

test("a node destroyed by one listener is not told by the next", () => {
  const node = box(stage, 0, 0);
  const late = vi.fn();
  node.on("down", () => node.destroy());
  node.on("down", late);
  stage.on("down", late);
  input.down(10, 10);
  // The one call comes from the stage: the press goes on upwards although its node was destroyed
  // on the way.
  expect(late).toHaveBeenCalledTimes(1);
});

test("the stage hears of a touch whose node is gone", () => {
  const heard: string[] = [];
  for (const type of ["down", "up"]) stage.on(type, () => heard.push(type));
  const screen = box(stage, 0, 0);
  box(screen, 0, 0).on("down", () => screen.destroy());
  input.down(10, 10);
  // A cancelled touch ends with "up" as well, so whoever follows touches on the stage isn't left
  // waiting for the end.
  input.cancel();
  expect(heard).toEqual(["down", "up"]);
});

test("fingers that nobody follows any more let go of all that they held, without a click", () => {
  const heard: string[] = [];
  for (const [finger, x] of [0, 200].entries()) {
    const node = box(stage, x, 0);
    for (const type of ["up", "click"]) node.on(type, () => heard.push(`${type} ${finger}`));
    input.down(x + 10, 10, finger);
  }
  input.cancelAll();
  input.up(10, 10, 0);
  // The last "up 0" comes from the release after `cancelAll`. It still reaches the node under it,
  // but no press is held any more, so there is no click.
  expect([heard, input.touchCount]).toEqual([["up 0", "up 1", "up 0"], 0]);
});

test("leaving tells exactly those that were left", () => {
  const parent = box(stage, 0, 0, 200);
  const child = box(parent, 0, 0);
  const heard: string[] = [];
  for (const [name, node] of Object.entries({ parent, child })) {
    for (const type of ["over", "out"]) node.on(type, () => heard.push(`${type} ${name}`));
  }
  input.move(50, 50);
  // Still inside the parent, which therefore hears neither "out" nor a second "over".
  input.move(150, 150);
  input.move(500, 500);
  expect(heard).toEqual(["over child", "over parent", "out child", "out parent"]);
});

test("a node is told that the pointer has left it, though what the pointer was on is gone", () => {
  const button = box(stage, 0, 0);
  const icon = box(button, 0, 0);
  // The icon has no listeners, so it must be enabled by hand to be what the pointer is on.
  icon.mouseEnabled = true;
  const heard: string[] = [];
  for (const type of ["over", "out"]) button.on(type, () => heard.push(type));
  input.move(50, 50);
  icon.destroy();
  input.move(500, 500);
  expect(heard).toEqual(["over", "out"]);
});

test("the pointer goes on from a node that is gone, whatever the renderer holds above the stage", () => {
  const around = new Container();
  // The stage now has a parent that is a plain container and not a `Node`, as it has when it is
  // displayed.
  around.addChild(stage);
  const node = box(stage, 0, 0);
  input.move(50, 50);
  node.destroy();
  expect(() => input.move(60, 60)).not.toThrow();
  // The stage is shared, so it is taken out again for the tests that follow.
  around.removeChild(stage);
});

test("two fingers pinch in the unit of the wheel", () => {
  const deltas: number[] = [];
  stage.on("pinch", (touch: Touch) => deltas.push(touch.delta));
  input.down(100, 100, 0);
  input.down(200, 100, 1);
  input.move(230, 100, 1);
  input.move(80, 100, 0);
  // The distance grows from 100 to 130 and then to 150. Ten units of distance make one unit of the
  // wheel, hence 3 and 2.
  expect(deltas).toEqual([3, 2]);
  expect(input.spread).toBe(150);
  input.down(500, 100, 2);
  input.up(230, 100, 1);
  input.move(490, 100, 2);
  // With finger 1 gone, the pair is 80 and 500. Its distance shrinks from 420 to 410, which gives
  // -1; the jump from 150 to 420 at the change of fingers isn't reported.
  expect(deltas).toEqual([3, 2, -1]);
});

test("a resting finger clicks beside one that steers elsewhere, but not as a part of a pinch", () => {
  const [map, stick, skill] = [box(stage, 0, 0), box(stage, 100, 0), box(stage, 200, 0)];
  const clicked: string[] = [];
  for (const [name, node] of Object.entries({ map, stick, skill })) node.on("click", () => clicked.push(name));
  const press = (resting: number, moving: number) => {
    input.down(resting, 10, 0);
    input.down(moving, 10, 1);
    input.move(moving + 30, 10, 1);
    input.up(resting, 10, 0);
    input.up(moving + 30, 10, 1);
  };
  // Both fingers are on the map, so this is a pinch and the resting one doesn't click. In the next
  // call they are on different nodes: the skill clicks, and the stick has moved too far to.
  press(10, 50);
  press(210, 110);
  expect(clicked).toEqual(["skill"]);
});

test("a node that is gone while it is carried doesn't keep the pointer", () => {
  const [node, button] = [box(stage, 0, 0), box(stage, 300, 0)];
  const clicked = vi.fn();
  button.on("click", clicked);
  node.on("down", (touch: Touch) => startDrag(node, touch));
  input.down(10, 10);
  // The node goes while it holds the pointer. The next press must reach the button, and `only`
  // must be empty again.
  node.destroy();
  input.up(10, 10);
  input.down(310, 10);
  input.up(310, 10);
  expect(clicked).toHaveBeenCalledOnce();
  expect(input.only).toBeUndefined();
});

test("a finger beside a small button meets it, but takes nothing from a neighbour and nothing from below a sheet", () => {
  input.finger = 60;
  const listen = (node: Node) => node.on("click", () => {});
  const ground = listen(box(stage, 0, 0, 500));
  const small = listen(box(ground, 100, 100, 30));
  const neighbour = listen(box(ground, 140, 100, 30));
  const at = (x: number, y: number) => input.nodeAt(x, y);
  // The reach is 60 wide around the button's middle at 115, so from 85 to 145 both across and
  // down. 86 and 144 are inside, 84 and 146 outside.
  expect([at(86, 110), at(84, 110), at(115, 144), at(115, 146)]).toEqual([small, ground, small, ground]);
  // Between them the nearer one is meant. On its own picture each is itself, also while it is off.
  expect([at(133, 110), at(137, 110), at(141, 110)]).toEqual([small, neighbour, neighbour]);
  Object.assign(neighbour, { mouseEnabled: false, gray: true });
  // 141 is within the small button's reach, but it lies on the neighbour's own picture, so the
  // press goes to the ground and not to the small button.
  expect(at(141, 110)).toBe(ground);
  // A sheet that ends beside the button, and one that lies on it.
  const sheet = box(stage, 0, 0, 95);
  sheet.height = 500;
  sheet.mouseEnabled = true;
  // 90 is within the button's reach too, but the sheet covers that point and keeps it. At 96 the
  // sheet has ended.
  expect([at(90, 110), at(96, 110)]).toEqual([sheet, small]);
  sheet.pos(98, 0);
  // The sheet now covers the button from 98 on. The point itself is free, yet a covered button
  // can't be met from beside it.
  expect(at(96, 110)).toBe(ground);
});
