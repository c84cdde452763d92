/*
 * Shows the ship's kitchens in a side panel and the orders of the chosen one in a strip that
 * folds. `initKitchenView` rebuilds the list, `updateKitchenUI` derives `chosen` from the
 * selection, and the buttons, orders, steam and drops follow from that. The main screen drives it
 * along with the lift: `prepare` fills it and starts the refresh each second, `arrive` shows it,
 * and `leave` hides it and stops the refresh. Requests are followed by a check that the screen
 * still stands, since it may close meanwhile.
 */
import { E } from "../../common/E.ts";
import { EventHandler } from "../../common/EventHandler.ts";
import { Evt } from "../../common/Evt.ts";
import { Carrier } from "../../common/names/Carrier.ts";
import { Gacha } from "../../common/names/Gacha.ts";
import { UI } from "../../common/names/UI.ts";
import { Lang } from "../../config/DB.ts";
import { clock } from "../../engine/Clock.ts";
import type { Node } from "../../engine/Node.ts";
import { tween } from "../../engine/Tween.ts";
import { findFreePlace } from "../../model/home/freePlace.ts";
import { CabinType, harvestType } from "../../model/home/homeTypes.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../ui/oneAtATime.ts";
import { openScreen } from "../../ui/openScreen.ts";
import { ask } from "../../ui/refusal.ts";
import { CarrierHomeKitchenUI } from "../../ui/resui/Interface/carrier.ts";
import { CarrierHomeDropCtrl } from "./CarrierHomeDropCtrl.ts";
import type { CarrierHomeMainCtrl } from "./CarrierHomeMainCtrl.ts";
import { CarrierMgr } from "./CarrierMgr.ts";
import type { KitchenEntry } from "./kitchenCell.ts";
import { showKitchen, unlockLevelOf } from "./kitchenCell.ts";
import type { OrderEntry } from "./orderCell.ts";
import { isCooking, orderEntries, showOrder, tellOwnDish } from "./orderCell.ts";
import { Panel } from "./Panel.ts";
import type { CabinPair } from "./records.ts";
import { Steam } from "./Steam.ts";

const { CarrierHomeKitchenCtrl: ID, CarrierHomeRoomLvUpCtrl, CarrierCookCtrl } = UI.UICtrlEnum;
const { Kitchen } = CabinType;

const PANEL = { hidden: -255, shown: 23 };
const SLIDE_MS = 250;
const UPDATE_MS = 1000;
/** Widths of the strip of orders and of its list. */
const STRIP = { open: [600, 593], folded: [172, 172] };
/** The arrow stands beside the strip. */
const ARROW_RIGHT = -44;

export class CarrierHomeKitchenView extends CarrierHomeKitchenUI {}

/** All kitchens of the ship, and what simmers in the chosen one. */
@BaseUiCtrl.bindView(CarrierHomeKitchenView, ID)
export class CarrierHomeKitchenCtrl extends BaseUiCtrl<CarrierHomeKitchenView, "CarrierHomeKitchenCtrl"> {
  /**
   * A kitchen that is in place. It is undefined when the selected entry is empty or in storage.
   */
  chosen?: CabinPair;
  private main!: CarrierHomeMainCtrl;
  private drops!: CarrierHomeDropCtrl;
  private panel!: Panel;
  private steam!: Steam;
  private isStripOpen!: boolean;
  /**
   * True from `arrive` to `leave`. While it is false a change of kitchen fills the view but starts
   * neither drops nor steam.
   */
  private isShown!: boolean;

  constructor() {
    super();
    this.addUrl("resui/Interface/carrier/CarrierHomeKitchen.json");
    this.addUrl("res/atlas/res/carrier.atlas");
  }

  override create() {
    super.create();
    const view = this.view!;
    this.isStripOpen = true;
    this.isShown = false;
    // The panel reports back when it moves, because the kitchen's buttons are hidden while it is
    // open.
    this.panel = new Panel(view.box_kitchenList, view.btn_kitchenList, PANEL.hidden, PANEL.shown, false, () =>
      this.showControls(),
    );
    this.steam = new Steam(view.box_steam);
    const kitchens = view.list_kitchen;
    kitchens.renderHandler = (cell: Node, i) => showKitchen(cell, i, kitchens.array[i], kitchens.selectedIndex === i);
    kitchens.pointerHandler = ({ type }, i) => type === "click" && void this.chooseKitchen(i);
    // Taps don't select by themselves: one on a stored, locked or empty entry must first lead to
    // something else. `show` sets the selection.
    kitchens.selectEnable = false;
    const orders = view.list_orders;
    orders.renderHandler = (cell: Node, i) => this.chosen && showOrder(cell, this.chosen.cabin, orders.array[i]);
    // While the strip is folded, taps on its orders do nothing.
    orders.pointerHandler = ({ type }, i) => type === "click" && this.isStripOpen && this.chooseOrder(orders.array[i]);
    orders.selectEnable = false;
    view.img_arrow.on("click", this.foldStrip, this);
    view.btn_collectFood.on("click", this.collect, this);
    // `chosen` is read at the tap, so the screen gets the kitchen that is on view then.
    view.btn_createKitchen.on("click", () => openScreen(CarrierHomeRoomLvUpCtrl, [Kitchen, this.chosen]));
    view.box_system.mouseEnabled = true;
    view.box_system.on("click", () => this.tellAboutItself(this.chosen?.cabin.cookFoods.length === 0));
  }

  override onViewAdd() {
    super.onViewAdd();
    this.main = this.params![0];
    // Has no cabin yet; `updateKitchenUI` gives it one as soon as a kitchen is chosen.
    this.drops = new CarrierHomeDropCtrl(undefined, this.view!.box_item);
    this.hear(Carrier.Evt.REFRESH_COOK_LIST, this.initOrders);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.view!.box_kitchen.visible = false;
    this.main.jumpTo();
  }

  // ---- with the lift

  /** Is filled while the lift is on its way. */
  prepare() {
    // `isShown` is still false here, so the drops wait for `arrive`.
    this.initKitchenView();
    clock.repeat(UPDATE_MS, this, this.initOrders);
  }

  arrive() {
    this.isShown = true;
    this.view!.box_kitchen.visible = true;
    // Without a kitchen there is nothing to show on the floor, so the list opens for the player to
    // build or place one.
    if (this.chosen) this.drops.initDrops();
    else this.panel.open();
  }

  leave() {
    this.isShown = false;
    this.steam.show(false);
    // Ends just the refresh; the drops have timers of their own, which `clearDrops` ends.
    clock.clear(this, this.initOrders);
    this.drops.clearDrops();
    this.view!.box_kitchen.visible = false;
  }

  // ---- kitchens

  /** As many as the ship can ever have. The first one is chosen unless another was. */
  initKitchenView() {
    // A cabin whose key is not among `home.cabins` is in storage.
    const { home } = NetMgr.inst.player;
    const built: KitchenEntry[] = Object.entries(home.getCabinAndSoltByType(Kitchen)).map(([pos, cabin]) => ({
      pos: Number(pos),
      cabin,
      isStored: !home.cabins[Number(pos)],
    }));
    const most = CarrierMgr.inst.getBridgeMaxLevelCfg()?.num[Kitchen] ?? 0;
    const { list_kitchen } = this.view!;
    // Empty entries fill the list up: 2 kitchens of at most 5 give 3 undefined ones. The maximum
    // with 0 matters, as a negative array length would throw.
    list_kitchen.array = [...built, ...Array<undefined>(Math.max(0, most - built.length)).fill(undefined)];
    // Compared by position, because the entries are new objects after each rebuild. If none
    // matches, -1 becomes 0 and the first entry is selected.
    const before = built.findIndex((entry) => entry?.pos === this.chosen?.pos);
    list_kitchen.selectedIndex = Math.max(0, before);
    this.updateKitchenUI();
  }

  updateKitchenUI() {
    const { list_kitchen } = this.view!;
    const entry: KitchenEntry = list_kitchen.selectedItem;
    // `chosen` is set before the list is redrawn and the controls are shown, as the orders are
    // read from it.
    this.chosen = entry && !entry.isStored ? entry : undefined;
    list_kitchen.refresh();
    this.showControls();
    if (!this.chosen) return;
    this.drops.refreshCabin(this.chosen);
    // On the way down the title and the drops are left to the main screen and to `arrive`.
    if (!this.isShown) return;
    this.main.setTitle(Kitchen, this.chosen.pos);
    this.drops.initDrops();
  }

  private showControls() {
    // The buttons act on the chosen kitchen, so they need one, and they give way to the open
    // panel.
    this.view!.box_kitchenBtns.visible = !!this.chosen && !this.panel.isOpen;
    this.initOrders();
  }

  private chooseKitchen(index: number) {
    const entry: KitchenEntry = this.view!.list_kitchen.array[index];
    const level = unlockLevelOf(index);
    // The order of the cases matters: an entry that exists is put back or shown whatever its
    // index, and the unlock level counts just for empty ones. An empty entry without such a level
    // offers to build.
    if (entry?.isStored) void this.putBack(entry.pos, index);
    else if (entry) this.show(index);
    else if (level) E.event(Evt.TIP_NOTICE, this, [`舰桥达到Lv.${level}解锁`]);
    else {
      // The dialog gets the price with the amount under `count` where the cost items have `num`.
      const price = CarrierMgr.inst.getBuildCostItems(0, Kitchen).map(({ num, ...item }) => ({ ...item, count: num }));
      const yes = EventHandler.create(this, () => void this.build(index), true);
      E.event(Evt.UI_CONFIRM, this, ["建造一间厨房？", yes, Lang("prompt"), Lang("sure"), undefined, price, true]);
    }
  }

  private show(index: number) {
    this.view!.list_kitchen.selectedIndex = index;
    this.updateKitchenUI();
    this.panel.close();
  }

  @oneAtATime
  private async build(index: number) {
    const slot = CarrierMgr.inst.findPosCanCreateRoom();
    // Ends without a change if there is no free slot, if the room was not created, or if the
    // screen has closed during the request.
    if (slot === undefined || !(await CarrierMgr.inst.createRoom(slot, Kitchen)) || !this.view?.parent) return;
    this.initKitchenView();
    this.show(index);
  }

  @oneAtATime
  private async putBack(pos: number, index: number) {
    // The place is looked up at the moment of the request, from the home as it is then.
    const place = findFreePlace(NetMgr.inst.player.home, Kitchen);
    if (!(await ask(NetMgr.inst.rpc.home.putonCabin(pos, place))) || !this.view?.parent) return;
    this.initKitchenView();
    this.show(index);
  }

  // ---- orders

  /** Also each second while the kitchen is on view. */
  private async initOrders() {
    // Comes before the early return, so that the steam also stops when no kitchen is chosen.
    this.steam.show(this.isShown && !!this.chosen && isCooking(this.chosen.cabin));
    if (!this.chosen) return;
    const { pos, cabin } = this.chosen;
    // Orders that are due are settled first, so the list is drawn from the state after the
    // request.
    if (cabin.cookNeedRefresh()) await this.settle(pos);
    // Another kitchen may have been chosen during the wait; its orders must not be overwritten
    // with those of the earlier one.
    if (!this.view?.parent || this.chosen?.cabin !== cabin) return;
    this.view.list_orders.array = orderEntries(cabin, this.isStripOpen);
    this.view.lab_percent.text = tellOwnDish(cabin);
  }

  @oneAtATime
  private async settle(pos: number) {
    await ask(NetMgr.inst.rpc.home.cookRefresh(pos));
  }

  private chooseOrder(entry: OrderEntry) {
    const { pos, cabin } = this.chosen!;
    // The cook screens take a room record. A kitchen's position serves as both of its indices.
    const room = { mapPos: pos, dataIndex: pos, cabins: cabin };
    // "add" passes no order, which makes it a new one. A real order goes along as a copy, with its
    // index in `cookFoods`; the confirm screen finds it again by uid and dish.
    if (entry === "add") openScreen(CarrierCookCtrl, [room]);
    else if (entry === "system") this.tellAboutItself(cabin.isAuto && cabin.cookFoods.length === 0);
    else openScreen(CarrierCookCtrl, [room, { food: { ...entry }, listPos: cabin.cookFoods.indexOf(entry) }]);
  }

  private tellAboutItself(isCooking: boolean) {
    E.event(Evt.TIP_NOTICE, this, [isCooking ? "自动生产中..." : "系统订单在没有订单时开启..."]);
  }

  private foldStrip() {
    const { img_kitchenList, list_orders, img_arrow } = this.view!;
    this.isStripOpen = !this.isStripOpen;
    const [width, listWidth] = this.isStripOpen ? STRIP.open : STRIP.folded;
    // Runs after the flag has changed, so the list already has the entries of the new state while
    // the strip slides.
    void this.initOrders();
    tween(list_orders, { width: listWidth }, SLIDE_MS, { replace: true });
    tween(img_kitchenList, { width }, SLIDE_MS, {
      replace: true,
      // The arrow turns at the end of the slide and reads the flag then, so it fits the state that
      // the strip has at that time.
      done: () => {
        img_arrow.scaleX = this.isStripOpen ? 1 : -1;
        // A mirrored node hangs on its edge anew.
        img_arrow.right = ARROW_RIGHT;
      },
    });
  }

  @oneAtATime
  private async collect() {
    if (!this.chosen) return;
    const harvest = await ask(NetMgr.inst.rpc.home.harvest(harvestType.kitchen, this.chosen.pos));
    if (harvest) E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [harvest.answer]);
    // The orders are drawn again after a refusal too.
    void this.initOrders();
  }

  override onViewRemove() {
    // Takes away the refresh even if the screen closes without `leave`.
    clock.clearAll(this);
    this.steam.show(false);
    this.drops.clearDrops();
    // The next opening then starts with the first entry instead of the last choice.
    this.chosen = undefined;
    super.onViewRemove();
  }
}
