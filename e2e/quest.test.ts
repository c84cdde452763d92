import { expect, test } from "vitest";
import type { Hands, Visitor } from "./openGame.ts";
import { byKeyboard, byTouch, openGame } from "./openGame.ts";

/** Drawn quickly, however busy the machine. */
const SMALL = { width: 480, height: 240 };
const REACH = { x: 130, y: 130 };
/** Who is higher than this can't be reached from below. */
const OVERHEAD = 200;
/** From here the hero jumps onto the planks, and on to those who hover over the meadow. */
const PLANKS = { x: 2350, y: 900 };

/** Fights as anybody would: goes to the nearest foe, strikes, and jumps over what is in the way. */
async function win({ page }: Visitor, hands: Hands) {
  let before = 0;
  for (;;) {
    const { kind, actors = [] } = (await page.evaluate(() => inspect.world())) ?? {};
    if (kind !== "Rezirevaro") return hands.walk(0);
    const hero = actors.find((actor) => actor.kind === "Hero")!.onMap;
    const ways = actors
      .filter((actor) => actor.kind === "Monster" && actor.health! > 0)
      .map(({ onMap }) => ({ x: onMap.x - hero.x, y: onMap.y - hero.y }))
      .sort((a, b) => Math.hypot(a.x, a.y) - Math.hypot(b.x, b.y));
    const [way] = ways;
    if (!way) await hands.walk(0);
    else if (Math.abs(way.x) < REACH.x && Math.abs(way.y) < REACH.y) {
      await hands.walk(0);
      await hands.strike();
    } else if (way.y < -OVERHEAD && hero.y > PLANKS.y) {
      const toPlanks = PLANKS.x - hero.x;
      const isThere = Math.abs(toPlanks) < 60;
      await hands.walk(isThere ? 0 : Math.sign(toPlanks));
      if (isThere || hero.x === before) await hands.jump();
    } else if (way.y > OVERHEAD) {
      // Down over the near edge, to those in the cave.
      await hands.walk(-1);
    } else {
      await hands.walk(Math.sign(way.x));
      if (hero.x === before || way.y < -REACH.y) await hands.jump();
    }
    before = hero.x;
    await page.waitForTimeout(120);
  }
}

test.each(["keyboard", "touch"])(
  "a newcomer follows his quest into his first fight and wins it by %s",
  async (by) => {
    const isPhone = by === "touch";
    const { visitor, close } = await openGame({ ...SMALL, isPhone });
    try {
      await visitor.enterHarbour(by);
      await visitor.pressUntil(
        "ChapterInfoCtrl",
        ["GainRewardCtrl", "btn_sure"],
        ["NpcTaskChatCtrl", "btn_next"],
        ["NpcTaskChatCtrl", "btn_chatNext"],
        ["NpcChatCtrl", "img_chatBg"],
        ["IndexLeftBarCtrl", "img_mainExperContainer"],
      );
      await visitor.click("ChapterInfoCtrl", "btn_challenge");
      await visitor.click("FormationMainCtrl", "btn_enter");
      await visitor.arrive("Rezirevaro");
      await visitor.picture(`fight-by-${by}`);
      await win(visitor, isPhone ? await byTouch(visitor.page) : byKeyboard(visitor.page));
      await visitor.arrive("RezirevaroMainCity");
      await visitor.click("LevelStarChangeCtrl", "btn_sure");
      await visitor.click("GainRewardCtrl", "btn_sure");
      expect((await visitor.see("IndexLeftBarCtrl", "img_mainExperContainer")).text).toContain("(1/1)");
      await visitor.picture(`won-by-${by}`);
    } finally {
      await close();
    }
  },
  300_000,
);
