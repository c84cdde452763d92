import type { Texture } from "pixi.js";
import { Skinned } from "./Skinned.ts";

/** A picture, in its own size unless given another. */
export class Image extends Skinned {
  private isBackdrop = false;

  /** Keeps the picture's shape and reaches beyond the node where the two differ. For backdrops, which fill the screen. */
  get covers(): boolean {
    return this.isBackdrop;
  }
  set covers(covers: boolean) {
    this.isBackdrop = covers;
    this.onResize();
  }

  /** The picture itself, for what is not a file. */
  get texture(): Texture | undefined {
    return this.picture.texture;
  }
  set texture(texture: Texture | undefined) {
    this.picture.skin = "";
    this.picture.texture = texture;
  }

  /** Shapes alone cut by their outline. Cutting by alpha draws everything twice, into pictures of its own. */
  override get masksByAlpha(): boolean {
    return this.picture.texture !== undefined || this.skin !== "";
  }

  protected override onResize() {
    const { width, height, picture } = this;
    const { naturalWidth, naturalHeight } = picture;
    const scale = this.isBackdrop && naturalWidth ? Math.max(width / naturalWidth, height / naturalHeight) : 0;
    if (!scale) return picture.place(0, 0, width, height);
    const [shownWidth, shownHeight] = [naturalWidth * scale, naturalHeight * scale];
    picture.place((width - shownWidth) / 2, (height - shownHeight) / 2, shownWidth, shownHeight);
  }
}
