import { assert } from "../../common/assert.ts";
import type { Blackboard } from "./Blackboard.ts";
import type { BTNode, Visitor } from "./BTNode.ts";
import { BTParentNode } from "./BTNode.ts";
import { BTStatus } from "./BTStatus.ts";

/** Has exactly one child. */
export abstract class DecorateNode extends BTParentNode {
  child: BTNode;

  addChild(child: BTNode) {
    assert(!this.child, `${this.name} can't have a second child`);
    this.child = child;
  }

  override visit(fn: Visitor, depth = 0): boolean {
    return fn(this, depth) && this.child.visit(fn, depth + 1);
  }
}

export class InverterNode extends DecorateNode {
  protected tick(bb: Blackboard) {
    const result = this.child.execute(bb);
    if (result === BTStatus.Failure) return BTStatus.Success;
    return result === BTStatus.Success ? BTStatus.Failure : result;
  }
}

export class SuccessNode extends DecorateNode {
  protected tick(bb: Blackboard) {
    this.child.execute(bb);
    return BTStatus.Success;
  }
}

/** Runs its child the first `num` times that it is reached in the tree's life, or for ever. */
export class RepeatNode extends DecorateNode {
  constructor(
    name: string,
    private num = Number.NaN,
  ) {
    super(name);
  }

  protected tick(bb: Blackboard) {
    if (this.num === 0) return BTStatus.Failure;
    this.child.execute(bb);
    this.num--;
    return BTStatus.Running;
  }
}

/**
 * A gate that opens once every so often and never runs its child.
 *
 * The period is a number of seconds, or a text such as "3@cd": 3 at first, then what the blackboard holds as "cd".
 */
export class PeriodNode extends DecorateNode {
  /** Seconds left, below 0 before a period that is read from the blackboard has begun. */
  private _time: number;
  private _cd = Number.NaN;
  private readonly _cdStr: string = "";

  constructor(name: string, cd?: number | string | boolean) {
    super(name);
    if (typeof cd === "number") this._time = this._cd = cd;
    else if (typeof cd !== "string") this._time = -1;
    else if (!cd.includes("@")) this._time = Number.NaN;
    else {
      const [lead, key] = cd.split("@");
      this._cdStr = key;
      this._time = Number(lead) || -1;
    }
  }

  protected tick(bb: Blackboard) {
    if (this._cdStr) {
      this._cd = Number(bb.get(this._cdStr)) || 0;
      if (this._time < 0) this._time = this._cd;
    }
    if (this._time > 0) this._time -= bb.dt;
    // Without a usable period it is not a number from here on, and the gate stays shut.
    if (!(this._time <= 0)) return BTStatus.Failure;
    this._time = this._cd;
    return BTStatus.Success;
  }
}
