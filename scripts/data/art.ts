import { createHash } from "node:crypto";
import { existsSync, mkdirSync, readFileSync, writeFileSync } from "node:fs";
import { basename, dirname, join } from "node:path";
import { emptyFolders } from "../../data/art/emptyFolders.ts";
import { guess } from "../../data/art/guess.ts";
import type { Picture, Pictures } from "../../data/art/Picture.ts";
import { allPictures } from "../../data/art/pictures.ts";
import { drawnCells } from "../../data/art/tablePictures.ts";
import type { Atlas } from "../../src/engine/pictures.ts";
import { ROOT, stampOf } from "../stamp.ts";
import { fingerprint } from "./art/fingerprint.ts";
import { pack, QUALITY } from "./art/pack.ts";

interface Size {
  width?: number;
  height?: number;
}

export const reads = ["data/scenes", "data/theme"];

/** Of the tables only what pictures are made from counts: they take long to look through. */
export const without = "data/tables";
export const taken = () => createHash("sha1").update(JSON.stringify(drawnCells())).digest("hex");

/** How the pictures of each sheet were drawn, so that only changed sheets are made anew. */
const DRAWN = join(ROOT, ".cache/sheets.json");

/** Larger pictures have a sheet of their own. */
const SHARED_SIZE = 480;
/** So have larger portraits. Screens ask for them one by one, and a sheet of all would keep them waiting. */
const PORTRAIT_AREA = 70_000;
/** Whole skies are soft, so they do with fewer points. */
const BACKGROUND_WIDTH = 1000;

const atlasOf = (folder: string) => `res/atlas/${folder}.atlas`;

/** What is shown at once out of large folders has a sheet too, so that nobody waits there for the rest of them. */
const FIRST_SHEET = "res/index/first";
const FIRST = [
  "dynamic/datas/icon/bg/item_quality1.png",
  "res/common/redPoint.png",
  "res/common/image_lodingWait.png",
  "res/common2/item_19.png",
  ...[
    ...["bolt_gold", "coins_gold", "diamond_blue"],
    // Newcomers are offered it.
    "helmet_wood",
    // Around the word of victory.
    ...["feather_wind", "flag_red", "trophy_gold"],
  ].map((name) => `dynamic/datas/icon/item/${name}.png`),
];

const isAlone = (path: string, { width, height, single }: Picture) =>
  single ||
  width > SHARED_SIZE ||
  height > SHARED_SIZE ||
  (path.startsWith("dynamic/") && width * height > PORTRAIT_AREA);

/** Pictures of one folder share a sheet, which bears the folder's name. */
function sheets(pictures: Pictures): Map<string, Pictures> {
  const sheets = new Map<string, Pictures>();
  for (const [path, picture] of Object.entries(pictures)) {
    const folder = FIRST.includes(path) ? FIRST_SHEET : dirname(path);
    const name = atlasOf(isAlone(path, picture) ? path.replace(/\.\w+$/, "") : folder);
    sheets.set(name, { ...sheets.get(name), [path]: picture });
  }
  return sheets;
}

function writeSheet(file: string, sheet: Atlas) {
  mkdirSync(dirname(file), { recursive: true });
  writeFileSync(file, JSON.stringify(sheet));
}

async function buildSheet(outDir: string, atlas: string, pictures: Pictures): Promise<void> {
  const all = Object.values(pictures);
  const scale = all.every(({ soft }) => soft) ? 1 : all[0].width > BACKGROUND_WIDTH ? 1.5 : 2;
  const { sheet, frames } = pack(pictures, scale);
  const file = join(outDir, atlas);
  const image = `${basename(atlas, ".atlas")}.webp`;
  writeSheet(file, { image, scale, frames });
  writeFileSync(join(dirname(file), image), await sheet.encode("webp", QUALITY));
}

/** Finds the pictures that scenes show, with the size that they have there. */
function* shownIn(part: unknown, size: Size = {}): Generator<[path: string, size: Size]> {
  if (typeof part === "string" && /\.(png|jpg)$/.test(part)) yield [part, size];
  if (typeof part !== "object" || part === null) return;
  const { width, height } = part as Record<string, unknown>;
  const own = typeof width === "number" && typeof height === "number" ? { width, height } : size;
  for (const value of Object.values(part)) yield* shownIn(value, own);
}

/** Pictures of scenes that nobody has described get one that fits their name. */
function addGuesses(pictures: Pictures, scenes: string) {
  if (!existsSync(scenes)) return;
  for (const [path, { width, height }] of shownIn(JSON.parse(readFileSync(scenes, "utf8")))) {
    pictures[path] ??= guess(path, width, height);
  }
}

/** Draws all pictures, and the table by which the game finds the sheet of each. */
export async function buildArt(outDir: string): Promise<void> {
  const pictures = allPictures();
  addGuesses(pictures, join(outDir, "resui/scenes.json"));
  const all = sheets(pictures);

  const drawn: Record<string, string> = existsSync(DRAWN) ? JSON.parse(readFileSync(DRAWN, "utf8")) : {};
  const packing = stampOf("scripts/data/art/pack.ts");
  const stamps: Record<string, string> = {};
  for (const [atlas, own] of all) {
    const hash = createHash("sha1").update(packing);
    for (const [path, picture] of Object.entries(own)) hash.update(path).update(fingerprint(picture));
    stamps[atlas] = hash.digest("base64url");
  }
  const changed = [...all].filter(([atlas]) => stamps[atlas] !== drawn[atlas] || !existsSync(join(outDir, atlas)));
  await Promise.all(changed.map(([atlas, own]) => buildSheet(outDir, atlas, own)));
  mkdirSync(dirname(DRAWN), { recursive: true });
  writeFileSync(DRAWN, JSON.stringify(stamps));

  for (const folder of emptyFolders) {
    if (!all.has(atlasOf(folder))) writeSheet(join(outDir, atlasOf(folder)), { frames: {} });
  }
  const table = [...all].flatMap(([atlas, own]) => Object.keys(own).map((path) => [path, atlas]));
  writeFileSync(join(outDir, "fileconfig.json"), JSON.stringify(Object.fromEntries(table)));
}
