/** A list whose objects serve again after `clear`. Take out of the list only what no `alloc` follows. */
export class TempObjectArrayAllocator<T> {
  readonly objects: T[] = [];
  private readonly cache: T[] = [];

  constructor(private readonly cls: new () => T) {}

  /** The object is as its last user left it. */
  alloc(): T {
    const { objects, cache } = this;
    if (cache.length <= objects.length) cache.push(new this.cls());
    const object = cache[objects.length];
    objects.push(object);
    return object;
  }

  clear() {
    this.objects.length = 0;
  }
}
