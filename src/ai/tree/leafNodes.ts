import type { Blackboard } from "./Blackboard.ts";
import { BTNode } from "./BTNode.ts";
import { BTStatus } from "./BTStatus.ts";

/** A leaf function with the arguments that its outline gives it. */
export type BoundLeaf = (bb: Blackboard) => BTStatus | undefined;

/** Asks something. Whatever isn't a success is a failure. */
export class ConditionNode extends BTNode {
  constructor(
    name: string,
    private readonly fn: BoundLeaf,
  ) {
    super(name);
  }

  protected tick(bb: Blackboard) {
    return this.fn(bb) === BTStatus.Success ? BTStatus.Success : BTStatus.Failure;
  }
}

/** Does something. */
export class ActionNode extends BTNode {
  constructor(
    name: string,
    private readonly fn: BoundLeaf,
  ) {
    super(name);
  }

  protected tick(bb: Blackboard) {
    return this.fn(bb) ?? BTStatus.None;
  }
}

/** Begins something that takes its time, and is busy until the answer is there. Then it can begin anew. */
export class PromiseNode extends BTNode {
  private isWaiting = false;
  private result?: BTStatus = undefined;

  constructor(
    name: string,
    private readonly fn: (bb: Blackboard) => Promise<BTStatus>,
  ) {
    super(name);
  }

  protected tick(bb: Blackboard) {
    const { result } = this;
    this.result = undefined;
    if (result) return result;
    if (!this.isWaiting) this.begin(bb);
    return BTStatus.Running;
  }

  private async begin(bb: Blackboard) {
    this.isWaiting = true;
    this.result = await this.fn(bb).catch(() => BTStatus.Failure);
    this.isWaiting = false;
  }
}
