/*
 * Shows one ware in a list cell and opens the purchase popup when the cell is pressed. The page
 * gives the cell an id through `setData`, which looks up the ware of its shop and fills in
 * picture, name, price, purchase count and remaining sale time. The same call stores the id and
 * whether the ware may still be bought, and the click handler reads both later. The view classes
 * at the end tie each layout to its controller and shop type.
 */
import { Icon } from "../../../common/names/Icon.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { formatMillisecond } from "../../../common/StringUtil.ts";
import { DB } from "../../../config/DB.ts";
import { ShopDeliveryType, ShopLimitType, ShopType } from "../../../model/shop/shopTypes.ts";
import { now, TIME_DAY } from "../../../model/util/TimeUtil.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { MarketShopCellUI, SpecialShopCellUI } from "../../../ui/resui/Interface/shop.ts";
import { ShopBuyMgr } from "./ShopBuyMgr.ts";

const SOLD_OUT_COLOR = "#f90a06";
const PRICE_COLOR = "#010101";

/**
 * Whole days are rounded down: two and a half days give "剩2天". Exactly one day or less goes to
 * `formatMillisecond`.
 */
const timeLeft = (ms: number) => (ms > TIME_DAY ? `剩${Math.floor(ms / TIME_DAY)}天` : formatMillisecond(ms));

/** A ware with its price, and what is left of it for the player. A press asks whether he wants it. */
class WareCellCtrl extends CellCtrl<SpecialShopCellUI | MarketShopCellUI> {
  private id = 0;
  private isBuyable = true;

  constructor(
    view: SpecialShopCellUI | MarketShopCellUI,
    private readonly kind: ShopType,
  ) {
    super(view);
    view.img_icon1.control.isShowTip = false;
    // Of the kinds of artifacts that there are none has more to tell.
    view.img_tip.visible = view.img_jumbIcon.visible = false;
    // The listener is added once and reads `id` and `isBuyable` at the time of the press, so a
    // cell that is given another ware needs no new listener.
    view.on("click", () => this.isBuyable && openScreen(UI.UICtrlEnum.ShopPopupCtrl, [this.kind, this.id, 1]));
  }

  setData(id: number) {
    this.id = id;
    const view = this.view!;
    // The id has to be one of this shop's wares, since the result is taken apart without a check.
    const ware = ShopBuyMgr.inst.getWaresShopJson(this.kind, id)!;
    const { deliveryType, deliveryParam, deliveryNum, limitType, limitNum, cost } = ware;
    const isItem = deliveryType === ShopDeliveryType.Item;
    view.img_cell1.visible = isItem;
    view.img_cell2.visible = !isItem;
    if (isItem) {
      view.img_icon1.control.setData(UI.Icon.Em.Item, deliveryParam, deliveryNum);
      view.img_icon1.control.setName("");
      view.lab_name1.text = DB.ItemJson.get(deliveryParam)?.name ?? "";
    } else {
      const artifact = DB.ArtifactsJson.get(deliveryParam);
      view.img_icon2.skin = ResourceMgr.getIconUrl(Icon.PathEm.Artifacts, artifact?.icon ?? "");
      view.lab_name1.text = artifact?.name ?? "";
      view.lab_name2.text = ware.name;
    }

    // The cell shows the first cost entry alone, and an empty `cost` would throw here.
    const [{ cid, count }] = cost;
    view.img_buyIcon.skin = ResourceMgr.getIconUrl(Icon.PathEm.Item, DB.ItemJson.get(cid)?.icon ?? "");
    view.lab_buy.text = `${count}购买`;

    const isLimited = limitType !== ShopLimitType.None;
    // A ware without a limit is not sold out, whatever the purchase record says.
    const isSoldOut = isLimited && ShopBuyMgr.inst.isSoldOut(this.kind, id);
    view.img_limit.visible = isLimited;
    view.lab_limit.text = `购买次数：${ShopBuyMgr.inst.getRecordLimitNum(this.kind, id)}/${limitNum}`;
    view.img_npBuy.visible = isSoldOut;
    view.lab_buy.color = isSoldOut ? SOLD_OUT_COLOR : PRICE_COLOR;
    // Set anew with the other data, or a cell that last showed a sold-out ware would go on
    // ignoring presses.
    this.isBuyable = !isSoldOut;

    const end = NetMgr.inst.player.shop.getSaleEnd(ware);
    view.img_time.visible = end !== undefined;
    if (end) view.lab_time.text = timeLeft(end - now());
  }
}

/**
 * The two classes add nothing of their own. The shop comes from the `kind` that the view passes
 * in.
 */
export class SpecialShopCellCtrl extends WareCellCtrl {}
export class MarketShopCellCtrl extends WareCellCtrl {}

export class SpecialShopCellView extends SpecialShopCellUI {
  override control = new SpecialShopCellCtrl(this, ShopType.Special);
}

export class MarketShopCellView extends MarketShopCellUI {
  override control = new MarketShopCellCtrl(this, ShopType.Market);
}
