import { mkdirSync, mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createServer } from "vite";
import { buildData } from "./data.ts";
import { GameServerProcess } from "./processes.ts";

/**
 * `duels 200` for as many duels in place of the story, `days 14` for the first fortnight of four players. With a new folder
 * behind it, `npm start -- --folder FOLDER` lets one log in as each of them on each day: "Lazy-7".
 */
const [kind, count, kept] = process.argv.slice(2);
const options = kind === "duels" ? ["--developer"] : [];

await buildData([]);
const folder = mkdtempSync(join(tmpdir(), "balance-"));
const server = new GameServerProcess([
  "--folder",
  folder,
  "--login-port",
  "0",
  "--game-port",
  "0",
  "--skip-opening",
  ...options,
]);
await server.start();
const vite = await createServer({ server: { middlewareMode: true, ws: false, watch: null }, logLevel: "warn" });
if (kind === "days") {
  const { playDays } = await vite.ssrLoadModule("./scripts/balance/days.ts");
  if (kept) mkdirSync(kept, { recursive: true });
  await playDays(Number(count), kept);
} else if (kind === "duels") {
  const { playDuels } = await vite.ssrLoadModule("./scripts/balance/duels.ts");
  await playDuels(server.loginPort, Number(count));
} else {
  const { playStory } = await vite.ssrLoadModule("./scripts/balance/story.ts");
  await playStory(server.loginPort);
}
await server.stop();
rmSync(folder, { recursive: true });
process.exit();
