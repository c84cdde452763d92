/*
 * Checks the screens as a whole: each view class that the contract names can be built, and each
 * picture that the packed scenes name can be found. The paths are relative, so the tests must run
 * from the project's root. The scene pack is loaded once before both.
 */
import { existsSync, readFileSync } from "node:fs";
import { beforeAll, expect, test, vi } from "vitest";
import { classNamed } from "../engine/ClassRegistry.ts";
import type { View } from "../engine/controls/View.ts";
import { stage } from "../engine/Stage.ts";
import { loadScenePack } from "../engine/scene/scenePack.ts";
import "../engine/controls/kinds.ts";
import "../start/sceneScripts.ts";
import "./resui/root.ts";

const contract: Record<string, { type: string }> = JSON.parse(readFileSync("data/scenes/contract.json", "utf8"));

/** Those beside a scene file of the same name carry their description themselves. */
const names = Object.keys(contract).filter((id) => !id.endsWith(".inline"));

beforeAll(() => loadScenePack());

test("every screen of the game can be built, shown and taken away", () => {
  // Without a renderer no picture is read, which is told.
  const complaints = vi.spyOn(console, "error").mockImplementation(() => {});
  vi.spyOn(console, "warn").mockImplementation(() => {});
  // Failures are collected as text, so one broken screen doesn't hide the others. An id a/b is
  // looked up as the class ui.resui.a.bUI.
  const broken = names.flatMap((id) => {
    const viewClass = classNamed<View>(`ui.resui.${id.replaceAll("/", ".")}UI`);
    if (!viewClass) return `${id}: no view class`;
    try {
      stage.addChild(new viewClass()).destroy();
      return [];
    } catch (error) {
      return `${id}: ${(error as Error).message}`;
    }
  });
  expect(broken).toEqual([]);
  // Errors that are only logged, not thrown, fail the test too. Warnings are silenced and not
  // checked.
  expect(complaints.mock.calls).toEqual([]);
}, 30_000);

test("every picture that a screen names exists", () => {
  const scenes = readFileSync("public/resui/scenes.json", "utf8");
  const atlases = JSON.parse(readFileSync("public/fileconfig.json", "utf8"));
  const named = new Set([...scenes.matchAll(/"(?:skin|texture)":"([^"]+)"/g)].map(([, path]) => path));
  // A picture counts as present if it is a key of fileconfig.json or a file of its own under
  // public.
  const missing = [...named].filter((path) => !(path in atlases) && !existsSync(`public/${path}`));
  expect(missing).toEqual([]);
});
