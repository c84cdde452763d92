/*
 * Looks up a cell's parts by name and throws where one is missing.
 */
import type { Label } from "../../engine/controls/Label.ts";
import type { Node } from "../../engine/Node.ts";

/**
 * Goes depth first, so of two equal names the earlier branch wins, even if its match lies deeper.
 */
function find(node: Node, name: string): Node | undefined {
  for (let i = 0; i < node.childCount; i++) {
    const child = node.childAt(i)!;
    const found = child.name === name ? child : find(child, name);
    if (found) return found;
  }
  return undefined;
}

/** A named part of a list's cell, however deep it lies. */
export function partOf<T extends Node = Label>(cell: Node, name: string): T {
  const part = find(cell, name);
  if (!part) throw new Error(`The cell has no part "${name}"`);
  return part as T;
}
