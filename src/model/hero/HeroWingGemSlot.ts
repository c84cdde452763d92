/*
 * Holds one gem or null. An empty slot adds nothing to the stats.
 */
import type { WingGem } from "../equip/WingGem.ts";
import type { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs } from "../stat/StatUtil.ts";

export class HeroWingGemSlot {
  gem: WingGem | null = null;

  applyStat(stat: StatHost) {
    if (this.gem) applyStatSpecs(stat, this.gem.getAtt());
  }
}
