import { BrowserHost } from "../src/engine/BrowserHost.ts";
import { Display, drawAgain } from "../src/engine/Display.ts";
import { loadFonts, loadGameSigns, rareSigns } from "../src/engine/fonts.ts";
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
  // Samples say things that the game doesn't.
  void rareSigns.then(drawAgain);
  const display = await Display.open(() => ({ width, height }));
  loader.atlases = (await coLoad("fileconfig.json")) ?? {};
  await loadScenePack();
  return display;
}
