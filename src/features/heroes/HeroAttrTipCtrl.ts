import { UI } from "../../common/names/UI.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { HeroAttrTipUI } from "../../ui/resui/Interface/hero.ts";

export class HeroAttrTipView extends HeroAttrTipUI {}

/** A line of text beside what it explains. Opened with the text and its place and width in the parent. */
@BaseUiCtrl.bindView(HeroAttrTipView, UI.UICtrlEnum.HeroAttrTipCtrl)
export class HeroAttrTipCtrl extends BaseUiCtrl<HeroAttrTipView, "HeroAttrTipCtrl"> {
  constructor() {
    super();
    this.uienum = UI.MainEm.TIP;
    this.addUrl("resui/Interface/hero/HeroAttrTip.json");
  }

  override onViewReady() {
    super.onViewReady();
    const [text, { x, y, width }] = this.params!;
    const view = this.view!;
    view.label_content.text = text;
    view.width = width;
    view.pos(x, y);
  }
}
