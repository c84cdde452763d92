/*
 * Keeps bodies in a binary tree whose leaves are the bodies and whose branches hold boxes around
 * their two children, so that a search can skip whole groups. Each leaf has a padded box, and
 * small moves inside it cost no change to the tree. `insert` and `remove` keep parent links, child
 * links and enclosing boxes in step, and `update` uses both to move a body. `potentials` reads the
 * stored boxes, so moves count only after `update`.
 */
import type { Body } from "./Body.ts";
import { BVHBranch } from "./BVHBranch.ts";
import { boundsOf } from "./bounds.ts";
import type { Circle } from "./Circle.ts";
import type { PathContext } from "./PathContext.ts";
import type { Polygon } from "./Polygon.ts";

/**
 * `_bvh_branch` tells the two apart: false on a body, true on a branch.
 */
type TreeNode = Body | BVHBranch;

/** How much the box of `node` grows when it takes in the box of `body`. */
function growth(node: TreeNode, body: Body): number {
  // Example: a box of 10 by 10 and a body of the same size 10 to its right give 30 * 10 - 100 =
  // 200.
  const width = Math.max(node._bvh_max_x, body._bvh_max_x) - Math.min(node._bvh_min_x, body._bvh_min_x);
  const height = Math.max(node._bvh_max_y, body._bvh_max_y) - Math.min(node._bvh_min_y, body._bvh_min_y);
  return width * height - (node._bvh_max_x - node._bvh_min_x) * (node._bvh_max_y - node._bvh_min_y);
}

/**
 * `branch` may itself be `a`, as in `insert`, because each line reads only the side that it
 * writes.
 */
function setBox(branch: BVHBranch, a: TreeNode, b: TreeNode) {
  branch._bvh_min_x = Math.min(a._bvh_min_x, b._bvh_min_x);
  branch._bvh_min_y = Math.min(a._bvh_min_y, b._bvh_min_y);
  branch._bvh_max_x = Math.max(a._bvh_max_x, b._bvh_max_x);
  branch._bvh_max_y = Math.max(a._bvh_max_y, b._bvh_max_y);
}

const touches = (a: TreeNode, b: TreeNode) =>
  a._bvh_max_x >= b._bvh_min_x &&
  a._bvh_max_y >= b._bvh_min_y &&
  a._bvh_min_x <= b._bvh_max_x &&
  a._bvh_min_y <= b._bvh_max_y;

const overlaps = (a: TreeNode, b: TreeNode) =>
  a._bvh_max_x > b._bvh_min_x &&
  a._bvh_max_y > b._bvh_min_y &&
  a._bvh_min_x < b._bvh_max_x &&
  a._bvh_min_y < b._bvh_max_y;

/** A tree of boxes around bodies, for finding those near a given one. `update` has to follow their moves. */
export class BVH {
  /**
   * Undefined when empty, the body itself when there is just one, otherwise a branch.
   */
  _hierarchy?: TreeNode = undefined;
  readonly _bodies: Body[] = [];

  /** A body that the tree holds already is placed again. */
  insert(body: Body, updating = false) {
    if (!updating) {
      this.checkOwner(body);
      // Takes the body out of the tree but leaves it in `_bodies`, so it isn't listed twice.
      if (body._bvh === this) this.remove(body, true);
      else this._bodies.push(body);
      body._bvh = this;
    }
    const { minX, minY, maxX, maxY } = boundsOf(body);
    const padding = body._bvh_padding;
    body._bvh_min_x = minX - padding;
    body._bvh_min_y = minY - padding;
    body._bvh_max_x = maxX + padding;
    body._bvh_max_y = maxY + padding;

    let at = this._hierarchy;
    if (!at) {
      this._hierarchy = body;
      return;
    }
    // Walks down to a leaf, at each branch to the child whose box grows less, the left one on a
    // tie. Every branch passed is widened, since the body will lie below it.
    while (at._bvh_branch) {
      const branch: BVHBranch = at;
      const { _bvh_left: left, _bvh_right: right } = branch;
      const goesLeft = growth(left, body) <= growth(right, body);
      setBox(branch, branch, body);
      at = goesLeft ? left : right;
    }
    const parent = at._bvh_parent;
    const branch = BVHBranch.getBranch();
    // A reused branch still has its former links and box, so all of them are set here. It takes
    // the place of the leaf `at`, which becomes its left child beside the new body.
    branch._bvh_parent = parent;
    branch._bvh_left = at;
    branch._bvh_right = body;
    at._bvh_parent = body._bvh_parent = branch;
    setBox(branch, at, body);
    this.replace(parent, at, branch);
  }

  remove(body: Body, updating = false) {
    if (!updating) {
      this.checkOwner(body);
      if (!body._bvh) return;
      // Without an owner the body can be inserted into another system.
      body._bvh = undefined;
      this._bodies.splice(this._bodies.indexOf(body), 1);
    }
    if (this._hierarchy === body) {
      this._hierarchy = undefined;
      return;
    }
    const branch = body._bvh_parent!;
    // A branch needs two children, so the sibling moves up into the place of the branch.
    const sibling = branch._bvh_left === body ? branch._bvh_right : branch._bvh_left;
    const parent = branch._bvh_parent;
    sibling._bvh_parent = parent;
    this.replace(parent, branch, sibling);
    // From the bottom up, because each box is made from those of its children. Without this the
    // boxes would stay too wide.
    for (let above = parent; above; above = above._bvh_parent) setBox(above, above._bvh_left, above._bvh_right);
    body._bvh_parent = undefined;
    // Comes last: once released, the branch can be handed out again and its links overwritten.
    BVHBranch.releaseBranch(branch);
  }

  /**
   * No parent means that `old` was the root.
   */
  private replace(parent: BVHBranch | undefined, old: TreeNode, node: TreeNode) {
    if (!parent) this._hierarchy = node;
    else if (parent._bvh_left === old) parent._bvh_left = node;
    else parent._bvh_right = node;
  }

  private checkOwner(body: Body) {
    // A body without an owner passes; `remove` then leaves it alone.
    if (body._bvh && body._bvh !== this) throw new Error("Body belongs to another collision system");
  }

  /** Places the bodies again that have left their padded boxes. */
  update() {
    for (const body of this._bodies) {
      // A changed padding skips the test, as the stored box was made with the old one.
      if (body.padding === body._bvh_padding) {
        const { minX, minY, maxX, maxY } = boundsOf(body);
        const isWithin =
          minX >= body._bvh_min_x && minY >= body._bvh_min_y && maxX <= body._bvh_max_x && maxY <= body._bvh_max_y;
        if (isWithin) continue;
      }
      // `insert` pads with `_bvh_padding`, so the new value has to be there first.
      body._bvh_padding = body.padding;
      // `updating` leaves `_bodies` untouched, which this loop is walking through.
      this.remove(body, true);
      this.insert(body, true);
    }
  }

  /** Appends the bodies whose boxes lie at the one of `body`, which has to be in the tree. */
  potentials(results: Body[], body: Body): Body[] {
    const root = this._hierarchy;
    // A lone root can only be `body` itself, so there is nothing to find.
    if (!root?._bvh_branch) return results;
    let at: TreeNode | undefined = root;
    let descends = true;
    while (at) {
      // After a climb the left side is done already; going down it again would report its bodies
      // twice and never end.
      if (descends) while (at._bvh_branch && touches(at._bvh_left, body)) at = at._bvh_left;
      if (at._bvh_branch && overlaps(at._bvh_right, body)) {
        at = at._bvh_right;
        descends = true;
        continue;
      }
      // Leaves are reached only through a box test, so they need no further one.
      if (!at._bvh_branch && at !== body) results.push(at);
      at = this.climb(at);
      descends = false;
    }
    return results;
  }

  /** The branch whose left side holds `node`, so that its right side comes next. */
  private climb(node: TreeNode): BVHBranch | undefined {
    let at = node;
    // Passes every branch whose right side has just been finished. From the last leaf this reaches
    // the root and gives undefined, which ends the search.
    while (at._bvh_parent && at._bvh_parent._bvh_right === at) at = at._bvh_parent;
    return at._bvh_parent;
  }

  draw(context: PathContext) {
    for (const body of this._bodies) (body as Polygon | Circle).draw(context);
  }

  /** Outlines of all boxes of the tree. */
  drawBVH(context: PathContext) {
    const draw = (node: TreeNode) => {
      if (node._bvh_branch) draw(node._bvh_left);
      context.moveTo(node._bvh_min_x, node._bvh_min_y);
      context.lineTo(node._bvh_max_x, node._bvh_min_y);
      context.lineTo(node._bvh_max_x, node._bvh_max_y);
      context.lineTo(node._bvh_min_x, node._bvh_max_y);
      context.lineTo(node._bvh_min_x, node._bvh_min_y);
      if (node._bvh_branch) draw(node._bvh_right);
    };
    if (this._hierarchy) draw(this._hierarchy);
  }
}
