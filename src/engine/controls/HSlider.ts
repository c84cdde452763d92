/*
 * Turns an x into a share of the width, and a share back into places for filling, knob and number.
 */
import type { Label } from "./Label.ts";
import { Slider } from "./Slider.ts";

const LABEL_ABOVE = 26;

export class HSlider extends Slider {
  protected shareAt(x: number): number {
    return x / this.width;
  }

  protected show(share: number, number?: Label) {
    const { width, height, knob } = this;
    const at = width * share;
    this.filled.place(0, 0, at, height);
    // Centred on the share, so at 0 half the knob stands left of the node.
    knob.place(at - knob.naturalWidth / 2, (height - knob.naturalHeight) / 2);
    number?.pos(at - number.width / 2, (height - knob.naturalHeight) / 2 - LABEL_ABOVE);
  }
}
