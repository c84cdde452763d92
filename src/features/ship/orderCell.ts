/*
 * Decides which entries a kitchen's order strip has and fills one cell for each. orderEntries
 * builds the list, and showOrder turns an entry into name, icon, count and remaining time. Both
 * rest on the cabin's queue, whose first order is the one that cooks, and on beginCookTime.
 */
import { UI } from "../../common/names/UI.ts";
import { formatMillisecond } from "../../common/StringUtil.ts";
import { DB } from "../../config/DB.ts";
import type { Label } from "../../engine/controls/Label.ts";
import type { Node } from "../../engine/Node.ts";
import type { HomeCabin } from "../../model/home/HomeCabin.ts";
import { FoodPosNum } from "../../model/home/homeTypes.ts";
import { ownDish } from "../../model/home/kitchen.ts";
import type { cookFood } from "../../model/home/kitchenRecords.ts";
import { now, TIME_SECOND } from "../../model/util/TimeUtil.ts";
import type { IconView } from "../../ui/icon/IconView.ts";
import { partOf } from "./partOf.ts";

/** An order, the place for a new one, or what the kitchen cooks by itself. */
export type OrderEntry = cookFood | "add" | "system";

/** The folded strip shows what cooks, or that the kitchen cooks by itself. */
export function orderEntries({ cookFoods }: HomeCabin, isStripOpen: boolean): OrderEntry[] {
  // The array is copied, but the orders in it stay the same objects, which showOrder needs to
  // recognise the first one.
  if (!isStripOpen) return cookFoods.length ? [...cookFoods] : ["system"];
  // The place for a new order comes first and goes away once the queue holds FoodPosNum orders.
  return [...(cookFoods.length < FoodPosNum ? (["add"] as const) : []), ...cookFoods, "system"];
}

export const isCooking = (kitchen: HomeCabin): boolean => kitchen.cookFoods.length > 0 || !!ownDish(kitchen);

/**
 * Milliseconds since cooking began, and 0 if the start lies ahead of now.
 */
const spent = ({ beginCookTime }: HomeCabin): number => Math.max(0, now() - beginCookTime);

/** How far the dish is that the kitchen cooks by itself. It rests while there are orders. */
export function tellOwnDish(kitchen: HomeCabin): string {
  const { time = 0 } = DB.HomeFoodJson.get(ownDish(kitchen) ?? 0) ?? {};
  // The time spent may cover several dishes, so only the current one counts: with 60 s a dish and
  // 90 s spent, 150 becomes 50%. Without a dish the time is 0, which would otherwise be divided
  // by.
  return time > 0 ? `${Math.floor((100 * spent(kitchen)) / (time * TIME_SECOND)) % 100}%` : "暂停";
}

export function showOrder(cell: Node, kitchen: HomeCabin, entry: OrderEntry) {
  const part = <T extends Node = Label>(name: string) => partOf<T>(cell, name);
  const icon = part<IconView>("icon");
  // Sets name, time and the icon's visibility at each call, so nothing of an earlier entry stays
  // in sight. Without a cid the icon is only hidden and keeps its old data.
  const show = (name: string, cid?: number, count?: number, time = "") => {
    part("lab_name").text = name;
    part("lab_time").text = time;
    icon.visible = !!cid;
    if (cid) icon.control.setData(UI.Icon.Em.Item, cid, count);
    icon.control.setName("");
  };
  icon.control.isShowTip = false;
  icon.mouseEnabled = false;
  part("img_add").visible = entry === "add";
  if (entry === "add") return show("订单");
  if (entry === "system") {
    const cid = ownDish(kitchen);
    return show(cid ? "自动生产中" : "自动生产暂停", cid);
  }
  const { cid, num } = entry;
  // Compared by identity: a copy of the first order would count as waiting and show no time.
  const isCooking = entry === kitchen.cookFoods[0];
  // The whole order is counted: 4 dishes of 60 s with 90 s spent leave 150 s. Below zero it is
  // shown as 0.
  const left = (DB.HomeFoodJson.get(cid)?.time ?? 0) * num * TIME_SECOND - spent(kitchen);
  show(DB.ItemJson.get(cid)?.name ?? "", cid, num, isCooking ? formatMillisecond(Math.max(0, left)) : "");
}
