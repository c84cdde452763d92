import { MotionComposite } from "../../config/tables/battle.ts";
import { environment } from "../environment.ts";
import { BuffConfig } from "./BuffConfig.ts";
import { BuffEffectConfig } from "./BuffEffectConfig.ts";
import { completeRow } from "./completeRow.ts";
import { MotionCompositeConfig } from "./MotionCompositeConfig.ts";
import { SkillConfig } from "./SkillConfig.ts";
import { SkillEffectConfig } from "./SkillEffectConfig.ts";

/**
 * Files the battle tables the way fights look them up. `regBuiltinTags` of `SkillConfig` comes first. It can run again,
 * as when it came before the tables.
 */
export function initSkillAndBuffConfigs() {
  const { tables } = environment;
  BuffEffectConfig.clear();
  SkillEffectConfig.clear();
  fill(tables.SkillJson, (row) => SkillConfig.set(row.id, row));
  fill(tables.BuffJson, (row) => BuffConfig.set(row.id, row));
  fill(tables.BuffEffectJson, (row) => BuffEffectConfig.add(row));
  fill(tables.SkilleffectJson, (row) => SkillEffectConfig.add(row));
  fill(tables.MotionCompositeJson, (row) => {
    completeRow("MotionComposite", MotionComposite, row);
    const { type, subType1, subType2, subType3, animation, animLoop } = row;
    MotionCompositeConfig.add(type, subType1, subType2, subType3, animation, animLoop);
  });
}

function fill<R>(table: { foreach(visit: (row: R) => boolean): void } | undefined, file: (row: R) => void) {
  table?.foreach((row) => {
    file(row);
    return true;
  });
}
