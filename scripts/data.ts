import { existsSync, mkdirSync, readFileSync, realpathSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { ROOT, stampOf } from "./stamp.ts";

/** One kind of sample data: what it is made of and who makes it. */
interface Part {
  name: string;
  module: string;
  /** Name of the module's build function. It writes into the served folder. */
  build: string;
  /** What it writes elsewhere. Whoever deletes that gets it anew. */
  beside?: string;
}

const PARTS: Part[] = [
  { name: "tables", module: "./data/tables.ts", build: "buildTables" },
  { name: "fonts", module: "./data/fonts.ts", build: "buildFonts" },
  { name: "settings", module: "./data/settings.ts", build: "buildSettings" },
  { name: "behaviours", module: "./data/behaviours.ts", build: "buildBehaviours" },
  { name: "maps", module: "./data/maps.ts", build: "buildMaps" },
  // Before the pictures, which look up what the scenes show.
  { name: "scenes", module: "./data/scenes.ts", build: "buildScenes", beside: "src/ui/resui" },
  { name: "pictures", module: "./data/art.ts", build: "buildArt" },
  { name: "skeletons", module: "./data/skeletons.ts", build: "buildSkeletons" },
  { name: "sounds", module: "./data/sounds.ts", build: "buildSounds" },
];

const OUT = join(ROOT, "public");
const STAMPS = join(ROOT, ".cache/data.json");

const readStamps = (): Record<string, string> =>
  existsSync(STAMPS) && existsSync(OUT) ? JSON.parse(readFileSync(STAMPS, "utf8")) : {};

/** Builds the sample data into the served folder, only what changed. */
export async function buildData(only = process.argv.slice(2)): Promise<void> {
  const stamps = readStamps();
  const tell = (text: string) => process.stdout.isTTY && process.stdout.write(`\r\x1b[K${text}`);
  for (const part of PARTS) {
    if (only.length > 0 && !only.includes(part.name)) continue;
    const module = await import(part.module);
    const stamp = stampOf(`scripts/${part.module.slice(2)}`, module.reads, module.without) + (module.taken?.() ?? "");
    if (stamps[part.name] === stamp && existsSync(join(ROOT, part.beside ?? ""))) continue;
    tell(`${part.name} …`);
    const start = performance.now();
    await module[part.build](OUT);
    stamps[part.name] = stamp;
    mkdirSync(join(ROOT, ".cache"), { recursive: true });
    writeFileSync(STAMPS, JSON.stringify(stamps, null, 2));
    tell("");
    console.log(`${part.name} built in ${((performance.now() - start) / 1000).toFixed(1)} s`);
  }
}

if (import.meta.filename === realpathSync(process.argv[1])) await buildData();
