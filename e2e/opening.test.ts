/*
 * Leads a new player from the age notice through login, film and first fight into the harbour,
 * then loads the page once more and expects the harbour right after the login. The game is started
 * once before the test and ended after it.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import type { Visitor } from "./openGame.ts";
import { openGame } from "./openGame.ts";

let visitor: Visitor;
let close: () => Promise<void>;

beforeAll(async () => {
  ({ visitor, close } = await openGame({ width: 480, height: 240, hasOpening: true }));
});
// If the start failed, nothing was assigned to close, and the optional call keeps a second error
// from covering the first.
afterAll(() => close?.());

test("the story begins before dawn, and who knows it already is soon in the harbour", async () => {
  await visitor.visit();
  await visitor.see("GameLvTipCtrl", "panel_gameLvTip");
  await visitor.page.mouse.click(20, 200, { delay: 30 });
  await visitor.type("LoginAccountCtrl", "input_account", "小云");
  await visitor.enter();
  // The film has begun below the cover.
  await visitor.page.waitForFunction(
    () => inspect.world() && !inspect.screens().some((id) => /Loading|loadChapter/.test(id)),
  );
  await visitor.click("StoryMovieViewCtrl", "btn_skip");
  await visitor.see("LessonCtrl", "html_lesson");
  const fight = await visitor.arrive("Rezirevaro");
  expect(fight.actors.some(({ kind }) => kind === "Monster")).toBe(true);
  await visitor.picture("first-fight");
  await visitor.click("LessonCtrl", "btn_skip");
  await visitor.arrive("RezirevaroMainCity");
  // The font of all signs waits until somebody types what the game doesn't say.
  const fonts = await visitor.page.evaluate(() => [...document.fonts].map(({ status }) => status));
  // Exactly one font may be left, and it must not even have been asked for: "loading" or "error"
  // would fail here too.
  expect(fonts.filter((status) => status !== "loaded")).toEqual(["unloaded"]);

  await visitor.visit();
  await visitor.enter();
  await visitor.arrive("RezirevaroMainCity");
});
