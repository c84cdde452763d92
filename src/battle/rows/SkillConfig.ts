import type { Row } from "../../config/rows.ts";
import { skill } from "../../config/tables/battle.ts";
import { SkillTypeEm } from "../skill/SkillTypeEm.ts";
import { completeRow } from "./completeRow.ts";
import { TagSpace } from "./TagSpace.ts";

export type SkillRow = Row<"skill"> & {
  /** Mask of its tags. */
  tagValue: number;
};

/** Tags that skills have without naming them. The value is the bit. */
export enum BuiltinTags {
  NormalAttack = 0,
  /** Number of them. */
  Num = 1,
}

/** The skills by id, and the tags of skills and of their effects. */
class SkillRegistry extends TagSpace {
  private readonly rows = new Map<number, SkillRow>();

  /** Has to come before any row, so that these tags have their fixed bits. */
  regBuiltinTags() {
    for (let tag = 0; tag < BuiltinTags.Num; tag++) this.regTag(BuiltinTags[tag]);
  }

  getBuiltinTag(tag: BuiltinTags): number {
    return this.regTag(BuiltinTags[tag]);
  }

  set(id: number, row: Row<"skill">) {
    completeRow("skill", skill, row);
    const isNormalAtk = row.skillType === SkillTypeEm.NormalAtk;
    const builtin = isNormalAtk ? this.getBuiltinTag(BuiltinTags.NormalAttack) : 0;
    this.rows.set(id, Object.assign(row, { tagValue: (this.regTags(row.tags) | builtin) >>> 0 }));
  }

  findByID(id: number): SkillRow | undefined {
    return this.rows.get(id);
  }

  override clear() {
    super.clear();
    this.rows.clear();
  }
}

export const SkillConfig = new SkillRegistry();
