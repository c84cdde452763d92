/*
 * Plays several clients against one server, built once with two neighbours, and checks what
 * reaches whom in chat, friendship and guild. Players enter the town and act by calls to the
 * server; what it sends them unasked lands in `heard`, which `told` reads and `hears` waits on.
 * Neighbours are hurried along by watching the world with the clock set ahead. A restart in the
 * middle of a test shows what outlasts the running server.
 */
import { expect, test, vi } from "vitest";
import { givenName } from "../../src/model/player/givenName.ts";
import { FlowerItemCid } from "../../src/model/social/FriendComp.ts";
import { heroTables } from "../../src/model/testing/heroTables.ts";
import type { Townsman } from "../testing/Town.ts";
import { Town } from "../testing/Town.ts";

/**
 * Ids of rows in the neighbour table serve as pids too, so friend and chat calls take them like
 * those of players.
 */
const Neighbour = 1;
const Other = 2;

const town = new Town({
  item: [...heroTables.item, { id: FlowerItemCid, stack: 99 }],
  loot: [9001, 9002].map((id) => ({ id, entry: [{ group: 1, prob: 10000 }] })),
  lootGroup: [{ id: 1, group: 1, cid: FlowerItemCid, paramB: 10 }],
  neighbour: [
    { id: Neighbour, name: "半夏", hello: "你好", thanks: "谢谢", answers: ["一", "二"], remarks: ["云"] },
    { id: Other, name: "三斤风", answers: ["三"] },
  ],
});

const friendsOf = ({ session }: Townsman) => session.getPlayer().friend;
const told = ({ heard }: Townsman, push: string) => heard.filter(([each]) => each === push).map(([, data]) => data);
/**
 * Tries again until exactly so many pushes of the type have come, then gives the latest. The count
 * covers everything heard since entering, so a second message needs `times` 2, and one push too
 * many fails as well.
 */
const hears = (who: Townsman, push: string, times = 1) =>
  vi.waitFor(() => {
    expect(told(who, push)).toHaveLength(times);
    return told(who, push).at(-1);
  });
/** Lets neighbours do what they would have done by then. */
function watch({ pid }: Townsman, seconds: number) {
  // The clock stands still at the later time for this one call and is then put back. Offsets
  // therefore don't add up: each counts from the real time, which is why successive calls go 3, 6,
  // 9.
  const clock = vi.spyOn(Date, "now").mockReturnValue(Date.now() + seconds * 1000);
  town.server.online.get(pid)!.watchWorld();
  clock.mockRestore();
}
/** The next answer brings what others have changed. */
const refresh = ({ rpc }: Townsman) => rpc.player.getServerTime();

/**
 * The whole handshake: a asks, b agrees, and a confirms once the push has come. The confirmation
 * makes no friends by itself, as a test below shows.
 */
async function twoFriends() {
  const [a, b] = [await town.enter("甲"), await town.enter("乙")];
  expect(await a.rpc.friend.addFriend(b.pid)).toEqual([true, ""]);
  expect(await hears(b, "NewFriend")).toMatchObject({ pid: a.pid, name: "甲" });
  await b.rpc.friend.agreeApply(a.pid);
  await hears(a, "AgreeFriend");
  await a.rpc.friend.updateFriends(b.pid, false);
  return [a, b];
}

test("what is said reaches everybody on the channel, but nobody who has blocked the speaker", async () => {
  const [a, b, c] = [await town.enter("甲"), await town.enter("乙"), await town.enter("丙")];
  await c.rpc.friend.addBlack(a.pid);
  await a.rpc.chat.chatWorld("<b>早</b>");
  const message = { sender: { pid: a.pid, name: "甲", level: 1 }, content: "<b>早</b>" };
  expect(await hears(b, "WorldChat")).toMatchObject(message);
  expect(await hears(a, "WorldChat")).toMatchObject(message);
  await a.rpc.chat.chatPrivate(c.pid, "在吗");
  // Silence can't be waited for with `hears`. A round trip of c's own gives a stray push the
  // chance to show up before the list is checked.
  await refresh(c);
  expect(c.heard.filter(([push]) => push.endsWith("Chat"))).toEqual([]);
  expect(await c.rpc.chat.getWorldChatHistory()).toEqual([]);
  await town.restart();
  expect(await (await town.enter("乙")).rpc.chat.getWorldChatHistory()).toMatchObject([message]);
});

test("others read a newcomer's hero, not the name that he has until he chooses one", async () => {
  const newcomer = await town.enter(givenName(7, 0));
  await newcomer.rpc.chat.chatWorld("早");
  const { name } = newcomer.session.getPlayer().hero.main;
  expect(name).toBeTruthy();
  expect(await hears(newcomer, "WorldChat")).toMatchObject({ sender: { name } });
});

test("words and applications wait for whoever is away, once", async () => {
  const [a, b] = [await town.enter("甲"), await town.enter("乙")];
  await town.leave(b);
  await a.rpc.chat.chatPrivate(b.pid, "你在吗");
  await a.rpc.friend.addFriend(b.pid);
  const { loginTime, logoutTime } = (await a.rpc.friend.searchPlayer("乙"))!;
  expect(logoutTime).toBeGreaterThanOrEqual(loginTime);
  await town.restart();
  const back = await town.enter("乙");
  expect(back.session.getPlayer().offLineFriendMsg).toEqual([String(a.pid), "你在吗"]);
  // Reading the applications empties the list, and the words that waited are gone after this
  // answer too.
  expect(await back.rpc.friend.getFriendsApplyInfo()).toMatchObject([{ pid: a.pid, name: "甲" }]);
  expect(back.session.getPlayer().offLineFriendMsg).toEqual([]);
  expect(await back.rpc.friend.getFriendsApplyInfo()).toEqual([]);
  // The application itself still stands, though it is no longer listed: agreeing to it works.
  await back.rpc.friend.agreeApply(a.pid);
  // Here a never confirms with `updateFriends`; he finds the friendship when he enters again.
  expect((await town.enter("甲")).session.getPlayer().friend.isFriend(b.pid)).toBe(true);
});

test("friends have each other on their lists, give flowers, and part for good", async () => {
  const [a, b] = await twoFriends();
  expect([friendsOf(a).friends, friendsOf(b).friends]).toEqual([{ [b.pid]: true }, { [a.pid]: true }]);
  await a.rpc.friend.sendFlowers(b.pid, 3);
  await refresh(b);
  expect(b.session.getPlayer().flowerAcceptCount).toBe(3);
  // Three flowers raise the intimacy by three, on both sides alike.
  expect([friendsOf(a).intimacys, friendsOf(b).intimacys]).toEqual([{ [b.pid]: 3 }, { [a.pid]: 3 }]);
  await expect(a.rpc.friend.sendFlowers(b.pid, 8)).rejects.toBe("flower_not_enough");
  await b.rpc.friend.addBlack(a.pid);
  await hears(a, "DelFriend");
  // A late word about the beginning changes nothing any more.
  await a.rpc.friend.updateFriends(b.pid, false);
  expect([friendsOf(a), friendsOf(b)]).toMatchObject([
    { friends: {}, intimacys: {} },
    { friends: {}, intimacys: {}, blacks: { [a.pid]: true } },
  ]);
  // A declined application is an ordinary answer with its reason, whereas agreeing to one that was
  // never made rejects the call.
  expect(await a.rpc.friend.addFriend(b.pid)).toEqual([false, "declines_friends"]);
});

test("nobody becomes a friend without having asked", async () => {
  const [a, b] = [await town.enter("甲"), await town.enter("乙")];
  await a.rpc.friend.updateFriends(b.pid, false);
  await expect(a.rpc.friend.agreeApply(b.pid)).rejects.toBe("no_application");
  await refresh(b);
  expect([friendsOf(a).friends, friendsOf(b).friends]).toEqual([{}, {}]);
});

test("a neighbour becomes a friend by himself, greets and answers in his own words", async () => {
  const a = await town.enter("甲");
  const later = (seconds: number) => watch(a, seconds);
  expect(await a.rpc.friend.addFriend(Neighbour)).toEqual([true, ""]);
  later(3);
  await hears(a, "AgreeFriend");
  // Becoming friends sends the neighbour on a second errand, the greeting, so the clock has to go
  // further ahead than for the first.
  later(6);
  expect(await hears(a, "PrivateChat")).toMatchObject({ sender: { pid: Neighbour, name: "半夏" }, content: "你好" });
  for (const text of ["一句", "两句"]) await a.rpc.chat.chatPrivate(Neighbour, text);
  later(9);
  // Two pushes in all: the greeting and a single answer to both texts. The greeting comes from
  // `hello` and doesn't move the turn of the answers, so the first of them is due.
  expect(await hears(a, "PrivateChat", 2)).toMatchObject({ content: "一" });
  await refresh(a);
  expect(friendsOf(a).friends).toEqual({ [Neighbour]: true });
});

test("in a guild one of the neighbours answers, the one who is named, and the others keep quiet", async () => {
  const a = await town.enter("甲");
  const { people } = town.server;
  const members = { [a.pid]: {}, [Neighbour]: {}, [Other]: {} };
  // The guild is put straight into the shared state with nothing but its members, hence the cast.
  // Each card must point to it as well.
  people.change({ guilds: { 9: { members } as never } });
  for (const pid of Object.keys(members)) people.changeCard(Number(pid), { guild: 9 });
  // The first text names a neighbour, so he is chosen rather than one by chance. The second comes
  // while his answer is still awaited and wakes nobody.
  for (const text of ["三斤风在吗", "有人吗"]) await a.rpc.chat.chatGuild(text);
  watch(a, 3);
  // A second look, further ahead, would bring out anybody else who wanted to speak.
  watch(a, 6);
  await refresh(a);
  expect(told(a, "GuildChat").map(({ content }) => content)).toEqual(["三斤风在吗", "有人吗", "三"]);
});
