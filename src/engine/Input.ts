import { clock } from "./Clock.ts";
import { Component } from "./Component.ts";
import { nodeUnder } from "./hit.ts";
import type { Node } from "./Node.ts";
import type { PointerEventName } from "./pointerEvents.ts";
import { stage } from "./Stage.ts";
import { Touch } from "./Touch.ts";

const DOUBLE_CLICK_MS = 300;
const PIXELS_PER_PINCH_UNIT = 10;

interface Press {
  target: Node;
  x: number;
  y: number;
  /** Latest place, for the pinch. */
  atX: number;
  atY: number;
  scrolled: boolean;
}

interface Listener {
  fn: (event: Touch) => void;
  context: unknown;
  once: boolean;
}

const listenersOf = (node: Node, type: PointerEventName): Listener[] => {
  const heard = (node as any)._events[type];
  return heard ? (Array.isArray(heard) ? heard.slice() : [heard]) : [];
};

const takesPresses = (node: Node) => node.displayed && pathOf(node).every(({ mouseEnabled }) => mouseEnabled !== false);

/** The node and all around it, up to the stage. What the renderer holds above that is none of ours. */
function pathOf(node: Node): Node[] {
  const path: Node[] = [];
  for (let at: Node | null = node; at; at = at.isStage ? null : (at.parent as Node | null)) path.push(at);
  return path;
}

/** Finds who is under the pointer and tells them. Works on layout sizes, so nothing needs to have been drawn. */
class Input {
  /** While set and on stage, this node alone is reached by the pointer. */
  only?: Node;
  /** A press that moves further is a scroll, not a click. On a small screen a thumb rolls over more of the stage. */
  slop = 10;
  /** How wide a finger is on the stage, 0 for a mouse. Smaller buttons are met beside them too. */
  finger = 0;

  private readonly presses = new Map<number, Press>();
  /** What each touch is over, from the innermost node outwards. */
  private readonly over = new Map<number, readonly Node[]>();
  private lastClick?: { target: Node; x: number; y: number; at: number };
  /** What `spread` was at the last pinch. */
  private pinchedTo = 0;

  /** The innermost node that is met at a point of the stage. */
  nodeAt(x: number, y: number): Node {
    return this.only?.displayed ? this.only : nodeUnder(x, y, this.finger);
  }

  down(x: number, y: number, touchId = 0, right = false) {
    const target = this.moveTo(x, y, touchId);
    if (!right) {
      this.presses.set(touchId, { target, x, y, atX: x, atY: y, scrolled: false });
      this.pinchedTo = this.spread;
    }
    this.send(target, right ? "rightDown" : "down", touchId, x, y);
  }

  move(x: number, y: number, touchId = 0) {
    const target = this.moveTo(x, y, touchId);
    const press = this.presses.get(touchId);
    if (press) {
      press.atX = x;
      press.atY = y;
      if (Math.hypot(x - press.x, y - press.y) > this.slop) press.scrolled = true;
      if (this.presses.size > 1) this.pinch(target);
    }
    this.send(target, "move", touchId, x, y);
  }

  up(x: number, y: number, touchId = 0, right = false) {
    const press = this.presses.get(touchId);
    if (!right) this.lift(touchId);
    const target = this.moveTo(x, y, touchId);
    this.send(target, right ? "rightUp" : "up", touchId, x, y);
    if (right) this.send(target, "rightClick", touchId, x, y);
    else if (press && !press.scrolled) this.click(press.target, target, touchId, x, y);
  }

  /** The system has taken the touch away: whoever was pressed is let go without a click. */
  cancel(touchId = 0) {
    const press = this.presses.get(touchId);
    this.lift(touchId);
    // The stage hears it in any case, for whoever follows the touch from there.
    if (press) this.send(press.target.displayed ? press.target : stage, "up", touchId, press.atX, press.atY, 0, true);
    this.leave(touchId);
  }

  /** Whoever was pressed is let go, by all fingers. */
  cancelAll() {
    for (const touchId of [...this.presses.keys()]) this.cancel(touchId);
  }

  wheel(x: number, y: number, delta: number) {
    this.send(this.moveTo(x, y, 0), "wheel", 0, x, y, delta);
  }

  /** How many fingers are down. */
  get touchCount(): number {
    return this.presses.size;
  }

  /** How far apart the first two fingers are, 0 with fewer. */
  get spread(): number {
    if (this.presses.size < 2) return 0;
    const [a, b] = this.presses.values();
    return Math.hypot(a.atX - b.atX, a.atY - b.atY);
  }

  /** Whether this touch is down and has not become a scroll. */
  isTap(touchId = 0): boolean {
    const press = this.presses.get(touchId);
    return press !== undefined && !press.scrolled;
  }

  /** The press under this touch will end without a click: a list has taken it for scrolling. */
  takeForScroll(touchId = 0) {
    const press = this.presses.get(touchId);
    if (press) press.scrolled = true;
  }

  /** Tells `node` and its parents, as if the pointer had done it. */
  send(node: Node, type: PointerEventName, touchId = 0, x = stage.mouseX, y = stage.mouseY, delta = 0, isLost = false) {
    const event = new Touch(type, touchId, x, y, delta, isLost);
    event.target = node;
    for (const at of pathOf(node)) if (!event.stopped) tell(at, event);
  }

  /** Forgets all presses, so that nothing stays held. */
  reset() {
    this.only = undefined;
    this.finger = 0;
    this.presses.clear();
    this.over.clear();
    this.lastClick = undefined;
  }

  private lift(touchId: number) {
    this.presses.delete(touchId);
    this.pinchedTo = this.spread;
  }

  private moveTo(x: number, y: number, touchId: number): Node {
    if (touchId === 0) {
      stage.mouseX = x;
      stage.mouseY = y;
    }
    const target = this.nodeAt(x, y);
    if (this.over.get(touchId)?.[0] !== target) this.reach(pathOf(target), touchId, x, y);
    return target;
  }

  private leave(touchId: number) {
    this.reach([], touchId, stage.mouseX, stage.mouseY);
  }

  /** *out* and *over* go to those alone that the pointer left or entered. */
  private reach(path: readonly Node[], touchId: number, x: number, y: number) {
    const before = this.over.get(touchId) ?? [];
    this.over.set(touchId, path);
    for (const node of before) if (!path.includes(node)) tell(node, touch(node, "out", touchId, x, y));
    for (const node of path) if (!before.includes(node)) tell(node, touch(node, "over", touchId, x, y));
  }

  /** A click belongs to the innermost node that was both pressed and released. */
  private click(pressed: Node, released: Node, touchId: number, x: number, y: number) {
    let target: Node | null = pressed;
    while (target && !target.contains(released)) target = target.parent as Node | null;
    if (!target || target.destroyed) return;
    const { lastClick: last } = this;
    const isSoon = last !== undefined && clock.realTime - last.at < DOUBLE_CLICK_MS;
    const double = isSoon && last.target === target;
    // Whoever taps twice to leave a screen doesn't mean what has come to light below his finger.
    const isHere = isSoon && Math.hypot(x - last.x, y - last.y) <= Math.max(this.slop, this.finger);
    if (isHere && !double && !takesPresses(last.target)) return;
    this.lastClick = double ? undefined : { target, x, y, at: clock.realTime };
    this.send(target, "click", touchId, x, y);
    if (double && !target.destroyed) this.send(target, "doubleClick", touchId, x, y);
  }

  private pinch(target: Node) {
    const { spread } = this;
    const delta = (spread - this.pinchedTo) / PIXELS_PER_PINCH_UNIT;
    this.pinchedTo = spread;
    if (delta === 0) return;
    const [a, b] = this.presses.values();
    // The finger that rests while the other moves is no more a click than that one.
    if (a.target === b.target) a.scrolled = b.scrolled = a.scrolled || b.scrolled;
    this.send(target, "pinch", 0, (a.atX + b.atX) / 2, (a.atY + b.atY) / 2, delta);
  }
}

function touch(node: Node, type: PointerEventName, touchId: number, x: number, y: number): Touch {
  const event = new Touch(type, touchId, x, y);
  event.target = node;
  return event;
}

function tell(node: Node, event: Touch) {
  event.currentTarget = node;
  for (const { fn, context, once } of listenersOf(node, event.type)) {
    // A press that closes its screen is still heard.
    if (node.destroyed && !(context instanceof Component)) continue;
    if (once) node.off(event.type, fn, undefined, true);
    try {
      fn.call(context, event);
    } catch (error) {
      clock.onError(error);
    }
  }
}

export const input = new Input();
