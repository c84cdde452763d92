/*
 * Builds the client for production into a temporary folder, serves it with Vite's preview, and
 * logs a newcomer in through it, while a game from openGame provides the servers. The answers of
 * the previewed site are collected on the way and judged at the end.
 */
import { execFileSync } from "node:child_process";
import { mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { preview } from "vite";
import { expect, test } from "vitest";
import { openGame, Visitor } from "./openGame.ts";

const SERVERS = "dynamic/setting/serverinfo";
/** The game never loads them again. */
const LOADED_ONCE = ["dynamic/datas/json/res.meta", "fonts/login.woff2"];

test("a release leads into the harbour, and browsers may keep all but two of its files for ever", async () => {
  const folder = mkdtempSync(join(tmpdir(), "release-"));
  const build = ["node_modules/vite/bin/vite.js", "build", "--logLevel", "error", "--outDir", folder];
  execFileSync(process.execPath, build, { env: { ...process.env, NODE_ENV: "production" } });
  const site = await preview({ appType: "mpa", build: { outDir: folder }, preview: { port: 0 } });
  const { visitor, close } = await openGame({ width: 480, height: 240 });
  const { page } = visitor;
  try {
    const [address] = site.resolvedUrls!.local;
    // Maps the plain path of a file to the name that it bears in this release.
    const names = JSON.parse(readFileSync(join(folder, "version.json"), "utf8"));
    // The running game got its ports only at its start, so its own server list has to replace the
    // built one before the page loads.
    writeFileSync(join(folder, names[SERVERS]), await (await page.request.get(visitor.address + SERVERS)).text());
    const asked = new Map<string, number>();
    page.on("response", (response) => {
      const { origin, pathname } = new URL(response.url());
      // An aborted request brings no response, so a 200 for such a path proves that it was asked
      // for again.
      if (address.startsWith(origin)) asked.set(pathname, response.status());
    });
    // The line fails for a moment.
    for (const path of LOADED_ONCE) await page.route(address + names[path], (route) => route.abort(), { times: 1 });
    await new Visitor(page, address).enterHarbour("小云");
    expect(LOADED_ONCE.map((path) => asked.get(`/${names[path]}`))).toEqual([200, 200]);
    // A failed file counts as odd even inside the two folders. The order expected below is that of
    // the first answers.
    const odd = [...asked].filter(([path, status]) => status >= 400 || !/^\/(assets|data)\//.test(path));
    expect(odd.map(([path]) => path)).toEqual(["/", "/version.json"]);
  } finally {
    await site.close();
    await close();
    rmSync(folder, { recursive: true });
  }
});
