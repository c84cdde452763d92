/*
 * Checks red dots from end to end. Each entry of dots names a bar, a button and a screen and
 * brings two steps: light puts the player into a state where something waits for him, and act
 * deals with it. The one test at the end runs these steps in order, looks at the button before and
 * after, and presses it in between to see that the right screen opens. The entries share one game
 * object, whose player beforeEach prepares.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { gain } from "../../../server/rules/gain.ts";
import { sendMail } from "../../../server/rules/mails.ts";
import { GG } from "../../common/GameGlobal.ts";
import { LocalStorageMgr } from "../../common/LocalStorageMgr.ts";
import { UI } from "../../common/names/UI.ts";
import { DBC } from "../../config/DBC.ts";
import { clock } from "../../engine/Clock.ts";
import type { Node } from "../../engine/Node.ts";
import { LevelDifficulty } from "../../model/chapters/storyTypes.ts";
import { HomeCabin } from "../../model/home/HomeCabin.ts";
import { CabinType, harvestType } from "../../model/home/homeTypes.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { ItemUseType } from "../../model/item/ItemUseType.ts";
import type { Player } from "../../model/player/Player.ts";
import { decorateTask, newTaskProgress } from "../../model/quest/questRecords.ts";
import { TaskState, TaskType } from "../../model/quest/questTypes.ts";
import { MailType } from "../../net/answers.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { RedHits } from "../../ui/red/RedHits.ts";
import { RedRefreshMgr } from "../../ui/red/RedRefreshMgr.ts";
import { UiCtrl } from "../../ui/UiCtrl.ts";
import { BagMgr } from "../gear/bag/BagMgr.ts";
import { EquipMgr } from "../gear/equip/EquipMgr.ts";
import { ChatRecordComp } from "../people/chat/ChatRecordComp.ts";
import { FunOpenMgr } from "../quests/functions/FunOpenMgr.ts";
import { ExperiencedMgr } from "../quests/log/ExperiencedMgr.ts";
import { GainRewardCtrl } from "../rewards/GainRewardCtrl.ts";
import { ItemMgr } from "../rewards/ItemMgr.ts";
import { dailyStages } from "../stages/dailyStages.ts";
import { Game } from "../testing/game.ts";
import { OnLineMgr } from "../trade/gifts/OnLineMgr.ts";

/**
 * The three bars are taken out by name, and the remaining screens stay reachable through Screen.
 */
const { IndexTopBarCtrl, IndexRightBarCtrl, IndexBottomBarCtrl, ...Screen } = UI.UICtrlEnum;
const [Exp, Home, Quests, DailyStages] = [40, 45, 50, 51];
const Coat = 22002;
const KitchenAt = 7;
/** An achievement: a hundred enemies. */
const Cleaning = 31003;

const game = new Game();

beforeEach(() => {
  // The reward screen is replaced by a call of RedRefreshMgr.init, so claiming a reward opens
  // nothing here and still leads to a refresh of the dots.
  vi.spyOn(GainRewardCtrl, "show").mockImplementation(() => RedRefreshMgr.inst.init());
  LocalStorageMgr.inst.storageRootKey = "1001";
  // The getters are read for their effect alone, before any scenario runs.
  for (const service of [ItemMgr, BagMgr, FunOpenMgr]) void service.ins;
  void ExperiencedMgr.inst;
  void ChatRecordComp.inst;
  game.player.createTime = Date.now();
  GG.DailyLevelMapArr = [2, 3, 4, 7];
  for (const id of [Exp, Home, Quests, DailyStages]) game.player.functionOpen.open[id] = true;
  // Vitest runs a function returned from beforeEach as the clean-up after the test.
  return () => LocalStorageMgr.inst.reset();
});

/**
 * Four rounds, so that work started by one round can finish in a later one.
 */
const settle = async () => {
  for (let i = 0; i < 4; i++) await game.settle();
};
const press = async (button: any) => {
  button.emit("click", { type: "click", stop() {} });
  await settle();
};

interface Dot {
  bar: string;
  button: string;
  /** What the button opens. */
  screen: string;
  /** Something comes that the player can do. */
  light(player: Player): unknown;
  /** He does it there. */
  act(view: any, player: Player): unknown;
}

const dots: Record<string, Dot> = {
  "today's sign": {
    bar: IndexTopBarCtrl,
    button: "btn_sign",
    screen: Screen.SignCtrl,
    // Nothing to prepare: the dot is expected for the player as he is after the set-up.
    light: () => {},
    act: ({ list_sign }) => press(list_sign.cellAt(0)),
  },
  "a gift for being there": {
    bar: IndexTopBarCtrl,
    button: "btn_onLine",
    screen: Screen.OnLinesCtrl,
    light({ onLine }) {
      const [first] = DBC.onLine.need(1).onLine;
      // The start is moved back by exactly the first stage, so its time has just been reached: a
      // stage of 60 seconds gives a beginTime 60,000 ms ago.
      Object.assign(onLine, { cid: 1, beginTime: Date.now() - 1000 * first.stage, onLineTime: 0 });
      OnLineMgr.ins.initData();
    },
    act: ({ img_OnLine }) => press(img_OnLine),
  },
  "a letter": {
    bar: IndexTopBarCtrl,
    button: "btn_mail",
    screen: Screen.EmailCtrl,
    light: (player) =>
      sendMail(player, { type: MailType.Gitf, content: "…", items: [{ cid: CurrencyType.Money, count: 5 }] }),
    act: ({ btn_allGet }) => press(btn_allGet),
  },
  "an application": {
    bar: IndexTopBarCtrl,
    button: "btn_friend",
    screen: Screen.FriendMainCtrl,
    light(player) {
      // The applicant is entered on the player's card first, then the push tells the client about
      // him.
      game.world.people.changeCard(player.pid, { applicants: [1] });
      NetMgr.inst.handlePushNotify("NewFriend", game.world.people.card(1));
    },
    // The applications stand in a screen of their own, so the view passed in is not used.
    async act() {
      const { list_apply } = await game.open(Screen.FriendApplyCtrl);
      await press(list_apply.cellAt(0).btn_accept);
    },
  },
  "a deed with a reward": {
    bar: IndexTopBarCtrl,
    button: "btn_daily",
    screen: Screen.ExperiencedMainCtrl,
    async light({ guide }) {
      // This has to come first: the next line writes into the accepted entry of the achievement
      // and would fail without one.
      await NetMgr.inst.rpc.guide.addProgress(Cleaning);
      guide.accepted[Cleaning].guideComplete[0].guideCompleteData[0].count = 100;
    },
    async act() {
      await game.open(Screen.ExperiencedAchievesCtrl);
      await settle();
      await game.press(Screen.ExperiencedAchievesCtrl, "btn_getAll");
    },
  },
  "food for the pet": {
    bar: IndexRightBarCtrl,
    button: "btn_pet",
    screen: Screen.PetMainCtrl,
    light(player) {
      player.pet.addPet(1000001);
      player.pet.setPet(1);
      const { id: cid, useParam } = DBC.item.rows().find(({ useType }) => useType === ItemUseType.PetFood)!;
      // One more than the level takes. If 250 points are needed and an item gives 100, Math.ceil
      // gives 3 and the player gets 4.
      gain(player, [{ cid, count: Math.ceil(player.pet.pets[1].levelUpNeedExp() / useParam) + 1 }]);
    },
    async act({ btn_petLvUp, list_foodList }, { item }) {
      await press(btn_petLvUp);
      // Feeds on until the bag holds no pet food. Each round sends a press to the first cell and
      // lets the clock run 100 ms.
      while (item.bagDict.values().some((each) => each.getCfg()!.useType === ItemUseType.PetFood)) {
        list_foodList.pointerHandler({ type: "down" }, 0);
        clock.run(100);
        await settle();
      }
    },
  },
  "better gear": {
    bar: IndexRightBarCtrl,
    button: "btn_bag",
    screen: Screen.RoleMainCtrl,
    light: ({ item }) => void item.create(Coat, 1),
    act: (_view, { item }) => EquipMgr.ins.onPutOnEquip(1, item.getItemsWithCid(Coat)[0].uid),
  },
  "a skill that can grow": {
    bar: IndexRightBarCtrl,
    button: "btn_skill",
    screen: Screen.RoleMainCtrl,
    light({ hero, item }) {
      hero.main.level = 3;
      const { cost } = hero.main.skill.skills[0].getLevelCfg()!;
      // Exactly the listed cost of the first skill, so nothing is left over for a second upgrade.
      for (const { cid, count } of cost) item.items[cid] = count;
    },
    async act() {
      const { img_skill1 } = await game.see(Screen.SkillMainCtrl);
      await press(img_skill1.childByName("btn_lvUp"));
    },
  },
  "experience for a hero": {
    bar: IndexBottomBarCtrl,
    button: "panel_exp",
    screen: Screen.ExpCtrl,
    light: ({ hero, item }) => void (item.items[CurrencyType.HeroExp] = hero.main.getLevelCfg()!.exp),
    async act({ list_heroInfo }) {
      const { btn_upgrade } = list_heroInfo.cellAt(0);
      // The button is worked by a press and its release, not by a click.
      for (const type of ["down", "up"]) btn_upgrade.emit(type);
      await settle();
    },
  },
  "a dish that is done": {
    bar: IndexBottomBarCtrl,
    button: "btn_carrier",
    screen: Screen.CarrierHomeMainCtrl,
    light({ home }) {
      home.cabins[KitchenAt] = new HomeCabin(CabinType.Kitchen, 1);
      home.cabins[KitchenAt].foodBag[DBC.homeFood.keys()[0]] = 1;
    },
    async act() {
      await NetMgr.inst.rpc.home.harvest(harvestType.kitchen, KitchenAt);
      // The harvest goes straight to the server call and not through a screen, so the refresh is
      // asked for here.
      RedRefreshMgr.inst.init();
    },
  },
  "a wish of the home that is fulfilled": {
    bar: IndexTopBarCtrl,
    button: "btn_daily",
    screen: Screen.ExperiencedMainCtrl,
    light({ guide }) {
      const [wish] = DBC.task.keys();
      guide.suitTask[1] = Object.assign(new decorateTask(), { state: TaskState.Complete, task: newTaskProgress(wish) });
    },
    async act() {
      await NetMgr.inst.rpc.guide.completeDecrateTask(TaskType.Suit, 1);
      RedRefreshMgr.inst.init();
    },
  },
  "a daily stage": {
    bar: IndexBottomBarCtrl,
    button: "btn_daily",
    screen: Screen.DailyActionLevelMapCtrl,
    light: ({ item }) => void (item.items[CurrencyType.physicalStrength] = 200),
    async act(_view, player) {
      const { storyInstance } = NetMgr.inst.rpc;
      for (const { id } of GG.DailyLevelMapArr.flatMap((kind) => dailyStages(kind)))
        while (player.storyInstance.canFight(LevelDifficulty.Easy, id)[0]) {
          await storyInstance.enterStoryInstance(LevelDifficulty.Easy, id, id);
          await storyInstance.fight(LevelDifficulty.Easy, id, 1, [], 0, []);
        }
      await game.open(UI.UICtrlEnum.IndexLeftBarCtrl);
    },
  },
};

test.each(Object.entries(dots))("%s lights a dot that leads to it, and goes out once it is done", async (_, dot) => {
  const { player } = game;
  await dot.light(player);
  RedRefreshMgr.inst.init();
  void RedRefreshMgr.inst.email();
  await settle();
  const bar = await game.open(dot.bar);
  // The dot is looked at only after 1100 ms on the game clock, here and again after act.
  clock.run(1100);
  await settle();
  const button: Node = bar[dot.button];
  // A dot counts only when it is a visible RedHits directly under the button; a hidden one may
  // stay there.
  const isLit = () => button.children.some((part) => part instanceof RedHits && part.visible);
  expect(isLit(), "lit").toBe(true);
  await press(button);
  const view = await game.see(dot.screen);
  await settle();
  await dot.act(view, player);
  // Only the screen is closed. The bar stays open, so the second look is at the same button.
  UiCtrl.close(dot.screen);
  clock.run(1100);
  await settle();
  expect(isLit(), "still lit").toBe(false);
});
