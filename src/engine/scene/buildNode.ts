import { classNamed, registeredNames } from "../ClassRegistry.ts";
import type { Component } from "../Component.ts";
import { Node } from "../Node.ts";
import type { HiddenParts } from "./hiddenParts.ts";
import type { Setting } from "./props.ts";
import { settingsOf, takes } from "./props.ts";
import type { SceneNode } from "./SceneFile.ts";
import { SHAPES } from "./shapes.ts";

/** What the nodes of one scene have in common while they are built. */
export interface Scene {
  /** Receives the nodes with a `var` as members. */
  members: object;
  /** Nodes by `compId`, for the timelines. */
  byId: Map<number, object>;
  /** Parts that needn't be built at once. `buildLater` keeps what builds them until one of their members is wanted. */
  hidden?: HiddenParts;
  buildLater?: (members: readonly string[], build: () => void) => void;
}

type NodeClass = new () => Node;

/** Anything that builds its cells from a template. */
interface HasTemplate {
  template?: SceneNode;
}

/** Node kinds by name; the controls sign in here. */
const kinds = new Map<string, NodeClass>();

export const registerKinds = (classes: Record<string, NodeClass>) => {
  for (const [kind, nodeClass] of Object.entries(classes)) kinds.set(kind, nodeClass);
};

// ---- classes

const missing = new Set<string>();

function reportMissing(name: string, message: string) {
  if (!missing.has(name)) console.warn(message);
  missing.add(name);
}

/** Views by the base name of their scene, as far as scenes have asked for them. */
const viewClasses = new Map<string, NodeClass>();

function viewClassOf(scene: string): NodeClass | undefined {
  const ending = `.${scene}UI`;
  for (const name of viewClasses.has(scene) ? [] : registeredNames()) {
    if (name.endsWith(ending)) viewClasses.set(scene, classNamed<Node>(name)!);
  }
  return viewClasses.get(scene);
}

/** These kinds may name a class of the program that the scene was drawn with. Here they have their own. */
const TEXTS = new Set(["HTMLDivElement", "Text"]);

/** The class that a record asks for in place of the plain kind. */
export const runtimeOf = ({ type, props }: SceneNode): string | undefined =>
  TEXTS.has(type) ? undefined : (props.runtime as string | undefined);

function classOf(record: SceneNode): NodeClass {
  const { type } = record;
  const runtime = runtimeOf(record);
  const own = runtime ? classNamed<Node>(runtime) : undefined;
  if (own) return own;
  if (runtime) reportMissing(runtime, `No class is called "${runtime}": its nodes are plain ones`);
  const plain = kinds.get(type) ?? viewClassOf(type);
  if (plain) return plain;
  reportMissing(type, `Scenes know no node kind "${type}": such nodes stay empty`);
  return Node;
}

// ---- props

/** Settings that a record's node takes, worked out when the first one is made. */
const plans = new WeakMap<SceneNode, { madeFor: unknown; settings: Setting[] }>();

/** Sets a record's props. Classes that a scene names take any, plain kinds only those they know. */
export function applyProps(node: Node, record: SceneNode, takesAll = false) {
  let plan = plans.get(record);
  if (plan?.madeFor !== node.constructor) {
    const settings = settingsOf(record.props).filter(({ name }) => takesAll || takes(node, name));
    plans.set(record, (plan = { madeFor: node.constructor, settings }));
  }
  for (const { name, value } of plan.settings) {
    try {
      (node as any)[name] = value;
    } catch (error) {
      const kind = node.constructor.name;
      reportMissing(`${kind}.${name}`, `"${name}" of ${kind} can't be ${JSON.stringify(value)}: ${error}`);
    }
  }
}

// ---- nodes

function attachScript(owner: Node, { props }: SceneNode) {
  const name = props.runtime as string;
  const kind = classNamed<Component>(name);
  if (!kind) return reportMissing(name, `No script is called "${name}": its nodes do without`);
  const component = new kind();
  for (const setting of settingsOf(props)) (component as any)[setting.name] = setting.value;
  owner.addComponent(component);
}

const isTemplate = (parent: Node, { props }: SceneNode) =>
  "template" in parent && (props.renderType === "render" || props.name === "render");

/** Whether this part of a file is a node at all. Whoever wrote it, the rest of the scene is still of use. */
export function isNode(record: SceneNode | null | undefined, members: object): record is SceneNode {
  if (typeof record?.props === "object" && record.props) return true;
  console.error(`The scene of ${members.constructor.name} is broken: ${JSON.stringify(record)} is no node`);
  return false;
}

/** Builds the child records of a node into it. */
export function buildChildren(parent: Node, children: readonly SceneNode[] | undefined, scene: Scene) {
  if (!Array.isArray(children)) return;
  const nodes: Node[] = [];
  children.forEach((child, place) => {
    if (!isNode(child, scene.members)) return;
    const part = scene.hidden?.get(child);
    if (child.type === "Script") attachScript(parent, child);
    else if (Object.hasOwn(SHAPES, child.type)) SHAPES[child.type](parent.draw, child.props);
    else if (isTemplate(parent, child)) (parent as HasTemplate).template = child;
    else if (part) {
      scene.buildLater!(part, () => {
        const below = nodes.findLast((node, i) => i < place && node?.parent === parent);
        nodes[place] = parent.addAbove(below, buildNode(child, scene));
        if (parent.destroyed) nodes[place].destroy();
      });
    } else {
      nodes[place] = parent.addChild(buildNode(child, scene));
      if (child.props.renderType === "mask") parent.mask = nodes[place];
    }
  });
}

/** Scenes may name a node like something that PixiJS has on every container: "interactive". */
export function setMember(owner: object, name: string, value: unknown) {
  if (typeof (owner as any)[name] === "function")
    reportMissing(name, `A scene calls a node "${name}", which its view needs for itself`);
  else if (name in owner)
    Object.defineProperty(owner, name, { value, writable: true, enumerable: true, configurable: true });
  else (owner as any)[name] = value;
}

/** Builds one node record with everything below it. */
export function buildNode(record: SceneNode, scene: Scene): Node {
  const nodeClass = classOf(record);
  const node = new nodeClass();
  scene.byId.set(record.compId, node);
  applyProps(node, record, runtimeOf(record) !== undefined);
  if (typeof record.props.var === "string") setMember(scene.members, record.props.var, node);
  buildChildren(node, record.child, scene);
  return node;
}

/** Builds a list's cell. The named nodes in it are its own members. */
export function buildCell(template: SceneNode): Node {
  const members = {};
  const cell = buildNode(template, { members, byId: new Map() });
  for (const [name, node] of Object.entries(members)) setMember(cell, name, node);
  return cell;
}
