/*
 * Chooses a chapter and a story in the story editor, picks another actor for a command, saves it
 * and plays the result to its end, after which no logged line may speak of an error. Places and
 * state are read from the editor's global object, while the presses are real mouse clicks.
 */
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import type { EditAnimationCtrl } from "../src/tools/story/EditAnimationCtrl.ts";
import { openGame } from "./openGame.ts";

/**
 * Exists in the page alone, so it may be used only inside functions that are evaluated there.
 */
declare const EditAni: EditAnimationCtrl;

type Part =
  "btn_saveCMD" | "btn_timeLinePlay" | "cmd_2" | `comboBox_${"changeChapter" | "changeStory" | "worldActors"}`;

/** Presses a part of the editor's screen, or the entry of a list that it has opened. */
async function press(page: Page, part: Part, entry?: number) {
  const { x, y, row } = await page.evaluate((part) => {
    const node = EditAni.view[part];
    const { x, y } = node.toStage(node.width / 2, node.height / 2);
    return { x, y, row: node.height };
  }, part);
  await page.mouse.click(x, y, { delay: 30 });
  if (entry === undefined) return;
  // Entries are taken to be as high as the part itself. For a part 30 high with its middle at 100,
  // the list begins at 115, and entry 1 is pressed at 160. With the middle at 700 it begins at 690
  // instead, as the window is 720 high.
  await page.waitForTimeout(300);
  // The list may have been moved up to find room.
  await page.mouse.click(x, Math.min(y + row / 2, 720 - row) + row * (entry + 0.5), { delay: 30 });
}

test("somebody of the opening tale says something else", async () => {
  const { visitor, close } = await openGame({ hasOpening: true });
  const { page } = visitor;
  try {
    await visitor.visit("tool=story");
    await page.waitForFunction(() => "EditAni" in globalThis);
    const chapter = await page.evaluate(() =>
      EditAni.view.comboBox_changeChapter.labels.split(",").findIndex((label) => label.includes("坠船之夜")),
    );
    await page.evaluate((chapter) => {
      EditAni.view.comboBox_changeChapter.selectedIndex = chapter;
    }, chapter);
    await press(page, "comboBox_changeStory", 0);
    await page.waitForFunction(() => EditAni.view.comboBox_worldActors.labels.includes("小萤"));
    await press(page, "comboBox_worldActors", 1);
    await press(page, "cmd_2");
    await press(page, "btn_saveCMD");
    await press(page, "btn_timeLinePlay");
    // The start has to be seen first, or the wait for the end could be over before anything has
    // played.
    await page.waitForFunction(() => EditAni.isPlaying);
    await visitor.picture("storyEditor");
    await page.waitForFunction(() => !EditAni.isPlaying);
    expect(visitor.logged.filter((line) => /error/i.test(line))).toEqual([]);
  } finally {
    await close();
  }
});
