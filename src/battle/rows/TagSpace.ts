const TAGS_MAX = 32;

/** Gives each tag name a bit, in the order of appearance, so that rows are compared by masks. */
export class TagSpace {
  private readonly masks = new Map<string, number>();

  regTag(name: string): number {
    let mask = this.masks.get(name);
    if (mask === undefined) {
      if (this.masks.size >= TAGS_MAX) throw new Error("too many tags");
      mask = (1 << this.masks.size) >>> 0;
      this.masks.set(name, mask);
    }
    return mask;
  }

  regTags(names: readonly string[]): number {
    let mask = 0;
    for (const name of names) mask |= this.regTag(name);
    return mask >>> 0;
  }

  getTagValues(names: readonly string[]): number {
    return this.regTags(names);
  }

  /** For searches in a fight: names that no row carries match nothing, and take no bit. */
  findTags(names: readonly string[]): number {
    let mask = 0;
    for (const name of names) mask |= this.masks.get(name) ?? 0;
    return mask >>> 0;
  }

  clear() {
    this.masks.clear();
  }
}
