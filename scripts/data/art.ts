import { mkdirSync, writeFileSync } from "node:fs";
import { basename, dirname, join } from "node:path";
import { emptyFolders } from "../../data/art/emptyFolders.ts";
import type { Pictures } from "../../data/art/Picture.ts";
import { allPictures } from "../../data/art/pictures.ts";
import type { Atlas } from "../../src/engine/pictures.ts";
import { pack } from "./art/pack.ts";

export const sources = ["data/art", "data/skeletons", "data/tables", "data/theme/kit.ts", "scripts/data/art"];

/** Larger pictures have a sheet of their own. */
const SHARED_SIZE = 480;
/** Whole skies are soft, so they do with fewer points. */
const BACKGROUND_WIDTH = 1000;

const atlasOf = (folder: string) => `res/atlas/${folder}.atlas`;

/** Pictures of one folder share a sheet, which bears the folder's name. */
function sheets(pictures: Pictures): Map<string, Pictures> {
  const sheets = new Map<string, Pictures>();
  for (const [path, picture] of Object.entries(pictures)) {
    const isLarge = picture.width > SHARED_SIZE || picture.height > SHARED_SIZE;
    const name = atlasOf(isLarge ? path.replace(/\.\w+$/, "") : dirname(path));
    sheets.set(name, { ...sheets.get(name), [path]: picture });
  }
  return sheets;
}

function writeSheet(file: string, sheet: Atlas) {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, JSON.stringify(sheet));
}

async function buildSheet(outDir: string, atlas: string, pictures: Pictures): Promise<void> {
  const scale = Object.values(pictures)[0].width > BACKGROUND_WIDTH ? 1.5 : 2;
  const { sheet, frames } = pack(pictures, scale);
  const file = join(outDir, atlas);
  const image = `${basename(atlas, ".atlas")}.webp`;
  writeSheet(file, { image, scale, frames });
  writeFileSync(join(dirname(file), image), await sheet.encode("webp", 92));
}

/** Draws all pictures, and the table by which the game finds the sheet of each. */
export async function buildArt(outDir: string): Promise<void> {
  const all = sheets(allPictures());
  await Promise.all([...all].map(([atlas, pictures]) => buildSheet(outDir, atlas, pictures)));
  for (const folder of emptyFolders) {
    if (!all.has(atlasOf(folder))) writeSheet(join(outDir, atlasOf(folder)), { frames: {} });
  }
  const table = [...all].flatMap(([atlas, pictures]) => Object.keys(pictures).map((picture) => [picture, atlas]));
  writeFileSync(join(outDir, "fileconfig.json"), JSON.stringify(Object.fromEntries(table)));
}
