/*
 * Plays through the life of guilds on a `Town` server, by the calls that players make: founding,
 * applying, titles, donations, buildings, techs and tasks. The tables below are small enough that
 * each price and limit can be followed by hand. Most tests found a guild first, many of them
 * through `threeMembers`, which fills it to its limit. Refusals come in two forms, and the tests
 * tell them apart: some calls resolve to a `refusal`, others reject with the bare code. Waiting is
 * replaced by `setTimeOffset`.
 */
import { afterEach, expect, test, vi } from "vitest";
import { StatType } from "../../src/config/StatType.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { setGlobalPlayer } from "../../src/model/player/rootPlayer.ts";
import { GuildBuildingType, GuildContributionCid, GuildTitle } from "../../src/model/social/guildTypes.ts";
import { heroTables } from "../../src/model/testing/heroTables.ts";
import { setTimeOffset, TIME_DAY, TIME_HOUR, TIME_MINUTE } from "../../src/model/util/TimeUtil.ts";
import type { Townsman } from "../testing/Town.ts";
import { Town } from "../testing/Town.ts";

const { Owner, ViceOwner, Officer, Member } = GuildTitle;
const { Lobby, Research } = GuildBuildingType;
const { Diamond } = CurrencyType;
/**
 * What tech 1 adds to a hero's attack.
 */
const ATTACK = 5;

/**
 * A list of items that serves both as a reward and as a price.
 */
const contribution = (count: number) => [{ cid: GuildContributionCid, count }];

/**
 * The numbers fit together. A guild of level 1 holds 2 + 1 = 3 members, one of them an officer and
 * one a vice owner at most. Donation 1 brings the guild 200, which pays for one level of the lobby
 * and one of research at 100 each. Its giver earns 80 contribution, enough for one tech level at
 * 50. The tech needs research level 2, so that building has to be raised first. Each task has its
 * id as its star and as its reward, so sums of `cid` are sums of earnings.
 */
const town = new Town({
  item: [...heroTables.item, { id: Diamond, stack: 0 }, { id: GuildContributionCid, stack: 0 }],
  loot: [{ id: 9001, entry: [{ group: 1, prob: 10000 }] }, { id: 9002 }],
  lootGroup: [{ id: 1, group: 1, cid: Diamond, paramB: 1000 }],
  neighbour: [1, 2, 3, 4, 5, 6].map((id) => ({ id, name: `邻居${id}`, heroes: [[8, id]] })),
  guildLevel: [1, 2, 3].map((id) => ({
    id,
    MemberNum: 2 + id,
    ViceOwnerNum: 1,
    OfficerNum: 1,
    lobbyLevelupMoney: 100,
    researchLevelupMoney: 100,
  })),
  guildDonate: [
    { id: 1, timesMaxPerDay: 1, guildMoney: 200, reward: contribution(80) },
    { id: 2, timesMaxPerDay: 1, guildMoney: 0, reward: contribution(0) },
  ],
  guildTask: [1, 2, 3, 4, 5].map((id) => ({ id, star: id, time: 60 * id, reward: contribution(id) })),
  guildTech: [{ id: 1, researchLevel: 2, att: [{ type: StatType.ATK, mod: 0, value: ATTACK }] }],
  guildTechLevel: [0, 1].map((id) => ({ id, researchLevel: 2, cost: contribution(50) })),
});

// The offset is shared by the whole module, so one left behind would shift the clock of the next
// test.
afterEach(() => setTimeOffset(0));

const done = { result: true, infomation: "" };
const refusal = (infomation: string) => ({ result: false, infomation });
/**
 * Titles by name, as this player sees them. He must be in a guild, for `getInfo` gives null
 * otherwise.
 */
const titlesOf = async ({ rpc }: Townsman) => {
  const { members } = (await rpc.guild.getInfo())!;
  return Object.fromEntries(Object.values(members).map(({ name, title }) => [name, title]));
};
/** Uid of the first guild that isn't led by neighbours. */
const NEW = 3;

async function threeMembers() {
  const people = [await town.enter("甲"), await town.enter("乙"), await town.enter("丙")];
  const [a, b, c] = people;
  // The name carries spaces, a backslash with an n, a mark that turns the writing direction and a
  // space of no width. Later tests find the guild as 云上炊烟, with all of these gone.
  expect(await a.rpc.guild.create(" 云上\\n炊\u202e烟\u200b ", [0, 1, 2])).toEqual(done);
  for (const { rpc, pid } of [b, c]) {
    // Though it reads like a refusal, the application is kept: the owner can accept it right
    // after.
    expect(await rpc.guild.applyJoin(NEW)).toEqual(refusal("need_examine"));
    expect(await a.rpc.guild.dealJoin(pid, true)).toEqual(done);
  }
  return people;
}

test("a guild lives from its founding to the last who leaves", async () => {
  const [a, b, c] = await threeMembers();
  // Founding took 100 of the 1000 diamonds.
  expect(a.session.getPlayer().item.getItemNum(Diamond)).toBe(900);
  // The two empty objects match anything. They stand for the guilds of the neighbours, which come
  // after the new one.
  expect(await b.rpc.guild.getList()).toMatchObject([{ name: "云上炊烟", owner: "甲", memberNum: 3 }, {}, {}]);
  expect(await a.rpc.guild.setTitle(b.pid, ViceOwner)).toEqual(done);
  await b.rpc.guild.setNotice("开饭");
  await b.rpc.guild.donate(1);
  // `timesMaxPerDay` is 1, so the second donation of the day is turned down.
  await expect(b.rpc.guild.donate(1)).rejects.toBe("donate_times_limit");
  await b.rpc.guild.buildingLevelup(Lobby);
  await b.rpc.guild.buildingLevelup(Research);
  // The 200 donated went into two buildings at 100 each, which leaves 0. A member who did none of
  // this sees the same state.
  expect(await c.rpc.guild.getInfo()).toMatchObject({ name: "云上炊烟", notice: "开饭", money: 0, lobbyLevel: 2 });

  const attack = () => {
    const player = b.session.getPlayer();
    // The hero's properties are worked out with the global player, so it has to be this one before
    // they are read.
    setGlobalPlayer(player);
    return player.hero.main.getPropertys()[StatType.ATK] ?? 0;
  };
  const before = attack();
  await b.rpc.guild.techLevelup(1, 1);
  expect(attack() - before).toBe(ATTACK);

  // Sessions end with the restart, so both enter again. Whatever is checked from here on has been
  // through the saves.
  await town.restart();
  const [owner, vice] = [await town.enter("甲"), await town.enter("乙")];
  expect((await vice.rpc.mail.getInfo()).map(({ title }) => title)).toContain("云上炊烟");
  expect(await owner.rpc.guild.leave()).toEqual(refusal("Owner_cannot_leave"));
  // Giving the title away is how an owner gets free to leave. There is one owner, so he becomes a
  // plain member himself, and the vice owner's old title falls vacant.
  expect(await owner.rpc.guild.setTitle(vice.pid, Owner)).toEqual(done);
  expect(await titlesOf(vice)).toEqual({ 甲: Member, 乙: Owner, 丙: Member });
  expect((await vice.rpc.mail.getInfo()).map(({ content }) => content)).toContainEqual(expect.stringContaining("会长"));
  expect(await owner.rpc.guild.leave()).toEqual(done);
  expect(await owner.rpc.guild.getInfo()).toBeNull();
  // The one kicked out hasn't entered since the restart: members can be removed while they are
  // away.
  expect(await vice.rpc.guild.kickOut(c.pid)).toEqual(done);
  // An owner may leave when nobody else is left, and the guild ends with him.
  expect(await vice.rpc.guild.leave()).toEqual(done);
  expect((await vice.rpc.guild.getList()).map(({ uid }) => uid)).not.toContain(NEW);
  expect(await (await town.enter("丙")).rpc.guild.applyJoin(NEW)).toEqual(refusal("guild_gone"));
});

test("nobody does more than his title allows", async () => {
  const [a, b, c] = await threeMembers();
  const [founder, other, plain] = [a, b, c].map(({ rpc }) => rpc.guild);
  await founder.setTitle(b.pid, Officer);
  // All these calls start while the array is being built, before the first answer is looked at.
  // That works because none of them may change anything that another relies on.
  const refused: [Promise<unknown>, string][] = [
    [other.setTitle(c.pid, Owner), "guild_lack_authority"],
    [other.setTitle(c.pid, Officer), "guild_lack_authority"],
    [other.setTitle(b.pid, ViceOwner), "guild_lack_authority"],
    [other.kickOut(a.pid), "guild_lack_authority"],
    [other.kickOut(99), "member_gone"],
    [other.setName("灶"), "guild_lack_authority"],
    [other.setFightScore(0), "guild_lack_authority"],
    [plain.dealJoin(a.pid, true), "guild_lack_authority"],
    [founder.setTitle(c.pid, Officer), "guild_title_full"],
    [founder.setName("一二三四五六七"), "guild_name_tooMany"],
    [founder.setApply(7 as never), "invalid_param"],
    [founder.setFightScore(5), "invalid_param"],
    [founder.create("灶", [0, 0, 0]), "already_in_guild"],
    [founder.applyJoin(1), "already_in_guild"],
  ];
  // The label says which code belongs to which call; the answers are compared whole, so `result`
  // must be false as well.
  for (const [call, code] of refused) expect(await call).toEqual(refusal(code));
  await expect(plain.setNotice("我的")).rejects.toBe("guild_lack_authority");
  await expect(other.buildingLevelup(Lobby)).rejects.toBe("invalid_permission");
  // None of the refused calls has left a trace in the titles.
  expect(await titlesOf(c)).toEqual({ 甲: Owner, 乙: Officer, 丙: Member });
  // Still 1000 - 100: the refused second founding cost nothing.
  expect(a.session.getPlayer().item.getItemNum(Diamond)).toBe(900);

  const d = await town.enter("丁");
  expect(await d.rpc.guild.create("云上炊烟", [0, 0, 0])).toEqual(refusal("guild_name_in_use"));
  expect(await d.rpc.guild.create("灶", [0, 0, 99])).toEqual(refusal("guild_select_icon"));
  // Three members fill a guild of level 1, so a fourth can't even apply until somebody is kicked
  // out.
  expect(await d.rpc.guild.applyJoin(NEW)).toEqual(refusal("guild_full"));
  await founder.kickOut(c.pid);
  await expect(plain.donate(1)).rejects.toBe("not_in_guild");
  await d.rpc.guild.applyJoin(NEW);
  // Accepting applicants is within an officer's rights, unlike the calls refused above.
  expect(await other.dealJoin(d.pid, true)).toEqual(done);
});

test("neighbours come to a new guild, and let a player into theirs", async () => {
  const [a, b] = [await town.enter("甲"), await town.enter("乙")];
  // Uids of two guilds led by neighbours: the first takes anybody at once, the second wants to
  // examine him.
  const [open, byApproval] = [1, 2];
  await a.rpc.guild.create("云上炊烟", [0, 1, 2]);
  expect(await b.rpc.guild.applyJoin(byApproval)).toEqual(refusal("need_examine"));
  // Neighbours act only when their errands are due, so the clock is put forward instead of
  // waiting.
  setTimeOffset(TIME_MINUTE);
  // Polls, since the errands run on their own and not within a call made here.
  await vi.waitFor(async () => expect(Object.keys(await a.rpc.guild.getJoinList())).toEqual(["1", "2"]));
  expect((await a.rpc.mail.getInfo()).map(({ title }) => title)).toContain("2人想加入公会");
  // The neighbour who leads the guild has accepted him, with no further call from the applicant.
  await vi.waitFor(async () => expect(await b.rpc.guild.getInfo()).toMatchObject({ uid: byApproval }));
  await b.rpc.guild.leave();
  expect(await b.rpc.guild.applyJoin(open)).toEqual(done);
});

test("who leads a guild has one unread letter about all who want to join, and is told of each", async () => {
  const a = await town.enter("甲");
  await a.rpc.guild.create("云上炊烟", [0, 1, 2]);
  const apply = async (name: string) => {
    // Emptied first, so that the `NewMail` found below can only come from this application.
    a.heard.length = 0;
    await (await town.enter(name)).rpc.guild.applyJoin(NEW);
    const letters = (await a.rpc.mail.getInfo()).filter(({ title }) => title?.endsWith("想加入公会"));
    expect(a.heard).toContainEqual(["NewMail", undefined]);
    return letters;
  };
  const titles = async (name: string) => (await apply(name)).map(({ title }) => title);
  expect(await titles("乙")).toEqual(["乙想加入公会"]);
  const [letter, ...more] = await apply("丙");
  // The second applicant replaces the unread letter by one that counts both; `more` is empty
  // because no other letter remains.
  expect([letter.title, more]).toEqual(["2人想加入公会", []]);
  // A letter that has been read is left as it is. The next applicant brings a new one, which
  // counts all three who still wait and not just the newcomer.
  await a.rpc.mail.open(letter.uid);
  expect(await titles("丁")).toEqual(["2人想加入公会", "3人想加入公会"]);
});

test("tasks run one after the other, and each day brings new ones", async () => {
  const a = await town.enter("甲");
  const { guild } = a.rpc;
  await guild.create("云上炊烟", [0, 1, 2]);
  const tasks = async () => (await guild.getInfo())!.members[a.pid].tasks;
  const earned = () => a.session.getPlayer().item.getItemNum(GuildContributionCid);
  let days = 0;
  for (; days < 7; days++) {
    // Each round starts exactly a day after the one before, which is what brings a fresh board.
    setTimeOffset(days * TIME_DAY);
    const [before, board] = [earned(), await tasks()];
    expect(board).toHaveLength(3);
    for (const i of [0, 1, 2]) await guild.acceptTask(i);
    // Cancelling the middle task and accepting it again puts it at the end of the queue, so the
    // order becomes first, third, second.
    await guild.cancelTask(1);
    await guild.acceptTask(1);
    const [first, second, third] = await tasks();
    // Each task starts at the moment the one before it is done, without a gap.
    expect([third.startTime, second.startTime]).toEqual([first.doneTime, third.doneTime]);
    await expect(guild.completeTask(1)).rejects.toBe("invalid_state");
    // Even three tasks of the longest kind take 3 × 300 = 900 seconds, so an hour is enough for
    // the whole queue.
    setTimeOffset(days * TIME_DAY + TIME_HOUR);
    // From the last to the first, because a completed task leaves the list and would shift the
    // places of those behind it.
    for (const i of [2, 1, 0]) await guild.completeTask(i);
    // Task `cid` pays `cid` contribution, so a board of 1, 3 and 5, say, brings 9.
    expect(earned() - before).toBe(board.reduce((sum, { cid }) => sum + cid, 0));
    expect(await tasks()).toEqual([]);
  }
  await guild.leave();
  await expect(guild.acceptTask(0)).rejects.toBe("not_in_guild");
});

test("the first refresh is free, and the better one brings many stars", async () => {
  const a = await town.enter("甲");
  const { guild } = a.rpc;
  await guild.create("云上炊烟", [0, 1, 2]);
  const diamonds = () => a.session.getPlayer().item.getItemNum(Diamond);
  const offered = async () => (await guild.getInfo())!.members[a.pid].tasks.map(({ cid }) => cid);
  const before = await offered();
  // Three of the five tasks were on offer. For old and new together to make five, the refresh has
  // to bring both that weren't, along with one seen before.
  await guild.refreshTask(true);
  // There are five.
  expect(new Set([...before, ...(await offered())]).size).toBe(5);
  expect(diamonds()).toBe(900);
  // The same refresh costs 100 from the second time on.
  await guild.refreshTask(true);
  expect(diamonds()).toBe(800);
  await guild.acceptTask(0);
  const [begun] = (await guild.getInfo())!.members[a.pid].tasks;
  // The better refresh costs 200, which takes 800 down to 600. A task already begun stays in its
  // place, unchanged, and only the others are drawn anew.
  await guild.refreshTask(false);
  const [kept, ...others] = (await guild.getInfo())!.members[a.pid].tasks;
  expect([diamonds(), kept]).toEqual([600, begun]);
  // Stars equal ids in the table, so 4 and 5 are the two best.
  for (const { cid } of others) expect(cid).toBeGreaterThanOrEqual(4);
});
