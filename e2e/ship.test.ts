/*
 * Opens the ship with developer commands, cooks a dish, moves the server on by a day and collects
 * what was cooked. The page is loaded anew after the jump, so the way into the kitchen is taken
 * twice, with the same helper.
 */
import { expect, test } from "vitest";
import { openGame } from "./openGame.ts";

const SHIP = "CarrierHomeMainCtrl";
const KITCHEN = "CarrierHomeKitchenCtrl";

/** The ship is shut until this stage is won and its quest handed in. */
const [LAST_STAGE, LAST_QUEST] = [211002, 10008];
const [Mushroom, Fish] = [20301, 20302];

test("a first evening in the ship's kitchen, and what waits there the next day", async () => {
  const { visitor, sleepOneDay, close } = await openGame({ width: 720, height: 360, isDeveloper: true });
  const enterKitchen = async () => {
    // He is asked for his name, and what has just opened is announced, sooner or later.
    await visitor.pressUntil(
      SHIP,
      ["CreateNewRoleCtrl", "btn_sure"],
      ["NewFunctionOpenCtrl", "btn_ok"],
      ["IndexBottomBarCtrl", "btn_carrier"],
    );
    // Waits for the picture of the kitchen before pressing the button that leads there.
    await visitor.see(KITCHEN, "img_kitchen");
    await visitor.click(SHIP, "btn_kitchen");
  };
  try {
    await visitor.enterHarbour("小云");
    // Sent one after the other, each awaited, and before the first way to the ship, which is shut
    // without them. They need the game started for developers.
    for (const command of [`star ${LAST_STAGE}`, `finish ${LAST_QUEST}`, `item ${Mushroom} 40`, `item ${Fish} 20`])
      await visitor.command(command);
    await enterKitchen();
    await visitor.click(KITCHEN, "list_kitchen.1");
    await visitor.click("ConfirmCtrl", "btn_ok");
    await visitor.click(KITCHEN, "list_orders.1");
    await visitor.click("CarrierCookCtrl", "list_foodList.1");
    await visitor.click("CarrierCookConfirmCtrl", "btn_max");
    await visitor.click("CarrierCookConfirmCtrl", "btn_cookFood");
    await visitor.picture("kitchen");
    // Only the game's process runs ahead, and it reads the new offset within about 50 ms. The
    // browser keeps its own clock, so the page is loaded again to meet the new day.
    sleepOneDay();
    await visitor.visit();
    await visitor.enter();
    await visitor.arrive("RezirevaroMainCity");
    await enterKitchen();
    await visitor.click(KITCHEN, "btn_collectFood");
    await visitor.see("GainRewardCtrl", "btn_sure");
    await visitor.picture("first-dishes");
    expect((await visitor.see("GainRewardCtrl", "list_reward")).text).toContain("蘑菇浓汤");
  } finally {
    await close();
  }
});
