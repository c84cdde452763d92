/*
 * Supplies what StrengthenPopup needs to know about a piece of gear: its level, how far it can go,
 * the check, the cost, the panel and the request. updateData sets the hero and the piece and then
 * calls retarget. The members below read both fields, so these have to be set before the base
 * class asks for anything.
 */
import { Equip } from "../../../common/names/Equip.ts";
import { UI } from "../../../common/names/UI.ts";
import { AddType } from "../../../model/equip/AddType.ts";
import type { EquipPos } from "../../../model/equip/EquipPos.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import type { Item } from "../../../model/item/Item.ts";
import { MAX_TIMES } from "../../../model/util/mostTimes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { ask } from "../../../ui/refusal.ts";
import { EquipStrengthenLevelUpUI } from "../../../ui/resui/Interface/equip.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { getCurrentHero } from "../../heroes/heroes.ts";
import { StrengthenPopup } from "../strengthen/StrengthenPopup.ts";

const { equipLevelup } = AddType;

export class EquipStrengthenLevelUpView extends EquipStrengthenLevelUpUI {}

/** Strengthens what the chosen hero wears. Opened with its position and the piece. */
@BaseUiCtrl.bindView(EquipStrengthenLevelUpView, UI.UICtrlEnum.EquipStrengthenLevelUpCtrl)
export class EquipStrengthenLevelUpCtrl extends StrengthenPopup<
  EquipStrengthenLevelUpView,
  "EquipStrengthenLevelUpCtrl"
> {
  private hero!: Hero;
  private item!: Item;

  constructor() {
    super("resui/Interface/equip/EquipStrengthenLevelUp.json");
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Equip.Evt.GET_EQUIP_LEVEL_UP_VIEW, () => this.view?.box_main);
  }

  override onViewReady() {
    super.onViewReady();
    const [position, item] = this.params!;
    this.updateData(position, item);
  }

  /** Goes on with another piece. */
  updateData(_position: EquipPos, item: Item) {
    // The current hero is asked for at each change of piece and not just on opening, since another
    // may be selected by then.
    this.hero = getCurrentHero()!;
    this.item = item;
    this.retarget();
  }

  protected get level() {
    return this.item.level;
  }

  protected get levelsLeft() {
    let left = 0;
    // Tries one more level at a time until there is no row or MAX_TIMES is reached. With rows for
    // 1 and 2 levels more but not for 3, the answer is 2; without a row for 1 it is 0.
    while (left < MAX_TIMES && this.item.getLevelupCfg(this.level, left + 1)) left++;
    return left;
  }

  protected check(times: number) {
    return this.item.canLevelup(equipLevelup, this.hero.level, times);
  }

  protected costOf(times: number) {
    return this.item.getLevelupCost(equipLevelup, times);
  }

  protected panelFor(times: number): [TipEm, unknown[]] {
    const { item } = this;
    const btns = [{ name: "off", evt: Equip.Evt.EQUIP_PUTOFF_REQUEST, item }];
    return [TipEm.EquipTip, [[{ cid: item.cid, item, btns }], undefined, times > 0, times]];
  }

  protected levelUp(times: number) {
    return ask(NetMgr.inst.rpc.equip.levelup(this.item.uid, times));
  }
}
