/*
 * Tests the hero's body on each update against the actors of his world, once for people and once
 * for houses, and keeps the nearest of each kind. Events show or close one button per kind, and
 * the getters answer from what the last update kept. A talk opens through triggerNpcChat, with the
 * person kept.
 */
import { E } from "../../common/E.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { worldServices } from "../services.ts";
import type { Actor } from "./Actor.ts";
import { ActorComp } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import { ActorType } from "./ActorType.ts";
import { BattleUnitSlot } from "./slots.ts";

const { SHOW_CTRL_BTN, CLOSE_CTRL_BTN } = Rezirevaro.Evt;

/** Lets the hero in the player's hand talk to the people that he touches, and use the houses. */
export class MainHeroComp extends ActorComp {
  static override readonly type = ActorComps.MainHero;
  declare readonly actor: Actor;

  private npc?: Actor = undefined;
  private building?: Actor = undefined;

  get isCollisionToNPC(): boolean {
    return this.npc !== undefined;
  }
  get isCollisionToBuilding(): boolean {
    return this.building !== undefined;
  }
  getCurrBuilding(): Actor | undefined {
    return this.building;
  }

  triggerNpcChat() {
    if (this.npc) worldServices.npcChat?.openNPCChatView(this.npc);
  }

  override update() {
    if (this.actor.dead) return;
    const npc = this.findTouched(ActorType.NPC);
    // Sent again on each frame of contact, so a step from one person straight to another needs no
    // close. The close goes out once, while this.npc still holds the last frame's find.
    if (npc) E.eventParam(SHOW_CTRL_BTN, this, "btn_chat", npc.typeID, npc);
    else if (this.npc) E.eventParam(CLOSE_CTRL_BTN, this, "btn_chat");
    this.npc = npc;

    const building = this.findTouched(ActorType.Building);
    if (building) E.eventParam(SHOW_CTRL_BTN, this, "btn_use", undefined, building);
    else if (this.building) E.eventParam(CLOSE_CTRL_BTN, this, "btn_use");
    this.building = building;
  }

  /** The nearest. */
  private findTouched(type: ActorType.NPC | ActorType.Building): Actor | undefined {
    const { body, world, x } = this.actor;
    let nearest: Actor | undefined;
    for (const other of world.actors) {
      if (other.type !== type || (type === ActorType.NPC && !other.visible)) continue;
      // Compared before the costlier body test. On a tie the earlier in the list stays: with the
      // hero at 500, people at 470 and 530 are equally near.
      if (nearest && Math.abs(nearest.x - x) <= Math.abs(other.x - x)) continue;
      if (!other.isCompEnable(BattleUnitSlot) && body.collides(other.body)) nearest = other;
    }
    return nearest;
  }
}
