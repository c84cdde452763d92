/*
 * Shows one gem hole as picture, name and attributes on a single line, then sets its own width to
 * the end of the last visible text.
 */
import { ResourceMgr } from "../../../../common/ResourceMgr.ts";
import { DBC } from "../../../../config/DBC.ts";
import { NoGem } from "../../../../model/equip/Equip.ts";
import { AttributeMgr } from "../../../../ui/AttributeMgr.ts";
import { GemHolesUI } from "../../../../ui/resui/Interface/equip.ts";

const GAP = 20;

/** A gem hole with what is in it. */
export class GemHolesView extends GemHolesUI {
  /** `NoGem` for an empty hole. */
  setData(gem: number) {
    // An id without a gemstone row is shown like an empty hole. The item row, looked up by the
    // same id, supplies only picture and name colour, so a gem without one still shows its name
    // and attributes.
    const row = gem === NoGem ? undefined : DBC.gemstone.get(gem);
    const item = row && DBC.item.get(gem);
    this.img_gem.visible = !!item;
    this.lab_attr.visible = !!row;
    this.lab_name.text = row?.name ?? "未镶嵌";
    if (item) {
      this.img_gem.skin = `${ResourceMgr.RES_ITEM_PATH_URL}${item.icon}.png`;
      this.lab_name.color = DBC.quality.get(item.quality)?.fontColor ?? this.lab_name.color;
    }
    if (row) {
      const texts = row.att.map(({ type, mod, value }) => AttributeMgr.getAttrData(type, mod, value));
      this.lab_attr.text = texts.map(({ name, value }) => `${name}+${value}`).join(" ");
      // The name must have its text by now, since its measured width places the attributes. A name
      // at 10 that is 60 wide puts them at 90.
      this.lab_attr.x = this.lab_name.x + this.lab_name.textWidth + GAP;
    }
    const last = row ? this.lab_attr : this.lab_name;
    this.width = last.x + last.textWidth;
  }
}
