/*
 * Keeps a kitchen's orders and the player's ingredients in step: whatever is cooked is paid for,
 * and whatever is cancelled or reduced is given back at the same cost. Orders finish as time
 * passes, so they are settled before one is added or looked up by its uid. Harvesting first pays
 * for what the kitchen made by itself, then moves the dishes to the player.
 */
import type { ItemSpec } from "../../src/config/schema.ts";
import type { HomeCabin } from "../../src/model/home/HomeCabin.ts";
import { FoodPosNum } from "../../src/model/home/homeTypes.ts";
import type { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { GuideFinishType } from "../../src/model/quest/questTypes.ts";
import { checkRoom, gain } from "./gain.ts";
import { pay } from "./pay.ts";
import { countQuestEvent } from "./quests.ts";
import { ensure, refuse } from "./refusal.ts";

/**
 * Joins the ingredients of all dishes into a single payment.
 */
const payFor = (player: Player, kitchen: HomeCabin, dishes: readonly ItemSpec[]) =>
  pay(
    player,
    dishes.flatMap(({ cid, count }) => kitchen.getCost(cid, count)),
  );

/** What the kitchen has made without orders costs its ingredients, too. */
export function cookByItself(player: Player, kitchen: HomeCabin) {
  payFor(player, kitchen, kitchen.cookRefresh());
}

/** An order comes before what the kitchen would make of the same ingredients. */
export function orderDish(player: Player, kitchen: HomeCabin, cid: number, count: number) {
  // Orders that are done by now leave the list, so they don't count towards the limit below.
  kitchen.settleOrders();
  if (kitchen.cookFoods.length >= FoodPosNum) refuse("max_cannot_add");
  ensure(kitchen.checkCanCookAdd(cid, count));
  payFor(player, kitchen, [{ cid, count }]);
  cookByItself(player, kitchen);
  kitchen.cookAdd(cid, count);
}

/** Where an order stands now. The ones before it may be done by now, and so may it. */
function placeOf(kitchen: HomeCabin, uid: number): number {
  kitchen.settleOrders();
  const place = kitchen.cookFoods.findIndex((order) => order.uid === uid);
  return place < 0 ? refuse("order_done") : place;
}

const giveBack = (player: Player, kitchen: HomeCabin, cid: number, count: number) =>
  gain(player, kitchen.getCost(cid, count));

export function cancelOrder(player: Player, kitchen: HomeCabin, uid: number) {
  // `cookErase` answers what it took out, and that decides which ingredients go back. What a full
  // bag doesn't take comes by mail, through `gain`.
  const [cid, count] = kitchen.cookErase(placeOf(kitchen, uid));
  giveBack(player, kitchen, cid, count);
}

/** `more` dishes, or fewer if it is below 0. */
export function changeOrder(player: Player, kitchen: HomeCabin, uid: number, cid: number, more: number) {
  const place = placeOf(kitchen, uid);
  // The caller names the dish as well as the order, and both must match.
  if (kitchen.cookFoods[place].cid !== cid) refuse("invalid_food");
  ensure(kitchen.checkCanCookChange(cid, more, place));
  // With `more` = 3 the player pays for three dishes; with -2 he gets the ingredients of two back.
  if (more > 0) payFor(player, kitchen, [{ cid, count: more }]);
  else giveBack(player, kitchen, cid, -more);
  // Comes after the payment, so an order can't grow when the ingredients are refused.
  kitchen.cookChange(cid, more, place);
}

export function harvestKitchen(player: Player, kitchen: HomeCabin): ClassGachaResult {
  cookByItself(player, kitchen);
  const dishes = kitchen.harvest();
  if (dishes.length === 0) refuse("carrier_kitchen_no_food");
  ensure(checkRoom(player, dishes));
  for (const { cid, count } of dishes) countQuestEvent(player, GuideFinishType.CookNum, cid, count);
  return gain(player, dishes);
}
