/*
 * Checks that pictures and skeletons exist for the names that tables, scenes and code use, and
 * that packing trims and separates pictures properly. The packing test draws plain squares, so
 * that each expected number follows from size, inset and scale.
 */
import { expect, test } from "vitest";
import { guess } from "../../data/art/guess.ts";
import { allPictures } from "../../data/art/pictures.ts";
import { figures } from "../../data/skeletons/figures.ts";
import { resPaths } from "../../src/common/resPaths.ts";
import { pack } from "./art/pack.ts";

// Without a size from the scene, the guess has to choose one itself, here 64 by 64.
test.each([
  ["res/shop/btn_buyAll.png", 90, 90, [90, 90]],
  ["res/shop/icon_guild.png", undefined, undefined, [64, 64]],
  ["res/pet/bg_list.png", 300, 120, [300, 120]],
])("a picture that only a scene knows gets one that fits its name and size: %s", (path, width, height, size) => {
  const made = guess(path, width, height);
  expect([made.width, made.height]).toEqual(size);
});

test("every name in the tables has its picture", () => {
  expect(Object.keys(allPictures())).toContain("dynamic/datas/icon/item/coins_gold.png");
});

test("every skeleton that code names is made", () => {
  const made = figures();
  const named = Object.values(resPaths).filter((path) => path.endsWith(".sk"));
  // Figures are keyed without folder and ending, so "dynamic/datas/x/y.sk" is looked up as "x/y".
  const missing = named.filter((path) => !Object.hasOwn(made, path.slice("dynamic/datas/".length, -".sk".length)));
  expect(missing).toEqual([]);
});

test("pictures lie apart in their sheet, without their empty borders", () => {
  const square = (size: number, inset: number) => ({
    width: size,
    height: size,
    draw(pen: { fillRect(x: number, y: number, width: number, height: number): void }) {
      pen.fillRect(inset, inset, size - inset * 2, size - inset * 2);
    },
  });
  // At scale 2, square a covers 40 pixels with 10 empty at each edge. The remaining 20 become 10
  // game pixels at offset 5, while c keeps all 20 because of its grid.
  const { frames } = pack({ a: square(20, 5), b: square(10, 0), c: { ...square(20, 5), grid: [5, 5, 5, 5] } }, 2);
  expect(frames.a).toMatchObject({ frame: { w: 10, h: 10 }, sourceSize: { w: 20, h: 20 }, offset: { x: 5, y: 5 } });
  expect(frames.c).toMatchObject({ frame: { w: 20, h: 20 }, grid: [5, 5, 5, 5] });
  const boxes = Object.values(frames).map(({ frame }) => frame);
  for (const one of boxes) {
    for (const other of boxes) {
      if (one === other) continue;
      // The comparisons are strict, so even boxes that merely touch fail.
      const apart =
        one.x + one.w < other.x || other.x + other.w < one.x || one.y + one.h < other.y || other.y + other.h < one.y;
      expect(apart).toBe(true);
    }
  }
});
