import { DBC } from "../../config/DBC.ts";
import type { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs } from "../stat/StatUtil.ts";
import { calcLevelAndExp } from "../util/Util.ts";
import type { Artifacts } from "./Artifacts.ts";

export class HeroArtifactsSlot {
  artifacts: Artifacts | null = null;
  /** Grows by injecting experience, whatever is worn here. */
  level = 0;
  exp = 0;
  /** Extra share of the worn artifact's base stats that the home's decorations give, on a base of 10000. */
  decratePct = 0;

  canInject(): boolean {
    return this.artifacts !== null;
  }

  updateLevelAndExp() {
    [this.level, this.exp] = calcLevelAndExp(this.level, this.exp, (level) => DBC.artifactsInjectLevel.get(level)?.exp);
  }

  applyStat(stat: StatHost) {
    const worn = this.artifacts;
    if (!worn) return;
    applyStatSpecs(stat, worn.getBaseAtt(), 10000 + worn.getBaseAttPct(this.level) + this.decratePct);
    applyStatSpecs(stat, worn.getStarAtt());
    applyStatSpecs(stat, worn.getInjectAtt());
    applyStatSpecs(stat, worn.getSkillAtt());
  }
}
