/*
 * Ties a behaviour tree mind to the life of its actor: made with it, ticked by its updates, put to
 * rest on release and dropped on destroy.
 */
import { GG } from "../common/GameGlobal.ts";
import { ActorComp } from "../world/actor/ActorComp.ts";
import { ActorComps } from "../world/actor/ActorComps.ts";
import type { MovingActor } from "../world/actor/MovingActor.ts";
import type { MindHost } from "./MindHost.ts";
import { RoleBehaviorTreeAIComp } from "./RoleBehaviorTreeAIComp.ts";

/** Lets an actor act by itself. */
export class BrainComp extends ActorComp {
  static override readonly type = ActorComps.AI;

  readonly ai?: RoleBehaviorTreeAIComp;

  constructor(actor: MovingActor) {
    super(actor);
    // The switch is read just this once; an actor made while it is off stays mindless.
    this.ai = this.createAIComp();
  }

  /** Nobody has a mind before the leaves are there. */
  protected createAIComp(): RoleBehaviorTreeAIComp | undefined {
    return GG.IsOpenBT ? new RoleBehaviorTreeAIComp(this.actor as MindHost) : undefined;
  }

  override update(dt: number) {
    // Without a world nothing counts as paused.
    if (!this.actor.world?.pause && !this.actor.dead) this.ai?.tick(dt);
  }

  override release() {
    this.ai?.rest();
  }

  override destroy() {
    this.ai?.destroy();
  }
}
