import { createCanvas, GlobalFonts } from "@napi-rs/canvas";
import { HeadlessHost } from "./HeadlessHost.ts";
import { setHost } from "./Host.ts";

// The first thing that tests and tools under Node load: PixiJS looks for a browser as soon as it is imported.
globalThis.navigator ??= { userAgent: "node" } as Navigator;
const { DOMAdapter } = await import("pixi.js");
const context = createCanvas(1, 1).getContext("2d").constructor;
DOMAdapter.set({ createCanvas, getCanvasRenderingContext2D: () => context, getNavigator: () => navigator } as never);

const fonts = "node_modules/@fontsource/noto-sans-sc/files/noto-sans-sc-";
for (const part of ["chinese-simplified", "latin"])
  GlobalFonts.registerFromPath(`${fonts}${part}-400-normal.woff2`, "Game");

setHost(new HeadlessHost());
