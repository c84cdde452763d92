/*
 * Lists the rows of the experience point table, each with a picture, its points and a lock. The
 * locks are worked out from the player's record as the cells are filled.
 */
import { UI } from "../../../../common/names/UI.ts";
import { resPaths } from "../../../../common/resPaths.ts";
import { DBC } from "../../../../config/DBC.ts";
import type { ExtRow } from "../../../../config/rows.ts";
import { ExperienceRewardType } from "../../../../model/quest/questTypes.ts";
import { BaseUiCtrl } from "../../../../ui/BaseUiCtrl.ts";
import { GuideRewardItemUI, GuideRewardUI } from "../../../../ui/resui/Interface/guide.ts";
import { guide } from "../records.ts";

const GIFT = `${resPaths.RES_FUNC_PATH}star.png`;

/** A stage of the experience track: whom or what it brings, and for how many points. */
export class GuideRewardItemView extends GuideRewardItemUI {
  setData({ id, type, typeParam, experiencePoint }: ExtRow<"experiencePoints">) {
    // Only in rows of this type is typeParam looked up as a hero. Other rows, and a hero missing
    // from the table, get the star.
    const hero = type === ExperienceRewardType.UnlockHero ? DBC.heroVocation.get(typeParam) : undefined;
    this.img_head.skin = hero ? `${resPaths.RES_HEAD_PATH}${hero.icon}.png` : GIFT;
    // With 50 points a stage at 80 is locked and one at 50 is not. A stage whose reward has been
    // taken shows no lock, whatever the points.
    this.img_lock.visible = guide().experiencePoint < experiencePoint && !guide().isExperienceRewardGetted(id);
    this.lab_count.text = `${experiencePoint}`;
  }
}

export class GuideRewardView extends GuideRewardUI {}

@BaseUiCtrl.bindView(GuideRewardView, UI.UICtrlEnum.GuideRewardCtrl)
export class GuideRewardCtrl extends BaseUiCtrl<GuideRewardView> {
  constructor() {
    super();
    for (const scene of ["GuideReward", "GuideRewardItem"]) this.addUrl(`resui/Interface/guide/${scene}.json`);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const { list_reward: list } = this.view!;
    list.itemRender = GuideRewardItemView;
    list.renderHandler = (cell: GuideRewardItemView, i) => cell.setData(list.array[i]);
    list.array = DBC.experiencePoints.rows();
  }
}
