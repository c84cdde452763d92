/*
 * Builds the ship's cabins and pays out what they bring forth. Building checks the request, takes
 * the price and then puts the cabin into the player's home. Harvest and quick sale both turn each
 * cabin's level row into loot rolls or money, and hand the goods over through one check for room.
 * Harvest reads the time a cabin has gathered and restarts it, while a sale reckons with a fixed
 * span and leaves that time alone.
 */
import { DBC } from "../../src/config/DBC.ts";
import type { ItemSpec } from "../../src/config/schema.ts";
import { DayResetDictType } from "../../src/model/days/dayResetTypes.ts";
import type { HomeCabin } from "../../src/model/home/HomeCabin.ts";
import { CabinType } from "../../src/model/home/homeTypes.ts";
import type { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { usageConsumption } from "../../src/model/item/usageConsumption.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { TIME_HOUR, TIME_SECOND } from "../../src/model/util/TimeUtil.ts";
import { checkRoom, gain } from "./gain.ts";
import { rollLoot } from "./loot.ts";
import { pay } from "./pay.ts";
import { ensure, find, refuse } from "./refusal.ts";

/** How much output of all cabins a quick reward brings at once. */
const QUICK_SECONDS = (2 * TIME_HOUR) / TIME_SECOND;

/** The first hero without a dormitory, or nobody. */
function nextOwner({ home, hero }: Player): number {
  const owners = home.getCabinByType(CabinType.Dormitory).map(({ npcId }) => npcId);
  // 0 stands for nobody, when each hero has a dormitory already.
  return Object.values(hero.heros).find(({ cid }) => !owners.includes(cid))?.cid ?? 0;
}

/** Answers the key under which the cabin lies in store. */
export function buildCabin(player: Player, type: CabinType): number {
  const { home } = player;
  const { subtype } = find(DBC.homeCabin.get(type), "invalid_type");
  const owner = type === CabinType.Dormitory ? subtype || nextOwner(player) : 0;
  ensure(home.checkCanCreateCabin(type, owner));
  // The price depends on how many cabins of this type stand already, so it is reckoned before the
  // new one joins them.
  pay(player, home.getCreateCabinCost(type, home.getCabinNumByType(type)));
  home.createCabin(type, owner);
  home.raiseCabins();
  // The counter is one past the key just given, so nothing between `createCabin` and here may draw
  // another.
  return home.uid - 1;
}

/**
 * Only whole times count, each with a roll of its own: 2.7 gives two rolls, 0.9 none.
 */
const times = (lootId: number, count: number): ItemSpec[] =>
  Array.from({ length: Math.floor(count) }, () => rollLoot(lootId)).flat();

const money = (count: number): ItemSpec[] => (count > 0 ? [{ cid: CurrencyType.Money, count }] : []);

function receive(player: Player, goods: ItemSpec[]): ClassGachaResult {
  ensure(checkRoom(player, goods));
  return gain(player, goods);
}

/** All that a cabin has brought forth since the last time. */
export function harvestCabin(player: Player, cabin: HomeCabin): ClassGachaResult {
  const { rewardLootId, moneyRewardNum } = find(cabin.getLevelCfg(), "invalid_cfg");
  const goods = [
    ...rewardLootId.flatMap((loot, i) => times(loot, cabin.getRewardTimes(i))),
    ...money(cabin.getMoneyTimes() * moneyRewardNum),
    ...Object.entries(cabin.getSpecialReward()).flatMap(([loot, count]) => times(Number(loot), count)),
  ];
  // Refusing here keeps the cabin's clock running, so a visit made too early doesn't cost the part
  // already gathered.
  if (goods.length === 0) refuse("not_done");
  const reward = receive(player, goods);
  // Comes after `receive`: when there is no room, the output stays due.
  cabin.setUseTimes();
  return reward;
}

/** Sells a few hours' output of the whole ship, money or goods. */
export function sellOutput(player: Player, kind: number): ClassGachaResult {
  const { home, dayReset } = player;
  if (kind !== usageConsumption.HomeQuickMoney && kind !== usageConsumption.HomeQuickReward) refuse("invalid_type");
  ensure(home.canQuickReward(kind));
  const used = dayReset.getDictValue(DayResetDictType.UsageConsumption, kind);
  // Rows count from the next use: with none used today, row 1 gives the price.
  pay(player, [DBC.usageConsumption.need(used + 1).cost[kind]]);
  dayReset.modDictValue(DayResetDictType.UsageConsumption, kind, 1);
  const outputOf = (cabin: HomeCabin): ItemSpec[] => {
    const cfg = cabin.getLevelCfg();
    // A cabin without a level row adds nothing here, where a harvest would be refused.
    if (!cfg) return [];
    if (kind === usageConsumption.HomeQuickMoney)
      return money(cabin.getQuickMoneyTimes(QUICK_SECONDS) * cfg.moneyRewardNum);
    return cfg.rewardLootId.flatMap((loot, i) => times(loot, cabin.getQuickTimes(i, QUICK_SECONDS)));
  };
  return receive(player, Object.values(home.cabins).flatMap(outputOf));
}
