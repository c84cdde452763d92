/*
 * Checks the guard with a shop whose answer stays open until the test rejects it.
 */
import { expect, test } from "vitest";
import { oneAtATime } from "./oneAtATime.ts";

class Shop {
  sold = 0;

  @oneAtATime
  async sell(answer: Promise<void>) {
    this.sold++;
    await answer;
  }
}

test("a second press waits for the answer to the first, even if that is a failure; other screens don't", async () => {
  const [shop, other] = [new Shop(), new Shop()];
  let reject!: (reason: Error) => void;
  const answer = new Promise<void>((_, refuse) => (reject = refuse));
  const first = shop.sell(answer);
  // Returns though the answer is still open; a second run of the method would hang here.
  await shop.sell(answer);
  // Its own rejection is swallowed, or the run would report it as unhandled.
  void other.sell(answer).catch(() => {});
  expect([shop.sold, other.sold]).toEqual([1, 1]);
  reject(new Error("no line"));
  await expect(first).rejects.toThrow("no line");
  await shop.sell(Promise.resolve());
  expect(shop.sold).toBe(2);
});
