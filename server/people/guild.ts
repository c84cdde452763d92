/*
 * Keeps the guilds that all players share, from founding and applying to leaving and what clients
 * are told. They stand in people.shared.guilds and are replaced by changed copies through
 * people.change, not written in place. Membership is held twice, among the guild's members and as
 * the guild number on the player's card, and takeIn and letGo change both. A SharedGuild passed in
 * is a snapshot, so it must be read anew once the guild has changed.
 */
import { ResetBeginHour } from "../../src/model/days/resetTimes.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { GuideFinishType } from "../../src/model/quest/questTypes.ts";
import { getLevelCfg } from "../../src/model/social/GuildUtil.ts";
import { GuildApplyType, GuildTitle } from "../../src/model/social/guildTypes.ts";
import { calcDayBeginTime, now } from "../../src/model/util/TimeUtil.ts";
import type { GuildApplicants, GuildPerson, GuildRow, OwnGuild } from "../../src/net/answers.ts";
import { MailType } from "../../src/net/answers.ts";
import type { Caller } from "../calls/method.ts";
import { renewMail, sendMail } from "../rules/mails.ts";
import { countQuestEvent } from "../rules/quests.ts";
import { refuse } from "../rules/refusal.ts";
import { fits } from "../saves/json.ts";
import type { Card } from "./cards.ts";
import type { People } from "./People.ts";

/** What a guild knows of a member. Who he is stands on his card. */
interface Membership extends Pick<GuildPerson, "title" | "contribution" | "donateTime" | "donateDayTimes"> {
  readonly since: number;
}

/** A guild as the server keeps it. The card of each member names it too. */
export interface SharedGuild extends Omit<OwnGuild, "members" | "boxes"> {
  /** By player id. */
  readonly members: Readonly<Record<number, Membership>>;
  /** Who waits to be taken in, and since when. */
  readonly applicants: Readonly<Record<number, number>>;
}

/**
 * A card with guild number 0, which letGo writes, belongs to no guild, and a player without a card
 * is treated the same.
 */
export const guildOf = (people: People, pid: number): SharedGuild | undefined =>
  people.shared.guilds[people.card(pid)?.guild ?? 0];

/** Meanwhile he may have been turned out. */
export const ownGuild = (people: People, pid: number): SharedGuild => guildOf(people, pid) ?? refuse("not_in_guild");

/**
 * Merges one level deep: a members or applicants record in the changes replaces the old one whole,
 * so callers pass the full record and not just the new entry.
 */
export function changeGuild(people: People, uid: number, changes: Partial<SharedGuild>) {
  const { guilds } = people.shared;
  people.change({ guilds: { ...guilds, [uid]: { ...guilds[uid], ...changes } } });
}

/**
 * Builds on the members of the guild passed in, not on those in people.shared, so a stale guild
 * would undo changes made to members since it was read.
 */
export function changeMember(people: People, guild: SharedGuild, pid: number, changes: Partial<Membership>) {
  const members = { ...guild.members, [pid]: { ...guild.members[pid], ...changes } };
  changeGuild(people, guild.uid, { members });
}

export const memberNumber = ({ members }: SharedGuild): number => Object.keys(members).length;

export const isFull = (guild: SharedGuild): boolean => memberNumber(guild) >= getLevelCfg(guild.lobbyLevel).MemberNum;

/** Those of higher titles decide over those of lower ones. */
export const titleOf = ({ members }: SharedGuild, pid: number): GuildTitle => members[pid]?.title ?? GuildTitle.None;

const without = <T>(entries: Readonly<Record<number, T>>, pid: number): Record<number, T> =>
  Object.fromEntries(Object.entries(entries).filter(([key]) => Number(key) !== pid));

/**
 * Both the start of a founded guild and the pattern that isGuild hands to fits. Founded guilds at
 * first share its empty members and applicants, so these records must be replaced and not written
 * into.
 */
const newGuild: SharedGuild = {
  uid: 0,
  name: "",
  head: [],
  notice: "",
  applyType: GuildApplyType.ApprovalJion,
  applyFightScore: 0,
  lobbyLevel: 1,
  shopLevel: 1,
  researchLevel: 1,
  fudiLevel: 1,
  money: 0,
  members: {},
  applicants: {},
};

/**
 * The template has no members to show the shape of an entry, so each member is checked apart, for
 * the title alone.
 */
export const isGuild = (json: unknown): json is SharedGuild =>
  fits(json, newGuild) && Object.values((json as SharedGuild).members).every((member) => fits(member, { title: 0 }));

export function found(people: People, owner: number, name: string, head: number[]): number {
  // letGo doesn't lower lastGuild, so a number isn't given again: if guild 7 was the last founded
  // and ends, the next is still 8.
  const uid = people.shared.lastGuild + 1;
  const guild = { ...newGuild, uid, name, head };
  people.change({ guilds: { ...people.shared.guilds, [uid]: guild }, lastGuild: uid });
  // The guild has to be stored first, since takeIn looks it up in people.shared.
  takeIn(people, uid, owner, GuildTitle.Owner);
  return uid;
}

/** Whoever has found a guild waits for no other any more. */
export function takeIn(people: People, uid: number, pid: number, title = GuildTitle.Member) {
  // This uid hides the parameter and belongs to the guild in hand. Object.values has made its list
  // before the loop starts, so changeGuild may replace the guilds meanwhile.
  for (const { uid, applicants } of Object.values(people.shared.guilds)) {
    if (applicants[pid]) changeGuild(people, uid, { applicants: without(applicants, pid) });
  }
  // Whoever comes back after leaving starts again from 0. He isn't struck from a guild he may
  // still be in, so callers have to rule that out before.
  const member = { title, since: now(), contribution: 0, donateTime: 0, donateDayTimes: 0 };
  changeMember(people, people.shared.guilds[uid], pid, member);
  people.changeCard(pid, { guild: uid });
}

/** Whoever may take him in reads of it, and of all who wait. The title isn't markup, as a name may be. */
export function apply({ people, reach }: Pick<Caller, "people" | "reach">, guild: SharedGuild, { pid, name }: Card) {
  const applicants = { ...guild.applicants, [pid]: now() };
  changeGuild(people, guild.uid, { applicants });
  // Applying again renews the time but doesn't raise the count. A single applicant is called by
  // name, while three give "3人".
  const count = Object.keys(applicants).length;
  const title = `${count > 1 ? `${count}人` : name}想加入公会`;
  const content = "名字已经写在公会的申请列表上了。收不收，由你拿主意。";
  for (const member of Object.keys(guild.members).map(Number)) {
    if (titleOf(guild, member) > GuildTitle.Officer) continue;
    reach(member, (leader) => renewMail(leader, { type: MailType.None, title, content }));
  }
}

export function turnDown(people: People, { uid, applicants }: SharedGuild, pid: number) {
  changeGuild(people, uid, { applicants: without(applicants, pid) });
}

/** With its last member a guild ends. */
export function letGo(people: People, { uid, members }: SharedGuild, pid: number) {
  people.changeCard(pid, { guild: 0 });
  // Of two members one is left and the guild stays; of one nobody is left, and the guild goes
  // together with its applicants.
  const rest = without(members, pid);
  if (Object.keys(rest).length > 0) changeGuild(people, uid, { members: rest });
  else people.change({ guilds: without(people.shared.guilds, uid) });
}

const isToday = (time: number) => time >= calcDayBeginTime(now(), ResetBeginHour);

/**
 * The count needs no reset when the day turns: one from before today's start reads as 0, and so
 * does a new member's, whose donateTime is 0.
 */
export const donationsToday = ({ donateTime, donateDayTimes }: Membership): number =>
  isToday(donateTime) ? donateDayTimes : 0;

/**
 * Nobody has to look whether he has been taken in, turned out or made the owner. The title isn't markup, as a guild's name
 * may be.
 */
function write(player: Player, { name }: SharedGuild, content: string) {
  sendMail(player, { type: MailType.None, title: name, content });
}

export function welcome(player: Player, guild: SharedGuild) {
  countQuestEvent(player, GuideFinishType.JoinGuild);
  write(player, guild, "你的申请通过了！到港口找柳录事，她送你上岛。鞋上的云记得抖一抖。");
}

export const takeLeave = (player: Player, guild: SharedGuild) =>
  write(player, guild, "你已经不是这里的成员了。港口还有别的公会，柳录事那儿都有名册。");

export const handOver = (player: Player, guild: SharedGuild) =>
  write(player, guild, "会长的位子交给你了。从今天起，公会的事由你拿主意。");

/** What its members are told of a guild. */
export function tellGuild(people: People, { applicants: _, members, ...guild }: SharedGuild): OwnGuild {
  const persons = Object.entries(members).flatMap(([pid, member]): [string, GuildPerson][] => {
    const card = people.card(Number(pid));
    if (!card) return [];
    const { name, level, sex, fightScore, loginTime, logoutTime } = card;
    const person = { pid: card.pid, name, level, sex, fightScore, loginTime, logoutTime };
    // donateDayTimes has to follow the spread of member, or a count from an earlier day would go
    // out.
    return [[pid, { ...person, ...member, donateDayTimes: donationsToday(member), boxRecved: {}, tasks: [] }]];
  });
  return { ...guild, boxes: {}, members: Object.fromEntries(persons) };
}

export function tellApplicants(people: People, { applicants }: SharedGuild): GuildApplicants {
  const cards = Object.keys(applicants).map((pid) => people.card(Number(pid)));
  return Object.fromEntries(
    cards
      .filter((card): card is Card => !!card)
      .map(({ pid, name, level, fightScore }) => [pid, { pid, name, level, fight: fightScore, time: applicants[pid] }]),
  );
}

/** The highest first. */
export const listGuilds = (people: People): GuildRow[] =>
  Object.values(people.shared.guilds)
    .map((guild) => {
      const { uid, name, lobbyLevel, members, applyFightScore } = guild;
      const owner = Object.keys(members).find((pid) => titleOf(guild, Number(pid)) === GuildTitle.Owner);
      return {
        uid,
        name,
        level: lobbyLevel,
        owner: people.card(Number(owner))?.name ?? "",
        memberNum: memberNumber(guild),
        joinFightScore: applyFightScore,
      };
    })
    .sort((a, b) => b.level - a.level || b.memberNum - a.memberNum);
