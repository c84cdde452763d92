/*
 * Serves the calls for the shop, sign-in, black market, money tree and training. Shop, sign-in and
 * training hand over to the rules modules at once, while the black market and the money tree do
 * their work here on the player's model. There the check comes first, then the payment if one is
 * due, and gain comes last.
 */
import { DayResetType } from "../../src/model/days/dayResetTypes.ts";
import { GuideFinishType } from "../../src/model/quest/questTypes.ts";
import { LuckyChance, LuckyTimes } from "../../src/model/shop/MoneyTreeComp.ts";
import { ShopType } from "../../src/model/shop/shopTypes.ts";
import { now, TIME_DAY } from "../../src/model/util/TimeUtil.ts";
import { rollChance } from "../../src/model/util/Util.ts";
import { checkRoom, gain } from "../rules/gain.ts";
import { pay } from "../rules/pay.ts";
import { countQuestEvent } from "../rules/quests.ts";
import { ensure } from "../rules/refusal.ts";
import { buyWare } from "../rules/shop.ts";
import { openSigninBox, signDay } from "../rules/signin.ts";
import { takeTrainingDrops, trainHard } from "../rules/training.ts";
import type { Service } from "./method.ts";
import { int, maybe, method, unwritten } from "./method.ts";

/**
 * An argument check used beside int, which runs first so that only a number is compared. It takes
 * every integer from Diamonds to Market, so the values between them have to be shop types too.
 */
const shopType = (value: unknown): value is ShopType =>
  int(value) && value >= ShopType.Diamonds && value <= ShopType.Market;

export const shop: Service<"shop"> = {
  buy: method([shopType, int, maybe(int)], ({ player }, type, cid, costIndex) =>
    buyWare(player, type, cid, costIndex ?? 1),
  ),
};

export const signin: Service<"signin"> = {
  signin: method([int], ({ player }, day) => signDay(player, day)),
  getRewardBox: method([int], ({ player }, cid) => openSigninBox(player, cid)),
};

export const blackMarket: Service<"blackMarket"> = {
  buy: method([int, int], ({ player }, market, index) => {
    const { blackMarket } = player;
    ensure(blackMarket.canBuy(market, index));
    const goods = blackMarket.getMarketGoods(market)[index];
    const output = blackMarket.getGoodsOutput(goods.cid);
    // Asked before pay, so a full bag is refused while nothing has been spent or marked as
    // purchased.
    ensure(checkRoom(player, output));
    pay(player, blackMarket.getGoodsCost(goods.cid));
    goods.purchased = true;
    countQuestEvent(player, GuideFinishType.BlackMarket, market);
    return gain(player, output);
  }),
  refresh: method([int], ({ player }, market) => {
    ensure(player.blackMarket.canRefresh(market));
    pay(player, player.blackMarket.getMarketRefreshCost(market));
    player.blackMarket.refreshMarket(market);
  }),
};

export const moneyTree: Service<"moneyTree"> = {
  shake: ({ player }) => {
    const { moneyTree, dayReset } = player;
    ensure(moneyTree.canShake());
    // A free shake moves the next free one a full day on from now, not to a fixed hour, and is not
    // counted as bought. A paid shake is counted and leaves that time alone.
    if (moneyTree.isFree()) moneyTree.nextFreeTime = now() + TIME_DAY;
    else {
      pay(player, moneyTree.getBuyCost());
      dayReset.modValue(DayResetType.MoneyTreeBuyTimes, 1);
    }
    // One roll decides for the whole output: if LuckyTimes were 2, counts of 100 and 5 would
    // become 200 and 10.
    const times = rollChance(LuckyChance) ? LuckyTimes : 1;
    return gain(
      player,
      moneyTree.getOutput().map(({ cid, count }) => ({ cid, count: count * times })),
    );
  },
};

export const training: Service<"training"> = {
  recvDrop: ({ player }) => takeTrainingDrops(player),
  specTrain: ({ player }) => trainHard(player),
  enterMap: unwritten,
  unlockMap: unwritten,
};
