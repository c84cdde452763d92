import { Image } from "../../../engine/controls/Image.ts";
import type { Node } from "../../../engine/Node.ts";

/** World pixels for one of the minimap. */
export const SCALE = 15;

export interface Look {
  /** Picture below `res/smallMap/`. */
  picture: string;
  size?: number;
  zIndex?: number;
}

/** Marks on the minimap, each for something in the world: an actor, an altar, a drop. */
export class Markers {
  private readonly images = new Map<object, Image>();

  constructor(private readonly layer: Node) {}

  add(of: object, x: number, y: number, { picture, size = 1, zIndex = 0 }: Look): Image {
    this.remove(of);
    const image = this.layer.addChild(new Image());
    image.skin = `res/smallMap/${picture}.png`;
    image.anchorX = image.anchorY = 0.5;
    image.scale.set(size);
    image.zIndex = zIndex;
    image.pos(x / SCALE, y / SCALE);
    this.images.set(of, image);
    return image;
  }

  get(of: object): Image | undefined {
    return this.images.get(of);
  }

  keys(): Iterable<object> {
    return this.images.keys();
  }

  remove(of: object) {
    this.images.get(of)?.destroy();
    this.images.delete(of);
  }

  clear() {
    for (const image of this.images.values()) image.destroy();
    this.images.clear();
  }
}
