/*
 * Draws one gem hole of a piece of gear and handles the presses on it. setData stores the piece
 * and the hole number, which both click handlers read later, so it has to run before a press. A
 * press on an empty hole only announces the number by event. Taking a gem off asks the server and
 * announces the hole once the answer is positive.
 */
import { E } from "../../../common/E.ts";
import { Equip } from "../../../common/names/Equip.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { NoGem } from "../../../model/equip/Equip.ts";
import type { Item } from "../../../model/item/Item.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { AttributeMgr } from "../../../ui/AttributeMgr.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import { GemMosaicItemUI } from "../../../ui/resui/Interface/equip.ts";
import { tellStrength } from "../strengthen/tellStrength.ts";

const { GemMosaicType } = Equip;

/** What a gem gives. */
const gainsOf = (gem: number): string => {
  // An id without a gemstone row leaves texts undefined and ends as an empty string, so the label
  // is cleared and not left with the last gem's gains.
  const texts = DBC.gemstone.get(gem)?.att.map(({ type, mod, value }) => AttributeMgr.getAttrData(type, mod, value));
  return (texts ?? []).map(({ name, value }) => `${name}+${value}`).join(" ");
};

/** A hole of a piece of gear: empty, filled, or with a gem to try. */
export class GemMosaicItemCtrl extends CellCtrl<GemMosaicItemView> {
  private item!: Item;
  private hole = 0;

  constructor(view: GemMosaicItemView) {
    super(view);
    view.on("click", this.onClicked, this);
    view.btn_putOff.on("click", this.onClickPutOff, this);
  }

  setData(item: Item, gem: number, mode: Equip.GemMosaicType, hole: number) {
    this.item = item;
    this.hole = hole;
    const view = this.view!;
    // An id that DBC.item doesn't know is drawn like an empty hole.
    const row = gem === NoGem ? undefined : DBC.item.get(gem);
    view.box_gemInfo.visible = !!row;
    view.lab_add.visible = !row;
    view.img_gem.skin = row ? `${ResourceMgr.RES_ITEM_PATH_URL}${row.icon}.png` : "";
    view.lab_attr.text = gainsOf(gem);
    view.lab_preview.visible = mode === GemMosaicType.Preview;
    view.btn_putOff.visible = mode === GemMosaicType.PutOn;
  }

  private onClicked() {
    // The label doubles as the state: setData shows it only when there is no gem row, so a filled
    // hole ignores the press.
    if (this.view!.lab_add.visible) E.event(Equip.Evt.SHOW_GEM_BAG, this, [this.hole]);
  }

  @oneAtATime
  private async onClickPutOff(touch: Touch) {
    touch.stop();
    // A refusal found here is told at once and costs no request.
    const [isAllowed, code] = this.item.equip!.checkCanRemoveGemstone(this.hole);
    if (!isAllowed) return tellRefusal(code);
    const asked = await ask(NetMgr.inst.rpc.equip.removeGemstone(this.item.uid, this.hole));
    if (!asked) return;
    tellStrength();
    E.event(Equip.Evt.UPDATE_GEM_HOLES_INFO, this, [this.hole]);
  }
}

export class GemMosaicItemView extends GemMosaicItemUI {
  override control = new GemMosaicItemCtrl(this);
}
