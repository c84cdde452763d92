import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { DB } from "../../config/DB.ts";
import type { Image } from "../../engine/controls/Image.ts";
import type { Label } from "../../engine/controls/Label.ts";
import type { Node } from "../../engine/Node.ts";
import { CabinType } from "../../model/home/homeTypes.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { CarrierMgr } from "./CarrierMgr.ts";
import { partOf } from "./partOf.ts";
import type { CabinPair } from "./records.ts";

/** A place for a kitchen, built or not. */
export type KitchenEntry = (CabinPair & { isStored: boolean }) | undefined;

/** This part of the longest time must have passed before a kitchen asks for a harvest. */
const WORTH_A_VISIT = 0.2;

/** The level of the bridge that opens the place, if it isn't open yet. */
export function unlockLevelOf(index: number): number | undefined {
  const { inst } = CarrierMgr;
  const isOpen = index < inst.getArkCabinCanCreateNum(CabinType.Kitchen);
  return isOpen ? undefined : inst.getUnlockLevelByNum(CabinType.Kitchen, index + 1);
}

function isWorthAVisit({ cabin }: CabinPair): boolean {
  const cfg = cabin.getLevelCfg();
  return !!cfg && cfg.moneyTime * cabin.getMoneyTimes() >= WORTH_A_VISIT * cfg.maxRewardTime;
}

export function showKitchen(cell: Node, index: number, entry: KitchenEntry, isChosen: boolean) {
  const part = <T extends Node = Label>(name: string) => partOf<T>(cell, name);
  const level = unlockLevelOf(index);
  part("lab_name").text = `${index + 1}号烹饪舱${entry ? `Lv.${entry.cabin.level}` : ""}`;
  part("img_selected").visible = isChosen && !!entry;
  part("img_disableContainer").visible = !entry || entry.isStored;
  part("img_lock").visible = !entry && !!level;
  part("lab_state").text = entry || level ? "" : "待解锁";
  part("lab_unLockInfo").text = entry ? "已收起，点击放回" : level ? `舰桥Lv.${level}解锁` : "";
  const coin = part<Image>("img_coin");
  coin.skin = ResourceMgr.getIconUrl("item", DB.ItemJson.get(CurrencyType.Money)?.icon ?? "");
  coin.visible = !!entry && !entry.isStored && isWorthAVisit(entry);
}
