/*
 * Draws one cell of the black market list and buys its goods on a press. The list hands goods,
 * price, market and place to setData, which keeps what a later press needs. The press checks
 * whether the goods can be bought, then opens the shop popup or buys directly, as the market
 * screen answers to a query event. A direct purchase makes that screen redraw and shows the
 * reward.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { Icon } from "../../../common/names/Icon.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { numFormat } from "../../../common/StringUtil.ts";
import { DB, Lang } from "../../../config/DB.ts";
import type { ItemSpec } from "../../../config/schema.ts";
import type { BlackMarketGoods } from "../../../model/shop/BlackMarketComp.ts";
import { ShopType } from "../../../model/shop/shopTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { ask } from "../../../ui/refusal.ts";
import { BlackShopItemUI } from "../../../ui/resui/Interface/blackshop.ts";
import { ItemMgr } from "../../rewards/ItemMgr.ts";

const PLATE_MARGIN = 50;

/** One of the goods of a black market. Each is there once. */
export class BlackShopItemCtrl extends CellCtrl<BlackShopItemView> {
  private market = 0;
  private goodsId = 0;
  private place = 0;

  constructor(view: BlackShopItemView) {
    super(view);
    for (const part of [view.btn_buy, view.img_bg]) part.on("click", () => void this.choose());
  }

  setData({ cid, purchased }: BlackMarketGoods, price: ItemSpec, market: number, place: number) {
    // Overwritten with each drawing, so a press acts on the goods drawn last.
    Object.assign(this, { market, place, goodsId: cid });
    const view = this.view!;
    const [{ cid: itemId, count }] = NetMgr.inst.player.blackMarket.getGoodsOutput(cid);
    const item = DB.ItemJson.get(itemId)!;
    view.box_buy.visible = purchased;
    // A single item is passed as 0 instead of 1, while a count of 5 stays 5.
    view.iconView.control.setData(UI.Icon.Em.Item, itemId, count > 1 ? count : 0);
    view.iconView.control.setName("");
    view.lab_name.text = item.name;
    // Measured from the text, so the name has to be set first. A name 120 wide gives a plate of
    // 170.
    view.img_quality1.width = view.lab_name.textWidth + PLATE_MARGIN;
    view.img_bg.skin = `res/blackshop/bg_s_quality_${item.quality}.png`;
    view.img_buyIcon.skin = ResourceMgr.getIconUrl(Icon.PathEm.Item, DB.ItemJson.get(price.cid)?.icon ?? "");
    view.lab_cost.text = numFormat(price.count);
    // Goods already bought don't turn red, however little money is left.
    const isShort = !purchased && ItemMgr.ins.getItemNum(price.cid) < price.count;
    view.lab_cost.color = isShort ? GG.Setting.COLOR_RED : GG.Setting.COLOR_GRAY_BLUE;
  }

  @oneAtATime
  private async choose() {
    // Taken before the first wait, because setData may put other goods into this cell while the
    // request runs.
    const { market, goodsId, place } = this;
    const { blackMarket } = NetMgr.inst.player;
    if (!blackMarket.canBuy(market, place)[0]) return E.event(Evt.TIP_NOTICE, this, [Lang("not_enough_money")]);
    // Any answer but false opens the popup, undefined included, so asking is the default. The
    // popup gets the place as well, since the same goods can stand in a market twice.
    if (E.get(UI.Evt.GET_BLACKSHOP_IS_POP_CONFIRM, this) !== false)
      return openScreen(UI.UICtrlEnum.ShopPopupCtrl, [ShopType.Blacks, goodsId, 1, place]);
    if (!(await ask(NetMgr.inst.rpc.blackMarket.buy(market, place)))) return;
    E.event(UI.Evt.UPDATE_BLACKSHOP_GOODS_SHOW, this);
    const [gained] = blackMarket.getGoodsOutput(goodsId);
    E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [{ items: [{ ...gained }] }]);
  }
}

export class BlackShopItemView extends BlackShopItemUI {
  override control = new BlackShopItemCtrl(this);
}
