/*
 * Claims a daily task, lets a day pass and claims it again after a fresh visit. Both rounds go
 * through claimToday, whose results are then compared.
 */
import { expect, test } from "vitest";
import type { Visitor } from "./openGame.ts";
import { openGame } from "./openGame.ts";

const PAGE = "ExperiencedDailyCtrl";

/** Takes what coming here has earned. Tells who the player is, and his activity before and after. */
async function claimToday(visitor: Visitor) {
  const name = (await visitor.see("IndexTopBarCtrl", "lab_playerName")).text;
  await visitor.click("IndexTopBarCtrl", "btn_daily");
  const before = (await visitor.see(PAGE, "lab_activeNum")).text;
  await visitor.click(PAGE, "list_task.1.button_finish");
  // The reward window is confirmed before the activity is read again.
  await visitor.click("GainRewardCtrl", "btn_sure");
  return { name, before, after: (await visitor.see(PAGE, "lab_activeNum")).text };
}

test("who comes back the next day is known, and has the tasks of the day anew", async () => {
  const { visitor, sleepOneDay, close } = await openGame({ width: 480, height: 240 });
  try {
    await visitor.enterHarbour("小云");
    const first = await claimToday(visitor);
    expect(first).toMatchObject({ before: "0", after: "20" });
    sleepOneDay();
    await visitor.visit();
    await visitor.enter();
    await visitor.arrive("RezirevaroMainCity");
    // Equality covers both promises: the same name shows that the player is known, and activity
    // going from 0 to 20 once more shows that the day began afresh.
    expect(await claimToday(visitor)).toEqual(first);
    await visitor.picture("next-day");
  } finally {
    await close();
  }
});
