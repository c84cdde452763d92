import { input } from "./Input.ts";
import type { Node } from "./Node.ts";
import { stage } from "./Stage.ts";
import type { Touch } from "./Touch.ts";

/**
 * Lets the pointer that has just pressed a node carry it until it is released. Meanwhile it reaches nothing else. The node
 * tells *dragMove* at every step and *dragEnd* when it is put down.
 */
export function startDrag(node: Node, { touchId, stageX, stageY }: Touch) {
  const parent = node.parent as Node | null;
  if (!parent) return;
  const grabbed = parent.fromStage(stageX, stageY);
  const offsetX = node.x - grabbed.x;
  const offsetY = node.y - grabbed.y;

  const carry = (touch: Touch) => {
    if (touch.touchId !== touchId) return;
    if (node.parent !== parent) return letGo();
    const { x, y } = parent.fromStage(touch.stageX, touch.stageY);
    node.pos(x + offsetX, y + offsetY);
    node.emit("dragMove");
  };
  const drop = (touch: Touch) => {
    if (touch.touchId !== touchId) return;
    letGo();
    node.emit("dragEnd");
  };
  const letGo = () => {
    stage.off("move", carry);
    stage.off("up", drop);
    input.only = undefined;
  };
  input.only = node;
  stage.on("move", carry);
  stage.on("up", drop);
}
