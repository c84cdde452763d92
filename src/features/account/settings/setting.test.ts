/*
 * Drives the settings window through its controls, with a real player model behind a mocked rpc.
 * The mocked set call writes straight into the player's own component, so a press can be checked
 * in the model without a network. The tables, the client and the sound player are global, so each
 * test's setup returns a teardown that puts them back.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { RV } from "../../../common/RV.ts";
import { SoundMgr } from "../../../common/SoundMgr.ts";
import { DB } from "../../../config/DB.ts";
import { stage } from "../../../engine/Stage.ts";
import { loadScenePack } from "../../../engine/scene/scenePack.ts";
import "../../../start/sceneScripts.ts";
import type { Player } from "../../../model/player/Player.ts";
import type { SetType } from "../../../model/player/SetComp.ts";
import { heroTables, newPlayer } from "../../../model/testing/heroTables.ts";
import { installTables } from "../../../model/testing/tables.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { UiCtrl } from "../../../ui/UiCtrl.ts";
import { SettingMainCtrl } from "./SettingMainCtrl.ts";

let player: Player;
const set = vi.fn(async (type: SetType, values: number[]) => player.set.set(type, values));
const told = vi.fn();

beforeAll(async () => {
  RV.UI = UiCtrl;
  await loadScenePack();
});

// The present tables are remembered after installTables has run and before they are overwritten,
// so the teardown restores them in the reverse order.
beforeEach(async () => {
  const remove = installTables(heroTables);
  const { ImageJson, HeadJson } = DB;
  // Only keys is limited to the given ids; get makes up a row for whatever id it is asked.
  const table = (...ids: number[]) => ({ keys: () => ids, get: (id: number) => ({ id, icon: "x", skinId: id }) });
  Object.assign(DB, { ImageJson: table(1, 2), HeadJson: table(1, 2, 3) });
  player = newPlayer();
  // Heads 1 and 2 are owned out of the three in the table, so cell 2 (id 3) is the one he lacks
  // and cell 1 (id 2) can be chosen.
  player.set.heads = { 1: 1, 2: 1 };
  NetMgr.inst._client = { getPlayer: () => player } as never;
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue({ player: { set } } as never);
  vi.spyOn(console, "error").mockImplementation(() => {});
  E.on(Evt.TIP_NOTICE, told, told);
  UiCtrl.open(SettingMainCtrl, stage, [false]);
  // The view appears some time after open, and the tests can't press anything before.
  await vi.waitFor(() => expect(UiCtrl.get(SettingMainCtrl)!.view).toBeTruthy());
  // Vitest calls the returned function after each test.
  return () => {
    UiCtrl.close(SettingMainCtrl);
    E.off(Evt.TIP_NOTICE, told, told);
    Object.assign(DB, { ImageJson, HeadJson });
    NetMgr.inst._client = undefined;
    SoundMgr.ins.player = undefined;
    vi.restoreAllMocks();
    vi.clearAllMocks();
    remove();
  };
});

const view = () => UiCtrl.get(SettingMainCtrl)!.view!;
const press = (name: string) => (view() as any)[name].emit("click");
const pressCell = (index: number) => view().list_images.pointerHandler!({ type: "click" } as never, index);

test("a picture that the player owns becomes his; one that he lacks can't be chosen", async () => {
  press("img_imagesD");
  press("btn_head");
  pressCell(2);
  press("btn_changeImage");
  expect([told.mock.calls, set.mock.calls]).toEqual([[["未拥有~"]], []]);
  pressCell(1);
  press("btn_changeImage");
  await vi.waitFor(() => expect(player.head).toBe(2));
});

test("in a fight the hero keeps his look", () => {
  // Both pictures are owned, so a missing one can't be the reason that set isn't called.
  player.set.images = { 1: 1, 2: 1 };
  press("img_imagesD");
  pressCell(1);
  press("btn_changeImage");
  expect(set).not.toHaveBeenCalled();
});

test("volumes go in steps from silence to full, are heard at once and kept with the player", () => {
  const save = vi.fn(async () => {});
  SoundMgr.ins.player = () => ({ music: 1, soundEffect: 1, save });
  // 0.57 * 100 falls just short of 57 in floating point, so the label is right only if the value
  // is rounded. Seven steps down give 47, 37, 27, 17, 7, then 0 instead of -3, and 0 again.
  SoundMgr.ins.musicVolume = 0.57;
  press("img_normalD");
  expect(view().lab_musicVolume.text).toBe("57");
  for (let i = 0; i < 7; i++) press("img_musicSub");
  expect([SoundMgr.ins.musicVolume, view().hSlider_music.value]).toEqual([0, 0]);
  expect(save).toHaveBeenLastCalledWith("music", 0);
});
