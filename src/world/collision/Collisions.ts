/*
 * Gives the game one place to create bodies, keep them findable and test them, while the tree
 * behind it does the searching. A body made by a `create` method is in the set at once. After
 * bodies have moved, `update` has to run before `potentials`, whose answers are only candidates: a
 * `collides` call settles whether two shapes really meet.
 */
import type { Body } from "./Body.ts";
import { BVH } from "./BVH.ts";
import { boxPoints } from "./boxPoints.ts";
import { Circle } from "./Circle.ts";
import type { PathContext } from "./PathContext.ts";
import { Point } from "./Point.ts";
import type { PointPair } from "./Polygon.ts";
import { Polygon } from "./Polygon.ts";
import { Result } from "./Result.ts";
import type { SimpleBody } from "./SAT.ts";
import { SAT } from "./SAT.ts";

/** A set of bodies that can be asked which of them lie near each other. */
export class Collisions {
  readonly _bvh = new BVH();

  static createResult(): Result {
    return new Result();
  }

  createResult(): Result {
    return new Result();
  }

  createCircle(x = 0, y = 0, radius = 0, scale = 1, padding = 0): Circle {
    return this.added(new Circle(x, y, radius, scale, padding));
  }

  createPolygon(
    x = 0,
    y = 0,
    points: readonly PointPair[] = [[0, 0]],
    angle = 0,
    scale_x = 1,
    scale_y = 1,
    padding = 0,
  ): Polygon {
    return this.added(new Polygon(x, y, points, angle, scale_x, scale_y, padding));
  }

  /** A rectangle whose anchor, a share of its size, lies at (x, y). */
  createBox(
    x = 0,
    y = 0,
    width = 0,
    height = 0,
    anchorX = 0,
    anchorY = 0,
    angle = 0,
    scale_x = 1,
    scale_y = 1,
    padding = 0,
  ): Polygon {
    // The anchor only shifts the corner points. With 0, 0 a box of 10 by 10 at x = 0 spans 0 to
    // 10.
    return this.createPolygon(x, y, boxPoints(width, height, anchorX, anchorY), angle, scale_x, scale_y, padding);
  }

  createPoint(x = 0, y = 0, padding = 0): Point {
    return this.added(new Point(x, y, padding));
  }

  /**
   * Hands back the very type it was given, so callers get a `Circle` or `Polygon` and not a bare
   * `Body`.
   */
  private added<T extends Body>(body: T): T {
    this._bvh.insert(body);
    return body;
  }

  insert(...bodies: Body[]): this {
    // Throws at a body of another system; those before it in the list are in by then.
    for (const body of bodies) this._bvh.insert(body);
    return this;
  }

  remove(...bodies: Body[]): this {
    // A body that is in no system is passed over, one of another system throws.
    for (const body of bodies) this._bvh.remove(body);
    return this;
  }

  update(): this {
    this._bvh.update();
    return this;
  }

  potentials(results: Body[], body: Body): Body[] {
    // Adds to `results` without emptying it, so a reused array has to be cleared by the caller.
    return this._bvh.potentials(results, body);
  }

  /** Tests two simple bodies; composite ones are tested through their own `collides`. */
  collides(source: SimpleBody, target: SimpleBody, result?: Result, aabb = true): boolean {
    return SAT(source, target, result, aabb);
  }

  draw(context: PathContext) {
    this._bvh.draw(context);
  }

  drawBVH(context: PathContext) {
    this._bvh.drawBVH(context);
  }
}
