/*
 * Sets the quest records by hand and builds a fresh view after each change: the entry is hidden
 * while a main quest is accepted, and shown with the next unlock once it is gone.
 */
import { expect, test } from "vitest";
import { UI } from "../../../common/names/UI.ts";
import { stage } from "../../../engine/Stage.ts";
import { newProgress } from "../../../model/quest/questRecords.ts";
import { Game } from "../../testing/game.ts";
import { TaskView } from "./TaskView.ts";

const game = new Game();
const MORNING = 10001;

test("the way into the log shows while the story rests, with what the next stage unlocks", async () => {
  const { guide } = game.player;
  const entry = () => stage.addChild(new TaskView());
  guide.accepted[MORNING] = newProgress(MORNING, []);
  expect(entry().img_experienced.visible).toBe(false);
  delete guide.accepted[MORNING];
  // With stage 1 taken, the next one is 2, hence the level and the unlock expected below.
  guide.experienceCompleted[1] = true;
  const { img_experienced, lab_experiencedContent, fontClip_experLv } = entry();
  expect([img_experienced.visible, lab_experiencedContent.text, fontClip_experLv.value]).toEqual([
    true,
    "解锁小灯灵",
    "2",
  ]);
  img_experienced.emit("click", undefined as never);
  await game.see(UI.UICtrlEnum.ExperiencedMainCtrl);
  stage.destroyChildren();
});
