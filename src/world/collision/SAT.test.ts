/*
 * Tests the collision bodies through `collides`: whether two overlap, how deep, in which direction
 * and which one holds the other. Later tests cover how a polygon's points follow its angle, scale
 * and outside writes, and how a composite passes its work on to its parts. A square of side 10
 * serves throughout, so expected numbers can be worked out by hand.
 */
import { describe, expect, test } from "vitest";
import type { Body } from "./Body.ts";
import { Circle } from "./Circle.ts";
import { CompositeBody } from "./CompositeBody.ts";
import { Point } from "./Point.ts";
import type { PointPair } from "./Polygon.ts";
import { Polygon } from "./Polygon.ts";
import { Result } from "./Result.ts";

/**
 * Clockwise with y pointing down, so the normals face outwards. The first edge's normal is (0,
 * -1), which wins when several depths are equal.
 */
const SQUARE: PointPair[] = [
  [0, 0],
  [10, 0],
  [10, 10],
  [0, 10],
];
/**
 * The polygon copies the numbers into its own array, so a test may write into one square without
 * changing the next.
 */
const square = (x = 0, y = 0) => new Polygon(x, y, SQUARE);

interface Expected {
  overlap: number;
  towards: [number, number];
  a_in_b?: boolean;
  b_in_a?: boolean;
}

// The circle in the square lies 5 inside every edge and has radius 2, so its depth is 5 + 2 = 7,
// and the first edge gives the direction. At the corner (10, 10) the centre is (3, 4) away, a
// distance of 5, which leaves 6 - 5 = 1.
test.each<[string, Body, Body, Expected]>([
  ["squares side by side", square(), square(8), { overlap: 2, towards: [1, 0] }],
  ["squares on one place", square(), square(), { overlap: 10, towards: [0, 1], a_in_b: true }],
  ["a circle in a square", square(), new Circle(5, 5, 2), { overlap: 7, towards: [0, -1], b_in_a: true }],
  ["a square around the source circle", new Circle(5, 5, 2), square(), { overlap: 7, towards: [0, 1], a_in_b: true }],
  ["a circle at a corner", square(), new Circle(13, 14, 6), { overlap: 1, towards: [0.6, 0.8] }],
  ["circles that just touch", new Circle(0, 0, 2), new Circle(3, 4, 3), { overlap: 0, towards: [0.6, 0.8] }],
  [
    "circles around one centre",
    new Circle(1, 1, 2),
    new Circle(1, 1, 3),
    { overlap: 5, towards: [0, 0], a_in_b: true },
  ],
  ["a point in a circle", new Point(), new Circle(3, 0, 5), { overlap: 2, towards: [1, 0], a_in_b: true }],
])("how far and which way two bodies overlap: %s", (_, a, b, { overlap, towards, a_in_b = false, b_in_a = false }) => {
  const result = new Result();
  expect(a.collides(b, result)).toBe(true);
  expect(result).toMatchObject({ collision: true, a, b, a_in_b, b_in_a });
  // Compared loosely because of rounding, and because flipping an axis can leave -0 where 0 is
  // expected.
  expect(result.overlap).toBeCloseTo(overlap);
  expect(result.overlap_x).toBeCloseTo(towards[0]);
  expect(result.overlap_y).toBeCloseTo(towards[1]);
});

test("bodies whose edges only touch collide without the box test alone", () => {
  const result = new Result();
  expect(square().collides(square(10), result)).toBe(false);
  // A miss in the box test leaves the result as it was reset, so the two flags say nothing unless
  // `collision` is true.
  expect(result).toMatchObject({ collision: false, a_in_b: true, b_in_a: true, overlap: undefined });
  // Along x the squares span 0 to 10 and 10 to 20: a depth of 0, which the axis test still counts
  // as contact.
  expect(square().collides(square(10), result, false)).toBe(true);
  expect(result).toMatchObject({ overlap: 0, overlap_x: 1 });
  expect(new Point(3, 4).collides(new Point(3, 4))).toBe(false);
  expect(new Point(3, 4).collides(new Point(3, 4), undefined, false)).toBe(true);
});

test("a polygon whose points run the other way round, as after mirroring, still holds a circle", () => {
  // These normals point inwards. Unless `_turn` flipped them, the centre at (-5, 5) would count as
  // 5 outside the first edge, more than the radius of 2.
  const mirrored = new Polygon(
    0,
    0,
    SQUARE.map(([x, y]) => [-x, y]),
  );
  expect(mirrored.collides(new Circle(-5, 5, 2))).toBe(true);
  expect(new Circle(-5, 5, 2).collides(mirrored)).toBe(true);
  expect(mirrored.collides(new Circle(-14, 5, 3))).toBe(false);
});

test("a polygon without points collides with nothing", () => {
  for (const body of [square(-5, -5), new Circle(0, 0, 5)]) {
    expect(new Polygon().collides(body)).toBe(false);
    // With the box test off, the pair tests themselves have to refuse an empty polygon.
    expect(body.collides(new Polygon(), undefined, false)).toBe(false);
  }
});

describe("a polygon's points", () => {
  test("an angle given at birth is baked into them, and a later one replaces it", () => {
    const polygon = new Polygon(0, 0, SQUARE, Math.PI / 2);
    expect(polygon.angle).toBe(0);
    // Adding 0 turns a rounded -0 into 0, since `toEqual` tells the two apart.
    const rounded = () => [...polygon.getPoints()].map((value) => Math.round(value) + 0);
    expect(rounded()).toEqual([0, 0, 0, 10, -10, 10, -10, 0]);
    polygon.angle = Math.PI;
    // Baking starts from the given shape again, so the result is a half turn and not three
    // quarters.
    polygon.calculatePoints();
    expect(rounded()).toEqual([0, 0, -10, 0, -10, -10, 0, -10]);
  });

  test("written from outside, they count from the next test on", () => {
    const polygon = square();
    expect(polygon.collides(square(30))).toBe(false);
    // Entries 2 and 4 are the x of the two right corners; moving them to 40 stretches the square
    // over the one at 30.
    polygon.getPoints()[2] = polygon.getPoints()[4] = 40;
    // Position, angle and scale are unchanged, so without this call the old world points would
    // stay in use.
    polygon.updatePointsFromOutside();
    expect(polygon.collides(square(30))).toBe(true);
  });

  test("scaled, turned and moved in this order", () => {
    const polygon = square(100, 100);
    polygon.scale_x = 2;
    polygon.angle = Math.PI / 2;
    // Doubled in width and then turned, the shape covers x 90 to 100 and y 100 to 120. Turned
    // first, it would end at y 110 and miss this point.
    expect(polygon.collides(new Point(95, 115))).toBe(true);
    expect(polygon.collides(new Point(105, 105))).toBe(false);
  });
});

describe("a composite body", () => {
  test("collides where one of its parts does, and the result names the part", () => {
    const parts = [square(), square(100)];
    const composite = new CompositeBody(parts);
    const result = new Result();
    expect(composite.collides(square(105), result)).toBe(true);
    expect(result.a).toBe(parts[1]);
    expect(square(50).collides(composite)).toBe(false);
    expect(square().collides(new CompositeBody([]))).toBe(false);
  });

  test("is moved by moving every part, and has no place of its own", () => {
    const parts = [square(), square(100)];
    const composite = new CompositeBody(parts, 7, 7);
    expect(parts[1].x).toBe(100);
    composite.x = 50;
    // Both parts take the same x, so the distance of 100 between them is lost.
    expect(parts.map(({ x }) => x)).toEqual([50, 50]);
    expect(composite.x).toBeNaN();
  });
});
