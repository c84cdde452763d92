/** A map that is read as lists and walked until told to stop. Keys keep the order of their first insertion. */
export class Dictionary<K, V> {
  private readonly _map = new Map<K, V>();

  set(key: K, value: V): V {
    this._map.set(key, value);
    return value;
  }

  get(key: K): V | undefined {
    return this._map.get(key);
  }

  remove(key: K) {
    this._map.delete(key);
  }

  clear() {
    this._map.clear();
  }

  get keys(): K[] {
    return [...this._map.keys()];
  }

  get values(): V[] {
    return [...this._map.values()];
  }

  /** Goes on to the next entry only while `visit` returns true. */
  foreach(visit: (value: V, key: K) => unknown) {
    for (const [key, value] of this._map) if (visit(value, key) !== true) return;
  }
}
