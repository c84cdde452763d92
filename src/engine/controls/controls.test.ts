import { beforeEach, expect, test, vi } from "vitest";
import { clock } from "../Clock.ts";
import { input } from "../Input.ts";
import { Node } from "../Node.ts";
import { stage } from "../Stage.ts";
import { Button } from "./Button.ts";
import { Dialog, dialogs } from "./Dialog.ts";
import { HtmlText } from "./HtmlText.ts";
import { Label } from "./Label.ts";
import { List } from "./List.ts";
import { Panel } from "./Panel.ts";
import { Tab } from "./Tab.ts";

const click = (node: Node) => {
  const { x, y } = node.toStage(node.width / 2, node.height / 2);
  input.down(x, y);
  input.up(x, y);
};

test("a label is as large as its text at once, and breaks Chinese text before its end marks", () => {
  const label = new Label("云海之上");
  label.fontSize = 20;
  expect(label.width).toBe(80);
  label.wordWrap = true;
  label.width = 60;
  label.text = "风起了，走吧";
  // Three signs would fit, but the comma must not begin a line.
  expect(label.height).toBe(Math.ceil(20 * 1.3 * 3));
});

test("markup from outside shows its text and nothing more", () => {
  const text = new HtmlText();
  text.innerHTML =
    "<font color='#ff0000' style='fontSize:30'>云</font>&lt;b&gt;<script>x</script><img onerror=alert(1)>";
  expect(text.contentWidth).toBeGreaterThan(30);
  text.plainText = "<b>名字</b>";
  const plain = new Label("<b>名字</b>");
  expect(text.contentWidth).toBe(plain.textWidth);
});

class Cell extends Node {
  index = -1;
  constructor() {
    super();
    this.size(50, 20);
  }
}

function makeList(props: Partial<List>) {
  const list = stage.addChild(new List());
  Object.assign(list, props);
  list.itemRender = Cell;
  list.renderHandler = (cell: Cell, index) => {
    cell.index = index;
  };
  return list;
}

test("setting the data makes and fills the first cells inside the call", () => {
  const list = makeList({ repeatY: 1, spaceX: 10 });
  list.array = ["a", "b", "c"];
  expect(list.cellAt(0)).toMatchObject({ index: 0, width: 50 });
  expect([list.width, list.height]).toEqual([170, 20]);
});

test("a scrolling list reuses the cells that have left the window", () => {
  const list = makeList({ scroll: "y", repeatX: 1, width: 50, height: 100 });
  list.array = Array.from({ length: 1000 }, (_, i) => i);
  const before = new Set(list.cells);
  list.scrollValue = 500 * 20;
  expect(list.cells.some((cell: Cell) => cell.index === 500)).toBe(true);
  expect(list.cells.length).toBeLessThan(9);
  expect(list.cells.filter((cell) => !before.has(cell)).length).toBeLessThanOrEqual(2);
  expect(list.scrollMax).toBe(1000 * 20 - 100);
});

test("a click selects once, a drag scrolls and selects nothing", () => {
  const select = vi.fn();
  const list = makeList({ scroll: "y", repeatX: 1, width: 50, height: 60, selectEnable: true, selectHandler: select });
  list.array = [1, 2, 3, 4, 5, 6];
  input.down(10, 50);
  input.move(10, 20);
  input.up(10, 20);
  expect(list.scrollY).toBeGreaterThan(0);
  expect(select).not.toHaveBeenCalled();
  list.scrollTo(0, 0);
  click(list.cellAt(1));
  click(list.cellAt(1));
  expect(select.mock.calls).toEqual([[1]]);
});

test("a button that is centred pops and comes back, also when it leaves in between", () => {
  const button = stage.addChild(new Button());
  Object.assign(button, { width: 100, height: 40, anchorX: 0.5, anchorY: 0.5, x: 100, y: 100, scaleX: 2 });
  const pressed = vi.spyOn(Button, "onPress");
  input.down(100, 100);
  clock.run(200);
  expect(button.scaleX).toBeCloseTo(2.6);
  button.removeFromParent();
  expect(button.scaleX).toBe(2);
  expect(pressed).toHaveBeenCalledWith(button);
  pressed.mockRestore();
});

test("a gray button takes taps, a disabled one doesn't", () => {
  const button = stage.addChild(new Button().size(50, 50));
  const heard = vi.fn();
  button.on("click", heard);
  button.gray = true;
  click(button);
  button.disabled = true;
  click(button);
  expect(heard).toHaveBeenCalledOnce();
});

test("tabs select one of their items, from the scene or from labels", () => {
  const tab = stage.addChild(new Tab());
  const select = vi.fn();
  tab.selectHandler = select;
  Object.assign(tab, { space: 10 });
  tab.labels = "背包,技能,宠物";
  for (const item of tab.items) item.size(80, 40);
  tab.labels = "背包,技能";
  click(tab.items[1]);
  expect([tab.selectedIndex, tab.items.map((item) => item.selected)]).toEqual([1, [false, true]]);
  expect(select.mock.calls).toEqual([[1]]);
});

test("a panel scrolls as far as its content reaches and hides it from presses outside", () => {
  const panel = stage.addChild(new Panel().size(100, 100));
  panel.scroll = "y";
  const inside = panel.addChild(new Node().size(100, 50));
  inside.y = 200;
  const heard = vi.fn();
  inside.on("click", heard);
  expect(panel.scrollMax).toBe(150);
  panel.scrollValue = 999;
  expect(inside.toStage(0, 0).y).toBe(50);
  click(inside);
  panel.scrollValue = 0;
  click(inside);
  expect(heard).toHaveBeenCalledOnce();
});

beforeEach(() => () => dialogs.closeAll());

test("a dialog tells of its end once, after it has left, and a second close does nothing", () => {
  const dialog = new Dialog().size(200, 100) as Dialog;
  const log: boolean[] = [];
  dialog.closeHandler = () => {
    log.push(dialog.displayed);
    dialog.close();
  };
  dialog.popup();
  expect(dialog.toStage(100, 50)).toMatchObject({ x: 720, y: 360 });
  dialog.close();
  dialog.close();
  clock.run(500);
  expect(log).toEqual([false]);
  expect(stage.childCount).toBe(0);
});
