/*
 * Fills a picture panel from one guide step: a picture and up to two pointers with captions.
 * NoviceGuideMgr opens it with the step as its parameter, and its look waits while the panel is
 * open, so the overlay comes only after the button has closed it.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { NoviceGuidePanelUI } from "../../../ui/resui/Interface/guide.ts";
import { current } from "../../../world/current.ts";

const GAP = 5;

/**
 * An empty pair leaves x undefined, which hides the pointer and skips its label. A pointer 40 high
 * puts the label at y -45.
 */
function point(pointer: Image, label: Label, [x, y]: readonly number[], text: string) {
  pointer.visible = x !== undefined;
  if (!pointer.visible) return;
  pointer.pos(x, y);
  label.text = text;
  label.y = -pointer.height - GAP;
}

export class NoviceGuidePanelView extends NoviceGuidePanelUI {}

/** Shows a picture of what comes next. The world stands still meanwhile. */
@BaseUiCtrl.bindView(NoviceGuidePanelView, UI.UICtrlEnum.NoviceGuidePanelCtrl)
export class NoviceGuidePanelCtrl extends BaseUiCtrl<NoviceGuidePanelView, "NoviceGuidePanelCtrl"> {
  private letGo?: () => void = undefined;

  constructor() {
    super();
    this.addUrl("resui/Interface/guide/NoviceGuidePanel.json");
    this.addUrl("res/atlas/res/guide/open.atlas");
  }

  override create() {
    super.create();
    this.view!.btn_sure.on("click", () => RV.UI.close(NoviceGuidePanelCtrl));
  }

  override onViewDisplay() {
    super.onViewDisplay();
    // Without a world letGo stays undefined, and onViewRemove has nothing to release.
    this.letGo = current.world?.hold();
    const [{ pic, longPoint, longDesc, shortPoint, shortDesc }] = this.params!;
    const { sp_bg, img_big, lab_big, img_small, lab_small } = this.view!;
    sp_bg.skin = `res/guide/open/${pic}.png`;
    point(img_big, lab_big, longPoint, longDesc);
    point(img_small, lab_small, shortPoint, shortDesc);
  }

  override onViewRemove() {
    super.onViewRemove();
    this.letGo?.();
    // Forgotten after the call, so that one hold isn't released twice.
    this.letGo = undefined;
  }
}
