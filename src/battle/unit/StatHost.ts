import type { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import { StatValue } from "./StatValue.ts";
import type { Unit } from "./Unit.ts";
import type { StatFactors } from "./UnitInitData.ts";

/** The stats of a unit. One that nobody has changed reads 0. */
export class StatHost {
  /** By `StatType`. */
  private readonly values: (StatValue | undefined)[] = new Array(StatType.TOP).fill(undefined);

  constructor(private readonly owner: Unit) {}

  get(type: StatType): number {
    const stat = this.values[type];
    return stat ? stat.get() : 0;
  }

  getModValue(type: StatType, modType: StatModType): number {
    return this.values[type]?.getMod(modType) ?? 0;
  }

  getAll(): Map<StatType, number> {
    const all = new Map<StatType, number>();
    for (let type = StatType.FIRST; type <= StatType.LAST; type++) all.set(type, this.get(type));
    return all;
  }

  mod(type: StatType, modType: StatModType, delta: number) {
    let stat = this.values[type];
    if (!stat) stat = this.values[type] = new StatValue();
    stat.applyMod(modType, delta);
  }

  /** Reports the stats that changed. One that was read since its change has been worked out and is not reported. */
  update() {
    const { notify } = this.owner.bf;
    for (let type = StatType.FIRST; type <= StatType.LAST; type++) {
      const stat = this.values[type];
      if (stat?.update()) notify?.onUnitStatSet(this.owner, type, stat.value);
    }
  }

  load(stats: StatFactors) {
    for (const type in stats) {
      const factors = stats[type as unknown as StatType] ?? [];
      for (let modType = 0; modType < factors.length; modType++) this.mod(Number(type), modType, factors[modType]);
    }
  }

  /** Nothing for a stat that nobody has changed. */
  getStatValue(type: StatType): number[] | undefined {
    return this.values[type]?.getFactors();
  }

  /** Without factors the stat is forgotten. */
  resetStatValue(type: StatType, factors?: number[]) {
    if (factors) this.values[type]?.resetFactors(factors);
    else this.values[type] = undefined;
  }
}
