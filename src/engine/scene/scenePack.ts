import { loader } from "../Loader.ts";
import type { SceneFile } from "./SceneFile.ts";

/** Holds all scenes from the start: they are small, and views build themselves at once. */
export function loadScenePack(): Promise<boolean> {
  return new Promise((resolve) =>
    loader.load<Record<string, SceneFile>>("resui/scenes.json", (scenes) => {
      for (const [path, scene] of Object.entries(scenes ?? {})) loader.put(path, scene);
      resolve(scenes !== undefined);
    }),
  );
}
