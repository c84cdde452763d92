/*
 * Gives an actor a platform of its own in the level: added on construction, moved along by each
 * update, taken out on `destroy`.
 */
import type { Platform } from "../level/Platform.ts";
import type { Actor } from "./Actor.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";

/** Makes its actor ground that others stand on, and with `isBlock` run into. */
export class DynamicPlatformComp extends ActorComp {
  static override readonly type = ActorComps.DynamicPlatform;
  declare readonly actor: Actor;

  private ground?: Platform;

  constructor(actor: Actor, isBlock: boolean) {
    super(actor);
    const { x, y, width, height, level } = actor;
    // The actor's `x` is its middle and `y` its feet, the platform wants its top left corner: 100,
    // 60 with size 40 by 30 gives 80, 30.
    this.ground = level.addDynamicPlatform(isBlock, x - width / 2, y - height, width, height);
  }

  get platform(): Platform | undefined {
    return this.ground;
  }

  override update() {
    this.updatePlatformPosition();
  }

  updatePlatformPosition() {
    const { x, y, width, height } = this.actor;
    this.ground?.moveTo(x - width / 2, y - height);
  }

  override destroy() {
    if (this.ground) this.actor.level.delDynamicPlatform(this.ground);
    this.ground = undefined;
  }
}
