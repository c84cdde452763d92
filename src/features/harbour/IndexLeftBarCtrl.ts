/*
 * Shows the current main quest, or what comes next when there is none, and the heads of people
 * with quests nearby. The quest is asked from ExperiencedMgr on each redraw and each press, so the
 * label and the action follow its latest state. Presses lead either to a talk or to wherever the
 * quest is carried on. Heads depend on the loaded world, and so are drawn on its event, or on
 * display if it is there already.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { ExperiencedTabEm, Guide } from "../../common/names/Guide.ts";
import { UI } from "../../common/names/UI.ts";
import { DB, Lang } from "../../config/DB.ts";
import { isDone } from "../../model/quest/questRecords.ts";
import { BaseUiCtrl } from "../../ui/BaseUiCtrl.ts";
import { openScreen } from "../../ui/openScreen.ts";
import { RedRefreshMgr } from "../../ui/red/RedRefreshMgr.ts";
import { LeftBarUI } from "../../ui/resui/Interface/index.ts";
import { current } from "../../world/current.ts";
import { canEnter, conditionOf } from "../maps/secretworlds/BigWorldItemView.ts";
import { walkToTalk } from "../quests/log/approach.ts";
import { ExperiencedMgr } from "../quests/log/ExperiencedMgr.ts";
import { jumbIsFirstTask } from "../quests/log/seen.ts";
import { GuideorTaskType, NPCHeadListView } from "../quests/talks/NPCHeadListView.ts";

const { UICtrlEnum } = UI;

/**
 * Its state stands for the whole button: openSecretWorlds asks about this world alone.
 */
const FIRST_WORLD = 1;

export class IndexLeftBarView extends LeftBarUI {}

/** What to do next. */
@BaseUiCtrl.bindView(IndexLeftBarView, UICtrlEnum.IndexLeftBarCtrl)
export class IndexLeftBarCtrl extends BaseUiCtrl<IndexLeftBarView> {
  /** Of a quest that isn't done yet. */
  private openColor = "";

  constructor() {
    super();
    this.uienum = UI.MainEm.NONE;
    this.addUrl("resui/Interface/index/LeftBar.json");
    for (const scene of ["NPCHeadIcon", "NPCHeadList"]) this.addUrl(`resui/Interface/npcTask/${scene}.json`);
    this.addUrl("res/atlas/res/index/leftBar.atlas");
  }

  override create() {
    super.create();
    const view = this.view!;
    // Must be read before the first showQuest, which may paint the label green; afterwards the
    // scene's own colour would be lost.
    this.openColor = view.lab_mainExperContent.color;
    view.img_mainExperContainer.on("click", this.pursueQuest, this);
    view.btn_bigWorld.on("click", this.openSecretWorlds, this);
  }

  override onViewAdd() {
    super.onViewAdd();
    this.hear(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE, this.showQuest);
    this.hear(Evt.UI_WORLD_LOADED, this.showHeads);
  }

  override onViewDisplay() {
    super.onViewDisplay();
    this.showQuest();
    // The world may have been quicker than the bar.
    if (current.world) this.showHeads();
    RedRefreshMgr.inst.dailyMap();
    // Nobody waits for this one; the bar is shown meanwhile.
    void RedRefreshMgr.inst.task();
  }

  private showQuest() {
    const { lab_mainExperName, lab_mainExperContent } = this.view!;
    const quest = ExperiencedMgr.inst.getMainExperData();
    const row = quest && DB.GuideJson.get(quest.guideId);
    // No quest and a quest without a row in the table end the same way.
    if (!row) return this.showRoad();
    // Progress is that of the first goal alone. The count is capped for display, so 7 of 5 reads
    // (5/5), and a quest without data reads (0/0).
    const { count = 0, total = 0 } = quest.guideComplete[0]?.guideCompleteData[0] ?? {};
    lab_mainExperName.text = row.name;
    lab_mainExperContent.text = `${row.desc} (${Math.min(count, total)}/${total})`;
    lab_mainExperContent.color = isDone(quest) ? GG.Setting.COLOR_GREEN : this.openColor;
  }

  /** When the story rests, there is still the next gift of the experience track, and much else to do. */
  private showRoad() {
    const { lab_mainExperName, lab_mainExperContent } = this.view!;
    // The gift is looked up by the current level of the track; past the last row there is none,
    // and a general text stands in.
    const gift = DB.ExperiencePointsJson.get(ExperiencedMgr.inst.getCurExperPointLv());
    lab_mainExperName.text = Lang("road_goes_on");
    lab_mainExperContent.text = gift ? `${Lang("unlock")}${gift.name}` : Lang("road_goes_on_desc");
  }

  /** The people around, as far as they have quests for the player. */
  private showHeads() {
    const { box_NPCHead: box } = this.view!;
    // Old heads go first, since each world load adds a new list to the same box.
    box.destroyChildren();
    const heads = box.addChild(new NPCHeadListView());
    heads.height = box.height;
    heads.control.setData(GuideorTaskType.NpcGuide_currScene);
  }

  private openSecretWorlds() {
    // Where the world is still shut, the press tells its condition instead.
    if (canEnter(FIRST_WORLD)) openScreen(UICtrlEnum.BigWorldCtrl, null, this.view!.btn_bigWorld);
    else E.event(Evt.TIP_NOTICE, this, [conditionOf(FIRST_WORLD)]);
  }

  /** Whoever gives a quest has the first word about it, and whoever takes it back the last, if he is here. */
  private pursueQuest() {
    const quest = ExperiencedMgr.inst.getMainExperData();
    if (!quest) return openScreen(UICtrlEnum.ExperiencedMainCtrl, [ExperiencedTabEm.AdventureTask]);
    const { id, npcId, overNpcId, firstChatId, finishChatId } = DB.GuideJson.get(quest.guideId)!;
    const isOver = isDone(quest);
    // A finished quest has news if it has a closing talk; an open one if it has a first talk and
    // jumbIsFirstTask still says so.
    const hasNews = isOver ? finishChatId > 0 : firstChatId > 0 && jumbIsFirstTask(id);
    // With npcId 12 and overNpcId 30, a finished quest leads to 30 and an open one to 12. An
    // overNpcId of 0 leaves it at 12.
    const person = (isOver && overNpcId) || npcId;
    // walkToTalk tells whether it took the matter on. If not, say because the person isn't here,
    // the quest goes its usual way below.
    if (hasNews && walkToTalk(npcId, person, id)) return;
    ExperiencedMgr.inst.experGotoOrFinish_guide(id);
  }
}
