/*
 * Plays whole boss hunts on a Town with a small config of its own and a clock that the tests move
 * by hand, in seconds. Players strike through the same rpc calls as a client, and the tests then
 * compare the rankings pushed to them, the boss's state and the money they end up with. Three
 * cases are covered: a shared victory, a clock that jumps, and a hunt that runs out of time.
 */
import { expect, test } from "vitest";
import { ChapterPlayType } from "../../src/common/names/Rezirevaro.ts";
import { DBC } from "../../src/config/DBC.ts";
import { BossState, BossType } from "../../src/model/chapters/bossTypes.ts";
import { LevelDifficulty, StageType } from "../../src/model/chapters/storyTypes.ts";
import { DayResetType } from "../../src/model/days/dayResetTypes.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import type { BossRanking } from "../../src/net/answers.ts";
import type { Townsman } from "../testing/Town.ts";
import { Town } from "../testing/Town.ts";

const { Money } = CurrencyType;
const Whale = 1;
const Reef = 901;
const City = 1;
const FULL = 100_000;
const DAY = 24 * 60 * 60;

/**
 * The only neighbour has a fightScore of 1 and hardly hurts the boss, so the players' strikes
 * decide each hunt.
 */
const town = new Town({
  storyInstanceEasyChapter: [
    { id: City, storyType: ChapterPlayType.MainCity },
    { id: Reef, type: StageType.BOSS, reward: 1 },
  ],
  worldBoss: [{ id: Whale, type: BossType.World, mapId: Reef, monsterHp: FULL }],
  boss: [{ id: Whale, type: BossType.World, heroNum: 1, heroLevel: 1 }],
  neighbour: [{ id: 1, name: "半夏", fightScore: 1 }],
  loot: [{ id: 1, entry: [{ group: 1, prob: 10000 }] }],
  lootGroup: [{ id: 1, group: 1, cid: Money, paramB: 100 }],
});

async function strike({ rpc }: Townsman) {
  const answer = await rpc.worldBoss.fight(Whale);
  await rpc.storyInstance.enterStoryInstance(LevelDifficulty.Easy, Reef, Reef);
  return answer;
}
const lookAt = async ({ rpc }: Townsman) => (await rpc.worldBoss.getList())[0];
/** What he has been told last, once the line has brought it. */
async function hear<T = Required<BossRanking>>({ heard, rpc }: Townsman, push = "WorldBossRanking"): Promise<T> {
  await rpc.player.getServerTime();
  return heard.findLast(([each]) => each === push)?.[1];
}
/** Comes into the harbour, where everything that is due is given. */
async function moneyOf({ rpc, session }: Townsman) {
  await rpc.storyInstance.enterStoryInstance(LevelDifficulty.Easy, City, 0);
  await rpc.storyInstance.tempGachaResults();
  return session.getPlayer().item.getCurrency(Money);
}

test("all strike one boss, see each other's strikes, and are paid once, wherever they are when he falls", async () => {
  const [a, b, c, d] = await Promise.all(["甲", "乙", "丙", "丁"].map((name) => town.enter(name)));
  town.pass(30);
  for (const each of [a, b, c, d]) expect(await hear(each, "WorldBossBorn")).toMatchObject({ cid: Whale });

  expect(await strike(a)).toEqual([true, ""]);
  town.pass(10);
  const { hp, state } = await lookAt(b);
  expect([hp < FULL, state]).toEqual([true, BossState.fight]);
  for (const each of [b, c]) await strike(each);
  expect(await hear(a, "WorldBossPlayer")).toMatchObject({ pid: c.pid, name: "丙" });
  town.pass(10);
  const seen = await hear(a);
  expect(await hear(b)).toEqual(seen);
  // 丁 hasn't struck, yet sees the same health as those who have.
  expect(seen.bossInfo).toEqual({ cid: Whale, hp: (await lookAt(d)).hp });
  expect(seen.playerInfo.map(({ name }) => name)).toEqual(["甲", "乙", "丙", "半夏"]);
  expect(await a.rpc.worldBoss.getOtherPlayerInfo(Whale, b.pid)).toMatchObject({ name: "乙", hero: { heros: {} } });
  expect(await a.rpc.worldBoss.pk(Whale, b.pid)).toBe(true);

  // One has fallen, one has gone without a word: what they have done stands.
  await b.rpc.worldBoss.death(Whale);
  await town.leave(c);
  // This second brings a ranking made after both had stopped, so that their damage can be compared
  // with a later one and must not have grown.
  town.pass(1);
  const before = await hear(a);
  const damage = ({ playerInfo }: BossRanking, { pid }: Townsman) =>
    playerInfo.find((each) => each.pid === pid)!.killBossHp;
  town.pass(9);
  const after = await hear(a);
  expect(damage(after, a)).toBeGreaterThan(damage(before, a));
  for (const each of [b, c]) expect(damage(after, each)).toBe(damage(before, each));

  // 甲 alone goes on striking. Should time run out instead, the loop would end too, but with win
  // false, which the next check turns down.
  while (!(await hear(a, "WorldBossDead"))) town.pass(10);
  const fall = { cid: Whale, type: BossType.World, win: true };
  for (const each of [a, b, d]) expect(await hear(each, "WorldBossDead")).toEqual(fall);
  expect(await lookAt(d)).toMatchObject({ hp: 0, state: BossState.relive });
  expect(await a.rpc.worldBoss.getWorldBossReward(false)).toMatchObject([
    { gachaResults: { items: [{ count: 200 }] } },
  ]);
  const back = await town.enter("丙");
  const all = [a, b, back, d];
  // 甲 has already taken his 200 through getWorldBossReward, and 丙 was away when the boss fell. The
  // second round shows that another visit to the harbour pays nothing more.
  for (let i = 0; i < 2; i++) expect(await Promise.all(all.map(moneyOf))).toEqual([200, 100, 100, 0]);
});

test("a clock that jumps ahead ends the hunt as it stood to end, and pays for it once", async () => {
  const both = [await town.enter("甲"), await town.enter("乙")];
  for (const each of both) await strike(each);
  // The jump goes far beyond the five minutes a hunt can last, so its end has to be worked out
  // afterwards, not watched second by second.
  town.pass(DAY);
  for (const each of both) expect(await hear(each, "WorldBossDead")).toMatchObject({ win: true });
  town.pass(1);
  expect(await lookAt(both[0])).toMatchObject({ hp: FULL, state: BossState.Born });
  town.pass(-DAY);
  // Turning the clock back a day must neither lose the reward nor pay it twice. The sums are
  // sorted because either of the two may be the one with 200.
  expect((await Promise.all(both.map(moneyOf))).sort()).toEqual([100, 200]);
  await strike(both[0]);
  town.pass(1);
  // A new hunt lasts 300 seconds from the latest arrival, and one has passed.
  expect((await hear(both[0])).left).toBe(299);
});

test("whoever comes late has as much time as the first, and who comes back pays for no second hunt", async () => {
  const [a, b] = [await town.enter("甲"), await town.enter("乙")];
  // With a thousand times the health he can't be beaten in time, so the hunt ends by the clock.
  DBC.worldBoss.need(Whale).monsterHp = FULL * 1000;
  await strike(a);
  town.pass(290);
  await strike(b);
  town.pass(20);
  // 乙 came at 290, which moves the end to 590. At 310 that leaves 280, for 甲 as well.
  expect((await hear(a)).left).toBe(280);
  await b.rpc.worldBoss.leave(Whale);
  await strike(b);
  expect(b.session.getPlayer().dayReset.getValue(DayResetType.WorldBossFightTimes)).toBe(1);
  // This reaches 590 exactly. Had 乙's return at 310 counted as a new arrival, the hunt would go on
  // until 610.
  town.pass(280);
  expect(await hear(b, "WorldBossDead")).toMatchObject({ win: false });
  expect([await moneyOf(a), await moneyOf(b)]).toEqual([0, 0]);
});
