import { E } from "../../../common/E.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import type { Node } from "../../../engine/Node.ts";
import { HandCtrlMgr } from "../HandCtrlMgr.ts";

/** Two buttons for the lantern that the hero stands at: its light burns longer, or less long. */
export class LanternButtons {
  constructor(private readonly buttons: readonly Node[]) {
    for (const button of buttons) button.on("click", this.use, this);
  }

  private get lantern() {
    return HandCtrlMgr.inst.handMapObjTriggerMgr.lantern;
  }

  /** Each frame. */
  update() {
    for (const button of this.buttons) button.visible = this.lantern !== undefined;
  }

  private use() {
    if (this.lantern && !HandCtrlMgr.inst.isWorldPause) {
      E.eventParam(Rezirevaro.Evt.CLICKED_LANTERN_INTERACTION, this, this.lantern);
    }
  }
}
