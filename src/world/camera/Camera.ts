import type { Rectangle } from "pixi.js";
import { Perlin } from "../../common/Perlin.ts";
import { stage } from "../../engine/Stage.ts";
import { current } from "../current.ts";
import type { XY } from "../level/Ground.ts";
import { SlowMotion } from "./SlowMotion.ts";

const NOISE_SEED = 707;

type Limits = readonly [low: number, high: number];
const ANYWHERE: Limits = [Number.NEGATIVE_INFINITY, Number.POSITIVE_INFINITY];

/** Within the two, or at the lower one if they leave no room. */
const hold = (value: number, low: number, high: number) => Math.max(low, Math.min(value, high));

/** Where the middle of a view may be so that it shows the area alone, or has it in its middle if it is the wider one. */
function sideways(area: Rectangle, map: Rectangle | undefined, halfView: number): Limits {
  if (area.width >= 2 * halfView) return [area.x + halfView, area.right - halfView];
  const middle = area.x + area.width / 2;
  const onMap = map ? hold(middle, map.x + halfView, map.right - halfView) : middle;
  return [onMap, onMap];
}

/** Moved, but not further out of the two than it is. */
const push = (value: number, by: number, low: number, high: number) =>
  hold(value + by, Math.min(low, value), Math.max(high, value));

/** Back between the two, by no more than `by`. */
const giveWay = (value: number, by: number, [low, high]: Limits) =>
  by > 0 ? hold(value, Math.min(low, value + by), Math.max(high, value - by)) : value;

/** Which part of the world is seen, and how it gets there. Places are world pixels. */
export class Camera {
  /** Strength of the shake. It moves the view by its square. */
  shaky = 0;
  readonly slowMotion = new SlowMotion();

  private readonly noise = new Perlin(NOISE_SEED);
  private time = 0;
  private _angle = 0;
  private _x?: number = undefined;
  private _y?: number = undefined;
  private _scale?: number = undefined;
  private _filterAlpha = 0;
  private _filterColor = "#ffffff";

  constructor(
    /** Degrees. */
    public maxAngle: number,
    public maxOffsetX: number,
    public maxOffsetY: number,
    /** Strength that a shake loses in a second. */
    public fadeSpeed: number,
    public frequency: number,
    /** The view stays inside. */
    public rect?: Rectangle,
  ) {}

  /** The point in the middle of the screen. Not a number before the first frame, as are the scale and the view's size. */
  get x(): number {
    return this._x ?? Number.NaN;
  }
  get y(): number {
    return this._y ?? Number.NaN;
  }
  /** Degrees. */
  get angle(): number {
    return this._angle;
  }
  /** Screen pixels for each world pixel. */
  get scale(): number {
    return this._scale ?? Number.NaN;
  }
  get stageWorldWidth(): number {
    return stage.width / this.scale;
  }
  get stageWorldHeight(): number {
    return stage.height / this.scale;
  }
  get filterAlpha(): number {
    return this._filterAlpha;
  }
  get filterColor(): string {
    return this._filterColor;
  }

  setArea(rect?: Rectangle) {
    this.rect = rect;
  }

  /** Strengthens the shake, up to 1. */
  addShaky(strength: number) {
    this.shaky = Math.min(1, this.shaky + strength);
  }

  addShakyCamera(maxOffsetX: number, maxOffsetY: number, shaky: number, fadeSpeed: number, frequency: number) {
    Object.assign(this, { maxOffsetX, maxOffsetY, shaky, fadeSpeed, frequency });
  }

  /** Flashes the whole screen. Without a colour it takes the one before. */
  setSceneColor(color: string) {
    if (color) this._filterColor = color;
    this._filterAlpha = 1;
  }

  /** Runs the game at another speed for so many real seconds. */
  setTimeScale(scale: number, time: number) {
    this.slowMotion.begin(scale, time);
  }

  /** The world's point at this place of the screen. */
  getWorldPos<T extends XY>(result: T, screenX: number, screenY: number): T {
    result.x = screenX / this.scale + this.x - this.stageWorldWidth / 2;
    result.y = screenY / this.scale + this.y - this.stageWorldHeight / 2;
    return result;
  }

  /** Moves on for a frame of `dt` seconds. The speeds tell which share of the way is gone in a second. */
  tick(dt: number, targetX: number, targetY: number, followSpeed: number, targetScale: number, scaleSpeed: number) {
    const before = { width: this.stageWorldWidth, height: this.stageWorldHeight };
    this.updateScale(dt, targetScale, scaleSpeed);
    const { rect } = this;
    const halfWidth = this.stageWorldWidth / 2;
    const halfHeight = this.stageWorldHeight / 2;
    // A locked area has no height of its own: there the view stays on the map.
    const level = current.world?.level;
    const tall = level?.fixRect ? level.rect : level && rect;
    const across = rect ? sideways(rect, level?.rect, halfWidth) : ANYWHERE;
    const upDown: Limits = tall ? [tall.y + halfHeight, tall.bottom - halfHeight] : ANYWHERE;
    const x = hold(targetX, ...across);
    const y = hold(targetY, ...upDown);
    this._filterAlpha = Math.max(0, this._filterAlpha - dt);
    if (this._x === undefined || this._y === undefined) {
      this._x = x;
      this._y = y;
      return;
    }
    if (this.shaky > 0) this.shake(dt, across, upDown);
    const share = Math.min(1, followSpeed * dt);
    this._x += (x - this._x) * share;
    this._y += (y - this._y) * share;
    // A view that widens at an edge gives way at once.
    this._x = giveWay(this._x, halfWidth - before.width / 2, across);
    this._y = giveWay(this._y, halfHeight - before.height / 2, upDown);
  }

  updateScale(dt: number, targetScale: number, scaleSpeed: number) {
    this._scale ??= targetScale;
    this._scale += (targetScale - this._scale) * Math.min(1, scaleSpeed * dt);
  }

  /** Displaces the camera itself. Following its target brings it back. */
  private shake(dt: number, across: Limits, upDown: Limits) {
    this.time += dt * this.frequency;
    const strength = this.shaky ** 2;
    this._angle = this.maxAngle * strength * this.noise.get(this.time, 0);
    this._x = push(this._x!, this.maxOffsetX * strength * this.noise.get(this.time, 77), ...across);
    this._y = push(this._y!, this.maxOffsetY * strength * this.noise.get(this.time, 177), ...upDown);
    this.shaky = Math.max(0, this.shaky - dt * this.fadeSpeed);
    if (this.shaky === 0) this._angle = 0;
  }

  /** Gives back what it has changed in the game. */
  destroy() {
    this.slowMotion.end();
  }
}
