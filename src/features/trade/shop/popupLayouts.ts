/*
 * Draws the purchase popup in a form that suits the shop. `layouts` maps a shop type to a
 * function, which makes its own part of the view visible and fills it from the offer. Gift bags
 * and clothing also use the id to read more from their ware's row. No layout hides the part of
 * another.
 */
import { Icon } from "../../../common/names/Icon.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { formatMillisecond2 } from "../../../common/StringUtil.ts";
import { DBC } from "../../../config/DBC.ts";
import { ShopLimitType, ShopType } from "../../../model/shop/shopTypes.ts";
import { now } from "../../../model/util/TimeUtil.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { IconView } from "../../../ui/icon/IconView.ts";
import type { ShopPopupUI } from "../../../ui/resui/Interface/shop.ts";
import type { Offer } from "./offers.ts";
import { ShopBuyMgr } from "./ShopBuyMgr.ts";

/**
 * `id` is that of the ware within its shop. Layouts that can do with the offer alone leave it out.
 */
type Layout = (view: ShopPopupUI, offer: Offer, id: number) => void;

const show = ({ control }: IconView, { gain }: Offer) => {
  control.setData(gain.type, gain.cid, gain.num);
  control.setName("");
};

/**
 * Looks up `cid` among the items without regard to `gain.type`, so it suits offers that bring an
 * item.
 */
const pictureOf = ({ gain }: Offer) => ResourceMgr.getIconUrl(Icon.PathEm.Item, DBC.item.get(gain.cid)?.icon ?? "");

const plain: Layout = (view, offer) => {
  view.view_diamonds.visible = true;
  show(view.view_d_icon, offer);
  view.lab_d_number.text = offer.name;
};

const giftBag: Layout = (view, offer, id) => {
  // The offer lacks limit and sale time, hence this second look at the ware.
  const ware = ShopBuyMgr.inst.getWaresShopJson(ShopType.GiftBag, id)!;
  const end = NetMgr.inst.player.shop.getSaleEnd(ware);
  view.view_giftBag.visible = true;
  show(view.view_g_icon, offer);
  view.lab_g_num.text = `${ShopBuyMgr.inst.getRecordLimitNum(ShopType.GiftBag, id)}`;
  // Continues the number in the label before it: 2 bought of 5 reads "2" and "/5".
  view.lab_g_numMax.text = ware.limitType === ShopLimitType.None ? "不限次数" : `/${ware.limitNum}`;
  // A missing end means that the sale has no time limit.
  view.lab_g_time.text = end ? formatMillisecond2(end - now()) : "不限时间";
};

const messyGoods: Layout = (view, offer) => {
  view.view_MessyGoods.visible = true;
  show(view.view_m_iconView, offer);
  view.lab_m_name.text = offer.name;
  view.html_m_tip.plainText = DBC.item.get(offer.gain.cid)?.description ?? "";
};

const furniture: Layout = (view, offer) => {
  view.view_furniture.visible = true;
  view.img_f_icon.skin = pictureOf(offer);
  view.list.itemRender = IconView;
  // The cell is drawn from the offer in the closure, so the array serves merely to make the list
  // render one cell.
  view.list.renderHandler = (cell: IconView) => show(cell, offer);
  view.list.array = [offer];
};

const clothing: Layout = (view, offer, id) => {
  view.view_clothing.visible = true;
  // The outfit's own picture comes from the clothing table, the smaller details from the offer.
  view.img_c_icon1.skin = DBC.shopClothing.need(id).showSkin1;
  view.img_c_icon2.skin = pictureOf(offer);
  view.lab_c_name.text = offer.name;
  view.img_jumbIcon.visible = false;
};

/** How the question looks, by what kind of ware it is about. */
export const layouts: Partial<Record<ShopType, Layout>> = {
  [ShopType.Blacks]: plain,
  [ShopType.Diamonds]: plain,
  [ShopType.GiftBag]: giftBag,
  [ShopType.MessyGoods]: messyGoods,
  [ShopType.Furniture]: furniture,
  [ShopType.Clothing]: clothing,
  [ShopType.Special]: plain,
  [ShopType.Market]: plain,
};
