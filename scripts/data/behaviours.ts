/*
 * Turns the outlines in the folder into the files that the game reads. Faults of the outlines and
 * of the table rows that point to them gather in one list, and files are replaced only while that
 * list is empty.
 */
import { readdirSync, readFileSync } from "node:fs";
import { basename, join } from "node:path";
import { behaviorTree } from "../../data/tables/monsters.ts";
import { replaceFiles } from "../replaceFiles.ts";
import { ROOT } from "../stamp.ts";
import { checkOutline } from "./behaviours/checkOutline.ts";
import { toOpml } from "./behaviours/toOpml.ts";

const FOLDER = "data/bt";

export const reads = [FOLDER];

/** Writes the outlines of all behaviour trees. */
export async function buildBehaviours(outDir: string): Promise<void> {
  const faults: string[] = [];
  const files = new Map<string, string>();
  for (const file of readdirSync(join(ROOT, FOLDER)).sort()) {
    const text = readFileSync(join(ROOT, FOLDER, file), "utf8");
    faults.push(...checkOutline(text).map((fault) => `${FOLDER}/${file}: ${fault}`));
    files.set(`${basename(file, ".txt")}.opml`, toOpml(text));
  }
  // The keys in files carry the extension, so a row has to name its tree with it: wolf.txt answers
  // to wolf.opml, not to wolf.
  for (const { id, bt = "" } of behaviorTree)
    if (!files.has(bt)) faults.push(`behaviorTree ${id}: no outline is called ${bt}`);
  if (faults.length > 0) throw new Error(`The behaviour trees have faults:\n${faults.join("\n")}`);
  replaceFiles(join(outDir, "dynamic/datas/bt"), files);
}
