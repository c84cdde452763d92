/*
 * Draws random goods for each black market and decides whether a player may buy or refresh them.
 * Drawn goods keep only the config id and a purchased flag; price and output are looked up by that
 * id when asked. The can... methods only check and change nothing, so paying and marking goods as
 * purchased are up to the caller.
 */
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { refused } from "../util/Check.ts";
import { choice } from "../util/Util.ts";

export const MarketGoodsNum = 6;

export class BlackMarketGoods {
  cid = 0;
  purchased = false;
}

/** One good drawn from what the market may offer. */
export function newGoods(market: number): BlackMarketGoods | undefined {
  // A market without a group falls back to an empty list, and a draw that yields no row makes the
  // function return undefined.
  const row = choice(DBC.blackMarketGoods.groupGet("market", market) ?? []);
  return row && Object.assign(new BlackMarketGoods(), { cid: row.id });
}

/** The goods that each black market offers now. */
export class BlackMarketComp {
  goods: Record<number, BlackMarketGoods[]> = {};

  getCfg(market: number) {
    return DBC.blackMarket.get(market);
  }

  getGoodsCfg(cid: number) {
    return DBC.blackMarketGoods.get(cid);
  }

  getMarketGoods(market: number): BlackMarketGoods[] {
    return this.goods[market] ?? [];
  }

  getMarketRefreshCost(market: number): ItemSpec[] {
    return DBC.blackMarket.need(market).refreshCost;
  }

  getGoodsCost(cid: number): ItemSpec[] {
    return DBC.blackMarketGoods.need(cid).cost;
  }

  getGoodsOutput(cid: number): ItemSpec[] {
    return DBC.blackMarketGoods.need(cid).output;
  }

  /**
   * A market without a config row counts as closed.
   */
  isMarketOpen(market: number): boolean {
    const cfg = this.getCfg(market);
    return !!cfg && getRootPlayer(this).hero.checkHeroReq(cfg.heroNum, cfg.heroLevel);
  }

  /** Without anything to draw the old goods stay. */
  refreshMarket(market: number) {
    // The result is dropped; the call is there to require a row for the market before anything is
    // drawn.
    DBC.blackMarket.need(market);
    // The draws are independent, so the same good can fill several of the six places.
    const drawn = Array.from({ length: MarketGoodsNum }, () => newGoods(market)).filter((goods) => !!goods);
    if (drawn.length) this.goods[market] = drawn;
  }

  refreshMarketIfEmpty() {
    // Looks at the number of goods, not at what is left to buy: a market whose goods are all
    // purchased is not refilled here.
    for (const market of DBC.blackMarket.keys()) if (!this.getMarketGoods(market).length) this.refreshMarket(market);
  }

  canBuy(market: number, index: number): Check {
    if (!this.getCfg(market)) return refused("invalid_cfg");
    if (!this.isMarketOpen(market)) return refused("market_not_open");
    // Goods are picked by place, counted from 0, because the same cid may occur twice in one
    // market.
    const goods = this.getMarketGoods(market)[index];
    if (!goods) return refused("invalid_index");
    if (goods.purchased) return refused("already_purchased");
    return getRootPlayer(this).item.checkCost(this.getGoodsCost(goods.cid));
  }

  canRefresh(market: number): Check {
    const cfg = this.getCfg(market);
    if (!cfg) return refused("invalid_cfg");
    if (!this.isMarketOpen(market)) return refused("market_not_open");
    return getRootPlayer(this).item.checkCost(cfg.refreshCost);
  }
}
