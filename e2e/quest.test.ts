import { expect, test } from "vitest";
import type { Hands, Visitor } from "./openGame.ts";
import { byKeyboard, byTouch, openGame } from "./openGame.ts";

/** Drawn quickly, however busy the machine. */
const SMALL = { width: 480, height: 240 };
const REACH = { x: 130, y: 130 };

/** Goes to the nearest foe, jumps over what is in the way, and strikes until somebody has fallen. */
async function fellOne({ page }: Visitor, hands: Hands) {
  const look = async () => {
    const { actors } = (await page.evaluate(() => inspect.world()))!;
    return {
      hero: actors.find(({ kind }) => kind === "Hero")!.onMap,
      foes: actors.filter(({ kind, health }) => kind === "Monster" && health! > 0),
    };
  };
  const { length } = (await look()).foes;
  let before = 0;
  for (;;) {
    const { hero, foes } = await look();
    if (foes.length < length) return hands.walk(0);
    const ways = foes.map(({ onMap }) => ({ x: onMap.x - hero.x, y: onMap.y - hero.y }));
    const [way] = ways.sort((a, b) => Math.hypot(a.x, a.y) - Math.hypot(b.x, b.y));
    if (Math.abs(way.x) < REACH.x && Math.abs(way.y) < REACH.y) {
      await hands.walk(0);
      await hands.strike();
    } else {
      await hands.walk(Math.sign(way.x));
      if (hero.x === before || way.y < -REACH.y) await hands.jump();
    }
    before = hero.x;
    await page.waitForTimeout(120);
  }
}

/** The hero goes on by himself until he is home. */
const rest = ({ page }: Visitor) =>
  page.waitForFunction(() => {
    const { HandCtrlMgr } = globalThis as any;
    if (inspect.world()?.kind === "Rezirevaro" && HandCtrlMgr.isCanHandler) HandCtrlMgr.isCanHandler = false;
    return inspect.world()?.kind === "RezirevaroMainCity";
  });

test.each(["keyboard", "touch"])(
  "a newcomer follows his quest into his first fight, strikes by %s, and comes home as its winner",
  async (by) => {
    const isPhone = by === "touch";
    const { visitor, close } = await openGame({ ...SMALL, isPhone });
    try {
      await visitor.enterHarbour(by);
      await visitor.followQuestIntoFight();
      await visitor.picture(`fight-by-${by}`);
      await fellOne(visitor, isPhone ? await byTouch(visitor.page) : byKeyboard(visitor.page));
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
  300_000,
);
