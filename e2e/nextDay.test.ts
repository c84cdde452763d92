import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { afterAll, expect, test } from "vitest";
import { openGame } from "./openGame.ts";

const folder = mkdtempSync(join(tmpdir(), "next-day-"));
afterAll(() => rmSync(folder, { recursive: true, force: true }));

/** Claims what today's tasks have earned, and tells the activity before and after. */
async function visitOn(day: number) {
  const { visitor, close } = await openGame({ folder, days: day });
  try {
    await visitor.visit("user=小云");
    await visitor.enter();
    await visitor.arrive("RezirevaroMainCity");
    const name = (await visitor.see("IndexTopBarCtrl", "lab_playerName")).text;
    await visitor.click("IndexTopBarCtrl", "btn_daily");
    const read = async () => Number((await visitor.see("ExperiencedDailyCtrl", "lab_activeNum")).text);
    const before = await read();
    // The button in the first row of the list.
    const { x, y, width, height } = await visitor.seeStill("ExperiencedDailyCtrl", "list_task");
    await visitor.page.mouse.click(x + width / 2 - 80, y - height / 2 + 45, { delay: 30 });
    await visitor.page.waitForFunction(
      (before) => Number(inspect.node("ExperiencedDailyCtrl", "lab_activeNum")?.text) > before,
      before,
    );
    return { name, before, after: await read() };
  } finally {
    await visitor.picture(`day-${day}`);
    await close();
  }
}

test("on the next day the player is who he was, and the day has its tasks anew", async () => {
  const first = await visitOn(0);
  const second = await visitOn(1);
  expect(second).toEqual({ ...first, before: 0 });
}, 300_000);
