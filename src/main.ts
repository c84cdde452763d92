import { BrowserHost } from "./engine/BrowserHost.ts";
import type { StageShape } from "./engine/Display.ts";
import { Display, drawAgain } from "./engine/Display.ts";
import { loadAllSigns, loadFonts } from "./engine/fonts.ts";
import { host, setHost } from "./engine/Host.ts";
import { startGame } from "./start/Main.ts";

setHost(new BrowserHost());

// Without the game's font the device's own has to do.
const tell = (error: unknown) => console.warn("Can't load the font:", error);

async function openStage(shape: StageShape) {
  const fonts = loadFonts().catch(tell);
  const display = await Display.open(shape);
  if (host.query("inspect") !== undefined) (await import("./start/inspect.ts")).offerInspection(display);
  await fonts;
}

void startGame(openStage, () => void loadAllSigns().then(drawAgain).catch(tell));
