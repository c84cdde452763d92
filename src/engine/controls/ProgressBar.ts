import { Box } from "./Box.ts";
import { Skin } from "./Skin.ts";

/** A bar that fills from left to right. */
export class ProgressBar extends Box {
  private readonly ground = this.addView(new Skin(() => this.sizeChanged()));
  private readonly bar = this.addView(new Skin(() => this.onResize()));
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
  set sizeGrid(grid: string) {
    this.ground.sizeGrid = grid;
  }
  /** Picture of the filled part. */
  set barSkin(path: string) {
    this.bar.skin = path;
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
    this.ground.resize(this.width, this.height);
    const width = this.width * this.share;
    // Borders need their room; below it the whole bar shrinks.
    this.bar.visible = width > 1;
    const least = Math.min(this.width, this.height);
    this.bar.resize(Math.max(width, least), this.height);
    this.bar.scale.x = Math.min(1, width / least);
  }
}
