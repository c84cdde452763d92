/*
 * Fills the head of an equipment panel from the config row of an id and, if given, from a concrete
 * item. The id alone yields icon, name, slot and level limit; the item adds score, strengthening
 * level and the label for a worn piece. Last comes the difference in score to the piece it would
 * replace.
 */
import { GG } from "../../../../common/GameGlobal.ts";
import { UI } from "../../../../common/names/UI.ts";
import { Lang } from "../../../../config/DB.ts";
import { DBC } from "../../../../config/DBC.ts";
import type { Item } from "../../../../model/item/Item.ts";
import { ItemType } from "../../../../model/item/ItemType.ts";
import { EquipInfoTopUI } from "../../../../ui/resui/Interface/bag.ts";
import { getHeroIsHaveEquip } from "../../../heroes/equipAdvice.ts";
import { quiet, slotName } from "./ItemInfoTopView.ts";

const { Em } = UI.Icon;

/** What a piece of equipment is, and how strong. */
export class EquipInfoTopView extends EquipInfoTopUI {
  /** `worn` is what it would take the place of. */
  refreshView(id: number, item?: Item, worn?: Item) {
    const row = DBC.item.need(id);
    const isEquip = row.type === ItemType.Equip;
    const icon = this.icon.control;
    icon.setData(isEquip ? Em.Equip : Em.Item, id);
    quiet(icon);
    this.label_name.text = row.name;
    // A quality without a colour leaves the label as it was.
    this.label_name.color = DBC.quality.get(row.quality)?.fontColor ?? this.label_name.color;
    this.lab_equip.visible = !!item && getHeroIsHaveEquip(item.uid)[0];
    // Score and strengthening belong to a concrete piece, so they are hidden when only an id is
    // known or the thing is no equipment.
    this.lab_scoreName.visible = this.fontClip_score.visible = !!item && isEquip;
    this.lab_strengLv.visible = this.lab_strengLvValue.visible = !!item && isEquip;
    if (isEquip) this.refreshEquipShow(item, DBC.equip.need(id));
    this.compare(item, worn);
  }

  private refreshEquipShow(
    item: Item | undefined,
    { pos, heroLevel, vocation }: { pos: number; heroLevel: number; vocation: number },
  ) {
    if (vocation) this.icon.control.setVocationIcon(vocation, 1);
    this.label_year.text = Lang("equip_pos");
    this.label_yearValue.text = slotName(pos);
    this.lab_lv.text = Lang("limit_level");
    this.lab_lvValue.text = heroLevel + Lang("level");
    // The labels below are already hidden in this case, so their old texts do not matter.
    if (!item) return;
    this.lab_scoreName.text = Lang("score");
    this.fontClip_score.value = `${item.getFightScore()}`;
    this.lab_strengLv.text = Lang("strength_level");
    this.lab_strengLvValue.text = `${item.level}`;
  }

  private compare(item?: Item, worn?: Item) {
    // A piece is not compared with itself. This check also guarantees that both items exist for
    // the assertions below.
    this.lab_worth.visible = !!item && !!worn && item !== worn;
    if (!this.lab_worth.visible) return;
    const gain = item!.getFightScore() - worn!.getFightScore();
    // Only a gain needs its plus written out, as a negative number brings its own sign. A score of
    // 120 against 100 gives +20 in green, 80 against 100 gives -20 in red, and equal scores give 0
    // in green.
    this.lab_worth.text = Lang("worth_than").replace("{0}", worn!.getCfg()!.name) + (gain > 0 ? `+${gain}` : gain);
    this.lab_worth.color = gain < 0 ? GG.Setting.COLOR_RED : GG.Setting.COLOR_GREEN;
  }
}
