/*
 * Sells wares from the shops, renews the black markets and puts artifacts into the bag. A purchase
 * first passes all its checks, then takes the price, counts itself and hands over the wares in the
 * way that their delivery type asks for. Both sides of a delivery stand together in one table, so
 * a new type needs its check and its handing over there.
 */
import { DBC } from "../../src/config/DBC.ts";
import type { ItemSpec } from "../../src/config/schema.ts";
import { Artifacts } from "../../src/model/artifacts/Artifacts.ts";
import { calcNextDayReset } from "../../src/model/days/resetTimes.ts";
import { ClassGachaResult } from "../../src/model/item/ClassGachaResult.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { GuideFinishType } from "../../src/model/quest/questTypes.ts";
import type { ShopType } from "../../src/model/shop/shopTypes.ts";
import { ShopDeliveryType } from "../../src/model/shop/shopTypes.ts";
import { addTo } from "../../src/model/util/addTo.ts";
import type { Check } from "../../src/model/util/Check.ts";
import { allowed, refused } from "../../src/model/util/Check.ts";
import { now } from "../../src/model/util/TimeUtil.ts";
import { changeDesk, deskOf } from "./desk.ts";
import { checkRoom, gain } from "./gain.ts";
import { pay } from "./pay.ts";
import { countQuestEvent } from "./quests.ts";
import { ensure, find } from "./refusal.ts";

interface Delivery {
  checkRoom: (player: Player, wares: ItemSpec) => Check;
  hand: (player: Player, wares: ItemSpec) => ClassGachaResult;
}

const deliveries: Partial<Record<ShopDeliveryType, Delivery>> = {
  [ShopDeliveryType.Item]: {
    // `gain` takes a list, so a ware goes in as a list of one.
    checkRoom: (player, wares) => checkRoom(player, [wares]),
    hand: (player, wares) => gain(player, [wares]),
  },
  [ShopDeliveryType.Artifacts]: {
    checkRoom: ({ artifacts }, { count }) => (artifacts.checkBagSpace(count) ? allowed : refused("bag_not_enough")),
    hand: (player, wares) => {
      // Each piece becomes an artifact with a uid of its own: a count of 3 makes three entries in
      // the bag, while the answer names the ware once with its count.
      for (let i = 0; i < wares.count; i++) gainArtifact(player, wares.cid);
      return new ClassGachaResult([wares]);
    },
  },
};

/** `costIndex` counts the price options from 1. */
export function buyWare(player: Player, type: ShopType, cid: number, costIndex: number): ClassGachaResult {
  const { shop } = player;
  ensure(shop.canBuy(type, cid, costIndex));
  const { deliveryType, deliveryParam, deliveryNum, limitType } = shop.getCfg(type, cid)!;
  // A type without an entry in the table ends the call here, before anything is paid.
  const delivery = find(deliveries[deliveryType as ShopDeliveryType], "invalid_cfg");
  const wares = { cid: deliveryParam, count: deliveryNum };
  // Has to come before `pay`: a full bag found out later would cost the player the price.
  ensure(delivery.checkRoom(player, wares));
  pay(player, [shop.getCost(type, cid, costIndex)!]);
  const limit = shop.currentLimit(limitType);
  // With a limit the purchase counts twice, towards the limit and in the shop's own record;
  // without one, only in the latter.
  for (const counts of limit ? [limit.counts, shop.buy] : [shop.buy]) {
    counts[type] ??= {};
    addTo(counts[type], cid);
  }
  countQuestEvent(player, GuideFinishType.Shop, type);
  return delivery.hand(player, wares);
}

/**
 * The black markets have new goods for whoever comes back on another day. While he is there they stay as they are, so that
 * he gets what he has seen.
 */
export function bringGoods(player: Player) {
  // `marketDay` is the moment when the goods run out. Until then only empty markets are filled.
  if (now() < deskOf(player).marketDay) return player.blackMarket.refreshMarketIfEmpty();
  // Reckoned from now, so someone who stays away for three days gets one refresh, not three.
  changeDesk(player, { marketDay: calcNextDayReset(now()) });
  for (const market of DBC.blackMarket.keys()) player.blackMarket.refreshMarket(market);
}

/** A new artifact in the bag, as far grown as its row says. */
export function gainArtifact({ artifacts }: Player, cid: number, grown: { star?: number; level?: number } = {}) {
  const { initStar, miniLevel } = DBC.artifacts.need(cid);
  // A row with `miniLevel` 0 still gives level 1. A level passed by the caller is taken as it is.
  const { star = initStar, level = Math.max(1, miniLevel) } = grown;
  const uid = artifacts.idNext;
  artifacts.idNext += 1;
  artifacts.bagDict.set(uid, Object.assign(new Artifacts(), { uid, cid, star, level }));
}
