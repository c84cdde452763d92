import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { autoaddhero } from "../../data/settings/autoaddhero.ts";
import { gamesetting } from "../../data/settings/gamesetting.ts";
import { randomname } from "../../data/settings/randomname.ts";
import { serverinfo } from "../../data/settings/serverinfo.ts";

/** Each file with the global name that it gives its value. */
const files = {
  gamesetting: ["RVGameSetting", gamesetting],
  serverinfo: ["RVServerInfo", serverinfo],
  randomname: ["randomName", randomname],
  autoaddhero: ["GMAutoAddHero", autoaddhero],
} as const;

/** Writes the setting files, each as a script that hands over one value, and the table of file versions. */
export async function buildSettings(outDir: string): Promise<void> {
  const folder = join(outDir, "dynamic/setting");
  mkdirSync(folder, { recursive: true });
  for (const [file, [name, value]] of Object.entries(files)) {
    const handOver = `if (typeof window !== "undefined") window.${name} = value;`;
    writeFileSync(join(folder, file), `var value = ${JSON.stringify(value, null, 2)};\n${handOver}\n`);
  }
  // Where a release renames files so that no browser keeps old ones, this maps each path to its present name.
  writeFileSync(join(outDir, "version.json"), "{}\n");
}
