/*
 * Checks the tree of boxes through `Collisions`: against a brute-force comparison of all pairs, by
 * the exact padded box of one body, and by the rules of ownership.
 */
import { expect, test } from "vitest";
import type { Body } from "./Body.ts";
import { Collisions } from "./Collisions.ts";

/** A small repeatable source of numbers below `limit`. */
function numbers(seed: number) {
  let state = seed;
  // The same seed gives the same row of numbers, so a failing round can be repeated.
  return (limit: number) => {
    state = (state * 1103515245 + 12345) % 2147483648;
    return state % limit;
  };
}

test("the tree finds every body that collides, through moves and removals", () => {
  const next = numbers(7);
  const system = new Collisions();
  const bodies: Body[] = [];
  for (let i = 0; i < 60; i++) {
    const [x, y] = [next(500), next(500)];
    // Every third body is a circle without padding; the boxes get paddings from 0 to 4, so small
    // moves keep some of them in place.
    bodies.push(i % 3 ? system.createBox(x, y, 40, 30, 0.5, 1, 0, 1, 1, i % 5) : system.createCircle(x, y, 25));
  }
  for (let round = 0; round < 5; round++) {
    for (const body of bodies) {
      body.x += next(60) - 30;
      body.y += next(60) - 30;
    }
    system.remove(bodies.pop()!).update();
    for (const body of bodies) {
      const near = system.potentials([], body);
      // The tree may name bodies that don't collide, but must not miss one that does.
      for (const other of bodies) if (other !== body && body.collides(other)) expect(near).toContain(other);
      expect(near).not.toContain(body);
      expect(new Set(near).size).toBe(near.length);
    }
  }
  system.remove(...bodies);
  expect(system._bvh._hierarchy).toBeUndefined();
});

test("a body moved within its padding keeps its box until the padding changes", () => {
  const system = new Collisions();
  const body = system.createBox(0, 0, 10, 10, 0, 0, 0, 1, 1, 5);
  body.x = 4;
  system.update();
  // The box was stored as -5 to 15, and the body now spans 4 to 14, still inside.
  expect(body._bvh_min_x).toBe(-5);
  body.padding = 6;
  system.update();
  // 4 - 6: the changed padding places the body again although it hasn't moved.
  expect(body._bvh_min_x).toBe(-2);
  body.x = 50;
  system.update();
  expect(body._bvh_min_x).toBe(44);
});

test("a body belongs to one system; inserting it there again changes nothing", () => {
  const system = new Collisions();
  const body = system.createPoint(1, 1);
  system.insert(body).createPoint(1, 1);
  // Two and not three, since the repeated insert doesn't list the body twice.
  expect(system._bvh._bodies).toHaveLength(2);
  expect(() => new Collisions().insert(body)).toThrow("Body belongs to another collision system");
  system.remove(body);
  expect(() => body.potentials([])).toThrow("Body does not belong to a collision system");
});
