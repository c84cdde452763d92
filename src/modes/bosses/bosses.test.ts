/*
 * Checks the two boss managers without a world: who gets a record, how long the fallen wait, which
 * wave comes next and how many guests are shown. Both managers share one mocked service and the
 * boss rows set up before each test. Waits are tested by stepping the engine clock, so no real
 * time passes.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { clock } from "../../engine/Clock.ts";
import { setGlobalPlayer } from "../../model/player/rootPlayer.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { ActorType } from "../../world/actor/ActorType.ts";
import { useRows } from "../../world/testing/rows.ts";
import { BossLevelMgr } from "./BossLevelMgr.ts";
import { isDue } from "./deadinfo.ts";
import { WorldBossMgr } from "./WorldBossMgr.ts";

const { Hero, Monster, OtherHero } = ActorType;
const CRAB = 1;
const DRAGON = 2;

let undo: () => void;
/**
 * The service reads this at each call, so a test can change the server's answer midway.
 */
const answer = { list: [] as object[], fight: [true, ""] };

beforeEach(() => {
  undo = useRows({
    worldBoss: [
      {
        id: CRAB,
        mapId: 7,
        playerReliveStage: [1, 3],
        playerReliveTime: [8, 12],
        seedGroup: [101, 102, 103, 104],
        seedGroupNum: 6,
        seedGroupReviveTime: 2,
      },
      { id: DRAGON, mapId: 8 },
    ],
  });
  setGlobalPlayer({ pid: 10 } as never);
  const service = {
    getList: async () => answer.list,
    fight: async () => answer.fight,
    leave: vi.fn(),
    skillSeedGroup: vi.fn(),
  };
  Object.assign(NetMgr.inst, { _rpc: { worldBoss: service, storyBoss: service } });
  answer.list = [
    { cid: CRAB, hp: 5 },
    { cid: DRAGON, hp: 0 },
  ];
  answer.fight = [true, ""];
});
afterEach(() => undo());

const run = (ms: number) => {
  for (let at = 0; at < ms; at += 20) clock.step(20);
};

test("heroes of a story boss stand up one by one, also while the player is elsewhere, but not while time stands", async () => {
  const bosses = BossLevelMgr.ins;
  await bosses.getOpenStoryBossLevel();
  expect([CRAB, DRAGON].map((cid) => bosses.getIsOpenStoryBossLevel(cid))).toEqual([true, false]);
  expect(await Promise.all([7, 8, 9].map((map) => bosses.getWorldBossJsonIDToBossId(map)))).toEqual([CRAB, DRAGON, -1]);

  // The server agrees, but a boss without health isn't on the list, so no record is made and his
  // heroes read as alive.
  await bosses.fight(DRAGON);
  bosses.setHeroliveData(DRAGON, 1);
  expect(bosses.getHeroliveData(DRAGON, 1)).toEqual([false, 0, false]);

  await bosses.fight(CRAB);
  bosses.setHeroliveData(CRAB, 1);
  run(4000);
  bosses.setOtherHeroliveData(CRAB, 2);
  clock.paused = true;
  // Counted, these 9 seconds would end the 8 second wait of hero 1.
  run(9000);
  clock.paused = false;
  expect(isDue(bosses.getHeroliveData(CRAB, 1))).toBe(false);
  // Hero 1 has now waited 8.1 seconds and hero 2, who fell 4 seconds later, only 4.1.
  run(4100);
  expect([1, 2].map((uid) => isDue(bosses.getHeroliveData(CRAB, uid)))).toEqual([true, false]);
  const typeTimes = [Hero, OtherHero, Monster].map((type) => bosses.getOtherPlayerHerosLiveTime(CRAB, type));
  expect(typeTimes).toEqual([8, 8, 5]);
  for (const uids of [[7, 8], [9]]) bosses.recordOtherPlayerTeam(CRAB, 77, uids);
  expect(bosses.getStoryBossMapInfo(CRAB)!.team.get(77)).toEqual([7, 8]);
  bosses.setPlayerLiveSucc(CRAB, 1);
  expect(isDue(bosses.getHeroliveData(CRAB, 1))).toBe(false);
  bosses.setStoryBossDead(CRAB);
  expect(bosses.getStoryBossMapInfo(CRAB)).toBeUndefined();
});

test("a team that falls often waits longer; waves come in their turn until there are enough", async () => {
  const bosses = WorldBossMgr.ins;
  await bosses.getList();
  answer.fight = [false, "times_max"];
  await bosses.fight(CRAB);
  expect(bosses.getWorldBossMapInfo(CRAB)).toBeUndefined();
  answer.fight = [true, ""];
  await bosses.fight(CRAB);

  const waits = Array.from({ length: 4 }, () => {
    bosses.setSeedGroupliveData(CRAB, Hero);
    const [, seconds] = bosses.getSeedGroupliveData(CRAB, Hero);
    bosses.setSeedGroupLiveSucc(CRAB, Hero);
    return seconds;
  });
  // The time is chosen before the fall is counted. With 0 falls the first stage above is 1, giving
  // 8; with 1 or 2 it is 3, giving 12; with 3 none is left, and the usual 5 applies.
  expect(waits).toEqual([8, 12, 12, 5]);
  // Standing up again doesn't clear the mark; leaving does.
  expect(bosses.getWorldBossHeroDead(CRAB)).toBe(true);
  void bosses.leave(CRAB);
  expect(bosses.getWorldBossHeroDead(CRAB)).toBe(false);

  const waves: (number | undefined)[] = [];
  for (let i = 0; i < 4; i++) {
    void bosses.skillSeedGroup(CRAB);
    bosses.setSeedGroupliveData(CRAB, Monster);
    run(2100);
    if (!isDue(bosses.getSeedGroupliveData(CRAB, Monster))) continue;
    waves.push(bosses.getMonsterSeedGroup(CRAB));
    bosses.setSeedGroupLiveSucc(CRAB, Monster);
  }
  // The number is 2 when the first wave is due, and 2 % 4 picks 103. At the second it is 5, and 5
  // % 4 picks 102. Confirming that makes it 6, which reaches seedGroupNum, so the last two rounds
  // bring nothing.
  expect(waves).toEqual([103, 102]);

  const guests = [11, 10, 12, 11, 13, 14].map((pid) => bosses.setWorldBossOtherPlayerShowNum(CRAB, pid)?.[0]);
  // 10 is the player himself, the second 11 is already shown, and 14 comes when the three places
  // are taken.
  expect(guests).toEqual([true, false, true, false, true, false]);
  bosses.setWorldBossDead(CRAB);
  expect(bosses.getSeedGroupliveData(CRAB, Hero)).toEqual([false, 0, false]);
});
