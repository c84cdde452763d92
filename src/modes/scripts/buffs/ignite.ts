import type { BuffEffectHandlerContext as Context } from "../../../battle/buff/BuffEffectHandlerContext.ts";
import { BuffParam } from "../../../battle/buff/BuffParam.ts";
import { BuffScript } from "../../../battle/buff/BuffScript.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { StatType } from "../../../config/StatType.ts";
import { healSelf, hurt } from "../amounts.ts";

/** A fire on somebody that burns by itself, or is set off at once by another blow. */
export const IgniteBuffID = 190001;

/** Whoever knows this skill lays fiercer fires. */
const FIERCER_SKILL = 103302;
/** Whoever carries this buff when he lays a fire makes it hurt more. */
const WEAKENING_BUFF = 103402;
/** A blow that burning makes worse. */
const FANNING_SKILL = 103202;

const ignitesOf = (target: Unit) => target.buff.getOwnedBuffsWithID(IgniteBuffID);

export const hasIgnite = (target: Unit) => ignitesOf(target).length > 0;

/** A weaker fire than the one that burns does nothing. `duration` is in milliseconds. */
export function addIgnite(caster: Unit, target: Unit, damage: number, duration: number) {
  const amount = caster.skill.hasSkill(FIERCER_SKILL) ? Math.floor(damage * 2.5) : damage;
  if (ignitesOf(target).some((ignite) => ignite.getBasePoint(0) > amount)) return;
  removeIgniteBuff(target);
  const order = Object.assign(BuffParam.create(), { buffID: IgniteBuffID, caster, basePoints: [amount, 0], duration });
  target.buff.addBuff(order);
}

/** All that the fire would still have burnt, millisecond by millisecond, in one blow. */
export function closeIgniteAndDealAllDamage(caster: Unit, target: Unit, skillID: number) {
  let damage = 0;
  for (const ignite of ignitesOf(target)) damage += Math.floor(ignite.getRemaining()) * ignite.getBasePoint(0);
  removeIgniteBuff(target);
  hurt(caster, target, skillID, damage);
}

export const removeIgniteBuff = (target: Unit) => target.buff.removeBuffWithID(IgniteBuffID);

@BuffScript.reg(IgniteBuffID)
export class Buff_190001 extends BuffScript {
  private hasWeakEffect = false;

  override onInit() {
    this.hasWeakEffect = !!this.buff.getCaster()?.buff.getOwnedBuffsWithID(WEAKENING_BUFF).length;
  }

  override onEffectModDamageTaken(ctx: Context) {
    if (this.hasWeakEffect) ctx.damageOrHeal = (ctx.damageOrHeal * 115) / 100;
    if (ctx.skillOrBuffID === FANNING_SKILL) ctx.damageOrHeal *= 1.5;
  }
}

/** Hitting somebody who burns heals. */
@BuffScript.reg(103502)
export class Buff_103502 extends BuffScript {
  override onEffectModDamageDone({ app, victim }: Context) {
    const holder = app.getTarget();
    if (victim && hasIgnite(victim)) healSelf(holder, 103502, holder.stat.get(StatType.ATK) * 1.1);
  }
}

/** Whoever burns is hit harder. */
@BuffScript.reg(104302)
export class Buff_104302 extends BuffScript {
  override onEffectModDamageDone(ctx: Context) {
    if (ctx.victim && hasIgnite(ctx.victim)) ctx.damageOrHeal *= 1.2;
  }
}
