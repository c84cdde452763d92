import { UI } from "../../../common/names/UI.ts";
import type { View } from "../../../engine/controls/View.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { holdPause } from "../../../world/flow/worlds.ts";

/** Marks a moment of a fight for a short while and closes by itself. */
export abstract class BannerCtrl<V extends View, Id extends string = string> extends BaseUiCtrl<V, Id> {
  private goOn?: () => void;

  constructor(
    scene: string,
    /** Whether the fight stands still meanwhile. */
    private readonly holds: boolean,
  ) {
    super();
    this.uienum = UI.MainEm.TIP;
    this.addUrl(`resui/${scene}.json`);
  }

  override onViewAdd() {
    super.onViewAdd();
    if (this.holds) this.goOn = holdPause();
  }

  override onViewRemove() {
    super.onViewRemove();
    this.goOn?.();
  }
}
