/*
 * Shows one hero with his worn gear and the tabs of the bag, and turns taps into requests to the
 * server. All drawing rests on three fields, the hero, the tab and the selected item: handlers set
 * them and then run refreshAllList, directly after a tap or through refreshSoon after an answer.
 * Item panels aren't held here; they are asked for by events, and their buttons come back as
 * events that onViewAdd listens to. A use, sale or putting on that succeeds ends in changed, which
 * drops the selection before the redraw.
 */
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { Evt } from "../../../common/Evt.ts";
import { TipTitleDataType } from "../../../common/names/Artifact.ts";
import { Bag } from "../../../common/names/Bag.ts";
import { Equip } from "../../../common/names/Equip.ts";
import { FunOpen } from "../../../common/names/FunOpen.ts";
import { QuickUse } from "../../../common/names/QuickUse.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { EquipPos } from "../../../model/equip/EquipPos.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import type { Item } from "../../../model/item/Item.ts";
import { ItemBagCapacity } from "../../../model/item/ItemComp.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { ItemUseType } from "../../../model/item/ItemUseType.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { showDot } from "../../../ui/red/showDot.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { BagUI } from "../../../ui/resui/Interface/bag.ts";
import type { Params } from "../../../ui/ScreenParams.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { getEquipBagDatas } from "../../heroes/equipAdvice.ts";
import { tellGrowth } from "../../heroes/growth.ts";
import { getCurrentHero } from "../../heroes/heroes.ts";
import { LevelUpPanel } from "../../heroes/LevelUpPanel.ts";
import { EquipMgr, slotOf } from "../equip/EquipMgr.ts";
import type { PanelTitle } from "../panels/blocks/TipTitleView.ts";
import { BagGrid } from "./BagGrid.ts";
import { BagMgr, SelectItemType, tabOf } from "./BagMgr.ts";
import { EntryBanner } from "./EntryBanner.ts";
import { GearSlots } from "./GearSlots.ts";
import { HeroStand } from "./HeroStand.ts";
import { bagButtons, wornButtons } from "./itemButtons.ts";
import { sortGear } from "./sortGear.ts";
import { useItems } from "./useItems.ts";

const { UICtrlEnum } = UI;
const { TipBtnEm } = Bag;

const DECOMPOSE_FUNCTION = 47;
/** `EquipIdentifyCtrl` opens on one of its pages. */
const IDENTIFY_PAGE = 1;
const GEM_PAGE = 2;
/** Sides of the screen for panels. */
const LEFT = 1;
const RIGHT = 2;
/** From this quality on the player is asked before something is sold. */
const PRECIOUS = 3;

/**
 * The first part of an entry is built into the names of view members (`btn_equip`, `btn_equipL`,
 * `lab_equip`) and into the key of the red dot, so it must match the layout.
 */
const TABS = [
  ["equip", SelectItemType.Equip],
  ["item", SelectItemType.Item],
  ["materials", SelectItemType.Materials],
] as const;
const ON = "#f2e5d4";
const OFF = "#a9ceeb";

/** Strengthens a piece, and goes on with another when that is tapped. */
interface StrengthenScreen extends BaseUiCtrl {
  updateData(position: EquipPos, item: Item): void;
}

export class BagView extends BagUI {}

/** A page of the role screen: the hero with what he wears, and the bag. May be opened with a thing to point at. */
@BaseUiCtrl.bindView(BagView, UICtrlEnum.BagCtrl)
export class BagCtrl extends BaseUiCtrl<BagView, "BagCtrl"> {
  private type = SelectItemType.Equip;
  /**
   * Set by onShow and selectHeroHandler. A refresh before either has run would read the uid of
   * undefined.
   */
  private hero!: Hero;
  /** What the player looks at; or what he was sent here for. */
  private selected?: Item;
  private gear!: GearSlots;
  private growth!: LevelUpPanel;
  private banner!: EntryBanner;
  private stand!: HeroStand;
  private grid!: BagGrid;

  constructor() {
    super();
    this.addUrl("resui/Interface/bag/Bag.json");
  }

  override create() {
    super.create();
    // The view is there only after super.create, and the helpers below keep parts of it, so they
    // can't be built in the constructor.
    const view = this.view!;
    this.gear = new GearSlots(view, (position, touch) => this.onEquipClick(position, touch));
    this.growth = new LevelUpPanel(view, () =>
      this.playEffect(view.box_heroSpine, ResourceMgr.RES_HERO_LVUP_NEW, 0, -40),
    );
    this.banner = new EntryBanner(view);
    this.stand = new HeroStand(view.box_heroSpine);
    this.grid = new BagGrid(view.list_bag, (item, touch) => this.onBagListClick(item, touch));
    for (const [name, type] of TABS) view[`btn_${name}`].on("click", () => this.onSelectItemTypeClick(type));
    view.btn_breakDown.on("click", () => openScreen(UICtrlEnum.EquipDecomposeCtrl));
    view.btn_heroInfo.on("click", this.onHeroInfoClick, this);
    // Clicks on the background close the popups. The tap handlers for gear and items stop their
    // own touch so that it doesn't count as one of these.
    view.box_main.on("click", this.closePopups, this);
    this._tweenComp = [[view.list_bag, 1]];
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Evt.UI_HEROSELECT_INDEX, this.selectHeroHandler);
    // These five share one handler because all of them can alter what the page shows, and a burst
    // of them needs no more than one redraw.
    for (const event of [
      Evt.REFRESH_ITEM,
      Evt.Equip_UPDATE_HEROEQUIP,
      Bag.Evt.UPDATE_ROLE_BAG,
      UI.Evt.CLOSE_RANK_UI,
      Role.Evt.HERO_LEVEL_UP_UPDATE,
    ])
      this.hear(event, this.refreshSoon);
    this.hear(TipBtnEm.USE, this.onUseHandler);
    this.hear(TipBtnEm.SELL, this.onSellHandler);
    this.hear(TipBtnEm.PUTON, this.onPutOnHandler);
    this.hear(TipBtnEm.RENEW, () => tellRefusal("function_not_open"));
    this.hear(TipBtnEm.IDENTIFY, (item) => this.openSmith([IDENTIFY_PAGE, item]));
    this.hear(TipBtnEm.MOSAIC, (item) => this.openSmith([GEM_PAGE, item]));
    this.hear(Evt.UI_NEW_TIP_COMPARE_CLICK, this.onClickCompare);
    this.hear(Equip.Evt.EQUIP_PUTOFF_REQUEST, this.putOffRequest);
    this.hear(Equip.Evt.EQUIP_STRENGTH_VIEW, this.openEquipStrength);
    this.hear(Equip.Evt.EQUIP_EQUIPBAG_VIEW, this.openEquipBag);
    // The popup for amounts sends no choice, so useItem falls back on the item's own parameter.
    this.hear(Bag.Evt.GET_CHOOSE_ITEM_NUM, (item, count) => this.useItem(item, count));
    // BoxSelectItemCtrl answers under the name of Bag only if it was opened with
    // `QuickUse.UseType.BAG`, as onUseHandler does.
    this.hear(Bag.Evt.GET_BOX_SELECT_ITEM_INDEX, (item, count, index) => this.useItem(item, count, index));
  }

  override onViewReady() {
    super.onViewReady();
    this.selected = this.params?.[0] ?? undefined;
    // The tab has to fit the item before onShow draws, or the grid wouldn't hold the item and
    // couldn't scroll to it.
    this.type = this.selected ? tabOf(this.selected) : SelectItemType.Equip;
    this.onShow();
  }

  /** Whenever the page comes to the front. */
  onShow() {
    const view = this.view!;
    // Undoes what onHeroInfoClick may have hidden.
    view.img_bag.visible = true;
    // Anything but a plain true hides the button.
    view.btn_breakDown.visible = E.get(FunOpen.Evt.FUNOPEN_CHECK_FUNC_IS_OPEN, this, [DECOMPOSE_FUNCTION]) === true;
    this.hero = getCurrentHero()!;
    // Not awaited: the lists are drawn without waiting for the hero's figure.
    void this.stand.show(this.hero);
    this.refreshAllList();
    this.compentTweenHandler();
    // Comes last, since the grid looks for the item among those that the refresh has just given
    // it.
    this.grid.scrollTo(this.selected);
  }

  private selectHeroHandler() {
    this.hero = getCurrentHero()!;
    // Panels and popups were filled for the former hero. The tab and the selection stay.
    this.closePanels();
    void this.stand.show(this.hero);
    this.refreshAllList();
  }

  private closePanels() {
    // Sent without arguments, this event takes the open item panel away.
    E.event(Evt.UI_NEW_TIP_SHOW, this);
    this.closePopups();
  }

  private closePopups() {
    for (const id of [UICtrlEnum.EquipStrengthenLevelUpCtrl, UICtrlEnum.EquipBagCtrl]) RV.UI.close(id);
  }

  /** Answers of the server bring many changes at once. */
  private refreshSoon() {
    // A refresh that is still waiting is dropped by onViewRemove.
    clock.endOfFrame(this, this.refreshAllList);
  }

  private refreshAllList() {
    // Handlers also get here after waiting for the server, when the page may have been closed in
    // the meantime.
    if (!this.uiReady) return;
    const { hero, selected } = this;
    this.refreshBagList();
    this.gear.show(hero, selected && slotOf(selected));
    this.growth.show(hero);
    this.stand.arm(hero);
  }

  // ---- the hero

  private onHeroInfoClick() {
    const { img_bag, box_heroInfo } = this.view!;
    // Read before the toggle: if the panel was open it closes and the bag's picture returns,
    // otherwise the picture makes room for it.
    const isOpen = !!RV.UI.get(UICtrlEnum.HeroInfosCtrl)?.isOpen;
    if (isOpen) RV.UI.close(UICtrlEnum.HeroInfosCtrl);
    else RV.UI.open(UICtrlEnum.HeroInfosCtrl, box_heroInfo);
    img_bag.visible = isOpen;
  }

  // ---- the list

  private onSelectItemTypeClick(type: SelectItemType) {
    if (type === this.type) return;
    this.type = type;
    // The chosen item belongs to the tab that is left. Tapping the current tab again keeps it,
    // thanks to the return above.
    this.selected = undefined;
    this.refreshAllList();
  }

  private refreshBagList() {
    const view = this.view!;
    for (const [name, type] of TABS) {
      view[`btn_${name}L`].visible = type === this.type;
      view[`lab_${name}`].color = type === this.type ? ON : OFF;
      // For a hero with uid 7 the first key is `hero_bag7_equip`, so dots are kept apart by hero
      // and by tab.
      showDot(view[`btn_${name}`], `hero_bag${this.hero.uid}_${name}`);
    }
    // Gear of other vocations is left out here, so switching heroes can change the list even when
    // the bag stays the same.
    const things = BagMgr.ins.solveListByType(this.hero, this.type);
    const items = this.type === SelectItemType.Equip ? sortGear(this.hero, things) : things;
    this.grid.show(items, this.hero, this.selected);
    // Counts the whole bag, not the tab: with 12 things of which 3 are gear, it reads 12 on all
    // tabs.
    view.lab_bagCap.text = String(BagMgr.ins.getRoleBagList().length);
    view.lab_bagCapMax.text = `/${ItemBagCapacity}`;
  }

  private onBagListClick(item: Item | undefined, touch: Touch) {
    this.closePopups();
    // An empty cell closes the popups but leaves the selection as it is.
    if (!item) return;
    touch.stop();
    this.selected = item;
    this.refreshAllList();
    this.explain(item);
  }

  /** The panel of something in the bag. Gear stands beside what it would replace. */
  private explain(item: Item) {
    const entry = { cid: item.cid, item, btns: bagButtons(item, this.hero) };
    const box = E.get(Role.Evt.GET_MAINVIEW_INFOS_CONTAINER, this);
    const isGear = item.getCfg()?.type === ItemType.Equip;
    // The slot is asked for only when the item is gear; other things have nothing to be compared
    // with.
    const worn = isGear ? this.hero.equip.getSlot(slotOf(item)).equip : undefined;
    if (worn) {
      const other = { cid: worn.cid, item: worn };
      // The worn piece comes first and carries no buttons, so actions apply to the tapped piece
      // alone.
      const args = [[other, entry], undefined, false, 0, true, other];
      E.event(Evt.UI_NEW_TIP_SHOW, this, [TipEm.EquipTip, args, LEFT, box]);
      return;
    }
    // Clears a comparison left from an earlier tap before the single panel is shown by the second
    // event.
    E.event(Evt.UI_NEW_TIP_SHOW, this);
    E.event(Evt.UI_NEW_TIP_SHOW2, this, [isGear ? TipEm.EquipTip : TipEm.ItemTip, [[entry]], LEFT, box]);
  }

  // ---- using and selling

  private onUseHandler(item: Item) {
    E.event(Evt.UI_NEW_TIP_SHOW, this);
    const { useType, useParam } = item.getCfg()!;
    // Tested first, so a box with a choice is opened one at a time even if it could be used in
    // batches. Of the rest, a stack of 5 that allows batches asks for an amount, while a single
    // one is used at once. Both popups come back to useItem through events.
    if (useType === ItemUseType.BoxSelectOne) {
      const entries = BagMgr.ins.getBoxShowSpecs(useParam);
      RV.UI.open(UICtrlEnum.BoxSelectItemCtrl, null, [entries, item, 1, QuickUse.UseType.BAG]);
    } else if (item.canUseBatch() && item.num > 1) {
      RV.UI.open(UICtrlEnum.UseItemPopUpCtrl, null, [item, QuickUse.UseType.BAG]);
    } else void this.useItem(item, 1);
  }

  private async useItem(item: Item, count: number, choice?: number) {
    const { useType, useParam } = item.getCfg()!;
    // Fixed before the request, so growth is told for the hero who got the item even if another is
    // picked while waiting.
    const param = useType === ItemUseType.HeroLevelup ? this.hero.uid : useParam;
    // The `??` matters: a choice of 0 is the first entry of a box and must not give way to the
    // parameter. If the use fails, list and selection stay untouched.
    if (!(await useItems([item], count, choice ?? param))) return;
    if (useType === ItemUseType.HeroLevelup) tellGrowth(Role.LevelUpType.LevelUp, param);
    this.changed();
  }

  /** The bag isn't what it was: what was chosen may be gone, and what was offered in the harbour, too. */
  private changed() {
    this.selected = undefined;
    E.event(QuickUse.Evt.UPDATE_QUICKUSE_VIEW, this);
    this.refreshSoon();
  }

  private onSellHandler(item: Item) {
    const { quality, name } = item.getCfg()!;
    // Quality 2 is sold without a question and quality 3 asks first; an expired item of quality 5
    // is sold without one too.
    if (item.isExpired() || quality < PRECIOUS) return void this.sell(item);
    const text = Lang("sell_confirm_rich", item.getSellPrice(), item.num, name);
    const yes = EventHandler.create(this, () => void this.sell(item), true);
    E.event(Evt.UI_CONFIRM, this, [text, yes, Lang("prompt"), Lang("sure")]);
  }

  @oneAtATime
  private async sell(item: Item) {
    // Taken before the request, because the item may have left the bag when the answer arrives.
    const price = item.getSellPrice();
    // Only the uid is sent, without an amount; the question above names the full number of the
    // stack.
    if (!(await ask(NetMgr.inst.rpc.item.sell([item.uid])))) return;
    E.event(Evt.TIP_NOTICE, this, [Lang("get_gold", price)]);
    this.changed();
  }

  private openSmith(params: Params<"EquipIdentifyCtrl">) {
    this.closePanels();
    openScreen(UICtrlEnum.EquipIdentifyCtrl, params);
  }

  // ---- gear

  private onEquipClick(position: EquipPos, touch: Touch) {
    // Without this the touch could go on to the background, whose handler closes the very popup
    // that is updated below.
    touch.stop();
    const { hero } = this;
    const item = hero.equip.getSlot(position).equip;
    if (!item) return this.offerFor(position);
    const box = E.get(Role.Evt.GET_MAINVIEW_INFOS_CONTAINER, this);
    const entry = { cid: item.cid, item, btns: wornButtons(item, hero) };
    E.event(Evt.UI_NEW_TIP_SHOW, this, [item.equip ? TipEm.EquipTip : TipEm.ItemTip, [[entry]], RIGHT, box]);
    // The strengthening popup stays open on purpose here, unlike after a tap in the bag, and takes
    // over the tapped piece once its view is ready.
    const strengthening = RV.UI.get<StrengthenScreen>(UICtrlEnum.EquipStrengthenLevelUpCtrl);
    if (strengthening?.uiReady) strengthening.updateData(position, item);
  }

  /** Shows what the hero wears in the place of what the player looks at. */
  private onClickCompare(kind: TipTitleDataType) {
    const { hero, selected } = this;
    const item = selected && hero.equip.getSlot(slotOf(selected)).equip;
    // Needs a selected item whose slot is filled; for other kinds of title nothing happens.
    if (kind !== TipTitleDataType.equip || !item) return;
    const title: PanelTitle = { title: Lang("cur_soul"), type: kind, isShowCloseBtn: true };
    const box = E.get(Role.Evt.GET_MAINVIEW_INFOS_CONTAINER, this);
    E.event(Evt.UI_NEW_TIP_SHOW, this, [TipEm.EquipTip, [[{ cid: item.cid, item }], title], LEFT, box]);
  }

  /** An empty place shows the best that could fill it, or where to find something. */
  private offerFor(position: EquipPos) {
    // sortGear puts the best first, so the head of the list is the offer, and an empty list leads
    // to the hint on where to find gear.
    const [best] = sortGear(this.hero, getEquipBagDatas(position, this.hero.uid));
    if (!best) return void E.event(Evt.UI_SMALL_TIP_SHOW, this, [TipEm.GainWayTip, [1]]);
    // Tab, selection, redraw, scroll: in this order, since scrollTo ignores an item that the grid
    // hasn't been given.
    this.type = tabOf(best);
    this.selected = best;
    this.refreshAllList();
    this.grid.scrollTo(best);
    this.explain(best);
  }

  private openEquipStrength(item: Item) {
    this.openBeside(UICtrlEnum.EquipStrengthenLevelUpCtrl, [slotOf(item), item]);
  }

  /** Everything that could take the place of the piece. */
  private openEquipBag(item: Item) {
    this.openBeside(UICtrlEnum.EquipBagCtrl, [this.hero.uid, slotOf(item)]);
  }

  private openBeside<Id extends string>(popup: Id, params: Params<Id>) {
    // Closes both popups and the item panel first, so the strengthening popup and the list of
    // replacements don't lie over each other.
    this.closePanels();
    openScreen(popup, params, null, E.get(Role.Evt.GET_MAINVIEW_INFOS_CONTAINER, this));
  }

  @oneAtATime
  private async onPutOnHandler(item: Item) {
    // Kept for the whole call, so check and request concern the same hero even if the page
    // switches.
    const { hero } = this;
    // Checked on the client first, which gives the player a reason without a request.
    const [isAllowed, code] = NetMgr.inst.player.item.canPutOnEquip(hero.uid, item.uid);
    if (!isAllowed) return tellRefusal(code);
    if (!(await EquipMgr.ins.onPutOnEquip(hero.uid, item.uid))) return;
    E.event(Evt.TIP_NOTICE, this, [Lang("puton_success")]);
    this.changed();
    // The page may have been closed during the request. The notice and the bookkeeping above still
    // apply then, but the effects below need the view.
    if (!this.uiReady) return;
    E.event(Evt.UI_NEW_TIP_SHOW, this);
    this.playPutOn(slotOf(item));
    this.banner.show(item);
  }

  private playPutOn(position: EquipPos) {
    const { box_heroSpine } = this.view!;
    this.playEffect(box_heroSpine, ResourceMgr.RES_EQUIP_PUT_ON, 0, -100, false, 1, 0.6);
    const cell = this.gear.cellOf(position);
    // Half the width and height put the effect in the middle: 45, 45 for a cell of 90 by 90.
    this.playEffect(cell, ResourceMgr.RES_EQUIP_UI_PUT_ON, cell.width / 2, cell.height / 2);
  }

  private async putOffRequest(item: Item) {
    E.event(Evt.UI_NEW_TIP_SHOW, this);
    // The piece goes back into the bag, so one free place is needed before anything is sent.
    if (!NetMgr.inst.player.item.checkBagSpace(1)) {
      return void E.event(Evt.TIP_NOTICE, this, [Lang("bag") + Lang("full")]);
    }
    // Looked up from the piece itself, because its wearer need not be the hero on the page.
    const wearer = EquipMgr.getEquipOwnerHeroUID(item.uid);
    if (wearer === undefined) return tellRefusal("select_role");
    if (!(await EquipMgr.ins.onPutOffEquip(wearer, slotOf(item)))) return;
    // The popup worked on the piece in its slot, which is empty now.
    RV.UI.close(UICtrlEnum.EquipStrengthenLevelUpCtrl);
    this.refreshSoon();
  }

  override onViewRemove() {
    // Stops a refresh that waits for the end of the frame, so it doesn't run on a removed view.
    clock.clearAll(this);
    this.growth.stop();
    this.selected = undefined;
    super.onViewRemove();
  }
}
