import { expect, test } from "vitest";
import { changeDesk } from "../../../../server/rules/desk.ts";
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
  const { id, mapId } = DBC.worldBoss.rows().find(({ type }) => type === BossType.Story)!;
  const life = { seed: 1, since: now(), taken: 0, at: now(), perSecond: 0, seen: 0, waves: 0 };
  if (isBeaten) changeDesk(game.player, { bosses: { [id]: { ...life, end: now() } } });
  await game.open(ChapterInfoCtrl, [mapId]);
  await game.settle();
  await game.settle();
  await game.press(ChapterInfoCtrl, "btn_challenge");
  expect(game.told).toHaveBeenCalledExactlyOnceWith(told);
});
