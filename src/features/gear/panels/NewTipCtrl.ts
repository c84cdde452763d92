import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Artifact } from "../../../common/names/Artifact.ts";
import { Equip } from "../../../common/names/Equip.ts";
import { UI } from "../../../common/names/UI.ts";
import { dialogs } from "../../../engine/controls/Dialog.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { NewTipUI } from "../../../ui/resui/Common/Tip.ts";
import { isIn, PanelHost } from "./PanelHost.ts";

/** Each answers with the view of a screen that works on what the panels show, while it is open. */
const PARTNERS = [
  Artifact.Evt.GET_LEVEL_UP_VIEW,
  Artifact.Evt.GET_STAR_UP_VIEW,
  Equip.Evt.GET_EQUIP_LEVEL_UP_VIEW,
  Evt.GET_EQUIP_BAG_VIEW,
] as const;

export class NewTipView extends NewTipUI {}

/** The panels of the role screen. They stay while the player works in the screens beside them. */
@BaseUiCtrl.bindView(NewTipView, UI.UICtrlEnum.NewTipCtrl)
export class NewTipCtrl extends PanelHost<NewTipView> {
  constructor() {
    super(Evt.UI_NEW_TIP_CLOSE, "resui/Common/Tip/NewTip.json");
    E.on(Evt.UI_NEW_TIP_SHOW, this, this.show);
    E.on(Evt.UI_NEW_TIP_SHOW2, this, this.showSecond);
  }

  protected get buttonsOf() {
    return this.panels[1] ? 1 : 0;
  }

  protected onStageClick(touch: Touch) {
    if (this.isGuided || this.isOnPanel(touch) || this.isCovered) return;
    const isAtWork = PARTNERS.some((query) => {
      const partner = E.get(query, this);
      return partner && isIn(partner, touch);
    });
    if (!isAtWork) this.close();
  }

  /** A question or a choice stands above the screen and its panels. What is pressed there isn't beside them. */
  private get isCovered(): boolean {
    return this.view!.parent !== stage && dialogs.open.length > 0;
  }
}
