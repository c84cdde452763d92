/**
 * Fires every so often within its owner's update: `if (trigger.tick(dt).isTriggered) ...`
 *
 * It fires once however late it is asked, and then waits a whole period again.
 */
export class PeriodTrigger {
  private _time: number;

  /** In the unit that `tick` is given: seconds. */
  constructor(private readonly _cd: number) {
    this._time = _cd;
  }

  tick(dt: number): this {
    if (this._time > 0) this._time -= dt;
    return this;
  }

  /** Whether it is due. Reading it starts the next period. */
  get isTriggered(): boolean {
    if (this._time > 0) return false;
    this._time = this._cd;
    return true;
  }

  /** Time left. */
  get time(): number {
    return this._time;
  }

  /** Puts the firing off, at most to a whole period, or brings it forward. */
  addTime(amount: number) {
    this._time = Math.min(this._time + amount, this._cd);
  }

  clearTime() {
    this._time = 0;
  }
}
