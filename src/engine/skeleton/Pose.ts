/*
 * Turns an animation at a given time into one matrix per slot. `apply` starts from the rest pose,
 * lays the tracks over it, blends with the kept pose if asked, and then works out bones and slots.
 * Call `keep` before the first `apply` of a new animation, because `apply` overwrites the present
 * pose.
 */
import { Matrix } from "pixi.js";
import type { Animation } from "./Animation.ts";
import type { SkeletonTemplate } from "./SkeletonTemplate.ts";

/**
 * Numbers per bone, in this order: x, y, turn in radians, scale x, scale y.
 */
const NUMBERS = 5;
const TURN = Math.PI * 2;

/** Where all bones and slots of one player are at the moment. */
export class Pose {
  /** By slot, in the skeleton's own coordinates. They are changed in place. */
  readonly matrices: Matrix[];
  private readonly bones: Float64Array;
  private readonly before: Float64Array;
  /**
   * Six numbers per bone, in the order of a matrix: a, b, c, d, tx, ty.
   */
  private readonly world: Float64Array;

  constructor(private readonly template: SkeletonTemplate) {
    this.matrices = template.slots.map(() => new Matrix());
    // Copies, since the template's rest pose serves all its players.
    this.bones = template.rest.slice();
    this.before = template.rest.slice();
    this.world = new Float64Array(template.parents.length * 6);
  }

  /** The present pose is what the next animation starts from. */
  keep() {
    this.before.set(this.bones);
  }

  /** `share` is how much of the animation shows, the rest is the pose that was kept. */
  apply(animation: Animation, time: number, share = 1) {
    const { bones } = this;
    bones.set(this.template.rest);
    for (const track of animation.bones) {
      // Places and turns are added to the rest pose, scales multiply it. Index 8 is scale x of
      // bone 1, as 8 % 5 is 3.
      if (track.at % NUMBERS < 3) bones[track.at] += track.valueAt(time);
      else bones[track.at] *= track.valueAt(time);
    }
    if (share < 1) this.mix(share);
    this.place();
  }

  private mix(share: number) {
    const { bones, before } = this;
    for (let i = 0; i < bones.length; i++) {
      let way = bones[i] - before[i];
      // Turns take the shorter way round: from 3 to -3 is -6, which becomes about 0.28 once a full
      // turn is added.
      if (i % NUMBERS === 2) way -= Math.round(way / TURN) * TURN;
      bones[i] = before[i] + way * share;
    }
  }

  private place() {
    const { bones, world, matrices } = this;
    const { parents, slots } = this.template;
    // A parent must stand before its children in the list, or they would read its matrix from the
    // frame before.
    for (let bone = 0; bone < parents.length; bone++) {
      const from = bone * NUMBERS;
      const x = bones[from];
      const y = bones[from + 1];
      const cos = Math.cos(bones[from + 2]);
      const sin = Math.sin(bones[from + 2]);
      const scaleX = bones[from + 3];
      const scaleY = bones[from + 4];
      const at = bone * 6;
      if (parents[bone] < 0) {
        world[at] = cos * scaleX;
        world[at + 1] = sin * scaleX;
        world[at + 2] = -sin * scaleY;
        world[at + 3] = cos * scaleY;
        world[at + 4] = x;
        world[at + 5] = y;
        continue;
      }
      const up = parents[bone] * 6;
      const a = world[up];
      const b = world[up + 1];
      const c = world[up + 2];
      const d = world[up + 3];
      world[at] = (a * cos + c * sin) * scaleX;
      world[at + 1] = (b * cos + d * sin) * scaleX;
      world[at + 2] = (c * cos - a * sin) * scaleY;
      world[at + 3] = (d * cos - b * sin) * scaleY;
      world[at + 4] = a * x + c * y + world[up + 4];
      world[at + 5] = b * x + d * y + world[up + 5];
    }
    for (let i = 0; i < slots.length; i++) {
      const { place, bone } = slots[i];
      const at = bone * 6;
      const a = world[at];
      const b = world[at + 1];
      const c = world[at + 2];
      const d = world[at + 3];
      // The slot's own place applies first, then its bone. Matrices are refilled, not replaced, so
      // whoever holds one sees it move.
      matrices[i].set(
        a * place.a + c * place.b,
        b * place.a + d * place.b,
        a * place.c + c * place.d,
        b * place.c + d * place.d,
        a * place.tx + c * place.ty + world[at + 4],
        b * place.tx + d * place.ty + world[at + 5],
      );
    }
  }
}
