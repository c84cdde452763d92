import { E } from "../common/E.ts";
import type { Listen } from "../common/EventHandler.ts";
import type { Node } from "../engine/Node.ts";

/** Lets a node listen to the bus until it is destroyed. */
export function hear<Owner extends Node>(node: Owner, event: string, listen: Listen<Owner>) {
  E.on(event, node, listen);
  node.once("destroyed", () => E.off(event, node, listen));
}
