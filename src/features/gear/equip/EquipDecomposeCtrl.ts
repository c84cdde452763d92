/*
 * Lists the gear in the bag and melts the chosen pieces down in the furnace. Taps, quality boxes
 * and the cancel button all change `chosen` and end in refresh, which redraws the list, the
 * counts, the button and the preview of the gains. After a successful melt the bag is read again
 * and the choice starts over from nothing. The screen of RoleMainCtrl is hidden as long as this
 * one is open.
 */
import { E } from "../../../common/E.ts";
import { EventHandler } from "../../../common/EventHandler.ts";
import { Evt } from "../../../common/Evt.ts";
import { Bag } from "../../../common/names/Bag.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import { Node } from "../../../engine/Node.ts";
import { EquipIdentify } from "../../../model/equip/EquipIdentify.ts";
import type { Item } from "../../../model/item/Item.ts";
import { mergeItemSpecs } from "../../../model/item/ItemSetUtil.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CurrencyBarView } from "../../../ui/CurrencyBarView.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import { IconView } from "../../../ui/icon/IconView.ts";
import { Nothing } from "../../../ui/Nothing.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask } from "../../../ui/refusal.ts";
import { EquipDecomposeUI } from "../../../ui/resui/Interface/equip.ts";
import { line } from "../panels/blocks/lines.ts";
import { tellStrength } from "../strengthen/tellStrength.ts";
import { bagItems, showGear } from "./smith.ts";

const { UICtrlEnum } = UI;

/** The cabin with the furnace. */
const FURNACE = 0;
/** Boxes for the qualities from 1 on. The box for all stands for the better ones, too. */
const COLOURS = ["cb_white", "cb_blue", "cb_purple", "cb_yellow", "cb_orange"] as const;

const GAINS_PLACE = [50, 520] as const;
const GAINS_SEEN = 4;
const GAINS_SCALE = 0.6;
/** The icons stand behind their caption. */
const GAINS_X = 90;
/**
 * Icon n, from 0, stands at 90 + 64n, so the fourth is at 90 + 3 * 64 = 282.
 */
const GAINS_STEP = 64;
const INK = "#3d3325";

export class EquipDecomposeView extends EquipDecomposeUI {}

/** Melts gear from the bag down: piece by piece, or by quality. */
@BaseUiCtrl.bindView(EquipDecomposeView, UICtrlEnum.EquipDecomposeCtrl)
export class EquipDecomposeCtrl extends BaseUiCtrl<EquipDecomposeView> {
  private offered: Item[] = [];
  /**
   * Holds the pieces themselves and not their uids, so it has to be built again after offer has
   * put other objects into the list.
   */
  private readonly chosen = new Set<Item>();
  private nothing!: Nothing;
  /** Stands at the foot of the sheet with the furnace's luck. */
  private gains!: Node;

  constructor() {
    super();
    this.addUrl("resui/Interface/equip/EquipDecompose.json");
    this.addUrl("resui/Common/CurrencyBar.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.box_currency.addChild(new CurrencyBarView(false));
    this.nothing = new Nothing(view.list_bag.parent as Node, view.list_bag);
    this.gains = (view.lab_dailyLuck.parent as Node).addChild(new Node());
    this.gains.pos(...GAINS_PLACE);
    view.list_bag.renderHandler = (cell: IconBigView, index) => this.showCell(cell, this.offered[index]);
    view.list_bag.pointerHandler = (touch, index) => touch.type === "click" && this.tap(this.offered[index]);
    for (const button of [view.btn_back, view.btn_home]) button.on("click", this.leave, this);
    view.btn_decompose.on("click", this.decompose, this);
    view.btn_cancel.on("click", this.reset, this);
    for (const box of COLOURS) view[box].on("click", this.chooseByQuality, this);
    view.cb_all.on("click", () => {
      // The five boxes follow the one for all before the choice is made, so the pieces are gone
      // through once and not after each box.
      for (const box of COLOURS) view[box].selected = view.cb_all.selected;
      this.chooseByQuality();
    });
  }

  override onViewReady() {
    super.onViewReady();
    // That screen may not exist, hence the optional call. onViewRemove shows it again.
    RV.UI.get(UICtrlEnum.RoleMainCtrl)?.setVisible(false);
    this.offer();
    this.tick(false);
    // Qualities 1 and 2 are chosen to begin with. This has to stand after tick, which clears the
    // boxes, and before chooseByQuality, which reads them.
    this.view!.cb_white.selected = this.view!.cb_blue.selected = true;
    this.chooseByQuality();
  }

  private offer() {
    this.offered = bagItems().filter((item) => item.getCfg()?.type === ItemType.Equip);
    const furnace = NetMgr.inst.player.home.cabins[FURNACE];
    const most = furnace && DBC.homeBlacksmithShop.get(furnace.type);
    // Without a furnace or its row both texts read "0/0". With a row, a missing number counts as
    // 0, so 5 of 20 gives "5/20" and no luck yet gives "0/20".
    const luck = (now = 0, max = 0) => (most ? `${now}/${max}` : "0/0");
    this.view!.lab_totalLuck.text = luck(furnace?.cumulativeLucky, most?.cumulativeLuckyMax);
    this.view!.lab_dailyLuck.text = luck(furnace?.dailyLucky, most?.dailyLuckyMax);
  }

  private refresh() {
    const view = this.view!;
    view.list_bag.array = this.offered;
    view.lab_curCount.text = String(this.chosen.size);
    view.lab_total.text = `/${this.offered.length}`;
    view.btn_decompose.gray = this.chosen.size === 0;
    this.showGains();
    this.nothing.show(this.offered.length === 0 ? "背包里没有可以分解的装备。" : "");
  }

  /** What the furnace would give for the chosen pieces. */
  private showGains() {
    const { gains } = this;
    // The old icons go before the early return, so an empty choice leaves no gains on the sheet.
    gains.destroyChildren();
    if (this.chosen.size === 0) return;
    gains.addChild(line("可得", { fontSize: 20, color: INK })).y = 18;
    // Merging comes before the cut to GAINS_SEEN, so that the same thing from several pieces
    // doesn't use up the places. Kinds after the fourth aren't drawn.
    const specs = mergeItemSpecs([...this.chosen].map((item) => item.getSmeltReturn()));
    for (const [place, { cid, count }] of specs.slice(0, GAINS_SEEN).entries()) {
      const cell = gains.addChild(new IconView());
      cell.control.setData(UI.Icon.Em.Item, cid, count);
      cell.control.setName("");
      cell.scale.set(GAINS_SCALE);
      cell.x = GAINS_X + place * GAINS_STEP;
    }
  }

  private showCell({ control }: IconBigView, item: Item) {
    showGear(control, item);
    control.setChoose(this.chosen.has(item));
  }

  private tap(item?: Item) {
    if (!item) return;
    // delete answers whether the piece was in the set, so a second tap takes it out again, without
    // the question below.
    if (this.chosen.delete(item)) return this.refresh();
    if (item.equip?.identify !== EquipIdentify.HaveNot) return this.choose(item);
    // The piece is added only in the callback. Until the player agrees, the choice stays as it
    // was.
    const yes = EventHandler.create(this, () => this.choose(item), true);
    E.event(Evt.UI_CONFIRM, this, [Lang("equip_noIdentify_decompose"), yes, Lang("prompt"), Lang("sure")]);
  }

  /** The piece may have gone while the player was asked about it. */
  private choose(item: Item) {
    if (!this.uiReady || !this.offered.includes(item)) return;
    this.chosen.add(item);
    this.refresh();
  }

  private chooseByQuality() {
    const view = this.view!;
    // Pieces tapped by hand are dropped as well: after a click on a box, the boxes alone decide.
    this.chosen.clear();
    for (const item of this.offered) {
      const quality = item.getEquipCfg()?.quality;
      // Quality 1 reads cb_white and 5 reads cb_orange. Quality 6 would look up COLOURS[5], find
      // nothing and fall back to cb_all. A piece without a quality, or with 0, isn't chosen here.
      if (quality && view[COLOURS[quality - 1] ?? "cb_all"].selected) this.chosen.add(item);
    }
    this.refresh();
  }

  private tick(selected: boolean) {
    for (const box of [...COLOURS, "cb_all"] as const) this.view![box].selected = selected;
  }

  private reset() {
    this.tick(false);
    // With the boxes cleared, the same pass finds nothing to add, which empties the choice and
    // redraws.
    this.chooseByQuality();
  }

  @oneAtATime
  private async decompose() {
    // The uids are copied before the wait, so taps during the request don't change what was sent.
    const uids = [...this.chosen].map(({ uid }) => uid);
    if (uids.length === 0) return void E.event(Evt.TIP_NOTICE, this, ["请点选需要分解的装备"]);
    const asked = await ask(NetMgr.inst.rpc.equip.decompose(FURNACE, uids));
    if (!asked) return;
    tellStrength();
    E.event(Evt.TIP_NOTICE, this, ["分解成功"]);
    E.event(Gacha.Evt.GACHA_POP_REWARD_PANEL, this, [asked.answer]);
    // The strength, the notice and the reward are told even if the screen has closed meanwhile.
    // Only the redraw needs the view.
    if (!this.uiReady) return;
    this.offer();
    this.reset();
  }

  private leave() {
    E.event(Bag.Evt.UPDATE_ROLE_BAG, this);
    RV.UI.close(EquipDecomposeCtrl);
  }

  override onViewRemove() {
    // Done here and not in leave, so that the screen also comes back when something else closes
    // this one.
    RV.UI.get(UICtrlEnum.RoleMainCtrl)?.setVisible(true);
    this.chosen.clear();
    this.offered = [];
    super.onViewRemove();
  }
}
