import { Unit } from "../../common/names/Unit.ts";
import { DB } from "../../config/DB.ts";
import { worldServices } from "../services.ts";
import type { Actor } from "./Actor.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";

/** Turns somebody who lives on the map towards the hero in the middle of the view. */
export class LookAtPlayerComp extends ActorComp {
  static override readonly type = ActorComps.LookAtPlayer;
  declare readonly actor: Actor;

  private readonly isStiff = DB.MonsterJson.get(this.actor.typeID)?.subType === Unit.subType.NPC_NO_LOOK_AT_PLAYER;

  override update() {
    const { focusActor } = this.actor.world;
    // A story says where people look.
    if (focusActor && !this.isStiff && !worldServices.story?.isPlay) this.actor.faceTo(focusActor);
  }
}
