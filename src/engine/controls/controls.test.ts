/*
 * Drives the controls the way a player would: nodes go onto the shared stage, and `input` gets
 * presses, moves and releases at stage coordinates taken from the nodes themselves. The expected
 * values are plain numbers that follow from the sizes set in each test. Where time matters, the
 * clock is run by hand. What a test changes outside its own nodes, such as the least text size or
 * a spied static method, it sets back itself.
 */
import { expect, test, vi } from "vitest";
import { clock } from "../Clock.ts";
import { startDrag } from "../drag.ts";
import { input } from "../Input.ts";
import { Node } from "../Node.ts";
import { stage } from "../Stage.ts";
import type { Touch } from "../Touch.ts";
import { setLeastSize } from "../text/layoutLegibly.ts";
import { Button } from "./Button.ts";
import { ComboBox } from "./ComboBox.ts";
import { HSlider } from "./HSlider.ts";
import { HtmlText } from "./HtmlText.ts";
import { Label } from "./Label.ts";
import type { List } from "./List.ts";
import { Panel } from "./Panel.ts";
import { Tab } from "./Tab.ts";
import { TextInput } from "./TextInput.ts";
import { VBox } from "./VBox.ts";

const click = (node: Node) => {
  const { x, y } = node.toStage(node.width / 2, node.height / 2);
  input.down(x, y);
  input.up(x, y);
};

/**
 * The middle is worked out once, before the press, because the node may move under the pointer.
 * There is a single move, so a handler that runs for every step runs once.
 */
function drag(node: Node, dx: number, dy: number) {
  const { x, y } = node.toStage(node.width / 2, node.height / 2);
  input.down(x, y);
  input.move(x + dx, y + dy);
  input.up(x + dx, y + dy);
}

// Four signs as wide as the font size: raised from 10 to 15 they take 60, with no least size 40.
// The 0 comes last so that the setting doesn't stay raised for the tests that follow.
test("texts follow a window that grows or shrinks", () => {
  const box = new Node();
  const label = box.addChild(new Label("云海之上"));
  label.fontSize = 10;
  const widths = [15, 0].map((size) => {
    setLeastSize(size);
    Label.layOutAgain(box);
    return label.width;
  });
  expect(widths).toEqual([60, 40]);
});

test("a label is as large as its text at once, and breaks Chinese text before its end marks", () => {
  const label = new Label("云海之上");
  label.fontSize = 20;
  expect(label.width).toBe(80);
  label.wordWrap = true;
  label.width = 60;
  // A width of 60 holds three signs of 20. Filling each line would give two lines, the second
  // beginning with the comma. Instead 了 goes down with it, which makes 风起, 了，走 and 吧: three lines,
  // 78 high.
  label.text = "风起了，走吧";
  // Three signs would fit, but the comma must not begin a line.
  expect(label.height).toBe(Math.ceil(20 * 1.3 * 3));
});

test("markup from outside shows its text and nothing more", () => {
  const text = new HtmlText();
  text.innerHTML =
    "<font color='#ff0000' style='fontSize:30'>云</font>&lt;b&gt;<script>x</script><img onerror=alert(1)>";
  // The one sign in the font tag is 30 wide by itself, so a larger width shows that the escaped
  // text after it counts too.
  expect(text.contentWidth).toBeGreaterThan(30);
  text.plainText = "<b>名字</b>";
  const plain = new Label("<b>名字</b>");
  expect(text.contentWidth).toBe(plain.textWidth);
});

test("a button that is centred pops and comes back, also when it leaves in between", () => {
  const button = stage.addChild(new Button());
  Object.assign(button, { width: 100, height: 40, anchorX: 0.5, anchorY: 0.5, x: 100, y: 100, scaleX: 2 });
  const pressed = vi.spyOn(Button, "onPress");
  // The anchor is the middle, so the point 100, 100 lies in the button at any scale. The pop
  // multiplies the button's own scale, 2 × 1.3 = 2.6, and leaving the stage while still pressed
  // must bring back 2, not 1.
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
  // One call in all: setting the labels, even to fewer of them, doesn't call the handler.
  expect(select.mock.calls).toEqual([[1]]);
});

test("a panel scrolls as far as its content reaches and hides it from presses outside", () => {
  const panel = stage.addChild(new Panel().size(100, 100));
  panel.scroll = "y";
  const inside = panel.addChild(new Node().size(100, 50));
  inside.y = 200;
  const heard = vi.fn();
  inside.on("click", heard);
  // The content ends at 200 + 50 = 250 and the panel shows 100 of it, so 150 is left to scroll.
  // The 999 is held to that, which puts the node at 200 - 150 = 50. Scrolled back to 0, its middle
  // is at 225, below the panel's edge, and the second click isn't heard.
  expect(panel.scrollMax).toBe(150);
  panel.scrollValue = 999;
  expect(inside.toStage(0, 0).y).toBe(50);
  click(inside);
  panel.scrollValue = 0;
  click(inside);
  expect(heard).toHaveBeenCalledOnce();
});

test("a slider tells of every change while it is dragged, and of its release", () => {
  const slider = stage.addChild(new HSlider().size(100, 10)) as HSlider;
  const [changed, released] = [vi.fn(), vi.fn()];
  slider.changeHandler = changed;
  slider.on("release", released);
  slider.value = 10;
  expect(changed).not.toHaveBeenCalled();
  drag(slider, 25, 0);
  // The press in the middle already sets 50, and the move by 25 of 100 makes it 75. The release
  // adds no further change.
  expect(changed.mock.calls).toEqual([[50], [75]]);
  expect(released).toHaveBeenCalledOnce();
});

test("a combo box opens its list over everything and closes it with a choice or a press elsewhere", () => {
  const combo = stage.addChild(new ComboBox().size(100, 30)) as ComboBox;
  const select = vi.fn();
  combo.selectHandler = select;
  combo.labels = "左,右";
  click(combo);
  expect(combo.isOpen).toBe(true);
  // The open list is a child of the stage itself, after the combo box, and not a child of the box.
  const list = stage.childAt(1) as List;
  click(list.cellAt(1));
  expect([combo.isOpen, combo.selectedLabel, combo.label]).toEqual([false, "右", "右"]);
  click(combo);
  input.down(900, 600);
  expect(combo.isOpen).toBe(false);
  expect(select.mock.calls).toEqual([[1]]);
});

test.each([
  ["text", {}, "云迹\n12", "云迹 12"],
  ["digits alone", { type: "number" }, "a1b2", "12"],
  ["no more signs than allowed", { maxChars: 2 }, "😀云迹", "😀云"],
  ["lines", { multiline: true }, "云\n迹", "云\n迹"],
] as const)("a text input takes %s", (_, props, typed, text) => {
  const field = Object.assign(stage.addChild(new TextInput()), props);
  const heard = vi.fn();
  field.on("input", () => heard(field.text));
  field.focus();
  field.typed(typed);
  expect(heard.mock.calls).toEqual([[text]]);
  field.removeFromParent();
  expect(field.isFocused).toBe(false);
});

test("the tabulator leads from one text input to the next", () => {
  const [name, , password] = [new TextInput(), new Node(), new TextInput()].map((node) => stage.addChild(node));
  (name as TextInput).focus();
  // 9 is the key code of the tabulator. The plain node in between is passed over, and from the
  // last input the focus doesn't go round to the first.
  (name as TextInput).keyed(9);
  expect((password as TextInput).isFocused).toBe(true);
  (password as TextInput).keyed(9);
  expect((password as TextInput).isFocused).toBe(true);
});

test("a carried node follows the pointer, which reaches nothing else until it is put down", () => {
  const box = stage.addChild(new Node().pos(10, 0));
  box.scale.set(2);
  const [card, other] = [new Node(), new Node()].map((node) => box.addChild(node.size(20, 20)));
  other.x = 100;
  const log: string[] = [];
  card.on("down", (touch: Touch) => startDrag(card, touch));
  other.on("move", () => log.push("other"));
  card.on("dragMove", () => log.push("move"));
  card.on("dragEnd", () => log.push("end"));
  drag(card, 220, 40);
  // The pointer's way is in stage units and the box is scaled by 2, so 220 and 40 become 110 and
  // 20 in the box.
  expect([card.x, card.y]).toEqual([110, 20]);
  expect(log).toEqual(["move", "end"]);
  // In the box this is the point 105, 5: inside `other`, which begins at 100, 0, and clear of the
  // card, which now begins at 110, 20.
  input.move(220, 10);
  expect(log.at(-1)).toBe("other");
});

test("a stack closes the gap of a child that goes, hides or shrinks", () => {
  const column = new VBox();
  column.space = 5;
  const [first, second, third] = [0, 1, 2].map(() => column.addChild(new Node().size(10, 20)));
  // 20 + 5 + 20 + 5 = 50. Later the hidden child takes neither its height nor its gap, which
  // leaves 10 + 5 = 15.
  expect(third.y).toBe(50);
  first.height = 10;
  second.visible = false;
  expect(third.y).toBe(15);
  first.destroy();
  expect(third.y).toBe(0);
});
