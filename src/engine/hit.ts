import { Point } from "pixi.js";
import type { Node } from "./Node.ts";
import { stage } from "./Stage.ts";

/** The innermost node at a point of the stage, or the small button beside which a finger there has come down. */
export function nodeUnder(x: number, y: number, finger: number): Node {
  const missed = finger > 0 ? new Missed() : undefined;
  const hit = find(stage, x, y, finger, missed) ?? stage;
  return missed?.meant(hit) ?? hit;
}

const point = new Point();

/** `finger` is its width in units of the node. */
function find(node: Node, x: number, y: number, finger = 0, missed?: Missed): Node | undefined {
  node.sortChildren();
  if (!node.isOpenAt(x, y)) return undefined;
  for (let i = node.childCount - 1; i >= 0; i--) {
    const child = node.childAt(i)!;
    if (!child.visible || (child.mouseEnabled === false && !missed)) continue;
    child.updateLocalTransform();
    const { a, b } = child.localTransform;
    const inChild = finger / Math.hypot(a, b);
    child.localTransform.applyInverse(point.set(x, y), point);
    const { x: childX, y: childY } = point;
    const hit = child.mouseEnabled === false ? undefined : find(child, childX, childY, inChild, missed);
    if (hit) return hit;
    missed?.look(child, childX, childY, inChild);
  }
  return node.isHit(x, y) ? node : undefined;
}

const hearsPresses = (node: Node) => node.listenerCount("click") + node.listenerCount("down") > 0;

/** The place on a side that is nearest to one on it or beside it. */
const nearest = (at: number, side: number) => Math.max(0, Math.min(at, side - 1));

/** Of the buttons beside a finger the nearest. None is looked at that lies below what the finger hits. */
class Missed {
  private button?: Node;
  private readonly place = new Point();
  /** In widths of the finger. */
  private distance = Number.POSITIVE_INFINITY;

  look(node: Node, x: number, y: number, finger: number) {
    const { width, height } = node;
    const [atX, atY] = [nearest(x, width), nearest(y, height)];
    const [dx, dy] = [Math.abs(x - atX), Math.abs(y - atY)];
    // A small button takes from around it what it lacks.
    if ((dx && dx > (finger - width) / 2) || (dy && dy > (finger - height) / 2)) return;
    const distance = Math.hypot(dx, dy) / finger;
    // One that is off takes no presses, but doesn't leave them to its neighbour either.
    if (!(distance < this.distance) || !(node.isHit(atX, atY) || node.gray) || !hearsPresses(node)) return;
    this.button = node;
    this.place.set(atX, atY);
    this.distance = distance;
  }

  /** Nothing if the finger has hit another button, or if something covers this one. */
  meant(hit: Node): Node | undefined {
    const { button, place } = this;
    if (!button) return undefined;
    let pressed = hit;
    while (!hearsPresses(pressed) && !pressed.isStage) pressed = pressed.parent as Node;
    if (!pressed.contains(button) && !isGroundOf(button, pressed)) return undefined;
    const { x, y } = button.toStage(place.x, place.y);
    const met = find(stage, x, y);
    return button.contains(met) ? met : undefined;
  }
}

/** Whether the button lies within the outline of another node, as on a sheet or in a row. */
function isGroundOf(button: Node, ground: Node): boolean {
  return [button.toStage(0, 0), button.toStage(button.width - 1, button.height - 1)].every(({ x, y }) => {
    const at = ground.fromStage(x, y);
    return ground.isHit(at.x, at.y);
  });
}
