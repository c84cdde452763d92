/*
 * Draws one quest as a head: the picture of its giver, a mark, and one of three boxes chosen by
 * the state of the quest. A quest under way shows its description and counter through
 * showProgress, the other two states a fixed word. All boxes are hidden before one is shown, so a
 * cell can be given another quest.
 */
import { UI } from "../../../common/names/UI.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Box } from "../../../engine/controls/Box.ts";
import type { HtmlText } from "../../../engine/controls/HtmlText.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { GuideDatas } from "../../../model/quest/questRecords.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { NPCHeadIconUI } from "../../../ui/resui/Interface/npcTask.ts";
import { judgeNpcTaskState, markOf, ShowType } from "../log/people.ts";

const { NewTask, oldTask, completeTask } = ShowType;
/** Somebody from the village, for those without a picture. */
const NOBODY = "cunmin";

/**
 * Partial, because a quest under way has no word here and shows its progress instead.
 */
const STATES: Partial<Record<ShowType, string>> = { [NewTask]: "[未接取]", [completeTask]: "[已完成]" };

/** A quest with the one who gave it. */
export class NPCHeadIconCtrl extends CellCtrl<NPCHeadIconView> {
  setData(quest: GuideDatas) {
    const view = this.view!;
    const { npcId, mainline, name, desc, showRewardIcon } = DBC.guide.need(quest.guideId);
    const state = judgeNpcTaskState(quest);
    const npc = DBC.monster.get(npcId);
    // A giver without a head icon of his own gets the villager's; one without a row leaves the
    // picture as it is.
    if (npc) view.img_head.skin = `res/npcTask/${npc.npcTaskHeadIcon || NOBODY}.png`;
    view.img_state.skin = `${resPaths.RES_TASK_PATH}${markOf(quest)}.png`;

    const boxes = { [NewTask]: view.box_receive, [oldTask]: view.box_conduct, [completeTask]: view.box_complete };
    for (const box of Object.values(boxes)) box.visible = false;
    // The cast relies on the state being one of the three keys above.
    const box: Box = boxes[state as keyof typeof boxes];
    box.visible = true;
    box.childByName<Label>("text_name")!.text = `${mainline === 1 ? "[主线]" : "[支线]"}${name}`;
    if (state === oldTask) this.showProgress(box, quest, desc);
    else box.childByName<Label>("text_state")!.text = STATES[state]!;

    view.view_RewardIcon.visible = showRewardIcon > 0;
    if (showRewardIcon) view.view_RewardIcon.control.setData(UI.Icon.Em.Item, showRewardIcon);
  }

  private showProgress(box: Box, { guideComplete }: GuideDatas, desc: string) {
    const text = box.childByName<HtmlText>("text_task")!;
    const progress = box.childByName<Label>("text_progress")!;
    const { count = 0, total = 0 } = guideComplete[0]?.guideCompleteData[0] ?? {};
    text.innerHTML = desc;
    progress.text = `(${count}/${total})`;
    // The counter stands 6 pixels behind the text, but no further than the end of its field: 250
    // pixels of text in a field 200 wide at x 10 put it at 216.
    progress.x = text.x + Math.min(text.contentWidth, text.width) + 6;
  }
}

export class NPCHeadIconView extends NPCHeadIconUI {
  override control = new NPCHeadIconCtrl(this);
}
