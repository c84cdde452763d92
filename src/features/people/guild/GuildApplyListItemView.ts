/*
 * Shows one applicant in a list and reports the decision on him through onDeal, together with the
 * pid kept from the last fill.
 */
import { formatMillisecond3 } from "../../../common/StringUtil.ts";
import type { GuildApplicant } from "../../../net/answers.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { GuildApplyListItemUI } from "../../../ui/resui/Interface/guild.ts";

export class GuildApplyListItemCtrl extends CellCtrl<GuildApplyListItemView> {
  /**
   * Does nothing until the list's renderer puts its own function here. The buttons look it up at
   * the click, so a later replacement counts.
   */
  onDeal = (_pid: number, _isAgreed: boolean) => {};
  private pid = 0;

  constructor(view: GuildApplyListItemView) {
    super(view);
    view.btn_agree.on("click", () => this.onDeal(this.pid, true));
    view.btn_refuse.on("click", () => this.onDeal(this.pid, false));
  }

  setData({ pid, name, level, fight, time }: GuildApplicant) {
    const { lab_name, lab_level, lab_power, lab_applyTime } = this.view!;
    this.pid = pid;
    lab_name.text = name;
    lab_level.text = `${level}`;
    lab_power.text = `${fight}`;
    // A time that can't be formatted leaves the label empty.
    lab_applyTime.text = formatMillisecond3(time) ?? "";
  }
}

/** Somebody who would like to join. */
export class GuildApplyListItemView extends GuildApplyListItemUI {
  override control = new GuildApplyListItemCtrl(this);
}
