import type { Texture } from "pixi.js";
import { clock } from "../../engine/Clock.ts";
import { TextureResource } from "./TextureResource.ts";

const KEPT_MS = 10_000;

const byUrl = new Map<string, TextureResource>();
const byIndex: TextureResource[] = [];

/** All tile set pictures that maps have asked for. */
export const TextureCache = {
  /** `width` is that of the picture in pixels of the map. */
  getResource(url: string, width: number): TextureResource {
    let resource = byUrl.get(url);
    if (!resource) {
      resource = new TextureResource(byIndex.length, url, width);
      byIndex.push(resource);
      byUrl.set(url, resource);
    }
    return resource;
  },

  indexTexture(index: number): Texture | undefined {
    return byIndex[index]?.texture;
  },

  /** The picture if it is there; otherwise it starts loading. */
  getTexture(url: string, width: number): Texture | undefined {
    const resource = TextureCache.getResource(url, width);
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
