import { random } from "../../common/random.ts";
import { Consts } from "../Consts.ts";
import { worldServices } from "../services.ts";
import { ClickEventType } from "../WorldClickEvent.ts";
import type { Actor } from "./Actor.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import { ActorInputType } from "./ActorInput.ts";
import { ActorType } from "./ActorType.ts";

const { ActorInteractionRangeMin, ActorInteractionRangeMax } = Consts;

/** Where `me` stands to have to do with `target`: where he is if that is near enough, else a little before him. */
export function pickActorInteractionPosition(me: Actor, target: Actor): number {
  const distance = me.x - target.x;
  if (Math.abs(distance) <= ActorInteractionRangeMax) return me.x;
  const reach = ActorInteractionRangeMin + random() * (ActorInteractionRangeMax - ActorInteractionRangeMin);
  return target.x + Math.floor(reach) * Math.sign(distance);
}

/** Takes the hero where the player clicks. Whoever lives there is talked to on arrival. */
export class MouseCtrlComp extends ActorComp {
  static override readonly type = ActorComps.MouseCtrl;
  declare readonly actor: Actor;

  override update() {
    const { actor } = this;
    const { clickEvent } = actor.world;
    const navigation = actor.inputs.getInput(ActorInputType.Navigation);
    if (clickEvent.type === ClickEventType.Map) navigation.Navigation(clickEvent.platform, clickEvent.x);
    else if (clickEvent.type === ClickEventType.Actor) {
      const target = clickEvent.actor!;
      const talk = target.type === ActorType.NPC ? () => worldServices.npcChat?.openNPCChatView(target) : undefined;
      navigation.Navigation(clickEvent.platform, pickActorInteractionPosition(actor, target), talk);
    }
  }
}
