/*
 * Drives the role, bag, skill, rank and experience screens in a simulated game and checks the
 * player's data together with what the views show. A test puts items, levels or heroes straight
 * into the player, acts through events or emitted clicks, waits with settle or see, and then
 * compares. The helpers at the top share one Game, and its `told` mock collects the notices given
 * to the player.
 */
import { expect, test, vi } from "vitest";
import { ItemId } from "../../../data/tables/itemIds.ts";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Bag } from "../../common/names/Bag.ts";
import { Equip } from "../../common/names/Equip.ts";
import { FunJump } from "../../common/names/FunJump.ts";
import { Guide } from "../../common/names/Guide.ts";
import { UI } from "../../common/names/UI.ts";
import { DBC } from "../../config/DBC.ts";
import { clock } from "../../engine/Clock.ts";
import { stage } from "../../engine/Stage.ts";
import { EquipIdentify } from "../../model/equip/EquipIdentify.ts";
import { EquipPos } from "../../model/equip/EquipPos.ts";
import { CurrencyType } from "../../model/item/CurrencyType.ts";
import { GuideDatas } from "../../model/quest/questRecords.ts";
import { RedEm } from "../../ui/red/RedEm.ts";
import type { ScreenParams } from "../../ui/ScreenParams.ts";
import { UiCtrl } from "../../ui/UiCtrl.ts";
import { FunJumpMgr } from "../quests/functions/FunJumpMgr.ts";
import { Game } from "../testing/game.ts";
import { getCurrentHero } from "./heroes.ts";

const { UICtrlEnum } = UI;
const [Sword, Cap, Crystal] = [21001, 22001, 27];
/** Leads whoever has no strength to his tea. */
const DRINK_TEA = 79;

const game = new Game();
const { told } = game;
const view = (id: string) => game.view(id);
const see = (id: string) => game.see(id);
const settle = () => game.settle();
const press = (id: string, member: string) => game.press(id, member);

/**
 * The first parameter chooses the page: 1 opens the skills, while 0 or nothing opens the bag.
 * Waiting for that page, and not just for the frame around it, lets a test use its view at once.
 */
const open = async (params: ScreenParams["RoleMainCtrl"] = []) => {
  UiCtrl.open(UICtrlEnum.RoleMainCtrl, stage, params);
  await see(params[0] ? UICtrlEnum.SkillMainCtrl : UICtrlEnum.BagCtrl);
};

/**
 * Makes a piece of equipment with a fixed identify state, so that the tests don't depend on the
 * one that create gives it.
 */
const wear = (cid: number) => {
  const item = game.player.item.create(cid, 1);
  item.equip!.identify = EquipIdentify.CanNot;
  return item;
};
/**
 * A function and not a constant, so each call reads the view that is there at that moment.
 */
const bag = () => view(UICtrlEnum.BagCtrl);
const hero = () => game.player.hero.main;
/**
 * Gives undefined for an empty place, which the tests use to see that something was taken off.
 */
const worn = (position: EquipPos) => hero().equip.getSlot(position).equip?.cid;

test("what is worn leaves the bag and shows on the hero; what is taken off comes back", async () => {
  const cap = wear(Cap);
  await open();
  expect(bag().list_bag.array[0]).toBe(cap);
  E.event(Bag.TipBtnEm.PUTON, null, [cap]);
  await settle();
  // The cap was the bag's only item, so the first place has to be empty once it is worn.
  expect([worn(EquipPos.Head), bag().list_bag.array[0], bag().equip_10.control.iconName]).toEqual([
    Cap,
    undefined,
    "风镜帽",
  ]);
  // The request carries the piece that the slot holds now, not the item that was put on.
  E.event(Equip.Evt.EQUIP_PUTOFF_REQUEST, null, [hero().equip.getSlot(EquipPos.Head).equip]);
  await settle();
  expect([worn(EquipPos.Head), bag().list_bag.array[0].cid]).toEqual([undefined, Cap]);
});

test("a full bag keeps its place when something in it is sold", async () => {
  for (let i = 0; i < 280; i++) wear(Cap);
  await open();
  const { list_bag } = bag();
  list_bag.scrollToIndex(150);
  // Remembered before the sale, as the list may be rebuilt by it.
  const { scrollValue } = list_bag;
  E.event(Bag.TipBtnEm.SELL, null, [list_bag.array[152]]);
  await settle();
  await settle();
  // Without this the test would also pass if the list had never scrolled, with 0 equal to 0.
  expect(scrollValue).toBeGreaterThan(0);
  expect([list_bag.array.length, list_bag.scrollValue]).toEqual([279, scrollValue]);
});

test("an empty place offers what fits; wings are worn like a cap", async () => {
  const wings = game.player.item.create(ItemId.FirstWings, 1);
  await open();
  const panels = vi.fn();
  // The mock serves as both caller and listener, and off needs the same pair to remove it.
  E.on(Evt.UI_NEW_TIP_SHOW2, panels, panels);
  // The click handler gets an event object, so a small one with a stop method is handed over.
  bag().equip_1.emit("click", { stop() {} });
  E.off(Evt.UI_NEW_TIP_SHOW2, panels, panels);
  // The second argument of the event holds the entries; the last button of the first entry is the
  // one that puts the item on.
  const [, [[entry]]] = panels.mock.calls[0];
  const { evt, item } = entry.btns.at(-1);
  expect([evt, item]).toEqual([Bag.TipBtnEm.PUTON, wings]);
  // Sends what the button carries, just as a press on it would.
  E.event(evt, null, [item]);
  await settle();
  expect([worn(EquipPos.Wing), bag().equip_1.control.iconName]).toEqual([wings.cid, "初羽"]);
});

test("a hero who wears nothing is dressed by one press", async () => {
  wear(Cap);
  wear(Sword);
  await open();
  await press(UICtrlEnum.BagCtrl, "btn_heroInfo");
  expect(bag().img_bag.visible).toBe(false);
  // Hasty players press twice.
  (await see(UICtrlEnum.HeroInfosCtrl)).btn_oneKey.emit("click");
  await press(UICtrlEnum.HeroInfosCtrl, "btn_oneKey");
  await settle();
  await settle();
  expect([worn(EquipPos.Head), worn(EquipPos.Weapon)]).toEqual([Cap, Sword]);
  // Two presses, yet a single notice: the second must not dress the hero again.
  expect(told.mock.calls).toEqual([["穿戴成功"]]);
});

test("a tap raises one level, a hold several, until the experience is used up", async () => {
  game.player.item.items[CurrencyType.HeroExp] = 500;
  await open();
  const button = bag().btn_lvUp;
  // Time passes in rounds of 50: hold(0) is a plain tap with no rounds between down and up, and
  // hold(2000) makes 40 of them.
  const hold = async (ms: number) => {
    button.emit("down");
    for (let t = 0; t < ms; t += 50) await settle();
    button.emit("up");
    await settle();
  };
  await hold(0);
  expect([hero().level, bag().lab_lv.text]).toEqual([2, "2级"]);
  await hold(2000);
  const { level } = hero();
  expect(level).toBeGreaterThan(2);
  // The button stays down after the experience is used up, so a single notice shows that the first
  // failure ends the hold.
  expect(told).toHaveBeenCalledTimes(1);
  expect(told).toHaveBeenCalledWith("经验不足，无法升级");
  // What is left must be less than the next level costs, or the hold would have ended too early.
  expect(game.player.item.getCurrency(CurrencyType.HeroExp)).toBeLessThan(hero().getLevelCfg()!.exp);
});

test("a skill is learned, presents itself, and grows; at a rank's end the way leads to the advancement", async () => {
  // Level 10 is the last of the first rank, so the hero can learn skills and also stands before
  // the advancement.
  hero().level = 10;
  game.player.item.items[CurrencyType.Money] = 1e6;
  game.player.item.items[Crystal] = 1e4;
  await open([1]);
  // The model counts skills from 0 and the view from 1, so skills[2] belongs to img_skill3.
  const skill = () => hero().skill.skills[2];
  const button = view(UICtrlEnum.SkillMainCtrl).img_skill3.childByName("btn_lvUp");
  expect([skill().level, button.label]).toEqual([0, "解 锁"]);
  // Two clicks without a wait between them may raise the skill by only one level.
  for (let i = 0; i < 2; i++) button.emit("click");
  await settle();
  expect([skill().level, button.label]).toEqual([1, "升 级"]);
  expect((await see(UICtrlEnum.GetSkillCtrl)).lab_name.text).not.toBe("");
  await press(UICtrlEnum.SkillMainCtrl, "btn_advanced");
  const page = (await see(UICtrlEnum.RankMainCtrl)).panel_content.childAt(0);
  expect([page.lab_old.text, page.lab_new.text, page.btn_accept.visible]).toEqual(["追风学徒", "逐风者", true]);
  // Four quests belong to this advancement, and the first is the lead, so three rows remain.
  expect(page.img_container.childCount).toBe(3);

  const [first, ...tasks] = [20100, 20101, 20102, 20103];
  // The records are put straight in, which tells nobody; the event that follows makes the page
  // read them.
  for (const quest of [first, ...tasks]) game.player.guide.completed[quest] = new GuideDatas();
  E.event(Guide.Evt.GUIDE_UPDATE_GUIDE_STATE);
  // With the lead complete there is nothing left to accept, and with the three tasks complete the
  // advance button is enabled.
  expect([page.btn_accept.visible, page.btn_advance.disabled]).toEqual([false, false]);
  page.btn_advance.emit("click");
  const success = await see(UICtrlEnum.RankSuccessCtrl);
  expect([hero().getRank(), success.lab_curVocName.text]).toEqual([2, "逐风者"]);
  expect(UiCtrl.get(UICtrlEnum.RankMainCtrl)!.isOpen).toBe(false);
  await vi.waitFor(() => {
    // Each try moves the engine's clock on by 200, until the effect has ended and the panels with
    // the button are shown.
    clock.run(200);
    expect(success.btn_confirm.displayed).toBe(true);
  });
  success.btn_confirm.emit("click");
  // The rank brings a level with it, from 10 to 11, and the skill page has to follow.
  expect(view(UICtrlEnum.SkillMainCtrl).lab_lv.text).toBe("11级");
});

test("every attribute of a hero is listed, and explains itself while it is held", async () => {
  await open();
  UiCtrl.open(UICtrlEnum.HeroDetailCtrl, stage);
  const { box_1 } = await see(UICtrlEnum.HeroDetailCtrl);
  const name = box_1.childAt(1);
  name.emit("down");
  expect((await see(UICtrlEnum.HeroAttrTipCtrl)).label_content.text).not.toBe("");
  name.emit("up");
  // The explanation lasts only as long as the press and needs no closing of its own.
  expect(UiCtrl.get(UICtrlEnum.HeroAttrTipCtrl)!.isOpen).toBe(false);
});

test("the screen opens with a hero who has something to do, or with the thing that the player is sent to", async () => {
  game.player.hero.addHero(1, 1, 0);
  const tea = game.player.item.create(ItemId.GingerTea, 1);
  const light = (on: boolean) => E.event(Evt.UI_RED_SET_STATE, null, [RedEm.hero_lvUp2, on]);
  // Lit before the screen opens, because the hero is chosen at that moment; put out again right
  // after, so that the mark doesn't outlast its use.
  light(true);
  await open();
  light(false);
  // The added hero has uid 2, and the mark belonged to him.
  expect(getCurrentHero()!.uid).toBe(2);
  // Reading the property is enough to have the manager there before the jump is sent.
  FunJumpMgr.ins;
  E.event(FunJump.Evt.FUNCTION_JUMP, null, [[DRINK_TEA]]);
  await settle();
  await vi.waitFor(() => expect(bag().list_bag.array[0]).toBe(tea));
});

test("whoever comes back from the smith goes on with the hero whom he has chosen", async () => {
  game.player.hero.addHero(1, 1, 0);
  await open();
  // Slots count from 0, so this selects the hero with uid 2.
  E.event(Evt.UI_HEROSELECT_INDEX, null, [1]);
  const light = (on: boolean) => E.event(Evt.UI_RED_SET_STATE, null, [RedEm.hero_lvUp1, on]);
  // The mark on the first hero would draw a plain opening to him; opening with an item must keep
  // the second one.
  light(true);
  await open([0, null, wear(Cap)]);
  await vi.waitFor(() => expect(bag().list_bag.array[0].cid).toBe(Cap));
  light(false);
  expect(getCurrentHero()!.uid).toBe(2);
});

test("pages leave with their screen", async () => {
  await open();
  // Index 1 is the skill page. The bag is only hidden by this, and closing the frame has to close
  // both pages.
  view(UICtrlEnum.RoleMainCtrl).tab_list.selectedIndex = 1;
  expect([bag().visible, (await see(UICtrlEnum.SkillMainCtrl)).visible]).toEqual([false, true]);
  UiCtrl.close(UICtrlEnum.RoleMainCtrl);
  expect([UICtrlEnum.BagCtrl, UICtrlEnum.SkillMainCtrl].map((id) => UiCtrl.get(id)!.isOpen)).toEqual([false, false]);
});

test("the shared experience shows every hero with his way on", async () => {
  // The last key of the level table is the highest level, so this hero has no next one.
  hero().level = DBC.heroLevel.keys().at(-1)!;
  game.player.item.items[CurrencyType.HeroExp] = 200;
  game.player.hero.addHero(1, 1, 0);
  UiCtrl.open(UICtrlEnum.ExpCtrl, stage);
  const rows = (await see(UICtrlEnum.ExpCtrl)).list_heroInfo;
  // Each row is reduced to three flags: upgrade button, label for the highest level, lock.
  const ways = () =>
    rows.cells.map((row: any) => [row.btn_upgrade, row.lab_maxLevel, row.img_lock].map((part) => part.visible));
  // The first hero is at the top, the second can still rise, and the third row has no hero and is
  // locked.
  expect(ways().slice(0, 3)).toEqual([
    [false, true, false],
    [true, false, false],
    [false, false, true],
  ]);
  const { btn_upgrade } = rows.cells[1];
  // Down and up without a wait make a tap, which is worth one level.
  btn_upgrade.emit("down");
  btn_upgrade.emit("up");
  await settle();
  expect([game.player.hero.getHero(2)!.level, rows.cells[1].lab_roleLv.text]).toEqual([2, "Lv.2"]);
});
