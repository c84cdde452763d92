/*
 * Checks which moves the ground of a level offers and how routes are found over them, on maps
 * drawn as text with one character a tile and a blank or line break between rows. The first tests
 * list the edges of small graphs with their costs. The later ones search: walking routes are held
 * against a plain calculation on a seeded map, and the heap and the flying search are tried on
 * their own. Each test builds what it needs, so their order doesn't matter.
 */
import { describe, expect, test } from "vitest";
import { seededRandom } from "../../common/random.ts";
import type { Ground } from "../level/Ground.ts";
import { groundOf, mapOf, objectLayer, properties } from "../testing/ground.ts";
import { AStar } from "./AStar.ts";
import { BinaryHeap } from "./BinaryHeap.ts";
import type { Edge } from "./Graph.ts";
import { EdgeType, makeNodeID } from "./Graph.ts";
import { RouteCache } from "./RouteCache.ts";

const tile = ({ x, y }: { x: number; y: number }) => `${x},${y}`;

/** All moves that are no steps, each as "from > to: cost". */
const jumps = ({ graph }: Ground) =>
  graph.nodes
    .flatMap(({ edges }) => edges)
    .filter(({ type }) => type === EdgeType.Jump)
    .map(({ start, end, cost }) => `${tile(start)} > ${tile(end)}: ${Math.round(cost * 100) / 100}`);

describe("ways between platforms", () => {
  // A row down costs 4 here and a row up 20, so three rows come to 12 and 60. In the last case the
  // drop from row 0 ends at row 1, while the jump from row 2 passes that plank and pays 40 for two
  // rows.
  test.each([
    ["up and down a plank three rows above", "= . . #", ["0,0 > 0,3: 12", "0,3 > 0,0: 60"]],
    ["only down from four rows", "= . . . #", ["0,0 > 0,4: 16"]],
    ["none through solid ground", "# . . #", []],
    [
      "down to the next one alone, up also to the one after it",
      "= = #",
      ["0,0 > 0,1: 4", "0,1 > 0,0: 20", "0,1 > 0,2: 4", "0,2 > 0,0: 40", "0,2 > 0,1: 20"],
    ],
  ])("%s", (_, column, expected) => {
    expect(jumps(groundOf(column))).toEqual(expected);
  });

  test("along links drawn on the map, dearer downwards; ends in the air count for nothing", () => {
    const links = objectLayer("navigations", [
      {
        x: 30,
        y: 120,
        polyline: [
          { x: 0, y: 0 },
          { x: 60, y: -120 },
          { x: 999, y: 0 },
        ],
      },
      {
        x: 30,
        y: 60,
        polyline: [
          { x: 0, y: 0 },
          { x: 60, y: 0 },
        ],
      },
    ]);
    const ground = groundOf(mapOf(".# .. #.", links));
    // The link spans 60 pixels across and 120 up, about 2.236 tiles of 60. Upwards that is 22.36
    // at 10 a tile, downwards 33.54 at 15. The second link has both ends in the empty middle row,
    // so it adds no edge.
    expect(jumps(ground)).toEqual(["1,0 > 0,2: 33.54", "0,2 > 1,0: 22.36"]);
  });

  test("steps along a platform, to the right first", () => {
    const { nodes } = groundOf("====").graph;
    expect(nodes.map(({ edges }) => edges.map(({ end, cost }) => `${end.x}:${cost}`))).toEqual([
      ["1:10"],
      ["2:10", "0:10"],
      ["3:10", "1:10"],
      ["2:10"],
    ]);
  });

  test.each([
    ["side by side", 0, ["1,1 > 2,1: 10", "2,1 > 1,1: 10"]],
    ["at different heights", -4, ["1,1 > 2,-3: 10", "2,-3 > 1,1: 15"]],
  ])("through the exits of two rooms %s", (_, ty, expected) => {
    const exit = (side: string, x: number) =>
      objectLayer("navigations", [{ x, y: 60, point: true, properties: properties({ side }) }]);
    // `tx` and `ty` shift the second room in tiles: its column 0 becomes 2, and with -4 its floor
    // in row 1 becomes -3.
    const ground = groundOf(
      {
        map: mapOf(".. ##", exit("right1", 100)),
        links: [{ srcSide: "right", srcIndex: 0, dstMapIndex: 1, dstSide: "left", dstIndex: 0 }],
      },
      { map: mapOf(".. ##", exit("left1", 20)), tx: 2, ty },
    );
    // Keeps the edges that have exactly one end left of column 2, where the rooms meet. `<` binds
    // closer than `!==`, so two yes-or-no answers are compared.
    const between = ground.graph.nodes
      .flatMap(({ edges }) => edges)
      .filter(({ start, end }) => start.x < 2 !== end.x < 2)
      .map(({ start, end, cost }) => `${tile(start)} > ${tile(end)}: ${cost}`);
    expect(between).toEqual(expected);
  });
});

/** Planks scattered over a tall map with a floor. */
function scattered(seed: number): string {
  const next = seededRandom(seed);
  const rows = Array.from({ length: 20 }, () => {
    const row = Array(30).fill(".");
    // The end is drawn apart from the start and is itself left out: 5 and 9 fill columns 5 to 8,
    // while 9 and 5 fill nothing. So a row can have fewer than three planks.
    for (let i = 0; i < 3; i++) row.fill("=", Math.floor(next() * 28), Math.floor(next() * 30));
    return row.join("");
  });
  return [...rows, "#".repeat(30)].join("\n");
}

/** Cheapest cost from a node to every other, by trying all edges until nothing changes. */
function costsFrom(ground: Ground, start: number): Map<number, number> {
  const costs = new Map([[start, 0]]);
  for (let changed = true; changed; ) {
    changed = false;
    for (const { edges } of ground.graph.nodes) {
      for (const edge of edges) {
        // A node not reached yet counts as infinitely far, so its edges fail the next check and
        // wait for a later round.
        const cost = (costs.get(edge.start.id) ?? Number.POSITIVE_INFINITY) + edge.cost;
        if (cost >= (costs.get(edge.end.id) ?? Number.POSITIVE_INFINITY)) continue;
        costs.set(edge.end.id, cost);
        changed = true;
      }
    }
  }
  return costs;
}

test("every route is connected and as cheap as can be, also when asked for again", () => {
  const ground = groundOf(scattered(3));
  const { graph } = ground;
  const routes = new RouteCache(graph);
  // Both lists are reused for all pairs, so a search must also clear what the last one left: an
  // old route would fail the check for an unreachable end.
  const [path, again]: [Edge[], Edge[]] = [[], []];
  for (const start of graph.nodes.filter((_, i) => i % 37 === 0)) {
    const costs = costsFrom(ground, start.id);
    for (const end of graph.nodes.filter((_, i) => i % 11 === 0)) {
      AStar.search(path, graph, start, end);
      let [at, cost] = [start, 0];
      for (const edge of path) {
        // Compares the node objects themselves, so each edge has to begin at the very node where
        // the last one ended.
        expect(edge.start).toBe(at);
        at = edge.end;
        cost += edge.cost;
      }
      // The first node is in both samples, which covers a search from a node to itself. `costs`
      // holds it at 0, yet its route must be empty.
      const isReachable = start !== end && costs.has(end.id);
      expect(path.length > 0).toBe(isReachable);
      if (isReachable) expect([at.id, cost]).toEqual([end.id, costs.get(end.id)]);
      // The second round repeats the question, so an answer kept from the first has to be the same
      // route.
      for (let i = 0; i < 2; i++) {
        routes.search(again, start, end);
        expect(again).toEqual(path);
      }
    }
  }
});

test("a route starts and ends on the ground", () => {
  const ground = groundOf("... ===");
  // Both points have to lie on the floor's upper edge, at 60. An end at 30 hangs in the air and
  // gives no route.
  const to = (y: number) => ground.search([], { x: 30, y: 60 }, { x: 150, y }).map(({ end }) => end.id);
  expect(to(60)).toEqual([makeNodeID(1, 1), makeNodeID(2, 1)]);
  expect(to(30)).toEqual([]);
});

test("a heap hands out the lowest score first, whatever happened to the others", () => {
  const heap = new BinaryHeap<{ score: number; heapIndex: number }>(({ score }) => score);
  const next = seededRandom(5);
  const items = Array.from({ length: 50 }, () => ({ score: Math.floor(next() * 30), heapIndex: 0 }));
  for (const item of items) heap.push(item);
  // `splice` also takes these 15 out of `items`, which leaves the 35 that the heap should still
  // hold.
  for (const item of items.splice(10, 15)) heap.remove(item);
  for (const item of items.slice(0, 5)) {
    // The score changes first, and `rescore` then moves the item to its new place. Scores only
    // fall here.
    item.score -= 20;
    heap.rescore(item);
  }
  const out = Array.from({ length: heap.size }, () => heap.pop()!.score);
  expect(out).toEqual(items.map(({ score }) => score).sort((a, b) => a - b));
  expect(heap.pop()).toBeUndefined();
});

test("a flying route goes round walls without cutting their corners", () => {
  const way = (plan: string) => groundOf(plan).flyingSearch([], { x: 30, y: 30 }, { x: 210, y: 30 }).map(tile);
  // From 0,1 a slanted step to 1,2 would cut the corner of the wall at 1,1, so the route goes down
  // to 0,2 first. The last step, from 2,1 to 3,0, has free tiles on both sides and may be slanted.
  expect(way(".#.. .#.. =...")).toEqual(["0,0", "0,1", "0,2", "1,2", "2,2", "2,1", "3,0"]);
  expect(way(".#.. .#.. .#..")).toEqual([]);
});
