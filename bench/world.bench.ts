/*
 * Drives the running game in a browser and measures switching between two worlds, what remains in
 * memory afterwards, and a crowded fight. The work is done by functions of the page module, called
 * by name from here. The switches come before the fight, so that its fighters don't count as
 * memory kept.
 */
import { openGame } from "../e2e/openGame.ts";
import { WorldType } from "../src/world/WorldType.ts";
import type { Measurement } from "./run.ts";

const PAGE = "/bench/world/page.ts";
const { Rezirevaro: Stage, RezirevaroMainCity: Harbour } = WorldType;
const SWITCHES = 20;
/** So that a computer without a graphics card doesn't measure its own painting. */
const SMALL = { width: 480, height: 240 };

/** The running game: a crowded fight, and the way between the harbour and a stage, there and back. */
export default async function measure(): Promise<Measurement[]> {
  const { visitor, close } = await openGame(SMALL);
  const { page } = visitor;
  // The import happens in the browser, which evaluates a module once and then hands out the same
  // one. Arguments and results cross between two processes, so they must be plain data.
  const run = <T>(name: string, ...args: unknown[]) =>
    page.evaluate(
      async ([path, name, args]) => (await import(path as string))[name as string](...(args as [])),
      [PAGE, name, args],
    ) as Promise<T>;
  const profiler = await page.context().newCDPSession(page);
  const held = async () => {
    // Without this, garbage not yet collected would count as kept.
    await profiler.send("HeapProfiler.collectGarbage");
    const { usedSize } = await profiler.send("Runtime.getHeapUsage");
    const nodes = await page.evaluate(() => inspect.nodes());
    return { heap: usedSize / 1024, nodes, textures: await run<number>("texturesHeld") };
  };
  try {
    await visitor.enterHarbour("bench");
    const thereAndBack = async () => [await run<number>("go", Stage), await run<number>("go", Harbour)];
    // Three trips beforehand fill the caches, so that only what grows with further trips shows up.
    for (let i = 0; i < 3; i++) await thereAndBack();
    const before = await held();
    const times: number[] = [];
    // Steps by two because each trip is two switches: 20 switches are ten trips and give 20 times.
    for (let i = 0; i < SWITCHES; i += 2) times.push(...(await thereAndBack()));
    const after = await held();

    // The fight needs a stage as the current world, and the trips ended in the harbour.
    await run("go", Stage);
    const units = await run<number>("crowd");
    const frame = await run<number>("frameTime", 600);
    const { engine, pixi } = await run<{ engine: number; pixi: number }>("drawing");
    return [
      { name: `a frame of ${units} fighters, without drawing`, value: frame, unit: "ms", baseline: 1000 / 60 / 4 },
      { name: "drawing it", value: engine, unit: "ms", baseline: pixi },
      { name: "ratio to plain PixiJS with the same sprites", value: engine / pixi, unit: "times", baseline: 1.5 },
      {
        name: "the longest of 20 switches, as the page's own work",
        value: Math.max(...times),
        unit: "ms",
        baseline: 1500,
      },
      { name: "heap kept after them", value: after.heap - before.heap, unit: "KB" },
      { name: "nodes kept after them", value: after.nodes - before.nodes, unit: "nodes" },
      { name: "textures kept after them", value: after.textures - before.textures, unit: "textures" },
    ];
  } finally {
    await close();
  }
}
