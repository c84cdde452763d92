import { E } from "../../common/E.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { RV } from "../../common/RV.ts";
import { clock } from "../../engine/Clock.ts";
import type { View } from "../../engine/controls/View.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { wasSeen } from "../../ui/wasSeen.ts";
import { holdPause } from "../../world/flow/worlds.ts";

/** A moment of the story that fills the screen until a tap. The world waits for it. */
export abstract class MomentCtrl<V extends View, Id extends string = string> extends BaseUiCtrl<V, Id> {
  private giveBack?: () => void;
  private shownAt = 0;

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

  override onViewReady() {
    super.onViewReady();
    this.shownAt = clock.realTime;
  }

  /** Who fights taps all the time. */
  protected leave() {
    if (wasSeen(this.shownAt)) RV.UI.close(this.constructor as new () => this);
  }

  override onViewRemove() {
    super.onViewRemove();
    if (this.hidesHud) E.event(Rezirevaro.Evt.SHOW_COMBAT_AND_SMALLMAP, this, [true]);
    this.giveBack?.();
  }
}
