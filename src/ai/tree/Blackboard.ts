import type { BattleActor } from "../../battle/BattleActor.ts";
import type { BTNode } from "./BTNode.ts";

/**
 * What one tree remembers from frame to frame. Keys that outlines write in lines of variables begin with "@", those of
 * the code are plain words.
 */
export class Blackboard<Host = BattleActor> extends Map<string, any> {
  /** Seconds of this frame. */
  dt = 0;
  /** The node that was entered last. */
  node?: BTNode = undefined;

  constructor(
    /** Whose mind it is. */
    readonly host: Host,
  ) {
    super();
  }
}
