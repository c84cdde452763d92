import { BrowserHost } from "./engine/BrowserHost.ts";
import type { StageShape } from "./engine/Display.ts";
import { Display, drawAgain } from "./engine/Display.ts";
import { loadFonts, loadGameSigns, rareSigns } from "./engine/fonts.ts";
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

/** Texts that were drawn without their signs are drawn again with them. */
const loadSigns = () => Promise.all([loadGameSigns(), rareSigns].map((signs) => signs.then(drawAgain)));

void startGame(openStage, () => void loadSigns().catch(tell));
