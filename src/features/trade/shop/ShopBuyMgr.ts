import type { ExtRow } from "../../../config/rows.ts";
import { ShopType, waresLimitType } from "../../../model/shop/shopTypes.ts";
import type { Check } from "../../../model/util/Check.ts";
import { refused } from "../../../model/util/Check.ts";
import { NetMgr } from "../../../net/NetMgr.ts";

export type WareRow = ExtRow<"shopDiamons">;

/** How many elements of a date count: [year, month from 0, day, hour]. */
export enum dataLimitType {
  None = 0,
  month = 2,
  date = 3,
  hours = 4,
}

/** What the shops offer, and buying it. */
export class ShopBuyMgr {
  static readonly inst = new ShopBuyMgr();

  private get shop() {
    return NetMgr.inst.player.shop;
  }

  /** Wares of a class, and those for everybody. */
  static getShowWaresJsons(type: waresLimitType, table: { rows(): WareRow[] }): number[] {
    const isShown = ({ showType }: WareRow) => showType === type || showType === waresLimitType.None;
    return table
      .rows()
      .filter(isShown)
      .map(({ id }) => id);
  }

  /** Milliseconds of a date in UTC. */
  static getDataToMs(type: dataLimitType, date: readonly number[]): number {
    if (!type || !dataLimitType[type]) return 0;
    const [year, month, day = 1, hour = 0] = date.slice(0, type);
    return Date.UTC(year, month, day, hour);
  }

  getWaresShopJson(type: ShopType, id: number): WareRow | undefined {
    return type > ShopType.None && ShopType[type] ? this.shop.getCfg(type, id) : undefined;
  }

  /** How often the player has bought a ware in the period of its limit. */
  getRecordLimitNum(type: ShopType, id: number): number {
    const limit = this.shop.currentLimit(this.getWaresShopJson(type, id)?.limitType ?? 0);
    return limit?.counts[type]?.[id] ?? 0;
  }

  isSoldOut(type: ShopType, id: number): boolean {
    return this.getRecordLimitNum(type, id) === this.getWaresShopJson(type, id)?.limitNum;
  }

  /** What is sold out comes last. */
  sortShowWares(type: ShopType, ids: readonly number[]): number[] {
    const isGone = (id: number) => Number(this.isSoldOut(type, id));
    return [...ids].sort((a, b) => isGone(a) - isGone(b));
  }

  /** Buys one, unless a rule speaks against it. `costIndex` counts the prices from 1. */
  async getShopWaresBuy(type: ShopType, cid: number, costIndex: number): Promise<Check> {
    const check = this.shop.canBuy(type, cid, costIndex);
    if (check[0]) await NetMgr.inst.rpc.shop.buy(type, cid, costIndex);
    else console.log("can't buy", check[1]);
    return check;
  }

  /** There is no payment in cash. */
  async getCashPlay(_id: number): Promise<Check> {
    return refused("不能现金支付");
  }
}
