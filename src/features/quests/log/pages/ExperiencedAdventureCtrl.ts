/*
 * Shows the main and experience quests together with the player's place on the track of adventure
 * points. The level from the track picks the row that badge, progress bar and reward texts are
 * drawn from. The unlock button takes one of three ways: a plain stage is finished directly, one
 * that brings a companion either opens the vocation screen or creates the hero first and then
 * finishes the stage.
 */
import { Guide } from "../../../../common/names/Guide.ts";
import { UI } from "../../../../common/names/UI.ts";
import { RV } from "../../../../common/RV.ts";
import { DBC } from "../../../../config/DBC.ts";
import type { Node } from "../../../../engine/Node.ts";
import { HeroSexEnum } from "../../../../model/hero/HeroSexEnum.ts";
import { bringsCompanion } from "../../../../model/quest/companions.ts";
import { ExperienceRewardType, GuideType } from "../../../../model/quest/questTypes.ts";
import { NetMgr } from "../../../../net/NetMgr.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { oneAtATime } from "../../../../ui/oneAtATime.ts";
import { openScreen } from "../../../../ui/openScreen.ts";
import { RedRefreshMgr } from "../../../../ui/red/RedRefreshMgr.ts";
import { ask } from "../../../../ui/refusal.ts";
import { ExperiencedAdventureInfosUI } from "../../../../ui/resui/Interface/guide.ts";
import { portraitUrl } from "../../portraits.ts";
import { getExperiencedByType } from "../lists.ts";
import { guide } from "../records.ts";
import { checkExperPointCanDraw, finishExperiencedPoint, getCurExperPointLv } from "../track.ts";
import { ExperiencedTaskItemView } from "./rows.ts";
import { TaskPageCtrl } from "./TaskPageCtrl.ts";

const BADGES = [1, 2, 3, 4, 5, 6];
const GAP = 7;

export class ExperiencedAdventureView extends ExperiencedAdventureInfosUI {}

/** The quests of the adventure, whose points bring companions and gifts. */
@BaseUiCtrl.bindView(ExperiencedAdventureView, UI.UICtrlEnum.ExperiencedAdventureCtrl)
export class ExperiencedAdventureCtrl extends TaskPageCtrl<ExperiencedAdventureView> {
  protected readonly rowClass = ExperiencedTaskItemView;
  protected readonly records = () => getExperiencedByType(GuideType.Main, GuideType.Experience);

  constructor() {
    super("Interface/guide/ExperiencedAdventureInfos", "Interface/guide/ExperiencedTaskItem");
  }

  override create() {
    super.create();
    this.view!.btn_unlock.on("click", this.unlock, this);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.hear(Guide.Evt.GUIDE_EXPPOINT_GET_REFRESH, this.showRest);
    // Drawn at once, since the track needs nothing from the list of quests.
    this.showRest();
  }

  protected override showRest() {
    const view = this.view!;
    const level = getCurExperPointLv();
    const next = DBC.experiencePoints.get(level);
    // Past the last stage there is no next row, so the one before it stays on show. Code that must
    // apply to a real next stage uses next instead.
    const row = next ?? DBC.experiencePoints.get(level - 1);
    view.btn_unlock.visible = checkExperPointCanDraw();
    for (const badge of BADGES) {
      // One badge at most is visible: level 3 shows badge 3, and level 8 is held to badge 6, the
      // last there is.
      view.node<Node>(`box_pointReward${badge}`)!.visible = badge === Math.min(level, BADGES.length);
    }
    // The maximum shown is at least 6 and grows with the level: level 4 gives 6, level 8 gives 8.
    for (const label of [view.lab_maxLv1, view.lab_maxLv2]) label.text = `${Math.max(level, BADGES.length)}`;
    if (!row) return;
    const { experiencePoint } = guide();
    const { lab_curExperiencedValue: now, lab_totalExperiencedValue: total } = view;
    now.text = `${experiencePoint}`;
    total.text = `/${row.experiencePoint}`;
    // The texts stand in a row, so the position depends on the width of the number just set;
    // setting the text later would leave a wrong gap.
    total.x = now.x + now.textWidth + 2;
    // Points may exceed what the stage asks for, so 30 of 20 fills the bar to 1, while 5 of 20
    // gives 0.25.
    view.progressBar_experiencedValue.value = Math.min(1, experiencePoint / row.experiencePoint);

    const { lab_pointDesc, lab_nameBlack, lab_nameWhite, lab_desc1 } = view;
    // The same name is written twice, the black one a pixel further right, which makes it a shadow
    // of the white.
    for (const [i, label] of [lab_nameWhite, lab_nameBlack].entries()) {
      label.text = row.name;
      label.x = lab_pointDesc.x + lab_pointDesc.textWidth + GAP + i;
    }
    lab_desc1.text = row.desc1;
    lab_desc1.x = lab_nameWhite.x + lab_nameWhite.textWidth + GAP;
    if (next?.type === ExperienceRewardType.UnlockHero) {
      view.img_hero.skin = portraitUrl(`exp_hero_${next.typeParam}`);
    }
  }

  /**
   * Level and row are read at the tap, not taken from what was last drawn.
   */
  @oneAtATime
  private async unlock() {
    const level = getCurExperPointLv();
    const row = DBC.experiencePoints.get(level);
    if (!row) return;
    if (!bringsCompanion(NetMgr.inst.player, row)) return finishExperiencedPoint(level);
    if (row.type === ExperienceRewardType.UnlockHeroByUI) {
      if (RV.UI.getClassByName(UI.UICtrlEnum.VocationSelectCtrl)) RV.UI.closeAll();
      return openScreen(UI.UICtrlEnum.VocationSelectCtrl);
    }
    RV.UI.closeAll();
    const sex = DBC.heroVocation.get(row.typeParam)?.sex ? HeroSexEnum.Male : HeroSexEnum.None;
    // If the server refuses the hero, the stage stays unfinished and can be tried again.
    if (!(await ask(NetMgr.inst.rpc.hero.createHero(row.typeParam, sex)))) return;
    RedRefreshMgr.inst.init();
    // Check and level are both read again, because the player's state may have changed while the
    // hero was being created.
    if (checkExperPointCanDraw()) await finishExperiencedPoint(getCurExperPointLv());
  }
}
