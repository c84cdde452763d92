/*
 * Checks how nodes behave in the display tree without drawing a frame: notices, destruction in the
 * midst of them, drawing order, edges, points, views and masks. Most of it hangs on notices
 * running inside the call that causes them, so a listener can destroy a node while `addChild` is
 * still at work on it.
 */
import { Container } from "pixi.js";
import { expect, test, vi } from "vitest";
import { clock } from "./Clock.ts";
import { Component } from "./Component.ts";
import { Node, Rank } from "./Node.ts";
import { stage } from "./Stage.ts";

const named = (name: string) => Object.assign(new Node(), { name });

test("a node is told of coming and going in order, with everything inside it", () => {
  const log: string[] = [];
  class Watcher extends Component {
    override onAwake() {
      log.push("awake");
    }
    override onEnable() {
      log.push("enable");
    }
    override onDisable() {
      log.push("disable");
    }
  }
  const parent = new Node();
  const child = parent.addChild(new Node());
  child.addComponent(new Watcher());
  for (const notice of ["added", "display", "undisplay", "removed"]) parent.on(notice, () => log.push(notice));

  stage.addChild(parent);
  // The node is already there, so it only moves to the top and no notice is sent.
  stage.addChild(parent);
  parent.removeFromParent();
  stage.addChild(parent);

  // On entry the parent's *display* comes before its children are told; on exit the child's
  // component is disabled before the parent's *undisplay*. Awaking happens at the first entry
  // alone.
  expect(log.join(" ")).toBe("added display awake enable disable undisplay removed added display enable");
});

test("a node may be destroyed by the notice that it has arrived", () => {
  const node = new Node();
  node.on("display", () => node.destroy());
  const inner = node.addChild(new Node());
  stage.addChild(node);
  expect([node.destroyed, inner.destroyed, stage.childCount]).toEqual([true, true, 0]);
});

test("a node that is destroyed by leaving its old place doesn't come to the new one", () => {
  const node = stage.addChild(new Node());
  node.on("undisplay", () => node.destroy());
  // `addChild` takes the node from its old parent first, then looks again whether it was
  // destroyed. It returns the node in any case, so the parent tells whether it joined.
  expect(new Node().addChild(node).parent).toBeNull();
});

test("a node that goes away as it awakes is not enabled", () => {
  const enabled = vi.fn();
  class Shy extends Node {
    protected override onAwake() {
      this.destroy();
    }
    protected override onEnable() {
      enabled();
    }
  }
  // Destroying it in `onAwake` clears `displayed`, which `enter` checks before it enables
  // anything.
  stage.addChild(new Shy());
  expect(enabled).not.toHaveBeenCalled();
});

test("a destroyed node takes its timers along and ignores late writes", () => {
  const node = stage.addChild(new Node());
  node.draw.pie(0, 0, 5, 0, 90, "#ffffff");
  node.control = {};
  let ticks = 0;
  clock.everyFrame(node, () => ticks++);
  clock.step(16);
  node.destroy();
  node.destroy();
  clock.step(16);
  // PixiJS drops the position and scale objects on destroying; `destroy` puts them back, or these
  // writes would throw.
  node.x = 5;
  node.scaleX = 2;
  node.width = 10;
  node.mask = null;
  node.draw.rect(0, 0, 5, 5, "#ffffff");
  expect(node.addChild(new Node()).parent).toBeNull();
  expect([ticks, node.control]).toEqual([1, null]);
});

test("drawing order goes by zIndex, then by joining", () => {
  const parent = stage.addChild(new Node());
  const [a, b, c] = ["a", "b", "c"].map((name) => parent.addChild(named(name)));
  a.zIndex = 999999999999;
  // Joining in the middle numbers all siblings anew, so this one comes before `b` and `c`, whose
  // `zIndex` is 0 too.
  parent.addChildAt(named("first"), 0);
  b.zIndex = 1;
  b.zIndex = 0;
  parent.sortChildren();
  expect(parent.children.map((child) => (child as Node).name)).toEqual(["first", "b", "c", "a"]);
  expect(c.order).toBeGreaterThan(b.order);
});

// The edges are set at a parent width of 50 and must give these places at 100. Centred: (100 - 20)
// / 2 + 10 = 50, plus the pivot 0.5 * 20 makes 60. Mirrored: the left side is at 80, but the pivot
// lies on the right, at 100.
test.each([
  ["left and right stretch", { left: 10, right: 30 }, { x: 10, width: 60 }],
  ["right", { width: 20, right: 5 }, { x: 75, width: 20 }],
  ["centre with an anchor", { width: 20, anchorX: 0.5, centerX: 10 }, { x: 60, width: 20 }],
  ["right, mirrored", { width: 20, scaleX: -1, right: 0 }, { x: 100, width: 20 }],
])("edges hold while the parent changes its size: %s", (_, props, place) => {
  const parent = new Node().size(50, 50);
  const child = Object.assign(parent.addChild(new Node()), props);
  parent.width = 100;
  expect(child).toMatchObject(place);
});

test("points are right before anything was drawn", () => {
  const parent = stage.addChild(new Node()).pos(100, 50);
  parent.angle = 90;
  const child = parent.addChild(new Node()).pos(10, 0);
  child.scale.set(2);
  const place = child.toStage(5, 0);
  // (5, 0) doubled and moved by 10 is (20, 0); turned by 90 degrees it is (0, 20), and the
  // parent's place makes it (100, 70). Rounding takes off what the sine and cosine leave.
  expect([Math.round(place.x), Math.round(place.y)]).toEqual([100, 70]);
  expect(Math.round(child.fromStage(100, 70).x)).toBe(5);
});

test("what a node draws itself lies below its children, in the order of rank, and goes with it", () => {
  const node = new Node();
  const child = node.addChild(new Node());
  const text = node.addView(new Container(), Rank.text);
  const picture = node.addView(new Container(), Rank.picture);
  expect(node.children).toEqual([picture, text, child]);
  expect([node.childCount, node.childAt(0)]).toEqual([1, child]);
  // A view that destroys itself must also leave the count of views, or `childAt(0)` would look one
  // place too far.
  picture.destroy();
  expect([node.childCount, node.childAt(0)]).toEqual([1, child]);
  node.destroy();
  expect(text.destroyed).toBe(true);
});

test("a mask that is destroyed lets go of its node, one that was replaced does not", () => {
  const node = new Node();
  const [old, present] = [new Node(), new Node()];
  node.mask = old;
  node.mask = present;
  // Replacing the mask took the listener off the old one; otherwise its end would clear the
  // present mask.
  old.destroy();
  expect(node.mask).toBe(present);
  present.destroy();
  expect(node.mask).toBeFalsy();
});
