/*
 * Checks how far small letters grow on a small screen. The least size lives in the tested module,
 * so it is set to 20 before each test and taken back to 0 after it.
 */
import { afterEach, beforeEach, expect, test } from "vitest";
import type { Room } from "./layoutLegibly.ts";
import { layoutLegibly, setLeastSize } from "./layoutLegibly.ts";

beforeEach(() => setLeastSize(20));
afterEach(() => setLeastSize(0));

const sizeOf = (text: string, size: number, wraps: boolean, room: Room) =>
  layoutLegibly([{ text, style: { size, color: "#fff" } }], wraps, room, 0).lines[0].pieces[0].run.style.size;

// In a box 72 wide, four signs of 18 just fit and four of 19 need 76. Seven signs in 112 stay on
// one line up to 16.
test.each<[string, string, number, boolean, Room, number]>([
  ["that may grow", "灯火相伴", 14, false, {}, 20],
  ["that is large enough", "灯火相伴", 24, false, {}, 24],
  ["in a box with some room", "灯火相伴", 14, false, { width: 72, height: 26 }, 18],
  ["that fills its box", "灯火相伴", 14, false, { width: 56 }, 14],
  ["whose last word would fall on a line that isn't there", "一二三四五六七", 14, true, { width: 112, height: 20 }, 16],
  ["with room for another line", "一二三四五六七", 14, true, { width: 112, height: 60 }, 20],
])("On a small screen a text %s is drawn legibly if it can be", (_, text, size, wraps, room, drawn) => {
  expect(sizeOf(text, size, wraps, room)).toBe(drawn);
});
