/*
 * Builds small scenes from plain records and checks what a `View` makes of them: members, nested
 * scenes, parts built late, masks, list cells, faulty records and timelines. `node` writes a
 * record with a fresh number, and `build` puts such records under a root of 200 by 100 and returns
 * the finished view. The counter, the registered classes, the loader, the stage and the clock are
 * shared by the tests, so what one leaves there is met by the next.
 */
import { expect, test, vi } from "vitest";
import { registerClass } from "../ClassRegistry.ts";
import { clock } from "../Clock.ts";
import { Component } from "../Component.ts";
import { loader } from "../Loader.ts";
import type { Node } from "../Node.ts";
import { stage } from "../Stage.ts";
import type { SceneFile, SceneNode } from "../scene/SceneFile.ts";
import type { Timeline } from "../scene/Timeline.ts";
import type { Button } from "./Button.ts";
import type { HSlider } from "./HSlider.ts";
import { Label } from "./Label.ts";
import type { List } from "./List.ts";
import type { Tab } from "./Tab.ts";
import { View } from "./View.ts";
import "./kinds.ts";

let id = 0;
/**
 * Children are arguments and so get their numbers before their parent: with the counter at 0, a
 * Box around one Label makes the label 1 and the box 2. Timelines find their targets by these
 * numbers.
 */
const node = (type: string, props: SceneNode["props"] = {}, ...child: SceneNode[]): SceneNode => ({
  type,
  props,
  compId: ++id,
  child,
});

/** The view of a scene with these nodes. */
function build<T = Record<string, Node>>(child: SceneNode[], more: Partial<SceneFile> = {}): View & T {
  class Built extends View {
    protected override createChildren() {
      // `more` is spread last, so that its fields, such as `animations`, win over those of the
      // root record.
      this.createView({ ...node("View", { width: 200, height: 100 }, ...child), ...more });
    }
  }
  // The cast is a mere promise to the compiler: members named by `var` exist only once the scene
  // has been built.
  return new Built() as View & T;
}

test("nodes with a var are members, those with a name are found among direct children", () => {
  const view = build([
    node("Box", { var: "box", name: "hero" }, node("Label", { var: "btn0", name: "hero", text: "云" })),
  ]);
  expect(view.node("btn0")).toBe(view.btn0);
  expect(view.node("btn1")).toBeUndefined();
  // Box and label are both called "hero". The view finds the box and not the label inside it,
  // which only the box itself finds.
  expect(view.childByName("hero")).toBe(view.box);
  expect(view.box.childByName("hero")).toBe(view.btn0);
});

test("a nested scene builds itself first, then takes the record's own children and props", () => {
  class Cell extends View {
    inner: Node;
    protected override createChildren() {
      // The root names the very class that is building it. Were another Cell made for that,
      // building would never end.
      this.createView(node("View", { width: 50, height: 50, runtime: "test/Cell" }, node("Image", { var: "inner" })));
    }
  }
  registerClass("test/Cell", Cell);
  const { cell, extra } = build<{ cell: Cell; extra: Node }>([
    node("Cell", { runtime: "test/Cell", var: "cell", x: 5, redEnum: 7 }, node("Image", { var: "extra" })),
  ]);
  expect(cell).toBeInstanceOf(Cell);
  // `inner` comes from the cell's own scene and `extra` from the outer record, which is why it is
  // a member of the outer view although it lies in the cell.
  expect([cell.childAt(0), cell.childAt(1)]).toEqual([cell.inner, extra]);
  expect(cell).toMatchObject({ x: 5, width: 50, redEnum: 7 });
});

test("hidden parts are built when somebody asks for them, and lie where the scene has them", () => {
  const hidden = (name: string, ...child: SceneNode[]) => node("Box", { var: name, visible: false }, ...child);
  const moved = hidden("moved");
  const nodes = [{ target: moved.compId, keyframes: { visible: [{ index: 0, value: true }] } }];
  const view = build(
    [
      hidden("low"),
      node("Box", { var: "ground" }),
      hidden("mark"),
      hidden("plate", hidden("line", node("Label", { var: "text" }))),
      moved,
    ],
    { animations: [{ name: "ani1", id: 1, frameRate: 24, action: 0, nodes }] },
  );
  const { ground } = view;
  // The two children are `ground` and `moved`, which is hidden but built at once because a
  // timeline targets it. `text` is not reported as unbuilt itself, only the hidden part around it.
  expect([view.childCount, view.isUnbuilt("plate"), view.isUnbuilt("text")]).toEqual([2, true, false]);
  // Reading a member is enough to build it, here through two hidden boxes, `plate` and `line`.
  expect(view.text).toBeInstanceOf(Label);
  expect(view.isUnbuilt("plate")).toBe(false);
  // These reads build `low` and `mark` after `ground`, so the order checked next can't come from
  // the order of building.
  const { low, mark, plate } = view;
  expect(Array.from({ length: 5 }, (_, i) => view.childAt(i))).toEqual([low, ground, mark, plate, view.moved]);
  expect(plate).toBe(view.node("plate"));
  const gone = build([hidden("mark")]);
  gone.destroy();
  // Asking after the view's end must not bring a living node into a dead view.
  expect(gone.mark.destroyed).toBe(true);
});

test("what a panel holds has its number, whatever is hidden", () => {
  const { panel, last } = build([
    node("Panel", { var: "panel" }, node("Box", { var: "hidden", visible: false }), node("Box", { var: "last" })),
  ]);
  // Were the hidden box left unbuilt here, `last` would be child 0.
  expect(panel.childAt(1)).toBe(last);
});

test("a script becomes a component of its parent, with its props", () => {
  class Sound extends Component {
    clickSound = "";
  }
  registerClass("test/Sound", Sound);
  const { button } = build<{ button: Button }>([
    node("Button", { var: "button" }, node("Script", { runtime: "test/Sound", clickSound: "4" })),
  ]);
  expect(button.childCount).toBe(0);
  expect(button.component(Sound)).toMatchObject({ clickSound: "4", owner: button });
});

test("a mask hides what lies outside it, shapes are drawn into their parent", () => {
  const { box, window } = build([
    node(
      "Box",
      { var: "box" },
      node("Rect", { width: 9, height: 9, fillColor: "#ff0000" }),
      node("Box", { var: "window", renderType: "mask" }),
    ),
  ]);
  expect(box.mask).toBe(window);
  expect(box.childCount).toBe(1);
  expect(box.draw.getLocalBounds().width).toBe(9);
});

test("only a mask with a picture cuts by the picture's alpha", () => {
  const { round, soft } = build([
    node("Sprite", { var: "round", renderType: "mask" }, node("Circle", { radius: 9, fillColor: "#ffffff" })),
    node("Image", { var: "soft", renderType: "mask", skin: "res/soft.png" }),
  ]);
  // Read right after building, so the path of a picture decides and not whether it has arrived.
  expect([round, soft].map(({ masksByAlpha }) => masksByAlpha)).toEqual([false, true]);
});

test("a list's template is no child but the pattern of its cells, each with its own members", () => {
  const template = node("Box", { renderType: "render", width: 40, height: 20 }, node("Label", { var: "lab_name" }));
  const view = build<{ list: List }>([node("List", { var: "list", repeatY: 1 }, template)]);
  const { list } = view;
  expect([list.childCount, view.node("lab_name")]).toEqual([0, undefined]);
  list.renderHandler = (cell, index) => {
    cell.lab_name.text = list.array[index];
  };
  list.array = ["云", "迹"];
  expect(list.cells.map((cell) => cell.lab_name.text)).toEqual(["云", "迹"]);
});

test("what a scene asks for and nobody knows is left out, with one line for each", () => {
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  const debug = vi.spyOn(console, "debug").mockImplementation(() => {});
  const strange = () =>
    node("Hologram", { var: "ghost", runtime: "test/Nobody" }, node("Label", { text: "云", glitter: 3 }));
  // Rich text may name the class that showed it where the scene was drawn.
  const { ghost } = build([strange(), strange(), node("HTMLDivElement", { runtime: "elsewhere/Html" })]);
  expect(ghost.childAt(0)).toBeInstanceOf(Label);
  // Both copies hold the same three unknown names: the type, the runtime and `glitter`. Three
  // lines in all, not six, show that a repeat isn't told again.
  expect(warn).toHaveBeenCalledTimes(2);
  expect(debug).toHaveBeenCalledTimes(1);
  vi.restoreAllMocks();
});

test("broken parts of a scene are left out and named, the rest is built", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  const warn = vi.spyOn(console, "warn").mockImplementation(() => {});
  const { tab, slider } = build<{ tab: Tab; slider: HSlider }>(
    [
      null as never,
      { type: "Image", compId: 9 } as never,
      node("Tab", { labels: 12, var: "tab", x: 5, right: null }),
      node("HSlider", { value: 150, max: 200, var: "slider" }),
    ],
    {
      animations: [{ name: "ani1" } as never, null as never, { nodes: [{ target: 1, keyframes: { x: 3 } }] } as never],
    },
  );
  // The bad `labels` doesn't keep `x` from being set. `value` stands before `max` in the record,
  // but a slider starts with a maximum of 100 and would clamp 150 to that, so the limit has to be
  // applied first.
  expect([tab.x, slider.value]).toEqual([5, 150]);
  expect(error).toHaveBeenCalledTimes(4);
  expect(warn.mock.calls[0][0]).toContain('"labels" of Tab');
  vi.restoreAllMocks();
});

test("a scene that is not there leaves the view empty and is named", () => {
  const error = vi.spyOn(console, "error").mockImplementation(() => {});
  class Lost extends View {
    protected override createChildren() {
      this.loadScene("resui/Lost");
    }
  }
  expect(new Lost().childCount).toBe(0);
  expect(error.mock.calls[0][0]).toContain("resui/Lost");
  // The view asks without ".json", while the loader keeps the scene under the full path.
  loader.put("resui/Lost.json", node("View", { width: 30 }));
  expect(new Lost().width).toBe(30);
  // The loader is shared, so the scene would otherwise stay there for later tests.
  loader.release("resui/Lost.json");
  error.mockRestore();
});

test("a timeline of action 2 runs while the view is seen, until code stops it", () => {
  const ball = node("Box", { var: "ball" });
  const keyframes = {
    x: [
      { index: 0, value: 0 },
      { index: 24, value: 24 },
    ],
  };
  const nodes = [{ target: ball.compId, keyframes }];
  const animations = [{ name: "loop1", id: 1, frameRate: 24, action: 2 as const, nodes }];
  const make = () => build<{ ball: Node; loop1: Timeline }>([ball], { animations });
  const still = make();
  // Sent to a frame before it is ever seen, this timeline has to stay there and not start on
  // entering the stage.
  still.loop1.gotoFrame(6);
  stage.addChild(still);
  const view = make();
  // Time that passes before the view is on the stage doesn't count.
  clock.run(500);
  expect(view.ball.x).toBe(0);
  stage.addChild(view);
  clock.run(500);
  // 500 ms at 24 frames a second are 12 frames, and `x` grows by 1 a frame, hence 12. Had the
  // earlier 500 ms counted too, it would be 24.
  expect([still.ball.x, view.ball.x]).toEqual([6, expect.closeTo(12)]);
  view.removeFromParent();
  expect(view.loop1.isPlaying).toBe(false);
  stage.addChild(view);
  expect(view.loop1.isPlaying).toBe(true);
  // Leaving the stage only interrupts a timeline, but a stop by code outlasts leaving and coming
  // back.
  view.loop1.stop();
  view.removeFromParent();
  stage.addChild(view);
  expect(view.loop1.isPlaying).toBe(false);
});
