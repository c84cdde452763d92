import { BinaryHeap } from "./BinaryHeap.ts";
import { flyingSearch } from "./flyingSearch.ts";
import type { Edge, Graph, GraphNode } from "./Graph.ts";

/**
 * Guesses what is left to pay from a node to the end. Routes are remembered by it, so one whose weights change has to
 * become another function.
 */
export type Heuristic = (node: GraphNode, end: GraphNode) => number;

/** Distance in tiles along both axes. */
export const defaultHeuristic: Heuristic = (a, b) => Math.abs(b.x - a.x) + Math.abs(b.y - a.y);

const open = new BinaryHeap<GraphNode>((node) => node.totalCostGuess);

/** The edges that lead to `node`, in travel order. */
export function pathTo(result: Edge[], node: GraphNode): Edge[] {
  for (let edge = node.pathEdge; edge; edge = edge.start.pathEdge) result.push(edge);
  return result.reverse();
}

/**
 * Fills `result` with the edges of a cheapest route. It stays empty when there is none, and when `start` is `end`.
 * Among routes of equal cost the one found first wins, so the order of a node's edges decides.
 */
function search(
  result: Edge[],
  graph: Graph,
  start: GraphNode,
  end: GraphNode,
  heuristic: Heuristic = defaultHeuristic,
) {
  result.length = 0;
  graph.reset();
  open.reset();
  start.leftCostGuess = heuristic(start, end);
  graph.markDirty(start);
  open.push(start);
  while (open.size > 0) {
    const node = open.pop()!;
    if (node === end) {
      pathTo(result, end);
      return;
    }
    node.closed = true;
    for (const edge of node.edges) {
      const next = edge.end;
      if (next.closed) continue;
      const cost = node.cost + edge.cost;
      const isNew = !next.visited;
      if (!isNew && cost >= next.cost) continue;
      if (isNew) graph.markDirty(next);
      next.visited = true;
      next.pathEdge = edge;
      next.leftCostGuess ||= heuristic(next, end);
      next.cost = cost;
      next.totalCostGuess = cost + next.leftCostGuess;
      if (isNew) open.push(next);
      else open.rescore(next);
    }
  }
}

/** Searches share the open list and the nodes' own notes, so each has to end before the next begins. */
export const AStar = { search, flyingSearch };
