/*
 * Plays through the formation screen and its neighbours in one shared Game, changing the player's
 * data directly and then checking what the views show. The cases cover the empty stand that leads
 * to a companion, the red dot for him, cards that follow a hero's growth, and the daily stage
 * remembered after a fight.
 */
import { expect, test } from "vitest";
import { E } from "../../../common/E.ts";
import { Role } from "../../../common/names/Role.ts";
import { EquipMgr } from "../../gear/equip/EquipMgr.ts";
import { isRewardShown } from "../../quests/log/track.ts";
import { Game } from "../../testing/game.ts";
import { DailyActionType, dailyStages, lastStage } from "../dailyStages.ts";
import { lineUpFirstHero, stagesOfStands } from "./LineUp.ts";

const game = new Game();
const STAGE = 1;
const HELMET = 22001;

const open = () => game.open("FormationMainCtrl", [1, STAGE, true]);

test("whoever has earned a companion is led to him by an empty place", async () => {
  const { storyInstance, guide } = game.player;
  // A star on this stage opens the second stand.
  storyInstance.star[stagesOfStands()[0]] = 1;
  lineUpFirstHero();
  const view = await open();
  expect(view.lab_openCondition2.visible).toBe(false);
  guide.experiencePoint = 1000;
  // Changing experiencePoint directly tells the screen nothing, so its labels are worked out again
  // by hand.
  view.control.onViewReady();
  expect(view.lab_openCondition2.visible).toBe(true);
  const place = view.img_spContainer2;
  // Stands looks for the tapped place by stage coordinates, so the centre is converted first.
  const { x, y } = place.toStage(place.width / 2, place.height / 2);
  view.img_up.emit("click", { stageX: x, stageY: y });
  await game.see("ExperiencedMainCtrl");
});

test("no red dot sends a player for a companion who has no place yet", () => {
  const { storyInstance, guide } = game.player;
  guide.experiencePoint = 1000;
  // The points alone aren't enough while the second stand is closed.
  expect(isRewardShown()).toBe(false);
  storyInstance.star[stagesOfStands()[0]] = 1;
  expect(isRewardShown()).toBe(true);
});

test("the cards show heroes as they have become meanwhile", async () => {
  const view = await open();
  const [hero] = Object.values(game.player.hero.heros);
  hero.level = 6;
  // The new level was set without a notice; this event makes the cards refresh.
  E.event(Role.Evt.HERO_LEVEL_UP_UPDATE, hero, [1, hero.uid]);
  await game.settle();
  expect(view.list_hero.cells[0].lab_lv.text).toBe("Lv.6");

  const before = hero.getFightScore();
  const { uid } = game.player.item.create(HELMET, 1);
  await EquipMgr.ins.onPutOnEquip(hero.uid, uid);
  await game.settle();
  expect(hero.getFightScore()).toBeGreaterThan(before);
  expect(view.list_hero.cells[0].lab_fight.text).toBe(String(Math.floor(hero.getFightScore())));
});

test("the daily stages open at the one of the last time, whoever was chosen for it", async () => {
  // The second stage is taken because lastStage falls back to the easiest: with the first one, the
  // test would pass even if nothing were remembered.
  const [, second] = dailyStages(DailyActionType.collection);
  await game.open("FormationMainCtrl", [1, second.id, true]);
  await game.press("FormationMainCtrl", "btn_enter");
  // The team is weaker than the stage, so the way in leads through the tip.
  await game.press("PowerNotEnoughTipCtrl", "btn_ok");
  expect(lastStage(DailyActionType.collection)).toBe(second.id);
});
