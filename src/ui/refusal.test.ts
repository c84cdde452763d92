/*
 * Checks what the player is told when a remote call fails, and what ask() returns. A listener on
 * the notice event records the texts, and a small language table knows a single code.
 */
import { beforeEach, expect, test, vi } from "vitest";
import { E } from "../common/E.ts";
import { Evt } from "../common/Evt.ts";
import { ConfigJsonCtrl } from "../config/ConfigJsonCtrl.ts";
import { LostLine } from "../net/LostLine.ts";
import { ask } from "./refusal.ts";

const told = vi.fn();

beforeEach(() => {
  const { Interface } = ConfigJsonCtrl;
  // Only this code has a text, so the other cases must end in the general sentence.
  ConfigJsonCtrl.Interface = { Lang_cnJson: new Map([["cost_not_enough", { content: "消耗道具不足" }]]) } as never;
  // Refusals without a text are logged, which would clutter the test's output.
  vi.spyOn(console, "error").mockImplementation(() => {});
  told.mockClear();
  // The mock serves as both owner and handler, and off() needs the same pair.
  E.on(Evt.TIP_NOTICE, told, told);
  return () => {
    E.off(Evt.TIP_NOTICE, told, told);
    ConfigJsonCtrl.Interface = Interface;
    vi.restoreAllMocks();
  };
});

test.each([
  ["cost_not_enough", "消耗道具不足"],
  ["no_such_code", "操作没有成功，请稍后再试"],
  [new TypeError("x is undefined"), "操作没有成功，请稍后再试"],
])("a call that fails with %s is told as %s", async (reason, text) => {
  expect(await ask(Promise.reject(reason))).toBeUndefined();
  expect(told.mock.calls).toEqual([[text]]);
});

test("a call whose line is lost says nothing over the question about that", async () => {
  expect(await ask(Promise.reject(new LostLine()))).toBeUndefined();
  expect(told).not.toHaveBeenCalled();
});

test("a call that is taken gives its answer, also when that is nothing", async () => {
  // The wrapping object tells an empty answer from a refusal, which gives plain undefined.
  expect(await ask(Promise.resolve(undefined))).toEqual({ answer: undefined });
  expect(told).not.toHaveBeenCalled();
});
