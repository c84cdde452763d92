import type { Texture } from "pixi.js";
import { Box } from "./Box.ts";
import { Skin } from "./Skin.ts";

/** A picture, in its own size unless given another. */
export class Image extends Box {
  private readonly picture = this.addView(new Skin(() => this.pictureChanged()));

  /** Path of the picture. */
  get skin(): string {
    return this.picture.skin;
  }
  set skin(path: string) {
    this.picture.skin = path;
  }

  /** The picture itself, for what is not a file. */
  get texture(): Texture | undefined {
    return this.picture.texture;
  }
  set texture(texture: Texture | undefined) {
    this.picture.skin = "";
    this.picture.texture = texture;
  }

  set sizeGrid(grid: string) {
    this.picture.sizeGrid = grid;
  }

  private pictureChanged() {
    if (this.hasOwnWidth && this.hasOwnHeight) this.onResize();
    else this.sizeChanged();
  }

  protected override measureWidth(): number {
    return this.picture.naturalWidth || super.measureWidth();
  }
  protected override measureHeight(): number {
    return this.picture.naturalHeight || super.measureHeight();
  }

  protected override onResize() {
    this.picture.resize(this.width, this.height);
  }
}
