import { DBC } from "../../src/config/DBC.ts";
import { ResetBeginHour } from "../../src/model/days/resetTimes.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { GuildApplyType, GuildTitle } from "../../src/model/social/guildTypes.ts";
import { calcDayBeginTime, now, TIME_HOUR, TIME_SECOND } from "../../src/model/util/TimeUtil.ts";
import { isNeighbour } from "./cards.ts";
import { sendErrand } from "./errands.ts";
import { changeGuild, changeMember, donationsToday, found, guildOf, takeIn, titleOf } from "./guild.ts";
import type { People } from "./People.ts";

/** Guilds that are there from the beginning, with their members, the owner first. The other neighbours have none yet. */
const first = [
  {
    name: "听潮渔队",
    members: [5, 3],
    head: [0, 1, 2],
    applyType: GuildApplyType.CanJion,
    notice: "今日风浪三级，宜出海，宜喝汤。",
  },
  {
    name: "鲸落书会",
    members: [6, 4],
    head: [2, 0, 1],
    applyType: GuildApplyType.ApprovalJion,
    notice: "逢五读书，逢十晒书。带伞。",
  },
];

export function foundFirstGuilds(people: People) {
  for (const { name, members, head, ...more } of first) {
    const [owner, ...others] = members.filter(isNeighbour);
    if (!owner) continue;
    const uid = found(people, owner, name, head);
    changeGuild(people, uid, { ...more, money: 600 });
    for (const pid of others) takeIn(people, uid, pid);
  }
}

const APART_MS = 3 * TIME_SECOND;

/** Neighbours without a guild hear of a new one. */
export function applyAsNeighbours(people: People, player: Player, uid: number) {
  const free = DBC.neighbour.rows().filter(({ id }) => !guildOf(people, id));
  for (const [i, { id }] of free.entries()) sendErrand(player, id, "ApplyGuild", uid, (i + 1) * APART_MS);
}

/** If a neighbour leads the guild, he soon lets the player in. */
export function answerAsNeighbour(people: People, player: Player, uid: number) {
  const guild = people.shared.guilds[uid];
  const owner = Object.keys(guild.members)
    .map(Number)
    .find((pid) => titleOf(guild, pid) === GuildTitle.Owner)!;
  if (isNeighbour(owner)) sendErrand(player, owner, "AnswerApplicant", uid);
}

/** What a neighbour gives each day. */
const DONATION = 2;

/** Neighbours in the player's guild do their share each day, everybody at an hour of his own. */
export function donateAsNeighbours(people: People, pid: number) {
  const { guildMoney, reward } = DBC.guildDonate.need(DONATION);
  const day = calcDayBeginTime(now(), ResetBeginHour);
  for (const { id } of DBC.neighbour.rows()) {
    const guild = guildOf(people, pid);
    const member = guild?.members[id];
    const donateTime = day + id * TIME_HOUR;
    if (!guild || !member || donateTime > now() || donateTime < member.since || donationsToday(member) > 0) continue;
    const contribution = member.contribution + reward[0].count;
    changeMember(people, guild, id, { contribution, donateTime, donateDayTimes: 1 });
    changeGuild(people, guild.uid, { money: guild.money + guildMoney });
  }
}
