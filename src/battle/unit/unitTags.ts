import { SkillEffectType } from "../../config/SkillEffectType.ts";
import { BuffConfig } from "../rows/BuffConfig.ts";
import type { NumberModType } from "../rows/NumberMod.ts";
import { BuffModOp } from "../rows/NumberMod.ts";
import { SkillConfig } from "../rows/SkillConfig.ts";
import { SkillEffectConfig } from "../rows/SkillEffectConfig.ts";
import type { Unit } from "./Unit.ts";

/** Appends the unit's skills that carry one of the tags, themselves or by an effect that was added to them. */
export function getSkillsByTags({ skill }: Unit, out: number[], tags: readonly string[]): number[] {
  const mask = SkillConfig.findTags(tags);
  for (const id of skill.getSkillMap().keys()) {
    const row = SkillConfig.findByID(id);
    if (!row) continue;
    const entry = skill.getSkillEffectModEntry(id);
    const isMeant =
      (row.tagValue & mask) !== 0 ||
      entry?.effectConfigs.some(({ tagValue }, at) => (tagValue & mask) !== 0 && entry.counters[at] > 0);
    if (isMeant) out.push(id);
  }
  return out;
}

/** Appends the buffs with one of the tags that the unit's skills give. One can appear more than once. */
export function getBuffsByTags({ skill }: Unit, out: number[], tags: readonly string[]): number[] {
  const mask = BuffConfig.findTags(tags);
  for (const id of skill.getSkillMap().keys()) {
    if (!SkillConfig.findByID(id)) continue;
    for (const effect of SkillEffectConfig.findBySkillID(id) ?? []) {
      const buff = effect.type === SkillEffectType.APPLY_AURA ? BuffConfig.findByID(effect.param1) : undefined;
      if (buff && (buff.tagValue & mask) !== 0) out.push(buff.id);
    }
  }
  return out;
}

/** Lists of the changes below, which don't run inside one another. */
const found: number[] = [];

function skillsWith(unit: Unit, tags: readonly string[]): readonly number[] {
  found.length = 0;
  return getSkillsByTags(unit, found, tags);
}

function buffsWith(unit: Unit, tags: readonly string[]): readonly number[] {
  found.length = 0;
  return getBuffsByTags(unit, found, tags);
}

/** Changes a number of all skills with one of the tags. */
export function setSkillMod(
  unit: Unit,
  tags: readonly string[],
  op: number,
  type: NumberModType,
  value: number,
  apply: boolean,
) {
  for (const id of skillsWith(unit, tags)) unit.skill.setMod(unit.skill.skillMod, id, op, type, value, apply);
}

/** Adds an effect to all skills with one of the tags, or takes it away. */
export function modSkillEffect(unit: Unit, tags: readonly string[], effectID: number, add: boolean) {
  for (const id of skillsWith(unit, tags)) unit.skill.modSkillEffect(id, effectID, add);
}

/**
 * Changes a number of all buffs with one of the tags that the unit's skills give.
 * @param refresh lets the unit's own buffs of these ids read their triggers again
 */
export function setBuffMod(
  unit: Unit,
  tags: readonly string[],
  op: number,
  type: NumberModType,
  value: number,
  apply: boolean,
  refresh: boolean,
) {
  const isTrigger = op === BuffModOp.TriggerChance || op === BuffModOp.TriggerCD;
  for (const id of buffsWith(unit, tags)) {
    unit.skill.setMod(unit.skill.buffMod, id, op, type, value, apply);
    if (refresh && isTrigger) for (const buff of unit.buff.getOwnedBuffsWithID(id)) buff.initTrigger();
  }
}

export function modBuffEffect(unit: Unit, tags: readonly string[], effectID: number, add: boolean) {
  for (const id of buffsWith(unit, tags)) unit.buff.modBuffEffect(id, effectID, add);
}
