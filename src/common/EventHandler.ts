import { EventPool } from "./EventPool.ts";
import type { Pooled } from "./Pool.ts";

export type Listen<Owner = any> = (this: Owner, ...args: any[]) => unknown;

const POOL_KEY = "EventHandler";
let nextId = 0;

/** A method with its owner, as the bus, loaders and screens keep it to call it back. */
export class EventHandler implements Pooled {
  InPoolSign = "";
  /** Stays the same for every later use of the record. */
  readonly _eventId = EventHandler.takeId();
  _owner?: object;
  _listen?: Listen;
  _isOnce = false;
  /** Calls under way. Until they end, the record can't serve anybody else. */
  private running = 0;

  static create<Owner extends object>(owner: Owner | undefined, listen: Listen<Owner>, once = false): EventHandler {
    return EventPool.ins.get(POOL_KEY, EventHandler).set(owner, listen, once);
  }

  static takeId(): number {
    return nextId++;
  }

  get once(): boolean {
    return this._isOnce;
  }
  set once(once: boolean) {
    this._isOnce = once;
  }

  set<Owner extends object>(owner: Owner | undefined, listen: Listen<Owner>, once = false): this {
    this._owner = owner;
    this._listen = listen;
    this._isOnce = once;
    return this;
  }

  run(caller?: unknown): unknown {
    return this.runWith(caller);
  }

  runWith(_caller?: unknown, args?: readonly unknown[]): unknown {
    let result: unknown;
    this.running++;
    try {
      result = this._listen?.apply(this._owner, (args ?? []) as unknown[]);
    } finally {
      this.running--;
    }
    if (this._isOnce || !this._listen) this.recover();
    return result;
  }

  same(owner: unknown, listen: unknown): boolean {
    return this._owner === owner && this._listen === listen;
  }

  clean() {
    this._owner = undefined;
    this._listen = undefined;
    this._isOnce = false;
  }

  recover() {
    this.clean();
    if (this.running === 0) EventPool.ins.recover(POOL_KEY, this);
  }

  onPoolAdd() {}
  onPoolOut() {
    this.clean();
  }
}
