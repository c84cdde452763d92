import { replace } from "../../../common/StringUtil.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import { getBuildingLevel, getBuildingLevelupCost, getLevelCfg } from "../../../model/social/GuildUtil.ts";
import type { GuildBuildingType } from "../../../model/social/guildTypes.ts";
import type { OwnGuild } from "../../../net/answers.ts";

/** What the guild has, with what the next level of a building takes, if there is one. */
export function tellFunds(guild: OwnGuild, type: GuildBuildingType): string {
  const level = getBuildingLevel(guild, type);
  if (!DBC.guildLevel.get(level + 1)) return replace(Lang("guild_funds"), guild.money);
  return replace(Lang("guild_funds_needed"), guild.money, getBuildingLevelupCost(getLevelCfg(level), type));
}
