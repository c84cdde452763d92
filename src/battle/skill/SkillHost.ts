import { assert } from "../../common/assert.ts";
import { E } from "../../common/E.ts";
import { DropCreateTriggerType } from "../../common/names/Icon.ts";
import { Evt } from "../../common/names/Rezirevaro.ts";
import { BuffParam } from "../buff/BuffParam.ts";
import type { EffectModEntry } from "../rows/EffectMods.ts";
import { EffectMods } from "../rows/EffectMods.ts";
import type { NumberModType } from "../rows/NumberMod.ts";
import { NumberMod } from "../rows/NumberMod.ts";
import type { SkillRow } from "../rows/SkillConfig.ts";
import { SkillConfig } from "../rows/SkillConfig.ts";
import type { SkillEffectRow } from "../rows/SkillEffectConfig.ts";
import { SkillEffectConfig } from "../rows/SkillEffectConfig.ts";
import type { Unit } from "../unit/Unit.ts";
import { EffectSwitches } from "./EffectSwitches.ts";
import { SkillCast } from "./SkillCast.ts";
import { SkillCastResult } from "./SkillCastResult.ts";
import { SkillEffect } from "./SkillEffect.ts";
import { SkillHistory } from "./SkillHistory.ts";
import { SkillLimit } from "./SkillLimit.ts";
import { SkillSummon } from "./SkillSummon.ts";

export type NumberMods = Map<number, NumberMod>;

/** What a unit knows about skills, and what it is casting. */
export class SkillHost {
  readonly history: SkillHistory;
  readonly skillSummon: SkillSummon;
  /** Changes of the unit's own skills, by `SkillModOp`. */
  readonly skillMod: NumberMods = new Map();
  /** Changes of the buffs that the unit gives, by `BuffModOp`. */
  readonly buffMod: NumberMods = new Map();

  /** Levels, in the order in which the skills were learnt. */
  private readonly skills = new Map<number, number>();
  private castingSkill?: SkillCast;
  private readonly switches = new EffectSwitches();
  private readonly effectMods = new EffectMods(SkillEffectConfig);
  private readonly immunities = new Set<number>();
  /** Skills whose faulty rows have been reported. */
  private readonly reported = new Set<number>();

  constructor(readonly owner: Unit) {
    this.history = new SkillHistory(owner);
    this.skillSummon = new SkillSummon(owner);
  }

  // ---- skills

  hasSkill(id: number): boolean {
    return this.skills.has(id);
  }

  getSkillMap(): ReadonlyMap<number, number> {
    return this.skills;
  }

  addSkill(id: number, level: number) {
    assert(level >= 1, `skill ${id} can't have level ${level}`);
    this.skills.set(id, level);
  }

  delSkill(id: number) {
    this.skills.delete(id);
  }

  /** For a skill that the unit picks up in a fight. */
  addLegacySkillAndCast(id: number, level: number) {
    this.addSkill(id, level);
    this.owner.castSkill(id, true, false, level);
  }

  initPassiveSkill() {
    for (const [id, level] of this.skills) this.castPassiveSkill(id, level);
  }

  castPassiveSkill(id: number, level: number) {
    const row = SkillConfig.findByID(id);
    if (row?.isPassive) this.addPassiveBuff(row, level);
  }

  checkAddPassiveSkillBuff(id: number, level: number) {
    this.castPassiveSkill(id, level);
  }

  /** Gives the unit the skill's buffs for good: neither death nor dispelling takes them. */
  addPassiveBuff({ id }: SkillRow, level: number) {
    const effects = SkillEffectConfig.findBySkillID(id);
    if (!effects) return this.report(id, "has no effects");
    for (const effect of effects) {
      if (!SkillEffect.isBuffEffect(effect)) continue;
      const param = BuffParam.create();
      param.buffID = effect.param1;
      param.caster = this.owner;
      param.level = level;
      param.skillID = id;
      param.cantDispel = true;
      this.owner.buff.addBuff(param);
    }
  }

  // ---- casting

  isCastingSkill(): boolean {
    return this.castingSkill !== undefined;
  }

  getCastingSkill(): SkillCast | undefined {
    return this.castingSkill;
  }

  /** The cast that was there is not finished, but it stops hitting. */
  setCastingSkill(cast?: SkillCast) {
    const previous = this.castingSkill;
    this.castingSkill = cast;
    if (previous !== cast) previous?.stopRepeating();
  }

  /** Hands the cast to somebody who calls its `onHit` himself. */
  borrowCastObject(): SkillCast | undefined {
    const cast = this.castingSkill;
    this.castingSkill = undefined;
    return cast;
  }

  cancelCast(): boolean {
    if (!this.castingSkill) return false;
    this.castingSkill.cancel();
    assert(!this.castingSkill, `unit ${this.owner.id} goes on casting after a cancel`);
    return true;
  }

  isSkillCanManualCast(skillID: number, inTheAir: boolean, isFastLanding: boolean): SkillCastResult {
    if (isFastLanding) return SkillCastResult.FAST_LANDING;
    if (this.castingSkill) return SkillCastResult.CASTING;
    return SkillLimit.checkCanCast(this.owner, skillID, false, inTheAir);
  }

  isSkillCDReady(skillID: number): boolean {
    const row = SkillConfig.findByID(skillID);
    if (row) return this.history.isReady(skillID, row.gcdCategory, 1);
    console.warn("注意：   ", this.owner.id, "   的技能", skillID, "没有加入列表");
    return false;
  }

  /** 0 when there is none. */
  findSkillMapSkillCDReady(): number {
    for (const id of this.skills.keys()) {
      const row = SkillConfig.findByID(id);
      if (row && !row.isPassive && this.history.isReady(id, row.gcdCategory, 1)) return id;
    }
    return 0;
  }

  /** A triggered cast is not tested, costs nothing and may start while another one is running. */
  cast(
    skillID: number,
    triggered = false,
    inTheAir = false,
    level = 0,
    startX?: number,
    startY?: number,
  ): SkillCast | undefined {
    if (!triggered && this.isSkillCanManualCast(skillID, inTheAir, false) !== SkillCastResult.OK) return undefined;
    const cast = this.makeCast(skillID, level, false);
    if (!cast) return undefined;
    cast.setStartPosition(startX, startY);
    this.start(cast, triggered);
    return cast;
  }

  /** For skills that go with a movement. They leave the casting slot alone. */
  castMotionSkill(skillID: number): SkillCast | undefined {
    const cast = this.makeCast(skillID, 0, true);
    if (cast) this.start(cast, true);
    return cast;
  }

  private makeCast(skillID: number, level: number, isMotionSkill: boolean): SkillCast | undefined {
    if (!SkillConfig.findByID(skillID)) return this.report(skillID, "has no row");
    if (!this.getSkillEffects(skillID)) return this.report(skillID, "has no effects");
    return new SkillCast(
      this.owner,
      this.owner.bf.genCastID(),
      skillID,
      level || (this.skills.get(skillID) ?? 1),
      isMotionSkill,
    );
  }

  private start(cast: SkillCast, triggered: boolean) {
    cast.cast(triggered);
    E.event(Evt.CREATE_DROP, this, [DropCreateTriggerType.skillTrigger, cast.skillID]);
  }

  /** A faulty row ends the cast, not the fight. */
  private report(skillID: number, fault: string): undefined {
    if (this.reported.has(skillID)) return;
    this.reported.add(skillID);
    console.warn(`skill ${skillID} of unit ${this.owner.id} ${fault} and is not cast`);
  }

  // ---- changes by buffs

  setMod(mods: NumberMods, id: number, op: number, type: NumberModType, value: number, apply: boolean) {
    let mod = mods.get(id);
    if (!mod) mods.set(id, (mod = new NumberMod()));
    mod.mod(op, type, apply ? value : -value);
  }

  calcModValue(mods: NumberMods, id: number, op: number, value: number): number {
    return mods.get(id)?.evaluate(op, value) ?? value;
  }

  modSkillEffectEnable(skillID: number, index: number, enable: boolean, apply: boolean) {
    this.switches.mod(skillID, index, enable, apply);
  }

  /** An effect that is off reaches nobody. */
  isSkillEffectDisable({ skillID, index, disable }: SkillEffectRow): boolean {
    if (!this.isSkillHasEffect(skillID, index)) return true;
    const isOn = this.switches.get(skillID, index);
    return isOn === undefined ? disable : !isOn;
  }

  /** Adds an effect to a skill of this unit alone, or takes it away again. */
  modSkillEffect(skillID: number, effectID: number, add: boolean) {
    this.effectMods.mod(skillID, effectID, add);
  }

  getSkillEffectModEntry(skillID: number): EffectModEntry<SkillEffectRow> | undefined {
    return this.effectMods.get(skillID);
  }

  /** The effects that a cast of this unit has. */
  getSkillEffects(skillID: number): readonly SkillEffectRow[] | undefined {
    return this.effectMods.effectsOf(skillID);
  }

  isSkillHasEffect(skillID: number, index: number): boolean {
    const entry = this.effectMods.get(skillID);
    return !entry || entry.counters[index] > 0;
  }

  // ---- immunity

  addImmunitySkillId(id: number) {
    this.immunities.add(id);
  }

  delImmunitySkillId(id: number) {
    this.immunities.delete(id);
  }

  /** Hits of such a skill pass the unit by. */
  checkSkillIDInImmunitySkills(id: number): boolean {
    return this.immunities.has(id);
  }
}
