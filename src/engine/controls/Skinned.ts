import { Box } from "./Box.ts";
import { Skin } from "./Skin.ts";

/** A control with a picture of its own, as large as that unless it has another size. */
export abstract class Skinned extends Box {
  protected readonly picture = new Skin(this);

  override get visible(): boolean {
    return super.visible;
  }
  override set visible(visible: boolean) {
    super.visible = visible;
    this.picture.visible = visible;
  }

  /** Path of the picture. */
  get skin(): string {
    return this.picture.skin;
  }
  set skin(path: string) {
    this.picture.skin = path;
  }

  /** "top,right,bottom,left": borders that keep their size. ",1" behind repeats the middle instead of stretching it. */
  get sizeGrid(): string {
    return this.picture.sizeGrid;
  }
  set sizeGrid(grid: string) {
    this.picture.sizeGrid = grid;
  }

  protected override measureWidth(): number {
    return this.picture.naturalWidth || super.measureWidth();
  }
  protected override measureHeight(): number {
    return this.picture.naturalHeight || super.measureHeight();
  }
}
