import { mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { join } from "node:path";
import subsetFont from "subset-font";
import { filesIn, ROOT } from "../stamp.ts";

/** Whatever a player may read before he enters the game. */
const READ_AT_THE_DOOR = [
  "data/settings",
  "data/scenes/Common",
  "data/scenes/Interface/login",
  "src/features/account/login",
  "src/net",
  "src/start",
];

export const reads = READ_AT_THE_DOOR;

const FONT = "@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2";

/** The signs of the login in a small font of their own, so that its screen needn't wait for all of the others. */
export async function buildFonts(outDir: string): Promise<void> {
  const texts = READ_AT_THE_DOOR.flatMap((folder) => [...filesIn(join(ROOT, folder))]).map((file) =>
    readFileSync(file, "utf8"),
  );
  const whole = readFileSync(createRequire(import.meta.url).resolve(FONT));
  mkdirSync(join(outDir, "fonts"), { recursive: true });
  writeFileSync(join(outDir, "fonts/login.woff2"), await subsetFont(whole, texts.join(""), { targetFormat: "woff2" }));
}
