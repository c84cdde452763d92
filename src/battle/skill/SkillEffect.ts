/*
 * Links the effect rows of skills to the code that carries them out, and works out their numbers.
 * A caster of effects calls `handleEffect` with a context at each moment of a skill, and the table
 * decides whether the row's kind acts then. `getEffectBasePoint` gives the strength of a row for a
 * level and a caster. The lookups choose between the rows a unit holds for a skill and the general
 * ones. Nothing is stored here between calls.
 */
import { SkillEffectHandleMode, SkillEffectType } from "../../config/SkillEffectType.ts";
import type { BattleField } from "../BattleField.ts";
import { effectModOp } from "../rows/NumberMod.ts";
import type { SkillEffectRow } from "../rows/SkillEffectConfig.ts";
import { SkillEffectConfig } from "../rows/SkillEffectConfig.ts";
import type { Unit } from "../unit/Unit.ts";
import * as amounts from "./effects/amounts.ts";
import * as buffs from "./effects/buffs.ts";
import * as control from "./effects/control.ts";
import * as motion from "./effects/motion.ts";
import type { SkillEffectHandlerContext } from "./SkillEffectHandlerContext.ts";

type Handler = (context: SkillEffectHandlerContext) => void;

/**
 * These are bits, as the test in `handleEffect` shows, so one context may stand for several
 * moments. A new kind needs the right bit here, or its handler stays silent.
 */
const { LAUNCH, HIT, HIT_TARGET } = SkillEffectHandleMode;

/** When each kind of effect runs, and what it does. */
const handlers: { [type in SkillEffectType]?: readonly [mode: SkillEffectHandleMode, handle: Handler] } = {
  [SkillEffectType.APPLY_AURA]: [HIT_TARGET, buffs.handleEffectApplyAura],
  [SkillEffectType.DAMAGE]: [HIT_TARGET, amounts.handleEffectDamage],
  [SkillEffectType.DAMAGE_ATTACK_PCT]: [HIT_TARGET, amounts.handleEffectDamageAttackPct],
  [SkillEffectType.DAMAGE_FIXED]: [HIT_TARGET, amounts.handleEffectDamageFixed],
  [SkillEffectType.DAMAGE_MAXHEALTH_PCT]: [HIT_TARGET, amounts.handleEffectDamageMaxHealthPct],
  [SkillEffectType.HEAL]: [HIT_TARGET, amounts.handleEffectHeal],
  [SkillEffectType.HEAL_ATTACK_PCT]: [HIT_TARGET, amounts.handleEffectHealAttackPct],
  [SkillEffectType.HEAL_FIXED]: [HIT_TARGET, amounts.handleEffectHealFixed],
  [SkillEffectType.HEAL_HEALTH_PCT]: [HIT_TARGET, amounts.handleEffectHealHealthPct],
  [SkillEffectType.INTERRUPT_CAST]: [HIT_TARGET, control.handleEffectInterruptCast],
  [SkillEffectType.MOD_BUFF_TIME]: [HIT_TARGET, buffs.handleEffectModBuffTime],
  [SkillEffectType.MOD_BUFF_TIME_FULL]: [HIT_TARGET, buffs.handleEffectModBuffTimeFull],
  [SkillEffectType.DISPEL_POS]: [HIT_TARGET, buffs.handleEffectDispel],
  [SkillEffectType.DISPEL_NEG]: [HIT_TARGET, buffs.handleEffectDispel],
  [SkillEffectType.KNOCK_FLY]: [HIT_TARGET, motion.handleEffectKnockFly],
  [SkillEffectType.TRANSFORM]: [HIT, motion.handleEffectTransform],
  [SkillEffectType.SUCK]: [HIT, motion.handleEffectSuck],
  [SkillEffectType.SLASH]: [HIT, motion.handleEffectSlash],
  [SkillEffectType.FLASH]: [LAUNCH, motion.handleEffectFlash],
  [SkillEffectType.MOD_SKILL_CD]: [LAUNCH, control.handleEffectModSkillCD],
  [SkillEffectType.SUMMON]: [LAUNCH, control.handleEffectSummon],
  [SkillEffectType.DAMAGE_HEALTH_PCT]: [HIT_TARGET, amounts.handleEffectDamageHealthPct],
  [SkillEffectType.SKILL_DROP]: [LAUNCH, control.handleEffectSkillDrop],
  [SkillEffectType.MOD_ATTR_BY_EQUIP]: [HIT_TARGET, amounts.handleEffectModCasterAttr],
  [SkillEffectType.MOD_ATTR_BY_DEBUFF]: [HIT_TARGET, amounts.handleEffectModCasterAttr],
};

/** What the rows of a skill do. */
export const SkillEffect = {
  /** Runs the row of the context if its kind has something to do at this moment. */
  handleEffect(context: SkillEffectHandlerContext) {
    // The row's type is a plain value from the tables. A kind without an entry gives undefined and
    // is passed over without an error.
    const handler = handlers[context.cfg.type as SkillEffectType];
    if (handler && handler[0] & context.mode) handler[1](context);
  },

  /** The first entry of the row's list serves all levels that have none of their own. */
  getEffectBasePoint(
    { skillID, index, basePoint }: SkillEffectRow,
    level: number,
    caster?: Unit,
    customBasePoints?: readonly number[],
  ): number {
    // A custom value wins even if it is 0, whereas a 0 in the row's list counts as missing. With
    // [100, 0, 300], level 1 gives 100, level 2 gives 300 and level 5 gives 100 again.
    let bp = customBasePoints?.[index] ?? (basePoint[level] || basePoint[0] || 0);
    if (caster) {
      // The strength is in 1/10000: 200 with a strength of 1500 becomes 230. The modifiers of the
      // caster's skills then work on the raised number, so the order of these two steps matters.
      bp += (bp * (caster.getSkillStrengthCore(skillID) ?? 0)) / 10000;
      const op = effectModOp(index);
      if (op) bp = caster.skill.calcModValue(caster.skill.skillMod, skillID, op, bp);
    }
    // Rounded once at the end, so fractions from the strength still count in the modifiers.
    return Math.floor(bp);
  },

  getSkillEffectsFromUnit(skillID: number, unit?: Unit): readonly SkillEffectRow[] | undefined {
    // A unit answers for its own skills, so its rows need not be those of the table.
    return unit ? unit.skill.getSkillEffects(skillID) : SkillEffectConfig.findBySkillID(skillID);
  },

  getSkillEffects(skillID: number, bf?: BattleField, casterID?: number) {
    // An id of 0, or one that the field doesn't know, falls back to the general rows.
    return SkillEffect.getSkillEffectsFromUnit(skillID, casterID ? bf?.getUnit(casterID) : undefined);
  },

  // Kinds that dispel buffs or change their time don't count, although their handlers stand in the
  // same module.
  isBuffEffect: ({ type }: SkillEffectRow) => type === SkillEffectType.APPLY_AURA,
};
