/*
 * Opens the film screen with made-up tables for two chapters and compares the files it loads, in
 * order, once its handler has run. With the guide file "file_name" the queue stops at the first
 * film of the beginning, so `after.mp4` isn't loaded either.
 */
import { expect, test, vi } from "vitest";
import { EventHandler } from "../../common/EventHandler.ts";
import { UI } from "../../common/names/UI.ts";
import { RV } from "../../common/RV.ts";
import { DB } from "../../config/DB.ts";
import { stage } from "../../engine/Stage.ts";
import { Video } from "../../engine/video/Video.ts";
import { Game } from "../testing/game.ts";

const game = new Game();

test.each([
  ["", ["video/before.mp4", "video/animation01_1.mp4", "video/after.mp4"]],
  ["file_name", ["video/before.mp4"]],
])("whoever comes back to choose his name doesn't see the beginning again: %j", async (file, films) => {
  game.player.guide.file = file;
  const chapters = new Map([
    [1, [["2", "before.mp4"]]],
    [
      2,
      [
        ["1", "animation01_1.mp4"],
        ["1", "after.mp4"],
      ],
    ],
  ]);
  vi.spyOn(DB.StoryInstanceEasyChapterJson, "get").mockImplementation(
    (id) => ({ storyAninmation: chapters.get(Number(id)) }) as never,
  );
  // The spy sits on the prototype that both cases share, so calls from the earlier one are
  // cleared.
  const load = vi.spyOn(Video.prototype, "load").mockClear();
  const done = vi.fn();
  RV.UI.open(UI.UICtrlEnum.VideoMainCtrl, stage, [1, 2, EventHandler.create(undefined, done, true)]);
  await vi.waitFor(() => expect(done).toHaveBeenCalledOnce());
  expect(load.mock.calls.flat()).toEqual(films);
});
