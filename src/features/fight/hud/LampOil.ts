/*
 * Writes the time left into the fight's screen and plays a burning or a burnt-out lamp beside it.
 * `begin` hides the display, and the first `show` brings it back.
 */
import { resPaths } from "../../../common/resPaths.ts";
import { formatMillisecond } from "../../../common/StringUtil.ts";
import { loader } from "../../../engine/Loader.ts";
import type { Skeleton } from "../../../engine/skeleton/Skeleton.ts";
import type { SkeletonTemplate } from "../../../engine/skeleton/SkeletonTemplate.ts";
import type { CombatUI } from "../../../ui/resui/Interface/rezirevaro.ts";

/** Of the screen that shows it. */
export const LAMP_FILE = `${resPaths.RES_UI_PATH}UI_tideng.sk`;
const SCALE = 0.3;
const [BURNING, OUT] = [0, 1];

/** How long the lamp that the heroes carry still burns. */
export class LampOil {
  private lamp?: Skeleton;

  constructor(private readonly view: CombatUI) {}

  begin() {
    this.view.lab_keroseneCdContainer.visible = false;
  }

  show(seconds: number) {
    const { lab_keroseneCdContainer, lab_keroseneCD, box_kerosenEff } = this.view;
    // Missing or negative seconds count as 0. Parts of a millisecond are rounded up, so the lamp
    // goes out only at a true zero.
    const ms = Math.ceil(Math.max(0, seconds || 0) * 1000);
    lab_keroseneCdContainer.visible = true;
    lab_keroseneCD.text = formatMillisecond(ms);
    // Built once and kept. While the template isn't loaded, only the text changes, and the next
    // call tries again.
    this.lamp ??= loader.get<SkeletonTemplate>(LAMP_FILE)?.build();
    if (!this.lamp) return;
    if (!this.lamp.parent) box_kerosenEff.addChild(this.lamp).scale.set(SCALE);
    this.lamp.play(ms > 0 ? BURNING : OUT, true, false);
  }
}
