/*
 * Turns the table rows into one script file that assigns them all to a variable. The conversion
 * and the four checkers add to one shared list of faults, so a failed build names everything at
 * once.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { plans } from "../../data/maps/plans/index.ts";
import { source } from "../../data/tables/index.ts";
import { ConfigJsonCtrl } from "../../src/config/ConfigJsonCtrl.ts";
import { checkGame } from "./tables/checkGame.ts";
import { checkReferences } from "./tables/checkReferences.ts";
import { BUFF_SCRIPTS, checkScripts } from "./tables/checkScripts.ts";
import { checkTriggers } from "./tables/checkTriggers.ts";
import { toRawTable } from "./tables/toRawTable.ts";

/**
 * checkScripts reads this folder from disk, a dependency that the imports don't show.
 */
export const reads = [BUFF_SCRIPTS];

/** Writes the tables file. Every table is in it, also those without rows. */
export async function buildTables(outDir: string): Promise<void> {
  const faults: string[] = [];
  const tables = ConfigJsonCtrl.JsonRegister.map(([key]) => {
    // Rows are converted before the checkers run, so faults in single cells head the list.
    const rows = toRawTable(key, source[key] ?? [], faults).map((row) => JSON.stringify(row));
    return `${JSON.stringify(key)}: [\n${rows.join(",\n")}\n]`;
  });
  checkReferences(source, faults);
  checkGame(source, faults);
  checkTriggers(source, plans, faults);
  checkScripts(source, faults);
  // Throwing comes before any writing, so a file from an earlier build stays as it was.
  if (faults.length > 0) throw new Error(`The tables have faults:\n${faults.join("\n")}`);

  const file = join(outDir, ConfigJsonCtrl._JsonPath);
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, `var zmjson = {\n${tables.join(",\n")}\n};\n`);
}
