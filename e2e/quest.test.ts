/*
 * Plays a newcomer's first quest twice at the same time, by keys and by touch. Each run starts a
 * game of its own, so the two share no players. The test itself fights only until one foe is gone,
 * then leaves the hero to himself and checks the rewards at home.
 */
import { expect, test } from "vitest";
import type { Visitor } from "./openGame.ts";
import { byKeyboard, byTouch, openGame } from "./openGame.ts";

/** Drawn quickly, however busy the machine. */
const SMALL = { width: 480, height: 240 };
/** The hero goes on by himself until he is home. A fight that is drawn seldom takes its time. */
const rest = ({ page }: Visitor) =>
  page.waitForFunction(
    () => {
      const { HandCtrlMgr } = globalThis as any;
      // This runs again and again until the harbour is there, so the flag is cleared anew whenever
      // it has come back during the fight.
      if (inspect.world()?.kind === "Rezirevaro" && HandCtrlMgr.isCanHandler) HandCtrlMgr.isCanHandler = false;
      return inspect.world()?.kind === "RezirevaroMainCity";
    },
    undefined,
    { timeout: 0 },
  );

test.concurrent.each(["keyboard", "touch"])(
  "a newcomer follows his quest into his first fight, strikes by %s, and comes home as its winner",
  async (by) => {
    const isPhone = by === "touch";
    const { visitor, close } = await openGame({ ...SMALL, isPhone });
    try {
      await visitor.enterHarbour(by);
      await visitor.followQuestIntoFight();
      await visitor.picture(`fight-by-${by}`);
      const hands = isPhone ? await byTouch(visitor.page) : byKeyboard(visitor.page);
      const { length } = await visitor.foes();
      // Ends once fewer foes stand than at the start: of three, one has to fall.
      await visitor.seekFoes(hands, async (foes) => foes.length < length, hands.strike);
      await rest(visitor);
      await visitor.arrive("RezirevaroMainCity");
      await visitor.click("LevelStarChangeCtrl", "btn_sure");
      await visitor.click("GainRewardCtrl", "btn_sure");
      expect((await visitor.see("IndexLeftBarCtrl", "img_mainExperContainer")).text).toContain("(1/1)");
      await visitor.picture(`won-by-${by}`);
    } finally {
      await close();
    }
  },
);
