import type { BodyType } from "./Body.ts";
import { Body } from "./Body.ts";
import type { PathContext } from "./PathContext.ts";

export type PointPair = readonly [x: number, y: number];

/**
 * A convex polygon. Its world points, bounds and normals are worked out when a test needs them and something has
 * changed since.
 */
export class Polygon extends Body {
  override readonly _polygon = true;

  _init_points: readonly PointPair[];
  /** Local points: x0, y0, x1, y1, … */
  _points: Float64Array;
  /** The same points in the world. */
  _coords: Float64Array;
  /** From each world point to the next, the last one back to the first. */
  _edges: Float64Array;
  /** Unit normals of the edges. They point outwards when the points run clockwise as seen on the screen. */
  _normals: Float64Array;
  /** 1 where the normals point outwards, -1 where the points run the other way round, as after mirroring. */
  _turn = 1;

  _min_x = 0;
  _min_y = 0;
  _max_x = 0;
  _max_y = 0;

  // What the world points were worked out from.
  _x: number;
  _y: number;
  _angle: number;
  _scale_x: number;
  _scale_y: number;
  _dirty_coords = true;
  _dirty_normals = true;

  constructor(
    public x = 0,
    public y = 0,
    points: readonly PointPair[] = [],
    public angle = 0,
    public scale_x = 1,
    public scale_y = 1,
    padding = 0,
    type: BodyType = "polygon",
  ) {
    super(type, padding);
    this._x = x;
    this._y = y;
    this._angle = angle;
    this._scale_x = scale_x;
    this._scale_y = scale_y;
    Polygon.prototype.initPoints.call(this, points);
  }

  /** Gives the polygon a new shape. An angle or scale it was made with is baked into the points. */
  initPoints(points: readonly PointPair[]) {
    this._init_points = points;
    const length = points.length * 2;
    this._points = new Float64Array(length);
    this._coords = new Float64Array(length);
    this._edges = new Float64Array(length);
    this._normals = new Float64Array(length);
    if (this._angle !== 0 || this._scale_x !== 1 || this._scale_y !== 1) this.calculatePoints();
    else {
      for (let i = 0; i < points.length; i++) {
        this._points[2 * i] = points[i][0];
        this._points[2 * i + 1] = points[i][1];
      }
    }
    this._dirty_coords = true;
  }

  /** The local points themselves. Whoever writes into them calls `updatePointsFromOutside` afterwards. */
  getPoints(): Float64Array {
    return this._points;
  }

  /** Bakes angle and scale into the local points, always starting from the shape as it was given. */
  calculatePoints() {
    const { angle, scale_x, scale_y, _init_points, _points } = this;
    const cos = Math.cos(angle);
    const sin = Math.sin(angle);
    for (let i = 0; i < _init_points.length; i++) {
      const x = _init_points[i][0] * scale_x;
      const y = _init_points[i][1] * scale_y;
      _points[2 * i] = angle === 0 ? x : x * cos - y * sin;
      _points[2 * i + 1] = angle === 0 ? y : x * sin + y * cos;
    }
    this.angle = this._angle = 0;
    this.scale_x = this.scale_y = this._scale_x = this._scale_y = 1;
    this.updatePointsFromOutside();
  }

  updatePointsFromOutside() {
    this.setBounds(this._points);
    this._dirty_coords = true;
    this._dirty_normals = true;
  }

  /** Brings the world points up to date. */
  refresh() {
    if (
      this._dirty_coords ||
      this.x !== this._x ||
      this.y !== this._y ||
      this.angle !== this._angle ||
      this.scale_x !== this._scale_x ||
      this.scale_y !== this._scale_y
    ) {
      this._calculateCoords();
    }
  }

  _calculateCoords() {
    const { x, y, angle, scale_x, scale_y, _points, _coords } = this;
    const cos = angle === 0 ? 1 : Math.cos(angle);
    const sin = angle === 0 ? 0 : Math.sin(angle);
    for (let i = 0; i < _points.length; i += 2) {
      const px = _points[i] * scale_x;
      const py = _points[i + 1] * scale_y;
      _coords[i] = x + (angle === 0 ? px : px * cos - py * sin);
      _coords[i + 1] = y + (angle === 0 ? py : px * sin + py * cos);
    }
    this.setBounds(_coords);
    this._x = x;
    this._y = y;
    this._angle = angle;
    this._scale_x = scale_x;
    this._scale_y = scale_y;
    this._dirty_coords = false;
    this._dirty_normals = true;
  }

  _calculateNormals() {
    const { _coords, _edges, _normals } = this;
    const { length } = _coords;
    let doubleArea = 0;
    for (let i = 0; i < length; i += 2) {
      const next = i + 2 < length ? i + 2 : 0;
      const x = _coords[next] - _coords[i];
      const y = _coords[next + 1] - _coords[i + 1];
      const size = x || y ? Math.sqrt(x * x + y * y) : 0;
      _edges[i] = x;
      _edges[i + 1] = y;
      _normals[i] = size ? y / size : 0;
      _normals[i + 1] = size ? -x / size : 0;
      // Measured from the first point, so that a place far from the origin costs no digits.
      doubleArea += (_coords[i] - _coords[0]) * y - (_coords[i + 1] - _coords[1]) * x;
    }
    this._turn = doubleArea < 0 ? -1 : 1;
    this._dirty_normals = false;
  }

  /** Smallest box around the points. Without points it is inside out, so that nothing overlaps it. */
  private setBounds(points: Float64Array) {
    let minX = Number.POSITIVE_INFINITY;
    let minY = Number.POSITIVE_INFINITY;
    let maxX = Number.NEGATIVE_INFINITY;
    let maxY = Number.NEGATIVE_INFINITY;
    for (let i = 0; i < points.length; i += 2) {
      const x = points[i];
      const y = points[i + 1];
      if (x < minX) minX = x;
      if (x > maxX) maxX = x;
      if (y < minY) minY = y;
      if (y > maxY) maxY = y;
    }
    this._min_x = minX;
    this._min_y = minY;
    this._max_x = maxX;
    this._max_y = maxY;
  }

  draw(context: PathContext) {
    this.refresh();
    const { _coords } = this;
    if (_coords.length === 2) {
      context.moveTo(_coords[0], _coords[1]);
      context.arc(_coords[0], _coords[1], 1, 0, Math.PI * 2);
      return;
    }
    for (let i = 0; i < _coords.length; i += 2) {
      if (i === 0) context.moveTo(_coords[0], _coords[1]);
      else context.lineTo(_coords[i], _coords[i + 1]);
    }
    if (_coords.length > 4) context.lineTo(_coords[0], _coords[1]);
  }
}
