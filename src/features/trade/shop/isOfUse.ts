/*
 * Decides whether a shop should offer a ware to this player, by comparing what it delivers with
 * his heroes and pets.
 */
import { DBC } from "../../../config/DBC.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import { ShopDeliveryType } from "../../../model/shop/shopTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import type { WareRow } from "./ShopBuyMgr.ts";

/** Whether the player can do something with a ware as soon as he has it. */
export function isOfUse({ deliveryType, deliveryParam }: WareRow): boolean {
  const { hero, pet } = NetMgr.inst.player;
  if (deliveryType === ShopDeliveryType.Artifacts) {
    // An artifact serves if the player has a hero of its vocation.
    return hero.isHaveVocation(DBC.artifacts.need(deliveryParam).vocation);
  }
  // Whatever isn't an artifact is looked up as an item.
  const { type, useType } = DBC.item.need(deliveryParam);
  // A pet is of use until the player owns one with the same `cid`.
  if (type === ItemType.Pet) return !Object.values(pet.pets).some(({ cid }) => cid === deliveryParam);
  // Pet food needs at least one pet to eat it. Other items pass.
  return useType !== ItemUseType.PetFood || Object.keys(pet.pets).length > 0;
}
