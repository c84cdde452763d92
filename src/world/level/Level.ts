import type { Rectangle } from "pixi.js";
import { assert } from "../../common/assert.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { SmallMap } from "../../common/names/SmallMap.ts";
import { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import type { MapInstance } from "../map/MapInstance.ts";
import type { TMXWorld } from "../map/TMXWorld.ts";
import type { TiledLayer, TiledObject } from "../map/tiled.ts";
import { BattleAreaLock } from "./BattleAreaLock.ts";
import { Doors } from "./Doors.ts";
import type { XY } from "./Ground.ts";
import { Ground } from "./Ground.ts";
import type { GroundWorld } from "./GroundWorld.ts";
import type { MiddleLayer } from "./MiddleLayer.ts";
import type { MapMark } from "./mapObjects.ts";
import { makeGlobalID, makeMapObject, propertyFlag, propertyNumber, propertyText } from "./mapObjects.ts";

// Draw order beside the world's root, which lies in front.
const FAR_BACKGROUND = -999;
const FAR_EFFECTS = -998;

/** The ground of one world with all that stands behind it and on it: backgrounds, map objects, doors, battle areas. */
export class Level extends Ground {
  /** Objects of all object layers: maps by index, layers and objects in file order. */
  mapObjects: MapMark[] = [];
  /** Local ids of spawners by map index, in the order in which they act. */
  spawners: Record<number, number[]> = {};
  /** Those whose monsters are drawn in front. */
  spawnersTop: Record<number, number[]> = {};
  /** Where the camera is held. */
  fixRect?: Rectangle = undefined;
  middleMapEffCon?: Node = undefined;
  farMapEffCon?: Node = undefined;

  /** Its world has been left. Whoever waits for something asks this before he goes on. */
  destroyed = false;
  /** The world that stands on this level, once it has its nodes. */
  world?: GroundWorld = undefined;
  private root: Node;
  private readonly middleOffsets: number[];
  private readonly doors = new Doors(this);
  private readonly battleLock = new BattleAreaLock(this);

  constructor(
    tmxWorld: TMXWorld,
    /** The far background. */
    public farBg?: Node,
    /** Parallax layers, the farthest first. */
    public middles?: MiddleLayer[],
    /** How fast each layer drifts by itself, in pixels per second. */
    private readonly middleSpeeds: readonly number[] = [],
  ) {
    super(tmxWorld);
    this.middleOffsets = middleSpeeds.map(() => 0);
    this.collectMapObjects();
    this.broadcast();
    this.buildGraph(this.mapInstances);
  }

  private broadcast() {
    const mapCFG = this.getFirstMapInstance().mapCFG;
    if (!mapCFG) return;
    E.eventParam(SmallMap.Evt.GET_MAP_INFOS, this, mapCFG.id, this.width, this.height);
    E.eventParam(Evt.SOUND_PLAY, this, mapCFG.bgm);
  }

  // ---- map objects

  private collectMapObjects() {
    for (const instance of this.mapInstances) {
      for (const layer of instance.res.imap.layers) {
        if (layer.type !== "objectgroup") continue;
        for (const obj of layer.objects) {
          this.mapObjects.push(makeMapObject(instance.index, obj));
          this.setSpawnPointInfo(layer, instance, obj);
        }
      }
    }
  }

  private setSpawnPointInfo({ name }: TiledLayer, { index }: MapInstance, obj: TiledObject) {
    if (name !== "spawners" && name !== "spawnersTop") return;
    const id = propertyNumber(obj, "id");
    (this.spawners[index] ??= []).push(id);
    if (name === "spawnersTop") (this.spawnersTop[index] ??= []).push(id);
  }

  static makeGlobalID = makeGlobalID;

  getProperty(obj: TiledObject, name: string): string {
    return propertyText(obj, name);
  }
  getPropertyNumber(obj: TiledObject, name: string): number {
    return propertyNumber(obj, name);
  }
  getPropertyBool(obj: TiledObject, name: string): boolean {
    return propertyFlag(obj, name);
  }

  /** The object's place in the world, if its map has this index. */
  getMapObjectWorldPosWithMapIndex(out: XY, obj: XY, mapIndex: number): XY {
    const map = assert(this.mapOfIndex(mapIndex), `the level has no map ${mapIndex}`);
    out.x = obj.x + map.x;
    out.y = obj.y + map.y;
    return out;
  }

  getMapObjectWorldPos(out: XY, obj: MapMark): XY {
    return this.getMapObjectWorldPosWithMapIndex(out, obj, obj.mapIndex);
  }

  // ---- picture

  /** Takes the world's nodes: `root` moves with the camera, the tiles are drawn into `graphicRoot`. */
  setRoot(world: GroundWorld, root: Node, graphicRoot: Node) {
    this.world = world;
    this.root = root;
    this.tmxWorld.root = root;
    this.tmxWorld.graphicRoot = graphicRoot;
    this.middleMapEffCon = this.behindRoot(new Node(), root.zIndex - 1);
    this.refreshMiddleParentAndZorder();
    this.farMapEffCon = this.behindRoot(new Node(), FAR_EFFECTS);
    if (this.farBg) this.behindRoot(this.farBg, FAR_BACKGROUND);
  }

  private behindRoot<T extends Node>(node: T, zIndex: number): T {
    node.zIndex = zIndex;
    return this.root.parent!.addChild(node);
  }

  /** Puts the parallax layers into the tree, the first one farthest back. */
  refreshMiddleParentAndZorder() {
    const { middles, middleMapEffCon } = this;
    if (!middles || !middleMapEffCon) return;
    const front = middleMapEffCon.zIndex - 1;
    for (let i = middles.length - 1; i >= 0; i--) this.behindRoot(middles[i], front - (middles.length - 1 - i));
  }

  tick() {
    this.tmxWorld.tick();
  }

  /** Places the parallax layers for the camera at (x, y). `dt` is in seconds, the angle in degrees. */
  updateTransform(dt: number, x: number, y: number, angle: number, scale: number) {
    const { width, height, middles = [] } = this;
    for (let i = 0; i < middles.length; i++) {
      const layer = middles[i];
      const distance = layer.__distanceScale;
      layer.pivotX = (width - width * distance) / 2 + this.drift(i, dt, layer.ttw) + x * distance;
      layer.pivotY = (height - height * distance) / 2 + y * distance;
      layer.pos(stage.width / 2, stage.height / 2);
      layer.angle = angle;
      layer.scale.set(scale);
    }
  }

  /** How far a layer has drifted. Each picture's width brings it back to where it was. */
  private drift(i: number, dt: number, ttw: number | undefined): number {
    const speed = this.middleSpeeds[i];
    if (!speed) return 0;
    let offset = this.middleOffsets[i] + dt * speed;
    if (ttw && Math.abs(offset) >= ttw) offset = ((offset % ttw) + ttw) % ttw;
    this.middleOffsets[i] = offset;
    return offset;
  }

  destroy() {
    this.destroyed = true;
    this.tmxWorld.destroy();
    for (const node of [this.farBg, ...(this.middles ?? []), this.farMapEffCon, this.middleMapEffCon]) node?.destroy();
    this.farBg = this.farMapEffCon = this.middleMapEffCon = undefined;
    this.middles = [];
    this.mapObjects = [];
    this.spawners = {};
    this.spawnersTop = {};
    this.doors.clear();
    this.battleLock.clear();
  }

  // ---- fights and doors

  /** Keeps everybody in the battle area of this local id, in the map of the player's hero. */
  createBattleArea(areaID: number) {
    this.battleLock.begin(areaID);
  }

  /** Lets a skeleton stand in the battle area while it is locked. */
  playBattleAreaEffect(url: string, pos: XY): Promise<void> {
    return this.battleLock.mark(url, pos);
  }

  clearBattleArea() {
    this.battleLock.end();
  }

  /** Closes passages by their local ids: `bool` shows doors in them, `clear` opens all others first. */
  addPassagewayIDs(arr: readonly number[], bool = true, clear = true): Promise<void> {
    return this.doors.close(arr, bool, clear);
  }

  removePassagewayIDs() {
    this.doors.openAll();
  }

  /** Takes away the doors that a region trigger has closed, and gives the camera back to the hero. */
  removePassagewayID(triggerID: number) {
    this.doors.hideOfTrigger(triggerID);
  }
}
