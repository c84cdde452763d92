import { resPaths } from "../../common/resPaths.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { Actor } from "../actor/Actor.ts";
import type { BodyZOrder } from "./BodyZOrder.ts";

/** A mount or a pair of wings: one skeleton behind the figure and one before it. */
export class Halves {
  private shown: Skeleton[] = [];
  /** Number of the latest request. What earlier ones bring is dropped. */
  private requests = 0;

  constructor(
    private readonly actor: Actor,
    private readonly back: BodyZOrder,
    private readonly front: BodyZOrder,
  ) {}

  /** In place of what was there. Answers whether it is worn now. */
  async wear(folder: string, backName: string, frontName: string, animation: string): Promise<boolean> {
    this.takeOff();
    const request = this.requests;
    const { templetCache } = this.actor.world;
    const load = (name: string) => name && templetCache.load(`${resPaths.RES_SKIN_PATH}${folder}/${name}.sk`);
    const templates = [await load(backName), await load(frontName)];
    if (request !== this.requests || this.actor.isDestroyed) return false;
    const { body, skeleton } = this.actor.look;
    for (const [i, template] of templates.entries()) {
      if (!template) continue;
      const half = body.addChild(template.build());
      half.zIndex = i === 0 ? this.back : this.front;
      half.pos(skeleton?.x ?? 0, skeleton?.y ?? 0);
      half.play(animation, true);
      this.shown.push(half);
    }
    return true;
  }

  takeOff() {
    this.requests++;
    for (const half of this.shown) half.destroy();
    this.shown = [];
  }

  play(animation: string, loop: boolean) {
    for (const half of this.shown) half.play(animation, loop);
  }

  pos(x: number, y: number) {
    for (const half of this.shown) half.pos(x, y);
  }

  /** The first half that has this slot tells where it is. */
  slotMatrix(name: string) {
    for (const half of this.shown) {
      const slot = half.destroyed ? undefined : half.slotMatrix(name);
      if (slot) return slot;
    }
    return undefined;
  }
}
