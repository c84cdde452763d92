/*
 * Looks up the table row for a skill's level and turns it into costs, stats and a fight score.
 * `cid` and `level` are the whole state, so raising `level` changes every later result that is
 * read from the level table. `levelup` neither tests the limits nor pays, so `checkCanLevelup` has
 * to come first.
 */
import { DBC } from "../../config/DBC.ts";
import { StatModType } from "../../config/StatModType.ts";
import { StatType } from "../../config/StatType.ts";
import type { ItemSpec, StatSpec } from "../../config/schema.ts";
import { getRootPlayer } from "../player/rootPlayer.ts";
import type { SavedStats } from "../stat/StatHost.ts";
import { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs, getFightScoreByPropertys } from "../stat/StatUtil.ts";
import type { Check } from "../util/Check.ts";
import { refused } from "../util/Check.ts";

/** A skill that a hero has learnt. `mod` looks at a level further on. */
export class Skill {
  cid = 0;
  level = 0;

  getCfg() {
    return DBC.skill.get(this.cid);
  }

  /**
   * Skills share one table with 1000 kels apart: cid 12 at level 3 with `mod` 1 reads row 12004.
   * When no row follows, `checkCanLevelup` refuses with "level_max".
   */
  getLevelCfg(mod = 0) {
    return DBC.skillLevel.get(this.cid * 1000 + this.level + mod);
  }

  getLevelupCost(): ItemSpec[] {
    return this.levelCfg(0).cost;
  }

  checkCanLevelup(heroLevel: number): Check {
    const levelCfg = this.getLevelCfg();
    if (!levelCfg) return refused("invalid_cfg");
    if (heroLevel < levelCfg.heroLevel) return refused("hero_level_limit");
    if (!this.getLevelCfg(1)) return refused("level_max");
    return getRootPlayer(this).item.checkCost(levelCfg.cost);
  }

  levelup() {
    this.level += 1;
  }

  applyStat(stat: StatHost, mod = 0) {
    applyStatSpecs(stat, this.getBaseAtt(mod));
    applyStatSpecs(stat, this.getHpAtt(mod));
  }

  getBaseAtt(mod = 0): StatSpec[] {
    return this.getLevelCfg(mod)?.att ?? [];
  }

  getHpAtt(mod = 0): StatSpec[] {
    return [{ type: StatType.HEALTH_MAX, mod: StatModType.BaseValue, value: this.levelCfg(mod).skillHp }];
  }

  getskillAtkScore(mod: number): number {
    return this.levelCfg(mod).fight;
  }

  getPropertys(): SavedStats {
    return this.stats(0).save();
  }

  /**
   * Rounds down once, after the sum: 10.6 from stats and 5.5 from the skill give 16, not 15.
   */
  getFightScore(mod = 0): number {
    return Math.floor(getFightScoreByPropertys(this.stats(mod).getAll()) + this.getskillAtkScore(mod));
  }

  private levelCfg(mod: number) {
    return DBC.skillLevel.need(this.cid * 1000 + this.level + mod);
  }

  private stats(mod: number): StatHost {
    const stat = new StatHost();
    this.applyStat(stat, mod);
    return stat;
  }
}
