import { Rectangle } from "pixi.js";
import { assert } from "../../common/assert.ts";
import type { Row } from "../../config/rows.ts";
import type { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import { Consts } from "../Consts.ts";
import { DrawCommands } from "./draw/DrawCommands.ts";
import type { MapVisiblePart } from "./draw/drawParts.ts";
import { drawParts } from "./draw/drawParts.ts";
import { FramePool } from "./draw/FramePool.ts";
import { MapInstance } from "./MapInstance.ts";
import type { ExitParams } from "./passages.ts";
import type { RoomLink } from "./RoomLink.ts";
import { TextureCache } from "./TextureCache.ts";
import type { TMXMapResource } from "./TMXMapResource.ts";

const { TileWidth, TileHeight } = Consts;

/** How much more than the screen is drawn. */
const VIEW_WIDTH = 1.05;
const VIEW_HEIGHT = 1.1;

const viewRC = new Rectangle();

/** The maps of a level, placed side by side, and their picture. */
export class TMXWorld {
  /** From back to front. */
  readonly mapInstances: MapInstance[] = [];
  /** The camera moves and scales this node. */
  root?: Node = undefined;
  /** The tiles are drawn into this one, which lies at `graphicOffset` within the root. */
  graphicRoot?: Node = undefined;

  private readonly bounds = new Rectangle();
  private readonly offset = { x: 0, y: 0 };
  private preloadX = stage.width;
  private preloadY = stage.height;

  private readonly commands = new DrawCommands();
  private readonly partPool = new FramePool<MapVisiblePart>(() => ({}) as MapVisiblePart);
  private readonly parts: MapVisiblePart[] = [];
  /** All that the picture depends on, as it was drawn last and as it is now. */
  private drawnState: unknown[] = [];
  private state: unknown[] = [];

  constructor(readonly randomMap = false) {}

  get rect(): Rectangle {
    return this.bounds;
  }
  set rect(rect: Rectangle) {
    this.bounds.copyFrom(rect);
  }
  get width(): number {
    return this.bounds.width;
  }
  get height(): number {
    return this.bounds.height;
  }
  get tileNumX(): number {
    return Math.round(this.width / TileWidth);
  }
  get tileNumY(): number {
    return Math.round(this.height / TileHeight);
  }

  set graphicOffset({ x, y }: { x: number; y: number }) {
    this.offset.x = x;
    this.offset.y = y;
  }

  /** How far beyond the view maps are loaded ahead. */
  setPreloadRange(x: number, y: number) {
    this.preloadX = x;
    this.preloadY = y;
  }

  pushMap(
    mapCFG: Row<"map"> | undefined,
    instanceCFG: Row<"storyInstance"> | undefined,
    resource: TMXMapResource,
    tx: number,
    ty: number,
    exitParams?: ExitParams,
    links?: readonly RoomLink[],
  ): MapInstance {
    const { mapInstances, bounds } = this;
    // Maps that were taken out leave gaps, and no two maps bear one index.
    const index = 1 + Math.max(-1, ...mapInstances.map((each) => each.index));
    const map = new MapInstance(index, mapCFG, instanceCFG, resource, tx, ty, exitParams, links);
    mapInstances.push(map);
    // The world's origin always stays within the bounds.
    const left = Math.min(bounds.x, map.x);
    const top = Math.min(bounds.y, map.y);
    bounds.width = Math.max(bounds.right, map.rect.right) - left;
    bounds.height = Math.max(bounds.bottom, map.rect.bottom) - top;
    bounds.x = left;
    bounds.y = top;
    return map;
  }

  /** Takes a map out. The others keep their index. */
  popMap(instance: MapInstance) {
    this.mapInstances.splice(this.placeOf(instance), 1);
  }

  /** Draws a map over all others. */
  popup(instance: MapInstance) {
    const { mapInstances } = this;
    mapInstances[this.placeOf(instance)] = mapInstances.at(-1)!;
    mapInstances[mapInstances.length - 1] = instance;
  }

  private placeOf(instance: MapInstance): number {
    const place = this.mapInstances.indexOf(instance);
    assert(place >= 0, `map instance ${instance.index} is not in this world`);
    return place;
  }

  destroy() {}

  /** Loads what is near the view and draws what is in it. */
  tick() {
    if (!this.root) return;
    for (const map of this.mapInstances) map.tick();
    this.preload();
    this.draw();
    TextureCache.tick();
  }

  /** What the camera sees, and a little more, in the coordinates of `graphicRoot`. */
  getViewRC(rc: Rectangle): Rectangle {
    const { pivotX, pivotY, scaleX } = this.root!;
    rc.width = (stage.width * VIEW_WIDTH) / scaleX;
    rc.height = (stage.height * VIEW_HEIGHT) / scaleX;
    rc.x = pivotX - rc.width / 2 - this.offset.x;
    rc.y = pivotY - rc.height / 2 - this.offset.y;
    return rc;
  }

  preload() {
    const near = this.getViewRC(viewRC).pad(this.preloadX, this.preloadY);
    for (const map of this.mapInstances) if (map.rect.intersects(near)) map.load();
  }

  draw() {
    if (!this.graphicRoot) return;
    this.findParts(this.getViewRC(viewRC));
    if (this.hasChanged()) {
      drawParts(this.commands, this.parts);
      this.commands.commit(this.graphicRoot.draw);
    }
    this.parts.length = 0;
    this.partPool.reset();
  }

  /** Finds the maps in view whose pictures are all there. */
  private findParts(view: Rectangle) {
    const hold = (value: number, count: number) => Math.max(0, Math.min(count, value));
    for (const mapInstance of this.mapInstances) {
      const { tx, ty, res } = mapInstance;
      const tileLeft = hold(Math.floor(view.x / TileWidth) - tx, res.tileNumX);
      const tileTop = hold(Math.floor(view.y / TileHeight) - ty, res.tileNumY);
      const tileRight = hold(Math.ceil(view.right / TileWidth) - tx, res.tileNumX);
      const tileBottom = hold(Math.ceil(view.bottom / TileHeight) - ty, res.tileNumY);
      if (tileLeft === tileRight || tileTop === tileBottom || !mapInstance.load()) continue;
      const part = this.partPool.alloc();
      part.mapInstance = mapInstance;
      part.tileLeft = tileLeft;
      part.tileTop = tileTop;
      part.tileRight = tileRight;
      part.tileBottom = tileBottom;
      this.parts.push(part);
    }
  }

  private hasChanged(): boolean {
    const { state, drawnState } = this;
    state.length = 0;
    state.push(this.graphicRoot);
    for (const { mapInstance, tileLeft, tileTop, tileRight, tileBottom } of this.parts) {
      state.push(mapInstance, mapInstance.x, mapInstance.y, tileLeft, tileTop, tileRight, tileBottom);
      for (const layer of mapInstance.res.imap.layers) state.push(layer.visible);
    }
    if (state.length === drawnState.length && state.every((value, i) => value === drawnState[i])) return false;
    this.state = drawnState;
    this.drawnState = state;
    return true;
  }
}
