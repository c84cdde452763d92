import type { Blackboard } from "./Blackboard.ts";
import type { BTNode, Visitor } from "./BTNode.ts";
import { BTParentNode } from "./BTNode.ts";
import { BTStatus } from "./BTStatus.ts";

/** Runs the nodes in order up to the first that doesn't succeed. */
export function ifAll(children: readonly BTNode[], bb: Blackboard): BTStatus {
  for (const child of children) {
    const result = child.execute(bb);
    if (result !== BTStatus.Success) return result;
  }
  return BTStatus.Success;
}

/** Runs the nodes in order up to the first that doesn't fail. */
export function ifAny(children: readonly BTNode[], bb: Blackboard): BTStatus {
  for (const child of children) {
    const result = child.execute(bb);
    if (result !== BTStatus.Failure) return result;
  }
  return BTStatus.Failure;
}

export abstract class CompositeNode extends BTParentNode {
  readonly children: BTNode[] = [];

  addChild(child: BTNode) {
    this.children.push(child);
  }

  override visit(fn: Visitor, depth = 0): boolean {
    if (!fn(this, depth)) return false;
    for (const child of this.children) if (!child.visit(fn, depth + 1)) return false;
    return true;
  }
}

export class SequenceNode extends CompositeNode {
  protected tick(bb: Blackboard) {
    return ifAll(this.children, bb);
  }
}

export class SelectorNode extends CompositeNode {
  protected tick(bb: Blackboard) {
    return ifAny(this.children, bb);
  }
}

export enum ParallelPolicy {
  All = 0,
  Any = 1,
}

/** Runs its children one after another, like a sequence or a selector. */
export class ParallelNode extends CompositeNode {
  constructor(
    name: string,
    readonly policy: ParallelPolicy,
  ) {
    super(name);
  }

  protected tick(bb: Blackboard) {
    return this.policy === ParallelPolicy.All ? ifAll(this.children, bb) : ifAny(this.children, bb);
  }
}
