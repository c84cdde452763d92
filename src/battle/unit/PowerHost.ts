/*
 * Keeps a present value and a maximum for each PowerType. Changes to a value all pass through set,
 * which clamps it and reports the result to the field if there is an owner. Raising a maximum
 * doesn't fill the value up.
 */
import type { PowerType } from "./PowerType.ts";
import type { Unit } from "./Unit.ts";

/** Health, mana and rage of a unit. */
export class PowerHost {
  private readonly values = [0, 0, 0, 0, 0];
  private readonly maxima = [0, 0, 0, 0, 0];

  constructor(private readonly owner?: Unit) {}

  get(type: PowerType): number {
    return this.values[type];
  }

  max(type: PowerType): number {
    return this.maxima[type];
  }

  /** In whole parts of 10000. */
  getPct(type: PowerType): number {
    const max = this.maxima[type];
    return max === 0 ? 0 : Math.floor(10000 * (this.values[type] / max));
  }

  /** Keeps it from 0 to its maximum. */
  set(type: PowerType, value: number) {
    // The maximum starts at 0, so a value set before setMax is held at 0.
    const held = Math.min(this.maxima[type], Math.max(0, value));
    this.values[type] = held;
    if (this.owner) this.owner.bf.notify?.onUnitPowerSet(this.owner, type, held);
  }

  setMax(type: PowerType, max: number) {
    this.maxima[type] = Math.max(0, max);
    if (this.values[type] > max) this.set(type, max);
    if (this.owner) this.owner.bf.notify?.onUnitPowerSetMax(this.owner, type, max);
  }

  mod(type: PowerType, delta: number) {
    this.set(type, this.values[type] + delta);
  }
}
