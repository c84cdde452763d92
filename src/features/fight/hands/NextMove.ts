import { clock } from "../../../engine/Clock.ts";

/** A press may come so much too early. */
const PATIENCE_MS = 400;

/** Keeps the latest press that came while the hero was still at something else, until he is free. */
export class NextMove {
  want(isFree: () => boolean, act: () => void) {
    this.forget();
    if (isFree()) return act();
    const until = clock.time + PATIENCE_MS;
    clock.everyFrame(this, () => {
      if (!isFree() && clock.time < until) return;
      this.forget();
      if (isFree()) act();
    });
  }

  forget() {
    clock.clearAll(this);
  }
}
