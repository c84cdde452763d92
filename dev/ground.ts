// The sample maps to walk about in: ?map=1101 or ?random=401. Arrow keys or a click move the figure, up jumps, down
// drops, Shift dashes, L shows platforms and ways.
import { gamesetting } from "../data/settings/gamesetting.ts";
import { ConfigJsonCtrl } from "../src/config/ConfigJsonCtrl.ts";
import { DB } from "../src/config/DB.ts";
import { clock } from "../src/engine/Clock.ts";
import { keyboard } from "../src/engine/keyboard.ts";
import { Node } from "../src/engine/Node.ts";
import type { SkeletonTemplate } from "../src/engine/skeleton/SkeletonTemplate.ts";
import "../src/engine/skeleton/skeletons.ts";
import { GG } from "../src/common/GameGlobal.ts";
import { coLoad } from "../src/common/loadRes.ts";
import { stage } from "../src/engine/Stage.ts";
import type { Touch } from "../src/engine/Touch.ts";
import { ActorInputType } from "../src/world/actor/ActorInput.ts";
import { NavigationComp } from "../src/world/actor/NavigationComp.ts";
import { Facing } from "../src/world/Consts.ts";
import { KinematicComp } from "../src/world/kinematics/KinematicComp.ts";
import { LandKinematicComp } from "../src/world/kinematics/LandKinematicComp.ts";
import { makeLevel } from "../src/world/level/backdrop.ts";
import { FindPlatformDir } from "../src/world/level/Ground.ts";
import { MapRecords } from "../src/world/map/MapRecords.ts";
import { RandomWorldGenerator } from "../src/world/map/random/RandomWorldGenerator.ts";
import { TMXMapResourceCache } from "../src/world/map/TMXMapResourceCache.ts";
import { TMXWorld } from "../src/world/map/TMXWorld.ts";
import { PressKey } from "../src/world/PressKey.ts";
import { EdgeType } from "../src/world/path/Graph.ts";
import { PlainActor } from "../src/world/testing/PlainActor.ts";
import { openPage } from "./open.ts";

// The width is fixed at 1440 and the height follows the shape of the window: 1600 by 900 gives
// 1440 by 810.
await openPage(1440, (1440 * innerHeight) / innerWidth);
GG.Setting = gamesetting;
const parameters = new URLSearchParams(location.search);
const outline = parameters.get("random");
await ConfigJsonCtrl.asyncLoadJson();

/**
 * Fills a world either with rooms generated from an outline or with a single map placed at 0, 0.
 * The tables must be loaded before, as the single map is looked up in `DB.MapJson`.
 */
async function placeMaps(): Promise<TMXWorld> {
  const world = new TMXWorld(outline !== null);
  if (outline) {
    await RandomWorldGenerator.generate(
      world,
      await RandomWorldGenerator.loadRoom(`dynamic/datas/map/random/${outline}.opml`),
    );
    return world;
  }
  const row = DB.MapJson.get(Number(parameters.get("map") ?? 1001))!;
  const maps = await TMXMapResourceCache.asyncBatchLoad([`dynamic/datas/map/${row.mapId}/${row.file}.json`]);
  if (!maps) throw new Error("No such map. Run npm run data first.");
  world.pushMap(row, undefined, maps[0], 0, 0);
  return world;
}

// ---- the level

const world = await placeMaps();
const level = makeLevel(world, world.mapInstances[0].mapCFG!);
/**
 * Tiles, lines and figure are added in drawing order, the figure last and so on top. They share
 * `root`, so moving and scaling that one node works as the camera for all three.
 */
const back = stage.addChild(new Node());
const root = back.addChild(new Node());
const tiles = root.addChild(new Node());
const lines = root.addChild(new Node());
const figure = root.addChild(new Node());
lines.visible = parameters.has("lines");
level.setRoot({} as never, root, tiles);

const records = new MapRecords();
for (const object of level.mapObjects) records.add(level, object);

const colors = { [EdgeType.Walk]: "#ffffff88", [EdgeType.Jump]: "#ffd24a66" };
for (const map of level.mapInstances) {
  for (const { rect, y } of map.platforms_) lines.draw.line(rect.x, y, rect.right, y, "#58e08a", 4);
}
for (const { edges } of level.graph.nodes) {
  for (const { type, start, end } of edges) {
    // Graph nodes count in tiles of 60. The extra 30 moves a line to the middle of its tile: tile
    // 3 becomes 180, drawn at 210.
    const [x0, y0, x1, y1] = [start.x, start.y, end.x, end.y].map((tile) => tile * 60);
    if (type === EdgeType.Jump) lines.draw.line(x0 + 30, y0, x1 + 30, y1, colors[type], 2);
  }
}
for (const { x, y, type, id, mapIndex, width, height, properties } of level.mapObjects) {
  if (!type) continue;
  // Objects are placed relative to their own map, whose offset is in tiles. With tx = 10 an object
  // at x = 50 is drawn at 650.
  const { tx, ty } = level.mapOfIndex(mapIndex)!;
  const [left, top] = [x + tx * 60, y + ty * 60];
  // An object without a width is a point and gets a small circle in place of a frame.
  if (width) lines.draw.rect(left, top, width, height, undefined, "#ff8c6a", 2);
  else lines.draw.circle(left, top, 5, "#ff8c6a");
  lines.draw.text(`${type} ${properties?.[0]?.value ?? id}`, left + 6, top - 22, "15px Game", "#ffffff");
}

// ---- the figure

const port = records.ports[0] ?? { x: 200, y: 200 };
const actor = new PlainActor(level, port.x, port.y);
const kinematic = actor.add(KinematicComp, new LandKinematicComp(actor));
const navigation = actor.add(NavigationComp, new NavigationComp(actor));
const template = await coLoad<SkeletonTemplate>("dynamic/datas/skin/swordsman/swordsman_1.sk");
const looks = figure.addChild(template!.build());
looks.play("idle", true);

function animate() {
  const { dashing, jumping, falling, running } = kinematic;
  // The order decides when several states hold at once: dashing beats falling, falling beats
  // jumping, and jumping beats running.
  const next = dashing ? "dash" : falling ? "fall" : jumping ? "jump_1" : running ? "run" : "idle";
  // Played only on a change, since starting it in every frame would hold it at its beginning. The
  // jump is the one animation that does not loop.
  if (looks.animation !== next) looks.play(next, next !== "jump_1");
}

const ask = (type: ActorInputType) => actor.inputs.getInput(type);
const [jump, drop, dash, show] = [38, 40, 16, 76].map((code) => new PressKey(code));
const LEFT = 37;
const RIGHT = 39;

function steer() {
  // Left and right together cancel out to 0. Then nothing is asked for, and a walk begun by a
  // click goes on.
  const way = Number(keyboard.isDown(RIGHT)) - Number(keyboard.isDown(LEFT));
  if (way !== 0) {
    // A key takes over from a walk begun by a click, which would otherwise go on steering the
    // figure.
    navigation.stop();
    ask(ActorInputType.Move).Move(way > 0 ? Facing.Right : Facing.Left);
  }
  if (jump.tick().isPress) ask(ActorInputType.Jump).Jump();
  if (drop.tick().isPress) ask(ActorInputType.Fall).Fall();
  if (dash.tick().isPress) {
    // `facing` serves as a sign here and as `scaleX` below, so it has to be 1 or -1. From x = 500
    // facing right, the dash aims at 800.
    ask(ActorInputType.Dash).Dash(actor.facing, actor.x + 300 * actor.facing, actor.y, 1600, true, false, true);
  }
  if (show.tick().isPress) lines.visible = !lines.visible;
}

stage.on("click", ({ stageX, stageY }: Touch) => {
  // Undoes the camera's shift and zoom, so that the click is in the same units as the platforms.
  const { x, y } = root.fromStage(stageX, stageY);
  // A click into the ground means its surface.
  const platform = level.getLandPlatform(x, y) ?? level.findPlatformVertical(x, y, FindPlatformDir.Up);
  ask(ActorInputType.Navigation).Navigation(platform, x);
});

const zoom = Number(parameters.get("zoom") ?? 0.8);
/**
 * Keeps a value between two bounds given in either order. They swap when the level is narrower
 * than the view: with a level from 0 to 1000 and half a view of 900, low is 900 and high is 100,
 * and an actor at 500 still gives 500.
 */
const hold = (value: number, low: number, high: number) =>
  Math.max(Math.min(low, high), Math.min(value, Math.max(low, high)));

// The keys are read before the actor is updated, so they count in the same frame. Figure and
// camera follow after the update and use the new position.
clock.everyFrame(actor, () => {
  steer();
  // A long frame counts as 1/30 second at most: after a pause of 200 ms the actor moves on by
  // about 33 ms and not by one great leap.
  const dt = Math.min(clock.delta / 1000, 1 / 30);
  actor.update(dt);
  animate();
  figure.pos(actor.x, actor.y).scaleX = actor.facing;
  const [halfWidth, halfHeight] = [stage.width / 2 / zoom, stage.height / 2 / zoom];
  const { rect } = level;
  const x = hold(actor.x, rect.x + halfWidth, rect.right - halfWidth);
  const y = hold(actor.y - 120, rect.y + halfHeight, rect.bottom - halfHeight);
  // The pivot is put at the middle of the stage below, so the point x, y of the level appears
  // there at any zoom.
  root.pivot.set(x, y);
  root.scale.set(zoom);
  root.pos(stage.width / 2, stage.height / 2);
  level.tick();
  level.updateTransform(dt, x, y, 0, zoom);
});

Object.assign(globalThis, { ground: { actor, kinematic, navigation, level } });
