/*
 * Lays out a toggling button as a picture with its caption beside it. Measuring and placing count
 * the same gap, so they have to change together.
 */
import { Button } from "./Button.ts";

const GAP = 8;

/** A box to tick, with its caption to the right. */
export class CheckBox extends Button {
  constructor() {
    super();
    this.toggle = true;
    this.stateNum = 2;
  }

  protected override measureWidth(): number {
    return this.picture.naturalWidth + (this.caption ? GAP + this.caption.textWidth : 0);
  }
  protected override measureHeight(): number {
    return Math.max(this.picture.naturalHeight, this.caption?.textHeight ?? 0);
  }

  protected override onResize() {
    const { naturalWidth, naturalHeight } = this.picture;
    // A picture 20 high in a control 30 high starts at y 5.
    this.picture.place(0, (this.height - naturalHeight) / 2);
    if (!this.caption) return;
    this.caption.align = "left";
    this.caption.pos(naturalWidth + GAP, 0);
    this.caption.height = this.height;
  }
}
