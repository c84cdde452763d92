import { Unit } from "../../../common/names/Unit.ts";
import { DBC } from "../../../config/DBC.ts";
import type { GuideDatas } from "../../../model/quest/questRecords.ts";
import { GuideFinishType } from "../../../model/quest/questTypes.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { acceptedQuests, getAllFinishCondition, onGetFinishCondByType } from "./records.ts";

// What only the client sees, told to the server. It keeps all counts.

/** Looked at whenever a list is fetched. */
const CHECKED = [GuideFinishType.SecretWorldTimes, GuideFinishType.HistoricalRemains, GuideFinishType.JoinGuild];

const rpc = () => NetMgr.inst.rpc.guide;

/** Nobody waits for a report, and the player hasn't asked for it: a refused one is for the log. */
export async function tell(report: Promise<unknown>) {
  try {
    await report;
  } catch (reason) {
    console.error("The server didn't take a report of progress:", reason);
  }
}

export async function sendInfoToServer({ guideId }: GuideDatas) {
  for (const kind of CHECKED) {
    if (onGetFinishCondByType(guideId, kind)) await tell(rpc().updateProgress(guideId, 1, kind));
  }
}

/** The last quest that waits for this. */
const questFor = (kind: GuideFinishType, target: number): number | undefined =>
  acceptedQuests().findLast(({ row }) =>
    getAllFinishCondition(row.id)
      .flat()
      .some(([each, , , wanted = 0]) => each === kind && (wanted === 0 || wanted === target)),
  )?.row.id;

/** Some deeds are recorded whether or not a quest waits for them. */
function recordOf(kind: GuideFinishType, target: number): Promise<unknown> | undefined {
  if (kind === GuideFinishType.RoleLvUpHand) return rpc().recordLevelUpByHand(1);
  if (kind === GuideFinishType.NpcTaskChat && target) return rpc().updateProgress(target, 1, kind);
  const isBoss = kind === GuideFinishType.KillMonster && DBC.monster.get(target)?.type === Unit.MonsterType.Boss;
  return isBoss ? rpc().recordKillBoss(target) : undefined;
}

/** Tells that something has happened: to its record, and to one quest that waits for it. */
export async function reportDeed(kind: GuideFinishType, target = 0) {
  const record = recordOf(kind, target);
  if (record) await tell(record);
  const quest = questFor(kind, target);
  const isTold = kind === GuideFinishType.NpcTaskChat && quest === target;
  if (quest === undefined || isTold) return;
  const isEvent = kind === GuideFinishType.FinishEvent;
  await tell(isEvent ? rpc().completeEvent(target) : rpc().updateProgress(quest, 1, kind));
}
