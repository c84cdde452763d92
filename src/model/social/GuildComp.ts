/*
 * Checks what a player may do for the guild: donate, upgrade buildings, use techs and refresh
 * tasks. Donations are counted per donation id in the player's daily counters, not in this class.
 * Guild data is passed in by the caller, and the building rules themselves are in GuildUtil.ts.
 */
import { DBC } from "../../config/DBC.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { DayResetDictType } from "../days/dayResetTypes.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { Check } from "../util/Check.ts";
import { refused } from "../util/Check.ts";
import { now } from "../util/TimeUtil.ts";
import { sumOf } from "../util/Util.ts";
import { canLevelupBuilding } from "./GuildUtil.ts";
import type { Guild, GuildBuildingType } from "./guildTypes.ts";
import { GuildTaskFreeTime } from "./guildTypes.ts";

/** What a player does for the guild. The guild itself is asked from the server. */
export class GuildComp {
  taskNextRefreshTime = 0;
  completeTaskNum: Record<string, number> = {};

  getDonateCfg(cid: number) {
    return DBC.guildDonate.get(cid);
  }

  getTechCfg(cid: number) {
    return DBC.guildTech.get(cid);
  }

  getTechLevelCfg(level: number) {
    return DBC.guildTechLevel.get(level);
  }

  getDonateTimesLeft(cid: number): number {
    // Yields 0 or less once the day's donations are used up, which is why canDonate tests for <=
    // 0.
    return DBC.guildDonate.need(cid).timesMaxPerDay - this.getDonated(cid);
  }

  getDonateTimesTotal(): number {
    // Sums over the ids in the config, so a count kept under any other id is left out.
    return sumOf(DBC.guildDonate.keys().map((cid) => this.getDonated(cid)));
  }

  getDonateCost(cid: number): ItemSpec[] {
    return DBC.guildDonate.need(cid).cost;
  }

  getDonateReward(cid: number): ItemSpec[] {
    return DBC.guildDonate.need(cid).reward;
  }

  canDonate(cid: number): Check {
    const cfg = this.getDonateCfg(cid);
    if (!cfg) return refused("invalid_cfg");
    if (this.getDonateTimesLeft(cid) <= 0) return refused("donate_times_limit");
    return getRootPlayer(this).item.checkCost(cfg.cost);
  }

  canLevelupBuilding(guild: Guild, type: GuildBuildingType): Check {
    // Calls the imported function of the same name, not this method, and adds the player's own id.
    return canLevelupBuilding(guild, type, getRootPlayer(this).pid);
  }

  isTechOpen(cid: number, researchLevel: number): boolean {
    const cfg = this.getTechCfg(cid);
    return !!cfg && researchLevel >= cfg.researchLevel;
  }

  /** A time that lies further ahead was kept by a clock that ran fast. */
  canRefreshTask(): boolean {
    // With a free refresh every four hours, 3 hours left means waiting, while 5 hours left cannot
    // be a genuine wait and is allowed.
    const left = this.taskNextRefreshTime - now();
    return left <= 0 || left > GuildTaskFreeTime;
  }

  private getDonated(cid: number): number {
    return getRootPlayer(this).dayReset.getDictValue(DayResetDictType.GuildDonate, cid);
  }
}
