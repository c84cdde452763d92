import type { Buff } from "./Buff.ts";
import type { BuffApp } from "./BuffApp.ts";
import type { BuffEffectHandlerContext } from "./BuffEffect.ts";
import type { BuffTriggerEvent } from "./BuffTriggerEvent.ts";
import { ScriptClasses } from "./ScriptClasses.ts";

/**
 * Rules of a single buff that its rows can't express. A subclass joins by `@BuffScript.reg(skillID)`. The `onEffect...`
 * hooks run for effects of the kind `DUMMY`.
 */
export class BuffScript {
  private static readonly classes = new ScriptClasses<Buff, BuffScript>();
  static readonly reg = BuffScript.classes.reg;
  static create(buff: Buff): BuffScript | undefined {
    return BuffScript.classes.create(buff.getSkillID(), buff);
  }

  constructor(readonly buff: Buff) {}

  /** Whether `onUpdate` is to run. */
  needUpdate(): boolean {
    return false;
  }
  onUpdate() {}
  onInit() {}

  onEffectApply(_ctx: BuffEffectHandlerContext) {}
  onEffectUnapply(_ctx: BuffEffectHandlerContext) {}
  onEffectPeriodic(_ctx: BuffEffectHandlerContext) {}
  onEffectTrigger(_ctx: BuffEffectHandlerContext) {}
  /** These may change the amount. */
  onEffectModDamageDone(_ctx: BuffEffectHandlerContext) {}
  onEffectModDamageTaken(_ctx: BuffEffectHandlerContext) {}
  onEffectModHealDone(_ctx: BuffEffectHandlerContext) {}
  onEffectModHealTaken(_ctx: BuffEffectHandlerContext) {}

  /** Has the last word on what the rows say. */
  isTriggerOnEvent(_app: BuffApp, _evt: BuffTriggerEvent, triggered: boolean): boolean {
    return triggered;
  }
  /** The damage that is left, in place of what the shield would leave. */
  onAbsorbDamage(_app: BuffApp, _damage: number): number | undefined {
    return undefined;
  }
}
