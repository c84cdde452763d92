/*
 * Carries out what one player's request does to another's side, looking the guild up afresh and
 * returning silently if it no longer fits.
 */
import { GuildApplyType } from "../../src/model/social/guildTypes.ts";
import type { Deed } from "./errands.ts";
import { apply, guildOf, isFull, takeIn, welcome } from "./guild.ts";

export const guildDeeds: Record<string, Deed> = {
  ApplyGuild: (caller, neighbour, uid: number) => {
    const { people } = caller;
    const { pid } = neighbour;
    const guild = people.shared.guilds[uid];
    if (!guild || guildOf(people, pid) || isFull(guild) || guild.applyType === GuildApplyType.CannotJoin) return;
    if (guild.applyType === GuildApplyType.CanJion) takeIn(people, uid, pid);
    else apply(caller, guild, neighbour);
  },
  AnswerApplicant: ({ people, player }, _, uid: number) => {
    const guild = people.shared.guilds[uid];
    // takeIn clears his other applications, so a second guild's late answer finds him gone from
    // its list.
    if (!guild?.applicants[player.pid] || isFull(guild)) return;
    takeIn(people, uid, player.pid);
    welcome(player, guild);
  },
};
