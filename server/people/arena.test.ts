/*
 * Plays the arena through the calls of real clients against a `Town`, which can be restarted to
 * show what was kept. Players enter with both teams set, fight, and then compare records, points,
 * currency and letters. Two of the tests move the clock over days and put the real one back at
 * their end.
 */
import { expect, test, vi } from "vitest";
import { setRandomSource } from "../../src/common/random.ts";
import { InstanceType } from "../../src/model/chapters/instanceTypes.ts";
import { DayResetDictType } from "../../src/model/days/dayResetTypes.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { heroTables } from "../../src/model/testing/heroTables.ts";
import { TIME_DAY } from "../../src/model/util/TimeUtil.ts";
import { MailType } from "../../src/net/answers.ts";
import type { Townsman } from "../testing/Town.ts";
import { Town } from "../testing/Town.ts";

const { Arena, Diamond } = CurrencyType;
const TEAM = [-1, 1];

/**
 * The numbers that the tests count on: an attacker gets 120 Arena and 100 points for a win and 80
 * Arena for a defeat. At the end of a season the first in rank gets 50 Diamond, and the only grade
 * is worth 5. Each day that grade brings 50 Arena.
 */
const town = new Town({
  item: [...heroTables.item, { id: Arena, stack: 0 }, { id: Diamond, stack: 0 }],
  arena: [
    {
      ...{ id: 1, heroNum: 1, heroLevel: 1, freeFightTimes: 10, sessionDays: 7, sessionHour: 5 },
      ...{ atkWinHonour: 120, atkLoseHonour: 80, atkWinPoint: 100 },
    },
  ],
  arenaGrading: [{ id: 1, name: "青铜", point: 0, rewardNum: 50, sessionReward: [{ cid: Diamond, count: 5 }] }],
  arenaReward: [{ id: 1, ranking: 1, reward: [{ cid: Diamond, count: 50 }] }],
});

/** Has a team for either purpose. */
async function enter(name: string): Promise<Townsman> {
  const who = await town.enter(name);
  // Both are needed: without either of them `match` is refused, as the second test shows.
  for (const isAttack of [true, false]) await who.rpc.arena.setTeam(TEAM, isAttack);
  return who;
}
const rewards = async ({ rpc }: Townsman, kind: MailType) =>
  (await rpc.mail.getInfo()).filter(({ type }) => type === kind).map(({ items }) => items);

test("ten fights in a row stand in the records of both, though one of them is away", async () => {
  const [a, b] = [await enter("甲"), await enter("乙")];
  await town.leave(b);
  let wins = 0;
  // Ten is `freeFightTimes`, so the eleventh match is refused.
  for (let i = 0; i < 10; i++) {
    const { matchPid, win } = await a.rpc.arena.match();
    expect(matchPid).toBe(b.pid);
    wins += Number(win);
  }
  expect(await a.rpc.arena.match()).toEqual({ matchPid: 0, errInfo: "fight_times_limit", win: false });
  expect(await a.rpc.arena.getInfo()).toMatchObject({ fightTimes: 10, winTimes: wins, point: 100 * wins });
  // With 6 wins this is 120 * 6 + 80 * 4 = 1040 Arena, beside 600 points.
  expect(a.session.getPlayer().item.getCurrency(Arena)).toBe(120 * wins + 80 * (10 - wins));
  const { hero, name } = await a.rpc.arena.getOtherInfo(b.pid);
  expect([name, Object.keys(hero.heros)]).toEqual(["乙", ["1"]]);

  const attacks = await a.rpc.arena.getMatchInfo();
  // After the restart the defences can only come from what was kept.
  await town.restart();
  const back = await town.enter("乙");
  const defences = await back.rpc.arena.getMatchInfo();
  expect(attacks.filter(({ isAttack, attackWin }) => isAttack && attackWin)).toHaveLength(wins);
  // Both see the same duel, and `attackWin` still speaks of the attacker. So the defender has won
  // where it is false, which makes 10 - wins, and defending brings him no points.
  expect(defences).toEqual(attacks.map((duel) => ({ ...duel, isAttack: false })));
  expect(await back.rpc.arena.getInfo()).toMatchObject({ fightTimes: 10, winTimes: 10 - wins, point: 0 });
});

test("a match that can't be made costs nothing and says why", async () => {
  const { rpc, session } = await town.enter("甲");
  // Each step removes one obstacle, so the next reason shows: first the attacking team, then the
  // defending one, then the lack of an opponent.
  expect(await rpc.arena.match()).toMatchObject({ matchPid: 0, errInfo: "set_atk_team" });
  await rpc.arena.setTeam(TEAM, true);
  expect(await rpc.arena.match()).toMatchObject({ matchPid: 0, errInfo: "set_def_team" });
  await rpc.arena.setTeam(TEAM, false);
  expect(await rpc.arena.match()).toMatchObject({ matchPid: 0, errInfo: "nobody_there" });
  const { dayReset } = session.getPlayer();
  expect(dayReset.getDictValue(DayResetDictType.InstanceFightTimes, InstanceType.Arena)).toBe(0);
});

test("a season is paid for once, by one letter, also to whoever was away", async () => {
  const [a, b] = [await enter("甲"), await enter("乙")];
  // A fixed source makes the fight end the same way in each run, with the first place for 甲.
  setRandomSource(() => 0);
  await a.rpc.arena.match();
  setRandomSource();
  await town.leave(b);
  // Only `Date` is replaced, so timers and connections go on as usual. Seven days are the length
  // of a season.
  vi.useFakeTimers({ toFake: ["Date"], now: Date.now() + 7 * TIME_DAY });
  expect(await a.rpc.arena.getInfo()).toMatchObject({ fightTimes: 0, point: 0 });
  await a.rpc.arena.getInfo();
  // The first in rank gets 50 and not 55: the reward for the rank stands in for that of the grade.
  expect(await rewards(a, MailType.ArenaReward)).toEqual([[{ cid: Diamond, count: 50 }]]);
  // The second round shows that another restart neither loses the letter nor sends it again.
  for (let i = 0; i < 2; i++) {
    await town.restart();
    expect(await rewards(await town.enter("乙"), MailType.ArenaReward)).toEqual([[{ cid: Diamond, count: 5 }]]);
  }
  vi.useRealTimers();
});

test("each day of a season brings one letter with what the grade is worth", async () => {
  // Months count from 0, so this is noon on 22 December.
  const tuesday = new Date(2026, 11, 22, 12).getTime();
  vi.useFakeTimers({ toFake: ["Date"], now: tuesday });
  const [a] = [await enter("甲"), await enter("乙")];
  await a.rpc.arena.match();
  expect(await rewards(a, MailType.ArenaDayReward)).toEqual([]);
  vi.setSystemTime(tuesday + TIME_DAY);
  // Asking twice on one day must not bring two letters.
  for (let i = 0; i < 2; i++) await a.rpc.arena.getInfo();
  expect(await rewards(a, MailType.ArenaDayReward)).toEqual([[{ cid: Arena, count: 50 }]]);
  // On its first day nobody has fought in the next one yet.
  vi.setSystemTime(tuesday + 6 * TIME_DAY);
  expect(await rewards(a, MailType.ArenaReward)).toHaveLength(1);
  expect(await rewards(a, MailType.ArenaDayReward)).toHaveLength(1);
  vi.useRealTimers();
});
