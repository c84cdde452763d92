/*
 * Checks the rules of the player's features at their borders, with numbers small enough to work
 * out by hand. beforeEach installs the same small tables, and a test then makes its own player,
 * writes state fields directly and asks the "can" methods. Element 1 of their answer is the
 * refusal code, and an empty code means allowed. Several expectations turn on one millisecond or
 * one roll, so the tests set the clock with `at` and the dice with setRandomSource before they
 * ask.
 */
import { afterEach, beforeEach, describe, expect, test } from "vitest";
import { setRandomSource } from "../../common/random.ts";
import { StatType } from "../../config/StatType.ts";
import { Pet } from "../companions/Pet.ts";
import { DayResetDictType, DayResetType } from "../days/dayResetTypes.ts";
import { computeDaysCanSignHelper, computePassDay, computeSignInCircleHelper } from "../days/SigninCompUtil.ts";
import { CurrencyType } from "../item/CurrencyType.ts";
import { AchievementType } from "../quest/AchievementType.ts";
import {
  calcBoxesCanRecv,
  calcTaskState,
  canAcceptTask,
  canCancelTask,
  canCompleteTask,
  canLevelupBuilding,
} from "../social/GuildUtil.ts";
import type { Guild } from "../social/guildTypes.ts";
import { GuildBuildingType, GuildTaskState, GuildTitle } from "../social/guildTypes.ts";
import { StatHost } from "../stat/StatHost.ts";
import { always, base, heroTables, newPlayer, Ore } from "../testing/heroTables.ts";
import { installTables } from "../testing/tables.ts";
import { at } from "../testing/time.ts";
import { TIME_DAY } from "../util/TimeUtil.ts";
import { SetType } from "./SetComp.ts";

const { ATK } = StatType;
const { Diamond, Money } = CurrencyType;
const ore = (count: number) => [{ cid: Ore, count }];
/**
 * A new StatHost for each call keeps the results apart, so two calls in one test can be compared
 * without adding up.
 */
const atk = (apply: (stat: StatHost) => void): number => {
  const stat = new StatHost();
  apply(stat);
  return stat.get(ATK);
};

// Rows name just the columns that a test needs. The others must come out as empty values:
// checkAndSetFunctionOpen, for one, reads storyInstance.length even for row 1, which doesn't give
// it. Changing a number here can shift expectations in several tests.
beforeEach(() =>
  installTables({
    ...heroTables,
    item: [...heroTables.item, { id: Diamond, stack: 0 }, { id: 10600, stack: 99 }],
    vipLevel: [
      { id: 0, exp: 10, moneyTreeTimes: 1 },
      { id: 1, exp: 20, moneyTreeBonusPct: 500 },
      { id: 2, exp: 30 },
    ],
    horse: [
      { id: 1, timeLimit: 7, activeCost: ore(1), att: [base(ATK, 5)] },
      { id: 2, isSkin: true, att: [base(ATK, 7)] },
    ],
    horseLevel: [
      { id: 1, horseNum: 1, att: [base(ATK, 100)] },
      { id: 2, horseNum: 9 },
    ],
    title: [
      { id: 1, timeLimit: 3, attActive: [base(ATK, 1)], attEquip: [base(ATK, 10)] },
      ...Array.from({ length: 8 }, (_, i) => ({ id: 2 + i })),
    ],
    signin: [{ id: 5, reward: ore(1) }, { id: 7, cumulativeId: Ore, cumulativeNum: 1 }, { id: 8 }],
    cooking: [{ id: Ore, useNumMax: [2], att: [base(ATK, 3)] }],
    npcRelationship: [
      { id: 1, count: 10, att: [base(ATK, 2)] },
      { id: 2, count: 30 },
    ],
    homeDecrateSuit: [{ id: 1, decrate: [8, 9] }],
    serverParam: [{ id: 1, openTime: new Date("2026-03-02T12:00").getTime() }],
    functionOpen: [
      { id: 1 },
      { id: 2, serverDay: 2 },
      { id: 3, storyInstance: [1, 7] },
      { id: 4, heroNum: 1, heroLevel: 3 },
    ],
    achievement: [{ id: 1, type: AchievementType.Arena, value: 3 }],
    blackMarket: [{ id: 1, heroNum: 1, heroLevel: 1, refreshCost: ore(1) }, { id: 2 }],
    blackMarketGoods: [
      { id: 10, market: 1, weight: 0 },
      { id: 11, market: 1, weight: 1, cost: ore(2) },
    ],
    privilege: [{ id: 1 }, { id: 2 }, { id: 3 }],
    guildLevel: [
      { id: 1, lobbyLevelupMoney: 100, shopLevelupMoney: 10 },
      { id: 2, lobbyLevelupMoney: 100 },
    ],
    guildDonate: [{ id: 1, timesMaxPerDay: 2, cost: ore(1) }],
    wingGem: [
      { id: 60, levelInit: 1, levelMax: 5, att: [{ ...always(ATK, 100), valueMax: 300 }] },
      { id: 61, levelInit: 1 },
    ],
    wingGemCompose: [{ id: 61 }],
    wingGemLevelupCost: [1, 2, 3].map((level) => ({ id: level, gemid: 60, level, cost: ore(level) })),
    pet: [{ id: 70, ChangeRatio: [[1.1, 1.15]], LevelRatio: [[1, 1]] }],
    petLevel: [
      { id: 1, exp: 100, att: [base(ATK, 100)], levelRatio: [1], changRatio: [0.5] },
      { id: 2, exp: 200 },
      { id: 3, exp: 0 },
    ],
  }),
);
// Some tests fix the dice with a constant roll, which must not leak into the next test.
afterEach(() => setRandomSource());

describe("mounts and titles", () => {
  test("a mount counts until its days are over, a skin only for its stats", () => {
    at("2026-03-02T12:00");
    const { horse } = newPlayer();
    // Without ore the mount can't be paid for, and row 1 of horseLevel asks for one active mount
    // while there is none.
    expect([horse.canActive(1)[1], horse.canLevelup()[1]]).toEqual(["cost_not_enough", "horse_num_limit"]);
    // Mount 1 is exactly seven days old, which is still within its limit. Skin 2 has no limit, so
    // its ancient time does no harm. The attack is 5 for the mount, 7 for the skin and 100 for
    // level 1, in all 112, but the skin is left out of the active number.
    horse.activeTime = { 1: Date.now() - 7 * TIME_DAY, 2: 1 };
    expect([horse.getActiveNum(), atk((stat) => horse.applyStat(stat)), horse.canActive(1)[1]]).toEqual([
      1,
      112,
      "already_actived",
    ]);
    // One millisecond more ends mount 1 and takes its 5 away: 7 + 100 = 107.
    horse.activeTime[1] -= 1;
    expect([horse.getActiveNum(), atk((stat) => horse.applyStat(stat))]).toEqual([0, 107]);
    // Level 2 is the last row. Its horseNum of 9 isn't met either, so this also shows that the
    // level limit is reported first.
    horse.level = 2;
    expect(horse.canLevelup()[1]).toBe("level_max");
  });

  test("seven titles can be worn, and an expired one makes room", () => {
    at("2026-03-02T12:00");
    const { title } = newPlayer();
    for (let cid = 1; cid <= 9; cid++) title.active(cid);
    title.equiped = [1, 2, 3, 4, 5, 6, 7];
    // Title 7 is refused as worn although the seven places are full too, so that check comes
    // before the count.
    expect([title.canPuton(8)[1], title.canPuton(7)[1]]).toEqual(["title_equip_max", "title_is_equip"]);
    // Title 1 gives 1 for being active and 10 for being worn. The other titles have no stats.
    expect(atk((stat) => title.applyStat(stat))).toBe(11);
    // Three days and one millisecond after activation title 1 has run out. It was never taken off,
    // yet it no longer fills a place, can't be put off and gives no stats.
    at("2026-03-05T12:00:00.001");
    expect([title.canPuton(8)[1], title.canPutoff(1)[1], title.canPuton(1)[1]]).toEqual([
      "",
      "title_not_equip",
      "title_not_active",
    ]);
    expect(atk((stat) => title.applyStat(stat))).toBe(0);
  });
});

test("wing gems grow evenly, and give back what they took", () => {
  const { wingGem, hero } = newPlayer();
  const gem = wingGem.create(60);
  // Level 1 gives 100 and level 5 gives 300, so a level is worth (300 - 100) / 4 = 50 and level 2
  // gives 150. The same gem is changed each time, so its value has to be read at once.
  const values = [1, 2, 5].map((level) => Object.assign(gem, { level }).getAtt()[0].value);
  expect(values).toEqual([100, 150, 300]);
  gem.level = 3;
  // Reaching level 3 took the costs of levels 1 and 2, and 1 + 2 = 3 ore come back as one entry. A
  // gem that has been raised can't be decomposed.
  expect([gem.getRevertReturn(), gem.canDecompose(), gem.canLevelup()[1]]).toEqual([ore(3), false, "cost_not_enough"]);
  // The cost rows end at level 3, so level 5 finds none.
  gem.level = 5;
  expect(gem.canLevelup()[1]).toBe("invalid_cfg");
  // Gem 61 has a row in wingGemCompose and can be reverted at its first level. Gem 60 has none,
  // but can be decomposed while it is new.
  expect([wingGem.create(61).canRevert(), wingGem.create(60).canDecompose()]).toEqual([true, true]);
  // The gem sits in slot 1 from here on. Slot 1 itself still accepts it, slot 2 refuses a second
  // one of the same type, and slot 8 isn't open.
  hero.main.wingGem.getSlot(1, true).gem = gem;
  const codes = [1, 2, 8].map((slot) => gem.canEquipOnHeroSlot(hero.main, slot)[1]);
  expect(codes).toEqual(["", "already_equiped_same_type", "slot_not_open"]);
  // A gem that came from create can't be added a second time.
  expect(() => wingGem.add(gem)).toThrow("1");
});

describe("signing in", () => {
  const created = new Date("2026-03-02T12:00").getTime();

  // The sign-in day changes just after 05:00, and 05:00:00.000 still belongs to the day before. 1
  // April is 30 days after the creation on 2 March, which makes it day 1 of the next calendar.
  test.each([
    ["2026-03-02T12:00", 1, 0],
    ["2026-03-03T05:00:00.000", 1, 0],
    ["2026-03-03T05:00:00.001", 2, 0],
    ["2026-04-01T06:00", 1, 1],
  ])("%s is day %i of calendar %i", (moment, day, circle) => {
    at(moment);
    const passDay = computePassDay(created);
    expect([computeDaysCanSignHelper(passDay), computeSignInCircleHelper(passDay)]).toEqual([day, circle]);
  });

  test("today is free, missed days cost diamonds, and days ahead can't be signed", () => {
    at("2026-03-06T12:00");
    const player = newPlayer();
    const { signin } = player;
    // With a creation time of 0 even day 5 counts as lying ahead.
    player.createTime = 0;
    expect(signin.canSignin(5)[1]).toBe("signin_days_max");
    player.createTime = created;
    const codes = (...days: number[]) => days.map((day) => signin.canSignin(day)[1]);
    // 6 March is day 5 of a player created on 2 March: day 5 is today, day 7 is still to come, and
    // day 9 has no row.
    expect(codes(5, 7, 9)).toEqual(["", "signin_days_max", "invalid_cfg"]);
    // The number of signed days doesn't block a day; the entry in signInInfos does.
    signin.signDays = 7;
    expect(codes(5)).toEqual([""]);
    signin.signInInfos[5] = true;
    expect(codes(5)).toEqual(["signin_already"]);
    // Seven signed days are enough for box 7 and one short for box 8.
    expect([7, 8].map((box) => signin.canGetRewardBox(box)[1])).toEqual(["", "signin_days_notEnough"]);
    // Now day 7 is today and free, while day 5 has been missed and costs diamonds that the player
    // lacks.
    at("2026-03-08T12:00");
    signin.signInInfos = {};
    expect(codes(5, 7)).toEqual(["cost_not_enough", ""]);
    // This is day 32, in calendar 1, so the refresh drops the days and marks of calendar 0.
    at("2026-04-02T12:00");
    signin.refreshSignInInfo();
    expect(signin).toMatchObject({ signDays: 0, signInInfos: {}, currentSignInCircle: 1 });
  });
});

describe("markets", () => {
  test("offers are drawn by weight and sold once", () => {
    const { blackMarket, item } = newPlayer();
    blackMarket.refreshMarketIfEmpty();
    // Goods 10 have weight 0 and are never drawn, so goods 11 fill all six places. Market 2 has no
    // goods and stays empty.
    expect(blackMarket.getMarketGoods(1).map(({ cid }) => cid)).toEqual([11, 11, 11, 11, 11, 11]);
    expect(blackMarket.getMarketGoods(2)).toEqual([]);
    expect([-1, 0, 6].map((index) => blackMarket.canBuy(1, index)[1])).toEqual([
      "invalid_index",
      "cost_not_enough",
      "invalid_index",
    ]);
    // Two ore cover the price of 2 or the refresh at 1. Both checks pass because asking takes
    // nothing.
    item.create(Ore, 2);
    expect([blackMarket.canBuy(1, 0)[1], blackMarket.canRefresh(1)[1]]).toEqual(["", ""]);
    blackMarket.goods[1][0].purchased = true;
    expect(blackMarket.canBuy(1, 0)[1]).toBe("already_purchased");
  });

  test("the money tree", () => {
    const { moneyTree, vip, dayReset } = newPlayer();
    expect([moneyTree.canShake()[1], moneyTree.getOutput()]).toEqual(["", [{ cid: Money, count: 300000 }]]);
    // The first shake was free. With the next free one a day ahead it has to be paid for, and
    // there are no diamonds.
    moneyTree.nextFreeTime = Date.now() + TIME_DAY;
    expect(moneyTree.canShake()[1]).toBe("cost_not_enough");
    // Row 0 of vipLevel allows one bought shake. Once it is used that is the reported reason,
    // although diamonds are still missing.
    dayReset.setValue(DayResetType.MoneyTreeBuyTimes, 1);
    expect(moneyTree.canShake()[1]).toBe("no_buy_times_left");
    // Levels 0 and 1 take 10 and 20 of the 35, which leaves 5 at level 2. The bonus stands in row
    // 1 alone, so the output is the plain one again.
    vip.addExp(35);
    expect([vip.level, vip.exp, moneyTree.getOutput()[0].count]).toEqual([2, 5, 300000]);
    // Level 2 is the last, so experience piles up there beyond the 30 of its row: 5 + 100 = 105.
    vip.addExp(100);
    expect([vip.level, vip.exp]).toEqual([2, 105]);
  });
});

test("features open for heroes, days and chapters", () => {
  const { functionOpen, storyInstance, hero } = newPlayer();
  // Asking also stores what is open, and canRecvReward below depends on that.
  const open = () => [1, 2, 3, 4, 9].filter((cid) => functionOpen.checkAndSetFunctionOpen(cid));
  // The server opened at noon on 2 March. One minute before the reset at 05:00 it is still day 1,
  // so feature 2 stays shut, and 9 has no row.
  at("2026-03-03T04:59");
  expect([functionOpen.calcServerOpenDays(), open()]).toEqual([1, [1]]);
  at("2026-03-03T05:00");
  // The star in the hard chapter 7 meets the pair [1, 7] of feature 3, and level 3 meets feature
  // 4. Feature 2 needed just the new day.
  storyInstance.starHard[7] = 1;
  hero.main.level = 3;
  expect(open()).toEqual([1, 2, 3, 4]);
  functionOpen.rewardRecved[1] = true;
  expect([1, 2, 9].map((cid) => functionOpen.canRecvReward(cid)[1])).toEqual([
    "reward_already_recved",
    "",
    "invalid_cfg",
  ]);
});

test("achievements, privileges and settings", () => {
  at("2026-03-02T12:00");
  const player = newPlayer();
  const { achievement, privilege, set } = player;
  achievement.modValue(AchievementType.Arena, 3);
  // The stored 99 is ignored, because the number of mounts is read from the mounts themselves.
  achievement.setValue(AchievementType.HorseNum, 99);
  expect([achievement.canRecvReward(1)[1], achievement.getValue(AchievementType.HorseNum)]).toEqual(["", 0]);
  achievement.rewardRecved[1] = true;
  expect(achievement.getAchievementIDWithType(AchievementType.Arena)).toBe(0);

  // Privilege 2 ends at this very moment and counts as over, so it can be bought. Of 1 and 3,
  // which run for one more millisecond, 3 is the current one.
  privilege.expiredTime = { 1: Date.now() + 1, 3: Date.now() + 1, 2: Date.now() };
  expect([privilege.getCurPrivilege(), privilege.canBuy(2)[1], privilege.canBuy(3)[1]]).toEqual([
    3,
    "",
    "privilege_not_expired",
  ]);

  expect([set.checkCanSet(SetType.head, [2])[1], set.checkCanSet(SetType.music, [0])[1]]).toEqual([
    "not_have_this_head",
    "",
  ]);
  set.set(SetType.headBorders, [3]);
  expect(player.headBorder).toBe(3);
});

test("dishes, friends of the ship and collections", () => {
  const { cooking, npc, collect, item } = newPlayer();
  expect(cooking.canUse(Ore)[1]).toBe("cost_not_enough");
  item.create(Ore, 1);
  expect(cooking.canUse(Ore)[1]).toBe("");
  // Two dishes are the most that may be used, and each gives 3 attack.
  cooking.usedNum[Ore] = 2;
  expect([cooking.canUse(Ore)[1], atk((stat) => cooking.applyStat(stat))]).toEqual(["cooking_use_num_max", 6]);

  // Level 1 begins at 10, so 9 points give nothing and the next point brings the first stats.
  npc.addNpcRelationship(8, 9);
  expect([npc.npc[8].getRelationshipLevel(), npc.npc[8].getNpcAtt()]).toEqual([0, []]);
  npc.addNpcRelationship(8, 1);
  expect(npc.npc[8].getNpcAtt()).toHaveLength(1);
  // 109 points pass both 10 and 30. One reward is taken below, and the one for the second level is
  // still waiting.
  npc.addNpcRelationship(8, 99);
  npc.npc[8].recivedRelationship();
  expect([npc.npc[8].getRelationshipLevel(), npc.npc[8].checkCanRecivedRelationship()]).toEqual([2, true]);
  // Adding someone who is already there must not wipe his points.
  npc.addNpc(8);
  expect(npc.npc[8].relationship).toBe(109);

  expect([collect.canRecvReward(2)[1], collect.canRecvReward(1)[1]]).toEqual(["invalid_cfg2", "not_have_suit1"]);
  // Suit 1 consists of decorations 8 and 9. With 8 in place the code names the missing 9.
  collect.addDecrate(1, 8, 1);
  expect(collect.canRecvReward(1)[1]).toBe("not_have_decrate9");
});

test("friends", () => {
  const player = newPlayer();
  player.pid = 1;
  const { friend } = player;
  // Player 3 is both a friend and blocked, which shows below that the block wins when flowers are
  // sent.
  Object.assign(friend, { friends: { 2: true, 3: true }, blacks: { 3: true, 4: true } });
  expect([1, 2, 4, 5].map((pid) => friend.canAddFriend(pid)[1])).toEqual([
    "cant_add_self",
    "target_is_friend",
    "target_is_inBlack",
    "",
  ]);
  expect([2, 3, 5].map((pid) => friend.canSendFlower(pid, 1)[1])).toEqual([
    "flower_not_enough",
    "cant_send_black",
    "target_isNot_friend",
  ]);
  // 48 more make 50 friends. The full list is reported for 4 although he is blocked as well.
  for (let pid = 100; pid < 148; pid++) friend.friends[pid] = true;
  expect(friend.canAddFriend(4)[1]).toBe("friend_list_full");
});

describe("guilds", () => {
  // Member 7 has already taken box 5, and box 4 is one millisecond older than the other 59.
  const guild = (title: GuildTitle): Guild => ({
    lobbyLevel: 1,
    shopLevel: 0,
    researchLevel: 1,
    fudiLevel: 1,
    money: 50,
    members: { 7: { title, boxRecved: { 5: true }, tasks: [] } },
    boxes: Object.fromEntries(
      Array.from({ length: 60 }, (_, uid) => [uid, { uid, time: TIME_DAY - (uid === 4 ? 1 : 0) }]),
    ),
  });
  const { Lobby, Shop, Research } = GuildBuildingType;
  const { Owner, Officer } = GuildTitle;

  // The rows also fix the order of the checks. An officer at the top level gets level_max rather
  // than invalid_permission, and a stranger is turned away before the missing money is noticed.
  // Exactly 100 is enough for a lobby that costs 100.
  test.each([
    [9, Owner, 7, {}, "invalid_building_type"],
    [Shop, Owner, 7, {}, "invalid_cfg"],
    [Lobby, Officer, 7, { lobbyLevel: 2 }, "level_max"],
    [Lobby, Owner, 8, {}, "invalid_member"],
    [Lobby, Officer, 7, { money: 999 }, "invalid_permission"],
    [Research, Owner, 7, {}, "lobby_level_limit"],
    [Lobby, Owner, 7, {}, "money_not_enough"],
    [Lobby, Owner, 7, { money: 100 }, ""],
  ])("building %i by title %i: %s", (type, title, pid, state, code) => {
    expect(canLevelupBuilding({ ...guild(title), ...state }, type, pid)[1]).toBe(code);
  });

  test("tasks go on by the clock", () => {
    at("2026-03-02T12:00");
    const now = Date.now();
    const idle = { cid: 1, startTime: 0, doneTime: 0, helpTimes: 0, helpTimesMax: 0 };
    const task = (start: number, done: number) => ({ ...idle, startTime: now + start, doneTime: now + done });
    // Both borders belong to the later state: a task that starts now is being done, and one that
    // ends now is done.
    const tasks = [idle, task(1, 9), task(0, 1), task(-9, 0)];
    expect(tasks.map((each) => calcTaskState(each, now))).toEqual([
      GuildTaskState.Init,
      GuildTaskState.Queuing,
      GuildTaskState.Doing,
      GuildTaskState.Done,
    ]);
    expect([canAcceptTask(tasks, 0)[1], canAcceptTask([idle], 0)[1], canAcceptTask([idle], 1)[1]]).toEqual([
      "task_queue_max",
      "",
      "invalid_index",
    ]);
    // Task 2 is running and task 3 is done, so the first can be cancelled but not completed, and
    // the second the other way round.
    expect([2, 3].map((i) => canCancelTask(tasks, i)[1])).toEqual(["", "invalid_state"]);
    expect([2, 3].map((i) => canCompleteTask(tasks, i)[1])).toEqual(["invalid_state", ""]);
  });

  test("boxes last a day, and fifty are shown", () => {
    // A box exactly one day old still counts. Without 4, which is too old, and 5, which is taken,
    // 58 remain and are cut to 50.
    const boxes = calcBoxesCanRecv(guild(Owner), 7, 2 * TIME_DAY);
    expect([boxes.length, boxes.some(({ uid }) => uid === 4 || uid === 5)]).toEqual([50, false]);
    expect(() => calcBoxesCanRecv(guild(Owner), 8, 0)).toThrow("8");
  });

  test("donations of the day", () => {
    const { guild, dayReset } = newPlayer();
    expect([guild.canDonate(1)[1], guild.canDonate(2)[1]]).toEqual(["cost_not_enough", "invalid_cfg"]);
    // Two donations use up timesMaxPerDay, and this is reported before the ore that is missing
    // too.
    dayReset.setDictValue(DayResetDictType.GuildDonate, 1, 2);
    expect(guild.canDonate(1)[1]).toBe("donate_times_limit");
  });
});

describe("pets", () => {
  // The table allows 1.1 to 1.15. A roll of 0.9999 gives exactly 1.15, so the upper bound can be
  // reached.
  test.each([
    [0, [1.1]],
    [0.9999, [1.15]],
  ])("a ratio stays within its bounds: roll %d", (rolled, ratios) => {
    setRandomSource(() => rolled);
    const pet = new Pet();
    pet.create(70);
    expect(pet).toMatchObject({ level: 1, changeRatios: ratios, levelRatios: [1] });
  });

  // From level 1, 350 points pay 100 and then 200, which leaves 50 at level 3. That is the last
  // level, where points are kept and no more are needed.
  test.each([
    [1, 350, 3, 50, true],
    [2, 200, 3, 0, false],
    [3, 10, 3, 10, false],
  ])("level %i with %i experience: level %i, %i left", (level, amount, nextLevel, left, isLevelup) => {
    const pet = Object.assign(new Pet(), { level });
    expect(pet.addExp(amount)).toBe(isLevelup);
    expect(pet).toMatchObject({ level: nextLevel, exp: left });
    expect(pet.addRank()).toBe(true);
    expect([pet.addRank(), pet.levelUpNeedExp()]).toEqual([false, 0]);
  });

  test("the pet in use helps every hero", () => {
    const { pet, hero } = newPlayer();
    // The roll must be fixed before addPet, since the change ratio is drawn there; 0 gives 1.1.
    setRandomSource(() => 0);
    pet.addPet(70);
    pet.addPet(70);
    const before = hero.main.getPropertys()[ATK];
    pet.setPet(2);
    // 100 attack of pet level 1, times the drawn 1.1, times 0.5 from the level row, makes 55. The
    // product isn't exact in floating point, hence toBeCloseTo.
    expect(hero.main.getPropertys()[ATK] - before).toBeCloseTo(55);
    expect([pet.idNext, pet.checkPetGuide(0, 1, 2), pet.checkPetGuide(9, 1, 1)]).toEqual([3, true, false]);
    expect(() => pet.setPet(3)).toThrow("invalid_pet");
  });
});
