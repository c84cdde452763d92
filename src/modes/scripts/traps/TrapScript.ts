import type { BattleField } from "../../../battle/BattleField.ts";
import type { Script } from "../../../battle/callHook.ts";
import { attempt } from "../../../battle/callHook.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import type { Trap } from "./Trap.ts";

type ScriptClass = new (trap: Trap) => TrapScript;

const scripts = new Map<number, ScriptClass>();

/** Traps that do what another one does. */
const trapScriptDic = new Map([
  ...[133, 162].map((id) => [id, 130] as const),
  ...[137, 139, 141].map((id) => [id, 131] as const),
  ...[138, 140, 142].map((id) => [id, 132] as const),
  [148, 147],
  ...[183, 184, 185, 186, 187, 188].map((id) => [id, 156] as const),
]);

const scriptID = (trapId: number) => trapScriptDic.get(trapId) ?? trapId;

/**
 * Rules of a single trap that its row can't express. A subclass joins by `@TrapScript.reg(trapId)`; each such trap makes
 * an object of it.
 */
export class TrapScript implements Script {
  /** Two classes for one trap are an error. */
  static reg(trapId: number) {
    return (cls: ScriptClass) => {
      const id = scriptID(trapId);
      if (scripts.has(id)) throw new Error(`trap ${id} has two scripts`);
      scripts.set(id, cls);
    };
  }

  static create(trap: Trap): TrapScript | undefined {
    const cls = scripts.get(scriptID(trap.trapId));
    if (!cls) return undefined;
    return attempt(trap.unit.bf, cls, "onInit", () => {
      const script = new cls(trap);
      script.onInit();
      return script;
    });
  }

  constructor(readonly cast: Trap) {}

  get bf(): BattleField {
    return this.cast.unit.bf;
  }

  /** The trap has its figure by now, but neither body nor ears nor blocks. */
  onInit() {}

  /** After each firing, with all whom it has reached. */
  onCastSkill(_targets: readonly Unit[]) {}

  /** The trap stands at (x, y) now, one step further along its line. */
  onChangePos(_x: number, _y: number) {}

  /** Each frame of a living trap. `dt` is in seconds. */
  onUpdate(_dt: number) {}

  /** Somebody sets off this kind of trap, or the traps of its group. */
  onEvent(_tag: number) {}
  onUse(_user: Actor) {}
  onBeHit(_caster: Actor) {}

  onDead() {}
  onDestroy() {}
}
