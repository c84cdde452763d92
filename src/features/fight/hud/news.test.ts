/*
 * Drives ComboCounter and DropNews against CombatUI views built directly, without opening a
 * screen. Each view comes from makeView, which collects it so that it is destroyed after the test.
 * The counter and the news are reset or destroyed by the tests themselves.
 */
import { afterEach, expect, test } from "vitest";
import { GG } from "../../../common/GameGlobal.ts";
import { CurrencyType } from "../../../model/item/CurrencyType.ts";
import { CombatUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { Game } from "../../testing/game.ts";
import { ComboCounter } from "./ComboCounter.ts";
import { DropNews } from "./DropNews.ts";

new Game();

const views: CombatUI[] = [];
const makeView = () => {
  const view = new CombatUI();
  views.push(view);
  return view;
};
afterEach(() => {
  // splice(0) empties the shared list while handing out its views, so the next test does not
  // destroy them again.
  for (const view of views.splice(0)) view.destroy();
});

test("what a long combo gives lasts until the next one begins", () => {
  const given: number[] = [];
  const hero = { stat: { mod: (_stat: number, _kind: number, amount: number) => given.push(amount) } };
  const combo = new ComboCounter(makeView(), () => [hero as never]);
  const [[least, bonus]] = Object.entries(GG.Setting.ACTOR_COMBO_RAGE_RECOVER);
  // One below the least combo gives nothing, the least gives its bonus, and falling back to 0
  // takes nothing away. The bonus is taken back by a negative amount at the next show(1).
  for (const count of [Number(least) - 1, Number(least), 0]) combo.show(count);
  expect(given).toEqual([bonus]);
  combo.show(1);
  expect(given).toEqual([bonus, -bonus]);
  combo.reset();
});

test("of a great haul only the last things are told", () => {
  const view = makeView();
  const news = new DropNews(view);
  const coins = (...numbers: number[]) => news.tell(numbers.map((num) => ({ cid: CurrencyType.Money, num })));
  const told = () => [...view.rich_htmlInfo.innerHTML.matchAll(/x(\d+)/g)].map(([, num]) => Number(num));
  coins(1, 2);
  coins(3);
  expect(told()).toEqual([1, 2, 3]);
  coins(11, 12, 13, 14, 15, 16, 17);
  // Ten things have been told by now and six remain, so 11 is gone although it came in the same
  // call as 12.
  expect(told()).toEqual([12, 13, 14, 15, 16, 17]);
  news.destroy();
});
