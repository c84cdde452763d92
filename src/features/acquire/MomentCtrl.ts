import { E } from "../../common/E.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import type { View } from "../../engine/controls/View.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { holdPause } from "../main/worlds.ts";

/** A moment of the story that fills the screen until a tap. The world waits for it. */
export abstract class MomentCtrl<V extends View> extends BaseUiCtrl<V> {
  private giveBack?: () => void;

  constructor(
    scene: string,
    /** Whether what stands over a fight makes way. */
    private readonly hidesHud: boolean,
  ) {
    super();
    this.addUrl(`resui/Interface/${scene}.json`);
  }

  override onViewAdd() {
    super.onViewAdd();
    this.giveBack = holdPause();
    if (this.hidesHud) E.event(Rezirevaro.Evt.SHOW_COMBAT_AND_SMALLMAP, this, [false]);
  }

  override onViewRemove() {
    super.onViewRemove();
    if (this.hidesHud) E.event(Rezirevaro.Evt.SHOW_COMBAT_AND_SMALLMAP, this, [true]);
    this.giveBack?.();
  }
}
