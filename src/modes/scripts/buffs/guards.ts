import type { BuffEffectHandlerContext as Context } from "../../../battle/buff/BuffEffectHandlerContext.ts";
import { BuffScript } from "../../../battle/buff/BuffScript.ts";
import { PowerType } from "../../../battle/unit/PowerType.ts";
import { StateType } from "../../../battle/unit/StateType.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { StatModType } from "../../../config/StatModType.ts";
import { StatType } from "../../../config/StatType.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { healSelf } from "../amounts.ts";
import { Errand } from "../Errand.ts";

// Buffs that answer to the health of whoever carries them.

const healthShare = ({ power, stat }: Unit) => power.get(PowerType.HEALTH) / stat.get(StatType.HEALTH_MAX);

/** Once, a deadly blow leaves a spark of life, out of reach for two seconds and then back with new strength. */
@BuffScript.reg(102902)
export class Buff_102902 extends BuffScript {
  private used = false;

  override onEffectModDamageTaken(ctx: Context) {
    const holder = ctx.app.getTarget();
    const health = holder.power.get(PowerType.HEALTH);
    if (this.used || ctx.damageOrHeal <= health) return;
    this.used = true;
    ctx.damageOrHeal = Math.max(0, health - 1);
    this.hide(holder, true);
    new Errand(this).afterTicks(2000, () => {
      this.hide(holder, false);
      healSelf(holder, 102902, holder.stat.get(StatType.HEALTH_MAX) * 0.45);
    });
  }

  private hide({ state }: Unit, on: boolean) {
    state.set(StateType.CANT_BE_TARGET, on);
    state.set(StateType.SILENCED, on);
  }
}

/** Something useful falls out for each twentieth of health that is gone, at most one a blow. */
@BuffScript.reg(1000014)
export class Buff_1000014 extends BuffScript {
  private dropItemCount: number;

  override onEffectApply() {
    this.dropItemCount = 0;
  }

  override onEffectModDamageTaken({ app }: Context) {
    const holder = app.getTarget();
    if ((1 - healthShare(holder)) / 0.05 <= this.dropItemCount) return;
    this.dropItemCount++;
    const actor = holder.data as Actor | undefined;
    const item = holder.bf.chance.rollChance(5000) ? 10604 : 10603;
    actor?.world.dropMgr.fixedSkillItem(actor.x, actor.y - actor.height, item);
  }
}

const { DAMAGE_RESIST_PCT, HEALTH_MAX } = StatType;
const ENDLESS = 999_999_999;

/** The lower the health, the harder to hurt: below a fifth hardly anything gets through any more. */
@BuffScript.reg(1009999)
export class Buff_1009999 extends BuffScript {
  /** What it has added so far. */
  private resist = 0;
  private extraHealth = 0;

  override onEffectModDamageTaken({ app }: Context) {
    const holder = app.getTarget();
    const { power, stat } = holder;
    const { extraHealth } = this;
    // Measured without its own gift.
    this.add(holder, -this.resist, -extraHealth);
    const health = power.get(PowerType.HEALTH) - extraHealth;
    const share = health / stat.get(HEALTH_MAX);
    this.resist = share <= 0.2 ? 10000 : share <= 0.5 ? 5000 : 0;
    this.extraHealth = share <= 0.2 ? ENDLESS : 0;
    this.add(holder, this.resist, this.extraHealth);
    if (this.extraHealth === extraHealth) return;
    holder.updateStats();
    power.set(PowerType.HEALTH, health + this.extraHealth);
  }

  private add({ stat }: Unit, resist: number, health: number) {
    stat.mod(DAMAGE_RESIST_PCT, StatModType.CreateValue, resist);
    stat.mod(HEALTH_MAX, StatModType.CreateValue, health);
  }
}
