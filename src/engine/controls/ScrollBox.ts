import { Graphics } from "pixi.js";
import { clock } from "../Clock.ts";
import { input } from "../Input.ts";
import { stage } from "../Stage.ts";
import type { Touch } from "../Touch.ts";
import { Box } from "./Box.ts";

export type ScrollAxis = "none" | "x" | "y" | "both";

/** How far content can be pulled beyond its end, and how fast it comes to rest. */
const ELASTIC_REACH = 160;
const FRICTION_PER_MS = 0.996;
const SLOWEST = 0.02;
const SLOP = 10;

/** The box that has taken a touch for scrolling: inner ones are asked first. */
const takenBy = new Map<number, ScrollBox>();

/** Shows a window onto content that may be larger, and moves it by drag, wheel and code. */
export class ScrollBox extends Box {
  /** Whether the content can be pulled beyond its ends and comes back. */
  elastic = false;
  /** Size of all that can be scrolled through. */
  protected contentWidth = 0;
  protected contentHeight = 0;

  private axis: ScrollAxis = "none";
  private offsetX = 0;
  private offsetY = 0;
  private window?: Graphics;
  private press?: { id: number; x: number; y: number; time: number };
  private speedX = 0;
  private speedY = 0;

  // ---- what others see

  /** The axis along which the content moves. */
  get scroll(): ScrollAxis {
    return this.axis;
  }
  set scroll(axis: ScrollAxis) {
    if (axis === this.axis) return;
    if (this.axis === "none" && axis !== "none") {
      this.on("down", this.onPress, this);
      this.on("wheel", this.onWheel, this);
    }
    this.axis = axis;
    if (axis !== "none") this.clips = true;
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
    this.speedX = this.speedY = 0;
    this.setOffset(clamp(x, 0, this.maxX), clamp(y, 0, this.maxY));
  }

  /** Cuts off what lies outside the box. */
  get clips(): boolean {
    return this.window !== undefined;
  }
  set clips(clips: boolean) {
    if (clips === this.clips) return;
    if (clips) {
      this.window = this.addView(new Graphics());
      this.mask = this.window;
      this.fitWindow();
    } else {
      this.mask = null;
      this.window!.destroy();
      this.window = undefined;
    }
  }

  // ---- geometry

  private get maxX(): number {
    return Math.max(0, this.contentWidth - this.width);
  }
  private get maxY(): number {
    return Math.max(0, this.contentHeight - this.height);
  }

  protected override onResize() {
    this.fitWindow();
  }

  private fitWindow() {
    this.window?.clear().rect(0, 0, this.width, this.height).fill("#ffffff");
  }

  private setOffset(x: number, y: number) {
    if (x === this.offsetX && y === this.offsetY) return;
    this.offsetX = x;
    this.offsetY = y;
    this.window?.position.set(x, y);
    (this as any)._onUpdate();
    this.onScroll();
  }

  /** Runs whenever the content has moved. */
  protected onScroll() {
    this.emit("scroll" as never);
  }

  /** Moves the content, but not the box, by what was scrolled. */
  override updateLocalTransform() {
    const self = this as any;
    if (self._didLocalTransformChangeId === self._didContainerChangeTick) return;
    super.updateLocalTransform();
    const { offsetX: x, offsetY: y, localTransform: at } = this;
    at.tx -= at.a * x + at.c * y;
    at.ty -= at.b * x + at.d * y;
  }

  override isOpenAt(x: number, y: number): boolean {
    return !this.clips || this.isInside(x, y);
  }

  override isHit(x: number, y: number): boolean {
    return super.isHit(x - this.offsetX, y - this.offsetY);
  }

  private isInside(x: number, y: number): boolean {
    const left = x - this.offsetX;
    const top = y - this.offsetY;
    return left >= 0 && top >= 0 && left < this.width && top < this.height;
  }

  // ---- dragging

  private onPress(touch: Touch) {
    if (this.press || this.scrollMaxAny <= 0) return;
    this.speedX = this.speedY = 0;
    this.press = { id: touch.touchId, x: touch.stageX, y: touch.stageY, time: clock.realTime };
    stage.on("move", this.onMove, this);
    stage.on("up", this.onRelease, this);
  }

  private get scrollMaxAny(): number {
    return this.elastic ? 1 : Math.max(this.axis === "y" ? 0 : this.maxX, this.axis === "x" ? 0 : this.maxY);
  }

  private onMove({ touchId, stageX, stageY }: Touch) {
    const { press, axis } = this;
    if (!press || press.id !== touchId) return;
    const taker = takenBy.get(touchId);
    if (taker && taker !== this) return this.letGo();
    const scale = this.stageScale();
    const dx = axis === "y" ? 0 : (press.x - stageX) / scale;
    const dy = axis === "x" ? 0 : (press.y - stageY) / scale;
    if (!taker) {
      const along = axis === "x" ? Math.abs(stageX - press.x) : Math.abs(stageY - press.y);
      const across = axis === "x" ? Math.abs(stageY - press.y) : Math.abs(stageX - press.x);
      if (axis === "both" ? Math.max(along, across) < SLOP : along < SLOP || across > along) return;
      takenBy.set(touchId, this);
      input.takeForScroll(touchId);
    }
    const ms = Math.max(1, clock.realTime - press.time);
    this.speedX = dx / ms;
    this.speedY = dy / ms;
    Object.assign(press, { x: stageX, y: stageY, time: clock.realTime });
    this.setOffset(this.pulled(this.offsetX + dx, this.maxX), this.pulled(this.offsetY + dy, this.maxY));
  }

  private pulled(value: number, max: number): number {
    return this.elastic ? clamp(value, -ELASTIC_REACH, max + ELASTIC_REACH) : clamp(value, 0, max);
  }

  private onRelease({ touchId }: Touch) {
    if (this.press?.id !== touchId) return;
    const scrolled = takenBy.get(touchId) === this;
    this.letGo();
    if (scrolled) clock.everyFrame(this, this.glide);
  }

  private letGo() {
    if (this.press && takenBy.get(this.press.id) === this) takenBy.delete(this.press.id);
    this.press = undefined;
    stage.off("move", this.onMove, this);
    stage.off("up", this.onRelease, this);
  }

  /** Rolls out after a flick and comes back from beyond the ends. */
  private glide() {
    const ms = clock.delta;
    const slow = FRICTION_PER_MS ** ms;
    const home = 1 - 0.985 ** ms;
    const x = this.settle(this.offsetX + this.speedX * ms, this.maxX, home);
    const y = this.settle(this.offsetY + this.speedY * ms, this.maxY, home);
    const stands = Math.abs(x - this.offsetX) < 0.1 && Math.abs(y - this.offsetY) < 0.1;
    this.speedX = Math.abs(this.speedX) < SLOWEST ? 0 : this.speedX * slow;
    this.speedY = Math.abs(this.speedY) < SLOWEST ? 0 : this.speedY * slow;
    this.setOffset(x, y);
    if (!stands) return;
    this.setOffset(clamp(x, 0, this.maxX), clamp(y, 0, this.maxY));
    clock.clear(this, this.glide);
  }

  private settle(value: number, max: number, home: number): number {
    const inside = clamp(value, 0, max);
    return this.elastic ? value + (inside - value) * home : inside;
  }

  private onWheel(touch: Touch) {
    if (this.scrollMax <= 0) return;
    touch.stop();
    this.scrollValue += touch.delta * 20;
  }

  private stageScale(): number {
    const matrix = this.matrixTo();
    return Math.hypot(matrix.a, matrix.b) || 1;
  }

  protected override onDisable() {
    this.letGo();
  }

  protected override onDestroy() {
    this.letGo();
  }
}

const clamp = (value: number, low: number, high: number) => Math.min(Math.max(value, low), high);
