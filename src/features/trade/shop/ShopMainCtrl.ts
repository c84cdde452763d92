/*
 * Shows two shop pages under tabs, with a bar of the currencies that matter for the chosen one. A
 * tab's number is the index into TABS, pages and the view stack alike, so the three must keep the
 * same order. Changing tabs selects the page, fills it and then sets both currency bars.
 */
import { E } from "../../../common/E.ts";
import { UI } from "../../../common/names/UI.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { pushServices } from "../../../net/STCMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CurrencyBarView } from "../../../ui/CurrencyBarView.ts";
import { ShopMainUI } from "../../../ui/resui/Interface/shop.ts";
import { MarketShopView, SpecialShopView } from "./WarePageCtrl.ts";

const { Honor, Bill, physicalStrength, Money, Diamond } = CurrencyType;

/** Each tab's page, and what is paid with there. The scene has their names. */
const TABS = [
  { page: SpecialShopView, purse: [Honor, physicalStrength, Money, Diamond] },
  { page: MarketShopView, purse: [Bill, physicalStrength, Money, Diamond] },
];

/** Between two things in the purse. */
const GAP = 12;

export class ShopMainView extends ShopMainUI {}

/** The shops. Opened with a tab, or none. */
@BaseUiCtrl.bindView(ShopMainView, UI.UICtrlEnum.ShopMainCtrl)
export class ShopMainCtrl extends BaseUiCtrl<ShopMainView, "ShopMainCtrl"> {
  private purse!: CurrencyBarView;
  /** What else is paid with in the chosen tab, to the left of the purse. */
  private more!: CurrencyBarView;
  private pages: (SpecialShopView | MarketShopView)[] = [];

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    for (const scene of ["ShopMain", "SpecialShop", "SpecialShopCell", "MarketShop", "MarketShopCell"])
      this.addUrl(`resui/Interface/shop/${scene}.json`);
    this.addUrl("resui/Common/CurrencyBar.json");
    this.addUrl("res/atlas/res/shop.atlas");
  }

  override create() {
    super.create();
    const { viewStack, box_currency, btn_back, btn_home } = this.view!;
    this.purse = box_currency.addChild(new CurrencyBarView());
    this.more = box_currency.addChild(new CurrencyBarView());
    // The second bar ends 12 before the purse begins: with a purse 500 wide, it starts at -512.
    this.more.x = -this.purse.width - GAP;
    this.pages = TABS.map(({ page }) => new page());
    viewStack.setItems(this.pages);
    for (const button of [btn_back, btn_home]) button.on("click", () => this.playUICloseAni());
  }

  override onViewReady() {
    super.onViewReady();
    const { tab_list } = this.view!;
    // Any truthy argument picks the second tab; 0 or none picks the first.
    tab_list.selectedIndex = this.params?.[0] ? 1 : 0;
    // Called directly, since on the first opening the handler is not yet attached when the index
    // is set.
    this.showTab(tab_list.selectedIndex);
    tab_list.selectHandler = (tab) => this.showTab(tab);
  }

  private showTab(tab: number) {
    this.view!.viewStack.selectedIndex = tab;
    this.pages[tab].control.fill();
    const { purse } = TABS[tab];
    this.purse.control.onChangeBar(purse);
    // Currencies already in the purse are left out, so none appears twice. If a page lists Diamond
    // and Bill and the purse has Diamond, just Bill is added.
    this.more.control.onChangeBar(this.pages[tab].control.currencies.filter((cid) => !purse.includes(cid)));
  }
}

// What was sold out is there again.
pushServices.dayReset.push(() => void E.event(UI.Evt.UPDATE_BLACKSHOP_GOODS_SHOW, ShopMainCtrl));
