/*
 * Builds everything that the maps need at run time. All maps are composed first, which fills the
 * tile sets they share; then the pictures are encoded, and only then are the map files written and
 * checked. Composing a map after that would add tiles that the pictures lack and the numbers don't
 * count.
 */
import { mkdirSync, rmSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { createCanvas } from "@napi-rs/canvas";
import { backgrounds } from "../../data/maps/backgrounds/scenes.ts";
import harbour from "../../data/maps/plans/harbour.ts";
import { outlines, plans } from "../../data/maps/plans/index.ts";
import nightQuay from "../../data/maps/plans/nightQuay.ts";
import { viewerRooms } from "../../data/maps/plans/viewerRooms.ts";
import wreck from "../../data/maps/plans/wreck.ts";
import { QUALITY } from "./art/pack.ts";
import { Composition } from "./maps/Composition.ts";
import { checkMap } from "./maps/checkMap.ts";
import { codeTiles } from "./maps/codeTiles.ts";
import { TileSheets } from "./maps/TileSheet.ts";

const room = (tags: string, inside = "") => `<outline text="${tags}">${inside}</outline>`;

/** Paints the tile sets and backgrounds and writes the map files, all below dynamic/datas/map. */
export async function buildMaps(outDir: string): Promise<void> {
  const folder = join(outDir, "dynamic/datas/map");
  // Files of maps that are gone would otherwise stay.
  rmSync(folder, { recursive: true, force: true });
  const write = (path: string, content: string | Buffer) => {
    mkdirSync(join(folder, path, ".."), { recursive: true });
    writeFileSync(join(folder, path), content);
  };

  // Where players begin nobody waits for the tiles of other maps. The quay lies in the harbour, by night.
  const ofQuay = new TileSheets("nightQuay_");
  // A set looks for a tile in those before it and paints only what they lack. The others look in
  // the harbour's and then in the quay's, but not in the wreck's.
  const ofHarbour = new TileSheets("harbour_", ofQuay);
  const ofWreck = new TileSheets("wreck_", ofQuay);
  const others = new TileSheets("", ofHarbour);
  const first = new Map([
    [nightQuay, ofQuay],
    [harbour, ofHarbour],
    [wreck, ofWreck],
  ]);
  // A Set keeps the order of insertion and drops repeated plans. The quay must be composed before
  // the harbour and the wreck, and these before the rest: a tile that an earlier set doesn't have
  // yet is painted into the later one as well.
  const sources = new Set([...first.keys(), ...plans, ...viewerRooms]);
  const maps = [...sources].map((source) => ({
    source,
    composition: new Composition(source, first.get(source) ?? others),
  }));
  const save = async (name: string, content: Promise<Buffer>) => write(`images/${name}`, await content);
  // The encoder has threads of its own.
  await Promise.all([
    save("tiles.png", codeTiles()),
    ...[ofQuay, ofHarbour, ofWreck, others]
      .flatMap(({ painted }) => painted)
      .map((sheet) => save(`${sheet.name}.webp`, sheet.encode())),
    ...Object.entries(backgrounds).map(([name, { width, height, draw }]) => {
      const canvas = createCanvas(width, height);
      draw(canvas.getContext("2d"), width, height);
      return save(name, canvas.encode("webp", QUALITY));
    }),
  ]);

  const faults: string[] = [];
  for (const { source, composition } of maps) {
    // The folder is the id of the map's row, so its pictures are found at ../images.
    const file = `${source.row.id}/${source.row.file}.json`;
    const map = composition.toMap();
    write(file, JSON.stringify(map));
    faults.push(...checkMap(file, map, folder));
  }
  for (const [id, rooms] of Object.entries(outlines)) {
    const inside = rooms.map((tags) => room(tags)).join("");
    write(`random/${id}.opml`, `<opml version="2.0"><body>${room("rooms", inside)}</body></opml>`);
  }
  // Thrown last, so one run lists the faults of all maps, whose files are written by then.
  if (faults.length > 0) throw new Error(`${faults.length} faults in the maps:\n${faults.join("\n")}`);
}
