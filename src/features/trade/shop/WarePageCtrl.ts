/*
 * Fills a shop tab with the wares that the player can be offered. `fill` takes the ids for the
 * hero's class from the shop's table, drops those that are off sale or of no use, sorts the rest
 * and hands them to the list. The list then renders a cell per id. The same table also tells which
 * currencies the tab has to show.
 */
import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import { ShopType, waresLimitType } from "../../../model/shop/shopTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { MarketShopUI, SpecialShopUI } from "../../../ui/resui/Interface/shop.ts";
import { isOfUse } from "./isOfUse.ts";
import type { WareRow } from "./ShopBuyMgr.ts";
import { ShopBuyMgr } from "./ShopBuyMgr.ts";
import { MarketShopCellView, SpecialShopCellView } from "./WareCellCtrl.ts";

type Cell = typeof SpecialShopCellView | typeof MarketShopCellView;

/** The wares of one shop. They are laid out when its tab is chosen, and anew after each purchase. */
class WarePageCtrl extends CellCtrl<SpecialShopUI | MarketShopUI> {
  constructor(
    view: SpecialShopUI | MarketShopUI,
    private readonly kind: ShopType,
    private readonly table: { rows(): WareRow[] },
    cell: Cell,
  ) {
    super(view);
    const { list } = view;
    list.itemRender = cell;
    // The list holds bare ids, so the entry at `i` is just what the cell's `setData` expects.
    list.renderHandler = ({ control }: InstanceType<Cell>, i) => control.setData(list.array[i]);
    // A hidden page skips the event, as it is filled when its tab is chosen.
    this.hear(UI.Evt.UPDATE_BLACKSHOP_GOODS_SHOW, () => view.visible && this.fill());
  }

  /** All that its wares are paid with. */
  get currencies(): number[] {
    // Reads the whole table, including wares that `fill` leaves out. First costs of 5, 7 and 5
    // give [5, 7].
    return [...new Set(this.table.rows().map(({ cost }) => cost[0].cid))];
  }

  fill() {
    const { inst } = ShopBuyMgr;
    // Both conditions depend on the player's present state, so they are asked again at each
    // filling.
    const isOffered = (id: number) => {
      const ware = inst.getWaresShopJson(this.kind, id)!;
      return NetMgr.inst.player.shop.isOnSale(ware) && isOfUse(ware);
    };
    const ids = ShopBuyMgr.getShowWaresJsons(waresLimitType.Hero, this.table).filter(isOffered);
    this.view!.list.array = inst.sortShowWares(this.kind, ids);
  }
}

export class SpecialShopCtrl extends WarePageCtrl {}
export class MarketShopCtrl extends WarePageCtrl {}

export class SpecialShopView extends SpecialShopUI {
  override control = new SpecialShopCtrl(this, ShopType.Special, DBC.shopSpecial, SpecialShopCellView);
}

export class MarketShopView extends MarketShopUI {
  override control = new MarketShopCtrl(this, ShopType.Market, DBC.shopMarket, MarketShopCellView);
}
