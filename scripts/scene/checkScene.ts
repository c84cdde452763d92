/*
 * Checks a built scene and returns its faults as texts that begin with the scene's id. The general
 * checks need only the scene and the index of its fellows: classes, nested scenes, reserved names,
 * root layout and timeline targets. The rest compare it with a contract and are skipped when there
 * is none. Faults accumulate, so one call reports them together.
 */
import { Node } from "../../src/engine/Node.ts";
import { runtimeOf } from "../../src/engine/scene/buildNode.ts";
import type { SceneNode } from "../../src/engine/scene/SceneFile.ts";
import { scoreOf } from "../../src/engine/scene/score.ts";
import { NODE_CLASSES, NODE_KINDS } from "./nodeClasses.ts";
import type { BuiltScene, SceneIndex } from "./SceneIndex.ts";

/** What the code expects of each scene. */
export type Contract = Record<string, SceneContract>;

export interface SceneContract {
  type: string;
  /** Nodes that code reaches by `var` or `name`, and their kinds; "" where any kind will do. */
  nodes?: Record<string, string>;
  /** Timelines that code plays. Those with "!" are waited for and must end by themselves; a label may follow it. */
  timelines?: string[];
}

/**
 * Yields a node before its children, depth first, so the root is always among the checked nodes.
 */
function* nodesOf(node: SceneNode): Generator<SceneNode> {
  yield node;
  for (const child of node.child ?? []) yield* nodesOf(child);
}

/** The renderer gives this to every node, but only in a browser. */
const ADDED_IN_BROWSERS = "interactive";

const isText = (value: unknown): value is string => typeof value === "string";

/** Everything about a scene that would fail only once somebody opens it. */
export function checkScene(scene: BuiltScene, scenes: SceneIndex, contract?: SceneContract): string[] {
  const faults: string[] = [];
  const fault = (text: string) => faults.push(`${scene.id}: ${text}`);
  const nodes = [...nodesOf(scene.file)];
  for (const node of nodes) {
    const { type, props } = node;
    const runtime = runtimeOf(node);
    if (runtime && !scenes.hasView(runtime) && !(runtime in NODE_CLASSES)) fault(`no class is called "${runtime}"`);
    if (!NODE_KINDS.has(type) && !scenes.hasName(type)) fault(`no scene is called "${type}"`);
    // The `in` operator also sees inherited members. A `var` with such a name would collide with
    // what the engine's own node has there.
    if (isText(props.var) && (props.var in Node.prototype || props.var === ADDED_IN_BROWSERS))
      fault(`a member can't be called "${props.var}": every node has one`);
  }
  const { centerX, width } = scene.file.props;
  if (scene.file.type !== "Dialog" && centerX !== undefined && width !== undefined)
    fault("the game makes screens as wide as itself, so a root on centerX would slip aside: give it edges");
  // Timelines refer to nodes by compId, so this set decides whether their targets exist.
  const ids = new Set(nodes.map(({ compId }) => compId));
  for (const { name: timeline, nodes: moved = [] } of scene.file.animations ?? []) {
    if (timeline in Node.prototype) fault(`a timeline can't be called "${timeline}": every node has such a member`);
    if (!moved.every(({ target }) => ids.has(target))) fault(`the timeline "${timeline}" moves what isn't there`);
  }
  if (!contract) return faults;

  if (scene.file.type !== contract.type) fault(`is a ${scene.file.type}, should be a ${contract.type}`);
  for (const [wanted, kind] of Object.entries(contract.nodes ?? {})) {
    // Several nodes may match, as names needn't be unique. One fitting match is enough below.
    const found = nodes.filter(({ props }) => props.var === wanted || props.name === wanted);
    if (found.length === 0) fault(`lacks ${kind || "the node"} "${wanted}"`);
    else if (kind && !found.some(({ type, props }) => type === kind || props.runtime !== undefined)) {
      fault(`"${wanted}" is a ${found[0].type}, should be a ${kind}`);
    }
  }
  const timelines = new Map((scene.file.animations ?? []).map((each) => [each.name, each]));
  for (const wanted of contract.timelines ?? []) {
    // "ani1" gives no label, "ani1!" an empty one and "ani1!hit" the label "hit". Hence undefined
    // means that nobody waits, while an empty label means waiting for the end and asks for no
    // label in the timeline.
    const [name, label] = wanted.split("!");
    const timeline = timelines.get(name);
    // Action 2 is what toSceneFile writes for a looping timeline, which never reaches an end.
    if (!timeline) fault(`lacks the timeline "${name}"`);
    else if (label !== undefined && timeline.action === 2)
      fault(`the timeline "${name}" never ends, but code waits for it`);
    else if (label && !scoreOf(timeline).labels.some((each) => each.label === label))
      fault(`the timeline "${name}" lacks the label "${label}", but code waits for it`);
  }
  return faults;
}
