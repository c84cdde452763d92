import { SkillCastResult } from "../skill/SkillCastResult.ts";
import type { SkillHitOutcome } from "../skill/SkillHitOutcome.ts";
import { ScriptClasses } from "./ScriptClasses.ts";
import type { SkillCast } from "./SkillCast.ts";
import type { SkillCastTarget } from "./SkillCastTarget.ts";

/** Rules of a single skill that its rows can't express. A subclass joins by `@SkillScript.reg(skillID)`. */
export class SkillScript {
  private static readonly classes = new ScriptClasses<SkillCast, SkillScript>();
  static readonly reg = SkillScript.classes.reg;
  static create(cast: SkillCast): SkillScript | undefined {
    return SkillScript.classes.create(cast.getSkillID(), cast);
  }

  constructor(readonly cast: SkillCast) {
    this.onInit();
  }

  onInit() {}
  /** Anything but `OK` ends the cast. Asked at its begin and at its launch. */
  checkCast(): SkillCastResult {
    return SkillCastResult.OK;
  }
  /** In place of the roll. */
  calcHitOutcome(_target: SkillCastTarget): SkillHitOutcome | undefined {
    return undefined;
  }
  /** True leaves out the effects that need no target. */
  onCast(_hitTargets: SkillCastTarget[]): boolean {
    return false;
  }
  /** True leaves out the effects on this target. */
  onHit(_target: SkillCastTarget): boolean {
    return false;
  }
  afterHit(_target: SkillCastTarget) {}

  // Asked for by nobody yet
  beforeCast() {}
  afterCast() {}
  onChannelStart() {}
  onChannelEnd(_interrupted: boolean) {}
  onEffectLaunch() {}
  onEffectHit() {}
  beforeHit() {}
  onSelectTarget() {}
}
