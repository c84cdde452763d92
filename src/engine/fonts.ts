import chinese from "@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2?url";
import latin from "@fontsource/noto-sans-sc/files/noto-sans-sc-latin-400-normal.woff2?url";

async function load(url: string, priority: RequestPriority) {
  const file = await fetch(url, { priority });
  document.fonts.add(await new FontFace("Game", await file.arrayBuffer()).load());
}

const built = (name: string) => `${import.meta.env.BASE_URL}fonts/${name}.woff2`;

/** Loads what the login shows of the game's one font. Texts measured before that have the wrong size. */
export const loadFonts = () => Promise.all([load(built("login"), "high"), load(latin, "high")]);

/** The other signs of the game, wanted once the player enters. */
export const loadGameSigns = () => load(built("game"), "low");

/** All signs that players may type: seven times as much. */
export const loadAllSigns = () => load(chinese, "low");
