import type { Actor } from "../../world/actor/Actor.ts";
import { AnimationSlot } from "../../world/actor/slots.ts";
import { playToEnd } from "../../world/objects/playToEnd.ts";

interface Staged {
  /** Until the end of the story. */
  readonly isLooping: boolean;
}

/** Animations that a story plays on its actors, in place of what they do themselves. */
export class StagedActions {
  private readonly staged = new Map<Actor, Staged>();

  async play(actor: Actor, name: string, isLooping: boolean) {
    const { skeleton } = actor;
    if (!skeleton) return;
    const action = { isLooping };
    this.staged.set(actor, action);
    actor.enableComp(AnimationSlot, false);
    skeleton.playbackRate = 1;
    if (isLooping) {
      skeleton.play(name, true);
      return;
    }
    const isDone = await playToEnd(skeleton, name);
    if (this.staged.get(actor) !== action) return;
    if (isDone) skeleton.play(skeleton.template.hasAnimation("idle") ? "idle" : 0, true);
    this.free(actor);
  }

  free(actor: Actor) {
    if (this.staged.delete(actor) && !actor.isDestroyed) actor.enableComp(AnimationSlot, true);
  }

  /** @param isBrokenOff also those who would come to an end by themselves */
  release(isBrokenOff: boolean) {
    for (const [actor, { isLooping }] of this.staged) if (isLooping || isBrokenOff) this.free(actor);
  }
}
