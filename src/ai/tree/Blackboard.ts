import type { MindHost } from "../MindHost.ts";
import type { BTNode } from "./BTNode.ts";

/** Makes what is to happen when an actor arrives. */
type ActionMaker = (bb: Blackboard) => () => void;

/**
 * What one tree remembers from frame to frame. Keys that outlines write in lines of variables begin with "@", those of
 * the code are plain words.
 */
export class Blackboard extends Map<string, any> {
  /** Seconds of this frame. */
  dt = 0;
  /** The node that was entered last. */
  node?: BTNode = undefined;
  private readonly actions = new Map<ActionMaker, () => void>();

  constructor(
    /** Whose mind it is. */
    readonly host: MindHost,
  ) {
    super();
  }

  /** The same function each time: orders are renewed in every frame. */
  action(make: ActionMaker): () => void {
    let action = this.actions.get(make);
    if (!action) this.actions.set(make, (action = make(this)));
    return action;
  }
}
