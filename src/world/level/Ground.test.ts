/*
 * Checks how `Ground` finds platforms, changes tiles and sweeps moving bodies, on small levels
 * drawn as text: a dot is an empty tile, `=` a one-way platform, `#` solid ground. Tiles measure
 * 60 by 60, so column 2 starts at x = 120 and row 1 at y = 60. The cases of a table share one
 * `Ground`, which works because they only query it; tests that change tiles or set a battle area
 * build their own.
 */
import { describe, expect, test } from "vitest";
import { GridTypes } from "../map/GridTypes.ts";
import { groundOf, mapOf } from "../testing/ground.ts";
import { FindPlatformDir } from "./Ground.ts";

const LEVEL = `
  ..........
  ..===.....
  ..........
  ......##..
  ==========
  ..........
  ##########`;

/** Column and row of a platform's first tile. */
const place = (platform?: { tileLeft: number; tileY: number }) => platform && `${platform.tileLeft},${platform.tileY}`;

describe("the platform of a body", () => {
  const ground = groundOf(LEVEL);

  // The row is taken from y - 1, so feet at y = 60 count as row 0 and still find the platform of
  // row 1. At y = 121 they are in row 2, and the next platform in column 3 is that of row 4.
  test.each([
    ["standing exactly on its top", 200, 60, "2,1"],
    ["in the air above it", 200, 10, "2,1"],
    ["inside its tile", 200, 100, "2,1"],
    ["just below it", 200, 121, "0,4"],
    ["outside the level", -10, 10, undefined],
  ])("%s", (_, x, y, expected) => {
    expect(place(ground.getLandPlatform(x, y))).toBe(expected);
  });

  // y = 245 lies in row 4, whose own platform is 0 rows away and therefore skipped. Row 1 is 3
  // rows up, too far for a range of 2; a range of 0 sets no limit.
  test.each([
    ["above, not the one of the own row", FindPlatformDir.Up, 0, 200, 245, "2,1"],
    ["above, too far", FindPlatformDir.Up, 2, 200, 245, undefined],
    ["below", FindPlatformDir.Down, 0, 200, 245, "0,6"],
  ])("the next one %s", (_, dir, range, x, y, expected) => {
    expect(place(ground.findPlatformVertical(x, y, dir, range))).toBe(expected);
  });
});

test("a switched-off platform gives way to a dynamic one at the same place", () => {
  const ground = groundOf(LEVEL);
  const fixed = ground.getEnabledPlatform(130, 70)!;
  const moving = ground.addDynamicPlatform(true, 100, 40, 100, 60);
  expect(ground.getEnabledPlatform(130, 70)).toBe(fixed);
  // Both end tiles are included, so `right - 1` keeps the change off the column after the
  // platform.
  ground.enableDynamicPlatformByWorldPos(fixed.left, fixed.right - 1, fixed.y, GridTypes.None);
  expect(ground.getEnabledPlatform(130, 70)).toBe(moving);
  // Tile codes come from the map alone, so this one reads as empty although `moving` covers the
  // point.
  expect(ground.getGridCollisionType(130, 70)).toBe(GridTypes.None);
  ground.enableDynamicPlatformByWorldPos(fixed.left, fixed.right - 1, fixed.y, GridTypes.Platform);
  expect(ground.getEnabledPlatform(130, 70)).toBe(fixed);
  ground.delDynamicPlatform(moving);
  expect(moving.disable_).toBe(true);
  expect(ground.dynamicPlatforms).toEqual([]);
});

test("a change that spans two maps is refused before anything changes", () => {
  const ground = groundOf({ map: mapOf("...") }, { map: mapOf("..."), tx: 3 });
  // The first map ends at x = 180, so the corners lie in different maps and the assertion throws
  // before any tile is written.
  expect(() => ground.enableDynamicBlockByWorldPos(100, 200, 0, 30, true)).toThrow("no single map");
  expect(ground.getGridCollisionType(100, 10)).toBe(GridTypes.None);
  ground.enableDynamicBlockByWorldPos(190, 300, 0, 30, true);
  expect(ground.getGridCollisionType(190, 10)).toBe(GridTypes.Block);
});

describe("a body that moves sideways", () => {
  const ground = groundOf({ map: mapOf("..==..#...") }, { map: mapOf("..#.."), tx: 10 });

  test.each([
    ["stops at a wall, half its width before it", 30, 500, 330],
    ["passes one-way platforms", 30, 300, 300],
    ["goes on into the next map", 500, 900, 690],
    ["starts inside a wall and is put back before it", 380, 500, 330],
    ["moves back from the left border of the level", 0, -50, 0],
    ["goes astray", 30, Number.NaN, 30],
  ])("%s", (_, from, to, stop) => {
    expect(ground.raycastX(from, 30, to, 30)).toBeCloseTo(stop, 2);
  });

  test("stays in a battle area, but may enter it", () => {
    const locked = groundOf("..........");
    locked.battleArea = locked.addDynamicPlatform(false, 120, 0, 240, 60).rect;
    // A move that would cross the border is refused whole, not cut short: 400 + 30 passes the
    // right edge at 360, so the body stays at 200 instead of going on to 330.
    expect(locked.raycastX(200, 30, 400, 30)).toBe(200);
    expect(locked.raycastX(200, 30, 300, 30)).toBe(300);
    expect(locked.raycastX(60, 30, 200, 30)).toBe(200);
  });
});

describe("a body that moves up or down", () => {
  const ground = groundOf(`
    .
    =
    .
    #
    .`);

  // When a body hits its head, the block's underside at 240 plus the height of 20 gives 260. Four
  // digits of precision are needed to tell 300.001 from 300.
  test.each([
    ["lands on a one-way platform", 30, 150, 0, 60],
    ["falls on through one that it is already in", 61, 170, 0, 170],
    ["lands on solid ground", 130, 500, 0, 180],
    ["rises through a one-way platform", 170, 20, 10, 20],
    ["hits its head", 290, 100, 20, 260],
    ["leaves the level below by a hair", 250, 900, 0, 300.001],
    ["starts exactly on the lower border", 300, 400, 0, 300],
    ["goes astray", 30, Number.POSITIVE_INFINITY, 0, 30],
  ])("%s", (_, from, to, height, stop) => {
    expect(ground.raycastY(30, from, to, height)).toBeCloseTo(stop, 4);
  });
});

describe("dynamic platforms", () => {
  const ground = groundOf(`
    ..........
    ..........
    ..........`);
  const block = ground.addDynamicPlatform(true, 200, 60, 100, 60);
  const plank = ground.addDynamicPlatform(false, 400, 60, 100, 20);

  test.each([
    ["a block stops from the side", () => ground.raycastX(100, 90, 400, 30), 170],
    ["and pushes out whoever stays inside", () => ground.raycastX(210, 90, 220, 30), 170],
    ["but lets him leave", () => ground.raycastX(210, 90, 500, 30), 500],
    ["a plank is no wall", () => ground.raycastX(350, 70, 550, 30), 550],
    ["both carry from above", () => ground.raycastY(450, 20, 150, 0), 60],
    ["what carries the body itself is left out", () => ground.raycastX(100, 90, 400, 30, block), 400],
    ["also up and down", () => ground.raycastY(450, 20, 150, 0, plank), 150],
  ])("%s", (_, sweep, stop) => {
    expect(sweep()).toBe(stop);
  });
});
