/*
 * Puts a rider on a mount made of a back and a front half, and plays matching animations on both.
 * Mounting switches the animation component off, and from then on `update` chooses the movement,
 * plays it and sets the rider and his wings on the seat. Dismounting undoes this in turn and hands
 * the figure back to the animation component.
 */
import { Point } from "pixi.js";
import { DB } from "../../config/DB.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorComp } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { ActorEvents } from "../actor/ActorEvents.ts";
import { AnimationSlot, KinematicSlot } from "../actor/slots.ts";
import { BodyZOrder } from "./BodyZOrder.ts";
import { Halves } from "./Halves.ts";
import { movementOf, ridingVariant } from "./movement.ts";
import { WingSlot } from "./slots.ts";

/** Where a mount carries its rider. */
const SEAT = "horse";
/**
 * One point for all riders. It is both input and result of the matrix, and `place` reads it at
 * once, before another rider can change it.
 */
const seat = new Point();

/** Seats a hero on the player's mount. While he rides, it moves his figure in place of the animation component. */
export class RidingComp extends ActorComp {
  static override readonly type = ActorComps.Riding;
  /**
   * `declare` creates no field, so the actor set by the base class is still there when `horse` is
   * built from it.
   */
  declare readonly actor: Actor;

  private readonly horse = new Halves(this.actor, BodyZOrder.BackHorse, BodyZOrder.FrontHorse);
  private isRiding = false;
  private played = "";

  get IsRiding(): boolean {
    return this.isRiding;
  }

  override update() {
    if (!this.isRiding || !this.actor.skeleton) return;
    const { name, loop } = movementOf(this.actor.getComp(KinematicSlot));
    this.play(name, loop);
    this.sit();
  }

  private play(name: string, loop: boolean) {
    if (name === this.played) return;
    // Equal names have returned above, so a fall raises this once, when another movement takes its
    // place.
    if (this.played === "fall") this.actor.addNextFrameEvent(ActorEvents.EndLanding);
    this.played = name;
    this.actor.skeleton?.play(ridingVariant(name), loop);
    this.horse.play(name, loop);
  }

  private sit() {
    const slot = this.horse.slotMatrix(SEAT);
    // The slot's origin, taken through its matrix, is the seat. Without such a slot the rider
    // stays where he was.
    if (slot) this.place(slot.apply(seat.set(0, 0), seat));
  }

  private place({ x, y }: { x: number; y: number }) {
    this.actor.skeleton?.pos(x, y);
    this.actor.getComp(WingSlot)?.setWingLocalPos(x, y);
  }

  /** Mounts what the player has chosen, if anything. */
  tryRiding() {
    const horse = clientPlayer()?.horse;
    const id = horse?.curHorse || horse?.curSkin;
    if (id) this.tryRidingByHorseId(id);
  }

  tryRidingByHorseId(id: number) {
    const row = DB.HorseJson.get(id);
    if (!row?.res) {
      console.error("当前骑乘坐骑不存在！");
      return;
    }
    this.mount(row.res, row.backHorseName, row.frontHorseName);
  }

  private async mount(folder: string, backName: string, frontName: string) {
    const { actor } = this;
    // Set before the pictures are loaded, so `IsRiding` is already true during the wait and wings
    // choose their riding animations.
    this.isRiding = true;
    actor.enableComp(AnimationSlot, false);
    // A former mount has lifted him, and the new one comes to where he is.
    this.place({ x: 0, y: 0 });
    if (!(await this.horse.wear(folder, backName, frontName, "idle"))) return;
    // The halves start with idle. Noting it here lets the next `update` see that a running hero
    // needs another animation.
    this.played = "idle";
    actor.skeleton?.play(ridingVariant("idle"), true);
  }

  tryDismount() {
    if (!this.isRiding) return;
    this.isRiding = false;
    this.played = "";
    this.horse.takeOff();
    // Takes the height of the seat away again from figure and wings.
    this.place({ x: 0, y: 0 });
    this.actor.skeleton?.play("idle", true);
    this.actor.enableComp(AnimationSlot, true);
  }

  override destroy() {
    this.horse.takeOff();
  }
}
