import type { Body } from "./Body.ts";

const released: BVHBranch[] = [];

/** An inner node of the tree: a box around its two children. */
export class BVHBranch {
  readonly _bvh_branch = true;
  _bvh_parent?: BVHBranch = undefined;
  _bvh_left: Body | BVHBranch;
  _bvh_right: Body | BVHBranch;
  _bvh_min_x = 0;
  _bvh_min_y = 0;
  _bvh_max_x = 0;
  _bvh_max_y = 0;

  static getBranch(): BVHBranch {
    return released.pop() ?? new BVHBranch();
  }

  static releaseBranch(branch: BVHBranch) {
    released.push(branch);
  }
}
