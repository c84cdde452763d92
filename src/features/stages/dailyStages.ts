import { LocalStorageKey } from "../../common/LocalStorageKey.ts";
import { LocalStorageMgr } from "../../common/LocalStorageMgr.ts";
import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import { dailyStageKind } from "../../model/chapters/StoryInstanceComp.ts";
import { StageType } from "../../model/chapters/storyTypes.ts";

/** Kinds of daily stages. */
export enum DailyActionType {
  /** Something is still to come. */
  none = 0,
  Gold = 2,
  Exp = 3,
  Boos = 4,
  collection = 7,
}

/** Where the device remembers the last stage of a kind. */
const KEYS: Partial<Record<number, LocalStorageKey>> = {
  [DailyActionType.Gold]: LocalStorageKey.levelMap_gold,
  [DailyActionType.Exp]: LocalStorageKey.levelMap_exp,
  [DailyActionType.Boos]: LocalStorageKey.levelMap_boos,
  [DailyActionType.collection]: LocalStorageKey.collectionMap_boos,
};

/** The stages of a kind, the easiest first. */
export const dailyStages = (kind: number) =>
  DBC.storyInstanceEasyChapter
    .rows()
    .filter(({ type, subType }) => type === StageType.daily && dailyStageKind(subType) === kind)
    .sort((a, b) => a.totalCombatEffectiveness - b.totalCombatEffectiveness);

/** The player goes to a stage: its kind opens there the next time. */
export function rememberStage({ id, type, subType }: ExtRow<"storyInstanceEasyChapter">) {
  const key = type === StageType.daily && KEYS[dailyStageKind(subType)];
  if (key) LocalStorageMgr.inst.setJSON(key, id);
}

/** The stage of a kind that the player went to last, or the easiest one. */
export function lastStage(kind: number): number | undefined {
  const key = KEYS[kind];
  return (key && LocalStorageMgr.inst.getJSON<number>(key)) || dailyStages(kind)[0]?.id;
}
