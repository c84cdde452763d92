import type { Blackboard } from "./Blackboard.ts";
import { BTStatus } from "./BTStatus.ts";

/** Answers false to end the walk. */
export type Visitor = (node: BTNode, depth: number) => boolean;

const forgetResult: Visitor = (node) => {
  node.lastResult = BTStatus.None;
  return true;
};

/** A node of a behaviour tree. It belongs to one parent and one tree. */
export abstract class BTNode {
  lastResult = BTStatus.None;
  /** Set by a developer: the next time it is entered, an attached debugger stops there. */
  breakPoint = false;

  constructor(readonly name: string) {}

  protected abstract tick(bb: Blackboard): BTStatus;

  /** The only way to run a node. */
  execute(bb: Blackboard): BTStatus {
    bb.node = this;
    return (this.lastResult = this.tick(bb));
  }

  /** Walks the node, then all below it. */
  visit(fn: Visitor, depth = 0): boolean {
    return fn(this, depth);
  }

  /** Makes the whole tree forget what its nodes answered. */
  clearLastResult() {
    this.visit(forgetResult);
  }

  checkBreakPoint() {
    if (!this.breakPoint) return;
    this.breakPoint = false;
    // biome-ignore lint/suspicious/noDebugger: that is what a break point is for
    debugger;
  }
}

/** A node that routes the run to others. */
export abstract class BTParentNode extends BTNode {
  abstract addChild(child: BTNode): void;

  override execute(bb: Blackboard): BTStatus {
    bb.node = this;
    this.checkBreakPoint();
    return (this.lastResult = this.tick(bb));
  }
}
