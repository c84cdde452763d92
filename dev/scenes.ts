import { classNamed } from "../src/engine/ClassRegistry.ts";
import { List } from "../src/engine/controls/List.ts";
import type { View } from "../src/engine/controls/View.ts";
import type { Node } from "../src/engine/Node.ts";
import { stage } from "../src/engine/Stage.ts";
import * as resui from "../src/ui/resui/root.ts";
import { openPage } from "./open.ts";

// ?scene=Interface/login/LoginAccount&width=1440&height=720&fill=4 shows one scene, its lists with sample cells.

const SAMPLES = 8;

function* within(node: Node): Generator<Node> {
  yield node;
  for (let i = 0; i < node.childCount; i++) yield* within(node.childAt(i)!);
}

function fillLists(root: Node, count: number) {
  for (const node of [...within(root)]) {
    if (node instanceof List && node.length === 0 && node.template)
      node.array = Array.from({ length: count }, (_, i) => i);
  }
}

function show(path: string, count: number): Node {
  const name = `ui.resui.${path.replaceAll("/", ".")}UI`;
  const viewClass = classNamed<View>(name);
  if (!viewClass) throw new Error(`No view is called ${name}`);
  const view = stage.addChild(new viewClass());
  fillLists(view, count);
  if (view.left === undefined && view.centerX === undefined) view.centerX = 0;
  if (view.top === undefined && view.centerY === undefined) view.centerY = 0;
  return view;
}

void resui;
const query = new URLSearchParams(location.search);
await openPage(Number(query.get("width") ?? 1440), Number(query.get("height") ?? 720));
stage.draw.rect(0, 0, stage.width, stage.height, "#1b4a55");
const path = query.get("scene") ?? "Interface/login/LoginMain";
const view = show(path, Number(query.get("fill") ?? SAMPLES));
Object.assign(globalThis, { view, stage });
document.title = path;
