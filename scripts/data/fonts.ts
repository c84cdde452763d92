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

/** Whatever the game itself says. Players may type more. */
const READ_IN_THE_GAME = ["data", "server", "src/features"];

export const reads = [...READ_AT_THE_DOOR, ...READ_IN_THE_GAME];

const FONT = "@fontsource/noto-sans-sc/files/noto-sans-sc-chinese-simplified-400-normal.woff2";

const signsIn = (folders: string[]) =>
  new Set(
    folders.flatMap((folder) => [...filesIn(join(ROOT, folder))]).flatMap((file) => [...readFileSync(file, "utf8")]),
  );

/** Small fonts for what is read first, so that no screen needs to wait for all signs there are. */
export async function buildFonts(outDir: string): Promise<void> {
  const whole = readFileSync(createRequire(import.meta.url).resolve(FONT));
  const door = signsIn(READ_AT_THE_DOOR);
  const game = [...signsIn(READ_IN_THE_GAME)].filter((sign) => !door.has(sign));
  mkdirSync(join(outDir, "fonts"), { recursive: true });
  for (const [name, signs] of Object.entries({ login: [...door], game })) {
    const font = await subsetFont(whole, signs.join(""), { targetFormat: "woff2" });
    writeFileSync(join(outDir, `fonts/${name}.woff2`), font);
  }
}
