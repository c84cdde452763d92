/*
 * Tests the item cell, the heroes' strip and the list with cells that can be carried, on the real
 * stage and without a renderer of their own. Input is played by emitting events on nodes, and time
 * passes by clock.run. One mock, heard, listens to three global events; it is emptied and hooked
 * up before each test and unhooked after it.
 */
import { beforeAll, beforeEach, describe, expect, test, vi } from "vitest";
import { DB } from "../config/DB.ts";
import { clock } from "../engine/Clock.ts";
import { Box } from "../engine/controls/Box.ts";
import type { Image } from "../engine/controls/Image.ts";
import type { Label } from "../engine/controls/Label.ts";
import { Node } from "../engine/Node.ts";
import { stage } from "../engine/Stage.ts";
import { loadScenePack } from "../engine/scene/scenePack.ts";
import "../engine/controls/kinds.ts";
import { E } from "../common/E.ts";
import { Evt } from "../common/Evt.ts";
import { UI } from "../common/names/UI.ts";
import { ItemType } from "../model/item/ItemType.ts";
import { heroTables, newPlayer } from "../model/testing/heroTables.ts";
import { installTables } from "../model/testing/tables.ts";
import { HeroSelect } from "./hero/HeroSelect.ts";
import { IconView } from "./icon/IconView.ts";
import { CtrlList } from "./list/CtrlList.ts";
import { TipEm } from "./tip/TipEm.ts";

const { Em } = UI.Icon;
const heard = vi.fn();
/**
 * The mock is both listener and handler, and E.off below needs the same pair to find it.
 */
const hear = (event: string) => E.on(event, heard, heard);

beforeAll(() => loadScenePack());
beforeEach(() => {
  heard.mockClear();
  const events = [Evt.UI_TIP_SHOW, Evt.UI_HEROSELECT_INDEX, Evt.TIP_NOTICE];
  events.forEach(hear);
  // Vitest runs a function that beforeEach returns after the test, so no listener lasts into the
  // next one.
  return () => {
    for (const event of events) E.off(event, heard, heard);
  };
});

describe("an item cell", () => {
  const rows: Record<number, object> = {
    1: { id: 1, icon: "gear", name: "齿轮", type: ItemType.Material, quality: 0 },
    2: { id: 2, icon: "sword", name: "短剑", type: ItemType.Equip, quality: 3 },
  };
  // Puts a fresh cell on the stage and hands the arguments to setData unchanged.
  const fill = (...data: Parameters<IconView["control"]["setData"]>) => {
    const view = stage.addChild(new IconView());
    view.control.setData(...data);
    return view;
  };

  beforeEach(() => {
    const { ItemJson } = DB;
    // The item table is replaced by two rows, and any other id gives undefined. The returned
    // function puts the real table back.
    Object.assign(DB, { ItemJson: { get: (id: number) => rows[id] } });
    return () => Object.assign(DB, { ItemJson });
  });

  test.each<[string, Parameters<IconView["control"]["setData"]>, string | undefined]>([
    ["no number for none", [Em.Item, 1, 0], undefined],
    ["short numbers", [Em.Item, 1, 12_345], "1.2万"],
    ["what is there of what is needed", [Em.Item, 1, 5, undefined, 1, 0], "0/5"],
    ["the number alone for other kinds", [Em.Equip, 2, 5, undefined, 1, 0], "5"],
  ])("shows %s", (_, data, text) => {
    const { label_count, img_countBg } = fill(...data);
    // A hidden count yields false instead of its text, which is what an expected undefined is
    // turned into. The background has to be visible exactly when the count is.
    expect([label_count.visible && label_count.text, img_countBg.visible]).toEqual([text ?? false, !!text]);
  });

  test("keeps the letters of its count where it is shown smaller", () => {
    const view = stage.addChild(new IconView());
    view.scale.set(0.75);
    view.control.setData(Em.Item, 1, 5);
    const { fontSize, y, height } = view.label_count;
    // At scale 0.75 a font of 24 has to become 32, since 32 * 0.75 = 24. The lower edge of the
    // label must still meet that of the cell.
    expect([fontSize * 0.75, y + height]).toEqual([fill(Em.Item, 1, 5).label_count.fontSize, view.height]);
  });

  test("knows gear by its row, frames what has no quality as plain, and opens the panel that fits", () => {
    // Row 1 has quality 0 and yet gets the frame of quality 1.
    expect(fill(Em.Item, 1).img_qualityBg.skin).toContain("item_quality1");
    // Asked for as Em.Item, but its row is of type Equip, so the click has to open the equipment
    // panel. The event carries nothing but the stop method.
    fill(Em.Item, 2).img_qualityBg.emit("click", { stop() {} } as never);
    expect(heard).toHaveBeenCalledWith(TipEm.EquipTip, [[{ cid: 2 }]], 1, undefined);
  });

  test("is empty again for an id that nobody knows", () => {
    const complain = vi.spyOn(console, "error").mockImplementation(() => {});
    const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
    // Filled with a known id first, so that there is an icon and a count to be taken away again.
    const view = fill(Em.Item, 2, 5);
    view.control.setData(Em.Item, 99, 5);
    expect([view.img_icon.visible, view.label_count.visible]).toEqual([false, false]);
    // The logged error must name the id that was not found.
    expect(complain.mock.calls[0][0]).toContain("99");
    complain.mockRestore();
    warn.mockRestore();
  });
});

test("the heroes' strip begins where it is told, follows others, and asks for heroes that have come", () => {
  const remove = installTables({ ...heroTables, heroVocation: heroTables.heroVocation });
  const player = newPlayer();
  player.hero.addHero(2, 1, 0);
  // Stays off the stage throughout. The exact lists of calls below would show it if it answered as
  // well.
  const unseen = new HeroSelect();
  const strip = new HeroSelect();
  for (const slot of [1, 2, 3]) {
    for (const part of ["img_hero", "lab_hero", "img_add"]) {
      // A plain Box stands in for the label, with the text fields added by hand. The strip's parts
      // go by names such as img_hero1.
      const node = part === "lab_hero" ? Object.assign(new Box(), { text: "", textWidth: 9 }) : new Box();
      strip.addChild(Object.assign(node, { name: `${part}${slot}` }));
    }
  }
  // The index is set before the strip is on the stage, and has to be kept until then.
  E.event(UI.Evt.SET_HEROSELECT_INDEX, strip, [1]);
  stage.addChild(strip);
  const chosen = () => E.get(Evt.UI_GET_HEROSELECT_INDEX, strip);
  expect([chosen(), heard.mock.calls]).toEqual([1, [[1]]]);

  const head = (slot: number) => strip.childByName<Image & Label>(`img_hero${slot}`)!;
  head(1).emit("click" as never);
  head(1).emit("click" as never);
  head(3).emit("click" as never);
  // Slots count from 1 and indexes from 0, so the first head is index 0. Its second click tells
  // nothing new, and the third head answers "unOpen" and leaves the choice at 0. The slice leaves
  // out the call checked above.
  expect([chosen(), heard.mock.calls.slice(1)]).toEqual([0, [[0], ["unOpen"]]]);
  unseen.destroy();
  remove();
});

describe("a list whose cells can be carried", () => {
  class Cell extends Node {
    constructor() {
      super();
      this.size(50, 50);
    }
  }
  // Cells are 50 high and the extra 10 lands inside one: row 2 gives y 110, between 100 and 150.
  const at = (row: number) => ({ stageX: 10, stageY: row * 50 + 10 });
  let list: CtrlList;
  const told: unknown[] = [];

  beforeEach(() => {
    told.length = 0;
    // Three values in five places leave rows 3 and 4 empty, which the cases below use as targets
    // and as a false start.
    list = Object.assign(new CtrlList(), { width: 50, height: 500, itemRender: Cell, ctrlUsedData: true });
    stage.addChild(list);
    list.usedData = ["a", "b", "c"];
    list.showNum = 5;
    for (const event of [Evt.UI_LIST_SWAP, Evt.UI_LIST_PUTDOWN])
      list.on(event, (...rows: number[]) => told.push([event, ...rows]));
  });

  // Presses on one row, holds, and lets go over another. The release is told to the list first and
  // then to the stage, which gets the place. The default of 310 ms is long enough to pick up a
  // cell; the 100 ms of one case is not.
  const carry = (from: number, to: number, heldMs = 310) => {
    list.emit("down", at(from) as never);
    clock.run(heldMs);
    list.emit("up", { type: "up" } as never);
    stage.emit("up", at(to) as never);
  };

  // A swap changes the data, from "abc" to "cba" for rows 0 and 2. Putting down on an empty place
  // reports just the row it came from and leaves the order as it was.
  test.each<[string, [number, number, number?], unknown[], string]>([
    ["onto another cell they change places", [0, 2], [[Evt.UI_LIST_SWAP, 0, 2]], "cba"],
    ["onto an empty place they are put down", [1, 4], [[Evt.UI_LIST_PUTDOWN, 1]], "abc"],
    ["onto themselves nothing happens", [1, 1], [], "abc"],
    ["after a short press nothing happens", [0, 2, 100], [], "abc"],
    ["an empty place can't be picked", [3, 0], [], "abc"],
  ])("%s", (_, [from, to, heldMs], events, rows) => {
    carry(from, to, heldMs);
    expect([told, list.usedData.join("")]).toEqual([events, rows]);
  });

  test("a list that goes away lets go", () => {
    // Destroyed while pressed, before the hold is long enough. Neither the 400 ms that follow nor
    // the release on the stage may report anything.
    list.emit("down", at(0) as never);
    list.destroy();
    clock.run(400);
    stage.emit("up", at(2) as never);
    expect(told).toEqual([]);
  });
});
