import { clock } from "../../../engine/Clock.ts";
import type { Label } from "../../../engine/controls/Label.ts";

const SECONDS = 30;

/** Counts down over a choice among cards, until it is made or the player shows that he is there. */
export class CardClock {
  private left = SECONDS;

  constructor(
    private readonly label: Label,
    private readonly onEnd: () => void,
  ) {
    label.text = `${SECONDS}s`;
    clock.repeat(1000, this, this.tick);
  }

  private tick() {
    this.left--;
    this.label.text = `${this.left}s`;
    if (this.left > 0) return;
    this.stop();
    this.onEnd();
  }

  /** There is no hurry any more. */
  stop() {
    clock.clearAll(this);
    if (!this.label.destroyed) this.label.text = "";
  }
}
