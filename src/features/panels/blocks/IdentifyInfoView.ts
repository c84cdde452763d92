/*
 * Fills the block of an item's sheet that tells of its identification. A piece not fully
 * identified gets one line of text; otherwise rows for its entries and then its gem holes are
 * stacked from the top. In both cases the view sets its own height from what it holds.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import { NoGem } from "../../../model/equip/Equip.ts";
import { EquipIdentify } from "../../../model/equip/EquipIdentify.ts";
import type { Item } from "../../../model/item/Item.ts";
import { IdentifyInfoUI } from "../../../ui/resui/Interface/bag.ts";
import { getSkillDesc } from "../../hero/skillDesc.ts";
import { GemHolesView } from "./GemHolesView.ts";
import { picture, rich } from "./lines.ts";

const SPACE = 10;
const MARKER = 20;
const HOLE_SCALE = 0.72;
const HIGH_COLOR = "#f28a1a";

/** The entries with which a piece was identified, best ones first, and its gem holes. */
export class IdentifyInfoView extends IdentifyInfoUI {
  refreshView({ equip }: Item) {
    if (!equip) return;
    this.lab_title.text = Lang("special_attr");
    const isComplete = equip.identify === EquipIdentify.Complete;
    this.lab_identify.visible = !isComplete;
    this.panel_con.visible = isComplete;
    if (!isComplete) {
      this.lab_identify.text = Lang(equip.identify === EquipIdentify.HaveNot ? "have_not_identify" : "cant_identify");
      this.height = this.lab_identify.y + this.lab_identify.height + SPACE;
      return;
    }
    const box = this.panel_con;
    let y = 0;
    for (const { skill, name, isHigh } of sorted(equip.entrys)) {
      const text = getSkillDesc(skill, 1);
      // An entry without a description takes up no row.
      if (!text) continue;
      box.addChild(picture(`res/common2/identify_${isHigh ? "orange" : "blue"}.png`, MARKER, MARKER)).y = y;
      const color = isHigh ? HIGH_COLOR : GG.Setting.COLOR_GREEN;
      const label = rich(name ? `${text}(${name})` : text, { color, leading: 4, width: box.width - MARKER - SPACE });
      box.addChild(label).pos(MARKER + SPACE, y);
      // The text may wrap within its width, so the next row starts below its real height.
      y += label.contentHeight + SPACE;
    }
    for (let hole = 1; hole <= equip.holesCount; hole++) {
      const row = box.addChild(new GemHolesView());
      // Holes count from 1, and one without a stone is shown as NoGem.
      row.setData(equip.gemstone[hole] ?? NoGem);
      row.scale.set(HOLE_SCALE);
      row.y = y;
      // The row's height is taken unscaled: 50 would take up 50 * 0.72 + 10 = 46.
      y += row.height * HOLE_SCALE + SPACE;
    }
    box.height = y;
    this.height = box.y + y;
  }
}

/** High entries come first, the later drawn ones before the earlier; all others keep their order. */
function sorted(ids: readonly number[]) {
  const entries = ids.map((id) => DBC.equipEntry.need(id));
  // With 1 and 3 high and 2 and 4 not, the ids 1, 2, 3, 4 come out as 3, 1, 2, 4. filter() makes
  // new arrays, so reverse() leaves the piece's own list alone.
  return [...entries.filter(({ isHigh }) => isHigh).reverse(), ...entries.filter(({ isHigh }) => !isHigh)];
}
