/*
 * Checks the rules behind the stage sheet and the line-up of heroes against a few made-up stages
 * and a new player for each test. The tables, the setting and the player are put in place before a
 * test, because the functions under test read them from shared objects.
 */
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { gamesetting } from "../../../../data/settings/gamesetting.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { LocalStorageMgr } from "../../../common/LocalStorageMgr.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { ConfigJsonCtrl } from "../../../config/ConfigJsonCtrl.ts";
import { DBC } from "../../../config/DBC.ts";
import { HeadlessHost } from "../../../engine/HeadlessHost.ts";
import { setHost } from "../../../engine/Host.ts";
import type { Player } from "../../../model/player/Player.ts";
import { heroTables, newPlayer } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { LineUp } from "../formation/LineUp.ts";
import { challengeState, conditionsOf, rewardsOf, shownStage } from "./stageSheet.ts";

const { Interface } = ConfigJsonCtrl;
// The language table is replaced before each test, so the real one is put back at the end.
afterAll(() => {
  ConfigJsonCtrl.Interface = Interface;
});

const { ChapterState, ChapterType } = Rezirevaro;

const First = 1;
/**
 * The given fields come last and win over the defaults.
 */
const stage = (id: number, row = {}) => ({ id, type: ChapterType.MainLine, prefixName: `1-${id}`, ...row });

let player: Player;
beforeEach(() => {
  setHost(new HeadlessHost());
  GG.Setting = gamesetting;
  ConfigJsonCtrl.Interface = { Lang_cnJson: new Map() } as never;
  const remove = installTables({
    ...heroTables,
    storyInstanceEasyChapter: [
      stage(First, { showRewards: ["1_11_5", "2_7_1"] }),
      stage(2, { prevID: First, totalFight: 900, heroNum: 1, heroLevel: 9 }),
      stage(3, { totalFight: 900_000, heroNum: 1, heroLevel: 1 }),
      stage(4, { heroNum: 1, heroLevel: 9 }),
      stage(5, { VisibleId: First }),
    ],
  });
  player = newPlayer();
  vi.spyOn(NetMgr.inst, "player", "get").mockReturnValue(player);
  // Vitest runs a function returned from beforeEach after the test, which takes the tables out
  // again.
  return remove;
});

// Stage 2 has three conditions, but only the stage before and the strength are listed, hence two
// values. Stage 3 fails on strength although its hero condition is met, and stage 4 has nothing
// but the heroes to fail on.
test.each<[what: string, stage: number, isFirstWon: boolean, state: number, met: boolean[]]>([
  ["open", First, false, ChapterState.NORMAL, []],
  ["behind a stage that isn't won; heroes find no room", 2, false, ChapterState.PREVLIMIT, [false, false]],
  ["too hard for all heroes together", 3, true, ChapterState.FIGHTNOTENOUGH, [false, true]],
  ["for older heroes", 4, true, ChapterState.LOCK, [false]],
])("a stage that is %s", (_, id, isFirstWon, state, met) => {
  if (isFirstWon) player.storyInstance.star[First] = 1;
  const row = DBC.storyInstanceEasyChapter.need(id);
  expect(challengeState(row)).toBe(state);
  expect(conditionsOf(row).map(({ isMet }) => isMet)).toEqual(met);
});

// Stage 5 names the first one as its VisibleId, so that row comes back. Its text "1_11_5" splits
// into kind 1, cid 11 and num 5 and becomes an item, type 0; "2_7_1" has another kind and becomes
// an artifact, type 4.
test("a stage may stand for another one; things and artifacts are told apart", () => {
  const row = shownStage(5)!;
  expect(row.id).toBe(First);
  expect(rewardsOf(row).map(({ type, cid, num }) => [type, cid, num])).toEqual([
    [0, 11, 5],
    [4, 7, 1],
  ]);
});

test("heroes stand on open stands, close up, change places, and are kept as a team", () => {
  LocalStorageMgr.inst.storageRootKey = "somebody";
  const [second, third] = [2, 2].map((vocation) => player.hero.addHero(vocation, 1, 0));
  const lineUp = new LineUp();
  // The entries run from left to right: the line-up is empty, hero 1 takes the only open stand,
  // and the second hero is refused.
  expect([lineUp.isEmpty, lineUp.pick(1), lineUp.pick(second)]).toEqual([true, true, false]);
  // Winning these stages opens the other stands, so both picks below succeed.
  for (const id of gamesetting.UNLOCK_BATTLE_POS_CONDITION) player.storyInstance.star[id] = 1;
  expect([lineUp.pick(second), lineUp.pick(third)]).toEqual([true, true]);
  // Hero 1 leaves the first stand and the others move up, which frees the last one.
  lineUp.leave(0);
  expect(lineUp.uids).toEqual([second, third, -1]);
  // A swap with an empty stand leaves the gap where it falls; nobody moves up.
  lineUp.swap(0, 2);
  expect(lineUp.uids).toEqual([-1, third, second]);
  lineUp.choose(1);
  expect(lineUp.isEmpty).toBe(true);
  // A hero who is gone must not come back with the kept team: his stand is empty when team 0 is
  // chosen again, and the other hero keeps his place.
  delete player.hero.heros[second];
  lineUp.choose(0);
  expect(lineUp.uids).toEqual([-1, third, -1]);
  LocalStorageMgr.inst.reset();
});
