/*
 * Measures route finding, collision queries and tile drawing on generated levels. The rooms, the
 * walks, the boxes and the tiles all draw from one seeded generator, so the order in which they
 * are made decides what they look like, and changing it makes new figures incomparable with old
 * ones. Routes and queries share one ground made of linked rooms, while the tiles get a map of
 * their own. The console, the random source and the clock are reset at the end even if a
 * measurement throws.
 */
import createGraph from "ngraph.graph";
import { aStar } from "ngraph.path";
import { Texture, TextureSource } from "pixi.js";
import { seededRandom, setRandomSource } from "../src/common/random.ts";
import { clock } from "../src/engine/Clock.ts";
import { loader } from "../src/engine/Loader.ts";
import { Node } from "../src/engine/Node.ts";
import { BattleUnitSlot } from "../src/world/actor/slots.ts";
import { CollisionTags } from "../src/world/collision/CollisionTags.ts";
import { createColliderBox } from "../src/world/collision/createColliderBox.ts";
import { GameTools } from "../src/world/kinematics/GameTools.ts";
import type { Ground } from "../src/world/level/Ground.ts";
import type { RoomLink } from "../src/world/map/RoomLink.ts";
import type { TiledLayer, TiledMap } from "../src/world/map/tiled.ts";
import { AStar, defaultHeuristic } from "../src/world/path/AStar.ts";
import type { Edge, GraphNode } from "../src/world/path/Graph.ts";
import { groundOf, mapOf, objectLayer, properties, worldOf } from "../src/world/testing/ground.ts";
import { PlainActor } from "../src/world/testing/PlainActor.ts";
import { plainUnit } from "../src/world/testing/plainUnit.ts";
import { medianTime } from "./measure.ts";
import type { Measurement } from "./run.ts";

const ROOMS = 15;
const WIDTH = 120;
const HEIGHT = 60;
const PLANKS = 260;
const RUNS = 15;

const next = seededRandom(9);
const below = (limit: number) => Math.floor(next() * limit);

/** A room full of planks over a floor that leads through both its sides. */
function room(): TiledMap {
  const rows = Array.from({ length: HEIGHT - 1 }, () => Array(WIDTH).fill("."));
  for (let i = 0; i < PLANKS; i++) {
    // Planks lie in every third row from 3 to 54 and are 3 to 7 tiles long. The latest start is
    // 105, so a plank ends by tile 112 of 120. Planks that overlap merge.
    const [row, start] = [3 + 3 * below(HEIGHT / 3 - 2), below(WIDTH - 14)];
    rows[row].fill("=", start, start + 3 + below(5));
  }
  // Rows are 60 pixels high and the floor is row 59, so the exits sit on its upper edge at y =
  // 3540.
  const exit = (side: string, x: number) => ({
    x,
    y: (HEIGHT - 1) * 60,
    point: true,
    properties: properties({ side }),
  });
  const exits = objectLayer("navigations", [exit("left1", 10), exit("right1", WIDTH * 60 - 10)]);
  return mapOf([...rows.map((row) => row.join("")), "#".repeat(WIDTH)].join("\n"), exits);
}

const rooms = Array.from({ length: ROOMS }, (_, i) => {
  // Each room leads from its right side to the left side of the next one, and the last leads
  // nowhere. `tx` counts tiles: room 2 begins at 240.
  const link: RoomLink = { srcSide: "right", srcIndex: 0, dstMapIndex: i + 1, dstSide: "left", dstIndex: 0 };
  return { map: room(), tx: i * WIDTH, links: i + 1 < ROOMS ? [link] : [] };
});

function measurePaths(ground: Ground): Measurement[] {
  const { nodes } = ground.graph;
  const platforms = ground.mapInstances.reduce((sum, { platforms_ }) => sum + platforms_.length, 0);
  // The same nodes and edges are copied into ngraph, with the cost as the data of the link, so
  // that both searches solve the same problem.
  const graph = createGraph<GraphNode, number>();
  for (const node of nodes) graph.addNode(node.id, node);
  for (const { edges } of nodes) for (const { start, end, cost } of edges) graph.addLink(start.id, end.id, cost);
  const finder = aStar(graph, {
    oriented: true,
    distance: (_from, _to, link) => link.data,
    // Sharing the heuristic keeps the comparison to the searches themselves.
    heuristic: (from, to) => defaultHeuristic(from.data, to.data),
  });

  // Walks across about two screens.
  const pairs = Array.from({ length: 200 }, () => {
    const start = nodes[below(nodes.length)];
    // Node positions are in tiles, so the end is less than 50 tiles away sideways and less than 20
    // up or down. The start itself always qualifies, so `near` is never empty, and a walk may end
    // where it begins.
    const near = nodes.filter(({ x, y }) => Math.abs(x - start.x) < 50 && Math.abs(y - start.y) < 20);
    return [start, near[below(near.length)]] as const;
  });
  const path: Edge[] = [];
  const own = medianTime(RUNS, () => {
    for (const [start, end] of pairs) AStar.search(path, ground.graph, start, end);
  });
  const other = medianTime(RUNS, () => {
    for (const [start, end] of pairs) finder.find(start.id, end.id);
  });
  const [start, end] = [nodes[0], nodes.at(-1)!];
  const again = medianTime(RUNS, () => {
    // With 1000 searches in a run, its milliseconds equal the microseconds of one search. Nodes
    // are in tiles and `search` takes pixels, hence the factor of 60.
    for (let i = 0; i < 1000; i++)
      ground.search(path, { x: start.x * 60, y: start.y * 60 }, { x: end.x * 60, y: end.y * 60 });
  });
  // Rebuilding comes last, so the searches above all use the graph from which `nodes` was taken.
  const build = medianTime(5, () => ground.buildGraph(ground.mapInstances));
  return [
    { name: `graph of ${platforms} platforms, ${nodes.length} tiles`, value: build, unit: "ms" },
    { name: "route across two screens", value: own / pairs.length, unit: "ms", baseline: other / pairs.length },
    { name: "the same route again, through the whole level", value: again, unit: "µs" },
  ];
}

/** Half of the queries ask for ground and enemies, as projectiles do, the others for all that a blow hits. */
function measureQueries(ground: Ground): Measurement {
  // Positions fall between 600 and 3599 across and between 1200 and 3199 down, which packs actors
  // and boxes closely enough to meet.
  const at = () => [600 + below(3000), 1200 + below(2000)] as const;
  const actors = Array.from({ length: 100 }, (_, i) => {
    const actor = new PlainActor(ground, ...at());
    actor.add(BattleUnitSlot, { unit: plainUnit({ camp: 1 + (i % 2), data: actor }) });
    // The tag has to agree with the camp: even actors are in camp 1 with `SelfCamp`, odd ones in
    // camp 2 with `OtherCamp`, fifty of each.
    actor.body.tag |= i % 2 ? CollisionTags.OtherCamp : CollisionTags.SelfCamp;
    return actor;
  });
  const boxes = (count: number, size: number) =>
    Array.from({ length: count }, () => {
      const body = createColliderBox(...at(), size, size / 2, 0.5, 0.5, next());
      body.data = actors[below(100)];
      body.tag = CollisionTags.ProjectileOtherCamp;
      return body;
    });
  // The projectiles are boxes wrapped in an object with a `body`. They stay where they are, while
  // the shots and blows ask about them and the actors.
  const projectiles = boxes(60, 40).map((body) => ({ body }));
  const world = { level: ground, actors, projectiles, getMainHeroActor: () => actors[0] };
  const [shots, blows] = [boxes(100, 40), boxes(100, 260)];
  const { Platform, Wall, OtherCampActor, ProjectileOtherCamp } = CollisionTags;
  const flags = Platform | Wall | OtherCampActor | ProjectileOtherCamp;
  const hit: PlainActor[] = [];
  const value = medianTime(101, () => {
    for (const shot of shots) {
      // Every box moves by a pixel before its query, so no run repeats the positions of the run
      // before.
      shot.x += 1;
      GameTools.queryFirstCollider(world, shot, flags);
    }
    for (const blow of blows) {
      blow.x += 1;
      GameTools.queryCollideActors(hit, actors, blow, OtherCampActor);
    }
  });
  return { name: "200 collision queries among 100 actors and 60 projectiles", value, unit: "ms" };
}

/** Ten full layers with four pictures. The camera moves on by a tile every frame, or stands still. */
function measureTiles(): Measurement[] {
  const map = mapOf(`${".".repeat(WIDTH)} `.repeat(HEIGHT));
  for (let i = 0; i < 4; i++) {
    const image = `bench${i}.png`;
    // The blank sheet is put into the loader under the name that the tileset uses, so no file is
    // needed.
    loader.put(image, new Texture({ source: new TextureSource({ width: 960, height: 960 }) }));
    map.tilesets.push({
      firstgid: 400 + i * 256,
      image,
      imagewidth: 960,
      imageheight: 960,
      columns: 16,
      tilecount: 256,
    });
  }
  // A sheet has 16 × 16 = 256 tiles of 60 pixels, and the id ranges follow each other without
  // overlap. Picture 2 covers the ids 912 to 1167, and every place of a layer gets a random one of
  // them.
  const layer = (picture: number): TiledLayer => ({
    type: "tilelayer",
    name: "art",
    visible: true,
    width: WIDTH,
    height: HEIGHT,
    data: Array.from({ length: WIDTH * HEIGHT }, () => 400 + picture * 256 + below(256)),
  });
  map.layers.push(...[0, 1, 1, 2, 2, 3, 3, 0, 0, 1].map(layer));
  const world = worldOf(map);
  const root = new Node();
  root.scale.set(0.7);
  world.root = root;
  world.graphicRoot = root.addChild(new Node());
  let frame = 0;
  const move = () => {
    // The pivot moves on by 60 pixels, one tile, from 2500 to 4240 and jumps back after 30 frames,
    // so the camera stays within the map.
    root.pivot.set(2500 + (frame++ % 30) * 60, 1800);
    world.tick();
  };
  const moving = medianTime(101, move);
  const standing = medianTime(101, () => world.tick());
  // Children scaled to zero show nothing and aren't counted.
  const draws = world.graphicRoot.draw.children.filter(({ scale }) => scale.x !== 0).length;
  // The memory of typed arrays lies outside the JavaScript heap, so `arrayBuffers` shows it where
  // `heapUsed` would not.
  const before = process.memoryUsage().arrayBuffers;
  for (let i = 0; i < 300; i++) move();
  return [
    { name: "ten layers in view, the camera moving on by a tile", value: moving, unit: "ms" },
    { name: "ten layers in view, the camera at rest", value: standing * 1000, unit: "µs" },
    { name: "draws for them", value: draws, unit: "draws" },
    { name: "new buffers in 300 frames", value: (process.memoryUsage().arrayBuffers - before) / 1024, unit: "KB" },
  ];
}

export default async function ground(): Promise<Measurement[]> {
  const { log } = console;
  console.log = () => {};
  // Code that uses the common random source now draws from the same seeded sequence and repeats
  // itself as well.
  setRandomSource(next);
  try {
    const level = groundOf(...rooms);
    return [...measurePaths(level), measureQueries(level), ...measureTiles()];
  } finally {
    console.log = log;
    setRandomSource();
    clock.reset();
  }
}
