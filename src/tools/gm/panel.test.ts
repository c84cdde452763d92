/*
 * Presses the buttons of the debug panel and runs what they ask through the server's own methods,
 * in the same process and without a network. Client and server share one player object, so a
 * change is visible as soon as a call is done. Each test gets a fresh player and a newly opened
 * panel. The calls and the notices are recorded, and the tests check them along with the player's
 * state.
 */
import { beforeAll, beforeEach, expect, test, vi } from "vitest";
import { autoaddhero } from "../../../data/settings/autoaddhero.ts";
import { findMethod } from "../../../server/calls/services.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { GG } from "../../common/GameGlobal.ts";
import { loadSetting } from "../../common/loadSetting.ts";
import { RV } from "../../common/RV.ts";
import { ConfigJsonCtrl } from "../../config/ConfigJsonCtrl.ts";
import { DBCConfig } from "../../config/DBCConfig.ts";
import { clock } from "../../engine/Clock.ts";
import { stage } from "../../engine/Stage.ts";
import { loadScenePack } from "../../engine/scene/scenePack.ts";
import "../../start/sceneScripts.ts";
import type { Player } from "../../model/player/Player.ts";
import { newPlayer } from "../../model/testing/heroTables.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { createRpcClient } from "../../net/RpcClient.ts";
import { UiCtrl } from "../../ui/UiCtrl.ts";
import { BTDebugUITest } from "../bt/BTDebugUITest.ts";
import { DebugControlCtrl } from "./DebugControlCtrl.ts";

let player: Player;
const calls: string[] = [];
const told = vi.fn();

beforeAll(async () => {
  RV.UI = UiCtrl;
  // Keeps the console quiet in all the tests of this file.
  for (const kind of ["log", "debug", "warn", "error"] as const) vi.spyOn(console, kind).mockImplementation(() => {});
  await loadScenePack();
  await loadSetting();
  await ConfigJsonCtrl.asyncLoadJson();
  DBCConfig.readTables();
  GG.AutoAddHeroInfo = autoaddhero;
});

beforeEach(async () => {
  player = newPlayer();
  const callRpc = async (path: string, args: readonly unknown[]) => {
    // A call with a single argument is noted by that argument, which for a command is its text,
    // such as "item 11 5". Others are noted by their path.
    calls.push(args.length === 1 ? String(args[0]) : path);
    return findMethod(path)!({ player, isDeveloper: true, push: () => {} } as never, args) ?? null;
  };
  // The panel reads its player from here, and it has to be the one that the server methods change.
  NetMgr.inst._client = { getPlayer: () => player } as never;
  vi.spyOn(NetMgr.inst, "rpc", "get").mockReturnValue(createRpcClient({ callRpc }));
  E.on(Evt.TIP_NOTICE, told, told);
  UiCtrl.open(DebugControlCtrl, stage);
  await vi.waitFor(() => expect(UiCtrl.get(DebugControlCtrl)?.view?.displayed).toBe(true));
  // Vitest runs a function returned from beforeEach after the test. The recorded calls and notices
  // are emptied here, since both collections are shared by all tests.
  return () => {
    UiCtrl.close(DebugControlCtrl);
    E.off(Evt.TIP_NOTICE, told, told);
    told.mockClear();
    calls.length = 0;
    NetMgr.inst._client = undefined;
  };
});

const view = () => UiCtrl.get(DebugControlCtrl)!.view!;

/** Presses a button and waits until nothing more is asked of the server. */
async function press(button: string) {
  (view() as any)[button].emit("click");
  // Starting at -1 makes sure of one round. If one call is noted at once and a second follows
  // during the wait, another round is run, and the loop ends with the first round that adds none.
  for (let before = -1; before !== calls.length; ) {
    before = calls.length;
    await new Promise((done) => setTimeout(done));
    // Lets work that was put off to the end of a frame run as well, such as the refresh of the red
    // dots.
    clock.step(16);
  }
}
const bag = () => player.item.bagDict.values().length;
const artifacts = () => player.artifacts.bagDict.values().length;

test("the server accepts what each button asks for", async () => {
  const { hero } = player;
  const { sex } = hero.main;
  // Pairs a button with a value that has to differ after the press. The order counts: the clearing
  // comes last, because it needs the bag that the buttons before it have filled.
  const asks: [button: string, change: () => unknown][] = [
    ["btn_createHero", () => Object.keys(hero.heros).length],
    ["btn_addEquip", bag],
    ["btn_addArtifacts", artifacts],
    ["btn_addPetAndWing", () => player.item.getItemNum(20023)],
    ["btn_wingGem", () => player.item.getItemNum(20060)],
    ["btn_onCelar", bag],
  ];
  for (const [button, change] of asks) {
    const before = change();
    await press(button);
    expect(change(), button).not.toBe(before);
  }
  expect(artifacts()).toBe(0);
  await press("btn_changeFirstHeroSex");
  expect(hero.main.sex).not.toBe(sex);
  // This one notice is all that was told during the whole test, so none of the earlier presses
  // ended in a refusal that the player would see.
  expect(told.mock.calls).toEqual([[expect.stringMatching(/^(Fem|M)ale {2}, Refresh Game$/)]]);
  // The second hero belongs to the second preset, at index 1. His artifact is still in its slot
  // after the clearing, which takes what lies in the bag.
  expect(hero.getHero(2)!.artifacts.getSlot(1).artifacts?.cid).toBe(autoaddhero[1].artifacts[0].cid);
});

// The columns are the typed text, the chosen line with -1 for none, and the calls expected. Typed
// text wins over the list, as the last row has both.
test.each([
  ["what is typed", "item 11 5", -1, ["item 11 5"]],
  ["the chosen line when nothing is typed", "", 0, ["item 11 10000"]],
  ["nothing without either", "", -1, []],
  ["nothing for the client's own commands", "c light off", 0, []],
])("the command box sends %s", async (_, text, choice, sent) => {
  view().input_cmd.text = text;
  view().combobox_cmd.selectedIndex = choice;
  await press("btn_cmd_run");
  expect(calls).toEqual(sent);
});

test("a refused command is told in words", async () => {
  view().input_cmd.text = "item 1 1 1 1 x";
  await press("btn_cmd_run");
  expect(told).toHaveBeenCalledOnce();
});

test("the switch opens the tree viewer again that the end of a fight has closed", async () => {
  GG.IsOpenBT = true;
  UiCtrl.load(BTDebugUITest).parent = stage;
  const texts: string[] = [];
  const flip = async () => {
    await press("btn_openBT");
    texts.push(view().lab_openBT.text);
  };
  await flip();
  await flip();
  await flip();
  // Closed behind the panel's back, as the end of a fight does it. The fourth press therefore has
  // to open the viewer again instead of switching it off, which is why the last two texts are the
  // same.
  UiCtrl.close(BTDebugUITest);
  UiCtrl.load(BTDebugUITest).parent = stage;
  await flip();
  expect(texts).toEqual(["行为树：开", "行为树：关", "行为树：开", "行为树：开"]);
  UiCtrl.close(BTDebugUITest);
});
