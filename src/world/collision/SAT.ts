/*
 * Decides whether two circles or polygons overlap and, on request, how deep, which way and who
 * holds whom. `SAT` resets the result, brings polygons up to date, tries the cheap box test and
 * then hands over to the test for the pair's kinds. Those tests stop at the first gap they find,
 * so after a miss the details in a result are unfinished. World points must be fresh before boxes
 * and normals are read, which fixes the order of the steps.
 */
import type { Circle } from "./Circle.ts";
import type { Polygon } from "./Polygon.ts";
import type { Result } from "./Result.ts";

export type SimpleBody = Circle | Polygon;

/**
 * Reads a flag instead of using `instanceof`, since the classes are imported as types alone and do
 * not exist here at run time.
 */
const isPolygon = (body: SimpleBody): body is Polygon => body._polygon;

/** Whether two simple bodies overlap. A result, if one is given, tells how. */
export function SAT(a: SimpleBody, b: SimpleBody, result?: Result, aabb = true): boolean {
  // `separatingAxis` only ever clears the inside flags and takes its first depth when `overlap` is
  // undefined, so a reused result has to start from these values.
  if (result) {
    result.a = a;
    result.b = b;
    result.a_in_b = result.b_in_a = true;
    result.overlap = undefined;
    result.overlap_x = result.overlap_y = 0;
  }
  // A moved polygon still has its old box until this runs. It also marks the normals as outdated
  // when the points change.
  if (isPolygon(a)) a.refresh();
  if (isPolygon(b)) b.refresh();
  const collision = (!aabb || aabbAABB(a, b)) && testPair(a, b, result);
  if (result) result.collision = collision;
  return collision;
}

function testPair(a: SimpleBody, b: SimpleBody, result?: Result): boolean {
  // Left until the box test has passed, which spares distant pairs the square roots.
  if (isPolygon(a) && a._dirty_normals) a._calculateNormals();
  if (isPolygon(b) && b._dirty_normals) b._calculateNormals();
  if (isPolygon(a)) return isPolygon(b) ? polygonPolygon(a, b, result) : polygonCircle(a, b, result);
  return isPolygon(b) ? polygonCircle(b, a, result, true) : circleCircle(a, b, result);
}

/** Whether the boxes around the bodies overlap; touching is not enough. */
export function aabbAABB(a: SimpleBody, b: SimpleBody): boolean {
  // A polygon's box is stored, a circle's is worked out here: centre x 13 with radius 6 spans 7 to
  // 19.
  const ra = isPolygon(a) ? 0 : a.radius * a.scale;
  const rb = isPolygon(b) ? 0 : b.radius * b.scale;
  return (
    (isPolygon(a) ? a._min_x : a.x - ra) < (isPolygon(b) ? b._max_x : b.x + rb) &&
    (isPolygon(a) ? a._min_y : a.y - ra) < (isPolygon(b) ? b._max_y : b.y + rb) &&
    (isPolygon(a) ? a._max_x : a.x + ra) > (isPolygon(b) ? b._min_x : b.x - rb) &&
    (isPolygon(a) ? a._max_y : a.y + ra) > (isPolygon(b) ? b._min_y : b.y - rb)
  );
}

function polygonPolygon(a: Polygon, b: Polygon, result?: Result): boolean {
  const [ac, bc] = [a._coords, b._coords];
  // Neither point has an axis that could separate them, so without this case any two points would
  // collide.
  if (ac.length === 2 && bc.length === 2) {
    if (result) result.overlap = 0;
    return ac[0] === bc[0] && ac[1] === bc[1];
  }
  // Both sets of normals are needed, as a gap may show along an edge of only one polygon. The
  // smallest depth carries over from the first set to the second.
  return !isSeparatedAlong(a._normals, ac, bc, result) && !isSeparatedAlong(b._normals, ac, bc, result);
}

function isSeparatedAlong(normals: Float64Array, a: Float64Array, b: Float64Array, result?: Result): boolean {
  // A single point has no edges, so no axes.
  if (normals.length <= 2) return false;
  for (let i = 0; i < normals.length; i += 2) {
    if (separatingAxis(a, b, normals[i], normals[i + 1], result)) return true;
  }
  return false;
}

/** Whether the points of `a` and `b`, seen along the axis, lie apart. If not, the result takes the smallest overlap. */
function separatingAxis(a: Float64Array, b: Float64Array, x: number, y: number, result?: Result): boolean {
  // Reached with an empty polygon when the box test is off; it counts as apart.
  if (a.length === 0 || b.length === 0) return true;
  // Both ends start at the first point, so a value below the start cannot also be a new end, and
  // `else if` is enough.
  let aStart = a[0] * x + a[1] * y;
  let aEnd = aStart;
  for (let i = 2; i < a.length; i += 2) {
    const at = a[i] * x + a[i + 1] * y;
    if (at < aStart) aStart = at;
    else if (at > aEnd) aEnd = at;
  }
  let bStart = b[0] * x + b[1] * y;
  let bEnd = bStart;
  for (let i = 2; i < b.length; i += 2) {
    const at = b[i] * x + b[i + 1] * y;
    if (at < bStart) bStart = at;
    else if (at > bEnd) bEnd = at;
  }
  // Strict on both sides: spans 0 to 10 and 10 to 20 touch and are not apart.
  if (aStart > bEnd || aEnd < bStart) return true;
  if (!result) return false;

  // The sign tells on which side `b` lies along the axis. For spans 0 to 10 and 8 to 18, `before`
  // is 2 and `behind` 18, so the overlap is +2.
  const before = aEnd - bStart;
  const behind = bEnd - aStart;
  let overlap = before < behind ? before : -behind;
  // Equal starts go to the other branch, which clears `b_in_a`. Two identical polygons therefore
  // report only `a_in_b`.
  if (aStart < bStart) {
    result.a_in_b = false;
    if (aEnd < bEnd) {
      overlap = before;
      result.b_in_a = false;
    }
  } else {
    result.b_in_a = false;
    if (aEnd > bEnd) {
      overlap = -behind;
      result.a_in_b = false;
    }
  }
  const depth = Math.abs(overlap);
  // On equal depths the earlier axis stays.
  if (result.overlap === undefined || result.overlap > depth) {
    const sign = overlap < 0 ? -1 : 1;
    result.overlap = depth;
    result.overlap_x = x * sign;
    result.overlap_y = y * sign;
  }
  return false;
}

/** Where the point (vx, vy) from an edge's start lies along the edge: before it, beside it or past it. */
function regionOf(vx: number, vy: number, edgeX: number, edgeY: number): -1 | 0 | 1 {
  // Compared with the squared length, which needs no root. For (13, 14) and the edge (10, 0), 130
  // exceeds 100, so the point lies past the end.
  const along = vx * edgeX + vy * edgeY;
  if (along < 0) return -1;
  return along > edgeX * edgeX + edgeY * edgeY ? 1 : 0;
}

/** The polygon is the source of the test, or with `reverse` the circle. */
function polygonCircle(polygon: Polygon, circle: Circle, result?: Result, reverse = false): boolean {
  const { _coords: coords, _edges: edges, _normals: normals, _turn: turn } = polygon;
  const { x, y } = circle;
  const radius = circle.radius * circle.scale;
  const radius2 = radius * radius;
  const { length } = coords;
  if (length === 0) return false;

  let polygonInside = true;
  let circleInside = true;
  let depth: number | undefined;
  let depthX = 0;
  let depthY = 0;

  // A lone point has no edges, so only its distance to the centre counts. It can lie in the circle
  // but never hold it.
  if (length === 2) {
    const vx = x - coords[0];
    const vy = y - coords[1];
    const distance2 = vx * vx + vy * vy;
    if (distance2 > radius2) return false;
    const distance = Math.sqrt(distance2);
    depth = radius - distance;
    depthX = distance ? vx / distance : 0;
    depthY = distance ? vy / distance : 0;
    circleInside = false;
  } else {
    for (let i = 0; i < length; i += 2) {
      const vx = x - coords[i];
      const vy = y - coords[i + 1];
      if (vx * vx + vy * vy > radius2) polygonInside = false;

      let newDepth: number;
      let newX: number;
      let newY: number;
      const region = regionOf(vx, vy, edges[i], edges[i + 1]);
      if (region !== 0) {
        // Beyond this edge, the nearest point may be the corner shared with the neighbouring edge.
        const next = i + 2 < length ? i + 2 : 0;
        // Before the first edge comes the last one, hence the wrap to `length - 2`.
        const neighbour = region < 0 ? (i > 0 ? i : length) - 2 : next;
        const beside = regionOf(
          x - coords[neighbour],
          y - coords[neighbour + 1],
          edges[neighbour],
          edges[neighbour + 1],
        );
        // The corner is nearest only if the centre is past one edge and before the other.
        // Otherwise this edge has no say and another one decides.
        if (beside !== -region) continue;
        const corner = region < 0 ? i : next;
        const tx = x - coords[corner];
        const ty = y - coords[corner + 1];
        const distance2 = tx * tx + ty * ty;
        if (distance2 > radius2) return false;
        if (!result) continue;
        const distance = Math.sqrt(distance2);
        newDepth = radius - distance;
        newX = distance ? tx / distance : 0;
        newY = distance ? ty / distance : 0;
        circleInside = false;
      } else {
        // `turn` makes the normal point outwards whichever way the points run, so `outside` is
        // positive beyond the edge.
        newX = normals[i] * turn;
        newY = normals[i + 1] * turn;
        const outside = vx * newX + vy * newY;
        if (outside > 0 && outside > radius) return false;
        newDepth = radius - outside;
        // The circle is inside only if it clears every edge by its whole radius. With radius 2 and
        // the centre 5 inside, the depth is 7, at least 4, so the flag stays.
        if (outside >= 0 || newDepth < 2 * radius) circleInside = false;
      }
      if (depth === undefined || depth > newDepth) {
        depth = newDepth;
        depthX = newX;
        depthY = newY;
      }
    }
  }

  if (result) {
    // The work above runs from polygon to circle; with the circle as source, the flags swap and
    // the direction turns round.
    result.a_in_b = reverse ? circleInside : polygonInside;
    result.b_in_a = reverse ? polygonInside : circleInside;
    result.overlap = depth;
    result.overlap_x = reverse ? -depthX : depthX;
    result.overlap_y = reverse ? -depthY : depthY;
  }
  return true;
}

function circleCircle(a: Circle, b: Circle, result?: Result): boolean {
  const ra = a.radius * a.scale;
  const rb = b.radius * b.scale;
  const x = b.x - a.x;
  const y = b.y - a.y;
  const distance2 = x * x + y * y;
  // Touching counts: radii 2 and 3 with centres (3, 4) apart give 25 against 25.
  if (distance2 > (ra + rb) * (ra + rb)) return false;
  if (!result) return true;
  const distance = Math.sqrt(distance2);
  // Equal circles on one centre set both flags.
  result.a_in_b = ra <= rb && distance <= rb - ra;
  result.b_in_a = rb <= ra && distance <= ra - rb;
  result.overlap = ra + rb - distance;
  // Around one centre there is no direction, and 0 avoids a division that would give NaN.
  result.overlap_x = distance ? x / distance : 0;
  result.overlap_y = distance ? y / distance : 0;
  return true;
}
