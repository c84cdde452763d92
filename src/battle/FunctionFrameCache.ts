/** Answers of expensive queries, remembered until `reset`. */
export class FunctionFrameCache {
  private readonly results = new Map<string, Map<unknown, unknown>>();

  /**
   * A remembered `undefined` reads the same as no answer at all.
   */
  peek<T>(query: string, key: unknown): T | undefined {
    return this.results.get(query)?.get(key) as T | undefined;
  }

  set(query: string, key: unknown, value: unknown) {
    const results = this.results.get(query);
    if (results) results.set(key, value);
    else this.results.set(query, new Map([[key, value]]));
  }

  /**
   * Empties the inner maps but leaves them in place, so the next `set` of a known query makes no
   * new map.
   */
  reset() {
    for (const results of this.results.values()) results.clear();
  }
}
