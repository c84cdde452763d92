/*
 * Steers an actor after its `target` anew on each update. Walkers get a navigation request to the
 * target's platform, flying pets head for a spot beside and above it, and other actors are left
 * alone.
 */
import { GG } from "../../common/GameGlobal.ts";
import { Facing } from "../Consts.ts";
import type { Actor } from "./Actor.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import { ActorInputType } from "./ActorInput.ts";
import { ActorType, HabitType } from "./ActorType.ts";
import { NavigationSlot } from "./slots.ts";

/** Keeps its actor near another one. Pets fly behind and above their hero. */
export class FollowComp extends ActorComp {
  static override readonly type = ActorComps.Follow;
  declare readonly actor: Actor;

  target?: Actor = undefined;
  /** That a pet keeps behind and above. */
  distance = 0;

  override update() {
    const { actor, target } = this;
    // A target without a platform gives walkers nowhere to go, and pets wait as well.
    if (!target?.platform) return;
    if (actor.habit === HabitType.Land) {
      actor.inputs.getInput(ActorInputType.Navigation).Navigation(target.platform, target.x);
    } else if (actor.habit === HabitType.Flying && actor.type === ActorType.Pet) this.flyBehind(target);
  }

  private flyBehind(target: Actor) {
    const { actor } = this;
    const { PET_MAX_DIS_X, PET_MAX_DIS_Y } = GG.Setting;
    const { distance } = this;
    // With a distance of 80, a target at 500 facing right is followed at 420, one facing left at
    // 580.
    const x = target.x + (target.facing === Facing.Right ? -distance : distance);
    const y = target.y - distance;
    // Measured from the target itself, not from the spot behind it, so `distance` must not exceed
    // either limit, or the pet would be put there anew on each update.
    if (Math.abs(actor.x - target.x) > PET_MAX_DIS_X || Math.abs(actor.y - target.y) > PET_MAX_DIS_Y) {
      actor.getComp(NavigationSlot)?.stop();
      actor.setPosition(x, y);
    } else if (Math.hypot(actor.x - x, actor.y - y) < actor.arriveRadius) this.faceLikeTarget();
    else actor.getComp(NavigationSlot)?.flightMove(x, y);
  }

  private readonly faceLikeTarget = () => {
    if (this.target) this.actor.setFacing(this.target.facing);
  };
}
