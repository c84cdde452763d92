/*
 * Turns arena points into a grading and a ranking into a reward, and checks whether a player may
 * look for a match. The lookups are plain functions, usable without a player, and the class passes
 * calls on to them. They depend on the order of the config rows: ascending points for gradings,
 * ascending ranking for rewards.
 */
import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import type { ExtRow } from "../../config/rows.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { InstanceType } from "../chapters/instanceTypes.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";

/** 0 below the first grading. */
export function arenaGetGrading(point: number): number {
  let grading = 0;
  for (const { id, point: least } of DBC.arenaGrading.rows()) {
    // Stops at the first row that asks for too much. With rows at 100 and 200 points, 150 gives
    // the id of the first, 200 that of the second, and 50 gives 0.
    if (least > point) break;
    grading = id;
  }
  return grading;
}

export function arenaGetGradingCfg(point: number): ExtRow<"arenaGrading"> {
  // Searches from the end for the last row within reach. Points below every row fail the
  // assertion, where arenaGetGrading would return 0.
  const key = DBC.arenaGrading
    .keys()
    .findLast((key) => DBC.arenaGrading.need(assert(key, "invalid_key")).point <= point);
  return DBC.arenaGrading.need(assert(key, `no arena grading for ${point} points`));
}

export const arenaGetSessionReward = (point: number): ItemSpec[] => arenaGetGradingCfg(point).sessionReward;

export function arenaGetRankingReward(ranking: number): ItemSpec[] {
  // Each row covers rankings up to its own: with rows for 1, 10 and 50, ranking 7 takes the row
  // for 10, and 51 gets an empty list.
  return DBC.arenaReward.rows().find((row) => row.ranking >= ranking)?.reward ?? [];
}

/** Whether anybody stands in the team's places. */
export const isManned = (team: readonly { uid: number }[]): boolean => team.some(({ uid }) => uid > 0);

export class ArenaComp {
  getCfg(): ExtRow<"arena"> | undefined {
    return DBC.arena.get(1);
  }

  canVIPDouble(): boolean {
    return true;
  }

  canMatch(): Check {
    const { instance, hero } = getRootPlayer(this);
    if (instance.getFightTimesLeft(InstanceType.Arena) <= 0) return refused("fight_times_limit");
    const cfg = assert(this.getCfg(), "invalid_cfg");
    return hero.checkHeroNumLevel(cfg.heroNum, cfg.heroLevel) ? allowed : refused("hero_level_num_limit");
  }

  getGradingCfg(point: number): ExtRow<"arenaGrading"> {
    return arenaGetGradingCfg(point);
  }

  getRankingReward(ranking: number): ItemSpec[] {
    return arenaGetRankingReward(ranking);
  }

  getArenaGrading(point: number): number {
    return arenaGetGrading(point);
  }
}
