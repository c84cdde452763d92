import { BrowserHost } from "../src/engine/BrowserHost.ts";
import { Display } from "../src/engine/Display.ts";
import { loadFonts, loadGameSigns } from "../src/engine/fonts.ts";
import { setHost } from "../src/engine/Host.ts";
import { loader } from "../src/engine/Loader.ts";
import { loadScenePack } from "../src/engine/scene/scenePack.ts";
import "../src/engine/pictures.ts";
import "../src/engine/controls/kinds.ts";
import { coLoad } from "../src/common/loadRes.ts";

/** What every page for looking at things starts with: a stage, the font, the pictures and the scenes. */
export async function openPage(width = 1440, height = 720): Promise<Display> {
  setHost(new BrowserHost());
  await loadFonts();
  await loadGameSigns();
  const display = await Display.open(() => ({ width, height }));
  loader.atlases = (await coLoad("fileconfig.json")) ?? {};
  await loadScenePack();
  return display;
}
