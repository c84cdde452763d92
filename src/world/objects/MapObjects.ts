import type { Part } from "../Mode.ts";

interface Member extends Required<Part> {
  readonly destroyed: boolean;
}

/** All objects of one kind. They are made in the world's first frame, when its fight has begun. */
export class MapObjects<T extends Member> implements Part {
  readonly all: T[] = [];
  private isBuilt = false;

  constructor(private readonly build: () => Iterable<T>) {}

  update(dt: number) {
    this.ensure();
    this.tick(dt);
  }

  protected ensure() {
    if (this.isBuilt) return;
    this.isBuilt = true;
    for (const object of this.build()) this.all.push(object);
  }

  protected tick(dt: number) {
    const { all } = this;
    // Whoever joins during this frame has his first turn in it, too.
    for (let i = 0; i < all.length; i++) all[i].update(dt);
    for (let i = all.length - 1; i >= 0; i--) if (all[i].destroyed) all.splice(i, 1);
  }

  destroy() {
    for (const object of this.all) object.destroy();
    this.all.length = 0;
  }
}
