import type { ColorMatrixFilter } from "pixi.js";
import { GG } from "../../common/GameGlobal.ts";
import { colorMatrix } from "../../engine/draw/colorMatrix.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";

const ALPHA = 0.8;

/** Each flash is drawn by way of a picture of its own. In a crowd nobody misses the others. */
const MOST_FLASHES = 4;
const flashing = new Set<FlashComp>();

let steps: ColorMatrixFilter[] | undefined;

/** The tints of a flash, one after the other; all who are hit share them. */
const tints = () =>
  (steps ??= GG.Setting.SEED_BEHIT_COLORFILTER.map(([red, green, blue, redShare, greenShare, blueShare]) =>
    colorMatrix([
      ...[redShare, 0, 0, 0, red],
      ...[0, greenShare, 0, 0, green],
      ...[0, 0, blueShare, 0, blue],
      ...[0, 0, 0, ALPHA, 0],
    ]),
  ));

/** Lets a figure flash up when it is hit. */
export class FlashComp extends ActorComp {
  static override readonly type = ActorComps.Flash;

  /** Frames since the blow, while it lasts. */
  private frame?: number = undefined;
  /** What wears the tint. */
  private skeleton?: Skeleton = undefined;

  flash() {
    if (!this.actor.skeleton || (flashing.size >= MOST_FLASHES && !flashing.has(this))) return;
    flashing.add(this);
    this.frame = -1;
  }

  override update() {
    if (this.frame === undefined) return;
    this.frame++;
    const length = GG.Setting.SEED_BEHIT_COLORFILTER_FRAME + 1;
    if (this.frame % length === 0) this.show(tints()[this.frame / length]);
  }

  private show(tint?: ColorMatrixFilter) {
    if (!tint) {
      this.release();
      return;
    }
    this.skeleton = this.actor.skeleton;
    if (this.skeleton) this.skeleton.filters = [tint];
  }

  override release() {
    this.frame = undefined;
    flashing.delete(this);
    if (this.skeleton && !this.skeleton.destroyed) this.skeleton.filters = [];
    this.skeleton = undefined;
  }
}
