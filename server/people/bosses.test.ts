/*
 * Hunts a boss in a `LoneWorld`, with a clock that moves only when a test moves it. The player
 * acts through `call`, while `pass` does for each second what the server would do and collects the
 * news. `player` and `world` are shared by the helpers and made anew by `begin` before each test,
 * so no hunt leaks into the next.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { DBC } from "../../src/config/DBC.ts";
import { BossState, BossType } from "../../src/model/chapters/bossTypes.ts";
import { LevelDifficulty, StageType } from "../../src/model/chapters/storyTypes.ts";
import { DayResetType } from "../../src/model/days/dayResetTypes.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { heroTables, newPlayer } from "../../src/model/testing/heroTables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { at } from "../../src/model/testing/time.ts";
import type { BossRanking } from "../../src/net/answers.ts";
import { beginTry, gather } from "../rules/finds.ts";
import { gatherSpoils, turnBosses, watchBosses } from "./bosses.ts";
import { LoneWorld } from "./LoneWorld.ts";
import { Outcome } from "./Outcome.ts";

const { Money } = CurrencyType;
const Whale = 1;
/**
 * The boss lives at the Reef; the Meadow is an ordinary stage.
 */
const Reef = 901;
const Meadow = 1;
const FULL = 200_000;

let player: Player;
let world: LoneWorld;

function begin() {
  at("2026-03-02T20:00");
  player = newPlayer();
  // The pid has to be set before the world is built, since `LoneWorld` files the player's card
  // under it at once.
  player.pid = 1001;
  world = new LoneWorld(player, () => {});
}

const call = (path: string, ...args: unknown[]): any => world.call(path, args);
/** Goes to the boss, as whoever is admitted does. */
function strike() {
  // Joining comes first: whoever joins from elsewhere counts as down until he arrives in the
  // boss's stage.
  const answer = call("WorldBoss.fight", Whale);
  call("StoryInstance.enterStoryInstance", LevelDifficulty.Easy, Reef, Reef);
  return answer;
}

/** Lets time pass as the server does, and gives what the client has heard. */
function pass(seconds: number) {
  return Array.from({ length: seconds }, () => {
    vi.setSystemTime(Date.now() + 1000);
    const outcome = new Outcome(world);
    // The order matters. `turnBosses` only queues what reaches players, `carryOut` does it, and
    // `watchBosses` then tells of the state after both.
    turnBosses(outcome.later);
    outcome.carryOut();
    return watchBosses(player, world.people);
  }).flat();
}
const told = <T = object>(news: [string, object][], type: string) =>
  news.filter(([each]) => each === type).map(([, data]) => data as T);

beforeEach(() => {
  // The first win at the Reef brings 7 Money from loot 2, and each win 100 from loot 1. The tables
  // come before `begin`, because a new world makes cards of the neighbours' rows. Vitest runs the
  // returned `remove` after the test.
  const remove = installTables({
    ...heroTables,
    storyInstanceEasyChapter: [{ id: Meadow }, { id: Reef, type: StageType.BOSS, reward: 1, rewardFirst: 2 }],
    worldBoss: [{ id: Whale, type: BossType.World, mapId: Reef, monsterHp: FULL, seedGroupNum: 9 }],
    boss: [{ id: Whale, type: BossType.World, heroNum: 1, heroLevel: 1 }],
    neighbour: [
      { id: 1, name: "半夏", fightScore: 300 },
      { id: 2, name: "三斤风", fightScore: 600 },
    ],
    loot: [1, 2].map((id) => ({ id, entry: [{ group: id, prob: 10000 }] })),
    lootGroup: [
      { id: 1, group: 1, cid: Money, paramB: 100 },
      { id: 2, group: 2, cid: Money, paramB: 7 },
    ],
  });
  begin();
  return remove;
});

test("a boss is announced, and strikes and ranks come again just so in the same fight", () => {
  const hunt = (): Required<BossRanking>[] => {
    begin();
    // Thirty seconds outlast `SETTLE_MS`, and a boss who is known isn't announced again.
    expect(pass(30)).toEqual([["WorldBossBorn", { cid: Whale, type: BossType.World }]]);
    expect(strike()).toEqual([true, ""]);
    return told(pass(60), "WorldBossRanking");
  };
  const course = hunt();
  const health = course.map(({ bossInfo }) => bossInfo.hp);
  // Equal to its sorted copy, the health never rises.
  expect(health).toEqual([...health].sort((a, b) => b - a));
  expect(health.at(-1)).toBeLessThan(FULL * 0.75);
  const { playerInfo } = course.at(-1)!;
  expect(playerInfo.map(({ rank }) => rank)).toEqual([0, 1, 2]);
  // What the three have taken and what is left of him make up his full health: no blow is lost or
  // counted twice.
  expect(playerInfo.reduce((sum, { killBossHp }) => sum + killBossHp, health.at(-1)!)).toBe(FULL);
  expect(hunt()).toEqual(course);
});

test("the player may leave and come back to the same boss; his neighbours beat him alone, and he rests", () => {
  const { WorldBossFightTimes } = DayResetType;
  strike();
  const [own] = told<Required<BossRanking>>(pass(5), "WorldBossRanking").slice(-1);
  call("WorldBoss.leave", Whale);
  // A hunter who has left has `perSecond` 0, so he gets no ranking.
  expect(pass(5)).toEqual([]);
  strike();
  // Coming back to the same life of the boss isn't charged again.
  expect(player.dayReset.getValue(WorldBossFightTimes)).toBe(1);
  const [back] = told<Required<BossRanking>>(pass(1), "WorldBossRanking");
  const damage = ({ playerInfo }: BossRanking) => playerInfo.find(({ pid }) => pid === player.pid)!.killBossHp;
  // Five seconds of blows before he left and one after his return count; the five in between
  // don't.
  expect(damage(back) / damage(own)).toBeCloseTo(6 / 5);

  call("WorldBoss.leave", Whale);
  expect(told(pass(280), "WorldBossDead")).toEqual([{ cid: Whale, type: BossType.World, win: true }]);
  expect(call("WorldBoss.getList")).toMatchObject([{ cid: Whale, hp: 0, state: BossState.relive }]);
  expect(strike()).toEqual([false, "boss_resting"]);
  // This is the whole of `REST_MS`, and it began during the 280 seconds above, so a new life has
  // started.
  pass(15 * 60);
  expect(call("WorldBoss.getList")).toMatchObject([{ hp: FULL, state: BossState.Born, reliveTime: 0 }]);
});

test.each([
  ["shown at once", () => call("WorldBoss.getWorldBossReward", false)],
  [
    "found in the harbour",
    () => {
      player.storyInstance.clearTempData();
      call("StoryInstance.tempGachaResults");
    },
  ],
  ["found after a lost line", () => gatherSpoils(player)],
])("a reward is due once, and the best gets it twice: %s", (_, take) => {
  const money = () => player.item.getItemNum(Money);
  // With 2000 health he falls within the 30 seconds below. The rows are built anew for each test,
  // so the change doesn't last.
  DBC.worldBoss.need(Whale).monsterHp = FULL / 100;
  strike();
  // While the boss lives nothing is owed, so this first attempt must bring nothing.
  take();
  expect(money()).toBe(0);
  pass(30);
  take();
  const first = money();
  // Whoever did most has two shares. Only the ordinary reward is multiplied by them, the 7 for the
  // first win is not.
  expect(first).toBe(7 + 2 * 100);
  take();
  expect(money()).toBe(first);
});

test("a reward is whole whatever the stage has brought in which the player is by then", () => {
  DBC.worldBoss.need(Whale).monsterHp = FULL / 100;
  strike();
  pass(30);
  // He is in another stage by now, with finds of its own. `takeSpoils` clears a stage's finds only
  // if it is the boss's, so the 1000 stay beside the 207.
  player.storyInstance.chapterInfo.chapterId = 1;
  gather(player, [{ cid: Money, count: 1000 }]);
  beginTry(player, false);
  gatherSpoils(player);
  expect(player.item.getItemNum(Money)).toBe(1000 + 207);
});

test("whoever wasn't there is shown his share in the harbour", () => {
  DBC.worldBoss.need(Whale).monsterHp = FULL / 100;
  strike();
  pass(30);
  // Asked with `true`, the call hands out nothing here, and the share waits for the harbour, where
  // it is shown once.
  expect(call("WorldBoss.getWorldBossReward", true)).toEqual([]);
  expect(call("StoryInstance.tempGachaResults")).toMatchObject([{ gachaResults: { items: [{ cid: Money }] } }]);
  expect(call("StoryInstance.tempGachaResults")).toEqual([]);
});

test("whoever lies down takes nothing from the boss until he stands again", () => {
  const own = (): number => {
    const [{ playerInfo }] = told<Required<BossRanking>>(pass(10), "WorldBossRanking").slice(-1);
    return playerInfo.find(({ pid }) => pid === player.pid)!.killBossHp;
  };
  strike();
  const before = own();
  // Death sets `isDown` but leaves `perSecond`, so rankings still arrive for `own` to read while
  // his damage stands still.
  call("WorldBoss.death", Whale);
  expect(own()).toBe(before);
  strike();
  expect(own()).toBeGreaterThan(before);
});

test("only so many waves of helpers count as there are", () => {
  const own = (): number => {
    const [{ playerInfo }] = told<Required<BossRanking>>(pass(1), "WorldBossRanking");
    return playerInfo.find(({ pid }) => pid === player.pid)!.killBossHp;
  };
  strike();
  const perSecond = own();
  for (let i = 0; i < 200; i++) call("WorldBoss.skillSeedGroup", Whale);
  // For a `seedGroupNum` of 9 there are 1 + ceil(7 / 3) = 4 waves, each worth 30 seconds of blows.
  // The other 196 reports change nothing. The two calls of `own` account for the two seconds taken
  // off.
  expect((own() - 2 * perSecond) / perSecond).toBeCloseTo(4 * 30, 0);
});

test("whoever isn't where the boss is takes nothing from him, whatever his client reports", () => {
  DBC.worldBoss.need(Whale).monsterHp = FULL * 1000;
  // A second's blows are the sum of the three best heroes, so this holds while the main hero is
  // his only one.
  const perSecond = player.hero.main.getFightScore();
  const seconds = (): number => {
    const [{ playerInfo }] = told<Required<BossRanking>>(pass(3), "WorldBossRanking").slice(-1);
    return playerInfo.find(({ pid }) => pid === player.pid)!.killBossHp / perSecond;
  };
  const enter = (stage: number) => call("StoryInstance.enterStoryInstance", LevelDifficulty.Easy, stage, stage);
  const strikeFromHere = () => {
    call("WorldBoss.fight", Whale);
    call("WorldBoss.skillSeedGroup", Whale);
    return seconds();
  };

  // He has joined but isn't there: he is down, and the beaten wave is ignored.
  expect(strikeFromHere()).toBe(0);
  enter(Meadow);
  expect(strikeFromHere()).toBe(0);
  enter(Reef);
  expect(seconds()).toBe(3);
  enter(Meadow);
  // Entering the Meadow has stopped him, and joining again from there leaves him down. The 3
  // seconds from the Reef are kept.
  expect(strikeFromHere()).toBe(3);
});

test("a boss doesn't fall because a client reports his stage as won", () => {
  call("StoryInstance.enterStoryInstance", LevelDifficulty.Easy, Reef, Reef);
  expect(() => call("StoryInstance.fight", LevelDifficulty.Easy, Reef, 1, [], 0, [])).toThrow("invalid_param");
  expect([player.item.getItemNum(Money), player.storyInstance.star]).toEqual([0, {}]);

  // He may also live where others are fought as usual.
  DBC.worldBoss.need(Whale).mapId = Meadow;
  // At the Meadow, which isn't of the type `BOSS`, the same report counts as a win.
  call("StoryInstance.enterStoryInstance", LevelDifficulty.Easy, Meadow, Meadow);
  call("StoryInstance.fight", LevelDifficulty.Easy, Meadow, 1, [], 0, []);
  expect(player.storyInstance.star).toEqual({ [Meadow]: 1 });
});

test("whoever is too weak for a boss sees him get away with all that he carries", () => {
  DBC.worldBoss.need(Whale).monsterHp = FULL * 1000;
  strike();
  // His time runs out before his health does. Spoils are owed only for a beaten boss, so the list
  // below is empty.
  expect(told(pass(301), "WorldBossDead")).toEqual([{ cid: Whale, type: BossType.World, win: false }]);
  expect(call("WorldBoss.getWorldBossReward", false)).toEqual([]);
});
