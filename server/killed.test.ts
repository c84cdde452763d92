import fs, { appendFileSync, cpSync } from "node:fs";
import { syncBuiltinESMExports } from "node:module";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { CurrencyType } from "../src/model/item/CurrencyType.ts";
import { FlowerItemCid } from "../src/model/social/FriendComp.ts";
import { heroTables } from "../src/model/testing/heroTables.ts";
import type { Townsman } from "./testing/Town.ts";
import { Town } from "./testing/Town.ts";

const { Diamond } = CurrencyType;

const town = new Town({
  item: [...heroTables.item, { id: Diamond, stack: 0 }, { id: FlowerItemCid, stack: 99 }],
  loot: [{ id: 9001, entry: [{ group: 1, prob: 10000 }] }, { id: 9002 }],
  lootGroup: [
    { id: 1, group: 1, cid: Diamond, paramB: 1000 },
    { id: 2, group: 1, cid: FlowerItemCid, paramB: 10 },
  ],
  guildLevel: [{ id: 1, MemberNum: 5 }],
});

/** What a server that is killed after any of its writes leaves behind: a copy of its folder for each. */
async function copyWrites(work: () => Promise<unknown>): Promise<string[]> {
  const copies: string[] = [];
  const spies = (["renameSync", "appendFileSync"] as const).map((name) => {
    const write = fs[name] as (...args: unknown[]) => void;
    return vi.spyOn(fs, name).mockImplementation((...args: unknown[]) => {
      write(...args);
      copies.push(`${town.folder}-${copies.length}`);
      cpSync(town.folder, copies.at(-1)!, { recursive: true });
    });
  });
  syncBuiltinESMExports();
  await work();
  for (const spy of spies) spy.mockRestore();
  syncBuiltinESMExports();
  return copies;
}

const enterBoth = async () => [await town.enter("甲"), await town.enter("乙")];

/** All that the calls below change. */
async function look([a, b]: Townsman[]) {
  await b.rpc.player.getServerTime();
  const { item } = a.session.getPlayer();
  const guilds = [await a.rpc.guild.getBaseInfo(a.pid), await a.rpc.guild.getBaseInfo(b.pid)];
  const letters = (await b.rpc.mail.getInfo()).length;
  const { flowerAcceptCount } = b.session.getPlayer();
  return [item.getItemNum(Diamond), item.getItemNum(FlowerItemCid), flowerAcceptCount, letters, ...guilds];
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

test.each([
  ["giving flowers", befriend, ([a, b]: Townsman[]) => a.rpc.friend.sendFlowers(b.pid, 3)],
  ["founding a guild", async () => {}, found],
  ["taking somebody in", apply, ([a, b]: Townsman[]) => a.rpc.guild.dealJoin(b.pid, true)],
])("a server that is killed while %s has done all of it or nothing", async (_, prepare, act) => {
  const both = await enterBoth();
  await prepare(both);
  const before = await look(both);
  const copies = await copyWrites(() => act(both));
  const after = await look(both);
  expect(after).not.toEqual(before);
  expect(copies.length).toBeGreaterThan(1);
  for (const copy of copies) {
    await town.restart(copy);
    expect([before, after]).toContainEqual(await look(await enterBoth()));
  }
});

test("what somebody is given while he is away outlives a line that was cut off before", async () => {
  const [a, b] = await enterBoth();
  await befriend([a, b]);
  await town.leave(b);
  await a.rpc.friend.sendFlowers(b.pid, 1);
  appendFileSync(join(town.folder, `player-${b.pid}.journal`), '{"patch":[{"pa');
  await a.rpc.friend.sendFlowers(b.pid, 2);
  const [copy] = await copyWrites(() => a.rpc.friend.sendFlowers(b.pid, 3));
  await town.restart(copy);
  expect((await town.enter("乙")).session.getPlayer().flowerAcceptCount).toBe(6);
});
