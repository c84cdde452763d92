import type { Node } from "../../engine/Node.ts";
import { RedEm, redNamed } from "./RedEm.ts";
import type { RedHits } from "./RedHits.ts";

/** Lets the mark on a button show the dot of this name from now on. One that there isn't stays off. */
export function showDot(button: Node, name: string) {
  button.childByName<RedHits>("sp_redPoint")?.changeStateByEm(redNamed(name) ?? RedEm.NONE);
}
