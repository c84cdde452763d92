import { E } from "../../../common/E.ts";
import { Gacha } from "../../../common/names/Gacha.ts";
import { DBC } from "../../../config/DBC.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import type { GuideDatas } from "../../../model/quest/questRecords.ts";
import { groupsOf, isDone } from "../../../model/quest/questRecords.ts";
import { GuideFinishType } from "../../../model/quest/questTypes.ts";
import type { IconEntry } from "../../../ui/icon/Icon.ts";

/** [kind, unused, count, target]; target 0 stands for any. */
export type Condition = readonly number[];

export const guide = () => clientPlayer()!.guide;

/** The quests in progress by ascending id, with their rows. The server may know quests that this client doesn't. */
export const acceptedQuests = () =>
  Object.values(guide().accepted).flatMap((record) => {
    const row = DBC.guide.get(record.guideId);
    return row ? [{ record, row }] : [];
  });

export const getExperDataById = (id: number): GuideDatas | undefined => guide().accepted[id];
export const getCompleteExperByCid = (id: number): GuideDatas | undefined => guide().completed[id];
export const onCheckExperAccept = (id: number): boolean => guide().isAccepted(id);
export const onCheckExperComplete = (id: number): boolean => guide().isCompleted(id);

/** Whether the player can hand the quest in. */
export function onCheckExperCanFinish(id: number): boolean {
  const record = getExperDataById(id);
  return !!record && isDone(record);
}

/** Any one group finishes the quest. */
export const getAllFinishCondition = (id: number, isTask = false): Condition[][] =>
  groupsOf((isTask ? DBC.task.get(id) : DBC.guide.get(id))?.complete ?? []);

export const onGetFinishCondByType = (id: number, kind: GuideFinishType, isTask = false): Condition | undefined =>
  getAllFinishCondition(id, isTask)
    .flat()
    .find(([each]) => each === kind);

/** What the quest takes away at its end, if it does. The name is that of a thing that is missing. */
export function checkCompleteCost(
  id: number,
  isTask = false,
): [isEnough: boolean, name: string, held: number, needed: number] | undefined {
  const cost = onGetFinishCondByType(id, GuideFinishType.CostItem, isTask);
  if (!cost) return undefined;
  const [, , needed, cid = 0] = cost;
  const { item } = clientPlayer()!;
  const isCurrency = cid === CurrencyType.Money || cid === CurrencyType.Diamond;
  const held = isCurrency ? item.getCurrency(cid) : item.getItemNum(cid);
  const isEnough = held >= needed;
  return [isEnough, isEnough ? "" : (DBC.item.get(cid)?.name ?? `道具${cid}`), held, needed];
}

/** What the quest, or the task, brings for certain. */
export function getExperiencedRewardsInfo(id: number, isGuide: boolean): IconEntry[] {
  const row = isGuide ? DBC.guide.get(id) : DBC.task.get(id);
  if (!row) return [];
  return E.get(Gacha.Evt.GACHA_GET_DROPDATA_BY_GACHAID, getExperiencedRewardsInfo, [row.reward]) ?? [];
}

/** How much gold and hero experience of that the quest brings, with their names. */
export function getExperiencedGoldExpInfo(id: number): [gold: string, sum: number, experience: string, sum: number] {
  const rewards = getExperiencedRewardsInfo(id, true);
  const sumOf = (wanted: CurrencyType) => rewards.reduce((sum, { cid, num }) => (cid === wanted ? sum + num : sum), 0);
  const { Money, HeroExp } = CurrencyType;
  return [DBC.item.need(Money).name, sumOf(Money), DBC.item.need(HeroExp).name, sumOf(HeroExp)];
}
