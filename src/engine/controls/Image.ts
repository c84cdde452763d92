import type { Texture } from "pixi.js";
import { Box } from "./Box.ts";
import { Skin } from "./Skin.ts";

/** A picture, in its own size unless given another. */
export class Image extends Box {
  private readonly picture = new Skin(this);
  private isBackdrop = false;

  /** Keeps the picture's shape and reaches beyond the node where the two differ. For backdrops, which fill the screen. */
  get covers(): boolean {
    return this.isBackdrop;
  }
  set covers(covers: boolean) {
    this.isBackdrop = covers;
    this.onResize();
  }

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

  /** "top,right,bottom,left": borders that keep their size. ",1" behind repeats the middle instead of stretching it. */
  get sizeGrid(): string {
    return this.picture.sizeGrid;
  }
  set sizeGrid(grid: string) {
    this.picture.sizeGrid = grid;
  }

  override get masksByAlpha(): boolean {
    return true;
  }

  protected override measureWidth(): number {
    return this.picture.naturalWidth || super.measureWidth();
  }
  protected override measureHeight(): number {
    return this.picture.naturalHeight || super.measureHeight();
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
