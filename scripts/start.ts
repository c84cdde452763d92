import { once } from "node:events";
import type { Connect, ViteDevServer } from "vite";
import { createServer } from "vite";
import { gamesetting } from "../data/settings/gamesetting.ts";
import { serverinfo } from "../data/settings/serverinfo.ts";
import { buildData } from "./data.ts";
import { GameServerProcess, runScript } from "./processes.ts";

/** Of the page. The server has options of its own, see server/main.ts. */
const PORT = Number(process.env.PORT ?? 8080);

const options = process.argv.slice(2);
/** Developers may give themselves what they like, and see the panels for it. */
const isDeveloper = options.includes("--developer");

await buildData([]);
const server = new GameServerProcess(options);
await server.start();

const answer =
  (value: () => unknown): Connect.SimpleHandleFunction =>
  (_, response) =>
    void response.end(JSON.stringify(value()));

/** Settings that depend on how the game was started. */
const settings = {
  name: "settings",
  configureServer({ middlewares }: ViteDevServer) {
    middlewares.use(
      "/dynamic/setting/serverinfo",
      answer(() => serverinfo.map((each) => ({ ...each, port: server.loginPort }))),
    );
    if (isDeveloper) {
      middlewares.use(
        "/dynamic/setting/gamesetting",
        answer(() => ({ ...gamesetting, Show_Debug: true })),
      );
    }
  },
};
const vite = await createServer({ server: { port: PORT }, logLevel: "warn", plugins: [settings] });
await vite.listen();
console.log(`云迹 is ready: ${vite.resolvedUrls?.local[0] ?? `http://localhost:${PORT}/`}`);

// ---- what isn't part of the page is built and started anew when it changes

const SERVER_CODE = /\/(server|src\/(common|config|model))\/(?!players\/)/;
const DATA = /\/(data|scripts\/(data|scene))\//;
/** Editors save several files at once. */
const GATHER_MS = 100;

const changed = new Set<string>();
let isUpdating = false;

async function update() {
  if (isUpdating) return;
  isUpdating = true;
  while (changed.size > 0) {
    await new Promise((resolve) => setTimeout(resolve, GATHER_MS));
    const files = [...changed];
    changed.clear();
    // A fault in the data is told, and what could be built is shown.
    if (files.some((file) => DATA.test(file))) await once(runScript("scripts/data.ts"), "exit");
    await server.restart();
    vite.ws.send({ type: "full-reload" });
  }
  isUpdating = false;
}

vite.watcher.on("all", (_, path) => {
  const file = path.slice(vite.config.root.length);
  if (file.endsWith(".test.ts") || !(SERVER_CODE.test(file) || DATA.test(file))) return;
  changed.add(file);
  update();
});
