import type { SceneFile, SceneNode } from "../../src/engine/scene/SceneFile.ts";

export interface BuiltScene {
  /** Path of the source below the scene folder, without its ending. */
  id: string;
  /** Path of the scene file below resui/. */
  path: string;
  /** The view carries the description itself. */
  inline: boolean;
  hasView: boolean;
  file: SceneFile;
}

export const nameOf = (path: string) => path.slice(path.lastIndexOf("/") + 1);

/** What scene files call the view class of a scene. */
export const viewKeyOf = (path: string) => `ui.resui.${path.replaceAll("/", ".")}UI`;

/** Finds scenes by what nodes say about them. */
export class SceneIndex {
  private readonly byView = new Map<string, BuiltScene>();
  /** Nothing stands for a name that several scenes have. */
  private readonly byName = new Map<string, BuiltScene | undefined>();

  constructor(scenes: BuiltScene[]) {
    for (const scene of scenes) {
      const name = nameOf(scene.path);
      this.byName.set(name, this.byName.has(name) ? undefined : scene);
      if (scene.hasView) this.byView.set(viewKeyOf(scene.path), scene);
    }
  }

  hasView(key: string): boolean {
    return this.byView.has(key);
  }
  hasName(name: string): boolean {
    return this.byName.has(name);
  }

  /** The scene that a nested node shows: by its class or, where only one scene has the name, by its type. */
  shownBy({ type, props }: Pick<SceneNode, "type" | "props">): BuiltScene | undefined {
    return this.byView.get(props.runtime as string) ?? this.byName.get(type);
  }
}
