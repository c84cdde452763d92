import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { EquipPos } from "../../model/equip/EquipPos.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorComp } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { BattleUnitSlot } from "../actor/slots.ts";
import { Consts, Facing } from "../Consts.ts";
import { heroBehind } from "./heroBehind.ts";

const DISTANCE = Consts.TileWidth;

/** Brings the pet that a hero wears to where nobody fights. It flies behind him. */
export class PetComp extends ActorComp {
  static override readonly type = ActorComps.SafeAreaPet;
  declare readonly actor: Actor;

  private pet?: Actor = undefined;

  constructor(
    actor: Actor,
    /** Makes a pet that keeps so far from its hero. */
    private readonly make: (row: Row<"pet">, distance: number) => Actor,
  ) {
    super(actor);
  }

  /** In place of the one that was there. */
  spawnSafeAreaPet() {
    const { actor } = this;
    this.destroySafeAreaPet();
    const worn = heroBehind(actor.type, actor.typeID)?.equip.getSlot(EquipPos.Pet).equip;
    const row = worn && DB.PetJson.get(worn.cid);
    if (!row) return;
    const pet = this.make(row, DISTANCE);
    pet.setPosition(actor.x + (actor.facing === Facing.Right ? -DISTANCE : DISTANCE), actor.y - DISTANCE);
    pet.markLandPlatform();
    pet.init();
    pet.loadSkin(row.skin);
    this.pet = pet;
  }

  destroySafeAreaPet() {
    if (this.pet && !this.pet.isDestroyed) this.actor.world.destroyActor(this.pet);
    this.pet = undefined;
  }

  /** A pet that fights falls with its hero. */
  destroyBattlePet() {
    const unit = this.pet?.getComp(BattleUnitSlot)?.unit;
    if (!unit) return;
    unit.onDead(unit);
    this.pet = undefined;
  }

  override destroy() {
    this.destroyBattlePet();
  }
}
