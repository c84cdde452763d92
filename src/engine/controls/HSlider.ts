import { Slider } from "./Slider.ts";

export class HSlider extends Slider {
  protected shareAt(x: number): number {
    return x / this.width;
  }
  protected placeAt(share: number) {
    this.bar.resize(Math.max(this.height, this.width * share), this.height);
    this.knob.position.set(
      this.width * share - this.knob.naturalWidth / 2,
      (this.height - this.knob.naturalHeight) / 2,
    );
  }
}
