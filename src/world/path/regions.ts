import type { Graph } from "./Graph.ts";

/**
 * Numbers the regions of a graph: nodes that can all reach each other. Tarjan's walk with a stack of its own, since a
 * level is deeper than calls can nest.
 */
export function markRegions({ nodes }: Graph) {
  const { length } = nodes;
  // No search is under way, so this field can hold a node's place in the list.
  for (let i = 0; i < length; i++) nodes[i].heapIndex = i;
  const found = new Int32Array(length);
  const lowest = new Int32Array(length);
  const nextEdge = new Int32Array(length);
  const waiting: number[] = [];
  const way: number[] = [];
  const enter = (i: number) => {
    found[i] = lowest[i] = ++count;
    waiting.push(i);
    way.push(i);
  };
  let count = 0;
  let region = 0;
  for (const node of nodes) node.region = 0;
  for (let first = 0; first < length; first++) {
    if (found[first] === 0) enter(first);
    while (way.length > 0) {
      const at = way.at(-1)!;
      const edge = nodes[at].edges[nextEdge[at]++];
      if (edge) {
        const to = edge.end.heapIndex;
        if (found[to] === 0) enter(to);
        else if (edge.end.region === 0) lowest[at] = Math.min(lowest[at], found[to]);
        continue;
      }
      way.pop();
      if (way.length > 0) lowest[way.at(-1)!] = Math.min(lowest[way.at(-1)!], lowest[at]);
      if (lowest[at] !== found[at]) continue;
      region++;
      let member: number;
      do {
        member = waiting.pop()!;
        nodes[member].region = region;
      } while (member !== at);
    }
  }
}
