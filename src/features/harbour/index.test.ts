/*
 * Tests three habits of the harbour: its buttons answer a press exactly once, it asks for a name
 * when the first talk is over and the name is still unset, and a press on the main quest leads to
 * a talk. While presses and events are tried, UiCtrl.open is a spy that opens nothing, and the
 * tests read from its calls what would have opened. That spy is shared state, so each test
 * restores it by hand.
 */
import { expect, test, vi } from "vitest";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { LocalStorageMgr } from "../../common/LocalStorageMgr.ts";
import { UI } from "../../common/names/UI.ts";
import { DBC } from "../../config/DBC.ts";
import { Dialog } from "../../engine/controls/Dialog.ts";
import { Node } from "../../engine/Node.ts";
import { newProgress } from "../../model/quest/questRecords.ts";
import { UiCtrl } from "../../ui/UiCtrl.ts";
import { current } from "../../world/current.ts";
import { WorldMgr } from "../../world/flow/WorldMgr.ts";
import { WorldType } from "../../world/WorldType.ts";
import { FunOpenMgr } from "../quests/functions/FunOpenMgr.ts";
import { Game } from "../testing/game.ts";

const { IndexTopBarCtrl, IndexLeftBarCtrl, IndexRightBarCtrl, IndexBottomBarCtrl, NpcTaskChatCtrl } = UI.UICtrlEnum;
/** The captain wakes the player, and asks who he is. */
const FirstTalk = 10001;
/** The first quest that somebody gives. */
const Meadow = 10002;
const Captain = 30001;
/** Opens and shuts the drawer beside it. */
const DRAWER = "img_activity2";

const game = new Game();

/** What can be pressed, by name. */
function buttonsOf(view: Node): string[] {
  // Takes the view's own properties that are nodes with a click listener. The view itself is left
  // out, and so are the drawer handle and whatever is hidden.
  return Object.entries(view)
    .filter(([, part]) => part instanceof Node && part !== view && part.listenerCount("click") > 0)
    .filter(([name, part]) => name !== DRAWER && part.visible)
    .map(([name]) => name);
}

// The first case opens no functions, so its buttons may answer with a tip; the second opens the
// listed ids.
test.each([
  ["a new player", 1, []],
  ["a player at the height of his strength", 20, [40, 45, 46, 47, 48, 49, 50, 51]],
])("each button of the harbour leads %s somewhere, or tells him in one tip why not", async (_, level, functions) => {
  void FunOpenMgr.ins;
  game.player.hero.main.level = level;
  for (const id of functions) game.player.functionOpen.open[id] = true;
  const dead: string[] = [];
  for (const bar of [IndexTopBarCtrl, IndexRightBarCtrl, IndexBottomBarCtrl]) {
    const view = await game.open(bar);
    const buttons = buttonsOf(view);
    expect(buttons.length, bar).toBeGreaterThan(0);
    // Set only after the bar has opened for real. From here on a press opens nothing and is merely
    // counted.
    const opened = vi.spyOn(UiCtrl, "open").mockReturnValue(undefined as never);
    for (const button of buttons) {
      game.told.mockClear();
      opened.mockClear();
      WorldMgr.inst.event.clear();
      view[button].emit("click", { stop() {} });
      // An answer is a screen, a tip or a triggered world event. A sum of 0 means a dead button, 2
      // a button that answers twice; both are collected, so a failure lists them together.
      const answers = opened.mock.calls.length + game.told.mock.calls.length + Number(WorldMgr.inst.event.isTriggered);
      if (answers !== 1) dead.push(`${bar}.${button}: ${answers}`);
    }
    opened.mockRestore();
    UiCtrl.close(bar);
  }
  expect(dead).toEqual([]);
});

test.each([
  ["hasn't been asked yet", "God1001", 0, []],
  ["has left instead of giving it", "God1001", 1, [UI.UICtrlEnum.CreateNewRoleCtrl]],
  ["has given it", "小白", 1, []],
])("the harbour asks for the name of whoever %s", async (_, name, count, asked) => {
  const quest = newProgress(FirstTalk, DBC.guide.need(FirstTalk).complete);
  // A count of 0 stands for a talk not yet held, 1 for one that is over.
  quest.guideComplete[0].guideCompleteData[0].count = count;
  game.player.guide.accepted[FirstTalk] = quest;
  game.player.name = name;
  const opened = vi.spyOn(UiCtrl, "open");
  await game.open(UI.UICtrlEnum.IndexCtrl);
  // Drops the calls made while the harbour opened, so that only those after the event count.
  opened.mockReset().mockReturnValue(undefined as never);
  E.event(Evt.UI_WORLD_LOADED, null, [WorldType.RezirevaroMainCity]);
  const screens: unknown[] = opened.mock.calls.map(([screen]) => screen);
  expect(screens.filter((screen) => screen === UI.UICtrlEnum.CreateNewRoleCtrl)).toEqual(asked);
  opened.mockRestore();
});

test.each([
  ["begun", 0],
  ["done", 1],
])("a press on the quest that has been %s leads to the person who has a word about it", async (_, count) => {
  LocalStorageMgr.inst.storageRootKey = "somebody";
  const quest = newProgress(Meadow, DBC.guide.need(Meadow).complete);
  quest.guideComplete[0].guideCompleteData[0].count = count;
  game.player.guide.accepted[Meadow] = quest;
  // Walking is cut short: the hero arrives the moment he is sent.
  const Navigation = (_platform: unknown, _x: number, arrived: () => void) => arrived();
  const hero = { enableComp() {}, inputs: { getInput: () => ({ Navigation }) } };
  current.world = { getMainHeroActor: () => hero, getActor: () => ({ x: 0 }) } as never;
  const view = await game.open(IndexLeftBarCtrl);
  vi.spyOn(UiCtrl, "judgeNOOtherFullUI").mockReturnValue(true);
  const opened = vi.spyOn(UiCtrl, "open").mockReturnValue(undefined as never);
  view.img_mainExperContainer.emit("click", { stop() {} });
  expect(opened.mock.calls.map(([screen, , params]) => [screen, params])).toEqual([
    [NpcTaskChatCtrl, [Captain, Captain, Meadow]],
  ]);
  // The press has only opened the talk; it doesn't complete the quest, even when the count is
  // reached.
  expect(game.calls).not.toContain("Guide.complete");
  // He has opened a popup on the way.
  const popup = new Dialog();
  popup.popup();
  view.img_mainExperContainer.emit("click", { stop() {} });
  // Still the one call from before: with a popup open the press leads nowhere.
  expect(opened).toHaveBeenCalledTimes(1);
  popup.close(false);
  opened.mockRestore();
  current.world = undefined;
  LocalStorageMgr.inst.reset();
});
