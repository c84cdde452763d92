import { E } from "../../../common/E.ts";
import { Equip } from "../../../common/names/Equip.ts";
import { DBC } from "../../../config/DBC.ts";
import { EquipPos, gearPositions } from "../../../model/equip/EquipPos.ts";
import type { Item } from "../../../model/item/Item.ts";
import { PIECES } from "../../../model/item/ItemComp.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ask } from "../../../ui/refusal.ts";
import { getHeros, heroOf } from "../../heroes/heroes.ts";
import { tellStrength } from "../strengthen/tellStrength.ts";

/** Where a thing is worn. Pets and wings have a place each. */
export function slotOf({ cid }: Item): EquipPos {
  switch (DBC.item.get(cid)?.type) {
    case ItemType.Pet:
      return EquipPos.Pet;
    case ItemType.Wing:
      return EquipPos.Wing;
    case ItemType.Bone:
      return DBC.wingCore.get(cid)?.pos ?? EquipPos.None;
    default:
      return DBC.equip.get(cid)?.pos ?? EquipPos.None;
  }
}

/** Dresses heroes. Whoever calls has asked the rules; the answer says whether the server agreed. */
export class EquipMgr {
  private static _ins?: EquipMgr;

  static get ins(): EquipMgr {
    return (EquipMgr._ins ??= new EquipMgr());
  }

  /** Positions of gear, in the order in which screens go through them. */
  static readonly equipPos = gearPositions;

  /** Who wears the thing. */
  static getEquipOwnerHeroUID(itemUid: number): number | undefined {
    for (const { uid, equip } of getHeros()) {
      for (let slot = EquipPos.First; slot <= EquipPos.Last; slot++) {
        if (equip.getSlot(slot).equip?.uid === itemUid) return uid;
      }
    }
    return undefined;
  }

  /** Whether the bag and the purse are enough to make so many. */
  static canSynthesis(num: number, equipCid: number): boolean {
    const { item } = clientPlayer()!;
    const prevEquip = item.getEquipComposeCfg(equipCid)?.prevEquip;
    const pieces = item.bagDict.values().flatMap(({ cid, uid }) => (cid === prevEquip ? uid : []));
    const needed = PIECES * num;
    return pieces.length >= needed && item.canComposeEquip(equipCid, pieces.slice(0, needed))[0];
  }

  getHeroWeaponData(heroId: number): Item | undefined {
    return heroOf(heroId)?.equip.getSlot(EquipPos.Finger).equip ?? undefined;
  }

  async onPutOnEquip(heroUid: number, itemUid: number): Promise<boolean> {
    const item = clientPlayer()?.item.get(itemUid);
    const slot = item && slotOf(item);
    if (!(await ask(NetMgr.inst.rpc.equip.puton(heroUid, itemUid)))) return false;
    tellStrength();
    E.event(Equip.Evt.EQUIP_PUTON_S2C_REQUEST, this, [slot!, heroUid]);
    return true;
  }

  async onPutOffEquip(heroUid: number, slot: EquipPos): Promise<boolean> {
    if (!(await ask(NetMgr.inst.rpc.equip.putoff(heroUid, slot)))) return false;
    tellStrength();
    E.event(Equip.Evt.EQUIP_PUTOFF_S2C_REQUEST, this, [slot, heroUid]);
    return true;
  }
}
