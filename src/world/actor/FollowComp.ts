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

  override update() {
    const { actor, target } = this;
    if (!target?.platform) return;
    if (actor.habit === HabitType.Land) {
      actor.inputs.getInput(ActorInputType.Navigation).Navigation(target.platform, target.x);
    } else if (actor.habit === HabitType.Flying && actor.type === ActorType.Pet) this.flyBehind(target);
  }

  private flyBehind(target: Actor) {
    const { actor } = this;
    const { PET_MAX_DIS_X, PET_MAX_DIS_Y } = GG.Setting;
    const distance = actor.arriveRadius;
    const x = target.x + (target.facing === Facing.Right ? -distance : distance);
    const y = target.y - distance;
    if (Math.abs(actor.x - target.x) > PET_MAX_DIS_X || Math.abs(actor.y - target.y) > PET_MAX_DIS_Y) {
      actor.getComp(NavigationSlot)?.stop();
      actor.setPosition(x, y);
    } else actor.inputs.getInput(ActorInputType.FlyNavigation).FlyNavigation(x, y, this.faceLikeTarget);
  }

  private readonly faceLikeTarget = () => {
    if (this.target) this.actor.setFacing(this.target.facing);
  };
}
