import { mkdirSync, writeFileSync } from "node:fs";
import { basename, dirname, join } from "node:path";
import type { Pictures } from "../../data/art/Picture.ts";
import { particles } from "../../data/skeletons/effects/particles.ts";
import type { Figure, Part } from "../../data/skeletons/Figure.ts";
import { figures } from "../../data/skeletons/figures.ts";
import type { SkeletonFile, SlotData } from "../../src/engine/skeleton/SkeletonFile.ts";
import { pack, QUALITY } from "./art/pack.ts";
import { bake } from "./skeletons/bake.ts";

function picturesOf(parts: Part[]): Pictures {
  const pictures: Pictures = {};
  for (const { name, sharedAs = name, box, pictures: own } of parts) {
    const [left, top, right, bottom] = box;
    for (const [picture, draw] of Object.entries(own)) {
      if (!picture) continue;
      pictures[`${sharedAs}/${picture}`] = {
        width: right - left,
        height: bottom - top,
        draw(pen) {
          pen.translate(-left, -top);
          draw(pen);
        },
      };
    }
  }
  return pictures;
}

function slotOf({ name, sharedAs = name, box: [left, top, right, bottom], pictures, ...slot }: Part): SlotData {
  const first = Object.keys(pictures)[0];
  return {
    name,
    ...slot,
    x: (left + right) / 2,
    y: (top + bottom) / 2,
    ...(first && { picture: `${sharedAs}/${first}` }),
  };
}

/** Draws a figure's parts, works out its movements and writes them under all its names. */
async function buildSkeleton(figure: Figure, files: string[]): Promise<void> {
  const { detail = 2 } = figure;
  const { sheet, frames } = pack(picturesOf(figure.parts), detail);
  const skeleton: SkeletonFile = {
    width: figure.width,
    height: figure.height,
    ...(figure.blend && { blend: figure.blend }),
    scale: detail,
    frames,
    bones: figure.bones,
    slots: [...figure.parts.map(slotOf), ...(figure.marks ?? [])],
    animations: figure.clips.map((clip) => bake(figure, clip)),
  };
  const picture = await sheet.encode("webp", QUALITY);
  for (const file of files) {
    const image = `${basename(file, ".sk")}.webp`;
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(join(dirname(file), image), picture);
    writeFileSync(file, JSON.stringify({ ...skeleton, image }));
  }
}

/** What the fight reads about skeletons: where their blows strike and how far they carry the figure. */
function metadata(figures: Record<string, Figure>) {
  const meta: Record<string, { colliders: Record<string, number[]>; rootMotions: Record<string, unknown> }> = {};
  for (const [file, { clips, body }] of Object.entries(figures)) {
    const colliders = { ...body, ...Object.assign({}, ...clips.map((clip) => clip.colliders)) };
    const moving = clips.filter(({ rootMotion }) => rootMotion);
    if (Object.keys(colliders).length + moving.length === 0) continue;
    const rootMotions = Object.fromEntries(moving.map(({ name, rootMotion }) => [name, rootMotion]));
    meta[file.slice(file.lastIndexOf("/") + 1)] = { colliders, rootMotions };
  }
  return meta;
}

export async function buildSkeletons(outDir: string): Promise<void> {
  const all = figures();
  const files = new Map<Figure, string[]>();
  for (const [file, figure] of Object.entries(all)) {
    files.set(figure, [...(files.get(figure) ?? []), join(outDir, `dynamic/datas/${file}.sk`)]);
  }
  await Promise.all([...files].map(([figure, names]) => buildSkeleton(figure, names)));
  for (const [path, settings] of Object.entries(particles)) {
    mkdirSync(dirname(join(outDir, path)), { recursive: true });
    writeFileSync(join(outDir, path), JSON.stringify(settings));
  }
  const json = join(outDir, "dynamic/datas/json");
  mkdirSync(json, { recursive: true });
  writeFileSync(join(json, "res.meta"), JSON.stringify(metadata(all)));
  // For the story editor: browsers tell only the name of a file that was picked.
  writeFileSync(join(json, "skeletons.json"), JSON.stringify(Object.keys(all).map((file) => `${file}.sk`)));
}
