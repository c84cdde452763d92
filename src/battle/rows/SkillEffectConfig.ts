/*
 * Files skill effects by id and by skill, with a tag mask from the skills' own tag space, so that
 * one mask can search both.
 */
import type { Row } from "../../config/rows.ts";
import { skilleffect } from "../../config/tables/battle.ts";
import { completeRow } from "./completeRow.ts";
import { EffectRegistry } from "./EffectRegistry.ts";
import { SkillConfig } from "./SkillConfig.ts";

export type SkillEffectRow = Row<"skilleffect"> & {
  /** Mask of its tags, among those of the skills. */
  tagValue: number;
};

class SkillEffectRegistry extends EffectRegistry<SkillEffectRow> {
  add(row: Row<"skilleffect">) {
    completeRow("skilleffect", skilleffect, row);
    // A name that is new here takes one of the 32 bits that the skills have to share.
    this.file(Object.assign(row, { tagValue: SkillConfig.regTags(row.tags) }), row.skillID);
  }

  findBySkillID(skillID: number) {
    return this.findByOwner(skillID);
  }

  cloneFor(skillID: number, id: number): SkillEffectRow | undefined {
    // A copy, so the table's row keeps its own skill.
    const row = this.shallowCloneByID(id);
    return row && Object.assign(row, { skillID });
  }
}

export const SkillEffectConfig = new SkillEffectRegistry();
