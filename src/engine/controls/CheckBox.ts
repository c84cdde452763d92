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

  protected override onResize() {
    const side = this.picture.naturalHeight;
    this.picture.resize(this.picture.naturalWidth, side);
    this.picture.y = (this.height - side) / 2;
    if (!this.caption) return;
    Object.assign(this.caption, { align: "left", x: this.picture.naturalWidth + GAP, height: this.height });
  }
}
