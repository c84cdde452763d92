import { E } from "../../../common/E.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { Unit } from "../../../common/names/Unit.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import { dailyStageKind } from "../../../model/chapters/StoryInstanceComp.ts";
import { LevelDifficulty } from "../../../model/chapters/storyTypes.ts";
import { DayResetDictType } from "../../../model/days/dayResetTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { goalText } from "../../../ui/goals/goalText.ts";
import type { IconEntry } from "../../../ui/icon/Icon.ts";
import { worldServices } from "../../../world/services.ts";

// What a player wants to know of a stage before he goes there. The easy difficulty counts throughout.

const { ChapterState, ChapterType } = Rezirevaro;
const { Easy } = LevelDifficulty;

/** Stars that have a reward of their own. What comes after them is for all of them. */
const STARS = 3;

export type Stage = ReturnType<typeof DBC.storyInstanceEasyChapter.need>;

const player = () => NetMgr.inst.player;
const rowOf = (id: number): Stage | undefined => DBC.storyInstanceEasyChapter.get(id);

export const starsOf = ({ id }: Stage): readonly boolean[] => player().storyInstance.starPos[id] ?? [];
export const isCleared = (id: number): boolean => player().storyInstance.getStar(Easy, id) > 0;

/** Some stages are the way into another one, which is then shown in their place. */
export function shownStage(id: number): Stage | undefined {
  const row = rowOf(id);
  return (row?.VisibleId && rowOf(row.VisibleId)) || row;
}

// ---- whether he may fight

const STATES: Record<string, Rezirevaro.ChapterState> = {
  cost_not_enough: ChapterState.COSTNOTENOUGH,
  prev_limit: ChapterState.PREVLIMIT,
};

export function challengeState({ id }: Stage): Rezirevaro.ChapterState {
  const [ok, code] = player().storyInstance.canFight(Easy, id);
  if (ok) return ChapterState.NORMAL;
  if (code.includes("totalFight")) return ChapterState.FIGHTNOTENOUGH;
  return STATES[code] ?? ChapterState.LOCK;
}

/** What one more fight takes, if it takes anything. */
export const costOf = ({ id, cost }: Stage) => (player().storyInstance.needCost(Easy, id) ? cost[0] : undefined);

/** How often the player has been to the stages of this kind today, and how often he may. */
export function timesToday({ type, subType }: Stage): { used: number; limit: number } | undefined {
  if (type !== ChapterType.DailyAction) return undefined;
  const kind = dailyStageKind(subType);
  const { dayReset, vip } = player();
  const limit = vip.getCfg()?.dailyStageTimes[kind - 1] ?? 0;
  return { used: dayReset.getDictValue(DayResetDictType.DailyStage, kind), limit };
}

export interface Condition {
  text: string;
  isMet: boolean;
}

/** What opens the stage. There is room for two conditions: the stage before goes first, then strength, then heroes. */
export function conditionsOf({ prevID, totalFight, heroNum, heroLevel }: Stage): Condition[] {
  const conditions: Condition[] = [];
  if (prevID) {
    conditions.push({ text: Lang("clearance", rowOf(prevID)?.prefixName ?? ""), isMet: isCleared(prevID) });
  }
  if (totalFight) {
    conditions.push({ text: `需要达到${totalFight}战力`, isMet: player().fightScore >= totalFight });
  }
  if (heroNum && heroLevel) {
    const isMet = player().hero.checkHeroReq(heroNum, heroLevel);
    conditions.push({ text: Lang("need_hero_and_level", heroNum, heroLevel), isMet });
  }
  return conditions.slice(0, 2);
}

// ---- what waits there

export interface Goal {
  text: string;
  isDone: boolean;
}

/** What the stage's stars are won for, or the quests of a side stage that has some. */
export function goalsOf(row: Stage): Goal[] {
  if (row.type === ChapterType.BranchLine && row.guideIds.length > 0) {
    return row.guideIds.flatMap((id) => {
      const quest = DBC.guide.get(id);
      return quest ? [{ text: quest.name, isDone: worldServices.quests?.onCheckExperComplete(id) ?? false }] : [];
    });
  }
  const won = starsOf(row);
  return row.storyStar.map((star, i) => ({ text: goalText(star, row.starParams[i]), isDone: won[i] === true }));
}

export interface Enemy {
  id: number;
  /** How dangerous it is, in a word. */
  mark: string;
}

export function enemiesOf({ monsterIds }: Stage): Enemy[] {
  return monsterIds.flatMap((id) => {
    const monster = DBC.monster.get(id);
    if (!monster) return [];
    const isElite = monster.eliteType === Unit.EliteType.Elite;
    return [{ id, mark: isElite ? Lang("elite") : monster.type === Unit.MonsterType.Boss ? "BOSS" : "" }];
  });
}

// ---- what it pays

export interface StageReward extends IconEntry {
  /** Artifacts have these. */
  star?: number;
  level?: number;
  isFirst?: boolean;
  isAllStars?: boolean;
  /** 1 to 3, if it is for a single star. */
  starNumber?: number;
  isReceived?: boolean;
}

/** The certain drops of a loot row. */
const lootOf = (id: number): IconEntry[] => (id && E.get(Gacha.Evt.GACHA_GET_DROPDATA_BY_GACHAID, lootOf, [id])) || [];

export function rewardsOf(row: Stage): StageReward[] {
  const won = starsOf(row);
  const first = lootOf(row.rewardFirst).map((entry) => ({ ...entry, isFirst: true, isReceived: isCleared(row.id) }));
  const forStars = row.starRewards.flatMap((loot, i) => {
    const mark = i < STARS ? { starNumber: i + 1 } : { isAllStars: true };
    return lootOf(loot).map((entry) => ({ ...entry, ...mark, isReceived: won[i] === true }));
  });
  const shown = row.showRewards.map((text) => {
    const [kind, cid, num] = text.split("_").map(Number);
    return { type: kind === 1 ? UI.Icon.Em.Item : UI.Icon.Em.Artifact, cid, num };
  });
  return [...first, ...forStars, ...lootOf(row.reward), ...shown];
}
