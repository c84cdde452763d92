/*
 * A cell for one reward: an icon, a caption that tells what it is paid for, and a mark once it has
 * been received. The view makes its own control, and a list hands the data to setData.
 */
import { UI } from "../../../common/names/UI.ts";
import { Lang } from "../../../config/DB.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { ChapterRewardItemUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import type { StageReward } from "./stageSheet.ts";

/**
 * A single star goes before the other marks, so starNumber 2 gives "2" and the words for star and
 * reward. Plain loot has no mark and gets an empty caption, which hides the ground behind the
 * name.
 */
const captionOf = ({ isFirst, isAllStars, starNumber }: StageReward): string => {
  if (starNumber) return `${starNumber}${Lang("star")}${Lang("reward")}`;
  if (isFirst) return Lang("first_pass");
  return isAllStars ? Lang("all_star") : "";
};

export class ChapterRewardItemCtrl extends CellCtrl<ChapterRewardItemView> {
  setData(reward?: StageReward) {
    if (!reward) return;
    const { iconView, img_received, img_nameBg, label_name } = this.view!;
    const { type, cid, num, star, level } = reward;
    iconView.control.setData(type, cid, num, type === UI.Icon.Em.Artifact ? { cid, star, level } : undefined);
    iconView.control.setName("");
    // This follows setData, which was given the number; a single piece shows no count.
    if (num <= 1) iconView.control.setCount("");
    label_name.text = captionOf(reward);
    img_nameBg.visible = label_name.text !== "";
    img_received.visible = !!reward.isReceived;
  }
}

/** Something that a stage pays, with what it is paid for. */
export class ChapterRewardItemView extends ChapterRewardItemUI {
  override control = new ChapterRewardItemCtrl(this);
}
