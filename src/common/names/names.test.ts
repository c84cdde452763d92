/*
 * Gathers the event names of the modules in this folder and fails when two carry the same string,
 * or when two screens share an id.
 */
import { expect, test } from "vitest";
import { Evt } from "../Evt.ts";
import { UICtrlEnum } from "./UICtrlEnum.ts";

const features = import.meta.glob<{ Evt?: Record<string, string>; TipBtnEm?: Record<string, string> }>(
  ["./*.ts", "!./*.test.ts"],
  { eager: true },
);

/**
 * Lists each occurrence after the first, so a name that stands three times appears twice.
 */
const repeated = (values: string[]) => values.filter((value, i) => values.indexOf(value) !== i);

test("no two events share a name on the bus, but for the one that is the same", () => {
  const events = Object.values(features).flatMap((names) => [names.Evt ?? {}, names.TipBtnEm ?? {}]);
  expect(repeated([Evt, ...events].flatMap((names) => Object.values(names)))).toEqual(["MAP_GET_AREA_INFO"]);
});

test("every screen has an id of its own", () => {
  expect(repeated(Object.values(UICtrlEnum))).toEqual([]);
});
