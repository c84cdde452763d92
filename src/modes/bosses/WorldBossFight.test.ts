/*
 * Drives a WorldBossFight in a small test world, with the server, the screens and the way home
 * replaced by mocks. Events play the server's part, and the clock and update() are moved by hand,
 * so the tests can check which calls and screens follow. They cover the end of a fight, a silent
 * server, a player who has left, and guests after a return.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { clock } from "../../engine/Clock.ts";
import { LevelDifficulty } from "../../model/chapters/storyTypes.ts";
import type { WorldBossRow } from "../../net/answers.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { LevelDirectorComp } from "../../world/LevelDirectorComp.ts";
import { TrapPoint } from "../../world/map/records.ts";
import { SwitchWorldEvent } from "../../world/SwitchWorldEvent.ts";
import { InstanceBattleDataMgr } from "../chapter/InstanceBattleDataMgr.ts";
import { openFight } from "../scripts/testing/openFight.ts";
import { WorldBossFight } from "./WorldBossFight.ts";
import { WorldBossMgr } from "./WorldBossMgr.ts";

const { BattleWinCtrl, BattleLoseCtrl, PauseCtrl } = UI.UICtrlEnum;
const Whale = 1;
const Reef = 901;
const won = [{ type: 6, gachaResults: { items: [{ cid: 1, count: 5 }] } }];

/**
 * death has to give a promise, because the fight calls catch on what fall() returns.
 */
const service = { getWorldBossReward: vi.fn(), fight: vi.fn(), death: vi.fn(async () => {}) };
const screens = { open: vi.fn(), close: vi.fn(), getClassByName: () => undefined };
const goHome = vi.fn();

let place: ReturnType<typeof openFight>;
let fight: WorldBossFight;

/**
 * Builds a new fight in the same world. The duel test calls it a second time to play the return.
 */
function enter() {
  const request = new SwitchWorldEvent();
  request.worldBossScene(Whale, new LevelDirectorComp(Reef, LevelDifficulty.Easy), Reef, 1, true, [1]);
  fight = new WorldBossFight(place.world, request);
  place.world.mode = fight;
}

beforeEach(() => {
  const chapter = { storyWin: [], storyLose: [], storyWinParam: "", storyLoseParam: "", storyStar: [], starParams: [] };
  place = openFight(
    {},
    {
      legacyLibrary: [],
      worldBoss: [{ id: Whale, monsterId: 20901 }],
      storyInstance: [{ id: Reef, trap: [], seedGroup: [], gate: [] }],
      storyInstanceEasyChapter: [{ id: Reef, subType: "", ...chapter }],
    },
  );
  service.getWorldBossReward.mockResolvedValue(won);
  service.fight.mockResolvedValue([true, ""]);
  Object.assign(NetMgr.inst, { _rpc: { worldBoss: service } });
  Object.assign(RV, { UI: screens });
  vi.spyOn(WorldMgr, "inst", "get").mockReturnValue({ switchToMainCity: goHome } as never);
  enter();
});
afterEach(() => {
  place.close();
  vi.restoreAllMocks();
  vi.clearAllMocks();
});

const bossFalls = (win: boolean, cid = Whale) => E.event(Evt.WORLD_BOSS_DEAD, null, [{ cid, win, type: 2 }]);
const settle = async (ms = 3000) => {
  // The default 3000 ms passes the 2500 ms in which the boss falls. The empty awaits then let the
  // promise steps after it run, up to the opening of the screen.
  clock.run(ms);
  for (let i = 0; i < 5; i++) await Promise.resolve();
};

test.each([
  [true, false, [BattleWinCtrl, null, [won]]],
  [false, true, [BattleLoseCtrl, null, []]],
])("beaten: %s; the fight ends once, with what it has brought", async (win, byMail, screen) => {
  // News of another boss must change nothing. Of the two that follow, the second finds Fighting
  // already false, since end() clears it before its first await, so the reward is asked for once.
  bossFalls(win, 7);
  expect(fight.Fighting).toBe(true);
  bossFalls(win);
  bossFalls(win);
  expect(screens.close).toHaveBeenCalledWith(PauseCtrl);
  await settle();
  expect(service.getWorldBossReward.mock.calls).toEqual([[byMail]]);
  expect(screens.open.mock.calls).toEqual([screen]);
});

test("without an answer of the server there is still a way out", async () => {
  service.getWorldBossReward.mockRejectedValue(new Error("connection closed"));
  bossFalls(true);
  await settle();
  // The failed call becomes an empty list, so the win screen still opens, with nothing in it.
  expect(screens.open.mock.calls).toEqual([[BattleWinCtrl, null, [[]]]]);
});

test("when the server tells no more of the boss, the player asks again, and goes home if the hunt is over", async () => {
  const wait = async (seconds: number) => {
    // Silence starts at 6 seconds and passes 8 after a little more than 2, which brings the first
    // question. It then counts from 0 to about 7 in the rest of the 9 seconds, so there is no
    // second one.
    for (let i = 0; i < seconds * 30; i++) fight.update(1 / 30);
    await settle(0);
  };
  await wait(9);
  expect([service.fight.mock.calls, goHome.mock.calls]).toEqual([[[Whale]], []]);
  service.fight.mockResolvedValue([false, "boss_resting"]);
  await wait(9);
  expect([fight.Fighting, goHome.mock.calls.length]).toEqual([false, 1]);
});

test("whoever has left isn't taken back to the boss while the harbour loads", async () => {
  InstanceBattleDataMgr.inst.clearData();
  // Ten seconds, more than enough for a question if the fight still counted as on.
  for (let i = 0; i < 300; i++) fight.update(1 / 30);
  bossFalls(true);
  await settle();
  expect([service.fight.mock.calls, screens.open.mock.calls]).toEqual([[], []]);
});

test("neighbours are there again when the player comes back from a duel", () => {
  const bosses = WorldBossMgr.ins;
  bosses.worldBossListItems = [{ cid: Whale } as WorldBossRow];
  bosses.addWorldBossItem(Whale);
  // The first guest takes index 1, so one point alone wouldn't do.
  for (let id = 0; id < 4; id++) place.world.records.trapPoints.push(new TrapPoint(id, 100 * id, 300));
  const seen = () => {
    const spawn = vi.spyOn(fight.battleShared, "spawnTrap").mockReturnValue({} as never);
    for (let i = 0; i < 2; i++) E.event(Evt.WORLD_BOSS_PLAYER, null, [{ cid: Whale, pid: 77 }]);
    return spawn.mock.calls.length;
  };
  expect(seen()).toBe(1);
  // The manager and its record outlive the fight. If destroy() didn't empty the guest list, player
  // 77 would count as known and the second round would show nobody.
  fight.destroy();
  enter();
  expect(seen()).toBe(1);
});
