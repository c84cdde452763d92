import { formatMillisecond } from "../../../common/StringUtil.ts";
import { clock } from "../../../engine/Clock.ts";
import type { CombatUI } from "../../../ui/resui/Interface/rezirevaro.ts";

/** Seconds before the end at which the player is warned. */
const WARNINGS = [5, 10, 20, 30];
const WARNING_MS = 1000;

/** The time that a stage has taken and has left. */
export class StageClock {
  /** Warnings that were shown, over all maps of a stage. */
  private readonly warned = new Set<number>();

  constructor(private readonly view: CombatUI) {}

  /** Another stage begins. */
  reset() {
    this.warned.clear();
    this.view.img_tip.visible = false;
  }

  /** @param limit seconds that the stage may take */
  show(left: number, limit: number) {
    const { lab_countDown, lab_instanceCD } = this.view;
    const ms = Math.ceil(Math.max(0, left) * 1000);
    lab_countDown.text = formatMillisecond(ms);
    lab_instanceCD.text = formatMillisecond(limit * 1000 - ms);
    const warning = WARNINGS.find((seconds) => left <= seconds);
    if (warning === undefined || this.warned.has(warning)) return;
    for (const seconds of WARNINGS) if (seconds >= warning) this.warned.add(seconds);
    this.warn(warning);
  }

  private warn(seconds: number) {
    this.view.lab_timeTip.text = String(seconds);
    this.view.img_tip.visible = true;
    clock.once(WARNING_MS, this, this.hide);
  }

  private hide() {
    this.view.img_tip.visible = false;
  }

  destroy() {
    clock.clearAll(this);
  }
}
