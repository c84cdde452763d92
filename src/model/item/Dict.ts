/** Entries by number, and how many there are. Patches change both fields one by one. */
export class Dict<T> {
  _obj: Record<number, T> = {};
  _size = 0;

  get size(): number {
    return this._size;
  }

  get(key: number): T | undefined {
    return this.has(key) ? this._obj[key] : undefined;
  }

  has(key: number): boolean {
    return Object.hasOwn(this._obj, key);
  }

  set(key: number, value: T): this {
    if (!this.has(key)) this._size += 1;
    this._obj[key] = value;
    return this;
  }

  delete(key: number): boolean {
    if (!this.has(key)) return false;
    delete this._obj[key];
    this._size -= 1;
    return true;
  }

  clear() {
    this._obj = {};
    this._size = 0;
  }

  /** In rising order of the keys, as all walks go. */
  values(): T[] {
    return Object.values(this._obj);
  }

  forEach(visit: (value: T, key: number, dict: this) => void) {
    for (const [key, value] of Object.entries(this._obj)) visit(value, Number(key), this);
  }
}
