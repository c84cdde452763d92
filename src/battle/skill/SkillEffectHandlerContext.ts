import { SkillEffectHandleMode } from "../../config/SkillEffectType.ts";
import type { SkillEffectRow } from "../rows/SkillEffectConfig.ts";
import type { Unit } from "../unit/Unit.ts";
import type { SkillCast } from "./SkillCast.ts";
import type { SkillCastTarget } from "./SkillCastTarget.ts";

/** What a handler of a skill's effect is told. Each cast has one and uses it again and again. */
export class SkillEffectHandlerContext {
  /** Only while the effects of a target run. */
  target?: SkillCastTarget;
  cfg: SkillEffectRow;
  /** The effect's base point for this cast. */
  bp = 0;
  mode = SkillEffectHandleMode.HIT;

  constructor(
    readonly caster: Unit,
    readonly skillID: number,
    readonly level: number,
    readonly cast: SkillCast,
  ) {}
}
