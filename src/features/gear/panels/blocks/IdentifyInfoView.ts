/*
 * Shows the identified entries of a piece and below them its gem holes, or one line of text while
 * identification is not complete. `entriesOf` turns the entry ids into sorted texts, and
 * `refreshView` stacks them in a box with a running `y` that finally sets the heights.
 */
import { GG } from "../../../../common/GameGlobal.ts";
import { Lang } from "../../../../config/DB.ts";
import { DBC } from "../../../../config/DBC.ts";
import type { Equip } from "../../../../model/equip/Equip.ts";
import { NoGem } from "../../../../model/equip/Equip.ts";
import { EquipIdentify } from "../../../../model/equip/EquipIdentify.ts";
import type { Item } from "../../../../model/item/Item.ts";
import { IdentifyInfoUI } from "../../../../ui/resui/Interface/bag.ts";
import { getSkillDesc } from "../../../heroes/skillDesc.ts";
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
    // Unless identification is complete, neither entries nor holes are drawn, and the height is
    // taken from the message instead of the box.
    if (!isComplete) {
      this.lab_identify.text = Lang(equip.identify === EquipIdentify.HaveNot ? "have_not_identify" : "cant_identify");
      this.height = this.lab_identify.y + this.lab_identify.height + SPACE;
      return;
    }
    const box = this.panel_con;
    let y = 0;
    for (const { text, isHigh } of entriesOf(equip)) {
      box.addChild(picture(`res/common2/identify_${isHigh ? "orange" : "blue"}.png`, MARKER, MARKER)).y = y;
      const color = isHigh ? HIGH_COLOR : GG.Setting.COLOR_GREEN;
      // The text wraps in what the marker and its gap leave, so a box 310 wide gives it 280. Its
      // real height then moves the next entry down.
      const label = rich(text, { color, leading: 4, width: box.width - MARKER - SPACE });
      box.addChild(label).pos(MARKER + SPACE, y);
      y += label.contentHeight + SPACE;
    }
    // Holes are numbered from 1, also as keys of `gemstone`; a hole without a value there is drawn
    // as empty.
    for (let hole = 1; hole <= equip.holesCount; hole++) {
      const row = box.addChild(new GemHolesView());
      row.setData(equip.gemstone[hole] ?? NoGem);
      row.scale.set(HOLE_SCALE);
      row.y = y;
      // The height of the row does not include its scale, so it is applied here: a row 50 high
      // takes up 36 plus the gap of 10.
      y += row.height * HOLE_SCALE + SPACE;
    }
    box.height = y;
    this.height = box.y + y;
  }
}

/** What the entries of a piece say. High ones come first, the later drawn before the earlier; all others keep their order. */
export function entriesOf({ entrys }: Equip): { text: string; isHigh: boolean }[] {
  const rows = entrys.map((id) => DBC.equipEntry.need(id));
  // If A and C are high and B and D are not, the order A, B, C, D becomes C, A, B, D. `filter`
  // makes a new array, so `reverse` leaves the piece itself unchanged.
  const sorted = [...rows.filter(({ isHigh }) => isHigh).reverse(), ...rows.filter(({ isHigh }) => !isHigh)];
  return sorted.flatMap(({ skill, name, isHigh }) => {
    const text = getSkillDesc(skill, 1);
    // An entry whose skill has no text is dropped and leaves no empty line.
    return text ? { text: name ? `${text}(${name})` : text, isHigh } : [];
  });
}
