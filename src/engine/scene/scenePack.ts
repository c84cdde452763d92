import { loader } from "../Loader.ts";
import type { SceneFile } from "./SceneFile.ts";

async function loadPack(path: string) {
  const scenes = await new Promise<Record<string, SceneFile> | undefined>((resolve) => loader.load(path, resolve));
  if (!scenes) throw new Error(`${path} can't be had`);
  for (const [name, scene] of Object.entries(scenes)) loader.put(name, scene);
}

/** What the login and its dialogs are built of. */
export const loadLoginScenes = () => loadPack("resui/login.json");

/** Holds all scenes before the game is entered, since views build themselves at once. */
export const loadScenePack = () => loadPack("resui/scenes.json");
