/*
 * Holds the position and order of one piece of furniture apart from its picture while the player
 * drags it. Drag events only note a wish through `move`. The owner then calls `handleMoveEvent`,
 * `limitInArea` and `syncView` in that order, so a picture dragged too far is put back inside the
 * room.
 */
import type { Image } from "../../../engine/controls/Image.ts";
import { startDrag } from "../../../engine/drag.ts";
import type { Touch } from "../../../engine/Touch.ts";
import type { XY } from "../../../world/level/Ground.ts";
import type { Rect } from "../../../world/Rect.ts";
import type { DecoConfig } from "./Deco.ts";
import { createDecoView } from "./Deco.ts";
import type { CarrierLayers } from "./shipPlan.ts";

/** A piece of furniture that the player can pull about. */
export class EditableDeco {
  x = 0;
  y = 0;
  /** It has been pressed. */
  selectEvent = false;
  view?: Image = undefined;
  /** Where it goes at the next look. */
  private next?: XY = undefined;

  constructor(
    readonly cfg: DecoConfig,
    public z = 0,
  ) {}

  move(x: number, y: number) {
    this.next = { x, y };
  }

  /**
   * Takes the last wish only, and tells whether there was one.
   */
  handleMoveEvent(): boolean {
    const { next } = this;
    this.next = undefined;
    if (next) Object.assign(this, next);
    return next !== undefined;
  }

  /** With all of its picture. */
  limitInArea({ minX, minY, maxX, maxY }: Rect) {
    if (!this.view) return;
    const { width, height, pivotY } = this.view;
    // In a room from 0 to 500, a piece 100 wide stays between 0 and 400. One wider than the room
    // is held at the left edge, as the outer `max` wins.
    this.x = Math.max(minX, Math.min(this.x, maxX - width));
    // `pivotY` is the part above the placing point. With height and pivot both 100, `y` runs from
    // `minY` + 100 to `maxY`.
    this.y = Math.max(minY + pivotY, Math.min(this.y, maxY - (height - pivotY)));
  }

  syncView() {
    if (!this.view) return;
    this.view.pos(this.x, this.y);
    this.view.zIndex = this.z;
  }

  createView(layers: CarrierLayers) {
    const view = layers[this.cfg.layer].addChild(createDecoView(this.cfg));
    this.view = view;
    // The drag moves the picture itself, so its place has to be read back into the piece.
    const follow = () => this.move(view.x, view.y);
    view.on("down", (touch: Touch) => {
      // The ship stays where it is.
      touch.stop();
      this.selectEvent = true;
      startDrag(view, touch);
    });
    view.on("dragMove", follow);
    view.on("dragEnd", follow);
  }

  destroyView() {
    this.view?.destroy();
    this.view = undefined;
  }

  /** Whether the pictures of both share some space. */
  overlapped(other: EditableDeco): boolean {
    const [a, b] = [this.bounds, other.bounds];
    // Edges that merely meet don't count: spans 0 to 100 and 100 to 200 share nothing.
    return !!a && !!b && a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;
  }

  get bounds(): { x: number; y: number; width: number; height: number } | undefined {
    if (!this.view) return undefined;
    const { x, y, pivotX, pivotY, width, height } = this.view;
    return { x: x - pivotX, y: y - pivotY, width, height };
  }
}
