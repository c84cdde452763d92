import { Point } from "pixi.js";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import type { XY } from "../level/Ground.ts";

/** Where a figure wants effects to sit. */
const SLOT = "buff_VFX_pos";
const place = new Point();

/** Keeps an effect with the actor that it belongs to. */
export class FollowSFX {
  constructor(
    readonly skeleton: Skeleton,
    /** Read again each frame. */
    private readonly point: Readonly<XY>,
    private readonly actor: (MovingActor & { readonly scale?: number }) | undefined,
    private readonly offsetX: number,
    private readonly offsetY: number,
  ) {
    this.tick();
  }

  tick() {
    const { skeleton, point, actor, offsetX, offsetY } = this;
    place.set(0, 0);
    const slot = actor?.skeleton?.slotMatrix(SLOT);
    if (actor && slot) {
      slot.apply(place, place);
      const scale = actor.scale ?? 1;
      place.set(place.x * scale * actor.facing, place.y * scale);
    }
    skeleton.pos(point.x + offsetX + place.x, point.y + offsetY + place.y);
    skeleton.visible = actor?.visible ?? false;
  }
}
