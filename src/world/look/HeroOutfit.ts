/*
 * Passes changes of a hero's equipment on to what shows them: the look for weapons, and the
 * components for wings, mount and pet. It listens to model events from construction until
 * destroy(), while putOn() is for a skeleton that has just come. Components are looked up at each
 * use, and a missing one is skipped.
 */
import { Listening } from "../../common/Listening.ts";
import { Artifact } from "../../common/names/Artifact.ts";
import { Equip } from "../../common/names/Equip.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { Ride } from "../../common/names/Ride.ts";
import { DB } from "../../config/DB.ts";
import { EquipPos } from "../../model/equip/EquipPos.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorType } from "../actor/ActorType.ts";
import { heroBehind } from "./heroBehind.ts";
import { PetSlot, RidingSlot, WingSlot } from "./slots.ts";

/** What a hero wears, kept as his equipment is: weapon, wings, mount, pet. */
export class HeroOutfit {
  private readonly listening = new Listening<HeroOutfit>(this);

  constructor(private readonly actor: Actor) {
    // Other actors hear no events, but can still call putOn() and destroy().
    if (actor.type !== ActorType.Hero) return;
    this.listening
      .on(Equip.Evt.EQUIP_PUTON_S2C_REQUEST, this.onPutOnEquip)
      .on(Equip.Evt.EQUIP_PUTOFF_S2C_REQUEST, this.onPutOffEquip)
      .on(Artifact.Evt.ARTIFACTS_PART_RANK_UP, this.updateWeapon)
      .on(Ride.Evt.UPDATE_RIDE_EXPLICIT, this.onRiding)
      .on(Rezirevaro.Evt.DROP_SWITCH_MAIN_WEAPON, this.onSwitchweapon);
  }

  /**
   * Undefined if no hero stands behind the actor; speed and weapon then stay as they are.
   */
  private get vocation() {
    const hero = heroBehind(this.actor.type, this.actor.typeID);
    return hero && DB.HeroVocationJson.get(hero.cid);
  }

  /** Dresses a skeleton that has just come. */
  putOn() {
    const { actor, vocation } = this;
    if (vocation) actor.speedAttr = vocation.speed;
    actor.getComp(WingSlot)?.tryPutOnWing();
    actor.getComp(RidingSlot)?.tryRiding();
  }

  private onPutOnEquip(slot: EquipPos, heroUid: number) {
    const { actor } = this;
    // The events name a hero by uid, which is compared with the actor's typeID, so other heroes'
    // changes are ignored.
    if (heroUid !== actor.typeID) return;
    if (slot === EquipPos.Pet) actor.getComp(PetSlot)?.spawnSafeAreaPet();
    else if (slot === EquipPos.Wing) actor.getComp(WingSlot)?.tryPutOnWing();
    else this.updateWeapon();
  }

  private onPutOffEquip(slot: EquipPos, heroUid: number) {
    if (heroUid !== this.actor.typeID) return;
    // Unlike putting on, where each slot but pet and wing refreshes the weapon, taking off does so
    // for the weapon slot alone.
    if (slot === EquipPos.Weapon) this.updateWeapon();
    else if (slot === EquipPos.Wing) this.actor.getComp(WingSlot)?.tryPutOffWing();
    else if (slot === EquipPos.Pet) this.actor.getComp(PetSlot)?.spawnSafeAreaPet();
  }

  private updateWeapon() {
    this.actor.look.updateSkeletonWeapon();
  }

  /** 0 or nothing for those who go on foot again. */
  private onRiding(horseId?: number) {
    const riding = this.actor.getComp(RidingSlot);
    if (horseId) riding?.tryRidingByHorseId(horseId);
    else riding?.tryDismount();
  }

  /** The hero in the middle of the view takes up the weapon of his vocation. */
  private onSwitchweapon() {
    const { actor, vocation } = this;
    // Needs a skeleton to change and a vocation that names a weapon; otherwise the present weapon
    // stays.
    if (actor.typeID !== actor.world.focusActor?.typeID || !actor.skeleton || !vocation?.weaponIdTest) return;
    actor.look.changeWeaponByWeaponId(vocation.weaponIdTest);
    actor.look.isShowNoWeaponIdle = false;
  }

  destroy() {
    // Otherwise events would go on reaching an actor that is gone.
    this.listening.end();
  }
}
