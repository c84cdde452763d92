/*
 * Lets the player pick a piece from the bag for one place of a hero and put it on. Opening builds
 * the offer from the hero's uid and the position; choosing a piece marks it in the list and shows
 * a tip that sets it beside the worn one. Confirming asks the rules, waits for the server, and
 * tells the other screens and closes only after a yes. The offer is read once, on opening, so it
 * doesn't follow later changes to the bag.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { QuickUse } from "../../../common/names/QuickUse.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import { EquipPos } from "../../../model/equip/EquipPos.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import type { Item } from "../../../model/item/Item.ts";
import { sortByScore } from "../../../model/util/sortByScore.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { IconBigView } from "../../../ui/icon/IconBigView.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { EquipBagUI } from "../../../ui/resui/Interface/hero.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { compareEquipByHeroData, getEquipBagDatas } from "../../heroes/equipAdvice.ts";
import { heroOf } from "../../heroes/heroes.ts";
import { EquipMgr } from "./EquipMgr.ts";
import { showGear } from "./smith.ts";

const LEFT = 1;

export class EquipBagView extends EquipBagUI {}

/** What the bag has for one place of a hero, each beside what he wears there. Opened with his uid and the place. */
@BaseUiCtrl.bindView(EquipBagView, UI.UICtrlEnum.EquipBagCtrl)
export class EquipBagCtrl extends BaseUiCtrl<EquipBagView, "EquipBagCtrl"> {
  private hero!: Hero;
  private position = EquipPos.None;
  private offer: Item[] = [];
  private chosen?: Item;

  constructor() {
    super();
    this.addUrl("resui/Interface/hero/EquipBag.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    // Both handlers look the piece up in the offer when they run, so they stay right after
    // onViewReady puts a new array there.
    view.list_bag.renderHandler = (cell: IconBigView, index) => this.showCell(cell, this.offer[index]);
    view.list_bag.pointerHandler = (touch, index) => touch.type === "click" && this.choose(this.offer[index]);
    for (const button of [view.btn_back, view.btn_cancel]) button.on("click", this.leave, this);
    view.btn_confirm.on("click", this.putOn, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Evt.GET_EQUIP_BAG_VIEW, () => this.view?.box_main);
    // The offer was made for one hero, so it is of no use once another is selected.
    this.hear(Evt.UI_HEROSELECT_INDEX, this.leave);
  }

  override onViewReady() {
    super.onViewReady();
    const [heroUid, position] = this.params!;
    this.hero = heroOf(heroUid)!;
    this.position = position;
    // What the smith has to look at first stands last.
    this.offer = sortByScore(getEquipBagDatas(position, heroUid), (item) => Number(this.canWear(item)));
    // With an empty offer this is undefined, which clears the choice, hides the red point and
    // shows no tip.
    this.choose(this.offer[0]);
  }

  private canWear({ uid }: Item): boolean {
    return NetMgr.inst.player.item.canPutOnEquip(this.hero.uid, uid)[0];
  }

  private isBetter(item: Item): boolean {
    // Wearing comes first: a piece that the rules forbid gets no arrow, however strong it is.
    return this.canWear(item) && compareEquipByHeroData(this.hero, this.position, item);
  }

  private showCell({ control }: IconBigView, item: Item) {
    showGear(control, item);
    control.showArrow(this.isBetter(item));
    control.setChoose(item === this.chosen);
  }

  private choose(item?: Item) {
    this.chosen = item;
    const { list_bag, btn_confirm } = this.view!;
    // The array is the same, but giving it again has the cells drawn anew, so the mark moves to
    // the new choice.
    list_bag.array = this.offer;
    btn_confirm.childByName("sp_redPoint")!.visible = !!item && this.isBetter(item);
    if (item) this.explain(item);
  }

  private explain(item: Item) {
    const worn = this.hero.equip.getSlot(this.position).equip;
    const [entry, other] = [item, worn].map((each) => each && { cid: each.cid, item: each });
    // With something worn, the tip gets both pieces, the worn one first. With an empty place it
    // gets the chosen one alone.
    const args = other ? [[other, entry], undefined, false, 0, true, other] : [[entry]];
    const box = E.get(Role.Evt.GET_MAINVIEW_INFOS_CONTAINER, this);
    E.event(Evt.UI_NEW_TIP_SHOW, this, [item.equip ? TipEm.EquipTip : TipEm.ItemTip, args, LEFT, box]);
  }

  @oneAtATime
  private async putOn() {
    // Kept in locals, as the player may choose another piece while the server answers. The events
    // below then still speak of the piece that was sent.
    const { hero, chosen } = this;
    if (!chosen) return tellRefusal("empty_equip_select");
    // The offer may hold pieces that he can't wear, so the rules are asked before the server is.
    const [isAllowed, code] = NetMgr.inst.player.item.canPutOnEquip(hero.uid, chosen.uid);
    if (!isAllowed) return tellRefusal(code);
    const isWorn = await EquipMgr.ins.onPutOnEquip(hero.uid, chosen.uid);
    if (!isWorn) return;
    E.event(Evt.TIP_NOTICE, this, [Lang("puton_success")]);
    E.event(Evt.Equip_UPDATE_HEROEQUIP, this);
    E.event(Evt.Equip_PUTON, this, [hero.uid, chosen.cid, this.position]);
    E.event(QuickUse.Evt.UPDATE_QUICKUSE_VIEW, this);
    this.leave();
  }

  private leave() {
    RV.UI.close(EquipBagCtrl);
    E.event(Evt.UI_NEW_TIP_SHOW, this);
  }
}
