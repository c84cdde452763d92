/*
 * Opens the sheet for a story boss in the whole game and checks the one notice that a press on the
 * button brings.
 */
import { expect, test } from "vitest";
import { newLife } from "../../../../server/people/hunt.ts";
import { UI } from "../../../common/names/UI.ts";
import { DBC } from "../../../config/DBC.ts";
import { BossType } from "../../../model/chapters/bossTypes.ts";
import { now } from "../../../model/util/TimeUtil.ts";
import { Game } from "../../testing/game.ts";

const game = new Game();
const { ChapterInfoCtrl } = UI.UICtrlEnum;

test.each([
  { isBeaten: false, told: "前置关未通过" },
  { isBeaten: true, told: "首领还没有回来，晚些再来看看" },
])("whoever wants to go to a boss of the story hears: $told", async ({ isBeaten, told }) => {
  // The boss's mapId is the stage that the sheet opens; its id is the key of its life in the
  // world.
  const { id, mapId } = DBC.worldBoss.rows().find(({ type }) => type === BossType.Story)!;
  if (isBeaten) game.world.people.change({ bosses: { [id]: { ...newLife(1), end: now() } } });
  await game.open(ChapterInfoCtrl, [mapId]);
  // askForBoss waits for two answers in turn, so the game gets time twice before the press.
  await game.settle();
  await game.settle();
  await game.press(ChapterInfoCtrl, "btn_challenge");
  expect(game.told).toHaveBeenCalledExactlyOnceWith(told);
});
