import { BrowserHost } from "./engine/BrowserHost.ts";
import type { StageShape } from "./engine/Display.ts";
import { Display, drawAgain } from "./engine/Display.ts";
import { loadAllSigns, loadFonts, loadGameSigns } from "./engine/fonts.ts";
import { host, setHost } from "./engine/Host.ts";
import { loader } from "./engine/Loader.ts";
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

const LOOK_MS = 500;

/** What the game says comes at once; what only players may type waits until nobody else needs the line. */
async function loadSigns() {
  await loadGameSigns().then(drawAgain);
  do await new Promise((resolve) => setTimeout(resolve, LOOK_MS));
  while (loader.isBusy);
  await loadAllSigns().then(drawAgain);
}

void startGame(openStage, () => void loadSigns().catch(tell));
