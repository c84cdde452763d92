import type { EffectRegistry } from "./EffectRegistry.ts";

/** Effects have a bit each in masks of 32. */
const EFFECTS_MAX = 32;

/** The effects of one skill or buff with those that were added to it. */
export interface EffectModEntry<Effect> {
  /** It only grows. The place of an effect is its index. */
  effectConfigs: Effect[];
  /** How often each has been added and not taken away. */
  counters: number[];
}

/** The effect lists that a unit has changed for itself, by skill or buff. */
export class EffectMods<Effect extends { id: number; index: number }> {
  private readonly entries = new Map<number, EffectModEntry<Effect>>();

  constructor(private readonly registry: EffectRegistry<Effect>) {}

  get(ownerID: number): EffectModEntry<Effect> | undefined {
    return this.entries.get(ownerID);
  }

  /** Those of the unit, or else those of the table. */
  effectsOf(ownerID: number): readonly Effect[] | undefined {
    return this.entries.get(ownerID)?.effectConfigs ?? this.registry.findByOwner(ownerID);
  }

  /** Adds an effect or takes it away again. What was never added can be taken away without harm. */
  mod(ownerID: number, effectID: number, add: boolean) {
    const entry = add ? this.entryOf(ownerID) : this.entries.get(ownerID);
    const at = entry?.effectConfigs.findIndex(({ id }) => id === effectID) ?? -1;
    if (entry && at >= 0) entry.counters[at] += add ? 1 : -1;
    else if (entry && add) this.append(entry, ownerID, effectID);
  }

  private entryOf(ownerID: number): EffectModEntry<Effect> {
    let entry = this.entries.get(ownerID);
    if (!entry) {
      const effects = this.registry.findByOwner(ownerID) ?? [];
      entry = { effectConfigs: effects.slice(), counters: effects.map(() => 1) };
      this.entries.set(ownerID, entry);
    }
    return entry;
  }

  private append({ effectConfigs, counters }: EffectModEntry<Effect>, ownerID: number, effectID: number) {
    const effect = this.registry.cloneFor(ownerID, effectID);
    if (!effect || effectConfigs.length >= EFFECTS_MAX) {
      const fault = effect ? "there are too many" : "it has no row";
      console.warn(`effect ${effectID} can't be added to ${ownerID}: ${fault}`);
      return;
    }
    effect.index = effectConfigs.length;
    effectConfigs.push(effect);
    counters.push(1);
  }
}
