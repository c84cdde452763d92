import { spawn } from "node:child_process";
import { once } from "node:events";
import type { ViteDevServer } from "vite";
import { createServer } from "vite";
import { serverinfo } from "../data/settings/serverinfo.ts";
import { buildData } from "./data.ts";

/** Of the page. The server has options of its own, see server/main.ts. */
const PORT = Number(process.env.PORT ?? 8080);

await buildData([]);

// The game server is a process of its own, so that a busy page build never delays an answer.
const options = process.argv.slice(2);
const server = spawn(process.execPath, ["--import", "tsx", "server/main.ts", ...options], {
  stdio: ["inherit", "inherit", "inherit", "ipc"],
});
server.on("exit", (code) => process.exit(code ?? 0));
process.on("exit", () => server.kill());
for (const signal of ["SIGINT", "SIGTERM"] as const) process.on(signal, () => process.exit(0));

const [{ loginPort }] = await once(server, "message");
/** Tells the page where the login server really listens. */
const serverList = {
  name: "server-list",
  configureServer({ middlewares }: ViteDevServer) {
    const servers = serverinfo.map((each) => ({ ...each, port: loginPort }));
    middlewares.use("/dynamic/setting/serverinfo", (_, response) => void response.end(JSON.stringify(servers)));
  },
};
const vite = await createServer({ server: { port: PORT }, logLevel: "warn", plugins: [serverList] });
await vite.listen();
console.log(`云迹 is ready: ${vite.resolvedUrls?.local[0] ?? `http://localhost:${PORT}/`}`);
