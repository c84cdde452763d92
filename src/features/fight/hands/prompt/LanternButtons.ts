/*
 * Keeps both buttons in step with the lantern held by the trigger manager: each frame compares
 * whether there is one with what was last shown, and tweens start only on a change. The lantern is
 * read anew at every click, so the event carries the one he stands at now.
 */
import { E } from "../../../../common/E.ts";
import { Rezirevaro } from "../../../../common/names/Rezirevaro.ts";
import { ease } from "../../../../engine/ease.ts";
import type { Node } from "../../../../engine/Node.ts";
import { tween } from "../../../../engine/Tween.ts";
import { HandCtrlMgr } from "../HandCtrlMgr.ts";

const SHOW_MS = 540;
const HIDE_MS = 200;

/** Two buttons for the lantern that the hero stands at: its light burns longer, or less long. */
export class LanternButtons {
  private isShown = false;

  constructor(private readonly buttons: readonly Node[]) {
    for (const button of buttons) button.on("click", this.use, this);
  }

  private get lantern() {
    return HandCtrlMgr.inst.handMapObjTriggerMgr.lantern;
  }

  /** Each frame. */
  update() {
    const isShown = this.lantern !== undefined;
    if (isShown === this.isShown) return;
    this.isShown = isShown;
    for (const button of this.buttons) {
      if (isShown) {
        button.visible = true;
        // Growth starts from nothing, even if the lantern returns within the 200 ms of shrinking.
        button.scale.set(0);
        tween(button, { scaleX: 1, scaleY: 1 }, SHOW_MS, { ease: ease.elasticOut, replace: true });
      } else {
        // Hidden only once it has shrunk, or the shrinking would not be seen.
        const done = () => Object.assign(button, { visible: false });
        tween(button, { scaleX: 0, scaleY: 0 }, HIDE_MS, { replace: true, done });
      }
    }
  }

  private use() {
    if (this.lantern && !HandCtrlMgr.inst.isWorldPause) {
      E.eventParam(Rezirevaro.Evt.CLICKED_LANTERN_INTERACTION, this, this.lantern);
    }
  }
}
