/*
 * Gives the path of a browser, from the variable CHROMIUM first and then from the names that the
 * shell can find. Failing both, it installs one as root with apt-get, or else ends the process
 * with code 1.
 */
import { execFileSync, spawnSync } from "node:child_process";

const NAMES = ["chromium", "chromium-browser", "google-chrome", "google-chrome-stable"];

const found = (): string | undefined => {
  if (process.env.CHROMIUM) return process.env.CHROMIUM;
  for (const name of NAMES) {
    const { status, stdout } = spawnSync("which", [name], { encoding: "utf8" });
    if (status === 0) return stdout.trim();
  }
  return undefined;
};

/** The installed browser for the journeys. Installs one where that needs no questions. */
export function chromium(): string {
  const path = found();
  if (path) return path;
  const command = "apt-get update && apt-get install -y chromium";
  // Windows has no getuid, so the optional call gives undefined there and nothing is installed.
  const canInstall = process.getuid?.() === 0 && spawnSync("which", ["apt-get"]).status === 0;
  if (!canInstall) {
    console.error(
      `The browser tests need Chromium. Install it, or name it in CHROMIUM:\n\n  sudo sh -c '${command}'\n`,
    );
    process.exit(1);
  }
  console.log(`No Chromium found, installing it: ${command}`);
  execFileSync("sh", ["-c", command], { stdio: "inherit" });
  return found() ?? "chromium";
}
