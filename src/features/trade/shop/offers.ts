import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import type { ItemSpec } from "../../../config/schema.ts";
import { ShopDeliveryType, ShopType } from "../../../model/shop/shopTypes.ts";
import type { IconEntry } from "../../../ui/icon/Icon.ts";
import { ShopBuyMgr } from "./ShopBuyMgr.ts";

const { Em } = UI.Icon;

/** What the player is asked to buy. */
export interface Offer {
  name: string;
  price: ItemSpec;
  /** What one purchase brings. */
  gain: IconEntry;
}

/** @param id of a ware, or of goods of a black market */
export function offerOf(type: ShopType, id: number): Offer | undefined {
  if (type === ShopType.Blacks) {
    const { cost, output } = DBC.blackMarketGoods.need(id);
    const [{ cid, count }] = output;
    return { name: DBC.item.need(cid).name, price: cost[0], gain: { type: Em.Item, cid, num: count } };
  }
  const ware = ShopBuyMgr.inst.getWaresShopJson(type, id);
  if (!ware) return undefined;
  const { name, cost, deliveryType, deliveryParam, deliveryNum } = ware;
  const kind = deliveryType === ShopDeliveryType.Item ? Em.Item : Em.Artifact;
  return { name, price: cost[0], gain: { type: kind, cid: deliveryParam, num: deliveryNum } };
}
