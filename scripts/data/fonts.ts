import { existsSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { createRequire } from "node:module";
import { join } from "node:path";
import subsetFont from "subset-font";
import { filesIn, ROOT, stampOf } from "../stamp.ts";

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

/** How each font was made, since most edits bring no new sign. */
const MADE = join(ROOT, ".cache/fonts.json");

/** Small fonts for what is read first, so that no screen needs to wait for all signs there are. */
export async function buildFonts(outDir: string): Promise<void> {
  const door = signsIn(READ_AT_THE_DOOR);
  const game = [...signsIn(READ_IN_THE_GAME)].filter((sign) => !door.has(sign));
  const maker = stampOf("scripts/data/fonts.ts");
  const before: Record<string, string> = existsSync(MADE) ? JSON.parse(readFileSync(MADE, "utf8")) : {};
  const made: Record<string, string> = {};
  mkdirSync(join(outDir, "fonts"), { recursive: true });
  for (const [name, list] of Object.entries({ login: [...door], game })) {
    const signs = list.sort().join("");
    const file = join(outDir, `fonts/${name}.woff2`);
    made[name] = maker + signs;
    if (made[name] === before[name] && existsSync(file)) continue;
    const whole = readFileSync(createRequire(import.meta.url).resolve(FONT));
    writeFileSync(file, await subsetFont(whole, signs, { targetFormat: "woff2" }));
  }
  mkdirSync(join(ROOT, ".cache"), { recursive: true });
  writeFileSync(MADE, JSON.stringify(made));
}
