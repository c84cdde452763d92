import { AsyncSet } from "../../common/AsyncSet.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { SimpleSkeletonPool } from "./SimpleSkeletonPool.ts";

/** Asks one pool for skeletons. Those that arrive after it was cleared go straight back. */
export class SkeletonAsyncSet extends AsyncSet<Skeleton> {
  pool: SimpleSkeletonPool;

  constructor(pool: SimpleSkeletonPool) {
    super();
    this.reset(pool);
  }

  reset(pool: SimpleSkeletonPool) {
    this.pool = pool;
    this.recover = (skeleton) => pool.free(skeleton);
  }

  async alloc(url: string): Promise<Skeleton | undefined> {
    const ticket = this.begin();
    return this.end(ticket, await this.pool.alloc(url));
  }
}
