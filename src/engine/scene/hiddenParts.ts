import { Node } from "../Node.ts";
import type { SceneFile, SceneNode } from "./SceneFile.ts";

/** Parts of a scene, each with the names of the members in it, its own first. */
export type HiddenParts = ReadonlyMap<SceneNode, string[]>;

/** Whether the node shows only when code takes it from its view. One with a class of its own may show itself. */
const waitsForCode = ({ props }: SceneNode) =>
  props.visible === false && props.var && !props.name && !props.runtime && !props.renderType;

/** A record and all below it, apart from the patterns of cells. */
function* nodesIn(record: SceneNode): Generator<SceneNode> {
  yield record;
  for (const child of record.child ?? []) if (child?.props && child.props.name !== "render") yield* nodesIn(child);
}

/** What the engine reads from every node can't be built by reading. */
const plainNode = new Node();

function findParts(scene: SceneFile): HiddenParts {
  const moved = new Set(scene.animations?.flatMap((each) => each?.nodes?.map(({ target }) => target) ?? []));
  // What a panel holds is also found by its number.
  const counted = new Set([...nodesIn(scene)].flatMap(({ type, child }) => (type === "Panel" && child) || []));
  const parts = new Map<SceneNode, string[]>();
  for (const record of nodesIn(scene)) {
    if (!waitsForCode(record) || counted.has(record)) continue;
    const nodes = [...nodesIn(record)];
    const members = nodes.flatMap(({ props }) => (props.var as string) ?? []);
    const isNeeded = nodes.some(({ compId }) => moved.has(compId)) || members.some((name) => name in plainNode);
    if (!isNeeded) parts.set(record, members);
  }
  return parts;
}

const found = new WeakMap<SceneFile, HiddenParts>();

/** What needn't be built before somebody asks the view for it: most marks of a cell never show. */
export function hiddenParts(scene: SceneFile): HiddenParts {
  let parts = found.get(scene);
  if (!parts) found.set(scene, (parts = findParts(scene)));
  return parts;
}
