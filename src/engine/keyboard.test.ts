/*
 * Drives the shared keyboard and clock by hand.
 */
import { expect, test } from "vitest";
import { clock } from "./Clock.ts";
import { keyboard } from "./keyboard.ts";

const K = { code: 75, repeated: false, shift: false, ctrl: false, alt: false };

test("a key that is pressed and let go between two frames counts for one of them", () => {
  keyboard.press(K);
  keyboard.release(K);
  // Release has already emptied `held`; only `fresh` still answers, until the frame ends.
  expect(keyboard.isDown(K.code)).toBe(true);
  clock.step(16);
  expect(keyboard.isDown(K.code)).toBe(false);
});
