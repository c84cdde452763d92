import { createHash } from "node:crypto";
import { copyFileSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { extname, join, relative } from "node:path";
import { filesIn } from "./stamp.ts";

const TABLE = "version.json";

/** Texts whose endings no web server knows, so that it would send them as large as they are. */
const UNKNOWN = ["", ".atlas", ".meta", ".opml", ".part", ".sk"];

/**
 * Copies the data into a release, each file under a name that changes with its content, so that browsers may keep it
 * for ever. The game finds it by a table.
 */
export function nameByContent(from: string, to: string) {
  const names: Record<string, string> = {};
  mkdirSync(join(to, "data"), { recursive: true });
  for (const file of filesIn(from)) {
    const path = relative(from, file);
    if (path === TABLE) continue;
    const hash = createHash("sha1").update(readFileSync(file)).digest("hex").slice(0, 10);
    const ending = extname(file);
    const name = `data/${hash}${UNKNOWN.includes(ending) ? ".txt" : ending}`;
    copyFileSync(file, join(to, name));
    names[path] = name;
  }
  writeFileSync(join(to, TABLE), JSON.stringify(names));
}
