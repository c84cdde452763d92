/*
 * Three independent buffs: one scales its points with the number of living enemies, one raises
 * stats outright, and one opens a guide at the first wound. The first polls on every update, while
 * the others answer effect handlers. They share no state, and what has to be remembered between
 * calls sits in the fields of the buff itself.
 */
import type { BuffEffectHandlerContext as Context } from "../../../battle/buff/BuffEffectHandlerContext.ts";
import { BuffScript } from "../../../battle/buff/BuffScript.ts";
import { PowerType } from "../../../battle/unit/PowerType.ts";
import { E } from "../../../common/E.ts";
import { Guide } from "../../../common/names/Guide.ts";
import { StatModType } from "../../../config/StatModType.ts";
import { StatType } from "../../../config/StatType.ts";

/** The more enemies, the stronger. */
@BuffScript.reg(102502)
export class Buff_102502 extends BuffScript {
  /**
   * Starts at 1, so a first count of 1 goes by without a call, while 0 or 3 sets the factor at the
   * first update.
   */
  private lastCount = 1;

  override needUpdate() {
    return true;
  }

  override onUpdate() {
    const count = this.calcEnemyCount();
    if (count === this.lastCount) return;
    this.lastCount = count;
    this.buff.setBasePointFactor(count);
  }

  /** Whoever lives on another side, traps included. */
  private calcEnemyCount(): number {
    const { bf, camp } = this.buff.getOwner();
    let count = 0;
    bf.foreachUnit((unit) => {
      if (unit.isAlive && unit.camp !== camp) count++;
    });
    return count;
  }
}

/** Strength that stays when the buff has gone. */
@BuffScript.reg(4000001)
export class Buff_4000001 extends BuffScript {
  override onEffectApply({ app }: Context) {
    const holder = app.getTarget();
    console.log("4000001 applied to ", holder.id);
    // No unapply handler takes these amounts back, and a further application adds them again: two
    // make 200 on ATK.
    holder.stat.mod(StatType.ATK, StatModType.BaseValue, 100);
    holder.stat.mod(StatType.HEALTH_PCT_REGAIN, StatModType.BaseValue, 10);
    holder.stat.mod(StatType.DAMAGE_SUCK, StatModType.BaseValue, 500);
  }
}

/** A step of the guide for newcomers. */
const FIRST_WOUND = 13;

/** Explains wounds when somebody whom the holder fights has one. */
@BuffScript.reg(3000001)
export class Buff_3000001 extends BuffScript {
  private used = false;

  override onEffectModDamageDone(ctx: Context) {
    this.explain(ctx);
  }
  override onEffectModDamageTaken(ctx: Context) {
    this.explain(ctx);
  }

  private explain({ victim }: Context) {
    // Health 1000 of 1000 returns and leaves the buff ready for a later blow, while 990 goes on.
    // Dealing and taking share the one flag, so the guide opens once for both.
    if (this.used || !victim || victim.power.get(PowerType.HEALTH) >= victim.stat.get(StatType.HEALTH_MAX)) return;
    this.used = true;
    console.log("event M.Guide.Evt.OPEN_NOVICE_GUIDE_VIEW is fired...");
    E.eventParam(Guide.Evt.OPEN_NOVICE_GUIDE_VIEW, this, FIRST_WOUND);
  }
}
