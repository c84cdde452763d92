/*
 * Checks both ways through `readData`: text that `JSON.parse` accepts once it is cut to its
 * outermost brackets, and looser notation that falls through to the reader, along with the errors
 * the reader throws.
 */
import { expect, test } from "vitest";
import { readData } from "./readData.ts";

test("reads what people write into settings", () => {
  // The brace in the first comment makes the cut text invalid JSON, so the reader has to take
  // over. It must stop after the first value and ignore the second assignment.
  const text = `// Settings {of the game}
    var RVGameSetting = {
      /* speeds = pixels per second */
      SPEED: 1.0, "颜色": "#fff", NEGATIVE: -0.5, // , "no": 1
      ACTOR_COMBO: { 10: [1, 2,], 20: [] },
      云: true, last: "a // \\" b",
    };
    if (typeof window !== "undefined") window.RVGameSetting = { SPEED: 2 };`;
  expect(readData(text, "gamesetting")).toEqual({
    SPEED: 1,
    颜色: "#fff",
    NEGATIVE: -0.5,
    ACTOR_COMBO: { 10: [1, 2], 20: [] },
    云: true,
    last: 'a // " b',
  });
});

test("plain JSON needs no name", () => {
  expect(readData('[{"ip": "localhost"}]', "serverinfo")).toEqual([{ ip: "localhost" }]);
  // Cutting from the first bracket to the last drops the assignment and the semicolon.
  expect(readData('var zmjson = {"item": [["id"]]};\n', "zmjson")).toEqual({ item: [["id"]] });
});

test("names from outside stay data", () => {
  // Plain assignment to `__proto__` would set the prototype, and `admin` would then be found
  // through it.
  const read = readData('{ __proto__: { admin: true }, "constructor": 1 }', "x");
  expect(read.admin).toBeUndefined();
  expect(Object.keys(read)).toEqual(["__proto__", "constructor"]);
});

test.each([
  ["a missing colon", "{ a: 1,\n b 2 }", 'line 2: can\'t read "b 2 }"'],
  ["code", "{ a: alert(1) }", 'line 1: can\'t read "alert(1) }"'],
  ["a file that breaks off", "{ a: [1, 2", 'line 1: can\'t read ""'],
  ["a file without data", "var zmjson = null;", 'line 1: can\'t read "null;"'],
  ["an empty file", "", 'line 1: can\'t read ""'],
  ["a page in place of the file", "<!doctype html>", 'line 1: can\'t read "<!doctype html>"'],
])("%s is refused with the file's name and the line", (_, text, message) => {
  expect(() => readData(text, "gamesetting")).toThrow(`gamesetting, ${message}`);
});
