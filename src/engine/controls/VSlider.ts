import { Slider } from "./Slider.ts";

export class VSlider extends Slider {
  protected shareAt(_x: number, y: number): number {
    return y / this.height;
  }
  protected placeAt(share: number) {
    this.bar.resize(this.width, Math.max(this.width, this.height * share));
    this.knob.position.set(
      (this.width - this.knob.naturalWidth) / 2,
      this.height * share - this.knob.naturalHeight / 2,
    );
  }
}
