/*
 * Turns an artifact's skill into a stat value and a line of text, and reads the effects behind a
 * skill. The value joins the artifact's own row with the row of its level, and the text is built
 * on that value. Effects are looked up separately, by skill id and level.
 */
import { assert } from "../../../common/assert.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { ExtRow } from "../../../config/rows.ts";
import { StatModType } from "../../../config/StatModType.ts";
import { StatType } from "../../../config/StatType.ts";
import type { StatSpec } from "../../../config/schema.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";

/** What the artifact's skills are worth as a stat, for texts. What counts for a hero is the artifact's own `getSkillAtt`. */
export function getSkillAtt(artifact: Artifacts, mod = 0): StatSpec[] {
  // `mod` shifts the level that is looked up, so 1 gives the worth one level higher; that level
  // needs a row.
  const { skill, skillAttType: type, skillAttFactor } = DBC.artifacts.need(artifact.cid);
  if (skill.length === 0) return [];
  const { skillAtk, skillHp } = DBC.artifactsLevelup.need(artifact.level + mod);
  const isAttack = type === StatType.ATK;
  // Any other stat would be silently priced as health below.
  assert(isAttack || type === StatType.HEALTH_MAX, `artifacts ${artifact.cid}: skillAttType ${type}`);
  const value = ((isAttack ? skillAtk : skillHp) * skillAttFactor) / 10000;
  return [{ type, mod: StatModType.BaseValue, value: isAttack ? Math.round(100 * value) / 100 : Math.floor(value) }];
}

/**
 * Gives undefined for an artifact without a skill. The amount is cut to a whole number, so an
 * attack of 499.5 reads 499.
 */
export function getSkillLevelUpDesc(artifact: Artifacts): string | undefined {
  const [spec] = getSkillAtt(artifact);
  if (!spec) return undefined;
  const amount = `<font color='${GG.Setting.COLOR_GREEN}'>${Math.trunc(spec.value)}</font>`;
  return Lang("attach") + amount + Lang("point") + Lang(spec.type === StatType.ATK ? "fix_hurt" : "life");
}

export const getSkillEffectJsonList = (skillId: number): ExtRow<"skilleffect">[] =>
  DBC.skilleffect.groupGet("skillID", skillId) ?? [];

/** In percent. An effect that doesn't grow has only its first value. */
export const getSkillEffectBasePointList = (
  effects: readonly Pick<ExtRow<"skilleffect">, "basePoint">[],
  level: number,
): number[] => effects.map(({ basePoint }) => (basePoint[level] || basePoint[0] || 0) / 100);
