import { Skin } from "./Skin.ts";
import { Skinned } from "./Skinned.ts";

/** A track, which is the control's own picture, with a part of it filled. */
export abstract class Bar extends Skinned {
  protected readonly filled = new Skin(this, 1);

  /** Picture of the filled part. */
  get barSkin(): string {
    return this.filled.skin;
  }
  set barSkin(path: string) {
    this.filled.skin = path;
  }
  get barGrid(): string {
    return this.filled.sizeGrid;
  }
  set barGrid(grid: string) {
    this.filled.sizeGrid = grid;
  }
}
