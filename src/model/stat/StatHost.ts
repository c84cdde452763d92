import type { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import { StatValue } from "./StatValue.ts";

/** Final value of every stat. */
export type PropertyMap = Record<number, number>;

/** The six modifiers of each stat that has any. In this form a hero's stats enter a battle. */
export type SavedStats = Record<number, number[]>;

/** A battle unit, whose fight may want to hear of new values. */
export interface StatOwner {
  bf?: { notify?: { onUnitStatSet(owner: StatOwner, type: StatType, value: number): void } };
}

/** Gathers the stats of one computation: also the last one, which no fight uses. */
export class StatHost {
  valueMap: Record<number, StatValue> = {};

  constructor(public owner?: StatOwner) {}

  get(type: StatType): number {
    return this.valueMap[type]?.get() ?? 0;
  }

  getAll(): PropertyMap {
    const all: PropertyMap = {};
    for (let type = StatType.FIRST; type <= StatType.TOP; type++) all[type] = this.get(type);
    return all;
  }

  mod(type: StatType, kind: StatModType, delta: number) {
    (this.valueMap[type] ??= new StatValue()).applyMod(kind, delta);
  }

  update() {
    for (let type = StatType.FIRST; type <= StatType.TOP; type++) {
      const stat = this.valueMap[type];
      if (stat?.update()) this.owner?.bf?.notify?.onUnitStatSet(this.owner, type, stat.finalValue);
    }
  }

  /** Adds saved modifiers to those that are here. */
  load(saved: SavedStats) {
    for (const type in saved) {
      for (const [kind, value] of saved[type].entries()) this.mod(Number(type), kind, value);
    }
  }

  save(): SavedStats {
    const saved: SavedStats = {};
    for (let type = StatType.FIRST; type <= StatType.TOP; type++) {
      const stat = this.valueMap[type];
      if (stat) saved[type] = stat.save();
    }
    return saved;
  }
}
