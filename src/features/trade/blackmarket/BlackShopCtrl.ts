/*
 * Draws the black market screen: tabs for the markets, the goods of the chosen one, a currency bar
 * and the price of other goods. The chosen market is kept in a field, and show() reads its goods
 * and refresh price anew from the player's record, so a change reaches the screen by calling it
 * again. Single purchases start in the cells, which ask here through one event whether to confirm
 * first and request a redraw through another. Refreshing the goods and buying everything at once
 * go to the server from here.
 */
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { Icon } from "../../../common/names/Icon.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { DB, Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { ItemSpec } from "../../../config/schema.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CurrencyBarView } from "../../../ui/CurrencyBarView.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { BlackShopMainUI } from "../../../ui/resui/Interface/blackshop.ts";
import { ItemMgr } from "../../rewards/ItemMgr.ts";
import { BlackShopItemView } from "./BlackShopItemView.ts";

const { BlackShopCtrl: ID } = UI.UICtrlEnum;
const { Bill, Money, Diamond, Arena } = CurrencyType;

/** What goods are paid with. There is room for what new ones cost. */
const PURSE = [Bill, Money, Diamond];
const FIRST_MARKET = 1;
const TAB_COLOR = "#d2d2d2,#d2d2d2,#d2d2d2";
const CHOSEN_TAB_COLOR = "#3d3d3e,#3d3d3e,#3d3d3e";
const SCARCE_COLOR = "#f4f0ea";

export class BlackShopView extends BlackShopMainUI {}

/** The black markets. Each has few goods, and others tomorrow or for whoever pays. */
@BaseUiCtrl.bindView(BlackShopView, ID)
export class BlackShopCtrl extends BaseUiCtrl<BlackShopView> {
  /**
   * Markets count from 1 and tabs from 0, so tab 0 is market 1.
   */
  private market = FIRST_MARKET;
  /** Whether a press on goods asks before it buys them. */
  private asksFirst = true;
  /**
   * Set in create(), and needed by show(), which must not run before.
   */
  private purse!: CurrencyBarView;

  constructor() {
    super();
    for (const scene of ["BlackShopMain", "BlackShopItem"]) this.addUrl(`resui/Interface/blackshop/${scene}.json`);
    this.addUrl("resui/Common/CurrencyBar.json");
    this.addUrl("res/atlas/res/blackshop.atlas");
  }

  private get markets() {
    return NetMgr.inst.player.blackMarket;
  }

  override create() {
    super.create();
    const view = this.view!;
    const { list_goods: list, check_confirm } = view;
    this.purse = view.box_currency.addChild(new CurrencyBarView());
    // The box is ticked when no question is wanted, the reverse of the field. A click flips the
    // field without reading the box, so the two have to start in step.
    check_confirm.selected = !this.asksFirst;
    check_confirm.on("click", () => void (this.asksFirst = !this.asksFirst));
    list.itemRender = BlackShopItemView;
    list.renderHandler = ({ control }: BlackShopItemView, i) => {
      // The index in the list is also the place of the goods in the market, which canBuy and buy
      // expect, so the list must keep the order of the record.
      const goods = list.array[i];
      control.setData(goods, this.markets.getGoodsCost(goods.cid)[0], this.market, i);
    };
    view.tab_func.selectHandler = (tab) => this.chooseTab(tab);
    view.btn_refresh.on("click", this.askForOthers, this);
    view.btn_autoBuy.on("click", () => void this.buyAll());
    for (const button of [view.btn_back, view.btn_home]) button.on("click", () => RV.UI.close(ID));
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(UI.Evt.UPDATE_BLACKSHOP_GOODS_SHOW, this.show);
    // Answers the E.get of a cell, where only an explicit false skips the popup.
    this.hear(UI.Evt.GET_BLACKSHOP_IS_POP_CONFIRM, () => this.asksFirst);
  }

  override onViewReady() {
    super.onViewReady();
    this.showTabs();
    // If even the first market is closed, this tells the condition and closes the screen again.
    this.chooseTab(0);
  }

  /** Those of the open markets, and of one more to look forward to. */
  private showTabs() {
    const markets = DBC.blackMarket.keys();
    const isOpen = (market: number) => this.markets.isMarketOpen(market);
    // The first closed market in the order of the keys. With 1 open and 2 to 6 closed it is 2, so
    // two tabs are visible. When all are open it is undefined and matches no tab.
    const next = markets.find((market) => !isOpen(market));
    for (const [tab, item] of this.view!.tab_func.items.entries()) {
      const market = tab + 1;
      item.visible = markets.includes(market) && (isOpen(market) || market === next);
    }
  }

  private chooseTab(tab: number) {
    const { tab_func } = this.view!;
    const market = tab + 1;
    // A closed market is never made the current one. The fallback to tab 0 can't go round in
    // circles, because a closed first market closes the screen instead.
    if (!this.markets.isMarketOpen(market)) {
      const { heroNum, heroLevel } = DBC.blackMarket.need(market);
      E.event(Evt.TIP_NOTICE, this, [Lang("blackShop_open_condition", heroNum, heroLevel)]);
      if (market === FIRST_MARKET) RV.UI.close(ID);
      else this.chooseTab(0);
      return;
    }
    this.market = market;
    for (const [i, item] of tab_func.items.entries()) item.labelColors = i === tab ? CHOSEN_TAB_COLOR : TAB_COLOR;
    // Brings the tabs in line when the choice came from code, as in the fallback to tab 0.
    tab_func.selectedIndex = tab;
    this.show();
  }

  private show() {
    const view = this.view!;
    view.list_goods.array = this.markets.getMarketGoods(this.market);
    const [price] = this.markets.getMarketRefreshCost(this.market);
    // The bar has the three usual currencies and a fourth: the one the refresh costs if it isn't
    // among them, otherwise Arena. A refresh paid in Diamond therefore gives Bill, Money, Diamond
    // and Arena.
    this.purse.control.onChangeBar(price && !PURSE.includes(price.cid) ? [...PURSE, price.cid] : [...PURSE, Arena]);
    // All that follows is about the refresh price, so a market without one ends here.
    if (!price) return;
    const held = ItemMgr.ins.getItemNum(price.cid);
    view.img_item.skin = ResourceMgr.getIconUrl(Icon.PathEm.Item, DB.ItemJson.get(price.cid)?.icon ?? "");
    view.lab_num.text = `${held}`;
    // Holding exactly the price is enough: 5 held of 5 is white, 4 of 5 has the other colour.
    view.lab_num.color = held >= price.count ? GG.Setting.COLOR_WHITE : SCARCE_COLOR;
    view.lab_currNum.text = `/${price.count}`;
  }

  // ---- other goods

  private askForOthers() {
    if (!this.markets.canRefresh(this.market)[0]) return E.event(Evt.TIP_NOTICE, this, [Lang("not_enough_item")]);
    // This is also true for an empty list, so a market without goods is refreshed without a
    // question.
    const isAllBought = this.markets.getMarketGoods(this.market).every(({ purchased }) => purchased);
    if (isAllBought) return void this.refresh();
    const refresh = EventHandler.create(this, this.refresh, true);
    E.event(Evt.UI_CONFIRM, this, [Lang("is_refresh"), refresh, Lang("refresh"), Lang("sure")]);
  }

  @oneAtATime
  private async refresh() {
    // Nothing is redrawn after a refusal, or when the screen was closed during the wait.
    if ((await ask(NetMgr.inst.rpc.blackMarket.refresh(this.market))) && this.view) this.show();
  }

  // ---- all at once

  /** In their order, as far as money and room reach. */
  @oneAtATime
  private async buyAll() {
    // The market is taken once at the start, so choosing another tab between two purchases doesn't
    // change what is bought.
    const { market, markets } = this;
    const gained: ItemSpec[] = [];
    const lacks = { money: false, room: new Set<string>() };
    for (let i = 0; i < markets.getMarketGoods(market).length; i++) {
      const [isAllowed, code] = markets.canBuy(market, i);
      // Goods that cost too much don't end the loop, as cheaper ones may follow. With money for
      // two cheap goods and the order cheap, dear, cheap, the first and the third are bought.
      // Other reasons for a no are skipped without a notice.
      lacks.money ||= code === "cost_not_enough";
      if (!isAllowed) continue;
      const [output] = markets.getGoodsOutput(markets.getMarketGoods(market)[i].cid);
      try {
        await NetMgr.inst.rpc.blackMarket.buy(market, i);
      } catch (reason) {
        // Only a full bag lets the loop go on, since later goods may still fit. Another refusal is
        // told at once and ends the buying, but what was gained before it is still shown below.
        if (reason !== "bag_not_enough") {
          tellRefusal(reason);
          break;
        }
        // A set, so that two goods with the same item name it once in the notice.
        lacks.room.add(DBC.item.need(output.cid).name);
        continue;
      }
      // A copy, so that nothing done to the entry later can reach the object that getGoodsOutput
      // handed out.
      gained.push({ ...output });
      // Redraws after each purchase, so the list and the money keep pace while the rest is still
      // being bought.
      if (this.view) this.show();
    }
    const why = lacks.money ? [Lang("not_enough_money")] : [];
    // Both reasons end up in a single notice, the money first and then the items that had no room.
    if (lacks.room.size > 0) why.push(`背包放不下${[...lacks.room].join("、")}`);
    if (why.length > 0) E.event(Evt.TIP_NOTICE, this, [why.join("，")]);
    if (gained.length > 0) E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [{ items: gained }]);
  }
}
