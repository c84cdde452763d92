/*
 * Builds worlds from small outlines and checks the order of the rooms, the maps they get and how
 * they lie together. The outlines, the table rows and the one map file are made up here and served
 * by a headless host, so the real loading and placing code runs on known data.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { HeadlessHost } from "../../../engine/HeadlessHost.ts";
import { setHost } from "../../../engine/Host.ts";
import { loader } from "../../../engine/Loader.ts";
import { mapOf } from "../../testing/ground.ts";
import { useRows } from "../../testing/rows.ts";
import { TMXWorld } from "../TMXWorld.ts";
import { RandomWorldGenerator } from "./RandomWorldGenerator.ts";

const row = (id: number, exits: object) => ({
  id,
  mapId: 7,
  file: "room",
  tileNumX: 4,
  tileNumY: 3,
  leftExits: [],
  rightExits: [],
  bottomExits: [],
  topExits: [],
  ...exits,
});

/**
 * Exits are pairs of tile x and y, so the right side has two: (3, 1) and (3, 0).
 */
const hall = { leftExits: [0, 1], rightExits: [3, 1, 3, 0], topExits: [1, 0], bottomExits: [2, 2] };

let clearRows: () => void;
let host: HeadlessHost;

beforeEach(() => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  // Row 13 has the tags of row 11 in another order and must not match "hall&big". Map 2 opens only
  // to the left, so an end room has to hang on a right exit.
  clearRows = useRows({
    map: [row(1, hall), row(2, { leftExits: [0, 1] })],
    storyInstance: [
      { id: 11, tags: ["hall", "big"], mapId: 1 },
      { id: 12, tags: ["end"], mapId: 2 },
      { id: 13, tags: ["big", "hall"], mapId: 2 },
    ],
  });
  setHost((host = new HeadlessHost()));
  // Both map rows name this same file.
  host.files.set("dynamic/datas/map/7/room.json", JSON.stringify(mapOf("...... ......")));
});

afterEach(() => {
  vi.restoreAllMocks();
  clearRows();
  for (const path of ["world.opml", "dynamic/datas/map/7/room.json"]) loader.release(path);
});

const room = (tags: string, ...children: string[]) => `<outline text="${tags}">\n${children.join("\n")}</outline>`;

/**
 * The outer room "all" is only a wrapper: `loadRoom` drops it and takes its children as the main
 * path.
 */
const read = (...rooms: string[]) => {
  host.files.set("world.opml", `<opml><body>${room("all", ...rooms)}</body></opml>`);
  return RandomWorldGenerator.loadRoom("world.opml");
};

test("rooms of the top level follow each other, before the branches of the first", async () => {
  const first = await read(room("A", room("a1"), room("a2")), room("B", room("b1")), room("C"));
  // B goes in front of a1 and a2, and C in front of b1, so listing each room before its children
  // follows the main path first.
  expect(first.flatten().map(({ tags }) => tags.tagString)).toEqual(["A", "B", "C", "b1", "a1", "a2"]);
});

test("every room gets a map of its tags and lies at its parent's exit, none over another", async () => {
  // Maps, exits and their order are drawn at random, so one round would prove little.
  for (let i = 0; i < 20; i++) {
    const first = await read(room("hall & big", room("end")), room("hall&big"), room("hall&big"), room("end"));
    const world = new TMXWorld(true);
    await RandomWorldGenerator.generate(world, first);
    const rooms = first.flatten();
    // The fourth room is the end of the main path, the fifth the branch of the first room. The
    // spaces around "&" in the first room's tags are trimmed away.
    expect(world.mapInstances.map(({ mapCFG }) => mapCFG!.id)).toEqual([1, 1, 1, 2, 2]);
    expect(rooms.map(({ instanceCFG }) => instanceCFG!.id)).toEqual([11, 11, 11, 12, 12]);
    for (const a of rooms) {
      for (const b of rooms) if (a !== b) expect(a.overlaps(b.mapCFG!, b.tx, b.ty)).toBe(false);
      for (const exit of a.leaveExits) {
        const child = exit.dstRoom!;
        const dx = child.tx + child.entranceExit!.tx - (a.tx + exit.tx);
        const dy = child.ty + child.entranceExit!.ty - (a.ty + exit.ty);
        // The two exits of a link lie on neighbouring tiles, one step apart along a single axis.
        expect(Math.abs(dx) + Math.abs(dy)).toBe(1);
      }
    }
    loader.release("world.opml");
  }
});

test("an outline that no maps can fit fails within reason", async () => {
  const many = Array.from({ length: 12 }, () => room("hall&big"));
  // This end room needs two open sides, one for its entrance and one for its child, but map 2 has
  // one. Every attempt fails, and the limit on tries keeps the search through the twelve halls
  // short.
  const first = await read(...many, room("end", room("end")));
  await expect(RandomWorldGenerator.generate(new TMXWorld(true), first)).rejects.toThrow("generate world failed.");
});
