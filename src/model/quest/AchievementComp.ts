import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { allowed, refused } from "../util/Check.ts";
import { AchievementType } from "./AchievementType.ts";

/** What a player has done in all, and the rewards taken for it. */
export class AchievementComp {
  values: Record<number, number> = {};
  rewardRecved: Record<number, boolean> = {};

  getCfg(cid: number) {
    return DBC.achievement.get(cid);
  }

  /** Some counters are read from what the player has now, whatever is stored for them. */
  getValue(type: AchievementType): number {
    const { hero, horse } = getRootPlayer(this);
    switch (type) {
      case AchievementType.ArtifactsLevelTotal:
        return hero.getArtifactsLevelTotal();
      case AchievementType.ArtifactsStarTotal:
        return hero.getArtifactsStarTotal();
      case AchievementType.EquipedPetNum:
        return hero.getEquipedPetNum();
      case AchievementType.HorseNum:
        return horse.getActiveNum();
      default:
        return this.values[type] ?? 0;
    }
  }

  setValue(type: AchievementType, value: number) {
    this.values[type] = value;
  }

  modValue(type: AchievementType, delta: number) {
    this.setValue(type, this.getValue(type) + delta);
  }

  isCompleted(cid: number): boolean {
    const cfg = DBC.achievement.need(cid);
    return this.getValue(cfg.type) >= cfg.value;
  }

  isRewardRecved(cid: number): boolean {
    return this.rewardRecved[cid] === true;
  }

  /** The first of this kind whose reward is still to be taken; 0 for none. */
  getAchievementIDWithType(type: AchievementType): number {
    return DBC.achievement.rows().find((cfg) => cfg.type === type && !this.isRewardRecved(cfg.id))?.id ?? 0;
  }

  getRewardItems(cid: number): ItemSpec[] {
    return DBC.achievement.need(cid).reward;
  }

  canRecvReward(cid: number): Check {
    if (!this.getCfg(cid)) return refused("invalid_cfg");
    if (this.isRewardRecved(cid)) return refused("already_recved");
    return this.isCompleted(cid) ? allowed : refused("not_completed");
  }
}
