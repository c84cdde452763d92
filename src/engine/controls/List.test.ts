/*
 * Checks how a list makes, places, reuses and selects its cells, and how it scrolls under drags,
 * flicks and code. `makeList` puts a list of small numbered cells on the shared stage or into a
 * given parent; `click` and `drag` then send pointer input in stage coordinates. Time passes where
 * a test or `drag` moves the clock, so rolling and springing back can be followed step by step.
 * Expected numbers follow from cells of 50 × 20.
 */
import { expect, test, vi } from "vitest";
import { clock } from "../Clock.ts";
import { input } from "../Input.ts";
import { Node } from "../Node.ts";
import { stage } from "../Stage.ts";
import { List } from "./List.ts";
import { Panel } from "./Panel.ts";

/**
 * Raised by each new cell. Tests that count set it to 0 after `makeList`.
 */
let made = 0;

class Cell extends Node {
  index = -1;
  constructor() {
    super();
    made++;
    this.size(50, 20);
  }
}

/** A list on the stage whose cells are 50 × 20 and remember what they were filled for. */
function makeList(props: Partial<List>, parent: Node = stage) {
  // The props run through the list's setters, which arrange nothing as long as there is no data.
  const list = Object.assign(new List(), props);
  list.itemRender = Cell;
  list.renderHandler = (cell: Cell, index) => {
    cell.index = index;
  };
  // Added last, because a list with both repeats makes sample cells when it wakes and needs the
  // cell class by then.
  return parent.addChild(list);
}

const count = (length: number) => Array.from({ length }, (_, i) => i);

function click(node: Node) {
  const { x, y } = node.toStage(node.width / 2, node.height / 2);
  input.down(x, y);
  input.up(x, y);
}

function drag(x: number, y: number, dx: number, dy: number) {
  input.down(x, y);
  // Five equal moves, 16 apart on the clock, so that the drag has a speed: -30 becomes -6 for each
  // step.
  for (let step = 1; step <= 5; step++) {
    clock.step(16);
    input.move(x + (dx * step) / 5, y + (dy * step) / 5);
  }
  input.up(x + dx, y + dy);
}

test("setting the data makes and fills the first cells inside the call, and tells once", () => {
  const told = vi.fn();
  const list = makeList({ repeatY: 1, spaceX: 10, right: 0, arrayHandler: told });
  list.array = ["a", "b", "c"];
  expect(list.cellAt(0)).toMatchObject({ index: 0, width: 50 });
  expect(told).toHaveBeenCalledOnce();
  // It hugs its cells and keeps to its edge.
  expect([list.width, list.height, list.x]).toEqual([170, 20, 1440 - 170]);
});

test.each([
  ["as many columns as fit", { width: 120 }, 2, 3],
  ["the columns asked for", { repeatX: 3 }, 3, 2],
  ["the rows asked for", { repeatY: 1 }, 5, 1],
  ["one column in a list that scrolls down", { scroll: "y", repeatX: 1, height: 60 }, 1, 5],
  ["columns first in a list that scrolls sideways", { scroll: "x", repeatY: 2, width: 500 }, 3, 2],
] as const)("cells stand in %s", (_, props, columns, rows) => {
  const list = makeList(props as Partial<List>);
  list.array = count(5);
  // Brings the last cell into the window, or `cellAt(4)` would not exist in the list 60 high. The
  // value is cut to the 40 that can be scrolled there.
  list.scrollTo(0, 999);
  const places = new Set(list.cells.map(({ x }) => x));
  expect(places.size).toBe(columns);
  // Sideways lists fill columns first: with two rows, index 4 is at the top of the third column.
  expect(list.cellAt(4).y).toBe(((props as Partial<List>).scroll === "x" ? 4 % rows : rows - 1) * 20);
});

test("columns that leave room stand in the middle if asked to", () => {
  const list = makeList({ width: 140, centred: true });
  list.array = count(3);
  // Two columns take 100 of 140, so 20 stay on the left. The lone third cell keeps to its column.
  expect(list.cells.map(({ x }) => x)).toEqual([20, 70, 20]);
});

test("a scrolling list has cells only for what can be seen, and uses them again", () => {
  const list = makeList({ scroll: "y", repeatX: 1, width: 50, height: 100 });
  made = 0;
  list.array = count(10000);
  // A short step, a far jump, a place beyond the end that is cut to 199900, and back. Five rows
  // fill the window each time.
  for (const at of [40, 5000 * 20, 9999 * 20, 0]) list.scrollValue = at;
  expect(made).toBeLessThanOrEqual(7);
  expect(list.cells.map((cell: Cell) => cell.index)).toEqual([0, 1, 2, 3, 4]);
  expect(list.scrollMax).toBe(10000 * 20 - 100);
  list.scrollToIndex(700);
  expect(list.cells[0].index).toBe(700);
});

test("a list that learns only later to scroll puts its cells in one line", () => {
  const list = makeList({ width: 120 });
  list.array = count(10);
  // Two columns stood here before, with index 2 in the second row.
  list.scroll = "x";
  expect([list.cellAt(2).y, list.scrollMax]).toEqual([0, 10 * 50 - 120]);
});

// A width of 0 makes the list measure at each new array; it must do so on a cell it already has.
test("cells without a width are not made anew for new data", () => {
  class Flat extends Cell {
    constructor() {
      super();
      this.width = 0;
    }
  }
  const list = makeList({ repeatY: 1 });
  list.itemRender = Flat;
  made = 0;
  for (let round = 0; round < 5; round++) list.array = count(3);
  expect(made).toBe(3);
});

test("data that changes while cells are filled is not filled beyond its end", () => {
  const list = makeList({ repeatX: 1 });
  const filled: number[] = [];
  list.renderHandler = (_, index) => {
    filled.push(index);
    if (list.length === 5) list.array = count(2);
  };
  list.array = count(5);
  // Index 0 of the old data, then 0 and 1 of the new. The outer loop stops as soon as it sees
  // other data.
  expect([filled, list.childCount]).toEqual([[0, 0, 1], 2]);
});

test("less data brings the content back into sight", () => {
  const list = makeList({ scroll: "y", repeatX: 1, width: 50, height: 100 });
  list.array = count(100);
  list.scrollValue = list.scrollMax;
  list.array = count(6);
  // Six rows are 120 high, which leaves 20 to scroll in a window of 100.
  expect([list.scrollValue, list.cells.at(-1).index]).toEqual([20, 5]);
});

test("a click selects once, a drag scrolls and selects nothing", () => {
  const select = vi.fn();
  const list = makeList({ scroll: "y", repeatX: 1, width: 50, height: 60, selectEnable: true, selectHandler: select });
  list.array = count(20);
  drag(10, 50, 0, -30);
  expect(list.scrollY).toBeGreaterThan(20);
  expect(select).not.toHaveBeenCalled();
  // The first tap stops what still rolls.
  for (let tap = 0; tap < 3; tap++) click(list.cellAt(2));
  // The second tap selects. The third finds the same index chosen, and the handler stays silent.
  expect(select.mock.calls).toEqual([[2]]);
});

test("a select handler may set the selection itself", () => {
  const list = makeList({ repeatY: 1 });
  const heard: number[] = [];
  list.selectHandler = (index) => {
    heard.push(index);
    list.selectedIndex = -1;
  };
  list.array = count(3);
  list.selectedIndex = 1;
  // The index is stored before the handler runs, so the inner change is heard as well and is the
  // one that stays.
  expect([heard, list.selectedIndex]).toEqual([[1, -1], -1]);
});

test("a flick rolls as far, however many moves the browser tells within a frame", () => {
  const rolled = [1, 4].map((movesPerFrame) => {
    const list = makeList({ scroll: "y", repeatX: 1, width: 50, height: 60 });
    list.array = count(500);
    input.down(10, 50);
    for (let frame = 1; frame <= 3; frame++) {
      clock.step(16);
      // Both ways cover 12 pixels a frame: four moves in the second frame go to 35, 32, 29 and 26,
      // one goes straight to 26.
      for (let i = 1; i <= movesPerFrame; i++) input.move(10, 50 - 12 * (frame - 1 + i / movesPerFrame));
    }
    input.up(10, 14);
    clock.run(3000);
    return Math.round(list.scrollY);
  });
  expect(rolled[1]).toBe(rolled[0]);
  expect(rolled[0]).toBeGreaterThan(100);
});

test("an elastic list comes back from beyond its end", () => {
  const list = makeList({ scroll: "y", repeatX: 1, width: 50, height: 60, elastic: true });
  list.array = count(5);
  drag(10, 10, 0, 45);
  expect(list.scrollY).toBeLessThan(-20);
  clock.run(50);
  // A click on the way back must not leave the content hanging beyond its end.
  click(list);
  clock.run(2000);
  expect(list.scrollY).toBe(0);
  // No time passes to bring the content back, so it has to be in place right at the release.
  clock.paused = true;
  drag(10, 10, 0, 45);
  expect(list.scrollY).toBe(0);
});

test("a sideways list inside a panel leaves it the moves up and down", () => {
  const panel = stage.addChild(new Panel().size(100, 100) as Panel);
  panel.scroll = "y";
  const list = makeList({ scroll: "x", width: 100, height: 20 }, panel);
  list.array = count(10);
  // Gives the panel 200 pixels to scroll.
  panel.addChild(new Node().size(10, 300));
  drag(60, 10, 0, -50);
  expect([list.scrollX, panel.scrollY > 0]).toEqual([0, true]);
  // Puts the list back under the point where the second drag begins.
  panel.scrollTo(0, 0);
  drag(60, 10, -50, 0);
  expect([list.scrollX > 0, panel.scrollY]).toEqual([true, 0]);
});

test("without data only a list with both repeats shows cells, cut off at its own width", () => {
  const lamps = makeList({ repeatX: 10, repeatY: 1, width: 120 });
  const empty = makeList({ repeatX: 10 });
  expect([lamps.childCount, empty.childCount]).toEqual([10, 0]);
  expect(lamps.isOpenAt(130, 5)).toBe(false);
  // An empty array counts as data too and drops the sample cells.
  lamps.array = [];
  expect(lamps.childCount).toBe(0);
});

test("another cell class replaces the cells", () => {
  class Other extends Cell {}
  const list = makeList({ repeatY: 1 });
  list.array = count(3);
  const [old] = list.cells;
  list.itemRender = Other;
  expect(old.destroyed).toBe(true);
  expect(list.cells.every((cell) => cell instanceof Other)).toBe(true);
  expect(list.childCount).toBe(3);
});

test.each([
  ["at its beginning", 0, [-20, 40]],
  ["in its middle", 80, [0, 40]],
  ["at its end", 160, [0, 60]],
])("dots and glows stand out of a list only where it ends: %s", (_, scrolled, seen) => {
  const list = makeList({ repeatX: 1, scroll: "y", height: 40 });
  list.array = count(10);
  list.scrollValue = scrolled;
  // The mask is a unit square, so its scale is its height. It moves with the content, hence the
  // subtraction; 20 is added only at an end that is in sight.
  const { y, scale } = list.mask as Node;
  expect([y - scrolled, y - scrolled + scale.y]).toEqual(seen);
});
