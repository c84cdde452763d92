/*
 * Runs the smith's screen with its two tabs: finding out what is hidden in a piece, and setting
 * gems, for which GemMosaicCtrl is opened inside a box of this view. `item` is the piece on show;
 * select sets it, and showItem draws what depends on it. Identifying goes from the check through
 * the server's answer to an effect, followed by reveal, which hides the lines and brings them up
 * one by one on a clock. showItem stops that clock before it draws, so a change of piece ends a
 * running reveal.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Bag } from "../../../common/names/Bag.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { RV } from "../../../common/RV.ts";
import { numFormat } from "../../../common/StringUtil.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { tween } from "../../../engine/Tween.ts";
import { EquipIdentify } from "../../../model/equip/EquipIdentify.ts";
import type { Item } from "../../../model/item/Item.ts";
import { sortByScore } from "../../../model/util/sortByScore.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CurrencyBarView } from "../../../ui/CurrencyBarView.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import { Nothing, wayTo } from "../../../ui/Nothing.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { checkFunction } from "../../../ui/openScreen.ts";
import { ask } from "../../../ui/refusal.ts";
import { EquipIdentifyUI } from "../../../ui/resui/Interface/equip.ts";
import { tellLack } from "../strengthen/tellLack.ts";
import { tellStrength } from "../strengthen/tellStrength.ts";
import { listQualities } from "./qualities.ts";
import { allGear, GAIN_COLOR, showGear, showHead } from "./smith.ts";

const { UICtrlEnum } = UI;

/** By tab: the function that opens the page, and its title. */
const PAGES = [
  { opener: 48, title: "identify" },
  { opener: 49, title: "gem" },
];
/**
 * An index into PAGES, from 0. The screen's parameter counts from 1, so the gems are asked for
 * with 2.
 */
const GEMS = 1;
/** Stages bring gear. */
const STAGES = 11;

const SUCCESS = "equip/jianding/jiandingchenggong.sk";
const REVEAL_SOUND = 147;
const REVEAL_MS = 300;
/**
 * A line takes 100 ms to swell and 100 to shrink, 200 together, so it is at rest before the next
 * one comes after REVEAL_MS.
 */
const SWELL_MS = 100;
const SWELL = 1.5;
const ICON_GAP = 10;

export class EquipIdentfyView extends EquipIdentifyUI {}

/**
 * The smith: he finds out what else is in a piece of gear, and sets gems into it.
 *
 * Opened with the number of the page, from 1, and a piece to begin with, each of which may be missing.
 */
@BaseUiCtrl.bindView(EquipIdentfyView, UICtrlEnum.EquipIdentifyCtrl)
export class EquipIdentifyCtrl extends BaseUiCtrl<EquipIdentfyView, "EquipIdentifyCtrl"> {
  private gear: Item[] = [];
  private item?: Item;
  /**
   * -1 stands for no page. It equals no index of PAGES, so the first showPage after opening isn't
   * taken for a tap on the open tab.
   */
  private page = -1;
  private nothing!: Nothing;
  /** Lines that the player is still to see. */
  private hidden: Node[] = [];

  constructor() {
    super();
    this.addUrl("resui/Interface/equip/EquipIdentify.json");
    this.addUrl("resui/Interface/equip/GemHoles.json");
    this.addUrl("resui/Common/CurrencyBar.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.box_currency.addChild(new CurrencyBarView(false));
    view.list_bag.renderHandler = (cell: IconBigView, index) => this.showCell(cell, this.gear[index]);
    view.list_bag.pointerHandler = (touch, index) => touch.type === "click" && this.select(this.gear[index]);
    this.nothing = new Nothing(view.box_identify, view.list_bag);
    view.btn_identify.on("click", this.identify, this);
    view.btn_mosaic.on("click", () => this.showPage(GEMS, this.item));
    view.btn_puton.on("click", this.wear, this);
    for (const button of [view.btn_back, view.btn_home]) button.on("click", this.leave, this);
    view.btn_rule.visible = false;
  }

  override onViewReady() {
    super.onViewReady();
    const [number = 1, wanted] = this.params ?? [];
    const { tab_list, box_identify } = this.view!;
    this.gear = sortGear(allGear().filter(({ equip }) => equip!.identify !== EquipIdentify.CanNot));
    // Looked up by uid, as the object handed in need not be the one in the list. If the list lacks
    // the wanted piece, nothing is selected.
    this.select(wanted ? this.gear.find(({ uid }) => uid === wanted.uid) : this.gear[0]);
    this.page = -1;
    // Nothing can be used before its page has opened.
    box_identify.visible = false;
    // Taken off while showPage sets the tab, so the first page is opened by the call that carries
    // the wanted piece and not by the tab.
    tab_list.selectHandler = undefined;
    this.showPage(number - 1, wanted);
    tab_list.selectHandler = (index) => this.showPage(index);
  }

  /** The tab goes back if the page isn't open to the player yet. */
  private showPage(index: number, item?: Item) {
    const view = this.view!;
    const page = PAGES[index];
    // An index outside PAGES and a tap on the open tab fall through to the last line, which leaves
    // the tab on the current page.
    if (page && index !== this.page && checkFunction(page.opener)) {
      this.page = index;
      const isGems = index === GEMS;
      view.box_identify.visible = view.lab_identifyDesc.visible = !isGems;
      view.lab_gemMosaicDesc.visible = isGems;
      view.btn_funcName.label = Lang(page.title);
      // btn_mosaic hands on the piece on show. A tap on the tab hands on none, and the gem page
      // then begins with the first of its own list.
      if (isGems) RV.UI.open(UICtrlEnum.GemMosaicCtrl, view.box_gem, item && [item]);
      else {
        RV.UI.close(UICtrlEnum.GemMosaicCtrl);
        // Draws the piece and the list again, since its gems may have changed on the other page.
        this.select(this.item);
      }
    }
    view.tab_list.selectedIndex = this.page;
  }

  // ---- the list

  private showCell({ control }: IconBigView, item: Item) {
    showGear(control, item);
    control.setChoose(item === this.item);
  }

  private select(item?: Item) {
    // Set before the array, because the cells compare with it while they are drawn.
    this.item = item;
    this.view!.list_bag.array = this.gear;
    this.showItem();
  }

  // ---- the piece

  private showItem() {
    const view = this.view!;
    const { item } = this;
    // Has to come before the lines are destroyed, or the clock would go on with nodes that are
    // gone.
    this.stopReveal();
    view.panel_rich.destroyChildren();
    showHead(view, item);
    const isDone = item?.equip?.identify === EquipIdentify.Complete;
    const isOpen = !!item && !isDone;
    if (this.gear.length > 0) this.nothing.show();
    else this.nothing.show("没有需要鉴定的装备。\n蓝色以上的装备才藏着秘密。", wayTo("前往冒险", STAGES));
    // Without a piece both isDone and isOpen are false, so neither pair of buttons shows, but
    // img_identify does.
    view.btn_identify.visible = view.img_identifyCost.visible = isOpen;
    view.btn_mosaic.visible = view.btn_puton.visible = isDone;
    view.img_identify.visible = isDone || !item;
    view.img_noIdentify.visible = isOpen;
    if (!item) return;
    if (isDone) listQualities(view.panel_rich, item);
    else {
      view.lab_identifyName.text = "?????";
      view.lab_identifyName.color = GAIN_COLOR;
      this.showCost(item);
    }
  }

  private showCost(item: Item) {
    const { lab_costNum, img_costIcon, btn_identify } = this.view!;
    // Counts on at least one entry in the cost; an empty list would throw here.
    const [{ cid, count }] = item.equip!.getIdentifyCost();
    const held = NetMgr.inst.player.item.getItemNum(cid);
    lab_costNum.text = `${Lang("identify_cost")}${numFormat(count)} (${numFormat(held)})`;
    img_costIcon.skin = ResourceMgr.getIconUrl(UI.Icon.PathEm.Item, DBC.item.need(cid).icon);
    // textWidth depends on the text set above, so the icon is placed after it: a label at 100 that
    // is 80 wide puts it at 190.
    img_costIcon.x = lab_costNum.x + lab_costNum.textWidth + ICON_GAP;
    // Just enough is enough: 5 held for a cost of 5 leaves the button in colour.
    btn_identify.gray = held < count;
  }

  @oneAtATime
  private async identify(touch: Touch) {
    const { item } = this;
    if (!item) return;
    const [isAllowed, code] = item.equip!.checkCanMakeEntrys();
    if (!isAllowed) return tellLack(touch, code, item.equip!.getIdentifyCost());
    const asked = await ask(NetMgr.inst.rpc.equip.identify(item.uid));
    if (!asked) return;
    tellStrength();
    // The piece is identified and the strength told even if the screen has closed. What follows
    // needs the view.
    if (!this.uiReady) return;
    const view = this.view!;
    // This method ends before the effect does, so the button is hidden to keep a second request
    // from starting meanwhile. showItem decides anew whether it shows.
    view.btn_identify.visible = view.img_identifyCost.visible = false;
    const url = ResourceMgr.RES_SKILL_EFFECT_PATH + SUCCESS;
    this.playEffect(view.box_success, url, 0, 0, false, 1, 1, this, this.reveal);
  }

  // ---- lines that come one after the other

  /** Of the piece that the player looks at by now. */
  private reveal() {
    const { list_bag, panel_rich } = this.view!;
    // The cell in the list still shows the piece as it was before the answer.
    list_bag.refresh();
    this.showItem();
    // Taken after showItem, which both fills the panel and empties `hidden`. The other way round,
    // the lines would be lost.
    this.hidden = Array.from({ length: panel_rich.childCount }, (_, i) => panel_rich.childAt(i)!);
    for (const line of this.hidden) line.visible = false;
    clock.repeat(REVEAL_MS, this, this.revealNext);
    // The clock's first turn comes after REVEAL_MS, so the first line is brought up by hand. With
    // no lines at all, this call stops the clock at once.
    this.revealNext();
  }

  private revealNext() {
    const line = this.hidden.shift();
    if (!line) return this.stopReveal();
    line.visible = true;
    E.event(Evt.SOUND_PLAY, this, [REVEAL_SOUND]);
    // The scale at rest is read before the line grows, so a line at 0.8 goes to 1.2 and back to
    // 0.8 and not to 1.
    const { scaleX: rest } = line;
    const swell = (scale: number, done?: () => void) =>
      tween(line, { scaleX: scale, scaleY: scale }, SWELL_MS, { done });
    swell(rest * SWELL, () => swell(rest));
  }

  private stopReveal() {
    clock.clear(this, this.revealNext);
    this.hidden = [];
  }

  // ---- leaving

  private leave() {
    E.event(Bag.Evt.UPDATE_ROLE_BAG, this);
    RV.UI.close(EquipIdentifyCtrl);
  }

  private wear() {
    // Read before leave, because closing clears this.item in onViewRemove.
    const { item } = this;
    this.leave();
    RV.UI.open(UICtrlEnum.RoleMainCtrl, null, [0, null, item]);
  }

  override onViewRemove() {
    this.stopReveal();
    // The gem page stands in a box of this view, so it goes when its host does.
    RV.UI.close(UICtrlEnum.GemMosaicCtrl);
    this.item = undefined;
    super.onViewRemove();
  }
}

/** What waits for the smith comes first, then the best. */
function sortGear(gear: Item[]): Item[] {
  // The sorts run from the least important to the most: identification outweighs level, and level
  // outweighs quality. This holds as long as sortByScore keeps the order of equals.
  const byQuality = sortByScore(gear, (item) => item.getCfg()?.quality ?? 0);
  const byLevel = sortByScore(byQuality, (item) => item.getEquipCfg()?.heroLevel ?? 0);
  return sortByScore(byLevel, ({ equip }) => -equip!.identify);
}
