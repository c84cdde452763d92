/*
 * A small menu that deletes, copies or pastes all commands of the actor given by `tid`. Its
 * buttons work on the panel's shared data, so what is copied in one menu can be pasted from
 * another actor's. It closes after each action, or at a press outside it.
 */
import { clock } from "../../../engine/Clock.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { EditFrameSelectPopUI } from "../../../ui/resui/Interface/editGameStory.ts";
import { PopNotice } from "../PopNotice.ts";
import { UIMgr } from "../UIMgr.ts";
import type { EditTimeLinePanelCtrl } from "./EditTimeLinePanelCtrl.ts";

/** What can be done with all commands of an actor. */
export class EditFrameSelectPopView extends EditFrameSelectPopUI {
  constructor(
    private readonly panel: EditTimeLinePanelCtrl,
    private readonly tid: number,
    x: number,
    y: number,
  ) {
    super();
    this.btn_delet.on("click", this.onDeleteClickHandler, this);
    this.btn_copy.on("click", this.onCopyClickHandler, this);
    this.btn_paste.on("click", this.onPasteClickHandler, this);
    this.btn_paste.visible = panel.data.tempCopyOneActorData !== undefined;
    // Cuts the menu off where the hidden button begins, so no gap remains at the bottom.
    if (!this.btn_paste.visible) this.height = this.btn_paste.y;
    // Centres the menu above the given point, so it needs the final height: 100 wide and 60 high
    // at 200,300 lands at 150,240.
    this.pos(x - this.width / 2, y - this.height);
  }

  protected override onEnable() {
    super.onEnable();
    // Not at the press that opens it.
    clock.endOfFrame(this, () => {
      for (const press of ["down", "rightDown"]) stage.on(press, this.closeOutside, this);
    });
  }

  protected override onDisable() {
    super.onDisable();
    for (const press of ["down", "rightDown"]) stage.off(press, this.closeOutside, this);
  }

  private closeOutside({ target }: Touch) {
    // Presses inside leave the menu open, so that its buttons still get their clicks.
    if (!this.contains(target)) this.close();
  }

  private close() {
    UIMgr.closeUI(EditFrameSelectPopView);
  }

  private onDeleteClickHandler() {
    const { data, owner } = this.panel;
    data.deleteAllObjCMDs(this.tid);
    PopNotice("删除完成");
    // The open form might show one of the commands just deleted.
    owner.closeForm();
    this.close();
  }

  private onCopyClickHandler() {
    const { data } = this.panel;
    data.tempCopyOneActorData = data.getCMDByTid(this.tid);
    PopNotice("复制完成");
    this.close();
  }

  private onPasteClickHandler() {
    const { data } = this.panel;
    // The data exists here because the button is visible only if something was copied before the
    // menu was built.
    data.saveNewCMD(...data.tempCopyOneActorData!.map((command) => data.fitted(command, this.tid)));
    PopNotice("粘贴完成");
    this.close();
  }
}
