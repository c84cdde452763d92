import type { Blackboard } from "./Blackboard.ts";
import type { ArgValue, FuncArg } from "./FunctionDecl.ts";
import type { Token } from "./tokenizer.ts";
import { TokenType } from "./tokenizer.ts";

/** What an outline gives for one argument. */
export class ArgSetInfo {
  constructor(
    /** Names a place of the blackboard, "@" included, and isn't the value itself. */
    readonly isKey: boolean,
    readonly value: ArgValue,
  ) {}
}

export type ArgSetInfos = ReadonlyMap<string, ArgSetInfo>;

function readValue({ type, text, double, bool }: Token): ArgSetInfo | undefined {
  switch (type) {
    case TokenType.Key:
      return new ArgSetInfo(true, text);
    case TokenType.Word:
      return new ArgSetInfo(false, text);
    case TokenType.Number:
      return new ArgSetInfo(false, double);
    case TokenType.Boolean:
      return new ArgSetInfo(false, bool);
    default:
      console.assert(false, "a value is missing in the line of a node");
      return undefined;
  }
}

/** The first token from `cursor` on that is of another kind, or `cursor` if there is none. */
export function skipToken(tokens: readonly Token[], type: TokenType, cursor: number): number {
  for (let i = cursor; i < tokens.length; i++) if (tokens[i].type !== type) return i;
  return cursor;
}

/** Reads items such as "a=1,b=@hp" from `cursor` to the end. Of two with one name the first counts. */
export function parseArgSetInfoMap(tokens: readonly Token[], cursor: number): ArgSetInfos {
  const infos = new Map<string, ArgSetInfo>();
  let at = cursor;
  while (at < tokens.length) {
    const [name, equals, value] = tokens.slice(at, at + 3);
    if (!value) throw new Error("the line of a node ends within an argument");
    const isName = name.type === TokenType.Word || name.type === TokenType.Key;
    console.assert(isName && equals.type === TokenType.Equals, "an argument of a node isn't written as name=value");
    const info = readValue(value);
    if (info && !infos.has(name.text)) infos.set(name.text, info);
    at = skipToken(tokens, TokenType.Comma, at + 3);
  }
  return infos;
}

/** The first item of a composite or decorator, if it has this name. */
function peekOption(name: string, tokens: readonly Token[], cursor: number): ArgSetInfo | undefined {
  const value = tokens[cursor + 2];
  const isItem = value && tokens[cursor].type === TokenType.Word && tokens[cursor + 1].type === TokenType.Equals;
  return isItem && tokens[cursor].text === name ? readValue(value) : undefined;
}

/** A value that the outline itself holds. */
export function optionValue(name: string, tokens: readonly Token[], cursor: number): ArgValue | undefined {
  const info = peekOption(name, tokens, cursor);
  return info?.isKey ? undefined : info?.value;
}

/** Also the name of a place on the blackboard, as it is written. */
export const optionValue01 = (name: string, tokens: readonly Token[], cursor: number): ArgValue | undefined =>
  peekOption(name, tokens, cursor)?.value;

export const currentValue = ({ isKey, value }: ArgSetInfo, bb: Blackboard): any =>
  isKey ? bb.get(value as string) : value;

/** The value of an argument at this moment. A place that holds nothing gives nothing, not the default. */
export function getArg({ name, defaultValue }: FuncArg, bb: Blackboard, infos: ArgSetInfos): any {
  const info = infos.get(name);
  return info ? currentValue(info, bb) : defaultValue;
}
