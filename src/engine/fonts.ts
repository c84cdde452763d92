import chinese from "@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2?url";
import latin from "@fontsource/noto-sans-sc/files/noto-sans-sc-latin-400-normal.woff2?url";
import { fetchAs } from "./BrowserHost.ts";
import { loader } from "./Loader.ts";

async function load(url: string, priority: RequestPriority) {
  const file = await fetchAs(url, (font) => font.arrayBuffer(), priority);
  return new FontFace("Game", file).load();
}

const built = (name: string) => import.meta.env.BASE_URL + loader.address(`fonts/${name}.woff2`);

/** All signs that players may type: seven times as much as the game itself says. */
const whole = new FontFace("Game", `url(${chinese})`, { unicodeRange: "U+3000-9FFF, U+FF00-FFEF", display: "swap" });

/**
 * Loads what the login shows of the game's one font. Texts measured before that have the wrong size. The browser looks
 * for a sign in the fonts that came last, and fetches the whole one only when it isn't there.
 */
export async function loadFonts() {
  const shown = await Promise.all([load(built("login"), "high"), load(latin, "high")]);
  for (const font of [whole, ...shown]) document.fonts.add(font);
}

/** The other signs of the game, wanted once the player enters. */
export const loadGameSigns = async () => void document.fonts.add(await load(built("game"), "low"));

/** When somebody has typed a sign that the game doesn't know, and it has come. */
export const rareSigns: Promise<unknown> = whole.loaded;
