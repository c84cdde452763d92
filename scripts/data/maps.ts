import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { createCanvas } from "@napi-rs/canvas";
import { backgrounds } from "../../data/maps/backgrounds/scenes.ts";
import { outlines, plans } from "../../data/maps/plans/index.ts";
import { Composition } from "./maps/Composition.ts";
import { checkMap } from "./maps/checkMap.ts";
import { codeTiles } from "./maps/codeTiles.ts";
import type { TileSheet } from "./maps/TileSheet.ts";

export const sources = ["data/maps", "data/art/paint", "data/art/palette.ts", "scripts/data/maps", "src/world/map"];

const room = (tags: string, inside = "") => `<outline text="${tags}">${inside}</outline>`;

/** Paints the tile sets and backgrounds and writes the map files, all below dynamic/datas/map. */
export async function buildMaps(outDir: string): Promise<void> {
  const folder = join(outDir, "dynamic/datas/map");
  rmSync(folder, { recursive: true, force: true });
  const write = (path: string, content: string | Buffer) => {
    mkdirSync(join(folder, path, ".."), { recursive: true });
    writeFileSync(join(folder, path), content);
  };

  const sheets = new Map<string, TileSheet>();
  const maps = plans.map((source) => ({ source, composition: new Composition(source, sheets) }));
  write("images/tiles.png", await codeTiles());
  for (const sheet of sheets.values()) write(`images/${sheet.name}.webp`, await sheet.encode());
  for (const [name, { width, height, draw }] of Object.entries(backgrounds)) {
    const canvas = createCanvas(width, height);
    draw(canvas.getContext("2d"), width, height);
    write(`images/${name}`, await canvas.encode("webp", 88));
  }

  const faults: string[] = [];
  for (const { source, composition } of maps) {
    const file = `${source.row.id}/${source.row.file}.json`;
    const map = composition.toMap();
    write(file, JSON.stringify(map));
    faults.push(...checkMap(file, map, folder));
  }
  for (const [id, rooms] of Object.entries(outlines)) {
    const inside = rooms.map((tags) => room(tags)).join("");
    write(`random/${id}.opml`, `<opml version="2.0"><body>${room("rooms", inside)}</body></opml>`);
  }
  if (faults.length > 0) throw new Error(`${faults.length} faults in the maps:\n${faults.join("\n")}`);
}
