/*
 * Tries the calls on bag, gear, wings, artifacts, mail, heroes and developer commands, from the
 * path of a call down to the player's state. The tables are installed and the player made anew
 * before each test, with prices of a few Ore so that what is left over proves what was charged.
 * Several tests first make a call that must be refused and then the same one under the right
 * conditions, which shows that the refusal took nothing. Mail and bag are tested together, since
 * what finds no room waits in a mail.
 */
import { beforeEach, expect, test } from "vitest";
import { DBC } from "../../src/config/DBC.ts";
import { Artifacts } from "../../src/model/artifacts/Artifacts.ts";
import { EquipPos } from "../../src/model/equip/EquipPos.ts";
import { WingGem } from "../../src/model/equip/WingGem.ts";
import { HeroSexEnum } from "../../src/model/hero/HeroSexEnum.ts";
import { CurrencyType } from "../../src/model/item/CurrencyType.ts";
import { ItemType } from "../../src/model/item/ItemType.ts";
import { ItemUseType } from "../../src/model/item/ItemUseType.ts";
import type { Player } from "../../src/model/player/Player.ts";
import { newProgress } from "../../src/model/quest/questRecords.ts";
import { DecorateTaskRefrashType, ExperienceRewardType, GuideFinishType } from "../../src/model/quest/questTypes.ts";
import { Helmet, heroTables, newPlayer, Ore, Sword } from "../../src/model/testing/heroTables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { now, TIME_DAY } from "../../src/model/util/TimeUtil.ts";
import { MailType } from "../../src/net/answers.ts";
import { deskOf, setDeskRight } from "../rules/desk.ts";
import { buildFirstCabins } from "../rules/firstCabins.ts";
import { gain, gainWaiting } from "../rules/gain.ts";
import { newsOfMail } from "../rules/mails.ts";
import { findMethod } from "./services.ts";

const { Money, Smelt, HeroExp } = CurrencyType;
const Ruby = 600;
const Potion = 601;
const Book = 603;
const Relic = 1001;
const Imp = 602;
/**
 * Feather and Plume are wings, the first being refined into the second. Dew is a gem for wings and
 * needs no row among the items.
 */
const [Blade, Feather, Plume, Dew] = [700, 701, 702, 703];

let player: Player;

/**
 * Here the path holds the service too, as in "Equip.compose". `push` does nothing, so messages
 * sent to the client are dropped.
 */
const call = (method: string, ...args: unknown[]): any =>
  findMethod(method)!({ player, push: () => {} } as never, args);

beforeEach(() => {
  // The result is returned from the hook for vitest to call after the test, which removes the
  // tables again.
  const remove = installTables({
    ...heroTables,
    item: [
      ...heroTables.item,
      { id: Smelt, stack: 0 },
      { id: CurrencyType.Diamond, stack: 0 },
      { id: Ruby, stack: 9 },
      { id: Imp, type: ItemType.Pet, stack: 1 },
      { id: Book, stack: 9, useType: ItemUseType.HeroLevelup },
      { id: Potion, stack: 99, useType: ItemUseType.Exp, useParam: 50 },
      { id: Blade, type: ItemType.Equip, stack: 1 },
      { id: Feather, type: ItemType.Wing, stack: 1 },
      { id: Plume, type: ItemType.Wing, stack: 1 },
    ],
    equip: [...heroTables.equip, { id: Blade, pos: EquipPos.Weapon, quality: 2, heroLevel: 1 }],
    equipCompose: [{ id: Helmet, prevEquip: Sword, cost: [{ cid: Ore, count: 2 }] }],
    weaponCompose: [{ id: Blade, prevWeapon: Sword, cost: [{ cid: Ore, count: 5 }] }],
    wing: [{ id: Feather, compose: Plume, composeCost: [{ cid: Ore, count: 1 }] }, { id: Plume }],
    wingGem: [{ id: Dew, levelInit: 1, levelMax: 2 }],
    wingGemLevelupCost: [{ id: 1, gemid: Dew, level: 1, cost: [{ cid: Ore, count: 1 }] }],
    artifactsParts: [{ id: 1, cost: [{ cid: Ore, count: 1 }] }],
    artifactsPartsLevelup: [1, 2, 3].map((id) => ({ id, cost: [{ cid: Ore, count: 1 }] })),
    artifactsPartsAddStar: [1, 2].map((id) => ({ id, reqLevel: 3, cost: [{ cid: Ore, count: 1 }] })),
    homeEnergyLevel: [{ id: 1, expMax: 120 }],
    artifacts: [{ id: Relic, maxStar: 2, maxLevelup: 5 }],
    experiencePoints: [
      { id: 1, experiencePoint: 10, type: ExperienceRewardType.UnlockHero, typeParam: 2 },
      { id: 2, experiencePoint: 10, type: ExperienceRewardType.GachaPet, typeParam: Imp },
      { id: 3, experiencePoint: 10, type: ExperienceRewardType.UnlockHeroByUI },
    ],
    pet: [{ id: Imp }],
    guide: [{ id: 1, complete: [{ condition: [[GuideFinishType.LevelUp, 0, 2]] }] }],
    homeBlacksmithShop: [{ id: 1, cumulativeLuckyMax: 9, dailyLuckyMax: 1 }],
  });
  player = newPlayer();
  return remove;
});

test.each([
  ["Equip.decompose", [0], Smelt],
  ["Item.sell", [], Money],
])("%s gives the gems back", (method, before, currency) => {
  const sword = player.item.create(Sword, 1);
  // The -1 holds no gem, so exactly one Ruby is expected back.
  sword.equip!.gemstone = { 1: Ruby, 2: -1 };
  const { items } = call(method, ...before, [sword.uid]);
  expect(items).toEqual([{ cid: Ruby, count: 1 }]);
  // The currency stays at 0, as these tables give the sword itself no price. What comes back is
  // due to the gem alone.
  expect([player.item.getItemNum(Ruby), player.item.getItemNum(currency)]).toEqual([1, 0]);
});

test("gear is made of lesser gear for exactly its price; whoever wears a weapon goes on with the new one", () => {
  const { item, hero } = player;
  const swords = [1, 2, 3].map(() => item.create(Sword, 1));
  // The gem sits in a sword that will be used up, and must turn up in the bag afterwards.
  swords[0].equip!.gemstone = { 1: Ruby };
  const uids = swords.map(({ uid }) => uid);
  item.create(Ore, 7);
  // Two swords are too few. The same call with all three succeeds, and the Ore shows that the
  // refused one cost nothing.
  expect(() => call("Equip.compose", Helmet, uids.slice(1))).toThrow("invalid_item_num");
  call("Equip.compose", Helmet, uids);
  // 7 Ore less 2 for the helmet leaves 5. The sword the hero wears isn't in the bag, so it doesn't
  // show in the count of 0.
  expect([Helmet, Sword, Ruby, Ore].map((cid) => item.getItemNum(cid))).toEqual([1, 0, 1, 5]);
  const slot = hero.main.equip.getSlot(EquipPos.Weapon);
  call("Equip.weaponCompose", Blade, slot.equip!.uid);
  // The slot itself now holds the new weapon, and its price of 5 Ore has emptied the bag of it.
  expect([slot.equip!.cid, item.getItemNum(Sword), item.getItemNum(Ore)]).toEqual([Blade, 0, 0]);
});

test("wings, their gems and the parts of a weapon rise step by step, each for its price", () => {
  const { item, hero } = player;
  const { equip, wingGem, artifacts } = hero.main;
  item.create(Ore, 9);
  const wing = item.create(Feather, 1);
  // Moves the wing from bag to hero by hand. Left in the bag as well, it would be in two places at
  // once.
  item.bagDict.delete(wing.uid);
  equip.getSlot(EquipPos.Wing, true).equip = wing;
  expect(() => call("Equip.wingCompose", 1)).toThrow("wing_refine_value_not_max");
  // Composing needs a fully refined wing; this fills the value without the calls that would raise
  // it.
  wing.wing!.refineValue = 10_000;
  call("Equip.wingCompose", 1);
  wingGem.getSlot(1, true).gem = Object.assign(new WingGem(), { uid: 1, cid: Dew, level: 1 });
  call("WingGem.levelup", 1, 1);
  const part = artifacts.getParts(1)!;
  // A star needs level 3 and the part begins at 1, so the two levels bought next are what makes it
  // possible.
  expect(() => call("Artifacts.partsAddStar", 1, 1)).toThrow("level_limit");
  call("Artifacts.partsLevelup", 1, 1, 2);
  call("Artifacts.partsAddStar", 1, 1);
  call("Artifacts.partsActivation", 1, 1);
  expect([equip.getSlot(EquipPos.Wing).equip!.cid, wingGem.getSlot(1).gem!.level]).toEqual([Plume, 2]);
  expect([part.artifacts!.level, part.artifacts!.star, part.isActivation()]).toEqual([3, 2, true]);
  // Of 9 Ore, 1 went to the wing, 1 to the gem, 2 to the levels, 1 to the star and 1 to the
  // activation. The two refused calls took none.
  expect(item.getItemNum(Ore)).toBe(3);
});

test("a level of the experience track brings its hero once, whoever asks for him", () => {
  player.guide.experiencePoint = 10;
  call("Hero.createHero", 2, HeroSexEnum.None);
  // The hero of this level has already joined through `createHero`. The reward must neither fail
  // nor bring him twice, as the list of heroes shows.
  call("Guide.getPointReward", 1);
  expect(() => call("Hero.createHero", 2, HeroSexEnum.None)).toThrow("hero_owned");
  expect(Object.values(player.hero.heros).map(({ cid }) => cid)).toEqual([8, 2]);
  // A pet lives with the player, and can be worn like a cap.
  expect(call("Guide.getPointReward", 2).items).toEqual([{ cid: Imp, count: 1 }]);
  // The pet is expected in both places, among the player's pets and as an item.
  expect([player.pet.pets[1].cid, player.item.getItemNum(Imp)]).toEqual([Imp, 1]);
});

test("a level whose companion has come by another way counts as taken", () => {
  player.guide.experiencePoint = 10;
  // This level's hero is chosen by the player elsewhere, so taking the reward is refused while he
  // has no second hero.
  expect(() => call("Guide.getPointReward", 3)).toThrow("hero_not_chosen");
  player.hero.addHero(2, 1, HeroSexEnum.None);
  for (const level of [1, 3]) call("Guide.getPointReward", level);
  // Two heroes, the main one and the one added, although two levels that stand for a hero were
  // taken.
  expect([player.guide.experienceCompleted, player.hero.totalCount]).toEqual([{ 1: true, 3: true }, 2]);
});

test("what a full bag doesn't take waits in one mail until there is room, and the player is told each time", () => {
  // 300 full stacks of 99 leave no place in the bag, nor room on a stack for more Ore.
  for (let i = 0; i < 300; i++) player.item.create(Ore, 99);
  const news = [1, 2].map(() => {
    // The desk as it was before the gain, by which `newsOfMail` tells what has changed since.
    const desk = deskOf(player);
    gain(player, [{ cid: Sword, count: 1 }]);
    return newsOfMail(player, desk);
  });
  const mailed = ["MailedItems", [{ cid: Sword, count: 1 }]];
  // The first sword makes the mail and is told with NewMail. The second joins that mail, so just
  // the items are news.
  expect(news).toEqual([[["NewMail"], mailed], [mailed]]);
  const known = deskOf(player);
  setDeskRight(player, now() - TIME_DAY);
  // Setting the desk right brings no items, so it must not be told as news either.
  expect(newsOfMail(player, known)).toEqual([]);
  const [mail, ...more] = call("Mail.getInfo");
  // One mail with 2 swords, not two mails with one each.
  expect([mail.type, mail.items, more]).toEqual([MailType.BagFull, [{ cid: Sword, count: 2 }], []]);
  expect(() => call("Mail.recv", mail.uid)).toThrow("bag_space_limit");
  // A mail can't be deleted while its items wait, or they would be lost with it.
  expect(() => call("Mail.del", mail.uid)).toThrow("reward_waiting");
  // Makes room for the swords by removing three stacks of Ore.
  for (const { uid } of player.item.getItemsWithCid(Ore).slice(0, 3)) player.item.bagDict.delete(uid);
  call("Mail.recvAll");
  expect(() => call("Mail.recv", mail.uid)).toThrow("already_recved");
  call("Mail.del", mail.uid);
  expect([player.item.getItemNum(Sword), call("Mail.getInfo")]).toEqual([2, []]);
});

test("what waits for room comes by itself, as far as there is any", () => {
  for (let i = 0; i < 300; i++) player.item.create(Ore, 99);
  gain(player, [
    { cid: Sword, count: 2 },
    { cid: Ruby, count: 5 },
  ]);
  // Frees one place by dropping a whole stack of Ore.
  const freeOne = () => player.item.bagDict.delete(player.item.getItemsWithCid(Ore)[0].uid);
  expect(gainWaiting(player)).toEqual([]);
  freeOne();
  // One place takes one sword of the two. The other stays in the mail with the rubies, ahead of
  // them as before.
  expect(gainWaiting(player)).toMatchObject([{ cid: Sword, count: 1 }]);
  expect(call("Mail.getInfo")[0].items).toEqual([
    { cid: Sword, count: 1 },
    { cid: Ruby, count: 5 },
  ]);
  for (let i = 0; i < 2; i++) freeOne();
  // The two new places take the last sword and the 5 rubies, which fit on one stack of 9. With
  // nothing left in it, the mail goes too.
  expect(gainWaiting(player)).toHaveLength(2);
  expect([player.item.getItemNum(Sword), player.item.getItemNum(Ruby), call("Mail.getInfo")]).toEqual([2, 5, []]);
});

test("each level of a strengthening counts, and what melts warms the furnace up to its limits", () => {
  player.hero.main.level = 3;
  player.item.create(Ore, 99);
  const sword = player.item.create(Sword, 1);
  call("Equip.levelup", sword.uid, 2);
  // One call raised the sword by 2 levels, and the quest record counts the levels, not the call.
  expect(player.guide.getRecordEquipsCount(GuideFinishType.LevelUpEquip, EquipPos.Weapon, 0)).toBe(2);
  call("Equip.decompose", 0, [sword.uid]);
  call("Equip.decompose", 0, [player.item.create(Sword, 1).uid]);
  // Each melted sword warms by 1. The total of 2 is below its limit of 9, while the daily value
  // stops at its limit of 1.
  expect(player.home.cabins[0]).toMatchObject({ cumulativeLucky: 2, dailyLucky: 1 });
});

test("a book counts as a level-up, and what is worn isn't new any more", () => {
  // Accepts a quest for level-ups by hand, so that the book has progress to count towards.
  player.guide.accepted[1] = newProgress(1, DBC.guide.need(1).complete);
  const book = player.item.create(Book, 1);
  const sword = player.item.create(Sword, 1);
  call("Item.useItem", book.uid, 1, 1);
  call("Equip.puton", 1, sword.uid);
  const { main } = player.hero;
  // The hero rises from level 1 to 2, which the quest counts as one level-up.
  expect([main.level, player.guide.accepted[1].guideComplete[0].guideCompleteData[0].count]).toEqual([2, 1]);
  expect([main.equip.getSlot(EquipPos.Weapon)!.equip!.uid, main.equip.getSlot(EquipPos.Weapon)!.equip!.isNew]).toEqual([
    sword.uid,
    false,
  ]);
});

test("nobody pays for new tasks of the ship while there is nothing to ask for", () => {
  // With both the diamonds and a free refresh at hand, the refusals below can't be for want of
  // means.
  player.item.items[CurrencyType.Diamond] = 100;
  player.guide.freeSuitTaskTimes[0] = 1;
  for (const kind of [DecorateTaskRefrashType.Diamond, DecorateTaskRefrashType.Free])
    expect(() => call("Guide.refrashSuitTask", 0, kind)).toThrow("no_wishes");
});

test("only equipment can be decomposed", () => {
  const { uid } = player.item.create(Ore, 1);
  expect(() => call("Equip.decompose", 0, [uid])).toThrow("invalid_equip_type");
});

test("no potion is drunk for nothing", () => {
  buildFirstCabins(player);
  const { uid } = player.item.create(Potion, 9);
  // Energy is full at 120 and a potion gives 50. Three come to 150 and are all needed, as two give
  // 100; a fourth would add nothing, so the whole call is refused.
  expect(() => call("Item.useItem", uid, 4, 50)).toThrow("exp_full");
  call("Item.useItem", uid, 3, 50);
  // The surplus of the third potion is cut off: 150 becomes 120.
  expect(player.item.getItemNum(HeroExp)).toBe(120);
  // At the limit even a single potion is refused.
  expect(() => call("Item.useItem", uid, 1, 50)).toThrow("exp_full");
});

test("artifacts move between bag and warehouse, and leave what was spent on them", () => {
  const { artifacts, item } = player;
  // An artifact that has used up 7 Ore, put straight into the bag. The amount must come back when
  // it is taken apart.
  artifacts.bagDict.set(1, Object.assign(new Artifacts(), { uid: 1, consume: { [Ore]: 7 } }));
  call("Artifacts.warehouse", [1], true);
  expect([artifacts.bagDict.size, artifacts.warehouseDict.size]).toEqual([0, 1]);
  // What lies in the warehouse can't be taken apart; it has to be moved back to the bag first.
  expect(() => call("Artifacts.decompose", [1])).toThrow("invalid_artifacts");
  call("Artifacts.warehouse", [1], false);
  call("Artifacts.decompose", [1]);
  expect([artifacts.bagDict.size, artifacts.warehouseDict.size, item.getItemNum(Ore)]).toEqual([0, 0, 7]);
});

test("developers get what they type, if it can exist", () => {
  // The command is one line of text, sent as a developer.
  const type = (command: string) => findMethod("Player.execGMCmd")!({ player, isDeveloper: true } as never, [command]);
  type("item 11 500");
  type("artifacts 1001 1 3");
  expect(player.item.getItemNum(Money)).toBe(500);
  // The words after the id are star and level, in that order.
  expect(player.artifacts.get(1)).toMatchObject({ cid: 1001, star: 1, level: 3 });
  // Among these are a level above the limit of 5, an id without a row, a hero who can't be had,
  // amounts that are negative or no number, and "constructor", a name that plain JavaScript
  // objects inherit and that must not pass for a command.
  for (const command of [
    "artifacts 1001 1 99",
    "artifacts 5",
    "hero 3",
    "item 11 -5",
    "item 11 x",
    "constructor 1",
    "item",
    "",
  ]) {
    // `toThrow` looks for the text within the message, so any code that begins with "invalid_"
    // will do. The second argument of `expect` names the command that failed.
    expect(() => type(command), command).toThrow("invalid_");
  }
});

test("only vocations that can be had join, and only the main hero has a sex to choose, the player's too", () => {
  expect(() => call("Hero.createHero", 3, HeroSexEnum.None)).toThrow("invalid_vocation");
  // Vocation 2 exists but comes with a level of the experience track, which the 10 points below
  // reach.
  expect(() => call("Hero.createHero", 2, HeroSexEnum.None)).toThrow("hero_not_earned");
  player.guide.experiencePoint = 10;
  expect(() => call("Hero.createHero", 2, 7)).toThrow("invalid_sex");
  call("Hero.createHero", 2, HeroSexEnum.None);
  // Hero 2 joined without a sex and can't be given one. The main hero can, and the player's own
  // sex follows his.
  expect(() => call("Hero.changeSex", 2, HeroSexEnum.Female)).toThrow("invalid_hero");
  call("Hero.changeSex", 1, HeroSexEnum.Female);
  expect([player.hero.main.sex, player.sex, player.hero.heros[2].sex]).toEqual([2, 2, 0]);
});

test("each report of a level-up by hand counts once, whatever number it names", () => {
  // The large number is passed to show that it is ignored: the count rises by the call, not by the
  // value.
  call("Guide.recordLevelUpByHand", 500_000);
  expect(player.guide.recordLvUpHandCount).toBe(1);
});
