import { E } from "../../../common/E.ts";
import { FunOpen } from "../../../common/names/FunOpen.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DB, Lang } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { isInCity } from "../../../world/current.ts";
import { isCovered } from "../../../world/flow/covers.ts";
import { worlds } from "../../../world/flow/worlds.ts";

const { NewFunctionOpenCtrl } = UI.UICtrlEnum;

/** Between two looks whether the player can see an announcement. */
const WAIT_MS = 500;

/** What it takes to open a function, as the player reads it. */
function conditionLabel(id: number): string {
  const row = DB.FunctionOpenJson.get(id);
  if (!row) return "";
  const { serverDay, heroNum, heroLevel, completeTask, storyInstance } = row;
  const quest = completeTask ? DB.GuideJson.get(completeTask) : undefined;
  const [difficulty, chapter] = storyInstance || [];
  const chapters =
    difficulty === LevelDifficulty.Easy ? DB.StoryInstanceEasyChapterJson : DB.StoryInstanceHardChapterJson;
  const stage = chapter ? chapters.get(chapter) : undefined;
  return [
    serverDay > 0 && `${Lang("server_day", serverDay)} `,
    heroNum > 0 && Lang("role_num", heroNum),
    heroLevel > 0 && `${heroLevel}${Lang("level")} `,
    quest && `${Lang("complete_guide", quest.name)} `,
    stage && `${Lang("chapter_star_1")}${stage.prefixName}`,
  ]
    .filter(Boolean)
    .join("");
}

/** Knows which functions of the game are open, and announces each new one in the harbour. */
export class FunOpenMgr {
  private static _ins?: FunOpenMgr;
  static get ins(): FunOpenMgr {
    return (FunOpenMgr._ins ??= new FunOpenMgr());
  }

  /** Functions that were closed when the player came in and haven't been announced since. */
  private readonly unannounced = new Set(DB.FunctionOpenJson.keys().filter((id) => id && !this.isFunctionOpen(id)));

  constructor() {
    E.on(FunOpen.Evt.FUNOPEN_CHECK_FUNC_IS_OPEN, this, this.isFunctionOpen);
    E.on(FunOpen.Evt.FUNOPEN_GET_OPEN_CONDITION_LABEL, this, conditionLabel);
    E.on(FunOpen.Evt.FUNOPEN_GET_NEXT_OPEN_ID, this, this.nextToOpen);
    for (const event of [
      FunOpen.Evt.FUNOPEN_CLOSE_VIEW,
      Guide.Evt.GUIDE_COMPLETE_REFRESH,
      Role.Evt.HERO_LEVEL_UP_UPDATE,
      Role.Evt.HERO_ADD_UPDATE,
    ])
      E.on(event, this, this.announceSoon);
    this.announceSoon();
  }

  isFunctionOpen(id: number): boolean {
    return NetMgr.inst.player.functionOpen.open[id] ?? false;
  }

  /** The player has read the announcement. */
  announced(id: number) {
    this.unannounced.delete(id);
  }

  /** The first of the list that the player can look forward to, or whose reward waits for him. */
  private nextToOpen(): number {
    const { open, rewardRecved } = NetMgr.inst.player.functionOpen;
    const rows = DB.FunctionOpenJson.keys().map((id) => DB.FunctionOpenJson.get(id)!);
    const next = rows
      .filter(({ id, sort, rewardType1 }) => sort > 0 && (!open[id] || (rewardType1 > 0 && !rewardRecved[id])))
      .sort((a, b) => a.sort - b.sort);
    return next[0]?.id ?? 0;
  }

  /** A little later, since the event that tells of it may begin a way to another world. */
  private announceSoon() {
    clock.once(WAIT_MS, this, this.announce);
  }

  /** One after the other, and only while the player stands still in the harbour with nothing else before his eyes. */
  private announce() {
    const id = [...this.unannounced].find((each) => this.isFunctionOpen(each));
    if (id === undefined) return;
    if (isInCity() && !isCovered() && !worlds.inst?.isUnderWay && RV.UI.judgeNOOtherFullUI()) {
      RV.UI.open(NewFunctionOpenCtrl, null, [id]);
    }
    this.announceSoon();
  }
}
