/*
 * Shows a sheet with a skill's text at its present level and, for skills of a hero, at the next
 * one, placed beside the icon it belongs to. Opening and the show event both end in `show`, which
 * fills the texts, then stacks them and lastly places the sheet, since each step needs the sizes
 * set before. The parameters always hold the latest icon, which the stage listener uses to tell
 * which clicks leave the sheet open.
 */
import { Evt } from "../../../common/Evt.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { SkillHostType } from "../../../model/hero/SkillHostType.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { SkillTipUI } from "../../../ui/resui/Interface/tip.ts";
import { getSkillDesc } from "../skillDesc.ts";

const GAP = 10;
const LEFT_OF_ICON = 16;

export class SkillTipView extends SkillTipUI {}

/**
 * Explains a skill beside its icon, until something else is pressed. Opened with the icon, the skill's id and its level; the
 * event shows another one.
 */
@BaseUiCtrl.bindView(SkillTipView, UI.UICtrlEnum.SkillTipCtrl)
export class SkillTipCtrl extends BaseUiCtrl<SkillTipView, "SkillTipCtrl"> {
  constructor() {
    super();
    this.addUrl("resui/Interface/tip/SkillTip.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.icon_skill.control.isShowTip = false;
    // Keeps a click on the sheet from reaching the stage, where it would close the tip.
    view.img_bg.on("click", (touch: Touch) => touch.stop());
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Evt.UI_SKILL_TIP_SHOW, this.show);
    stage.on("click", this.onStageClick, this);
  }

  private onStageClick({ target }: Touch) {
    // A click on the icon being explained, or on something inside it, leaves the tip open.
    if (!this.params?.[0]?.contains(target)) RV.UI.close(SkillTipCtrl);
  }

  override onViewReady() {
    super.onViewReady();
    this.show(this.params ?? []);
  }

  private show(shown: [icon?: Node, id?: number, level?: number]) {
    const [icon, id = 0, level = 0] = shown;
    const view = this.view!;
    // Stored before the row is looked up, so that the stage listener already knows the new icon.
    this.params = shown;
    const row = DBC.skill.get(id);
    if (!row) return;
    view.icon_skill.control.setData(UI.Icon.Em.Skill, id);
    view.icon_skill.control.setName("");
    view.lab_skillName.text = DBC.skillClient.get(id)?.name ?? "";
    view.lab_lv.text = level ? level + Lang("level") : "";
    // At level 0 the first text says that the skill is not unlocked, and the next-level text
    // describes level 1.
    view.lab_skillDesc.innerHTML = level ? (getSkillDesc(id, level) ?? "") : "未解锁";
    const grows = row.skillHostType === SkillHostType.Hero;
    // Level rows are keyed by skill id times 1000 plus level: skill 1001 at level 2 looks for row
    // 1001003.
    const hasNext = DBC.skillLevel.get(id * 1000 + level + 1) !== undefined;
    view.img_nextLv.visible = view.lab_nextLv.visible = grows;
    view.lab_nextLv.innerHTML = hasNext ? (getSkillDesc(id, level + 1) ?? "") : "最大等级";
    this.arrange(grows);
    this.place(icon);
  }

  override onViewRemove() {
    // The stage outlives this view, so the listener has to be taken off by hand.
    stage.off("click" as string, this.onStageClick, this);
    super.onViewRemove();
  }

  /**
   * Stacks the parts by the real height of their texts: a description at 100 that is 40 high puts
   * the next-level picture at 150. The order matters, as each position builds on the one before.
   */
  private arrange(grows: boolean) {
    const { img_bg, lab_skillDesc, img_nextLv, lab_nextLv } = this.view!;
    const end = (text: typeof lab_skillDesc) => text.y + text.contentHeight + GAP;
    img_nextLv.y = end(lab_skillDesc);
    lab_nextLv.y = img_nextLv.y + img_nextLv.height + GAP;
    img_bg.height = GAP + (grows ? end(lab_nextLv) : end(lab_skillDesc));
  }

  /** Below an icon of the upper half, above one of the lower, and always within the screen. */
  private place(icon?: Node) {
    // Without an icon the sheet stays in the middle. With a view 1200 high, an icon 100 high and a
    // sheet of 300, an icon at 500 puts the sheet at 600, and one at 900 also puts it at 600,
    // ending where the icon begins.
    const { img_bg: sheet, width, height } = this.view!;
    let x = (width - sheet.width) / 2;
    let y = (height - sheet.height) / 2;
    if (icon) {
      const corner = icon.toStage(0, 0);
      x = corner.x - LEFT_OF_ICON;
      y = corner.y < height / 2 ? corner.y + icon.height : corner.y - sheet.height;
    }
    sheet.pos(within(x, width - sheet.width), within(y, height - sheet.height));
  }
}

/**
 * The lower bound wins: if the sheet is larger than the view, `most` is negative and the result is
 * 0.
 */
const within = (value: number, most: number) => Math.max(0, Math.min(value, most));
