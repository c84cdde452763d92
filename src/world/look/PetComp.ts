import { DB } from "../../config/DB.ts";
import type { Row } from "../../config/rows.ts";
import { EquipPos } from "../../model/equip/EquipPos.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import type { Actor } from "../actor/Actor.ts";
import { ActorComp } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import { BattleUnitSlot } from "../actor/slots.ts";
import { Consts, Facing } from "../Consts.ts";
import { heroBehind } from "./heroBehind.ts";

const DISTANCE = Consts.TileWidth;

/** The one that the hero wears. The player's first hero also takes the one that goes along into fights. */
function petOf({ type, typeID }: Actor): number | undefined {
  const hero = heroBehind(type, typeID);
  const worn = hero?.equip.getSlot(EquipPos.Pet).equip;
  const player = clientPlayer();
  if (worn || !player || hero !== player.hero.main) return worn?.cid;
  return player.pet.pets[player.pet.usePet]?.cid;
}

/** Brings a hero's pet to where nobody fights. It flies behind him. */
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
    const row = DB.PetJson.get(petOf(actor) ?? 0);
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

  setBattleAreaPet(pet: Actor) {
    this.pet = pet;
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
