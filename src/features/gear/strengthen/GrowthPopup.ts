import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import type { View } from "../../../engine/controls/View.ts";
import { stage } from "../../../engine/Stage.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import type { TipEm } from "../../../ui/tip/TipEm.ts";

const RIGHT = 2;

/** A popup in which something grows. The panel of the thing stands beside it and tells what that brings; they close together. */
export abstract class GrowthPopup<V extends View, Id extends string = string> extends BaseUiCtrl<V, Id> {
  constructor(scene: string) {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl(scene);
  }

  override create() {
    super.create();
    const view = this.view!;
    view.size(stage.width, stage.height);
    // Whoever taps beside it taps what lies below.
    view.mouseThrough = true;
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Evt.UI_NEW_TIP_CLOSE, () => RV.UI.close(this.ctrlEnum));
  }

  override onViewRemove() {
    RV.UI.close(UI.UICtrlEnum.SuccessCommonEffCtrl);
    super.onViewRemove();
  }

  protected showPanel(kind: TipEm, args: unknown[]) {
    const box = E.get(Role.Evt.GET_MAINVIEW_INFOS_CONTAINER, this);
    E.event(Evt.UI_NEW_TIP_SHOW, this, [kind, args, RIGHT, box]);
  }
}
