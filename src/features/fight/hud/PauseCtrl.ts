import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { clock } from "../../../engine/Clock.ts";
import { sound } from "../../../engine/sound/sound.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import { WorldBossMgr } from "../../../modes/bosses/WorldBossMgr.ts";
import { InstanceBattleDataMgr } from "../../../modes/chapter/InstanceBattleDataMgr.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { PauseUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { current } from "../../../world/current.ts";
import { isCovered } from "../../../world/flow/covers.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { HoldingCtrl, noteLastStage, runningFight } from "./HoldingCtrl.ts";

const { Evt: Fight } = Rezirevaro;

export class PauseView extends PauseUI {}

/** Everything stands still and is silent until the player goes on, or gives up. */
@BaseUiCtrl.bindView(PauseView, UI.UICtrlEnum.PauseCtrl)
export class PauseCtrl extends HoldingCtrl<PauseView> {
  private isStopped = false;

  constructor() {
    super();
    this.uienum = UI.MainEm.TIP;
    this.addUrl("resui/Interface/rezirevaro/Pause.json");
  }

  override create() {
    super.create();
    const { btn_continue, btn_continue2, btn_continue3, btn_reset, btn_exit3 } = this.view!;
    for (const button of [btn_continue, btn_continue2, btn_continue3]) button.on("click", this.goOn, this);
    btn_reset.on("click", this.reset, this);
    btn_exit3.on("click", this.exit, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Evt.UI_CUTSCENES, this.close);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { box_btnGroup1, box_btnGroup2, box_btnGroup3, ani1, ani2, ani3 } = this.view!;
    const groups = [box_btnGroup1, box_btnGroup2, box_btnGroup3];
    const motions = [ani1, ani2, ani3];
    const { choices } = this;
    for (const [i, group] of groups.entries()) group.visible = i === choices;
    motions[choices].once("complete", this.stopTime, this);
    motions[choices].play();
  }

  /** A novice can only go on, a stage can be given up, and a boss can be left. */
  private get choices(): 0 | 1 | 2 {
    const opening = GG.Setting.NOVICE_GUIDE_COMPLETE_CHAPTERID;
    if (NetMgr.inst.player.storyInstance.getStar(LevelDifficulty.Easy, opening) <= 0) return 1;
    return current.type === WorldType.Rezirevaro ? 0 : 2;
  }

  /**
   * The buttons have come up, for which they need the game's time. So does the way out of a fight that has ended meanwhile:
   * stopped then, it would never go on.
   */
  private stopTime() {
    if (isCovered()) return this.close();
    this.isStopped = clock.paused = sound.paused = true;
  }

  private close() {
    RV.UI.close(PauseCtrl);
  }

  private goOn() {
    this.close();
    E.event(Fight.UPDATE_BTN_STATE, this);
  }

  private reset() {
    this.close();
    InstanceBattleDataMgr.inst.clearData();
    E.event(Fight.SHOW_CLEARING_TIP, this);
  }

  private exit() {
    noteLastStage();
    const boss = runningFight()?.bossCid ?? 0;
    // The player goes, whatever the server says to it.
    if (current.type === WorldType.worldBoss) void WorldBossMgr.ins.leave(boss).catch(console.error);
    if (current.type === WorldType.bossLevel) void NetMgr.inst.rpc.storyBoss.leave(boss).catch(console.error);
    this.close();
    E.event(Fight.EXIT_CHANGE_UI, this);
  }

  override onViewRemove() {
    if (this.isStopped) this.isStopped = clock.paused = sound.paused = false;
    super.onViewRemove();
  }
}
