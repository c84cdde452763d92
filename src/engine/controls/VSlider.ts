/*
 * Maps the track from top to bottom: a share of 0 lies at y 0 and 1 at the full height, so a
 * larger value moves the knob down.
 */
import type { Label } from "./Label.ts";
import { Slider } from "./Slider.ts";

const LABEL_LEFT = 12;

export class VSlider extends Slider {
  protected shareAt(_x: number, y: number): number {
    return y / this.height;
  }

  protected show(share: number, number?: Label) {
    const { width, height, knob } = this;
    const at = height * share;
    this.filled.place(0, 0, width, at);
    knob.place((width - knob.naturalWidth) / 2, at - knob.naturalHeight / 2);
    number?.pos((width - knob.naturalWidth) / 2 - LABEL_LEFT - number.width, at - number.height / 2);
  }
}
