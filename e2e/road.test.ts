/*
 * Three tests share one page and one game, from the first start to the last login. The first needs
 * a browser that has never been here, because the age notice is expected on its first visit and
 * must be missing on its second. The others name their player in the address and so don't depend
 * on who came before.
 */
import { afterAll, beforeAll, expect, test } from "vitest";
import type { Visitor } from "./openGame.ts";
import { openGame } from "./openGame.ts";

let visitor: Visitor;
let close: () => Promise<void>;

beforeAll(async () => {
  ({ visitor, close } = await openGame());
});
afterAll(() => close?.());

test("a new player comes from the first frame into the harbour, and is known the next time", async () => {
  await visitor.visit();
  await visitor.see("GameLvTipCtrl", "panel_gameLvTip");
  await visitor.picture("age-rating");
  await visitor.page.mouse.click(60, 600, { delay: 30 });
  await visitor.type("LoginAccountCtrl", "input_account", "小云");
  await visitor.picture("login");
  await visitor.click("LoginAccountCtrl", "btn_login");
  await visitor.see("LoginEnterCtrl", "btn_enterGame");
  await visitor.picture("enter");
  await visitor.click("LoginEnterCtrl", "btn_enterGame");
  await visitor.see("MainCtrl", "fullscreen");
  await visitor.picture("root");
  expect(await visitor.screens()).toContain("MainCtrl");
  expect(await visitor.screens()).not.toContain("LoginMainCtrl");

  const harbour = await visitor.arrive("RezirevaroMainCity");
  await visitor.picture("harbour");
  expect(harbour.actors.filter(({ kind }) => kind === "NPC").length).toBeGreaterThan(3);
  // Reads from the picture of the world taken on arrival unless given another, so the hero's place
  // stays the old one while he walks. From 300, the press goes to 500, and the wait below ends
  // once he is past 350.
  const place = (kind: string, { actors } = harbour) => actors.find((actor) => actor.kind === kind)!.x;
  // Through everything that lies before the world, to a place on the quay.
  await visitor.page.mouse.click(place("Hero") + 200, 600, { delay: 30 });
  await visitor.page.waitForFunction(
    (x) => inspect.world()!.actors.find(({ kind }) => kind === "Hero")!.x > x,
    place("Hero") + 50,
  );

  // No name in the address this time: the field has to be filled from what the browser remembers.
  await visitor.visit();
  expect((await visitor.see("LoginAccountCtrl", "input_account")).text).toBe("小云");
  expect(await visitor.screens()).not.toContain("GameLvTipCtrl");
});

test("a dead login server is told, and the next try works", async () => {
  await visitor.visit("user=小云");
  // Set only after the page has loaded, so that nothing but the login request fails.
  await visitor.page.route("**/login?*", (route) => route.abort());
  await visitor.click("LoginAccountCtrl", "btn_login");
  // Gives the failure time to show before the screen is checked, since a check made at once would
  // pass even if the login went on.
  await visitor.page.waitForTimeout(300);
  await visitor.picture("login-failed");
  expect(await visitor.screens()).toContain("LoginAccountCtrl");
  await visitor.page.unroute("**/login?*");
  await visitor.click("LoginAccountCtrl", "btn_login");
  await visitor.see("LoginEnterCtrl", "btn_enterGame");
});

test("a finger on the login button takes the name that the keyboard still underlines", async () => {
  await visitor.visit("user=小云");
  const keyboard = await visitor.page.context().newCDPSession(visitor.page);
  await visitor.click("LoginAccountCtrl", "input_account");
  await visitor.page.waitForSelector("input");
  // Selects the old name, so that the new text takes its place instead of being added to it.
  await visitor.page.keyboard.press("Control+A");
  // Leaves the text in composition, not yet committed to the field. The 7 is the length of
  // "xiaoyun" and puts the caret at its end.
  await keyboard.send("Input.imeSetComposition", { text: "xiaoyun", selectionStart: 7, selectionEnd: 7 });
  const { x, y } = await visitor.see("LoginAccountCtrl", "btn_login");
  await keyboard.send("Input.dispatchTouchEvent", { type: "touchStart", touchPoints: [{ x, y }] });
  await keyboard.send("Input.dispatchTouchEvent", { type: "touchEnd", touchPoints: [] });
  await visitor.see("LoginEnterCtrl", "btn_enterGame");
  // Without a name in the address, the field shows who logged in last, and so whether the whole
  // composed name was taken.
  await visitor.visit();
  expect((await visitor.see("LoginAccountCtrl", "input_account")).text).toBe("xiaoyun");
});
