import { readdirSync, readFileSync } from "node:fs";
import { expect, test } from "vitest";
import { allPictures } from "../../data/art/pictures.ts";
import { figures } from "../../data/skeletons/figures.ts";
import { resPaths } from "../../src/game/common/resPaths.ts";
import { pack } from "./art/pack.ts";

test("every picture that a scene shows is drawn: add what is missing to data/art/screens", () => {
  const drawn = allPictures();
  const missing = readdirSync("data/scenes", { recursive: true, encoding: "utf8" })
    .filter((file) => file.endsWith(".tsx"))
    .flatMap((file) => {
      const named = readFileSync(`data/scenes/${file}`, "utf8").match(/\b(res|dynamic)\/[\w/.+ -]+\.(png|jpg)/g) ?? [];
      return named.filter((path) => !Object.hasOwn(drawn, path)).map((path) => `${file}: ${path}`);
    });
  expect(missing).toEqual([]);
});

test("every skeleton that code names is made", () => {
  const made = figures();
  const named = Object.values(resPaths).filter((path) => path.endsWith(".sk"));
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
  const { frames } = pack({ a: square(20, 5), b: square(10, 0), c: { ...square(20, 5), grid: [5, 5, 5, 5] } }, 2);
  expect(frames.a).toMatchObject({ frame: { w: 10, h: 10 }, sourceSize: { w: 20, h: 20 }, offset: { x: 5, y: 5 } });
  expect(frames.c).toMatchObject({ frame: { w: 20, h: 20 }, grid: [5, 5, 5, 5] });
  const boxes = Object.values(frames).map(({ frame }) => frame);
  for (const one of boxes) {
    for (const other of boxes) {
      if (one === other) continue;
      const apart =
        one.x + one.w < other.x || other.x + other.w < one.x || one.y + one.h < other.y || other.y + other.h < one.y;
      expect(apart).toBe(true);
    }
  }
});
