import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import { addTo } from "../util/addTo.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { now, TIME_SECOND } from "../util/TimeUtil.ts";
import { sumOf } from "../util/Util.ts";
import type { HomeCabin } from "./HomeCabin.ts";
import { FoodPosNum } from "./homeTypes.ts";
import { cookFood } from "./kitchenRecords.ts";

function secondsPerUnit(cid: number): number {
  const { time } = assert(DBC.homeFood.get(cid), "invalid_foodCfg");
  assert(time > 0, "invalid_food_time");
  return time;
}

export const countOrdered = (kitchen: HomeCabin): number => sumOf(kitchen.cookFoods.map(({ num }) => num));

/**
 * The most units that can be ordered now: the store must have room and the player the ingredients, but for those that are
 * spoken for.
 */
export function canCookNum(
  kitchen: HomeCabin,
  cid: number,
  spokenFor: Record<number, number> = {},
): [num: number, code: string] {
  const food = DBC.homeFood.get(cid);
  if (!food) return [0, "invalid_foodCfg"];
  if (kitchen.level < food.needKitchenLevel) return [0, "level_not_enough"];
  const levelCfg = kitchen.getKitchenLevelCfg();
  if (!levelCfg) return [0, "invalid_kitchenLevelCfg"];
  if (food.time <= 0) return [0, "invalid_food_time"];
  let num = levelCfg.warehouseCeiling - countOrdered(kitchen) - kitchen.alreadyCookNum;
  const { item } = getRootPlayer(kitchen);
  for (const { cid, count } of food.cost) {
    if (count === 0) return [0, "invalid_cost_count"];
    num = Math.min(num, (item.getItemNum(cid) - (spokenFor[cid] ?? 0)) / count);
  }
  return [Math.floor(num), ""];
}

export function checkOrder(kitchen: HomeCabin, cid: number, num: number): Check {
  if (!DBC.homeFood.get(cid)) return refused("invalid_food");
  return num > canCookNum(kitchen, cid)[0] ? refused("invalid_num") : allowed;
}

/** Units that are done can't be taken back. */
export function checkOrderChange(kitchen: HomeCabin, cid: number, num: number, pos: number): Check {
  checkPos(pos);
  const order = checkOrder(kitchen, cid, num);
  if (!order[0] || num >= 0) return order;
  const current = kitchen.cookFoods[pos];
  if (!current) return refused("invalid_pos_2");
  return cookedNum(kitchen, pos) > current.num + num ? refused("invalid_num") : allowed;
}

export function addOrder(kitchen: HomeCabin, cid: number, num: number) {
  const { cookFoods } = kitchen;
  assert(cookFoods.length < FoodPosNum, "max_cannot_add");
  assert(num >= 0, "invalid_num");
  if (num === 0) return;
  if (cookFoods.length === 0) kitchen.beginCookTime = now();
  cookFoods.push(Object.assign(new cookFood(), { cid, num, uid: now() / 10 + cookFoods.length }));
}

export function eraseOrder(kitchen: HomeCabin, pos: number): [cid: number, num: number] {
  const { cid, num } = orderAt(kitchen, pos);
  removeOrder(kitchen, pos);
  return [cid, num];
}

export function changeOrder(kitchen: HomeCabin, cid: number, num: number, pos: number) {
  const order = orderAt(kitchen, pos);
  if (num === 0) return;
  const changed = order.cid === cid ? order.num + num : num;
  assert(changed >= 0, "invalid_num");
  if (order.cid !== cid && pos === 0) kitchen.beginCookTime = now();
  order.cid = cid;
  order.num = changed;
  if (changed === 0) removeOrder(kitchen, pos);
}

/** Whichever order comes to the front begins to cook now. */
function removeOrder(kitchen: HomeCabin, pos: number) {
  kitchen.cookFoods.splice(pos, 1);
  if (pos === 0) kitchen.beginCookTime = now();
}

/** Only the first order cooks, and the clock is its clock. */
export function cookedNum(kitchen: HomeCabin, pos: number): number {
  const order = kitchen.cookFoods[pos];
  if (!order?.cid || pos > 0) return 0;
  return Math.floor(Math.min(order.num, secondsOf(kitchen) / secondsPerUnit(order.cid)));
}

/** How long the first order has been cooking, or how long the kitchen has been idle. */
const secondsOf = ({ beginCookTime }: HomeCabin): number => Math.max(0, now() - beginCookTime) / TIME_SECOND;

/** Whether an order is done, or something that it has made by itself waits to be taken. */
export const hasDishes = (kitchen: HomeCabin): boolean =>
  Object.values(kitchen.foodBag).some((num) => num > 0) ||
  (kitchen.cookFoods.length > 0 && cookedNum(kitchen, 0) === kitchen.cookFoods[0].num);

export function storeCooked(kitchen: HomeCabin, pos: number) {
  const cooked = cookedNum(kitchen, pos);
  if (cooked <= 0) return;
  const order = kitchen.cookFoods[pos];
  kitchen.alreadyCookNum += cooked;
  addTo(kitchen.foodBag, order.cid, cooked);
  kitchen.beginCookTime += cooked * secondsPerUnit(order.cid) * TIME_SECOND;
  order.num -= cooked;
  if (order.num === 0) kitchen.cookFoods.splice(pos, 1);
}

export function compareFoods({ autoCookConfig }: HomeCabin, a: ExtRow<"homeFood">, b: ExtRow<"homeFood">): number {
  for (const key of ["foodLevel", "foodVip", "foodQuality"] as const) {
    if (a[key] !== b[key]) return autoCookConfig[key] ? b[key] - a[key] : a[key] - b[key];
  }
  return 0;
}

/** What the kitchen makes by itself, or with `isCook` false only what it would begin with. */
export const chooseFoods = (kitchen: HomeCabin, isCook: boolean): ItemSpec[] => planFoods(kitchen, isCook).foods;

/** What it is making by itself now, if it isn't done with all that it can. */
export const ownDish = (kitchen: HomeCabin): number | undefined =>
  kitchen.isAuto && !kitchen.cookFoods.length ? planFoods(kitchen, true).next : undefined;

/** Whoever brings ingredients into an idle kitchen has them cooked from now on, not since it has been idle. */
export function endIdleTime(kitchen: HomeCabin) {
  if (kitchen.cookFoods.length) return;
  const { foods, next } = planFoods(kitchen, true);
  const busy = sumOf(foods.map(({ cid, count }) => count * secondsPerUnit(cid)));
  if (next === undefined) kitchen.beginCookTime = now() - busy * TIME_SECOND;
}

/** All foods share the ingredients. `rest` are the seconds that a further unit has been cooking, the `next` one. */
function planFoods(kitchen: HomeCabin, isCook: boolean): { foods: ItemSpec[]; rest: number; next?: number } {
  const ranked = DBC.homeFood.rows();
  ranked.sort((a, b) => compareFoods(kitchen, a, b));
  const foods: ItemSpec[] = [];
  const spokenFor: Record<number, number> = {};
  let rest = secondsOf(kitchen);
  for (const { id, time, cost } of ranked) {
    const [most] = canCookNum(kitchen, id, spokenFor);
    if (most <= 0) continue;
    const count = isCook ? Math.min(most, Math.floor(rest / time)) : most;
    if (count > 0) foods.push({ cid: id, count });
    rest -= count * time;
    if (!isCook || count < most) return { foods, rest, next: id };
    for (const spec of cost) addTo(spokenFor, spec.cid, spec.count * count);
  }
  return { foods, rest: 0 };
}

/** Moves what is done into the food bag. The next order, and then the idle time, begin where the last one ended. */
export function settleOrders(kitchen: HomeCabin) {
  while (kitchen.cookFoods.length) {
    const isDone = cookedNum(kitchen, 0) === kitchen.cookFoods[0].num;
    storeCooked(kitchen, 0);
    if (!isDone) break;
  }
}

/** Brings orders and automatic cooking up to date. Only a unit that has begun keeps its time. */
export function refreshCooking(kitchen: HomeCabin): ItemSpec[] {
  settleOrders(kitchen);
  if (kitchen.cookFoods.length) return [];
  const { foods, rest } = kitchen.isAuto ? planFoods(kitchen, true) : { foods: [], rest: 0 };
  kitchen.autoCookToBag(foods);
  kitchen.beginCookTime = now() - rest * TIME_SECOND;
  return foods;
}

function checkPos(pos: number) {
  assert(pos >= 0 && pos < FoodPosNum, "invalid_pos");
}

function orderAt(kitchen: HomeCabin, pos: number): cookFood {
  checkPos(pos);
  return assert(kitchen.cookFoods[pos], "invalid_pos_2");
}
