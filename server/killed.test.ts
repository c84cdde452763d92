/*
 * Checks that what the server has on disk is still whole when it is killed right after a write.
 * copyWrites runs an act and copies the town's folder after each rename or append; a test then
 * restarts the town on such a copy and compares what the players have with the looks taken around
 * the act. Further tests cover a boss's pay, a journal line cut short and a full disk. All of them
 * share the one town and its small tables.
 */
import fs, { appendFileSync, cpSync } from "node:fs";
import { syncBuiltinESMExports } from "node:module";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { BossType } from "../src/model/chapters/bossTypes.ts";
import { LevelDifficulty, StageType } from "../src/model/chapters/storyTypes.ts";
import { CurrencyType } from "../src/model/item/CurrencyType.ts";
import { ShopDeliveryType, ShopType } from "../src/model/shop/shopTypes.ts";
import { FlowerItemCid } from "../src/model/social/FriendComp.ts";
import { GuildContributionCid } from "../src/model/social/guildTypes.ts";
import { heroTables, Ore } from "../src/model/testing/heroTables.ts";
import { toJson } from "../src/net/messages.ts";
import { mailRest } from "./rules/mails.ts";
import type { Townsman } from "./testing/Town.ts";
import { Town } from "./testing/Town.ts";

const { Arena, Diamond } = CurrencyType;
const Whale = 1;
const Reef = 901;
const currencies = [Arena, Diamond, GuildContributionCid];

const town = new Town({
  item: [...heroTables.item, ...currencies.map((id) => ({ id, stack: 0 })), { id: FlowerItemCid, stack: 99 }],
  loot: [{ id: 9001, entry: [{ group: 1, prob: 10000 }] }, { id: 9002 }, { id: 1, entry: [{ group: 2, prob: 10000 }] }],
  lootGroup: [
    { id: 1, group: 1, cid: Diamond, paramB: 1000 },
    { id: 2, group: 1, cid: FlowerItemCid, paramB: 10 },
    { id: 3, group: 2, cid: Ore, paramB: 1 },
  ],
  guildLevel: [{ id: 1, MemberNum: 5 }],
  guildDonate: [1, 2].map((id) => {
    return { id, timesMaxPerDay: 1, guildMoney: 200, reward: [{ cid: GuildContributionCid, count: 80 }] };
  }),
  guildTask: [{ id: 1, star: 1 }],
  arena: [{ id: 1, heroNum: 1, freeFightTimes: 1, sessionDays: 7, atkWinHonour: 120, atkLoseHonour: 80 }],
  arenaGrading: [{ id: 1 }],
  storyInstanceEasyChapter: [{ id: Reef, type: StageType.BOSS, reward: 1 }],
  worldBoss: [{ id: Whale, type: BossType.World, mapId: Reef, monsterHp: 1 }],
  boss: [{ id: Whale, type: BossType.World }],
  secretWorld: [{ id: 1, heroNum: 1, heroLevel: 1 }],
  historicalRemains: [{ id: 1, name: "钟楼", quality: 1, stopNum: 1, monsterNum: 30 }],
  shopDiamons: [
    {
      id: 1,
      deliveryType: ShopDeliveryType.Item,
      deliveryParam: Ore,
      deliveryNum: 5,
      cost: [{ cid: Diamond, count: 10 }],
    },
  ],
});

/** What a server that is killed after any of its writes leaves behind: a copy of its folder for each. */
async function copyWrites(work: () => Promise<unknown>): Promise<string[]> {
  const copies: string[] = [];
  const spies = (["renameSync", "appendFileSync"] as const).map((name) => {
    // Taken before the spy replaces it; calling fs[name] inside the mock would only call the mock
    // again.
    const write = fs[name] as (...args: unknown[]) => void;
    return vi.spyOn(fs, name).mockImplementation((...args: unknown[]) => {
      // The write comes first, so each copy shows the folder just after it. cpSync is not spied
      // on, so copying sets off no further copies.
      write(...args);
      copies.push(`${town.folder}-${copies.length}`);
      cpSync(town.folder, copies.at(-1)!, { recursive: true });
    });
  });
  // Modules that import these functions by name see the spies only after this, and get the real
  // ones back only through the second call below.
  syncBuiltinESMExports();
  await work();
  for (const spy of spies) spy.mockRestore();
  syncBuiltinESMExports();
  return copies;
}

const enterBoth = async () => [await town.enter("甲"), await town.enter("乙")];

/** All that the calls below change, for both. */
async function look(both: Townsman[]) {
  const states: unknown[] = [];
  for (const { rpc, session, pid } of both) {
    const guild = await rpc.guild.getInfo();
    const { fightTimes } = await rpc.arena.getInfo();
    const letters = (await rpc.mail.getInfo()).map(({ uid, state }) => [uid, state]);
    const { item, dayReset, flowerAcceptCount } = session.getPlayer();
    const { stop } = town.server.people.card(pid)!.voyage;
    const shared = [guild?.money, Object.keys(guild?.members ?? {}), fightTimes, letters, stop.uid];
    // Going through JSON gives plain data cut loose from the live player, so later changes cannot
    // reach into an earlier look.
    states.push(JSON.parse(toJson([item, dayReset, flowerAcceptCount, shared])));
  }
  return states;
}

const befriend = async ([a, b]: Townsman[]) => {
  await a.rpc.friend.addFriend(b.pid);
  await b.rpc.friend.agreeApply(a.pid);
};
const found = ([a]: Townsman[]) => a.rpc.guild.create("云上炊烟", [0, 1, 2]);
const apply = async (both: Townsman[]) => {
  await found(both);
  const [{ uid }] = await both[0].rpc.guild.getList();
  await both[1].rpc.guild.applyJoin(uid);
};

const arm = (both: Townsman[]) =>
  Promise.all(both.flatMap(({ rpc }) => [true, false].map((isAttack) => rpc.arena.setTeam([1], isAttack))));
const write = async ([{ pid }]: Townsman[]) =>
  town.server.reach(pid, (player) => mailRest(player, [{ cid: Ore, count: 3 }]));

const occupy = async ({ rpc }: Townsman) => {
  const { historicalRemainsInfos } = await rpc.secretWorld.intoWorld(1);
  // Both players choose by the same rule, the largest monsterNum, so that the second can aim at
  // the ruin the first one holds.
  const [ruin] = Object.values(historicalRemainsInfos[1]).sort((a, b) => b.monsterNum - a.monsterNum);
  await rpc.secretWorld.occupy(1, 1, ruin.uid, 0);
};
const lieAtRuin = async ([a]: Townsman[]) => {
  await occupy(a);
  const { voyage } = town.server.people.card(a.pid)!;
  town.server.people.changeCard(a.pid, { voyage: { ...voyage, stop: { ...voyage.stop, at: 0 } } });
};

// Each row has a name, what must be in place beforehand, and the act itself. The preparation runs
// outside copyWrites, so only the writes of the act are tried.
test.each([
  ["giving flowers", befriend, ([a, b]: Townsman[]) => a.rpc.friend.sendFlowers(b.pid, 3)],
  ["founding a guild", async () => {}, found],
  ["taking somebody in", apply, ([a, b]: Townsman[]) => a.rpc.guild.dealJoin(b.pid, true)],
  ["giving to the guild", found, ([a]: Townsman[]) => a.rpc.guild.donate(1)],
  ["holding a duel", arm, ([a]: Townsman[]) => a.rpc.arena.match()],
  ["driving somebody out of a ruin", lieAtRuin, ([, b]: Townsman[]) => occupy(b)],
  ["taking things out of a letter", write, ([a]: Townsman[]) => a.rpc.mail.recvAll()],
  ["selling something", async () => {}, ([a]: Townsman[]) => a.rpc.shop.buy(ShopType.Diamonds, 1, 1)],
])("a server that is killed while %s has done all of it or nothing", async (_, prepare, act) => {
  const both = await enterBoth();
  await prepare(both);
  const before = await look(both);
  const copies = await copyWrites(() => act(both));
  const after = await look(both);
  // Without this check and the next, the loop could pass for an act that changed nothing look can
  // see, or that wrote nothing at all.
  expect(after).not.toEqual(before);
  expect(copies).not.toEqual([]);
  for (const copy of copies) {
    await town.restart(copy);
    // A half-done act matches neither look: flowers taken from the giver but not yet counted for
    // the friend, for instance, would fail here.
    expect([before, after]).toContainEqual(await look(await enterBoth()));
  }
});

test("a server that is killed between a boss's fall and the pay pays everybody once", async () => {
  const both = await enterBoth();
  for (const { rpc } of both) {
    await rpc.worldBoss.fight(Whale);
    await rpc.storyInstance.enterStoryInstance(LevelDifficulty.Easy, Reef, Reef);
  }
  const copies = await copyWrites(async () => {
    // Time passes inside copyWrites, so writes made as the clock moves on are copied too.
    town.pass(10);
    for (const { rpc } of both) await rpc.worldBoss.getWorldBossReward(false);
  });
  const oreOf = ({ session }: Townsman) => session.getPlayer().item.getItemNum(Ore);
  // Sorted because it does not matter which of the two gets 1 and which gets 2.
  const paid = both.map(oreOf).sort();
  expect(paid).toEqual([1, 2]);
  expect(copies.length).toBeGreaterThan(2);
  for (const copy of copies) {
    await town.restart(copy);
    // Nobody asks for the reward again after the restart, so a copy that still owes pay must
    // settle it by itself, and one that has paid must not pay twice.
    town.pass(1);
    expect((await enterBoth()).map(oreOf).sort()).toEqual(paid);
  }
});

test("what somebody is given while he is away outlives a line that was cut off before", async () => {
  const [a, b] = await enterBoth();
  await befriend([a, b]);
  await town.leave(b);
  await a.rpc.friend.sendFlowers(b.pid, 1);
  // Leaves half a record without a line end, as a kill during an append would. The gift of 2 that
  // follows must not be lost along with it.
  appendFileSync(join(town.folder, `player-${b.pid}.journal`), '{"patch":[{"pa');
  await a.rpc.friend.sendFlowers(b.pid, 2);
  // Only the first copy is used: the folder just after the first write of the third gift, which
  // must already be enough to keep that gift.
  const [copy] = await copyWrites(() => a.rpc.friend.sendFlowers(b.pid, 3));
  await town.restart(copy);
  // The gift of 1 from before the cut line, plus 2 and 3 from after it.
  expect((await town.enter("乙")).session.getPlayer().flowerAcceptCount).toBe(6);
});

test("a server starts on a full disk, keeps what was written, and has the rest once there is room", async () => {
  const both = await enterBoth();
  await befriend(both);
  // The copy stands right after the gift's first write, while the look below shows the gift
  // finished.
  const [copy] = await copyWrites(() => both[0].rpc.friend.sendFlowers(both[1].pid, 3));
  const after = await look(both);
  const full = () => {
    throw new Error("ENOSPC");
  };
  vi.spyOn(console, "error").mockReturnValue();
  const spies = (["writeFileSync", "appendFileSync"] as const).map((name) =>
    vi.spyOn(fs, name).mockImplementation(full),
  );
  syncBuiltinESMExports();
  await town.restart(copy);
  for (const spy of spies) spy.mockRestore();
  syncBuiltinESMExports();
  // With room on the disk again, a second start has to show the whole gift, whatever the first one
  // could not write.
  await town.restart();
  expect(await look(await enterBoth())).toEqual(after);
});
