import { E } from "../common/E.ts";
import type { Listener } from "../common/Payloads.ts";
import type { Node } from "../engine/Node.ts";

/** Lets a node listen to the bus until it is destroyed. */
export function hear<K extends string, Owner extends Node>(node: Owner, event: K, listen: Listener<K, Owner>) {
  E.on(event, node, listen);
  node.once("destroyed", () => E.off(event, node, listen));
}
