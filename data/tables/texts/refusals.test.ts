/*
 * Searches the sources for refusal codes and shows each one through tellRefusal, with the real
 * rows of `lang_cn` in place. A code without a text is noticed by the error that is logged for it.
 * Folders are relative, so the test has to run from the root of the project.
 */
import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { expect, test, vi } from "vitest";
import { E } from "../../../src/common/E.ts";
import { ConfigJsonCtrl } from "../../../src/config/ConfigJsonCtrl.ts";
import { tellRefusal } from "../../../src/ui/refusal.ts";
import { lang_cn } from "./index.ts";

/** Codes as the rules write them: `refuse("x")`, `refused("x")`, `find(thing, "x")`, `assert(thing, "x")`. */
const CODES =
  /\b(?:refused?|tellRefusal)\(\s*["`]([^"`]+)["`]|\b(?:find|assert)\((?:[^;]*?),\s*["`]([\w{}$.]+)["`],?\s*\)/g;

const sources = ["src/model", "src/features", "src/ui", "server"].flatMap((folder) =>
  readdirSync(folder, { recursive: true, encoding: "utf8" })
    .filter((file) => file.endsWith(".ts") && !file.endsWith(".test.ts"))
    .map((file) => join(folder, file)),
);

test("whatever the rules refuse, the player reads why", () => {
  const texts = new Map(lang_cn.map((row) => [row.key, row]));
  ConfigJsonCtrl.Interface = { Lang_cnJson: texts } as never;
  const withoutText = vi.spyOn(console, "error").mockReturnValue();
  vi.spyOn(E, "event").mockReturnValue(undefined as never);
  let count = 0;
  for (const file of sources) {
    for (const [, code, named] of readFileSync(file, "utf8").matchAll(CODES)) {
      count += 1;
      // `code` comes from the first half of the pattern, `named` from the second. Parts filled in
      // at run time become 1: "need_${n}" is tried as "need_1".
      tellRefusal((code ?? named).replace(/\$\{[^}]*\}/g, "1"));
    }
  }
  // Without this, a pattern or folder that no longer matches would let the test pass with nothing
  // tried.
  expect(count).toBeGreaterThan(300);
  // Comparing sets makes a failure list each code once, however often it is used.
  expect(new Set(withoutText.mock.calls.map(([, code]) => code))).toEqual(new Set());
});
