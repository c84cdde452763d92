import type { Grid, PlaneNode } from "./Grid.ts";

const straightCost = 1;
const diagCost = Math.SQRT2;

/** Cost of the way between two cells with nothing between them. */
export function diagonal(node: { x: number; y: number }, end: { x: number; y: number }): number {
  const dx = Math.abs(node.x - end.x);
  const dy = Math.abs(node.y - end.y);
  const slanted = Math.min(dx, dy);
  return diagCost * slanted + straightCost * (dx + dy - 2 * slanted);
}

/** Fills `result` with the cells from the grid's start to its end. It stays empty when there is no way. */
export function flyingSearch(result: PlaneNode[], grid: Grid) {
  result.length = 0;
  const { startNode, endNode } = grid;
  const open: PlaneNode[] = [];
  const met = new Set([startNode]);
  startNode.parent = undefined;
  startNode.g = 0;
  startNode.f = startNode.h = diagonal(startNode, endNode);
  let node = startNode;
  while (node !== endNode) {
    for (let y = node.y - 1; y <= node.y + 1; y++) {
      for (let x = node.x - 1; x <= node.x + 1; x++) {
        const next = grid.getNode(x, y);
        // A slanted step must not cut a corner.
        const isFree = next?.walkable && grid.getNode(node.x, y)?.walkable && grid.getNode(x, node.y)?.walkable;
        if (!next || next === node || !isFree) continue;
        const isStraight = x === node.x || y === node.y;
        const g = node.g + (isStraight ? straightCost : diagCost) * next.costMultiplier;
        const h = diagonal(next, endNode);
        if (met.has(next) && next.f <= g + h) continue;
        Object.assign(next, { g, h, f: g + h, parent: node });
        if (!met.has(next)) open.push(next);
        met.add(next);
      }
    }
    if (open.length === 0) {
      console.log("AStar >> no path found");
      return;
    }
    open.sort((a, b) => a.f - b.f);
    node = open.shift()!;
  }
  for (let step: PlaneNode | undefined = endNode; step; step = step.parent) result.push(step);
  result.reverse();
}
