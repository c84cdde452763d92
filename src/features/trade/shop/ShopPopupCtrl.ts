/*
 * Shows an offer, lets the player choose an amount and buys it. On opening, the shop and ware are
 * turned into an offer, a layout for that shop draws it, and setAmount keeps amount, total price
 * and buttons in step from then on. Buying takes one of three ways: cash, which is turned down, a
 * black market, which sells one lot by its place, or an ordinary shop, which is asked once for
 * each piece. After a purchase the gain is shown, the shop is told to redraw and the popup
 * destroys itself.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { Icon } from "../../../common/names/Icon.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { DBC } from "../../../config/DBC.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { ShopType } from "../../../model/shop/shopTypes.ts";
import { clamp } from "../../../model/util/Util.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { ask } from "../../../ui/refusal.ts";
import { ShopPopupUI } from "../../../ui/resui/Interface/shop.ts";
import { ItemMgr } from "../../rewards/ItemMgr.ts";
import type { Offer } from "./offers.ts";
import { offerOf } from "./offers.ts";
import { layouts } from "./popupLayouts.ts";
import { ShopBuyMgr } from "./ShopBuyMgr.ts";

const FIRST_PRICE = 1;
const MOST = 99;

type Step = "min" | "sub" | "add" | "max";

export class ShopPopupView extends ShopPopupUI {}

/**
 * Asks whether the player wants to buy something, and buys it. Opened with the shop, the ware and an amount, and for goods
 * of a black market with their place in it.
 */
@BaseUiCtrl.bindView(ShopPopupView, UI.UICtrlEnum.ShopPopupCtrl)
export class ShopPopupCtrl extends BaseUiCtrl<ShopPopupView, "ShopPopupCtrl"> {
  private type = ShopType.None;
  private id = 0;
  private amount = 1;
  /**
   * Below 0 means that no place was given; buyGoods sends nothing then.
   */
  private place = -1;
  private offer?: Offer;

  constructor() {
    super();
    this.uienum = UI.MainEm.POP;
    this.addUrl("resui/Interface/shop/ShopPopup.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.img_close.on("click", () => this.destroy());
    view.img_buy.on("click", () => void this.buy());
    // The amount comes as a function, so it is worked out at the time of the click and not when
    // the buttons are wired.
    const step = (name: Step, amount: () => number) =>
      view[`btn_${name}Light`].on("click", () => this.setAmount(amount()));
    step("min", () => 1);
    // This may ask for 0, and the next one for more than can be had; setAmount brings both back
    // into range.
    step("sub", () => this.amount - 1);
    step("add", () => this.amount + 1);
    step("max", () => this.most);
  }

  override onViewAdd() {
    super.onViewAdd();
    const { view_diamonds, view_giftBag, view_MessyGoods, view_furniture, view_clothing, view_special } = this.view!;
    // All six start hidden, so that no layout but the one chosen for the shop needs to be seen.
    for (const layout of [view_diamonds, view_giftBag, view_MessyGoods, view_furniture, view_clothing, view_special])
      layout.visible = false;
  }

  override onViewReady() {
    super.onViewReady();
    const [type, id, amount, place = this.place] = this.params!;
    Object.assign(this, { type, id, place, offer: offerOf(type, id) });
    const layout = layouts[type];
    // Without a layout or an offer nothing more is drawn. What follows, setAmount included, relies
    // on the offer being there.
    if (!layout || !this.offer) return console.error("传入的类型不对", type, id);
    const { cid } = this.offer.price;
    layout(this.view!, this.offer, id);
    this.view!.img_buyIcon.skin = ResourceMgr.getIconUrl(Icon.PathEm.Item, DBC.item.get(cid)?.icon ?? "");
    // The amount passed in counts for MessyGoods alone; other shops begin with 1.
    this.setAmount(type === ShopType.MessyGoods ? amount : 1);
  }

  // ---- how many

  private get most(): number {
    const { type, id } = this;
    const { cid, count } = this.offer!.price;
    const affordable = Math.floor(ItemMgr.ins.getItemNum(cid) / count);
    const ware = ShopBuyMgr.inst.getWaresShopJson(type, id);
    const left = ware?.limitType ? ware.limitNum - ShopBuyMgr.inst.getRecordLimitNum(type, id) : MOST;
    return Math.max(1, Math.min(MOST, left, affordable));
  }

  /**
   * The one place where the amount changes. It is held between 1 and most, and the total follows
   * from it: 3 pieces at 60 show 180.
   */
  private setAmount(amount: number) {
    const view = this.view!;
    const { cid, count } = this.offer!.price;
    const { most } = this;
    this.amount = clamp(amount, 1, most);
    view.lab_m_num.text = `${this.amount}`;
    view.lab_buy.text = `${count * this.amount}`;
    // At either end of the range the two buttons leading further that way turn grey.
    for (const name of ["min", "sub"] as const) this.light(name, this.amount > 1);
    for (const name of ["add", "max"] as const) this.light(name, this.amount < most);
    // Who buys in a black market has been looked at before.
    view.img_buy.gray = this.type !== ShopType.Blacks && ItemMgr.ins.getItemNum(cid) < count;
  }

  /**
   * Each button exists twice in the scene, lit and grey. Clicks are wired to the lit one, so
   * hiding it also switches the step off.
   */
  private light(step: Step, isLit: boolean) {
    this.view![`btn_${step}Light`].visible = isLit;
    this.view![`btn_${step}Grey`].visible = !isLit;
  }

  // ---- buying

  @oneAtATime
  private async buy() {
    if (this.offer?.price.cid === CurrencyType.RMB) {
      const [, reason] = await ShopBuyMgr.inst.getCashPlay(this.id);
      console.log("can't buy", reason);
    } else if (this.type === ShopType.Blacks) await this.buyGoods();
    else if (this.offer) await this.buyWares(this.offer);
  }

  private async buyGoods() {
    const { id, place, offer } = this;
    if (place < 0) return;
    const { market } = DBC.blackMarketGoods.need(id);
    if (!(await ask(NetMgr.inst.rpc.blackMarket.buy(market, place)))) return;
    E.event(UI.Evt.UPDATE_BLACKSHOP_GOODS_SHOW, this);
    // A lot is sold whole, so the gain is counted once whatever amount is set.
    this.showGain(offer!, 1);
    this.destroy();
  }

  /** One after the other, as far as rules and server allow it. */
  private async buyWares(offer: Offer) {
    // Copied before the first wait, so changing the amount while pieces are being bought doesn't
    // alter this purchase.
    const { type, id, amount } = this;
    let bought = 0;
    let isRefused = false;
    // Stops at the first refusal and keeps what was bought until then: with 5 wanted and the third
    // refused, 2 are shown as gained.
    while (bought < amount && !isRefused) {
      const asked = await ask(ShopBuyMgr.inst.getShopWaresBuy(type, id, FIRST_PRICE));
      // Tells of a purchase that the shop's rules turned down. If ask itself gives nothing back,
      // the loop ends without this message.
      if (asked && !asked.answer[0]) E.event(Evt.TIP_NOTICE, this, [" 不能购买 "]);
      isRefused = !asked?.answer[0];
      if (!isRefused) bought++;
    }
    // With nothing bought the popup stays open, so the player can choose again or close it.
    if (bought === 0) return;
    this.showGain(offer, bought);
    E.event(UI.Evt.UPDATE_BLACKSHOP_GOODS_SHOW, this);
    this.destroy();
  }

  private showGain({ gain }: Offer, times: number) {
    // A ware may hold several of a thing: 10 in each and 3 bought make 30.
    const num = gain.num * times;
    // A single artifact gets a screen of its own; several go to the general reward panel, and
    // other things are announced by an event.
    if (gain.type === UI.Icon.Em.Artifact && num === 1)
      return void openScreen(UI.UICtrlEnum.ArtifactsSoulGetCtrl, [gain.cid]);
    if (gain.type === UI.Icon.Em.Artifact) return ItemMgr.ins.popGainRewardPanel([{ ...gain, num }]);
    E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [{ items: [{ cid: gain.cid, count: num }] }]);
  }

  /** Also when the player has pressed beside the question. */
  override onViewClose() {
    super.onViewClose();
    E.event(UI.Evt.MAIN_PLAYER_INFO_UPDATE, this);
    E.event(UI.Evt.SHOP_PLAY_INFO_SUCC, this);
  }
}
