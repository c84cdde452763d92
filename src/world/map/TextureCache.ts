import type { Texture } from "pixi.js";
import { clock } from "../../engine/Clock.ts";
import { TextureResource } from "./TextureResource.ts";

const KEPT_MS = 10_000;

const byUrl = new Map<string, TextureResource>();
const byIndex: TextureResource[] = [];

/** All tile set pictures that maps have asked for. */
export const TextureCache = {
  getResource(url: string): TextureResource {
    let resource = byUrl.get(url);
    if (!resource) {
      resource = new TextureResource(byIndex.length, url);
      byIndex.push(resource);
      byUrl.set(url, resource);
    }
    return resource;
  },

  indexTexture(index: number): Texture | undefined {
    return byIndex[index]?.texture;
  },

  /** The picture if it is there; otherwise it starts loading. */
  getTexture(url: string): Texture | undefined {
    const resource = TextureCache.getResource(url);
    return resource.load() ? resource.texture : undefined;
  },

  /** Lets go of what nobody has asked for lately. */
  tick() {
    for (const resource of byIndex) {
      if (resource.isLoaded && clock.time - resource.timestamp > KEPT_MS) resource.unload();
    }
  },

  clear() {
    for (const resource of byIndex) resource.unload();
  },
};
