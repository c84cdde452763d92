/*
 * Plays a new visitor through two defeats in a real page. The first ends in a revival, the second
 * in giving up, which leads by way of the defeat screen to the city and a skill upgrade. Both use
 * fall, which weakens the hero and then seeks out foes until the revival screen opens.
 */
import { expect, test } from "vitest";
import type { Visitor } from "./openGame.ts";
import { byKeyboard, openGame } from "./openGame.ts";

/** The next blow fells the hero, who walks up to whoever deals it. */
async function fall(visitor: Visitor) {
  const { page } = visitor;
  // This function runs inside the page, so Health is declared within it; constants of the test are
  // out of its reach.
  await page.evaluate(() => {
    const Health = 1;
    (globalThis as any).HandCtrlMgr.handlerUnit.power.set(Health, 1);
  });
  const hasFallen = async () => (await visitor.screens()).includes("BattleResurgenceCtrl");
  await visitor.seekFoes(byKeyboard(page), hasFallen);
}

test("who falls is bought back, who gives up learns how to grow, and is stronger for it", async () => {
  const { visitor, close } = await openGame({ width: 480, height: 240 });
  try {
    await visitor.enterHarbour("小云");
    await visitor.followQuestIntoFight();
    await fall(visitor);
    await visitor.click("BattleResurgenceCtrl", "btn_resurgence");
    // Health above 1 proves the revival, because fall had set it to exactly 1.
    await visitor.page.waitForFunction(() => inspect.world()!.actors.find(({ kind }) => kind === "Hero")!.health! > 1);

    await fall(visitor);
    await visitor.click("BattleResurgenceCtrl", "btn_cancel");
    await visitor.picture("lost");
    await visitor.click("BattleLoseCtrl", "list_strength.2");
    await visitor.arrive("RezirevaroMainCity");
    expect((await visitor.see("SkillMainCtrl", "lab_lv")).text).toBe("1级");
    await visitor.click("SkillMainCtrl", "btn_lvUp");
    await visitor.page.waitForFunction(() => inspect.node("SkillMainCtrl", "lab_lv")!.text === "2级");
    await visitor.picture("grown");
  } finally {
    await close();
  }
});
