import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { fileURLToPath, pathToFileURL } from "node:url";
import type { SceneFile } from "../../src/engine/scene/SceneFile.ts";
import { replaceFiles } from "../replaceFiles.ts";
import type { Contract } from "../scene/checkScene.ts";
import type { BuiltScene } from "../scene/SceneIndex.ts";
import { SceneIndex } from "../scene/SceneIndex.ts";
import type { SceneSource } from "../scene/scene.ts";
import { toSceneFile } from "../scene/scene.ts";
import { writeViews } from "../scene/writeViews.ts";

export const reads = ["data/scenes", "data/theme"];

const SCENES = fileURLToPath(new URL("../../data/scenes/", import.meta.url));
const VIEWS = fileURLToPath(new URL("../../src/ui/", import.meta.url));

/** A view that carries its description itself, beside a scene file of the same name. */
const INLINE = ".inline";

const CONTRACT = "contract.json";

/**
 * What can be seen before the game is entered, notices too. These scenes come in a file of their own, and again with all
 * others.
 */
const OF_LOGIN = /^resui\/(Common\/|Interface\/(login\/|tip\/Tip\.)|BeginAnimation)/;

/** By source, or by a scene file in its final form, which may take the place of a source. */
async function readScene(file: string): Promise<SceneSource | SceneFile> {
  const path = join(SCENES, file);
  return file.endsWith(".json")
    ? JSON.parse(readFileSync(path, "utf8"))
    : (await import(pathToFileURL(path).href)).default;
}

/** The message, with the lines of scene and theme that it comes from. */
const tellFault = ({ message, stack = "" }: Error) =>
  [message, ...new Set(stack.match(/\bdata\/(?:scenes|theme)\/\S+?:\d+/g))].join("\n    at ");

/** A source that can't be read is a fault of its own, and the other scenes are built. */
async function readScenes(faults: string[]): Promise<{ source: SceneSource | SceneFile; scene: BuiltScene }[]> {
  const files = new Map<string, string>();
  for (const file of readdirSync(SCENES, { recursive: true, encoding: "utf8" }).sort()) {
    const [, id] = /^(.*)\.(?:json|tsx)$/.exec(file) ?? [];
    if (id && file !== CONTRACT && !files.has(id)) files.set(id, file);
  }
  const read = await Promise.all(
    [...files].map(async ([id, file]) => {
      const source = await readScene(file).catch((error) => void faults.push(`${file}: ${tellFault(error)}`));
      if (!source) return [];
      const inline = id.endsWith(INLINE);
      const path = inline ? id.slice(0, -INLINE.length) : id;
      const hasView = !("noview" in source && source.noview);
      const empty: SceneFile = { type: "", props: {}, compId: 0 };
      return [{ source, scene: { id, path, inline, hasView, file: empty } }];
    }),
  );
  return read.flat();
}

/** Renders all scenes into the served folder and writes a class for each. */
export async function buildScenes(outDir: string): Promise<void> {
  await import("../../src/engine/headless.ts");
  const { checkScene } = await import("../scene/checkScene.ts");
  const faults: string[] = [];
  const read = await readScenes(faults);
  const scenes = read.map(({ scene }) => scene);
  const contract: Contract = JSON.parse(readFileSync(join(SCENES, CONTRACT), "utf8"));
  const index = new SceneIndex(scenes);
  for (const { source, scene } of read) {
    try {
      scene.file = "root" in source ? toSceneFile(source, index) : source;
      faults.push(...checkScene(scene, index, contract[scene.id]));
    } catch (error) {
      faults.push(`${scene.id}: ${tellFault(error as Error)}`);
    }
  }
  const ids = new Set(scenes.map(({ id }) => id));
  for (const id of Object.keys(contract)) if (!ids.has(id)) faults.push(`${id}: the scene is missing`);
  const pack: Record<string, SceneFile> = {};
  for (const { path, inline, file } of scenes) if (!inline) pack[`resui/${path}.json`] = file;
  const login = Object.fromEntries(Object.entries(pack).filter(([name]) => OF_LOGIN.test(name)));
  const packs = Object.entries({ scenes: pack, login }).map(
    ([name, scenes]) => [`${name}.json`, JSON.stringify(scenes)] as const,
  );
  replaceFiles(join(outDir, "resui"), new Map(packs));
  writeViews(scenes, index, VIEWS);
  // Thrown last, so that a scene at work can be looked at.
  if (faults.length > 0) throw new Error(`${faults.length} faults in the scenes:\n${faults.join("\n")}`);
}
