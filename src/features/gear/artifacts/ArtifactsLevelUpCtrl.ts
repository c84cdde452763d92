/*
 * Supplies StrengthenPopup with what is particular to a worn artifact: its level, the levels still
 * open, the check, the cost, the panel and the request. All of these read the one artifact field,
 * which is set when the view is ready and again whenever udpateData brings another artifact. A
 * granted request is followed by two events, so that other screens can show the new state.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Artifact } from "../../../common/names/Artifact.ts";
import { UI } from "../../../common/names/UI.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { MAX_TIMES } from "../../../model/util/mostTimes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { ask } from "../../../ui/refusal.ts";
import { ArtifactsLevelUpUI } from "../../../ui/resui/Interface/artifacts.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { StrengthenPopup } from "../strengthen/StrengthenPopup.ts";
import { getArtifactsSlot } from "./worn.ts";

/** The panel then leaves out its own way to here. */
const FROM_HERE = 1;

export class ArtifactsLevelUpView extends ArtifactsLevelUpUI {}

/** Strengthens an artifact that a hero wears. Opened with the artifact. */
@BaseUiCtrl.bindView(ArtifactsLevelUpView, UI.UICtrlEnum.ArtifactsLevelUpCtrl)
export class ArtifactsLevelUpCtrl extends StrengthenPopup<ArtifactsLevelUpView, "ArtifactsLevelUpCtrl"> {
  private artifact!: Artifacts;

  constructor() {
    super("resui/Interface/artifacts/ArtifactsLevelUp.json");
  }

  override create() {
    super.create();
    this.view!.btn_year.on("click", this.showMastery, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    // Answers whoever asks for the popup's main box, with undefined while there is no view.
    this.hear(Artifact.Evt.GET_LEVEL_UP_VIEW, () => this.view?.box_main);
  }

  override onViewReady() {
    super.onViewReady();
    this.udpateData(this.params![0]);
  }

  /** Goes on with another artifact. */
  udpateData(artifact: Artifacts) {
    // The getters read this field, so it is set before retarget.
    this.artifact = artifact;
    this.retarget();
  }

  private get hero() {
    return this.artifact.getEquipHero();
  }

  protected get level() {
    return this.artifact.level;
  }

  protected get levelsLeft() {
    // Limited by MAX_TIMES, by the artifact's own cap and by the level rows that exist. At level
    // 18 with a cap of 20, most is 2 if MAX_TIMES allows it; if getLevelCfg(2) finds nothing, the
    // loop stops at 1. Without a configuration the result is 0.
    const most = Math.min(MAX_TIMES, (this.artifact.getCfg()?.maxLevelup ?? 0) - this.level);
    let left = 0;
    while (left < most && this.artifact.getLevelCfg(left + 1)) left++;
    return left;
  }

  protected check(times: number) {
    return this.artifact.canLevelup(times);
  }

  protected costOf(times: number) {
    return this.artifact.getLevelupCost(times);
  }

  protected panelFor(times: number): [TipEm, unknown[]] {
    const { artifact } = this;
    return [TipEm.ArtifactsTip, [artifact, UI.TipBtnsEm.Instead, undefined, FROM_HERE, false, times > 0, times]];
  }

  protected async levelUp(times: number) {
    const { uid } = this.hero!;
    // The request names hero and slot, not the artifact, so the artifact must still be worn at
    // this point.
    const asked = await ask(NetMgr.inst.rpc.artifacts.levelup(uid, getArtifactsSlot(uid, this.artifact.uid)!, times));
    // After a refusal nothing is announced, and the caller gets undefined.
    if (!asked) return;
    E.event(Evt.ARTIFACTS_UPDATE_EQUIPED_CIDLIST, this);
    E.event(Artifact.Evt.REFRESH_MAIN_INFOS, this);
    return asked;
  }

  protected override refresh() {
    super.refresh();
    const { btn_strenthen, checkbox_ten } = this.view!;
    // The first entry of the answer is the verdict: for MAX_TIMES levels at once if the box is
    // ticked, for a single one otherwise.
    const [isReady] = this.check(checkbox_ten.selected ? MAX_TIMES : 1);
    btn_strenthen.childByName("sp_redPoint")!.visible = isReady;
  }

  private showMastery(touch: Touch) {
    touch.stop();
    const { hero } = this;
    // An artifact that nobody wears has no hero, and then no tip opens.
    if (hero) E.event(Evt.UI_SMALL_TIP_SHOW, this, [TipEm.MasterTip, [hero, UI.MasterTipsEm.ArtifactsLevel]]);
  }
}
