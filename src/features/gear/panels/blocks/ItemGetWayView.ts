/*
 * Lists underlined links, one for each known jump id, and sends the jump event when one is
 * clicked. Two tip events go out before the jump.
 */
import { E } from "../../../../common/E.ts";
import { Evt } from "../../../../common/Evt.ts";
import { GG } from "../../../../common/GameGlobal.ts";
import { FunJump } from "../../../../common/names/FunJump.ts";
import { DBC } from "../../../../config/DBC.ts";
import { ItemGetWayUI } from "../../../../ui/resui/Interface/bag.ts";
import { line } from "./lines.ts";

/** Room for a thumb. */
const ROW = 36;

/** Links to the screens where more of something comes from. */
export class ItemGetWayView extends ItemGetWayUI {
  refreshView(title: string, jumpIds: readonly number[]) {
    // With neither title nor ids nothing is touched, not even the height.
    if (!title && jumpIds.length === 0) return;
    this.lab_title.text = title;
    const box = this.panel_con;
    let y = 0;
    for (const id of jumpIds) {
      const row = DBC.functionJump.get(id);
      // An unknown id is skipped before `y` moves on, so it leaves no gap: of three ids with one
      // unknown, the two links stand at 0 and 36.
      if (!row) continue;
      const link = box.addChild(line(row.name, { color: GG.Setting.COLOR_GREEN, underline: true }));
      link.valign = "middle";
      link.height = ROW;
      link.y = y;
      link.on("click", () => this.onClickLabel(id));
      y += ROW;
    }
    box.height = y;
    this.height = box.y + y;
  }

  /** The panels would lie over the screen that opens. */
  private onClickLabel(jumpId: number) {
    E.event(Evt.UI_TIP_SHOW, this);
    E.event(Evt.UI_NEW_TIP_SHOW, this);
    // The outer array holds the arguments of the event, so the id itself travels inside an array
    // as the single argument.
    E.event(FunJump.Evt.FUNCTION_JUMP, this, [[jumpId]]);
  }
}
