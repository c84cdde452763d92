import { clock } from "../engine/Clock.ts";
import type { Node } from "../engine/Node.ts";

const TICK_MS = 100;
/** The first repeat comes after three ticks, the next after two, all others with each tick. */
const FIRST_TICKS = 3;

/** Does something once when a button is tapped, and again and again, ever faster, while it is held. */
export class HoldRepeat {
  private isHeld = false;
  private hasRepeated = false;
  private ticks = 0;
  private ticksNeeded = FIRST_TICKS;

  constructor(
    button: Node,
    private readonly act: () => void,
  ) {
    button.on("down", this.begin, this);
    button.on("up", this.letGo, this);
    button.on("out", this.letGo, this);
    button.once("destroyed", this.stop, this);
  }

  private begin() {
    this.isHeld = true;
    this.hasRepeated = false;
    this.ticks = 0;
    this.ticksNeeded = FIRST_TICKS;
    clock.repeat(TICK_MS, this, this.tick);
  }

  private tick() {
    this.ticks++;
    if (this.ticks < this.ticksNeeded) return;
    this.ticks = 0;
    this.ticksNeeded = Math.max(1, this.ticksNeeded - 1);
    this.hasRepeated = true;
    this.act();
  }

  private letGo() {
    if (!this.isHeld) return;
    this.stop();
    if (!this.hasRepeated) this.act();
  }

  /** Ends the hold, whatever the finger does. */
  stop() {
    this.isHeld = false;
    clock.clear(this, this.tick);
  }
}
