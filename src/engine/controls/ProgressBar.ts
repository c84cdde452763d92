/*
 * Keeps a share between 0 and 1 and lays the filled picture over that part of the width.
 */
import { Bar } from "./Bar.ts";

/** A bar that fills from left to right. */
export class ProgressBar extends Bar {
  private share = 0;

  /** 0 to 1. */
  get value(): number {
    return this.share;
  }
  set value(value: number) {
    // NaN becomes 0, and 1.7 becomes 1.
    const next = Math.min(1, Math.max(0, value || 0));
    if (next === this.share) return;
    this.share = next;
    // The size is unchanged, but the filled part must move.
    this.onResize();
    this.emit("change");
  }

  protected override onResize() {
    const { width, height } = this;
    this.picture.place(0, 0, width, height);
    this.filled.visible = width * this.share > 1;
    this.filled.place(0, 0, width * this.share, height);
  }
}
