/*
 * Shakes a node for 200 ms on a clock moved by hand, looks at it midway and again well after the
 * end.
 */
import { expect, test } from "vitest";
import { clock } from "../../../engine/Clock.ts";
import { Node } from "../../../engine/Node.ts";
import { vibrateScreen } from "./vibrateScreen.ts";

test("what was shaken stands as it stood, however slow the pictures are", () => {
  const ship = new Node().pos(50, 60);
  vibrateScreen(ship, 200);
  clock.run(100, 30);
  expect(ship.x).not.toBe(50);
  clock.run(500, 30);
  expect([ship.x, ship.y, ship.angle]).toEqual([50, 60, 0]);
});
