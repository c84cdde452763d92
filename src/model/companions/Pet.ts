import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import type { StatSpec } from "../../config/schema.ts";
import type { StatHost } from "../stat/StatHost.ts";
import { applyStatSpecs } from "../stat/StatUtil.ts";
import { getRandomInt } from "../util/Util.ts";

/** Whole hundredths of a bound. 1.15 x 100 is a little less than 115 for the machine, 1.1 x 100 a little more than 110. */
const hundredths = (value: number): number => Number((value * 100).toFixed(6));

const rollRatios = (ranges: number[][]): number[] =>
  ranges.map((range) => {
    assert(range.length === 2, `a pet's ratio needs two bounds, not [${range}]`);
    const [min, max] = range.map(hundredths);
    return getRandomInt(min, max) / 100;
  });

export class Pet {
  /** Also the id of the item that the pet was. */
  cid = 0;
  exp = 0;
  level = 0;
  /** Factors rolled when the pet was won, one per stat: for what it gives to the heroes, and for its own stats. */
  changeRatios: number[] = [];
  levelRatios: number[] = [];

  getCfg() {
    return DBC.pet.get(this.cid);
  }

  getLevelCfg() {
    return DBC.petLevel.get(this.level);
  }

  create(cid: number) {
    const cfg = assert(DBC.pet.get(cid), `invalid_cfg${cid}`);
    this.cid = cid;
    this.level = 1;
    this.makeChangRatio(cfg.ChangeRatio);
    this.makeLevelRatio(cfg.LevelRatio);
  }

  makeChangRatio(ranges: number[][]) {
    this.changeRatios = rollRatios(ranges);
  }

  makeLevelRatio(ranges: number[][]) {
    this.levelRatios = rollRatios(ranges);
  }

  /** Whether a level was won that can be left by experience again. */
  addExp(amount: number): boolean {
    this.exp += amount;
    let isLevelup = false;
    let needed = this.getLevelCfg()?.exp;
    while (needed && this.exp >= needed) {
      this.exp -= needed;
      this.level += 1;
      needed = this.getLevelCfg()?.exp;
      if (needed) isLevelup = true;
    }
    return isLevelup;
  }

  /** Leaves a level that experience can't leave. */
  addRank(): boolean {
    const cfg = this.getLevelCfg();
    if (!cfg || cfg.exp > 0) return false;
    this.level += 1;
    return true;
  }

  /** The pet's own stats. */
  applyStat1(stat: StatHost) {
    applyStatSpecs(stat, this.getAtt());
  }

  /** The stats that it gives to a hero. */
  applyStat2(stat: StatHost) {
    const cfg = this.getLevelCfg();
    if (!cfg) return;
    const { changRatio } = cfg;
    const att = this.getAtt();
    assert(att.length === changRatio.length && att.length === this.changeRatios.length, `stats of pet ${this.cid}`);
    const given = att.map((spec, i) => ({ ...spec, value: spec.value * changRatio[i] * this.changeRatios[i] }));
    applyStatSpecs(stat, given);
  }

  levelUpNeedExp(): number {
    const needed = this.getLevelCfg()?.exp ?? 0;
    return needed > 0 ? needed - this.exp : 0;
  }

  private getAtt(): StatSpec[] {
    const cfg = this.getLevelCfg();
    if (!cfg) return [];
    const { att, levelRatio } = cfg;
    assert(att.length === levelRatio.length && att.length === this.levelRatios.length, `stats of pet ${this.cid}`);
    return att.map((spec, i) => ({ ...spec, value: spec.value * levelRatio[i] * this.levelRatios[i] }));
  }
}
