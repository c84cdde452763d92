/*
 * Checks what TMXWorld draws and when, and how long tile set pictures are kept. Small maps with
 * two made-up pictures go through a real tick, and the tests read the resulting meshes back from
 * the graphic root. The texture cache outlives a single test, so its pictures are put in the
 * loader before each test and let go after it.
 */
import { Texture, TextureSource } from "pixi.js";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { clock } from "../../engine/Clock.ts";
import type { Triangles } from "../../engine/draw/Triangles.ts";
import { loader } from "../../engine/Loader.ts";
import { Node } from "../../engine/Node.ts";
import { mapOf, objectLayer, worldOf } from "../testing/ground.ts";
import { TextureCache } from "./TextureCache.ts";
import type { TMXWorld } from "./TMXWorld.ts";
import type { TiledLayer, TiledMap } from "./tiled.ts";
import { FLIP_HORIZONTAL, FLIP_VERTICAL } from "./tiled.ts";

const [A, B] = [400, 500];

/**
 * Two columns and four tiles on 120 by 120 make tiles of 60 by 60, and A + 3 is the bottom right
 * one.
 */
const tileset = (firstgid: number, image: string) => ({
  firstgid,
  image,
  imagewidth: 120,
  imageheight: 120,
  columns: 2,
  tilecount: 4,
});

const layer = (...data: number[]): TiledLayer => ({
  type: "tilelayer",
  name: "art",
  visible: true,
  width: 3,
  height: 1,
  data,
});

function drawn(...layers: TiledLayer[]): TMXWorld {
  // The tile sets have to be in the map before the world is made, since TMXMapResource picks its
  // pictures in its constructor.
  const map: TiledMap = mapOf("...", ...layers);
  map.tilesets.push(tileset(A, "a.png"), tileset(B, "b.png"));
  const world = worldOf({ map, tx: 2, ty: 1 });
  world.root = new Node();
  world.graphicRoot = new Node();
  world.tick();
  return world;
}

const meshes = (world: TMXWorld) =>
  (world.graphicRoot!.draw.children as Triangles[]).filter((mesh) => mesh.scale.x !== 0);

/** Picture and number of tiles of each draw. */
const draws = (world: TMXWorld) =>
  meshes(world).map(({ texture, geometry }) => {
    // A tile takes six indices, so one place in every six is counted, and a zero there is no tile.
    const tiles = [...geometry.indices].filter((index, i) => i % 6 === 1 && index > 0).length;
    return `${texture.source.label}${tiles}`;
  });

beforeEach(() => {
  vi.spyOn(console, "log").mockImplementation(() => {});
  for (const name of ["a", "b"]) {
    // Twice as fine as the 120 pixels that the tile set states, so the picture gets a resolution
    // of 2.
    loader.put(`${name}.png`, new Texture({ source: new TextureSource({ width: 240, height: 240, label: name }) }));
  }
});
// Clearing comes first, while the log is still silenced, because unloading writes to it.
afterEach(() => {
  TextureCache.clear();
  vi.restoreAllMocks();
});

// In the second case the middle layer adds one tile to the first mesh of a and opens one for b.
// Two open meshes end the sharing, so the last layer starts a new mesh: a2, b2, a1.
test.each<[string, TiledLayer[], string[]]>([
  ["layers of one picture share a draw", [layer(A, A, 0), layer(0, 0, A)], ["a3"]],
  ["a layer with two pictures ends that", [layer(A, 0, 0), layer(A, B, B), layer(A, 0, 0)], ["a2", "b2", "a1"]],
  ["a light layer too", [layer(A, 0, 0), objectLayer("light", []), layer(A, 0, 0)], ["a1", "a1"]],
  ["what is hidden is not drawn", [{ ...layer(A, 0, 0), visible: false }, layer(0, B, 0)], ["b1"]],
])("tiles are drawn in as few goes as their order allows: %s", (_, layers, expected) => {
  expect(draws(drawn(...layers))).toEqual(expected);
});

test("a tile lies at its place, and its flips turn its picture", () => {
  const [mesh] = meshes(drawn(layer(0, A, FLIP_HORIZONTAL + FLIP_VERTICAL + A + 3)));
  const { positions, uvs } = mesh.geometry;
  // Column 1 of a map placed at tile (2, 1) starts at x = (2 + 1) * 60 = 180 and y = 60. The empty
  // cell before it takes no vertices.
  expect([...positions.slice(0, 8)]).toEqual([180, 60, 240, 60, 240, 120, 180, 120]);
  // Half a pixel inwards on all sides.
  const corners = [...uvs.slice(0, 16)].map((share) => Math.round(share * 1200) / 10);
  // Both tiles run clockwise from the top left of their cell. With both flips the second begins at
  // the opposite corner of its picture, 119.5, 119.5.
  expect(corners).toEqual([
    0.5, 0.5, 59.5, 0.5, 59.5, 59.5, 0.5, 59.5, 119.5, 119.5, 60.5, 119.5, 60.5, 60.5, 119.5, 60.5,
  ]);
});

// The state compared between frames holds the range of visible tiles, not the camera, so a shift
// of 2 that uncovers no tile changes nothing. The visibility of layers is part of it and forces a
// redraw.
test("a picture that stands still is not drawn again", () => {
  const world = drawn(layer(A, A, A));
  const redraw = vi.spyOn(world.graphicRoot!.draw, "triangles");
  world.tick();
  world.root!.pivotX = 2;
  world.tick();
  expect(redraw).not.toHaveBeenCalled();
  world.mapInstances[0].res.imap.layers[1].visible = false;
  world.tick();
  expect(draws(world)).toEqual([]);
});

// The camera moves far beyond the preload range, so nothing renews the timestamp. At exactly 10000
// ms the picture stays, as the limit must be exceeded; one more step lets it go. Reading isLoaded
// doesn't count as asking, unlike reading texture.
test("pictures that nobody asks for go after ten seconds and come back with the map", () => {
  const world = drawn(layer(A, 0, 0));
  const picture = TextureCache.getResource("a.png", 120);
  world.root!.pivotX = 1e6;
  clock.run(10_000, 1000);
  world.tick();
  expect(picture.isLoaded).toBe(true);
  clock.step(1);
  world.tick();
  expect(picture.isLoaded).toBe(false);
});

// The failure arrives at once, but the status stays at Loading until the pause of 5000 ms is over,
// which holds back the other 99 calls.
test("a picture that can't be had is asked for again after a while, not in every frame", () => {
  const load = vi.spyOn(loader, "load").mockImplementation((_, arrived) => arrived?.(undefined as never) as never);
  const missing = TextureCache.getResource("missing.png", 120);
  for (let frame = 0; frame < 100; frame++) missing.load();
  expect(load).toHaveBeenCalledOnce();
  clock.run(6000, 1000);
  missing.load();
  expect(load).toHaveBeenCalledTimes(2);
});

// After index 0 has gone, 1 and 2 remain, and the new map gets 1 + 2 = 3. The number of maps would
// give 2 a second time.
test("a map that comes after another has gone has an index of its own", () => {
  const world = worldOf(...["###", "###", "###"].map((plan) => mapOf(plan)));
  const [first] = world.mapInstances;
  const { res } = first;
  world.popMap(first);
  world.pushMap(undefined, undefined, res, 0, 0);
  expect(world.mapInstances.map(({ index }) => index)).toEqual([1, 2, 3]);
});
