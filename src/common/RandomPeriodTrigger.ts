import { random } from "./random.ts";

/** Like `PeriodTrigger`, with a new period by chance after each firing. */
export class RandomPeriodTrigger {
  private _time: number;

  constructor(
    private readonly _min: number,
    private readonly _max: number,
  ) {
    this._time = this.drawPeriod();
  }

  tick(dt: number): this {
    if (this._time > 0) this._time -= dt;
    return this;
  }

  /** Whether it is due. Reading it starts the next period. */
  get isTriggered(): boolean {
    if (this._time > 0) return false;
    this._time = this.drawPeriod();
    return true;
  }

  /** In whole hundredths, from `_min` up to but not including `_max`. */
  private drawPeriod(): number {
    return Math.floor((random() * (this._max - this._min) + this._min) * 100) / 100;
  }
}
