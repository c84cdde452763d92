import type { BattleField } from "../BattleField.ts";
import type { Script } from "../callHook.ts";
import { attempt } from "../callHook.ts";
import type { SkillCast } from "./SkillCast.ts";
import { SkillCastResult } from "./SkillCastResult.ts";
import type { SkillCastTarget } from "./SkillCastTarget.ts";
import type { SkillHitOutcome } from "./SkillHitOutcome.ts";

type ScriptClass = new (cast: SkillCast) => SkillScript;

const scripts = new Map<number, ScriptClass>();

/**
 * Rules of a single skill that the tables can't express. A subclass joins by `@SkillScript.reg(skillID)`; each cast of
 * the skill makes an object of it.
 */
export class SkillScript implements Script {
  /** Two classes for one skill are an error. */
  static reg(skillID: number) {
    return (cls: ScriptClass) => {
      if (scripts.has(skillID)) throw new Error(`skill ${skillID} has two scripts`);
      scripts.set(skillID, cls);
    };
  }

  static create(cast: SkillCast): SkillScript | undefined {
    const cls = scripts.get(cast.getSkillID());
    if (!cls) return undefined;
    return attempt(cast.caster.bf, cls, "onInit", () => {
      const script = new cls(cast);
      script.onInit();
      return script;
    });
  }

  constructor(readonly cast: SkillCast) {}

  get bf(): BattleField {
    return this.cast.caster.bf;
  }

  /** The cast knows its caster, ids, level and row by now, but neither context nor start position. */
  onInit() {}

  /** Asked at the launch of an untriggered cast. Anything but `OK` refuses it. */
  checkCast(): SkillCastResult {
    return SkillCastResult.OK;
  }

  /** An outcome in place of the rolled one. */
  calcHitOutcome(_target: SkillCastTarget): SkillHitOutcome | undefined {
    return undefined;
  }

  /** Once a hit, before its targets are. True replaces the skill's effects that run once a hit. */
  onCast(_hitTargets: SkillCastTarget[]): boolean {
    return false;
  }

  /** For each target that is not missed. True replaces the skill's effects on it. */
  onHit(_target: SkillCastTarget): boolean {
    return false;
  }

  /** After damage, buffs and triggers of a target that was not missed. */
  afterHit(_target: SkillCastTarget) {}

  // Part of the interface, but no cast calls them.
  beforeCast() {}
  afterCast() {}
  onChannelStart() {}
  onChannelEnd(_interrupted: boolean) {}
  onEffectLaunch() {}
  onEffectHit() {}
  beforeHit() {}
  onSelectTarget() {}
}
