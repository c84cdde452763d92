/*
 * Opens the screen of the world's bosses with prepared answers in place of the server's and moves
 * the clock by hand. One test follows a resting boss until he is back, the other a boss whose life
 * falls from answer to answer.
 */
import { expect, test, vi } from "vitest";
import { UI } from "../../../common/names/UI.ts";
import { DB } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { BossState } from "../../../model/chapters/bossTypes.ts";
import { WorldBossMgr } from "../../../modes/bosses/WorldBossMgr.ts";
import { Game } from "../../testing/game.ts";

const game = new Game();

test("a boss who rests counts the time down, and is back when it is up", async () => {
  const [cid] = DB.WorldBossJson.keys();
  const getList = vi.spyOn(WorldBossMgr.ins, "getList");
  // Only the first answer has him resting; each later one has him back, so the change shows that a
  // new list was asked for.
  getList.mockResolvedValueOnce([{ cid, hp: 0, state: BossState.relive, reliveTime: 65_000 }]);
  getList.mockResolvedValue([{ cid, hp: 100, state: BossState.Born, reliveTime: 0 }]);
  const { list_bossUI, but_openSence } = await game.open(UI.UICtrlEnum.WorldBossChoiceCtrl);
  const [cell] = await vi.waitFor(() => {
    expect(list_bossUI.cells).toHaveLength(1);
    return list_bossUI.cells;
  });
  expect([cell.lab_time.text, cell.but_open.disabled, but_openSence.mouseEnabled]).toEqual(["00:01:05", true, false]);
  // Six full seconds have passed: 65 - 6 = 59.
  clock.run(6100);
  expect(cell.lab_time.text).toMatch("00:00:59");
  // Together that is 66 seconds, past the 65 he had to rest. The new list is asked for on the way,
  // and settle lets its answer arrive.
  clock.run(60_000);
  await game.settle();
  expect([cell.img_relive.visible, cell.but_open.disabled, but_openSence.mouseEnabled]).toEqual([false, false, true]);
});

test("whoever looks at a boss sees what others take from him", async () => {
  const [cid] = DB.WorldBossJson.keys();
  const { monsterHp } = DB.WorldBossJson.get(cid)!;
  const getList = vi.spyOn(WorldBossMgr.ins, "getList");
  // Three answers in order: the first is for the opening, the other two for the requests made each
  // second while he is there.
  for (const share of [1, 0.9, 0.8]) {
    const state = share < 1 ? BossState.fight : BossState.Born;
    getList.mockResolvedValueOnce([{ cid, hp: share * monsterHp, state, reliveTime: 0 }]);
  }
  const { list_bossUI } = await game.open(UI.UICtrlEnum.WorldBossChoiceCtrl);
  await vi.waitFor(() => expect(list_bossUI.cells[0].lab_hp.text).toMatch("100%"));
  for (const left of ["90%", "80%"]) {
    // One second makes one request and so uses up one answer.
    clock.run(1000);
    await game.settle();
    expect(list_bossUI.cells[0].lab_hp.text).toMatch(left);
  }
});
