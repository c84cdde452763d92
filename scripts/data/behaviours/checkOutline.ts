/*
 * Checks an outline with the parser and node classes of the game itself. On loading, each leaf of
 * the table is registered under its name, so that the parser knows it. checkOutline then parses
 * line by line, hangs each node below its parent and compares the arguments of leaves with the
 * table.
 */
import { leafTable } from "../../../src/ai/leafTable.ts";
import { parseArgSetInfoMap, skipToken } from "../../../src/ai/tree/arguments.ts";
import type { BTNode } from "../../../src/ai/tree/BTNode.ts";
import { BTParentNode } from "../../../src/ai/tree/BTNode.ts";
import { DecorateNode } from "../../../src/ai/tree/decorators.ts";
import { FunctionDecl } from "../../../src/ai/tree/FunctionDecl.ts";
import { parseNodeFromString, reg } from "../../../src/ai/tree/parseNode.ts";
import { TokenType, tokenizer } from "../../../src/ai/tree/tokenizer.ts";
import { readOutline } from "./toOpml.ts";

const leafs = new Map(leafTable.map(([name, , args = {}]) => [name, args]));
// Only their names count here.
for (const name of leafs.keys()) reg(new FunctionDecl(name, () => undefined, []));

/** Arguments that the leaf doesn't have, and texts where it wants something else. */
function argumentFaults(line: string): string[] {
  const [kind, name] = line.split(":");
  if (kind !== "act" && kind !== "cond") return [];
  // Holds because checkOutline parses the line first, and an unknown leaf has thrown there.
  const known = leafs.get(name)!;
  const tokens = tokenizer(line);
  const given = parseArgSetInfoMap(tokens, skipToken(tokens, TokenType.Colon, 3));
  return [...given].flatMap(([arg, { isKey, value }]) => {
    if (!Object.hasOwn(known, arg)) return [`${line} has no argument ${arg}`];
    const isText = typeof value === "string" && !isKey;
    return isText && typeof known[arg] !== "string" ? [`${line}: ${arg} is no text`] : [];
  });
}

/** What the game would stumble over in a tree, or pass by in silence. */
export function checkOutline(text: string): string[] {
  const faults: string[] = [];
  /** The nodes that lead to the current line. */
  const path: BTNode[] = [];
  const decorators: DecorateNode[] = [];
  // Wrong indentation throws here, outside the try below, so it ends the check instead of joining
  // the list.
  const lines = readOutline(text);
  // An empty outline fails here too, with no root at all.
  if (lines.filter(({ depth }) => depth === 0).length !== 1) faults.push("a tree has one root");
  for (const { text: line, depth } of lines) {
    try {
      const node = parseNodeFromString(line);
      if (!node) throw new Error(`${line} names no kind of node`);
      // For a root this reads path[-1], which is undefined, so it gets no parent.
      const parent = path[depth - 1];
      if (parent instanceof BTParentNode) parent.addChild(node);
      else if (parent) throw new Error(`${line} stands below a leaf`);
      path[depth] = node;
      if (node instanceof DecorateNode) decorators.push(node);
      faults.push(...argumentFaults(line));
    } catch (error) {
      faults.push((error as Error).message);
    }
  }
  // Only after the last line is it certain that no child follows.
  for (const { child, name } of decorators) if (!child) faults.push(`${name} needs a child`);
  return faults;
}
