import type { Drawing } from "../engine/draw/Drawing.ts";
import type { Node } from "../engine/Node.ts";
import type { Touch } from "../engine/Touch.ts";

const kDebugFont = "14px Arial";
const TAB = 12;
const PIXELS_PER_WHEEL_UNIT = 3;

interface Style {
  width: number;
  height: number;
  color: string;
}

interface ButtonStyle extends Style {
  bgColor?: string;
  borderColor?: string;
}

/** A click that waits for the next frame. */
class ClickEvent {
  x = 0;
  y = 0;
  triggered = false;

  set(x: number, y: number) {
    this.x = x;
    this.y = y;
    this.triggered = true;
  }

  clear() {
    this.triggered = false;
  }
}

/**
 * Draws the controls of a tool anew in every frame, over one node: `begin`, then the controls in rows, then `end`. What
 * a control shows is handed in, what the last click changed is handed back.
 */
export class DUI {
  private _initX = 0;
  private _x = 0;
  private _y = 0;
  private _offsetY = 0;
  private _gap = 0;
  private _lineHeight = 0;
  private readonly _click = new ClickEvent();
  private _zDelta = 0;

  constructor(private readonly _canvas: Node) {
    _canvas.mouseEnabled = true;
    _canvas.on("click", this.onClick, this);
    _canvas.on("wheel", this.onWheel, this);
  }

  get graphics(): Drawing {
    return this._canvas.draw;
  }

  get x(): number {
    return this._x;
  }

  get y(): number {
    return this._y + this._offsetY;
  }

  begin(x: number, y: number, gap: number) {
    this.graphics.clear();
    this.moveTo(x, y);
    this._gap = gap;
  }

  /** Starts a new block elsewhere in the same frame. */
  moveTo(x: number, y: number) {
    this._initX = x;
    this._x = x;
    this._y = y;
    this._lineHeight = 0;
  }

  /** True in the frame after it was clicked. */
  button(text: string, { width, height, color, bgColor, borderColor }: ButtonStyle): boolean {
    const clicked = this.isClicked(width, height);
    this.graphics.rect(this.x, this.y, width, height, bgColor, borderColor ?? bgColor ?? color);
    this.graphics.text(text, this.x + 2, this.y, kDebugFont, color);
    this.moveCursor(width, height);
    return clicked;
  }

  rect(width: number, height: number, fill: string, line: string) {
    this.graphics.rect(this.x, this.y, width, height, fill, line);
    this.moveCursor(width, height);
  }

  /** A box to tick. Answers with its new state. */
  checker(state: boolean, { width, height, color }: Style): boolean {
    const next = this.isClicked(width, height) ? !state : state;
    this.graphics.rect(this.x, this.y, width, height, next ? color : undefined, next ? undefined : color);
    this.moveCursor(width, height);
    return next;
  }

  label(text: string, { width, height, color }: Style, font = kDebugFont) {
    this.graphics.text(text, this.x, this.y, font, color);
    this.moveCursor(width, height);
  }

  tab(count: number) {
    this._x += count * TAB;
  }

  newLine() {
    this._x = this._initX;
    this._y += this._lineHeight + this._gap;
    this._lineHeight = 0;
  }

  /** Moves what follows by `offset`, which the wheel changes. Keep the answer for the next frame. */
  beginScroll(offset: number): number {
    this._offsetY = offset - this._zDelta;
    return this._offsetY;
  }

  endScroll() {
    this._offsetY = 0;
  }

  end() {
    this._click.clear();
    this._zDelta = 0;
  }

  onClick(event: Touch) {
    const { x, y } = this._canvas.fromStage(event.stageX, event.stageY);
    this._click.set(x, y);
  }

  onWheel(event: Touch) {
    this._zDelta = event.delta * PIXELS_PER_WHEEL_UNIT;
  }

  private moveCursor(width: number, height: number) {
    this._x += width + this._gap;
    this._lineHeight = Math.max(this._lineHeight, height);
  }

  private isClicked(width: number, height: number): boolean {
    const { triggered, x, y } = this._click;
    return triggered && x >= this.x && y >= this.y && x < this.x + width && y < this.y + height;
  }
}
