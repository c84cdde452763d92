import { clock } from "../Clock.ts";
import { input } from "../Input.ts";
import { stage } from "../Stage.ts";
import type { Touch } from "../Touch.ts";
import type { ScrollBox } from "./ScrollBox.ts";

/** Shares that are left of a flick and of the way home after a millisecond. */
const FRICTION = 0.996;
const HOMING = 0.985;
/** Pixels per millisecond. */
const SLOWEST = 0.02;
/** A finger that has rested this long lets the content stand. */
const REST_MS = 80;
const FRAME_MS = 1000 / 60;
const PIXELS_PER_WHEEL_UNIT = 20;

/** Who has taken a touch for scrolling. Inner boxes are asked first. */
const takenBy = new Map<number, ScrollDrag>();

const clamp = (value: number, low: number, high: number) => Math.min(Math.max(value, low), high);

/** Moves the content of a box by finger, mouse and wheel. */
export class ScrollDrag {
  private touchId = -1;
  private x = 0;
  private y = 0;
  /** Of the latest move. */
  private time = 0;
  /** Milliseconds that the speed was measured over. */
  private span = FRAME_MS;
  private speedX = 0;
  private speedY = 0;

  constructor(private readonly box: ScrollBox) {
    box.on("down", this.press, this);
    box.on("wheel", this.wheel, this);
  }

  /** Content that was flicked stands still. */
  halt() {
    this.speedX = this.speedY = 0;
    clock.clear(this, this.glide);
  }

  get isHeld(): boolean {
    return this.touchId >= 0;
  }

  letGo() {
    if (this.touchId < 0) return;
    if (takenBy.get(this.touchId) === this) takenBy.delete(this.touchId);
    this.touchId = -1;
    stage.off("move", this.drag, this);
    stage.off("up", this.release, this);
  }

  private press({ touchId, stageX, stageY }: Touch) {
    const { box } = this;
    if (this.touchId >= 0 || box.scroll === "none" || !(box.elastic || box.canScroll)) return;
    // A finger that stops what is rolling chooses nothing in it.
    if (this.speedX !== 0 || this.speedY !== 0) input.takeForScroll(touchId);
    this.halt();
    this.touchId = touchId;
    this.x = stageX;
    this.y = stageY;
    this.time = clock.realTime;
    stage.on("move", this.drag, this);
    stage.on("up", this.release, this);
  }

  private drag({ touchId, stageX, stageY }: Touch) {
    if (touchId !== this.touchId) return;
    const taker = takenBy.get(touchId);
    if (taker && taker !== this) return this.roll();
    const right = this.x - stageX;
    const down = this.y - stageY;
    if (!taker) {
      if (!this.isMeant(Math.abs(right), Math.abs(down))) return;
      takenBy.set(touchId, this);
      input.takeForScroll(touchId);
    }
    const { box } = this;
    const { a, b } = box.matrixTo();
    const scale = Math.hypot(a, b) || 1;
    const dx = box.scroll === "y" ? 0 : right / scale;
    const dy = box.scroll === "x" ? 0 : down / scale;
    this.measureSpeed(dx, dy);
    this.x = stageX;
    this.y = stageY;
    this.time = clock.realTime;
    const reach = box.elastic ? box.elasticDistance : 0;
    box.moveContent(
      clamp(box.scrollX + dx, -reach, box.maxX + reach),
      clamp(box.scrollY + dy, -reach, box.maxY + reach),
    );
  }

  private measureSpeed(dx: number, dy: number) {
    const passed = clock.realTime - this.time;
    if (passed > 0) {
      this.span = passed;
      this.speedX = this.speedY = 0;
    }
    // Browsers may tell several moves within one frame.
    this.speedX += dx / this.span;
    this.speedY += dy / this.span;
  }

  /** A move across the box belongs to somebody else. */
  private isMeant(x: number, y: number): boolean {
    if (this.box.scroll === "both") return Math.max(x, y) >= input.slop;
    return this.box.scroll === "x" ? x >= input.slop && x >= y : y >= input.slop && y >= x;
  }

  private release({ touchId }: Touch) {
    if (touchId !== this.touchId) return;
    if (clock.realTime - this.time > REST_MS) this.speedX = this.speedY = 0;
    this.roll();
  }

  /** Leaves the content to itself. In a paused game it would never come home from beyond its ends. */
  private roll() {
    this.letGo();
    if (clock.isRunning) clock.everyFrame(this, this.glide);
    else this.box.scrollTo(this.box.scrollX, this.box.scrollY);
  }

  /** Rolls out after a flick and comes back from beyond the ends. */
  private glide() {
    const { box } = this;
    const ms = clock.delta;
    const x = this.settle(box.scrollX + this.speedX * ms, box.maxX, ms);
    const y = this.settle(box.scrollY + this.speedY * ms, box.maxY, ms);
    const stands = Math.abs(x - box.scrollX) < 0.1 && Math.abs(y - box.scrollY) < 0.1;
    const left = FRICTION ** ms;
    this.speedX = Math.abs(this.speedX) < SLOWEST ? 0 : this.speedX * left;
    this.speedY = Math.abs(this.speedY) < SLOWEST ? 0 : this.speedY * left;
    if (stands) box.scrollTo(x, y);
    else box.moveContent(x, y);
  }

  private settle(value: number, max: number, ms: number): number {
    const inside = clamp(value, 0, max);
    return this.box.elastic ? inside + (value - inside) * HOMING ** ms : inside;
  }

  private wheel(touch: Touch) {
    const { box } = this;
    if (box.scroll === "none" || box.scrollMax <= 0) return;
    touch.stop();
    box.scrollValue += touch.delta * PIXELS_PER_WHEEL_UNIT;
  }
}
