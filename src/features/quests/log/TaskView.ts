import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DB, Lang } from "../../../config/DB.ts";
import { registerClass } from "../../../engine/ClassRegistry.ts";
import type { Node } from "../../../engine/Node.ts";
import { TaskUI } from "../../../ui/resui/Interface/guide.ts";
import { getMainExperData } from "./lists.ts";
import { getCurExperPointLv } from "./track.ts";

/** As many digits as its picture has. */
const LEVELS = 6;

/** The way into the adventure log from other screens. While no main quest runs it tells what the next stage unlocks. */
export class TaskView extends TaskUI {
  /** Where the log opens. The screen that holds this one may say so. */
  parentNode?: Node = undefined;

  protected override createChildren() {
    super.createChildren();
    this.ani1.play(0, true);
    this.img_experienced.on("click", () => RV.UI.open(UI.UICtrlEnum.ExperiencedMainCtrl, this.parentNode));
    this.on("display", this.refresh, this);
  }

  private refresh() {
    const { img_experienced, lab_experiencedContent, fontClip_experLv } = this;
    img_experienced.visible = !getMainExperData();
    const level = getCurExperPointLv();
    const next = DB.ExperiencePointsJson.get(level);
    fontClip_experLv.value = `${Math.min(level, LEVELS)}`;
    lab_experiencedContent.text = next ? `${Lang("unlock")}${next.name}` : Lang("guide_main_guide");
  }
}

registerClass("game/interface/guide/view/TaskView.ts", TaskView);
