import type { ItemSpec } from "../../src/config/schema.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { isUnsafeKey } from "../../src/model/util/unsafeKey.ts";
import type { OtherPlayer } from "../../src/net/answers.ts";
import type { Call, catalogue } from "../../src/net/catalogue.ts";
import type { People } from "../people/People.ts";
import { refuse } from "../rules/refusal.ts";
import type { Store } from "../Store.ts";

/** What a method has at hand besides its arguments. */
export interface Caller {
  player: Player;
  store: Store;
  /** Tells the client something that isn't the answer. */
  push(type: string, data?: unknown): void;
  /** All who live on this server, and what they share. A call that is refused changes none of it. */
  people: People;
  /** Pushes something to another player once the call has succeeded. Says at once whether he is there to hear it. */
  tell(pid: number, push: string, data?: unknown): boolean;
  /** Changes another player's state once the call has succeeded, wherever he is. Neighbours have none. */
  reach(pid: number, work: (player: Player) => void): void;
  /** Anybody as others see him, whether he is here or not. */
  look(pid: number): OtherPlayer;
  /** Whether commands for developers are allowed. */
  isDeveloper: boolean;
  /** Whether new players begin with the opening. */
  hasOpening: boolean;
}

/** One kind of argument: says whether a received value is one. */
type Kind<T> = (value: unknown) => value is T;

type Args<Kinds extends readonly Kind<any>[]> = { [I in keyof Kinds]: Kinds[I] extends Kind<infer T> ? T : never };

/**
 * Runs a remote method on arguments as they came. `taken` is never there: by it the types compare what a method checks with
 * what the catalogue promises.
 */
export type Method<Result = unknown, Taken extends readonly unknown[] = any> = ((
  caller: Caller,
  args: readonly unknown[],
) => Result) & { readonly taken?: Taken };

type ArgsOf<C> = C extends Call<infer Args, any> ? Args : never;

/** What a method must answer. Where nothing will do, it needn't say so. */
type Answer<C> = C extends Call<any, infer Result> ? (null extends Result ? Result | undefined : Result) : never;

/** All methods of a service. */
export type Service<Name extends keyof typeof catalogue> = {
  [M in keyof (typeof catalogue)[Name]]: Method<
    Answer<(typeof catalogue)[Name][M]>,
    Readonly<ArgsOf<(typeof catalogue)[Name][M]>>
  >;
};

const MAX_TEXT = 20_000;

export const int = (value: unknown): value is number => Number.isSafeInteger(value);
export const amount = (value: unknown): value is number => int(value) && value > 0 && value < 1e6;
export const number = (value: unknown): value is number => Number.isFinite(value);
export const flag = (value: unknown): value is boolean => typeof value === "boolean";
export const text = (value: unknown): value is string => typeof value === "string" && value.length <= MAX_TEXT;
/** Text that names an entry of the state. */
export const key = (value: unknown): value is string =>
  text(value) && value !== "" && value.length <= 100 && !value.includes(".") && !isUnsafeKey(value);
export const anything = (_value: unknown): _value is any => true;
export const list =
  <T>(kind: Kind<T>): Kind<T[]> =>
  (value): value is T[] =>
    Array.isArray(value) && value.length <= 1000 && value.every(kind);
/** Arguments that a caller may leave out travel as null. */
export const maybe =
  <T>(kind: Kind<T>): Kind<T | null> =>
  (value): value is T | null =>
    value === null || kind(value);
/** A number of some item. */
export const itemSpec = (value: unknown): value is ItemSpec => {
  const { cid, count } = (value ?? {}) as Partial<ItemSpec>;
  return int(cid) && amount(count);
};
/** Ids of different things. */
export const ids = (value: unknown): value is number[] => list(int)(value) && new Set(value).size === value.length;

/** A method whose arguments are checked before it runs. */
export function method<const Kinds extends readonly Kind<any>[], Result>(
  kinds: Kinds,
  run: (caller: Caller, ...args: Args<Kinds>) => Result,
): Method<Result, Args<Kinds>> {
  return (caller, args) => {
    if (!kinds.every((kind, i) => kind(args[i] ?? null))) refuse("invalid_param");
    return run(caller, ...(kinds.map((_, i) => args[i] ?? null) as Args<Kinds>));
  };
}

/** For what no screen asks for yet. */
export const unwritten: Method<never> = () => refuse("function_not_open");

/** A read whose answer in a lone player's world never changes. */
export const always =
  <Result>(answer: Result): Method<Result> =>
  () =>
    answer;
