import { ImageSource, Rectangle, Texture } from "pixi.js";
import { upload } from "./draw/upload.ts";
import { host } from "./Host.ts";
import type { Reader } from "./Loader.ts";
import { loader } from "./Loader.ts";

interface Size {
  w: number;
  h: number;
}

type Box = Size & { x: number; y: number };

/** A picture sheet: `frames` by full path, in the order of the file. */
export interface Atlas {
  /** Picture file beside the atlas file. An empty sheet has none. */
  image?: string;
  /** Picture points to a pixel of the game; all numbers here are in the latter. */
  scale?: number;
  frames: Record<string, AtlasFrame>;
}

export interface AtlasFrame {
  frame: Box;
  /** Size before empty borders were cut off. */
  sourceSize: Size;
  /** Where the cut picture lies in the uncut one. */
  offset?: { x: number; y: number };
  /** Widths of the borders that keep their size when the picture is stretched: top, right, bottom, left. */
  grid?: [number, number, number, number];
}

/** Frees the graphics memory only: a node that still shows the texture uploads it again. */
const unload = (texture: Texture) => texture.source.unload();

/** A whole picture. `scale` is how many of its points make a pixel of the game. */
export async function readPicture(path: string, scale = 1): Promise<Texture> {
  const resource = await host.fetchPicture(loader.address(path));
  // Smaller copies keep pictures calm that are drawn far below their size.
  const source = new ImageSource({ resource, label: path, resolution: scale, autoGenerateMipmaps: true });
  // Now, while it is waited for, rather than in the frame that shows it first.
  await upload(source);
  return new Texture({ source });
}

/** One picture of a sheet, in its uncut size. */
export const cut = (sheet: Texture, label: string, { frame, sourceSize, offset }: AtlasFrame): Texture =>
  new Texture({
    source: sheet.source,
    label,
    frame: new Rectangle(frame.x, frame.y, frame.w, frame.h),
    orig: new Rectangle(0, 0, sourceSize.w, sourceSize.h),
    trim: offset && new Rectangle(offset.x, offset.y, frame.w, frame.h),
  });

const atlas: Reader<Atlas & { texture?: Texture }> = {
  async read(path) {
    const sheet: Atlas = JSON.parse(await host.fetchText(loader.address(path)));
    const folder = path.slice(0, path.lastIndexOf("/") + 1);
    if (!sheet.image) return sheet;
    const texture = await readPicture(folder + sheet.image, sheet.scale);
    for (const [name, frame] of Object.entries(sheet.frames)) loader.put(name, cut(texture, name, frame), path);
    return { ...sheet, texture };
  },
  free(sheet) {
    for (const name of Object.keys(sheet.frames)) loader.release(name);
    if (sheet.texture) unload(sheet.texture);
  },
};

const picture: Reader<Texture> = { read: (path) => readPicture(path), free: unload };

for (const ending of ["png", "jpg", "jpeg", "webp", "image"]) loader.addReader(ending, picture);
loader.addReader("atlas", atlas);
