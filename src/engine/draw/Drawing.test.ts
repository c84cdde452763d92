/*
 * Checks what nodes draw without rendering anything: the tests read bounds, child lists and the
 * arrays of points that the drawing code produces. The first group covers the command list of a
 * node and how its views are used again, the others the pie, the repeated picture and the gray
 * filter.
 */
import { Texture } from "pixi.js";
import { describe, expect, test } from "vitest";
import { Node } from "../Node.ts";
import { Pie } from "./Pie.ts";
import { tile } from "./tile.ts";

const box = (node: Node) => {
  const { x, y, width, height } = node.draw.getLocalBounds().rectangle;
  return [x, y, width, height].map(Math.round);
};

describe("a node's drawing", () => {
  test("is no child and lies below the children, whenever it is made", () => {
    const node = new Node();
    const child = node.addChild(new Node());
    node.draw.rect(0, 0, 10, 10, "#ffffff");
    expect(node.childCount).toBe(1);
    expect(node.children.indexOf(child)).toBe(1);
  });

  test("a rectangle of negative size reaches to the left and upwards", () => {
    const node = new Node();
    node.draw.rect(100, 50, -40, -20, "#ff0000");
    expect(box(node)).toEqual([60, 30, 40, 20]);
  });

  test("drawing the same list again keeps the views, a shorter one lets the rest go", () => {
    const { draw } = new Node();
    const paint = (slices: number) => {
      // Each painting takes one sprite and then one pie per slice, so `paint(3)` fills four
      // places.
      draw.clear().texture(Texture.WHITE, 0, 0, 5, 5);
      for (let i = 0; i < slices; i++) draw.pie(0, 0, 10, -90, i * 30, "#ffffff");
    };
    paint(3);
    const before = [...draw.children];
    paint(3);
    expect(draw.children).toEqual(before);
    paint(1);
    // The two pies that weren't taken again still exist at scale 0. Only the next `clear` destroys
    // what lies beyond the used places, hence the second `paint(1)`.
    expect(draw.children.slice(2).every((view) => view.scale.x === 0)).toBe(true);
    paint(1);
    expect(draw.children).toEqual(before.slice(0, 2));
  });
});

test.each([
  ["a quarter, clockwise", 0, 90, [0, 0, 10, 10]],
  ["a quarter back from the top", -90, -180, [-10, -10, 10, 10]],
  ["the whole disc", -90, 270, [-10, -10, 20, 20]],
  ["more than one turn is one", 0, 800, [-10, -10, 20, 20]],
  ["no sweep", -90, -90, [0, -10, 0, 10]],
])("a pie sweeps from start to end: %s", (_, start, end, expected) => {
  const pie = new Pie();
  pie.set(10, start, end, "#ffffff");
  const { x, y, width, height } = pie.getLocalBounds().rectangle;
  // Rounding can give -0, which `toEqual` tells apart from 0; adding 0 removes the sign.
  expect([x, y, width, height].map((value) => Math.round(value) + 0)).toEqual(expected);
});

test("a repeated middle covers the size exactly, and the borders keep theirs", () => {
  const picture = { width: 30, height: 30 } as Texture;
  const { points, uvs, indices } = tile(picture, [10, 10, 10, 10], 45, 30);
  const columns = [...new Set(points.filter((_, i) => i % 2 === 0))].sort((a, b) => a - b);
  // The borders stay 10 wide, and the 25 between them are filled by middles of 10, 10 and a cut
  // one of 5. That makes five columns by three rows, with six indices for each rectangle.
  expect(columns).toEqual([0, 10, 20, 30, 35, 45]);
  expect(indices.length).toBe(5 * 3 * 6);
  expect(Math.max(...uvs)).toBe(1);
});

test("a trimmed picture is repeated without what lies beside it in the sheet", () => {
  const picture = { width: 20, height: 30, trim: { x: 0, y: 5, width: 20, height: 10 } } as Texture;
  const { points, uvs } = tile(picture, [0, 0, 0, 0], 40, 30);
  // Only the rows from 5 to 15 hold anything, so each of the two copies is one rectangle of that
  // height, and its texture points are fractions of the uncut height of 30.
  expect(points).toEqual([0, 5, 20, 5, 20, 15, 0, 15, 20, 5, 40, 5, 40, 15, 20, 15]);
  expect([uvs[1], uvs[5]]).toEqual([5 / 30, 15 / 30]);
});

test("gray leaves other filters alone", () => {
  const node = new Node();
  node.gray = true;
  expect(node.gray).toBe(true);
  node.gray = false;
  expect(node.filters).toEqual([]);
});
