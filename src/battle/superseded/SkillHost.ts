/*
 * Keeps for one unit the cast that is under way and the changes made to its skills. `cast` hands
 * the work to a new `SkillCast`, while changes are stored by skill ID and read back when a value
 * or an effect is asked for.
 */
import { EffectSwitches } from "../skill/EffectSwitches.ts";
import type { SkillCastResult } from "../skill/SkillCastResult.ts";
import type { Unit } from "../unit/Unit.ts";
import type { SkillModOp, SkillModType } from "./enums.ts";
import type { SkillEffectRow } from "./rows.ts";
import { SkillCast } from "./SkillCast.ts";
import { SkillMod } from "./SkillMod.ts";

/** What a unit casts, and what changes its skills. */
export class SkillHost {
  private readonly mods = new Map<number, SkillMod>();
  private readonly switches = new EffectSwitches();
  /** The one that waits for its launch. */
  private casting?: SkillCast = undefined;

  constructor(private readonly owner: Unit) {}

  cast(skillID: number, targetID = 0, triggered = false, level = 1): SkillCastResult {
    return new SkillCast(this.owner, this.owner.bf.genCastID(), skillID, level).cast(targetID, triggered);
  }
  cancelCast() {
    // Does nothing while no cast waits.
    this.casting?.cancel();
  }

  get isCastingSkill(): boolean {
    return !!this.casting;
  }
  getCastingSkill(): SkillCast | undefined {
    return this.casting;
  }
  /**
   * Without an argument it clears the slot, and `isCastingSkill` turns false.
   */
  setCastingSkill(cast?: SkillCast) {
    this.casting = cast;
  }

  setSkillMod(skillID: number, op: SkillModOp, type: SkillModType, value: number, apply: boolean) {
    let mod = this.mods.get(skillID);
    if (!mod) this.mods.set(skillID, (mod = new SkillMod()));
    // Taking a change back adds its negative, so the same skill, op, type and value must come
    // again: 500 in, then -500.
    mod.mod(op, type, apply ? value : -value);
  }
  calcSkillValue(skillID: number, op: SkillModOp, value: number): number {
    return this.mods.get(skillID)?.evaluate(op, value) ?? value;
  }

  modSkillEffectEnable(skillID: number, index: number, enable: boolean, apply: boolean) {
    this.switches.mod(skillID, index, enable, apply);
  }
  isSkillEffectDisable({ skillID, index }: SkillEffectRow): boolean {
    // Only an explicit false disables; an effect that no switch touches stays on.
    return this.switches.get(skillID, index) === false;
  }
}
