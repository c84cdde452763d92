/*
 * Holds VIP level and experience and turns added experience into levels by the config table.
 */
import { assert } from "../../common/assert.ts";
import { DBC } from "../../config/DBC.ts";
import { calcLevelAndExp } from "../util/Util.ts";

/** The VIP level, on whose row many daily limits depend. */
export class VIPComp {
  level = 0;
  exp = 0;

  getCfg(level = this.level) {
    return DBC.vipLevel.get(level);
  }

  getExpMax(): number {
    return DBC.vipLevel.need(this.level).exp;
  }

  updateLevelAndExp() {
    // Both old values are read before either is replaced. The callback gives undefined for a level
    // without a row.
    [this.level, this.exp] = calcLevelAndExp(this.level, this.exp, (level) => this.getCfg(level)?.exp);
  }

  addExp(amount: number) {
    // Refuses negative amounts, so experience cannot be taken away through this method; 0 is
    // accepted.
    assert(amount >= 0, `${amount} VIP experience`);
    this.exp += amount;
    this.updateLevelAndExp();
  }
}
