import { BuffConfig } from "../rows/BuffConfig.ts";
import { SkillConfig } from "../rows/SkillConfig.ts";
import { SkillEffectConfig } from "../rows/SkillEffectConfig.ts";
import { SkillEffect } from "../skill/SkillEffect.ts";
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
      const buff = SkillEffect.isBuffEffect(effect) ? BuffConfig.findByID(effect.param1) : undefined;
      if (buff && (buff.tagValue & mask) !== 0) out.push(buff.id);
    }
  }
  return out;
}
