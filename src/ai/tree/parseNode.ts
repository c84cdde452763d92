import { currentValue, getArg, optionValue, optionValue01, parseArgSetInfoMap, skipToken } from "./arguments.ts";
import type { BTNode } from "./BTNode.ts";
import { BTStatus } from "./BTStatus.ts";
import { ParallelNode, ParallelPolicy, SelectorNode, SequenceNode } from "./composites.ts";
import { InverterNode, PeriodNode, RepeatNode, SuccessNode } from "./decorators.ts";
import type { FunctionDecl } from "./FunctionDecl.ts";
import type { BoundLeaf } from "./leafNodes.ts";
import { ActionNode, ConditionNode } from "./leafNodes.ts";
import type { Token } from "./tokenizer.ts";
import { TokenType, tokenizer } from "./tokenizer.ts";

/** Every leaf by the name that outlines use. Filled once, and kept. */
const leafs = new Map<string, FunctionDecl>();

/** Of two leaves with one name the later one counts. */
export function reg(decl: FunctionDecl) {
  leafs.set(decl.name, decl);
}

export const getFunctionDecl = (name: string): FunctionDecl | undefined => leafs.get(name);

type Kind = (name: string, tokens: readonly Token[], cursor: number) => BTNode;

const kinds: Readonly<Record<string, Kind>> = {
  cond: (name, tokens, cursor) => new ConditionNode(name, createProxyFunc(tokens, cursor, name)),
  act: (name, tokens, cursor) => new ActionNode(name, createProxyFunc(tokens, cursor, name)),
  seq: (name) => new SequenceNode(name),
  sel: (name) => new SelectorNode(name),
  par_all: (name) => new ParallelNode(name, ParallelPolicy.All),
  par_any: (name) => new ParallelNode(name, ParallelPolicy.Any),
  not: (name) => new InverterNode(name),
  succ: (name) => new SuccessNode(name),
  repeat: (name, tokens, cursor) => new RepeatNode(name, Number(optionValue("num", tokens, cursor))),
  period: (name, tokens, cursor) => new PeriodNode(name, optionValue01("cd", tokens, cursor)),
};

/**
 * Makes the node of a line such as "act:播放表情:ID=3". Lines that begin with "@" set variables: "@hp=100,@old=@hp".
 * Nothing for a line that names no kind of node.
 */
export const parseNodeFromString = (line: string): BTNode | undefined => parseNode(tokenizer(line));

export function parseNode(tokens: readonly Token[]): BTNode | undefined {
  const [first] = tokens;
  if (first.type === TokenType.Key) return parseVariables(tokens);
  if (first.type !== TokenType.Word || !Object.hasOwn(kinds, first.text)) return undefined;
  const at = skipToken(tokens, TokenType.Colon, 1);
  if (at === 1) throw new Error(`a node of kind ${first.text} has no name`);
  const { type, text } = tokens[at];
  console.assert(type === TokenType.Word, `the name of a node of kind ${first.text} is no text`);
  return kinds[first.text](text, tokens, skipToken(tokens, TokenType.Colon, at + 1));
}

function parseVariables(tokens: readonly Token[]): BTNode {
  const items = [...parseArgSetInfoMap(tokens, 0)];
  return new ActionNode("设置变量", (bb) => {
    for (const [name, info] of items) bb.set(name, currentValue(info, bb));
    return BTStatus.Success;
  });
}

/** Binds a leaf to the arguments of its line. Each run reads those that lie on the blackboard. */
function createProxyFunc(tokens: readonly Token[], cursor: number, name: string): BoundLeaf {
  const infos = parseArgSetInfoMap(tokens, cursor);
  const decl = getFunctionDecl(name);
  if (!decl) throw new Error(`报错：不存在节点方法   ${name}`);
  const { func, args } = decl;
  const buffer = new Array(args.length + 1);
  return (bb) => {
    for (let i = 0; i < args.length; i++) buffer[i] = getArg(args[i], bb, infos);
    buffer[args.length] = bb;
    bb.node?.checkBreakPoint();
    return func.apply(undefined, buffer);
  };
}
