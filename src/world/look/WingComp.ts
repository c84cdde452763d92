/*
 * Shows a back and a front half of wings on a hero and keeps their animation in step with his
 * movement. Equipment or a direct id leads to `loadWingSkin`, which loads the halves, and `update`
 * then plays what the movement asks for. The name played last is kept, so that an animation isn't
 * started again on each update.
 */
import { DB } from "../../config/DB.ts";
import { EquipPos } from "../../model/equip/EquipPos.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorComp } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { KinematicSlot } from "../actor/slots.ts";
import { BodyZOrder } from "./BodyZOrder.ts";
import { Halves } from "./Halves.ts";
import { heroBehind } from "./heroBehind.ts";
import { movementOf, ridingVariant } from "./movement.ts";
import { RidingSlot } from "./slots.ts";

/** Shows the wings that a hero wears. They move as he does. */
export class WingComp extends ActorComp {
  static override readonly type = ActorComps.Wing;
  declare readonly actor: Actor;

  private readonly wings = new Halves(this.actor, BodyZOrder.BackWing, BodyZOrder.FrontWing);
  private played = "";

  override update() {
    if (!this.actor.skeleton) return;
    const { name, loop } = movementOf(this.actor.getComp(KinematicSlot));
    this.playWingAnimByName(name, loop);
  }

  playWingAnimByName(name: string, loop: boolean) {
    // The variant is chosen before the comparison. A hero who mounts while running goes from run
    // to riding_run, although his movement has the same name.
    const animation = this.isRiding ? ridingVariant(name) : name;
    if (animation === this.played) return;
    this.played = animation;
    this.wings.play(animation, loop);
  }

  private get isRiding(): boolean {
    return this.actor.getComp(RidingSlot)?.IsRiding ?? false;
  }

  /** Those of the equipment, in place of the present ones. */
  tryPutOnWing() {
    this.tryPutOffWing();
    const { type, typeID } = this.actor;
    // The old wings are already off here, so an empty slot or an unknown hero leaves him without
    // any.
    const wing = heroBehind(type, typeID)?.equip.getSlot(EquipPos.Wing).equip;
    if (wing) this.loadWingSkin(wing.cid);
  }

  tryPutOffWing() {
    this.wings.takeOff();
  }

  async loadWingSkin(id: number) {
    const row = DB.WingJson.get(id);
    if (!row?.res) return;
    const first = this.isRiding ? ridingVariant("idle") : "idle";
    // Noted only when the wings are really on. If he is running by then, the next `update` finds
    // run instead of idle and plays it.
    if (await this.wings.wear(row.res, row.backWingName, row.frontWingName, first)) this.played = first;
  }

  /** Within the actor's body: on the seat of a mount. */
  setWingLocalPos(x: number, y: number) {
    this.wings.pos(x, y);
  }

  override destroy() {
    this.wings.takeOff();
  }
}
