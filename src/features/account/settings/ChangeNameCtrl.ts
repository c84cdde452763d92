/*
 * Takes a new name from an input field and asks the server to accept it. On success it announces
 * the change by event and closes; on a refusal the screen stays open with the typed text, so the
 * player can alter it.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { playerName } from "../../../model/player/playerName.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../ui/oneAtATime.ts";
import { ask } from "../../../ui/refusal.ts";
import { ChangeNameUI } from "../../../ui/resui/Interface/setting.ts";

export class ChangeNameView extends ChangeNameUI {}

/** Gives the player another name. The server alone knows which ones are free. */
@BaseUiCtrl.bindView(ChangeNameView, UI.UICtrlEnum.ChangeNameCtrl)
export class ChangeNameCtrl extends BaseUiCtrl<ChangeNameView> {
  constructor() {
    super();
    this.addUrl("res/atlas/res/comp.atlas");
    this.addUrl("resui/Interface/setting/ChangeName.json");
  }

  override create() {
    super.create();
    const { btn_cancel, btn_close, btn_sure } = this.view!;
    for (const button of [btn_cancel, btn_close]) button.on("click", () => RV.UI.close(ChangeNameCtrl));
    btn_sure.on("click", this.rename, this);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { input_name } = this.view!;
    // Clears what was typed on an earlier visit. The present name appears as the prompt, so it
    // isn't part of `text`, and pressing the button without typing counts as empty.
    input_name.text = "";
    input_name.prompt = playerName();
  }

  /**
   * The method waits for the server, and presses during that time would otherwise send the name
   * again.
   */
  @oneAtATime
  private async rename() {
    const { text } = this.view!.input_name;
    if (!text) return E.event(Evt.TIP_NOTICE, this, ["名字不可为空"]);
    if (!(await ask(NetMgr.inst.rpc.player.changeName(text)))) return;
    // Sent after the server has agreed, so listeners never announce a name that was refused.
    E.event(Rezirevaro.Evt.SET_PLAYER_NAME, this);
    RV.UI.close(ChangeNameCtrl);
  }
}
