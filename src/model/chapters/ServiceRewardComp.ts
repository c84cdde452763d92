import type { ClassGachaResult } from "../item/ClassGachaResult.ts";

/** Rewards that the server holds until the player fetches them. */
export class ServiceRewardComp {
  worldBossReward: Record<string, ClassGachaResult> = {};
  storyBossReward: Record<string, ClassGachaResult> = {};
  loiteringReward: Record<string, ClassGachaResult> = {};
}
