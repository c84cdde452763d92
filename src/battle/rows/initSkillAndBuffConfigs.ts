import { DB } from "../../config/DB.ts";
import { MotionComposite } from "../../config/tables/battle.ts";
import { BuffConfig } from "./BuffConfig.ts";
import { BuffEffectConfig } from "./BuffEffectConfig.ts";
import { completeRow } from "./completeRow.ts";
import { MotionCompositeConfig } from "./MotionCompositeConfig.ts";
import { SkillConfig } from "./SkillConfig.ts";
import { SkillEffectConfig } from "./SkillEffectConfig.ts";

/**
 * Files the battle tables the way fights look them up. `regBuiltinTags` of `SkillConfig` comes first. It can run again,
 * as when it came before the DB.
 */
export function initSkillAndBuffConfigs() {
  BuffEffectConfig.clear();
  SkillEffectConfig.clear();
  fill(DB.SkillJson, (row) => SkillConfig.set(row.id, row));
  fill(DB.BuffJson, (row) => BuffConfig.set(row.id, row));
  fill(DB.BuffEffectJson, (row) => BuffEffectConfig.add(row));
  fill(DB.SkilleffectJson, (row) => SkillEffectConfig.add(row));
  fill(DB.MotionCompositeJson, (row) => {
    completeRow("MotionComposite", MotionComposite, row);
    const { type, subType1, subType2, subType3, animation, animLoop } = row;
    MotionCompositeConfig.add(type, subType1, subType2, subType3, animation, animLoop);
  });
}

function fill<R>(table: { foreach(visit: (row: R) => boolean): void }, file: (row: R) => void) {
  table.foreach((row) => {
    file(row);
    return true;
  });
}
