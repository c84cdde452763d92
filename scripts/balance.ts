import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { createServer } from "vite";
import { buildData } from "./data.ts";
import { GameServerProcess } from "./processes.ts";

await buildData([]);
const folder = mkdtempSync(join(tmpdir(), "balance-"));
const server = new GameServerProcess(["--folder", folder, "--login-port", "0", "--game-port", "0", "--skip-opening"]);
await server.start();
const vite = await createServer({ server: { middlewareMode: true, ws: false, watch: null }, logLevel: "warn" });
const { playStory } = await vite.ssrLoadModule("./scripts/balance/story.ts");
await playStory(server.loginPort);
await server.stop();
rmSync(folder, { recursive: true });
process.exit();
