/*
 * Chooses the place an actor should walk to. The instance battle weighs the listed living groups
 * by attraction less the cost of the way there, while the training battle takes the first spawn
 * point with living monsters. Both answer undefined when nothing fits, and the caller then has no
 * goal.
 */
import { DB } from "../../config/DB.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import { current } from "../../world/current.ts";
import { makeGlobalID } from "../../world/level/mapObjects.ts";
import type { SpawnPoint } from "../../world/map/records.ts";
import type { MindHost } from "../MindHost.ts";
import type { Goal } from "./profit.ts";
import { getTargetProfit } from "./profit.ts";

const nothing: readonly number[] = [];

const goalAt = ({ platform, x }: SpawnPoint): Goal | undefined => platform && { platform, x };

/** The living group of monsters that is worth most to the actor, in all maps of the world. */
export function selectBestGoalInInstanceBattle(actor: MindHost): Goal | undefined {
  const { level, platform, world } = actor;
  const fight = world?.mode?.battleShared;
  const body = actor.getComp(BattleUnitSlot);
  if (!platform || !world || !fight) return undefined;
  const start = { platform, x: actor.x };
  let best: Goal | undefined;
  let most = Number.NEGATIVE_INFINITY;
  for (const { index, instanceCFG } of level.mapInstances) {
    const row = instanceCFG ?? DB.StoryInstanceJson.get(current.request?.instanceID ?? 0);
    for (const [spawnID, groupID] of row?.seedGroup ?? []) {
      // Map index and spawn ID together make the key under which both the spawn records and the
      // fight are searched.
      const id = makeGlobalID(index, Number(spawnID));
      const spawn = world.records.spawnPoints.find((point) => point.id === id);
      const goal = spawn && goalAt(spawn);
      const group = DB.SeedGroupJson.get(groupID);
      if (!goal || !group || !fight.getMonsterGroupPoint?.(id, groupID)?.aliveNum) continue;
      const wanted = body?.features ?? nothing;
      const profit = getTargetProfit(level, body?.heuristic, start, wanted, goal, group.features);
      // Undefined means that no way was found. Because the best starts at minus infinity, even a
      // loss can win: of -30, -12 and -12 the second is taken, since a tie keeps the earlier one.
      if (profit === undefined || profit <= most) continue;
      best = goal;
      most = profit;
    }
  }
  // Runs after the loop, so it can't change the wishes halfway through a comparison.
  body?.updateFeatures?.();
  return best;
}

/** The first place with living monsters. */
export function selectBestGoalInTrainingBattle({ world }: MindHost): Goal | undefined {
  const fight = world?.mode?.battleShared;
  const isAlive = ({ id }: SpawnPoint) => !!fight?.findMonsterGroupPointBySpawnPointID?.(id)?.aliveNum;
  const spawn = world?.records.spawnPoints.find(isAlive);
  return spawn && goalAt(spawn);
}
