import { afterAll, beforeAll, expect, test } from "vitest";
import { seededRandom } from "../src/common/random.ts";
import type { Visitor } from "./openGame.ts";
import { openGame } from "./openGame.ts";

/** Half a minute finds what breaks at once, ten minutes what grows: `MINUTES=10 npm test -- e2e/wander`. */
const ROUNDS = Math.max(1, Number(process.env.MINUTES ?? 0.5) * 2);
const ROUND_MS = 15_000;
const SEED = Number(process.env.SEED ?? 1);

const KEYS = ["a", "d", "w", "s", "j", "k", "l", "u", "i", "o", "e", "Space", "Escape"];

let visitor: Visitor;
let close: () => Promise<void>;

beforeAll(async () => {
  // Small pictures are drawn quickly, so that more is pressed.
  ({ visitor, close } = await openGame({ width: 480, height: 240 }));
});
afterAll(() => close?.());

const random = seededRandom(SEED);
const pick = <T>(list: readonly T[]): T => list[Math.floor(random() * list.length)];

/** Presses, taps and drags as they come to mind. */
async function play(ms: number) {
  const { mouse, keyboard } = visitor.page;
  const { width, height } = visitor.page.viewportSize()!;
  const place = () => [random() * width, random() * height] as const;
  const end = Date.now() + ms;
  while (Date.now() < end) {
    const wish = random();
    if (wish < 0.5) await keyboard.press(pick(KEYS), { delay: random() * 300 });
    else if (wish < 0.9) await mouse.click(...place(), { delay: 20 });
    else {
      await mouse.move(...place());
      await mouse.down();
      await mouse.move(...place(), { steps: 4 });
      await mouse.up();
    }
  }
}

/** Whatever was opened, there is a way back into the game. */
async function comeBack(chapter?: number) {
  const { page } = visitor;
  const isOut = await page.evaluate(() => !inspect.world());
  if (isOut) {
    await visitor.visit("user=小云");
    await visitor.enter();
    await visitor.arrive("RezirevaroMainCity");
  }
  await page.evaluate((chapter) => {
    const { WorldMgr, chapterJump, uiCtrl } = globalThis as any;
    // Nothing moves in a pause.
    uiCtrl.close("PauseCtrl");
    if (chapter) chapterJump(chapter);
    else WorldMgr.switchToMainCity();
  }, chapter);
  await visitor.arrive(chapter ? "Rezirevaro" : "RezirevaroMainCity");
}

/** What the page keeps once it has tidied up. */
async function measure() {
  const session = await visitor.page.context().newCDPSession(visitor.page);
  await session.send("HeapProfiler.collectGarbage");
  const { usedSize } = await session.send("Runtime.getHeapUsage");
  await session.detach();
  return { heap: usedSize / 2 ** 20, nodes: await visitor.page.evaluate(() => inspect.nodes()) };
}

test(
  "whatever a player presses, nothing breaks, freezes or grows",
  async () => {
    const failures: string[] = [];
    visitor.page.on("pageerror", (error) => failures.push(error.stack ?? String(error)));
    visitor.page.on("console", (message) => message.type() === "error" && failures.push(message.text()));
    await visitor.visit("user=小云");
    await visitor.enter();
    await visitor.arrive("RezirevaroMainCity");

    const kept: { heap: number; nodes: number }[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      await play(ROUND_MS);
      await comeBack(1);
      await play(ROUND_MS);
      await comeBack();
      kept.push(await measure());
      console.log(`round ${round + 1}:`, kept.at(-1));
      expect(failures).toEqual([]);
    }
    // The first rounds still meet screens for the first time.
    const [before, after] = [kept[Math.floor(ROUNDS / 2)], kept.at(-1)!];
    expect(after.heap).toBeLessThan(before.heap * 1.2);
    expect(after.nodes).toBeLessThan(before.nodes * 1.2);
  },
  ROUNDS * 2 * ROUND_MS * 3 + 120_000,
);
