import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import type { Item } from "../../../model/item/Item.ts";
import type { BagUI } from "../../../ui/resui/Interface/bag.ts";
import { getSkillDesc } from "../../heroes/skillDesc.ts";

const SHOWN_MS = 2000;

/** Praises a rare quality of a piece that has just been put on. */
export class EntryBanner {
  constructor(private readonly view: BagUI) {
    view.once("destroyed", () => clock.clearAll(this));
  }

  /** Nothing shows for a piece without one. Of several the last is named. */
  show(item: Item) {
    const texts = (item.equip?.entrys ?? []).flatMap((id) => {
      const entry = DBC.equipEntry.get(id);
      const text = entry?.isHigh ? getSkillDesc(entry.skill, 1) : undefined;
      return text ? [entry!.name ? `${text}(${entry!.name})` : text] : [];
    });
    const praise = texts.at(-1);
    if (!praise) return;
    const { img_equipTip, icon_putonEquip, lab_equipName, lab_equipDesc } = this.view;
    icon_putonEquip.control.setData(UI.Icon.Em.Equip, item.cid);
    icon_putonEquip.control.setName("");
    lab_equipName.text = DBC.item.need(item.cid).name;
    lab_equipDesc.innerHTML = praise;
    img_equipTip.visible = true;
    clock.once(SHOWN_MS, this, this.hide);
  }

  private hide() {
    this.view.img_equipTip.visible = false;
  }
}
