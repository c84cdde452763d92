/*
 * Shows one newly learnt skill or move and closes on a click, telling others where its icon stood.
 * The parameters hold a kind and a value: the kind picks which of two methods fills the view, and
 * the value is a skill id for one and a button number for the other. On leaving, the same pair
 * goes out in an event together with the icon's position on the stage.
 */
import { E } from "../../../common/E.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { Skill } from "../../../common/names/Skill.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { SkillType } from "../../../model/hero/SkillType.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { GetSkillUI } from "../../../ui/resui/Interface/hero.ts";
import { wasSeen } from "../../../ui/wasSeen.ts";
import { getSkillDesc } from "../skillDesc.ts";

const { SkillShowType, HandCtrlShowBtn } = Skill;

export class GetSkillView extends GetSkillUI {}

/** Presents a skill, or a way to move, that has just been learnt. Opened with `SkillShowType` and what it is. */
@BaseUiCtrl.bindView(GetSkillView, UI.UICtrlEnum.GetSkillCtrl)
export class GetSkillCtrl extends BaseUiCtrl<GetSkillView, "GetSkillCtrl"> {
  /**
   * Set when the view is ready; a click counts only once `wasSeen` accepts this time.
   */
  private shownAt = 0;

  constructor() {
    super();
    this.addUrl("resui/Interface/hero/GetSkill.json");
    this.addUrl("res/atlas/res/handCtrl.atlas");
  }

  override create() {
    super.create();
    this.view!.icon.control.isShowTip = false;
    this.view!.on("click", this.leave, this);
  }

  override onViewReady() {
    super.onViewReady();
    this.shownAt = clock.realTime;
    const [kind, value] = this.params!;
    const view = this.view!;
    view.img_skillTypeBg.visible = false;
    if (kind === SkillShowType.SKill) this.showSkill(value);
    else this.showMove(value);
    view.icon.control.setName("");
    // Must follow the filling above, since the height is taken from the text that was just set.
    view.rich_skillDesc.height = view.rich_skillDesc.contentHeight;
  }

  /**
   * A skill without a row counts as General. The badge shows from Ultimate upwards, and its
   * picture is chosen by the number of the type.
   */
  private showSkill(id: number) {
    const view = this.view!;
    const type = DBC.skill.get(id)?.skillType ?? SkillType.General;
    view.img_skillTypeBg.visible = type >= SkillType.Ultimate;
    if (type >= SkillType.Ultimate) view.img_skillType.skin = `res/skill/img_getSkill${type}.png`;
    view.icon.control.setData(UI.Icon.Em.Skill, id, undefined, [true]);
    view.lab_name.text = DBC.skillClient.get(id)?.name ?? "";
    // The skill has just been learnt, so its values are those of level 1.
    view.rich_skillDesc.innerHTML = getSkillDesc(id, 1) ?? "";
  }

  /**
   * Moves count from 1 while the lists of names and texts count from 0, so move 1 reads entry 0.
   */
  private showMove(move: Skill.HandCtrlShowBtn) {
    const view = this.view!;
    const { HANDCTRL_JUMP_AND_DASH_NAME: names, HANDCTRL_JUMP_AND_DASH_DESC: texts } = GG.Setting;
    view.icon.control.setIcon(move === HandCtrlShowBtn.Jump ? "res/handCtrl/jump" : "res/handCtrl/dash");
    view.icon.control.setQualityBg("res/common2/kuang_skill1");
    view.lab_name.text = names[move - 1];
    view.rich_skillDesc.innerHTML = texts[move - 1];
  }

  /** The icon flies on to its button, where there is one. */
  private leave() {
    if (!wasSeen(this.shownAt)) return;
    const [kind, value] = this.params!;
    const { icon } = this.view!;
    // The position is taken while the screen is still open, because the event goes out only after
    // it has closed.
    const point = icon.toStage(0, 0);
    RV.UI.close(GetSkillCtrl);
    E.event(Rezirevaro.Evt.SKILL_ICON_FLY_TO_TARGET_POINT, this, [kind, value, point]);
  }
}
