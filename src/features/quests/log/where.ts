import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { DBC } from "../../../config/DBC.ts";
import { current, isInCity } from "../../../world/current.ts";
import { WorldType } from "../../../world/WorldType.ts";

// Quests name the places that they are about by stages. Two of these are no stages at all.

export const HOME_SHIP = 150101;
export const LEVEL_MAP = -1;

/** The harbour from its other side. */
const PIER = 999;
const STAGES = [WorldType.Rezirevaro, WorldType.worldBoss, WorldType.bossLevel];

/** The harbour may be run as any of several stages, and somebody without a stage lives there. */
export const isCityStage = (stage: number): boolean =>
  stage === 0 ||
  stage === PIER ||
  DBC.storyInstanceEasyChapter.get(stage)?.storyType === Rezirevaro.ChapterPlayType.MainCity;

/** Whether the player fights through a stage. */
export const isInStage = (): boolean => STAGES.includes(current.type);

/** Whether the player is where the stage is. */
export function isHere(stage: number): boolean {
  if (stage === HOME_SHIP) return current.type === WorldType.Home;
  if (stage === LEVEL_MAP) return current.type === WorldType.LevelMap;
  if (isCityStage(stage)) return isInCity();
  return isInStage() && current.request?.levelDirector?.chapterID === stage;
}
