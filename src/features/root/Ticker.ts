import { clock } from "../../engine/Clock.ts";
import type { Image } from "../../engine/controls/Image.ts";
import type { Label } from "../../engine/controls/Label.ts";

const START_X = 352;
const STEP_MS = 9;
const STEP_PX = 3;
const CHARACTER_WIDTH = 20;
const MARGIN = 400;
/** The text goes on so far beyond its end. */
const BEYOND = 50;

/** A line of news that runs across the screen. A new one takes the place of the old. */
export class Ticker {
  private x = 0;
  private endX = 0;

  constructor(
    private readonly band: Image,
    private readonly label: Label,
  ) {}

  show(text: string) {
    if (this.label.text === text) return;
    this.label.text = text;
    this.label.width = text.length * CHARACTER_WIDTH + MARGIN;
    this.endX = this.band.x - this.label.width;
    this.label.x = this.x = START_X;
    this.band.visible = true;
    clock.repeat(STEP_MS, this, this.step);
  }

  private step() {
    this.x -= STEP_PX;
    this.label.x = this.x;
    if (this.x > this.endX - BEYOND) return;
    this.label.text = "";
    this.stop();
  }

  stop() {
    clock.clear(this, this.step);
    this.band.visible = false;
  }
}
