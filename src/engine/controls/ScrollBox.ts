import { Graphics } from "pixi.js";
import type { Drawing } from "../draw/Drawing.ts";
import { Box } from "./Box.ts";
import { ScrollDrag } from "./ScrollDrag.ts";

export type ScrollAxis = "none" | "x" | "y" | "both";

/** How far dots and glows may stand out of the box. */
export const SPILL = 20;

const clamp = (value: number, high: number) => Math.min(Math.max(value, 0), high);

/**
 * Shows a window onto content that may be larger, and moves it by drag, wheel and code.
 *
 * Children stay its direct children: the whole box is shifted by what was scrolled, and what must stand still is shifted
 * back. So a point "in the box" is a point of its content.
 */
export class ScrollBox extends Box {
  /** Whether the content can be pulled beyond its ends and comes back. */
  elastic = false;
  /** How far that goes. */
  elasticDistance = 160;

  private axis: ScrollAxis = "none";
  private offsetX = 0;
  private offsetY = 0;
  private window?: Graphics;
  private scrolling?: ScrollDrag;

  /** The axis along which the content moves. */
  get scroll(): ScrollAxis {
    return this.axis;
  }
  set scroll(axis: ScrollAxis) {
    if (axis === this.axis) return;
    this.axis = axis;
    if (axis === "none") this.scrolling?.letGo();
    else {
      this.scrolling ??= new ScrollDrag(this);
      this.clips = true;
    }
    this.onResize();
  }

  get scrollX(): number {
    return this.offsetX;
  }
  get scrollY(): number {
    return this.offsetY;
  }

  /** Place along the main axis. */
  get scrollValue(): number {
    return this.axis === "x" ? this.offsetX : this.offsetY;
  }
  set scrollValue(value: number) {
    if (this.axis === "x") this.scrollTo(value, this.offsetY);
    else this.scrollTo(this.offsetX, value);
  }
  /** The largest `scrollValue`. */
  get scrollMax(): number {
    return this.axis === "x" ? this.maxX : this.maxY;
  }

  scrollTo(x: number, y: number) {
    this.scrolling?.halt();
    this.moveContent(clamp(x, this.maxX), clamp(y, this.maxY));
  }

  /** Cuts off what lies outside the box. */
  get clips(): boolean {
    return this.window !== undefined;
  }
  set clips(clips: boolean) {
    if (clips === this.clips) return;
    if (clips) {
      this.window = this.addView(new Graphics().rect(0, 0, 1, 1).fill("#ffffff"));
      this.mask = this.window;
      this.fitWindow();
    } else {
      this.mask = null;
      this.window!.destroy();
      this.window = undefined;
    }
  }

  /** Size of all that can be scrolled through. */
  protected get contentWidth(): number {
    return this.width;
  }
  protected get contentHeight(): number {
    return this.height;
  }

  get maxX(): number {
    return Math.max(0, this.contentWidth - this.width);
  }
  get maxY(): number {
    return Math.max(0, this.contentHeight - this.height);
  }
  get canScroll(): boolean {
    return (this.axis !== "y" && this.maxX > 0) || (this.axis !== "x" && this.maxY > 0);
  }

  protected override onResize() {
    this.fitWindow();
    this.stayInside();
  }

  /** Content that has become smaller leaves no gap, unless it is being pulled. */
  protected stayInside() {
    if (this.offsetX === 0 && this.offsetY === 0) return;
    if (!this.scrolling?.isHeld) this.scrollTo(this.offsetX, this.offsetY);
  }

  /** How far the window reaches beyond the box along an axis, before and behind it. */
  protected spillAlong(_axis: "x" | "y"): readonly [before: number, behind: number] {
    return [0, 0];
  }

  private fitWindow() {
    const { window, axis } = this;
    if (!window) return;
    const [left, right] = axis === "y" ? [SPILL, SPILL] : this.spillAlong("x");
    const [top, bottom] = axis === "x" ? [SPILL, SPILL] : this.spillAlong("y");
    window.position.set(this.offsetX - left, this.offsetY - top);
    window.scale.set(this.width + left + right, this.height + top + bottom);
  }

  /** Shows the content from this point on, even from beyond its ends. */
  moveContent(x: number, y: number) {
    if (x === this.offsetX && y === this.offsetY) return;
    this.offsetX = x;
    this.offsetY = y;
    this.fitWindow();
    this.ownDrawing?.position.set(x, y);
    (this as any)._onUpdate();
    this.onScroll();
  }

  /** Runs whenever the content has moved. */
  protected onScroll() {
    this.emit("scroll");
  }

  /** What is drawn on the box doesn't move with the content. */
  override get draw(): Drawing {
    const drawing = super.draw;
    drawing.position.set(this.offsetX, this.offsetY);
    return drawing;
  }

  override updateLocalTransform() {
    const self = this as any;
    if (self._didLocalTransformChangeId === self._didContainerChangeTick) return;
    super.updateLocalTransform();
    const { offsetX: x, offsetY: y, localTransform: at } = this;
    at.tx -= at.a * x + at.c * y;
    at.ty -= at.b * x + at.d * y;
  }

  override isOpenAt(x: number, y: number): boolean {
    if (!this.clips) return true;
    const left = x - this.offsetX;
    const top = y - this.offsetY;
    return left >= 0 && top >= 0 && left < this.width && top < this.height;
  }

  override isHit(x: number, y: number): boolean {
    return super.isHit(x - this.offsetX, y - this.offsetY);
  }

  protected override onDisable() {
    if (!this.scrolling) return;
    this.scrolling.letGo();
    this.scrollTo(this.offsetX, this.offsetY);
  }

  protected override onDestroy() {
    this.scrolling?.letGo();
    this.scrolling?.halt();
    this.window = undefined;
  }
}
