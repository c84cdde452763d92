import { E } from "../../../common/E.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import type { GuideDatas } from "../../../model/quest/questRecords.ts";
import { isDone } from "../../../model/quest/questRecords.ts";
import { CellCtrl } from "../../../ui/CellCtrl.ts";
import { NPCHeadListUI } from "../../../ui/resui/Interface/npcTask.ts";
import { current } from "../../../world/current.ts";
import { walkToTalk } from "../log/approach.ts";
import { ExperiencedMgr } from "../log/ExperiencedMgr.ts";
import { getSceneNPCGuides_taskType, getSceneNPCTasks, judgeNpcTaskState, ShowType } from "../log/people.ts";
import { jumbIsFirstTask } from "../log/seen.ts";
import { isHere } from "../log/where.ts";
import { multiLayerComp } from "../tutorial/target.ts";
import { NPCHeadIconView } from "./NPCHeadIconView.ts";

const HEAD_HEIGHT = 74;
/** So near stand two who have just talked. */
const TALKING = 260;
/** The guide shows once, on the map, that somebody waits for news. */
const NEWS_CHAIN = 140;

/** Whose quests a list shows. */
export enum GuideorTaskType {
  no = 0,
  NpcGuide = 1,
  /** Of the people in the running world. */
  NpcGuide_currScene = 2,
  /** Of everybody, on the map of the chapters. */
  NpcGuide_Rezirevaro = 3,
}

const quests = (kind: GuideorTaskType): GuideDatas[] => {
  if (kind === GuideorTaskType.NpcGuide_currScene) return [...getSceneNPCTasks(true).values()].flat();
  if (kind === GuideorTaskType.NpcGuide_Rezirevaro) return [...getSceneNPCGuides_taskType().values()].flat();
  return [];
};

/** The main line comes first, the latest of it on top. */
function mainLineFirst(records: readonly GuideDatas[]): GuideDatas[] {
  const isMain = ({ guideId }: GuideDatas) => DBC.guide.need(guideId).mainline === 1;
  return [...records.filter(isMain).reverse(), ...records.filter((each) => !isMain(each))];
}

/** Whoever has just taken a quest back goes on with the story, as long as the player stands before him. */
function isNextWord({ guideId }: GuideDatas): boolean {
  const { mainline, npcId, firstChatId } = DBC.guide.need(guideId);
  const npc = current.world?.getActor(npcId);
  const hero = current.world?.getMainHeroActor();
  const isBeside = !!npc && !!hero && Math.hypot(npc.x - hero.x, npc.y - hero.y) < TALKING;
  return isBeside && mainline === 1 && firstChatId > 0 && jumbIsFirstTask(guideId);
}

/** A column of heads: the people whose quests the player has. A press leads to them. */
export class NPCHeadListCtrl extends CellCtrl<NPCHeadListView> {
  private kind = GuideorTaskType.no;
  private heads: readonly GuideDatas[] = [];
  /** Finished quests that the player has been led to the end of. He isn't fetched twice. */
  private readonly fetched = new Set<number>();

  setData(kind: GuideorTaskType) {
    this.kind = kind;
    for (const event of [
      Rezirevaro.Evt.UPDATE_NEWS_TASK,
      Guide.Evt.GUIDE_UPDATE_GUIDE_STATE,
      Guide.Evt.CLOSE_OTHER_VIEW_UPDATE_NPC_GUIDE,
    ])
      this.hear(event, () => clock.endOfFrame(this, this.refresh));
    // A quest that was just read isn't new any more.
    this.hear(UI.Evt.MAIN_UI_SET_VISIBLE, () => clock.endOfFrame(this, this.draw));
    this.draw();
    const [first] = this.heads;
    if (kind === GuideorTaskType.NpcGuide_Rezirevaro && first && isDone(first))
      E.event(Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, this, [NEWS_CHAIN]);
    // Often the player stands in the harbour before his list does.
    if (kind === GuideorTaskType.NpcGuide_currScene) clock.endOfFrame(this, this.refresh);
  }

  private draw() {
    const { panel_npchead: panel } = this.view!;
    this.heads = mainLineFirst(quests(this.kind));
    panel.destroyChildren();
    for (const [i, quest] of this.heads.entries()) {
      const head = panel.addChild(new NPCHeadIconView()).pos(0, i * HEAD_HEIGHT);
      head.control.setData(quest);
      multiLayerComp.set(`paGuide_NPCHeadIcon${i}`, head);
      head.on("click", () => this.onListSelect(i));
    }
  }

  private refresh() {
    this.draw();
    const next = this.heads.findIndex(
      (quest) => (isDone(quest) || isNextWord(quest)) && !this.fetched.has(quest.guideId),
    );
    if (next >= 0 && RV.UI.judgeNOOtherFullUI()) this.onListSelect(next);
  }

  override onViewRemove() {
    super.onViewRemove();
    clock.clearAll(this);
  }

  onListSelect(index: number) {
    const quest = this.heads[index];
    if (!quest) return;
    const { npcId, overNpcId, overNpc_SIId } = DBC.guide.need(quest.guideId);
    const isOver = judgeNpcTaskState(quest) === ShowType.completeTask;
    const isFar = isOver ? !isHere(overNpc_SIId) : this.kind === GuideorTaskType.NpcGuide_Rezirevaro;
    if (isFar) return ExperiencedMgr.inst.leadToPerson(quest.guideId, isOver);
    const target = (isOver && overNpcId) || npcId;
    walkToTalk(npcId, target, quest.guideId, () => this.fetched.add(quest.guideId));
  }
}

export class NPCHeadListView extends NPCHeadListUI {
  override control = new NPCHeadListCtrl(this);
}
