import { classNamed, registeredNames } from "../ClassRegistry.ts";
import type { Component } from "../Component.ts";
import type { Drawing } from "../draw/Drawing.ts";
import type { Node } from "../Node.ts";
import { ownProps, setProp, takesProp } from "./props.ts";
import type { SceneNode } from "./SceneFile.ts";

/** What the nodes of one scene have in common while they are built. */
export interface Scene {
  /** Receives the nodes with a `var` as members. */
  members: Record<string, unknown>;
  /** Nodes by `compId`, for the timelines. */
  byId: Map<number, object>;
}

type NodeClass = new () => Node;

/** Node kinds by name; the controls sign in here. */
const kinds = new Map<string, NodeClass>();

export const registerKinds = (classes: Record<string, NodeClass>) => {
  for (const [kind, nodeClass] of Object.entries(classes)) kinds.set(kind, nodeClass);
};

/** Anything that builds its cells from a template. */
interface HasTemplate {
  template?: SceneNode;
}

const missing = new Set<string>();

/** The class made from the scene of this base name. */
function viewClassOf(scene: string): NodeClass | undefined {
  const ending = `.${scene}UI`;
  for (const name of registeredNames()) if (name.endsWith(ending)) return classNamed(name);
  return undefined;
}

function classOf({ type, props }: SceneNode): { nodeClass: NodeClass; isPlain: boolean } {
  const runtime = props.runtime as string | undefined;
  const own = runtime ? classNamed<Node>(runtime) : undefined;
  if (own) return { nodeClass: own, isPlain: false };
  if (runtime && !missing.has(runtime)) {
    missing.add(runtime);
    console.debug(`No class is called "${runtime}" yet: its nodes are plain ones`);
  }
  const plain = kinds.get(type);
  if (plain) return { nodeClass: plain, isPlain: true };
  const nested = viewClassOf(type);
  if (!nested) throw new Error(`The scenes know no node kind "${type}"`);
  return { nodeClass: nested, isPlain: true };
}

const SHAPES: Record<string, (draw: Drawing, props: Record<string, any>) => void> = {
  Rect: (draw, { x = 0, y = 0, width, height, fillColor, lineColor, lineWidth }) =>
    draw.rect(x, y, width, height, fillColor, lineColor, lineWidth),
  Circle: (draw, { x = 0, y = 0, radius, fillColor, lineColor, lineWidth }) =>
    draw.circle(x, y, radius, fillColor, lineColor, lineWidth),
  Pie: (draw, { x = 0, y = 0, radius, startAngle, endAngle, fillColor, lineColor, lineWidth }) =>
    draw.pie(x, y, radius, startAngle, endAngle, fillColor, lineColor, lineWidth),
  Lines: (draw, { x = 0, y = 0, points, lineColor = "#000000", lineWidth }) =>
    draw.lines(x, y, String(points).split(",").map(Number), lineColor, lineWidth),
  Poly: (draw, { x = 0, y = 0, points, fillColor, lineColor, lineWidth }) =>
    draw.polygon(x, y, String(points).split(",").map(Number), fillColor, lineColor, lineWidth),
};

function attachScript(owner: Node, { props }: SceneNode) {
  const kind = classNamed<Component>(props.runtime as string);
  if (!kind) return;
  const component = new kind();
  for (const [prop, value] of ownProps(props)) (component as any)[prop] = value;
  owner.addComponent(component);
}

const isTemplate = (parent: Node, { props }: SceneNode) =>
  "template" in parent && (props.renderType === "render" || props.name === "render");

/** Builds the child records of a node into it. */
export function buildChildren(parent: Node, children: readonly SceneNode[] | undefined, scene: Scene) {
  for (const child of children ?? []) {
    if (child.type === "Script") attachScript(parent, child);
    else if (Object.hasOwn(SHAPES, child.type)) SHAPES[child.type](parent.draw, child.props);
    else if (isTemplate(parent, child)) (parent as HasTemplate).template = child;
    else {
      const node = buildNode(child, scene);
      parent.addChild(node);
      if (child.props.renderType === "mask") parent.mask = node;
    }
  }
}

/** Builds one node record with everything below it. */
export function buildNode(record: SceneNode, scene: Scene): Node {
  const { nodeClass, isPlain } = classOf(record);
  const node = new nodeClass();
  scene.byId.set(record.compId, node);
  for (const [prop, value] of ownProps(record.props)) {
    if (!isPlain || takesProp(node, prop)) setProp(node, prop, value);
  }
  if (typeof record.props.var === "string") scene.members[record.props.var] = node;
  buildChildren(node, record.child, scene);
  return node;
}

/** Builds a list's cell. The named nodes in it are its own members. */
export function buildCell(template: SceneNode): Node {
  const members = {};
  const cell = buildNode(template, { members, byId: new Map() });
  return Object.assign(cell, members);
}
