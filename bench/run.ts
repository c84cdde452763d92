import { readdirSync } from "node:fs";
import "../src/engine/headless.ts";

/** What one measurement says. Smaller is better unless the unit is a rate. */
export interface Measurement {
  name: string;
  value: number;
  unit: string;
  /** Of something else that does the same work. */
  baseline?: number;
}

/** What is measured may silence the console. */
const print = console.log;

const rounded = (value: number) => Number(value.toPrecision(3)).toLocaleString("en");

const wanted = process.argv.slice(2);
for (const file of readdirSync(import.meta.dirname).sort()) {
  if (!file.endsWith(".bench.ts")) continue;
  if (wanted.length > 0 && !wanted.some((name) => file.startsWith(name))) continue;
  print(`\n${file.replace(".bench.ts", "")}`);
  const measure: () => Promise<Measurement[]> = (await import(`./${file}`)).default;
  for (const { name, value, unit, baseline } of await measure()) {
    const other = baseline === undefined ? "" : `   (against ${rounded(baseline)} ${unit})`;
    print(`  ${name}: ${rounded(value)} ${unit}${other}`);
  }
}
process.exit();
