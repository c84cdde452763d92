import type { Ground } from "../../world/level/Ground.ts";
import type { Platform } from "../../world/level/Platform.ts";
import type { MonsterGroupPoint } from "../../world/map/MonsterGroupPoint.ts";
import type { Heuristic } from "../../world/path/AStar.ts";
import type { Edge, GraphNode } from "../../world/path/Graph.ts";

/** A place to go to. */
export interface Goal {
  readonly platform: Platform;
  readonly x: number;
}

// Used by one search at a time.
const path: Edge[] = [];
const from = { x: 0, y: 0 };
const to = { x: 0, y: 0 };
const groups = new Set<MonsterGroupPoint>();

/** How well what somebody looks for fits what there is, over the shorter of both lists. */
export const getAttraction = (wanted: readonly number[], offered: readonly number[]): number =>
  wanted.reduce((sum, value, i) => sum + value * (offered[i] ?? 0), 0);

function collectGroups({ data }: GraphNode) {
  for (const group of data.areas ?? []) groups.add(group);
}

/** Length of the way, and how hard the monsters are that live along it, each group once. */
function getCostAlongPath(edges: readonly Edge[]): number {
  groups.clear();
  let cost = 0;
  for (const edge of edges) {
    cost += edge.cost;
    collectGroups(edge.start);
  }
  collectGroups(edges.at(-1)!.end);
  for (const group of groups) cost += group.cost;
  return cost;
}

/** What it is worth to somebody to go from one place to another; nothing where no way leads. */
export function getTargetProfit(
  level: Ground,
  heuristic: Heuristic | undefined,
  start: Goal,
  wanted: readonly number[],
  end: Goal,
  offered: readonly number[],
): number | undefined {
  [from.x, from.y, to.x, to.y] = [start.x, start.platform.y, end.x, end.platform.y];
  level.search(path, from, to, heuristic);
  return path.length > 0 ? getAttraction(wanted, offered) - getCostAlongPath(path) : undefined;
}
