import type { BattleField } from "../BattleField.ts";
import type { Script } from "../callHook.ts";
import { attempt } from "../callHook.ts";
import type { Buff } from "./Buff.ts";
import type { BuffApp } from "./BuffApp.ts";
import type { BuffEffectHandlerContext } from "./BuffEffectHandlerContext.ts";
import type { BuffTriggerEvent } from "./BuffTriggerEvent.ts";

type ScriptClass = new (buff: Buff) => BuffScript;

const scripts = new Map<number, ScriptClass>();

/**
 * Rules of a single buff that the tables can't express. A subclass joins by `@BuffScript.reg(buffID)`; each buff of that
 * id makes an object of it. The `onEffect...` hooks run for the buff's effects of the kind `DUMMY`.
 */
export class BuffScript implements Script {
  /** Two classes for one buff are an error. */
  static reg(buffID: number) {
    return (cls: ScriptClass) => {
      if (scripts.has(buffID)) throw new Error(`buff ${buffID} has two scripts`);
      scripts.set(buffID, cls);
    };
  }

  static create(buff: Buff): BuffScript | undefined {
    const cls = scripts.get(buff.getBuffID());
    return cls && attempt(buff.getOwner().bf, cls, "its constructor", () => new cls(buff));
  }

  constructor(readonly buff: Buff) {}

  get bf(): BattleField {
    return this.buff.getOwner().bf;
  }

  /** Whether `onUpdate` is to run every tick. */
  needUpdate(): boolean {
    return false;
  }

  onUpdate() {}

  /** The buff has its values by now, but has not reached anybody. */
  onInit() {}

  onEffectApply(_ctx: BuffEffectHandlerContext) {}
  onEffectUnapply(_ctx: BuffEffectHandlerContext) {}
  onEffectPeriodic(_ctx: BuffEffectHandlerContext) {}
  onEffectTrigger(_ctx: BuffEffectHandlerContext) {}

  // These may change `damageOrHeal` of the context.
  onEffectModDamageDone(_ctx: BuffEffectHandlerContext) {}
  onEffectModDamageTaken(_ctx: BuffEffectHandlerContext) {}
  onEffectModHealDone(_ctx: BuffEffectHandlerContext) {}
  onEffectModHealTaken(_ctx: BuffEffectHandlerContext) {}

  /** Has the last word on whether an event sets off the buff. `triggered` is what its row says. */
  isTriggerOnEvent(_app: BuffApp, _evt: BuffTriggerEvent, triggered: boolean): boolean {
    return triggered;
  }

  /** The damage that is left, or nothing for the ordinary absorption. */
  onAbsorbDamage(_app: BuffApp, _damage: number): number | undefined {
    return undefined;
  }
}
