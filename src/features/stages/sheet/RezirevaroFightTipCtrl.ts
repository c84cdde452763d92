/*
 * A small window that names a stage and, at the press of its button, asks the player's model
 * whether it can be fought. A refusal is told and leaves the window open; otherwise it closes and
 * calls the function that its opener has passed along.
 */
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import { FightTipUI } from "../../../ui/resui/Interface/rezirevaro.ts";

const { RezirevaroFightTipCtrl: ID } = UI.UICtrlEnum;

export class RezirevaroFightTipView extends FightTipUI {}

/** Tells whether the stage behind a gate can be fought. */
@BaseUiCtrl.bindView(RezirevaroFightTipView, ID)
export class RezirevaroFightTipCtrl extends BaseUiCtrl<RezirevaroFightTipView, "RezirevaroFightTipCtrl"> {
  constructor() {
    super();
    this.uienum = UI.MainEm.POP;
    this.addUrl("resui/Interface/rezirevaro/FightTip.json");
  }

  private get map() {
    // Looked up from the parameters at each reading, so nothing has to be kept in step. Without a
    // row the texts stay unset and the button does nothing.
    return DBC.storyInstance.get(this.params?.[0].stroyId ?? 0);
  }

  override create() {
    super.create();
    this.view!.btn_fight.on("click", this.ask, this);
  }

  override onViewReady() {
    super.onViewReady();
    if (!this.map) return;
    this.view!.text_chapter.text = this.params![0].chapterName;
    this.view!.text_name.text = `第${this.map.mapId}图`;
  }

  private ask() {
    if (!this.map) return;
    const [ok, code] = NetMgr.inst.player.storyInstance.canFight(LevelDifficulty.Easy, this.map.id);
    if (!ok) return tellRefusal(code);
    // The callback is taken out before the window closes, so it doesn't depend on what closing
    // does to the parameters.
    const { fight } = this.params![0];
    RV.UI.close(ID);
    fight?.();
  }
}
