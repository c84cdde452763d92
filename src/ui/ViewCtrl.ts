/*
 * Holds one view and passes placing, nesting and showing on to it, doing nothing in most of these
 * while there is no view. The position is also kept here, so it can be read and set before a view
 * exists. Subclasses set the view, and call `resetView` before it is used again.
 */
import { GG } from "../common/GameGlobal.ts";
import { clock } from "../engine/Clock.ts";
import type { View } from "../engine/controls/View.ts";
import { Node } from "../engine/Node.ts";
import { stopTweens } from "../engine/Tween.ts";

/** Has a view and places it. */
export abstract class ViewCtrl<V extends View = View> {
  private _view: V | null = null;
  private _x = 0;
  private _y = 0;
  private outline?: Node;

  get view(): V | null {
    return this._view;
  }
  protected set view(view: V | null) {
    this._view = view;
  }
  get x(): number {
    return this._x;
  }
  set x(x: number) {
    this.pos(x, this._y);
  }
  get y(): number {
    return this._y;
  }
  set y(y: number) {
    this.pos(this._x, y);
  }
  /**
   * The setters of `x` and `y` end here too. A view that is set later doesn't take over the kept
   * position by itself; `pos` has to be called again.
   */
  pos(x: number, y: number): this {
    this._x = x;
    this._y = y;
    this._view?.pos(x, y);
    return this;
  }

  addChild<C extends ViewCtrl>(other: C): C {
    // Both sides need a view, otherwise nothing is attached; `other` comes back in either case.
    if (this._view && other.view) this._view.addChild(other.view);
    return other;
  }
  addChildAt<C extends ViewCtrl>(other: C, index: number): C {
    if (this._view && other.view) this._view.addChildAt(other.view, index);
    return other;
  }
  removeChild<C extends ViewCtrl>(other: C): C {
    if (this._view && other.view) this._view.removeChild(other.view);
    return other;
  }
  removeSelf(): this {
    this._view?.removeFromParent();
    return this;
  }
  get numChildren(): number {
    // Needs a view, and throws without one.
    return this._view!.childCount;
  }
  get parentCtrl(): ViewCtrl | undefined {
    return this._view?.control;
  }
  setVisible(visible: boolean) {
    if (this._view) this._view.visible = visible;
  }

  /** Puts a used view back to how it was built. */
  resetView() {
    const view = this._view;
    if (!view) return;
    // Timers and tweens end first, so that none of them changes the view after its values are put
    // back.
    clock.clearAll(view);
    stopTweens(view);
    view.pos(0, 0);
    view.scale.set(1);
    view.pivot.set(0);
    view.visible = true;
    view.alpha = 1;
    this.clearRect();
  }

  /** Draws the view's edges while the setting for map lines is on. */
  drawRect() {
    if (!GG.Setting.SHOW_MAP_LINES || !this._view) return;
    // The outline is made once, then cleared and drawn again at the view's current size.
    this.outline ??= this._view.addChild(new Node());
    this.outline.draw.clear().rect(0, 0, this._view.width, this._view.height, undefined, "#FF0000");
  }

  protected clearRect() {
    this.outline?.destroy();
    this.outline = undefined;
  }
}
