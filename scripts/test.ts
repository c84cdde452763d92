/*
 * Builds the data, puts a Chromium into the environment, runs vitest and ends with its exit code.
 */
import { spawnSync } from "node:child_process";
import { existsSync, readFileSync, rmSync } from "node:fs";
import { chromium } from "./chromium.ts";
import { buildData } from "./data.ts";

const RESULTS = ".cache/tests.json";

const args = process.argv.slice(2);
await buildData([]);
process.env.CHROMIUM = chromium();

// Left lying, old results would be counted when vitest dies early.
rmSync(RESULTS, { force: true });
const { status } = spawnSync(
  process.execPath,
  [
    "node_modules/vitest/vitest.mjs",
    "run",
    "--reporter=dot",
    "--reporter=json",
    `--outputFile.json=${RESULTS}`,
    ...args,
  ],
  { stdio: "inherit" },
);
if (existsSync(RESULTS)) {
  const { numPassedTests, numFailedTests } = JSON.parse(readFileSync(RESULTS, "utf8"));
  console.log(`${numPassedTests} passed, ${numFailedTests} failed`);
}
// Null when a signal ended vitest: that counts as failure.
process.exit(status ?? 1);
