/*
 * Holds one weapon part together with the flag that says whether it is activated. `canActivation`
 * checks the flag, the config and the cost but neither pays nor sets `activation`, so that is up
 * to the caller. `applyStat` does not look at the flag itself; `HeroArtifacts.applyStat` asks
 * `isActivation` first.
 */
import { assert } from "../../common/assert.ts";
import type { ItemSpec } from "../../config/schema.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs } from "../stat/StatUtil.ts";
import type { Check } from "../util/Check.ts";
import { refused } from "../util/Check.ts";
import { ArtifactParts } from "./ArtifactParts.ts";

/** One part position of a hero's weapon. It adds stats once it is activated. */
export class HeroArtifactsParts {
  artifacts: ArtifactParts | null;
  activation = false;

  constructor(slot = 0, cid = 0) {
    this.artifacts = new ArtifactParts(slot, cid);
  }

  isActivation(): boolean {
    return this.activation;
  }

  getAdvanceRankCfg() {
    return this.artifacts?.getCfg();
  }

  getAdvanceRankCost(): ItemSpec[] {
    // A part without a config row fails the assertion here, while `canActivation` refuses it with
    // a code.
    return assert(this.getAdvanceRankCfg(), `artifactsParts ${this.artifacts?.cid}`).cost;
  }

  canActivation(): Check {
    if (this.isActivation()) return refused("rank_already_adtication");
    const cfg = this.getAdvanceRankCfg();
    if (!cfg) return refused("invalid_cfg");
    return getRootPlayer(this).item.checkCost(cfg.cost);
  }

  applyStat(stat: StatHost) {
    if (!this.artifacts) return;
    applyStatSpecs(stat, this.artifacts.getBaseAtt());
    applyStatSpecs(stat, this.artifacts.getStarAtt());
  }
}
