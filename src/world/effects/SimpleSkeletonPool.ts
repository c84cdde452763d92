import { assert } from "../../common/assert.ts";
import type { Node } from "../../engine/Node.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { TempletCache } from "./TempletCache.ts";

/** Players of effects in one layer of a world, kept by their file for the next use. */
export class SimpleSkeletonPool {
  private readonly free_ = new Map<string, Skeleton[]>();
  private isOpen = true;

  constructor(
    private readonly templets: TempletCache,
    readonly root: Node,
  ) {}

  /**
   * Answers on a later turn with a visible skeleton in the pool's layer, or with nothing if its file can't be had or
   * the pool has been cleared. Place, size, turn, alpha and depth are still those of its last use.
   */
  async alloc(url: string): Promise<Skeleton | undefined> {
    const template = await this.templets.load(url);
    if (!template || !this.isOpen) return undefined;
    const skeleton = this.listOf(url).pop() ?? template.build();
    skeleton.visible = true;
    return this.root.addChild(skeleton);
  }

  /** Takes back a skeleton that came from here. */
  free(skeleton?: Skeleton) {
    if (!skeleton || !this.isOpen || skeleton.destroyed) return;
    skeleton.visible = false;
    skeleton.pause();
    skeleton.removeAllListeners();
    const list = assert(this.free_.get(skeleton.template.path), "the skeleton came from another pool");
    if (!list.includes(skeleton)) list.push(skeleton);
  }

  /** Ends the pool. Skeletons in use go with their layer. */
  clear() {
    this.isOpen = false;
    for (const list of this.free_.values()) for (const skeleton of list) skeleton.destroy();
    this.free_.clear();
  }

  private listOf(url: string): Skeleton[] {
    let list = this.free_.get(url);
    if (!list) {
      list = [];
      this.free_.set(url, list);
    }
    return list;
  }
}
