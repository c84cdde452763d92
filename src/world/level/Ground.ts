import { Rectangle } from "pixi.js";
import { assert } from "../../common/assert.ts";
import { swapPop } from "../../common/swapPop.ts";
import { Consts } from "../Consts.ts";
import { GridTypes } from "../map/GridTypes.ts";
import type { MapInstance } from "../map/MapInstance.ts";
import type { TMXWorld } from "../map/TMXWorld.ts";
import type { Heuristic } from "../path/AStar.ts";
import { AStar, defaultHeuristic } from "../path/AStar.ts";
import { buildGraph } from "../path/buildGraph.ts";
import type { Edge, Graph, GraphNode } from "../path/Graph.ts";
import { makeNodeID } from "../path/Graph.ts";
import type { PlaneNode } from "../path/Grid.ts";
import { Grid } from "../path/Grid.ts";
import { moveCosts } from "../path/moveCosts.ts";
import { RouteCache } from "../path/RouteCache.ts";
import { Platform, PlatformType } from "./Platform.ts";
import * as sweeps from "./sweeps.ts";

const { TileWidth, TileHeight } = Consts;

export interface XY {
  x: number;
  y: number;
}

export enum FindPlatformDir {
  Up = -1,
  Down = 1,
}

/** What a way costs that leads out of a locked fight: more than any other. */
const OUTSIDE = 1e6;

const isBeside = ({ left, right }: Rectangle, { x }: GraphNode) =>
  (x + 0.5) * TileWidth < left || (x + 0.5) * TileWidth >= right;

/** Id of the first dynamic platform; those of static ones lie below. */
const FIRST_DYNAMIC_ID = 100001;

/** The highest platform of a map that lies at the height of the point or lower. */
function platformBelow(map: MapInstance, x: number, y: number): Platform | undefined {
  const tx = Math.floor((x - map.x) / TileWidth);
  const ty = Math.floor((y - map.y - 1) / TileHeight);
  let found: Platform | undefined;
  for (const platform of map.platforms_) {
    if (platform.disable_ || tx < platform.tileLeft || tx > platform.tileRight || platform.tileY < ty) continue;
    if (!found || platform.tileY < found.tileY) found = platform;
  }
  return found;
}

// Scratch points of the queries.
const at: XY = { x: 0, y: 0 };
const far: XY = { x: 0, y: 0 };

/** What actors walk on: the placed maps with their platforms, the platforms that move, and the ways across them. */
export class Ground {
  readonly dynamicPlatforms: Platform[] = [];
  private _battleArea?: Rectangle = undefined;
  /** Prefers ways within the battle area. */
  private stayInside?: Heuristic = undefined;
  private _graph: Graph;
  private routes: RouteCache;

  constructor(readonly tmxWorld: TMXWorld) {}

  /** No body leaves this rectangle sideways. */
  get battleArea(): Rectangle | undefined {
    return this._battleArea;
  }
  set battleArea(area: Rectangle | undefined) {
    this._battleArea = area;
    this.stayInside = area && ((node, end) => defaultHeuristic(node, end) + (isBeside(area, node) ? OUTSIDE : 0));
  }

  get mapInstances(): readonly MapInstance[] {
    return this.tmxWorld.mapInstances;
  }
  get rect(): Rectangle {
    return this.tmxWorld.rect;
  }
  get width(): number {
    return this.tmxWorld.width;
  }
  get height(): number {
    return this.tmxWorld.height;
  }
  get isRandomMap(): boolean {
    return this.tmxWorld.randomMap;
  }
  get graph(): Graph {
    return this._graph;
  }

  // ---- places

  /** The map under a point of the world. Where two overlap, the later one. */
  getMapInstance(x: number, y: number): MapInstance | undefined {
    const { mapInstances } = this.tmxWorld;
    for (let i = mapInstances.length - 1; i >= 0; i--) if (mapInstances[i].rect.contains(x, y)) return mapInstances[i];
    return undefined;
  }

  /** The map under a point, and in `out` the point from the map's top left corner. */
  getMapAndRelativePos(out: XY, x: number, y: number): MapInstance | undefined {
    const map = this.getMapInstance(x, y);
    if (map) {
      out.x = x - map.x;
      out.y = y - map.y;
    }
    return map;
  }

  getFirstMapInstance(): MapInstance {
    return this.tmxWorld.mapInstances[0];
  }

  /** The tile of its map that a point lies in. */
  mapPosToTilePos(tilePos: XY, mapPos: XY): XY {
    this.getMapAndRelativePos(tilePos, mapPos.x, mapPos.y);
    tilePos.x = Math.floor(tilePos.x / TileWidth);
    tilePos.y = Math.floor(tilePos.y / TileHeight);
    return tilePos;
  }

  /** The map that took this index when it was placed. */
  mapOfIndex(mapIndex: number): MapInstance | undefined {
    return this.mapInstances.find(({ index }) => index === mapIndex);
  }

  /** Whether a closed passage lies over this point of the map. */
  isCovered(mapIndex: number, localX: number, localY: number): boolean {
    return this.mapOfIndex(mapIndex)?.isCovered(localX, localY) ?? false;
  }

  // ---- platforms and tiles

  /**
   * The platform that carries a body standing at the point, or the next one below. Where maps overlap and the upper one
   * has none there, that of the map behind it.
   */
  getLandPlatform(x: number, y: number): Platform | undefined {
    const { mapInstances } = this.tmxWorld;
    for (let i = mapInstances.length - 1; i >= 0; i--) {
      if (!mapInstances[i].rect.contains(x, y)) continue;
      const found = platformBelow(mapInstances[i], x, y);
      if (found) return found;
    }
    return undefined;
  }

  /** The nearest platform above or below the point's own tile, within a number of rows if one is given. */
  findPlatformVertical(x: number, y: number, dir: FindPlatformDir, range = 0): Platform | undefined {
    const map = this.getMapAndRelativePos(at, x, y);
    if (!map) return undefined;
    const tx = Math.floor(at.x / TileWidth);
    const ty = Math.floor(at.y / TileHeight);
    let found: Platform | undefined;
    let nearest = range || Number.POSITIVE_INFINITY;
    for (const platform of map.platforms_) {
      if (platform.disable_ || tx < platform.tileLeft || tx > platform.tileRight) continue;
      const rows = (platform.tileY - ty) * dir;
      if (rows <= 0 || rows > nearest || (found && rows === nearest)) continue;
      found = platform;
      nearest = rows;
    }
    return found;
  }

  /** `GridTypes` code of the tile under a point. Outside every map all is solid. */
  getGridCollisionType(x: number, y: number): number {
    const map = this.getMapAndRelativePos(at, x, y);
    if (!map) return GridTypes.Block;
    return map.types[Math.floor(at.x / TileWidth) + Math.floor(at.y / TileHeight) * map.res.tileNumX];
  }

  /** The platform whose tile holds the point, else the first dynamic one that does. */
  getEnabledPlatform(x: number, y: number): Platform | undefined {
    const map = this.getMapAndRelativePos(at, x, y);
    if (map) {
      const cell = Math.floor(at.x / TileWidth) + Math.floor(at.y / TileHeight) * map.res.tileNumX;
      const platform = map.getPlatform(map.platformIDs[cell]);
      if (platform && !platform.disable_) return platform;
    }
    for (const platform of this.dynamicPlatforms) if (platform.rect.contains(x, y)) return platform;
    return undefined;
  }

  // ---- changes

  addDynamicPlatform(block: boolean, x: number, y: number, width: number, height: number): Platform {
    const type = block ? PlatformType.DynamicBlock : PlatformType.DynamicJumpThrough;
    const id = FIRST_DYNAMIC_ID + this.dynamicPlatforms.length;
    const platform = Platform.createDynamicPlatform(type, id, new Rectangle(x, y, width, height));
    this.dynamicPlatforms.push(platform);
    return platform;
  }

  delDynamicPlatform(platform: Platform) {
    platform.disable_ = true;
    swapPop(this.dynamicPlatforms, platform);
  }

  /** Lays a row of platform tiles of one map, or with `None` takes it away. Both end tiles are included. */
  enableDynamicPlatformByWorldPos(left: number, right: number, y: number, type: number) {
    const map = this.mapOfSpan(left, y, right, y);
    if (type === GridTypes.None) map.disablePlatform(at.x, far.x, at.y);
    else map.addPlatform(at.x, far.x, at.y, type);
  }

  /** Makes a rectangle of tiles of one map solid, or empties it. */
  enableDynamicBlockByWorldPos(left: number, right: number, minY: number, maxY: number, enable: boolean) {
    const map = this.mapOfSpan(left, minY, right, maxY);
    map.changeTypes(at.x, far.x, at.y, far.y, enable ? GridTypes.Block : GridTypes.None);
  }

  /** The map that holds both points; `at` and `far` become their tiles. */
  private mapOfSpan(left: number, top: number, right: number, bottom: number): MapInstance {
    const first = this.getMapInstance(left, top);
    const map = assert(
      first === this.getMapInstance(right, bottom) ? first : undefined,
      `no single map holds (${left}, ${top}) and (${right}, ${bottom})`,
    );
    at.x = Math.floor((left - map.x) / TileWidth);
    at.y = Math.floor((top - map.y) / TileHeight);
    far.x = Math.floor((right - map.x) / TileWidth);
    far.y = Math.floor((bottom - map.y) / TileHeight);
    return map;
  }

  // ---- sweeps

  /** Where a body stops that moves sideways at height `y` and reaches `space` ahead of its own point. */
  raycastX(px: number, y: number, x: number, space: number, ignore?: Platform): number {
    return sweeps.raycastX(this, px, y, x, space, ignore);
  }

  /** Where a body stops that moves up or down in column `x` and reaches `space` ahead of its own point. */
  raycastY(x: number, py: number, y: number, space: number, ignore?: Platform): number {
    return sweeps.raycastY(this, x, py, y, space, ignore);
  }

  // ---- ways

  /** Works out all ways across the maps. Later changes of the ground don't touch them. */
  buildGraph(mapInstances: readonly MapInstance[]) {
    this._graph = buildGraph(mapInstances, moveCosts());
    this.routes = new RouteCache(this._graph);
  }

  mapPosToGlobalTilePos(tilePos: XY, mapPos: XY): XY {
    tilePos.x = Math.floor(mapPos.x / TileWidth);
    tilePos.y = Math.floor(mapPos.y / TileHeight);
    return tilePos;
  }

  /** The node of a tile of the whole level. */
  findGraphNodeByPos(graph: Graph, pos: XY): GraphNode | undefined {
    return graph.findNode(makeNodeID(pos.x, pos.y));
  }

  findNodeByMapPos(x: number, y: number): GraphNode | undefined {
    return this._graph.findNode(makeNodeID(Math.floor(x / TileWidth), Math.floor(y / TileHeight)));
  }

  /**
   * Fills `path` with the route between the tiles under two points. It stays empty when there is no way or when both
   * are one tile.
   */
  search(path: Edge[], startPos: XY, targetPos: XY, heuristic = this.stayInside): Edge[] {
    path.length = 0;
    const start = this.findNodeByMapPos(startPos.x, startPos.y);
    const target = this.findNodeByMapPos(targetPos.x, targetPos.y);
    if (start && target) this.routes.search(path, start, target, heuristic);
    return path;
  }

  /** Fills `path` with the tiles of a way through the air between two points of one map. Platforms are no obstacle. */
  flyingSearch(path: PlaneNode[], startPos: XY, targetPos: XY): PlaneNode[] {
    path.length = 0;
    const map = this.getMapInstance(startPos.x, startPos.y);
    if (!map || map !== this.getMapInstance(targetPos.x, targetPos.y)) return path;
    const { tileNumX, tileNumY } = map.res;
    const grid = new Grid(tileNumX, tileNumY);
    map.types.forEach((type, i) => {
      grid.setWalkable(i % tileNumX, Math.floor(i / tileNumX), type !== GridTypes.Block);
    });
    this.mapPosToTilePos(at, startPos);
    grid.setStartNode(at.x, at.y);
    this.mapPosToTilePos(at, targetPos);
    grid.setEndNode(at.x, at.y);
    if (!grid.endNode.walkable) return path;
    // Whoever is stuck in a wall finds out of it.
    grid.startNode.walkable = true;
    AStar.flyingSearch(path, grid);
    return path;
  }
}
