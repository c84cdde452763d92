/*
 * Runs the drawing benchmark in a real browser and gathers its figures. A Vite server hands out
 * the page module, and Chromium imports it and calls its exports by name. `prepare` has to come
 * first, because the other two use the renderer and the pictures that it leaves in the module.
 * Browser and server are closed even if a measurement fails.
 */
import { chromium } from "playwright-core";
import { createServer } from "vite";
import { chromium as browserPath } from "../scripts/chromium.ts";
import { buildData } from "../scripts/data.ts";
import type { Measurement } from "./run.ts";

const PAGE = "/bench/render/page.ts";

/** Draws in a real browser: a full screen of moving things, against the same picture in plain PixiJS. */
export default async function measure(): Promise<Measurement[]> {
  await buildData(["pictures", "skeletons"]);
  // Hot reloading is off, as a reload in the middle would lose the state of the page.
  const server = await createServer({ configFile: false, logLevel: "error", server: { port: 5231, hmr: false } });
  await server.listen();
  const browser = await chromium.launch({
    executablePath: browserPath(),
    args: ["--no-sandbox", "--enable-unsafe-swiftshader", "--js-flags=--expose-gc"],
  });
  try {
    const page = await browser.newPage();
    page.on("pageerror", (error) => console.error(error));
    const address = server.resolvedUrls!.local[0];
    // Playwright answers this address itself, so the page is blank but has the origin of the
    // server, and imports by path reach Vite.
    await page.route("**/empty", (route) => route.fulfill({ contentType: "text/html", body: "<body></body>" }));
    await page.goto(`${address}empty`);
    // The inner function runs in the page and can't see variables from here, so path, name and
    // arguments are passed in. Importing the same path again yields the same module with its
    // state.
    const run = <T>(name: string, ...args: unknown[]) =>
      page.evaluate(
        async ([path, name, args]) => (await import(path as string))[name as string](...(args as [])),
        [PAGE, name, args],
      ) as Promise<T>;
    await run("prepare");
    const { engine, pixi } = await run<{ engine: number; pixi: number }>("compareFrames");

    const profiler = await page.context().newCDPSession(page);
    const heap = async () => {
      await profiler.send("HeapProfiler.collectGarbage");
      return (await profiler.send("Runtime.getHeapUsage")).usedSize;
    };
    // Five openings first fill whatever is kept for good. Only what the next forty add to it
    // counts as growth.
    const texturesBefore = await run<number>("openAndClose", 5);
    const heapBefore = await heap();
    const textures = await run<number>("openAndClose", 40);
    const grown = ((await heap()) - heapBefore) / 1024;
    return [
      { name: "frame of 2,000 pictures, 200 labels, 40 skeletons", value: engine, unit: "ms", baseline: pixi },
      { name: "ratio to plain PixiJS", value: engine / pixi, unit: "times", baseline: 1.3 },
      { name: "heap kept after opening and closing it 40 times", value: grown, unit: "KB" },
      { name: "textures kept after that", value: textures - texturesBefore, unit: "textures" },
    ];
  } finally {
    await browser.close();
    await server.close();
  }
}
