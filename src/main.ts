import { BrowserHost } from "./engine/BrowserHost.ts";
import { Display } from "./engine/Display.ts";
import { loadFonts } from "./engine/fonts.ts";
import { host, setHost } from "./engine/Host.ts";
import { startGame } from "./start/Main.ts";

setHost(new BrowserHost());

startGame(async ({ width, height }) => {
  // Without the game's font the device's own has to do.
  const fonts = loadFonts().catch((error) => console.warn("Can't load the font:", error));
  const display = await Display.open(width, height);
  if (host.query("inspect") !== undefined) (await import("./start/inspect.ts")).offerInspection(display);
  await fonts;
});
