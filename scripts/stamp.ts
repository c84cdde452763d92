import { createHash } from "node:crypto";
import { existsSync, readdirSync, readFileSync, statSync } from "node:fs";
import { dirname, join, relative } from "node:path";
import { fileURLToPath } from "node:url";

export const ROOT = fileURLToPath(new URL("..", import.meta.url));

/** Imports of the project's own code that are there at run time. */
const IMPORT = /^(?:import|export)(?! type\b)[^;"]*"(\.[^"]+\.tsx?)"|\bimport\("(\.[^"]+\.tsx?)"\)/gm;

/** They come and go while nothing of the game changes. */
const PLAYERS = join(ROOT, "server/players");

export function* filesIn(path: string): Generator<string> {
  if (!existsSync(path) || path === PLAYERS) return;
  if (!statSync(path).isDirectory()) return yield path;
  for (const name of readdirSync(path).sort()) yield* filesIn(join(path, name));
}

/** A file of code and all that it uses of the project's own, but for what lies in `without`. */
function* usedBy(file: string, without?: string, known = new Set<string>()): Generator<string> {
  if (known.has(file) || (without && file.startsWith(join(ROOT, without)))) return;
  known.add(file);
  yield file;
  for (const [, fixed, late] of readFileSync(file, "utf8").matchAll(IMPORT))
    yield* usedBy(join(dirname(file), fixed ?? late), without, known);
}

/** Changes with this code and what it reads, but not with the time or the place of a checkout. */
export function stampOf(module: string, read: readonly string[] = [], without?: string): string {
  const hash = createHash("sha1");
  const add = (file: string) => hash.update(relative(ROOT, file)).update(readFileSync(file));
  for (const file of usedBy(join(ROOT, module), without)) add(file);
  for (const path of read) for (const file of filesIn(join(ROOT, path))) add(file);
  return hash.digest("hex");
}
