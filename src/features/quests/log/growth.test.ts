/*
 * Drives growFor through a hero who is too weak and then through a missing hero, on one shared
 * game, so each step builds on the state left by those before it.
 */
import { expect, test } from "vitest";
import { UI } from "../../../common/names/UI.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { Game } from "../../testing/game.ts";
import { growFor } from "./growth.ts";

const { RoleMainCtrl, ExperiencedMainCtrl } = UI.UICtrlEnum;
const game = new Game();
const CLOCK_TOWER = 111001;
const RUINS = 211001;

test("who is too weak or too few for a stage comes to where that can be helped, and only then", async () => {
  const { hero, guide, item } = game.player;
  expect(growFor(CLOCK_TOWER)).toBe(false);
  item.items[CurrencyType.HeroExp] = 1000;
  expect(growFor(CLOCK_TOWER)).toBe(true);
  await game.see(RoleMainCtrl);
  hero.heros[1].level = 5;
  expect(growFor(CLOCK_TOWER)).toBe(false);
  expect(growFor(RUINS)).toBe(false);
  // The same call answered false a line earlier; the points alone turn it.
  guide.experiencePoint = 20;
  expect(growFor(RUINS)).toBe(true);
  await game.see(ExperiencedMainCtrl);
});
