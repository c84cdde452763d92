import { ChangeAction } from "./ChangeAction.ts";
import { concat } from "./path.ts";

/** Keys that ask a view for something instead of a property. */
export const TARGET = Symbol("target");
export const UNSUBSCRIBE = Symbol("unsubscribe");
export const INJECT = Symbol("inject");

export type OnChange = (path: string, action: ChangeAction, value: unknown, previous: unknown) => void;

export interface WatchOptions {
  /** When a written value counts as the old one. By default both must be the same value. */
  equals?: (a: unknown, b: unknown) => boolean;
  ignoreSymbols?: boolean;
  ignoreUnderscores?: boolean;
  ignoreKeys?: readonly PropertyKey[];
  /** Only the root is watched. */
  isShallow?: boolean;
}

const { push, pop, shift, unshift, splice, sort, reverse } = Array.prototype;

const recordedMethods = new Map<unknown, ChangeAction>([
  [push, ChangeAction.ArrayPush],
  [pop, ChangeAction.ArrayPop],
  [shift, ChangeAction.ArrayShift],
  [unshift, ChangeAction.ArrayUnShift],
  [splice, ChangeAction.ArraySplice],
  [sort, ChangeAction.Set],
  [reverse, ChangeAction.Set],
]);

/** Values that are handed out as they are: a view would break their own methods. */
const isPlain = (value: unknown): boolean =>
  typeof value !== "object" ||
  value === null ||
  value instanceof RegExp ||
  value instanceof Number ||
  value instanceof Date;

class Watcher implements ProxyHandler<any> {
  readonly root: any;
  private stopped = false;
  /** While an array method runs, its writes count as one change. */
  private inMethod = false;
  private methodChanged = false;
  private readonly views = new WeakMap<object, object>();
  /** The way by which each object was reached last. */
  private readonly paths = new WeakMap<object, string>();

  constructor(
    private readonly object: object,
    private readonly onChange: OnChange,
    private readonly injectObj: unknown,
    private readonly options: WatchOptions,
  ) {
    this.root = this.view(object, "");
  }

  get(owner: any, key: PropertyKey, view: unknown): unknown {
    if (key === TARGET) return owner;
    if (key === INJECT) return this.injectObj;
    if (key === UNSUBSCRIBE) return owner === this.object && this.stop();
    const value = Reflect.get(owner, key, view);
    if (key === "constructor" || this.options.isShallow || this.ignores(key)) return value;
    if (typeof value === "function") return recordedMethods.has(value) ? this.recorded(value) : value;
    // Getters hand out views that know a way which the state declares. Frozen objects must give what they hold.
    if (isPlain(value) || value[TARGET] || Object.isFrozen(owner)) return value;
    return this.view(value, concat(this.paths.get(owner)!, key));
  }

  set(owner: any, key: PropertyKey, value: unknown): boolean {
    const next = target(value);
    const previous = owner[key];
    const { equals = Object.is } = this.options;
    if (Object.hasOwn(owner, key) && equals(previous, next)) return true;
    return Reflect.set(owner, key, next) && this.changed(owner, key, ChangeAction.Set, next, previous);
  }

  deleteProperty(owner: any, key: PropertyKey): boolean {
    if (!Object.hasOwn(owner, key)) return true;
    const previous = owner[key];
    return Reflect.deleteProperty(owner, key) && this.changed(owner, key, ChangeAction.Del, undefined, previous);
  }

  private view(object: object, path: string): object {
    this.paths.set(object, path);
    const view = this.views.get(object) ?? new Proxy(object, this);
    this.views.set(object, view);
    return view;
  }

  private ignores(key: PropertyKey): boolean {
    const { ignoreSymbols, ignoreUnderscores, ignoreKeys } = this.options;
    return (
      this.stopped ||
      (!!ignoreSymbols && typeof key === "symbol") ||
      (!!ignoreUnderscores && typeof key === "string" && key.startsWith("_")) ||
      !!ignoreKeys?.includes(key)
    );
  }

  private changed(owner: object, key: PropertyKey, action: ChangeAction, value: unknown, previous: unknown): true {
    if (this.inMethod) this.methodChanged = true;
    else if (!this.ignores(key)) this.report(concat(this.paths.get(owner)!, key), action, value, previous);
    return true;
  }

  private report(path: string, action: ChangeAction, value: unknown, previous?: unknown) {
    this.onChange.call(this.root, path, action, value, previous);
  }

  private recorded(method: (...args: any[]) => unknown) {
    const watcher = this;
    return function (this: any, ...args: unknown[]): unknown {
      if (watcher.inMethod || watcher.stopped) return method.apply(this, args);
      return watcher.callRecorded(method, this, args);
    };
  }

  private callRecorded(method: (...args: any[]) => unknown, view: unknown, args: unknown[]): unknown {
    const list: any = target(view);
    const action = recordedMethods.get(method)!;
    const length = list.length;
    const before = action === ChangeAction.Set ? copyOf(list) : undefined;
    this.inMethod = true;
    this.methodChanged = false;
    let result: unknown;
    try {
      result = method.apply(view, args);
    } finally {
      this.inMethod = false;
    }
    const path = this.paths.get(list)!;
    if (action !== ChangeAction.Set) this.report(path, action, patchArgs(action, args.map(target), length));
    else if (this.methodChanged) this.report(path, action, list, before);
    return result;
  }

  private stop(): object {
    this.stopped = true;
    return this.object;
  }
}

/** List methods may be called on other objects, in which they can change more than the order. */
const copyOf = (list: object): object => (Array.isArray(list) ? [...list] : structuredClone(list));

/** What a reader of the change needs to repeat it. */
function patchArgs(action: ChangeAction, args: unknown[], length: number): unknown[] {
  if (action === ChangeAction.ArrayPop || action === ChangeAction.ArrayShift) return [];
  if (action !== ChangeAction.ArraySplice || args.length !== 1) return args;
  const start = Math.trunc(Number(args[0])) || 0;
  return [args[0], start < 0 ? Math.min(length, -start) : Math.max(0, length - start)];
}

/**
 * A view of `object` through which every change is told, deep inside too.
 *
 * Change values are the objects themselves: copy what must keep its state of the moment. Each object is known by the
 * way it was reached last.
 */
export const watchObj = <T extends object>(
  object: T,
  onChange: OnChange,
  injectObj?: unknown,
  options: WatchOptions = {},
): T => new Watcher(object, onChange, injectObj, options).root;

/** The object behind a view; anything else as it is. */
export const target = <T>(view: T): T => (view as any)?.[TARGET] ?? view;

/** Ends the watching when given the root view, and gives the object behind it. */
export const unsubscribe = <T>(view: T): T => (view as any)?.[UNSUBSCRIBE] || view;

/** What was handed to the watcher of a view. */
export const getInjectObj = <T>(view: object): T => (view as any)[INJECT];
