import { clock } from "../../../engine/Clock.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Touch } from "../../../engine/Touch.ts";

/** A drag that is over within so many milliseconds flings the wheel. */
const FLING_MS = 200;
const FLING_SPEED = 5;
/** The fling slows down in every sixth frame, by this much for each millisecond of it. */
const FRAMES = 6;
const SLOWDOWN = 0.04;

const DEGREES = 180 / Math.PI;

/** The same angle between -180 and 180 degrees. */
const shortWay = (angle: number) => ((((angle + 180) % 360) + 360) % 360) - 180;

/** Turns under a finger and goes on after a quick one. What stands on it stays upright. */
export class WorldWheel {
  private speed = 0;
  private frames = 0;
  private grip?: { angle: number; x: number; since: number };

  constructor(
    private readonly wheel: Node,
    private readonly riders: readonly Node[],
  ) {
    wheel.on("down", this.press, this);
    wheel.on("move", this.drag, this);
    wheel.on("up", this.letGo, this);
    wheel.on("out", this.letGo, this);
    clock.everyFrame(this, this.roll);
  }

  end() {
    clock.clearAll(this);
  }

  turn(degrees: number) {
    this.wheel.angle += degrees;
    for (const rider of this.riders) rider.angle -= degrees;
  }

  /** Brings what stands at one place of the wheel to where another one was drawn. */
  bring(rider: Node, place: Node) {
    this.turn(this.angleOf(place.x, place.y) - this.angleOf(rider.x, rider.y) - this.wheel.angle);
  }

  private angleOf(x: number, y: number): number {
    return Math.atan2(y - this.wheel.height / 2, x - this.wheel.width / 2) * DEGREES;
  }

  private fingerAt({ stageX, stageY }: Touch): number {
    const middle = this.wheel.toStage(this.wheel.width / 2, this.wheel.height / 2);
    return Math.atan2(stageY - middle.y, stageX - middle.x) * DEGREES;
  }

  private press(touch: Touch) {
    this.speed = this.frames = 0;
    this.grip = { angle: this.fingerAt(touch), x: touch.stageX, since: 0 };
  }

  private drag(touch: Touch) {
    if (!this.grip) return;
    const angle = this.fingerAt(touch);
    this.grip.since ||= clock.realTime;
    this.turn(shortWay(angle - this.grip.angle));
    this.grip.angle = angle;
  }

  private letGo({ stageX }: Touch) {
    const { grip } = this;
    this.grip = undefined;
    if (!grip?.since || clock.realTime - grip.since > FLING_MS) return;
    this.speed = FLING_SPEED * (stageX > grip.x ? 1 : -1);
  }

  private roll() {
    if (this.speed === 0) return;
    this.turn(this.speed);
    if (++this.frames < FRAMES) return;
    this.frames = 0;
    this.speed = Math.sign(this.speed) * Math.max(0, Math.abs(this.speed) - SLOWDOWN * clock.delta);
  }
}
