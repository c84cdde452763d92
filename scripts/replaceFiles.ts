import { existsSync, mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";

/** Makes a folder hold just these files. Those that stay as they are aren't touched, so nothing reloads for them. */
export function replaceFiles(folder: string, files: ReadonlyMap<string, string | Buffer>) {
  mkdirSync(folder, { recursive: true });
  for (const old of readdirSync(folder, { recursive: true, withFileTypes: true })) {
    const path = join(old.parentPath, old.name);
    if (old.isFile() && !files.has(path.slice(folder.length).replace(/^\//, ""))) rmSync(path, { force: true });
  }
  for (const [name, content] of files) {
    const path = join(folder, name);
    if (existsSync(path) && readFileSync(path).equals(Buffer.from(content as string))) continue;
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, content);
  }
}
