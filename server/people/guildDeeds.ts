import { GuildApplyType } from "../../src/model/social/guildTypes.ts";
import { now } from "../../src/model/util/TimeUtil.ts";
import type { Deed } from "./errands.ts";
import { changeGuild, guildOf, isFull, takeIn, welcome } from "./guild.ts";

export const guildDeeds: Record<string, Deed> = {
  ApplyGuild: ({ people }, { pid }, uid: number) => {
    const guild = people.shared.guilds[uid];
    if (!guild || guildOf(people, pid) || isFull(guild) || guild.applyType === GuildApplyType.CannotJoin) return;
    if (guild.applyType === GuildApplyType.CanJion) takeIn(people, uid, pid);
    else changeGuild(people, uid, { applicants: { ...guild.applicants, [pid]: now() } });
  },
  AnswerApplicant: ({ people, player }, _, uid: number) => {
    const guild = people.shared.guilds[uid];
    if (!guild?.applicants[player.pid] || isFull(guild)) return;
    takeIn(people, uid, player.pid);
    welcome(player, guild);
  },
};
