import type { Node } from "../engine/Node.ts";
import { E } from "../game/common/E.ts";
import type { Listen } from "../game/common/EventHandler.ts";

/** Lets a node listen to the bus until it is destroyed. */
export function hear<Owner extends Node>(node: Owner, event: string, listen: Listen<Owner>) {
  E.on(event, node, listen);
  node.once("destroyed", () => E.off(event, node, listen));
}
