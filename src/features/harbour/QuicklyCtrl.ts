/*
 * Keeps one small notice in a layout: an icon, a button that may open a screen, and a number of
 * letters. A notice comes either from the SHOW_QUICKLY_POP event or from a look at the mail when
 * the view is added. Both ways go through show, which fills in the number later, once the server
 * has answered.
 */
import { GG } from "../../common/GameGlobal.ts";
import { UI } from "../../common/names/UI.ts";
import { UiIndex } from "../../common/names/UiIndex.ts";
import { resPaths } from "../../common/resPaths.ts";
import { DB } from "../../config/DB.ts";
import { MailState } from "../../net/answers.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { openScreen } from "../../ui/openScreen.ts";
import { PopUI, QuicklyUI } from "../../ui/resui/Common/QuicklyPop.ts";

export class QuicklyView extends QuicklyUI {}

/** Tells at the edge of the harbour that mail has come. */
@BaseUiCtrl.bindView(QuicklyView, UI.UICtrlEnum.QuicklyCtrl)
export class QuicklyCtrl extends BaseUiCtrl<QuicklyView> {
  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    for (const scene of ["Quickly", "Pop"]) this.addUrl(`resui/Common/QuicklyPop/${scene}.json`);
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(UiIndex.Evt.SHOW_QUICKLY_POP, this.show);
    void this.lookForMail();
  }

  /** Letters may have come while the player was elsewhere. */
  private async lookForMail() {
    const count = await countUnread();
    // The answer may come after the view has gone, or after an event has already put up a notice,
    // which then keeps its place.
    if (count > 0 && this.view?.layout.childCount === 0) {
      this.show(UiIndex.PopEm.EMAIL, true, UI.UICtrlEnum.EmailCtrl);
    }
  }

  /** There is room for one notice: the newest. */
  private show(kind: UiIndex.PopEm, isShown: boolean, screen?: string) {
    const { layout } = this.view!;
    layout.destroyChildren();
    layout.width = isShown ? GG.Setting.QUICKLY_POP_WIDTH : 0;
    if (!isShown) return;
    const notice = layout.addChild(new PopUI());
    notice.icon.skin = `${resPaths.RES_ICON_PATH}pop/${DB.QuicklyPopJson.get(kind)?.icon}.png`;
    notice.lab.text = "";
    notice.btn.on("click", () => screen && openScreen(screen));
    // A newer notice may have destroyed this one before the count arrives.
    void countUnread().then((count) => {
      if (!notice.destroyed) notice.lab.text = count > 0 ? String(count) : "";
    });
  }
}

/** The notice itself says enough when the server keeps silent. */
async function countUnread(): Promise<number> {
  // A failed call counts as an empty list, so callers get 0 and need no catch.
  const mails = await NetMgr.inst.rpc.mail.getInfo().catch(() => []);
  return mails.filter(({ state }) => state === MailState.Normal).length;
}
