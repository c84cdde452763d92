import { UI } from "../../../../common/names/UI.ts";
import { numFormat } from "../../../../common/StringUtil.ts";
import { Lang } from "../../../../config/DB.ts";
import { DBC } from "../../../../config/DBC.ts";
import { ItemType } from "../../../../model/item/ItemType.ts";
import { clientPlayer } from "../../../../model/player/rootPlayer.ts";
import { ItemInfoTopUI } from "../../../../ui/resui/Interface/bag.ts";

const { Em } = UI.Icon;

/** Name of the place where equipment is worn. */
export const slotName = (position: number): string => Lang("equip_solt").split(",")[position - 1] ?? "";

/** What a thing is: its picture and name, of equipment where it is worn and from which level on, else how many are owned. */
export class ItemInfoTopView extends ItemInfoTopUI {
  refreshView(id: number) {
    const row = DBC.item.need(id);
    const isEquip = row.type === ItemType.Equip;
    this.icon.control.setData(isEquip ? Em.Equip : Em.Item, id);
    quiet(this.icon.control);
    this.label_name.text = row.name;
    this.label_name.color = DBC.quality.get(row.quality)?.fontColor ?? this.label_name.color;
    if (isEquip) {
      const { pos, heroLevel } = DBC.equip.need(id);
      this.label_year.text = Lang("equip_pos");
      this.label_yearValue.text = slotName(pos);
      this.label_job.text = Lang("limit_level");
      this.label_jobValue.text = heroLevel + Lang("level");
    } else {
      this.label_year.text = Lang("have_num");
      this.label_yearValue.text = numFormat(clientPlayer()?.item.getItemNum(id) ?? 0);
      this.label_job.visible = this.label_jobValue.visible = false;
    }
  }
}

/** The picture at the head of a panel has its name beside it and opens no panel of its own. */
export function quiet(icon: ItemInfoTopUI["icon"]["control"]) {
  icon.isShowTip = false;
  icon.setName("");
  icon.setCount("");
}
