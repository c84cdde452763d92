/*
 * Builds small maps from drawings, in which `.` is free, `=` one-way and `#` solid, and checks
 * what `MapInstance` makes of them. The cells come first, with closed passages filled in, and
 * platforms, walls and looks all follow from them. Chance decides part of the cells, so the tests
 * about passages fix the random source where they need one certain outcome.
 */
import { afterEach, describe, expect, test } from "vitest";
import { setRandomSource } from "../../common/random.ts";
import { createColliderBox } from "../collision/createColliderBox.ts";
import { codeLayer, mapOf, worldOf } from "../testing/ground.ts";
import { GridTypes } from "./GridTypes.ts";
import type { MapInstance } from "./MapInstance.ts";

// A source fixed by one test must not reach the next: the test of areas needs real chance.
afterEach(() => setRandomSource());

const spans = ({ platforms_ }: MapInstance) =>
  platforms_.map(({ tileLeft, tileRight, tileY }) => [tileLeft, tileRight, tileY]);

/** The cells as they were drawn. */
const drawing = ({ types, res }: MapInstance) =>
  Array.from({ length: res.tileNumY }, (_, row) =>
    [...types.slice(row * res.tileNumX, (row + 1) * res.tileNumX)].map((type) => ".#="[type]).join(""),
  );

test("platforms are runs of cells with free tops, walls and one-way tiles side by side", () => {
  const [map] = worldOf(
    mapOf(`
      #...
      #==#
      ..##
      ====`),
  ).mapInstances;
  // The solid cell at the left of row 1 has another above it, so that run starts at column 1.
  // One-way tiles count under a wall too, which is why the last run is the whole row.
  expect(spans(map)).toEqual([
    [0, 0, 0],
    [1, 3, 1],
    [2, 2, 2],
    [0, 3, 3],
  ]);
  // One for each `#`, 1 + 2 + 2; one-way tiles make no wall.
  expect(map.blocks).toHaveLength(5);
  // Row 1, column 2 lies in the second run. Its number is 2, since 0 means no platform.
  expect(map.getPlatform(map.platformIDs[4 + 2])).toBe(map.platforms_[1]);
});

describe("passages", () => {
  const passages = mapOf(
    `
      .....
      .....
      =====`,
    codeLayer(
      "mask",
      `
      <...|
      <.?.|
      ....|`,
    ),
    codeLayer(
      "platform",
      `
      .....
      .....
      ....!`,
    ),
  );

  test("the exits in use are open, all others solid, and so are those that chance has closed", () => {
    setRandomSource(() => 0);
    const [map] = worldOf({ map: passages, exits: { left: 0 } }).mapInstances;
    expect(drawing(map)).toEqual(["....#", "..#.#", "====="]);
    // With cells 60 wide, 270 is column 4, the closed right exit. Column 0 is the open left exit,
    // and column 1 has no mask code at all.
    expect(map.isCovered(270, 30)).toBe(true);
    expect(map.isCovered(30, 30)).toBe(false);
    expect(map.isCovered(90, 30)).toBe(false);
  });

  test("chance opens groups too", () => {
    setRandomSource(() => 0.99999);
    const [map] = worldOf({ map: passages, exits: { right: 0 } }).mapInstances;
    expect(drawing(map)).toEqual(["#....", "#....", "====="]);
  });

  test("a map that says how its areas lie together gets one way into each", () => {
    const topologic = JSON.stringify({
      areas: [
        [0, 1, 1, 2],
        [0, 0, 2, 2],
        [1, 0, 2, 1],
      ],
      leafs: [5],
    });
    const map = { ...mapOf("..."), properties: [{ name: "topologic", value: topologic }] };
    for (let i = 0; i < 20; i++) {
      const { mask } = worldOf(map).mapInstances[0];
      const open = [0, 1, 2].filter((group) => mask & (1 << (GridTypes.RandomBegin + group)));
      expect(open).toHaveLength(2);
      // Bits 0 to 2 and 5 are the groups named above. Whether the leaf opens is left to chance,
      // but no other bit may be set, not even that of an exit.
      expect(mask & ~(0b100111 << GridTypes.RandomBegin)).toBe(0);
    }
  });
});

test("a vertical look meets what would stop a body", () => {
  const [map] = worldOf(
    mapOf(`
      .
      =
      .
      #`),
  ).mapInstances;
  const look = (from: number, to: number) => map.tileRaycastY(0, from, to);
  // A look down passes the one-way tile only in its first row, a look up passes it anywhere. A
  // look within one row counts as upwards, so the last one finds nothing.
  expect([look(0, 3), look(1, 3), look(1, 2), look(2, 0), look(3, 0), look(1, 1)]).toEqual([1, 3, -1, -1, 3, -1]);
});

test("more than 255 platforms keep their names", () => {
  const row = "=.".repeat(300);
  const [map] = worldOf(mapOf(row)).mapInstances;
  // Cell 598 holds platform 300, which a byte would cut down to 44.
  expect(map.getPlatform(map.platformIDs[598])).toBe(map.platforms_[299]);
});

test("the first wall under a collider is the one that a search of all would find", () => {
  const [map] = worldOf({
    map: mapOf(`
      #.#.#
      .#.#.
      #.#.#`),
    tx: 2,
    ty: -1,
  }).mapInstances;
  // The map covers 120 to 420 across and -60 to 120 down, so some colliders start outside it.
  // Where nothing is touched, both sides are undefined.
  for (let x = 60; x < 480; x += 35) {
    for (let y = -100; y < 160; y += 35) {
      const collider = createColliderBox(x, y, 70, 50, 0, 0, 0.3);
      expect(map.firstWallHit(collider)).toBe(map.blocks.find((wall) => collider.collides(wall)));
    }
  }
});

test("a map without its code layer or code tiles says which file it is", () => {
  expect(() => worldOf({ ...mapOf("."), layers: [] })).toThrow('test: no layer "type"');
  expect(() => worldOf({ ...mapOf("."), tilesets: [] })).toThrow('test: no tile set "tiles.png"');
});
