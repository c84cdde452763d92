/*
 * Builds the graph that route searches run on, with one node for each tile of a platform and
 * one-way edges priced by `MoveCosts`. `beginBuildGraph` makes a context, `pushMapInstanceToGraph`
 * adds the nodes and inner moves of one map, and `endBuildGraph` joins the maps at their exits.
 * All maps have to be pushed before the end step, since a link may lead to a map with a higher
 * index. `buildGraph` runs these steps in order. Nodes are found again by an id made from
 * level-wide tile coordinates, so positions on a map are shifted by its offset first.
 */
import { Consts } from "../Consts.ts";
import type { Platform } from "../level/Platform.ts";
import { GridTypes } from "../map/GridTypes.ts";
import type { MapInstance } from "../map/MapInstance.ts";
import type { Side } from "../map/RoomLink.ts";
import type { TiledObject, TiledObjectLayer } from "../map/tiled.ts";
import { findObjectLayer, getProperty } from "../map/tiled.ts";
import { EdgeType, Graph, GraphNode, GraphNodeUserData, makeNodeID } from "./Graph.ts";
import type { MoveCosts } from "./moveCosts.ts";

const { TileWidth, TileHeight, JumpTileHeight } = Consts;

interface PlatformNodeInfo {
  platform: Platform;
  /** From its left column to its right one. */
  nodes: GraphNode[];
}

export interface GraphBuildContext {
  graph: Graph;
  costs: MoveCosts;
  /** In the order of their indices, by which room links name them. */
  mapInstances: MapInstance[];
}

export const distance = (x0: number, y0: number, x1: number, y1: number) => Math.hypot(x1 - x0, y1 - y0);

export const getNavigationLayer = (mapInstance: MapInstance) => findObjectLayer(mapInstance.res.imap, "navigations");

export const beginBuildGraph = (costs: MoveCosts): GraphBuildContext => ({
  graph: new Graph(),
  costs,
  mapInstances: [],
});

/** Adds the ground of one map and the moves within it. */
export function pushMapInstanceToGraph(ctx: GraphBuildContext, mapInstance: MapInstance) {
  console.log("生成地图导航: mapID =", mapInstance.mapCFG?.mapId);
  ctx.mapInstances.push(mapInstance);
  const infos = mapInstance.platforms_.map((platform) => addPlatform(ctx, mapInstance, platform));
  for (let i = 0; i < infos.length; i++) {
    // Each pair is visited once and the earlier platform is taken as the upper one. This needs
    // `platforms_` to run from top to bottom, or the row difference and the costs would turn
    // negative.
    for (let k = i + 1; k < infos.length; k++) joinPlatforms(ctx, mapInstance, infos[i], infos[k]);
  }
  for (const object of getNavigationLayer(mapInstance)?.objects ?? []) {
    if (object.polyline) joinByPolyline(ctx, mapInstance, object);
  }
}

function addPlatform({ graph, costs }: GraphBuildContext, { tx, ty }: MapInstance, platform: Platform) {
  const info: PlatformNodeInfo = { platform, nodes: [] };
  for (let column = platform.tileLeft; column <= platform.tileRight; column++) {
    // Columns and rows count within the map, nodes within the level: column 3 on a map with `tx`
    // 40 becomes x 43.
    const node = new GraphNode(column + tx, platform.tileY + ty, new GraphNodeUserData(platform));
    graph.addNode(node);
    info.nodes.push(node);
  }
  const { nodes } = info;
  // Steps to the right are added in a pass before those to the left. The order matters, because
  // among routes of equal cost the search keeps the one it finds first.
  for (let i = 0; i + 1 < nodes.length; i++) nodes[i].addEdge(EdgeType.Walk, nodes[i + 1], costs.horizontal);
  for (let i = 1; i < nodes.length; i++) nodes[i].addEdge(EdgeType.Walk, nodes[i - 1], costs.horizontal);
  return info;
}

/** Jumps up and drops between two platforms that share columns. Only one-way platforms let anybody through. */
function joinPlatforms(
  { costs }: GraphBuildContext,
  mapInstance: MapInstance,
  upper: PlatformNodeInfo,
  lower: PlatformNodeInfo,
) {
  const [above, below] = [upper.platform, lower.platform];
  // The shared columns: platforms over 2 to 8 and 5 to 12 meet in 5 to 8. Without overlap `left`
  // exceeds `right` and nothing is joined.
  const left = Math.max(above.tileLeft, below.tileLeft);
  const right = Math.min(above.tileRight, below.tileRight);
  if (left > right) return;
  const rows = below.tileY - above.tileY;
  if (rows <= JumpTileHeight) {
    for (let column = left; column <= right; column++) {
      const type = mapInstance.types[column + above.tileY * mapInstance.res.tileNumX];
      if (type !== GridTypes.Platform) continue;
      // Nodes are indexed from the platform's left end, so column 6 of a platform that begins at 5
      // is `nodes[1]`.
      const start = lower.nodes[column - below.tileLeft];
      start.addEdge(EdgeType.Jump, upper.nodes[column - above.tileLeft], costs.up * rows);
    }
  }
  // Drops have no height limit, unlike the jumps above. A column counts when the cast gives the
  // lower platform's row or -1; with another row in between it is skipped.
  for (let column = left; column <= right; column++) {
    const stop = mapInstance.tileRaycastY(column, above.tileY, below.tileY);
    if (stop !== below.tileY && stop !== -1) continue;
    const start = upper.nodes[column - above.tileLeft];
    start.addEdge(EdgeType.Jump, lower.nodes[column - below.tileLeft], costs.down * rows);
  }
}

/**
 * Turns pixels within a map into a node id. If tiles were 32 wide, x 70 would fall into column 2,
 * and a `tx` of 10 would make it 12.
 */
const toNodeID = ({ tx, ty }: MapInstance, x: number, y: number) =>
  makeNodeID(Math.floor(x / TileWidth) + tx, Math.floor(y / TileHeight) + ty);

/** A two-way link drawn on the map, from the tile under its first point to the one under its second. */
function joinByPolyline(
  { graph, costs }: GraphBuildContext,
  mapInstance: MapInstance,
  { x, y, polyline }: TiledObject,
) {
  // Points after the second are ignored.
  if (!polyline || polyline.length < 2) return;
  const [first, second] = polyline;
  // The points of a polyline are relative to its object, hence the sums. An end that lies on no
  // platform tile finds no node, and then the link is left out.
  const from = graph.findNode(toNodeID(mapInstance, x + first.x, y + first.y));
  const to = graph.findNode(toNodeID(mapInstance, x + second.x, y + second.y));
  if (from && to) joinBySlope(from, to, costs, distance(from.x, from.y, to.x, to.y));
}

function joinBySlope(from: GraphNode, to: GraphNode, costs: MoveCosts, length: number) {
  // Rows count downwards, so the smaller `y` is the higher one. From (0, 3) to (4, 0) the length
  // is 5: the way there costs `tiltUp` * 5, the way back `tiltDown` * 5.
  const isUp = from.y > to.y;
  from.addEdge(EdgeType.Jump, to, (isUp ? costs.tiltUp : costs.tiltDown) * length);
  to.addEdge(EdgeType.Jump, from, (isUp ? costs.tiltDown : costs.tiltUp) * length);
}

/** The point that marks an exit of a room, counted from 0. */
export function findLinkPoint(navLayer: TiledObjectLayer, side: Side, index: number): TiledObject | undefined {
  // Links count exits from 0 but the map names them from 1, so index 0 looks for the side followed
  // by 1.
  const name = side + (index + 1);
  return navLayer.objects.find(({ point, properties }) => point && getProperty(properties, "side") === name);
}

export const linkPointToNodeID = (mapInstance: MapInstance, { x, y }: TiledObject) => toNodeID(mapInstance, x, y);

function findLinkNode({ graph }: GraphBuildContext, mapInstance: MapInstance | undefined, side: Side, index: number) {
  const layer = mapInstance && getNavigationLayer(mapInstance);
  const point = layer && findLinkPoint(layer, side, index);
  return point && graph.findNode(linkPointToNodeID(mapInstance, point));
}

/** Joins the rooms at their exits. */
export function endBuildGraph(ctx: GraphBuildContext): Graph {
  const { costs, mapInstances, graph } = ctx;
  for (const mapInstance of mapInstances) {
    for (const { srcSide, srcIndex, dstMapIndex, dstSide, dstIndex } of mapInstance.links ?? []) {
      const from = findLinkNode(ctx, mapInstance, srcSide, srcIndex);
      const to = findLinkNode(ctx, mapInstances[dstMapIndex], dstSide, dstIndex);
      // An exit without a map, layer, point or node drops this link and leaves the others alone.
      if (!from || !to) continue;
      // Exits side by side in one row, such as x 39 and 40, continue as a plain walk. Others get a
      // jump of length 1, so its cost doesn't grow with the distance between the rooms.
      if (from.y === to.y && Math.abs(from.x - to.x) === 1) {
        from.addEdge(EdgeType.Walk, to, costs.horizontal);
        to.addEdge(EdgeType.Walk, from, costs.horizontal);
      } else joinBySlope(from, to, costs, 1);
    }
  }
  return graph;
}

export function buildGraph(mapInstances: readonly MapInstance[], costs: MoveCosts): Graph {
  const ctx = beginBuildGraph(costs);
  for (const mapInstance of mapInstances) pushMapInstanceToGraph(ctx, mapInstance);
  return endBuildGraph(ctx);
}
