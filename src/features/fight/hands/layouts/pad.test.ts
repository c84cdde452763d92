/*
 * Pins down how SwipePad tells taps, swipes and button presses apart, and which move a direction
 * stands for. Fingers are played through the shared input onto nodes on a headless stage, while
 * mocks take the place of the player and the button. Stage and input are shared between tests, so
 * the function that beforeEach returns clears them after each one.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { HeadlessHost } from "../../../../engine/HeadlessHost.ts";
import { setHost } from "../../../../engine/Host.ts";
import { input } from "../../../../engine/Input.ts";
import { Node } from "../../../../engine/Node.ts";
import { stage } from "../../../../engine/Stage.ts";
import { SwipePad } from "./SwipePad.ts";
import { moveOfSwipe } from "./swipes.ts";

// Bearings run clockwise from straight up, and y grows downwards: (-1, -10) lies at about 354
// degrees, wraps round into the first sector and is still a jump.
test.each([
  ["up", 0, -10, "jump", 0],
  ["a little to the right of up", 3, -10, "jump", 0],
  ["right", 10, 0, "dash", 90],
  ["right and down", 10, 10, "dive", 135],
  ["down", 0, 10, "fall", 180],
  ["left and down", -10, 10, "dive", 225],
  ["left", -10, 0, "dash", 270],
  ["left and a little up", -10, -5, "dash", 270],
  ["a little to the left of up", -1, -10, "jump", 0],
])("a swipe %s", (_way, dx, dy, kind, angle) => {
  expect(moveOfSwipe(dx, dy)).toEqual({ kind, angle });
});

const [Thumb, Other] = [0, 1];
const player = { swipe: vi.fn(), tap: vi.fn() };
/**
 * True means that the press was taken; false hands the touch on to the player as a tap.
 */
const press = vi.fn(() => true);
let pad: SwipePad;

/**
 * The ground covers x from 0 to 200 and the button 200 to 400, which is why the tests touch at 50
 * and at 250.
 */
const place = (x: number) => stage.addChild(Object.assign(new Node(), { mouseEnabled: true }).size(200, 200).pos(x, 0));

beforeEach(() => {
  setHost(new HeadlessHost());
  vi.clearAllMocks();
  pad = new SwipePad(player);
  pad.listen(place(0));
  pad.listenButton(place(200), press);
  return () => {
    pad.destroy();
    stage.destroyChildren();
    input.reset();
  };
});

test("a second finger neither bends a swipe nor makes another", () => {
  input.down(50, 50, Thumb);
  input.down(100, 50, Other);
  input.move(100, 150, Other);
  expect(player.swipe).not.toHaveBeenCalled();
  input.move(90, 50, Thumb);
  // From its start this would be a way straight down, but the finger has already made its swipe.
  input.move(50, 190, Thumb);
  expect(player.swipe.mock.calls).toEqual([[40, 0]]);
  input.up(100, 150, Other);
  input.up(50, 190, Thumb);
  expect(player.tap).not.toHaveBeenCalled();
});

test("a button is pressed when the finger lifts, is left alone by a swipe, and strikes while it can't be used", () => {
  input.down(250, 50, Thumb);
  expect(press).not.toHaveBeenCalled();
  input.up(250, 50, Thumb);
  expect(press).toHaveBeenCalledOnce();
  input.down(250, 50, Thumb);
  input.move(250, 10, Thumb);
  input.up(250, 10, Thumb);
  expect(press).toHaveBeenCalledOnce();
  expect(player.swipe).toHaveBeenCalledWith(0, -40);
  press.mockReturnValueOnce(false);
  input.down(250, 50, Thumb);
  input.up(250, 50, Thumb);
  expect(player.tap).toHaveBeenCalledOnce();
});

test("a finger that a call takes away neither presses a button nor strikes", () => {
  for (const x of [50, 250]) {
    input.down(x, 50, Thumb);
    input.cancelAll();
  }
  expect([press.mock.calls.length, player.tap.mock.calls.length]).toEqual([0, 0]);
});
