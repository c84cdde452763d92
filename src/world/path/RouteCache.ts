import type { Heuristic } from "./AStar.ts";
import { AStar } from "./AStar.ts";
import type { Edge, Graph, GraphNode } from "./Graph.ts";
import { markRegions } from "./regions.ts";

interface Route {
  start?: GraphNode;
  end?: GraphNode;
  heuristic?: Heuristic;
  readonly edges: Edge[];
}

const SLOTS = 256;

/**
 * Searches a graph that never changes. Actors that wait for a jump, or follow somebody out of reach, ask for the same
 * route every frame: they get the earlier answer.
 */
export class RouteCache {
  private readonly routes: Route[] = Array.from({ length: SLOTS }, () => ({ edges: [] }));
  /** Pairs of regions without a way from the first to the second. */
  private readonly apart = new Set<number>();

  constructor(private readonly graph: Graph) {
    markRegions(graph);
  }

  search(path: Edge[], start: GraphNode, end: GraphNode, heuristic?: Heuristic) {
    path.length = 0;
    const regions = start.region * (this.graph.nodes.length + 1) + end.region;
    if (this.apart.has(regions)) return;
    const route = this.routes[(start.x * 7 + start.y * 13 + end.x * 31 + end.y * 59) & (SLOTS - 1)];
    if (route.start !== start || route.end !== end || route.heuristic !== heuristic) {
      AStar.search(route.edges, this.graph, start, end, heuristic);
      route.start = start;
      route.end = end;
      route.heuristic = heuristic;
      if (route.edges.length === 0 && start !== end) this.apart.add(regions);
    }
    for (const edge of route.edges) path.push(edge);
  }
}
