import { E } from "../../../common/E.ts";
import { Bag } from "../../../common/names/Bag.ts";
import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import type { Item } from "../../../model/item/Item.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import type { IconEntry } from "../../../ui/icon/Icon.ts";
import { redSources } from "../../../ui/red/redSources.ts";
import {
  getCurSlotEquipCanReplaceHeroUids,
  getCurSlotNotEquipHeroUids,
  getEquipIcanPuton,
  getEquipIsBetterForAnyHero,
} from "../../heroes/equipAdvice.ts";

/** Tabs of the bag. */
export enum SelectItemType {
  Equip = 1,
  /** Goods and boxes. */
  Item = 2,
  Materials = 3,
}

/** Whether, and on whom. */
export type PutOnAnswer = [true, heroUid: number] | [false];

/** What may be chosen from a box, with the number by which the server knows it. */
export interface BoxEntry extends IconEntry {
  index: number;
}

const BOXES: number[] = [ItemUseType.BoxSelectOne, ItemUseType.BoxRandomOne];

/** Knows what lies in the bag and whom it would serve. */
export class BagMgr {
  private static _ins?: BagMgr;

  static get ins(): BagMgr {
    return (BagMgr._ins ??= new BagMgr());
  }

  private constructor() {
    const { Evt } = Bag;
    E.on(Evt.GET_BAG_LIST_DATA, this, this.getBagSortList);
    E.on(Evt.GET_WAREHOUSE_LIST_DATA, this, this.getWarehouseSortList);
    E.on(Evt.GET_SMELT_POINT, this, this.getCurrentSmelt);
    E.on(Evt.GET_CAN_SMELT_UID_DICT, this, this.getCanSmeltItemUIDDICT);
    E.on(Evt.GET_BOX_USE_GACHARESULT, this, this.getBoxShowSpecs);
    E.on(Evt.GET_IS_CAN_PUTON, this, this.isCanPuton);
    E.on(Evt.GET_IS_CAN_QUICK_PUTON, this, this.isCanQuickPuton);
    E.on(Evt.GET_IS_CAN_REPLACE, this, this.isCanReplace);
    redSources.bag = () => this.getBagSortList();
    redSources.equipment = (hero) => this.solveListByType(hero, SelectItemType.Equip);
    redSources.usables = (hero) => this.solveListByType(hero, SelectItemType.Item);
  }

  // ---- lists

  /** In the order in which things came. */
  getRoleBagList(): Item[] {
    return clientPlayer()?.item.bagDict.values() ?? [];
  }
  getRoleWarehouseList(): Item[] {
    return clientPlayer()?.item.warehouseDict.values() ?? [];
  }
  getBagSortList(): Item[] {
    return this.sortList(this.getRoleBagList());
  }
  getWarehouseSortList(): Item[] {
    return this.sortList(this.getRoleWarehouseList());
  }

  /** By type, the best quality first; what has expired lies behind all others. Sorts the list itself. */
  sortList(list: Item[]): Item[] {
    const keys = new Map(
      list.map((item) => {
        const { type, quality } = DBC.item.need(item.cid);
        return [item, [Number(item.isExpired()), type, -quality]];
      }),
    );
    return list.sort((a, b) => {
      const [x, y] = [keys.get(a)!, keys.get(b)!];
      return x[0] - y[0] || x[1] - y[1] || x[2] - y[2];
    });
  }

  /** What one tab shows to a hero. */
  solveListByType(hero: Hero, type: SelectItemType): Item[] {
    return this.getBagSortList().filter((item) => {
      const vocation = item.equip ? (item.getEquipCfg()?.vocation ?? 0) : 0;
      return (vocation === 0 || vocation === hero.cid) && tabOf(item) === type;
    });
  }

  // ---- whom equipment would serve

  isCanPuton(item: Item, heroUid: number): boolean {
    return getCurSlotNotEquipHeroUids(item.cid).includes(heroUid);
  }

  /** The first hero who wears nothing there, and may. */
  isCanQuickPuton(item: Item, isAllHero = true): PutOnAnswer {
    return firstWhoMay(item, getCurSlotNotEquipHeroUids(item.cid, isAllHero));
  }

  /** The first hero who wears less, and may wear this. */
  isCanReplace(item: Item, isAllHero = true): PutOnAnswer {
    return firstWhoMay(item, getCurSlotEquipCanReplaceHeroUids(item, isAllHero));
  }

  // ---- smelting and boxes

  /** Equipment that would make nobody stronger, by uid. */
  getCanSmeltItemUIDDICT(): Map<number, Item> {
    const useless = this.getRoleBagList().filter((item) => {
      const row = item.canSmelt() ? DBC.equip.need(item.cid) : undefined;
      return row && row.smeltPoint > 0 && !getEquipIsBetterForAnyHero(row.pos, item);
    });
    return new Map(useless.map((item) => [item.uid, item]));
  }

  getCurrentSmelt(): number {
    return clientPlayer()?.item.getCurrency(CurrencyType.Smelt) ?? 0;
  }

  /** Texts that can't be read are left out. The others keep their numbers: the server counts all. */
  getBoxShowSpecs(id: number): BoxEntry[] {
    return DBC.itemBox.need(id).lootShows.flatMap((text, index) => {
      const fields = text.split(";").map(Number);
      return fields.length < 4 ? [] : [{ type: UI.Icon.Em.Item, cid: fields[0], num: fields[3], index }];
    });
  }
}

export function tabOf(item: Item): SelectItemType {
  const { type, useType } = DBC.item.need(item.cid);
  if (type === ItemType.Equip) return SelectItemType.Equip;
  return type === ItemType.Material && !BOXES.includes(useType) ? SelectItemType.Materials : SelectItemType.Item;
}

function firstWhoMay(item: Item, heroUids: readonly number[]): PutOnAnswer {
  const uid = heroUids.find((hero) => getEquipIcanPuton(hero, item.cid));
  return uid === undefined ? [false] : [true, uid];
}
