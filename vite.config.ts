import { fileURLToPath } from "node:url";
import { defineConfig } from "vitest/config";
import { nameByContent } from "./scripts/nameByContent.ts";

const file = (path: string) => fileURLToPath(new URL(path, import.meta.url));

// Where clocks change, a day may have 23 or 25 hours. Threads take their zone from the process that starts them.
if (process.env.VITEST) process.env.TZ = "America/New_York";

export default defineConfig(({ mode }) => ({
  // The built game runs below any path of a server.
  base: "./",
  // The one-file build of PixiJS loads five times faster than its 800 modules.
  resolve: mode === "test" ? { alias: { "pixi.js": file("node_modules/pixi.js/dist/pixi.mjs") } } : {},
  plugins: [{ name: "data", apply: "build", writeBundle: ({ dir }) => nameByContent(file("public"), dir!) }],
  build: {
    copyPublicDir: false,
    target: "es2022",
    chunkSizeWarningLimit: 3000,
    // Class names are keys at run time.
    rolldownOptions: { output: { keepNames: true } },
  },
  test: {
    silent: "passed-only",
    projects: [
      {
        extends: true,
        test: {
          name: "unit",
          include: ["{src,server,scripts,data}/**/*.test.ts"],
          setupFiles: ["src/engine/headless.ts", "src/engine/resetForTest.ts"],
          pool: "threads",
          // Files that share what they load trip over the tables, players and services that others leave behind.
          isolate: true,
          // A loaded machine takes its time for the tests that build everything.
          testTimeout: 90_000,
          hookTimeout: 30_000,
        },
      },
      {
        extends: true,
        test: {
          name: "journeys",
          include: ["e2e/**/*.test.ts"],
          // A few browsers at a time, once the other tests have left them the machine.
          maxWorkers: 3,
          sequence: { groupOrder: 1 },
          // A browser on a busy machine may miss a press.
          retry: 1,
          // Each step has a patience of its own. How many fit into a minute depends on the machine.
          testTimeout: 900_000,
          hookTimeout: 120_000,
        },
      },
    ],
  },
}));
