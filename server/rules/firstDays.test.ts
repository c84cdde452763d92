/*
 * Plays the server rules against small config tables, with the clock set by hand. The first test
 * is one long story: each step builds on the player state that the steps before it left, from an
 * evening login over the reset at 05:00 to the next morning, so its steps can't be reordered or
 * run apart. The second test checks which quest progress a client may report itself. Amounts in
 * the expectations follow from the rows installed before each test, so changing a row means
 * working them out again.
 */
import { beforeEach, expect, test } from "vitest";
import { CabinType } from "../../src/model/home/homeTypes.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { GuideFinishType, GuideOpenType, GuideType, TaskState } from "../../src/model/quest/questTypes.ts";
import { ShopDeliveryType, ShopLimitType, ShopType } from "../../src/model/shop/shopTypes.ts";
import { heroTables, newPlayer, Ore } from "../../src/model/testing/heroTables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { at } from "../../src/model/testing/time.ts";
import { TIME_HOUR, TIME_MINUTE } from "../../src/model/util/TimeUtil.ts";
import { buildFirstCabins } from "./firstCabins.ts";
import { login, logout, passTime } from "./login.ts";
import { refreshProgress } from "./progress.ts";
import { completeDailyTask, completeQuest, countQuestEvent, refreshQuests, reportQuestProgress } from "./quests.ts";
import { buyWare } from "./shop.ts";
import { signDay } from "./signin.ts";

const { Money, Diamond, physicalStrength } = CurrencyType;
const Slime = 5001;

// Installed anew for each test. Quest 2 opens through quest 1, and so does feature 45. Quest 1
// names loot 1 as its reward, which the story expects to come as 100 Money every time.
beforeEach(() =>
  installTables({
    ...heroTables,
    item: [...heroTables.item, { id: Diamond, stack: 0 }],
    vipLevel: [{ id: 0, physicalStrength: 100 }],
    guide: [
      {
        id: 1,
        type: GuideType.Main,
        open: [{ condition: [[GuideOpenType.FinishGuide]] }],
        complete: [
          {
            condition: [
              [GuideFinishType.KillMonster, 0, 2, Slime],
              [GuideFinishType.CostItem, 0, 3, Ore],
            ],
          },
        ],
        cost: [{ cid: Money, count: 10 }],
        reward: 1,
        rewardPoint: 5,
      },
      {
        id: 2,
        type: GuideType.Main,
        open: [{ condition: [[GuideOpenType.FinishGuide, 1]] }],
        complete: [{ condition: [[GuideFinishType.Chat, 0, 1, 0]] }],
      },
      {
        id: 80,
        type: GuideType.EveryDay,
        open: [{ condition: [[GuideOpenType.RoleNum, 1]] }],
        complete: [{ condition: [[GuideFinishType.Shop, 0, 1, ShopType.Market]] }],
      },
    ],
    task: [
      {
        id: 901,
        open: [{ condition: [[GuideOpenType.RoleLevelTotal, 1]] }],
        complete: [{ condition: [[GuideFinishType.SigninDays, 0, 1]] }],
        rewardPoint: 20,
      },
      { id: 902, complete: [{ condition: [[GuideFinishType.GetItem, 0, 1, Ore]] }] },
    ],
    functionOpen: [{ id: 45, completeTask: 1, storyInstance: [] }],
    experienceActives: [{ id: 1, heroNum: 1, heroLevel: 1 }],
    loot: [{ id: 1, entry: [{ group: 1, prob: 10000 }] }],
    lootGroup: [{ id: 1, group: 1, cid: Money, paramB: 100 }],
    shopMarket: [
      {
        id: 7,
        deliveryType: ShopDeliveryType.Item,
        deliveryParam: Ore,
        deliveryNum: 5,
        limitType: ShopLimitType.Day,
        limitNum: 1,
        cost: [{ cid: Money, count: 60 }],
      },
    ],
    signin: [{ id: 1, reward: [{ cid: Diamond, count: 3 }] }, { id: 2 }],
  }),
);

test("a new player's first two days", () => {
  at("2026-03-02T20:00");
  const player = newPlayer();
  const { guide, item, shop, functionOpen, onLine } = player;
  player.createTime = Date.now();
  buildFirstCabins(player);
  expect(player.home.cabins).toMatchObject({ 0: { type: CabinType.Bridge }, 1: { type: CabinType.Energy, level: 1 } });
  login(player);
  // Quest 2 still waits for quest 1, and task 902, which has no open condition, isn't among the
  // tasks of the day.
  expect(Object.keys(guide.accepted)).toEqual(["1", "80"]);
  expect(Object.keys(guide.everyDayTask)).toEqual(["901"]);

  // Kills count up to what is asked, and only those of the right monster.
  item.items[Money] = 10;
  countQuestEvent(player, GuideFinishType.KillMonster, 5002);
  // Five kills at once are stored as 2, the total asked for; the kill of 5002 before them added
  // nothing.
  countQuestEvent(player, GuideFinishType.KillMonster, Slime, 5);
  expect(guide.accepted[1].guideComplete[0].guideCompleteData[0]).toEqual({ type: 2, count: 2, total: 2 });
  // The kills are done, but the bag holds no ore yet, so the second condition still refuses.
  expect(() => completeQuest(player, 1)).toThrow("guide_progress_notEnough");

  // The quest takes its price and the ore that it asks for, and opens the next one and a feature.
  item.create(Ore, 4);
  expect(completeQuest(player, 1).items).toEqual([{ cid: Money, count: 100 }]);
  // Money is 10 - 10 + 100 = 100, ore is 4 - 3 = 1, and the quest's 5 points are added to 0.
  expect([item.items[Money], item.getItemNum(Ore), guide.experiencePoint]).toEqual([100, 1, 5]);
  expect(functionOpen.isFunctionOpen(45)).toBe(false);
  // Completing the quest doesn't open the feature by itself; it takes this refresh.
  refreshProgress(player);
  expect(guide.isAccepted(2)).toBe(true);
  expect(functionOpen.isFunctionOpen(45)).toBe(true);

  // One ware a day, and it counts for the quest of the day.
  expect(buyWare(player, ShopType.Market, 7, 1).items).toEqual([{ cid: Ore, count: 5 }]);
  // The first purchase left 100 - 60 = 40. With the purse filled again, the refusal below comes
  // from the day limit and not from the price.
  item.items[Money] = 100;
  expect(() => buyWare(player, ShopType.Market, 7, 1)).toThrow("day_limit");
  completeQuest(player, 80);
  // Signing in pays the 3 diamonds expected below and meets the one condition of task 901.
  signDay(player, 1);
  completeDailyTask(player, 901);
  expect([item.items[Diamond], guide.experienceActives, guide.everyDayTask[901].state]).toEqual([
    3,
    20,
    TaskState.Complete,
  ]);

  // Two hours online earn ten portions of stamina.
  at("2026-03-02T22:00");
  logout(player);
  // Ten portions make 50, so each is 5 and takes 12 minutes. Logging out settles them; nothing
  // called `passTime` before.
  expect(item.items[physicalStrength]).toBe(50);
  expect(onLine.onLineTime).toBe(2 * TIME_HOUR);

  // Still before 05:00, so this login belongs to the old day and the daily quest stays completed.
  at("2026-03-03T04:50");
  login(player);
  expect(guide.isCompleted(80)).toBe(true);
  at("2026-03-03T05:10");
  expect(passTime(player)).toBe(new Date("2026-03-04T05:00").getTime());
  // The first call has already moved the player into the new day, so a second one at the same
  // moment finds nothing to reset.
  expect(passTime(player)).toBeUndefined();
  // The reset takes back the daily quest and accepts it anew, while the main quest stays
  // completed.
  expect([guide.isCompleted(1), guide.isCompleted(80), guide.isAccepted(80)]).toEqual([true, false, true]);
  expect(guide.everyDayTask[901].state).toBe(TaskState.Received);
  // What was bought yesterday doesn't count today.
  expect(() => completeQuest(player, 80)).toThrow("guide_progress_notEnough");
  expect([guide.experienceActives, shop.canBuy(ShopType.Market, 7, 1)]).toEqual([0, [true, ""]]);
  // The player came at 04:50, 20 minutes ago, but the time of the day starts over at 05:00, which
  // leaves 10. The factor is there because `getOnLineTime` counts in units a thousand times as
  // long as those of `TIME_MINUTE`.
  expect(onLine.getOnLineTime() * 1000).toBe(10 * TIME_MINUTE);
});

test("the client can only report what the server doesn't see itself", () => {
  const player = newPlayer();
  player.createTime = 1;
  refreshQuests(player);
  reportQuestProgress(player, 1, GuideFinishType.KillMonster);
  // A reported kill is ignored without an error, so the count stays 0.
  expect(player.guide.accepted[1].guideComplete[0].guideCompleteData[0].count).toBe(0);
  expect(() => reportQuestProgress(player, 2, GuideFinishType.Chat)).toThrow("guide_not_accepted2");
  // Moves quest 1 to the completed ones by hand, past its conditions, price and reward, so that
  // the refresh can accept quest 2.
  player.guide.completed[1] = player.guide.accepted[1];
  delete player.guide.accepted[1];
  refreshQuests(player);
  reportQuestProgress(player, 2, GuideFinishType.Chat);
  completeQuest(player, 2);
  expect(player.guide.isCompleted(2)).toBe(true);
});
