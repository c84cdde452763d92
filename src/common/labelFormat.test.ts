/*
 * Checks where labels get cut, that no surrogate pair is split, and that the parts adjoin.
 */
import { expect, test } from "vitest";
import { Label } from "../engine/controls/Label.ts";
import { labelFormat } from "./labelFormat.ts";

const format = (text: string) => {
  const label = Object.assign(new Label(text), { fontSize: 20, color: "#ffffff" });
  const box = labelFormat(label);
  return { label, parts: Array.from({ length: box.childCount }, (_, i) => box.childAt(i) as Label) };
};

test("a short text stays one label", () => {
  // 102 × 20 = 2040 stays under the limit of 2048; one more character would be cut.
  const { label, parts } = format("云".repeat(102));
  expect(parts).toEqual([label]);
});

test("a long text is cut into labels side by side, and nothing is lost", () => {
  // Parts take 2000 / 20 = 100 code units; the lantern holds units 99 and 100, so the first cut
  // moves to 101.
  const text = `${"云".repeat(99)}🏮${"迹".repeat(150)}`;
  const { parts } = format(text);
  expect(parts.map((part) => part.text).join("")).toBe(text);
  expect(parts[0].text.endsWith("🏮")).toBe(true);
  expect(parts.map((part) => part.x)).toEqual([0, parts[0].width, parts[0].width + parts[1].width]);
});
