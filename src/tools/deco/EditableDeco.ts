/*
 * Holds a decoration whose place can change, together with the picture the user drags. Dragging
 * moves the picture first and reports its place through `move`; the owner then calls
 * `handleMoveEvent`, `limitInArea` and `syncView` in that order, so the picture is pulled back
 * inside the room.
 */
import type { Rectangle } from "pixi.js";
import type { Image } from "../../engine/controls/Image.ts";
import { startDrag } from "../../engine/drag.ts";
import type { Node } from "../../engine/Node.ts";
import type { Touch } from "../../engine/Touch.ts";
import { collideRectRect, Rect } from "../../world/Rect.ts";
import type { DecoConfig } from "./decos.ts";
import { createDecoView } from "./decos.ts";

/** A decoration while its room is furnished. */
export class EditableDeco {
  x = 0;
  y = 0;
  /** It was pressed. */
  selectEvent = false;
  view?: Image = undefined;
  private goal?: { x: number; y: number } = undefined;

  constructor(
    readonly cfg: DecoConfig,
    x: number,
    y: number,
    public z: number,
  ) {
    this.move(x, y);
  }

  /** With the next frame. */
  move(x: number, y: number) {
    this.goal = { x, y };
  }
  /**
   * Only the last goal since the previous call counts. Until the first call `x` and `y` are 0,
   * even after construction.
   */
  handleMoveEvent(): boolean {
    const { goal } = this;
    this.goal = undefined;
    Object.assign(this, goal);
    return !!goal;
  }

  /** Its whole picture stays within. */
  limitInArea({ left, right, top, bottom }: Rectangle) {
    const { width = 0, height = 0, pivotY = 0 } = this.view ?? {};
    this.x = Math.min(Math.max(this.x, left), right - width);
    // With height and `pivotY` both 100, a room from 120 to 720 allows `y` from 220 to 720. `x`
    // needs no pivot because `anchorX` is 0 for every layer.
    this.y = Math.min(Math.max(this.y, top + pivotY), bottom - (height - pivotY));
  }

  syncView() {
    if (!this.view) return;
    this.view.pos(this.x, this.y);
    this.view.zIndex = this.z;
  }

  /** Of its picture, in the room's layer. */
  get bounds(): Rect {
    // Read from the picture, so it reflects the last sync or drag, and it needs an existing view.
    const { x, y, width, height, pivotX, pivotY } = this.view!;
    return new Rect(x - pivotX, y - pivotY, x - pivotX + width, y - pivotY + height);
  }
  overlapped({ view, bounds }: EditableDeco): boolean {
    return !!this.view && !!view && collideRectRect(this.bounds, bounds);
  }

  createView(layers: readonly Node[]) {
    this.destroyView();
    const view = createDecoView(this.cfg);
    view.mouseEnabled = true;
    view.on("down", (touch: Touch) => {
      this.selectEvent = true;
      startDrag(view, touch);
    });
    for (const step of ["dragMove", "dragEnd"]) view.on(step, () => this.move(view.x, view.y));
    this.view = layers[this.cfg.layer].addChild(view);
  }

  destroyView() {
    this.view?.destroy();
    this.view = undefined;
  }
}
