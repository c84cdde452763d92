/*
 * Checks line breaking and the reading of markup. The first tests lay out plain runs, a later one
 * feeds runs read from markup into the layout, and the last looks at those runs alone. All of them
 * start from one base style of size 20.
 */
import { expect, test } from "vitest";
import { layoutText } from "./layoutText.ts";
import { readMarkup } from "./readMarkup.ts";

const style = { size: 20, color: "#000000" };

/**
 * An ideograph is as wide as its font size, so a room of `signs * 20` holds that many of them.
 */
const linesOf = (text: string, signs: number) =>
  layoutText([{ text, style }], signs * 20).lines.map(({ pieces }) => pieces.map((piece) => piece.text).join(""));

test.each([
  ["at any Chinese sign", "云海之上有群岛", 4, ["云海之上", "有群岛"]],
  ["but not before an end mark", "风起了，走吧", 3, ["风起", "了，走", "吧"]],
  ["nor after an opening one", "去吧“云", 3, ["去吧", "“云"]],
  ["nor inside a number or word", "共12345灯", 3, ["共", "12345", "灯"]],
  ["where the text says so", "云\n\n海", 3, ["云", "", "海"]],
  ["anywhere, if a word is longer than the line", "wwwwwwww", 3, ["www", "www", "ww"]],
])("lines break %s", (_, text, signs, lines) => {
  expect(linesOf(text, signs)).toEqual(lines);
});

test("a large run that moves to the next line leaves the line above as it was", () => {
  const large = { size: 40, color: "#000000" };
  // The large sign needs 40, but only 20 of the 60 are left, so it moves down. The heights are 20
  // * 1.3 = 26 and 40 * 1.3 = 52, together 78.
  const { lines, height } = layoutText(
    [
      { text: "云海", style },
      { text: "灯", style: large },
    ],
    60,
  );
  expect(lines.map((line) => line.height)).toEqual([26, 52]);
  expect(height).toBe(78);
});

test.each([
  ["a mark behind a coloured word", "去看<b>云海</b>，吧", ["去看云", "海，吧"]],
  ["a mark before one", "看海风《<b>云迹</b>》", ["看海风", "《云迹》"]],
  ["a number of two colours", "共有<b>12</b>/20", ["共有", "12/20"]],
  ["a picture", '云海灯<img src="a.png" width="20"/>。', ["云海灯", "◇。"]],
])("no line begins or ends with what belongs to its neighbour: %s", (_, markup, lines) => {
  // Each tag starts a run of its own, so what belongs together here lies in different pieces and
  // the layout has to carry the end of a line along. A picture has no text and is shown as a
  // diamond.
  const laidOut = layoutText(readMarkup(markup, style), 80).lines;
  expect(laidOut.map(({ pieces }) => pieces.map(({ text }) => text || "◇").join(""))).toEqual(lines);
});

const read = (markup: string) =>
  readMarkup(markup, style).map((run) => ("text" in run ? [run.text, run.style.color, run.style.size] : run.picture));

// The colour in `style` wins because it is written after the `color` attribute. A block puts its
// line break at the start of the text that follows it, while `br` adds one at once.
test.each([
  [
    "colour and size, in both spellings",
    "<font color='#ff0000' style='fontSize:30;color:#00ff00'>云</font>海",
    [
      ["云", "#00ff00", 30],
      ["海", "#000000", 20],
    ],
  ],
  ["escapes and hard spaces", "&lt;b&gt;&nbsp;&#20113;&#x6d77;", [["<b>\u00a0云海", "#000000", 20]]],
  [
    "blocks on lines of their own",
    "云<p>海</p>岛<br/>",
    [
      ["云", "#000000", 20],
      ["\n海", "#000000", 20],
      ["\n岛\n", "#000000", 20],
    ],
  ],
  ["pictures of the game", '<img src="res/kit/badge.png" width="20"/>', ["res/kit/badge.png"]],
  ["no pictures from elsewhere", '<img src="https://a.b/c.png"/><img src="//a.b/c.png"/><img src="data:x"/>', []],
  ["the text alone of any other tag", "<script>x</script><a href='javascript:y'>z</a>", [["xz", "#000000", 20]]],
  ["a lone bracket as it stands", "3 < 5", [["3 < 5", "#000000", 20]]],
])("markup knows %s", (_, markup, runs) => {
  expect(read(markup)).toEqual(runs);
});
