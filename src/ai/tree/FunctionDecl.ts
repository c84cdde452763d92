import type { BTStatus } from "./BTStatus.ts";

/** What an argument is meant to be. Nothing is converted: a value keeps the type of its written form. */
export enum ArgType {
  Number = 0,
  String = 1,
  Boolean = 2,
}

export type ArgValue = number | string | boolean;

export class FuncArg {
  constructor(
    readonly type: ArgType,
    readonly name: string,
    readonly defaultValue: ArgValue,
  ) {}
}

/** Gets its declared arguments, then the blackboard. */
export type Leaf = (...args: any[]) => BTStatus | undefined;

/** A leaf as outlines know it. */
export class FunctionDecl {
  constructor(
    readonly name: string,
    readonly func: Leaf,
    readonly args: readonly FuncArg[],
  ) {}
}
