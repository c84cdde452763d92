import type { Platform } from "../level/Platform.ts";
import type { MonsterGroupPoint } from "../map/MonsterGroupPoint.ts";

export enum EdgeType {
  Walk = 0,
  /** Every move that is no step along a platform: jumps, drops and links drawn on the map. */
  Jump = 1,
}

/** A move from one tile to another. It leads one way only. */
export class Edge {
  constructor(
    readonly type: EdgeType,
    readonly start: GraphNode,
    readonly end: GraphNode,
    readonly cost: number,
  ) {}
}

export class GraphNodeUserData {
  /** Where monsters of a group appear here. */
  areas?: MonsterGroupPoint[] = undefined;

  constructor(readonly platform: Platform) {}

  addMonsterGroupPoint(area: MonsterGroupPoint) {
    this.areas ??= [];
    this.areas.push(area);
  }
}

/** A tile to stand on. `x` and `y` count tiles of the whole level. */
export class GraphNode {
  readonly id: number;
  /** In the order in which the search tries them. */
  readonly edges: Edge[] = [];
  /** Nodes of one region can all reach each other. */
  region = 0;

  // What the latest search found out.
  cost = 0;
  leftCostGuess = 0;
  totalCostGuess = 0;
  visited = false;
  closed = false;
  pathEdge?: Edge = undefined;
  heapIndex = 0;

  constructor(
    readonly x: number,
    readonly y: number,
    readonly data: GraphNodeUserData,
  ) {
    this.id = makeNodeID(x, y);
  }

  addEdge(type: EdgeType, end: GraphNode, cost: number) {
    this.edges.push(new Edge(type, this, end, cost));
  }
}

export const makeNodeID = (x: number, y: number) => x * 100000 + y;

export class Graph {
  readonly nodes: GraphNode[] = [];
  readonly nodeMap = new Map<number, GraphNode>();
  /** Nodes that the latest search has written to. */
  readonly dirtyNodes: GraphNode[] = [];

  addNode(node: GraphNode) {
    this.nodes.push(node);
    this.nodeMap.set(node.id, node);
  }

  findNode(id: number): GraphNode | undefined {
    return this.nodeMap.get(id);
  }

  markDirty(node: GraphNode) {
    this.dirtyNodes.push(node);
  }

  /** Forgets the latest search. */
  reset() {
    for (const node of this.dirtyNodes) {
      node.cost = node.leftCostGuess = node.totalCostGuess = 0;
      node.visited = node.closed = false;
      node.pathEdge = undefined;
    }
    this.dirtyNodes.length = 0;
  }
}
