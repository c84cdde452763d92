/*
 * Fills the quest list of the combat view with records of four guide types, and turns in the ones
 * that can be finished while it filters them. `begin` starts afresh for a world, and `refresh`
 * does the work and may be called again at any time. The lookup is asynchronous, so its answer
 * counts only if no newer refresh has started. The list then draws its cells through `show`.
 */
import { GG } from "../../../common/GameGlobal.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { HtmlText } from "../../../engine/controls/HtmlText.ts";
import { Image } from "../../../engine/controls/Image.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { GuideDatas } from "../../../model/quest/questRecords.ts";
import { GuideType } from "../../../model/quest/questTypes.ts";
import type { CombatUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { current } from "../../../world/current.ts";
import { WorldType } from "../../../world/WorldType.ts";
import { ExperiencedMgr } from "../../quests/log/ExperiencedMgr.ts";

const { StoryTrunk, StoryBranch, StoryLoopFirst, StoryLoop } = GuideType;
const COMPLETED = 1;
const WIDTH = 200;
const MARK = "res/rezirevaro/combat/img_tipItem.png";
const MARK_WIDTH = 16;

/** The quests of the story that the player follows in this stage. What is done is handed in at once. */
export class ChapterGuides {
  /** Handed in from this world. */
  private readonly done = new Set<number>();
  /**
   * Number of the latest refresh. A call that finds another number here after its wait gives way
   * to the newer one.
   */
  private refreshes = 0;
  /** Developers want to see the world without it. */
  isHidden = false;

  constructor(private readonly view: CombatUI) {
    const { list_chapterGuide: list } = view;
    list.renderHandler = (cell: Label, i) => this.show(cell, list.array[i]);
  }

  begin() {
    this.done.clear();
    // Hidden until the lookup has answered. In a world of another type `refresh` returns early and
    // it stays hidden.
    this.view.img_guideContainer.visible = false;
    void this.refresh();
  }

  async refresh() {
    if (current.type !== WorldType.Rezirevaro) return;
    const refresh = ++this.refreshes;
    const quests = ExperiencedMgr.inst;
    const records = await quests.getExperiencedByType(StoryTrunk, StoryBranch, StoryLoopFirst, StoryLoop);
    if (refresh !== this.refreshes || this.view.destroyed || current.type !== WorldType.Rezirevaro) return;
    // Ids in `done` drop out before `handIn` is asked, so a quest that the records still list is
    // not finished twice in one world.
    const open = records.filter(({ guideId }) => !this.done.has(guideId) && !this.handIn(guideId));
    this.view.list_chapterGuide.array = open;
    this.view.img_guideContainer.visible = open.length > 0 && !this.isHidden;
  }

  private handIn(id: number): boolean {
    if (!ExperiencedMgr.inst.onCheckExperCanFinish(id)) return false;
    // Marked before the manager is told: should finishing set off another refresh, that one
    // already skips this id.
    this.done.add(id);
    ExperiencedMgr.inst.finishExperienced_guide(id);
    RV.UI.open(UI.UICtrlEnum.TaskTipCtrl, null, [COMPLETED, id]);
    return true;
  }

  private show(cell: Label, { guideId }: GuideDatas) {
    cell.text = "";
    // A cell can be drawn again for another quest, so its former text and mark have to go first.
    cell.destroyChildren();
    const text = cell.addChild(new HtmlText());
    text.width = WIDTH;
    Object.assign(text.style, { fontSize: 18, color: GG.Setting.COLOR_WHITE, stroke: 3, strokeColor: "#12242c" });
    text.innerHTML = DBC.guide.get(guideId)?.desc ?? "";
    const mark = cell.addChild(new Image());
    mark.skin = MARK;
    mark.pos(-MARK_WIDTH, 1);
  }
}
