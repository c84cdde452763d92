/*
 * Feeds short script texts to `readLooseJson` and checks the value or the error. Texts that are
 * strict JSON after the assignment go through `JSON.parse`, the others through the hand-written
 * reader, so both ways are covered.
 */
import { expect, test } from "vitest";
import { readLooseJson } from "./looseJson.ts";

test.each([
  ["plain data", '{"a": [1, "x", true, null]}', { a: [1, "x", true, null] }],
  ["a declared name", 'var zmjson = {"item": [["id"], [1]]};', { item: [["id"], [1]] }],
  ["an assignment to a member", 'window.ServerInfo = [{name: "本地", port: 8180}]', [{ name: "本地", port: 8180 }]],
  [
    "bare and whole-number names, trailing commas",
    "x = {30: 1500, COLOR_RED: [1.0, -0.5,],}",
    { 30: 1500, COLOR_RED: [1, -0.5] },
  ],
  ["comments", '// head = 1\nvar a = { /* "b": 1, */ c: "// no comment" // end\n}', { c: "// no comment" }],
  ["a second statement, which doesn't count", "var a = {b: 1}\nif (window) window.a = a;", { b: 1 }],
  ["escapes", 'a = {b: "say \\"hi\\"\\n"}', { b: 'say "hi"\n' }],
  ["nothing but a comment", "/* empty */ ", undefined],
])("reads %s", (_, text, value) => {
  expect(readLooseJson(text)).toEqual(value);
});

// The bare name `admin` makes `JSON.parse` fail, so the hand-written reader builds this object.
// Plain assignment to `__proto__` would set the prototype, and `value.admin` would be true.
test("reads a member named __proto__ as data", () => {
  const value = readLooseJson('a = {"__proto__": {admin: true}}') as Record<string, unknown>;
  expect(value.admin).toBeUndefined();
  expect(Object.hasOwn(value, "__proto__")).toBe(true);
});

// The line is counted where reading stops: in the second text that is after `alert`, past one line
// break.
test.each([
  ["a = {b: 1", "Line 1"],
  ["a = {\n b: alert(1)\n}", "Line 2"],
  ["a = [1 2]", "Line 1"],
])("refuses %j and names the line", (text, message) => {
  expect(() => readLooseJson(text)).toThrow(message);
});
