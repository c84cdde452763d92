import { Dictionary } from "./Dictionary.ts";

/** What a pool asks of its objects. */
export interface Pooled {
  /** Says that the object lies in a pool. */
  InPoolSign?: string;
  onPoolAdd(key: string, object: this): void;
  /** The place to reset the object for its next use. */
  onPoolOut(key: string, object: this): void;
}

const IN_POOL = "__InPoolSign";

/** Objects that are made and dropped often, kept by key for their next use. */
export class Pool {
  private readonly _poolDic = new Dictionary<string, Pooled[]>();

  getPool(key: string): Pooled[] {
    return this._poolDic.get(key) ?? this._poolDic.set(key, []);
  }

  recover(key: string, object: Pooled) {
    if (object.InPoolSign === IN_POOL) {
      this.warnTwice(key);
      return;
    }
    object.onPoolAdd(key, object);
    object.InPoolSign = IN_POOL;
    this.getPool(key).push(object);
  }

  get<T extends Pooled>(key: string, kind: new () => T): T {
    const object = this.getPool(key).pop() as T | undefined;
    if (!object) return new kind();
    object.onPoolOut(key, object);
    object.InPoolSign = "";
    return object;
  }

  getClz<T extends Pooled>(kind: new () => T): T {
    return this.get(kind.name, kind);
  }

  clearPool(key: string) {
    this._poolDic.remove(key);
  }

  protected warnTwice(key: string) {
    console.warn("Pool recover error handler in pool", key);
  }
}
