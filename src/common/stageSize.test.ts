/*
 * Checks the stage size for phones of several shapes, held upright or sideways, for a screen
 * without a size and for a desktop.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { stageSize } from "./stageSize.ts";

// `void` keeps the hook from returning the spy, a function that vitest would run as cleanup.
beforeEach(() => void vi.spyOn(console, "log").mockReturnValue());
afterEach(() => void vi.restoreAllMocks());

test.each([
  ["android", 2340, 1080, 90, 1560, 720],
  ["android", 1080, 2340, 0, 1560, 720],
  ["ios", 2048, 1536, 90, 1440, 1080],
  ["android", 1920, 1080, 270, 1440, 810],
  ["android", 2000, 1000, 90, 1440, 720],
  ["ios", 812, 375, 90, 1559.04, 720],
  ["android", 0, 0, 0, 1440, 720],
  ["desktop", 500, 900, 0, 1440, 720],
] as const)("%s of %d × %d at %d° opens a stage of %d × %d", (device, width, height, orientation, w, h) => {
  // The browser's host has accessors in place of own values.
  const size = stageSize(Object.create({ device, width, height, orientation }));
  expect(size.width).toBeCloseTo(w);
  expect(size.height).toBeCloseTo(h);
});
