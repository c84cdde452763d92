/*
 * Draws one line per attribute of the candidate, with the name at the left and the difference to
 * the worn piece at the right. The height of the box and of the block follows from the lines
 * drawn.
 */
import { GG } from "../../../../common/GameGlobal.ts";
import type { StatSpec } from "../../../../config/schema.ts";
import { AttributeMgr } from "../../../../ui/AttributeMgr.ts";
import { AttrChangeTipUI } from "../../../../ui/resui/Common/Tip/objects.ts";
import { line } from "./lines.ts";

const SPACE = 5;

/** What each attribute gains or loses when one thing takes the place of another. */
export class AttrChangeTip extends AttrChangeTipUI {
  refreshView(title: string, worn: readonly StatSpec[], candidate: readonly StatSpec[]) {
    const { COLOR_GRAY, COLOR_GREEN, COLOR_RED } = GG.Setting;
    const box = this.panel_content;
    this.lab_titleName.text = title;
    // The lines of an earlier call go first, so the view can be refreshed again without old and
    // new lines overlapping.
    box.destroyChildren();
    let y = 0;
    for (const { type, mod, value } of candidate) {
      // An attribute that the worn list lacks counts as 0 there. With 30 worn and 50 offered the
      // gain is 20, shown as +20 in green.
      const gain = value - (worn.find((other) => other.type === type)?.value ?? 0);
      const { name, value: amount } = AttributeMgr.getAttrData(type, mod, gain);
      const isRise = gain > 0;
      const label = box.addChild(line(name, { fontSize: 20, color: COLOR_GRAY }));
      const change = line(isRise ? `+${amount}` : amount, { fontSize: 20, color: isRise ? COLOR_GREEN : COLOR_RED });
      label.pos(SPACE, y);
      // The width of the finished text is needed to end it 5 short of the right edge.
      box.addChild(change).pos(box.width - SPACE - change.width, y);
      y += label.height + SPACE;
    }
    box.height = y;
    this.height = box.y + y;
  }
}
