/*
 * Drives the hero portrait through its control and the engine's clock, and reads the results from
 * the view. Every test gets a new view in the style for other heroes and a table of five buffs
 * that last 1000 ms each. Time passes only in steps made by hand, so the remaining durations can
 * be compared exactly.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { E } from "../../../common/E.ts";
import { Role } from "../../../common/names/Role.ts";
import { clock } from "../../../engine/Clock.ts";
import { stage } from "../../../engine/Stage.ts";
import { useRows } from "../../../world/testing/rows.ts";
import { Game } from "../../testing/game.ts";
import { HandCtrlMgr } from "../hands/HandCtrlMgr.ts";
import { BuffItemStyle, HeroBuffItemView } from "./HeroBuffItemView.ts";

const game = new Game();
let view: HeroBuffItemView;

beforeEach(() => {
  const undo = useRows({ buff: [1, 2, 3, 4, 5].map((id) => ({ id, buffIcon: `${id}`, buffTime: 1000 })) });
  view = stage.addChild(new HeroBuffItemView());
  view.control.initUI(BuffItemStyle.other);
  // Vitest runs the returned function after each test, so neither the view nor the rows nor the
  // spies reach the next one.
  return () => {
    view.destroy();
    undo();
    vi.restoreAllMocks();
  };
});
const run = (ms: number) => {
  // Frames of 20 ms, since the portrait counts down once a frame by the clock's delta.
  for (let at = 0; at < ms; at += 20) clock.step(20);
};

test("three buffs are shown and run out; those who wait lose no time", () => {
  // Buff 2 has only 100 ms left and will make room for one that waits.
  const buffIds = new Map([1, 2, 3, 4, 5].map((id) => [id, id === 2 ? 100 : 1000]));
  const shown = () =>
    view.img_otherBuffStyle.children
      .filter(({ visible }) => visible)
      .map((cell) => (cell as any).childByName("img_buff").skin.match(/(\d)\.png/)[1]);
  view.control.setData({ uid: 1, curHp: 1, buffIds });
  run(60);
  // Three frames take 60 ms from buff 1, while buff 4 has no cell and keeps its 1000. The oldest
  // buff stands last.
  expect([shown(), buffIds.get(1), buffIds.get(4)]).toEqual([["3", "2", "1"], 940, 1000]);
  run(60);
  // Buff 2 reaches 0 in the fifth frame and is removed, so in the sixth buff 4 moves up. Buff 5
  // still waits.
  expect([shown(), [...buffIds.keys()]]).toEqual([
    ["4", "3", "1"],
    [1, 3, 4, 5],
  ]);
});

test("a tap leads the hero, but not the fallen, and not just after he has taken the place of another", () => {
  const lead = vi.spyOn(HandCtrlMgr.inst, "setHandlerHeroIndex").mockReturnValue(undefined as never);
  const tap = () => view.emit("click", {} as never);
  const hero = (uid: number, curHp = 1) => ({ uid, curHp, buffIds: new Map() });
  view.control.setData(hero(1, 0));
  tap();
  view.control.setData(hero(1));
  tap();
  view.control.setData(hero(2));
  tap();
  // The fallen hero's tap does nothing, the second leads hero 1, and the third falls into the wait
  // of 5000 ms and gives one notice instead.
  expect([lead.mock.calls, game.told.mock.calls.length]).toEqual([[[1]], 1]);
  // Longer than the wait, so the next tap leads hero 2.
  run(5100);
  tap();
  expect(lead.mock.calls).toEqual([[1], [2]]);
});

test("the portrait tells health and level", () => {
  const { hero } = game.player;
  view.control.setData({ uid: 1, curHp: 1, buffIds: new Map() });
  hero.getHero(1)!.level = 7;
  // The level is changed first, because the handler reads it anew and takes only the `uid` from
  // the event.
  E.eventParam(Role.Evt.HERO_LEVEL_UP_UPDATE, undefined, Role.LevelUpType.LevelUp, 1);
  expect(view.lab_level.text).toBe("Lv.7");
  const ring = (health: number) => {
    view.control.setHeroHpPro(health, 100);
    return [view.img_hp.skin.match(/hp_(\w+)/)?.[1], view.box_containter.gray];
  };
  // 70 still counts as green and 69 no longer does; 29 lies just under the bound of 30 for yellow.
  // At 0 there is no ring and the portrait turns gray.
  expect([70, 69, 29, 0].map(ring)).toEqual([
    ["green", false],
    ["yellow", false],
    ["red", false],
    [undefined, true],
  ]);
});
