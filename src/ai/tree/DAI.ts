import { elementsIn } from "../../common/elementsIn.ts";
import type { BTNode } from "./BTNode.ts";
import { BTParentNode } from "./BTNode.ts";
import { DecorateNode } from "./decorators.ts";
import { parseNodeFromString, reg } from "./parseNode.ts";

/** Makes behaviour trees from outlines: one element a node, with the node's line as its text. */
export const DAI = {
  reg,

  /** A tree of its own for each caller. Throws where the outline has faults. */
  createBTFromXML(outline: Document | undefined): BTNode {
    if (!outline) throw new Error("行为树名字不对");
    const bodies = outline.getElementsByTagName("body");
    console.assert(bodies.length === 1, "an outline has one body");
    const root = bodies[0] && elementsIn(bodies[0])[0];
    if (!root) throw new Error("an outline without nodes");
    return parseNodeFromXML(root);
  },
};

export function parseNodeFromXML(element: Element): BTNode {
  const line = element.getAttribute("text") ?? "";
  const node = parseNodeFromString(line);
  if (!node) {
    const inside = element.innerHTML ?? "";
    throw new Error(`行为树的UML图错误，请修改   elem.innerHTML=${inside}     elem.getAttribute= ${line}`);
  }
  for (const child of elementsIn(element)) {
    if (!(node instanceof BTParentNode)) throw new Error(`${line} can't have children`);
    node.addChild(parseNodeFromXML(child));
  }
  if (node instanceof DecorateNode && !node.child) throw new Error(`${line} needs a child`);
  return node;
}
