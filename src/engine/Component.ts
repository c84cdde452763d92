import type { Node } from "./Node.ts";

/** Behaviour that a scene attaches to a node. */
export class Component {
  owner: Node;

  /** First time on stage. */
  onAwake() {}
  /** Every entry to the stage. */
  onEnable() {}
  /** Every exit from the stage. */
  onDisable() {}
  /** The owner is being destroyed. */
  onDestroy() {}
}
