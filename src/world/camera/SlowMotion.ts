import { clock } from "../../engine/Clock.ts";

/** Changes the game's speed for a while that is measured in real time. */
export class SlowMotion {
  /** Real seconds to go. */
  left = 0;
  private scale = 1;
  private before = 1;

  begin(scale: number, seconds: number) {
    if (this.left <= 0) this.before = clock.scale;
    this.scale = clock.scale = scale;
    this.left = seconds;
    clock.everyFrame(this, this.count);
  }

  private count() {
    this.left -= clock.realDelta / 1000;
    if (this.left <= 1e-9) this.end();
  }

  /** Gives the speed back, unless somebody else has changed it since. */
  end() {
    clock.clear(this, this.count);
    if (this.left !== 0 && clock.scale === this.scale) clock.scale = this.before;
    this.left = 0;
  }
}
