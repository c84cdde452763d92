import { Box } from "./Box.ts";
import { Skin } from "./Skin.ts";

/** A bar that fills from left to right. */
export class ProgressBar extends Box {
  private readonly ground = new Skin(this);
  private readonly bar = new Skin(this, 1);
  private share = 0;

  /** 0 to 1. */
  get value(): number {
    return this.share;
  }
  set value(value: number) {
    const next = Math.min(1, Math.max(0, value || 0));
    if (next === this.share) return;
    this.share = next;
    this.onResize();
    this.emit("change" as never);
  }

  /** Picture of the empty bar. */
  get skin(): string {
    return this.ground.skin;
  }
  set skin(path: string) {
    this.ground.skin = path;
  }
  get sizeGrid(): string {
    return this.ground.sizeGrid;
  }
  set sizeGrid(grid: string) {
    this.ground.sizeGrid = grid;
  }
  /** Picture of the filled part. */
  get barSkin(): string {
    return this.bar.skin;
  }
  set barSkin(path: string) {
    this.bar.skin = path;
  }
  get barGrid(): string {
    return this.bar.sizeGrid;
  }
  set barGrid(grid: string) {
    this.bar.sizeGrid = grid;
  }

  protected override measureWidth(): number {
    return this.ground.naturalWidth;
  }
  protected override measureHeight(): number {
    return this.ground.naturalHeight;
  }

  protected override onResize() {
    const { width, height } = this;
    this.ground.place(0, 0, width, height);
    this.bar.visible = width * this.share > 1;
    this.bar.place(0, 0, width * this.share, height);
  }
}
