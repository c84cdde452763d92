/*
 * Teaches the loader, as soon as this module is imported, to turn a "sk" file and its optional
 * sheet into a template.
 */
import type { Texture } from "pixi.js";
import { host } from "../Host.ts";
import type { Reader } from "../Loader.ts";
import { loader } from "../Loader.ts";
import { cut, readPicture } from "../pictures.ts";
import type { SkeletonFile } from "./SkeletonFile.ts";
import { SkeletonTemplate } from "./SkeletonTemplate.ts";

const skeleton: Reader<SkeletonTemplate> = {
  async read(path) {
    const file: SkeletonFile = JSON.parse(await host.fetchText(loader.address(path)));
    const frames: Record<string, Texture> = {};
    if (file.image) {
      // The sheet is looked up in the skeleton's own folder; a path without a slash gives -1 + 1 =
      // 0, so no prefix.
      const sheet = await readPicture(path.slice(0, path.lastIndexOf("/") + 1) + file.image, file.scale);
      for (const [name, frame] of Object.entries(file.frames ?? {})) frames[name] = cut(sheet, name, frame);
    }
    return new SkeletonTemplate(path, file, frames);
  },
  free: (template) => template.free(),
};

loader.addReader("sk", skeleton);
