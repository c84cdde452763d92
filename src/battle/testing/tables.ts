import { seededRandom } from "../../common/random.ts";
import type { Row, TableKey } from "../../config/rows.ts";
import type { BattleTables, EnvironmentParts } from "../environment.ts";
import { setBattleEnvironment } from "../environment.ts";
import { BuffConfig } from "../rows/BuffConfig.ts";
import { BuffEffectConfig } from "../rows/BuffEffectConfig.ts";
import { initSkillAndBuffConfigs } from "../rows/initSkillAndBuffConfigs.ts";
import { MotionCompositeConfig } from "../rows/MotionCompositeConfig.ts";
import { SkillConfig } from "../rows/SkillConfig.ts";
import { SkillEffectConfig } from "../rows/SkillEffectConfig.ts";

/** Rows with the cells that matter. The others are empty. */
export type Cells<K extends TableKey> = Partial<Row<K>> & { id: number };

export interface TestTables {
  skill?: Cells<"skill">[];
  /** By skill id, in the order of their indexes. */
  skilleffect?: Record<number, Partial<Row<"skilleffect">>[]>;
  buff?: Cells<"buff">[];
  buffEffect?: Record<number, Partial<Row<"buffEffect">>[]>;
  MotionComposite?: Cells<"MotionComposite">[];
  skillClient?: Cells<"skillClient">[];
  skillLevel?: Cells<"skillLevel">[];
  monster?: Cells<"monster">[];
  trap?: Cells<"trap">[];
}

const tableOf = <K extends TableKey>(rows: readonly object[] = []) => {
  const copies = rows.map((row) => ({ ...row }) as Row<K> & { id: number });
  return {
    get: (id: number) => copies.find((row) => row.id === id),
    foreach: (visit: (row: Row<K>) => boolean) => void copies.every(visit),
  };
};

const effectRows = (owner: "skillID" | "buffID", effects: Record<number, object[]> = {}) =>
  Object.entries(effects).flatMap(([id, rows]) =>
    rows.map((row, index) => ({ id: Number(id) * 10000 + index, [owner]: Number(id), index, ...row })),
  );

/** Makes these the tables of all battles, and their chances repeat. */
export function useTables(tables: TestTables, environment: EnvironmentParts = {}) {
  for (const config of [SkillConfig, SkillEffectConfig, BuffConfig, BuffEffectConfig, MotionCompositeConfig]) {
    config.clear();
  }
  const battleTables: BattleTables = {
    SkillJson: tableOf(tables.skill),
    SkilleffectJson: tableOf(effectRows("skillID", tables.skilleffect)),
    BuffJson: tableOf(tables.buff),
    BuffEffectJson: tableOf(effectRows("buffID", tables.buffEffect)),
    MotionCompositeJson: tableOf(tables.MotionComposite),
    SkillClientJson: tableOf(tables.skillClient),
    SkillLevelJson: tableOf(tables.skillLevel),
    MonsterJson: tableOf(tables.monster),
    TrapJson: tableOf(tables.trap),
  };
  setBattleEnvironment({ tables: battleTables, random: seededRandom(1), ...environment });
  SkillConfig.regBuiltinTags();
  initSkillAndBuffConfigs();
}

/** Leaves nothing behind for other tests. */
export function resetTables() {
  useTables({});
  SkillConfig.clear();
  setBattleEnvironment();
}
