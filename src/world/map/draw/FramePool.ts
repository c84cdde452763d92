/** Hands out objects during a frame and takes them all back at once. */
export class FramePool<T> {
  /** All objects ever made; the free ones come first. */
  private readonly objects: T[] = [];
  private free = 0;

  constructor(
    private readonly creator: () => T,
    private readonly resetter?: (object: T) => void,
  ) {}

  alloc(): T {
    if (this.free > 0) return this.objects[--this.free];
    const object = this.creator();
    this.objects.push(object);
    return object;
  }

  reset() {
    const { objects, resetter } = this;
    if (resetter) for (let i = this.free; i < objects.length; i++) resetter(objects[i]);
    this.free = objects.length;
  }
}
