import { BrowserHost } from "./engine/BrowserHost.ts";
import { Display } from "./engine/Display.ts";
import { loadFonts } from "./engine/fonts.ts";
import { setHost } from "./engine/Host.ts";
import { startGame } from "./start/Main.ts";

setHost(new BrowserHost());

startGame(async ({ width, height }) => {
  await Display.open(width, height);
  // Without the game's font the device's own has to do.
  await loadFonts().catch((error) => console.warn("Can't load the font:", error));
});
