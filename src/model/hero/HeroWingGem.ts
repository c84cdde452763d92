import type { StatHost } from "../stat/StatHost.ts";
import { HeroWingGemSlot } from "./HeroWingGemSlot.ts";
import { WingGemSlot } from "./WingGemSlot.ts";

const EmptySlot: HeroWingGemSlot = Object.freeze(new HeroWingGemSlot());

/** Gems in the wing that a hero wears. */
export class HeroWingGem {
  slots: Record<number, HeroWingGemSlot> = {};

  isSlotOpen(slot: WingGemSlot): boolean {
    return slot >= WingGemSlot.FIRST && slot <= WingGemSlot.LAST;
  }

  /** Without `ensure` a slot that was never used gives a shared empty one, which nobody may write to. */
  getSlot(slot: WingGemSlot, ensure = false): HeroWingGemSlot {
    if (ensure) this.slots[slot] ??= new HeroWingGemSlot();
    return this.slots[slot] ?? EmptySlot;
  }

  applyStat(stat: StatHost) {
    for (let slot = WingGemSlot.FIRST; slot <= WingGemSlot.LAST; slot++) this.slots[slot]?.applyStat(stat);
  }
}
