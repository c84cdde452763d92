/*
 * Checks the counters that `Gains` writes into the fight's screen, and the spark for an opened
 * chest. Each test hands over a bare mode with just the fields needed, calls `begin`, changes the
 * amounts and then reads the view after `show`.
 */
import { expect, test } from "vitest";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { CombatUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { Game } from "../../testing/game.ts";
import { Gains } from "./Gains.ts";

new Game();

// Each row holds a name, the stage's `subType`, its purse and the expected text. The coins have
// 250.5 in the purse but a limit of 100, so 100 is shown.
test.each([
  ["what is gathered", "7:5", undefined, "目标:5 已采集:3"],
  ["diamonds", "5:20", undefined, "目标:20 已收集:4"],
  ["coins, up to the stage's limit", "2:100", { total: 250.5 }, "100金币"],
  ["experience", "3:10", undefined, "9英雄经验"],
])("a stage about %s tells how much there is", (_, subType, purse, text) => {
  const mode = {
    chapterCFG: { subType, kaiCoinNum: 0 },
    rules: { purse, stars: { counts: { boxes: { have: 0 } } } },
    world: { records: { rewardAltarPoints: [] }, altarMgr: { getOpenAltarBoxNum: () => 3 } },
  } as never;
  const view = new CombatUI();
  const gains = new Gains(view, () => {});
  gains.begin(mode);
  // Both currencies are added in every case, so a text with the wrong amount would be noticed.
  gains.add({ cid: CurrencyType.Diamond, num: 4 });
  gains.add({ cid: CurrencyType.HeroExp, num: 9 });
  gains.show(mode);
  const [shown] = [view.lab_diamondNum, view.lab_goldAndExpNum].filter(({ visible }) => visible);
  expect([view.img_goldAndExp.visible, shown.text]).toEqual([true, text]);
  view.destroy();
});

test("a spark flies over the counter of chests when one has been opened", () => {
  const boxes = { have: 0 };
  const mode = {
    chapterCFG: { subType: "", kaiCoinNum: 0 },
    rules: { stars: { counts: { boxes } } },
    world: { records: { rewardAltarPoints: [{}, {}] } },
  } as never;
  const view = new CombatUI();
  const sparks: unknown[] = [];
  const gains = new Gains(view, (_, box) => sparks.push(box));
  gains.begin(mode);
  // `begin` has seen 0 chests. The mode holds this same object, so the next `show` finds one more.
  boxes.have = 1;
  // The second call finds no new chest and must not send another spark.
  for (let times = 0; times < 2; times++) gains.show(mode);
  expect(sparks).toEqual([view.box_rewardAltar]);
  view.destroy();
});
