import type { Node } from "./Node.ts";
import type { PointerEventName } from "./pointerEvents.ts";

/** What a node is told about a finger or the mouse. It bubbles up until somebody stops it. */
export class Touch {
  /** The innermost node that was hit. */
  target: Node;
  /** The node that is being told. */
  currentTarget: Node;
  stopped = false;

  constructor(
    readonly type: PointerEventName,
    /** 0 is the mouse or the first finger. */
    readonly touchId: number,
    readonly stageX: number,
    readonly stageY: number,
    /** Of wheel and pinch: 3 units are one notch of a wheel, positive is towards the player. */
    readonly delta = 0,
    /** Of *up*: the finger was not lifted. The system has taken it away, as for a call. */
    readonly isLost = false,
  ) {}

  /** How much nearer the player wants to see things: he rolls the wheel away from himself, or spreads his fingers. */
  get nearer(): number {
    return this.type === "wheel" ? -this.delta : this.delta;
  }

  stop() {
    this.stopped = true;
  }

  /** Place in the node that is being told. */
  get localX(): number {
    return this.currentTarget.fromStage(this.stageX, this.stageY).x;
  }
  get localY(): number {
    return this.currentTarget.fromStage(this.stageX, this.stageY).y;
  }
}
