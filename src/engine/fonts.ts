import chinese from "@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2?url";
import latin from "@fontsource/noto-sans-sc/files/noto-sans-sc-latin-400-normal.woff2?url";

async function load(url: string, priority: RequestPriority) {
  const file = await fetch(url, { priority });
  document.fonts.add(await new FontFace("Game", await file.arrayBuffer()).load());
}

const login = `${import.meta.env.BASE_URL}fonts/login.woff2`;

/** Loads what the login shows of the game's one font. Texts measured before that have the wrong size. */
export const loadFonts = () => Promise.all([load(login, "high"), load(latin, "high")]);

/** All other signs: ten times as much, and wanted once the player enters. */
export const loadAllSigns = () => load(chinese, "low");
