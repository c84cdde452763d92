/*
 * Checks the pictures chosen for health bars and the order in which settings are loaded and
 * announced. The tests work on the one shared state, so it is reset after each of them.
 */
import { afterEach, expect, test, vi } from "vitest";
import { HeadlessHost } from "../engine/HeadlessHost.ts";
import { setHost } from "../engine/Host.ts";
import { loader } from "../engine/Loader.ts";
import { E } from "./E.ts";
import { Evt } from "./Evt.ts";
import { GG } from "./GameGlobal.ts";
import { HpImageColourType } from "./hpImages.ts";
import { loadSetting } from "./loadSetting.ts";

afterEach(() => {
  GG.reset();
  loader.release("dynamic/datas/json/res.meta");
});

// The bounds belong to the lower picture: exactly 0.5 is already yellow.
test.each([
  [0.51, "hero_hp"],
  [0.5, "hero_hp_yellow"],
  [0.2, "monster"],
  [Number.NaN, "monster"],
])("a hero with %d of his health has the bar %s", (share, name) => {
  expect(GG.getHeroHpSkinPath(share)).toBe(`dynamic/datas/icon/HPTopBarImage/${name}.png`);
});

test("a health bar without a picture is reported", () => {
  const error = vi.spyOn(console, "error").mockReturnValue();
  expect(GG.onGetHPImageResource_small(HpImageColourType.mainHP)).toBe("");
  expect(error).toHaveBeenCalledOnce();
  error.mockRestore();
});

test("settings are there before everybody is told, with or without skeleton data", async () => {
  const warn = vi.spyOn(console, "warn").mockReturnValue();
  const host = new HeadlessHost("nowhere");
  host.files.set("dynamic/setting/gamesetting", "var RVGameSetting = { Version: '1' }".replaceAll("'", '"'));
  setHost(host);
  const seen: unknown[] = [];
  // Notes what is set at the moment of the event. A look after `loadSetting` couldn't tell whether
  // the settings came before the announcement.
  E.once(Evt.DATA_SETTING_LOADED, seen, () => void seen.push(GG.Setting, GG.ResMeta));
  await loadSetting();
  expect(seen).toEqual([{ Version: "1" }, {}]);
  warn.mockRestore();
});
